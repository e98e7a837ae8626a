import type { Container, ContainerChild } from 'pixi.js';
import { type Callback, Ev, listen, unlisten } from '../events';
import type { TouchInfo } from '../stage';
import { ListLayout } from './ListLayout';
import { ListSelection } from './ListSelection';
import type { Align, ListOptions, NodeDef, VAlign } from './schema';
import { UIButton } from './UIButton';
import { UIComponent } from './UIComponent';
import { UIObject } from './UIObject';
import { UIPackage } from './UIPackage';

export type ItemRenderer = (index: number, item: never) => void;

/** How often the list is drawn at most when its renderer changes it. */
const MOST_PASSES = 4;
/** Rows that change their size while they are drawn settle within this many rounds. */
const MOST_ROUNDS = 8;
/** How far the mask reaches beyond the list at most, for the shadows and corner marks of its rows. */
const ROOM = 8;

/**
 * A list: plain (a component for each item) or virtual (components only for the rows in view). Raises
 * `Ev.CLICK_ITEM` with the item; scrolling is told by its `scrollPane` alone.
 */
export class UIList extends UIComponent {
  /** Address of the default row component. */
  defaultItem = '';
  virtual = false;
  /** How far beyond its end the rows show while there are more of them: for a list without a frame, to the end of the screen. */
  overhang = 0;
  private readonly places = new ListLayout();
  private readonly selection = new ListSelection();
  private renderer: ItemRenderer | null = null;
  private rendererOwner: object | null = null;
  private provider: ((index: number) => string) | null = null;
  private providerOwner: object | null = null;
  /** Items; an endless list shows them over and over in its slots. */
  private count = 0;
  private loops = false;
  /** The rows that have a component, in order; the first of them shows the slot `from`. */
  private rows: UIObject[] = [];
  private from = 0;
  /** Takes turns with `rows`, so that scrolling makes no new arrays. */
  private spare: UIObject[] = [];
  private readonly fresh: number[] = [];
  /** The slot whose place in view is kept when others change their size. */
  private anchor = 0;
  /** Row components out of use, by address. */
  private readonly idle = new Map<string, UIObject[]>();
  /** What the mask shows beyond the edges. */
  private drawnRoom: readonly number[] = [];
  /** Sizes have changed since the items were placed. */
  private moved = true;
  private drawing = false;
  private again: 'no' | 'places' | 'rows' = 'no';

  get layout(): NonNullable<ListOptions['layout']> {
    return this.places.layout;
  }

  set layout(value: NonNullable<ListOptions['layout']>) {
    this.arrangeBy('layout', value);
  }

  get lineGap(): number {
    return this.places.lineGap;
  }

  set lineGap(value: number) {
    this.arrangeBy('lineGap', value);
  }

  get columnGap(): number {
    return this.places.columnGap;
  }

  set columnGap(value: number) {
    this.arrangeBy('columnGap', value);
  }

  get columns(): number {
    return this.places.columns;
  }

  set columns(value: number) {
    this.arrangeBy('columns', value);
  }

  get lines(): number {
    return this.places.lines;
  }

  set lines(value: number) {
    this.arrangeBy('lines', value);
  }

  get align(): Align {
    return this.places.align;
  }

  set align(value: Align) {
    this.arrangeBy('align', value);
  }

  get verticalAlign(): VAlign {
    return this.places.verticalAlign;
  }

  set verticalAlign(value: VAlign) {
    this.arrangeBy('verticalAlign', value);
  }

  /** -1 for none. Setting it in code raises no event. */
  get selectedIndex(): number {
    const { index } = this.selection;
    return index < this.numItems ? index : -1;
  }

  set selectedIndex(value: number) {
    this.selection.only(value);
    this.showSelection();
  }

  /** Setting the count draws all items (those in view of a virtual list) at once, also when it is unchanged. */
  get numItems(): number {
    return this.count;
  }

  set numItems(value: number) {
    if (this.disposed) return;
    this.count = Math.max(0, Math.floor(Number(value) || 0));
    this.selection.cut(this.count);
    this.draw('rows');
  }

  /** Index of the first item in view. */
  get firstInView(): number {
    return this.inView()[0] ?? 0;
  }

  override get numChildren(): number {
    return this.virtual ? this.rows.length : super.numChildren;
  }

  override childAt<T extends Container = UIObject>(index: number): T | null {
    return this.virtual ? ((this.rows[index] as unknown as T | undefined) ?? null) : super.childAt<T>(index);
  }

