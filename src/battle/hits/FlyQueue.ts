import { toInt } from '@/config/archive/cells';

/** A floating text that waits to be shown. */
export interface FlyText {
  msg: string;
  /** Where its object stood. */
  dx: number;
  dy: number;
  color: number;
  /** The facing that it flies by, or -1. */
  dir: number;
  time: number;
  /** The style. */
  effid: string;
  targetid: number;
  /** The mark of an element's advantage. */
  gank: number;
}

const BATCH_GAP = 50;
const BATCH_SIZE = 30;
const MOST_WAITING = 50;
const DROPPED = 5;
/** Longer than the gap, so that a text after a pause shows with the next step. */
const HEAD_START = 160;

/** Paces floating texts: a limited batch at most every 50 milliseconds. */
export class FlyQueue {
  /** New texts, and those that the last batch left over. */
  private _preflyPool: FlyText[] = [];
  private _prefly2Pool: FlyText[] = [];
  /** Numbers that are added to the next texts of their object, by its id. */
  private readonly _extraPool = new Map<number, number[]>();
  private _passTime = 0;

  constructor(
    private readonly show: (text: FlyText) => void,
    private readonly isPresent: (id: number) => boolean,
  ) {}

  add(text: FlyText): void {
    const waiting = this._preflyPool;
    if (!waiting.length) this._passTime = HEAD_START;
    else if (waiting.length > MOST_WAITING) waiting.splice(0, DROPPED);
    waiting.push(text);
  }

  addExtra({ targetid, msg }: FlyText): void {
    for (const id of this._extraPool.keys()) if (!this.isPresent(id)) this._extraPool.delete(id);
    const extras = this._extraPool.get(targetid) ?? [];
    if (extras.push(toInt(msg) || 0) > MOST_WAITING) extras.shift();
    this._extraPool.set(targetid, extras);
  }

  step(dt: number): void {
    const { _preflyPool: fresh, _prefly2Pool: carried } = this;
    if (!fresh.length && !carried.length) return;
    this._passTime += dt;
    if (this._passTime <= BATCH_GAP) return;
    this._passTime = 0;
    const ofCarried = Math.min(BATCH_SIZE, carried.length);
    const ofFresh = Math.min(BATCH_SIZE, fresh.length) - ofCarried;
    for (let i = 0; i < ofCarried; i++) this.showWithExtra(carried[i]!);
    for (let i = 0; i < ofFresh; i++) this.showWithExtra(fresh.shift()!);
    carried.length = 0;
    this._preflyPool = carried;
    this._prefly2Pool = fresh;
  }

  private showWithExtra(text: FlyText): void {
    const extras = this._extraPool.get(text.targetid);
    // Words, heals and lost shields can't take a number up.
    if (extras && /^\d+$/.test(text.msg)) {
      text.msg = String(toInt(text.msg) + extras.shift()!);
      if (!extras.length) this._extraPool.delete(text.targetid);
    }
    this.show(text);
  }
}
