/*
 * Shows the first-clear reward of one stage and lets the player claim it. EndlessWin opens the
 * window and hands it the boss row through setData, which stores the row and draws the cells. A
 * tap on the cells sends the claim for that row and draws nothing itself; the gift and overview
 * events lead to redraw, which works out the state afresh from the overview held by the service.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { EndlessRow } from '@/config/tables/EndlessConfig';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { ClaimCells, claimState } from '../../shared/ClaimCells';
import { isStageCleared } from '../nodes';
import { isGiftClaimed, readProgress } from '../progress';

const VIEW = view('wujin', 'tgjl_ty');

/** The first-clear gift of a stage, where it is claimed. */
export class EndlessGiftDetailTc extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly cells = new ClaimCells(this._viewComp.m_n3, () => this.claim());
  private boss: EndlessRow | null = null;

  constructor() {
    super(VIEW);
    const { m_tgjl_ty: ground, m_n1: title, m_n2: note, m_n4: closeButton, m_n6: shade } = this._viewComp;
    ground.url = this.loadUIPng('wujin', 'tgjl_ty');
    title.text = gettext('首次通关奖励');
    note.text = gettext('（重置关卡将不会重置首次通关奖励！）');
    this.closeBy(closeButton, shade);
  }

  setData(boss: EndlessRow): void {
    this.boss = boss;
    playUISound('POPUP_WIN_EFFECT');
    this.redraw();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.cells);
    this.eL.addNotifyEvent(GEvent.ENDLESS_LEVELGIFT, this.redraw);
    this.eL.addNotifyEvent(GEvent.ENDLESS_LEVELINFO, this.redraw);
    this.showBlur(true);
  }

  private redraw(): void {
    // Without a row there is no stage to look up, so events change nothing until setData has run.
    if (!this.boss) return;
    const progress = readProgress(GameService.endless.getOverviewData());
    // The type of the row is the stage number, while claim sends its id, the boss node by which
    // EndlessWin looked the row up.
    const stage = Number(this.boss.type);
    const state = claimState(isStageCleared(stage, progress.highest), isGiftClaimed(progress, stage));
    this.cells.show(LocalConfig.mGift.getGift(this.boss.gift)?.items, state);
  }

  private claim(): void {
    if (this.boss) GameService.endless.reqLevelGift(Number(this.boss.id));
  }
}
