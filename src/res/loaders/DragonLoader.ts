/*
 * Collects the skeleton, atlas description and atlas picture of one animation and calls back when
 * the three are in or one has failed. loadLonggu asks for the pack first; then loadFiles takes
 * each file from the cache or joins a fetch shared by all loaders, and check puts it in its slot.
 * Addresses and data use the same slot order, so a file's address tells where it belongs. Loaders
 * are pooled: get one with create, and after recycle don't touch it again.
 */
import type { Texture } from 'pixi.js';
import { type Provided, provide } from '@/core/registry';
import { idOf } from '@/engine/ids';
import { res } from '@/engine/res';
import { ResExtraSet } from '../packs/ResExtraSet';
import { IdleList } from '../shared/IdleList';
import { packFirst, pictureOnServer } from '../shared/packs';
import { Waiters } from '../shared/Waiters';
import { UrlManager } from '../urls/UrlManager';
import { GRES } from './GRES';

/** The files of an animation in the order in which they are kept: skeleton, atlas description, atlas picture. */
const KINDS = ['bin', 'json', 'image'] as const;
/**
 * With GRES in its patient state, the four fetches are spaced by growing delays of 500, 1000 and
 * 1500.
 */
const TRIES = 4;

/** Loads the three files of one skeletal animation for one user; files that several want are fetched once. */
export class DragonLoader {
  private static readonly vecIns = new IdleList<DragonLoader>();
  private static readonly waiting = new Waiters();

  private mdStyle_loading = '';
  private vecUrl_ing: string[] = [];
  private vecData_ing: unknown[] = [];
  private loadProcCount = 0;
  private loadCompleteDB: ((name: string) => void) | null = null;
  private loadObj: object | null = null;

  static create(): DragonLoader {
    return DragonLoader.vecIns.take() ?? new DragonLoader();
  }

  static recycle(loader: DragonLoader | null | undefined): void {
    if (!loader) return;
    // Clearing the addresses and the callback first makes files that arrive late for the former
    // user count for nothing.
    loader.reset();
    DragonLoader.vecIns.give(loader);
  }

  /** The callback comes once, also when a file failed: then not all of the data are there. */
  loadLonggu(name: number | string, callback: (name: string) => void, owner: object): void {
    const style = String(name);
    if (style === this.mdStyle_loading && this.isLoadDone()) {
      callback.call(owner, style);
      return;
    }
    this.loadCompleteDB = callback;
    this.loadObj = owner;
    // The same name is still under way: the load goes on, and the new callback has replaced the
    // former one, which won't be called.
    if (style === this.mdStyle_loading) {
      console.log('= > [DragonLoader] no load longgu again', idOf(this));
      return;
    }
    this.mdStyle_loading = style;
    this.vecUrl_ing = [];
    this.vecData_ing = [];
    this.loadProcCount = 0;
    const files = () => {
      const path = `assets/kvl_dragonbone/${style}`;
      return [`${path}_ske.dbbin`, `${path}_tex.json`, pictureOnServer(`${path}_tex`)];
    };
    if (!packFirst('skeleton', style, files, this.step_Ready, this)) this.loadFiles();
  }

  getStyle(): string {
    return this.mdStyle_loading;
  }

  isLoadDone(): boolean {
    return this.loadProcCount === KINDS.length;
  }

  get dragonboneData(): Uint8Array | null {
    return (this.vecData_ing[0] as Uint8Array | undefined) ?? null;
  }

  get textureData(): object | null {
    return (this.vecData_ing[1] as object | undefined) ?? null;
  }

  get texture(): Texture | null {
    return (this.vecData_ing[2] as Texture | undefined) ?? null;
  }

  get url_dragonboneData(): string {
    return this.vecUrl_ing[0] ?? '';
  }

  get url_textureData(): string {
    return this.vecUrl_ing[1] ?? '';
  }

  get url_texture(): string {
    return this.vecUrl_ing[2] ?? '';
  }

  private step_Ready(pack: string, type: number): void {
    if (type !== ResExtraSet.TYPE_ZIP_dragonBone) {
      console.error('= > [DragonLoader] 加载种类异常 ', type);
      return;
    }
    // The loader may have been recycled or given another name while the pack was coming. Another
    // name in the same pack still matches, and its files are then loaded.
    const wanted = this.mdStyle_loading && this.loadCompleteDB ? ResExtraSet.fn_zip_parse(this.mdStyle_loading) : '';
    if (wanted === pack) this.loadFiles();
    else console.warn('= > [DragonLoader] 加载中止 , zip错过时机 ', pack);
  }

  private loadFiles(): void {
    const style = this.mdStyle_loading;
    // Set before any file is asked for, because check finds the slot by address and cached files
    // reach it within this call. Tails 1, 2 and 3 fill slots 0, 1 and 2.
    this.vecUrl_ing = [1, 2, 3].map((tail) => UrlManager.getDragonbone(style, tail));
    const waiting = DragonLoader.waiting;
    KINDS.forEach((kind, index) => {
      // Empty when a file before this one has failed at once, which ends the load.
      const address = this.vecUrl_ing[index];
      if (!address) return;
      const cached = res.getRes(address);
      if (cached) this.check(cached, address);
      else if (waiting.join(address, this.check, this)) {
        // Runs for the loader whose join opened the wait; the answer then goes to all loaders that
        // joined this address.
        GRES.getGameRes(address, (value: unknown) => waiting.answer(address, value, address), null, kind, TRIES);
      }
    });
  }

  /** Ignores files of a name that isn't wanted any more. */
  private check(value: unknown, address: string): void {
    const index = this.vecUrl_ing.indexOf(address);
    const callback = this.loadCompleteDB;
    // A filled slot is skipped as well, so a file reported twice counts once and three counts
    // really mean three files.
    if (index < 0 || !callback || this.vecData_ing[index]) return;
    const owner = this.loadObj;
    const name = this.mdStyle_loading;
    if (!value) {
      // Drops the files already received, so the getters give null or empty in the callback, and
      // the same name can be loaded afresh. The owner and name were copied above because this
      // clears them.
      this.reset();
      callback.call(owner, name);
      return;
    }
    this.vecData_ing[index] = value;
    if (++this.loadProcCount < KINDS.length) return;
    // Cleared before the call, since the callback may start another load on this loader and
    // clearing afterwards would wipe its new callback.
    this.loadCompleteDB = null;
    this.loadObj = null;
    callback.call(owner, name);
  }

  private reset(): void {
    this.mdStyle_loading = '';
    this.vecUrl_ing = [];
    this.vecData_ing = [];
    this.loadProcCount = 0;
    this.loadCompleteDB = null;
    this.loadObj = null;
  }
}

const classes = provide({ DragonLoader });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
