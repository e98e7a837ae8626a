/*
 * Draws the stages of a difficulty as ten picture buttons and reports taps on them. The
 * constructor pairs the buttons with their pictures in `stops`, and a position in that list is
 * also the position in the `states` given to `show`. `show` keeps those states and redraws from
 * them, while `select` only moves the selection effect. Locked and cleared marks have a key per
 * position, the selection a single key for the whole map.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { gettext } from '@/core/text/GetTextUtil';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { STAGES } from '../nodes';
import type { StageState } from '../progress';
import type { EndlessView, Skin } from './views';

type Offset = readonly [x: number, y: number];

interface Mark {
  id: number;
  cycle: number;
  scale: number;
  /** On the first nine buttons, and on the larger tenth. */
  offsets: readonly [Offset, Offset];
}

// biome-ignore format: a table
const MARKS = {
  selected: { id: 7194, cycle: 1000, scale: 20_000, offsets: [[-65, -70], [-13, -53]] },
  cleared: { id: 7195, cycle: 1500, scale: 10_000, offsets: [[-43, -32], [10, -15]] },
  locked: { id: 7196, cycle: 1500, scale: 10_000, offsets: [[-27, -29], [25, -10]] },
} as const satisfies Record<string, Mark>;
const PICTURE_PLACES = { stage: [22, 26], chest: [19, 22], tenth: [73, 41] } as const;
const TENTH = STAGES - 1;

/** The ten stages of one difficulty along their road. */
export class StageMap extends ScreenPart {
  private readonly stops;
  private states: readonly StageState[] = [];

  constructor(
    view: EndlessView,
    private readonly skin: Skin,
    private readonly onTap: (stage: StageState | undefined) => void,
  ) {
    super();
    const { m_n12, m_n13, m_n14, m_n15, m_n16, m_n17, m_n18, m_n19, m_n20, m_n21: last } = view;
    const small = [m_n12, m_n13, m_n14, m_n15, m_n16, m_n17, m_n18, m_n19, m_n20];
    for (const button of small) button.m_gdt.url = skin('gdt');
    last.m_gdt1.url = skin('gdt1');
    // The last button holds its picture under another name, so pairing them here spares the later
    // code a special case.
    this.stops = [...small.map((button) => ({ button, picture: button.m_g1 })), { button: last, picture: last.m_g10 }];
    for (const [i, { picture }] of this.stops.entries()) picture.url = skin(`g${i + 1}`);
  }

  override initEvent(): void {
    super.initEvent();
    // The state is looked up at the moment of the tap, so it is the latest one shown, or undefined
    // before the first `show`.
    for (const [i, { button }] of this.stops.entries()) this.eL.addClick(button, () => this.onTap(this.states[i]));
  }

  show(states: readonly StageState[]): void {
    this.states = states;
    for (const [i, { type, unlock, clear, gift }] of states.entries()) {
      const { button, picture } = this.stops[i]!;
      const hasChest = unlock && clear && !gift;
      // The larger button's place wins over the chest's: a chest on the last stage is still drawn
      // at 73, 41.
      const [x, y] = PICTURE_PLACES[i === TENTH ? 'tenth' : hasChest ? 'chest' : 'stage'];
      button.grayed = !unlock;
      button.m_caption.text = gettext('第{0}关', type);
      picture.url = this.skin(hasChest ? 'bx_1' : `g${i + 1}`);
      picture.setXY(x, y);
      if (unlock) this.eL.removeEffect(`endlessLocked${i}`);
      else this.mark(i, MARKS.locked, `endlessLocked${i}`);
      if (unlock && clear) this.mark(i, MARKS.cleared, `endlessCleared${i}`);
      else EffectManager.removeLoopEffect(`endlessCleared${i}`, true);
    }
  }

  select(stage: number): void {
    // Stages count from 1 and may run on through the difficulties: with ten stages, 10 gives index
    // 9 and 11 gives 0. A stage of 0 would give -1, which has no button.
    this.mark((stage - 1) % STAGES, MARKS.selected, 'endlessSelected');
  }

  private mark(index: number, { id, cycle, scale, offsets }: Mark, key: string): void {
    const [x, y] = offsets[index === TENTH ? 1 : 0];
    this.eL.loopEffect(this.stops[index]!.button, id, x, y, key, cycle, scale);
  }
}
