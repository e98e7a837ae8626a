/*
 * Takes a player figure and a monster figure from the pools, sets them opposite each other at
 * double size, and plays their actions at reduced speed. The owner may call cast and flinch
 * repeatedly, and release once at the end, which hands both figures back to the pool.
 */
import type { Container } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { GameService } from '@/core/services/GameService';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import type { DragonPlayer } from '@/scene/objects/DragonPlayer';
import { DEALINFO } from '../../DEALINFO';

export const STAGE = { casterX: 520, dummyX: 850, ground: 620 } as const;
const SCALE = 2;
const DUMMY_STYLE = 20002;
const SPEED = 0.8;
const CONJURING = 2;

/** The fighting character and the training dummy that it faces. */
export class PreviewFigures {
  private readonly actor = PoolManager.getInstance().create<DragonPlayer>(PoolManager.CDBPLAYER)!;
  private readonly dummy = PoolManager.getInstance().create<DragonMonster>(PoolManager.CDBMONSTER)!;

  constructor(holder: Container) {
    const { actor, dummy } = this;
    const me = GameService.scene.mySceneInfo;
    // A missing or zero clothtid falls back to the battle role's lgid2, and then to 0.
    const style = Number(me?.clothtid) || (LocalConfig.mRole.getRoleById(DEALINFO.battleRoleId())?.lgid2 ?? 0);
    for (const figure of [actor, dummy]) holder.addChild(figure).setStatic();
    actor.position.set(STAGE.casterX, STAGE.ground);
    actor.scale.set(SCALE);
    actor.setDStyle(style, () => actor.fixYing(), this);
    actor.setWeapon(me?.swordid ?? 0);
    dummy.position.set(STAGE.dummyX, STAGE.ground);
    // The negative x scale mirrors the dummy, which turns it toward the caster.
    dummy.scale.set(-SCALE, SCALE);
    dummy.setDStyle(DUMMY_STYLE);
  }

  cast(shifang: unknown): void {
    const action = Number(shifang) === CONJURING ? AvatarCons.ACTION_CONJURE : AvatarCons.ACTION_VIOLENT;
    // The pending callback is dropped first, so that an interrupted cast cannot put the actor into
    // idle during the new one.
    this.actor.cancelPlayDoneFun();
    this.actor.stopAction();
    this.actor.playAction(action, -1, true, this.shifangDone, this, 0, SPEED);
  }

  flinch(): void {
    this.dummy.playAction(AvatarCons.ACTION_HURT, -1, true, null, null, 0, SPEED);
    this.greyDummy(false);
  }

  greyDummy(isGrey: boolean): void {
    this.dummy.filters = isGrey ? GConst.FILTER_MABI : GConst.FILTER_DEF;
  }

  release(): void {
    // Filter, callback and scale are reset before the figures go back, since the pool may hand
    // them to another user.
    this.greyDummy(false);
    for (const figure of [this.actor, this.dummy]) {
      figure.cancelPlayDoneFun();
      figure.scale.set(1);
      PoolManager.getInstance().recycle(figure);
    }
  }

  private shifangDone(): void {
    this.actor.playAction(AvatarCons.ACTION_ATTACK_IDLE);
  }
}
