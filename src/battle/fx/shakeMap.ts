import { LayerShaker } from './LayerShaker';

/** Shakes the layers of the scene. */
export class shakeMap extends LayerShaker {
  private static made: shakeMap | null = null;

  static get I(): shakeMap {
    return (shakeMap.made ??= new shakeMap('shakeMap_runing'));
  }

  /** Mode 1 takes the level from row `id` of the shake table. A stronger running shake goes on. */
  shakeMap(mode: number, id: number, level = 1): void {
    this.request(mode, id, level);
  }

  runShakeMap(ms: number): void {
    this.step(ms);
  }
}
