import { table } from '#content/tables/kit/table';

/** Missions of three grades; the higher, the more people and traits they want. */
export default table(
  'mPaiQian.parseRenwu',
  Array.from({ length: 24 }, (_, i) => {
    const jibie = 1 + Math.floor(i / 8);
    const traits = [`1;${(i % 8) + 1}`, `2;${(i % 4) + 1}`, `3;${((i + 1) % 4) + 1}`];
    return { id: i + 1, jibie, weizhi: jibie, time: 4 * jibie, factor: traits.slice(0, jibie).join('|') };
  }),
);
