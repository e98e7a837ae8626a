/*
 * Decides which scene objects and finished events appear on a map, with which picture and on which
 * layer, and keeps those icons by name. `setMonster` turns the object registry into icons by way
 * of `lookOf`, and `setEventDone` marks finished events; both end in `addMiniMapItem`, which takes
 * an icon from the pool or moves the existing one. The class holds no state of its own: the
 * layers' children are the record of what is shown, so names must be built the same way for adding
 * and for removing. An icon also remembers its object, which `cleanMonster` needs when the scene
 * is cleared.
 */
import type { Container, PointData } from 'pixi.js';
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { PoolManager } from '@/res/pools/PoolManager';
import { ResManager } from '@/res/pools/ResManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { SceneThing } from '@/scene/layers/ObjectLayers';
import { QueueMgr } from '@/scene/move/QueueMgr';
import type { DragonEvent } from '@/scene/objects/DragonEvent';
import { DragonPlayer } from '@/scene/objects/DragonPlayer';
import type { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';
import { EventKind, type EventSlot } from '@/scene/world/dungeonEvents';
import type { GroundItem } from '@/scene/world/GroundItem';
import { ICO_N, ICO_unknow, Potion, unitKind } from './iconRules';
import type { ModuleItem } from './ModuleItem';

/** What icons are placed on: a map's two layers, with the fog between them, and its scale. */
export interface IconSheet {
  readonly lower: Container;
  readonly top: Container;
  /** Pictures are retained under this key. */
  readonly moduleKey: string;
  readonly miniMapW: number;
  readonly miniMapH: number;
  readonly mapWidth: number;
  readonly mapHeight: number;
}

type Look = readonly [kind: number, url: string | null];

/**
 * Has no underscore, so it can't equal a name from `getObjID`.
 */
export const OWN_MARKER = 'player';
const { OBJTYPE_SERVER, OBJTYPE_PORTAL, OBJTYPE_DROPITEMEVENT, OBJTYPE_EVENT, OBJTYPE_SPLACE } = ObjTypeCons;
/**
 * Stands in for the object type in the names of finished events' icons.
 */
const FINISHED = 8;
/**
 * Events and story places with a higher id get no picture.
 */
const LAST_PICTURED_ID = 1000;
/** The campaign event that consists of several parts, and the sub-kind of its pictures. */
const PARTED = { event: 110, subKind: 10 };
/**
 * Each row owns a block of ids: row 12 has 1200 for the event itself and 1201 onwards for its
 * parts.
 */
const IDS_A_CAMPAIGN_ROW = 100;
const LOG = '= > [SDMMANAGE] ';

/**
 * Scene pixels to whole map pixels, rounded down: x = 1010 on a 4000 pixel scene and a 200 pixel
 * map is 50.5, so 50. `mapWidth` must not be 0.
 */
export const toMapX = (sheet: IconSheet, x: number): number => Math.floor((x * sheet.miniMapW) / sheet.mapWidth);
export const toMapY = (sheet: IconSheet, y: number): number => Math.floor((y * sheet.miniMapH) / sheet.mapHeight);

/**
 * Missing, unreadable and negative values become 0, and fractions are cut: '2.7' gives 2.
 */
const subKind = (value: unknown): number => Math.max(0, Math.trunc(Number(value)) || 0);
/**
 * The cast relies on the named children of a layer being `ModuleItem`s.
 */
const find = (layer: Container, name: string) => layer.getChildByLabel(name) as ModuleItem | null;

/** Chooses, places and removes the icons of the minimap and the full map. */
export class SDMMANAGE {
  /**
   * `setMonster` reads the type back from keys of this form, so the kind must stay in front.
   */
  static getObjID(kind: number, id: number | string): string {
    return `${kind}_${id}`;
  }

  /** Gives each object an icon, or moves the one that it has. Icons are named like the registry's keys. */
  static setMonster(objects: ReadonlyMap<string, SceneThing>, sheet: IconSheet): void {
    // Only adds and moves. Icons of objects that have left stay until `hideMonster` or
    // `cleanMonster` takes them away.
    for (const [key, object] of objects) {
      // Parsing stops at the underscore: '2_15' gives 2.
      const type = Number.parseInt(key, 10);
      const look = SDMMANAGE.lookOf(type, object, sheet.moduleKey);
      if (!look) continue;
      const layer = SDMMANAGE.isIconTop(type, look[0]) ? sheet.top : sheet.lower;
      // A null picture still makes an icon, one that shows nothing.
      const icon = SDMMANAGE.addMiniMapItem(layer, key, look[1], toMapX(sheet, object.x), toMapY(sheet, object.y));
      if (icon) icon.subject = object;
    }
  }

  /**
   * `done` is read in two ways. On the tutorial map its keys are campaign event ids and the values
   * are ignored; elsewhere each value is the event's slot with its kind and cell, and values that
   * aren't objects are skipped.
   */
  static setEventDone(done: Readonly<Record<string, unknown>>, sheet: IconSheet): void {
    const map = LocalConfig.getMapData(GameService.scene.mySceneInfo?.sceneid ?? 0);
    const isTutorial = Number(map?.type) === use('StoryEvent').isXinShouMap;
    for (const [key, value] of Object.entries(done)) {
      if (isTutorial) {
        SDMMANAGE.finishCampaignEvent(key, sheet);
      } else if (value && typeof value === 'object') {
        const { sj_type, arg_2, arg_3, x, y } = value as EventSlot;
        const url = SDMMANAGE.getMitemIcon2(Number(sj_type), subKind(arg_2), subKind(arg_3), 'clothid3');
        placeOnCell(sheet, SDMMANAGE.getObjID(FINISHED, key), url, { x: Number(x), y: Number(y) });
      }
    }
  }

  /** Marks a healing potion on the ground. */
  static setHPBox(layer: Container, dropId: number | string, x: number, y: number, moduleKey: string) {
    // The name that the removal of a picked-up drop looks for, so this icon disappears with the
    // drop.
    const name = SDMMANAGE.getObjID(OBJTYPE_DROPITEMEVENT, dropId);
    const item = GameService.myDetail.myDetail.js18_re_item >= 1 ? Potion.greatLife : Potion.life;
    const url = SDMMANAGE.getMitemIcon(OBJTYPE_DROPITEMEVENT, item, moduleKey);
    SDMMANAGE.addMiniMapItem(layer, name, url, x, y);
    return { name, url, x, y };
  }

  /** An icon that exists keeps its picture. Null when the layer is gone. */
  static addMiniMapItem(layer: Container, name: string, url: string | null, x: number, y: number): ModuleItem | null {
    if (layer.destroyed) return null;
    let icon = find(layer, name);
    if (!icon) {
      icon = layer.addChild(PoolManager.getInstance().create<ModuleItem>(PoolManager.CModuleItem)!);
      // Must come before `setUrl`, which does nothing without a component, and before
      // `setPosition`, which centres by the component's size.
      icon.createUI();
      icon.setUrl(url ?? '');
      icon.label = name;
    }
    icon.setPosition(x, y);
    return icon;
  }

  static getIcon(type: number, kind: number): string | null {
    // Drops without an entry get the picture for unknown items; other types without one get null.
    const file = ICO_N[type]?.[kind]?.[0] ?? (type === OBJTYPE_DROPITEMEVENT ? ICO_unknow : null);
    return file && cacheCDN.battle().markUrl(file);
  }

  /** Whether the icon shows through the fog. */
  static isIconTop(type: number, kind = 0): boolean {
    // Kinds without a flag stay below the fog, and so do those whose flag is below 1.
    const flag = ICO_N[type]?.[kind]?.[1];
    return !!flag && GameService.myDetail.myDetail[flag] >= 1;
  }

  static getMitemIcon(type: number, kind = 0, moduleKey = ''): string | null {
    return retain(moduleKey, SDMMANAGE.getIcon(type, kind));
  }

  /** The picture of a dungeon event: `clothid2` while it waits, `clothid3` once it is finished. */
  static getMitemIcon2(type: number, sub1: number, sub2: number, field: 'clothid2' | 'clothid3' = 'clothid2') {
    return type > LAST_PICTURED_ID ? null : pictureNamed(LocalConfig.getDxcsjData(type, sub1, sub2)?.[field]);
  }

  static getStoryIcon(placeId: number, moduleKey: string): string | null {
    if (placeId > LAST_PICTURED_ID) return null;
    return retain(moduleKey, pictureNamed(LocalConfig.mMapStory.getStoryEventMsg(placeId)?.dtxtbq));
  }

  /** Returns the icon to the pool. */
  static hideMonster(layer: Container, name: string): void {
    // `find` gives null on the layer that lacks the icon. That is the usual case, since callers
    // try both layers.
    PoolManager.getInstance().recycle(find(layer, name));
  }

  /** Makes the icon invisible; it stays so when the icons are rebuilt. */
  static hideMonsterOnly(layer: Container, name: string): void {
    const icon = find(layer, name);
    if (icon) icon.visible = false;
  }

  /** Clears a layer but for the own marker. With `withObjects`, the marked objects leave the scene as well. */
  static cleanMonster(layer: Container, withObjects: boolean): void {
    // Goes through a reversed copy, because recycling takes icons out of `children` during the
    // loop.
    for (const icon of layer.children.toReversed() as ModuleItem[]) {
      const { label, subject } = icon;
      if (label === OWN_MARKER) continue;
      // The object leaves only if the registry still holds that very object under the name. If
      // '2_15' has since been given to a new object, the new one stays.
      if (withObjects && subject && GameSceneManager.getObjByKey(label) === subject) GameSceneManager.removeObjX(label);
      PoolManager.getInstance().recycle(icon);
    }
  }

  /** Null for objects that get no icon. */
  private static lookOf(type: number, object: SceneThing, moduleKey: string): Look | null {
    const ofKind = (kind: number): Look => [kind, SDMMANAGE.getMitemIcon(type, kind, moduleKey)];
    switch (type) {
      case OBJTYPE_SERVER: {
        // Players get no icon from here; the own one has its marker.
        const info = object instanceof DragonPlayer ? null : infoOf(type, object);
        // Members of the player's own queue are left out.
        return info && !QueueMgr.ins.isSelfQueue(info.id) ? ofKind(unitKind(info as Info_SceneMonster)) : null;
      }
      case OBJTYPE_PORTAL: {
        const info = infoOf(type, object);
        return info && ofKind(info.id);
      }
      case OBJTYPE_DROPITEMEVENT: {
        const { item } = object as GroundItem;
        return item && ofKind(Number(item.baseid));
      }
      case OBJTYPE_EVENT: {
        const { sj_type, eventId, changgui_type, changgui_type2, getFinishState } = object as DragonEvent;
        // A choice event loses its live icon as soon as it is finished.
        if (sj_type === EventKind.choice && getFinishState) return null;
        // A positive `eventId` takes precedence over `sj_type`. Kind 0 has no entry in `ICO_N` for
        // events, so they lie below the fog.
        return [0, SDMMANAGE.getMitemIcon2(eventId > 0 ? eventId : sj_type, changgui_type || 0, changgui_type2 || 0)];
      }
      case OBJTYPE_SPLACE:
        return [0, SDMMANAGE.getStoryIcon(object.id, moduleKey)];
      default:
        return null;
    }
  }

  /**
   * Replaces an event's live icons by finished ones. For row 12 with event 110 and `canshu`
   * 'a;3;4|b;5;6', it removes the icons of 1200, 1201 and 1202, then puts '1201' on cell (3, 4),
   * '1202' on cell (5, 6) and the event's own icon on `coordinate`. Other events have no parts, so
   * the first loop runs once, for the row's first id.
   */
  private static finishCampaignEvent(key: string, sheet: IconSheet): void {
    const row = LocalConfig.mZhanYi.getEvent(key);
    if (!row) return;
    const event = Number(row.event);
    const firstId = IDS_A_CAMPAIGN_ROW * Number(row.id);
    const parts = event === PARTED.event ? row.canshu.split('|') : [];
    for (let part = 0; part <= parts.length; part++) {
      const live = SDMMANAGE.getObjID(OBJTYPE_EVENT, firstId + part);
      for (const layer of [sheet.lower, sheet.top]) SDMMANAGE.hideMonster(layer, live);
    }
    for (const [index, part] of parts.entries()) {
      const url = SDMMANAGE.getMitemIcon2(event, PARTED.subKind, 1, 'clothid3');
      // The first field of a part is not a coordinate, so it is dropped.
      placeOnCell(sheet, String(firstId + index + 1), url, cellOf(part.split(';').slice(1)));
    }
    const url = SDMMANAGE.getMitemIcon2(event, event === PARTED.event ? PARTED.subKind : 0, 0, 'clothid3');
    placeOnCell(sheet, SDMMANAGE.getObjID(FINISHED, key), url, cellOf(row.coordinate.split(';')));
  }
}

/**
 * A missing or unreadable coordinate counts as 0.
 */
const cellOf = ([x, y]: readonly string[]): PointData => ({ x: toInt(x) || 0, y: toInt(y) || 0 });

const pictureNamed = (name: string | undefined): string | null =>
  name ? cacheCDN.battle().markUrl(`${name}.png`) : null;

/**
 * Hands the address back so that callers can record and return it in one expression.
 */
function retain(moduleKey: string, url: string | null): string | null {
  ResManager.instance.SaveMosulePicDic(moduleKey, url);
  return url;
}

/**
 * A missing record is logged and gives null, which leaves the object without an icon instead of
 * stopping the whole pass.
 */
function infoOf(type: number, object: SceneThing) {
  const info = object.getInfo?.() ?? null;
  if (!info) console.log(`${LOG}setMonster中${type}类型的info为空`);
  return info;
}

function placeOnCell(sheet: IconSheet, name: string, url: string | null, cell: PointData): void {
  // Cells become scene pixels first, because the map's scale is defined on those. Finished events
  // always go below the fog.
  const { x, y } = MapUtil.toLocal(cell);
  SDMMANAGE.addMiniMapItem(sheet.lower, name, url, toMapX(sheet, x), toMapY(sheet, y));
}
