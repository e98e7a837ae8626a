import { LESSONS } from './kit/lessons';
import { table } from './kit/table';

/** Picture steps, by the lesson's sign. */
const PICTURES: Readonly<Record<string, string>> = { manual: '13;1;1;0;0|', pets: '13;2;2;0;0|' };
const CLOSE_WINDOWS = 106;
const CAPTION = 22;

/** The step guide: one row for each lesson of the side-line guide. */
export default table(
  'mNewerGuild.parseNewer',
  LESSONS.map(([sign, , , txt, tip], i) => ({
    id: i + 1,
    type: 1,
    parameter: 0,
    txt,
    ...(i % 2 ? { type2: '2', icon: '3', name: '布鲁诺' } : { type2: '1', icon: '12', name: '赛琳' }),
    bgm: '1',
    zhiyin: `${PICTURES[sign] ?? ''}${CLOSE_WINDOWS};0;${tip};0;0|${CAPTION};0;记住了！回进阶指引领奖吧。;0;0`,
  })),
);
