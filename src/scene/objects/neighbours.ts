/*
 * Gives the scene objects typed access to classes that are looked up by name in the registry at
 * run time. Only types are imported from the actor modules, so no import cycle arises from them
 * when the modules load.
 */
import type { Container } from 'pixi.js';
import { lookup } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import type { DragonMonster } from './DragonMonster';
import type { SceneMovie } from './SceneMovie';

// TODO(scene): replace by `use` once these classes are provided.
export interface UnitBar extends UIComponent {
  setType(type: number): void;
  toStatic(): void;
  setHd(shield: number): void;
  setMpMax(max: number): void;
  setMp(mp: number): void;
  setMaxHp(max: number): void;
  setValue(hp: number): void;
  monsterType(type: number): void;
  angreListerAdd(jsId: number, unitId: number): void;
}

/**
 * Lists just the members that callers here need; the registry doesn't check them against the real
 * classes.
 */
interface Neighbours {
  UnitBar: { create(own: boolean): UnitBar };
  EffectManager: {
    playLoopEffect2(on: Container, id: number, x: number, y: number, key: string): SceneMovie | null;
    playOneEffect(on: Container | null, id: number, x: number, y: number, time: number): void;
    removeLoopEffect(key: string): void;
  };
  JueseManager: { getInstance(): { getBattleRoleMusic(type: number): { music: string } | null | undefined } };
  GameSceneManager: {
    getMonster(id: number): DragonMonster | null;
    getInstance(): {
      mCollecter: { lockID: number };
      mSceneAssets: {
        markObj(key: string, object: Container): void;
        removeObjX(key: string, keep?: Container | null): void;
        showAroundPet(): DragonMonster[];
      };
    };
  };
}

/**
 * The cast is the only link between name and type, so a wrong signature above compiles and fails
 * when it is called.
 */
export const neighbour = <K extends keyof Neighbours>(name: K) => lookup(name) as Neighbours[K];
