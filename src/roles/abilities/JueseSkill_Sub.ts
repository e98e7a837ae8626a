/*
 * Fills six cells with the skills of one character and shows the selected one in a details panel.
 * A record arrives through get12332, which first stores the progress, then fills the cells, then
 * refreshes the panel. The map from cell to skill links the two halves: filling a cell writes it,
 * and showing the selected cell reads it. A preview passes null once instead of following the
 * record.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { JueseRule } from '../JueseRule';
import type { RoleRecord } from '../roleMessages';
import { CharacterPage } from '../window/CharacterPage';
import { redPoints } from '../window/characterViews';
import { JueseSkill_Popup } from './JueseSkill_Popup';
import { currentRow, type Progress, type ShownSkill } from './shownSkill';

const PAGE = view('juese', '2_jineng');
type Page = ShownBy<typeof PAGE>;
type Cell = Page['m_skill_1'];

const GLOW_EFFECT = 7014;
const FRAME_EFFECT = 7052;

/** The skills tab: four levelled skills and two awakening skills around the portrait. */
export class JueseSkill_Sub extends CharacterPage<Page> {
  private readonly skills = new Map<Cell, ShownSkill>();
  private progress: Progress = { isOwned: false, ming: 0, jx_num: 0 };
  private selected: Cell | null = null;
  private panel: JueseSkill_Popup | null = null;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_com_role: area, m_n16: details } = this.view;
    this.showPortrait(area);
    this.playLights(area.y);
    this.playAirflow(area.x + 250, area.y + 150);
    this.panel?.destroy();
    // Must exist before get12332 runs, because showSkill silently skips a null panel and the first
    // selection would leave it unfilled.
    this.panel = new JueseSkill_Popup(details, (folder, file) => this.skin(folder, file));
    this.panel.initEvent();
    if (this.isPreview) this.get12332(null);
    else this.followDetail(this.get12332);
  }

  override stopEvent(): void {
    this.panel?.destroy();
    // Clearing the selection makes the next get12332 go through setSelectItem, which starts the
    // effects again; a kept selection would just refresh the panel.
    if (this.selected) this.selected.selected = false;
    this.panel = this.selected = null;
    super.stopEvent();
  }

  /** Null for a preview. */
  get12332(record: RoleRecord | null): void {
    const { view } = this;
    const isOwned = record?.jihuo === 1;
    const { ming, jx_num } = record ?? { ming: JueseRule.max_role_ming, jx_num: JueseRule.max_role_jx };
    this.progress = { isOwned, ming, jx_num };
    for (const [i, cell] of [view.m_skill_1, view.m_skill_2, view.m_skill_3, view.m_skill_4].entries()) {
      // Skills in the record are keyed from 1, so the first cell reads key 1. If an owned
      // character has no entry for a slot, that cell stays as it was; a character not owned shows
      // the top level.
      const level = isOwned ? record.skill?.[i + 1]?.level : JueseRule.max_role_skill_level;
      if (level !== undefined) this.setSkillInfo(cell, i + 1, level);
    }
    // A cell is grey while this number is below its own: with jx_num 3 the cell for 2 is lit and
    // the cell for 5 is grey.
    const awakenings = !record ? 0 : record.level === 0 ? JueseRule.max_role_jx : jx_num;
    this.setJxSkillInfo(view.m_jxskill_1, 2, awakenings);
    this.setJxSkillInfo(view.m_jxskill_2, 5, awakenings);
    // A new record keeps the selection but may change its level or progress, so the panel is
    // filled again.
    if (this.selected) this.showSkill(this.selected);
    else this.setSelectItem(view.m_skill_1);
  }

  protected initComp(page: Page): void {
    this.dress(page.m_comtx, page.m_n11);
  }

  private setSkillInfo(cell: Cell, type_role: number, level: number): void {
    const skill = { js_id: this.id, type_role, level };
    const row = currentRow(skill);
    if (!row) return;
    this.fill(cell, skill, row.name, row.png);
    // Level 0 still gets a name and icon, since currentRow reads the row of level 1, but no level
    // caption.
    cell.m_n3.text = level > 0 ? `LV.${level}` : '';
    cell.m_rp_sel.visible = this.progress.isOwned && redPoints().checkOneRoleOneSkillUp(this.id, type_role);
  }

  private setJxSkillInfo(cell: Cell, awakening: number, awakenings: number): void {
    const row = LocalConfig.mRole.getTpByTypeNum(this.id, awakening);
    if (!row) return;
    this.fill(cell, row, row.skill_name, row.skill_png);
    cell.grayed = awakenings < awakening;
  }

  private fill(cell: Cell, skill: ShownSkill, name: string, icon: number): void {
    this.skills.set(cell, skill);
    cell.m_n2.text = name;
    cell.m_n4.url = cell.m_n7.url = this.skin('zdjn', `rk${icon}.png`);
    // This runs again for each record, so the old click handler goes first; otherwise handlers
    // would pile up on the cell.
    this.eL.removeClicks(cell);
    this.eL.addClick(cell, () => this.setSelectItem(cell));
  }

  private setSelectItem(cell: Cell): void {
    if (cell === this.selected) return;
    if (this.selected) this.selected.selected = false;
    this.selected = cell;
    cell.selected = true;
    for (const key of ['skillEff', 'skillEff2']) this.eL.removeEffect(key);
    this.eL.loopEffect(cell.m_effcom, GLOW_EFFECT, -115, -125, 'skillEff', 1500, 30_000);
    this.eL.loopEffect(cell.m_effcom, FRAME_EFFECT, -78, -88, 'skillEff2', 1500, 10_000);
    this.view.m_t2.play();
    this.showSkill(cell);
  }

  private showSkill(cell: Cell): void {
    const skill = this.skills.get(cell);
    if (skill) this.panel?.setData(skill, this.progress);
  }
}
