/*
 * Adds to the shared passive page the pact check, a first selection that a task may set, and a
 * card that opens from the big icon. The card is created on the first tap, reused afterwards, and
 * disposed of with the page.
 */
import { use } from '@/core/registry';
import { view } from '@/engine/ui';
import { DengjiSkillTip } from './DengjiSkillTip';
import { type Line, PassivePage, type PassiveView, rowOf } from './PassivePage';
import { judgeActivation, judgeCondition } from './passiveRules';

const PAGE = view('bdjn_re', 'lanmu');

/** The passive tab of the skill window. */
export class PassiveSkillsTabRe extends PassivePage<PassiveView> {
  /**
   * A field, not a method, so it exists only once the base constructor has returned; nothing there
   * may call it.
   */
  protected readonly judgeActivation = judgeActivation;
  private tip: DengjiSkillTip | null = null;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_bigicon, this.showTip);
  }

  override destroy(): void {
    this.tip?.dispose();
    this.tip = null;
    super.destroy();
  }

  /** A main task may have named a line; that counts once. */
  protected firstSelection(): number {
    const tracker = use('RenWuZhuXian').I;
    const index = tracker.clickParam_Third;
    tracker.clickParam_Third = 0;
    return index;
  }

  protected override drawDetail(line: Line): void {
    super.drawDetail(line);
    const { m_n15: currentPane, m_n17: nextPane } = this.view;
    // Both texts start at the top again, however far the line before was scrolled.
    for (const pane of [currentPane, nextPane]) pane.scrollPane?.scrollTop();
  }

  private showTip(): void {
    const line = this.lines.selected;
    const row = line && (rowOf(line) ?? rowOf(line, 1));
    if (!row) return;
    const tip = (this.tip ??= new DengjiSkillTip());
    tip.showMessage({ name: row.name, des1: row.txt, des2: judgeCondition(row.activation).txt, icon: `k${row.png}` });
    tip.open();
  }
}
