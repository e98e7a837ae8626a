import type { Texture } from 'pixi.js';
import type { Callback } from './events';
import { Dispatcher } from './events';

/** One entry of a resource configuration. */
export interface ResItem {
  name: string;
  url: string;
  /** `image`, `json`, `text`, `bin`, `sheet`, `sound`, or a kind that the game registers. */
  type: string;
  /** For sheets: the names of the pictures in it, separated by commas. */
  subkeys?: string;
}

export interface ResConfig {
  resources: readonly ResItem[];
  groups: readonly { name: string; keys: string }[];
}

/** Turns an address into a value. `done` is called once; nothing counts as a failure. */
export interface ResProcessor {
  load(item: ResItem, address: string, done: (value: unknown) => void): void;
  /** Frees what `load` made. */
  free?(value: unknown, item: ResItem): void;
  /** A part of the value by name, such as a picture in a sheet. */
  part?(value: unknown, key: string): unknown;
}

export interface GroupEvent {
  groupName: string;
  itemsLoaded: number;
  itemsTotal: number;
  item: ResItem | null;
}

/** Events of the resource manager; group events carry a `GroupEvent`. */
export const ResEv = {
  CONFIG_COMPLETE: 'res:configComplete',
  CONFIG_ERROR: 'res:configError',
  GROUP_PROGRESS: 'res:groupProgress',
  GROUP_COMPLETE: 'res:groupComplete',
  /** The group ended with failed items; no complete event follows. */
  GROUP_ERROR: 'res:groupError',
  ITEM_ERROR: 'res:itemError',
} as const;

/**
 * Everything that is fetched goes through here: by name from a configuration, by group, or by address with a kind. At
 * most `maxLoading` loads run at once. Callbacks report the address as asked for, not as mapped.
 */
export declare class ResourceManager extends Dispatcher {
  maxLoading: number;
  /** Maps every address just before it is fetched. */
  urlHook: ((address: string) => string) | null;
  loadConfig(address: string, root: string): void;
  /** Adds entries without a file, for tests and generated groups. */
  addConfig(config: ResConfig, root: string): void;
  /** Also reports a group that is loaded already; two loads of one group merge. Higher priorities first. */
  loadGroup(name: string, priority?: number): void;
  createGroup(name: string, keys: readonly string[], replace?: boolean): boolean;
  isGroupLoaded(name: string): boolean;
  hasGroup(name: string): boolean;
  groupItems(name: string): readonly ResItem[];
  hasRes(name: string): boolean;
  /** What is loaded under that name, address or sheet part; nothing otherwise. */
  getRes<T = unknown>(name: string): T | null;
  /** Calls back at once when it is loaded, else later; with nothing when it failed. */
  getResAsync(name: string, callback: (value: never, name: string) => void, owner?: object | null): void;
  getResByUrl(
    address: string,
    callback: (value: never, address: string) => void,
    owner: object | null,
    type?: string,
  ): void;
  /**
   * Drops the cache entry of a name, address or group. A picture lives on until nothing shows or holds it. Answers
   * whether there was one; a second call is harmless.
   */
  destroyRes(name: string): boolean;
  registerProcessor(type: string, processor: ResProcessor): void;
  getProcessor(type: string): ResProcessor | null;
  /** Holds on a texture: it is freed when the last one is let go and its cache entry is dropped. */
  retain(texture: Texture): void;
  release(texture: Texture): void;
  /** Cached files and pictures, for leak checks. */
  readonly stats: { cached: number; textures: number; loading: number; waiting: number };
}

export declare const res: ResourceManager;

export type { Callback };
