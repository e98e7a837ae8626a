/*
 * Puts the pets and characters of a ranked player on a card, with models borrowed from the shared
 * pools. `show` compares the wanted party with the one on display and, if they differ, returns the
 * old models before it creates and places new ones through `setModule`. `release` must be called
 * when the card is emptied or its window stops, or the models never get back to their pools.
 */
import { Container, Graphics } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RankEntry } from '@/core/player/rankBoards';
import type { Registry } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';

type Actor = InstanceType<Registry['DragonMonster']>;
type Spots = readonly (readonly [x: number, y: number])[];

/** Where the feet of the models stand, by slot. */
export interface PartyLayout {
  /**
   * Slots count from 1 and these lists from 0, so slot 3 stands at index 2.
   */
  pet: Spots;
  js: Spots;
}

// biome-ignore format: a table
export const PARTY_LAYOUTS = {
  first: { pet: [[180, 220], [110, 250], [230, 240]], js: [[170, 367], [120, 317], [230, 317]] },
  other: { pet: [[130, 190], [60, 210], [180, 210]], js: [[110, 337], [70, 287], [160, 287]] },
} as const satisfies Record<string, PartyLayout>;

/**
 * Later children cover earlier ones, so slot 1 is added last and stands in front. All pets are
 * added before the characters and stay behind them.
 */
const BACK_TO_FRONT = [3, 2, 1];
const LEADER = 1;
const CHARACTER_SCALE = 0.9;
const FRAME = 10;
/** At full size the large pets would cover the neighbouring cards. */
const PET_SCALE = 0.6;

/** The skeletal models of a ranked party. */
export class RankParty {
  private actors: Actor[] = [];
  /** The models on show and their places. */
  private shown = '';
  /** Wings and tails end at the card's sides. */
  private readonly niche = new Container();

  constructor(card: UIComponent) {
    // Cuts at the sides but leaves a card's height free above: a card of 200 by 300 gives x from
    // 10 to 190 and y from -300 to 300.
    const sides = new Graphics().rect(FRAME, -card.height, card.width - 2 * FRAME, 2 * card.height).fill(0);
    this.niche.mask = this.niche.addChild(sides);
    card.addChild(this.niche);
  }

  show({ js, pet, weapon }: RankEntry, layout: PartyLayout, origin = { x: 0, y: 0 }): void {
    // The same party at the same spot keeps its running models; anything that changes the look or
    // the place has to be part of this text.
    const shown = JSON.stringify([js, pet, weapon, layout, origin.x, origin.y]);
    if (shown === this.shown) return;
    // Must come before `shown` is set, because it clears that field.
    this.release();
    this.shown = shown;
    // The spots are relative to `origin`, the background in `RankItem`: pet spot 180, 220 with an
    // origin of 5, 0 gives 185, 220.
    const place = (actor: Actor | null, [x, y]: Spots[number]) => actor?.position.set(origin.x + x, origin.y + y);
    for (const slot of BACK_TO_FRONT) {
      if (!pet?.[slot]) continue;
      const row = LocalConfig.mPet._petData?.[pet[slot]];
      if (row) place(this.setModule(PoolManager.CDBMONSTER, row.cloth, PET_SCALE, 0), layout.pet[slot - 1]!);
      else console.log('宠物异常 配置信息出错', pet[slot]);
    }
    for (const slot of BACK_TO_FRONT) {
      if (!js?.[slot]) continue;
      const skin = LocalConfig.mSkin.getSkinByPfid(js[slot]);
      if (!skin) {
        console.log('角色异常', js[slot]);
        continue;
      }
      // The leader carries the weapon of the entry, the others the one that belongs to their skin.
      // No weapon, or an unknown one, ends as 0.
      const arms = slot === LEADER ? Number(weapon) && LocalConfig.getItemLInfo(weapon!)?.style : skin.pfwq;
      place(this.setModule(PoolManager.CDBPLAYER, skin.pfdh, CHARACTER_SCALE, Number(arms) || 0), layout.js[slot - 1]!);
    }
  }

  release(): void {
    for (const actor of this.actors) {
      // The next user of a pooled model expects full size, so the scale set in `setModule` is
      // undone.
      actor.scale.set(1);
      PoolManager.getInstance().recycle(actor);
    }
    this.actors = [];
    this.shown = '';
  }

  private setModule(pool: string, style: number | string, scale: number, weapon: number): Actor | null {
    const actor = PoolManager.getInstance().create<Actor>(pool);
    if (!actor) return null;
    // Noted at once, so that `release` returns it; a pool that gives nothing leaves the place
    // empty.
    this.actors.push(actor);
    actor.setStatic();
    actor.setDStyle(style, () => actor.fixYing(), this);
    actor.scale.set(scale);
    actor.setShadow(false);
    if (weapon) actor.setWeapon(weapon);
    return this.niche.addChild(actor);
  }
}
