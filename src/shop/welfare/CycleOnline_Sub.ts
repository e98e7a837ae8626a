/*
 * Counts the time online second by second and shows the rewards that go with it. The answer to
 * reqOnlineGift leads to redraw, which works out when that time began, sets the ticking going and
 * shows the cards. drawCard passes the state of each reward to an OnlineItem, which the page keeps
 * by index and destroys along with itself.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RewardRow } from '@/config/tables/GiftConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';
import { clock } from '@/engine/clock';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { ONLINE_CARD, OnlineItem } from './OnlineItem';
import { ASK, WELFARE_SKINS } from './welfareRules';

const PAGE = view('fulixitong', '2_zxfl');
const PICTURES = [
  ['m_bg', 't.png'],
  ['m_chest', 'n5.png'],
  ['m_left', 'n6.png'],
  ['m_right', 'n6.png'],
  ['m_plate', 'n7.png'],
] as const;

/** Rewards for the time spent online. */
export class CycleOnline_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  /**
   * One for each card index, made at its first drawing and given new values at later ones.
   */
  private readonly items: OnlineItem[] = [];
  private cards!: BoundList<RewardRow, ShownBy<typeof ONLINE_CARD>>;
  /** When the time online began, by the wall clock: it goes on while the page is hidden. */
  private since = 0;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqOnlineGift, this.redraw, GameService.myDetail);
    GameService.myDetail.reqOnlineGift(ASK);
  }

  override destroy(): void {
    // splice(0) empties the array as it hands out the items, so none can be destroyed twice.
    for (const item of this.items.splice(0)) item.destroy();
    super.destroy();
  }

  protected initComp({ m_list }: ShownBy<typeof PAGE>): void {
    this.cards = new BoundList(m_list, ONLINE_CARD, this, { draw: this.drawCard });
  }

  private redraw(): void {
    const record = GameService.myDetail.onlineGiftInfo;
    if (!record) return;
    // At midnight it starts over at 0.
    this.since = clock.wall() - 1000 * (Number(record.online_time) || 0);
    this.eL.every(1000, this.showSeconds);
    // Shows the time at once, as the first tick comes a second later.
    this.showSeconds();
    this.cards.show(LocalConfig.mGift.getOnlineRewardArr());
  }

  private showSeconds(): void {
    // Taking the difference from the start, and not adding up ticks, means that a late tick loses
    // no time. With online_time 90 the start lies 90000 ms back; five seconds on, the difference
    // is 95000 and 95 seconds are shown.
    this.view.m_txt_countDown.text = StringUtil.SecondToTime(Math.round((clock.wall() - this.since) / 1000));
  }

  private drawCard({ gift, time }: RewardRow, card: ShownBy<typeof ONLINE_CARD>, index: number): void {
    const { online_time, list } = GameService.myDetail.onlineGiftInfo!;
    for (const [name, file] of PICTURES) card[name].url = this.skin(WELFARE_SKINS, file);
    // Only the card of the first drawing reaches the item, so an index has to stay with the same
    // card.
    const item = (this.items[index] ??= new OnlineItem(card));
    // The configured time is in milliseconds and online_time in seconds, so 300000 is passed as
    // 300. The claim list counts from 1.
    item.setInfo(index, gift, time / 1000, Number(online_time), Number(list?.[index + 1]));
  }
}
