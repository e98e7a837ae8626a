/*
 * Keeps the uids of two chosen pets and draws their slots for a subclass that acts on the pair. A
 * tap opens the picker for that slot, and the choice arrives through the `PET_ZHIHUAN` event in
 * `selectZhihuan`. Pets are looked up by uid on each use, so one that has gone since shows as an
 * empty slot.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent, UIObject } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { ViewSource } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPage } from '../window/PetPage';
import { type PairSlot, type PetPick, PetPicker, type PetSelected } from './PetPicker';

const SLOTS = [1, 2] as const;

type PairView = UIComponent & Record<`m_${'btn_add' | 'june' | 'chongwu'}${PairSlot}`, UIObject>;

/** A tab that sends one request about two chosen pets. */
export abstract class PairPage<V extends PairView> extends PetPage<V> {
  /**
   * 0 marks a slot without a choice.
   */
  private readonly uids: Record<PairSlot, number> = { 1: 0, 2: 0 };
  private picker: PetPicker | null = null;

  constructor(
    source: ViewSource<V>,
    private readonly pickerView: typeof PetSelected,
  ) {
    super(source);
  }

  override initEvent(): void {
    super.initEvent();
    for (const slot of SLOTS) this.eL.addClick(this.view[`m_btn_add${slot}`], () => this.pick(slot));
    this.eL.addServicCommand(Cmd[1913], this.redraw, GameService.pet);
    this.eL.addNotifyEvent(GEvent.PET_ZHIHUAN, this.selectZhihuan);
    this.redraw();
  }

  selectZhihuan({ index, uid }: PetPick): void {
    this.uids[index] = uid;
    this.redraw();
  }

  /** The uids of both pets; null after a tip when a slot is empty or its pet is gone. */
  protected pair(): [number, number] | null {
    // Returns the uids in slot order, 1 before 2. A subclass should send its request only when the
    // result isn't null.
    if (SLOTS.every((slot) => this.petOf(slot))) return [this.uids[1], this.uids[2]];
    SystemAlert.showTip(gettext('请先选择两只召唤兽'));
    return null;
  }

  /**
   * Called for both slots on each redraw, first from within `initEvent`. With null it has to clear
   * what an earlier pet left behind.
   */
  protected abstract drawSlot(slot: PairSlot, pet: PetRecord | null): void;

  private petOf(slot: PairSlot): PetRecord | null {
    return GameService.pet.getPetInfoByEntry(this.uids[slot]) ?? null;
  }

  private redraw(): void {
    for (const slot of SLOTS) {
      const pet = this.petOf(slot);
      this.view[`m_june${slot}`].icon = this.picture('june');
      this.view[`m_chongwu${slot}`].icon = this.picture(pet ? `icon_${pet.entry}` : 'chongwu');
      this.drawSlot(slot, pet);
    }
  }

  private pick(index: PairSlot): void {
    // One picker is made on the first tap and serves both slots, so it must be told the slot
    // before each opening.
    this.picker ??= this.own(new PetPicker(this.pickerView));
    this.picker.setData({ index });
    this.picker.open();
  }
}
