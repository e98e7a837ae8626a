/*
 * Draws a pet's book skills into four fixed slots and explains the tapped one. `show` stores the
 * skill ids and paints the slots from them; a later tap looks up the same array by slot position.
 * An empty slot answers with a hint instead of a popup.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIObject } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { PetRecord } from '../petMessages';
import { bookSkillsOf } from '../window/petRules';
import type { Picture } from '../window/petViews';
import { PetSkillExplain2_TIp } from './PetSkillExplain2_TIp';

/** `m_n2` marks an empty slot, `m_n3` is the skill's name. */
type Slot = UIObject & { m_n2: UIObject; m_n3: UIObject };

/** The four skills that a pet has learned from books; a tap explains one. */
export class BookSlots extends ScreenPart {
  private readonly slots: readonly Slot[];
  private book_skArr: readonly number[] = [];
  private tip: PetSkillExplain2_TIp | null = null;

  constructor(
    view: Record<`m_skillion_${1 | 2 | 3 | 4}`, Slot>,
    private readonly picture: Picture,
  ) {
    super();
    this.slots = [view.m_skillion_1, view.m_skillion_2, view.m_skillion_3, view.m_skillion_4];
  }

  override initEvent(): void {
    super.initEvent();
    // The id is read at the time of the tap, not when the handler is bound, because `show`
    // replaces the array for each pet.
    for (const [i, slot] of this.slots.entries()) this.eL.addClick(slot, () => this.explain(this.book_skArr[i]));
  }

  show(pet: PetRecord | null): void {
    this.book_skArr = bookSkillsOf(pet);
    for (const [i, slot] of this.slots.entries()) {
      // Positions past the end of the array look up id 0. A slot whose lookup finds no skill gets
      // the empty marker and a blank name.
      const skill = LocalConfig.mPet.getSkillById2(this.book_skArr[i] ?? 0);
      slot.icon = this.picture(skill?.skill_icon ?? '');
      slot.m_n2.visible = !skill;
      slot.m_n3.text = skill?.name ?? '';
    }
  }

  destroy(): void {
    // The popup exists only once a learned skill has been tapped.
    this.tip?.destroy();
  }

  private explain(id: number | undefined): void {
    // Covers both undefined, for a position without an id, and 0.
    if (!id) {
      SystemAlert.showTip(gettext('使用技能书可学习技能'));
      return;
    }
    this.tip ??= new PetSkillExplain2_TIp();
    this.tip.setData(id);
    this.tip.open();
  }
}
