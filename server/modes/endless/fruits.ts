/*
 * Keeps the fruits of the endless mode in the player's bag, one item per entry, and tells the
 * client of each change. An item counts fruits from earlier nodes in `num` and those found on the
 * current node in `num_temp`. Finding raises `num_temp`, eating takes from it first, and
 * `settleFruits` adds it to `num` after a win or drops it after a defeat.
 */
import { FRUITS } from '#content/tables/kit/endless';
import { FX } from '#content/tables/kit/fx';
import { tellGoods } from '#server/award';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { healLeader } from '#server/world/fight/damage';
import { Layer, showEffect } from '#server/world/fight/effects';
import type { Fight } from '#server/world/fight/Fight';
import type { Run } from '#server/world/Run';
import { Buff } from '#server/world/units/buffs';
import { Cmd } from '@/core/net/messages';
import { type EndlessGoods, GoodsChange } from '@/modes/endless/endlessMessages';
import { endlessProgress } from './progress';

/** The bag of the endless mode. */

const SHELL = { ms: 30_000, share: 0.2 };
const HEALING = 0.4;

/**
 * Every fruit that can get into the bag needs an effect here, since `eatFruit` calls it unchecked
 * after lowering the count.
 */
const EFFECTS: Readonly<Record<number, (run: Run) => void>> = {
  [FRUITS.life]: (run) => void healLeader(run, HEALING),
  [FRUITS.shell]({ party: { leader } }) {
    leader.shield = Math.round(leader.maxhp * SHELL.share);
    leader.addBuff(Buff.shield, SHELL.ms);
    leader.sendBars();
  },
  [FRUITS.energy]({ party }) {
    for (const fighter of party.fighters) fighter.gainEnergy(fighter.maxEnergy);
    party.leader.sendBars();
  },
};

/**
 * Keyed by the fight, so a new one starts with nothing eaten and old entries vanish with their
 * fights.
 */
const eaten = new WeakMap<Fight, Set<number>>();

const bagOf = (player: Player) => endlessProgress(player).bag;
const tell = (player: Player, type: number, item: EndlessGoods) => player.push(Cmd[12461], { type, item });

export const heldFruit = (player: Player, entry: unknown): EndlessGoods =>
  bagOf(player)[Number(entry)] ?? refuse('请求无效');

export function findFruit(player: Player, entry: number): void {
  // Read before the next line creates the item, or a new fruit would be reported as merely
  // counted.
  const held = bagOf(player)[entry];
  const item = (bagOf(player)[entry] ??= { entry, num: 0, num_temp: 0, pos: 0 });
  item.num_temp++;
  tellGoods(player, [[entry, 1]]);
  tell(player, held ? GoodsChange.counted : GoodsChange.added, item);
}

/** Puts a fruit on a tool slot, from 1, or back into the bag with 0. */
export function moveFruit(player: Player, item: EndlessGoods, pos: number): void {
  const displaced = Object.values(bagOf(player)).find((one) => pos > 0 && one !== item && one.pos === pos);
  // Goes one level deep, since slot 0 displaces nothing.
  if (displaced) moveFruit(player, displaced, 0);
  item.pos = pos;
  tell(player, pos > 0 ? GoodsChange.carried : GoodsChange.putAway, item);
}

/** Each carried fruit can be eaten once in a fight. */
export function eatFruit(run: Run, item: EndlessGoods): void {
  const { player, fight } = run;
  if (!fight || item.pos <= 0 || eaten.get(fight)?.has(item.entry)) refuse('请求无效');
  eaten.set(fight, new Set(eaten.get(fight)).add(item.entry));
  // With 2 kept and 1 found, the found one goes first, so a defeat still leaves 2.
  item[item.num_temp > 0 ? 'num_temp' : 'num']--;
  EFFECTS[item.entry]!(run);
  const { leader } = run.party;
  showEffect(run, item.entry === FRUITS.life ? FX.heal : FX.powerUp, Layer.over, leader, [leader]);
  tell(player, GoodsChange.counted, item);
  if (item.num + item.num_temp > 0) return;
  delete bagOf(player)[item.entry];
  tell(player, GoodsChange.removed, item);
}

/** After a node: what was found on it is kept or lost. */
export function settleFruits(player: Player, isWon: boolean): void {
  const bag = bagOf(player);
  for (const item of Object.values(bag)) {
    Object.assign(item, { num: item.num + (isWon ? item.num_temp : 0), num_temp: 0 });
    // Drops fruits that were only found on a lost node.
    if (item.num === 0) delete bag[item.entry];
  }
  player.push(Cmd.req12459, { bag });
}
