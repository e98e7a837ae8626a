import type { Container, Texture } from 'pixi.js';
import type { Callback } from '../events';
import type { Align, LoaderOptions, VAlign } from './schema';
import { UIObject } from './UIObject';

/** What fetches and frees the pictures of external addresses; the game replaces the default one. */
export interface LoaderBackend {
  /** Answers once with the texture, or nothing when it can't be had. */
  load(address: string, done: (texture: Texture | null, address: string) => void): void;
  /** The loader no longer shows this texture. */
  free(texture: Texture, address: string): void;
}

/** Shows a picture by resource address, or a picture, movie or component by `ui://package/item`. */
export declare class UILoader extends UIObject {
  url: string;
  fit: NonNullable<LoaderOptions['fit']>;
  align: Align;
  verticalAlign: VAlign;
  autoSize: boolean;
  color: string;
  fillAmount: number;
  /** For movies. */
  playing: boolean;
  frame: number;
  texture: Texture | null;
  /** What is shown, once it is there. */
  readonly content: Container | null;
  /** Called on every picture that has arrived or failed (then with nothing). */
  onLoaded(callback: Callback | null, owner?: object | null): void;
  static backend: LoaderBackend;
}
