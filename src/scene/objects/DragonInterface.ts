import { Container } from 'pixi.js';
import type { SkeletonDisplay } from '@/engine/skeleton';
import { DragonRES } from '@/res/loaders/DragonRES';

/** Base of the light skeletal views. */
export abstract class DragonInterface extends Container {
  /** Null while none is built. */
  _player: SkeletonDisplay | null = null;

  /** Plays the default animation when there is none of that name. 0 times loops, -1 plays as its data say. */
  anctionPlay(name: string, timeScale = 1, playTimes = -1): void {
    DragonRES.anctionPlay(this._player, name, playTimes, timeScale);
  }

  stopAction(): void {
    this._player?.stop();
  }
}
