/*
 * Runs character and pet draws, direct ticket purchases and the player's choice of a featured
 * card. A command whose type isn't DRAW just reads the pool state. A draw finds the pool, settles
 * the wanted card, takes the tickets, pushes the rolled result and then announces a 'draw' deed.
 * The listener in this module uses that deed to fill the counter that Cmd.req2629 later trades for
 * a card.
 */
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { CardPoolType, DRAW, NEWBIE_DRAWS, POOLS, type Pool, SPECIAL_UP, TEN } from '@/gacha/pools';
import { on } from '../api';
import { announce, onDeed } from '../deeds';
import { drawCharacters, drawPets } from '../gacha/rolls';
import { featured, gacha, LIMITED_UP, period, petPoolInfo, poolInfo, specialClaim } from '../gacha/state';
import { count, pay, refuse, row } from '../kit';
import type { Player } from '../Player';
import { dungeonRecord } from '../world/modes/dungeon';

const { RoleXS, RoleXD_SP, Role_SELFSELECT, RoleSQ, RoleXD, RoleCZ, PetCZ } = CardPoolType;

const poolOf = (serverType: unknown): Pool =>
  Object.values(CardPoolType).find((pool) => POOLS[pool].serverType === Number(serverType)) ?? refuse('请求无效');

/** Without a choice, every five-star character is as likely as the others. */
function chosenCard(player: Player, pool: 'zx' | 'sqzx'): number {
  // Without a choice `chosen` is falsy and is returned as it stands, so the table is not read and
  // the roll gets no wanted card.
  const { chosen } = period(player, pool);
  return chosen && Number(row('huodongInfo.parse_xls_chouka_upzo', chosen).goodid);
}

const WANTED_CARD: Partial<Record<Pool, (player: Player) => number>> = {
  [RoleXD_SP]: () => featured(SPECIAL_UP).card,
  [RoleXD]: () => featured(LIMITED_UP).card,
  [Role_SELFSELECT]: (player) => chosenCard(player, 'zx'),
  [RoleSQ]: (player) => chosenCard(player, 'sqzx'),
};

/** Takes the tickets and returns the number of draws. */
function payDraws(player: Player, pool: Pool, chou: unknown): number {
  const draws = count(chou, TEN);
  // Ten draws are open to each pool that gets here. A single draw is refused for RoleXS, which is
  // drawn by ten.
  if (draws !== TEN && (draws !== 1 || pool === RoleXS)) refuse('请求无效');
  // The limit is tested before pay, so a refused request costs no tickets.
  if (pool === RoleXS && gacha(player).newbieDraws >= NEWBIE_DRAWS) refuse('请求无效');
  // Ten draws cost the pool's `tenCost` rather than ten tickets, so a pool may give a discount;
  // one draw costs one ticket.
  pay(player, [[POOLS[pool].ticket.item, draws === TEN ? POOLS[pool].tenCost : 1]]);
  return draws;
}

on(Cmd.req2623, ({ player }, { type, chou, jiangchi_type }) => {
  if (type !== DRAW) return poolInfo(player);
  const pool = poolOf(jiangchi_type);
  // Pet draws go through Cmd.req2626, which has the unlock check that this handler lacks.
  if (pool === PetCZ) refuse('请求无效');
  // Pools without an entry in WANTED_CARD give 0, meaning no particular card is wanted.
  const wanted = WANTED_CARD[pool]?.(player) ?? 0;
  const draws = payDraws(player, pool, chou);
  player.push(Cmd[2624], drawCharacters(player, pool, draws, wanted));
  // Announced after the draw has succeeded, with the pool's serverType rather than its key.
  // Listeners must compare with serverType too.
  announce(player, 'draw', { pool: POOLS[pool].serverType, count: draws });
  return undefined;
});

on(Cmd.req2625, ({ player }, { chou, type }) => {
  const pool = poolOf(type);
  const { item, price } = POOLS[pool].ticket;
  const tickets = count(chou, TEN);
  // Tickets are bought at their full unit price: ten tickets at a price of 150 cost 1500 stones.
  // The payment comes first, so a refusal grants nothing.
  pay(player, [[GameIds.ITEM_STONE_YCS, tickets * price]]);
  player.gain([[item, tickets]]);
  return {};
});

on(Cmd.req2626, ({ player }, { type, chou }) => {
  if (type !== DRAW) return petPoolInfo(player);
  const best = dungeonRecord(player);
  const isUnlocked = best.dxc_highest_zhoumu > 1 || (best.dxc_highest_zhangjie >= 10 && best.dxc_highest_guanqia >= 5);
  if (!isUnlocked) refuse('通关无言圣所后解锁召唤兽祈祷！', petPoolInfo(player));
  const draws = payDraws(player, PetCZ, chou);
  player.push(Cmd[2627], drawPets(player, draws, period(player, 'pet').chosen));
  announce(player, 'draw', { pool: POOLS[PetCZ].serverType, count: draws });
  return undefined;
});

function choose(player: Player, pool: 'zx' | 'sqzx' | 'pet', id: number): void {
  const running = period(player, pool);
  // For pets, id 0 takes the choice back, so it is let through although it isn't on offer.
  const isCleared = pool === 'pet' && id === 0;
  if (!isCleared && !running.offer.includes(id)) refuse('请求无效');
  // A 'zx' choice is final while its period runs; 'sqzx' and 'pet' choices may be replaced.
  if (pool === 'zx' && running.chosen) refuse('已选中角色，无法更改！');
  // Stored under the id of the running period, so choices made in different periods don't
  // overwrite each other.
  gacha(player).choices[pool][running.id] = id;
  if (pool === 'pet') player.push(Cmd.req2626, petPoolInfo(player));
  else player.push(Cmd.req2623, poolInfo(player));
}

for (const [command, pool] of [
  [2628, 'pet'],
  [2630, 'zx'],
  [2631, 'sqzx'],
] as const) {
  on(command, ({ player }, { id }) => {
    choose(player, pool, id);
    return { id };
  });
}

onDeed('draw', (player, { pool, count: draws }) => {
  if (pool !== POOLS[RoleCZ].serverType) return;
  // The record is changed in place and then pushed, so ten draws raise `num` by ten at once.
  specialClaim(player).num += draws;
  player.push(Cmd.req2629, specialClaim(player));
});

on(Cmd.req2629, ({ player }, { id }) => {
  const [claim, card] = [specialClaim(player), id];
  // Card 0 asks for the state without claiming anything.
  if (card === 0) return claim;
  const { gift, ceiling } = row('huodongInfo.parseChouKaSp', 1);
  if (!gift.split('|').includes(String(card)) || claim.num < Number(ceiling)) refuse('请求无效');
  player.gain([[card, 1]]);
  // The ceiling is subtracted instead of setting the counter to zero, so surplus draws carry over:
  // with a ceiling of 100, a count of 130 leaves 30 for the next claim.
  return Object.assign(claim, { id: card, num: claim.num - Number(ceiling) });
});
