import { type Cell, toNumber } from '../archive/cells';
import { isValid, list, type Table } from '../archive/store';

export interface AbyssFloorRow {
  id: number;
  name: string;
  depth: Cell;
  /** Element of its picture. */
  shuxing: number;
  /** What holds on it: x;title;description */
  buff1: string;
  buff2: string;
  /** Elite qualities: id;id */
  buff3: Cell;
  gift: number;
}

export interface AbyssGiftRow {
  /** Place in the ladder, from 1 on. */
  id: number;
  /** Floor that earns it. */
  num: number;
  name: string;
  gift_1: number;
}

/** A band of floors. */
export interface AbyssLayerRow {
  id: number;
  /** first floor;last floor */
  cengshu: string;
  cjname: string;
  idname: string;
  jieshao: string;
  text: string;
  diaoluo: string;
  ditutext: string;
}

/** A floor whose first clear is recorded. */
export interface MilestoneRow {
  id: number;
  condition: number;
  text: string;
  /** Gifts of the three rewards: id|id|id, each also as id;id by the player's sex. */
  gifts: string;
}

/** Floors that share a page of the abyss window, and a reward. */
const PAGE = 7;

/** Floors, layers and rewards of the lightless abyss, all by their place. */
export class WuGuangConfig {
  private floors: readonly AbyssFloorRow[] = [];
  private gifts: readonly AbyssGiftRow[] = [];
  private layers: readonly AbyssLayerRow[] = [];

  parseMap(table: Table<AbyssFloorRow>): void {
    this.floors = list(table, (id) => !Number.isNaN(toNumber(id)));
  }

  parseGift(table: Table<AbyssGiftRow>): void {
    this.gifts = list(table, isValid);
  }

  parseLayer(table: Table<AbyssLayerRow>): void {
    this.layers = list(table, isValid);
  }

  /** Floor i + 1. */
  getMapByID(i: number): AbyssFloorRow | undefined {
    return this.floors[i];
  }

  get getMapMaxLen(): number {
    return this.floors.length;
  }

  /** The next reward for whom has got down to a floor. */
  getGiftByFloor(floor: number): AbyssGiftRow | undefined {
    return this.gifts[Math.floor(floor / PAGE)];
  }

  getGiftData(): readonly AbyssGiftRow[] {
    return this.gifts;
  }

  getGiftByIndex(i: number): AbyssGiftRow | undefined {
    return this.gifts[i];
  }

  /** The floor that earns the last reward but x. */
  getGiftLastX(x: number): number | undefined {
    return this.gifts[this.gifts.length - 1 - x]?.num;
  }

  getLayerByIndex(i: number): AbyssLayerRow | undefined {
    return this.layers[i];
  }

  getLayerData(): readonly AbyssLayerRow[] {
    return this.layers;
  }
}
