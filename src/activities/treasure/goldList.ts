/*
 * Builds the examination window: sign-in, source of the coins, quiz, packs, recharge rewards and
 * exchange. The pages with server state register for a reply, send a request with 0 to get that
 * state, and redraw from the fields of GameService.treasure when it comes; the same requests with
 * another number claim or buy. The lists for packs, recharges and exchanges match config rows to
 * server values by position, so both must keep the same order. isSignInDue and isRechargeDue serve
 * the buttons as well as the red points of the tabs.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { EventRewardRow } from '@/config/tables/GiftConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows';
import { firstOf, showItem, showTip } from './goods';
import { JinbangAns_Sub } from './quiz';
import { eventDates, TreasurePage, TreasureWindow } from './TreasureWindow';

const WINDOW = view('jinbangtiming', 'jinbangtiming_ui');
const SIGN = view('jinbangtiming', 'huodong01');
const BOSS = view('jinbangtiming', 'huodong02');
const PACKS = view('jinbangtiming', 'huodong05');
const RECHARGES = view('jinbangtiming', 'huodong06');
const OFFER = view('jinbangtiming', 'offer');
const EXCHANGE = view('jinbangtiming', 'huodong07');
const TRADE = view('jinbangtiming', 'trade');

/**
 * Status of a reward that was already claimed, for the sign-in and the recharge rewards alike.
 */
const TAKEN = 1;
/** The last day of the sign-in comes by mail. */
const BY_MAIL = 3;
const PREMIUM = 1;
const MONEY = 2;
/**
 * As a remaining count in the exchange: no limit, so no count is shown.
 */
const UNLIMITED = -1;

/** The day of the sign-in that can be claimed, from 0 on. */
function signInDay(): number {
  // A missing state or an unreadable number counts as 0, which the next line lifts to the first
  // day.
  const days = Number(GameService.treasure.jinbangLoginInfo?.event_days) || 0;
  // Turns a day count from 1 on into an index and stops before the mail day: 0 and 1 give 0, 2
  // gives 1, 3 and 7 both give 2. BY_MAIL itself is never returned.
  return Math.max(1, Math.min(days, BY_MAIL)) - 1;
}

function isSignInDue(): boolean {
  const state = GameService.treasure.jinbangLoginInfo;
  // Without a state nothing is due, so no red point shows before the first reply. Both is_check
  // and the status of the current day must allow the claim.
  return !!state && Number(state.is_check) === 0 && Number(state.status[signInDay()]) !== TAKEN;
}

/**
 * The index is the row's place in getJinbangCostYBArr, which is also its place in the status list.
 * With pay 1000 and cost 600 the reward is due unless its status is 1; with cost 1200 it is not.
 */
function isRechargeDue({ cost }: EventRewardRow, index: number): boolean {
  const state = GameService.treasure.jinbangCzGift;
  return !!state && Number(state.status[index]) !== TAKEN && (Number(state.pay) || 0) >= Number(cost);
}

/** A reward for each of four days. */
class JinbangSign_Sub extends TreasurePage<ShownBy<typeof SIGN>> {
  /**
   * The day whose rewards are on display, which the player may change freely; it need not be the
   * one that can be claimed.
   */
  private day = 0;
  /** The day that could be claimed when the page last heard of it. */
  private due = -1;

  constructor() {
    super(SIGN, 'bg2.png');
  }

  private get buttons() {
    const { m_day0, m_day1, m_day2, m_day3 } = this.view;
    return [m_day0, m_day1, m_day2, m_day3];
  }

  protected override initComp(panel: ShownBy<typeof SIGN>): void {
    super.initComp(panel);
    panel.m_time.text = eventDates('3_start', '3_end');
    panel.m_days.text = '';
    this.select(0);
  }

  override initEvent(): void {
    super.initEvent();
    for (const [day, button] of this.buttons.entries()) this.eL.addClick(button, () => this.select(day));
    // Sends 1 whatever day is selected, so select must enable this button only on the day that
    // signInDay gives.
    this.eL.addClick(this.view.m_btn_get, () => GameService.treasure.reqJinbangInfo(1));
    this.eL.addServicCommand(Cmd.reqJinbangInfo, this.takeState, GameService.treasure);
    GameService.treasure.reqJinbangInfo(0);
  }

  private takeState(): void {
    const { login_day = 0 } = GameService.treasure.jinbangLoginInfo ?? {};
    this.view.m_days.text = gettext('已累计登录：{0}天', [login_day]);
    const due = signInDay();
    // Jumps to the claimable day only when that has changed, so a reply does not pull the player
    // away from a day being looked at. The first reply jumps, as due starts at -1. If due stays 1
    // while day 3 is selected, day 3 is selected again, which redraws its button from the new
    // state.
    this.select(due === this.due ? this.day : due);
    this.due = due;
  }

