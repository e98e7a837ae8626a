import { needPage } from '#server/activities/autumn';
import { on, onNewDay, onPaid, perPlayer } from '#server/api';
import { award } from '#server/award';
import { type Event, eventOf, needEvent } from '#server/calendar';
import { refuse, renew, row } from '#server/kit';
import type { Player } from '#server/Player';
import { rechargedDays } from '#server/past';
import { Claims, daily, giveGift } from '#server/shop/gifts';
import { Purchases, startOf } from '#server/shop/Purchases';
import { limitSales } from '#server/shop/products';
import { rows } from '#server/tables';
import type { RowFor } from '@/config/archive/bindings';
import { Cmd } from '@/core/net/messages';

/** The pages of the activity window, by their numbers in the list: what they count, hand out and sell. */

export const [SIGN_IN, GIFT_OF_THE_DAY, PACKS, RECHARGES] = [1, 6, 12, 13] as const satisfies readonly Event[];
const OPENED = -1;
const CLAIM = 1;
const DAY = 86_400_000;
const SHEET = 14;
const DAILY_GIFT = 960003;
const FREE = 101;
/** How often a pack can be had each day. */
const LIMITS = { free: 1, composed: 2 };

type Pack = Partial<RowFor<'BgActivityData.ht_mrth_02'>>;

const pages = perPlayer((player) => ({
  /** The sign-in was opened. */
  clicked: player.isMidGame ? 1 : 0,
  /** Days on which the player was there, and the last of them. */
  logins: { days: player.isMidGame ? eventOf(player, SIGN_IN).day - 1 : 0, last: 0 },
  signed: new Claims(...(player.isMidGame ? [1, 2, 3] : [])),
  packs: new Purchases(),
  /** What the player has chosen for each pack. */
  choices: new Map<number, readonly number[]>(),
  /** Days in a row with a recharge, and the last of them. */
  recharges: player.isMidGame ? rechargedDays() : { days: 0, last: 0 },
  /** The most that there have been in a row. */
  longestRow: player.isMidGame ? rechargedDays().days : 0,
  steps: new Claims(...(player.isMidGame ? [1, 2] : [])),
  gift: daily(() => ({ taken: 0 })),
}));

const flags = (ids: readonly number[], claims: Claims) =>
  Object.fromEntries(ids.map((id) => [id, Number(claims.has(id))]));

const signedIn = (player: Player): number => Math.min(SHEET, pages(player).logins.days);

export function claimSignIn(player: Player, id: number): void {
  needEvent(player, SIGN_IN);
  const { day, rewards } = row('BgActivityData.ht_ld14days', id);
  pages(player).signed.take(player, day, day <= signedIn(player), rewards);
}

on(Cmd.req12550, ({ player }, { id }) => {
  const state = pages(player);
  const { logins, signed } = state;
  const isNew = logins.last !== startOf('day') && eventOf(player, SIGN_IN).isOpen;
  if (isNew) state.logins = { days: logins.days + 1, last: startOf('day') };
  if (id === OPENED) state.clicked = 1;
  else if (id) claimSignIn(player, id);
  const days = rows('BgActivityData.ht_ld14days').map((one) => one.day!);
  return { day: signedIn(player), click: state.clicked, list: flags(days, signed) };
});

const isFree = ({ jltype }: Pack): boolean => jltype === FREE;
const leftOf = (player: Player, pack: Pack): number =>
  (isFree(pack) ? LIMITS.free : LIMITS.composed) - pages(player).packs.made(pack.id!, 'day');

on(Cmd.req12565, ({ player }, { type, id }) => {
  if (type === CLAIM) {
    needEvent(player, PACKS);
    const pack = row('BgActivityData.ht_mrth_02', id);
    if (!isFree(pack) || leftOf(player, pack) < 1) refuse('已获得');
    pages(player).packs.add(pack.id, 'day');
    giveGift(player, Number(pack.gdjiangli));
  }
  const counts = rows('BgActivityData.ht_mrth_02').map((pack) => [pack.id, { count: leftOf(player, pack) }]);
  return { list: Object.fromEntries(counts) };
});

/** The entries "item;count" of what was chosen; undefined unless there is one of its choices for each slot. */
function compositionOf(pack: Pack, chosen: readonly number[] = []): string[] | undefined {
  const slots = String(pack.xzjiangli).split('|');
  const entries = slots.map((slot, i) =>
    String(row('mGift.parseData', slot).item_c)
      .split('|')
      .find((entry) => Number.parseInt(entry, 10) === Number(chosen[i])),
  );
  return entries.every((entry) => entry !== undefined) ? entries : undefined;
}

on(Cmd.req12566, ({ player }, { id, list }) => {
  const pack = row('BgActivityData.ht_mrth_02', id);
  if (isFree(pack) || !compositionOf(pack, list)) refuse('请求无效');
  pages(player).choices.set(pack.id, list);
});

const packOf = (payId: number) => rows('BgActivityData.ht_mrth_02').find((pack) => pack.payid === payId && payId > 0);

// A composed pack isn't for sale before its contents are chosen.
limitSales((player, payId) => {
  const pack = packOf(payId);
  return !pack || (leftOf(player, pack) > 0 && !!compositionOf(pack, pages(player).choices.get(pack.id!)));
});

onPaid((player, payId, amount) => {
  const state = pages(player);
  const pack = packOf(payId);
  const contents = pack && compositionOf(pack, state.choices.get(pack.id!));
  if (contents) {
    state.packs.add(pack.id!, 'day');
    award(player, contents.join('|'));
    renew(player, Cmd.req12565, { type: 0, id: 0 });
  }
  const today = startOf('day');
  if (!amount || state.recharges.last === today) return;
  const isNext = Math.round((today - state.recharges.last) / DAY) === 1;
  state.recharges = { days: isNext ? state.recharges.days + 1 : 1, last: today };
  state.longestRow = Math.max(state.longestRow, state.recharges.days);
  renew(player, Cmd.req12567, { type: 0, id: 0 });
});

export function claimRow(player: Player, id: number): void {
  needEvent(player, RECHARGES);
  const step = row('BgActivityData.ht_mrlc20_02', id);
  const { steps, longestRow } = pages(player);
  steps.take(player, step.id, longestRow >= step.days, step.rewards);
}

on(Cmd.req12567, ({ player }, { type, id }) => {
  if (type === CLAIM) claimRow(player, id);
  const ids = rows('BgActivityData.ht_mrlc20_02').map((step) => step.id!);
  const { steps, longestRow } = pages(player);
  // A day without a recharge begins another row; what was reached before can still be claimed.
  return { day: longestRow, list: flags(ids, steps) };
});

on(Cmd.req_12803, ({ player }, { type }) => {
  const gift = pages(player).gift();
  if (type === CLAIM) {
    needPage(player, GIFT_OF_THE_DAY);
    if (gift.taken) refuse('已领取');
    gift.taken = 1;
    giveGift(player, DAILY_GIFT);
  }
  return { tili: gift.taken };
});

onNewDay((player) => {
  renew(player, Cmd.req12550, { id: 0 });
  renew(player, Cmd.req12565, { type: 0, id: 0 });
  renew(player, Cmd.req12567, { type: 0, id: 0 });
  renew(player, Cmd.req_12803, { type: 0 });
});
