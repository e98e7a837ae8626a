/*
 * Plays the outcome of a capture as two effects in a row on the attacked monster. After the
 * second, a failure asks the server to close the capture, and a success opens the result tip. Each
 * step looks the monster up again, since it may vanish between them; without it the effects are
 * skipped, but the chain still reaches its end.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { Pause } from '../../hud/BattlePause';
import { BuhuoResult_Tip } from './BuhuoResult_Tip';
import { CaptureStep } from './captureRules';
import { captureTarget, loopOn, type Offset, placeOn } from './captureScene';
import { GAnimKey } from './GAnimKey';

/**
 * Milliseconds from one effect to the next. With a monster present, a success plays its first
 * effect at 0, calls `ending` and plays the second at 1000, and opens the tip at 2000.
 */
const STEP = 1000;
const SMOKE_KEY = 'SBeffid3';
const BURST_AT: Offset = [-99, -130];

/** The short way of showing a result: effects on the monster in the scene, and after a success the result tip. */
export class SceneResult extends ScreenPart {
  private _bhqResultTip: BuhuoResult_Tip | null = null;

  /** `ending` runs when the last effect of a result begins. */
  constructor(private readonly ending: () => void) {
    super();
  }

  oldCatchResult(isCaught: boolean): void {
    GameService.copy.req1423(Pause.window, isCaught ? '捕获结果success1' : '捕获结果非1');
    const monster = captureTarget();
    const next = isCaught ? this.palayBuZhuoChengGongEff : this.playBuZhuoShiBaiEff;
    if (!monster) {
      console.log('= > [Skillview] get12321 monster null ');
      projUtils.showTip(gettext('等待抓捕的怪物已经消失了'));
      // `next` was read off the object without being bound, so a plain call would lose `this`.
      next.call(this);
    } else if (isCaught) {
      // The first pair is the place when the table has no row, the second shifts a row that was
      // found: a row at (10, -100) gives (15, -80).
      this.playThen(monster, GAnimKey.CGeffid1, next, [-45, -120], [5, 20]);
    } else {
      this.playThen(monster, GAnimKey.SBeffid1, next, [-5, -90]);
    }
  }

  /**
   * The smoke loops under its own key until it is removed, so leaving halfway through a failure
   * must stop it here.
   */
  destroy(): void {
    EffectManager.removeLoopEffect(SMOKE_KEY);
    this._bhqResultTip?.destroy();
    this._bhqResultTip = null;
  }

  private playBuZhuoShiBaiEff(): void {
    // Comes before the lookup, so that it also runs when the monster is gone.
    this.ending();
    const monster = captureTarget();
    if (monster) {
      // The smoke starts together with the burst and loops until `closeFailure`, one step later.
      loopOn(monster, GAnimKey.SBeffid3, SMOKE_KEY, [-45, -70]);
      this.playThen(monster, GAnimKey.SBeffid2, this.closeFailure, BURST_AT);
      return;
    }
    console.log('= > [Skillview] playBuZhuoShiBaiEff  monster null ');
    projUtils.showTip(gettext('等待抓捕的怪物已经消失了 -_-||'));
    this.closeFailure();
  }

  private closeFailure(): void {
    EffectManager.removeLoopEffect(SMOKE_KEY);
    GameService.battle.req12321(CaptureStep.close, 0);
  }

  private palayBuZhuoChengGongEff(): void {
    this.ending();
    const monster = captureTarget();
    if (monster) {
      this.playThen(monster, GAnimKey.CGeffid2, this.showResultTip, BURST_AT);
      return;
    }
    console.log('= > [Skillview] palayBuZhuoChengGongEff monster null ');
    this.showResultTip();
  }

  /**
   * The tip is made at the first success and used again for later ones. Without a monster it still
   * opens, but gets no new data.
   */
  private showResultTip(): void {
    const tip = (this._bhqResultTip ??= new BuhuoResult_Tip());
    const id = captureTarget()?.getInfo()?.id;
    tip.initEvent();
    if (id) tip.setData(id);
    tip.show();
  }

  /** By a timer: an effect that goes with its monster never reports its end, and the battle would stay paused. */
  private playThen(monster: DragonMonster, effect: number, next: () => void, otherwise: Offset, shift?: Offset): void {
    const { x, y } = placeOn(monster, effect, otherwise, shift);
    EffectManager.playOneEffect(monster, effect, x, y, STEP);
    this.eL.after(STEP, next);
  }
}
