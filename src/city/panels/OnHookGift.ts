/*
 * Keeps the idle chest button in step with the server's last idle record. Answers to command 12414
 * store the record and redraw the button; a named update step repeats the redraw while the player
 * is in the city, until the chest is full. `change` marks the next answer as one that opens the
 * pop-up, so it has to be called before that answer arrives.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { TimeUI } from '@/core/time/TimeUI';
import type { UIComponent } from '@/engine/ui';
import { Idle, type IdleRecord, idleSeconds, isBadgeDue, showsChest } from './idleRules';
import { OnHookGiftTc } from './OnHookGiftTc';

const STEP = 'toHook';
const CHECK_EVERY = 10_000;
const DOT = [26, -7] as const;

/** Drives the hub's idle chest from the server's idle record, and opens its pop-up. */
export class OnHookGift {
  private button: UIComponent | null = null;
  private record: IdleRecord | null = null;
  private popUp: OnHookGiftTc | null = null;
  private opensOnAnswer = false;

  /**
   * Static because the step is found by its name, so it can be stopped without the instance.
   */
  static stopHook(): void {
    TimeUI.I().removeUpdate(STEP);
  }

  /** Binding the same button again only restarts the check. */
  initDisplayObject(button: UIComponent): void {
    if (button === this.button) {
      this.check();
      return;
    }
    this.button = button;
    this.initComp();
    this.initEvent();
  }

  initEvent(): void {
    GameService.xshd.registCommand(Cmd.req12414, this.get12414, this);
    GameService.scene.registCommand(Cmd[1500], this.check, this);
    GameService.xshd.req12414(Idle.QUERY);
    this.check();
  }

  stopEvent(): void {
    OnHookGift.stopHook();
    GameService.xshd.removeRegistOf(Cmd.req12414, this.get12414, this);
    GameService.scene.removeRegistOf(Cmd[1500], this.check, this);
  }

  check(): void {
    if (!DungeonsRule.I.mapType_atCity()) {
      OnHookGift.stopHook();
      return;
    }
    this.checkFull();
    TimeUI.I().pushUpdate(this.checkFull, this, STEP, '', CHECK_EVERY);
  }

  /**
   * Hides the chest until both a record and rule row 1 are there; the dot shows when the server
   * says full or the idle time makes it due.
   */
  initComp(): void {
    const { button, record } = this;
    if (!button) {
      OnHookGift.stopHook();
      return;
    }
    const rule = LocalConfig.huodongInfo.getOnHookRuleData()[1];
    if (record && !rule) console.log('= > [OnHookGift] dc[1] == null');
    button.visible = !!record && !!rule && showsChest(record, GameService.myDetail.myDetail.level);
    if (!record || !rule) return;
    const isDue = !!record.full || isBadgeDue(idleSeconds(record, GameService.getServerTime()), rule);
    OtherUtil.addredPoint(button, isDue, ...DOT);
  }

  /** Lets the next answer open the pop-up. */
  change(): void {
    // This sends no request itself, and a hidden chest leaves the flag unset.
    if (this.button?.visible) this.opensOnAnswer = true;
  }

  destroy(): void {
    if (!this.button) return;
    this.stopEvent();
    this.popUp?.destroy();
    // Clearing the button makes a second call do nothing and lets the same button be bound afresh.
    this.button = this.popUp = null;
    this.opensOnAnswer = false;
  }

  private checkFull(): void {
    if (!this.record || this.record.full) OnHookGift.stopHook();
    this.initComp();
  }

  private get12414(record: IdleRecord): void {
    // Stored first, because the check reads it and stops its step when there is none.
    this.record = record;
    // The check has stopped if the chest was full, or the hub was shown before the map was known.
    if (!TimeUI.I().haveLogic(STEP)) this.check();
    this.initComp();
    if (!this.opensOnAnswer) return;
    // Cleared before opening, so later answers just refresh the button.
    this.opensOnAnswer = false;
    this.showTc(record);
  }

  private showTc(record: IdleRecord): void {
    this.popUp ??= new OnHookGiftTc();
    if (this.popUp.setData(record)) this.popUp.open();
  }
}
