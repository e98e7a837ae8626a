/*
 * Opens and closes the side windows of a boss event and puts its questions to the player. The
 * profile given to the constructor supplies the event's name, and that name plus a kind makes the
 * window's class name. Plain windows go through open and questions through ask; both hand a row of
 * settings and the window's arguments to the HeldWindows that the instance keeps. Closing builds
 * the same name again, so a window is found only under the kind it was opened with.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { type Registry, use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { Callback } from '@/engine/events';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { HeldWindows } from '@/ui/loader/HeldWindows';
import type { SummonProfile } from './profiles';
import type { SummonDay } from './summonMessages';

/**
 * Read once while this module loads, so App must already have its layers by then.
 */
const { FUI_LAYER_SORT_6: OVER_MAIN, FUI_LAYER_TIPS: TIPS, FUI_LAYER_ALERT: ALERT } = App;
/**
 * One array shared by several questions, so changing it in place would change them all.
 */
const BOX = ['showMessage', 'initEvent', 'show'];

type Answer = Callback | null;

/**
 * Works through a union name by name: with the event 'Foo', 'FooShop' gives 'Shop', while
 * 'BarShop' gives never and drops out.
 */
type After<Name, Event extends string> = Name extends `${Event}${infer Kind}` ? Kind : never;
/** The kinds of windows: what follows the event's name in their class names. */
type Kind = After<keyof Registry, SummonProfile['name']>;

/** The windows of a boss event beside its main one, of each kind one. */
export class SummonCom {
  /**
   * Belongs to the instance, so closeAll reaches only the windows opened through this one.
   */
  protected readonly held = new HeldWindows();

  constructor(private readonly profile: SummonProfile) {}

  static buffUrl_bg(type: Cell): string {
    return cacheCDN.battle().markUrl(`buff_${type}.png`);
  }

  static buffUrl_ico(icon: Cell): string {
    return cacheCDN.battle_icon().markUrl(`tb${icon}.png`);
  }

  /**
   * Gives null when the table has no row for the buff, so callers need a case for a missing
   * picture. A row of type 3 leads to buff_3.png.
   */
  static url_bg_byBuffID(buff: Cell): string | null {
    const row = LocalConfig.buff[buff];
    return row ? SummonCom.buffUrl_bg(row.type) : null;
  }

  static url_ico_byBuffID(buff: Cell): string | null {
    const row = LocalConfig.buff[buff];
    return row ? SummonCom.buffUrl_ico(row.icon) : null;
  }

  onLoad(): void {}

  /** The result of a fight; it is shown anew when it is there already. */
  showSettlement(message: unknown = null): void {
    // Only logs; the window is opened below with the new message either way.
    if (this.settleIsShow()) console.log(`= > [${this.profile.name}Com] 再次显示`);
    const calls = ['initDisplayObject', 'setData', 'initEvent', 'show'];
    // No other window here sets outlives or endsMap. As closeAll spares this one, hideSettlement
    // has to close it.
    this.open('Settlement', { order: TIPS, calls, outlives: true, endsMap: true }, message);
  }

  hideSettlement(): void {
    this.close('Settlement');
  }

  settleIsShow(): boolean {
    // Counts anything but null as shown, so it relies on get giving null for a window that is not
    // held.
    return this.held.get(this.nameOf('Settlement')) !== null;
  }

  delayShowSettlement(_message: unknown): void {}

  showFriendWin(): void {
    this.open('FriendsMain', { order: OVER_MAIN, calls: ['mStart'] });
  }

  delFriendWin(): void {
    this.close('FriendsMain');
  }

  /** The difficulties. */
  showPropertyWin(): void {
    this.open('Property', { order: OVER_MAIN });
  }

  hidePropertyWin(): void {
    this.close('Property');
  }

  showZhanlingWin(): void {
    this.open('Zhanling', { order: TIPS });
  }

  delZhanlingWin(): void {
    this.close('Zhanling');
  }

  showZhanlingBuyWin(): void {
    // Checked at each call, so once the pass is over the player gets a tip and no window.
    if (!use(this.profile.pass.data).I.isOpen()) {
      projUtils.showTip(gettext('活动已结束'));
      return;
    }
    const calls = ['initModule', 'initEvent', 'show'];
    this.open('ZhanlingBuy', { order: ALERT, calls }, { isVIP: false, cycle: 1 });
  }

  destroyZhanlingBuyWin(): void {
    this.close('ZhanlingBuy');
  }

  showShop(): void {
    this.open('Shop', { order: OVER_MAIN });
  }

  destroyShop(): void {
    this.close('Shop');
  }

  /** What the day before has brought. */
  showDaily(day: SummonDay): void {
    this.open('Daily', { order: ALERT, calls: ['initEvent', 'setData', 'show'] }, day);
  }

