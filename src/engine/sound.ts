import { Dispatcher } from './events';

export type SoundKind = 'music' | 'effect' | 'voice';

/** One sound being played. Raises `Ev.SOUND_COMPLETE` when its last run ends by itself. */
export declare class SoundChannel extends Dispatcher {
  readonly url: string;
  readonly kind: SoundKind;
  /** 0..1, on top of the volume of its kind. */
  volume: number;
  /** Seconds. */
  readonly position: number;
  readonly length: number;
  readonly playing: boolean;
  stop(): void;
}

/** A loaded sound. */
export declare class Sound {
  constructor(url: string, data: ArrayBuffer | null);
  /** Seconds; 0 until known. */
  readonly length: number;
  /** Always answers a channel, also while the browser still keeps sound locked. `loops` 0 is endless. */
  play(kind: SoundKind, loops?: number, startAt?: number): SoundChannel;
  dispose(): void;
}

/** Volume 0..1 of a kind of sound. */
export declare function setKindVolume(kind: SoundKind, volume: number): void;
/** Silences everything while the game lies in the background. */
export declare function setMuted(muted: boolean): void;
