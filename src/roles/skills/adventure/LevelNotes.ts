/*
 * Shows what a skill does at levels other than the current one, in a milestone panel and in a list
 * of all levels. The owning tab calls show with a row and a level; both are kept here and read by
 * every drawing method. Tapping a milestone or the button for all levels opens a panel, and a new
 * call of show closes both.
 */
import type { BattleSkillRow } from '@/battle/skills/skillRows';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import { ScreenPart, type ShownBy } from '@/ui/windows';
import { effectText, MILESTONES, TOP_LEVEL } from './adventureRules';

const PAGE = view('bdjn_re', 'lanmu1');
const NODE = view('bdjn_re', 'milestone');
const NOTE = view('bdjn_re', 'levelNote');
/**
 * The levels 1 to TOP_LEVEL, as the index starts at 0.
 */
const ALL_LEVELS = Array.from({ length: TOP_LEVEL }, (_, i) => i + 1);

/** What a skill does at other levels: its three milestones, and the list of all levels. */
export class LevelNotes extends ScreenPart {
  private readonly nodes: BoundList<number, ShownBy<typeof NODE>>;
  private readonly notes: BoundList<number, ShownBy<typeof NOTE>>;
  /**
   * Null until the first show, so no list of levels can be opened before that.
   */
  private row: BattleSkillRow | null = null;
  private level = 0;

  constructor(
    private readonly page: ShownBy<typeof PAGE>,
    private readonly picture: (name: string) => string,
  ) {
    super();
    const { m_n87: nodeList, m_n84: allLevels } = page;
    allLevels.m_n0.url = picture('qn2');
    this.nodes = new BoundList(nodeList, NODE, this, { draw: this.drawNode, tap: this.showMilestone });
    this.notes = new BoundList(allLevels.m_n1, NOTE, this, {
      // Same drawing as the milestone panel, but on the picture 'qn1' instead of 'qn'.
      draw: (level, note) => this.drawNote(level, note, 'qn1'),
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n115: milestoneBackdrop, m_n117: listCloser, m_btn_all } = this.page;
    this.eL.addClick(milestoneBackdrop, this.closePanels);
    this.eL.addClick(listCloser, this.closePanels);
    this.eL.addClick(m_btn_all, this.showAllLevels);
    this.closePanels();
  }

  show(row: BattleSkillRow, level: number): void {
    // Row and level are stored before the nodes are drawn, because drawNode compares each
    // milestone with the stored level.
    this.row = row;
    this.level = level;
    this.nodes.show(MILESTONES);
    // An open panel would still describe the previous skill or level.
    this.closePanels();
  }

  private closePanels(): void {
    const { m_n116: milestonePanel, m_n114: listPanel } = this.page;
    milestonePanel.visible = listPanel.visible = false;
  }

  private showMilestone(level: number): void {
    const { m_n116: panel, m_n106: note } = this.page;
    panel.visible = true;
    this.drawNote(level, note, 'qn');
  }

  private showAllLevels(): void {
    const { m_n114: panel } = this.page;
    if (!this.row) return;
    panel.visible = true;
    this.notes.show(ALL_LEVELS);
  }

  private drawNode(level: number, node: ShownBy<typeof NODE>, index: number): void {
    node.m_level.text = `LV.${level}`;
    // Reached milestones have a picture each, qk1 to qk3 by place; one not yet reached gets qk4
    // wherever it stands.
    node.m_sign.url = this.picture(this.level >= level ? `qk${index + 1}` : 'qk4');
  }

  private drawNote(level: number, note: ShownBy<typeof NOTE>, ground: string): void {
    note.m_ground.url = this.picture(ground);
    note.m_level.text = `LV.${level}`;
    // The row is set by now: the nodes are filled in show, and showAllLevels returns early without
    // a row.
    note.m_effect.text = effectText(this.row!, level);
    // At skill level 2 the note for level 3 is locked and the one for 2 is not. A skill at level 0
    // shows no locks at all.
    note.m_lock.visible = this.level > 0 && level > this.level;
  }
}
