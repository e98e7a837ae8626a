/*
 * Shows one thing at an address: a movie or component built from a package, or else a picture that
 * is fetched and may arrive later. Setting the address drops the former object and takes one of
 * these two paths; both end in laying out what is shown, then telling the listener. The layout
 * reads the fit, the alignment and the loader's size, so a change to any of these runs it again. A
 * texture can also be set directly, which bypasses address and listener.
 */
import type { Container, Texture } from 'pixi.js';
import type { Callback } from '../events';
import { PLACE } from './align';
import type { FillMethod } from './fillShape';
import { Picture, type PictureSource } from './Picture';
import { loadPicture, PictureFetch, type PictureLoad } from './PictureFetch';
import type { Align, LoaderOptions, NodeDef, VAlign } from './schema';
import { UIMovie } from './UIMovie';
import { UIObject } from './UIObject';
import { UIPackage } from './UIPackage';
import { colorText } from './UIText';

export type { PictureLoad } from './PictureFetch';

/**
 * In a row the former picture goes at once, since it would stand beside the new name. Elsewhere it stays until the next
 * one arrives, so that nothing flashes.
 */
function isInRow(loader: Container): boolean {
  // The walk starts at the loader itself, so one that is a row counts too, and plain containers on
  // the way up are passed over.
  for (let node: Container | null = loader; node; node = node.parent) {
    if (node instanceof UIObject && node.isRow) return true;
  }
  return false;
}

/** Shows a picture by resource address, or a picture, movie or component by `ui://package/item`. */
export class UILoader extends UIObject {
  /** The class that packages build their loaders with. */
  static type: new () => UILoader;
  private readonly view = this.addChild(new Picture());
  /**
   * The first function receives the picture, or null on failure. The second looks `loadExternal`
   * up on each call, so an override in a subclass takes effect.
   */
  private readonly fetch = new PictureFetch(
    (source) => this.arrived(source),
    (address, done) => this.loadExternal(address, done),
  );
  private address = '';
  /** A movie or component in place of a picture. */
  private object: UIObject | null = null;
  private fitting: NonNullable<LoaderOptions['fit']> = 'scale';
  private alignment: Align = 'center';
  private valignment: VAlign = 'middle';
  /**
   * While set, the layout resizes the loader to its content before it computes any scale.
   */
  private sized = false;
  private tintColor = '#ffffff';
  private loaded: { callback: Callback; owner: object | null } | null = null;

  get url(): string {
    return this.address;
  }

  set url(value: string) {
    const address = value ?? '';
    // The same address again does nothing: no new load and no callback.
    if (address === this.address || this.disposed) return;
    // Stored before anything is shown, because the movie and the listener are both given this
    // address.
    this.address = address;
    // A former movie or component goes at once, even where a former picture would stay until the
    // next one arrives.
    this.dropObject();
    const object = UIPackage.getMovie(address) ? new UIMovie() : UIPackage.createObjectFromURL(address);
    if (object) {
      // An object replaces the picture, so the fetch is let go and the view emptied before the
      // object is laid out.
      this.fetch.free();
      this.view.show(null);
      this.showObject(object);
      this.tell(object);
    } else {
      this.fetch.load(address);
      // Checked after `load`, so the view is only emptied if a picture is still awaited. A loader
      // with `autoSize` keeps the former picture even in a row.
      if (this.fetch.isLoading && !this.sized && isInRow(this)) {
        this.view.show(null);
        this.arrange();
      }
    }
  }

  override get icon(): string {
    return this.url;
  }

  override set icon(value: string) {
    this.url = value;
  }

  get fit(): NonNullable<LoaderOptions['fit']> {
    return this.fitting;
  }

  set fit(value: NonNullable<LoaderOptions['fit']>) {
    this.fitting = value;
    this.arrange();
  }

  get align(): Align {
    return this.alignment;
  }

  set align(value: Align) {
    this.alignment = value;
    this.arrange();
  }

  get verticalAlign(): VAlign {
    return this.valignment;
  }

  set verticalAlign(value: VAlign) {
    this.valignment = value;
    this.arrange();
  }

  /** The loader takes the size of what it shows. */
  get autoSize(): boolean {
    return this.sized;
  }

  set autoSize(value: boolean) {
    this.sized = value;
    this.arrange();
  }

  get color(): string {
    return this.tintColor;
  }

  set color(value: string | number) {
    this.tintColor = colorText(value);
    this.view.tint = this.tintColor;
  }

  get fillMethod(): FillMethod {
    return this.view.fillMethod;
  }

  set fillMethod(value: FillMethod) {
    this.view.fillMethod = value;
    this.arrange();
  }

  get fillAmount(): number {
    return this.view.fillAmount;
  }

  set fillAmount(value: number) {
    this.view.fillAmount = value;
    this.arrange();
  }

  get fillClockwise(): boolean {
    return this.view.fillClockwise;
  }

  set fillClockwise(value: boolean) {
    this.view.fillClockwise = value;
    this.arrange();
  }

  /** For movies. */
  get playing(): boolean {
    return this.object instanceof UIMovie && this.object.playing;
  }

  set playing(value: boolean) {
    // Without a movie the value is dropped, not kept for a later one; a new movie starts out
    // playing.
    if (this.object instanceof UIMovie) this.object.playing = value;
  }

  get frame(): number {
    return this.object instanceof UIMovie ? this.object.frame : 0;
  }

  set frame(value: number) {
    if (this.object instanceof UIMovie) this.object.frame = value;
  }

  get texture(): Texture | null {
    return this.view.texture;
  }

