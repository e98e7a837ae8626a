import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { StoredCallback } from './StoredCallback';

const COLOR_OPEN = '[color';
const COLOR_CLOSE = '[/color]';
const STOPPED = -1;

export interface TextField {
  text: string;
  /** Keeps letters from moving to another line while more come. */
  isTyped?: boolean;
}

/** A typewriter: reveals a text in a field one character at a time, and each colour block in one step. */
export class TextEffect2 {
  private key = '';
  private field: TextField | null = null;
  private _txtStr = '';
  private interval = 500;
  /** Characters shown so far. */
  private num = 0;
  private _tid = STOPPED;
  private readonly done = new StoredCallback();
  private readonly callback = new StoredCallback();

  get KEY(): string {
    return this.key;
  }

  playTxtOnce(key: string, field: TextField, text = '', interval = 100): void {
    this.cleanTxtEffect();
    this.key = key;
    this.field = field;
    this._txtStr = text;
    this.interval = Math.trunc(interval);
    this.num = 0;
    field.isTyped = true;
    field.text = '';
    if (text && text !== '0') this.resume();
  }

  pause(): void {
    clock.clear(this._tid);
    this._tid = STOPPED;
  }

  resume(): void {
    this.pause();
    this._tid = clock.every(this.interval, this.step, this);
  }

  /** Shows the whole text. */
  setTxt(): void {
    if (this.field) this.field.text = this._txtStr;
  }

  cleanTxtEffect(): void {
    this.doDone(false);
  }

  /** Ends a running reveal; a paused one stays as it is. */
  doDone(call = true): void {
    if (this._tid === STOPPED) return;
    this.pause();
    this.num = 0;
    if (call) this.done.run();
  }

  restart(): void {
    this.pause();
  }

  recycle(): void {
    this.pause();
    this.key = '';
    this.field = null;
    this.callback.set(null);
  }

  /** The function is given the typewriter. */
  setPlayDoneFun(done: Callback | null, owner: object | null = null): void {
    this.done.set(done, owner, this);
  }

  setCallback(callback: Callback | null, owner: object | null = null, args: unknown = null): void {
    this.callback.set(callback, owner, args);
  }

  runCallbackFun(): void {
    this.callback.run();
  }

  getCallbackFun(): Callback | null {
    return this.callback.callback;
  }

  getArgThis(): object | null {
    return this.callback.owner;
  }

  getArgs(): unknown {
    return this.callback.args;
  }

  private step(): void {
    const text = this._txtStr;
    const blockEnd = text.startsWith(COLOR_OPEN, this.num) ? text.indexOf(COLOR_CLOSE, this.num) : -1;
    this.num = blockEnd < 0 ? this.num + 1 : blockEnd + COLOR_CLOSE.length;
    if (this.field) this.field.text = text.slice(0, this.num);
    if (this.num < text.length) return;
    this._txtStr = '';
    this.doDone();
  }
}
