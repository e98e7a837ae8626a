import { Container, type Texture } from 'pixi.js';
import { objComPool } from '@/core/util/objComPool';
import { res } from '@/engine/res';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GResQueue } from '@/res/loaders/GResQueue';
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
  private readonly queue = new GResQueue('streel_m');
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
    tile.imgUrl = cacheCDN.UI_Group_jiayuanxitong_2().markUrl(tile.imgKey);
    tile.bitmap.x = tile.vL;
    grid.layer.addChild(tile.bitmap);
    const show = (texture: Texture | null, url: string) => {
      if (texture) tile.setTexture(texture, url, (length) => this.view.view_Size(length));
    };
    const loaded = res.getRes<Texture>(tile.imgUrl);
    if (loaded) show(loaded, tile.imgUrl);
    else this.queue.asyncLoaderUrl(tile.imgUrl, show, null);
    return tile;
  }
}
