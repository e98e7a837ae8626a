/*
 * Lists thirty day cards with their gifts and lets those that are due be claimed. Opening the page
 * sends ASK, and a tap on a card sends its key through the same request. The answer leads to
 * redraw, which builds all cards anew from dailyPay30Info. The first drawing also scrolls to the
 * first day that isn't claimed.
 */
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { showGift } from '../giftCells';
import { ASK, Status, WELFARE_SKINS } from './welfareRules';

const PAGE = view('fulixitong', '5_ttfl');
const CARD = view('fulixitong', 'rebateDay');
const DAYS = 30;

interface RebateDay {
  key: number;
  gift: number;
  status: number;
  isReached: boolean;
}

/** A reward for each of thirty days with a recharge. */
export class CycleDailyPay30_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  private cards!: BoundList<RebateDay, ShownBy<typeof CARD>>;
  /**
   * Set on opening and cleared by the first drawing that has a record, so that the answer to a
   * claim doesn't move the list under the player.
   */
  private isFirst = false;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    this.isFirst = true;
    this.eL.addServicCommand(Cmd.reqDailyPay30Info, this.redraw, GameService.myDetail);
    GameService.myDetail.reqDailyPay30Info(ASK);
  }

  protected initComp({ m_list }: ShownBy<typeof PAGE>): void {
    this.cards = new BoundList(m_list, CARD, this, {
      draw: this.drawCard,
      taps: { m_n6: ({ key }) => GameService.myDetail.reqDailyPay30Info(key) },
    });
    m_list.setVirtual();
    reachBottom(m_list);
  }

  private redraw(): void {
    const record = GameService.myDetail.dailyPay30Info;
    if (!record) return;
    const firstGift = Number(record.type) === 2 ? GConst.DAILY_PAY_START2 : GConst.DAILY_PAY_START;
    // Type 1 uses the keys 1 to 30, any other type 31 to 60. The key finds the status in the
    // record and is also what a claim sends: the third card has key 3 or 33.
    const firstKey = Number(record.type) === 1 ? 1 : DAYS + 1;
    this.view.m_txt_day.text = gettext('{0}天', record.days, undefined, 'total');
    // With rem at 3, the cards at 0, 1 and 2 are reached. A status missing from the list becomes
    // NaN, which is neither due nor claimed.
    this.cards.show(
      Array.from({ length: DAYS }, (_, i) => ({
        key: firstKey + i,
        gift: firstGift + i,
        status: Number(record.list?.[firstKey + i]),
        isReached: i < Number(record.rem),
      })),
    );
    if (this.isFirst) this.view.m_list.scrollToView(this.firstOpen(), true, true);
    this.isFirst = false;
  }

  /** The place of the first day that isn't claimed. */
  private firstOpen(): number {
    // findIndex gives -1 when all days are claimed, which would be no place to scroll to; the list
    // then goes to 0.
    return Math.max(
      0,
      this.cards.items.findIndex(({ status }) => status !== Status.CLAIMED),
    );
  }

  private drawCard({ gift, status, isReached }: RebateDay, card: ShownBy<typeof CARD>, index: number): void {
    const { m_n2: caption, m_n6: claim } = card;
    card.m_bg.url = this.skin(WELFARE_SKINS, 'u.png');
    caption.text = gettext('{0}天', index + 1, undefined, 'rebate');
    // The status alone doesn't open the button: the day must also lie within rem.
    claim.enabled = isReached && status === Status.DUE;
    claim.text = status === Status.CLAIMED ? gettext('已领取') : gettext('领取');
    ItemCells.addredPoint(claim, claim.enabled);
    showGift(card.m_rewardList, gift);
  }
}
