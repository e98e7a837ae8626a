import type { Cell } from '../archive/cells';
import { groupBy2, isValid, list, NO_ROWS, type Table } from '../archive/store';

/** A set of attributes that something gives. */
export interface AttributeSetRow {
  id: number;
  maxdc: number;
  maxdef: number;
  maxhp: number;
  /** attribute;value|… */
  shuxing_type: string;
}

/** How one attribute is shown. */
export interface AttributeRow {
  id: number;
  /** With an X where the value goes; a "%" marks hundredths of a percent. */
  name: string;
  /** Field of the player record that holds it. */
  shuxing_type: string;
  /** Group on the character page, 0 for none. */
  attributesort: number;
}

/** A level of inner power. */
export interface InnerPowerRow {
  level: number;
  /** Pills it needs. */
  need_gold: number;
}

/** A level of one of the nine divine pillars. */
export interface PillarRow {
  id: number;
  type: number;
  level: number;
  /** Stones it needs. */
  num: number;
}

/** Forging, attributes of equipment and the exchange workshop. */
export class StoveConfig {
  attrData: Table<AttributeSetRow> = NO_ROWS;
  attrIdData: Table<AttributeRow> = NO_ROWS;
  private innerPower: Table<InnerPowerRow> = NO_ROWS;
  private pillars: Table<PillarRow> = NO_ROWS;

  parseAttr(table: Table<AttributeSetRow>): void {
    this.attrData = table;
  }

  parseAttrId(table: Table<AttributeRow>): void {
    this.attrIdData = table;
  }

  getChuanshiInfo(id: Cell): AttributeSetRow | undefined {
    return this.attrData[id];
  }

  getAttrIdDataByid(id: Cell): AttributeRow | undefined {
    return this.attrIdData[id];
  }

  parseNeigong(table: Table<InnerPowerRow>): void {
    this.innerPower = table;
  }

  parseShenzhu(table: Table<PillarRow>): void {
    this.pillars = table;
  }

  getNeigongByLevel(level: Cell): InnerPowerRow | undefined {
    return this.innerPower[level];
  }

  getShenzhuInfo(pillar: Cell, level: Cell): PillarRow | undefined {
    return groupBy2(list(this.pillars, isValid), 'type', 'level')[pillar]?.[level]?.[0];
  }
}
