/*
 * Shows a building as either a statue with its strengthened skill or a piece of furniture with its
 * traits. fill finds the bag record in the modes that show an owned building, takes the table row
 * from it, and passes both to the matching half of the view. Trait values also depend on the home
 * level, which is requested when events are set up; the reply runs fill again on the remembered
 * item. A null item therefore means that there is nothing to redraw.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext, translated } from '@/core/text/GetTextUtil';
import { type UIObject, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { SystemAlert } from '@/ui/dialogs';
import { BoundList, itemRow, type TipItem, TipMode } from '@/ui/widgets';
import { furnitureTraits, type SkillLine, statueSkills, type TraitLine } from '@/ui/widgets/buildingTexts';
import type { ShownBy } from '@/ui/windows/createView';
import type { BagItem } from '../../BagItem';
import { FIRST, TipActions } from '../TipActions';
import { BUTTON_ROW, DetailPanel, PANEL_HEIGHT } from './DetailPanel';

const VIEW = view('Tips', 'tips_build_panel');
const TRAIT = view('Tips', 'build_trait');
const SKILL = view('Tips', 'build_skill');
/**
 * Indexed together with gradeNames, so both lists need the same length and order.
 */
const GRADE_COLORS = ['#e48b0b', '#ff461b', '#0e7ad8', '#0e7ad8'] as const;
const gradeNames = translated(['精英', '史诗', '传说', '传说']);
const KIND_ICONS: Readonly<Record<number, string>> = { 101: 'bc_9', 102: 'bc_10', 103: 'bc_11' };

const images = () => cacheCDN.UI_Group_jiayuanxitong_2();
/**
 * No name gives an empty url, so a picture left from the previous building is not kept.
 */
const image = (name: string | number | undefined): string => (name ? images().markUrl(`${name}.png`) : '');

/** The detail panel of a building: a preview of its row, or one in the bag with its rolled values. */
export class BuildItemTip extends DetailPanel<ShownBy<typeof VIEW>> {
  private homeLevel = 0;
  private shown: TipItem | null = null;
  private readonly traits = new BoundList(this.view.m_furniture.m_traits, TRAIT, this, { draw: this.drawTrait });
  private readonly skills = new BoundList(this.view.m_statue.m_skills, SKILL, this, { draw: this.drawSkill });

  override initEvent(): void {
    super.initEvent();
    // The listener is added before the request goes out, so the reply finds it in place.
    this.eL.addServicCommand(Cmd[12480], this.takeHome, GameService.smallGame);
    this.eL.addClick(this.view.m_btn_decompose, this.decompose);
    GameService.smallGame.req_12480();
  }

  override destroy(): void {
    super.destroy();
    this.hide();
    this.shown = null;
  }

  protected fill(item: TipItem): void {
    const { view, mode } = this;
    const isOwned = mode === TipMode.CHOOSE || mode === TipMode.SETTLEMENT;
    // The id is preferred, and the entry stands in when the id is missing or 0. A preview looks up
    // no record, so its row comes from the item's own entry.
    const record = isOwned ? use('HouseData').I.getBulidingInBag(Number(item.id) || Number(item.entry)) : undefined;
    const row = itemRow(record?.entry ?? item.entry);
    this.shown = item;
    view.m_btn_decompose.visible = mode === TipMode.CHOOSE;
    view.m_preview.visible = !isOwned;
    // Without the decompose button the panel gives back the height of the button row.
    this.usedHeight = PANEL_HEIGHT - (view.m_btn_decompose.visible ? 0 : BUTTON_ROW);
    if (!row) return;
    // The panel is still filled after this warning, from the row alone, as in a preview.
    if (isOwned && !record) console.warn('背包中没有此物品！');
    this.showHeader(row);
    view.m_statue.visible = row.isDIAOXIANG();
    view.m_furniture.visible = !row.isDIAOXIANG();
    if (row.isDIAOXIANG()) this.showStatue(row, record);
    else this.showFurniture(row, record);
  }

  /** The level changes the traits' values, and arrives after they were first drawn. */
  private takeHome({ level }: { level: number }): void {
    // An unchanged level would only redraw the same values. Number() on both uses keeps the
    // comparison valid if the level arrives as a string.
    if (Number(level) === this.homeLevel) return;
    this.homeLevel = Number(level);
    if (this.shown) this.fill(this.shown);
  }

