import type { Callback } from '../events';
import type { Align, ListOptions, VAlign } from './schema';
import { UIComponent } from './UIComponent';
import type { UIObject } from './UIObject';

export type ItemRenderer = (index: number, item: never) => void;

/**
 * A list: plain (a component for each item) or virtual (components only for the rows in view). Raises
 * `Ev.CLICK_ITEM` with the item, `Ev.SCROLL` and `Ev.SCROLL_END` through its pane.
 */
export declare class UIList extends UIComponent {
  layout: NonNullable<ListOptions['layout']>;
  lineGap: number;
  columnGap: number;
  columns: number;
  lines: number;
  align: Align;
  verticalAlign: VAlign;
  /** Address of the default row component. */
  defaultItem: string;
  selectionMode: NonNullable<ListOptions['selection']>;
  /** -1 for none. Setting it in code raises no event. */
  selectedIndex: number;
  /** Sets how an item is filled. */
  setRenderer(renderer: ItemRenderer | null, owner?: object | null): void;
  /** Chooses the row component by item index; answers an address. */
  setProvider(provider: ((index: number) => string) | null, owner?: object | null): void;
  /** From now on only the rows in view have components. */
  setVirtual(loop?: boolean): void;
  readonly virtual: boolean;
  /** Setting the count draws all items (those in view of a virtual list) at once, also when it is unchanged. */
  numItems: number;
  /** Draws the items again. */
  refreshVirtualList(): void;
  /** Plain lists: adds an item from the pool, or the given one. */
  addItem(url?: string): UIObject;
  removeItemAt(index: number): void;
  /** The component that shows item `index` now; nothing when it isn't in view. */
  itemView<T extends UIObject = UIObject>(index: number): T | null;
  /** The item index that a row component shows, -1 for none. */
  indexOfView(view: UIObject): number;
  /** Index of the first item in view. */
  readonly firstInView: number;
  /** Indexes of all items in view, ascending. */
  inView(): number[];
  scrollToView(index: number, animate?: boolean, setFirst?: boolean): void;
  getSelection(): number[];
  addSelection(index: number, scrollToView?: boolean): void;
  removeSelection(index: number): void;
  clearSelection(): void;
  selectAll(): void;
  /** Makes the list as large as that many items need, at most. */
  resizeToFit(count?: number, min?: number): void;
  onClickItem(callback: Callback, owner?: object | null): void;
  offClickItem(callback: Callback, owner?: object | null): void;
}
