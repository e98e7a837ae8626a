import type { Texture } from 'pixi.js';
import { res } from '@/engine/res';

/**
 * Loads a picture (kind 0) and its description (kind 1) and calls back once both requests have answered; a file that
 * did not arrive is null.
 */
export function loadPair<T>(address: (kind: 0 | 1) => string, done: (picture: Texture | null, data: T | null) => void) {
  let picture: Texture | null = null;
  let data: T | null = null;
  let waiting = 2;
  const onPicture = (value: Texture | null): void => {
    picture = value;
    if (--waiting === 0) done(picture, data);
  };
  const onData = (value: T | null): void => {
    data = value;
    if (--waiting === 0) done(picture, data);
  };
  res.awaitResByUrl(address(0), onPicture, null, 'image');
  res.awaitResByUrl(address(1), onData, null, 'json');
}
