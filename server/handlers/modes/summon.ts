/*
 * Runs two boss-summon events over one set of functions, with the event's name as a parameter. A
 * summon pays a ticket and sets a boss, a fight spends stamina and starts a run, and the run's
 * report flows back into the player's Summoning. State, result and status are asked for
 * separately. The lingJian event adds treasures, which a beaten boss leaves. Hooks on runs and
 * deeds drop tickets and count drops and points.
 */
import { SUMMON_TOKENS, type SummonEventName } from '#content/tables/kit/summonTokens';
import { on, onNewDay } from '#server/api';
import { award } from '#server/award';
import { RUN_BAG } from '#server/bag/goods';
import { eventOf, needEvent } from '#server/calendar';
import { onDeed } from '#server/deeds';
import { count, pay, Refusal, refuse, renew, row } from '#server/kit';
import { constantsOf, EVENTS, hardestFor } from '#server/modes/summon/rules';
import { type Summoning, summoningOf } from '#server/modes/summon/Summoning';
import { type TreasureBox, treasuresOf } from '#server/modes/summon/treasures';
import type { Player } from '#server/Player';
import { extendRuns } from '#server/world/Mode';
import { ABYSS } from '#server/world/modes/abyss';
import { DUNGEON } from '#server/world/modes/dungeon';
import { type SummonFight, summonFight } from '#server/world/modes/summon';
import { checkEntry, runOf, startRun } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';
import { StateRequest, TreasureRequest } from '@/modes/summon/codes';
import type { FightStatus, LingJianState, XingHongState } from '@/modes/summon/summonMessages';

/** The two boss-summon events: summons, fights, tickets that drop elsewhere, and the treasures of one of them. */

const STAMINA = 210005;
/**
 * Kind 1 is paid with the normal ticket and kind 2 with the gold one.
 */
const TICKET_KINDS = 2;
/** Bosses with so many stars leave two treasures. */
const MANY_TREASURES = 4;
const NAMES = Object.keys(EVENTS) as SummonEventName[];

/** Answers a refused request too, so that the client's buttons needn't wait for a time limit. */
function answering(work: () => void, answer: () => object = () => ({})): void {
  try {
    work();
  } catch (error) {
    // Only a Refusal is turned into an answer; any other error goes on unchanged. The answer is
    // built here, after the work has stopped, so it shows the state as it is then.
    if (error instanceof Refusal) refuse(error.message, answer());
    throw error;
  }
}

/** What a request of the state also does. */
function obey(summoning: Summoning, type: number): void {
  const { player, event, today, finished } = summoning;
  if (type === StateRequest.openingSeen) summoning.hasSeenOpening = true;
  if (type === StateRequest.claimGift) {
    needEvent(player, event);
    const { diaoluo, ewai_gj } = constantsOf(event);
    // The gift is due once a day, when the day's drops have reached `diaoluo`. With a `diaoluo` of
    // 10, 9 drops are refused and 10 are enough.
    if (today.hasClaimed || today.drops < Number(diaoluo)) refuse('当前没有奖励可领取！');
    // Set before the award, so that a repeated request is refused.
    today.hasClaimed = true;
    award(player, [[SUMMON_TOKENS[event].goldTicket, Number(ewai_gj)]]);
  }
  if (type === StateRequest.windowOpens) {
    // The splice empties the list while reading it, so each finished day is pushed just once.
    for (const day of finished.splice(0)) player.push(EVENTS[event].lastDay, day);
  }
}

/**
 * Renames every member, so `gwhd` and { hits: 3 } give { gwhd_hits: 3 }. The two events send the
 * same members under different prefixes.
 */
function withPrefix<T extends object>(prefix: string, members: T): Record<string, unknown> {
  return Object.fromEntries(Object.entries(members).map(([name, value]) => [`${prefix}_${name}`, value]));
}

function xingHongState(player: Player, type: number): XingHongState {
  const { common, own } = summoningOf(player, 'xingHong').state(type);
  return { ...common, ...withPrefix('gwhd', own) } as XingHongState;
}

