/*
 * Lets the player choose the adventure skill for a slot. setData lists the unlocked skills by
 * their slot position and preselects one; drawChosen then redraws the list and fills the details.
 * Levels come from the battle service and decide both which skills are listed and which effect
 * text is shown.
 */
import { SkillManager } from '@/battle/SkillManager';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { SlotPicker } from '@/ui/roster/SlotPicker';
import { FREE, type Slots, slotOf } from '@/ui/roster/slots';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { skillIcon } from '../looks';
import { reportSkillPick } from '../onceGuide';
import { PACKAGE } from '../views';

const VIEW = view(PACKAGE, 'jineng');
const CELL = view(PACKAGE, 'skillCell');

type Skill = ReturnType<SkillManager['getSkillArr']>[number];

/**
 * Levels are keyed from 1 in the order of the skill array, so the skill at index 0 reads key 1. A
 * missing level becomes NaN and fails the test. Without level data a tip appears and the player's
 * own level decides instead.
 */
function unlockedSkills(): Skill[] {
  const skills = SkillManager.getInstance();
  const levels = GameService.battle._skillList?.list;
  if (levels) return skills.getSkillArr().filter((_, i) => Number(levels[i + 1]) >= 1);
  projUtils.showTip(gettext('12355数据异常'));
  return skills.getSkilArrByLevel(GameService.myDetail.myDetail.level);
}

/**
 * Level 3 reads the field effect3. Level 1, an unknown level or an empty field falls back to the
 * basic text.
 */
function effectOf(skill: Skill): string {
  const level = Number(GameService.battle._skillList?.list?.[skill.id]);
  return (level > 1 && (Reflect.get(skill, `effect${level}`) as string | undefined)) || skill.effect;
}

/** Chooses the adventure skill of a slot. */
export class SelectSkillTc extends SlotPicker<ShownBy<typeof VIEW>, Skill> {
  /**
   * Must stay above confirmButton and cells, whose initialisers read it.
   */
  private readonly panel = this._viewComp.m_n0;
  protected readonly confirmButton = this.panel.m_n5;
  private readonly cells = new BoundList<Skill, ShownBy<typeof CELL>>(this.panel.m_n3, CELL, this, {
    draw: this.rendererItem,
    tap: this.setSelectItem,
  });

  constructor() {
    super(VIEW, 'skill');
    this.cells.list.setVirtual();
    this.closeBy(this._viewComp.m_n1, this.panel.m_btn_close);
  }

  setData(slot: number, slots: Slots | null, preset = 0): void {
    this.begin(slot, slots, preset);
    const position = ({ id }: Skill) => slotOf(this.xuanzeObj, id);
    // Skills with the same position keep their order, as the sort is stable.
    this.cells.items = unlockedSkills().sort((a, b) => position(a) - position(b));
    this.preselect(this.cells.items);
    this.cells.list.scrollToView(0);
  }

  override stopEvent(): void {
    super.stopEvent();
    // The guide hears of the pick only if the picker was showing and wasn't filling a preset; it
    // gets the slot and the number of entries in the slots.
    if (this.isShowing && this.preset_flag === 0)
      reportSkillPick(this._selectIndex, Object.keys(this.xuanzeObj).length);
  }

  protected drawChosen(): void {
    const { chosen, panel } = this;
    // The cells are redrawn as well, because the mark of the chosen skill is set in rendererItem.
    this.cells.show();
    panel.m_details.visible = chosen !== undefined;
    if (!chosen) return;
    panel.m_picture.url = skillIcon(this, chosen);
    panel.m_txt_name.text = chosen.name;
    panel.m_txt_energy.text = String(chosen.energy);
    // The configuration holds milliseconds: 8000 is shown as 8 seconds.
    panel.m_txt_cd.text = gettext('{0}秒', chosen.cd / 1000);
    panel.m_txt_effect.text = effectOf(chosen);
  }

  private rendererItem(skill: Skill, cell: ShownBy<typeof CELL>): void {
    const { m_n4: name, m_renwu1: icon, m_n10: slotMark } = cell;
    name.text = skill.name;
    icon.url = skillIcon(this, skill);
    cell.m_kuang1.url = this.getUIPng('kuang3');
    slotMark.visible = slotOf(this.xuanzeObj, skill.id) !== FREE;
    // Compares the objects themselves, so `chosen` has to come from the listed items.
    cell.m_chosen.visible = skill === this.chosen;
  }
}
