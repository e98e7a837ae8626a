/*
 * Handles what changes a pet: feeding, reset, evolution, awakening, personality, skills, fusion
 * and equipment. A handler finds the pet with `ownedPet`, makes its checks, pays and then writes
 * through `changePet`; since `refuse` ends the handler, payment has to come after the checks. Two
 * things are kept outside the pet's record, by uid: the last rolled personality and the worn
 * pieces. Whoever removes a pet must call `undress` first, or its pieces stay behind in `outfits`.
 */
import { GENERAL_SKILLS } from '#content/tables/kit/pets';
import { on, perPlayer } from '#server/api';
import { award } from '#server/award';
import { findGood } from '#server/bag/equipment';
import { BAG, EQUIPMENT_TYPES } from '#server/bag/goods';
import { announce } from '#server/deeds';
import { count, pay, refuse, row } from '#server/kit';
import type { NewGood, Player } from '#server/Player';
import { changePet, ownedPet, type Pet, pets, removePet } from '#server/pets/pets';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import { REFUND_ITEM, refundOf, totalExp } from '@/pets/growth/refund';
import { BOOK_SLOTS, outlookOf } from '@/pets/skills/learning';
import { itemsToCap, TOP_LEVEL } from '@/ui/growth/feedingRules';

/** What 1917 takes in place of an item. */
const RESET = -1;
const RESET_ROW = 1;
const ROLL = 1;
const ROLL_COST = '10300000;1';
const SWAP_COST = '10300011;50';
const STUDY_BOOK = 117;
/**
 * The fields that hold general skill ids, filled from the first on; 0 marks a free one.
 */
const GENERAL_SLOTS = ['tongyong_skill_1', 'tongyong_skill_2', 'tongyong_skill_3', 'tongyong_skill_4'] as const;

/** By uid: the personality that was rolled last, and the worn pieces by item type. */
const candidates = perPlayer(() => new Map<number, number>());
/**
 * A worn piece exists only here: it leaves the bag when put on and returns through `takeOff`.
 */
const outfits = perPlayer((): Record<number, Record<number, NewGood | undefined>> => ({}));

const kindOf = ({ entry }: Pet) => row('mPet.parsePet', entry);
/**
 * Takes the part after the first bar: `3|12` gives 12. A missing cell gives NaN, which equals no
 * row's type, so the pet has no steps.
 */
const ladderOf = (cell: string | undefined) => Number(cell?.split('|')[1]);
/**
 * `level` in the pet table names an experience curve, not a level. The curve's `exp` is what each
 * level needs to reach the next.
 */
const curveOf = (pet: Pet) =>
  rows('mPet.parsePetLevel')
    .filter(({ type }) => type === kindOf(pet).level)
    .map(({ level, exp }) => ({ level: Number(level), exp: Number(exp) }));

function feed(player: Player, pet: Pet, entry: number, num: number): void {
  const worth = Number(row('mPet.parsePetExp', entry, 'goodsid').exp);
  // A pet can't outgrow its player, nor pass `TOP_LEVEL`.
  const cap = Math.min(TOP_LEVEL, player.detail.level);
  if (pet.level >= cap) refuse('召唤兽已达最大等级');
  const curve = curveOf(pet);
  // Only the items needed to reach the cap are used and paid for; the rest of `num` stays with the
  // player.
  const used = Math.min(num, itemsToCap({ ...pet, cap, curve }, worth));
  pay(player, [[entry, used]]);
  const need = (level: number) => curve.find((step) => step.level === level)!.exp;
  let { level, exp } = pet;
  // Each level takes its own cost from the pool. With 20 exp at level 5, costs of 100 and then
  // 150, and three items worth 50, the pool is 170: the pet reaches level 6 with 70 left.
  for (exp += worth * used; level < cap && exp >= need(level); level++) exp -= need(level);
  // A pet held back by its player's level keeps at most one point less than the next level costs,
  // such as 149 of 150. At `TOP_LEVEL` the rest is dropped, and the curve needs no row for it.
  changePet(player, pet.uid, { level, exp: level < TOP_LEVEL ? Math.min(exp, need(level) - 1) : 0 });
}

