import { Container, type ContainerChild, Graphics } from 'pixi.js';
import { clock } from '../clock';
import { type Callback, Ev, listen } from '../events';
import { Controller } from './Controller';
import { links } from './links';
import { PageBinding } from './PageBinding';
import { ScrollPane } from './ScrollPane';
import type { ComponentDef, NodeDef } from './schema';
import { Transition, type TransitionRun } from './Transition';
import type { UIGroup } from './UIGroup';
import { UIObject } from './UIObject';
import type { UIPackage } from './UIPackage';

function orderOf(child: Container): number {
  return child instanceof UIObject ? child.sortingOrder : 0;
}

/** A component with children. Plain display objects can be added beside UI objects. */
export class UIComponent extends UIObject {
  /** Touches on empty places stop here instead of falling through. */
  opaque = false;
  scrollPane: ScrollPane | null = null;
  /** The package it was built from. */
  protected uiPackage: UIPackage | null = null;
  #clipMask: Graphics | null = null;
  /** What the children lie in: the component itself, or the moving part of one that clips. */
  #holder: Container = this;
  #controllers: Controller[] = [];
  #transitions: Transition[] = [];
  #bindings: PageBinding[] = [];
  #ties: ((controller: Controller) => void)[] = [];

  get clip(): boolean {
    return this.#clipMask !== null;
  }

  set clip(value: boolean) {
    if (value === this.clip || this.destroyed) return;
    if (value) {
      this.#useHolder();
      this.#clipMask = new Graphics();
      super.addChildAt(this.#clipMask, 0);
      this.mask = this.#clipMask;
      this.drawClip();
    } else {
      this.mask = null;
      this.#clipMask?.destroy();
      this.#clipMask = null;
    }
  }

  /** Number of children, scrolled or not. */
  get numChildren(): number {
    return this.#holder.children.length;
  }

  /** The child of that name, also under `m_` + name; never searches deeper. Null when it isn't there. */
  getChild<T extends UIObject = UIObject>(name: string): T | null {
    const own = name.startsWith('m_') ? name.slice(2) : name;
    const found = this.#holder.children.find((child) => child.label === name || child.label === own);
    return (found as T | undefined) ?? null;
  }

  /** The child at that index; null when there is none. */
  childAt<T extends Container = UIObject>(index: number): T | null {
    return (this.#holder.children[index] as unknown as T | undefined) ?? null;
  }

  childIndex(child: Container): number {
    return this.#holder.children.indexOf(child);
  }

  getController(name: string): Controller | null {
    const own = name.startsWith('m_') ? name.slice(2) : name;
    return this.#controllers.find((one) => one.name === name || one.name === own) ?? null;
  }

  getTransition(name: string): Transition | null {
    const own = name.startsWith('m_') ? name.slice(2) : name;
    return this.#transitions.find((one) => one.name === name || one.name === own) ?? null;
  }

  /** Plays by name; the end callback comes also when there is no such transition or the component goes away. */
  playTransition(name: string, run: TransitionRun = {}): void {
    const transition = this.getTransition(name);
    if (transition) transition.play(run);
    else if (run.onEnd) clock.once(0, run.onEnd, run.owner ?? null);
  }

  /** Removes the children from `from` to `to` (both included; -1 the last) and disposes them on request. */
  clearChildren(from = 0, to = -1, dispose = false): void {
    const last = to < 0 ? this.numChildren - 1 : Math.min(to, this.numChildren - 1);
    for (let i = last; i >= Math.max(0, from); i--) {
      const child = this.childAt<Container>(i);
      if (!child) continue;
      this.removeChild(child);
      if (dispose) child.destroy();
    }
  }

  /** Calls back whenever the component has scrolled. */
  onScroll(callback: Callback, owner: object | null = null): void {
    if (this.scrollPane) listen(this.scrollPane, Ev.SCROLL, callback, owner);
  }

  /** The title that a component shows in its child `title`. */
  override get text(): string {
    return this.getChild('title')?.text ?? '';
  }

  override set text(value: string) {
    const title = this.getChild('title');
    if (title) title.text = value;
  }

  /** The picture that a component shows in its child `icon`. */
  override get icon(): string {
    return this.getChild('icon')?.icon ?? '';
  }

  override set icon(value: string) {
    const icon = this.getChild('icon');
    if (icon) icon.icon = value;
  }

  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    for (const child of children) this.#insert(child, Number.POSITIVE_INFINITY);
    return children[0] as U[0];
  }

  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    this.#insert(child, index);
    return child;
  }

