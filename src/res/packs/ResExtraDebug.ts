/*
 * Runs small tests by hand against the places a picture can be loaded from, the host bridge that
 * fetches packs, and the loader of walk grids. Resource tests use a fixed skeleton and grid, while
 * map tests work on a map id kept in localStore. Answers come back through callbacks and bus
 * events and end as tips, log lines or a texture on a sprite, which has to be handed over before a
 * picture can show. Map checks meet in _msgCheck_parseMap, which goes through LP_MapConfig and so
 * shares its single held grid with the rest of the program.
 */
import type { Sprite, Texture } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type BusEvent, type BusListener, GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide, use } from '@/core/registry';
import { res } from '@/engine/res';
import { localStore } from '@/engine/storage';
import { LP_MapConfig } from './LP_MapConfig';
import { ResExtraSDK } from './ResExtraSDK';
import { ResExtraSet } from './ResExtraSet';
import { ResExtraZipMap } from './ResExtraZipMap';

/** What the operations try out: a skeletal animation and a walk grid. */
const SKELETON = '21047';
const IMAGE = `assets/kvl_dragonbone/${SKELETON}_tex.png`;
/**
 * Inside a pack the same file sits one folder deeper, named after the pack:
 * assets/kvl_dragonbone/21047/21047_tex.png.
 */
const IMAGE_IN_PACK = `assets/kvl_dragonbone/${SKELETON}/${SKELETON}_tex.png`;
const GRID = '02001';

const STORE_KEY = 'mapLvTest';
const FIRST_MAP = 1001;
const LAST_MAP = 1100;

/** Tells which pictures a map has, and of what version. */
interface PictureVersion {
  id: unknown;
  jpg: unknown;
  ktx: unknown;
  g: unknown;
}

/**
 * These are functions so that the base address is read at each call. Nothing is put between base
 * and path, and the paths start without a slash, so the base has to end with one.
 */
const packaged = (path: string): string => WebParamInfo.getInfo().assetsUrl + path;
const served = (path: string): string => WebParamInfo.getInfo().assetCnd + path;
const atGame = (path: string): string => WebParamInfo.getInfo().gameUrl + path;
const tiles = (mapId: number): string => `assets/scene3/${ResExtraSet.getKeyFolder(mapId)}/`;

/** Lets developers try the zip packs by hand. */
export class ResExtraDebug {
  /**
   * While this is false, tell() shows nothing. Tips sent straight through ResExtraSet.showTip
   * still appear.
   */
  static DEBUG_LOG_ZIP = false;
  /** Shown texts: the test map, the map whose grid was read last, the state of a download. */
  static TEST_MAP_CUR = '';
  static TEST_MAP_ADD = '';
  static TEST_MAP_SDK_DL = '';
  private static made: ResExtraDebug | null = null;

  private readonly sdk = ResExtraSDK.createrIns();
  private picture: Sprite | null = null;
  private address = '';

  static get I(): ResExtraDebug {
    return (ResExtraDebug.made ??= new ResExtraDebug());
  }

  /**
   * The sprite stays the caller's; here only its texture is replaced. With null, pictures are
   * still loaded but shown nowhere.
   */
  set_debug_bitmap(picture: Sprite | null): void {
    this.picture = picture;
  }

  debug_00_res_sdkState(): void {
    ResExtraSet.showTip(`当前手机sdk版本为 ${use('ConfigUtil').str_state_sdk}`);
  }

  debug_01_res_img_asset(): void {
    this.showSample(packaged(IMAGE));
  }

  debug_02_res_img_cdn(): void {
    this.showSample(served(`resource/${IMAGE}`));
  }

  debug_03_res_img_zip(): void {
    this.showSample(served(`resource/${IMAGE_IN_PACK}`));
  }

  debug_04_res_zip_check(): void {
    this.ask(ResExtraSet.cdnZip_ske(SKELETON)!, 'd:ResExtraDebug:SDK 当前资源状态');
  }

  debug_05_res_zip_downLoad(): void {
    this.sdk.download_zip_withCheck(SKELETON, ResExtraSet.TYPE_ZIP_dragonBone);
  }

  debug_06_res_zip_del(): void {
    this.sdk.del_zip(SKELETON, ResExtraSet.TYPE_ZIP_dragonBone);
  }

  debug_07_res_sampleResVer(): void {
    const { appRVersion, baseVLib } = WebParamInfo.getInfo();
    // The keys of baseVLib carry the resource/ prefix. 'udef' means that the whole table is
    // absent; a table without this entry prints "undefined" instead.
    const version = baseVLib ? baseVLib[`resource/${IMAGE}`] : 'udef';
    console.log(`= > [ResExtraDebug] appRVersion : [${appRVersion}] | 材料版本为[${version}]`);
  }