/** The refund is worked out here; the count that the client sends is not trusted. */
function reset(player: Player, pet: Pet): void {
  const isFirst = pet.reset === 0;
  // The cell holds two sets of terms split by a bar, the first for a first reset and the second
  // for later ones. Each reads item, amount, a skipped part and percent.
  const terms = String(row('reset', RESET_ROW).reset).split('|')[isFirst ? 0 : 1]!;
  const [item = 0, amount = 0, , percent = 0] = terms.split(';').map(Number);
  const refund = refundOf(totalExp(pet, curveOf(pet)), { isFirst, percent });
  // Checked before the fee is taken, so a pet with nothing to give back costs nothing.
  if (refund < 1) refuse('当前召唤兽无法重置！');
  if (amount > 0) pay(player, [[item, amount]]);
  // Marks all pets the player has now, so resetting one uses up the first-time terms of the others
  // too.
  for (const one of Object.values(pets(player))) one.reset = 1;
  // Hand the items out first: the client looks for what can be raised when the pet's record arrives.
  award(player, [[REFUND_ITEM, refund]]);
  changePet(player, pet.uid, { level: 1, exp: 0 });
}

on(Cmd.req1917, ({ player }, { uid, entry, num }) => {
  const pet = ownedPet(player, uid);
  // `num` goes through `count` only for feeding; a reset ignores it.
  if (entry === RESET) reset(player, pet);
  else feed(player, pet, entry, count(num));
});

on(Cmd.req1916, ({ player }, { uid }) => {
  const pet = ownedPet(player, uid);
  const ladder = ladderOf(kindOf(pet).jinhua);
  // Finds the step that leads on from a stage. At the top of the ladder there is none, and the
  // request is refused.
  const stepFrom = (stage: number) => rows('mPet.parsePetJh').find((r) => r.type === ladder && r.jh_level === stage);
  const step = stepFrom(pet.jinhua) ?? refuse('请求无效');
  // From the second step on, the level limit is that of the step before.
  if (pet.level < Number((stepFrom(pet.jinhua - 1) ?? step).limit)) refuse('召唤兽等级不足');
  pay(player, String(step.xiaohao));
  changePet(player, pet.uid, { jinhua: pet.jinhua + 1 });
  announce(player, 'petEvolved', { entry: pet.entry, stage: pet.jinhua });
});

on(Cmd.req1915, ({ player }, { uid }) => {
  const pet = ownedPet(player, uid);
  const ladder = ladderOf(kindOf(pet).juexing);
  const step =
    rows('mPet.parsePetJx').find((r) => r.type === ladder && r.jx_level === pet.juexing) ?? refuse('请求无效');
  // Unlike evolution above, awakening takes the limit from the current step itself.
  if (pet.level < Number(step.limit)) refuse('召唤兽等级不足');
  // The second cost may be empty; filtering it out keeps a stray bar from the text that `pay`
  // reads.
  pay(player, [step.xiaohao, step.xiaohao_ty].filter(Boolean).join('|'));
  changePet(player, pet.uid, { juexing: pet.juexing + 1 });
});

on(Cmd.req1918, ({ player }, { uid, type }) => {
  const pet = ownedPet(player, uid);
  // A roll is only remembered and shown. Any other type puts the remembered one on the pet, so a
  // player can roll again and again before accepting.
  if (type === ROLL) {
    pay(player, ROLL_COST);
    // Leaves out the current personality, so a paid roll offers a different one.
    const others = rows('mPet.parsePetXg').filter(({ id }) => id !== pet.personality);
    const personality = Number(others[randomInt(0, others.length - 1)]!.id);
    candidates(player).set(pet.uid, personality);
    return { personality };
  }
  const personality = candidates(player).get(pet.uid) ?? refuse('请求无效');
  // Forgotten once used, so one roll can't be applied a second time after a swap.
  candidates(player).delete(pet.uid);
  changePet(player, pet.uid, { personality });
  return undefined;
});

/**
 * `column` tells whether `value` is a skill's own id, as stored on the pet, or the id of the book
 * that teaches it.
 */
function bookSkill(value: unknown, column: 'id' | 'goodsid') {
  const { id, goodsid, group_id, type } = row('mPet.parsePetSkill2', value, column);
  return { id: Number(id), goodsid: Number(goodsid), group_id: Number(group_id), type: Number(type) };
}

on(Cmd.req1925, ({ player }, { uid, goodsid }) => {
  const pet = ownedPet(player, uid);
  const skill = bookSkill(goodsid, 'goodsid');
  // Splitting an empty text gives one empty part, which is dropped here, so a pet without book
  // skills gets an empty list.
  const learned = pet.book_sk.split(';').flatMap((id) => (id ? bookSkill(id, 'id') : []));
  const outlook = outlookOf(skill, learned);
  if (outlook === 'known') refuse('已存在该技能，无法学习！');
  if (outlook === 'lower') refuse('已存在同类型技能，无法学习！');
  pay(player, [[skill.goodsid, 1]]);
  // A book falls on one of the slots: on a learned skill, or on the first free one.
  const rival = learned.findIndex(({ group_id }) => group_id === skill.group_id);
  // A skill of the same group is replaced. Otherwise a slot is drawn and cut to the number
  // learned: with two skills, 0 or 1 overwrites one, and anything higher adds a third. In that
  // case `splice` removes nothing and `old_sk` is 0.
  const slot = rival >= 0 ? rival : Math.min(randomInt(0, BOOK_SLOTS - 1), learned.length);
  const [lost] = learned.splice(slot, 1, skill);
  changePet(player, pet.uid, { book_sk: learned.map(({ id }) => id).join(';') });
  return { old_sk: lost?.id ?? 0, new_sk: skill.id };
});

