/*
 * Runs what the two workshop pages have in common, on a view that belongs to their window. The
 * constructor sets the parts that depend on the page kind; `initEvent` starts the figure, the
 * effects and the entry, and calls `update`, which the pages build on `drawPotion`. When the
 * events stop, `exit` ends the transitions and releases the figure.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { TouchInfo } from '@/engine/stage';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { type Slot, type SlotEffect, slotsOf, type WorkshopView } from './potionSlots';
import { TipPool } from './TipPool';

const NO_ACTION = '0';
const FIGURE_Y = 270;
const CYCLES = { available: 1500, on: 1200 };

/** What a page needs of its window. */
export interface Workshop {
  getUIPng(name: string): string;
  /** Destroys the window. */
  leave(): void;
}

interface PageKind {
  figure: 'longgu1' | 'longgu2';
  figureX: number;
  tips: string;
  hasCard: boolean;
}

/** What both pages of the workshop share: the potions, the figure with her tips, and the entry. */
export abstract class GongFangBase extends ScreenPart {
  protected readonly amgfConfig = LocalConfig.mGongFang.getAmgfById();
  protected readonly slots: readonly Slot[];
  private readonly figure: ModelHolder;
  private readonly tips: TipPool;
  private playingAnim = false;

  constructor(
    protected readonly mWin: Workshop,
    protected readonly mComp: WorkshopView,
    private readonly kind: PageKind,
  ) {
    super();
    const { hasCard } = kind;
    this.slots = slotsOf(mComp);
    this.figure = new ModelHolder(mComp.m_n36);
    this.tips = new TipPool(LocalConfig.mGongFang.getTip(kind.tips));
    // Both pages work on the same view, so each flag is set for either kind, and a page built
    // later corrects what the earlier one left. A page's kind never changes, which is why `update`
    // need not repeat this.
    for (const { id, count, countdown, button, description, cardMark } of this.slots) {
      description.text = LocalConfig.mGongFang.getAmgfbById(id)?.explain ?? '';
      count.visible = button.visible = !hasCard;
      countdown.visible = false;
      cardMark.visible = hasCard;
    }
    mComp.m_n14.visible = hasCard;
    mComp.m_n5.m_n2.visible = !hasCard;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n38: cauldron, m_n36: stand, m_t0: idleLoop, m_t2: entry } = this.mComp;
    // The setting holds model, idle action and tap action, parted by '|': 'a|b|c' shows model a,
    // idling with b, and leaves c to `clickRole`. Without a model no figure is shown.
    const [model, idle = 'idle'] = toParts(this.amgfConfig?.[this.kind.figure], '|');
    this.eL.loopEffect(cauldron, 7216, 0, 21, 'GFB7216', CYCLES.available);
    this.eL.addClick(stand, this.clickRole);
    this.eL.atStop(this.exit);
    if (model) this.figure.show(model, { x: this.kind.figureX, y: FIGURE_Y, idle });
    idleLoop.play({ times: 0 });
    // Must be set before the `update` below, so that the first drawing brings the icons alone; the
    // end callback clears it and draws again.
    this.playingAnim = true;
    entry.play({
      onEnd: () => {
        this.playingAnim = false;
        this.update();
      },
    });
    this.update();
  }

  /** Draws the potions from the record. */
  abstract update(): void;

  /** The effects wait for the end of the entry, while the potions are still moving. */
  protected drawPotion(slot: Slot, look: 'empty' | 'available' | 'on'): void {
    const { id, icon } = slot;
    icon.url = this.mWin.getUIPng(look === 'empty' ? `btn_y${id}_${id}` : `btn_y${id}`);
    // Both effects of this potion go first, since its look may have changed from one to the other.
    // The names carry the effect's id, so the other potions keep theirs.
    for (const [effect] of [slot.available, slot.on]) this.eL.removeEffect(`GFW${effect}`);
    if (look === 'empty' || this.playingAnim) return;
    const [effect, left, up]: SlotEffect = slot[look];
    const { m_n39: area } = this.mComp;
    // The area's own position is subtracted because the effect is placed inside it: an icon at x
    // 300, a left offset of 102 and an area at 0 give x 198.
    const [x, y] = [icon.x - left - area.x, icon.y - up - area.y];
    this.eL.loopEffect(area, effect, x, y, `GFW${effect}`, CYCLES[look]);
  }

  protected updateTip(): void {
    this.playTipAnim(this.tips.randomOne());
  }

  protected playTipAnim(text: string): void {
    this.mComp.m_n5.m_n1.text = text;
    this.mComp.m_t1.play();
  }

  private clickRole(touch: TouchInfo): void {
    touch.stopPropagation();
    // A tap while the figure is acting changes neither the action nor the tip.
    if (this.figure.isActing) return;
    const [, , action = NO_ACTION] = toParts(this.amgfConfig?.[this.kind.figure], '|');
    if (action !== NO_ACTION) this.figure.playOnce(action);
    this.updateTip();
  }

  private exit(): void {
    const { m_t0, m_t1, m_t2 } = this.mComp;
    for (const transition of [m_t0, m_t1, m_t2]) transition.stop(true, false);
    this.figure.release();
  }
}
