import type { PointData } from 'pixi.js';
import { MapUtil } from '@/core/geometry/MapUtil';

type Places = Record<number, PointData>;

const Show = { gone: 0, lying: 1, picked: 2 } as const;

/** Where hit-point potions lie on the ground, for the minimap. */
export class HpPos {
  static readonly hpId = 200002;
  static DEBUG_LOG = false;
  /** Pixels by drop id. */
  static pos: Places = {};
  private static posUpdate: ((places: Places) => void) | null = null;
  private static posObj: object | null = null;
  private static posClear: ((id: number) => void) | null = null;
  private static objClear: object | null = null;

  /** The callback gets all places, at once and after each change. */
  static setFun(callback: (places: Places) => void, owner: object): void {
    HpPos.posUpdate = callback;
    HpPos.posObj = owner;
    HpPos.runFun();
  }

  static clearFun(): void {
    HpPos.posUpdate = HpPos.posObj = null;
  }

  /** The callback gets the id of each potion that is gone. */
  static setFunClear(callback: (id: number) => void, owner: object): void {
    HpPos.posClear = callback;
    HpPos.objClear = owner;
    HpPos.runFun();
  }

  static runFun(): void {
    HpPos.posUpdate?.call(HpPos.posObj, HpPos.pos);
  }

  static runFunDel(id: number): void {
    HpPos.posClear?.call(HpPos.objClear, id);
  }

  static has(id: number): boolean {
    return id in HpPos.pos;
  }

  /** Takes the values of an item event. */
  static getItemEvent(id: number, goodsid: number, _num: number, x: number, y: number, isShow: number): void {
    if (goodsid !== HpPos.hpId) return;
    if (isShow === Show.lying) {
      log(HpPos.has(id) ? '已有记录的血瓶，更新位置' : '没有记录的血瓶，准备新增');
      HpPos.pos[id] = MapUtil.toLocalByXY(x, y);
      HpPos.runFun();
    } else if ((isShow === Show.gone || isShow === Show.picked) && HpPos.has(id)) {
      log('已有记录的血瓶，准备删除');
      delete HpPos.pos[id];
      HpPos.runFunDel(id);
    }
  }

  static clearPos(): void {
    for (const id of Object.keys(HpPos.pos)) HpPos.runFunDel(Number(id));
    HpPos.pos = {};
    log('清空血瓶位置');
  }
}

function log(text: string): void {
  if (HpPos.DEBUG_LOG) console.log(text);
}
