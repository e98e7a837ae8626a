import { GameIds } from '@/core/const/GameIds';
import { table } from '../kit/table';

const { COIN_WOOD, COIN_STAR } = GameIds;
const HIGHEST = 20;
/** Wood and gold coins of a level grow with its square. */
const cost = (level: number, first: number) => Math.round((first * level * (level + 4)) / 50) * 10;

/** What a level teaches for good: title;text, picture, skill;parameter. */
const MILESTONES: Readonly<Record<number, readonly [text: string, picture: string, skill: string]>> = {
  5: ['长明灯;挂机时间上限延长120分钟。夜里也有人干活。', 'skill_lamp', '102;120'],
  10: ['好斧头;魔木收益提高10%。斧头是艾咪磨的。', 'skill_axe', '204;1000'],
  15: ['上下铺;街道上可以多住一名角色。上铺归猫。', 'skill_bed', '104;0'],
  20: ['天窗;星尘收益提高20%。躺着就能数星星。', 'skill_star', '101;2000'],
};

/** The dormitory by level. */
export default table(
  'HouseConfig.parse_jiayuanxt_sushe_01',
  Array.from({ length: HIGHEST + 1 }, (_, level) => {
    const [ssjn, ssjnicon, ssjnpz] = MILESTONES[level] ?? ['', '', ''];
    return {
      id: 100 + level,
      level,
      icon: 1001 + Math.floor(level / 5),
      need: cost(level, 30),
      jinbi: 50 * cost(level, 30),
      hszbsp: level > 10 ? 5 * (level - 10) : 0,
      syjh: level > 15 ? 10 * (level - 15) : 0,
      jzslsx: 2 + Math.floor(level / 2),
      zsslsx: 4 + level,
      tsslsx: 1 + Math.floor(level / 4),
      // The bunk beds' place is among them, so that the hints of the locked places count it too.
      jsgs: Math.min(10, 2 + Math.floor(level / 2) + Number(level >= 15)),
      jc: `${COIN_WOOD};${300 * level}|${COIN_STAR};${200 * level}`,
      ssjn,
      ssjnicon,
      ssjnpz,
    };
  }),
);
