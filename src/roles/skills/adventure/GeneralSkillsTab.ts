/*
 * Lists the skill rows of SkillManager and shows the details and the preview of the one chosen.
 * Opening the tab fills the list and draws the first row at once; a tap goes through select, which
 * slides the detail in and then draws it. The row on display is remembered, so that a tap on it
 * changes nothing.
 */
import { SkillManager } from '@/battle/SkillManager';
import type { BattleSkillRow } from '@/battle/skills/skillRows';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';
import { slideIn } from '../../window/characterViews';
import { AdventurePage } from './AdventurePage';
import { isReached } from './adventureRules';

const PAGE = view('bdjn', 'lanmu1');
const TILE = view('bdjn', 'skillTile');
/** How far beyond the page's edge the detail starts to slide. */
const OFF_PAGE = 60;

/** The adventure tab of the older skill window: a catalogue that needs nothing from the server. */
export class GeneralSkillsTab extends AdventurePage<ShownBy<typeof PAGE>> {
  private skills!: BoundList<BattleSkillRow, ShownBy<typeof TILE>>;
  /**
   * Set by drawDetail alone and compared by identity in select.
   */
  private shown: BattleSkillRow | undefined;

  constructor() {
    super(PAGE);
  }

  protected override initComp(panel: ShownBy<typeof PAGE>): void {
    super.initComp(panel);
    const { m_n50: yard, m_detailGroup: detail } = panel;
    yard.url = this.picture('img_bg');
    detail.m_bg_sec.url = this.picture('img_z');
    detail.m_img_g.url = this.picture('img_g');
    detail.m_img_yuan.url = this.picture('img_yuan');
    this.skills = new BoundList(panel.m_skill_list, TILE, this, { draw: this.drawTile, tap: this.select });
    panel.m_skill_list.setVirtual();
  }

  override initEvent(): void {
    super.initEvent();
    const rows = SkillManager.getInstance().getSkillArr();
    this.skills.show(rows);
    // With no skills the detail stays as it is and nothing is selected.
    if (!rows[0]) return;
    this.skills.list.addSelection(0, true);
    // Drawn directly and not through select, so the first detail appears without a slide.
    this.drawDetail(rows[0]);
  }

  private drawTile(row: BattleSkillRow, { m_n3: icon, m_n6: lock, m_name }: ShownBy<typeof TILE>): void {
    icon.url = this.iconOf(row);
    m_name.text = row.name;
    // One assignment sets both, so the icon is grey exactly when the lock shows.
    icon.grayed = lock.visible = !isReached(row);
  }

  private select(row: BattleSkillRow): void {
    if (row === this.shown) return;
    const { m_detailGroup: detail, width } = this.view;
    // The detail rests against the right edge: on a page 1000 wide, a detail 400 wide ends at x
    // 600 and is given an offset of 460, its own width plus OFF_PAGE.
    slideIn(detail, width - detail.width, detail.width + OFF_PAGE);
    this.drawDetail(row);
  }

  private drawDetail(row: BattleSkillRow): void {
    const detail = this.view.m_detailGroup;
    this.shown = row;
    this.drawFacts(detail, row);
    detail.m_txt_name.text = row.name;
    detail.m_icon_skill.url = this.iconOf(row);
    detail.m_txt_effect.text = row.effect;
    detail.m_txt_story.text = row.story;
    this.preview.show(row);
  }
}
