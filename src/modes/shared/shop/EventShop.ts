/*
 * Runs the exchange shop window of an event mode, with all that differs between modes taken from a
 * `ModeShop`. Opening asks for the stock, and each answer runs `refresh`, which redraws currencies
 * and goods, renews the dialog and starts the countdown. A tap on a good goes through `choose` to
 * one reused `DealDialog`, filled by `exchangeOf`. Closing merely hides the window, so `initEvent`
 * sets up the listeners for the next opening; `destroy` releases the dialog and the figure.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { DealDialog } from '@/ui/dialogs/DealDialog';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { exchangeOf } from './exchangeOf';
import { FeaturedFigure } from './FeaturedFigure';
import { conditionsOf, type Good, goodsOf, timeLeft, unmetCondition } from './goods';
import { looksOf, type ModeShop, type ShopLooks } from './ModeShop';

type GoodView = ShownBy<ShopLooks['good']>;

/**
 * Stands in when the table has no icons for the shop's bar. Split at "|" and then at ";", it gives
 * the pictures `img_1`, `img_2` and `img_3`, of which the two coins use the first two.
 */
const DEFAULT_BAR = '1;0|2;0|3;0';
const SECOND = 1000;

/** The exchange shop of an event mode. The registry of the mode holds it. */
export class EventShop extends GameWindowE<ShownBy<ShopLooks['window']>> {
  private readonly goods: BoundList<Good, GoodView>;
  private readonly figure: FeaturedFigure;
  private dialog: DealDialog | null = null;
  /** The row that the dialog offers. */
  private offered: number | null = null;
  /** True until the first stock after an opening. */
  private isNew = true;

