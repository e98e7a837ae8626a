/*
 * Fetches the picture and JSON of a sheet, builds one sprite sheet from them and shares that
 * object among those who ask for the id. A request goes from forLoad through start, which may wait
 * for a pack, to request and then to build, which answers the waiting callbacks. forLoad neither
 * returns the sheet nor counts a use: callers read it with keyRes and report their use through
 * changeResUse. Sheets, addresses, tries and deadlines are held under the same string key, and
 * free clears them together.
 */
import type { Texture } from 'pixi.js';
import { App } from '@/core/App';
import { type Provided, provide } from '@/core/registry';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { type SheetData, SpriteSheet } from '@/engine/SpriteSheet';
import { ResExtraSet } from '../packs/ResExtraSet';
import { packFirst, pictureOnServer } from '../shared/packs';
import { UseCounts } from '../shared/UseCounts';
import { Waiters } from '../shared/Waiters';
import { UrlManager } from '../urls/UrlManager';

/**
 * The number 7 and the string "7" must reach the same map entry.
 */
const id = (style: number | string): string => String(style);

/** Loads sprite sheets by id, shares them among their users and frees them 10 s after the last one. */
export class AtlasRES {
  /** Characters, monsters and their parts. */
  static readonly LUJIN_CDN_AVATAR = 0;
  static readonly LUJIN_RES_EFFECT = 1;
  static readonly NUM_RETRY_LOAD = 5;
  /** Milliseconds for which a load counts as running. */
  static readonly TIME_LOAD_WAIT = 10_000;
  static readonly CLEANTIME = 10_000;
  private static readonly CLEAN_LOOP = 3000;
  private static made: AtlasRES | null = null;

  private readonly mData = new Map<string, SpriteSheet>();
  /** Loads started so far. */
  private readonly mErrorDic = new Map<string, number>();
  /**
   * Clock time until which the last start counts as running. A failure doesn't shorten it, so the
   * next try has to wait out the full 10 s unless free clears the entry.
   */
  private readonly mLoadTime = new Map<string, number>();
  /**
   * Filled when a load begins, so that free can destroy the files even if no sheet was built from
   * them.
   */
  private readonly addresses = new Map<string, readonly [image: string, json: string]>();
  private readonly mUse = new UseCounts(
    (key) => this.free(key),
    () => AtlasRES.CLEANTIME,
  );
  private readonly waiting = new Waiters();
  /** Sheets whose pack is being fetched, by pack name. */
  private readonly zipWaiting = new Map<string, { key: string; kind: number }[]>();
  private INITPOOL = false;

  static get I(): AtlasRES {
    return (AtlasRES.made ??= new AtlasRES());
  }

  /** Sheets built, for leak checks. */
  get size(): number {
    return this.mData.size;
  }

  keyRes(style: number | string): SpriteSheet | null {
    return this.mData.get(id(style)) ?? null;
  }

  /** 0: the callback will come, 1: refused, 2: built already, nothing is called. */
  forLoad(
    style: number | string,
    callback: (() => void) | null,
    owner: object | null,
    kind: number = AtlasRES.LUJIN_RES_EFFECT,
  ): 0 | 1 | 2 {
    const key = id(style);
    if (!callback) {
      console.error('= > [atlasRES] load can not , running is null  ', key);
      return 1;
    }
    if (this.mData.has(key)) {
      console.error('= > [atlasRES] load is down , no need again by ', key);
      return 2;
    }
    const started = this.mErrorDic.get(key) ?? 0;
    const running = (this.mLoadTime.get(key) ?? 0) > clock.now;
    // Five starts are the limit, but callers may still join the fifth while its 10 s last. Nothing
    // restarts by itself: after a failure in tries 1 to 4 the callbacks stay waiting until another
    // forLoad, made after the deadline, starts the next try.
    if (!running && started >= AtlasRES.NUM_RETRY_LOAD) return 1;
    this.waiting.join(key, callback, owner);
    if (running) return 0;
    this.mErrorDic.set(key, started + 1);
    this.mLoadTime.set(key, clock.now + AtlasRES.TIME_LOAD_WAIT);
    this.start(key, kind);
    return 0;
  }

