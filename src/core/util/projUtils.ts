import { Point } from 'pixi.js';
import { openModule } from '@/core/openModule';
import { Gsocket } from '../chat/Gsocket';
import { GConst } from '../const/GConst';
import { GameEvent } from '../events/GameEvent';
import { GameEventDispatcher } from '../events/GameEventDispatcher';
import { userAgent } from '../launch/page';
import { WebParamInfo } from '../launch/WebParamInfo';
import { hasReached } from '../player/dungeonProgress';
import { type Provided, provide, tryUse, use } from '../registry';
import { GetTextUtil } from '../text/GetTextUtil';
import { StringUtil } from '../text/StringUtil';
import type { ItemCells } from '../widgets/ItemCells';

const PHONE =
  /phone|pad|pod|iPhone|iPod|ios|iPad|Android|Mobile|BlackBerry|IEMobile|MQQBrowser|JUC|Fennec|wOSBrowser|BrowserNG|WebOS|Symbian|Windows Phone/i;

/** The shared steps of feature code: toasts first of all. */
export class projUtils {
  static showTip(text: string, color = '#FFFFFF'): void {
    use('SystemAlert').showTip(StringUtil.replaceAll(text), color);
  }

  static showTipError(text: string, color = '#FFFFFF'): void {
    console.error('= > [projUtils] ', text);
    projUtils.showTip(text, color);
  }

  /** Only while no other toast is on screen. */
  static showTipByEmpty(text: string): void {
    use('SystemAlert').showTipByEmpty(text);
  }

  static showTipDisableSkill(text: string): void {
    projUtils.showTip(text);
  }

  /** Gives the connection up with a reason code; the player has to log in again. */
  static throwPlayerToLogin(code = 0): void {
    // Leave the chat, too: its reconnects would take it away from the client that plays on.
    Gsocket.ins().leave();
    GameEventDispatcher.notify(GameEvent.SOCKET_CLOSE, code);
  }

  static isPhone(): RegExpMatchArray | null {
    return userAgent().match(PHONE);
  }

  static checkElectricity(): null {
    return null;
  }

  /** Stops all skeletal actors, and lets them go on. */
  static DragonPause(pause = true): void {
    const skeletons = tryUse('skeletons');
    if (skeletons) skeletons.timeScale = pause ? 0 : 1;
  }

  /** Opens the pet window on a pet; `lastWindow` is where its back button leads. */
  static jumpToPet(petId: number, tab = 0, lastWindow = 0): void {
    const pets = use('LocalConfig').mPet._petData;
    if (!pets) return;
    const pet = pets[petId];
    if (!pet) {
      projUtils.showTip(GetTextUtil.gettext('没有这个宠物 : ') + petId);
      return;
    }
    GConst.LAST_WINDOW = lastWindow;
    const tab2 = { index: 2, uid: pet.id, activate: true, itemInfo: null };
    openModule('chongwuxt', { tab1: tab, tab2 });
  }

  /** Fills a standard item cell with an item and its amount. */
  static kvl_commonItem(cell: Parameters<typeof ItemCells.SetNewCommonItem>[0], itemid: number, num: number): void {
    cell.data = { itemid, num };
    const row = use('LocalConfig').getItemLInfo(itemid);
    if (!row) return;
    const large = WebParamInfo.getInfo().releaseType !== 'ios';
    use('OtherUtil').SetNewCommonItem(cell, row, String(num), 0, -1, true, 0, [], false, '', false, large);
  }

  /** The player has reached stage 5 of chapter 10, or the second cycle. */
  static JudgeTas(): boolean {
    return hasReached(10, 5);
  }

  /** The point at `t` (0..1) of a quadratic curve; fills the given point. */
  static bsPos(
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    t: number,
    point: Point | null = null,
  ): Point {
    const at = Math.min(1, Math.max(0, t));
    const rest = 1 - at;
    const on = (a: number, b: number, c: number) => rest * rest * a + 2 * rest * at * b + at * at * c;
    return (point ?? new Point()).set(on(x0, x1, x2), on(y0, y1, y2));
  }
}

const classes = provide({ projUtils });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
