import type { Callback } from '@/engine/events';
import { SoundIds } from './SoundIds';

declare module '@/core/registry' {
  interface Registry {
    GameSoundManager: typeof GameSoundManager;
  }
}

/** Plays every sound of the game by id and kind. */
export declare class GameSoundManager extends SoundIds {
  static readonly I: GameSoundManager;
  mainMusicType: number;
  readonly curBgID: string;
  /** The third, fourth and eighth argument are without effect. */
  playSND(
    id: string,
    kind?: string,
    _third?: unknown,
    _fourth?: unknown,
    callback?: Callback | null,
    owner?: object | null,
    args?: unknown[] | null,
    _eighth?: unknown,
    stopAfter?: number,
  ): void;
  /** For taps: at most one in 50 ms. */
  playByNoBusy(id: string, kind?: string): void;
  playMainBGM(): void;
  backToBeforeBgMusic(): void;
  cleanBG(): void;
  closeMusic(): void;
  closeSound(): void;
  cleanNpcSound(): void;
  cleanPlayersSound(): void;
  closeWalkSound(): void;
  stopAllEffect(): void;
  stopEffectById(id: string): void;
  // The only sound that a channel plays from now on; without an id it plays all again.
  changeEffect(id?: string): void;
  changeBG(id?: string): void;
  changeRole(id?: string): void;
  changeRoles(id?: string): void;
  changeWalk(id?: string): void;
  setBG(on: boolean): void;
  setSound(on: boolean): void;
  changeBgVolume(volume: number): void;
  changeYxVolume(volume: number): void;
  changeYyVolume(volume: number): void;
  isPlaying(id: string, kind?: string): boolean;
  getSoundLength(): number;
  /** Stops and resumes with the app from now on. */
  regLifeCycle(): void;
}