  override removeChild<U extends ContainerChild[]>(...children: U): U[0] {
    return this.#holder === this ? super.removeChild(...children) : this.#holder.removeChild(...children);
  }

  override removeChildren(from?: number, to?: number): ContainerChild[] {
    return this.#holder === this ? super.removeChildren(from, to) : this.#holder.removeChildren(from, to);
  }

  override getChildAt<U extends ContainerChild>(index: number): U {
    return this.#holder.children[index] as U;
  }

  override removeChildAt<U extends ContainerChild>(index: number): U {
    const child = this.getChildAt<U>(index);
    if (child) this.removeChild(child);
    return child;
  }

  override getChildIndex(child: ContainerChild): number {
    return this.childIndex(child);
  }

  override setChildIndex(child: ContainerChild, index: number): void {
    if (this.childIndex(child) >= 0) this.#insert(child, index);
  }

  override swapChildren<U extends ContainerChild>(one: U, other: U): void {
    if (this.#holder === this) super.swapChildren(one, other);
    else this.#holder.swapChildren(one, other);
  }

  override containsPoint(point: { x: number; y: number }): boolean {
    if (this.opaque || this.scrollPane || this.hasTouchListeners) return super.containsPoint(point);
    return this.#hasPictureAt(point);
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    if (node.title !== undefined) this.text = owner.text(node.title);
    if (node.icon !== undefined) this.icon = owner.resolve(node.icon);
  }

  /** Whether children that fill their parent should rather fill the UI root. */
  get sizedByContent(): boolean {
    return false;
  }

  /** Fills a new instance from its definition. */
  construct(def: ComponentDef, source: UIPackage): void {
    this.uiPackage = source;
    [this.initWidth, this.initHeight] = def.size;
    this.setUISize(this.initWidth, this.initHeight);
    if (def.opaque !== undefined) this.opaque = def.opaque;
    for (const [name, pages] of Object.entries(def.controllers ?? {})) {
      const controller = new Controller(name, pages, (changed) => this.#applyPage(changed));
      this.#controllers.push(controller);
      this.#expose(name, controller);
    }
    this.#buildChildren(def.children, source);
    for (const controller of this.#controllers) this.#applyPage(controller);
    for (const [name, one] of Object.entries(def.transitions ?? {})) {
      const transition = new Transition(name, one, this);
      this.#transitions.push(transition);
      this.#expose(name, transition);
      if (!one.autoPlay) continue;
      listen(this, Ev.ADDED_TO_STAGE, () => transition.play({ times: one.times ?? 1 }));
      listen(this, Ev.REMOVED_FROM_STAGE, () => transition.stop(false, false));
    }
    if (def.scroll && def.scroll !== 'none') this.makeScroll(def.scroll, def.clip);
    else if (def.clip) this.clip = true;
    this.constructed(def);
  }

  /** Called when all children are there: the place where special components take hold of theirs. */
  protected constructed(_def: ComponentDef): void {}

  /** Makes the component scroll what lies in it. */
  protected makeScroll(direction: 'vertical' | 'horizontal' | 'both', clips = true): ScrollPane {
    if (clips) this.clip = true;
    else this.#useHolder();
    const pane = new ScrollPane(this, this.#holder, direction);
    this.scrollPane = pane;
    for (const child of this.#holder.children) pane.watch(child);
    this.#holder.on('childAdded', pane.watch, pane);
    return pane;
  }

  /** How far beyond its edges a component that clips still shows what lies in it: top, right, bottom, left. */
  protected get clipRoom(): readonly [number, number, number, number] {
    return [0, 0, 0, 0];
  }

  /** Clipping costs; a list only clips while something sticks out. */
  protected clipWhenNeeded(needed: boolean): void {
    const clipMask = this.#clipMask;
    if (!clipMask || clipMask.visible === needed) return;
    this.mask = needed ? clipMask : null;
    clipMask.visible = needed;
    // Off the stage, Pixi would leave the children pointing at the group, which goes back to its pool.
    if (!needed) this.#holder.renderGroup?.removeChildren(this.#holder.children);
    // The content scrolls as a whole, so it gets a draw list of its own.
    this.#holder.isRenderGroup = needed;
  }

  protected override sizeChanged(formerWidth: number, formerHeight: number): void {
    if (this.#clipMask) this.drawClip();
    const byWidth = this.width - formerWidth;
    const byHeight = this.height - formerHeight;
    for (const child of this.#holder.children) {
      if (child instanceof UIObject && child.relations.length) child.parentResized(byWidth, byHeight);
    }
    this.scrollPane?.refresh();
  }

  protected override disposing(): void {
    for (const transition of this.#transitions) transition.dispose();
    this.scrollPane?.dispose();
    const holder = this.#holder;
    // UI objects go with their component; what somebody else has put in is only taken out.
    for (let i = holder.children.length - 1; i >= 0; i--) {
      const child = holder.children[i];
      if (child instanceof UIObject) child.dispose();
    }
    this.#transitions = [];
    this.#controllers = [];
    this.#bindings = [];
    this.#ties = [];
    this.clip = false;
    if (holder !== this) {
      this.#holder = this;
      holder.destroy();
    }
    this.uiPackage?.released();
  }

  #buildChildren(defs: ComponentDef['children'], source: UIPackage): void {
    const grouped: [UIObject, string][] = [];
    for (const [name, node] of Object.entries(defs)) {
      const child = links.build(node, source);
      child.name = name;
      this.addChild(child);
      this.#expose(name, child);
      if (node.group) grouped.push([child, node.group]);
      if (node.pages || node.states) this.#bindings.push(new PageBinding(child, node, source));
      if (node.selects) this.#tieToPage(child, node.selects);
    }
    for (const [child, group] of grouped) child.group = this.getChild<UIGroup>(group);
  }

  /** A tap on the child selects the page, and the selected page shows on the child. */
  #tieToPage(child: UIObject & { selected?: boolean }, [name, page]: NonNullable<NodeDef['selects']>): void {
    const show = (controller: Controller) => {
      if (controller.name === name) child.selected = controller.isOn(page);
    };
    this.#ties.push(show);
    child.onClick(() => {
      const controller = this.getController(name);
      if (!controller) return;
      if (typeof page === 'number') controller.selectedIndex = page;
      else controller.selectedPage = page;
      show(controller);
    });
  }

  #applyPage(controller: Controller): void {
    const find = (name: string) => this.getController(name);
    for (const binding of this.#bindings) binding.apply(controller, find);
    for (const tie of this.#ties) tie(controller);
  }

  /** Views reach children, controllers and transitions under `m_` and their names. */
  #expose(name: string, member: object): void {
    (this as unknown as Record<string, object>)[`m_${name}`] = member;
  }

  #insert(child: ContainerChild, index: number): void {
    if (this.destroyed || child.destroyed) return;
    const holder = this.#holder;
    const siblings = holder.children;
    const own = child.parent === holder ? siblings.indexOf(child) : -1;
    const count = own < 0 ? siblings.length : siblings.length - 1;
    const order = orderOf(child);
    const orderAt = (at: number) => orderOf(siblings[own >= 0 && at >= own ? at + 1 : at]!);
    let at = Math.max(0, Math.min(index, count));
    while (at > 0 && orderAt(at - 1) > order) at--;
    while (at < count && orderAt(at) < order) at++;
    if (holder === this) super.addChildAt(child, at);
    else holder.addChildAt(child, at);
  }

  /** From now on the children lie in a part of their own. */
  #useHolder(): void {
    if (this.#holder !== this) return;
    // They come out from the last to the first.
    const children = super.removeChildren().reverse();
    const holder = new Container();
    super.addChildAt(holder, 0);
    this.#holder = holder;
    if (children.length) holder.addChild(...children);
  }

  protected drawClip(): void {
    const [top, right, bottom, left] = this.clipRoom;
    this.#clipMask
      ?.clear()
      .rect(-left, -top, left + this.width + right, top + this.height + bottom)
      .fill(0xffffff);
  }

  /** Pictures let touches through to their siblings, but not through the component that they belong to. */
  #hasPictureAt(point: { x: number; y: number }): boolean {
    return this.#holder.children.some((child) => {
      if (!(child instanceof UIObject) || !child.isPicture || !child.isShown || !child.touchable) return false;
      child.updateLocalTransform();
      return child.containsPoint(child.localTransform.applyInverse(point));
    });
  }
}
