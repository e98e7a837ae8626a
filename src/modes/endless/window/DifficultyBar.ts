import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { EndlessView, Skin } from './views';

const ARROW_X = 101;
/** The transitions that unfold and fold the bar, by the highest unlocked difficulty. */
const MOVES = {
  2: ['m_t2', 'm_t2_2'],
  3: ['m_t3', 'm_t3_3'],
  4: ['m_t4', 'm_t4_4'],
  5: ['m_t6', 'm_t6_6'],
  6: ['m_t7', 'm_t7_7'],
} as const;

/** The shown difficulty's emblem, which unfolds into all that are unlocked. */
export class DifficultyBar extends ScreenPart {
  private readonly buttons;
  private nanduIndex = 1;
  private highestND = 1;
  private isOpen = false;
  private isUnfolding = false;

  /** `onTap` gets the difficulty, or null for the folded bar's emblem. */
  constructor(
    private readonly view: EndlessView,
    private readonly skin: Skin,
    private readonly onTap: (difficulty: number | null) => void,
  ) {
    super();
    this.buttons = [view.m_n29, view.m_n30, view.m_n31, view.m_n32, view.m_n44, view.m_n45];
    for (const [i, button] of this.buttons.entries()) button.m_n0.url = skin(`em${i + 1}`);
    this.showNandu();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    for (const [i, button] of this.buttons.entries()) eL.addClick(button, () => this.onTap(i + 1));
    eL.addClick(view.m_n27, () => this.onTap(null));
    eL.addClick(view.m_n34, this.showNanduBar);
  }

  show(difficulty: number, highest: number): void {
    // A move that ran on would drag the arrow away from the folded bar.
    for (const name of Object.values(MOVES).flat()) this.view[name].stop(false, false);
    this.nanduIndex = difficulty;
    this.highestND = highest;
    this.showNandu();
  }

  /** Folds the bar at once. */
  private showNandu(): void {
    const { m_n27: emblem, m_n34: arrow, m_n39: slider } = this.view;
    this.isOpen = this.isUnfolding = slider.visible = false;
    for (const button of this.buttons) button.visible = false;
    emblem.visible = true;
    emblem.m_n0.url = this.skin(`em${this.nanduIndex}`);
    arrow.visible = this.highestND > 1;
    arrow.x = ARROW_X + arrow.driftX;
    arrow.angle = 0;
  }

  private showNanduBar(): void {
    const moves = MOVES[this.highestND as keyof typeof MOVES];
    if (this.isUnfolding || !moves) return;
    const [unfold, fold] = moves;
    this.isUnfolding = this.view.m_n39.visible = true;
    if (this.isOpen) for (const button of this.buttons.slice(1)) button.visible = false;
    this.view[this.isOpen ? fold : unfold].play({ onEnd: () => (this.isOpen ? this.showNandu() : this.unfolded()) });
  }

  private unfolded(): void {
    for (const [i, button] of this.buttons.entries()) button.visible = i < this.highestND;
    this.view.m_n27.visible = this.isUnfolding = false;
    this.isOpen = true;
  }
}
