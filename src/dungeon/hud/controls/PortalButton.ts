/*
 * Runs the portal skill as a small state machine whose state is stored on the button itself. A tap
 * passes the common checks and goes to the mode; the normal path then asks about open prophecies,
 * counts the channel down and sends request 1423. A granted answer starts the walk to the next
 * floor, while a refusal returns to idle. Breaking the channel sends 12328 and waits in the
 * cancelling state for its answer. A new scene (1500) resets timers, state and the open question
 * together.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev } from '@/engine/events';
import { Tween } from '@/engine/Tween';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { hasShards } from '@/scene/world/portalQuestion';
import { ask } from '@/ui/dialogs/ask';
import { BattleButtonCd } from '@/ui/widgets/BattleButtonCd';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { SkillExplain_Tip } from '../../skillBar/SkillExplain_Tip';
import type { BattleMainUI } from '../BattleMainUI';
import { BattlePause, Pause } from '../BattlePause';
import { type HudView, isBossBeaten } from '../hudView';

export const PortalState = { idle: 0, cooldown: 1, channelling: 2, teleporting: 3, cancelling: 4 } as const;
const { idle, cooldown, channelling, teleporting, cancelling } = PortalState;

/**
 * Idle has no entry, so the busy tip may be asked for only in one of the other four states.
 */
const BUSY_TIPS: Readonly<Record<number, () => string>> = {
  [cooldown]: () => gettext('技能冷却中'),
  [channelling]: () => gettext('传送过程中'),
  [teleporting]: () => gettext('正在传送'),
  [cancelling]: () => gettext('传送取消中'),
};
/**
 * The bar starts at 10 and loses one per 400 ms. It reaches 0 on the tenth tick, and the eleventh
 * ends the channel, which makes 4.4 seconds.
 */
const CHANNEL = { steps: 10, step: 400, effect: 7132 };
const CANCEL_CHANNEL = 2;
const SKILL_CD = 5;
const IDLE_GLOW = 'tx7131';
const LONG_PRESS = 600;

/** The portal skill: a channel of 4.4 seconds, after which the party leaves for the next floor. */
export class PortalButton extends ScreenPart {
  private readonly button: HudView['m_n82'];
  private readonly channelBar: HudView['m_n83'];
  private readonly question = new BattlePause('打开传送二次', '关闭传送二次');
  private _portalScTime = 0;
  private _portalTime = 0;
  /** Which way the party takes where a floor has several portals. */
  private portId = 0;
  /**
   * Keys of the loop effects now playing, kept so that exactly these can be removed later.
   */
  private channelEffects: string[] = [];
  /** The touch has opened the explanation, so its end is no tap. */
  private wasHeld = false;
  private skillExplain: SkillExplain_Tip | null = null;

  constructor(private readonly hud: BattleMainUI) {
    super();
    this.button = hud.view.m_n82;
    this.channelBar = hud.view.m_n83;
  }

  get state(): number {
    // A button whose data was not set yet counts as idle.
    return Number(this.button.data ?? idle);
  }

