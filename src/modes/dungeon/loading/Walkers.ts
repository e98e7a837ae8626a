/*
 * Turns the current battle line-up into pairs of pool and style, borrows an actor for each pair
 * and sets it walking at its place on the globe. `show` may be called again: it keeps the actors
 * by index and dresses only those whose style has changed. `clear` gives them back to the pool,
 * and the owner has to call it when the screen closes.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIComponent, UIObject } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { walkerPlace } from './loadingRules';

const CHARACTER_STYLES = 70000;
const PACE = 0.5;
const EAST = 2;
const LOOP = 0;

type Member = readonly [pool: string, style: number];

function lineUp(): Member[] {
  const config = GameService.battle.battleConfig;
  // Empty slots hold 0 or nothing and drop out: { 1: 5, 2: 0 } gives [5]. A missing group gives an
  // empty list.
  const filled = (slots?: object | null) =>
    Object.values(slots ?? {})
      .map(Number)
      .filter(Boolean);
  // A character without a skin style falls back on its id: 12 becomes style 70012.
  const characters = filled(config?.js).map(
    (id): Member => [PoolManager.CDBPLAYER, use('RoleSkin').getStyleID(id) || id + CHARACTER_STYLES],
  );
  // A pet that isn't found, or has no config row, is left out and doesn't count for the formation
  // either.
  const pets = filled(config?.pet).flatMap((uid): Member[] => {
    const pet = GameService.pet.getItemByUid(uid);
    const row = pet && LocalConfig.mPet.getPetConfigById(pet.entry);
    return row ? [[PoolManager.CDBMONSTER, Number(row.cloth)]] : [];
  });
  return [...characters, ...pets];
}

/** The line-up, walking on the loading screen's globe. */
export class Walkers {
  private actors: DragonMonster[] = [];

  constructor(
    private readonly container: UIComponent,
    private readonly globe: UIObject,
  ) {}

  /** Actors that are walking already stay. */
  show(): void {
    const members = lineUp();
    for (const [index, [pool, style]] of members.entries()) {
      const actor = (this.actors[index] ??= PoolManager.getInstance().create<DragonMonster>(pool)!);
      if (actor.getStyle() !== style) this.dress(actor, style);
      // Two walkers on a globe 400 wide stand at x 260 and 120, both 35 below its top. Above six
      // there is no place, and the actor's position isn't touched.
      const place = walkerPlace(index, members.length, this.globe.width);
      if (place) actor.position.set(this.globe.x + place[0], this.globe.y + place[1]);
    }
    // The leader walks in front of the others.
    for (const actor of this.actors.toReversed()) this.container.addChild(actor);
  }

  clear(): void {
    for (const actor of this.actors) PoolManager.getInstance().recycle(actor);
    // Actors that were given back must not be used again, so the next `show` has to borrow new
    // ones.
    this.actors = [];
  }

  private dress(actor: DragonMonster, style: number): void {
    actor.setStatic();
    actor.setShadow(false);
    // Shadow and walk wait for the callback of the new style; until then the actor stands without
    // a shadow.
    actor.setDStyle(style, () => {
      actor.setShadow(true);
      actor.showShadow();
      actor.playAction(AvatarCons.ACTION_WALK, EAST, false, null, null, 0, PACE, null, LOOP);
    });
  }
}
