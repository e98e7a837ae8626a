import { type Provided, provide } from '@/core/registry';
import { onceHandle } from '@/core/util/onceHandle';
import type { Callback } from '@/engine/events';
import { res } from '@/engine/res';
import type { Sound } from '@/engine/sound';

/** One sound of the loader. */
export class GameASound {
  static readonly STATE_PRIMITIVE = 'primitive';
  static readonly STATE_LOADING = 'loading';
  static readonly STATE_COMPLETE = 'complete';

  id = '';
  /** The kind, as `GameSoundManager` names them. */
  type = '';
  /** Where it was loaded from. */
  url = '';
  /** When it was last asked for. */
  time = 0;
  state: 'primitive' | 'loading' | 'complete' = GameASound.STATE_PRIMITIVE;
  sound: Sound | null = null;
  /** Milliseconds after which the request that it is loaded for wants it to end; 0 for its whole length. */
  stopAfter = 0;
  /** The callback of the last request that came while it loads. */
  handler: onceHandle | null = null;

  replaceLoadDoneCall(callback?: Callback | null, receiver?: object | null, args?: readonly unknown[] | null): void {
    onceHandle.recycle(this.handler);
    this.handler = callback ? onceHandle.createByFun(callback, receiver ?? null, args ?? []) : null;
  }

  clear(): void {
    this.replaceLoadDoneCall();
    if (this.sound) res.destroyRes(this.url);
    this.sound = null;
    this.id = this.type = this.url = '';
    this.time = this.stopAfter = 0;
    this.state = GameASound.STATE_PRIMITIVE;
  }
}

const classes = provide({ GameASound });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
