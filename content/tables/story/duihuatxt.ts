import { table } from '../kit/table';

const say = (id: number, name: string, text: string) => ({
  id,
  name,
  picture: name === '赛琳' ? 'lh_12' : 'lh_3',
  coordinate: '700,20',
  state: '',
  show: '',
  sound: '',
  effect: '',
  text: `${id > 1000 ? 450 : 1200}|${text}`,
});

/** Who speaks beside the guide; 1001 and 1002 raise a party once that has no revive left. */
export default table('duihuatxt', [
  say(1, '赛琳', 'X，欢迎来到自由之城洛瑟！从今天起，这里就是我们的家。'),
  say(2, '赛琳', '不知道该做什么的时候，就翻开冒险手册。第一份奖励已经在等你了。'),
  say(3, '布鲁诺', '黑雾幽谷离这里不远，带上武器。'),
  say(4, '赛琳', '队伍站好位置，就可以出发了。'),
  say(5, '赛琳', '别忘了召唤兽，它们比看上去能打。'),
  say(1001, '赛琳', '没关系，倒下的人都以为这是最后一次。'),
  say(1002, '布鲁诺', '起来吧，这次算我们的。下回换身装备再来。'),
]);
