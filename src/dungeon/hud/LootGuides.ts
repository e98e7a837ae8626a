import { BasicRule } from '@/config/rules/BasicRule';
import { battleRule } from '@/config/rules/battleRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { BALL_ID } from '../skillBar/capture/captureRules';

const LOOK = 1000;
const MAPS = [DungeonsRule.TYPE_MAP_dungeons, DungeonsRule.TYPE_MAP_BOSS];
const PROPHECY_FRAGMENT = 200004;
const fragments = () => GameService.bag.getItemcountByGoodsBaseid(BasicRule.equip_bag_maoxian, PROPHECY_FRAGMENT);
/** What is used on the way, and how much of it the party has. */
const GOODS = [
  [BALL_ID, () => GameService.battle.catchBallCount],
  [PROPHECY_FRAGMENT, fragments],
] as const;

/** Explains goods that are used in the dungeon as soon as the party has some and is free to read: loot opens no window. */
export class LootGuides extends ScreenPart {
  override initEvent(): void {
    super.initEvent();
    this.eL.every(LOOK, this.look);
  }

  private look(): void {
    if (!MAPS.includes(GameService.scene.mapType) || GConst.isAutoFight || battleRule.I.isMapPausing()) return;
    for (const [item, count] of GOODS) {
      let isKnown = count() <= 0;
      if (!isKnown) OtherUtil.calcInitGuide(item, () => (isKnown = true));
      if (!isKnown) return;
    }
  }
}
