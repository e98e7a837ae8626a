import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { OfferedCurse } from '../data/Curses';
import type { StageLooks, StageProfile } from '../profiles';
import { drawCurse } from './curseLooks';

/** The choice of curses for the next runs. Closing it saves the choice. */
export class CursePicker extends GameWindowE<ShownBy<StageLooks['curses']>> {
  private readonly own = this.listOf('m_own');
  private readonly enemy = this.listOf('m_enemy');
  /** What both sides offer; the lists show it when the server has answered. */
  private offered: readonly (readonly OfferedCurse[])[] = [];
  private hasTicked = false;

  constructor(private readonly event: StageProfile) {
    super(event.looks.curses);
    this.packageName = event.pack;
    this._comp = this.viewComp();
    this._viewComp.m_bg2.url = this.getUIPng('bg2');
    event.tables().num_scoreExt(0, true);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, event } = this;
    const { m_btn_close: closeButton, m_btn_help: helpButton } = this._viewComp;
    eL.addClick(closeButton, this.save);
    eL.addClick(helpButton, () => moduleLoader().showExplaint1(event.rules.curses));
    eL.addServicCommand(event.messages.curses, this.get13203, GameService.party);
    this.takeCurses();
    event.requests.curses();
  }

  override destroy(): void {
    this.destroy_byDefault();
  }

  private get ticked(): readonly number[] {
    return this.offered.flatMap((side) => side.filter(({ sel }) => sel).map(({ id }) => id));
  }

  private listOf(child: 'm_own' | 'm_enemy') {
    const { looks } = this.event;
    return new BoundList<OfferedCurse, ShownBy<StageLooks['curse']>>(this._viewComp[child], looks.curse, this, {
      draw: this.drawRow,
      taps: {
        m_toggle: (curse, { m_toggle }) => {
          curse.sel = m_toggle.selected;
          this.hasTicked = true;
          this.showTotals();
        },
      },
    });
  }

  private takeCurses(): void {
    const data = this.event.data();
    const { offered: before } = this;
    this.offered = [data.S_Curses_buff_my(), data.S_Curses_buff_they()];
    // Once the player has ticked something, his ticks stay.
    for (const [i, side] of this.hasTicked ? this.offered.entries() : []) {
      for (const curse of side) curse.sel = before[i]!.some(({ id, sel }) => sel && id === curse.id);
    }
    this.showTotals();
  }

  private get13203(): void {
    this.takeCurses();
    for (const [i, list] of [this.own, this.enemy].entries()) list.show(this.offered[i]);
  }

  private drawRow({ id, sel }: OfferedCurse, row: ShownBy<StageLooks['curse']>): void {
    const curse = this.event.tables().stage_buff[id];
    row.m_explain.text = drawCurse(row, curse, this)?.explain ?? '';
    row.m_score.text = curse ? `+ ${curse.score}` : '';
    row.m_toggle.selected = sel;
  }

  private showTotals(): void {
    const { ticked, event } = this;
    const tables = event.tables();
    const score = tables.scoreOf(ticked);
    this._viewComp.m_count.text = gettext('当前选择诅咒数量:[color=#2663b7]{0}/{1}[/color]', [
      ticked.length,
      // A curse for both sides is offered, and counts, on each.
      this.offered.flat().length,
    ]);
    this._viewComp.m_score.text = gettext('当前挑战分数:[color=#b72626]{0}(收益+{1}%)[/color]', [
      score,
      tables.num_scoreExt(score),
    ]);
  }

  /** Saves the choice, but not before the curses are known: an empty one would replace the player's. */
  private save(): void {
    const { event } = this;
    const { dataS_Curses: curses } = event.data();
    if (curses) {
      // One tick of a curse for both sides shows on each: without a tap it must not become two.
      const chosen = this.hasTicked ? this.ticked : curses.getBuff();
      event.requests.choose(chosen);
      // Takes the choice over at once, because the fight may begin before the answer comes.
      curses.choose(chosen);
    }
    event.windows().close_buffSel();
  }
}
