/*
 * Raises a player's roles by experience items, awakenings, skills, `ming` and favour, and resets
 * them for a partial refund. A request first finds the owned role, then looks up the table row of
 * the next step, refuses if there is none, pays, and only then hands the new values to
 * `changeRole`. Awakenings and levels depend on each other: an awakening needs a level, and the
 * number of awakenings caps the level. Favour needs no request to grow, since it comes from won
 * runs; only its gifts are claimed.
 */
import { on } from '#server/api';
import { award } from '#server/award';
import { onDeed } from '#server/deeds';
import { count, pay, refuse, row } from '#server/kit';
import { amounts, type Player } from '#server/Player';
import { lineUp } from '#server/roles/lineUp';
import { changeRole, ownedRole, type Role, roles } from '#server/roles/roles';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';

const TOP_LEVEL = 50;
const LEVELS_PER_AWAKENING = 10;
/** What 12339 takes in place of an item. */
const [RESET, PREVIEW_RESET] = [-1, -2];
const RESET_ROW = 2;
const [CLAIMABLE, CLAIMED] = [1, 2];
const FAVOUR_A_WIN = 20;

/**
 * `refuse` does not return, so callers get a role and need no check of their own.
 */
const owned = (player: Player, id: unknown): Role => ownedRole(player, id) ?? refuse('请求无效');
const levelsOf = ({ js_id }: Role) => rows('mRole.parseRoleLevel').filter(({ type }) => type === js_id);
const awakeningsOf = ({ js_id }: Role) => rows('mRole.parseRoleTp').filter(({ type }) => type === js_id);

/** Takes no more items than the cap needs. What the last one brings beyond the cap stays, short of a whole level. */
function feed(player: Player, role: Role, entry: unknown, num: unknown): void {
  const item = row('mRole.parseRoleExp', entry, 'goodsid');
  // The lowest of three limits holds. Without an awakening, a player of level 30 can bring a role
  // to 10; after the first, to 20.
  const cap = Math.min(TOP_LEVEL, LEVELS_PER_AWAKENING * (role.jx_num + 1), Number(player.detail.level));
  if (role.level >= cap) refuse('角色已达最大等级');
  const curve = levelsOf(role);
  const needAt = (level: number) => curve.find((one) => one.level === level)!.exp!;
  // Experience already gathered in the present level counts towards the cap, so the sum starts
  // below zero.
  let missing = -role.exp;
  for (let level = role.level; level < cap; level++) missing += needAt(level);
  // If 250 are missing and an item brings 100, at most 3 are used, however many were asked for.
  const used = Math.min(count(num), Math.ceil(missing / item.exp));
  pay(player, [[item.goodsid, used]]);
  let { level, exp } = role;
  exp += used * item.exp;
  // `level++` hands over the old level, so the need of the level being left is subtracted before
  // the next one is compared.
  while (level < cap && exp >= needAt(level)) exp -= needAt(level++);
  // The leftover stays one point short of a level, so a role waiting at its cap does not rise by
  // itself once the cap does. At the top level nothing is kept.
  changeRole(player, role.js_id, { level, exp: level < TOP_LEVEL ? Math.min(exp, needAt(level) - 1) : 0 });
}

function resetTerms(role: Role) {
  // The first variant is for a role whose `reset` is still 0, the second for every later reset.
  const variant = row('reset', RESET_ROW).reset.split('|')[role.reset ? 1 : 0]!;
  // The third field is skipped. A variant "5;100;0;80" would give entry 5, price 100 and a share
  // of 0.8.
  const [entry = 0, price = 0, , percent = 0] = variant.split(';').map(Number);
  return { entry, price, share: percent / 100 };
}

/** A share of the experience, in the largest items that fit, and of what the awakenings have cost. */
function refundOf(role: Role): Record<string, number> {
  const { share } = resetTerms(role);
  const passed = levelsOf(role).filter(({ level }) => level! < role.level);
  // Adds the needs of all levels passed to the experience in the present one, then rounds the
  // share down.
  let exp = Math.floor(share * passed.reduce((sum, one) => sum + one.exp!, role.exp));
  const goods: Record<string, number> = {};
  const add = (entry: number, num: number) => {
    if (num > 0) goods[entry] = (goods[entry] ?? 0) + num;
  };
  // Largest first, so that few items are given. With items of 1000 and 100, 1250 becomes one and
  // two; the last 50 are lost.
  for (const item of rows('mRole.parseRoleExp').toSorted((a, b) => b.exp! - a.exp!)) {
    add(item.goodsid!, Math.floor(exp / item.exp!));
    exp %= item.exp!;
  }
  // Each cost is rounded down by itself: at a share of 0.5, two awakenings that took 5 each give
  // back 4, not 5.
  for (const { need } of awakeningsOf(role).filter(({ num }) => num! <= role.jx_num)) {
    for (const [entry, num] of amounts(need!)) add(entry, Math.floor(num * share));
  }
  return goods;
}

