/*
 * Holds the lines of two speakers, with say filling in the fields that all rows share.
 */
import { table } from './kit/table';

/**
 * The portrait depends on the exact name: any speaker other than 赛琳 gets lh_3, so a third one
 * needs a case here.
 */
const say = (id: number, name: string, text: string) => ({
  id,
  name,
  picture: name === '赛琳' ? 'lh_12' : 'lh_3',
  coordinate: 'left',
  state: '',
  show: '',
  sound: '',
  effect: '',
  text: `450|${text}`,
});

/** Who speaks beside the guide; 1001 and 1002 follow the first defeat. */
export default table('duihuatxt', [
  say(1, '赛琳', '欢迎来到自由之城洛瑟。先认识一下大家吧！'),
  say(2, '赛琳', '冒险日记可以让同伴变强，读一本试试。'),
  say(3, '布鲁诺', '人手不够？祈愿台那边总会有人应声。'),
  say(4, '布鲁诺', '黑雾幽谷离这里不远，带上武器。'),
  say(5, '赛琳', '队伍站好位置，就可以出发了。'),
  say(6, '赛琳', '别忘了宠物，它们比看上去能打。'),
  say(1001, '赛琳', '没关系，第一次倒下的人都以为是最后一次。'),
  say(1002, '布鲁诺', '换身装备再去。门一直开着。'),
]);
