import { LocalConfig } from '@/config/archive/LocalConfig';
import { list, type Table } from '@/config/archive/store';
import type { L_MapData } from '@/config/tables/L_MapData';
import { invoke } from '@/core/events/invoke';
import { MapUtil } from '@/core/geometry/MapUtil';
import { type Provided, provide, tryUse } from '@/core/registry';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { packFirst } from '../shared/packs';
import { ResExtra } from './ResExtra';
import { ResExtraSet } from './ResExtraSet';
import { type AreaRow, joinMaps, type PortMap, type PortRow } from './WorldMapPorts';
import { readWalkGrid } from './walkGrid';

interface Waiter {
  scene: string;
  callback: (...rest: never[]) => void;
  owner: object | null;
  args: readonly unknown[];
  onFailure: (() => void) | null;
}

/** Of what is asked with a scene, so much is handed back. */
const HANDED_BACK = 5;
const TRIES = 4;
const RETRY_DELAY = 500;

function free(row: L_MapData): void {
  for (const cells of row.data ?? []) cells.length = 0;
  if (row.data) row.data.length = 0;
  row.data = null;
}

/** Loads and holds the walk grid of the current scene, and the ports of the world map. */
export class LP_MapConfig {
  /** The scene whose grid was asked for last; only that one is held. */
  private static wanted = '';
  private static held: L_MapData | null = null;
  private static readonly loading = new Set<string>();
  /** Each waits for one scene, the last that it asked for. */
  private static waiting: Waiter[] = [];
  private static ports: Table<PortRow> | null = null;
  private static areas: Table<AreaRow> | null = null;
  /** The ports between maps by "map_target map". */
  static portMap: PortMap = {};

  /**
   * The first argument is the scene id, the others are handed to the callback. The answered row may still be without a
   * grid: then the callback comes once that is there, unless the same one has asked for another scene since.
   * `onFailure` comes in its place when every attempt at the file has failed.
   */
  static getMapData2_download(
    args: readonly unknown[],
    callback: (...rest: never[]) => void,
    owner: object | null,
    onFailure: (() => void) | null = null,
  ): L_MapData | null {
    const scene = String(args[0]);
    const row = LocalConfig.getMapl()[scene];
    if (!row) {
      console.error(`= > [LP_MapConfig] 警告,没有这个地图 sceneid:${scene}`);
      projUtils.showTip(`d:警告,没有这个地图 sceneid:${scene}`);
      return null;
    }
    LP_MapConfig.wanted = scene;
    LP_MapConfig.waiting = LP_MapConfig.waiting.filter((one) => one.callback !== callback || one.owner !== owner);
    if (row.data) return row;
    LP_MapConfig.waiting.push({ scene, callback, owner, args: args.slice(1, HANDED_BACK), onFailure });
    if (!LP_MapConfig.loading.has(scene)) LP_MapConfig.fetch(row);
    return row;
  }

  /** Frees the grid that is held. */
  static recycle_LP_MapConfig(): void {
    if (LP_MapConfig.held) free(LP_MapConfig.held);
    LP_MapConfig.held = null;
  }

  static parseWordMapCfg_1(ports: Table<PortRow>): void {
    LP_MapConfig.ports = ports;
    LP_MapConfig.parseWorldMapCfg();
  }

  static parseWordMapCfg_2(areas: Table<AreaRow>): void {
    LP_MapConfig.areas = areas;
    LP_MapConfig.parseWorldMapCfg();
  }

  private static parseWorldMapCfg(): void {
    if (!LP_MapConfig.ports || !LP_MapConfig.areas) return;
    LP_MapConfig.portMap = joinMaps(list(LP_MapConfig.ports), list(LP_MapConfig.areas));
  }

  /** The grid's pack first, where the host brings such packs. */
  private static fetch(row: L_MapData): void {
    const file = String(row.id).padStart(5, '0');
    LP_MapConfig.loading.add(String(row.id));
    const files = () => [`mapdata/${file}_mapMgr.ini`];
    if (!packFirst('grid', file, files, LP_MapConfig.mapini_step_Ready, LP_MapConfig)) {
      LP_MapConfig.load_mapini(row, file);
    }
  }

  /** The file is loaded whether the pack has landed or not. */
  private static mapini_step_Ready(file: string, type: number): void {
    if (type !== ResExtraSet.TYPE_ZIP_ini) {
      console.error('= > [LP_MapConfig] 加载种类异常 ', type);
      return;
    }
    const row = LocalConfig.getMapl()[Number(file)];
    if (row) LP_MapConfig.load_mapini(row, file);
    else console.error('= > [LP_MapConfig] 没有响应的zip数据 ', file);
  }

  private static load_mapini(row: L_MapData, file: string, attempt = 1): void {
    const name = `${file}_mapMgr`;
    const pack = tryUse('ConfigUtil')?.resExtra_start && ResExtra.zipUrl_ini(name, '.ini');
    const address = `resource/mapdata/${pack ? `${pack}/` : ''}${name}.ini`;
    const loaded = (bytes: Uint8Array | null): void => {
      const grid = bytes && readWalkGrid(bytes);
      res.destroyRes(address);
      if (grid) LP_MapConfig.arrived(row, grid);
      else if (attempt < TRIES) {
        clock.once(RETRY_DELAY * attempt, () => LP_MapConfig.load_mapini(row, file, attempt + 1));
      } else LP_MapConfig.failed(row, address);
    };
    console.log(`= > [LP_MapConfig] 加载地图ini${name}`);
    res.getResByUrl(address, loaded, null, 'bin');
  }

  private static arrived(row: L_MapData, grid: number[][]): void {
    const scene = String(row.id);
    if (LP_MapConfig.wanted === scene) LP_MapConfig.hold(row);
    row.data = grid;
    row.width = row.col * MapUtil.gridWidth;
    row.height = row.row * MapUtil.gridHeight;
    console.log(`= > [LP_MapConfig] 地图${scene}下载完成解析 ${clock.now}`);
    for (const { callback, owner, args } of LP_MapConfig.takeWaiters(scene)) invoke(callback, owner, args);
    // Check again: a callback may have asked for another scene.
    if (LP_MapConfig.wanted === scene) LP_MapConfig.hold(row);
    else if (LP_MapConfig.held !== row) free(row);
  }

  private static takeWaiters(scene: string): Waiter[] {
    const { waiting } = LP_MapConfig;
    LP_MapConfig.loading.delete(scene);
    LP_MapConfig.waiting = waiting.filter((one) => one.scene !== scene);
    return waiting.filter((one) => one.scene === scene);
  }

  private static hold(row: L_MapData): void {
    if (LP_MapConfig.held === row) return;
    LP_MapConfig.recycle_LP_MapConfig();
    LP_MapConfig.held = row;
  }

  private static failed(row: L_MapData, address: string): void {
    console.error('= > [LP_MapConfig] 读取地图失败', address);
    projUtils.showTip(`LP_MapConfig:_mapMgr.ini error : ${address}`);
    // The next request tries again.
    for (const { onFailure, owner } of LP_MapConfig.takeWaiters(String(row.id))) onFailure?.call(owner);
  }
}

const classes = provide({ LP_MapConfig });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
