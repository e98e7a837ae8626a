import '@/core/registry';

/** What a pooled object offers: back to the state of a new one. */
export interface Pooled {
  recycle(): void;
}

/** Keeps idle scene actors, effects, numbers and drops by class name and hands them out again. */
export declare class PoolManager {
  static readonly CDBPLAYER = 'DragonPlayer';
  static readonly CDragonAction = 'DragonAction';
  static readonly CDBMONSTER = 'DragonMonster';
  static readonly CDDragonEvent = 'DragonEvent';
  static readonly CSceneMovie = 'SceneMovie';
  static readonly CSceneNpc = 'SceneNpc';
  static readonly CScenePortal = 'ScenePortal';
  static readonly CDropItemEvent = 'DropItemEvent';
  static readonly CDropItemFake = 'DropItemFake';
  static readonly CFlyItem = 'FlyItem';
  static readonly CSceneSkill = 'SceneSkill';
  static readonly CSceneSkillEffect = 'SceneSkillEffect';
  static readonly CSceneEffect = 'SceneEffect';
  static readonly CRoundFly2 = 'RoundFly2';
  static readonly CRoundFly3 = 'RoundFly3';
  static readonly CSkillFont = 'SkillFont';
  static readonly CSkillFontEff = 'SkillFontEff';
  static readonly CModuleItem = 'ModuleItem';
  static getInstance(): PoolManager;
  /** An idle or new object of the class that was provided under that name. */
  create<T = unknown>(key: string): T | null;
  recycle(object: object | null | undefined): void;
  recyclePoints(points: { x: number; y: number }[] | null | undefined): void;
}

declare module '@/core/registry' {
  interface Registry {
    PoolManager: typeof PoolManager;
  }
}
