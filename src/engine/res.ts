import type { Texture } from 'pixi.js';
import { clock } from './clock';
import { download, type Fetch, fetchBytes, Unreachable } from './download';
import { Dispatcher } from './events';
import { heldPictures, holdPicture, letGoOfPicture } from './pictures';
import { standardProcessors } from './processors';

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

/** What a processor hands over for a file that was read and holds nothing: unlike undefined it isn't a failure. */
export const EMPTY_FILE = Symbol('empty file');

/** Turns an address into a value. `done` is called once; undefined or an `Unreachable` counts as a failure. */
export interface ResProcessor {
  /** `item.url` is the address as configured or asked for, `address` the mapped one that is to be fetched. */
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

/**
 * Events of the resource manager; group and item events carry a `GroupEvent`, those of the configuration its address.
 */
export const ResEv = {
  CONFIG_COMPLETE: 'res:configComplete',
  CONFIG_ERROR: 'res:configError',
  GROUP_PROGRESS: 'res:groupProgress',
  GROUP_COMPLETE: 'res:groupComplete',
  /** The group ended with failed items; no complete event follows. */
  GROUP_ERROR: 'res:groupError',
  /** An item of a group failed. One that was asked for by itself only calls back with undefined. */
  ITEM_ERROR: 'res:itemError',
} as const;

/** Milliseconds before the next try at files whose server can't be reached, and at most: many players may do the same. */
const [FIRST_PAUSE, LONGEST_PAUSE] = [1000, 10_000];

interface Waiter {
  (value: unknown, failed?: boolean): void;
  /** Hears nothing of a server that can't be reached, and waits on. */
  isPatient?: boolean;
}

/** One file: waiting, being loaded or in the cache. */
interface Entry {
  item: ResItem;
  value: unknown;
  state: 'waiting' | 'loading' | 'ready';
  priority: number;
  waiters: Waiter[];
  /** Destroyed before it had arrived: those who wait still get it, the cache doesn't keep it. */
  dropped: boolean;
  /** Its server couldn't be reached, and it's asked for again now and then. */
  isLate: boolean;
}

interface GroupLoad extends GroupEvent {
  failed: number;
}

const KINDS: Readonly<Record<string, string>> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  json: 'json',
  txt: 'text',
  xml: 'text',
  mp3: 'sound',
};

/**
 * Everything that is fetched goes through here: by name from a configuration, by group, or by address with a kind. At
 * most `maxLoading` loads run at once. Callbacks report the address as asked for, not as mapped.
 */
export class ResourceManager extends Dispatcher {
  maxLoading = 6;
  /** Maps every address just before it is fetched. */
  urlHook: ((address: string) => string) | null = null;
  /** One try at the bytes of a mapped address. Tests put their own files here. */
  fetch: Fetch = fetchBytes;
  private readonly items = new Map<string, ResItem>();
  private readonly itemsByUrl = new Map<string, ResItem>();
  /** The sheet that a part lies in. */
  private readonly parts = new Map<string, ResItem>();
  private readonly groups = new Map<string, readonly string[]>();
  private readonly loadedGroups = new Set<string>();
  private readonly groupLoads = new Map<string, GroupLoad>();
  private readonly entries = new Map<string, Entry>();
  /** In the order in which they get their turn. */
  private readonly waiting: Entry[] = [];
  /** Whose server couldn't be reached, and that somebody waits for all the same. */
  private readonly unreached: Entry[] = [];
  /** Timer of the next try at one of them; 0 for none. */
  private probe = 0;
  private pause = FIRST_PAUSE;
  private readonly processors = new Map(Object.entries(standardProcessors(this)));
  private loading = 0;

  /** The bytes of a mapped address, with a time limit and a few tries. */
  download(address: string): Promise<Uint8Array> {
    return download(this.fetch, address);
  }

  loadConfig(address: string, root: string): void {
    this.download(this.mapUrl(address))
      .then((bytes) => {
        this.addConfig(JSON.parse(new TextDecoder().decode(bytes)) as ResConfig, root);
        return ResEv.CONFIG_COMPLETE;
      })
      .catch((error) => {
        console.warn(`${address} didn't load: ${error}`);
        return ResEv.CONFIG_ERROR;
      })
      .then((type) => this.tell(() => this.emit(type, address)));
  }

  /** Adds entries without a file, for tests and generated groups. */
  addConfig(config: ResConfig, root: string): void {
    for (const given of config.resources) {
      const item = { ...given, url: root + given.url };
      this.items.set(item.name, item);
      this.itemsByUrl.set(item.url, item);
      for (const part of splitKeys(item.subkeys)) this.parts.set(part, item);
    }
    for (const { name, keys } of config.groups) this.groups.set(name, splitKeys(keys));
  }

