import { PLACE } from './align';
import type { Align, ListOptions, VAlign } from './schema';

const NONE = new Float64Array(0);
const LEAST = 16;
const COLUMNS = 6;

/** Where the items of a list lie. Items stand in lines, and the lines follow each other in the direction of scrolling. */
export class ListLayout {
  layout: NonNullable<ListOptions['layout']> = 'column';
  lineGap = 0;
  columnGap = 0;
  columns = 0;
  lines = 0;
  align: Align = 'left';
  verticalAlign: VAlign = 'top';
  margin: readonly [number, number, number, number] = [0, 0, 0, 0];
  count = 0;
  contentWidth = 0;
  contentHeight = 0;
  /** Sizes and places of the items, by index. */
  widths = NONE;
  heights = NONE;
  xs = NONE;
  ys = NONE;
  /** From where to where the line of an item reaches, in the direction of scrolling. */
  private starts = NONE;
  private ends = NONE;

  /** Lines follow each other downward; otherwise to the right. */
  get down(): boolean {
    return this.layout === 'column' || this.layout === 'flowRow';
  }

  setCount(count: number): void {
    this.count = count;
    if (count <= this.xs.length) return;
    const size = Math.max(count, this.xs.length * 2, LEAST);
    // All columns share one allocation: a browser takes longer to get memory than to fill it.
    const memory = new Float64Array(COLUMNS * size);
    let taken = 0;
    const grow = (former: Float64Array) => {
      const next = memory.subarray(taken, (taken += size));
      next.set(former);
      return next;
    };
    this.widths = grow(this.widths);
    this.heights = grow(this.heights);
    this.xs = grow(this.xs);
    this.ys = grow(this.ys);
    this.starts = grow(this.starts);
    this.ends = grow(this.ends);
  }

  /** Places all items in a view of that size. */
  arrange(viewWidth: number, viewHeight: number): void {
    const [top, right, bottom, left] = this.margin;
    const innerWidth = Math.max(0, viewWidth - left - right);
    const innerHeight = Math.max(0, viewHeight - top - bottom);
    if (this.layout === 'page') this.arrangePages(viewWidth, innerWidth, innerHeight);
    else this.arrangeLines(innerWidth, innerHeight);
  }

  /** The first item that reaches beyond that place. */
  firstAfter(place: number): number {
    let low = 0;
    let high = this.count;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.ends[middle]! > place) high = middle;
      else low = middle + 1;
    }
    return low;
  }

  /** The first item that begins at that place or beyond; the count when there is none. */
  firstFrom(place: number): number {
    let low = 0;
    let high = this.count;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.starts[middle]! >= place) high = middle;
      else low = middle + 1;
    }
    return low;
  }

  startOf(index: number): number {
    return this.starts[index] ?? 0;
  }

  endOf(index: number): number {
    return this.ends[index] ?? 0;
  }

  /**
   * How far a mask may reach beyond that place without a strip of the next line: up to `most`, and less than nothing to hide
   * a strip in front of it. It ends midway between two lines, for their shadows. Null where a line clearly goes on.
   */
  roomAfter(place: number, most: number): number | null {
    let line = this.firstAfter(place);
    // A line that nearly fits is shown whole.
    if (line < this.count && this.ends[line]! - place <= most) line = this.firstAfter(this.ends[line]!);
    const room = line < this.count ? this.starts[line]! - place : most;
    return room < -3 * most ? null : Math.min(room - this.gapBefore(line) / 2, most);
  }

  /** The same before that place. */
  roomBefore(place: number, most: number): number | null {
    let line = this.firstFrom(place) - 1;
    if (line >= 0 && place - this.starts[line]! <= most) line = this.firstFrom(this.starts[line]!) - 1;
    const room = line >= 0 ? place - this.ends[line]! : most;
    return room < -3 * most ? null : Math.min(room - this.gapBefore(line + 1) / 2, most);
  }

  private gapBefore(line: number): number {
    return line > 0 && line < this.count ? this.starts[line]! - this.ends[line - 1]! : 0;
  }

  private arrangeLines(innerWidth: number, innerHeight: number): void {
    const { down, count, layout } = this;
    const [top, right, bottom, left] = this.margin;
    const sizes = down ? this.heights : this.widths;
    const breadths = down ? this.widths : this.heights;
    const places = down ? this.ys : this.xs;
    const sides = down ? this.xs : this.ys;
    const gap = down ? this.lineGap : this.columnGap;
    const sideGap = down ? this.columnGap : this.lineGap;
    const room = down ? innerWidth : innerHeight;
    const begin = down ? top : left;
    const sideBegin = down ? left : top;
    const most = layout === 'flowRow' ? this.columns : layout === 'flowColumn' ? this.lines : 1;
    let place = begin;
    let end = begin;
    let broadest = 0;
    for (let first = 0; first < count; ) {
      let side = 0;
      let size = 0;
      let next = first;
      do {
        sides[next] = side;
        side += breadths[next]! + sideGap;
        size = Math.max(size, sizes[next]!);
        next++;
      } while (next < count && (most ? next - first < most : side + breadths[next]! <= room + 0.5));
      broadest = Math.max(broadest, side - sideGap);
      end = place + size;
      for (let i = first; i < next; i++) {
        places[i] = place;
        this.starts[i] = place;
        this.ends[i] = end;
      }
      place = end + gap;
      first = next;
    }
    // The lines lie as one block in the breadth of the view, and so do too few of them in its length.
    const sidePlace = PLACE[down ? this.align : this.verticalAlign];
    const single = most === 1;
    const shift = sideBegin + Math.max(0, room - broadest) * sidePlace;
    const length = down ? innerHeight : innerWidth;
    const push = Math.max(0, length - (end - begin)) * PLACE[down ? this.verticalAlign : this.align];
    for (let i = 0; i < count; i++) {
      sides[i] = single ? sideBegin + (room - breadths[i]!) * sidePlace : sides[i]! + shift;
      places[i] = places[i]! + push;
      this.starts[i] = this.starts[i]! + push;
      this.ends[i] = this.ends[i]! + push;
    }
    const whole = count ? end + (down ? bottom : right) : 0;
    const across = count ? broadest + (down ? left + right : top + bottom) : 0;
    this.contentWidth = down ? across : whole;
    this.contentHeight = down ? whole : across;
  }

  private arrangePages(viewWidth: number, innerWidth: number, innerHeight: number): void {
    const { count, columnGap, lineGap } = this;
    const [top, , , left] = this.margin;
    const width = this.widths[0] || 1;
    const height = this.heights[0] || 1;
    const columns = this.columns || Math.max(1, Math.floor((innerWidth + columnGap) / (width + columnGap)));
    const lines = this.lines || Math.max(1, Math.floor((innerHeight + lineGap) / (height + lineGap)));
    const across = Math.max(0, innerWidth - columns * (width + columnGap) + columnGap) * PLACE[this.align];
    const down = Math.max(0, innerHeight - lines * (height + lineGap) + lineGap) * PLACE[this.verticalAlign];
    for (let i = 0; i < count; i++) {
      const page = Math.floor(i / (columns * lines));
      const onPage = i % (columns * lines);
      this.starts[i] = page * viewWidth;
      this.ends[i] = (page + 1) * viewWidth;
      this.xs[i] = page * viewWidth + left + across + (onPage % columns) * (width + columnGap);
      this.ys[i] = top + down + Math.floor(onPage / columns) * (height + lineGap);
    }
    this.contentWidth = Math.ceil(count / (columns * lines)) * viewWidth;
    this.contentHeight = 0;
  }
}