  set texture(value: Texture | null) {
    if (this.disposed) return;
    // Forgetting the address lets the url that was shown before be set again and load anew.
    this.address = '';
    this.fetch.free();
    this.dropObject();
    this.view.show(value && { texture: value });
    this.arrange();
  }

  /** What is shown, once it is there. */
  get content(): Container | null {
    return this.object ?? (this.view.texture ? this.view : null);
  }

  /** Its picture is on its way. */
  get isLoading(): boolean {
    return this.fetch.isLoading;
  }

  /** Called on every picture that has arrived or failed (then with null). */
  onLoaded(callback: Callback | null, owner: object | null = null): void {
    // There is one listener: a new one replaces the former, null removes it. Set it before `url`,
    // since movies and components are reported too, while the setter is still running.
    this.loaded = callback && { callback, owner };
  }

  override get isPicture(): boolean {
    return this.content !== null;
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    const { url = '', fit, align, valign, autoSize } = node.loader ?? {};
    // Written to the fields directly, so no layout runs for each of them. The address comes last,
    // so that whatever it shows is already laid out by these settings.
    this.fitting = fit ?? this.fitting;
    this.alignment = align ?? this.alignment;
    this.valignment = valign ?? this.valignment;
    this.sized = autoSize ?? false;
    this.url = owner.resolve(url);
  }

  /** How a picture that lies outside of the packages is had; the game's own loaders override it. */
  protected loadExternal(address: string, done: Parameters<PictureLoad>[1]): void {
    loadPicture(address, done);
  }

  protected override get takesTouches(): boolean {
    // A component may hold buttons, so it takes touches without a listener here. The answer
    // depends on `object`, hence the `refreshTouch` calls wherever that changes.
    return this.hasTouchListeners || (this.object !== null && !(this.object instanceof UIMovie));
  }

  protected override sizeChanged(): void {
    this.arrange();
  }

  protected override disposing(): void {
    // Cleared first, so that nothing is reported during the teardown.
    this.loaded = null;
    this.fetch.free();
    this.dropObject();
    this.view.destroy({ children: true });
  }

  private arrived(source: PictureSource | null): void {
    // The listener is told last and finds the picture already in place and the loader at its final
    // size.
    this.view.show(source);
    this.arrange();
    this.tell(source?.texture ?? null);
  }

  private tell(what: Texture | UIObject | null): void {
    this.loaded?.callback.call(this.loaded.owner, what, this.address);
  }

  private showObject(object: UIObject): void {
    // The movie needs its frames first, since `arrange` reads the `initWidth` and `initHeight`
    // that `show` sets.
    if (object instanceof UIMovie) object.show(this.address);
    this.object = object;
    this.addChild(object);
    this.refreshTouch();
    this.arrange();
  }

  private dropObject(): void {
    this.object?.dispose();
    this.object = null;
    this.refreshTouch();
  }

  /** Fits what is shown into the loader. */
  private arrange(): void {
    const { object, view } = this;
    if (this.disposed || (!object && !view.texture)) {
      // With nothing to show, the view is drawn at zero size.
      if (!this.disposed) view.draw(0, 0);
      return;
    }
    const own = view.texture?.orig;
    // An object is measured by its initial size, as it gets scaled here and not resized. A picture
    // counts with its untrimmed size.
    const width = object ? object.initWidth : own!.width;
    const height = object ? object.initHeight : own!.height;
    // This calls `arrange` again through `sizeChanged`. The nested run asks for the same size,
    // which `setUISize` ignores, so it goes no deeper.
    if (this.sized) this.setUISize(width, height);
    // An empty loader with empty content gives 0 / 0, which is NaN and becomes 0 here.
    const across = this.width / width || 0;
    const down = this.height / height || 0;
    const { fitting } = this;
    let scaleX = 1;
    let scaleY = 1;
    // For content of 200 by 200 in a loader of 100 by 50, `across` is 0.5 and `down` 0.25: `scale`
    // shows 50 by 50, `scaleNoBorder` 100 by 100 before cropping, `scaleFree` 100 by 50. A fit not
    // named here keeps the scale at 1.
    if (fitting === 'scaleFree') [scaleX, scaleY] = [across, down];
    else if (fitting === 'scale') scaleX = scaleY = Math.min(across, down);
    else if (fitting === 'scaleNoBorder') scaleX = scaleY = Math.max(across, down);
    else if (fitting === 'matchWidth') scaleX = scaleY = across;
    else if (fitting === 'matchHeight') scaleX = scaleY = down;
    let shownWidth = width * scaleX;
    let shownHeight = height * scaleY;
    if (object) object.scale.set(scaleX, scaleY);
    else {
      // What would stick out of the loader is cut off in the picture itself.
      const crops = fitting === 'scaleNoBorder';
      // The share cut from each of two opposite sides. A picture shown 200 wide in a loader 100
      // wide gives (1 - 0.5) / 2 = 0.25, so the middle half remains.
      view.cropX = crops ? Math.max(0, 1 - this.width / shownWidth) / 2 : 0;
      view.cropY = crops ? Math.max(0, 1 - this.height / shownHeight) / 2 : 0;
      if (crops) [shownWidth, shownHeight] = [this.width, this.height];
      view.draw(shownWidth, shownHeight);
    }
    const shown = object ?? view;
    // The space left over is shared out by alignment. It is negative for content larger than the
    // loader, which then sticks out to the left or top as the alignment says.
    shown.position.set(
      Math.round((this.width - shownWidth) * PLACE[this.alignment]),
      Math.round((this.height - shownHeight) * PLACE[this.valignment]),
    );
  }
}

// The default; a subclass with its own `loadExternal` can be put in its place.
UILoader.type = UILoader;
