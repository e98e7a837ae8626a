/*
 * Drives a capture as a chain of requests in which each server answer triggers the next step. A
 * tap asks for a pause; once granted, the target's id is stored and an offer requested, and a
 * possible offer opens the ball window and prepares both result animations. The throw starts the
 * struggle effects, the result picks an animation or the scene display, and closing resumes the
 * battle. The stored monsterId ties the steps together, and lastPopTime spaces captures apart.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import type { Capture } from '@/battle/service/battleMessages';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { Pause } from '../../hud/BattlePause';
import { playSound } from '../../hud/hudView';
import { acceptsTap, type BarView } from '../barView';
import { BuhuoFail } from './BuhuoFail';
import { BuhuoSuccess } from './BuhuoSuccess';
import { BALL_ID, CaptureStep, FACE_SIGN, isCapturable } from './captureRules';
import { captureTarget, loopOn, OVER_MONSTER } from './captureScene';
import { NewBuhuoqiuTip } from './NewBuhuoqiuTip';
import { SceneResult } from './SceneResult';

const Sound = { offer: 'dz10', music: '14', caught: 'dz14', escaped: 'dz15' } as const;

/** What loops on the monster between the throw and its result. */
const STRUGGLE = [
  { id: 255016, key: 'SKV255016', otherwise: OVER_MONSTER },
  { id: 7186, key: 'SKV7186', otherwise: [-90, -145] },
] as const;

const close = (): void => GameService.battle.req12321(CaptureStep.close, 0);

/** The capture button and the dialogue with the server: pause, offer, throw, result, close. */
export class CaptureFlow extends ScreenPart {
  /**
   * Scene results report their end through noteEnd, which resets the same two fields as closed
   * does.
   */
  private readonly sceneResult = new SceneResult(() => this.noteEnd());
  private monsterId = 0;
  /**
   * Minus infinity makes the elapsed time infinite, so the first tap is not refused as too
   * frequent.
   */
  private lastPopTime = Number.NEGATIVE_INFINITY;
  /**
   * The three windows are built at the first offer and reused for later ones; until then they are
   * null, hence the optional calls elsewhere.
   */
  private _bhqTip: NewBuhuoqiuTip | null = null;
  private _bhqSuccessAnim: BuhuoSuccess | null = null;
  private _bhqFailAnim: BuhuoFail | null = null;

  constructor(private readonly button: BarView['m_dj_3']) {
    super();
    const ball = LocalConfig.getItemLInfo(BALL_ID);
    if (ball) button.m_ball.url = cacheCDN.icon_Group_110_mark(ball.displayid);
  }

  /** Looked up each time: actors are pooled, so one that has left the map may be somebody else by now. */
  private get catchMonster(): DragonMonster | null {
    return GameSceneManager.getMonster(this.monsterId) ?? null;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { bag, battle, copy } = GameService;
    this.sceneResult.initEvent();
    // SceneResult has its own listeners, so its stop is tied to this part's scope.
    eL.atStop(() => this.sceneResult.stopEvent());
    eL.addClick(this.button, this.tap);
    eL.addServicCommand(Cmd.req1423, this.get1423, copy);
    eL.addServicCommand(Cmd.req12321, this.get12321, battle);
    // Only the server knows which balls count.
    eL.addServicCommand(
      Cmd[1711],
      (_page, _state, _index, item) => Number(item?.entry) === BALL_ID && this.askCount(),
      bag,
    );
    eL.addNotifyEvent(GEvent.UPDATE_BUHUOQIU_CHANED, this.checkBuhuoQiuBtnState);
    this.checkBuhuoQiuBtnState();
    // A story before the first step may have given some.
    this.askCount();
  }

  destroy(): void {
    this.removeEffects();
    // Windows that were never built are null and skipped.
    for (const part of [this._bhqTip, this._bhqSuccessAnim, this._bhqFailAnim, this.sceneResult]) part?.destroy();
  }

  private askCount(): void {
    GameService.battle.req12321(CaptureStep.count, 0);
  }

  private checkBuhuoQiuBtnState(): void {
    const balls = GameService.battle.catchBallCount;
    this.button.m_n2.text = String(balls);
    this.button.grayed = balls <= 0;
  }

  private tap(): void {
    // The tap changes nothing locally: it either explains a refusal or asks for the pause, and
    // get1423 carries on from the answer.
    if (!acceptsTap(this.button) || DungeonsRule.I.noCatchPet()) return;
    const refusal = this.refusal();
    if (refusal) projUtils.showTip(refusal);
    else GameService.copy.req1423(Pause.capture, '技能点击打开捕获球');
  }

