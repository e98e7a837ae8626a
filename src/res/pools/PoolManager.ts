import { lookup, type Provided, provide } from '@/core/registry';
import { Tween } from '@/engine/Tween';
import { IdleList } from '../shared/IdleList';

/** What a pooled object offers: back to the state of a new one. */
export interface Pooled {
  recycle(): void;
  /** Frees what it keeps for its next use, when the pool lets it go. */
  discard?(): void;
}

/** The parts of a display object that the pool resets. */
interface Shown {
  visible: boolean;
  x: number;
  y: number;
  scale: { set(value: number): void };
  removeFromParent(): void;
}

/** Keeps idle scene actors, effects, numbers and drops by class name and hands them out again. */
export class PoolManager {
  static readonly CDBPLAYER = 'DragonPlayer';
  static readonly CDragonAction = 'DragonAction';
  static readonly CDBMONSTER = 'DragonMonster';
  static readonly CDDragonEvent = 'DragonEvent';
  static readonly CSceneMovie = 'SceneMovie';
  static readonly CSceneNpc = 'SceneNpc';
  static readonly CScenePlayer = 'ScenePlayer';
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

  private static made: PoolManager | null = null;
  /** Most idle objects by class name. A class without a cap of its own is cut to 15 once more than 30 are idle. */
  private readonly _pool_max: Readonly<Record<string, number | undefined>> = {
    [PoolManager.CDropItemEvent]: 50,
    [PoolManager.CDropItemFake]: 80,
    [PoolManager.CSceneEffect]: 30,
    [PoolManager.CRoundFly2]: 60,
    [PoolManager.CModuleItem]: 50,
  };
  private readonly keys: ReadonlySet<string> = new Set(
    Object.values(PoolManager).filter((value) => typeof value === 'string'),
  );
  /** By class, since a built client has no class names. */
  private readonly poolDic = new Map<object, IdleList<object>>();

  static getInstance(): PoolManager {
    return (PoolManager.made ??= new PoolManager());
  }

  /** An idle or new object of the class that was provided under that name. */
  create<T = unknown>(key: string): T | null {
    const made = this.keys.has(key) ? (lookup(key) as (new () => object) | undefined) : undefined;
    if (!made) {
      console.warn('= > [PoolManager] create is not a switch class : ', key);
      return null;
    }
    const cap = this._pool_max[key];
    const pool =
      this.poolDic.get(made) ??
      new IdleList<object>(cap ?? 30, cap ?? 15, (dropped: Partial<Pooled>) => dropped.discard?.());
    this.poolDic.set(made, pool);
    const idle = pool.take();
    (idle as Partial<Shown> | undefined)?.scale?.set(1);
    return (idle ?? new made()) as T;
  }

  recycle(object: object | null | undefined): void {
    if (!object) return;
    Tween.removeTweens(object);
    const pool = this.poolDic.get(object.constructor);
    if (pool?.has(object)) return;
    this.reset(object as Partial<Shown & Pooled>);
    pool?.give(object);
  }

  recyclePoints(points: { x: number; y: number }[] | null | undefined): void {
    if (points) points.length = 0;
  }

  /** Objects that wait in the pool of that class. */
  idle(key: string): number {
    return this.poolDic.get(lookup(key) as object)?.length ?? 0;
  }

  private reset(object: Partial<Shown & Pooled>): void {
    try {
      object.removeFromParent?.();
      object.visible = true;
      object.x = 0;
      object.y = 0;
    } catch (error) {
      console.warn('= > [PoolManager] ', error);
    }
    object.recycle?.();
  }
}

const classes = provide({ PoolManager });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
