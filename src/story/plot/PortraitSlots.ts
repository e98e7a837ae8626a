import type { UIComponent } from '@/engine/ui';
import { entriesOf, isNumeric, partsOf } from './lineText';
import type { SlotView, StageView } from './views';

const SLOTS = ['a1', 'a2', 'a3', 'a4', 'a5'];
const WHITE = 0xffffff;

/** The columns that say where a line's pictures stand. */
export interface Placement {
  coordinate: string;
  state: string | number;
  turn: string | number;
}

/** The five places of a plot window in which the speakers stand. */
export class PortraitSlots {
  /** Picture names by slot. */
  private readonly shown = new Map<string, string>();

  constructor(
    private readonly view: StageView,
    private readonly addressOf: (file: string) => string,
    private readonly play: (owner: UIComponent, transition: string) => void,
  ) {}

  /** A slot that keeps its picture is left alone. Returns the names of the slots that the window lacks. */
  show(pictureCell: string, { coordinate, state, turn }: Placement): string[] {
    const pictures = partsOf(pictureCell);
    const places = entriesOf(coordinate);
    // Not through `partsOf`: in this column 0 is a value.
    const states = String(state ?? '').split('|');
    const turns = partsOf(turn);
    for (const name of SLOTS) {
      if (!places.some(([slot], i) => slot === name && pictures[i] === this.shown.get(name))) this.empty(name);
    }
    const missing: string[] = [];
    for (const [i, [name = '', entrance = '']] of places.entries()) {
      if (!SLOTS.includes(name)) {
        missing.push(name);
        continue;
      }
      const slot = this.slot(name);
      const picture = pictures[i] ?? '';
      if (this.shown.get(name) !== picture) {
        this.put(name, picture);
        if (picture) this.play(this.view, entrance);
      }
      slot.scale.x = turns[i] === '1' ? -1 : 1;
      if (!states[i]) continue;
      light(slot);
      if (!isNumeric(states[i])) this.play(slot, states[i]);
    }
    return missing;
  }

  put(name: string, picture: string): void {
    const slot = this.slot(name);
    this.shown.set(name, picture);
    slot.visible = true;
    slot.m_n0.url = picture && this.addressOf(`${picture}.png`);
    light(slot);
  }

  clear(): void {
    for (const name of SLOTS) this.empty(name);
  }

  private empty(name: string): void {
    const slot = this.slot(name);
    this.shown.delete(name);
    slot.visible = false;
    slot.m_n0.url = '';
  }

  private slot(name: string): SlotView {
    return this.view.getChild<SlotView>(name)!;
  }
}

function light({ m_n0: image }: SlotView): void {
  image.alpha = 1;
  image.color = WHITE;
}
