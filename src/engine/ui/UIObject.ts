import 'pixi.js/events';
import { Container, ObservablePoint } from 'pixi.js';
import { clock } from '../clock';
import { greyFilter } from '../effects';
import { type Callback, Ev, hasListener, listen, unlisten } from '../events';
import { idOf } from '../ids';
import { isOnStage, watchStage } from '../onStage';
import { NEVER, type Seen } from '../sight';
import { Tween } from '../Tween';
import { links } from './links';
import type { NodeDef } from './schema';
import type { UIComponent } from './UIComponent';
import type { UIGroup } from './UIGroup';
import type { UIPackage } from './UIPackage';

const TOUCH_EVENTS: ReadonlySet<unknown> = new Set([
  Ev.TAP,
  Ev.TOUCH_BEGIN,
  Ev.TOUCH_MOVE,
  Ev.TOUCH_END,
  Ev.TOUCH_CANCEL,
  Ev.ROLL_OVER,
  Ev.ROLL_OUT,
]);

/** What a disposed object answers for its position, scale and so on, so that late calls stay harmless. */
const nowhere = new ObservablePoint({ _onUpdate() {} }, 0, 0);

/** How an object hangs on the size of its parent: an edge to keep the distance to, a middle, or a size to follow. */
export type Relation = 'left' | 'right' | 'top' | 'bottom' | 'center' | 'middle' | 'width' | 'height';

/** Base of everything a UI package builds: a display object with a size of its own. */
export class UIObject extends Container implements Seen {
  /** Free data of whoever uses the object. */
  data: unknown = null;
  /** Address `ui://package/component` it was built from, or empty. */
  resourceURL = '';
  /** A list shows it, for one item after the other. */
  isRow = false;
  initWidth = 0;
  initHeight = 0;
  /** How it follows its parent when that is resized. */
  relations: readonly Relation[] = [];
  /** How far that, and whoever else makes room, has moved it from where it was authored. */
  driftX = 0;
  driftY = 0;
  changedAt = NEVER;
  leadsOn = false;

  #subject: unknown;
  #ownWidth = 0;
  #ownHeight = 0;
  #pivotX = 0;
  #pivotY = 0;
  #anchored = false;
  #ownGroup: UIGroup | null = null;
  #isEnabled = true;
  #isTouchable = true;
  #isGrayed = false;
  #order = 0;
  #cached = false;
  #going = false;
  #pagesShow = true;
  /** What it takes its size or its middle from. */
  #followed: UIObject | null = null;
  #follows: 'none' | 'size' | 'middle' = 'none';

  constructor() {
    super();
    this.refreshTouch();
  }

  /** The child's own name, as authored. */
  override get name(): string {
    return this.label ?? '';
  }

  override set name(value: string) {
    this.label = value;
  }

  get id(): number {
    return idOf(this);
  }

  get disposed(): boolean {
    return this.destroyed;
  }

  /** The object's own size, not its bounds; setting it never changes the scale. */
  override get width(): number {
    return this.#ownWidth;
  }

