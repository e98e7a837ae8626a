/*
 * Keeps each player's home: the dormitory level, three street plans, the residents, and the wood,
 * stardust and boxes that gather while the player is away. Nothing runs on a timer; idle gains are
 * worked out from `woodSince` and `boxesSince` whenever they are asked for. What depends on the
 * residents is settled into `woodLeft` and `boxesLeft` before they change, and a claim clears
 * these and moves the start times. Refusals throw, so functions check and pay before they change
 * the state.
 */
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { random } from '@/engine/random';
import { bySlot } from '@/home/bySlot';
import type { HomeInfo, Layout } from '@/home/homeMessages';
import { idleBonus, idleYield, residentBonus } from '@/home/idleWood';
import { perPlayer } from '../api';
import { award } from '../award';
import { announce, onDeed } from '../deeds';
import { count, pay, refuse, renew, row } from '../kit';
import type { Player } from '../Player';
import { ownedRole, ownedRoles } from '../roles/roles';
import { rows } from '../tables';
import { checkLayout, furnish, standing } from './layouts';

const PLANS = 3;
const HOUR = 3600;
/**
 * The skill number in `ssjnpz` whose value adds places for residents.
 */
const MORE_RESIDENTS = 104;
/** A resident finds a box in so many seconds. */
const BOX_TIME = 2 * HOUR;

/**
 * Whole seconds, the unit of the start times and periods here.
 */
export const now = (): number => Math.floor(clock.wall() / 1000);

/** The start of the running period. Counting from there keeps the time that is already spent on it. */
const periodStart = (since: number, period: number): number => now() - ((now() - since) % period);

/** Idle periods, and what they have brought: not rounded, by item. */
interface IdleWork {
  /**
   * Counted from `woodSince`, including those that former residents have already worked.
   */
  periods: number;
  amounts: Readonly<Record<string, number>>;
}
/**
 * Shared by all players, so replace it in a state and don't write into it.
 */
const NO_WORK: IdleWork = { periods: 0, amounts: {} };

/** A mid-game account has a furnished street, wood to collect and a few boxes. */
export const home = perPlayer((player) => {
  const level = player.isMidGame ? 8 : 0;
  return {
    level,
    plan: 1,
    layouts: {
      1: player.isMidGame ? furnish(player, level, 0) : {},
      2: player.isMidGame ? furnish(player, level, 3) : {},
      3: {},
    } as Record<number, ReturnType<typeof checkLayout>>,
    residents: player.isMidGame
      ? ownedRoles(player)
          .slice(0, 5)
          .map(({ js_id }) => js_id)
      : [],
    woodSince: now() - (player.isMidGame ? 7 * HOUR : 0),
    /** What former residents have gathered since then. */
    woodLeft: NO_WORK,
    boxesSince: now() - (player.isMidGame ? 3 * BOX_TIME : 0),
    /** Boxes of former residents, which wait for the player all the same. */
    boxesLeft: 0,
    hasCard: false,
  };
});

const card = () => row('HouseConfig.parse_jiayuanxt_quanxian_01', 1);
const dormitories = () => rows('HouseConfig.parse_jiayuanxt_sushe_01');

/**
 * Shows just the pieces that are still owned; the saved plan itself isn't trimmed.
 */
export function homeRecord(player: Player): HomeInfo {
  const { level, plan, layouts, residents } = home(player);
  return { level, jiayuan_jz_id: plan, jz: standing(player, layouts[plan]!), js: bySlot(residents) };
}

/** All layouts, and the record of the home as that plan has it. */
export function planRecord(player: Player, id: unknown) {
  // Refuses anything but a whole number from 1 to 3, so the plan looked up below exists.
  const plan = count(id, PLANS);
  const layouts: Record<string, Layout> = {};
  for (const [number, places] of Object.entries(home(player).layouts)) layouts[number] = standing(player, places);
  return { ...homeRecord(player), jz: layouts[plan]!, old_jiayuan_jz_set: layouts };
}

/** Puts a plan to use with that layout. */
export function usePlan(player: Player, id: unknown, list: unknown): void {
  // Saving comes first: if the layout is refused, the plan in use stays as it was.
  saveLayout(player, id, list);
  home(player).plan = count(id, PLANS);
  announce(player, 'grown', {});
}