  private set state(state: number) {
    this.button.data = state;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, button } = this;
    eL.addClick(button, this.onTap);
    eL.addEvent(button, Ev.TOUCH_BEGIN, this.touchSkill);
    eL.addHold(button, LONG_PRESS, this.explain);
    eL.addServicCommand(Cmd.req1423, this.get1423, GameService.copy);
    eL.addServicCommand(Cmd.req12328, this.endPassage, GameService.copy);
    eL.addServicCommand(Cmd[1500], this.reset, GameService.scene);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.stopPortalScCountDown();
    this.skillExplain?.destroy();
    this.skillExplain?.dispose();
    this.skillExplain = null;
  }

  /** The checks that every mode makes before it takes the tap. */
  tap(): void {
    // This tip is a mere reminder: the tap goes on through the checks below.
    if (hasShards()) projUtils.showTip(gettext('当前还有未消耗的预言碎片！'));
    if (!BattleButtonCd.I.canTouch(this.button)) projUtils.showTip(gettext('传送门点击太频繁'));
    else if (GConst.isAutoFight) projUtils.showTip(gettext('战斗状态无法使用'));
    else this.hud.mode.usePortal();
  }

  /** Tells why the skill can't be used in its current state. */
  tellBusy(): void {
    projUtils.showTip(BUSY_TIPS[this.state]!());
  }

  playPortal(): void {
    // With the boss beaten there is no channel. The request goes out at once and the state stays
    // as it was.
    if (isBossBeaten()) {
      GameService.copy.req12313();
      return;
    }
    // The state changes before the question is shown, because its answer counts only while the
    // skill is still channelling.
    this.state = channelling;
    this.portId = 0;
    if (hasOpenProphecy()) this.showPortalTc();
    else this.playPortalScCountDown();
  }

  /**
   * Channels towards a chosen portal without asking about prophecies. The number is kept until the
   * server grants the passage.
   */
  waitToNext(portId: number): void {
    this.state = channelling;
    this.portId = portId;
    this.playPortalScCountDown();
  }

  breakPortalSkill(): void {
    // Callers may break at any time, for example when a fight starts; outside the channel nothing
    // happens.
    if (this.state !== channelling) return;
    this.stopPortalScCountDown();
    const { mode } = this.hud;
    // A mode with its own way of breaking gets the skill back idle at once, with no cancel request
    // to wait for.
    if (mode.trialTowerBreak) {
      this.state = idle;
      mode.trialTowerBreak();
    } else this.breakNormal();
  }

  /** The party has arrived, the walk has failed, or the cancel is answered. */
  endPassage(): void {
    if (this.state === teleporting || this.state === cancelling) this.state = idle;
  }

  reset(): void {
    this.stopPortalScCountDown();
    this.stopPortalCountDown();
    // The tip is closed and the pause released only if the question still holds it, so an ordinary
    // scene change releases nothing.
    if (!this.question.isHeld) return;
    moduleLoader().closePortalTip();
    this.question.release();
  }

  playPortalCountDown(seconds: number): void {
    const { button } = this;
    Tween.removeTweens(button);
    this.eL.removeEffect(IDLE_GLOW);
    this.state = cooldown;
    button.m_title.visible = button.m_bar.visible = true;
    button.max = SKILL_CD;
    // The bar's maximum is fixed while the start may be lower: with 3 seconds left it begins at 3
    // of 5 and is ready after the third tick.
    button.value = this._portalTime = seconds;
    this.eL.every(1000, this.updatePortalTime);
  }

  stopPortalCountDown(): void {
    const { button } = this;
    this.eL.cancel(this.updatePortalTime);
    Tween.removeTweens(button);
    this.state = idle;
    button.m_title.visible = button.m_bar.visible = false;
    button.touchable = true;
    this.eL.loopEffect(button, 7131, -30, -25, IDLE_GLOW, 1000);
  }

  private updatePortalTime(): void {
    this.button.value = --this._portalTime;
    if (this._portalTime <= 0) this.stopPortalCountDown();
  }

  private onTap(): void {
    if (!this.wasHeld) this.tap();
  }

  private touchSkill(): void {
    this.wasHeld = false;
  }

  private explain(): void {
    this.wasHeld = true;
    const tip = (this.skillExplain ??= new SkillExplain_Tip());
    tip.sortingOrder = App.FUI_LAYER_TIPS;
    tip.setData2();
    tip.initEvent();
    tip.show();
  }

  private showPortalTc(): void {
    this.question.hold();
    const answer = (goesOn: boolean) => () => {
      // The pause is released before the check, so a late answer frees the map even if the channel
      // has been broken meanwhile.
      this.question.release();
      if (this.button.disposed || this.state !== channelling) return;
      if (goesOn) this.playPortalScCountDown();
      else this.state = idle;
    };
    const text = gettext('有尚未完成的预言任务？\n确定要前往下一层吗');
    ask({ dialog: 'PortalTip', text, onYes: answer(true), onNo: answer(false) });
  }

  private playPortalScCountDown(): void {
    const bar = this.channelBar;
    // Clears a channel that may still run, or its timer and effects would double.
    this.stopPortalScCountDown();
    bar.visible = true;
    bar.value = bar.max = this._portalScTime = CHANNEL.steps;
    this.eL.every(CHANNEL.step, this.updateScPortalTime);
    const party = QueueMgr.ins.getSelfQueue().map(({ id }) => GameSceneManager.getMonster(id));
    // The set drops an actor who is found both as the player and in the queue, as both entries
    // would share one effect key. Members without an actor are skipped.
    for (const actor of new Set([GameSceneManager.getPlayer(), ...party])) {
      if (!actor) continue;
      const key = `portalChannel${actor.id}`;
      this.channelEffects.push(key);
      EffectManager.playLoopEffect2(actor, CHANNEL.effect, 0, 0, key, 1000);
    }
  }

  private stopPortalScCountDown(): void {
    this.eL.cancel(this.updateScPortalTime);
    Tween.removeTweens(this.channelBar);
    this.channelBar.visible = false;
    // splice(0) hands over the keys and empties the list in one step, so a second stop removes
    // nothing twice.
    for (const key of this.channelEffects.splice(0)) EffectManager.removeLoopEffect(key);
  }

  private updateScPortalTime(): void {
    if (--this._portalScTime >= 0) {
      this.channelBar.tweenValue(this._portalScTime, CHANNEL.step);
      return;
    }
    this.stopPortalScCountDown();
    this.startNext();
  }

  private startNext(): void {
    if (this.state !== channelling) projUtils.showTip(gettext('当前状态不能进入传送门'));
    else if (GameSceneManager.I.portalCtrl.judgePortal()) GameService.copy.req1423(Pause.portal, '传送技能进入传送门');
    else {
      projUtils.showTip(gettext('不符合条件进入传送门'));
      this.state = idle;
    }
  }

  private breakNormal(): void {
    this.state = cancelling;
    GameService.copy.req12328(CANCEL_CHANNEL);
  }

  private get1423({ type, success }: AnswerOf<1423>): void {
    // Other pauses use the same request, so answers of another type are ignored here.
    if (Number(type) !== Pause.portal) return;
    const isGranted = Number(success) > 0;
    if (isGranted && this.state === channelling) {
      this.state = teleporting;
      GameSceneManager.I.mCollecter.startPortal_toNext(this.portId);
      return;
    }
    // Reached on a refusal, or when the skill is no longer channelling. The map is marked as
    // running again.
    GConst.CC_1423_FLAG = true;
    if (this.state === channelling) this.state = idle;
    // The channel was broken while the request was under way, but the server has paused for it.
    if (isGranted) GameService.copy.req1423(Pause.resume, '关闭传送门');
  }
}

/**
 * A prophecy counts as open when it belongs to the current floor's door and its state is 0.
 * Missing data gives an empty list and so no question.
 */
function hasOpenProphecy(): boolean {
  const { dungeonsYuyan, dungeonsEventInfo } = GameService.copy;
  return Object.values(dungeonsYuyan?.list ?? {}).some(
    ({ door, state }) => Number(door) === Number(dungeonsEventInfo?.door) && Number(state) === 0,
  );
}