  override set width(value: number) {
    this.setUISize(value, this.#ownHeight);
  }

  override get height(): number {
    return this.#ownHeight;
  }

  override set height(value: number) {
    this.setUISize(this.#ownWidth, value);
  }

  /** The component it is a child of, also when that scrolls. */
  get parentUI(): UIComponent | null {
    let parent = this.parent as Container | null;
    while (parent && !(parent instanceof UIObject)) parent = parent.parent;
    return parent as UIComponent | null;
  }

  /**
   * What it stands for, such as the goods of a row or the question above the answers. A finger that taps on there has to
   * rest first when it has changed.
   */
  get subject(): unknown {
    return this.#subject;
  }

  set subject(value: unknown) {
    if (value === this.#subject) return;
    if (this.#subject !== undefined) this.noteChange();
    this.#subject = value;
  }

  /** For what comes up by itself, or again with something else in it: a player has to see it before a tap counts there. */
  noteChange(): void {
    this.changedAt = clock.watched;
  }

  /** Own flag, group and controller pages all let it show; what it lies in may still be hidden. */
  get isShown(): boolean {
    return this.visible && this.renderable;
  }

  get group(): UIGroup | null {
    return this.#ownGroup;
  }

  set group(value: UIGroup | null) {
    if (this.#ownGroup === value || this.destroyed) return;
    this.#ownGroup?.leave(this);
    this.#ownGroup = value;
    value?.join(this);
    this.refreshShown();
  }

  /** Three independent flags: an object that isn't enabled takes no taps and looks grey; a greyed one still takes taps. */
  get enabled(): boolean {
    return this.#isEnabled;
  }

  set enabled(value: boolean) {
    if (this.#isEnabled === value) return;
    this.#isEnabled = value;
    this.refreshTouch();
    this.#refreshGrey();
  }

  get touchable(): boolean {
    return this.#isTouchable;
  }

  set touchable(value: boolean) {
    if (this.#isTouchable === value) return;
    this.#isTouchable = value;
    this.refreshTouch();
  }

  get grayed(): boolean {
    return this.#isGrayed;
  }

  set grayed(value: boolean) {
    if (this.#isGrayed === value) return;
    this.#isGrayed = value;
    this.#refreshGrey();
  }

  /** Higher ones lie in front; equals in the order they were added. */
  get sortingOrder(): number {
    return this.#order;
  }

  set sortingOrder(value: number) {
    if (this.#order === value) return;
    this.#order = value;
    const parent = this.parentUI;
    if (parent && parent.childIndex(this) >= 0) parent.addChild(this);
  }

  /** What `text` and `icon` mean is the kind's: a text's text, a button's title, a loader's address. */
  get text(): string {
    return '';
  }

  set text(_value: string) {}

  get icon(): string {
    return '';
  }

  set icon(_value: string) {}

  /** Has no effect, since a cached picture could be stale; the value is only kept. */
  override get cacheAsBitmap(): boolean {
    return this.#cached;
  }

  override set cacheAsBitmap(value: boolean) {
    this.#cached = value;
  }

  get onStage(): boolean {
    return isOnStage(this);
  }

  setXY(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  setUISize(width: number, height: number): void {
    const formerWidth = this.#ownWidth;
    const formerHeight = this.#ownHeight;
    if (this.destroyed || (formerWidth === width && formerHeight === height)) return;
    this.#ownWidth = width;
    this.#ownHeight = height;
    if (this.#pivotX !== 0 || this.#pivotY !== 0) this.#placePivot();
    this.sizeChanged(formerWidth, formerHeight);
    if (this.#follows === 'middle') this.#followNow();
    if (this.listenerCount(Ev.SIZE_CHANGED)) this.emit(Ev.SIZE_CHANGED, this);
  }

  override getSize(out: { width: number; height: number } = { width: 0, height: 0 }): {
    width: number;
    height: number;
  } {
    out.width = this.#ownWidth;
    out.height = this.#ownHeight;
    return out;
  }

  override setSize(value: number | { width: number; height?: number }, height?: number): void {
    if (typeof value === 'number') this.setUISize(value, height ?? value);
    else this.setUISize(value.width, value.height ?? value.width);
  }

  /** Turns and scales around this point (0..1 of the size); as an anchor, x and y are where the point lies. */
  setPivot(x: number, y: number, asAnchor = false): void {
    if (this.destroyed) return;
    this.#pivotX = x;
    this.#pivotY = y;
    this.#anchored = asAnchor;
    this.#placePivot();
  }

  /** Where the object's left upper corner lies in its parent before it is turned or scaled. */
  get leftEdge(): number {
    return this.#anchored ? this.x - this.#pivotX * this.#ownWidth : this.x;
  }

  get topEdge(): number {
    return this.#anchored ? this.y - this.#pivotY * this.#ownHeight : this.y;
  }

  /** Fills its parent, or the UI root when it has none yet, and follows its size. */
  makeFullScreen(): void {
    if (!this.#anchored) this.setXY(0, 0);
    this.#follow('size', true);
  }

  /** Moves to the middle of the parent or of the UI root; with `follow` it stays there. */
  center(follow = false): void {
    this.#follow('middle', follow);
  }

  onClick(callback: Callback, owner: object | null = null): void {
    listen(this, Ev.TAP, callback, owner);
  }

  offClick(callback: Callback, owner: object | null = null): void {
    unlisten(this, Ev.TAP, callback, owner);
  }

  /** Point in this object's own pixels to UI-root pixels, and back. */
  localToRoot(x: number, y: number): { x: number; y: number } {
    const root = links.root();
    const point = this.toGlobal({ x, y });
    return root ? root.toLocal(point) : point;
  }

  rootToLocal(x: number, y: number): { x: number; y: number } {
    return this.toLocal({ x, y }, links.root() ?? undefined);
  }

  override removeFromParent(): this {
    super.removeFromParent();
    return this;
  }

  /** Frees the object and what it holds; every later call on it is harmless. */
  dispose(): void {
    // Listeners that hear of the disposal may call this again.
    if (this.destroyed || this.#going) return;
    this.#going = true;
    this.#stopFollowing();
    this.group = null;
    Tween.removeTweens(this);
    this.disposing();
    super.destroy();
    this._position = this._scale = this._pivot = this._origin = this._skew = nowhere;
    this.effects = [];
  }

  /** Same as `dispose`; windows override it with their own teardown. */
  override destroy(_options?: unknown): void {
    this.dispose();
  }

  /** The same listener (event, function, owner) twice counts once. */
  override on(type: string | symbol, callback: Callback, owner?: unknown): this {
    if (this.destroyed || hasListener(this, type as string, callback, owner as object)) return this;
    super.on(type as never, callback as never, owner);
    if (type === Ev.ADDED_TO_STAGE || type === Ev.REMOVED_FROM_STAGE) watchStage(this);
    else if (TOUCH_EVENTS.has(type)) this.refreshTouch();
    return this;
  }

  override addListener(type: string | symbol, callback: Callback, owner?: unknown): this {
    return this.on(type, callback, owner);
  }

  override off(type: string | symbol, callback?: Callback, owner?: unknown, once?: boolean): this {
    super.off(type as never, callback as never, owner, once);
    if (!this.destroyed && TOUCH_EVENTS.has(type)) this.refreshTouch();
    return this;
  }

  override removeListener(type: string | symbol, callback?: Callback, owner?: unknown, once?: boolean): this {
    return this.off(type, callback, owner, once);
  }

  /** Whether a touch at that point of its own pixels hits it. */
  containsPoint(point: { x: number; y: number }): boolean {
    return point.x >= 0 && point.y >= 0 && point.x < this.#ownWidth && point.y < this.#ownHeight;
  }

  /** Controller pages tell whether it may show. */
  setPagesShow(value: boolean): void {
    if (this.#pagesShow === value) return;
    this.#pagesShow = value;
    this.refreshShown();
  }

  refreshShown(): void {
    // The own flag is `visible` itself; what else may hide the object has a flag of its own in the drawing package.
    const shows = this.#pagesShow && (this.#ownGroup?.isShown ?? true);
    this.renderable = shows;
  }

  /** Moves it off the place where it was authored; transitions, tweens and pages that place it follow. */
  drift(x: number, y: number): void {
    this.driftX += x;
    this.driftY += y;
    Tween.shift(this, x, y);
    this.setXY(this.x + x, this.y + y);
  }

  /** Keeps its place beside the edges of a parent whose size has changed by that much. */
  parentResized(byWidth: number, byHeight: number): void {
    for (const relation of this.relations) {
      if (relation === 'width') this.width += byWidth;
      else if (relation === 'height') this.height += byHeight;
      else if (relation === 'right') this.drift(byWidth, 0);
      else if (relation === 'center') this.drift(byWidth / 2, 0);
      else if (relation === 'bottom') this.drift(0, byHeight);
      else if (relation === 'middle') this.drift(0, byHeight / 2);
    }
  }

  /** Takes over what its kind can be given where it was authored. */
  setupNode(_node: NodeDef, _owner: UIPackage): void {}

  /** Frees what the object holds, just before it goes. */
  protected disposing(): void {}

  protected sizeChanged(_formerWidth: number, _formerHeight: number): void {}

  /** Whether touches stop at it although it takes none itself. */
  get isPicture(): boolean {
    return false;
  }

  /** Pictures and texts only take touches when somebody listens for them: they often lie in front of buttons. */
  protected get takesTouches(): boolean {
    return true;
  }

  protected get hasTouchListeners(): boolean {
    for (const type of TOUCH_EVENTS) if (this.listenerCount(type as never)) return true;
    return false;
  }

  protected refreshTouch(): void {
    this.eventMode = this.#isTouchable && this.#isEnabled && this.takesTouches ? 'static' : 'none';
  }

  #refreshGrey(): void {
    if (this.destroyed) return;
    const grey = greyFilter();
    const others = (this.filters ?? []).filter((filter) => filter !== grey);
    this.filters = this.#isGrayed || !this.#isEnabled ? [...others, grey] : others;
  }

  #placePivot(): void {
    const x = this.#pivotX * this.#ownWidth;
    const y = this.#pivotY * this.#ownHeight;
    this.pivot.set(this.#anchored ? x : 0, this.#anchored ? y : 0);
    this.origin.set(this.#anchored ? 0 : x, this.#anchored ? 0 : y);
  }

  #follow(what: 'size' | 'middle', stay: boolean): void {
    this.#stopFollowing();
    if (this.destroyed) return;
    const parent = this.parentUI;
    this.#followed = parent && !parent.sizedByContent ? parent : links.root();
    this.#follows = what;
    this.#followNow();
    if (stay && this.#followed) listen(this.#followed, Ev.SIZE_CHANGED, this.#followNow, this);
    else this.#stopFollowing();
  }

  #followNow(): void {
    const followed = this.#followed;
    if (!followed) return;
    if (this.#follows === 'size') this.setUISize(followed.width, followed.height);
    else {
      const x = Math.round((followed.width - this.#ownWidth) / 2);
      const y = Math.round((followed.height - this.#ownHeight) / 2);
      this.setXY(this.x - this.leftEdge + x, this.y - this.topEdge + y);
    }
  }

  #stopFollowing(): void {
    if (this.#followed) unlisten(this.#followed, Ev.SIZE_CHANGED, this.#followNow, this);
    this.#followed = null;
    this.#follows = 'none';
  }
}
