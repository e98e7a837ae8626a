/*
 * Draws the five places of a map page and reports taps on them. A call of show looks up the stage
 * of each place by difficulty, page and index, and draw stores that row in the slot's data, where
 * the tap handlers find it. While a slot has no data, a tap on it does nothing.
 */
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { StageRow } from '../data/rows';
import type { StageLooks, StageProfile } from '../profiles';

type MapView = ShownBy<StageLooks['map']>;
type Slot = MapView['m_slot1'];

/** The five places of the map, each with a stage. */
export class StageSlots extends ScreenPart {
  readonly slots: readonly Slot[];

  constructor(
    view: MapView,
    private readonly event: StageProfile,
    private readonly skin: (name: string) => string,
    private readonly select: (stage: StageRow) => void,
  ) {
    super();
    this.slots = [view.m_slot1, view.m_slot2, view.m_slot3, view.m_slot4, view.m_slot5];
  }

  override initEvent(): void {
    super.initEvent();
    for (const slot of this.slots) {
      // The row is read at the tap and not when the handler is added, so turning pages needs no
      // new handlers.
      this.eL.addClick(slot, () => slot.data && this.select(slot.data as StageRow));
    }
  }

  /** Shows a page of a difficulty; a place without a stage stays as it is. */
  show(nandu: number, page: number, selected: number, isOpen: (id: number) => boolean): void {
    for (const [i, slot] of this.slots.entries()) {
      // The table counts the places from 0, the pictures from 1: the third place asks with 2 and
      // is drawn as 3.
      const stage = this.event.tables().get_stage_zhandou_First2Fifth(nandu, page, i);
      if (stage) this.draw(slot, i + 1, stage, Number(stage.id) === selected, isOpen(stage.id));
    }
  }

  private draw(slot: Slot, place: number, stage: StageRow, isSelected: boolean, isOpen: boolean): void {
    const { event, skin } = this;
    slot.data = stage;
    slot.m_number.text = String(stage.guanqia);
    slot.m_name.text = stage.name;
    // The third place takes the picture dxz3 while its stage is open and dxh3 while it is not.
    slot.m_picture.url = skin(`${isOpen ? 'dxz' : 'dxh'}${place}`);
    slot.m_frame.url = skin(`dxx${place}`);
    slot.m_frame.visible = slot.m_marker.visible = isSelected;
    slot.m_h1.url = skin('h1');
    slot.m_h2.url = skin('h2');
    // The condition names the stage with the id before this one. An open stage, or one without
    // such a row, shows neither the condition nor its cover.
    const before = isOpen ? undefined : event.tables().stage_zhandou[stage.id - 1];
    const cover: UIComponent[] | Slot['m_h1'][] = [slot.m_h1, slot.m_h2];
    for (const piece of cover) piece.visible = before !== undefined;
    slot.m_condition.visible = before !== undefined;
    if (before) slot.m_condition.text = gettext('{0}[color=#fffe88]2星[/color]通关后解锁', before.name);
    const stars = event.data().checkState_starNum_by_id(stage.id) ?? 0;
    // With 2 stars the indexes 0 and 1 are lit and 2 stays dark; a stage without a count has none.
    for (const [i, star] of [slot.m_star1, slot.m_star2, slot.m_star3].entries()) star.visible = i < stars;
  }
}