  constructor(private readonly shop: ModeShop) {
    // `super` needs the window's view and `this` cannot be used before it, so the looks are taken
    // from the parameter.
    const looks = looksOf(shop.pack);
    super(looks.window);
    const view = this.viewComp();
    const { m_bg, m_shelf, m_title, m_countdown, m_list, m_portrait, m_pet, m_touch } = view;
    m_bg.url = this.picture('bg');
    m_shelf.url = this.picture('hj1');
    if (shop.title()) m_title.text = shop.title();
    view.m_nameplate.visible = view.m_caption.visible = shop.isCaptioned;
    m_countdown.visible = shop.closing !== null;
    m_countdown.text = '';
    for (const { m_ground } of this.tips) m_ground.url = this.picture('js_ty');
    this.hideTips();
    m_list.setVirtual();
    this.goods = new BoundList(m_list, looks.good, this, { draw: this.drawGood, tap: this.choose });
    this.figure = new FeaturedFigure(m_portrait, m_pet, m_touch);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, shop, _viewComp: view } = this;
    eL.addClick(view.m_btn_close, this.closeWindow);
    eL.addClick(view.m_bg, this.hideTips);
    eL.addEvent(view.m_list.scrollPane!, Ev.SCROLL, this.hideTips);
    for (const [i, coin] of [view.m_coin0, view.m_coin1].entries()) {
      eL.addClick(coin.m_btn_more, this.closeWindow);
      eL.addClick(coin.m_icon, (touch: TouchInfo) => {
        // Ends the bubbling, so that no listener further up handles the same tap.
        touch.stopPropagation();
        // Hides both tips first, so at most one is open.
        this.hideTips();
        this.tips[i]!.visible = true;
      });
    }
    eL.addClick(this.figure.touchArea, (touch: TouchInfo) => {
      this.hideTips();
      this.figure.touch(touch);
    });
    // The listener has to be in place, and `isNew` set, before `ask` below, or a prompt answer
    // would be missed or handled as a later one.
    eL.addServicCommand(shop.stockCommand, this.refresh, GameService.party);
    eL.addNotifyEvent(GEvent.FUWENG_UPDATE_HUOBI, this.drawCurrencies);
    this.isNew = true;
    shop.ask();
  }

  /** Hides it; the registry destroys it. */
  override closeWindow(): void {
    use('GameSoundManager').I.cleanNpcSound();
    super.closeWindow();
    this.stopEvent();
    // The dialog is closed but kept, and `choose` opens the same one again.
    this.dialog?.close();
    this.hide();
  }

  override destroy(): void {
    // Once the window is disposed, a further call must not release the dialog and the figure
    // again.
    if (this.disposed) return;
    this.stopEvent();
    this.dialog?.destroy();
    this.figure.release();
    super.destroy();
  }

  private get tips() {
    return [this._viewComp.m_tip0, this._viewComp.m_tip1];
  }

  private hideTips(): void {
    for (const tip of this.tips) tip.visible = false;
  }

  private picture(name: string): string {
    return this.loadUIPng(this.shop.folder, name);
  }

  private get around() {
    // Read afresh at each use, because both the server time and the held points change while the
    // window is open.
    return { now: GameService.getServerTime(), points: this.shop.currencies[0].held() };
  }

  private refresh(): void {
    const { shop, _viewComp: view } = this;
    const { xls_hd_shop: rows, xls_hd_shop2: page } = shop.tables();
    this.hideTips();
    this.drawCurrencies();
    this.goods.show(goodsOf(rows, shop.stock(), shop, this.around));
    this.renewDialog();
    this.countDown();
    if (shop.isCaptioned) {
      view.m_nameplate.url = page ? this.picture(page.name_dj) : '';
      view.m_caption.text = page?.text_dj ?? '';
    }
    // The figure is set once per opening. Later stocks, such as the one after an exchange, leave
    // it as it is.
    if (!this.isNew) return;
    this.isNew = false;
    if (!this.figure.show(page?.longgu ?? '') && shop.isTalkative) console.log('未知的种类', page?.longgu);
  }

  /** An exchange that was answered late has changed what the dialog offers. */
  private renewDialog(): void {
    // Searches by row id, because `refresh` has just put new goods into the list. A good that is
    // gone, locked or at 0 left gives the dialog null; a negative `left` means no limit and
    // passes.
    const good = this.goods.items.find(({ row }) => row.id === this.offered);
    this.dialog?.renew(good?.isUnlocked && good.left !== 0 ? exchangeOf(good, this.shop) : null);
  }

  private drawCurrencies(): void {
    const { shop, _viewComp: view } = this;
    // With `||` an empty icon text falls back to the default too, which `??` would let through.
    const bar = LocalConfig.huobiLanmuCon.getHuobiLanmuData(shop.bar)?.icon || DEFAULT_BAR;
    const icons = toParts(bar, '|').map((part) => toParts(part)[0]);
    for (const [i, coin] of [view.m_coin0, view.m_coin1].entries()) {
      const currency = shop.currencies[i]!;
      const item = LocalConfig.getItemLInfo(currency.item());
      const tip = this.tips[i]!;
      coin.m_icon.url = this.loadUIPng('mainUI', `img_${icons[i]}`);
      coin.m_amount.text = String(currency.held());
      tip.m_desc.text = item?.desc ?? '';
      tip.m_source.text = item ? gettext('[{0}]获取方式：', item.name) : '';
      tip.m_place.text = item?.desc3 ?? '';
      if (!item && i === 0 && shop.isTalkative) console.error('积分道具异常', currency.item());
    }
  }

  private countDown(): void {
    const { closing } = this.shop;
    if (!closing || closing.isClosed()) return;
    // Drawn at once, since the timer would leave the text empty for the first second.
    this.drawCountdown();
    this.eL.every(SECOND, this.drawCountdown);
  }

  private drawCountdown(): void {
    const closing = this.shop.closing!;
    this._viewComp.m_countdown.text = gettext('商店关闭倒计时：{0}', closing.timeLeft());
    // The text is written before this check, so the last one shown is that of the closed shop.
    if (closing.isClosed()) this.eL.cancel(this.drawCountdown);
  }

  /**
   * The list is virtual and uses its views again for other goods. Each text, picture and
   * visibility is therefore set on every call, also when it is empty, or a view would keep the
   * state of the good before.
   */
  private drawGood({ row, left, isUnlocked }: Good, view: GoodView): void {
    const { shop } = this;
    const item = LocalConfig.getItemLInfo(row.item);
    const isSoldOut = left === 0;
    const unmet = unmetCondition(row, shop, this.around);
    const until = timeLeft(row, shop, this.around.now);
    const hasConditions = conditionsOf(row).length > 0;
    // A good is barred while it is locked, and also when it has conditions of which one is unmet.
    // `unmet` is the index of that condition, and below zero there is none.
    const isBarred = !isUnlocked || (hasConditions && unmet >= 0);
    view.m_ground.url = this.picture(row.ditu);
    view.m_limit.text = left < 0 ? gettext('无限制') : shop.limitWord(Number(row.type)) + left;
    view.m_name.text = gettext('{0}x{1}', [item?.name ?? '', row.sum]);
    view.m_icon.url = this.loadMiddleIcon(item?.displayid ?? 0);
    view.m_coin.url = this.loadSmallIcon(LocalConfig.getItemLInfo(row.huobi)?.displayid ?? 0);
    view.m_price.text = String(row.price);
    // Goods without an end have no finite time left and show no text. Otherwise milliseconds
    // become whole seconds: 90500 gives 90.
    view.m_time.text = Number.isFinite(until)
      ? gettext('剩余时间:{0}', StringUtil.timeViewStrShort2(Math.floor(until / SECOND)))
      : '';
    view.m_mask.visible = isBarred || isSoldOut;
    // Sold out wins over barred when both hold.
    view.m_mask.url = this.picture(isSoldOut ? 'b56' : 'b55');
    view.m_soldOut.text = isSoldOut ? shop.soldOut() : '';
    // Picks the text of the unmet condition: with "a|b" and `unmet` 1 it is "b". A good can be
    // locked although `unmet` is -1; `Math.max` then takes the first text, "a".
    const condition = hasConditions && isBarred ? (toParts(row.open_text, '|')[Math.max(0, unmet)] ?? '') : '';
    view.m_condition.text = condition;
    // Hidden while a condition shows, because that has the same place.
    view.m_limit.visible = view.m_time.visible = !condition;
  }

  private choose(good: Good): void {
    const { row, left, isUnlocked } = good;
    const { shop } = this;
    this.hideTips();
    // The order decides the answer to a tap: a locked good only explains its item, even if none is
    // left. Unlimited goods have a negative `left` and pass the second check. The third, written
    // as "not above 0", also turns away NaN.
    if (!isUnlocked) {
      explain({ entry: Number(row.item), num: Number(row.sum) });
    } else if (left === 0) {
      projUtils.showTip(gettext('已达兑换上限'));
    } else if (!(timeLeft(row, shop, this.around.now) > 0)) {
      use('SystemAlert').showTip(gettext('当前物品已下架！'));
      // The good ran out after the list was drawn, so the list is built again with the present
      // time.
      this.refresh();
    } else {
      this.dialog ??= new DealDialog();
      this.dialog.open();
      this.dialog.setDeal(exchangeOf(good, shop));
      // Lets `renewDialog` find the same row in the next stock.
      this.offered = row.id;
      playUISound('POPUP_WIN_EFFECT');
    }
  }
}