  /**
   * Returns the first reason against a capture, or null when it may start. The target's info is
   * checked before its baseid is read.
   */
  private refusal(): string | null {
    const target = captureTarget()?.getInfo();
    if (!GConst.isAutoFight) return gettext('处于非战斗状态');
    if (GameService.battle.catchBallCount <= 0) return gettext('捕获球数量不足');
    if (!target) return gettext('怪物不存在');
    if (!isCapturable(LocalConfig.mBoss.getMonsterByid(target.baseid))) return gettext('无法捕捉该怪物!');
    // The interval counts from the end of the last capture, not from the last tap. If it were 500,
    // a capture closed at 10000 would block taps until 10500.
    return clock.now - this.lastPopTime < GConst.CLICK_INTERVAL ? gettext('捕抓按钮点击太频繁') : null;
  }

  private get1423({ type, success }: AnswerOf<1423>): void {
    // Other windows pause and resume through the same command, so answers of another type are
    // ignored.
    if (Number(type) !== Pause.capture) return;
    if (!Number(success)) {
      projUtils.showTip(gettext('无法捕抓怪物 ') + FACE_SIGN);
      return;
    }
    // The target is looked up afresh, because it may have changed between the tap and this answer.
    this.monsterId = captureTarget()?.getInfo()?.id ?? 0;
    // Only a living monster can be caught, and a killed one stays in the scene until it has fallen.
    if (this.catchMonster?.isDead === false) {
      GameService.battle.req12321(CaptureStep.offer, 0);
      return;
    }
    projUtils.showTip(gettext('前端判断等待抓捕的怪物已经嘎了 ') + FACE_SIGN);
    // The pause has already been granted by now, so giving up must lift it or the battle would
    // stay halted.
    GameService.copy.req1423(Pause.resume, '捕捉流程出错');
  }

  private get12321({ type, success }: Capture): void {
    const step = Number(type);
    if (step === CaptureStep.offer) this.offer(Number(success) === 1);
    else if (step === CaptureStep.close) this.closed();
    else if (step === CaptureStep.throw) this.newCatchResult();
    else if (step === CaptureStep.result) this.showResult(Number(success) || 0);
    // Refreshed after every step, the plain count answer included, which has no branch of its own
    // above.
    this.checkBuhuoQiuBtnState();
  }

  private offer(isPossible: boolean): void {
    const monster = this.catchMonster;
    if (!isPossible || !monster) {
      projUtils.showTip(gettext('该怪物不能捕捉！'));
      // Closing goes through the server; its answer reaches closed, which resumes the battle.
      close();
      return;
    }
    (this._bhqTip ??= new NewBuhuoqiuTip()).showTip(monster);
    // The outcome is still unknown, so both animations get a figure now, while the monster can
    // still be read. Only one will be shown.
    (this._bhqFailAnim ??= new BuhuoFail()).setData(monster);
    (this._bhqSuccessAnim ??= new BuhuoSuccess()).setData(monster);
    playSound(Sound.offer);
    playSound(Sound.music, 'BG');
  }

  private closed(): void {
    this.lastPopTime = clock.now;
    this.monsterId = 0;
    // Hiding both also returns the figure of the animation that was prepared but not played.
    this._bhqSuccessAnim?.hideAnim();
    this._bhqFailAnim?.hideAnim();
    GameService.copy.req1423(Pause.resume, '12321捕获关闭');
  }

  private newCatchResult(): void {
    const monster = this.catchMonster;
    // The countdown below starts even if the monster has left the scene; only the effects on it
    // are skipped.
    if (monster) for (const { id, key, otherwise } of STRUGGLE) loopOn(monster, id, key, otherwise);
    // The result comes as a message, however long the wait lasts.
    moduleLoader()
      .getBattleView()
      ?.startBuZuoCountDown(() => {});
  }

  /** The scene shows it to players who have turned cinematics off, and after a reload, when no offer was seen. */
  private showResult(success: number): void {
    moduleLoader().getBattleView()?.hideBuZuoLoad();
    // The struggle loops end before any result is drawn, so they do not run on beneath it.
    this.removeEffects();
    this._bhqTip?.hideTip();
    const animation = success ? this._bhqSuccessAnim : this._bhqFailAnim;
    // The close request is passed as the callback, so the server is told only when the animation
    // has ended. An animation that got no figure from an offer is not prepared, and the scene
    // takes over.
    if (animation?.isPrepared && !GConst.IS_HIDEN_SKILL) animation.showAnim(close);
    else this.sceneResult.oldCatchResult(success === 1);
    use('GameSoundManager').I.backToBeforeBgMusic();
    playSound(success === 1 ? Sound.caught : Sound.escaped);
  }

  private noteEnd(): void {
    this.monsterId = 0;
    this.lastPopTime = clock.now;
  }

  private removeEffects(): void {
    // Loops are removed by key alone, so this works even when the monster is already gone.
    for (const { key } of STRUGGLE) EffectManager.removeLoopEffect(key);
  }
}
