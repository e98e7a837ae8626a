import { randomInt } from '@/engine/random';
import { HOME_BAG } from '../bag/goods';
import { row } from '../kit';
import type { Good, Player } from '../Player';

const STATUE_LEVEL = 4;
const ELEMENTS = 8;
/** Rolls lie between 1 and this many steps. */
const LEVELS = 10;

/** The rolled values of a building in the bag; the same seed gives the same values. */
export function rollBuilding(entry: number, seed = entry) {
  const goods = row('mBaseGoods', entry);
  const steps = (i: number) => 1 + ((seed + 3 * i) % LEVELS);
  if (Number(goods.level) === STATUE_LEVEL) {
    const values = String(goods.skill_jiaju).split('|')[2]!.split(';');
    return { skill_jiaju: values.map((step, i) => Number(step) * steps(i)).join(';'), skill_jiaju_yincang: seed % 2 };
  }
  const traits = String(goods.jzatt1)
    .split(';')
    .map((id, i) =>
      [1 + ((seed + i) % ELEMENTS), id, row('HouseConfig.parse_jiayuanxt_jianzhu_01', id).qujian * steps(i)].join(';'),
    );
  return { jzatt1: traits.join('|') };
}

/** Gives the player a piece of furniture with values of its own. */
export function newFurniture(player: Player, entry: number): Good {
  return player.put(HOME_BAG, { entry, num: 1, ...rollBuilding(entry, randomInt(1, 1000)) }, { isdown: 1 });
}
