import type { Texture } from 'pixi.js';
import type { PackageDef } from './schema';
import type { UIObject } from './UIObject';

/** Loaded UI packages and what is built from them. */
export declare class UIPackage {
  readonly name: string;
  /** Registers a package; `texture` finds the pictures of its files, which the resource manager has loaded. A second call under the same name answers the first package. */
  static add(data: PackageDef, texture: (file: string) => Texture | null): UIPackage;
  static remove(name: string): void;
  static get(name: string): UIPackage | null;
  /** Throws when the package isn't loaded or has no such component: a programming error. */
  static createObject(packageName: string, componentName: string): UIObject;
  static createObjectFromURL(url: string): UIObject | null;
  /** `ui://package/item`, or empty when there is no such item. */
  static getItemURL(packageName: string, itemName: string): string;
  static getItemTexture(url: string): Texture | null;
  /** Components of a package that are alive, for leak checks. */
  readonly liveObjects: number;
}
