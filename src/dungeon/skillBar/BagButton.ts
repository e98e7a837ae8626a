/*
 * Handles taps on the bag button and the breaking of its lock. On an endless map a fight blocks
 * the bag, and otherwise the server is asked with a pause request; on other maps the module opens
 * directly, even during a fight. Independently of taps, command 12392 makes the button check the
 * current plot and play the lock's effect.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { Pause } from '../hud/BattlePause';
import { currentMap, playSound, TAP_SOUND } from '../hud/hudView';
import { acceptsTap, type BarView } from './barView';

/** The plot that is bound to this story object breaks the bag's lock. */
const LOCK = { plotType: 1, label: 'suo7', effect: 7075, x: -75, y: -90, ms: 2000 };

/**
 * Without a map the type becomes NaN, which equals nothing, so the answer is false.
 */
export const isEndlessMap = (): boolean => Number(currentMap()?.type) === DungeonsRule.TYPE_MAP_Endless;

/** The button of the adventure bag. */
export class BagButton extends ScreenPart {
  constructor(private readonly button: BarView['m_btn_baoxiang']) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.button, this.open);
    this.eL.addServicCommand(Cmd[12392], this.get12392, GameService.zhanyi);
  }

  private open(): void {
    if (!acceptsTap(this.button)) return;
    if (!isEndlessMap()) {
      moduleLoader().getBattleView()?.breakPortalSkill();
      playSound(TAP_SOUND);
      // The module is told whether a fight is on: 1 during it, 0 otherwise.
      openModule('tmbag', GConst.isAutoFight ? 1 : 0);
    } else if (GConst.isAutoFight) {
      projUtils.showTip(gettext('战斗中不能打开背包！'));
    } else {
      // Reset before the request goes out, so its answer doesn't meet an older index.
      use('BattleMainUI')._endlessOpenIndex = 0;
      GameService.copy.req1423(Pause.endlessBag, '无尽打开背包');
    }
  }

  private get12392(): void {
    const plot = GameService.zhanyi.getPlot;
    // A missing plot gives NaN and ends here as well.
    if (Number(plot?.type) !== LOCK.plotType) return;
    if (GameSceneManager.getMonster(Number(plot?.value2))?.getInfo()?.bl !== LOCK.label) return;
    const lock = this.button.m_n2;
    lock.enabled = false;
    // Emptied before the effect starts, because the effect is played on this same component.
    lock.clearChildren();
    EffectManager.playOnceUIEffect2(lock, LOCK.effect, LOCK.x, LOCK.y, LOCK.ms);
  }
}
