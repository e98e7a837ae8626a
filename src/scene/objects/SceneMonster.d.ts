// TODO(scene): gives way to the real class.
import type { Info_SceneMonster } from '../records/Info_SceneMonster';
import { SceneMovie } from './SceneMovie';

/**
 * Types alone: a declaration file emits no JavaScript, so each member named here needs a matching
 * one in the class that exists at run time.
 */
export declare class SceneMonster extends SceneMovie {
  misMy: boolean;
  readonly isDead: boolean;
  getInfo(): Info_SceneMonster;
  isAsset(): boolean;
  typeHuman(): boolean;
  typeMonster(): boolean;
  atQueue(): boolean;
  is_zhaohuan(): boolean;
  setHp(hp: number): void;
  updateState(state: number): void;
  setdir(dir: number): void;
}
