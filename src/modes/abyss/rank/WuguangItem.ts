/*
 * Draws one milestone card and handles taps on its rewards. setInfo takes the first player's
 * record and the reward status, passes the record to the RankItem and works out a slot for each
 * reward; BoundList draws the slots and returns the tapped one to tapReward. A claim only sends a
 * request, so the cells change when setInfo is called with the new status.
 */
import type { MilestoneRow } from '@/config/tables/WuGuangConfig';
import type { MilestoneRecord } from '@/core/player/rankBoards';
import { GameService } from '@/core/services/GameService';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { RankItem } from '../../shared/rank/RankItem';
import { PARTY_LAYOUTS } from '../../shared/rank/RankParty';
import { type GiftItem, itemsOf, showItem } from '../abyssData';
import { giftForSex, REWARDS, rewardState } from '../abyssRules';
import { Reward } from '../milestones';

export const ROW = view('zhengfuzhilu', 'milestone');
const CELL = view('common', 'itemNew_84');
type RewardCell = ShownBy<typeof CELL>;

interface RewardSlot {
  reward: number;
  item: GiftItem | undefined;
  state: number;
}

/** One milestone: who reached it first, and its three rewards. */
export class WuguangItem {
  private readonly card: RankItem;
  private readonly rewards: BoundList<RewardSlot, RewardCell>;
  /** What the card shows; its models are made anew only when that changes. */
  private shown: MilestoneRecord | null = null;

  constructor(
    private readonly row: ShownBy<typeof ROW>,
    private readonly milestone: MilestoneRow,
    private readonly skin: (folder: string, file: string) => string,
  ) {
    const background = skin('zhengfuzhilu', 'bg_dkk2.png');
    // The list window scales the row, and with the pivot in its middle it grows evenly to all
    // sides.
    row.setPivot(0.5, 0.5);
    row.m_bg.url = background;
    this.card = new RankItem(row, {
      background: () => background,
      silhouette: () => skin('phb', 'img_wh.png'),
      layout: () => PARTY_LAYOUTS.first,
    });
    this.rewards = new BoundList(row.m_n7, CELL, this, { draw: this.drawReward, tap: this.tapReward });
  }

  setInfo(record: MilestoneRecord | null, status: Record<number, unknown> | undefined): void {
    const { condition, text, gifts } = this.milestone;
    // The comparison is by object, so the same record drawn again, as after a reward answer,
    // leaves the models alone.
    const { myDetail: me } = GameService.myDetail;
    // Nobody stands on the card of a milestone that nobody has reached.
    if (record && record !== this.shown) this.card.setInfo(record, 0, () => text);
    this.shown = record;
    this.row.m_cengshu.text = text;
    const isHolder = String(record?.role_id) === String(me.roleid);
    // A shenyuan_highest that is missing becomes NaN, and the comparison is then false.
    const isDeepEnough = Number(condition) <= Number(me.shenyuan_highest);
    // The parts of gifts are split by | and stand in reward order: reward 2 takes index 1, and a
    // part "5;6" gives 5 to sex 1 and 6 to others.
    const slots = REWARDS.map((reward) => ({
      reward,
      item: itemsOf(giftForSex(gifts.split('|')[reward - 1], me.sex))[0],
      state: record ? rewardState(reward, status?.[reward], isHolder, isDeepEnough) : Reward.locked,
    }));
    this.rewards.show(slots);
  }

  stopEvent(): void {
    this.card.stopEvent();
    // Forgetting the record makes the next setInfo build the stopped card again.
    this.shown = null;
  }

  private drawReward({ item, state }: RewardSlot, cell: RewardCell): void {
    fillCell(cell, item?.entry, { text: item?.num, isClaimed: state === Reward.taken });
    if (!item) cell.m_pz.url = this.skin('common', 'zl_1.png');
    ItemCells.addredPoint(cell, !!item && state === Reward.open);
  }

  private tapReward({ reward, item, state }: RewardSlot): void {
    if (!item) return;
    const claim = () => GameService.BGA.req12362(reward, this.milestone.condition);
    if (state === Reward.open) claim();
    else showItem(item);
  }
}
