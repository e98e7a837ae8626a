/*
 * Keeps three progress bars in line with the hero's buffs. `listen` attaches the bars of one
 * character and registers `updateBuff`, which sets values from a buff message and, for super mode,
 * starts a countdown that `updateBuff_70` carries on once a second. Both can report the seconds
 * left, the longest run and the anger over the event bus. `stopListening` has to come before bars
 * for another character can be chosen.
 */
import { type Cell, toInt } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { TimeBattle } from '@/core/time/TimeBattle';
import type { UIComponent, UIProgress } from '@/engine/ui';
import type { BuffList } from '../service/battleMessages';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    POWER_ANGLE: [values: [seconds: number, longest: number, anger: number]];
  }
}

/** The characters that have bars of their own. */
export const ANGER_HERO = 35;
const ENERGY_HERO = 38;
const Buff = { ANGER: 69, SUPER_MODE: 70, ENERGY: 76, NO_ENERGY: 7076 } as const;

function hide(bar: UIProgress): void {
  bar.visible = false;
  bar.value = 0;
}

/** The bars under the hero's hit points that its buffs feed: anger, the countdown of its super mode, and energy. */
export class AngerBars {
  /** Listens for buff messages. */
  private mark = false;
  /** Seconds of super mode left, and the most there have been. */
  private buff_70_time = 0;
  /**
   * Only grows while this object lives, so the bar keeps one scale: after a run of 20 seconds, one
   * of 15 starts three quarters full.
   */
  private buff_70_Max = 0;
  private buff_power = 0;

  constructor(
    private readonly owner: UIComponent,
    private readonly anger: UIProgress,
    private readonly superMode: UIProgress,
    private readonly energy: UIProgress,
  ) {
    for (const bar of [anger, superMode, energy]) {
      bar.value = 0;
      bar.removeFromParent();
    }
  }

  listen(jsId: number): void {
    if (this.mark) return;
    const { anger, superMode, energy } = this;
    for (const bar of [anger, superMode, energy]) hide(bar);
    // `addChild` returns the first child it is given, so only the anger bar turns visible; super
    // mode waits hidden for its buff.
    if (jsId === ANGER_HERO) this.owner.addChild(anger, superMode).visible = true;
    else if (jsId === ENERGY_HERO) this.owner.addChild(energy).visible = true;
    else return;
    this.mark = true;
    GameService.battle.registCommand(Cmd[1641], this.updateBuff, this);
  }

  stopListening(): void {
    this.anger.visible = this.superMode.visible = false;
    if (!this.mark) return;
    this.mark = false;
    this.owner.removeChild(this.anger, this.superMode);
    GameService.battle.removeRegist(Cmd[1641], this.updateBuff, this);
  }

  dispose(): void {
    this.stopListening();
    for (const bar of [this.anger, this.superMode, this.energy]) bar.dispose();
  }

  /** A function of its own for each bar, since the service removes a callback for all its owners at once. */
  readonly updateBuff = (unitId: Cell, buffs: BuffList | null | undefined): void => {
    // A missing list leaves the bars alone, whereas an empty one clears them and brings back the
    // anger bar.
    if (!buffs || toInt(unitId) !== GConst.myId) return;
    const { [Buff.ANGER]: anger, [Buff.SUPER_MODE]: superMode, [Buff.ENERGY]: energy } = buffs;
    // Each `showOnly` hides the other two, so the last buff found wins: with anger and super mode
    // together the countdown shows, while the hidden anger bar keeps its value.
    if (anger) this.showOnly(this.anger).value = Number(anger.num) || 0;
    else hide(this.anger);
    this.buff_power = this.anger.value;

    if (superMode) this.startCountdown(Number(superMode.time));
    else hide(this.superMode);

    if (energy) this.showOnly(this.energy).value = Number(energy.num) || 0;
    else hide(this.energy);

    if (buffs[Buff.NO_ENERGY]) {
      this.energy.visible = true;
      this.energy.value = 0;
    } else if (!energy) {
      if (!this.superMode.visible) this.anger.visible = true;
      if (anger || superMode) this.announce();
    }
  };

  updateBuff_70(): void {
    // Zero still counts as a second: from 2 the ticks give 1, then 0, and only the third ends the
    // mode.
    if (--this.buff_70_time < 0) {
      TimeBattle.I.removeUpdate(TimeBattle.BUFF_70);
      this.buff_70_time = this.buff_power = this.anger.value = 0;
      this.anger.visible = true;
      this.superMode.visible = false;
    }
    this.superMode.value = this.buff_70_time;
    this.announce();
  }

  /** @param end server time in milliseconds */
  private startCountdown(end: number): void {
    // Part seconds are cut off, so an end 2900 ms ahead gives 2; a time that is no number gives 0.
    const seconds = Math.trunc((end - GameService.getServerTime()) / 1000) || 0;
    if (seconds > this.buff_70_Max) this.superMode.max = this.buff_70_Max = seconds;
    this.showOnly(this.superMode).value = this.buff_70_time = seconds;
    TimeBattle.I.cycleCall(this.updateBuff_70, this, TimeBattle.BUFF_70, 1000);
  }

  private showOnly(shown: UIProgress): UIProgress {
    for (const bar of [this.anger, this.superMode, this.energy]) bar.visible = bar === shown;
    return shown;
  }

  private announce(): void {
    GEvent.event.notifyEvent(GEvent.POWER_ANGLE, [this.buff_70_time, this.buff_70_Max, this.buff_power]);
  }
}
