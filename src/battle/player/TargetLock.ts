import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { SceneObject } from '@/scene/objects/SceneObject';
import type { Actor } from '../actor';
import type { SceneEffect } from '../fx/SceneEffect';

const RING_EFFECT = 57;
const RING_LABEL = 'feet';
const RING_CYCLE = 1500;
/** The ring's sheet is drawn round this point. */
const RING_OFFSET = -350;

/** The target that the player has locked, and the ring at its feet. */
export class TargetLock {
  /** 0 for none. */
  lockID = 0;
  private feetEffect: SceneEffect | null = null;

  getLockObj(): Actor | null {
    return this.lockID ? GameSceneManager.getMonster(this.lockID) : null;
  }

  lock(id: number, on: boolean): void {
    console.log('= > [_ActionCollecter] lock  ', id, on);
    this.lockID = on ? id : 0;
    this.removeRing();
    const object = GameSceneManager.getMonster(id) ?? GameSceneManager.getObj(id, ObjTypeCons.OBJTYPE_NPC);
    if (!(object instanceof SceneObject)) {
      console.warn('= > [_ActionCollecter] lock no this obj ', id, on);
      return;
    }
    object.setBeLocked(on);
    if (!on) return;
    const ring = (this.feetEffect = PoolManager.getInstance().create<SceneEffect>(PoolManager.CSceneEffect)!);
    ring.playEffectOnce(RING_EFFECT, RING_CYCLE, false);
    ring.position.set(RING_OFFSET, RING_OFFSET);
    ring.label = RING_LABEL;
    object.addChildAt(ring, 0);
  }

  /** Moves the lock to another object. */
  lockObj(id: number): void {
    if (this.lockID && this.lockID !== id) this.lock(this.lockID, false);
    if (id) this.lock(id, true);
  }

  /** Does nothing unless that object is the locked one. */
  unlock(id: number): void {
    if (id && id === this.lockID) this.lock(id, false);
  }

  /** An object that has left the scene has given its ring back to the pool, where it may have found another use. */
  private removeRing(): void {
    if (this.feetEffect?.label === RING_LABEL) PoolManager.getInstance().recycle(this.feetEffect);
    this.feetEffect = null;
  }
}
