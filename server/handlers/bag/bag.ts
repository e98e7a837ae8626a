import { on, perPlayer } from '#server/api';
import type { Player } from '#server/Player';
import { Cmd } from '@/core/net/messages';

const PAGES = [0, 1, 2, 3, 5, 6, 7, 9, 10];
const PARTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/** Levels of the ten strengthen and forge parts, and of weapon and armour. */
export const forge = perPlayer(({ isMidGame }) => ({
  strength: Object.fromEntries(PARTS.map((part) => [part, isMidGame ? 24 - part : 0])),
  casting: Object.fromEntries(PARTS.map((part) => [part, isMidGame ? 12 - part : 0])),
  level: isMidGame ? { 1: 16, 2: 14 } : { 1: 0, 2: 0 },
}));

const fullPage = (player: Player, page: number) => ({ page, goods: player.page(page) });

on(Cmd.reqBag, ({ player }, { page }) => (PAGES.includes(page) ? fullPage(player, page) : undefined));

on(Cmd.req1727, () => ({ list: {} }));
on(Cmd.reqStrengthNew, ({ player }) => ({ level: forge(player).level }));
on(Cmd.reqStrengthInfo, ({ player }, { type }) => {
  const { strength, casting } = forge(player);
  return { type, ...(type === 2 ? casting : strength) };
});
