/*
 * Draws a track of milestones with free and paid rewards, claims them and offers the paid tier. A
 * subclass passes in a `RewardTrack` that supplies the data and requests. `initEvent` asks for the
 * record with id 0; the track's command then triggers `redraw`, which reads the record back
 * through the track and shows the rows. Purchase and claim states come from that record rather
 * than being kept here, so a new answer is enough to update buttons, locks and the dialog.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RewardRow } from '@/config/tables/GiftConfig';
import { App } from '@/core/App';
import type { AnswerOf } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { giftItems, showGift } from '../giftCells';
import { DLCOpenTip, type TierType } from './DLCOpenTip';
import { PaidRewards } from './PaidRewards';
import { claimButton, Reward } from './trackRules';

const PAGE = view('xuanshangling', 'xuanshang');
const ROW = view('xuanshangling', 'row');
const SKINS = 'xuanshangling';

type TrackRecord = AnswerOf<12251>;

export interface RewardTrack {
  command: 12251 | 12252;
  tier: TierType;
  background: string;
  caption: string;
  /** What the paid tier brings; takes its rewards on all levels. */
  offer(rewards: string): string;
  unlockLabel: string;
  rows(): readonly RewardRow[];
  /**
   * Empty until a record is there; the page then treats the tier as not bought and every reward as
   * locked.
   */
  record(): TrackRecord | null | undefined;
  progress(record: TrackRecord): string;
  /** Claims a row; 0 asks for the record. */
  request(id: number): void;
  /**
   * Handed to the click listener as a bare function, so an implementation should not count on
   * `this` being the track.
   */
  go(): void;
}

/** The paid rewards of all rows, as names with their counts. */
function totalOf(rows: readonly RewardRow[]): string {
  const counts = new Map<string, number>();
  for (const item of rows.flatMap(({ gift2 }) => giftItems(gift2))) {
    // Each item is an `entry;num` string. '101;5', '202;1' and '101;3' add up to 8 of 101 and 1 of
    // 202, listed in the order in which the entries first appear.
    const [entry = '', num] = item.split(';');
    counts.set(entry, (counts.get(entry) ?? 0) + Number(num));
  }
  return [...counts].map(([entry, count]) => `${LocalConfig.getItemLInfo(entry)?.name}×${count}`).join('，');
}

/** Milestones with a free reward each, and a second one for those who bought the paid tier. */
export abstract class TrackPage extends LazyPage<ShownBy<typeof PAGE>> {
  private rows!: BoundList<RewardRow, ShownBy<typeof ROW>>;
  private tip: DLCOpenTip | null = null;

  constructor(private readonly track: RewardTrack) {
    super(PAGE);
  }

  private get isBought(): boolean {
    return Number(this.track.record()?.is_pay) === 1;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, track } = this;
    eL.addClick(this.view.m_btn_unlock, this.offerTier);
    eL.addClick(this.view.m_btn_go, track.go);
    eL.addServicCommand(track.command, this.redraw, GameService.copy);
    track.request(0);
  }

  override destroy(): void {
    // The page holds the dialog itself, so it also has to dispose of it; clearing the field lets
    // `offerTier` create a new one.
    this.tip?.destroy();
    this.tip?.dispose();
    this.tip = null;
    super.destroy();
  }

  protected initComp({ m_bg, m_seal, m_list, m_caption, m_offer, m_btn_unlock }: ShownBy<typeof PAGE>): void {
    m_bg.url = this.skin(SKINS, this.track.background);
    m_seal.url = this.skin(SKINS, 'ling_x.png');
    m_caption.text = this.track.caption;
    m_offer.text = this.track.offer(totalOf(this.track.rows()));
    m_btn_unlock.text = this.track.unlockLabel;
    this.rows = new BoundList(m_list, ROW, this, { draw: this.drawRow, taps: { m_btn_get: this.claim } });
    m_list.setVirtual();
    reachBottom(m_list);
  }

  private statesOf(id: number): [free: number, paid: number] {
    // The record's data is keyed by row id, with the free state first and the paid one second. A
    // row without an entry counts as locked on both sides.
    const entry = this.track.record()?.data?.[id];
    return [Number(entry?.[0] ?? Reward.LOCKED), Number(entry?.[1] ?? Reward.LOCKED)];
  }

  private redraw(): void {
    const { track } = this;
    const record = track.record();
    if (!record) return;
    // The record may report the purchase while the dialog is still open, and there is then nothing
    // left to sell.
    if (this.isBought) this.tip?.close();
    this.view.m_progress.text = track.progress(record);
    this.view.m_btn_unlock.text = this.isBought ? gettext('已解锁') : track.unlockLabel;
    this.view.m_btn_unlock.enabled = !this.isBought;
    this.rows.show(track.rows());
  }

  private drawRow({ name, gift1, gift2 }: RewardRow, row: ShownBy<typeof ROW>, index: number): void {
    // Row ids are taken to run from 1 in list order, so index 0 reads the states of id 1. `claim`
    // uses the row's own `id`, so the two have to agree.
    const [free, paid] = this.statesOf(index + 1);
    const { label, enabled, isDue } = claimButton(this.isBought, free, paid);
    const paidRewards = PaidRewards.of(row.m_paid);
    row.m_frame.url = this.skin(SKINS, 'lanmu_x.png');
    row.m_name.text = name;
    showGift(row.m_free, gift1);
    // Set before `setArray`, because `fill` reads the flag for every cell it draws.
    paidRewards.isLocked = !this.isBought;
    paidRewards.setArray(giftItems(gift2));
    row.m_free.grayed = free < Reward.DUE;
    row.m_paid.grayed = paid < Reward.DUE;
    row.m_freeTaken.visible = free === Reward.CLAIMED;
    row.m_paidTaken.visible = paid === Reward.CLAIMED;
    row.m_btn_get.text = label;
    row.m_btn_get.subject = free;
    row.m_btn_get.enabled = enabled;
    OtherUtil.addredPoint(row.m_btn_get, isDue);
  }

  private claim({ id }: RewardRow): void {
    // Once the free reward is taken, only the paid one is left in the row, so without the tier the
    // tap leads to the offer instead of a request.
    if (!this.isBought && this.statesOf(id)[0] === Reward.CLAIMED) this.offerTier();
    else this.track.request(id);
  }

  private offerTier(): void {
    if (this.isBought) return;
    // One dialog is created on first use and reused. Closing it stops its events, hence
    // `initEvent` on each showing.
    const tip = (this.tip ??= new DLCOpenTip());
    tip.sortingOrder = App.FUI_LAYER_SORT_6;
    tip.initEvent();
    tip.setType(this.track.tier);
    tip.resetWin();
    tip.show();
  }
}
