import { POTIONS } from '#content/tables/kit/drops';
import { FRUITS } from '#content/tables/kit/fruits';
import { on, perPlayer } from '#server/api';
import { award } from '#server/award';
import {
  changeGood,
  destroyPiece,
  findGood,
  fitsSlot,
  type Held,
  inlay,
  meetsRequirement,
  removeGem,
  takeOff,
  wear,
} from '#server/bag/equipment';
import {
  BAG,
  FURNITURE,
  GEM_TYPES,
  goodsRow,
  HOME_BAG,
  isEquipment,
  RUN_BAG,
  typeOf,
  WORN,
  WORN_KEY,
} from '#server/bag/goods';
import { itemUses, onUse } from '#server/bag/itemUses';
import { announce, growOnce } from '#server/deeds';
import { chosen, count, refuse, row, times } from '#server/kit';
import { amounts, type Good, type Player } from '#server/Player';
import { essencesOf, grantPet, pets } from '#server/pets/pets';
import { addBonus, refreshAttributes } from '#server/roles/attributes';
import { rows } from '#server/tables';
import { addLoot } from '#server/world/loot/adventureBag';
import { activeRun, runOf } from '#server/world/runs';
import { salvageGold } from '@/config/rules/salvage';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';

const GIFT = 110;
const CHOICE_GIFT = 115;
const SKILL_GEM = 405;
const MOST_USED_AT_ONCE = 999;
const MOST_DECOMPOSED_AT_ONCE = 300;
const MOST_HOLES_AT_ONCE = 100;
/** From this quality on a decomposed piece leaves red shards. */
const RED_QUALITY = 6;
const STAMINA_POTION = { id: 200505, gives: '210005;60' };

const FAILED = { code: 0, getitems: {} };

const held = (player: Player, id: unknown, pages: readonly number[], answer?: unknown): Held =>
  findGood(player, id, pages) ?? refuse('物品不存在', answer);

/** Where a piece goes that is taken off: in a run, only what is in its bag can be put on again. */
const bagOf = (player: Player): number => (runOf(player) ? RUN_BAG : BAG);

/** The uid of the stack that was combined last. */
const combined = perPlayer(() => ({ id: 0 }));

// The page that the client names may be that of an older version of the record, so it is not trusted.
on(Cmd[1728], ({ player }, { itemid, num, equip_type }) => {
  // Nothing to do: a preset names the piece of a demon-king slot even when it is worn there.
  if (findGood(player, itemid, [WORN])?.key === WORN_KEY + (equip_type ?? 0)) return;
  const found = findGood(player, itemid, [BAG, RUN_BAG]);
  // Nothing to do for gems: the bag of a run sends this after each combination, which may have used them up.
  if (found ? GEM_TYPES.includes(typeOf(found.good.entry)) : Number(itemid) === combined(player).id) return;
  const item = found ?? refuse('物品不存在');
  const { entry } = item.good;
  if (!meetsRequirement(player, entry)) refuse('等级不足');
  if (isEquipment(entry)) {
    const slot = equip_type ?? typeOf(entry);
    if (!fitsSlot(player, item.good, slot)) refuse('无法穿戴在这个位置');
    wear(player, item, slot, bagOf(player));
    return;
  }
  const goods = row('mBaseGoods', entry);
  const used = count(num, MOST_USED_AT_ONCE);
  if (used > item.good.num) refuse('道具不足');
  const { use, consumesItself } = itemUses.find(({ takes }) => takes(goods)) ?? refuse('该物品无法直接使用');
  use(player, goods, used);
  if (!consumesItself) player.take(item.page, item.key, used);
  announce(player, 'used', { entry, count: used });
});

onUse(
  ({ type, gift }) => type === GIFT && Number(gift) > 0,
  (player, { gift }, used) => award(player, times(row('mGift.parseData', gift).item, used)),
);

onUse(
  ({ id }) => id === STAMINA_POTION.id,
  (player, _, used) => award(player, times(STAMINA_POTION.gives, used)),
);

onUse(
  ({ id }) => Object.values<number>(POTIONS).includes(id!),
  (player, { id }, used) => {
    const { potions } = activeRun(player);
    potions.refuseWaste(id!);
    player.push(Cmd.useGoodsGetCD, potions.drink(id!, 0, used));
  },
  { consumesItself: true },
);

const eaten = perPlayer((): Record<string, number> => ({}));
addBonus(eaten);
onUse(
  ({ id }) => id! in FRUITS,
  (player, { id }, used) => {
    const { field, value, gain } = FRUITS[id!]!;
    const added = value * used;
    eaten(player)[field] = (eaten(player)[field] ?? 0) + added;
    refreshAttributes(player);
    player.session?.toast(gain(added));
  },
);