  debug_08_res_img_gameUrl(): void {
    this.showSample(atGame(IMAGE));
  }

  debug_09_res(): void {}

  debug_downLoad(): void {
    // The listener goes in before the download starts, so that even an immediate completion is
    // heard.
    if (!this.listenOnce(GEvent.RES_EXREA_COMPLETE, this.debug_downLoad_complate)) return;
    if (this.sdk.download_zip(SKELETON, ResExtraSet.TYPE_ZIP_dragonBone)) return;
    ResExtraSet.showTip('d:[ResExtraDebug] 调用zip下载失败');
  }

  /**
   * Goes straight to the bridge, past ResExtra.able_zip, so no callback is queued there for this
   * pack.
   */
  debug_X_mapINI(): void {
    this.sdk.download_zip(GRID, ResExtraSet.TYPE_ZIP_ini);
  }

  /**
   * Reads the grid file from its pack folder without LP_MapConfig: nothing is parsed, retried or
   * held, and the bytes only prove that the address answers.
   */
  debug_X_map(): void {
    const loaded = (bytes: Uint8Array | null, address: string): void => {
      if (bytes) {
        console.log('= > [LP_MapConfig] 读取地图 成功');
        return;
      }
      console.error('= > [LP_MapConfig] 读取地图失败', address);
      ResExtraSet.showTip(`LP_MapConfig:_mapMgr.ini error : ${address}`);
    };
    res.getResByUrl(`resource/mapdata/${GRID}/${GRID}_mapMgr.ini`, loaded, null, 'bin');
  }

  debug_0_test_map_id_add(step = 1): number {
    const stored = Number(localStore.get(STORE_KEY)) || 0;
    // An empty or unreadable store counts as 0 and starts at 1001. Past the end it wraps: 1100
    // with step 1 gives 1101, which becomes 1001.
    let next = stored ? stored + step : FIRST_MAP;
    if (next > LAST_MAP) next = FIRST_MAP;
    if (next !== stored) localStore.set(STORE_KEY, String(next));
    ResExtraDebug.TEST_MAP_CUR = String(next);
    this.tell(`d:ResExtraDebug:测试地图${next}`);
    return next;
  }

  debug_1_check_mapID(): void {
    ResExtraDebug.TEST_MAP_CUR = localStore.get(STORE_KEY);
    this.tell(`d:测试检查 , 当前的测试地图ID是 ${ResExtraDebug.TEST_MAP_CUR}`);
  }

  debug_2_check_map(): void {
    this._msgCheck_parseMap(this.testMap);
  }

  debug_3_test_SDK_state(): void {
    this.ask(ResExtraSet.getZipMapPath_byMapID(this.testMap), 'd:ResExtraDebug:SDK 当前地图状态');
  }

  /**
   * Starts no download itself; it waits for the next RES_EXREA_MAP event and then checks the map
   * which that names.
   */
  debug_4_test_map_downLoad(): void {
    this.listenOnce(GEvent.RES_EXREA_MAP, this.debug_map_complate);
  }

  debug_5_test_map_id_reset(): void {
    localStore.set(STORE_KEY, String(FIRST_MAP));
    this.tell('d:ResExtraDebug:重置测试地图id为 1001');
  }

  debug_6_test_read_mapImg(picture: Sprite | null): void {
    this.set_debug_bitmap(picture);
    this.testView_img(packaged(`${tiles(this.testMap)}0_0.jpg`));
  }

  debug_7_test_read_mapImg_byDownload(picture: Sprite | null): void {
    this.set_debug_bitmap(picture);
    this.testView_img(served(`${tiles(this.testMap)}0_0.jpg`));
  }

  debug_8_test_apk_version(): void {
    this.tellPictures(packaged(`${tiles(this.testMap)}imgver.json`));
  }

  debug_9_test_SDK_version(): void {
    this.tellPictures(served(`${tiles(this.testMap)}imgver.json`));
  }

  debug_10_mapDL(mapId: number): void {
    const maps = ResExtraZipMap.I;
    // A map with newer files on the content server is not fetched as a pack, so this test comes
    // before the question whether a download is needed. Note that it takes the scene folder, the
    // other calls the map id.
    if (maps.checkCDN_byFolder(ResExtraSet.getKeyFolder(mapId))) {
      console.log('= > [ResExtraDebug] 地图有热更 ', mapId);
    } else if (!maps.will_toDownZipMap(mapId)) console.log('= > [ResExtraDebug] 地图不需要下载 ', mapId);
    else maps.startMapDownLoad(mapId);
  }

  debug_11_del_zip(): void {
    this.tell('d:ResExtraDebug:测试删除地图时候地图的状态为');
  }

  debug_11_mapImg(): void {}

