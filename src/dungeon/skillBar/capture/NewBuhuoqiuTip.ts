/*
 * Lets the player choose how many balls to throw, shows the chance that gives, and sends the
 * choice to the server. `showTip` registers the listeners, fills the window and marks the monster
 * with a looping effect. Buttons and slider both change the number through `choose`, and throwing
 * or cancelling goes through `request`. A click doesn't close the window: it stays until
 * `get12321` hears the server's answer.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import type { Capture } from '@/battle/service/battleMessages';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import type { ShownBy } from '@/ui/windows/createView';
import { currentMap, playSound } from '../../hud/hudView';
import { CaptureWindow } from './CaptureWindow';
import { BALL_ID, ballRange, CaptureStep, captureChance, chanceMarkup } from './captureRules';
import { giveBack, loopOn, OVER_MONSTER, takeFigure } from './captureScene';
import { GAnimKey } from './GAnimKey';

const VIEW = view('dixiacheng_fuben', 'shijian_bsk');
const HEART = { style: '255017', belowCentre: 90 };
const MARK_KEY = 'effId1';
/** Shortest time between two requests. */
const TAP_GAP = 1000;

/** Asks how many capture balls to throw, and shows the chance that they give. */
export class NewBuhuoqiuTip extends CaptureWindow<ShownBy<typeof VIEW>> {
  private _qiuNum = 1;
  /**
   * Starts one gap in the past, so that the first request passes even when the clock reads 0: 0 -
   * (-1000) is not below 1000.
   */
  private lastRequest = -TAP_GAP;
  private heartEffect: DragonMonster | null = null;

  constructor() {
    super(VIEW);
    // `choose` clamps but doesn't round, so the slider itself must not give fractions of a ball.
    this._viewComp.m_n29.wholeNumbers = true;
  }

  /**
   * A second call while the window shows returns at once; otherwise it would take another pooled
   * figure and lose the first.
   */
  showTip(monster: DragonMonster): void {
    if (this.isShowing) return;
    this.initEvent();
    const { m_n13: name, m_n36: heartHolder } = this._viewComp;
    name.text = LocalConfig.mBoss.getMonsterByid(monster.getInfo()?.baseid ?? 0)?.name ?? '';
    this.fill();
    this.heartEffect = takeFigure(PoolManager.CDBPLAYER, HEART.style, heartHolder);
    this.heartEffect.position.set(this.centerX, this.centerY + HEART.belowCentre);
    loopOn(monster, GAnimKey.effId1, MARK_KEY, OVER_MONSTER);
    this.show();
  }

  hideTip(): void {
    this.stopEvent();
    this.hide();
  }

  getQiuNum(): number {
    return this._qiuNum;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_n8: throwButton, m_n10: cancel, m_n24: minus, m_n25: plus, m_n29: slider } = this._viewComp;
    eL.addServicCommand(Cmd.req12321, this.get12321, GameService.battle);
    eL.addClick(throwButton, () => this.request(CaptureStep.throw, this._qiuNum));
    eL.addClick(cancel, () => this.request(CaptureStep.close, 0));
    eL.addClick(minus, () => this.choose(this._qiuNum - 1));
    eL.addClick(plus, () => this.choose(this._qiuNum + 1));
    eL.addEvent(slider, Ev.CHANGE, () => this.choose(slider.value));
    // Cleanup is registered along with the listeners, so hiding and destroying needn't repeat it.
    // `giveBack` answers null, which keeps the same figure from being recycled twice.
    eL.atStop(() => {
      EffectManager.removeLoopEffect(MARK_KEY);
      this.heartEffect = giveBack(this.heartEffect);
    });
  }

  /**
   * The slider's limits must be set before `choose` runs, because it clamps to them. With 7 balls
   * owned they are 1 and 5; with none both are 0 and the throw button is disabled.
   */
  private fill(): void {
    const { m_dk_bzzhs: ground, m_n12: count, m_n16: ballName, m_n31: ballIcon, m_n8: throwButton } = this._viewComp;
    const { m_n29: slider, m_n22: fewest, m_n23: most } = this._viewComp;
    const owned = GameService.battle.catchBallCount;
    const [min, max] = ballRange(owned);
    const ball = LocalConfig.getItemLInfo(BALL_ID);
    ground.url = this.getUIPng('dk_bzzhs');
    count.text = String(owned);
    throwButton.enabled = max > 0;
    throwButton.grayed = max === 0;
    slider.min = min;
    slider.max = max;
    slider.changeOnClick = min !== max;
    fewest.text = String(min);
    most.text = String(max);
    ballName.text = ball?.name ?? '';
    ballIcon.url = ball ? cacheCDN.icon_Group_300_mark(ball.displayid) : '';
    this.choose(min);
  }

  /**
   * Clamps first, so the buttons may ask for one step too far: at a minimum of 1, minus asks for 0
   * and the number stays 1. A `catch_per` that is missing or not a number counts as no bonus; with
   * 1550, 2 balls give 40 + 15 = 55 percent.
   */
  private choose(balls: number): void {
    const { m_n29: slider, m_n15: chance, m_chosen: chosen } = this._viewComp;
    slider.value = this._qiuNum = Math.max(slider.min, Math.min(slider.max, balls));
    chosen.text = `×${this._qiuNum}`;
    chance.text = chanceMarkup(captureChance(this._qiuNum, Number(GameService.myDetail.myDetail.catch_per) || 0));
  }

  /**
   * Both buttons share one gap. A tap within it is dropped, not sent later, so cancelling right
   * after throwing does nothing.
   */
  private request(type: number, balls: number): void {
    if (clock.now - this.lastRequest < TAP_GAP) return;
    this.lastRequest = clock.now;
    GameService.battle.req12321(type, balls);
  }

  /**
   * An answer to a throw just closes the window. An answer to a close also sends notice 1680 and
   * starts the current map's music again; other types are ignored.
   */
  private get12321({ type }: Capture): void {
    if (Number(type) === CaptureStep.throw) this.hideTip();
    if (Number(type) !== CaptureStep.close) return;
    GameService.battle.notifyService(1680);
    const music = currentMap()?.bgm;
    if (music) playSound(String(music), 'BG');
    this.hideTip();
  }
}
