/*
 * Lists the packs of the day and hands each tap on to a claim, a payment or the item chooser. The
 * list is drawn when 12565 is answered, from table rows, the remaining counts and the player's
 * choices. Tapping a slot of a composed pack opens the chooser, which reports back through
 * updateData; that stores the choice, redraws and passes it on. A payment waits while request
 * 12566 is unanswered, so that the pack is not bought with an older choice.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { DailyPackRow } from '@/activities/shared/backendRows';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { list } from '@/config/archive/store';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { awaits, whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { clock } from '@/engine/clock';
import type { UIObject } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import { BackendPage } from './BackendPage';
import { BgActivityCom } from './BgActivityCom';
import { choicesIn, chosenFor, fixedRewards, isComplete, isComposed, slotsOf, tellChoices } from './packChoices';

const VIEW = view('huodong_new', 'n_lanmu3');
const PACK = view('huodong_new', 'pack');
const SLOT = view('huodong_new', 'slot');
type Pack = ShownBy<typeof PACK>;
type Slot = ShownBy<typeof SLOT>;

const ASK = 0;
const CLAIM = 1;
/** Milliseconds after the tap in which a payment may still begin by itself. */
const PATIENCE = 5000;

/** Packs of the day: free ones, and ones that the player composes and pays for. */
export class BgActivity_TabSub_12 extends BackendPage<ShownBy<typeof VIEW>> {
  private readonly packs = new BoundList<DailyPackRow, Pack>(this._viewComp.m_packs, PACK, this, {
    draw: this.drawPack,
    taps: { m_btn_take: this.take },
  });

  constructor() {
    super(VIEW, {
      page: BgActivityConst.PAGE_12,
      key: TimeUI.TIME_HD_BGACTIVITY_MRTH,
      prefix: gettext('活动倒计时：'),
      isStrict: true,
    });
    this._viewComp.m_bg.url = this.picture('bg4.png');
    this._viewComp.getController('kind')!.selectedPage = 'packs';
    // Hidden until the first answer, since without it countOf gives 0 and each pack would look
    // taken.
    this._viewComp.m_packs.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { BGA } = GameService;
    eL.addServicCommand(Cmd.req12565, this.FlashTapView, BGA);
    // The chooser is a window of its own and calls back into this page, so it has to go when the
    // page stops.
    eL.atStop(() => BgActivityCom.I.close_bgActivity_TabSub_12_1());
    BGA.req12565(ASK);
  }

  /** The player has chosen an item for a slot. */
  updateData(pack: number, slot: number, item: number): void {
    // The row may be unknown, and then nothing is stored or sent. Otherwise the choice is written
    // into the array from chosenFor, which drawSlots asks for again, so it must be set before the
    // redraw.
    const row = BgActivityData.I.get_ht_mrth_02_ById(pack);
    if (!row) return;
    chosenFor(row)[slot] = item;
    this.packs.show();
    tellChoices(row);
  }

  private FlashTapView(): void {
    this.showTime(this._viewComp.m_time);
    this.packs.show(list(BgActivityData.I.get_ht_mrth_02()));
    this._viewComp.m_packs.visible = true;
  }

  private countOf({ id }: DailyPackRow): number {
    // The count is what can still be taken today, not what was taken. A missing record or entry
    // gives 0, which is treated as used up.
    return Number(BgActivityData.I.get12565()?.list[id]?.count) || 0;
  }

  private drawPack(pack: DailyPackRow, card: Pack): void {
    // Being used up comes before the kind of pack: with a count of 0 the button reads as done for
    // free and paid packs alike. With a count of 1 a free pack offers a claim and has a red point,
    // while a composed one shows its price and has none.
    const count = this.countOf(pack);
    const isPaid = isComposed(pack);
    card.m_name.text = pack.name;
    card.m_ground.url = this.picture('qq1.png');
    card.m_limit.visible = isPaid;
    card.m_limit.text = gettext(
      count > 0 ? '今日限购：[color=#00FF00]{0}[/color]次' : '今日限购：[color=#FF0000]{0}[/color]次',
      count,
    );
    this.drawSlots(pack, card);
    const button = card.m_btn_take;
    button.title =
      count <= 0 ? gettext('已获得', undefined, undefined, 'pack') : isPaid ? priceOf(pack) : gettext('领取');
    button.getController('look')!.selectedPage = count <= 0 ? 'done' : isPaid ? 'price' : 'free';
    ItemCells.addredPoint(button, !isPaid && count > 0);
  }