function lingJianState(player: Player, type: number): LingJianState {
  const summoning = summoningOf(player, 'lingJian');
  const { common, own } = summoning.state(type);
  // The streak and the worn treasure exist only in this event's message; they join the others
  // before the prefix is added.
  const more = { boss_num: summoning.streak, baoqi_id: treasuresOf(player).worn };
  return { ...common, ...withPrefix('ljzc', { ...own, ...more }) } as LingJianState;
}

on(Cmd.req_12570, ({ player }, { type }) => {
  // A function, so that the state is read after obey has changed it. The same function serves a
  // refusal.
  const state = () => xingHongState(player, type);
  answering(() => obey(summoningOf(player, 'xingHong'), type), state);
  return state();
});
on(Cmd.req_12770, ({ player }, { type }) => {
  const state = () => lingJianState(player, type);
  answering(() => obey(summoningOf(player, 'lingJian'), type), state);
  return state();
});

/**
 * Renews with the plain `ask`, so that sending the state doesn't claim a gift or empty the
 * finished days on the way.
 */
const tell = (player: Player, event: SummonEventName) => renew(player, EVENTS[event].state, { type: StateRequest.ask });

/**
 * Every check comes before the payment, so a refused summon costs no ticket.
 */
function summon(player: Player, event: SummonEventName, kind: unknown, difficulty: unknown): void {
  needEvent(player, event);
  const { id } = row(`${EVENTS[event].tables}.parse_zd`, difficulty);
  const { goldTicket, ticket } = SUMMON_TOKENS[event];
  const type = count(kind, TICKET_KINDS);
  // The row's own id is compared, not the value the client sent.
  if (Number(id) > hardestFor(player, event)) refuse('这个难度尚未解锁');
  if (runOf(player)) refuse('正在冒险中');
  // Kind 2 takes one gold ticket, kind 1 a normal one.
  pay(player, [[type === TICKET_KINDS ? goldTicket : ticket, 1]]);
  summoningOf(player, event).summon(type, Number(id));
  tell(player, event);
}

on(Cmd.req_12571, ({ player }, { type, nandu }) => answering(() => summon(player, 'xingHong', type, nandu)));
on(Cmd.req_12771, ({ player }, { type, nandu }) => answering(() => summon(player, 'lingJian', type, nandu)));

function refresh(player: Player, event: SummonEventName): void {
  needEvent(player, event);
  // The new state is sent only after a refresh that went through; a refused one throws past it.
  summoningOf(player, event).refresh();
  tell(player, event);
}

on(Cmd.req_12572, ({ player }) => answering(() => refresh(player, 'xingHong')));
on(Cmd.req_12772, ({ player }) => answering(() => refresh(player, 'lingJian')));

/**
 * Without a boss, or when entry is refused, the function stops before stamina is spent. Stamina in
 * turn must be paid before the fight begins.
 */
function fight(player: Player, event: SummonEventName): void {
  needEvent(player, event);
  const summoning = summoningOf(player, event);
  const boss = summoning.boss ?? refuse('请求无效');
  checkEntry(player);
  if (!player.spend([[STAMINA, Number(constantsOf(event).tili)]])) refuse('体力不足');
  summoning.begin();
  const treasures = event === 'lingJian' ? treasuresOf(player) : null;
  // The callback runs when the fight reports. It uses the boss and treasures taken above, not
  // whatever the summoning holds by then.
  startRun(
    player,
    summonFight(player, event, boss, treasures?.aid ?? {}, (report) => {
      summoning.report(report);
      // Treasures are left only in lingJian, and only when the boss has no health left.
      if (!treasures || report.hp > 0) return;
      // A boss with 3 stars gives 1 + 0 = 1 treasure, one with 4 gives 1 + 1 = 2. The number is
      // kept for the result message.
      summoning.treasures = 1 + Number(boss.stars >= MANY_TREASURES);
      for (let i = 0; i < summoning.treasures; i++) treasures.find();
      // Asks with an empty list, so that the new treasures are shown without any operation on the
      // box.
      renew(player, Cmd.req_12777, { type: TreasureRequest.ask, ids: [] });
    }),
  );
}