  debug_12_testMap(mapId: number): void {
    console.log('= > [ResExtraDebug] 地图热更为 :', ResExtraZipMap.I.zipUrl_map_HasNewVer(mapId));
  }

  debug_13_func_dl(): void {}

  private get testMap(): number {
    // The fallback to 1001 is not written back, so the store stays empty until a test sets it.
    return Number(localStore.get(STORE_KEY)) || FIRST_MAP;
  }

  private tell(text: string): void {
    if (ResExtraDebug.DEBUG_LOG_ZIP) ResExtraSet.showTip(text);
  }

  private ask(zipPath: string, text: string): void {
    this.sdk.has_zip(zipPath, (answer) => this.tell(text + answer), null);
  }

  /** In place of an earlier registration. False where maps aren't cut into tiles. */
  private listenOnce<K extends BusEvent>(event: K, callback: BusListener<K>): boolean {
    if (!WebParamInfo.VERTYPE_splitMap) {
      ResExtraSet.showTip('d:不能检查 , 因为地图没切割的版本');
      return false;
    }
    // Both calls must get the same function object. The callers pass methods of the class for that
    // reason; an arrow function made anew at each call would never match, and registrations would
    // pile up.
    GEvent.event.remove(event, callback, this);
    GEvent.event.regist(event, callback, this);
    return true;
  }

  private debug_downLoad_complate(pack: string): void {
    GEvent.event.remove(GEvent.RES_EXREA_COMPLETE, this.debug_downLoad_complate, this);
    this.checkMap(Number(pack));
  }

  private debug_map_complate(mapId: number): void {
    GEvent.event.remove(GEvent.RES_EXREA_MAP, this.debug_map_complate, this);
    this.checkMap(mapId);
  }

  private checkMap(mapId: number): void {
    // A map without a scene has no picture folder to ask for. The check below still runs and
    // reports the unknown map.
    if (ResExtraSet.getKeyFolder(mapId) !== -1) this.tellPictures(served(`resource/${tiles(mapId)}imgver.json`));
    this._msgCheck_parseMap(mapId);
  }

  private tellPictures(address: string): void {
    const loaded = (found: PictureVersion | null): void => {
      if (found) this.tell(`d:ResExtraDebug:找到地图数据${[found.id, found.jpg, found.ktx, found.g].join('|')}`);
      else this.tell(`d:没有这个数据${address}`);
    };
    res.getResByUrl(address, loaded, null, 'json');
  }

  /**
   * Asking makes this scene the wanted one in LP_MapConfig, and once its grid arrives, a grid held
   * for another scene is freed.
   */
  private _msgCheck_parseMap(mapId: number): void {
    const scene = ResExtraSet.getKeyFolder(mapId);
    if (scene === -1) {
      this.tell(`d:ResExtraDebug:没有这个地图 ${mapId}`);
      return;
    }
    // LP_MapConfig takes the scene from the front and hands back the next four, so the callback
    // gets mapId as its first argument.
    const args = [scene, mapId, 20, 20, null];
    // When the grid is already there, LP_MapConfig queues no waiter and would never call back,
    // hence the direct call.
    if (LP_MapConfig.getMapData2_download(args, this._msgCheck_loadScene, this)?.data) this._msgCheck_loadScene(mapId);
    ResExtraDebug.TEST_MAP_ADD = String(mapId);
  }

  private _msgCheck_loadScene(mapId: number): void {
    const row = LocalConfig.getMapl()[ResExtraSet.getKeyFolder(mapId)];
    // For a grid that was just loaded, width and height are set before the waiters are called. A
    // missing row leaves five empty values, shown as "____".
    const numbers = [row?.id, row?.width, row?.height, row?.col, row?.row].join('_');
    this.tell(`d:= > [ResExtraDebug] 地图数据为 ${LocalConfig.getMapData_name(mapId)}${numbers}`);
  }

  private showSample(address: string): void {
    this.cleanTestRes();
    this.testView_img(address);
  }

  /** Each try loads the picture afresh. */
  private cleanTestRes(): void {
    for (const address of [atGame(IMAGE), served(`resource/${IMAGE}`), packaged(IMAGE)]) res.destroyRes(address);
  }

  private testView_img(address: string): void {
    // Set before the request, so that loadImg can tell the latest one even if the answer comes at
    // once.
    this.address = address;
    res.getResByUrl(address, this.loadImg, this, 'image');
  }

  private loadImg(texture: Texture | null, address: string): void {
    // Answers may arrive out of order: if a second address was asked for meanwhile, the first
    // texture is dropped. The sprite may also have been destroyed while loading.
    if (texture && this.picture && !this.picture.destroyed && address === this.address) this.picture.texture = texture;
  }
}

const classes = provide({ ResExtraDebug });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
