/*
 * Builds five guide steps, where `trigger` tells a step that begins at once from one that waits
 * for an arrival. Four of them speak through a shared helper; step 3 carries `region` and
 * `regiontext` instead.
 */
import { table } from '../kit/table';

const [AT_ONCE, ON_ARRIVAL] = [1, 2];

/**
 * `coordinate` is a different field from the `coordinates` of step 2, so spreading this after it
 * leaves that one intact.
 */
const say = (text: string) => ({
  name: '赛琳',
  picture: 'lh_12',
  coordinate: '700,20',
  text: `600|${text}`,
  time: 3000,
});

/** The steps of the older guide, which the game never starts. */
export default table('mNewcomerGuild.parserXinshouTwo', [
  { id: 1, trigger: AT_ONCE, ...say('移动到火光处'), cameracoordinate: '120;100;1000|X' },
  { id: 2, trigger: ON_ARRIVAL, coordinates: '80;100|6', ...say('靠近史莱姆') },
  { id: 3, trigger: AT_ONCE, region: '1|5', regiontext: '移动到火光处|点击攻击' },
  { id: 4, trigger: AT_ONCE, ...say('释放终极技能') },
  { id: 5, trigger: AT_ONCE, ...say('拾取宝箱') },
]);