  /** Sets how an item is filled. */
  setRenderer(renderer: ItemRenderer | null, owner: object | null = null): void {
    this.renderer = renderer;
    this.rendererOwner = owner;
  }

  /** Chooses the row component by item index; answers an address. */
  setProvider(provider: ((index: number) => string) | null, owner: object | null = null): void {
    this.provider = provider;
    this.providerOwner = owner;
  }

  /** From now on only the rows in view have components; with `loop` the last item is followed by the first. */
  setVirtual(loop = false): void {
    this.virtual = true;
    this.loops = loop;
    if (this.count) this.draw('rows');
  }

  /** Draws the items again. */
  refreshVirtualList(): void {
    this.draw('rows');
  }

  /** Plain lists: adds an item from the pool. */
  addItem(url?: string): UIObject {
    const row = this.take(url ?? this.urlOf(this.count));
    this.addChild(row);
    return row;
  }

  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    const added = super.addChild(...children);
    this.adopt();
    return added;
  }

  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    const added = super.addChildAt(child, index);
    this.adopt();
    return added;
  }

  override clearChildren(from = 0, to = -1, dispose = false): void {
    if (!this.virtual) super.clearChildren(from, to, dispose);
    else if (from === 0 && to < 0) this.numItems = 0;
  }

  /** The component that shows item `index` now; null when it isn't in view. */
  itemView<T extends UIObject = UIObject>(index: number): T | null {
    const at = this.rows.findIndex((_, i) => this.indexOfSlot(this.from + i) === index);
    return (this.rows[at] as T | undefined) ?? null;
  }

  /** The item index that a row component shows, -1 for none. */
  indexOfView(view: UIObject): number {
    const at = this.rows.indexOf(view);
    return at < 0 ? -1 : this.indexOfSlot(this.from + at);
  }

  /** Indexes of all items in view, ascending. */
  inView(): number[] {
    const { places } = this;
    const found = new Set<number>();
    const end = places.firstFrom(this.viewStart + this.viewLength);
    for (let slot = places.firstAfter(this.viewStart); slot < end; slot++) {
      found.add(this.indexOfSlot(slot));
    }
    return [...found].sort((a, b) => a - b);
  }

  /** Scrolls until the item is in view; with `setFirst` it becomes the first one there. */
  scrollToView(index: number, animate = false, setFirst = false): void {
    const { scrollPane: pane, places } = this;
    if (!pane || !(index >= 0 && index < this.count)) return;
    const slot = this.loops ? index + this.count : index;
    const [top, , , left] = places.margin;
    const air = places.layout === 'page' ? 0 : places.down ? top : left;
    const goal = () => {
      const start = this.viewStart;
      const first = places.startOf(slot) - air;
      const beyond = places.endOf(slot) - this.viewLength;
      if (setFirst || first < start || first < beyond) return first;
      return Math.max(start, beyond);
    };
    // Rows may turn out larger or smaller once they are drawn: look again from there.
    for (let tries = 0, at = goal(), last = Number.NaN; tries < 5 && at !== last; tries++, last = at, at = goal()) {
      if (places.down) pane.setPosY(at, animate);
      else pane.setPosX(at, animate);
      if (animate) break;
    }
  }

  addSelection(index: number, scrollToView = false): void {
    this.selection.add(index);
    this.showSelection();
    if (scrollToView) this.scrollToView(index);
  }

  clearSelection(): void {
    this.selection.only(-1);
    this.showSelection();
  }

  /** Makes the list as large as that many items need, at most. */
  resizeToFit(count = this.count, min = 0): void {
    const { places } = this;
    const [top, right, bottom, left] = places.margin;
    const shown = Math.min(count, this.count);
    const length = shown ? places.endOf(shown - 1) - places.startOf(0) : 0;
    if (places.down) this.height = Math.max(min, length + top + bottom);
    else this.width = Math.max(min, length + left + right);
  }

  onClickItem(callback: Callback, owner: object | null = null): void {
    listen(this, Ev.CLICK_ITEM, callback, owner);
  }

  offClickItem(callback: Callback, owner: object | null = null): void {
    unlisten(this, Ev.CLICK_ITEM, callback, owner);
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    const options = node.list ?? {};
    const { places } = this;
    places.layout = options.layout ?? 'column';
    places.lineGap = options.lineGap ?? 0;
    places.columnGap = options.columnGap ?? 0;
    places.columns = options.columns ?? 0;
    places.lines = options.lines ?? 0;
    places.align = options.align ?? 'left';
    places.verticalAlign = options.valign ?? 'top';
    places.margin = options.margin ?? places.margin;
    this.selection.mode = options.selection ?? 'single';
    this.defaultItem = owner.resolve(options.item ?? '');
    const scroll = options.scroll ?? (places.down ? 'vertical' : 'horizontal');
    if (scroll !== 'none') this.addPane(scroll, options.snap ?? false);
    for (const { title, icon, name } of options.items ?? []) {
      const row = this.addItem();
      if (title !== undefined) row.text = owner.text(title);
      if (icon !== undefined) row.icon = owner.resolve(icon);
      if (name !== undefined) row.name = name;
    }
  }

  protected override get clipRoom(): readonly [number, number, number, number] {
    const { places, scrollPane: pane } = this;
    if (places.layout === 'page' || !pane) return [0, 0, 0, 0];
    const { raw, max, view } = places.down ? pane.down : pane.across;
    // Near a place where the content may rest, the mask ends between two rows; elsewhere at the edges of the list.
    const next = places.firstAfter(raw);
    const last = places.firstAfter(raw + view - ROOM);
    const rests = [0, max, places.startOf(next), places.startOf(next + 1), places.endOf(last) - view];
    const rest = rests.reduce((best, one) => (Math.abs(one - raw) < Math.abs(best - raw) ? one : best));
    const moved = Math.min(1, Math.abs(raw - rest) / ROOM);
    const before = (places.roomBefore(rest, ROOM) ?? 0) * (1 - moved);
    const after = (places.roomAfter(rest + view, ROOM) ?? this.overhang) * (1 - moved) + this.overhang * moved;
    return places.down ? [before, ROOM, after, ROOM] : [ROOM, after, ROOM, before];
  }

  protected override sizeChanged(formerWidth: number, formerHeight: number): void {
    super.sizeChanged(formerWidth, formerHeight);
    this.moved = true;
    this.draw('places');
  }

  protected override disposing(): void {
    this.drawing = true;
    for (const rows of this.idle.values()) for (const row of rows) row.dispose();
    this.idle.clear();
    this.renderer = this.rendererOwner = this.provider = this.providerOwner = null;
    super.disposing();
    this.rows = [];
    this.count = 0;
  }

  private addPane(scroll: 'vertical' | 'horizontal' | 'both', snap: boolean): void {
    const pane = this.makeScroll(scroll);
    const { places } = this;
    pane.measured = true;
    pane.on(Ev.SCROLL, this.scrolled, this);
    if (places.layout === 'page') pane.snap = true;
    else if (snap) {
      pane[places.down ? 'down' : 'across'].snap = (target) => {
        const next = places.firstAfter(target);
        const middle = (places.startOf(next) + places.endOf(next)) / 2;
        return places.startOf(target > middle ? Math.min(next + 1, places.count - 1) : next);
      };
    }
    this.clipWhenNeeded(false);
  }

  /** Moves the ends of the rows further away from the sides of the list, which stays as wide. */
  pad(atLeft: number, atRight = atLeft): void {
    const [top, right, bottom, left] = this.places.margin;
    this.places.margin = [top, right + atRight, bottom, left + atLeft];
    this.moved = true;
    this.draw('places');
  }

  private arrangeBy<K extends 'layout' | 'lineGap' | 'columnGap' | 'columns' | 'lines' | 'align' | 'verticalAlign'>(
    key: K,
    value: ListLayout[K],
  ): void {
    if (this.places[key] === value) return;
    this.places[key] = value;
    this.moved = true;
    this.draw('places');
  }

  /** From where on, and how far, the places are in view. */
  private get viewStart(): number {
    const { scrollPane: pane, places } = this;
    return pane ? (places.down ? pane.posY : pane.posX) : 0;
  }

  private get viewLength(): number {
    if (!this.scrollPane) return Number.POSITIVE_INFINITY;
    return this.places.down ? this.height : this.width;
  }

  private indexOfSlot(slot: number): number {
    return this.loops && this.count ? slot % this.count : slot;
  }

  private urlOf(index: number): string {
    return this.provider?.call(this.providerOwner, index) || this.defaultItem;
  }

  private scrolled(): void {
    this.clipEnds();
    if (!this.virtual) return;
    if (this.loops) this.turnRound();
    this.draw('places');
  }

  /** Keeps an endless list in the middle of its slots: a whole round of items further on, everything looks the same. */
  private turnRound(): void {
    const { scrollPane: pane, places, count } = this;
    const round = places.startOf(count) - places.startOf(0);
    if (!pane || round <= 0) return;
    const at = places.down ? pane.down.raw : pane.across.raw;
    const by = at < round / 2 ? 1 : at >= round * 1.5 ? -1 : 0;
    if (!by) return;
    this.from += by * count;
    pane.shift(places.down ? 0 : by * round, places.down ? by * round : 0);
    this.putRows();
  }

  /** Places the items, and draws all of them or those that have come into view. */
  private draw(what: 'places' | 'rows'): void {
    if (this.disposed) return;
    if (this.drawing) {
      if (this.again !== 'rows') this.again = what;
      return;
    }
    this.drawing = true;
    try {
      let next: UIList['again'] = what;
      for (let pass = 0; next !== 'no' && pass < MOST_PASSES; pass++) {
        this.again = 'no';
        this.pass(next === 'rows');
        next = this.again;
      }
    } finally {
      this.drawing = false;
    }
  }

  private pass(all: boolean): void {
    if (all) this.countSlots();
    this.arrange(false);
    if (this.loops) this.turnRound();
    this.cover(all);
    for (let round = 1; this.moved && round < MOST_ROUNDS; round++) {
      this.arrange(true);
      this.cover(false);
    }
    this.putRows();
  }

  /** New slots have the size that their component has before it is filled; the others keep what was seen of them. */
  private countSlots(): void {
    const { places, count } = this;
    const known = places.count;
    let slots = count;
    if (this.loops && this.scrollPane && count) {
      const size = UIPackage.sizeOf(this.urlOf(0))[places.down ? 1 : 0];
      slots = count * (2 + Math.ceil(this.viewLength / (count * (size || 1))));
    }
    places.setCount(slots);
    const { widths, heights } = places;
    let url: string | undefined;
    let size: readonly [number, number] = [0, 0];
    for (let slot = known; slot < slots; slot++) {
      const next = this.urlOf(this.indexOfSlot(slot));
      // Looks the size up only when the component changes: thousands of items share a few.
      if (next !== url) size = UIPackage.sizeOf((url = next));
      widths[slot] = size[0];
      heights[slot] = size[1];
    }
    this.moved = true;
  }

  private arrange(keep: boolean): void {
    if (!this.moved) return;
    const { places, scrollPane: pane, anchor } = this;
    const before = places.startOf(anchor);
    places.arrange(this.width, this.height);
    this.moved = false;
    if (!pane) return;
    // Rows above have turned out larger than thought: what the player looks at stays where it is.
    const by = keep && this.virtual ? places.startOf(anchor) - before : 0;
    if (by) pane.shift(places.down ? 0 : by, places.down ? by : 0);
    pane.setSizes(this.width, this.height, places.contentWidth, places.contentHeight);
    this.clipWhenNeeded(pane.across.max > 0 || pane.down.max > 0);
    this.clipEnds();
  }

  private clipEnds(): void {
    const room = this.clipRoom;
    if (room.every((side, i) => side === this.drawnRoom[i])) return;
    this.drawnRoom = room;
    this.drawClip();
  }

  /** Gives every slot in view a row, puts those away that have left it, and fills what is new, or all. */
  private cover(all: boolean): void {
    const { places, from } = this;
    const former: (UIObject | null)[] = this.rows;
    let first = 0;
    let end = places.count;
    if (this.virtual) {
      const room = places.layout === 'page' ? 0 : Math.max(ROOM, this.overhang);
      first = places.firstAfter(this.viewStart - room);
      end = places.firstFrom(this.viewStart + this.viewLength + room);
    }
    if (!all && first === from && end - first === former.length) return;
    this.anchor = !all && from >= first && from < end ? from : first;
    for (let i = 0; i < former.length; i++) {
      const slot = from + i;
      const row = former[i]!;
      const stays = slot >= first && slot < end;
      if (stays && (!all || row.resourceURL === this.urlOf(this.indexOfSlot(slot)))) continue;
      this.putAway(row);
      former[i] = null;
    }
    const { spare: rows, fresh } = this;
    fresh.length = 0;
    for (let slot = first; slot < end; slot++) {
      let row = former[slot - from];
      if (!row) row = this.take(this.urlOf(this.indexOfSlot(slot)));
      if (all || row !== former[slot - from]) fresh.push(slot);
      rows.push(row);
      if (!this.virtual && super.childAt(slot) !== row) super.addChildAt(row, slot);
      else if (!row.parent) super.addChild(row);
    }
    former.length = 0;
    this.spare = former as UIObject[];
    this.rows = rows;
    this.from = first;
    for (const slot of fresh) this.fill(slot, rows[slot - first]!);
  }

  private fill(slot: number, row: UIObject): void {
    const index = this.indexOfSlot(slot);
    this.stretch(row);
    this.showSelected(row, index);
    this.renderer?.call(this.rendererOwner, index, row as never);
    this.noteSize(slot, row);
  }

  private noteSize(slot: number, row: UIObject): void {
    const { places } = this;
    if (places.widths[slot] === row.width && places.heights[slot] === row.height) return;
    places.widths[slot] = row.width;
    places.heights[slot] = row.height;
    this.moved = true;
  }

  private putRows(): void {
    const { places, from } = this;
    for (let i = 0; i < this.rows.length; i++) {
      const row = this.rows[i]!;
      this.stretch(row);
      row.setXY(places.xs[from + i]! + row.x - row.leftEdge, places.ys[from + i]! + row.y - row.topEdge);
    }
  }

  /** Rows that were authored as wide as the list stay so. */
  private stretch(row: UIObject): void {
    const [, right, , left] = this.places.margin;
    if (this.places.layout !== 'column' || row.initWidth !== this.initWidth - left - right) return;
    row.width = this.width - left - right;
  }

  /** A row component out of the pool, or a new one. It keeps the listeners that were added to it once. */
  private take(url: string): UIObject {
    const used = this.idle.get(url)?.pop();
    if (used) {
      used.visible = true;
      return used;
    }
    const row = UIPackage.createObjectFromURL(url);
    if (!row) throw new Error(`The list "${this.name}" has no item component "${url}"`);
    this.watch(row);
    return row;
  }

  private watch(row: UIObject): void {
    if (row instanceof UIComponent) row.opaque = true;
    row.isRow = true;
    row.on(Ev.TAP, this.tapped, this);
    row.on(Ev.SIZE_CHANGED, this.resized, this);
    row.on('removed', this.adopt, this);
  }

  private putAway(row: UIObject): void {
    if (row.disposed) return;
    // Rows that will soon be needed again stay where they are: taking them out costs more than hiding them.
    if (this.virtual) row.visible = false;
    else super.removeChild(row);
    const pool = this.idle.get(row.resourceURL);
    if (pool) pool.push(row);
    else this.idle.set(row.resourceURL, [row]);
  }

  /** A plain list was given children by hand, or has lost some. */
  private adopt(): void {
    if (this.virtual || this.disposed || this.drawing) return;
    const { places } = this;
    this.rows = [];
    for (let i = 0; i < super.numChildren; i++) {
      const row = super.childAt(i);
      if (!(row instanceof UIObject)) continue;
      this.watch(row);
      this.rows.push(row);
    }
    this.from = 0;
    this.count = this.rows.length;
    places.setCount(this.count);
    for (let i = 0; i < this.count; i++) this.noteSize(i, this.rows[i]!);
    this.moved = true;
    this.draw('places');
  }

  private resized(row: UIObject): void {
    const at = this.rows.indexOf(row);
    if (at < 0) return;
    this.noteSize(this.from + at, row);
    if (this.moved) this.draw('places');
  }

  private tapped(touch: TouchInfo): void {
    const row = touch.currentTarget as UIObject;
    const index = this.indexOfView(row);
    if (index < 0) return;
    this.selection.tap(index);
    this.showSelection();
    this.emit(Ev.CLICK_ITEM, row, touch);
  }

  private showSelection(): void {
    for (let i = 0; i < this.rows.length; i++) this.showSelected(this.rows[i]!, this.indexOfSlot(this.from + i));
  }

  private showSelected(row: UIObject, index: number): void {
    if (!(row instanceof UIButton)) return;
    const isLeftAlone = this.selection.mode === 'none';
    // Without a selection, check buttons flip by themselves. Radio buttons don't: nothing would unselect them again.
    row.flipsByTap = isLeftAlone && row.mode !== 'radio';
    if (!isLeftAlone) row.selected = this.selection.has(index);
  }
}