export function saveLayout(player: Player, id: unknown, list: unknown): void {
  const state = home(player);
  const plan = count(id, PLANS);
  // `checkLayout` throws before the assignment, so a bad layout never replaces a saved one. Combat
  // power needs a new count only when the plan in use has changed.
  state.layouts[plan] = checkLayout(player, state.level, list);
  if (plan === state.plan) announce(player, 'grown', {});
}

/**
 * Skills of all levels reached add up, while the base number comes from the row of the present
 * level alone. With `jsgs` 4 and two reached rows of `104;1` there are 4 + 1 + 1 = 6 places.
 */
function places(level: number): number {
  const reached = dormitories().filter((one) => one.level! <= level);
  const extra = reached.map(({ ssjnpz }) => String(ssjnpz).split(';').map(Number));
  return extra.reduce(
    (sum, [skill, more]) => sum + (skill === MORE_RESIDENTS ? more! : 0),
    Number(reached.find((one) => one.level === level)?.jsgs ?? 0),
  );
}

export function saveResidents(player: Player, list: unknown): void {
  const state = home(player);
  // Slots are dropped and only the order stays. A missing list means that everybody moves out.
  const residents = Object.values((list ?? {}) as object).map(Number);
  if (residents.some((id) => !ownedRole(player, id)) || new Set(residents).size < residents.length) refuse('请求无效');
  if (residents.length > places(state.level)) refuse('当前角色配置已满');
  // Must run before `residents` changes, because the bonus is taken from those who live there now.
  // `woodSince` stays, so the time limit still counts from the last claim.
  state.woodLeft = idleWork(player);
  // Keep the boxes: the client claims them only after the others have moved in.
  state.boxesLeft = boxes(player);
  // Must follow the count of boxes, which reads the old start. After 5 hours, 2 boxes are put
  // aside and 1 hour stays on the next.
  state.boxesSince = periodStart(state.boxesSince, BOX_TIME);
  state.residents = residents;
}

onDeed('heroSwapped', (player, { from, to }) => {
  const state = home(player);
  // The new hero takes over the slot of the old one, and the others keep theirs.
  state.residents = state.residents.map((id) => (id === from ? to : id));
});

/** Residents work the better the more they like the player. */
function favour(player: Player): { efficiency: number; time: number } {
  const factors = row('HouseConfig.parse_jiayuanxt_guaji_01', 1).jiacheng.split(';').map(Number);
  const total = { efficiency: 0, time: 0 };
  // Percentages of the residents are summed, not multiplied.
  for (const id of home(player).residents) {
    const star = Number(rows('mRole.parseRole').find((one) => one.id === id)?.star);
    const bonus = residentBonus(factors, star, Number(ownedRole(player, id)?.haogan_level ?? 0));
    total.efficiency += bonus.efficiency;
    total.time += bonus.time;
  }
  return total;
}

/** What has been done since the last collection. */
function idleWork(player: Player): IdleWork {
  const { level, hasCard, woodSince, woodLeft } = home(player);
  const { time, xltime, xiaolv } = row('HouseConfig.parse_jiayuanxt_guaji_01', 1);
  const bonus = idleBonus(dormitories(), level, hasCard ? card().quanxian : '');
  const { efficiency, time: longer } = favour(player);
  // Minutes become seconds, then residents lengthen the limit: 600 minutes with 20 percent more
  // are 43,200 seconds.
  const longest = (time + bonus.minutes) * 60 * (1 + longer / 100);
  // New residents may have a shorter limit than the former ones. `Math.max` then keeps the periods
  // already settled, so that the difference below doesn't turn negative.
  const periods = Math.max(woodLeft.periods, Math.floor(Math.min(now() - woodSince, longest) / xltime));
  // Only periods since the last change of residents get the present bonus: 14 periods, 10 of them
  // settled, at 50 percent make 4 * 1.5 = 6 steps.
  const steps = (periods - woodLeft.periods) * (1 + efficiency / 100);
  // Not rounded, so that a change of residents loses no fractions.
  const gathered = (item: number, share: number) =>
    (woodLeft.amounts[item] ?? 0) + steps * idleYield(xiaolv, item, share);
  const { COIN_WOOD, COIN_STAR } = GameIds;
  return {
    periods,
    amounts: { [COIN_WOOD]: gathered(COIN_WOOD, bonus.wood), [COIN_STAR]: gathered(COIN_STAR, bonus.star) },
  };
}