  /**
   * Redraws the whole page for one day: buttons, rewards and claim state. It serves clicks, the
   * first display and replies, so it must also cope with a state that has not arrived.
   */
  private select(day: number): void {
    this.day = day;
    for (const [i, button] of this.buttons.entries()) button.selected = i === day;
    CommonNewItemList.of(this.view.m_items).setArray(
      giftItems(LocalConfig.mGift.getJinBangQianDaoArr()[day]?.gifts).map((entry) =>
        entry.includes(';') ? entry : `${entry};1`,
      ),
    );
    const state = GameService.treasure.jinbangLoginInfo;
    const { m_btn_get, m_mail } = this.view;
    const isTaken = Number(state?.status[day]) === TAKEN;
    // The mail day shows a note in place of the button, since it can't be claimed here.
    m_btn_get.visible = day !== BY_MAIL;
    m_mail.visible = day === BY_MAIL;
    m_btn_get.text = isTaken ? gettext('已领取') : gettext('领取');
    m_btn_get.enabled = day === signInDay() && isSignInDue();
    m_btn_get.grayed = !m_btn_get.enabled;
    ItemCells.addredPoint(m_btn_get, m_btn_get.enabled);
  }
}

/** Where the coins of the event come from. */
class JinbangBoss_Sub extends TreasurePage<ShownBy<typeof BOSS>> {
  constructor() {
    super(BOSS, 'bg3.png');
  }

  protected override initComp(panel: ShownBy<typeof BOSS>): void {
    super.initComp(panel);
    showItem(panel.m_cell, GConst.JINBANG_COIN, 1);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_cell, () => showTip(GConst.JINBANG_COIN, 1));
  }
}

/**
 * Builds the constant's name from the pack's id, so id 2 reads JINBANG_GIFT2. The cast only
 * satisfies the compiler: an id without such a constant gives undefined at run time, so a new
 * money pack needs its constant too.
 */
const payIdOf = (id: number): number => GConst[`JINBANG_GIFT${id}` as 'JINBANG_GIFT1'];

/** Packs for premium stones or for money. */
class JinbangYBGift_Sub extends TreasurePage<ShownBy<typeof PACKS>> {
  private packs!: BoundList<EventRewardRow, ShownBy<typeof OFFER>>;

  constructor() {
    super(PACKS, 'bg5.png');
  }

  protected override initComp(panel: ShownBy<typeof PACKS>): void {
    super.initComp(panel);
    this.packs = new BoundList<EventRewardRow, ShownBy<typeof OFFER>>(panel.m_list, OFFER, this, {
      draw: this.drawPack,
      taps: { m_btn_buy: this.buy },
    });
    this.packs.show(LocalConfig.mGift.getJinbangYBArr());
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqJinbangGift, this.redraw, GameService.treasure);
    GameService.treasure.reqJinbangGift(0);
  }

  private redraw(): void {
    this.packs.show();
  }

  private drawPack(
    { id, type, miaoshu, cost, gifts }: EventRewardRow,
    row: ShownBy<typeof OFFER>,
    index: number,
  ): void {
    // Found by position and not by id. Before the reply it is NaN, which hides the count and keeps
    // the button off.
    const left = Number(GameService.treasure.jinbangYBGift?.list[index]);
    row.m_name.text = miaoshu;
    CommonNewItemList.of(row.m_items).setArray(giftItems(gifts));
    row.m_leftTitle.visible = left >= 0;
    row.m_left.text = left >= 0 ? gettext('{0}次', [left]) : '';
    // The label shows the config's cost for premium packs and the price of the pay item for the
    // others.
    row.m_btn_buy.text = Number(type) === PREMIUM ? gettext('{0}源初石', [cost]) : PayUtil.getGoodsMoney(payIdOf(id));
    row.m_btn_buy.enabled = left > 0;
    row.m_btn_buy.subject = left;
    row.m_btn_buy.grayed = !row.m_btn_buy.enabled;
  }

  /**
   * Premium packs are bought by a request to the game server, money packs through the payment
   * call. Any other type does nothing.
   */
  private buy({ id, type }: EventRewardRow): void {
    if (Number(type) === PREMIUM) GameService.treasure.reqJinbangGift(id);
    else if (Number(type) === MONEY) PayUtil.callPay(payIdOf(id));
  }
}

/** Rewards for what was recharged during the event. */
class JinbangCzfl_Sub extends TreasurePage<ShownBy<typeof RECHARGES>> {
  private rewards!: BoundList<EventRewardRow, ShownBy<typeof OFFER>>;

  constructor() {
    super(RECHARGES, 'bg6.png');
  }

