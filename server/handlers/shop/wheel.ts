import { on, onNewDay, onPaid, perPlayer } from '#server/api';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { YUAN_LATELY } from '#server/past';
import { giveGift, weekly } from '#server/shop/gifts';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';
import { random } from '@/engine/random';

const SPIN_COST = 10;
const RESET_COST = 50;
const WHEELS = 2;

const wheels = perPlayer(({ isMidGame }) => {
  const thisWeek = weekly(() => ({ paid: 0, spent: 0, type: 1, won: new Set<number>() }));
  if (isMidGame) thisWeek().paid = YUAN_LATELY;
  return thisWeek;
});
const wheel = (player: Player) => wheels(player)();

/** Gifts that are handed out when the pointer has stopped. */
const undelivered = perPlayer((): number[] => []);

const slotsOf = (player: Player) => rows('mPay.parseWheel').filter(({ type }) => type === wheel(player).type);

function record(player: Player) {
  const { paid, spent, type, won } = wheel(player);
  const reached = rows('mPay.parseZhuanPanJifen').filter(({ need_money }) => paid >= need_money!);
  return {
    jljf_list: reached.map(({ id }) => id).join(','),
    hhzp_ingot: paid,
    jifen: reached.reduce((sum, { jifen }) => sum + jifen!, 0) - spent,
    type,
    get_list: slotsOf(player).map((_, i) => Number(won.has(i))),
  };
}

const tell = (player: Player) => player.push(Cmd.req1471, record(player));
onNewDay(tell);
onPaid((player, _payId, yuan) => {
  wheel(player).paid += yuan;
  tell(player);
});

function spend(player: Player, points: number): void {
  if (record(player).jifen < points) refuse('积分不足');
  wheel(player).spent += points;
}

function deliver(player: Player): void {
  for (const gift of undelivered(player).splice(0)) giveGift(player, gift);
  tell(player);
}

// A spin that was cut off by a lost connection is paid out at the next visit.
for (const cmd of [1471, 1472] as const) on(cmd, ({ player }) => deliver(player));
on(Cmd.req1478, () => {});

on(Cmd.req1470, ({ player }) => {
  const { won } = wheel(player);
  const slots = slotsOf(player);
  const open = [...slots.keys()].filter((slot) => !won.has(slot));
  const slot = open[Math.floor(random() * open.length)] ?? refuse('奖品已全部抽完，重置后可以继续');
  spend(player, SPIN_COST);
  won.add(slot);
  undelivered(player).push(slots[slot]!.gift!);
  return { pos: slot + 1 };
});

on(Cmd.req1474, ({ player }) => {
  const state = wheel(player);
  spend(player, RESET_COST);
  state.won.clear();
  state.type = (state.type % WHEELS) + 1;
  deliver(player);
});
