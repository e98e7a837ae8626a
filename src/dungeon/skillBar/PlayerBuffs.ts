/*
 * Feeds the player's own buffs to a `BuffStrip` and explains them on a tap. Lists come with
 * message 1641 and, at the start, from the player's figure in the scene; both ways lead through
 * `updateBuff`, which filters and sorts them. The strip stops with the events, but it is released
 * separately by `destroy`.
 */
import type { BuffList } from '@/battle/service/battleMessages';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import type { UIList } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { BuffStrip } from '../buffs/BuffStrip';
import { sortdataButt } from '../buffs/buffRules';
import { isTimeStopped } from '../hud/BattlePause';
import { acceptsTap } from './barView';

const TIP_GAP = 12;

/** The player's buffs, above the life bar. */
export class PlayerBuffs extends ScreenPart {
  private readonly strip: BuffStrip;

  constructor(private readonly list: UIList) {
    super();
    this.strip = new BuffStrip(list);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1641], this.updateBuff, GameService.battle);
    this.eL.addClick(this.list, this.showBuffView);
    this.eL.atStop(() => this.strip.stop());
    this.checkBuff();
  }

  destroy(): void {
    this.strip.destroy();
  }

  /** Buffs may have arrived while the HUD was loading; the service's last list may be a monster's. */
  private checkBuff(): void {
    // Cleared first, because `updateBuff` may turn the list away and the strip would then keep its
    // former buffs.
    this.strip.clear();
    const buffs = GameSceneManager.getPlayer()?.oldAllBuff;
    if (buffs) this.updateBuff(GConst.myId, buffs as BuffList, 0);
  }

  private updateBuff(target: number, buffs: BuffList, type: number): void {
    // A list that arrives while the time is stopped is dropped, not kept for later.
    if (target !== GConst.myId || isTimeStopped()) return;
    this.strip.show(sortdataButt(Object.keys(buffs).map(Number), buffs), buffs, type);
  }

  private showBuffView(): void {
    if (!acceptsTap(this.list)) return;
    if (this.strip.buffs) moduleLoader().getBattleView()?.breakPortalSkill();
    // The tip ends 12 above the list: with the list at 200 and a tip 80 high, it starts at 108.
    this.strip.explain(GConst.myId, (height) => this.list.localToRoot(0, 0).y - height - TIP_GAP);
  }
}