  /** Also reports a group that is loaded already; two loads of one group merge. Higher priorities first. */
  loadGroup(name: string, priority = 0): void {
    const items = this.groupItems(name);
    const missing = items.filter((item) => !this.isReady(item));
    if (this.groupLoads.has(name)) {
      for (const item of missing) this.request(item, priority, null);
      return;
    }
    const known = this.groups.has(name);
    if (!known) console.warn(`There is no resource group "${name}"`);
    const load: GroupLoad = {
      groupName: name,
      itemsLoaded: items.length - missing.length,
      itemsTotal: items.length,
      item: null,
      failed: known ? 0 : 1,
    };
    this.groupLoads.set(name, load);
    if (!missing.length) this.groupDone(load);
    for (const item of missing) this.request(item, priority, (_, failed) => this.groupItemDone(load, item, failed));
  }

  isGroupLoaded(name: string): boolean {
    return this.groups.has(name) && this.groupItems(name).every((item) => this.isReady(item));
  }

  isGroupLoading(name: string): boolean {
    return this.groupLoads.has(name);
  }

  hasGroup(name: string): boolean {
    return this.groups.has(name);
  }

  groupItems(name: string): readonly ResItem[] {
    return (this.groups.get(name) ?? []).flatMap((key) => this.items.get(key) ?? this.parts.get(key) ?? []);
  }

  hasRes(name: string): boolean {
    return this.items.has(name) || this.parts.has(name) || this.entries.get(name)?.state === 'ready';
  }

  /** What is loaded under that name, address or sheet part; null otherwise. */
  getRes<T = unknown>(name: string): T | null {
    const item = this.items.get(name);
    const sheet = item ? undefined : this.parts.get(name);
    const entry = this.entries.get((item ?? sheet)?.url ?? name);
    if (entry?.state !== 'ready') return null;
    if (sheet !== entry.item) return entry.value as T;
    return (this.processors.get(sheet.type)?.part?.(entry.value, name) ?? null) as T | null;
  }

  /** Calls back at once when it is loaded, else later; with null when it failed. */
  getResAsync(name: string, callback: (value: never, name: string) => void, owner: object | null = null): void {
    const item = this.items.get(name) ?? this.parts.get(name);
    if (item) this.request(item, 0, () => callback.call(owner, this.getRes(name) as never, name));
    else callback.call(owner, this.getRes(name) as never, name);
  }

  getResByUrl(
    address: string,
    callback: (value: never, address: string) => void,
    owner: object | null,
    type?: string,
    priority = 0,
  ): void {
    this.request(this.itemAt(address, type), priority, (value) => callback.call(owner, value as never, address));
  }

  /**
   * As `getResByUrl`, for what is still wanted when it comes late: a server that can't be reached is no answer, and the
   * file is asked for again until there is one, or until it's destroyed. Meanwhile it `isLate`.
   */
  awaitResByUrl(
    address: string,
    callback: (value: never, address: string) => void,
    owner: object | null,
    type?: string,
    priority = 0,
  ): void {
    const waiter: Waiter = (value) => callback.call(owner, value as never, address);
    waiter.isPatient = true;
    this.request(this.itemAt(address, type), priority, waiter);
  }

  /** The file is awaited, but nobody knows when its server can be reached: nothing else should wait for it. */
  isLate(address: string): boolean {
    return this.entries.get(address)?.isLate === true;
  }

  /** The line is back: asks for all that couldn't be reached. */
  tryAgain(): void {
    this.pause = FIRST_PAUSE;
    for (const entry of this.unreached.splice(0)) {
      entry.isLate = false;
      this.queue(entry);
    }
    this.startNext();
  }

  /**
   * Drops the cache entry of a name, address or group. A picture lives on until nothing shows or holds it. Of a group,
   * what another group needs too stays. Returns whether there was anything to drop; a second call is harmless.
   */
  destroyRes(name: string): boolean {
    if (!this.groups.has(name)) return this.drop(this.items.get(name)?.url ?? name);
    this.loadedGroups.delete(name);
    const groups = [...this.loadedGroups, ...this.groupLoads.keys()];
    const needed = new Set(groups.flatMap((other) => this.groupItems(other)));
    return this.groupItems(name).filter((item) => !needed.has(item) && this.drop(item.url)).length > 0;
  }

  registerProcessor(type: string, processor: ResProcessor): void {
    this.processors.set(type, processor);
  }

  getProcessor(type: string): ResProcessor | null {
    return this.processors.get(type) ?? null;
  }

  /** The address that is fetched for one that was asked for. */
  mapUrl(address: string): string {
    return this.urlHook ? this.urlHook(address) : address;
  }

  /** Holds on a texture: it leaves the graphics memory when the last one is let go and its cache entry is dropped. */
  retain(texture: Texture): void {
    holdPicture(texture);
  }

  release(texture: Texture): void {
    letGoOfPicture(texture);
  }

  /** Cached files and pictures, for leak checks. */
  get stats(): { cached: number; textures: number; loading: number; waiting: number } {
    const waiting = this.waiting.length + this.unreached.length;
    const cached = this.entries.size - this.loading - waiting;
    return { cached, textures: heldPictures(), loading: this.loading, waiting };
  }

  private itemAt(address: string, type?: string): ResItem {
    const known = this.itemsByUrl.get(address);
    const kind = type ?? known?.type ?? kindOf(address);
    return known?.type === kind ? known : { name: address, url: address, type: kind };
  }

