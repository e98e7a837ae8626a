import type { Texture } from 'pixi.js';

/** The loaded data of one skeletal animation. */
export interface DragonData {
  dbdata: Uint8Array | ArrayBuffer | null;
  png: Texture | null;
  texData: object | null;
}

/** Keeps the data of loaded skeletal animations by style until they are freed. */
export class DragonBoneMgr {
  private static made: DragonBoneMgr | null = null;
  private readonly dic = new Map<string, DragonData>();

  static getInstance(): DragonBoneMgr {
    return (DragonBoneMgr.made ??= new DragonBoneMgr());
  }

  saveDic(name: string, dbdata: DragonData['dbdata'], png: Texture | null, texData: object | null): void {
    this.dic.set(name, { dbdata, png, texData });
  }

  getDic(name: string): DragonData | undefined {
    return this.dic.get(name);
  }

  deleteDic(name: string): void {
    this.dic.delete(name);
  }
}