  /** Runs the opener's action only once, because the tip stays open. */
  private decompose(): void {
    // The actions are swapped for an empty set before the old ones run, so a second tap, even
    // during the run, finds nothing to do.
    const { actions } = this;
    this.actions = new TipActions();
    actions.run(FIRST, 1);
  }

  private showHeader(row: L_Item): void {
    const { view } = this;
    // Levels 1 to 4 map to indexes 0 to 3, and any other level falls back to 0. Level 3 takes
    // index 2 and the background bb_1_3.
    const grade = Number(row.level) - 1 in GRADE_COLORS ? Number(row.level) - 1 : 0;
    view.m_name.text = row.name;
    view.m_grade_bg.url = image(`bb_1_${grade + 1}`);
    view.m_grade.text = ColorConst.addUBBColor(gradeNames()[grade]!, GRADE_COLORS[grade]!);
    view.m_icon_bg.url = image(row.jzbj);
    view.m_kind.url = image(KIND_ICONS[row.jzsx_x1_type()]);
    view.m_desc_title.text = gettext('描述');
    view.m_desc.m_des2.text = row.desc;
    this.showPicture(view.m_icon, row.getIconUrl_300());
  }

  private showFurniture(row: L_Item, record: BagItem | undefined): void {
    const block = this.view.m_furniture;
    const { traits, skill } = furnitureTraits(row, record, this.homeLevel);
    const shownSkill = row.isShowSkill() ? skill : undefined;
    block.m_title.text = gettext('家具特性');
    block.m_note.text = gettext('主战角色不匹配词条元素：属性加成[color=#FF0000]减半[/color]');
    this.traits.show(traits);
    // The list may still be scrolled from the building shown before.
    block.m_traits.scrollPane?.scrollTop();
    block.m_skill.visible = row.isShowSkill();
    block.m_skill_name.text = shownSkill?.name ?? '';
    block.m_skill_text.text = shownSkill?.text ?? '';
    this.explainOnTap(block.m_btn_explain, shownSkill?.explanation);
  }

  private showStatue(row: L_Item, record: BagItem | undefined): void {
    const block = this.view.m_statue;
    const character = row.get_roleskill_x1() ?? 0;
    // The role's skill text is cut at '|' into slots, and the row's second value picks one
    // counting from 1, so 2 takes slots[1]. The second part of that slot is the skill type, or 0
    // if there is none; the name and icon are those of the skill's level 1.
    const slots = toParts(LocalConfig.mRole.getRoleById(character)?.skill, '|');
    const [, skillType = 0] = toParts(slots[(row.get_roleskill_x2() ?? 0) - 1]);
    const skill = LocalConfig.mRole.getRoleSkillByTypeLevel(skillType, 1);
    block.m_title_bg.url = image('bb_4');
    block.m_title.text = gettext('技能强化');
    block.m_portrait.url = character ? images().markUrl_otherFolder('dixiacheng_fuben', `t${character}.png`) : '';
    block.m_skill_icon.url = skill ? images().markUrl_otherFolder('zdjn', `rk${skill.png}.png`) : '';
    block.m_skill_name.text = skill?.name ?? '';
    this.skills.show(statueSkills(row, record));
    block.m_skills.scrollPane?.scrollTop();
  }

  private drawTrait({ text, element, explanation }: TraitLine, line: ShownBy<typeof TRAIT>): void {
    line.m_txt.text = text;
    line.m_element.url = image(`sx${element}`);
    this.explainOnTap(line.m_txt, explanation);
  }

  private drawSkill({ name, text, chance = '', explanation }: SkillLine, line: ShownBy<typeof SKILL>): void {
    line.m_name.text = name;
    line.m_chance.text = chance;
    line.m_content.text = text;
    // The text has to be set first, because the line's height is taken from how tall the content
    // has become.
    line.height = line.m_content.y + line.m_content.textHeight;
    this.explainOnTap(line.m_content, explanation);
  }

  private explainOnTap(target: UIObject, explanation = ''): void {
    // Fields are drawn again for other buildings and after a level change, so the earlier handler
    // is removed first; otherwise one tap would open several tips. An empty explanation leaves the
    // field without a handler.
    this.eL.removeClicks(target);
    if (explanation) this.eL.addClick(target, () => SystemAlert.showTip(explanation));
  }
}
