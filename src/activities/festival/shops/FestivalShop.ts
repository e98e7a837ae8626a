/*
 * Draws an exchange shop from a ShopProfile, which supplies pictures, goods, currencies and
 * requests. Opening it registers the listeners and then asks the server; the answer runs the
 * redraw, which puts the tab's rows and the stock together through goodsOf and fills the lists. A
 * tap on an open good leads to the dialog, whose deal sends the exchange through the profile. The
 * next state redraws the goods first and then renews the open dialog from them. The current tab,
 * the offered row and the mark of a fresh opening are the state these steps share.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { FestivalGoodRow } from '@/activities/shared/backendRows';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import type { Command } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { LeaveTimeTextSecond } from '@/core/time/LeaveTimeTextSecond';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { ViewClass } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { type Deal, DealDialog, timesPayable } from '@/ui/dialogs/DealDialog';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { type Good, goodsOf, type Stock } from './goods';

/**
 * These three views serve as types for both packs; the constructor looks up the real ones by the
 * profile's pack and casts them to these.
 */
const LOOK = view('chunjiehuodong', 'lanmu11');
export type ShopView = ShownBy<typeof LOOK>;
const GOOD = view('chunjiehuodong', 'shopGood');
type GoodView = ShownBy<typeof GOOD>;
const COIN = view('chunjiehuodong', 'festivalCoin');
type CoinView = ShownBy<typeof COIN>;

/**
 * Counted from 1, so the button at index 0 stands for tab 1.
 */
export type ShopTab = 1 | 2;

/** A currency of the bar at the top. */
export interface Coin {
  item: number;
  amount: number;
  icon: string;
  /** What the amount is, where there are two of one currency. */
  label?: string;
}

/** Portrait, its number of parts, its place and its direction. */
export type Portrait = readonly [id: number, parts: number, x: number, flip?: 1 | -1, action?: string];

/** What differs between the shops. */
export interface ShopProfile {
  pack: 'chunjiehuodong' | 'yuandanhuodong';
  look: 'lanmu11' | 'lanmu19';
  pictures: { ground: string; shelf: string; nameplate?: string; tip?: string };
  title: string;
  command: Command;
  /**
   * Requests the state. The answer arrives as the command above, and that is what triggers the
   * drawing.
   */
  ask(): void;
  /**
   * Undefined until the first answer is there; redraw and showCoins do nothing until then.
   */
  stock(): readonly Stock[] | undefined;
  rows(tab: ShopTab): readonly FestivalGoodRow[];
  /** All that the player has ever had of the tab's currency. */
  total(tab: ShopTab): number;
  /** The currencies that name the tabs; 0 leaves a tab as it is. */
  tabs(): readonly [number, number];
  coins(tab: ShopTab): readonly Coin[];
  /** All goods share one list in the order of their ids; the tabs only name the currencies. */
  isOnePage?: boolean;
  totalText?(): string;
  caption?(): string;
  /** Ends with that activity of the server's list. */
  activity: number;
  /**
   * The words put before the number that is left, chosen by the row's type.
   */
  limitWord(type: number): string;
  portrait(): Portrait | undefined;
  /** The portrait answers taps. */
  isLively?: boolean;
  /** Sends a request for a good at that place of the list; false when it can't be sent now. */
  exchange(good: Good, place: number, times: number): unknown;
  /** One piece at a time. */
  isSingle?: boolean;
  /**
   * Runs after the window has closed itself, so that the holder can follow.
   */
  close(): void;
}

const COUNTDOWN = 'TIME_CIRCLE_NEWYEAR_ACTIVITY';
const PORTRAIT = { y: 600, scale: 0.5 };
/**
 * The least gap between two taps that the portrait answers, measured with clock.now.
 */
const PAUSE = 3000;
/**
 * From the corner of the tapped icon to the tip: x, then y.
 */
const TIP_OFFSET = [-250, 40] as const;

