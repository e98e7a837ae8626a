/*
 * Runs a shop whose goods come with 12907 and are bought with 12908, while 12909 is asked for to
 * bring the coins up to date. initEvent empties the list, wires the answers and asks for the
 * goods; a tap on a good opens a single reused dialog, which calls back to buy. Purchases and
 * renewals are refused while either request is pending, because a purchase names only a place in
 * the list. The good on offer is remembered, so that the dialog closes when a new list puts
 * something else there.
 */
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { DealDialog } from '@/ui/dialogs/DealDialog';
import { BoundList } from '@/ui/widgets/BoundList';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardProfile } from '../profiles';
import { BoardPopUp } from './BoardPopUp';
import { dealFor, type WayGood, wayGoods } from './wayGoods';

const VIEW = view('dafuweng', 'dafuweng_shop_ty');
const GOODS = view('dafuweng', 'goods');

const KEEPER = { id: 80018, parts: 1, x: 100, y: 620, scale: 0.6, flip: -1, greeting: 'click_1' } as const;
const Ask = { list: 0, renew: 1 } as const;
const RENEW_QUESTION = 3;
/** The run's coins, and the number of their icon. */
const COIN = { item: 210027, icon: 21 } as const;

/** The shop on the way: its keeper talks, and its goods are paid with what the run has found. */
export class WayShop extends BoardPopUp<ShownBy<typeof VIEW>> {
  /**
   * The list is bound once; each 12907 answer only replaces its items.
   */
  private readonly goods = new BoundList<WayGood, ShownBy<typeof GOODS>>(this._viewComp.m_list, GOODS, this, {
    draw: this.drawGood,
    tap: this.openDeal,
  });
  private readonly keeper = new LihuiItem(this._viewComp.m_stand);
  private dialog: DealDialog | null = null;
  /** What the dialog offers. */
  private offered: WayGood | null = null;

  constructor(board: BoardProfile) {
    super(VIEW, board, App.FUI_LAYER_TIPS);
    const { m_ty_09, m_img_30, m_heldIcon, m_bubble, m_btn_close } = this._viewComp;
    m_ty_09.url = this.getUIPng('ty_09');
    m_img_30.url = this.getUIPng('img_30');
    m_bubble.m_bg.url = this.getUIPng('duihua');
    m_heldIcon.url = this.loadUIPng('mainUI', `img_${COIN.icon}`);
    const { id, parts, x, y, scale, flip, greeting } = KEEPER;
    this.keeper.preload(id, parts, x, y, scale, null, null, null, flip, greeting, 1);
    // Follows the preload, since speaking sets an action on the keeper's figure. The same method
    // answers later taps on the keeper.
    this.speak();
    this.closeBy(m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    eL.addClick(view.m_keeper, this.speak);
    eL.addClick(view.m_btn_refresh, this.askRenew);
    eL.addServicCommand(Cmd.req12907, this.get12907, GameService.party);
    eL.addServicCommand(Cmd.req12909, this.showCoins, GameService.party);
    // The dialog is a window of its own and would stay open after the shop has stopped.
    eL.atStop(() => this.dialog?.close());
    // Takes away the goods of the previous visit until the new list arrives.
    this.goods.show([]);
    this.showCoins();
    this.ask();
  }

  override destroy(): void {
    // Created here, so destroyed here; on a visit without a deal it is still null.
    this.dialog?.destroy();
    this.dialog = null;
    this.keeper.recly();
    super.destroy();
  }

  private ask(): void {
    GameService.party.req12907(Ask.list);
  }

  private speak(): void {
    const { keeper } = this.state;
    // Without a keeper row the bubble keeps its text.
    if (!keeper) return;
    this.keeper.setAction(StringUtil.getStrResult(keeper.action), 1, 1);
    const { m_bubble: bubble } = this._viewComp;
    bubble.m_txt.text = StringUtil.getStrResult(keeper.text);
    bubble.m_t0.play();
  }

  private get12907(): void {
    this.goods.show(wayGoods(this.state, this));
    // Closes the dialog when another good has taken the place of the one on offer.
    const { offered } = this;
    // Rows are compared by identity at the same place. If place 2 held row A and now holds row B,
    // or nothing, the dialog closes; a mere change in the number left keeps it open.
    if (offered && this.goods.items.find(({ index }) => index === offered.index)?.row !== offered.row) {
      this.dialog?.close();
    }
  }

  private showCoins(): void {
    this._viewComp.m_heldText.text = String(this.state.getBagItemNumByID(COIN.item));
  }

  private drawGood({ row, left, name, icon }: WayGood, cell: ShownBy<typeof GOODS>): void {
    // The grounds are numbered from 1 and ditu from 0: a ditu of 0 takes shop_1.
    cell.m_ground.url = this.getUIPng(`shop_${Number(row.ditu) + 1}`);
    cell.m_icon.url = icon;
    cell.m_name.text = gettext('{0}×{1}', [name, row.sum]);
    cell.m_buy.url = this.getUIPng('buy');
    // Only the run's coins have an icon here; for another currency the picture is emptied, as a
    // reused cell may still show one.
    cell.m_coin.url = Number(row.huobi) === COIN.item ? this.loadUIPng('mainUI', `img_${COIN.icon}`) : '';
    cell.m_price.text = String(row.price);
    cell.m_veil.visible = cell.m_soldOut.visible = left === 0;
    cell.m_soldOut.m_band.url = left === 0 ? this.getUIPng('soldOut') : '';
  }

  private openDeal(good: WayGood): void {
    // A sold-out good opens no dialog.
    if (good.left === 0) return;
    // Set before the dialog opens, so that the next 12907 answer is compared with this good.
    this.offered = good;
    this.dialog ??= new DealDialog();
    this.dialog.sortingOrder = App.FUI_LAYER_TIPS;
    this.dialog.setDeal(dealFor(good, this.board, this, (times) => this.buy(good, times)));
    this.dialog.open();
    playUISound('POPUP_WIN_EFFECT');
  }

  /** A purchase names the good's place, where renewed goods would have put another. */
  private get isTrading(): boolean {
    return awaits(Cmd.req12907) || awaits(Cmd.req12908);
  }

  private buy({ row, index }: WayGood, times: number): boolean {
    // The result tells the dialog's callback whether the purchase was sent.
    if (this.isTrading) return false;
    if (GConst.DEBUG) console.log(row.id);
    GameService.party.req12908(index, times);
    // Follows the purchase, to bring the coins left after it.
    GameService.party.req12909();
    return true;
  }

  private askRenew(): void {
    if (this.isTrading) return;
    this.board.com().showDaFuWengPopSub(gettext('商品刷新'), '', '', RENEW_QUESTION, this.renew, null, this);
  }

  private renew(): void {
    // Checked again because the question stays open for a while, in which another request may have
    // started.
    if (this.isTrading) return;
    GameService.party.req12907(Ask.renew);
    GameService.party.req12909();
  }
}
