/*
 * Expands five texts into guide steps placed 20 apart along the first coordinate.
 */
import { table } from './kit/table';

/**
 * Position decides id, trigger and place: the third text gets id 3 and `100;100`.
 */
const STEPS = ['移动到火光处', '靠近史莱姆', '点击攻击', '释放终极技能', '拾取宝箱'];

export default table(
  'mNewcomerGuild.parserXinshouTwo',
  STEPS.map((text, i) => ({
    id: i + 1,
    name: '赛琳',
    text,
    time: 3000,
    trigger: i + 1,
    coordinate: `${60 + 20 * i};100`,
    region: `${60 + 20 * i};100;6`,
    regiontext: text,
    state: 0,
  })),
);
