/*
 * Puts one skin on show: two layers of animated pieces, the portrait between them and a small
 * model. The pieces are held by key and reused from skin to skin, while the portrait enters
 * through a callback given to its loader. Its resting place is worked out from the authored
 * position and the present drift, so a slide ends correctly when the screen size has changed.
 * Stopping the part releases everything and forgets the skin.
 */
import type { SkinRow } from '@/config/tables/SkinConfig';
import { random } from '@/engine/random';
import type { TouchInfo } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import type { UIComponent } from '@/engine/ui';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { slideIn } from '../window/characterViews';

const SLIDE = 220;
const SCENERY = { x: 694, y: 670, scale: 0.55, unarmed: true };
const SMALL_MODEL = { x: 80, y: 195, unarmed: true };

type Areas = Record<'background' | 'portrait' | 'foreground' | 'model', UIComponent>;

/** The selected skin in large: its portrait between two animated layers, and its small model. */
export class SkinStage extends ScreenPart {
  private readonly portrait: LihuiItem;
  private readonly model: ModelHolder;
  /**
   * Keyed by layer and piece number, such as `background_2`, so the next skin takes over the same
   * holders.
   */
  private readonly scenery = new Map<string, ModelHolder>();
  /** Where the portrait was authored; a longer screen has moved it from there. */
  private readonly authoredX: number;
  /**
   * Lets show skip a repeated call for the same row; null after release, so that the same skin is
   * drawn again next time.
   */
  private shown: SkinRow | null = null;

  constructor(private readonly areas: Areas) {
    super();
    this.portrait = new LihuiItem(areas.portrait);
    this.model = new ModelHolder(areas.model);
    const { portrait } = areas;
    // With x at 300 and a drift of 40 the authored place is 260; if the drift later becomes 60,
    // homeX gives 320.
    this.authoredX = portrait.x - portrait.driftX;
    // It begins left of the page, where the window has its tabs.
    portrait.hitArea = { contains: (x) => portrait.x + x >= 0 };
  }

  private get homeX(): number {
    return this.authoredX + this.areas.portrait.driftX;
  }

  override initEvent(): void {
    super.initEvent();
    const { portrait, model } = this.areas;
    this.eL.addClick(portrait, ({ stageX, stageY }: TouchInfo) => this.portrait.touchLihuiPlayAction(stageX, stageY));
    // Taps are ignored while an action runs; otherwise either action is equally likely.
    this.eL.addClick(model, () => this.model.isActing || this.model.playOnce(random() < 0.5 ? 'win' : 'idle2'));
    this.eL.atStop(this.release);
  }

  /** `side` is where the portrait slides in from: -1 left, 1 right, 0 not at all. */
  show(skin: SkinRow, side: number): void {
    if (skin === this.shown) return;
    this.shown = skin;
    // The next skin may have fewer pieces: going from three to two would otherwise leave the third
    // on screen.
    for (const piece of this.scenery.values()) piece.visible = false;
    this.showLayer('background', skin.beijing, skin.bjlgnum);
    this.showLayer('foreground', skin.bgtexiao, skin.qjlgnum);
    this.portrait.recly();
    if (skin.lihui && skin.lgnum)
      this.portrait.preload(skin.lihui, skin.lgnum, 659, 670, 0.55, this.enter, this, [side]);
    if (skin.pfdh) this.model.show(skin.pfdh, SMALL_MODEL);
  }

  private showLayer(layer: 'background' | 'foreground', style: number | string, pieces: number): void {
    if (!style) return;
    // A count of 2 shows `style_2` and then `style_1`; zero or a value that is no number shows
    // nothing.
    for (let number = Number(pieces); number > 0; number--) {
      const key = `${layer}_${number}`;
      const piece = this.scenery.get(key) ?? new ModelHolder(this.areas[layer]);
      this.scenery.set(key, piece);
      piece.show(`${style}_${number}`, SCENERY);
    }
  }

  private enter(side: number): void {
    const { portrait: area } = this.areas;
    // Side -1 gives an offset of -220 and side 1 one of 220.
    if (side) {
      slideIn(area, this.homeX, side * SLIDE);
      return;
    }
    // A slide still running would overwrite the position and alpha set below.
    Tween.removeTweens(area);
    area.x = this.homeX;
    area.alpha = 1;
  }

  private release(): void {
    // Ends a slide halfway and puts the area back home, ready for the next showing.
    this.enter(0);
    this.portrait.recly();
    for (const holder of [this.model, ...this.scenery.values()]) holder.release();
    // Released holders must not be picked up again by showLayer.
    this.scenery.clear();
    this.shown = null;
  }
}
