/*
 * Keeps one box of treasures per player, in which a treasure moves from unappraised to appraised
 * and can then be worn or turned into coins. Requests name treasures by instance id, and `choose`
 * checks all of them against the state a step needs before that step changes anything. The worn id
 * is shared state: it decides what `aid` gives the party and which treasure `recycle` refuses.
 */
import { SUMMON_TOKENS } from '#content/tables/kit/summonTokens';
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { chosen, pay, refuse, row } from '#server/kit';
import { amounts, type Player } from '#server/Player';
import { rows } from '#server/tables';
import { randomInt } from '@/engine/random';
import { effectsOf, parseTreasure, recyclingValue } from '@/modes/summon/data/treasures';
import type { Treasure } from '@/modes/summon/summonMessages';
import type { Modifiers } from '../../world/units/buffs';
import { pick } from './rules';

/** The treasures that fights of the gods' event bring. */

const TABLE = 'LingJianData.parse_hd_ljzc_baoqi';
/**
 * Instance ids start at 1, so this finds no entry in `list` and `aid` comes out empty.
 */
const NONE = -1;
/** A treasure's damage in percent, from that of its quality on. */
const DAMAGE = { aQuality: 4, spread: 3 };
const UNAPPRAISED = { open: 0, quality: 0, damage: 0, new: 0 };

export class TreasureBox {
  /** By instance id. */
  readonly list: Record<number, Treasure> = {};
  worn = NONE;
  private lastId = 0;

  constructor(private readonly player: Player) {}

  find(): void {
    const found = rows(TABLE);
    // The key is the instance id and the `id` inside is the table row, so two finds of the same
    // kind stay separate entries.
    this.list[++this.lastId] = { id: found[randomInt(0, found.length - 1)]!.id!, ...UNAPPRAISED };
  }

  appraise(ids: readonly number[]): void {
    const treasures = this.choose(ids, (one) => !one.open);
    pay(this.player, sum(treasures.map(({ id }) => String(row(TABLE, id).jdfy))));
    for (const treasure of treasures) {
      const quality = 1 + pick(String(row(TABLE, treasure.id).quality).split('|').map(Number));
      // The ranges of neighbouring qualities don't overlap: quality 1 gives 1 to 3, quality 2
      // gives 5 to 7, quality 3 gives 9 to 11.
      const damage = DAMAGE.aQuality * (quality - 1) + randomInt(1, DAMAGE.spread);
      Object.assign(treasure, { open: 1, quality, damage });
    }
  }

  recycle(ids: readonly number[]): void {
    if (ids.includes(this.worn)) refuse('穿戴中的装备不可以出售');
    // Has to come before the deletion, since `choose` looks the ids up in `list`.
    const value = this.choose(ids, (one) => !!one.open).reduce((total, { id, quality, damage }) => {
      return total + recyclingValue(parseTreasure(row(TABLE, id)).price, quality, damage);
    }, 0);
    for (const id of ids) delete this.list[id];
    if (value > 0) award(this.player, [[SUMMON_TOKENS.lingJian.coin, value]]);
  }

  wear(ids: readonly number[]): void {
    this.choose(ids.slice(0, 1), (one) => !!one.open);
    this.worn = ids[0]!;
  }

  takeOff(): void {
    this.worn = NONE;
  }

  look(ids: readonly number[]): void {
    for (const treasure of this.choose(ids, () => true)) treasure.new = 1;
  }

  /** What the worn treasure does for the party. */
  get aid(): Modifiers {
    const treasure = this.list[this.worn];
    if (!treasure) return {};
    // Percentages become fractions: attack 20 with damage 10 gives 0.3, and defence 15 gives -0.15
    // damage taken.
    const [attack = 0, defence = 0, life = 0] = effectsOf(row(TABLE, treasure.id).growth, treasure.quality);
    return {
      attack: (attack + treasure.damage) / 100,
      damageTaken: -defence / 100,
      regeneration: life / 100,
    };
  }

  /** Refuses ids that are unknown or not fit for it. */
  private choose(ids: readonly number[], fits: (treasure: Treasure) => boolean): Treasure[] {
    // A single unfit treasure refuses the whole request.
    const treasures = chosen(ids, (id) => this.list[id]);
    return treasures.every(fits) ? treasures : refuse('请求无效');
  }
}

const sum = (costs: readonly string[]) => [...amounts(costs.join('|'))];

/** An account that has played for a while has some, one of them worn. */
export const treasuresOf = perPlayer((player) => {
  const box = new TreasureBox(player);
  return box;
});