function reset(player: Player, role: Role): void {
  if (role.level === 1) refuse('当前角色无法重置');
  const { entry, price } = resetTerms(role);
  // Must be worked out before the counters rise and the role falls to level 1, because both decide
  // the refund.
  const goods = refundOf(role);
  if (price) pay(player, [[entry, price]]);
  // The free first reset is shared by all characters.
  for (const one of Object.values(roles(player))) one.reset++;
  award(
    player,
    Object.entries(goods).map(([id, num]): [number, number] => [Number(id), num]),
  );
  changeRole(player, role.js_id, { level: 1, exp: 0, jx_num: 0 });
}

on(Cmd.req12339, ({ player }, { js_id, entry, num }) => {
  const role = owned(player, js_id);
  // The preview changes nothing and uses the same sum as the real reset.
  if (entry === PREVIEW_RESET) return { goods: refundOf(role) };
  if (entry === RESET) reset(player, role);
  else feed(player, role, entry, num);
});

on(Cmd.req12340, ({ player }, { js_id }) => {
  const role = owned(player, js_id);
  const jx_num = role.jx_num + 1;
  const next = awakeningsOf(role).find(({ num }) => num === jx_num);
  // The first awakening needs level 10, the second 20. Past the last row there is no `next`.
  if (!next || role.level < LEVELS_PER_AWAKENING * jx_num) refuse('请求无效');
  pay(player, next.need!);
  changeRole(player, role.js_id, { jx_num });
});

on(Cmd.req12333, ({ player }, { js_id, type }) => {
  const role = owned(player, js_id);
  const slot = count(type);
  const level = (role.skill[slot] ?? refuse('请求无效')).level + 1;
  const slots = row('mRole.parseRole', role.js_id).skill.split('|');
  // The semicolon in the search keeps slot 1 from matching slot 10. In "1;101|2;102", slot 2 gives
  // skill 102. A slot that is not listed gives NaN, which matches no row, and the request is
  // refused below.
  const skill = Number(slots.find((pair) => pair.startsWith(`${slot};`))?.split(';')[1]);
  const next = rows('mRole.parseRoleSkill').find((one) => one.type === skill && one.level === level);
  pay(player, next?.need ?? refuse('请求无效'));
  changeRole(player, role.js_id, { skill: { ...role.skill, [slot]: { level } } });
});

on(Cmd.req12334, ({ player }, { js_id }) => {
  const role = owned(player, js_id);
  const ming = role.ming + 1;
  const { fate } = row('mRole.parseRole', role.js_id);
  const next = rows('mRole.parseRoleMing').find(({ type, level }) => type === fate && level === ming);
  pay(player, next?.need ?? refuse('请求无效'));
  changeRole(player, role.js_id, { ming });
});

// Here `js_id` is the favour group.
on(Cmd.req12338, ({ player }, { js_id, id }) => {
  const role = owned(player, row('mRole.parseRole', js_id, 'imp').id);
  const favour = row('mRole.parseRoleImp', id);
  if (role.haogandu[favour.id] !== CLAIMABLE) refuse('请求无效');
  award(player, String(row('mGift.parseData', favour.gift).item));
  changeRole(player, role.js_id, { haogandu: { ...role.haogandu, [favour.id]: CLAIMED } });
});

/** Those who win a fight map together grow fond of their company. */
onDeed('runEnded', (player, { won }) => {
  if (!won) return;
  for (const id of Object.values(lineUp(player).js)) befriend(player, ownedRole(player, id)!);
});

function befriend(player: Player, role: Role): void {
  const group = row('mRole.parseRole', role.js_id).imp;
  // At the last favour level there is no next row, and wins add nothing more.
  const next = rows('mRole.parseRoleImp').find(({ type, level }) => type === group && level === role.haogan_level + 1);
  if (!next) return;
  const { id = 0, need = 0, gift } = next;
  const haogan_exp = role.haogan_exp + FAVOUR_A_WIN;
  if (haogan_exp < need) {
    changeRole(player, role.js_id, { haogan_exp });
    return;
  }
  const haogandu = gift ? { ...role.haogandu, [id]: CLAIMABLE } : role.haogandu;
  // The surplus carries over: 90 and a win make 110, so a need of 100 leaves 10. One win raises
  // one level at most.
  changeRole(player, role.js_id, { haogan_level: role.haogan_level + 1, haogan_exp: haogan_exp - need, haogandu });
}
