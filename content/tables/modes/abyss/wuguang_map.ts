import { CURSES, FLOORS, LAYERS, PAGE } from '#content/tables/kit/abyss';
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Curses change from floor to floor; the last floor of a page has two, and an elite. */
export default table(
  'mWuGuang.parseMap',
  Array.from({ length: FLOORS }, (_, i) => {
    const floor = i + 1;
    const isLast = floor % PAGE === 0;
    const curse = (n: number) => `${n + 1};${CURSES[n]!.name};${CURSES[n]!.text}`;
    return {
      id: floor,
      name: `${LAYERS.find(({ last }) => floor <= last)!.name}·第${floor}层`,
      depth: `${10 * floor}米`,
      shuxing: 1 + (i % 8),
      buff1: curse(i % CURSES.length),
      buff2: curse((i + 3) % CURSES.length),
      buff3: isLast ? `${1 + (i % 6)};${1 + ((i + 2) % 6)}` : 1 + (i % 6),
      gift: gift(`210017;${isLast ? 20 : 5}|210001;${1000 + 200 * floor}`, '深渊之礼'),
    };
  }),
);