  private drawSlots(pack: DailyPackRow, card: Pack): void {
    const { m_slots } = card;
    const isPaid = isComposed(pack);
    const chosen = chosenFor(pack);
    // A composed pack gets one place per slot, undefined where no choice matches; a free pack
    // shows only its first reward. parseInt stops at the semicolon, so "2001;3" matches the chosen
    // item 2001.
    const rewards = isPaid
      ? slotsOf(pack).map((slot, i) => choicesIn(slot).find((entry) => Number.parseInt(entry, 10) === chosen[i]))
      : fixedRewards(pack).slice(0, 1);
    m_slots.numItems = rewards.length;
    m_slots.onClickItem(this.tapSlot, this);
    for (const [index, entry] of rewards.entries()) {
      const slot = m_slots.itemView<Slot>(index)!;
      // The chosen id stands in when no entry matches, and 0 marks an empty slot, whose item and
      // change sign are hidden.
      const item = entry ? Number.parseInt(entry, 10) : (chosen[index] ?? 0);
      // tapSlot gets only the view that was tapped, so the pack and the slot travel in its data.
      slot.data = { pack, index };
      slot.m_item.visible = item > 0;
      slot.m_change.visible = isPaid && item > 0;
      if (item > 0) projUtils.kvl_commonItem(slot.m_item, item, Number(entry?.split(';')[1]));
    }
  }

  private tapSlot(view: UIObject): void {
    const { pack, index } = view.data as { pack: DailyPackRow; index: number };
    if (isComposed(pack)) {
      const chosen = chosenFor(pack)[index] ?? 0;
      // updateData is passed unbound together with its owner, and the chooser calls it with the
      // pack's id, the slot's index and then the item.
      BgActivityCom.I.show_bgActivity_TabSub_12_1(
        chosen,
        slotsOf(pack)[index]!,
        this.updateData,
        [pack.id, index],
        this,
      );
      return;
    }
    const [entry = 0, num = 0] = fixedRewards(pack)[index]?.split(';').map(Number) ?? [];
    explain({ entry, num });
  }

  private take(pack: DailyPackRow): void {
    // The order matters: a used-up pack is refused first, a free one is claimed without payment,
    // and a composed one needs all its choices and no pending 12566 before it is paid for.
    if (this.countOf(pack) <= 0) projUtils.showTip(gettext('已获得', undefined, undefined, 'pack'));
    else if (!isComposed(pack)) GameService.BGA.req12565(CLAIM, pack.id);
    else if (!isComplete(pack)) projUtils.showTip(gettext('请选择所需奖励！'));
    else if (awaits(Cmd.req12566)) this.takeSoon(pack);
    else PayUtil.callPay(pack.payid);
  }

  /** The last choice is on its way: paid for before, the pack would bring the older one. */
  private takeSoon(pack: DailyPackRow): void {
    projUtils.showTip(gettext('请稍候……'));
    // The deadline is taken at the tap. If the answer needs 6 seconds, the payment no longer opens
    // by itself and the player has to tap again.
    const latest = clock.wall() + PATIENCE;
    // The page must still be running, too. Going through take() again repeats its checks, because
    // the count or the choices may have changed during the wait.
    whenDone(() => this.eL.isStarted && clock.wall() < latest && this.take(pack));
  }
}

function priceOf({ payid }: DailyPackRow): string {
  // The overseas version gets its price from the payment service; otherwise the amount comes from
  // the pay table and stays blank if the row is missing.
  if (WebParamInfo.VER_HaiWai) return PayUtil.getGoodsMoney(payid);
  return gettext('￥{0}', LocalConfig.mPay.getPayid(payid)?.money ?? '');
}
