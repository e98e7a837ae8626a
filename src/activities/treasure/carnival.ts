/*
 * Builds the holiday window from four pages and holds the rules for what can be bought or claimed
 * there. The two list pages take their rows from the config once, in initComp; initEvent then
 * registers for the reply before it sends a request with 0, and the reply redraws the rows against
 * the state held in GameService.treasure. The two countdown pages send no request and share one
 * clock, secondsLeft. isGiftDue decides both the claim button of a gift and the red point of the
 * gift tab, so the two agree.
 */
import { eventTime } from '@/activities/shared/eventTime';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { EventRewardRow } from '@/config/tables/GiftConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { reachFrame } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows';
import { firstOf, showItem, showTip } from './goods';
import { TreasurePage, TreasureWindow } from './TreasureWindow';

const WINDOW = view('jierikuanghuan', 'jierikuanghuan_ui');
const BANNER = view('jierikuanghuan', 'huodong1');
const FEAST = view('jierikuanghuan', 'huodong2');
const DISH = view('jierikuanghuan', 'dish');
const GIFTS = view('jierikuanghuan', 'huodong3');
const GIFT = view('jierikuanghuan', 'gift');
const DOUBLE = view('jierikuanghuan', 'huodong4');

/**
 * As a remaining count this means no limit: drawDish then shows no number but still lets the
 * player buy.
 */
const UNLIMITED = -1;
/**
 * Server time is in milliseconds, hence the division: 90500 ms before the end gives 90. The result
 * is 0 without an end date and negative once the end has passed, so callers must test for more
 * than 0.
 */
const secondsLeft = (): number => {
  const end = eventTime('2_end');
  return end ? Math.floor((end - GameService.getServerTime()) / 1000) : 0;
};
const coins = (): number => GameService.bag.getItemcountByBaseid(GConst.SHENBI_COIN);

/** The coin of the event, and how long it lasts. */
class JieriKuanghuan_Sub extends TreasurePage<ShownBy<typeof BANNER>> {
  constructor() {
    super(BANNER, 'bg2.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_cell, () => showTip(GConst.SHENBI_COIN, 1));
    showItem(this.view.m_cell, GConst.SHENBI_COIN, 1);
    // Run once by hand so that the time is right at once and not only after the first second.
    this.tick();
    this.eL.every(1000, this.tick);
  }

  private tick(): void {
    const left = secondsLeft();
    this.view.m_cell.visible = left > 0;
    this.view.m_time.text = left > 0 ? gettext('活动倒计时：{0}', [StringUtil.SecondToTime(left)]) : '';
    // Once the event is over the text stays empty, so the timer has no more to do. It has to be
    // cancelled with the same function that was given to every.
    if (left <= 0) this.eL.cancel(this.tick);
  }
}

/** Sells for the event's coins. */
class JieriShengyan_Sub extends TreasurePage<ShownBy<typeof FEAST>> {
  private dishes!: BoundList<EventRewardRow, ShownBy<typeof DISH>>;

  constructor() {
    super(FEAST, 'bg3.png');
  }

  protected override initComp(panel: ShownBy<typeof FEAST>): void {
    super.initComp(panel);
    this.dishes = new BoundList<EventRewardRow, ShownBy<typeof DISH>>(panel.m_list, DISH, this, {
      draw: this.drawDish,
      taps: {
        m_cell: ({ gifts }) => showTip(firstOf(gifts).entry, firstOf(gifts).num),
        // The same request with 0 asks for the state, as in initEvent, so a real row needs an id
        // from 1 on.
        m_btn_buy: ({ id }) => GameService.treasure.req2018(id),
      },
    });
    this.dishes.show(LocalConfig.mGift.getMuqinExcArr());
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req2018, this.redraw, GameService.treasure);
    // The coin count can change without a reply to req2018, for example through goods gained
    // elsewhere, so it also follows the bag.
    this.followGoods(this.showCoins);
    this.showCoins();
    GameService.treasure.req2018(0);
  }

  private redraw(): void {
    this.dishes.show();
    this.showCoins();
  }

  private showCoins(): void {
    this.view.m_coins.text = String(coins());
  }

