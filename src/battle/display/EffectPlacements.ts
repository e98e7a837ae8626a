import { LocalConfig } from '@/config/archive/LocalConfig';
import type { SkillGroupRow } from '@/config/tables/rows';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { GameService } from '@/core/services/GameService';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { type Actor, centreOf, isOwn } from '../actor';
import type { SceneSkillEffect } from '../fx/SceneSkillEffect';

/** A longer queue is dropped: it would show what is long over. */
const MAX_WAITING = 60;
/** The time of a placement that only removes an effect. */
const REMOVE = -999;
const Kind = { alone: 1, leading: 2, accompanying: 3 } as const;

const LAYERS: Readonly<Record<number, 'ground' | 'air' | 'below' | 'above'>> = {
  [-1]: 'ground',
  0: 'air',
  5: 'air',
  1: 'below',
  2: 'above',
  4: 'above',
  6: 'above',
};

/** An effect that the server wants shown on or at an object. */
export interface Placement {
  holder: number;
  effectid: number;
  /** Milliseconds; 0 plays it once, a negative time until it is removed. */
  time: number;
  layer: number;
  kind: number;
  uid: number;
  attacker: number;
  /** The next member of its group. */
  next?: Placement;
}

const keyOf = ({ uid, holder }: Placement) => `${uid}${holder}`;
const sceneKey = (key: string) => `${ObjTypeCons.OBJTYPE_EFFECT}_${key}`;

/** Ends the effect that is registered in the scene under that key; with `only`, just when it is that one. */
export function removeEffect(key: string, only?: object): void {
  const effect = GameSceneManager.getObjByKey<SceneSkillEffect>(sceneKey(key));
  if (!effect || effect !== (only ?? effect)) return;
  effect.runPlayDoneFun();
  if (GameSceneManager.getObjByKey(sceneKey(key)) === effect) GameSceneManager.removeObjX(sceneKey(key));
}

/** Places the effects of skills: one a frame, the oldest first. */
export class EffectPlacements {
  private readonly mSkillEffectList: Placement[] = [];
  /** Placements that wait for the next leading one. */
  private readonly mSkillEffectArr: Placement[] = [];
  /** The members that have come so far, by group and index. */
  private readonly skillQueue = new Map<number, Map<number, Placement>>();

  add(placement: Placement): void {
    this.mSkillEffectList.push(placement);
  }

  step(): void {
    const queue = this.mSkillEffectList;
    if (queue.length > MAX_WAITING) {
      // Carry out the removals all the same: without them, lasting effects would stay for ever.
      for (const dropped of queue.splice(0)) if (dropped.time === REMOVE) this.remove(dropped);
    }
    const placement = queue.shift();
    if (!placement) return;
    const group = placement.time >= 0 && LocalConfig.skill_group[placement.effectid];
    if (group) {
      this.join(placement, group);
    } else if (placement.kind === Kind.alone) {
      this.addSkillEffect(placement);
    } else if (placement.kind === Kind.leading) {
      this.addSkillEffect(placement);
      for (const held of this.mSkillEffectArr.splice(0)) this.addSkillEffect(held);
    } else if (placement.kind === Kind.accompanying) {
      this.mSkillEffectArr.push(placement);
    }
  }

  private join(placement: Placement, row: SkillGroupRow): void {
    const groupId = Number(row.group_id);
    const members = this.skillQueue.get(groupId) ?? new Map<number, Placement>();
    this.skillQueue.set(groupId, members);
    placement.effectid = Number(row.skill_id);
    members.set(Number(row.index), placement);
    if (members.size < Number(row.length)) return;
    this.skillQueue.delete(groupId);
    for (const [index, member] of members) member.next = members.get(index + 1);
    const first = members.get(1);
    if (first) this.addSkillEffect(first);
  }

  /** Works without the holder too: what it left on the ground outlives it. */
  private remove(placement: Placement): void {
    const key = keyOf(placement);
    removeEffect(key);
    const holder = GameSceneManager.getMonster(placement.holder);
    if (!holder || placement.time !== REMOVE) return;
    holder.extDicObj(sceneKey(key));
    const pools = PoolManager.getInstance();
    pools.recycle(holder.getEffectBottomLayer(key));
    pools.recycle(holder.getEffectSkillLayer(key));
  }

  private addSkillEffect(placement: Placement): void {
    const { effectid, time, kind, next } = placement;
    if (!GameService.scene.mySceneInfo) return;
    if (time < 0) this.remove(placement);
    const holder = GameSceneManager.getMonster(placement.holder);
    const offset = LocalConfig.createZDJN_TX_Info(effectid);
    if (time === REMOVE || !holder || !offset) return;

    const { dir } = GameSceneManager.getMonster(placement.attacker) ?? holder;
    const foot = footOf(holder);
    const x = foot.x + (dir === AvatarCons.DIR_L ? -offset.x : offset.x);
    const y = foot.y + offset.y;
    const layer = LAYERS[placement.layer];
    if (next?.kind === Kind.accompanying || (next?.kind === Kind.leading && !layer)) this.addSkillEffect(next);
    if (!layer) return;

    const key = keyOf(placement);
    const effect = PoolManager.getInstance().create<SceneSkillEffect>(PoolManager.CSceneSkillEffect)!;
    effect.label = key;
    effect.scale.set(offset.scale || 1);
    if (next?.kind === Kind.leading) effect.setPlayDoneFun(this.goOn, this, false, [effect, next]);
    if (layer === 'ground' || layer === 'air') {
      const { assets } = GameSceneManager;
      effect.position.set(x, y);
      assets.markObj(sceneKey(key), effect);
      if (layer === 'ground') assets.addOnceObj(effect, true);
      else assets.addToEffect(effect);
    } else {
      // Not mirrored here: the holder mirrors these layers itself.
      effect.position.set(offset.x, offset.y);
      if (time < 0) holder.markDicObj(effect, sceneKey(key));
      if (layer === 'below') holder.addEffectBottomLayer(effect);
      else holder.addOnceEffect(effect);
    }
    holder.flashFace(0);
    effect.showSkill(holder, effectid, dir, x, y, -1, -1, null, 0, time, kind);
  }

  private goOn(ended: SceneSkillEffect, next: Placement): void {
    // An effect that was removed with its holder or its map ends its group.
    if (!ended.parent) return;
    this.addSkillEffect(next);
    ended.readyrecycle();
  }
}

/** The own party walks on the client, so the cell in its records lags behind. */
function footOf(holder: Actor): { x: number; y: number } {
  const record = holder.getInfo();
  return !record || holder.isMyHas || isOwn(holder) ? holder : centreOf(record.x, record.y);
}
