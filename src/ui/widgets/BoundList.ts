import { Ev, listen } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIList, UIObject, ViewClass } from '@/engine/ui';

export type RowHandler<Item, Row> = (item: Item, row: Row, index: number) => void;

/** The children of a row by their `m_` names. */
type ChildOf<Row> = { [K in keyof Row & `m_${string}`]: Row[K] extends UIObject ? K : never }[keyof Row &
  `m_${string}`];

export interface RowHandlers<Item, Row> {
  draw: RowHandler<Item, Row>;
  /** A tap on the row. */
  tap?: RowHandler<Item, Row>;
  /** Taps on children of the row; these do not reach `tap`. */
  taps?: { [K in ChildOf<Row>]?: RowHandler<Item, Row> };
  /** What a row stands for: a tap counts only once that has been seen. The item with all that it says, unless it is given. */
  subject?(item: Item): unknown;
}

/** Whether two items say the same: answers bring new records also of what hasn't changed. */
function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  const parts = Object.entries(other);
  return (
    parts.length === Object.keys(one).length && parts.every(([key, part]) => part === one[key as keyof typeof one])
  );
}

/**
 * A plain or virtual list that shows typed items in typed rows. Handlers run on the owner and go with the list:
 *
 *     private readonly mails = new BoundList(this._viewComp.m_list, ROW, this, { draw: this.drawMail, tap: this.read });
 *     this.mails.show(GameService.mail.list);
 */
export class BoundList<Item, Row extends UIComponent> {
  items: readonly Item[] = [];
  private readonly wired = new WeakSet<Row>();

  /** `_row` is the view of the list's item component; it only gives the rows their type. */
  constructor(
    readonly list: UIList,
    _row: ViewClass<Row>,
    private readonly owner: object,
    private readonly handlers: RowHandlers<Item, Row>,
  ) {
    list.setRenderer(this.render, this);
    if (handlers.tap) list.onClickItem(this.tapRow, this);
  }

  get selected(): Item | undefined {
    return this.items[this.list.selectedIndex];
  }

  /** Draws these items; without an argument, the same ones again. */
  show(items: readonly Item[] = this.items): void {
    this.items = items;
    this.list.numItems = items.length;
  }

  /** The row that shows an item; null when it is out of view. */
  rowAt(index: number): Row | null {
    return this.list.itemView<Row>(index);
  }

  private render(index: number, view: UIObject): void {
    const row = view as Row;
    if (!this.wired.has(row)) this.wire(row);
    const item = this.items[index]!;
    const subject = this.handlers.subject ? this.handlers.subject.call(this.owner, item) : item;
    if (!isSame(row.subject, subject)) row.subject = subject;
    this.handlers.draw.call(this.owner, item, row, index);
  }

  private wire(row: Row): void {
    this.wired.add(row);
    for (const [name, handler] of Object.entries(this.handlers.taps ?? {})) {
      listen(row[name as keyof Row] as UIObject, Ev.TAP, (touch: TouchInfo) => {
        touch.stopPropagation();
        this.call(handler as RowHandler<Item, Row>, row);
      });
    }
  }

  private tapRow(row: Row): void {
    this.call(this.handlers.tap!, row);
  }

  private call(handler: RowHandler<Item, Row>, row: Row): void {
    const index = this.list.indexOfView(row);
    if (index in this.items) handler.call(this.owner, this.items[index]!, row, index);
  }
}