  private drawDish({ id, gifts, pri }: EventRewardRow, row: ShownBy<typeof DISH>): void {
    const { entry, num, row: item } = firstOf(gifts);
    const state = GameService.treasure.jieriExchangeInfo;
    // The server list starts at 0 and the ids at 1, so id 3 reads cishu_list[2]. Before the first
    // reply this is NaN, which fails each comparison below: no count is shown and the button stays
    // off.
    const left = Number(state?.cishu_list[id - 1]);
    showItem(row.m_cell, entry, num);
    row.m_name.text = item?.getUbbName() ?? '';
    row.m_price.text = String(pri);
    row.m_coin.url = LocalConfig.getItemLInfo(GConst.SHENBI_COIN)?.getIconUrl_40() ?? '';
    row.m_left.text = left >= 0 ? `${gettext('剩余')} ${gettext('{0}次', [left])}` : '';
    // Needs both a remaining count and a positive time in the state. With time at 5, a count of 2
    // or -1 enables the button and 0 disables it; with time at 0 none of them does.
    row.m_btn_buy.enabled = (left > 0 || left === UNLIMITED) && Number(state?.time) > 0;
    row.m_btn_buy.grayed = !row.m_btn_buy.enabled;
  }
}

/**
 * A gift is due when the state has arrived, its status is not 1 and enough was recharged. With pay
 * 500, a gift of id 2 and jine 300 is due as long as status[1] is not 1; with jine 600 it is not.
 * A missing pay counts as 0.
 */
function isGiftDue({ id, jine }: EventRewardRow): boolean {
  const state = GameService.treasure.jieriGiftInfo;
  return !!state && Number(state.status[id - 1]) !== 1 && (Number(state.pay) || 0) >= Number(jine);
}

/** Gifts for what was recharged during the event. */
class JieriGift_Sub extends TreasurePage<ShownBy<typeof GIFTS>> {
  private gifts!: BoundList<EventRewardRow, ShownBy<typeof GIFT>>;

  constructor() {
    super(GIFTS, 'bg4.png');
  }

  protected override initComp(panel: ShownBy<typeof GIFTS>): void {
    super.initComp(panel);
    reachFrame(panel.m_list);
    this.gifts = new BoundList<EventRewardRow, ShownBy<typeof GIFT>>(panel.m_list, GIFT, this, {
      draw: this.drawGift,
      taps: { m_btn_get: ({ id }) => GameService.treasure.req2019(id) },
    });
    this.gifts.show(LocalConfig.mGift.getMuqinGiftArr());
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req2019, this.redraw, GameService.treasure);
    GameService.treasure.req2019(0);
  }

  private redraw(): void {
    this.gifts.show();
  }

  private drawGift(reward: EventRewardRow, row: ShownBy<typeof GIFT>): void {
    const { id, gifts, jine } = reward;
    const state = GameService.treasure.jieriGiftInfo;
    const paid = Number(state?.pay) || 0;
    const isTaken = Number(state?.status[id - 1]) === 1;
    row.m_name.text = LocalConfig.mGift.getGift(gifts)?.name ?? '';
    row.m_progress.text = gettext('累计充值({0}/{1})', [paid, jine]);
    CommonNewItemList.of(row.m_items).setArray(giftItems(gifts));
    row.m_btn_get.text = isTaken ? gettext('已领取') : gettext('领取');
    // Uses the same test as the tab's red point; a change to one rule here alone would leave a
    // point on a tab with nothing to claim.
    row.m_btn_get.enabled = isGiftDue(reward);
    row.m_btn_get.grayed = !row.m_btn_get.enabled;
    ItemCells.addredPoint(row.m_btn_get, row.m_btn_get.enabled);
  }
}

/** Every recharge counts twice. */
class JieriShuangbei_sub extends TreasurePage<ShownBy<typeof DOUBLE>> {
  constructor() {
    super(DOUBLE, 'bg5.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.tick();
    this.eL.every(1000, this.tick);
  }

  private tick(): void {
    const left = secondsLeft();
    this.view.m_time.text = left > 0 ? gettext('活动倒计时：{0}', [StringUtil.timeStamp(left)]) : '';
    if (left <= 0) this.eL.cancel(this.tick);
  }
}

/** A holiday in the tavern: coins, a feast, gifts, and recharges that count twice. */
export class Jierikuanghuan_MWin extends TreasureWindow<typeof WINDOW> {
  constructor() {
    super({
      name: gettext('节日狂欢'),
      view: WINDOW,
      ground: 'bg1.png',
      titles: [gettext('节日狂欢'), gettext('节日盛宴'), gettext('节日礼包'), gettext('双倍累充')],
      pages: [JieriKuanghuan_Sub, JieriShengyan_Sub, JieriGift_Sub, JieriShuangbei_sub],
      due: [
        {
          tab: 2,
          state: Cmd.req2019,
          ask: () => GameService.treasure.req2019(0),
          // Goes through the config rows and not the page's list, so it also works while the gift
          // page has never been opened.
          isDue: () => LocalConfig.mGift.getMuqinGiftArr().some(isGiftDue),
        },
      ],
    });
  }
}
