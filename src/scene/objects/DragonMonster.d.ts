// TODO(scene): gives way to the real class.
import { SceneMonster } from './SceneMonster';

/**
 * Declares types only and emits no code, so a signature here must agree with the class that runs
 * behind it.
 */
export declare class DragonMonster extends SceneMonster {
  readonly noObjAsset: boolean;
  readonly getCurrAction: string;
  anctionPlay(name: string, timeScale?: number, playTimes?: number): void;
  flashFace(face: number): void;
  getAttack(): boolean;
  showYanWu(effectId: number, x: number, y: number, scale?: number): void;
  setDirYanWu(): void;
  removeYanWu(): void;
}