/** The exchange shop of a festival. A registry holds it. */
export class FestivalShop extends GameWindowE<ShopView> {
  protected tab: ShopTab = 1;
  private readonly goods: BoundList<Good, GoodView>;
  private readonly coins: BoundList<Coin, CoinView>;
  private readonly figure: LihuiItem;
  private dialog: DealDialog | null = null;
  /** The row that the dialog offers. */
  private offered: number | null = null;
  private countdown: LeaveTimeTextSecond | null = null;
  /**
   * True from the opening until the first state is drawn. Meanwhile refresh goes back to tab 1,
   * the list scrolls to its top and the portrait is loaded.
   */
  private isNew = true;
  /**
   * Negative infinity makes the gap before the first tap infinite, so that tap always passes.
   */
  private lastTap = Number.NEGATIVE_INFINITY;

  constructor(protected readonly shop: ShopProfile) {
    super(view(shop.pack as 'yuandanhuodong', shop.look) as ViewClass<ShopView>);
    const page = this.viewComp();
    const { pictures } = shop;
    page.m_bg.url = this.picture(pictures.ground);
    page.m_shelf.url = this.picture(pictures.shelf);
    page.m_title.text = shop.title;
    // A shop with an empty title shows no ribbon either.
    page.m_ribbon.visible = !!shop.title;
    page.m_nameplate.visible = page.m_caption.visible = !!pictures.nameplate;
    if (pictures.nameplate) page.m_nameplate.url = this.picture(pictures.nameplate);
    page.m_tip.m_ground.url = this.picture('js_ty.png');
    page.m_tip.visible = false;
    page.m_touch.touchable = !!shop.isLively;
    // A virtual list reuses its cells while it scrolls, so drawGood has to set every field each
    // time, blank ones too; a field left out would keep the text of another good.
    page.m_list.setVirtual();
    this.goods = new BoundList(page.m_list, view(shop.pack, 'shopGood') as ViewClass<GoodView>, this, {
      draw: this.drawGood,
      tap: this.choose,
    });
    this.coins = new BoundList(page.m_coins, view(shop.pack, 'festivalCoin') as ViewClass<CoinView>, this, {
      draw: this.drawCoin,
      taps: { m_icon: this.explain },
    });
    this.figure = new LihuiItem(page.m_portrait);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, shop, _viewComp: page } = this;
    eL.addClick(page.m_btn_close, this.closeWindow);
    eL.addClick(page.m_bg, this.hideTip);
    eL.addEvent(page.m_list.scrollPane!, Ev.SCROLL, this.hideTip);
    if (shop.isLively) eL.addClick(page.m_touch, this.touchFigure);
    for (const [i, tab] of [page.m_tab0, page.m_tab1].entries()) {
      // With one page the buttons are mere labels and must not change the tab.
      tab.touchable = !shop.isOnePage;
      eL.addClick(tab, () => this.turnTo((i + 1) as ShopTab));
    }
    // Every state of the shop comes through here, whether it was asked for at the opening or
    // follows an exchange.
    eL.addServicCommand(shop.command, this.refresh as () => void, GameService.BGA);
    // A change of currency redraws the bar alone, so the list and the dialog stay untouched.
    eL.addNotifyEvent(GEvent.BGA_YDHD_UPDATE_HUOBI, this.showCoins);
    // Looked up only when the listeners stop, because the countdown is made later, by the first
    // drawing.
    eL.atStop(() => this.countdown?.stop());
    // Set here and not only in the field, so that a window whose events start again also begins at
    // tab 1 and at the top.
    this.isNew = true;
    // Comes last, when the listeners for the answer are in place.
    shop.ask();
  }

  override closeWindow(): void {
    super.closeWindow();
    this.shop.close();
  }

  override destroy(): void {
    // A second call ends here, so the dialog and the portrait are given up once.
    if (this.disposed) return;
    this.stopEvent();
    this.dialog?.destroy();
    this.figure.recly();
    super.destroy();
  }

  /** Runs after each state and each change of the tab. */
  protected redraw(): void {
    const { shop, tab, _viewComp: page } = this;
    const stock = shop.stock();
    if (!stock) return;
    this.hideTip();
    const around = { now: GameService.getServerTime(), total: shop.total(tab) };
    // An item without a row gives no name, and its button then keeps the title it has.
    const names = shop.tabs().map((item) => LocalConfig.getItemLInfo(item)?.name);
    for (const [i, button] of [page.m_tab0, page.m_tab1].entries()) {
      button.selected = tab === i + 1;
      if (names[i]) button.title = gettext('{0}兑换', names[i]);
    }
    this.showCoins();
    page.m_total.text = shop.totalText?.() ?? '';
    page.m_caption.text = shop.caption?.() ?? '';
    this.showDates();
    if (this.isNew) page.m_list.scrollToView(0);
    this.goods.show(goodsOf(shop.rows(tab), stock, around, shop.isOnePage));
    // Has to follow the line above, because it searches the goods that were just put into the
    // list.
    this.renewDialog();
    if (this.isNew) this.showFigure();
    // Cleared only now, since the scrolling and the portrait above both depend on it.
    this.isNew = false;
  }

  /** An exchange that was answered late has changed what the dialog offers. */
  private renewDialog(): void {
    // Searched by id and not by place, because a sold-out good may have moved to the end. Without
    // an offer, or when the row is gone, the place is -1, no good is found and the dialog gets
    // null.
    const place = this.goods.items.findIndex(({ row }) => row.id === this.offered);
    const good = this.goods.items[place];
    // Only 0 counts as sold out; a negative number means no limit and keeps the deal alive.
    const isOpen = good && Number(good.open) === 1 && Number(good.left) !== 0;
    this.dialog?.renew(isOpen ? this.dealOf(good, place) : null);
  }

  /** True unless the last tap was a moment ago. */
  protected touchFigure({ stageX, stageY }: TouchInfo): boolean {
    this.hideTip();
    // Before the portrait is loaded a tap gives false too, but without a message.
    if (!this.figure.mvDic) return false;
    // After an answered tap at 10000, one at 12000 is refused (2000 < 3000) and one at 13000
    // passes. Refused taps don't move lastTap, so tapping on doesn't prolong the pause.
    const isEarly = clock.now - this.lastTap < PAUSE;
    if (isEarly) projUtils.showTip(gettext('点击太频繁 , 请稍后'));
    else {
      this.lastTap = clock.now;
      this.figure.touchLihuiPlayAction(stageX, stageY);
    }
    return !isEarly;
  }

  private picture(file: string): string {
    return cacheCDN.getGroup(this.shop.pack).markUrl(file);
  }

  /**
   * Only the first state resets the tab; later ones, such as after an exchange, leave the player
   * where they are.
   */
  private refresh(): void {
    if (this.isNew) this.tab = 1;
    this.redraw();
  }

  /**
   * Draws from the state at hand; no request is sent.
   */
  private turnTo(tab: ShopTab): void {
    this.tab = tab;
    this.redraw();
  }

  /**
   * The notification can come before the first state, so the stock is checked here as well as in
   * redraw.
   */
  private showCoins(): void {
    if (this.shop.stock()) this.coins.show(this.shop.coins(this.tab));
  }

  private hideTip(): void {
    this._viewComp.m_tip.visible = false;
  }

  private showFigure(): void {
    // Without a portrait the empty list leaves id undefined, and the next line returns.
    const [id, parts, x, flip = 1, action = 'idle'] = this.shop.portrait() ?? [];
    if (!id || this.figure.mvDic) return;
    const { y, scale } = PORTRAIT;
    // The last argument is 1 when the action differs from 'idle', else 0.
    this.figure.preload(id, parts, x, y, scale, null, null, null, flip, action, Number(action !== 'idle'));
  }

  private showDates(): void {
    const { m_dates, m_countdown } = this._viewComp;
    // The server counts in seconds, hence the factor 1000 below. An activity missing from its list
    // gives 0 for both ends.
    const { start = 0, end = 0 } = BgActivityData.I.get2037_byid(this.shop.activity) ?? {};
    const prefix = gettext('商店关闭倒计时：');
    m_dates.text = gettext('活动时间：{0}-{1}', ActivityTimes.daysOf(start * 1000, end * 1000));
    m_countdown.text = gettext('商店关闭倒计时：{0}', ActivityTimes.turnStampToTime(end * 1000, 3) ?? '');
    // Made once and kept; the next line passes on the current end with each drawing, in case it
    // has changed.
    this.countdown ??= new LeaveTimeTextSecond(m_countdown, COUNTDOWN, end * 1000);
    this.countdown.closeStamp = end * 1000;
    this.countdown.set_font(prefix);
    this.countdown.start();
  }

  private drawCoin({ icon, amount, label = '' }: Coin, cell: CoinView): void {
    cell.m_icon.url = icon;
    cell.m_amount.text = String(amount);
    cell.m_label.text = label;
  }

  private explain({ item }: Coin, cell: CoinView): void {
    const { m_tip } = this._viewComp;
    const row = LocalConfig.getItemLInfo(item);
    // The icon lies in a list cell and the tip on the page, so the corner goes through root
    // coordinates. A corner at 600, 100 of the page puts the tip at 350, 140.
    const place = cell.m_icon.localToRoot(0, 0);
    const { x, y } = this._viewComp.rootToLocal(place.x, place.y);
    m_tip.x = x + TIP_OFFSET[0];
    m_tip.y = y + TIP_OFFSET[1];
    m_tip.m_desc.text = row?.desc ?? '';
    m_tip.m_source.text = row ? gettext('[{0}]获取方式：', row.name) : '';
    m_tip.m_place.text = row?.desc3 ?? '';
    m_tip.visible = true;
  }

  private drawGood({ row, left, condition, isBarred }: Good, card: GoodView): void {
    const item = LocalConfig.getItemLInfo(row.item);
    const isSoldOut = Number(left) === 0;
    card.m_ground.url = this.picture(`${row.ditu}.png`);
    card.m_name.text = gettext('{0}x{1}', [item?.name ?? '', row.sum]);
    card.m_icon.url = cacheCDN.icon_Group_110_mark(item?.displayid ?? 0);
    card.m_coin.url = cacheCDN.icon_Group_40_mark(LocalConfig.getItemLInfo(row.huobi)?.displayid ?? 0);
    card.m_price.text = String(row.price);
    // Below 0 there is no limit; otherwise the number follows the word, so 3 left of a daily good
    // reads 每日限购：3.
    card.m_limit.text = Number(left) < 0 ? gettext('无限制') : this.shop.limitWord(Number(row.type)) + left;
    card.m_time.text = '';
    card.m_mask.visible = isBarred;
    // Sold-out goods get a mask of their own; other barred goods share the second one.
    card.m_mask.url = this.picture(isSoldOut ? 'b56.png' : 'b55.png');
    card.m_soldOut.text = isSoldOut ? gettext('已售罄') : '';
    card.m_condition.text = condition;
    // Either the limit or the condition shows, because both have the same place.
    card.m_limit.visible = !condition;
  }

  private choose(good: Good, _: GoodView, place: number): void {
    const { row, left, open } = good;
    this.hideTip();
    // Being locked is checked before being sold out, so a locked good only shows its item,
    // whatever is left of it.
    if (Number(open) !== 1) explain({ entry: Number(row.item), num: Number(row.sum) });
    else if (Number(left) === 0) projUtils.showTip(gettext('已达兑换上限'));
    else {
      // One dialog serves all goods of this window; each tap gives it a new deal.
      this.dialog ??= new DealDialog();
      this.dialog.sortingOrder = this.sortingOrder;
      this.dialog.open();
      this.dialog.setDeal(this.dealOf(good, place));
      // Kept for renewDialog, which finds the same row again after the next state.
      this.offered = Number(row.id);
      playUISound('POPUP_WIN_EFFECT');
    }
  }

  private dealOf(good: Good, place: number): Deal {
    const { shop } = this;
    const { item, sum, huobi, price, cishu } = good.row;
    const coin = LocalConfig.getItemLInfo(huobi);
    // A row whose cishu is 0 gives 0 here and thus no text about what remains; a negative left is
    // raised to 0 as well.
    const left = Number(cishu) ? Math.max(0, Number(good.left)) : 0;
    return {
      title: gettext('兑换'),
      item: Number(item),
      num: Number(sum),
      isExchange: true,
      affordable: coin ? timesPayable(GameService.bag.getItemcountByid(Number(huobi)), Number(price)) : 0,
      remaining: shop.isSingle ? 1 : left,
      remainingText: left ? gettext('剩余数量：{0}', left) : '',
      // The price grows with the number chosen: 5 times at 120 asks for 600.
      question(times) {
        const cost = coin && ColorConst.addUbbQuanlityColor(`${coin.name}*${Number(price) * times}`, coin.quality);
        return gettext('是否消耗{0} 进行兑换？', cost ? ` ${cost}` : '');
      },
      // Keeps the place from when the deal was made. If the goods move, renewDialog replaces the
      // whole deal, and with it this place.
      send: (times) => shop.exchange(good, place, times),
    };
  }
}
