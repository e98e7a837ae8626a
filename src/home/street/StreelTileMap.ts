import { Container, Texture } from 'pixi.js';
import { objComPool } from '@/core/util/objComPool';
import { res } from '@/engine/res';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GResQueueMap } from '@/res/loaders/GResQueueMap';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import type { Streel_splace } from './Streel_splace';
import { StreelObj_mapTile } from './StreelObj_mapTile';

const SPARE = 30;

/** One layer of tiles: those of a column come and go together. */
interface TileGrid {
  readonly layer: Container;
  readonly bands: number;
  readonly across: number;
  /** Columns by place; a hole where none is shown. */
  columns: (StreelObj_mapTile[] | undefined)[];
  /** The line on which a band stands. */
  bottom(band: number): number;
  image(band: number, place: number): string;
}

/** The street's background: a near layer that moves with the street, and a far one that moves slower. */
export class StreelTileMap {
  /** The share of the camera's way that the far layer goes. */
  private pecentCloud = 0.8;
  private readonly cloudLayer = new Container({ label: 'cloudLayer', isRenderGroup: true });
  private readonly roadLayer = new Container({ label: 'roadLayer', isRenderGroup: true });
  private readonly pool = new objComPool<StreelObj_mapTile>((free) => free ?? new StreelObj_mapTile());
  /** Fetches the whole street, the tiles nearest to the view first. */
  private readonly queue = new GResQueueMap('streel_m');
  /** Tiles that can't be had. */
  private readonly lost = new Set<string>();
  private readonly near: TileGrid;
  private readonly far: TileGrid;

  constructor(private readonly view: Streel_splace) {
    this.pool.setMax(SPARE);
    this.pool.regist_funcRecycle((tile) => tile.reset());
    this.pool.regist_funcDestroy((tile) => tile.bitmap.destroy());
    const { NUM_BG_N_C, NUM_BG_N_R, NUM_BG_F_C, NUM_BG_F_R } = StreelSet;
    this.near = {
      layer: this.roadLayer,
      bands: NUM_BG_N_C,
      across: NUM_BG_N_R,
      columns: [],
      bottom: (band) => view.stageH - view.mapTileW * band,
      image: (band, place) => HouseData.I.imgStr_mapRoad(band, place),
    };
    this.far = {
      layer: this.cloudLayer,
      bands: NUM_BG_F_C,
      across: NUM_BG_F_R,
      columns: [],
      bottom: (band) => view.mapTileW * (band + 1),
      image: (band, place) => HouseData.I.imgStr_mapCloud(band, place),
    };
  }

  init_bg(container: Container): void {
    this.pecentCloud = this.view.pec_far();
    this.clean_bg();
    container.addChild(this.cloudLayer, this.roadLayer);
    this.fetch();
  }

  /** All of the view is painted, but for tiles that can't be had. */
  get isWhole(): boolean {
    const tiles = [this.near, this.far].flatMap(({ columns }) => columns.flatMap((column) => column ?? []));
    return (
      tiles.length > 0 && tiles.every(({ bitmap, imgUrl }) => bitmap.texture !== Texture.EMPTY || this.lost.has(imgUrl))
    );
  }

  clean_bg(): void {
    this.clear();
    this.pool.clean();
    this.cloudLayer.removeFromParent();
    this.roadLayer.removeFromParent();
  }

  /** The stage has another size: all tiles are laid out anew. */
  resize(): void {
    this.pecentCloud = this.view.pec_far();
    this.clear();
    this.fetch();
  }

  flashRoadPos(): void {
    const { roadPosX, stageW } = this.view;
    for (const [grid, share] of [
      [this.near, 1],
      [this.far, this.pecentCloud],
    ] as const) {
      const x = Math.trunc(roadPosX * share);
      grid.layer.x = x;
      this.checkTiles(grid, -x, stageW - x);
    }
    this.queue.sortOn(stageW / 2 - roadPosX, 0);
  }

  private fetch(): void {
    this.lost.clear();
    const { roadPosX, stageW, mapTileW } = this.view;
    const middle = stageW / 2;
    const tiles = [this.near, this.far].flatMap((grid) =>
      Array.from({ length: grid.across * grid.bands }, (_, i) => {
        const place = Math.floor(i / grid.bands);
        const share = grid === this.far ? this.pecentCloud : 1;
        // Where the camera has the tile in the middle of the view.
        const x = ((place + 0.5) * mapTileW - middle) / share + middle;
        return { url: this.urlOf(grid, place, i % grid.bands), x, distance: Math.abs(x + roadPosX - middle) };
      }),
    );
    // An idle queue starts on the first requests, before it is sorted.
    tiles.sort((a, b) => a.distance - b.distance);
    for (const { url, x } of tiles) if (!res.getRes(url)) this.queue.queueMapUrl(url, x, 0, this.arrived, this);
  }

  private arrived(texture: Texture | null, url: string): void {
    if (!texture) this.lost.add(url);
    for (const column of [...this.near.columns, ...this.far.columns]) {
      for (const tile of column ?? []) if (tile.imgUrl === url) this.paint(tile, texture);
    }
  }

  private paint(tile: StreelObj_mapTile, texture: Texture | null): void {
    if (texture) tile.setTexture(texture, tile.imgUrl, (length) => this.view.view_Size(length));
  }

  private urlOf(grid: TileGrid, place: number, band: number): string {
    return cacheCDN.UI_Group_jiayuanxitong_2().markUrl(grid.image(band + 1, place + 1));
  }

  private clear(): void {
    this.queue.clean();
    for (const grid of [this.near, this.far]) {
      for (const place of grid.columns.keys()) this.dropColumn(grid, place);
      grid.columns = [];
    }
  }

  /** Shows the columns between two points of the layer. */
  private checkTiles(grid: TileGrid, left: number, right: number): void {
    const { columns } = grid;
    for (let place = 0; place < columns.length; place++) {
      const lowest = columns[place]?.[0];
      if (lowest && (lowest.vR < left || lowest.vL > right)) this.dropColumn(grid, place);
    }
    const size = this.view.mapTileW;
    const last = Math.min(Math.trunc(right / size), grid.across - 1);
    for (let place = Math.trunc(left / size); place <= last; place++) {
      columns[place] ??= Array.from({ length: grid.bands }, (_, band) => this.addTile(grid, place, band));
    }
  }

  private dropColumn({ columns }: TileGrid, place: number): void {
    for (const tile of columns[place] ?? []) this.pool.recycle(tile);
    columns[place] = undefined;
  }

  private addTile(grid: TileGrid, place: number, band: number): StreelObj_mapTile {
    const size = this.view.mapTileW;
    const tile = this.pool.create()!;
    tile.row = place;
    tile.col = band;
    tile.vL = place * size;
    tile.vR = tile.vL + size;
    tile.vY = grid.bottom(band);
    tile.imgKey = grid.image(band + 1, place + 1);
    tile.imgUrl = this.urlOf(grid, place, band);
    tile.bitmap.x = tile.vL;
    grid.layer.addChild(tile.bitmap);
    this.paint(tile, res.getRes<Texture>(tile.imgUrl));
    return tile;
  }
}
