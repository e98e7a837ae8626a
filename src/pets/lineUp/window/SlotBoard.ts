/*
 * Draws the three character, three pet and three skill slots of a line-up panel and reports clicks
 * on them by slot number, counted from 1. `reset` paints the fixed parts and empties the slots;
 * after that the three draw methods each take a slot map, find the holder of a slot and look up
 * its config row or pet record. Characters and pets then share `drawOccupant`, which compares the
 * new occupant with the one kept on the card.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { TouchInfo } from '@/engine/stage';
import type { UIButton } from '@/engine/ui';
import { holder, MAIN_SLOT, type Slots } from '@/ui/roster/slots';
import type { Scope } from '@/ui/windows/Scope';
import { portraitOf, skillIcon } from '../looks';
import { type HeroCard, heroCards, type LineUpPanel, type Pictures } from '../views';

/**
 * Handlers by kind of button. The two info kinds belong to the `m_n19` button inside a character
 * or pet card; skill slots have none.
 */
type SlotTaps = Record<
  'character' | 'pet' | 'skill' | 'characterInfo' | 'petInfo',
  (slot: number, button: UIButton) => void
>;

/**
 * Slots count from 1, so with `max_pet_num` at 2 the slots 1 and 2 are open and 3 is locked.
 */
export const isPetSlotOpen = (slot: number): boolean => slot <= GameService.myDetail.myDetail.max_pet_num;

/** The nine slots of the line-up window. A card keeps its occupant in `data` and plays its entry when that changes. */
export class SlotBoard {
  private readonly heroes: HeroCard[];
  private readonly pets: LineUpPanel['m_btn_21'][];
  private readonly skills: LineUpPanel['m_n34']['m_btn_31'][];

  constructor(
    private readonly panel: LineUpPanel,
    private readonly pictures: Pictures,
  ) {
    const { m_n34: skillGroup } = panel;
    this.heroes = heroCards(panel);
    this.pets = [panel.m_btn_21, panel.m_btn_22, panel.m_btn_23];
    this.skills = [skillGroup.m_btn_31, skillGroup.m_btn_32, skillGroup.m_btn_33];
  }

  /** Draws all slots bare: who holds them isn't known yet. */
  reset(frame?: string): void {
    const { pictures } = this;
    this.panel.m_n34.m_n0.url = pictures.getUIPng('hei');
    for (const [i, card] of this.heroes.entries()) {
      card.m_kuang1.url = pictures.getUIPng(frame ?? 'kuang1');
      card.m_title.text =
        i + 1 === MAIN_SLOT ? gettext('[color=#ff5b5b]主战[/color]') : gettext('[color=#e9cb54]随从[/color]');
    }
    for (const [i, card] of this.pets.entries()) {
      const { m_n5: placeholder, m_n16: lock } = card;
      card.m_kuang1.url = pictures.getUIPng(frame ?? 'kuang2');
      card.m_title.text = gettext('召唤兽', undefined, undefined, 'slot');
      // Uses `visible` here because the draw methods change only the placeholder's `alpha`: a
      // locked slot keeps its placeholder hidden however often it is redrawn.
      placeholder.visible = isPetSlotOpen(i + 1);
      lock.visible = !placeholder.visible;
      if (lock.visible) lock.url = pictures.getUIPng('suo');
    }
    for (const card of this.skills) card.m_kuang1.url = pictures.getUIPng('kuang3');
    // Drawing empty maps also sets `data` of the character and pet cards back to 0, so the next
    // real draw plays the entry of their occupants again.
    this.drawCharacters({});
    this.drawPets({});
    this.drawSkills({});
    // Has to follow the three draws, which set the alpha of an empty slot's placeholder to 1. The
    // plus signs stay hidden until the next draw.
    for (const { m_n5: plus } of [...this.heroes, ...this.pets, ...this.skills]) plus.alpha = 0;
  }

  listen(eL: Scope, taps: SlotTaps): void {
    const wire = (buttons: readonly UIButton[], kind: keyof SlotTaps) => {
      for (const [i, button] of buttons.entries()) {
        eL.addClick(button, (touch: TouchInfo) => {
          // An info button lies inside its card, which has a click handler of its own; without
          // this a tap on it would also count as a tap on the card.
          touch.stopPropagation();
          taps[kind](i + 1, button);
        });
      }
    };
    const infoButton = ({ m_n19 }: { m_n19: UIButton }) => m_n19;
    wire(this.heroes, 'character');
    wire(this.pets, 'pet');
    wire(this.skills, 'skill');
    wire(this.heroes.map(infoButton), 'characterInfo');
    wire(this.pets.map(infoButton), 'petInfo');
  }

  drawCharacters(slots: Slots): void {
    for (const [i, card] of this.heroes.entries()) {
      const id = holder(slots, i + 1);
      // An id without a config row is drawn like an empty slot.
      const row = id > 0 ? LocalConfig.mRole.getRoleById(id) : undefined;
      card.m_renwu1.url = row ? this.pictures.getUIPng(portraitOf(id)) : '';
      this.drawOccupant(card, card.m_n25, row && { id, name: row.name, element: row.att });
    }
  }

  drawPets(slots: Slots): void {
    for (const [i, card] of this.pets.entries()) {
      const pet = GameService.pet.getPetInfoByEntry(holder(slots, i + 1));
      const row = pet ? LocalConfig.mPet.getPetConfigById(pet.entry) : undefined;
      card.m_s1.url = pet ? this.pictures.getUIPng(`s${pet.entry}`) : '';
      // The occupant's id is the pet's uid, not its entry, so replacing a pet by another of the
      // same kind still plays the entry.
      this.drawOccupant(
        card,
        card.m_n20,
        pet && row ? { id: pet.uid, name: row.name, element: row.element } : undefined,
      );
    }
  }

  drawSkills(slots: Slots): void {
    // A redraw drops the highlight, so a caller that wants to keep it must call `markSkill` again
    // afterwards.
    this.markSkill(0);
    for (const [i, card] of this.skills.entries()) {
      const { m_n5: placeholder, m_renwu1: icon, m_n4: name } = card;
      const row = SkillManager.getInstance().getSkillById(holder(slots, i + 1));
      placeholder.alpha = row ? 0 : 1;
      icon.url = row ? skillIcon(this.pictures, row) : '';
      name.text = row?.name ?? '';
    }
  }

  /** Highlights the skill slot that is being edited; 0 none. */
  markSkill(slot: number): void {
    for (const [i, card] of this.skills.entries()) card.selected = i + 1 === slot;
  }

  private drawOccupant(
    card: HeroCard | LineUpPanel['m_btn_21'],
    mark: HeroCard['m_n25'],
    occupant: { id: number; name: string; element: number } | undefined,
  ): void {
    const { m_n5: placeholder, m_n11: plate, m_n19: info } = card;
    placeholder.alpha = occupant ? 0 : 1;
    plate.visible = info.visible = mark.visible = occupant !== undefined;
    plate.m_n4.text = occupant?.name ?? '';
    mark.url = occupant ? this.pictures.getUIPng(`j${occupant.element}`) : '';
    // Must come before `data` is overwritten. Redrawing occupant 5 over 5 plays nothing, 7 over 5
    // plays, and so does 5 after the slot was emptied to 0.
    if (occupant && card.data !== occupant.id) card.m_t0.play();
    card.data = occupant?.id ?? 0;
  }
}
