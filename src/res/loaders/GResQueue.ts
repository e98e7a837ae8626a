import type { Texture } from 'pixi.js';
import { invoke } from '@/core/events/invoke';
import { type Provided, provide, use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';

/** Called with the picture, or null after the last failure, and its address. */
export type ImageCallback = (picture: Texture | null, address: string) => void;

/** A picture that is wanted, with all who want it. */
export interface QueueEntry {
  address: string;
  callbacks: ImageCallback[];
  owners: (object | null)[];
  retry: number;
  /** Where it is wanted, in scene pixels, and its squared distance to the last sort point. */
  x: number;
  y: number;
  distance: number;
}

/** Loads at a time, without those that are late. The engine allows more, which are left to the windows. */
const LANES = 4;

/** Loads a few pictures at a time, fresh ones before those that have failed. */
export class GResQueue {
  /** Failures after which a picture isn't queued again. */
  static readonly TIME_IMG_LOAD_AGAIN = 10;
  protected entries: QueueEntry[] = [];
  protected time_lastMsg = 0;
  private readonly running = new Set<string>();
  /** Timers: of the next check while a map is being switched or all lanes are taken, and of the next try of a failed picture. */
  private loading = -1;
  private retrying = 0;

  constructor(readonly group: string) {}

  asyncLoaderUrl(address: string, callback: ImageCallback, owner: object | null, front = false): void {
    this.add(address, callback, owner, front);
  }

  /** Forgets a picture without calling anybody. */
  pop(address: string): void {
    this.take(address);
  }

  isLoadingUrl(address: string): boolean {
    return this.running.has(address);
  }

  /** Empties the queue; with `call` everybody hears that no picture comes. */
  clean(call = false): void {
    const entries = this.entries;
    this.entries = [];
    this.running.clear();
    this.time_lastMsg = clock.now + 5000;
    if (call) for (const entry of entries) this.answer(entry, null);
  }

  init(call = false): void {
    this.clean(call);
  }

  protected add(address: string, callback: ImageCallback, owner: object | null, front: boolean): QueueEntry {
    let entry = this.find(address);
    if (!entry) {
      entry = { address, callbacks: [], owners: [], retry: 0, x: 0, y: 0, distance: 0 };
      this.entries.push(entry);
    }
    if (front) {
      const at = this.entries.indexOf(entry);
      this.entries[at] = this.entries[0]!;
      this.entries[0] = entry;
    }
    entry.callbacks.push(callback);
    entry.owners.push(owner);
    const loaded = res.getRes<Texture>(address);
    if (loaded) this.answer(this.take(address)!, loaded);
    this.nextLoad();
    return entry;
  }

  private find(address: string): QueueEntry | undefined {
    return this.entries.find((entry) => entry.address === address);
  }

  private take(address: string): QueueEntry | undefined {
    const entry = this.find(address);
    if (entry) this.entries.splice(this.entries.indexOf(entry), 1);
    this.running.delete(address);
    return entry;
  }

  private answer(entry: QueueEntry, picture: Texture | null): void {
    entry.callbacks.forEach((callback, i) => {
      invoke(callback, entry.owners[i] ?? null, [picture, entry.address]);
    });
  }

  /** The first that hasn't failed yet, else the one with the fewest failures. */
  private choose(): QueueEntry | null {
    if ([...this.running].filter((address) => !res.isLate(address)).length >= LANES) return null;
    let best: QueueEntry | null = null;
    for (const entry of this.entries) {
      if (this.running.has(entry.address)) continue;
      if (!best || entry.retry < best.retry) best = entry;
      if (best.retry === 0) break;
    }
    return best;
  }

  private nextLoad(): void {
    if (!this.entries.length || this.waitsForMap()) return;
    for (let entry = this.choose(); entry; entry = this.choose()) {
      if (entry.retry > 0) {
        clock.clear(this.retrying);
        this.retrying = clock.once(100 * entry.retry, this.startChosen, this);
        return;
      }
      this.start(entry);
    }
    // Those under way may turn out to be late.
    if (this.running.size >= LANES) this.lookAgain();
  }

  /** While a map is being switched nothing is fetched; it looks again later. */
  private waitsForMap(): boolean {
    if (!use('GameSceneManager').getInstance().isWaitingMap) return false;
    if (clock.now - this.time_lastMsg > 3000) {
      projUtils.showTip(GetTextUtil.gettext('地图加载中 , 稍候'));
      this.time_lastMsg = clock.now + 5000;
    }
    this.lookAgain();
    return true;
  }

  private lookAgain(): void {
    clock.clear(this.loading);
    this.loading = clock.once(2000, this.nextLoad, this);
  }

  private startChosen(): void {
    const entry = this.waitsForMap() ? null : this.choose();
    if (entry) this.start(entry);
  }

  private start(entry: QueueEntry): void {
    this.running.add(entry.address);
    // With a priority of 1, or each would wait for all files of a group.
    res.awaitResByUrl(entry.address, this.loadDone, this, 'image', 1);
  }

  private loadDone(picture: Texture | null, address: string): void {
    const entry = this.take(address);
    if (entry && picture) this.answer(entry, picture);
    else if (entry) this.failed(entry);
    this.nextLoad();
  }

  private failed(entry: QueueEntry): void {
    entry.retry++;
    const file = entry.address.slice(entry.address.lastIndexOf('/') + 1);
    if (entry.retry === 4) projUtils.showTip(GetTextUtil.gettext('地图图片异常 : ') + file);
    if (entry.retry <= GResQueue.TIME_IMG_LOAD_AGAIN) {
      this.entries.splice(entry.retry, 0, entry);
      return;
    }
    projUtils.showTip(GetTextUtil.gettext('加载地图材质失败 : ') + file);
    this.answer(entry, null);
  }
}

const classes = provide({ GResQueue });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
