/*
 * Connects the home with the rest of the server: its requests, the bonuses of its furniture, and
 * the sale of its card. The handlers hold little themselves; they pick the action by `type`, let
 * the home and workshop functions do it, and answer with the record as it is afterwards. Loading
 * the module also registers the attribute bonus, the run settlement, the daily renewal and the
 * purchase rules.
 */
import { on, onNewDay, onPaid } from '#server/api';
import { FurnitureSkill, furnitureBonus, furnitureFactor } from '#server/home/bonus';
import * as home from '#server/home/home';
import { drawPrizes, workshopRecord } from '#server/home/workshop';
import { refuse, renew } from '#server/kit';
import { needFeature } from '#server/locks';
import type { Player } from '#server/Player';
import { addBonus } from '#server/roles/attributes';
import { limitSales } from '#server/shop/products';
import { extendRuns } from '#server/world/Mode';
import { Cmd } from '@/core/net/messages';

/** Types of 12482. */
const RESIDENTS = 1;
const BUILDINGS = 3;
/** The `type` that acts, in all requests that also only ask. */
const ACT = 1;

addBonus(furnitureBonus);
// Experience and gold of an ended run are scaled by separate furniture skills and rounded down, so
// they stay whole: with a factor of 1.05, 101 gold becomes 106.
extendRuns({
  ended({ player }, settlement) {
    const more = (amount: number, skill: number) => Math.floor(amount * furnitureFactor(player, skill));
    settlement.exp = more(Number(settlement.exp), FurnitureSkill.INSPIRATION);
    settlement.gold = more(Number(settlement.gold), FurnitureSkill.FORTUNE);
  },
});

/** Does what only who has a home can do. */
function atHome(player: Player, work: (player: Player) => void): void {
  // The check stands before the work, so a locked home changes nothing. Requests that just ask
  // don't come through here and are answered in any case.
  needFeature(player, 'jiayuanxitong');
  work(player);
}

on(Cmd[12480], ({ player }) => home.homeRecord(player));

/** A name for the home; no window asks for one. */
on(Cmd.req_12481, () => ({}));

on(Cmd.req_12482, ({ player }, { type, list, id }) => {
  if (type === BUILDINGS) home.saveLayout(player, id, list);
  else if (type === RESIDENTS) {
    home.saveResidents(player, list);
    // Residents are part of a change that the home record has to follow, so 12480 is renewed; a
    // saved layout doesn't do this.
    renew(player, Cmd[12480], {});
  } else refuse('请求无效');
  return { type };
});

on(Cmd.req_12502, ({ player }, { type, list, id }) => {
  if (type === ACT) home.usePlan(player, id, list);
  return home.planRecord(player, id);
});

on(Cmd.req_12488, ({ player }, { type }) => {
  if (type === ACT) atHome(player, home.collectWood);
  return home.woodRecord(player);
});

on(Cmd.req_12494, ({ player }, { type }) => {
  if (type === ACT) atHome(player, home.claimBoxes);
  return { diaoluo: home.boxes(player) };
});

on(Cmd.req_12495, ({ player }) => ({ quanxian: Number(home.home(player).hasCard) }));

on(Cmd.req_12496, ({ player }, { type }) => {
  if (type === ACT) atHome(player, home.raiseDormitory);
  return { level: home.home(player).level };
});

on(Cmd.req_12641, ({ player }) => workshopRecord(player));

on(Cmd.req_12642, ({ player }, { type }) => {
  const prizes = drawPrizes(player, type);
  // Drawing changes the workshop, so its record is renewed before the prizes are returned.
  renew(player, Cmd.req_12641, {});
  return prizes;
});

onNewDay((player) => renew(player, Cmd.req_12641, {}));
// The card can't be sold to a player who has it already; other products are not limited here.
limitSales((player, payId) => !(home.isCard(payId) && home.home(player).hasCard));
onPaid((player, payId) => {
  if (home.isCard(payId)) home.buyCard(player);
});