on(Cmd.req_12573, ({ player }) => fight(player, 'xingHong'));
on(Cmd.req_12773, ({ player }) => fight(player, 'lingJian'));

/** Sends the state before the result: the client shows the result once it has both. */
function result(player: Player, event: SummonEventName) {
  tell(player, event);
  return summoningOf(player, event).result;
}

on(Cmd.req_12575, ({ player }) => result(player, 'xingHong'));
on(Cmd.req_12775, ({ player }) => ({
  ...result(player, 'lingJian'),
  baoqi: summoningOf(player, 'lingJian').treasures,
}));

/** Whether the fight is over: asked by a client that may have missed it. */
function status(player: Player): FightStatus {
  const run = runOf(player);
  // A mode with a status of its own answers for itself. Otherwise the type is 1 once the run has a
  // settlement, and 0 while it has none or when there is no run.
  return run && 'status' in run.mode ? (run.mode as SummonFight).status(run) : { type: Number(!!run?.settlement) };
}

on(Cmd.req_12574, ({ player }) => status(player));
on(Cmd.req_12774, ({ player }) => status(player));

// The window has opened; nothing follows from it here.
on(Cmd.req_12592, () => ({}));
on(Cmd.req_12792, () => ({}));

/**
 * Does the one operation asked for. A plain `ask` matches none of them and leaves the box as it
 * is.
 */
function serve(box: TreasureBox, operation: number, ids: readonly number[]): void {
  if (operation === TreasureRequest.wear) box.wear(ids);
  if (operation === TreasureRequest.appraise) box.appraise(ids);
  if (operation === TreasureRequest.recycle) box.recycle(ids);
  if (operation === TreasureRequest.look) box.look(ids);
  if (operation === TreasureRequest.takeOff) box.takeOff();
}

on(Cmd.req_12777, ({ player }, { type, ids }) => {
  const box = treasuresOf(player);
  // Read after the operation, or after its refusal, so the client sees the box as it then is.
  const state = () => ({ type, list: box.list, baoqi_id: box.worn });
  answering(() => serve(box, type, ids), state);
  return state();
});

/** Normal tickets lie where bosses and elites of the dungeon and the abyss fall, until the player holds enough. */
extendRuns({
  killed({ mode, player, floor }, monster) {
    // Small monsters drop no tickets, nor does anything killed in other modes.
    if (![DUNGEON, ABYSS].includes(mode.code) || monster.rank === 'small') return;
    for (const event of NAMES.filter((name) => eventOf(player, name).isOpen)) {
      const { ticket } = SUMMON_TOKENS[event];
      // Tickets still on the floor count as held, since otherwise leaving them there would let
      // more fall than the limit allows.
      const lying = floor.drops.lying.filter(({ entry }) => entry === ticket).length;
      const held = player.count(ticket) + player.count(ticket, RUN_BAG) + lying;
      // With a `chucun` of 5, a player with 2 in the bag, 1 from this run and 1 on the floor holds
      // 4, so one more falls. At 5 none does.
      if (held < Number(constantsOf(event).chucun)) floor.drops.add(monster, ticket, 1);
    }
  },
  ended({ mode, player }, { get, get2 }) {
    // A run that ends with neither `get` nor `get2` adds nothing to the day's drops.
    if (![DUNGEON, ABYSS].includes(mode.code) || !(get || get2)) return;
    // Adds the normal tickets in the run's bag to the drops that obey later compares with
    // `diaoluo`. The run's bag must still be filled at this point, or the sum is 0.
    for (const event of NAMES)
      summoningOf(player, event).today.drops += player.count(SUMMON_TOKENS[event].ticket, RUN_BAG);
  },
});

onDeed('gained', (player, { entry, count: points }) => {
  for (const event of NAMES) {
    // An event takes points only from its own points item, so other gains pass by without effect.
    if (SUMMON_TOKENS[event].points === entry) summoningOf(player, event).today.points += points;
  }
});

// Also after the end of the event, when its last day is settled.
onNewDay((player) => {
  // Tests `isThere` where the ticket drops test `isOpen`, so an event that no longer runs can
  // still send its state.
  for (const event of NAMES) if (eventOf(player, event).isThere) tell(player, event);
});
