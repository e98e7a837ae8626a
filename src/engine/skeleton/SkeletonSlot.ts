import type { Container } from 'pixi.js';
import type { ArmatureSlot } from './ArmatureSlot';

/** What a slot shows; can be taken out, and be given any display or one of another skeleton. */
export class SkeletonSlot {
  constructor(
    /** The runtime's slot. */
    readonly raw: ArmatureSlot,
  ) {}

  get name(): string {
    return this.raw.name ?? '';
  }

  get display(): Container | null {
    return this.raw.slotData ? this.raw.display : null;
  }

  /** Stays, whichever of its pictures an animation asks for. */
  set display(value: Container | null) {
    const { raw } = this;
    if (!raw.slotData) return;
    const list = raw.displayList;
    if (list.length) raw.displayList = list.map(() => value);
    else if (value) raw.display = value;
    raw.update(-1);
  }

  get visible(): boolean {
    return this.raw.visible;
  }

  set visible(value: boolean) {
    if (this.raw.slotData) this.raw.visible = value;
  }
}
