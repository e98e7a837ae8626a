import type { Stereo } from './audio';

/** A sound of the game: a file of `content/sounds` has a default export of them by id. */
export interface Recording {
  make(): Stereo;
  /** Decibels below full scale of its loudest moment; see `master`. */
  loudness: number;
}

export * from './audio';
export * from './breath';
export * from './instruments';
export { Mix } from './Mix';
export * from './score';