/**
 * Rounds down only here, and leaves out items that don't yet make a whole one; an empty result
 * therefore means nothing to claim.
 */
const idleWood = (player: Player): Record<string, number> =>
  Object.fromEntries(
    Object.entries(idleWork(player).amounts)
      .map(([item, amount]) => [item, Math.floor(amount)] as const)
      .filter(([, amount]) => amount > 0),
  );

export const woodRecord = (player: Player) => ({ time: home(player).woodSince, rewards: idleWood(player) });

export function collectWood(player: Player): void {
  // Worked out before the state is reset, since it depends on both `woodLeft` and `woodSince`.
  const gathered = Object.entries(idleWood(player)).map(([item, amount]) => [Number(item), amount] as const);
  if (!gathered.length) refuse('暂无可领取的奖励');
  const state = home(player);
  state.woodLeft = NO_WORK;
  // With periods of 600 seconds, a claim after 1,500 seconds starts the count 300 seconds ago.
  state.woodSince = periodStart(state.woodSince, row('HouseConfig.parse_jiayuanxt_guaji_01', 1).xltime);
  award(player, gathered);
}

/** No more boxes than residents to carry them. */
export function boxes(player: Player): number {
  const { residents, boxesSince, boxesLeft } = home(player);
  // Boxes put aside raise the limit as well. With 5 residents, 12 hours give 5 boxes instead of 6;
  // with 3 put aside and nobody living there, the 3 remain.
  const found = boxesLeft + Math.floor((now() - boxesSince) / BOX_TIME);
  return Math.min(Math.max(residents.length, boxesLeft), found);
}

export function claimBoxes(player: Player): void {
  const found = boxes(player);
  if (!found) refuse('暂无可领取的奖励');
  const contents = rows('HouseConfig.parse_jiayuanxt_diaoluo_01');
  const state = home(player);
  // Reset before the awards go out; the number of boxes was fixed above.
  Object.assign(state, { boxesSince: periodStart(state.boxesSince, BOX_TIME), boxesLeft: 0 });
  for (let i = 0; i < found; i++) award(player, pick(contents, ({ gailv }) => gailv!).wupin!);
}

function pick<T>(choices: readonly T[], weight: (choice: T) => number): T {
  // Goes down the weights until the rest falls below zero. With weights 1 and 3 and a random 0.5,
  // the rest is 2, then 1, then -2: the second is picked. The last choice covers rounding errors.
  let rest = random() * choices.reduce((sum, choice) => sum + weight(choice), 0);
  return choices.find((choice) => (rest -= weight(choice)) < 0) ?? choices.at(-1)!;
}

export function raiseDormitory(player: Player): void {
  const state = home(player);
  const next = dormitories().find(({ level }) => level === state.level + 1) ?? refuse('宿舍已满级');
  // A price that is empty or zero in the table drops out of the cost.
  const cost = [
    [GameIds.COIN_WOOD, next.need],
    [GameIds.ITEM_COIN_FN, next.jinbi],
    [GameIds.COIN_RED_EQU, next.hszbsp],
    [GameIds.COIN_SYJH, next.syjh],
  ].flatMap(([item, amount]) => (amount ? [[item!, amount] as const] : []));
  // Throws when something is lacking, so the level rises only after payment.
  pay(player, cost);
  state.level++;
  announce(player, 'grown', {});
  renew(player, Cmd[12480], {});
}

export function buyCard(player: Player): void {
  // Idle gains not yet settled are reckoned with the card from now on, even for time before it.
  // Wood and workshop records are sent anew because both depend on it.
  home(player).hasCard = true;
  renew(player, Cmd.req_12495, { type: 0 });
  renew(player, Cmd.req_12641, {});
}

export const isCard = (payId: number): boolean => payId === card().scpayid;