const generalSkills = (pet: Pet): number[] => GENERAL_SLOTS.flatMap((slot) => pet[slot] || []);
/**
 * Writes all four slots, so those beyond the list are cleared to 0 and skills beyond the fourth
 * are dropped.
 */
const asSlots = (skills: readonly number[]): Partial<Pet> =>
  Object.fromEntries(GENERAL_SLOTS.map((slot, i) => [slot, skills[i] ?? 0]));

on(Cmd.req1921, ({ player }, { uid, entry }) => {
  const pet = ownedPet(player, uid);
  const book = row('mBaseGoods', entry);
  const known = generalSkills(pet);
  if (book.type !== STUDY_BOOK) refuse('请求无效');
  if (known.length >= GENERAL_SLOTS.length) refuse('技能栏已满');
  pay(player, [[Number(book.id), 1]]);
  // Known skills are left out, so a book isn't spent on a duplicate. With at most three known,
  // `GENERAL_SKILLS` must hold at least four for one to remain.
  const unknown = GENERAL_SKILLS.filter(({ id }) => !known.includes(id));
  changePet(player, pet.uid, asSlots([...known, unknown[randomInt(0, unknown.length - 1)]!.id]));
});

function pairOf(player: Player, { uid_1, uid_2 }: { uid_1: number; uid_2: number }): [Pet, Pet] {
  const [first, second] = [ownedPet(player, uid_1), ownedPet(player, uid_2)];
  // The same pet given twice is refused, otherwise fusion would consume the pet it keeps. Locked
  // pets can't take part on either side.
  if (first === second || first.lock || second.lock) refuse('请求无效');
  return [first, second];
}

on(Cmd.req1919, ({ player }, request) => {
  const [first, second] = pairOf(player, request);
  // Read before the first change, which would otherwise overwrite the value that the second pet is
  // to get.
  const { personality } = first;
  pay(player, SWAP_COST);
  changePet(player, first.uid, { personality: second.personality });
  changePet(player, second.uid, { personality });
});

function takeOff(player: Player, uid: number, type: number): void {
  // Creates the pet's outfit if there is none yet; putting on a piece counts on that when it
  // writes to the outfit straight afterwards.
  const outfit = (outfits(player)[uid] ??= {});
  if (outfit[type]) player.put(BAG, outfit[type]);
  outfit[type] = undefined;
}

export function undress(player: Player, uid: number): void {
  for (const type of EQUIPMENT_TYPES) takeOff(player, uid, type);
}

on(Cmd.req1922, ({ player }, request) => {
  const [kept, consumed] = pairOf(player, request);
  // Only the consumed pet must be out of use; the kept one may be in the team.
  if (consumed.useing) refuse('出战中的召唤兽无法融合');
  undress(player, consumed.uid);
  removePet(player, consumed.uid);
  // The kept pet's skills come first and duplicates fall away. With three of its own and two new
  // ones from the other, the fifth finds no slot and is lost.
  changePet(player, kept.uid, asSlots([...new Set([kept, consumed].flatMap(generalSkills))]));
});

on(Cmd.req1923, ({ player }, { uid, equip_uid }) => {
  const pet = ownedPet(player, uid);
  const { good, key } = findGood(player, equip_uid, [BAG]) ?? refuse('请求无效');
  const type = Number(row('mBaseGoods', good.entry).type);
  if (!EQUIPMENT_TYPES.includes(type)) refuse('请求无效');
  // `index` is the piece's place in the bag and means nothing while it is worn.
  const { index: _place, ...piece } = good;
  // The new piece leaves the bag before the old one of its type goes back in.
  player.take(BAG, key);
  takeOff(player, pet.uid, type);
  outfits(player)[pet.uid]![type] = piece;
  changePet(player, pet.uid, {});
});

on(Cmd.req1924, ({ player }, { uid, equip_type }) => {
  const pet = ownedPet(player, uid);
  takeOff(player, pet.uid, count(equip_type));
  changePet(player, pet.uid, {});
});

// No screen sends these, and nothing says what they do.
for (const cmd of [1912, 1914, 1926] as const) on(cmd, () => refuse('尚未开放，尽情期待'));
