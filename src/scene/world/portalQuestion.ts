import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { currentFloor, LAST_FLOOR } from './dungeonEvents';

const DUNGEON_BAG = 9;
const PROPHECY_SHARD = 200004;
/** Shards that buy a prophecy. */
const SPENDABLE = 5;
const GREEN = '#06ff00';

/** Whether the party has as many shards as a prophecy costs. */
export const hasShards = (): boolean =>
  GameService.bag.getItemcountByGoodsBaseid(DUNGEON_BAG, PROPHECY_SHARD) >= SPENDABLE;

/** What the player is asked at the portal. */
export function portalQuestion(): string {
  const floor = currentFloor();
  const ask = (what: string) => gettext('是否{0}', ColorConst.addUBBColor(what, GREEN));
  if (floor >= LAST_FLOOR) return ask(gettext('离开地下城'));
  const tasks = Object.values(GameService.copy.dungeonsYuyan?.list ?? {});
  if (tasks.some(({ door, state }) => Number(door) === floor && Number(state) === 0)) {
    return gettext('有尚未完成的预言任务？\n确定要前往下一层吗');
  }
  // Only the first floor has the stone that takes shards.
  if (floor === 0 && hasShards()) return gettext('当前还有未消耗的预言碎片\n确定要前往下一层吗');
  return ask(gettext('进入传送门'));
}
