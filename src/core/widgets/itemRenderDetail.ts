import type { UIList, UIObject } from '@/engine/ui';

type Handler<K> = (key: K, index: number, item: UIObject) => void;

/** Ties a list inside a row of another list to the window's handler, together with the row's key. */
export class itemRenderDetail<K = unknown> {
  static readonly poolFree: itemRenderDetail<never>[] = [];
  listC: UIList | null = null;
  outSidekey: K | null = null;
  cbFunc: Handler<K> | null = null;
  callObj: object | null = null;

  static create<K>(): itemRenderDetail<K> {
    return (itemRenderDetail.poolFree.pop() as itemRenderDetail<K> | undefined) ?? new itemRenderDetail<K>();
  }

  reset(key: K, list: UIList, handler: Handler<K>, receiver: object): void {
    this.outSidekey = key;
    this.listC = list;
    this.cbFunc = handler;
    this.callObj = receiver;
    list.setRenderer(this.itemRenderer, this);
  }

  setItemNum(count: unknown): void {
    if (this.listC) this.listC.numItems = Number(count) || 0;
  }

  itemRenderer(index: number, item: UIObject): void {
    if (this.outSidekey !== null && this.callObj) this.cbFunc?.call(this.callObj, this.outSidekey, index, item);
  }

  /** Empties the list and makes the adapter free for another one. */
  destroy(): void {
    this.listC?.setRenderer(null);
    this.setItemNum(0);
    this.outSidekey = null;
    this.listC = null;
    this.cbFunc = null;
    this.callObj = null;
    const free = itemRenderDetail.poolFree as unknown[];
    if (!free.includes(this)) free.push(this);
  }
}
