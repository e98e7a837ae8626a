/*
 * Draws one skill of a character, either a levelled one or an awakening one, and leads to the
 * window that raises it. `setData` is the entry: it compares the new skill with the one drawn
 * before, picks the drawing method and passes the result on to the confirmation if that is open. A
 * raise is not applied here; its effect shows when `setData` is called again with the higher
 * level.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AwakeningRow } from '@/config/tables/roleRows';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { CostList } from '@/ui/widgets/CostList';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { redPoints } from '../window/characterViews';
import { JueseSkill_SecondComfirmUp } from './JueseSkill_SecondComfirmUp';
import {
  cooldownText,
  currentRow,
  energyText,
  isLevelled,
  type LevelledSkill,
  nextRow,
  type Progress,
  type ShownSkill,
} from './shownSkill';

const PANEL = view('juese', '2_jineng_tanchaung');
const ULTIMATE = 1;

/** The details of the selected skill. Its page redraws it with every record. */
export class JueseSkill_Popup extends ScreenPart {
  /** Null while an awakening skill shows. */
  private levelled: LevelledSkill | null = null;
  /**
   * Made at the first click on the raise button and then reused, so it stays null for a player who
   * only reads.
   */
  private confirmation: JueseSkill_SecondComfirmUp | null = null;
  private readonly cost: CostList;

  constructor(
    private readonly view: ShownBy<typeof PANEL>,
    private readonly skin: (folder: string, file: string) => string,
  ) {
    super();
    this.cost = new CostList(view.m_list_cost);
    view.m_img_17.url = skin('juese', 'img_17.png');
    view.m_n20.url = skin('juese', 'img_21.png');
    view.m_n33.url = skin('juese', 'img13.png');
  }

  /**
   * `askToRaise` is handed over as a bare method and relies on `addClick` for its `this`.
   */
  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_n13, this.askToRaise);
  }

  setData(skill: ShownSkill, progress: Progress): void {
    // The former skill has to be read before the next line replaces it, or no rise in level could
    // be seen.
    const { view, levelled: former } = this;
    this.levelled = isLevelled(skill) ? skill : null;
    // Level 3 after level 2 in the same slot counts as an upgrade; a redraw at an equal level or
    // another slot does not. After an awakening skill `former` is null, so the first levelled one
    // never counts.
    const isUpgrade = isLevelled(skill) && former?.type_role === skill.type_role && skill.level > former.level;
    view.visible = true;
    if (isLevelled(skill)) {
      this.drawLevelled(skill, progress);
      // Keeps an open confirmation in step, so that it compares the new level with the one after
      // it. A closed one is left alone, as `askToRaise` fills it before opening.
      if (this.confirmation?.isShowing) this.confirmation.setData(skill, isUpgrade);
    } else this.drawAwakening(skill, progress);
    // The text goes back to its top for another skill or a plain redraw, but keeps its place when
    // the skill has just risen.
    if (!isUpgrade) view.m_txt_content.scrollPane?.scrollTop();
  }

  destroy(): void {
    this.confirmation?.destroy();
    this.cost.destroy();
    this.stopEvent();
  }

  private drawLevelled(skill: LevelledSkill, progress: Progress): void {
    const { view } = this;
    const { m_n2: slotName, m_n13: raiseButton, m_n33: maxMark } = view;
    // `next` is undefined at the highest level; the cost, the mark for the maximum and its
    // animation all follow from that.
    const [row, next] = [currentRow(skill), nextRow(skill)];
    slotName.text = LocalConfig.mRole._skilltype[skill.type_role] ?? '';
    view.m_txt_jh.text = '';
    view.m_group_roletype1.visible = Number(row?.tpye_role) === ULTIMATE;
    // Without a row for the present level the name, text, icon, energy and cooldown keep what was
    // drawn before.
    if (row) {
      this.describe(gettext('{0}LV.{1}', [row.name, skill.level]), row.txt1, row.png);
      view.m_skill_energy.text = energyText(row, progress);
      view.m_skill_cd.text = cooldownText(row, progress);
    }
    view.m_needGroup.visible = progress.isOwned && next !== undefined;
    this.cost.show(next?.need ?? '');
    maxMark.visible = !next;
    if (!next) view.m_t0.play();
    // Ownership is tested first, so the red point rule is not asked about a character that the
    // account lacks.
    const canRaise = progress.isOwned && redPoints().checkOneRoleOneSkillUp(skill.js_id, skill.type_role);
    ItemCells.addredPoint(raiseButton, canRaise);
  }

  private drawAwakening(row: AwakeningRow, { jx_num }: Progress): void {
    const { view } = this;
    const { m_n2: slotName, m_n33: maxMark } = view;
    // One panel serves both sorts of skill, so the parts that only a levelled one uses must be
    // hidden here; `drawLevelled` sets all three again.
    view.m_needGroup.visible = view.m_group_roletype1.visible = maxMark.visible = false;
    slotName.text = gettext('觉醒技能');
    view.m_txt_jh.text = jx_num >= row.num ? gettext('激活') : gettext('未激活');
    this.describe(row.skill_name, row.skill_txt, row.skill_png);
  }

  private describe(name: string, text: string, icon: number): void {
    this.view.m_skill_name.text = name;
    this.view.m_txt_content.m_txt_content.text = text;
    this.view.m_skill_icon.url = this.skin('zdjn', `rk${icon}.png`);
  }

  /**
   * Does nothing while an awakening skill shows, since `levelled` is null then. The data goes in
   * before the window opens, without the upgrade flag, so no effects play.
   */
  private askToRaise(): void {
    if (!this.levelled) return;
    this.confirmation ??= new JueseSkill_SecondComfirmUp();
    this.confirmation.setData(this.levelled);
    this.confirmation.open();
  }
}
