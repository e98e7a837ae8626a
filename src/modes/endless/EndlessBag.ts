import { numericFields } from '@/core/util/numericFields';
import { type EndlessGoods, TOOL_SLOTS } from './endlessMessages';

/** An item as the server sends it, with numbers that are no text. */
export const readGoods = (item: EndlessGoods): EndlessGoods => numericFields(item, ['entry', 'num', 'num_temp', 'pos']);
export const countOf = ({ num, num_temp }: EndlessGoods): number => Number(num ?? 0) + Number(num_temp ?? 0);

/** The consumables of the endless mode, and the five that are at hand. Changes of unknown entries are ignored. */
export class EndlessBag {
  /** By item id. */
  bagGoodsData: Record<number, EndlessGoods> = {};
  readonly toolGoodsData = Array.from<EndlessGoods | undefined>({ length: TOOL_SLOTS });

  initGoodsData(bag: Record<number, EndlessGoods> | undefined): void {
    this.toolGoodsData.fill(undefined);
    this.bagGoodsData = Object.fromEntries(Object.entries(bag ?? {}).filter(([, item]) => item));
    for (const item of Object.values(this.bagGoodsData)) this.place(readGoods(item));
  }

  slotOf(entry: number): number | undefined {
    const slot = this.toolGoodsData.findIndex((item) => item && Number(item.entry) === Number(entry));
    return slot < 0 ? undefined : slot;
  }

  /** Answers the free slot on which the item should go, if there is one and it has none. */
  add(item: EndlessGoods): number | undefined {
    const slot = this.slotOf(item.entry);
    this.bagGoodsData[item.entry] = item;
    // The slot must show the new record, which later changes will go to.
    if (slot !== undefined) this.toolGoodsData[slot] = item;
    const free = this.toolGoodsData.findIndex((held) => !held);
    return slot !== undefined || free < 0 ? undefined : free;
  }

  remove({ entry }: EndlessGoods): void {
    this.vacate(entry);
    delete this.bagGoodsData[entry];
  }

  recount({ entry, num, num_temp }: EndlessGoods): void {
    const stored = this.bagGoodsData[entry];
    if (stored) Object.assign(stored, { num, num_temp });
  }

  carry(item: EndlessGoods): void {
    const stored = this.putAway(item);
    if (stored) this.place(stored);
  }

  putAway({ entry, pos }: EndlessGoods): EndlessGoods | undefined {
    const stored = this.bagGoodsData[entry];
    if (stored) stored.pos = pos;
    this.vacate(entry);
    return stored;
  }

  private place(item: EndlessGoods): void {
    const slot = Number(item.pos) - 1;
    if (slot in this.toolGoodsData) this.toolGoodsData[slot] = item;
  }

  private vacate(entry: number): void {
    const slot = this.slotOf(entry);
    if (slot !== undefined) this.toolGoodsData[slot] = undefined;
  }
}