onUse(
  ({ id }) => rows('mPet.parsePet').some(({ judge }) => judge === id),
  (player, { id }, used) => {
    const { id: kind, name } = row('mPet.parsePet', id, 'judge');
    const isOwned = Object.values(pets(player)).some(({ entry }) => entry === kind);
    if (!isOwned) {
      grantPet(player, kind);
      player.session?.toast(`获得召唤兽：${name}`);
    }
    // Only the first contract of a kind brings the pet; the others turn into essences.
    const spare = used - Number(!isOwned);
    if (spare) award(player, times([essencesOf(kind)], spare));
  },
);

on(Cmd[1743], ({ player }, { itemid, bxid }) => {
  const { good, page, key } = held(player, itemid, [BAG], { code: 0 });
  if (typeOf(good.entry) !== CHOICE_GIFT) refuse('请求无效', { code: 0 });
  const choices = amounts(row('mGift.parseData', goodsRow(good.entry)!.gift).item_c);
  const amount = choices.get(bxid) ?? refuse('请求无效', { code: 0 });
  player.take(page, key, 1);
  award(player, [[bxid, amount]]);
  announce(player, 'used', { entry: good.entry, count: 1 });
  return { code: 1 };
});

on(Cmd.downEquip, ({ player }, { index }) => takeOff(player, index, bagOf(player)));

on(Cmd[1714], ({ player }, { itemid, l }) => {
  changeGood(player, held(player, itemid, [WORN, BAG, RUN_BAG]), { l: l === 1 ? 1 : 0 });
});

on(Cmd[1713], ({ player }, { itemid, num }) => {
  const item = held(player, itemid, [BAG]);
  if (item.good.l === 1) refuse('物品已锁定');
  if (isEquipment(item.good.entry)) destroyPiece(player, item);
  else player.take(BAG, item.key, count(num, item.good.num));
});

/** Equipment, skill gems, furniture and goods with an expiry date. */
const isDecomposable = (good: Good): boolean =>
  isEquipment(good.entry) || [SKILL_GEM, FURNITURE].includes(typeOf(good.entry)) || Number(good.count) > 0;

function salvage({ entry, num, quality = 1 }: Good): [entry: number, count: number][] {
  const gold: [number, number] = [GameIds.ITEM_COIN_FN, num * salvageGold(Number(goodsRow(entry)?.price))];
  if (!isEquipment(entry)) return [gold];
  return quality >= RED_QUALITY
    ? [gold, [GameIds.COIN_RED_EQU, 5 * (quality - RED_QUALITY + 1)]]
    : [gold, [GameIds.STRENGTH_STONE, quality]];
}

on(Cmd.req1733, ({ player }, { list }) => {
  if (list.length > MOST_DECOMPOSED_AT_ONCE) refuse('请求无效', FAILED);
  const pieces = chosen(list, (id) => held(player, id, [BAG, HOME_BAG], FAILED), FAILED);
  if (pieces.some(({ good }) => !isDecomposable(good))) refuse('请求无效', FAILED);
  if (pieces.some(({ good }) => good.l === 1)) refuse('物品已锁定', FAILED);
  const reward = amounts(pieces.flatMap(({ good }) => salvage(good)));
  for (const piece of pieces) destroyPiece(player, piece);
  player.gain([...reward]);
  const gear = pieces.filter(({ good }) => isEquipment(good.entry)).length;
  if (gear) announce(player, 'decomposed', { count: gear });
  return { code: 1, getitems: Object.fromEntries(reward) };
});

/** Gems of one cut become gems of the next, whose goods id is one higher. */
on(Cmd[1730], ({ player }, { id, itemnum }) => {
  const { good, page, key } = held(player, id, [BAG, RUN_BAG]);
  const needed = Number(goodsRow(good.entry)?.hc);
  if (!GEM_TYPES.includes(typeOf(good.entry)) || !(needed > 0)) refuse('请求无效');
  const made = Math.floor(count(itemnum, good.num) / needed);
  if (made === 0) refuse('道具不足');
  combined(player).id = good.id;
  player.take(page, key, made * needed);
  // Gems made of loot stay loot.
  if (good.is_dxc === 1) addLoot(player, good.entry + 1, made);
  else player.gain([[good.entry + 1, made]], page);
});

/** Does the same with each of these holes. */
function eachHole<T extends { uid: number }>(player: Player, list: readonly T[], work: (item: Held, hole: T) => void) {
  if (list.length > MOST_HOLES_AT_ONCE) refuse('请求无效');
  growOnce(() => {
    for (const hole of list) work(held(player, hole.uid, [WORN, BAG]), hole);
  });
}

on(Cmd.req12291, ({ player }, { list }) => {
  eachHole(player, list, (item, { pos, entry }) => {
    if (!inlay(player, item, pos, entry)) refuse('无法镶嵌该宝石');
  });
});

on(Cmd.req12292, ({ player }, { list }) => eachHole(player, list, (item, { pos }) => removeGem(player, item, pos)));