  private isReady(item: ResItem): boolean {
    return this.entries.get(item.url)?.state === 'ready';
  }

  private request(item: ResItem, priority: number, waiter: Waiter | null): void {
    let entry = this.entries.get(item.url);
    if (entry?.state === 'ready') {
      waiter?.(entry.value);
      return;
    }
    // Whoever wants an answer gets one; the others know that it is late.
    if (entry && !waiter?.isPatient) this.retry(entry);
    if (!entry) {
      entry = { item, value: null, state: 'waiting', priority, waiters: [], dropped: false, isLate: false };
      this.entries.set(item.url, entry);
      this.queue(entry);
    } else if (this.waiting.includes(entry) && entry.priority < priority) {
      entry.priority = priority;
      this.waiting.splice(this.waiting.indexOf(entry), 1);
      this.queue(entry);
    }
    entry.dropped = false;
    if (waiter) entry.waiters.push(waiter);
    this.startNext();
  }

  private queue(entry: Entry): void {
    let at = this.waiting.length;
    while (at > 0 && this.waiting[at - 1]!.priority < entry.priority) at--;
    this.waiting.splice(at, 0, entry);
  }

  private retry(entry: Entry): void {
    const at = this.unreached.indexOf(entry);
    if (at < 0) return;
    this.unreached.splice(at, 1);
    this.queue(entry);
  }

  /** One of those that couldn't be reached feels its way. */
  private feelWay(): void {
    this.probe = 0;
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
    if (this.unreached[0]) this.retry(this.unreached[0]);
    this.startNext();
  }

  private startNext(): void {
    while (this.loading < this.maxLoading && this.waiting.length) {
      const entry = this.waiting.shift()!;
      const { item } = entry;
      entry.state = 'loading';
      this.loading++;
      const done = (value: unknown) => {
        if (entry.state === 'loading') this.arrived(entry, value ?? null);
      };
      const processor = this.processors.get(item.type);
      if (!processor) console.warn(`Nothing reads resources of the kind "${item.type}": ${item.url}`);
      try {
        if (processor) processor.load(item, this.mapUrl(item.url), done);
        else done(null);
      } catch (error) {
        done(null);
        clock.report(error);
      }
    }
  }

  private arrived(entry: Entry, value: unknown): void {
    this.loading--;
    const isUnreached = value instanceof Unreachable;
    const failed = value === null || isUnreached;
    const waitsOn = ({ isPatient }: Waiter) => isPatient && isUnreached && !entry.dropped;
    const { waiters } = entry;
    entry.waiters = waiters.filter(waitsOn);
    entry.value = failed || value === EMPTY_FILE ? null : value;
    entry.state = entry.waiters.length ? 'waiting' : 'ready';
    const wasLate = entry.isLate;
    entry.isLate = entry.waiters.length > 0;
    if (entry.isLate) this.unreached.push(entry);
    else if (failed) this.entries.delete(entry.item.url);
    if (wasLate && !isUnreached) this.tryAgain();
    if (this.unreached.length) this.probe ||= clock.once(this.pause, this.feelWay, this);
    for (const waiter of waiters) if (!waitsOn(waiter)) this.tell(() => waiter(entry.value, failed));
    if (!failed && entry.dropped) this.drop(entry.item.url);
    this.startNext();
  }

  private groupItemDone(load: GroupLoad, item: ResItem, failed = false): void {
    if (failed) load.failed++;
    else load.itemsLoaded++;
    load.item = item;
    this.tell(() => this.emit(failed ? ResEv.ITEM_ERROR : ResEv.GROUP_PROGRESS, { ...load }));
    if (load.itemsLoaded + load.failed === load.itemsTotal) this.groupDone(load);
  }

  private groupDone(load: GroupLoad): void {
    this.groupLoads.delete(load.groupName);
    if (!load.failed) this.loadedGroups.add(load.groupName);
    this.emit(load.failed ? ResEv.GROUP_ERROR : ResEv.GROUP_COMPLETE, load);
  }

  private drop(address: string): boolean {
    const entry = this.entries.get(address);
    if (!entry) return false;
    if (entry.state !== 'ready') {
      // A group that is being loaded must be whole when it is reported.
      entry.dropped = ![...this.groupLoads.keys()].some((name) => this.groupItems(name).includes(entry.item));
      return true;
    }
    this.entries.delete(address);
    this.processors.get(entry.item.type)?.free?.(entry.value, entry.item);
    return true;
  }

  /** An error of a listener must not keep the others from hearing, nor the next loads from starting. */
  private tell(call: () => void): void {
    try {
      call();
    } catch (error) {
      clock.report(error);
    }
  }
}

function splitKeys(keys: string | undefined): string[] {
  return (keys ?? '')
    .split(',')
    .map((key) => key.trim())
    .filter(Boolean);
}

function kindOf(address: string): string {
  const ending = /\.(\w+)(?:[?#]|$)/.exec(address.slice(address.lastIndexOf('/') + 1))?.[1] ?? '';
  return KINDS[ending.toLowerCase()] ?? 'bin';
}

export const res = new ResourceManager();
