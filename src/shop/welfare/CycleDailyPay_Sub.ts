/*
 * Shows the recharge tiers of the day, how far each is paid, and the time left until midnight. The
 * answer to reqDailyPayInfo and the event UPDATE_INGOT_PAY both lead to redraw, which hands the
 * configured tiers to the list; drawCard then adds the amounts and states from dailyInfo. The
 * countdown runs apart from this, on SERVER_TIME_COUNT.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { DailyRechargeRow } from '@/config/tables/payRows';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { showGift } from '../giftCells';
import { ASK, secondsToMidnight, WELFARE_SKINS } from './welfareRules';

const PAGE = view('fulixitong', '4_mrcz');
const CARD = view('fulixitong', 'dailyTier');
/**
 * Captions of the first three tiers; a further tier shows its own amount. The length also limits
 * the number in the picture's name.
 */
const CAPTIONS = ['10', '50', '100'];
/**
 * The states in which a reward isn't taken yet. Any other, a missing one included, is labelled as
 * claimed.
 */
const OPEN = [0, 1];

/** Rewards for what was recharged today. */
export class CycleDailyPay_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  private cards!: BoundList<DailyRechargeRow, ShownBy<typeof CARD>>;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    eL.addClick(this.view.m_n4, () => OtherUtil.openPayView());
    eL.addServicCommand(Cmd.reqDailyPayInfo, this.redraw, GameService.myDetail);
    eL.addNotifyEvent(GEvent.SERVER_TIME_COUNT, this.drawCountdown);
    eL.addNotifyEvent(GEvent.UPDATE_INGOT_PAY, this.redraw);
    GameService.myDetail.reqDailyPayInfo(ASK);
    // Fills in the time at once, without waiting for the next event.
    this.drawCountdown();
  }

  protected initComp({ m_list }: ShownBy<typeof PAGE>): void {
    this.cards = new BoundList(m_list, CARD, this, {
      draw: this.drawCard,
      taps: {
        // The request counts tiers from 1, the list from 0.
        m_btn_get: (_tier, _card, index) => GameService.myDetail.reqDailyPayInfo(index + 1),
      },
    });
  }

  private drawCountdown(): void {
    this.view.m_txt_countDown.text = StringUtil.SecondToTime(secondsToMidnight(GameService.getServerTime()));
  }

  private redraw(): void {
    const record = GameService.myDetail.dailyInfo;
    if (!record) return;
    const tiers = LocalConfig.mPay.dailyReward;
    // The tiers must rise in need_pay for this to be the stage. With needs of 1000, 5000 and
    // 10000, a pay of 6000 finds index 1 and gives stage 2; a pay of 500 finds -1 and gives stage
    // 0.
    const stage = tiers.findLastIndex(({ need_pay }) => Number(record.pay) >= need_pay) + 1;
    this.cards.show(tiers);
    this.view.m_txt_step.text = gettext('{0}/{1}阶段', [stage, tiers.length]);
  }

  private drawCard({ need_pay, reward }: DailyRechargeRow, card: ShownBy<typeof CARD>, index: number): void {
    // The record can be taken as present, because redraw shows no cards without it.
    const { pay, status } = GameService.myDetail.dailyInfo!;
    const { m_n22: caption, m_n16: progress, m_btn_get: claim } = card;
    // Both amounts are stored in hundredths: 6000 paid towards 5000 reads as 60/50.
    const [paid, need] = [Number(pay) / 100, need_pay / 100];
    const isOpen = OPEN.includes(Number(status?.[index]));
    card.m_bg.url = this.skin(WELFARE_SKINS, 'u.png');
    // The fourth tier and those after it share the picture of the third.
    card.m_prize.url = this.skin(WELFARE_SKINS, `tier${Math.min(index + 1, CAPTIONS.length)}.png`);
    caption.text = gettext('{0}元', CAPTIONS[index] ?? need);
    progress.text = ColorConst.kuohao(`${paid}/${need}`);
    claim.enabled = isOpen && paid >= need;
    claim.text = isOpen ? gettext('领取') : gettext('已领取');
    ItemCells.addredPoint(claim, claim.enabled);
    showGift(card.m_rewardList, reward);
  }
}
