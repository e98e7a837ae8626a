/*
 * Answers requests for bag pages and for the levels of the strengthen and forge parts, and turns
 * the weapon and armour levels into attribute bonuses. The levels live in the per-player forge
 * state, which the bonus and the requests both read.
 */
import { on, perPlayer } from '#server/api';
import { typeOf, WORN } from '#server/bag/goods';
import type { Player } from '#server/Player';
import { addBonus, type Bonus, setBonus } from '#server/roles/attributes';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';

const PAGES = [0, 1, 2, 3, 5, 6, 7, 9, 10];
/**
 * Keys of both part records. In the mid-game sample, strength falls from 23 at part 1 to 14 at
 * part 10, and casting from 11 to 2.
 */
const PARTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/** Levels of the ten strengthen and forge parts, and of weapon and armour. */
export const forge = perPlayer(({ isMidGame }) => ({
  strength: Object.fromEntries(PARTS.map((part) => [part, isMidGame ? 24 - part : 0])),
  casting: Object.fromEntries(PARTS.map((part) => [part, isMidGame ? 12 - part : 0])),
  level: isMidGame ? { 1: 16, 2: 14 } : { 1: 0, 2: 0 },
}));

/** The types of equipment that are strengthened, with their parts. */
const STRENGTHENED = { 1001: 1, 1002: 2 } as const;

addBonus((player) => {
  const worn = new Set(Object.values(player.page(WORN)).map(({ entry }) => typeOf(entry)));
  const { level } = forge(player);
  const total: Bonus = {};
  for (const { type, level: step, attribute } of rows('mStove.parseQianghua')) {
    const part = STRENGTHENED[Number(type) as 1001];
    // Steps count from 0, so a weapon at level 16 takes the row of step 15, and only while a
    // weapon is worn. A type outside STRENGTHENED has no part, which makes the comparison NaN and
    // skips the row.
    if (!worn.has(Number(type)) || Number(step) !== level[part] - 1) continue;
    for (const [field, value = 0] of Object.entries(setBonus(Number(attribute))))
      total[field] = (total[field] ?? 0) + value;
  }
  return total;
});

const fullPage = (player: Player, page: number) => ({ page, goods: player.page(page) });

// A page outside PAGES, such as 4 or 8, gets undefined instead of its goods.
on(Cmd.reqBag, ({ player }, { page }) => (PAGES.includes(page) ? fullPage(player, page) : undefined));

on(Cmd.req1727, () => ({ list: {} }));
on(Cmd.reqStrengthNew, ({ player }) => ({ level: forge(player).level }));
on(Cmd.reqStrengthInfo, ({ player }, { type }) => {
  const { strength, casting } = forge(player);
  return { type, ...(type === 2 ? casting : strength) };
});