  protected override initComp(panel: ShownBy<typeof RECHARGES>): void {
    super.initComp(panel);
    this.rewards = new BoundList<EventRewardRow, ShownBy<typeof OFFER>>(panel.m_list, OFFER, this, {
      draw: this.drawReward,
      taps: { m_btn_buy: ({ id }) => GameService.treasure.reqJinbangCzGift(id) },
    });
    this.rewards.show(LocalConfig.mGift.getJinbangCostYBArr());
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqJinbangCzGift, this.redraw, GameService.treasure);
    GameService.treasure.reqJinbangCzGift(0);
  }

  private redraw(): void {
    this.rewards.show();
  }

  private drawReward(reward: EventRewardRow, row: ShownBy<typeof OFFER>, index: number): void {
    const { miaoshu, cost, gifts } = reward;
    const state = GameService.treasure.jinbangCzGift;
    const paid = Number(state?.pay) || 0;
    const isTaken = Number(state?.status[index]) === TAKEN;
    row.m_name.text = gettext('{0} ({1}/{2})', [miaoshu, paid, cost]);
    CommonNewItemList.of(row.m_items).setArray(giftItems(gifts));
    // The same row component also serves the packs, which show a remaining count here; rewards
    // have none.
    row.m_leftTitle.visible = false;
    row.m_left.text = '';
    row.m_btn_buy.text = isTaken ? gettext('已领取') : gettext('领取');
    row.m_btn_buy.enabled = isRechargeDue(reward, index);
    row.m_btn_buy.grayed = !row.m_btn_buy.enabled;
    ItemCells.addredPoint(row.m_btn_buy, row.m_btn_buy.enabled);
  }
}

/** Sells for the ink that the quiz pays. */
class JinbangExchange_Sub extends TreasurePage<ShownBy<typeof EXCHANGE>> {
  private trades!: BoundList<EventRewardRow, ShownBy<typeof TRADE>>;

  constructor() {
    super(EXCHANGE, 'bg7.png');
  }

  protected override initComp(panel: ShownBy<typeof EXCHANGE>): void {
    super.initComp(panel);
    this.trades = new BoundList<EventRewardRow, ShownBy<typeof TRADE>>(panel.m_list, TRADE, this, {
      draw: this.drawTrade,
      taps: {
        m_cell: ({ gifts }) => showTip(firstOf(gifts).entry, firstOf(gifts).num),
        // An id of 0 is held back, because a request with 0 asks for the state and trades nothing.
        m_btn_buy: ({ id }) => id && GameService.treasure.reqJinbangExchange(id),
      },
    });
    this.trades.show(LocalConfig.mGift.getJinbangExchangeArr());
    this.showInk();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqJinbangExchange, this.redraw, GameService.treasure);
    // Ink can be gained or spent outside this page, so its count follows the bag and not only the
    // exchange replies.
    this.followGoods(this.showInk);
    GameService.treasure.reqJinbangExchange(0);
  }

  private redraw(): void {
    this.trades.show();
    this.showInk();
  }

  private showInk(): void {
    this.view.m_ink.text = gettext('文雅笔墨：{0}', [GameService.bag.getItemcountByBaseid(GConst.WYBM_COIN)]);
  }

  private drawTrade({ pri, num, gifts }: EventRewardRow, row: ShownBy<typeof TRADE>, index: number): void {
    const { entry, num: count, row: item } = firstOf(gifts);
    const left = Number(GameService.treasure.jinbangExchange?.cishu_list[index]);
    showItem(row.m_cell, entry, count);
    row.m_name.text = item?.name ?? '';
    row.m_price.text = String(pri);
    row.m_coin.url = LocalConfig.getItemLInfo(GConst.WYBM_COIN)?.getIconUrl_40() ?? '';
    // The count is left out when there is no limit and also before the reply, when left is NaN.
    // With 2 left of a num of 5 the text ends in 2/5.
    row.m_left.text = left === UNLIMITED || Number.isNaN(left) ? '' : gettext('活动限购:{0}/{1}', [left, num]);
    // Only a known 0 turns the button off; no limit and a count not yet known leave it on.
    row.m_btn_buy.enabled = left !== 0;
    row.m_btn_buy.grayed = left === 0;
  }
}

/** An examination with a sign-in, a quiz, packs and an exchange. */
export class Jinbang_MWin extends TreasureWindow<typeof WINDOW> {
  constructor() {
    super({
      name: gettext('金榜题名'),
      view: WINDOW,
      ground: 'bg1.png',
      titles: [
        gettext('签到'),
        gettext('BOSS福利'),
        gettext('金榜题名'),
        gettext('活动礼包'),
        gettext('充值福利'),
        gettext('金碧辉煌'),
      ],
      pages: [
        JinbangSign_Sub,
        JinbangBoss_Sub,
        JinbangAns_Sub,
        JinbangYBGift_Sub,
        JinbangCzfl_Sub,
        JinbangExchange_Sub,
      ],
      due: [
        {
          tab: 0,
          state: Cmd.reqJinbangInfo,
          ask: () => GameService.treasure.reqJinbangInfo(0),
          isDue: isSignInDue,
        },
        {
          tab: 4,
          state: Cmd.reqJinbangCzGift,
          ask: () => GameService.treasure.reqJinbangCzGift(0),
          // some hands over the index as the second argument, which isRechargeDue needs to find
          // the status.
          isDue: () => LocalConfig.mGift.getJinbangCostYBArr().some(isRechargeDue),
        },
      ],
    });
  }

  override initEvent(): void {
    super.initEvent();
    // Asks for the quiz state whichever tab shows first; the quiz has no entry in due that would
    // ask for it.
    GameService.treasure.reqJinbangAnswer(0);
  }
}
