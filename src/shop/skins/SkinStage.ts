/*
 * Shows a skin in motion on three areas handed in by the page, and answers touches on the portrait
 * and the figure. Model holders for background layers are created on demand, kept by name and
 * hidden while another skin is shown, so returning to a skin reuses them. When the events stop,
 * the portrait and the models are released together.
 */
import type { SkinRow } from '@/config/tables/SkinConfig';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { random } from '@/engine/random';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent } from '@/engine/ui';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { ScreenPart } from '@/ui/windows/ScreenPart';

const MODEST_CHANNEL = 'code_korvanil_yh';
const BACKGROUND = { x: 659, y: 623, scale: 0.4 };
const PORTRAIT = [654, 623, 0.4] as const;
const FIGURE = { x: 80, y: 120 };

/** What moves in the skin shop: the animated background, the portrait and the small figure. */
export class SkinStage extends ScreenPart {
  /**
   * Keyed by background name and layer number, such as bg_2 for layer 2 of a background called bg.
   */
  private readonly layers = new Map<string, ModelHolder>();
  private readonly portrait: LihuiItem;
  private readonly figure: ModelHolder;

  constructor(private readonly areas: Record<'background' | 'portrait' | 'figure', UIComponent>) {
    super();
    this.portrait = new LihuiItem(areas.portrait);
    this.figure = new ModelHolder(areas.figure);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.areas.portrait, (touch: TouchInfo) =>
      this.portrait.touchLihuiPlayAction(touch.stageX, touch.stageY),
    );
    this.eL.addClick(this.areas.figure, this.mvClickEvent);
    this.eL.atStop(this.release);
  }

  show({ beijing, bjlgnum, lihui, lihui_hexie, lgnum, pfdh }: SkinRow): void {
    for (const layer of this.layers.values()) layer.visible = false;
    // Counts down, so three layers are set up as 3, 2, 1. Without a background, or with a count
    // that is no number, the loop does not run and the area stays hidden.
    for (let i = beijing ? Number(bjlgnum) : 0; i > 0; i--) {
      const style = `${beijing}_${i}`;
      if (!this.layers.has(style)) this.layers.set(style, new ModelHolder(this.areas.background));
      this.layers.get(style)!.show(style, BACKGROUND);
    }
    const portrait = String((PlatFromConst.CURRENT_PLATFORM === MODEST_CHANNEL && lihui_hexie) || lihui);
    // Skins may share a portrait; one that is already loaded is not loaded again.
    if (portrait !== this.portrait.getLgid_load()) this.portrait.preload(portrait, lgnum, ...PORTRAIT);
    if (pfdh) this.figure.show(pfdh, FIGURE);
  }

  private mvClickEvent(): void {
    // A tap during a running action is ignored, so actions do not cut each other short; otherwise
    // either action has an even chance.
    if (!this.figure.isActing) this.figure.playOnce(random() < 0.5 ? 'win' : 'idle2');
  }

  private release(): void {
    this.portrait.recly();
    for (const model of [this.figure, ...this.layers.values()]) model.release();
    // show() reuses any holder it finds in the map, so released ones must leave it.
    this.layers.clear();
  }
}
