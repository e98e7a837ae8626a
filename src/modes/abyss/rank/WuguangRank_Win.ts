/*
 * Lists the milestones and fills them from two kinds of answers: 12361 brings the first players,
 * 12362 the reward status of a single milestone. Each answer is merged into its map by floor and
 * the rows are drawn again, so the answers may come in any order. Scrolling changes only the scale
 * of the cards, through doSpecialEffect.
 */
import type { MilestoneRow } from '@/config/tables/WuGuangConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import type { MilestoneRecord } from '@/core/player/rankBoards';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { askMilestoneRewards, milestones } from '../abyssData';
import { ROW, WuguangItem } from './WuguangItem';

const VIEW = view('zhengfuzhilu', 'zhengfuzhilu');
/** A card and its gap. */
const SCROLL_STEP = 390;
/**
 * For a card 360 wide: below 120 from the middle the scale is 1.1, at 180 it is 1 + 0.15 * 0.5 =
 * 1.075, and at 360 it is 1.
 */
const ZOOM = { most: 1.1, slope: 0.15, rim: 60 };

/** A card is largest in the middle of the list. */
const scaleAt = (distance: number, width: number): number =>
  distance < width / 2 - ZOOM.rim ? ZOOM.most : 1 + ZOOM.slope * (1 - distance / width);

/** The milestones of the abyss, each with the party that reached it first. */
export class WuguangRank_Win extends GameWindowE<ShownBy<typeof VIEW>> {
  /** Both by milestone floor. */
  private readonly _serverRankArr: Record<number, MilestoneRecord> = {};
  private readonly award_Data: Record<string, AnswerOf<12362>> = {};
  private readonly rankArrItem: WuguangItem[] = [];
  private readonly rows = new BoundList(this._viewComp.m_n19, ROW, this, { draw: this.drawRow });

  constructor() {
    super(VIEW);
    this._comp = this.viewComp();
    this._comp.m_n0.url = this.loadUI(VIEW.packageName, 'bg_dik1.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { BGA } = GameService;
    const { m_n23: closeButton, m_n8: left, m_n6: right, m_n19: list } = this._viewComp;
    const pane = list.scrollPane!;
    this.rows.show(milestones());
    // Needs the rows shown above; without this call the cards would keep their plain size until
    // the first scroll.
    this.doSpecialEffect();
    eL.addClick(closeButton, () => openModule('wuguangshenyuan', 0));
    eL.addClick(left, () => pane.setPosX(pane.posX - SCROLL_STEP, true));
    eL.addClick(right, () => pane.setPosX(pane.posX + SCROLL_STEP, true));
    eL.addEvent(pane, Ev.SCROLL, this.doSpecialEffect);
    eL.addServicCommand(Cmd.req12361, this.get12361, BGA);
    eL.addServicCommand(Cmd.req12362, this.get12362, BGA);
    // The listeners are set before the questions go out, so that no answer is missed.
    askMilestoneRewards();
    BGA.req12361();
  }

  override stopEvent(): void {
    super.stopEvent();
    for (const holder of this.rankArrItem) holder.stopEvent();
  }

  override closeWindow(): void {
    super.closeWindow();
    use('GameSoundManager').I.backToBeforeBgMusic();
  }

  private get12361({ ranklist }: AnswerOf<12361>): void {
    // An answer without ranklist adds nothing, and records already held stay unless their floor is
    // sent again.
    Object.assign(this._serverRankArr, ranklist);
    this.rows.show();
  }

  private get12362(reply: AnswerOf<12362>): void {
    this.award_Data[reply.level] = reply;
    this.rows.show();
  }

  private drawRow(milestone: MilestoneRow, row: ShownBy<typeof ROW>, index: number): void {
    const { condition: floor } = milestone;
    // An item is made once for an index and keeps that row and milestone, so the order of the list
    // must not change.
    this.rankArrItem[index] ??= new WuguangItem(row, milestone, (folder, file) => this.loadUI(folder, file));
    this.rankArrItem[index].setInfo(this._serverRankArr[floor] ?? null, this.award_Data[floor]?.status);
  }

  private doSpecialEffect(): void {
    const { posX, viewWidth } = this.rows.list.scrollPane!;
    for (const index of this.rows.items.keys()) {
      const row = this.rows.rowAt(index);
      if (!row) continue;
      const distance = Math.abs(posX + viewWidth / 2 - (row.x + row.width / 2));
      const scale = scaleAt(distance, row.width);
      // Cards wholly outside the view keep their last scale.
      if (distance < (viewWidth + row.width) / 2) row.scale.set(scale);
    }
  }
}
