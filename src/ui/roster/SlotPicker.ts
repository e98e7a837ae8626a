import { GEvent } from '@/core/events/GEvent';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIButton, UIComponent } from '@/engine/ui';
import { playPopup } from '../loader/HeldWindows';
import type { ViewSource } from '../windows/createView';
import { PopUpWin } from '../windows/PopUpWin';
import { type Choice, choiceOf, choose, preselect, SlotKind, type Slots } from './slots';

/** The UI package and the skins of the line-up. A module that opens a picker binds it too. */
export const PACKAGE = 'kaizhanxitong';

const KEY_WORD: Readonly<Record<Choice, () => string>> = {
  putOn: () => gettext('上阵'),
  takeOff: () => gettext('下阵'),
  replace: () => gettext('替换'),
};

/** The event for line-ups, and the one for presets. */
const ANSWERS = {
  character: [GEvent.SELECTED_CHARACTER, GEvent.SELECTED_PRESET_CHARACTER],
  pet: [GEvent.SELECTED_PET, GEvent.SELECTED_PRESET_PET],
  skill: [GEvent.SELECTED_SKILL, GEvent.SELECTED_PRESET_SKILL],
} as const;

type PresetSlots = [slots: Slots, preset: number, kind: number];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    SELECTED_CHARACTER: [slots: Slots];
    SELECTED_PET: [slots: Slots];
    SELECTED_SKILL: [slots: Slots];
    SELECTED_PRESET_CHARACTER: PresetSlots;
    SELECTED_PRESET_PET: PresetSlots;
    SELECTED_PRESET_SKILL: PresetSlots;
  }
}

/** A pop-up that chooses the holder of one slot and answers with the whole new slot map. */
export abstract class SlotPicker<V extends UIComponent, T extends { id: number }> extends PopUpWin<V> {
  protected xuanzeObj: Slots = {};
  /** The slot that is edited. */
  protected _selectIndex = 0;
  /** The id of the preset that is edited; 0 for a line-up. */
  protected preset_flag = 0;
  protected chosen: T | undefined;
  protected abstract readonly confirmButton: UIButton;

  constructor(
    viewClass: ViewSource<V>,
    private readonly kind: keyof typeof SlotKind,
  ) {
    super(viewClass);
    this.packageName = PACKAGE;
  }

  /** What confirming would do. */
  protected get choice(): Choice {
    return this.chosen ? choiceOf(this.xuanzeObj, this._selectIndex, this.chosen.id) : 'putOn';
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.confirmButton, this.confirm);
  }

  /** Draws the list and the details for `chosen`. */
  protected abstract drawChosen(): void;

  protected begin(slot: number, slots: Slots | null | undefined, preset: number): void {
    this._selectIndex = slot;
    this.xuanzeObj = { ...slots };
    this.preset_flag = preset;
    this.resetWin();
    playPopup();
  }

  protected preselect(candidates: readonly T[]): void {
    this.setSelectItem(preselect(candidates, this.xuanzeObj, this._selectIndex));
  }

  protected setSelectItem(candidate: T | undefined): void {
    this.chosen = candidate;
    this.confirmButton.text = KEY_WORD[this.choice]();
    this.drawChosen();
  }

  protected confirm(): void {
    if (this.chosen) {
      this.dealInfo(this.chosen.id);
      this.answer();
    }
    this.close();
  }

  protected dealInfo(id: number): void {
    this.xuanzeObj = choose(this.xuanzeObj, this._selectIndex, id);
  }

  protected answer(): void {
    const [toLineUp, toPreset] = ANSWERS[this.kind];
    if (this.preset_flag > 0) GEvent.event.notifyEvent(toPreset, this.xuanzeObj, this.preset_flag, SlotKind[this.kind]);
    else GEvent.event.notifyEvent(toLineUp, this.xuanzeObj);
  }
}
