import type { Callback } from '@/engine/events';

/** One request for a zip pack that waits in a queue. */
export class ObjZipQueue {
  /** Name of the pack. */
  fn_zip: string | null = null;
  type_zip = 0;
  cbFunc: Callback | null = null;
  cbObj: object | null = null;

  reset(): void {
    this.fn_zip = null;
    this.type_zip = 0;
    this.cbFunc = null;
    this.cbObj = null;
  }
}
