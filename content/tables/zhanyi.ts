import { table } from './kit/table';
import { CHAPTERS } from './kit/world';

/** Stages of the campaign; the first one is the tutorial and counts as explored. */
export default table(
  'mZhanYi.parse_zhanyi',
  CHAPTERS.slice(0, 6).map(({ no, name, text }) => ({
    id: no,
    name,
    icon: no,
    txt: text,
    type: no === 1 ? 0 : 1,
    tansuojindu: `${1 + (no >> 1)};${2 + no};${3 + no}`,
    win: `1;击败${name}的首领`,
    open: 5 * no,
    jishi: 30,
    fuhuo: 3,
    chetui: no === 1 ? 1 : 0,
  })),
);
