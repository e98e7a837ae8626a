/*
 * Fills the window for a single piece, with one panel for statues and another for the rest.
 * setData finds the record in the bag and its item row, show_detail sets the common parts and
 * picks the panel, and showStatue or showFurniture fills it with lines from the text helpers.
 * Traits and skills are drawn as list rows that may explain themselves on a tap.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext, translated } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { type UIObject, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { furnitureTraits, type SkillLine, statueSkills, type TraitLine } from '@/ui/widgets/buildingTexts';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseData } from '../HouseData';
import type { Furniture } from '../HouseRecords';
import { homePicture, otherPicture } from './homePictures';

const VIEW = view('jiayuanxitong2', 'qtank_fangzhi');
const TRAIT = view('jiayuanxitong2', 'detailTrait');
const SKILL = view('jiayuanxitong2', 'detailSkill');

/**
 * The index is the item's level less 1, here and in the names below, so both lists must keep the
 * same length.
 */
const GRADE_COLORS = ['#e48b0b', '#ff461b', '#0e7ad8', '#0e7ad8'] as const;
const gradeNames = translated(['精英', '史诗', '传说', '传说']);
const KIND_ICONS: Readonly<Record<number, string>> = { 101: 'bc_9', 102: 'bc_10', 103: 'bc_11' };
/** The description moves up when there is no skill above it. */
const DESCRIPTION = { below: 590, up: 490 };

/** One piece of furniture with what was rolled for it. */
export class HouseWin_BuildDetail extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly traits: BoundList<TraitLine, ShownBy<typeof TRAIT>>;
  private readonly skills: BoundList<SkillLine, ShownBy<typeof SKILL>>;

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    this.traits = new BoundList(comp.m_traits, TRAIT, this, { draw: this.drawTrait });
    this.skills = new BoundList(comp.m_skills, SKILL, this, { draw: this.drawSkill });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_bg, () => HouseCom.I.close_houseWin_BuildDetail());
  }

  setData(id: number): void {
    const record = HouseData.I.getBulidingInBag(id);
    // The row stays undefined when either the piece or its item is unknown; the window then keeps
    // its content and only a warning is logged.
    const row = record && LocalConfig.getItemLInfo(record.entry);
    if (row) this.show_detail(row, record);
    else console.warn('背包中没有此物品！');
  }

  private show_detail(row: L_Item, record: Furniture): void {
    const { _viewComp: comp } = this;
    const isStatue = row.isDIAOXIANG();
    // `in` asks whether the array has that index: level 2 gives 1, while a level of 0, 5 or one
    // that isn't a number falls back to 0.
    const grade = Number(row.level) - 1 in GRADE_COLORS ? Number(row.level) - 1 : 0;
    comp.m_name.text = row.name;
    comp.m_grade.text = ColorConst.addUBBColor(gradeNames()[grade]!, GRADE_COLORS[grade]!);
    // Pictures count from 1, so grade 0 takes bb_1_1.
    comp.m_grade_bg.url = homePicture(`bb_1_${grade + 1}`);
    comp.m_icon_bg.url = homePicture(row.jzbj);
    comp.m_icon.url = row.getIconUrl_300();
    comp.m_kind.url = homePicture(KIND_ICONS[row.jzsx_x1_type()] ?? '');
    comp.m_title_bg.url = homePicture('bb_4');
    comp.m_title.text = isStatue ? gettext('技能强化') : gettext('家具特性');
    comp.m_desc.m_title.text = gettext('描述');
    comp.m_desc.m_text.text = row.desc;
    comp.m_furniture.visible = !isStatue;
    comp.m_statue.visible = isStatue;
    comp.m_skill.visible = !isStatue && row.isShowSkill();
    // A statue's own panel counts as a skill above the text: it gets 590, as does furniture with a
    // skill, and other furniture 490. driftY is added to either.
    comp.m_desc.y = comp.m_desc.driftY + (isStatue || row.isShowSkill() ? DESCRIPTION.below : DESCRIPTION.up);
    if (isStatue) this.showStatue(row, record);
    else this.showFurniture(row, record);
  }

  private showFurniture(row: L_Item, record: Furniture): void {
    const { m_note, m_skill_name, m_skill_text, m_btn_explain } = this._viewComp;
    const { traits, skill } = furnitureTraits(row, record, HouseData.I.get12480_level(), 'plain');
    m_note.text = gettext('主战角色不匹配词条元素：属性加成[color=#FF0000]减半[/color]');
    this.traits.show(traits);
    m_skill_name.text = skill?.name ?? '';
    m_skill_text.text = skill?.text ?? '';
    // Without a skill there is no explanation, and the call just takes off the handler of the
    // piece shown before.
    this.explainOnTap(m_btn_explain, skill?.explanation);
  }

  private showStatue(row: L_Item, record: Furniture): void {
    const { m_portrait, m_skill_icon, m_statue_skill } = this._viewComp;
    const character = row.get_roleskill_x1() ?? 0;
    // A character's skills are separated by "|", and the second number of each is the skill's
    // type. The slot counts from 1, so 2 picks index 1; a missing slot gives index -1, finds
    // nothing and leaves the type at 0.
    const slots = toParts(LocalConfig.mRole.getRoleById(character)?.skill, '|');
    const [, skillType = 0] = toParts(slots[(row.get_roleskill_x2() ?? 0) - 1]);
    // Level 1 serves for the name and the icon; the statue's own effects come from statueSkills
    // below.
    const skill = LocalConfig.mRole.getRoleSkillByTypeLevel(skillType, 1);
    m_portrait.url = character ? otherPicture('dixiacheng_fuben', `t${character}`) : '';
    m_skill_icon.url = skill ? otherPicture('zdjn', `rk${skill.png}`) : '';
    m_statue_skill.text = skill?.name ?? '';
    this.skills.show(statueSkills(row, record, 'plain'));
  }

  private drawTrait({ element, text, explanation }: TraitLine, line: ShownBy<typeof TRAIT>): void {
    line.m_element.url = homePicture(`sx${element}`);
    line.m_text.text = text;
    this.explainOnTap(line.m_text, explanation);
  }

  private drawSkill({ name, text, chance = '', explanation }: SkillLine, line: ShownBy<typeof SKILL>): void {
    line.m_name.text = name;
    line.m_chance.text = chance;
    line.m_text.text = text;
    // Measured once the text is in, so that a long text gets a taller row.
    line.height = line.m_text.y + line.m_text.height;
    this.explainOnTap(line.m_text, explanation);
  }

  /**
   * Targets are used again for other pieces and lines, so the old handler goes first; otherwise a
   * tap would still show the former explanation. An empty explanation leaves the target without a
   * handler.
   */
  private explainOnTap(target: UIObject, explanation = ''): void {
    this.eL.removeClicks(target);
    if (explanation) this.eL.addClick(target, () => projUtils.showTip(explanation));
  }
}
