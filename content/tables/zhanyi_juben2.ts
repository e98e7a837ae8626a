/*
 * Rows of a short branching dialogue: `next` links 1001 to 1003, whose `talk` offers 1004 or 1005;
 * -1 names no following row.
 */
import { table } from './kit/table';

/**
 * Puts 40 per character before the text, so 好！ becomes `80|好！`. `more` comes last and can
 * override.
 */
const line = (id: number, next: number, name: string, text: string, more: object = {}) => ({
  id,
  next,
  name,
  text: `${40 * text.length}|${text}`,
  picture: name === '赛琳' ? 'lh_12' : 'lh_3',
  coordinate: 'left',
  ...more,
});

export default table('mZhanYi.parse_juben2', [
  line(1001, 1002, '赛琳', '前面就是幽谷了。大家靠近一点。'),
  line(1002, 1003, '布鲁诺', '有人来过。脚印是新的。', { npc_move: 'bulunuo;90;104' }),
  line(1003, -1, '赛琳', '走，或者留下？', { talk: '继续前进;1004|先休息;1005' }),
  line(1004, -1, '布鲁诺', '好！', { allowgo: 1 }),
  line(1005, -1, '赛琳', '喝口水再走。', { reward: '200002;2' }),
]);
