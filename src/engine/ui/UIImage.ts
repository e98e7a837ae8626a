/*
 * Shows one picture through an inner `Picture` that draws itself to the size of the object. The
 * picture comes either by address, through a `PictureFetch` whose callback shows the source, or as
 * a texture set directly. Size and fill changes, like a new picture, end in `redraw`, while the
 * tint goes straight to the view.
 */
import type { Texture } from 'pixi.js';
import type { FillMethod } from './fillShape';
import { Picture } from './Picture';
import { PictureFetch } from './PictureFetch';
import type { NodeDef } from './schema';
import { UIObject } from './UIObject';
import type { UIPackage } from './UIPackage';
import { colorText } from './UIText';

/** A picture of a package: stretched by its borders, tiled, tinted, or filled to a part. */
export class UIImage extends UIObject {
  readonly view = this.addChild(new Picture());
  private readonly fetch = new PictureFetch((source) => {
    this.view.show(source);
    this.redraw();
  });
  private tintColor = '#ffffff';

  constructor() {
    super();
    this.interactiveChildren = false;
  }

  get color(): string {
    return this.tintColor;
  }

  set color(value: string | number) {
    this.tintColor = colorText(value);
    this.view.tint = this.tintColor;
  }

  get texture(): Texture | null {
    return this.view.texture;
  }

  set texture(value: Texture | null) {
    // Frees the fetched picture first, since a texture given directly takes its place.
    this.fetch.free();
    this.view.show(value && { texture: value });
    this.redraw();
  }

  /** Address of the picture. */
  override get icon(): string {
    return this.fetch.address;
  }

  override set icon(value: string) {
    if (!this.disposed) this.fetch.load(value);
  }

  /** 0..1; needs a fill mode in the data or in `fillMethod`. */
  get fillAmount(): number {
    return this.view.fillAmount;
  }

  set fillAmount(value: number) {
    // An unchanged amount costs no redraw, so a progress bar may set it each frame.
    if (this.view.fillAmount === value) return;
    this.view.fillAmount = value;
    this.redraw();
  }

  get fillMethod(): FillMethod {
    return this.view.fillMethod;
  }

  set fillMethod(value: FillMethod) {
    this.view.fillMethod = value;
    this.redraw();
  }

  get fillClockwise(): boolean {
    return this.view.fillClockwise;
  }

  set fillClockwise(value: boolean) {
    this.view.fillClockwise = value;
    this.redraw();
  }

  override get isPicture(): boolean {
    return true;
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    const { src = '', color, flip, fill, fillAmount, fillClockwise } = node.image ?? {};
    const { view } = this;
    view.flipX = flip === 'x' || flip === 'both';
    view.flipY = flip === 'y' || flip === 'both';
    // The fill goes to the view directly, because the setters here would redraw after each value.
    view.fillMethod = fill ?? 'none';
    view.fillAmount = fillAmount ?? 1;
    view.fillClockwise = fillClockwise ?? true;
    // A missing or empty color keeps the tint as it is, white at first.
    if (color) this.color = color;
    this.icon = owner.resolve(src);
  }

  protected override get takesTouches(): boolean {
    return this.hasTouchListeners;
  }

  protected override sizeChanged(): void {
    this.redraw();
  }

  protected override disposing(): void {
    this.fetch.free();
    this.view.destroy({ children: true });
  }

  private redraw(): void {
    // The view is destroyed on disposal, so nothing may be drawn after it.
    if (!this.disposed) this.view.draw(this.width, this.height);
  }
}
