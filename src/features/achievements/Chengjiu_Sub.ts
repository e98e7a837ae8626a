/*
 * Lists the achievements of one category with their progress and lets the player claim rewards.
 * setData chooses the category and draws from the records at hand, or requests them if there are
 * none yet; the answer then comes back through getinfos. A tap on a row's button sends the claim,
 * with a pause between claims.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { view } from '@/engine/ui';
import { BoundList, drawClaimRow } from '@/ui/widgets';
import { LazyPage, type ShownBy } from '@/ui/windows';
import { describe, ROW, type Row } from './achievementRow';
import { listed, type Standing } from './achievementRules';

const PAGE = view('chengjiu', '2_tongyong');
/** The least milliseconds between two claims. */
const PAUSE = 1000;

/** The achievements of one category. */
export class Chengjiu_Sub extends LazyPage<ShownBy<typeof PAGE>, { right: string }> {
  private category = 0;
  /** When the page has last sent a claim. */
  private claimedAt = Number.NEGATIVE_INFINITY;
  private rows!: BoundList<Standing, Row>;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    // Minus infinity makes the elapsed time infinite, so the first claim after the events are set
    // up is not held back.
    this.claimedAt = Number.NEGATIVE_INFINITY;
    this.eL.addServicCommand(Cmd.reqAchieve, this.getinfos, GameService.treasure);
  }

  override setData({ right }: { right: string }): void {
    this.category = Number(right);
    this.view.m_emblem.url = this.skin('chengjiu', `banner_${this.category}.png`);
    if (GameService.treasure.achieveRewards) this.getinfos();
    else GameService.treasure.reqAchieve(this.category);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_bg.url = this.skin('chengjiu', 'bg1.png');
    panel.m_list.setVirtual();
    this.rows = new BoundList(panel.m_list, ROW, this, {
      draw: this.renderListItem,
      taps: { m_btn_get: this.clickGetReward },
    });
  }

  private getinfos(): void {
    // The category is read at the time of drawing, so an answer that comes after a change of
    // category shows the current one.
    this.rows.show(listed(LocalConfig.mTask.getcjData(this.category) ?? [], GameService.treasure));
  }

  private renderListItem({ row: achievement, state, progress, target }: Standing, row: Row): void {
    describe(row, achievement, (file) => this.skin('chengjiu', file));
    drawClaimRow(row, state, progress, target);
  }

  private clickGetReward({ row: { item, id } }: Standing): void {
    // Exactly 1000 ms is still too soon. With taps at 0, 600 and 1200 ms, the first and the third
    // are sent; the refused one doesn't restart the pause.
    if (clock.now - this.claimedAt <= PAUSE) return;
    this.claimedAt = clock.now;
    GameService.treasure.getAchieveReward(item, id);
  }
}
