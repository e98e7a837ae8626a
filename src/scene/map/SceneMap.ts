import { Container, Rectangle, type Texture } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { TimeBattle } from '@/core/time/TimeBattle';
import { GResQueueMap } from '@/res/loaders/GResQueueMap';
import { ImgArchives } from '@/res/loaders/ImgArchives';
import { CarmackUtil } from './CarmackUtil';
import { SceneMapTile } from './SceneMapTile';

/** By column, then by row. */
export type MapTiles = Record<number, Record<number, SceneMapTile>>;

/** Devices other than iOS have the memory to keep unused tiles that much longer. */
const ROOMY_DEVICE = 5;
const CHECKS_PER_PERIOD = 3;
/** Pixels around the view whose tiles load too, so that none is on screen before it has come. */
const LOOK_AHEAD = 128;

/** The layer of the map's picture tiles: loads those in view, nearest first, and frees the others after a while. */
export class SceneMap extends Container {
  /** Scene id of the current map. */
  mapid = 0;
  /** Size of the map in tiles, not rounded. */
  private idW = 0;
  private idH = 0;
  private tiles: MapTiles = {};
  /** The addresses of the tiles in view, shown or awaited. Each holds one count in the archive. */
  private readonly wanted = new Set<string>();
  private readonly area = new Rectangle();
  private readonly view = new Rectangle();
  private readonly cmk: CarmackUtil;
  private readonly imgCache = new ImgArchives('SceneMap');
  private readonly resQueue = new GResQueueMap('SceneMap');

  constructor(
    readonly tileWidth: number,
    readonly tileHeight: number,
    readonly mapRootUrl: string,
  ) {
    super({ label: 'SceneMap' });
    this.cmk = new CarmackUtil(tileWidth, tileHeight);
    if (GConst.TIME_MAP_IMG_CLEAR_UP || WebParamInfo.getInfo().releaseType === 'ios') return;
    GConst.TIME_MAP_IMG_CLEAR *= ROOMY_DEVICE;
    GConst.TIME_MAP_IMG_CLEAR_CIC *= ROOMY_DEVICE;
    GConst.TIME_MAP_IMG_CLEAR_UP = true;
  }

  initMap(sceneId: number, mapWidth: number, mapHeight: number): void {
    this.reset();
    this.idW = mapWidth / this.tileWidth;
    this.idH = mapHeight / this.tileHeight;
    this.cmk.initMapSize(mapWidth, mapHeight);
    this.mapid = Number(sceneId);
  }

  /** Follows the camera; the tiles nearest to the centre load first. */
  showRect(view: Rectangle, centreX: number, centreY: number): void {
    const area = this.area.copyFrom(this.view.copyFrom(view)).pad(LOOK_AHEAD);
    area.x = Math.max(0, area.x);
    area.y = Math.max(0, area.y);
    if (!this.cmk.checkView(area)) return;
    this.removeOut();
    this.checkQueue(centreX, centreY);
    this.resQueue.sortOn(centreX, centreY);
  }

  reset(): void {
    this.recycle();
    const step = Math.floor(GConst.TIME_MAP_IMG_CLEAR_CIC / CHECKS_PER_PERIOD);
    TimeBattle.I.cycleCall(this.imgCache.check, this.imgCache, TimeBattle.MAP_IMG_RECYCLE, step);
  }

  cleanMap(): void {
    this.recycle();
  }

  /** Whether all of the view is painted, but for tiles that can't be had. */
  get isWhole(): boolean {
    const { view, tileWidth, tileHeight } = this;
    const isMissing = (url: string) => {
      const { row, column } = this.parseUrl_toMap(url);
      if (this.tiles[column]?.[row]) return false;
      return view.intersects(new Rectangle(column * tileWidth, row * tileHeight, tileWidth, tileHeight));
    };
    return !view.isEmpty() && ![...this.wanted].some(isMissing);
  }

  getTiles(): Readonly<MapTiles> {
    return this.tiles;
  }

  getUrl(column: number, row: number): string {
    return `${this.mapRootUrl}${this.mapid}/${row}_${column}.jpg`;
  }

  parseUrl_toMap(url: string): { sceneId: number; row: number; column: number } {
    const [folder, file = ''] = url.split('/').slice(-2);
    const [row = '', column = ''] = file.split('_');
    return { sceneId: Number(folder), row: Number.parseInt(row, 10), column: Number.parseInt(column, 10) };
  }

  private removeOut(): void {
    const coming = this.cmk.getInTiles();
    for (const tile of this.cmk.getOutTiles()) {
      // The last column and row of the overlap are in both lists.
      if (!coming.some((other) => other.equals(tile))) this.cleanCache(tile.x, tile.y);
    }
    this.cmk.cleanOutTiles();
  }

  private cleanCache(column: number, row: number): void {
    this.tiles[column]?.[row]?.recyle();
    delete this.tiles[column]?.[row];
    const url = this.getUrl(column, row);
    if (!this.wanted.delete(url)) return;
    this.imgCache.pop(url);
    if (!this.resQueue.isLoadingUrl(url)) this.resQueue.pop(url);
  }

  private checkQueue(centreX: number, centreY: number): void {
    const requests = this.cmk
      .getInTiles()
      .filter(({ x, y }) => x < this.idW && y < this.idH)
      .map(({ x, y }) => ({ url: this.getUrl(x, y), x: (x + 0.5) * this.tileWidth, y: (y + 0.5) * this.tileHeight }));
    this.cmk.cleanInTiles();
    // Sort before queueing: an idle queue starts to load with the first request.
    requests.sort((a, b) => Math.hypot(a.x - centreX, a.y - centreY) - Math.hypot(b.x - centreX, b.y - centreY));
    for (const { url, x, y } of requests) {
      if (this.wanted.has(url)) continue;
      this.wanted.add(url);
      this.imgCache.push(url);
      this.resQueue.queueMapUrl(url, x, y, this.setTileView, this);
    }
  }

  private setTileView(texture: Texture | null, url: string): void {
    const { sceneId, column, row } = this.parseUrl_toMap(url);
    if (!texture || sceneId !== this.mapid) {
      this.wanted.delete(url);
      this.imgCache.destory(url);
    } else if (this.wanted.has(url)) this.showTile(texture, column, row);
  }

  private showTile(texture: Texture, column: number, row: number): void {
    const rows = (this.tiles[column] ??= {});
    const { bmp } = (rows[row] ??= SceneMapTile.getTile());
    bmp.texture = texture;
    bmp.position.set(column * this.tileWidth, row * this.tileHeight);
    if (bmp.parent !== this) this.addChild(bmp);
  }

  private recycle(): void {
    TimeBattle.I.removeUpdate(TimeBattle.MAP_IMG_RECYCLE);
    for (const rows of Object.values(this.tiles)) {
      for (const tile of Object.values(rows)) tile.recyle();
    }
    this.tiles = {};
    this.wanted.clear();
    // No map until the next `initMap`: a camera update in between must not load the old one again.
    this.idW = this.idH = 0;
    this.view.copyFrom(Rectangle.EMPTY);
    this.resQueue.clean();
    this.cmk.cleanQueue();
    this.imgCache.clean();
  }
}
