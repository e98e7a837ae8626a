/*
 * Shows the resident passes, pays out their steps, sells their tracks and moves them forward. Each
 * pass is a ladder kept for the player: token gains, counted deeds and logins raise the ladders of
 * the open passes, and a payment unlocks a track. After a change the whole list is sent anew,
 * whichever pass it concerned.
 */
import { openPasses, PASS_EVENTS, residentPass } from '#server/activities/residentPasses';
import type { TrackLadder } from '#server/activities/TrackLadder';
import { on, onEnter, onNewDay, onPaid } from '#server/api';
import { eventOf } from '#server/calendar';
import { onCounted } from '#server/counted';
import { onDeed } from '#server/deeds';
import { refuse, renew } from '#server/kit';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';

const SECOND = 1000;
const ALL = { hdid: 0 };

on(Cmd.req13001, ({ player }) => {
  const entries = Object.entries(PASS_EVENTS).map(([pass, event]) => {
    const { isOpen, end } = eventOf(player, event);
    // The end goes out in seconds, and 0 stands for a closed pass: an end of 90,400 ms is sent as
    // 90.
    return [pass, { ...residentPass(player, Number(pass)).record(), status: isOpen ? Math.round(end / SECOND) : 0 }];
  });
  return { list: Object.fromEntries(entries) };
});

on(Cmd.req13002, ({ player }, { hdid }) => {
  if (!openPasses(player).includes(hdid)) refuse('活动已经结束了');
  if (!residentPass(player, hdid).claim(player)) refuse('当前没有奖励可领取！');
  renew(player, Cmd.req13001, ALL);
  return {};
});

/** The pass and the track that a pay id unlocks. */
function trackOf(payId: number): { pass: number; track: number } | undefined {
  for (const { hdid, payid } of rows('mTemporaryActivity.parse_hd_tyzl')) {
    // A payid lists its tracks as "track;pay id" with bars between them. For "1;501|2;502" and the
    // pay id 502 the second entry is found, and parseInt stops at its semicolon and gives track 2.
    const entry = String(payid)
      .split('|')
      .find((one) => Number(one.split(';')[1]) === payId);
    if (entry) return { pass: hdid!, track: Number.parseInt(entry, 10) };
  }
  return undefined;
}

limitSales((player, payId) => {
  const sold = trackOf(payId);
  // A pay id of no pass is left alone; a track needs an open pass and can't be bought twice.
  return !sold || (openPasses(player).includes(sold.pass) && !residentPass(player, sold.pass).owned.has(sold.track));
});

onPaid((player, payId) => {
  const sold = trackOf(payId);
  if (!sold) return;
  residentPass(player, sold.pass).owned.add(sold.track);
  renew(player, Cmd.req13001, ALL);
});

const ladders = (player: Player) => openPasses(player).map((pass) => residentPass(player, pass));

onDeed('gained', (player, { entry, count }) => {
  const raised = ladders(player).filter(({ rows: { token } }) => token === entry);
  for (const ladder of raised) ladder.gain(count);
  if (raised.length) renew(player, Cmd.req13001, ALL);
});

function countTask(player: Player, deed: Parameters<TrackLadder['count']>[1], count: number): void {
  // This is filter and not some: count changes each ladder, and stopping at the first hit would
  // leave the others uncounted.
  const counted = ladders(player).filter((ladder) => ladder.count(player, deed, count));
  if (counted.length) renew(player, Cmd.req13001, ALL);
}
onCounted(countTask);
onEnter(({ player }) => countTask(player, 'login', 1));
onNewDay((player) => {
  for (const ladder of ladders(player)) ladder.count(player, 'login', 1);
  // Even when no pass runs: the last one may have just ended.
  renew(player, Cmd.req13001, ALL);
});