  destroyDaily(): void {
    this.close('Daily');
  }

  showRankReward(): void {
    const calls = ['initEvent', 'setData', 'show'];
    // The profile holds the full class name here, so nameOf is left out; destroyRankReward must
    // use the same field.
    this.held.show<string, string, unknown[]>({ window: this.profile.rankRewards, order: ALERT, calls });
  }

  destroyRankReward(): void {
    this.held.destroy(this.profile.rankRewards);
  }

  /** Closes all but the result of a fight. */
  closeAll(): void {
    this.held.destroyAll();
  }

  // Questions

  showMessage_2sel(
    text: string,
    left: Answer = null,
    right: Answer = null,
    args: unknown = null,
    owner?: object,
  ): void {
    this.ask('Tips_sel2', BOX, text, left, right, args, owner);
  }

  delPortalTip2(): void {
    this.close('Tips_sel2');
  }

  showMessage_1sel(
    lines: readonly string[],
    right: Answer = null,
    left: Answer = null,
    args: unknown = null,
    owner?: object,
  ): void {
    // Here right comes before left both in the signature and in the message, the reverse of
    // showMessage_2sel.
    this.ask('Tips_sel1', BOX, lines, right, left, args, owner);
  }

  delPortalTip1(): void {
    this.close('Tips_sel1');
  }

  showMessage_callagain(
    icon: string,
    title: string,
    text: string,
    right: Answer,
    left: Answer = null,
    args: readonly unknown[] | null = null,
    owner?: object,
  ): void {
    // Callers give right before left, but the message carries left first; keep the swap when
    // changing either list.
    this.ask('Tips_recall', BOX, icon, title, text, left, right, args, owner);
  }

  del_callagain(): void {
    this.close('Tips_recall');
  }

  showMessage_buffFlash(
    icon: string,
    title: string,
    text: string,
    note: string,
    right: Answer,
    left: Answer = null,
    args: readonly unknown[] | null = null,
    owner?: object,
  ): void {
    // Unlike BOX, this order puts show before initEvent.
    const calls = ['showMessage', 'show', 'initEvent'];
    this.ask('Tips_buffFlash', calls, icon, title, text, note, left, right, args, owner);
  }

  del_buffFlash(): void {
    this.close('Tips_buffFlash');
  }

  /** Asks whether to draw the boss's affixes anew, as often as a day allows. */
  showBuffFlash(): void {
    const { profile } = this;
    const data = profile.data();
    const constants = data.changliang();
    if (!constants) {
      console.error('常量表报错');
      return;
    }
    // While this flag is set the call ends silently, with neither a question nor a tip.
    if (data.isAsking) return;
    // With shuaxin 5 and numFlash 3, 2 are left and the question opens; at 5 and 5 the tip appears
    // instead.
    const left = Number(constants.shuaxin) - data.numFlash();
    if (left <= 0) {
      projUtils.showTip(gettext('今日刷新次数已消耗完毕！'));
      return;
    }
    const { MONSTER_NAME } = profile.texts;
    // The method falshBuff is passed without its object, so data goes last as the owner. The two
    // nulls hold the places of left and args.
    this.showMessage_buffFlash(
      cacheCDN.getGroup(profile.pack).markUrl('img_pbjq.png'),
      gettext('{0}能力刷新', [MONSTER_NAME]),
      gettext('是否确认刷新{0}能力？\n注意：刷新后{1}所获得的能力[color=#FF5b5b]随机[/color]。', [
        MONSTER_NAME,
        MONSTER_NAME,
      ]),
      gettext('今日剩余刷新次数:{0}', [left]),
      data.falshBuff,
      null,
      null,
      data,
    );
  }

  protected open(
    kind: Kind,
    row: { order: number; calls?: string[]; outlives?: boolean; endsMap?: boolean },
    ...args: unknown[]
  ): void {
    // The wide type arguments let a name built at run time through, so the compiler does not check
    // args against the window.
    this.held.show<string, string, unknown[]>({ window: this.nameOf(kind), ...row }, ...args);
  }

  protected close(kind: Kind): void {
    this.held.destroy(this.nameOf(kind));
  }

  private ask(kind: Kind, calls: string[], ...message: unknown[]): void {
    this.held.show<string, string, unknown[]>(
      { window: this.nameOf(kind), order: ALERT, calls, sound: true },
      ...message,
    );
  }

  /** Each event has classes of its own. */
  private nameOf(kind: Kind): string {
    // The name 'Foo' and the kind 'Shop' give 'FooShop'. The result is a plain string, so a class
    // missing for this event shows up only at run time.
    return this.profile.name + kind;
  }
}
