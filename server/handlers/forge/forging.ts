/*
 * Works on single pieces of equipment: punching holes, changing element or suit, copying, crafting
 * and recasting attributes. Handlers find the piece through `pieceOf`, check all conditions, take
 * the payment and then change the piece, so a refusal leaves it as it was. Recasting takes two
 * requests: the roll is paid for and kept in `recasts`, and a second request applies or drops it.
 * Crafting depends on progress in the dungeon and the abyss.
 */
import { AFFIX_GRADES, AFFIX_KINDS } from '#content/tables/kit/attributes';
import { on, onEnter, perPlayer } from '#server/api';
import { award, tellGoods } from '#server/award';
import { changeGood, findGood, type Held } from '#server/bag/equipment';
import {
  affixOf,
  BAG,
  CLOSED_HOLE,
  EMPTY_HOLE,
  goodsRow,
  HOLES,
  isEquipment,
  newEquipment,
  socketsOf,
  typeOf,
  WORN,
} from '#server/bag/goods';
import { payMaterials } from '#server/bag/materials';
import { Counted, countForQuest } from '#server/city/quests';
import { onDeed } from '#server/deeds';
import { count, pay, refuse, row, times } from '#server/kit';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { dungeonRecord, STAGES } from '#server/world/modes/dungeon';
import { Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';

const GOLD = 210001;
const PUNCH_HAMMER = 100202;
const ELEMENT_HAMMER = 100203;
const SUIT_STONE = 100204;
const MOULD = 100205;
const LOCK = 100405;
/** Locks that are used up, by the number of locked attributes. */
const LOCK_COSTS = [0, 1, 3];
const ELEMENTS = 8;
const HAS_ELEMENT = [1001, 1002];
const LAST_STAGE_NEED = 50;
const FLOORS_PER_RECIPE = 5;
const MOST_AT_ONCE = 9999;

function pieceOf(player: Player, uid: unknown): Held {
  const held = findGood(player, uid);
  // An unknown uid and a good that isn't equipment are refused alike, so callers can rely on
  // having a piece.
  return held && isEquipment(held.good.entry) ? held : refuse('请求无效');
}

/** A number from 1 to `most` other than the current one. */
function another(current: unknown, most: number): number {
  const now = Number.parseInt(String(current), 10) || 0;
  // Adds an offset that can't lead back to the start. With 3 of 8, the offset is 0 to 6, the sum 3
  // to 9, and the result 4 to 8 or 1 to 2, never 3.
  return ((now + randomInt(0, most - 2)) % most) + 1;
}

onDeed('inlaid', (player) => countForQuest(player, Counted.GEMS));

on(Cmd.req12290, ({ player }, { uid, pos }) => {
  const held = pieceOf(player, uid);
  // Positions count from 1, the array from 0.
  const hole = HOLES[count(pos, HOLES.length) - 1]!;
  // A hole that is already open or filled is refused, so a hammer isn't wasted and a gem isn't
  // overwritten by EMPTY_HOLE.
  if (held.good[hole] !== CLOSED_HOLE || !socketsOf(held.good.entry).gemType) refuse('无法在这里打孔');
  pay(player, [[PUNCH_HAMMER, 1]]);
  changeGood(player, held, { [hole]: EMPTY_HOLE });
});

on(Cmd.req12280, ({ player }, { uid }) => {
  const held = pieceOf(player, uid);
  // Just worn pieces of the two types in HAS_ELEMENT can change their element.
  if (held.page !== WORN || !HAS_ELEMENT.includes(typeOf(held.good.entry))) refuse('请求无效');
  pay(player, [[ELEMENT_HAMMER, 1]]);
  changeGood(player, held, { att2: String(another(held.good.att2, ELEMENTS)) });
  // The piece is looked up again so that the answer shows it after the change.
  return { good: pieceOf(player, uid).good };
});

on(Cmd.req12281, ({ player }, { uid }) => {
  const held = pieceOf(player, uid);
  // A piece without a suit has nothing to exchange and is refused before the stone is taken.
  if (held.page !== WORN || !held.good.att1) refuse('请求无效');
  pay(player, [[SUIT_STONE, 1]]);
  changeGood(player, held, { att1: String(another(held.good.att1, rows('goods_att1').length)) });
  return { good: pieceOf(player, uid).good };
});

on(Cmd.req12282, ({ player }, { uid }) => {
  const { entry } = pieceOf(player, uid).good;
  pay(player, [[MOULD, 1]]);
  // The new piece is built from the entry alone, so gems, rolled attributes and other changes of
  // the original are not handed over.
  player.put(BAG, newEquipment(entry)!);
  tellGoods(player, [[entry, 1]]);
  return {};
});

const abyssFloor = (player: Player) => Number(player.detail.shenyuan_highest) || 0;

/** Secret recipes are found in the abyss, one every few floors. */
function unlockedRecipes(player: Player): Record<string, number> {
  // At floor 12 this is 2, so the first two secret recipes in table order are open. The counter
  // goes down within the map below, and recipes without `need_bl` don't use it up because the test
  // stops before it.
  let secrets = Math.floor(abyssFloor(player) / FLOORS_PER_RECIPE);
  return Object.fromEntries(
    rows('mStove.parseHecheng').map(({ id, need_bl }) => [id, !need_bl || secrets-- > 0 ? 1 : 0]),
  );
}

/** Stages of the dungeon, and from 50 on floors of the abyss. */
export function hasProgress(player: Player, need: number): boolean {
  // A need of 57 asks for floor 7 of the abyss. A need of exactly 50 is still measured in dungeon
  // stages.
  if (need > LAST_STAGE_NEED) return abyssFloor(player) >= need - LAST_STAGE_NEED;
  const record = dungeonRecord(player);
  return record.dxc_highest_boss * STAGES + record.dxc_highest_guanqia >= need;
}

on(Cmd.req12294, ({ player }) => unlockedRecipes(player));

on(Cmd.req12293, ({ player }, { id, num, batch }) => {
  const recipe = row('mStove.parseHecheng', id);
  const made = count(num, MOST_AT_ONCE);
  // Three conditions must hold: the recipe is unlocked, not hidden by `pingbi`, and within the
  // player's level.
  const isOpen = unlockedRecipes(player)[recipe.id] && !recipe.pingbi && player.detail.level >= recipe.need_level;
  if (!isOpen || !hasProgress(player, recipe.need_fuben)) refuse('该合成方案尚未解锁', {});
  // `pd_hc` holds an item and the most of it that may be carried. With '5001;10' and 8 in hand,
  // making 2 passes and making 3 is refused. An item of 0 means no limit.
  const [limited = 0, most = 0] = recipe.pd_hc.split(';').map(Number);
  if (limited && player.count(limited) + made > most) refuse('已达最大携带上限', {});
  // The gold price is joined to the materials as one more 'item;amount' pair, so both are
  // multiplied and paid together.
  const cost = times(`${recipe.need_item1}|${GOLD};${recipe.need_gold}`, made);
  payMaterials(player, cost, {});
  // No toast within a batch, whose next steps may use up what was made: the client names what is left.
  if (batch) player.gain([[recipe.target, made]]);
  else award(player, [[recipe.target, made]]);
  return { piliang: batch || 0 };
});

/** Rolled attributes that are neither kept nor discarded, by piece. */
const recasts = perPlayer(() => new Map<number, string>());

// Send rolled attributes again: they are paid for, and the first answer may have been lost.
onEnter(({ player }) => {
  for (const [uid, new_att3] of recasts(player)) player.push(Cmd.req12295, { uid, new_att3 });
});

on(Cmd.req12295, ({ player }, { uid, locks }) => {
  const { good } = pieceOf(player, uid);
  const old = String(good.att3 ?? '')
    .split(';')
    .filter(Boolean);
  // A set, so naming the same position twice locks and costs one attribute, not two.
  const locked = new Set(locks.map((position) => count(position, old.length) - 1));
  const price = row('mStove.parseZbcz', goodsRow(good.entry)?.jieshu)[`quality_${Number(good.quality)}`];
  // There is no price for three or more locks, so the lookup gives undefined and the request is
  // refused: at most two attributes can be locked.
  const lockCost = LOCK_COSTS[locked.size];
  if (!price || lockCost === undefined) refuse('请求无效', {});
  // With every attribute locked, or none present, there is nothing to roll, and the player would
  // pay for no change.
  if (locked.size >= old.length) refuse('没有可以重铸的属性', {});
  pay(player, lockCost ? `${price}|${LOCK};${lockCost}` : price, {});
  // Affix numbers run through all kinds and then start over, so two numbers that differ by
  // AFFIX_KINDS share a kind.
  const kindOf = (affix: string) => (Number(affix) - 1) % AFFIX_KINDS;
  const kept = old.filter((_, i) => locked.has(i)).map(kindOf);
  // Kinds of locked attributes are taken out first, so a roll can't repeat one of them.
  const kinds = Array.from({ length: AFFIX_KINDS }, (_, kind) => kind).filter((kind) => !kept.includes(kind));
  // Splice removes the drawn kind from the list, so no two rolled attributes share a kind. The
  // grade is drawn separately.
  const roll = () => affixOf(kinds.splice(randomInt(0, kinds.length - 1), 1)[0]!, randomInt(1, AFFIX_GRADES));
  // Locked attributes keep their position, and the others are rolled in place, so the number of
  // attributes stays the same.
  const new_att3 = old.map((affix, i) => (locked.has(i) ? affix : roll())).join(';');
  // A new roll replaces one that the player hasn't decided on. The piece itself is unchanged until
  // Cmd.req12296 keeps the roll.
  recasts(player).set(good.id, new_att3);
  return { uid: good.id, new_att3 };
});

on(Cmd.req12296, ({ player }, { uid, keep }) => {
  const held = pieceOf(player, uid);
  const att3 = recasts(player).get(held.good.id) ?? refuse('请求无效');
  // Removed whatever the decision is, so a roll can be answered once and isn't sent again on the
  // next entry.
  recasts(player).delete(held.good.id);
  if (keep === 1) changeGood(player, held, { att3 });
});
