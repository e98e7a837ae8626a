import { IdleList } from '../shared/IdleList';

/** Called with the pack's name, its type and whether it has landed. */
export type PackCallback = (name: string, type: number, ok: boolean) => void;

/** One who waits for a pack; the records are used again. */
export class ObjZipQueue {
  private static readonly idle = new IdleList<ObjZipQueue>(100);

  fn_zip = '';
  type_zip = 0;
  cbFunc: PackCallback | null = null;
  cbObj: object | null = null;

  static creater(name: string, type: number, callback: PackCallback, owner: object | null): ObjZipQueue {
    const record = ObjZipQueue.idle.take() ?? new ObjZipQueue();
    return Object.assign(record, { fn_zip: name, type_zip: type, cbFunc: callback, cbObj: owner });
  }

  static destory(record: ObjZipQueue): void {
    record.reset();
    ObjZipQueue.idle.give(record);
  }

  reset(): void {
    Object.assign(this, { fn_zip: '', type_zip: 0, cbFunc: null, cbObj: null });
  }
}