  /** 0 stands for no sheet. */
  changeResUse(style: number | string, old: number | string = 0): void {
    // Taking before leaving keeps the count above zero when both ids are the same.
    if (id(style) !== '0') this.mUse.take(id(style));
    if (id(old) !== '0') this.mUse.leave(id(old));
    if (this.INITPOOL) return;
    this.INITPOOL = true;
    App.timer.doLoop(AtlasRES.CLEAN_LOOP, () => this.mUse.sweep());
  }

  cleanResByName(style: number | string): void {
    const key = id(style);
    // A count above zero is kept for the leave calls still to come; the sheet is freed either way.
    if (this.mUse.count(key) === 0) this.mUse.forget(key);
    this.free(key);
  }

  cleanAllAtlasRes(): void {
    this.mUse.sweepAll();
  }

  private start(key: string, kind: number): void {
    const effect = kind !== AtlasRES.LUJIN_CDN_AVATAR;
    const path = `assets/${effect ? 'eff' : 'avatar_morvathel'}/${key}`;
    const pack = ResExtraSet.fn_zip_parse(key);
    const waiting = this.zipWaiting.get(pack) ?? [];
    // Entered before packFirst is asked, so that step_Ready finds it even if called at once. When
    // packFirst returns false, the entry is taken out again and the files are requested directly.
    waiting.push({ key, kind });
    this.zipWaiting.set(pack, waiting);
    const files = () => [`${path}.json`, pictureOnServer(path)];
    if (packFirst(effect ? 'effect' : 'avatar', key, files, this.step_Ready, this)) return;
    waiting.pop();
    if (!waiting.length) this.zipWaiting.delete(pack);
    this.request(key, kind);
  }

  /** The files are loaded whether the pack has landed or not. */
  private step_Ready(pack: string, type: number): void {
    if (type !== ResExtraSet.TYPE_ZIP_avate && type !== ResExtraSet.TYPE_ZIP_eff) {
      console.error('= > [AtlasRES] 加载种类异常 ', type);
      return;
    }
    const waiting = this.zipWaiting.get(pack) ?? [];
    this.zipWaiting.delete(pack);
    for (const { key, kind } of waiting) this.request(key, kind);
  }

  private request(key: string, kind: number): void {
    const address = (part: 0 | 1) =>
      kind === AtlasRES.LUJIN_CDN_AVATAR ? UrlManager.getAvatar(key, part) : UrlManager.getEffectJson(key, part);
    const [image, json] = [address(0), address(1)];
    this.addresses.set(key, [image, json]);
    let picture: Texture | null = null;
    let data: SheetData | null = null;
    // Both files have to report, in either order and failed or not: the first brings this to 1 and
    // returns, the second brings it to 0 and decides.
    let left = 2;
    const arrived = (): void => {
      if (--left > 0) return;
      if (picture && data) this.build(key, picture, data);
      else {
        console.log('errorUrl:', key);
        // After the last try, drop those who wait: nobody would answer them.
        if (this.mErrorDic.get(key) === AtlasRES.NUM_RETRY_LOAD) this.waiting.drop(key);
      }
    };
    const onPicture = (value: Texture | null): void => {
      picture = value;
      arrived();
    };
    const onData = (value: SheetData | null): void => {
      data = value;
      arrived();
    };
    res.awaitResByUrl(image, onPicture, null, 'image');
    res.awaitResByUrl(json, onData, null, 'json');
  }

  private build(key: string, picture: Texture, data: SheetData): void {
    // Loads of one key can overlap once the 10 s are over, and the later one must not replace a
    // sheet in use. Without frames nothing is built, yet the callbacks are answered, so they have
    // to expect null from keyRes.
    if (data.frames && !this.mData.has(key)) {
      res.retain(picture);
      this.mData.set(key, new SpriteSheet(picture, data));
      // Free the sheet after a while if nobody uses it any more.
      if (this.mUse.count(key) === 0) this.mUse.leave(key);
    }
    this.waiting.answer(key);
  }

  /** Frames are left to whoever may still draw them; the picture leaves the graphics memory. */
  private free(key: string): void {
    const sheet = this.mData.get(key);
    if (sheet) res.release(sheet.picture);
    for (const address of this.addresses.get(key) ?? []) res.destroyRes(address);
    this.mData.delete(key);
    this.addresses.delete(key);
    // Forgetting the tries gives the id five new ones when it is wanted again.
    this.mErrorDic.delete(key);
    this.mLoadTime.delete(key);
  }
}

const classes = provide({ AtlasRES });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
