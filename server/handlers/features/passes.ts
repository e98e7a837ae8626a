/*
 * Serves two passes side by side: the season pass and a rotating pass whose `number` picks its
 * table row. Experience items feed both at once, while claims, purchases and payments treat them
 * separately. Handlers change the pass object first and build the record afterwards, so the client
 * sees the new state. Payment unlocks a track once, and the sale limits keep owned tracks out of
 * the shop.
 */
import { PASS_EXP } from '#content/tables/kit/passes';
import { on, onNewDay, onPaid } from '#server/api';
import { onCounted } from '#server/counted';
import { onDeed } from '#server/deeds';
import * as pass from '#server/features/pass/passes';
import { count, pay, refuse, renew, row, times } from '#server/kit';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';
import { CHAPTER_COUNT, dungeonProgress, STAGES } from '#server/world/modes/dungeon';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { DELUXE, GOLDEN, TRACKS } from '@/features/pass/rotating/tracks';
import { ZHANLING } from '@/features/pass/ZHANLING';
import { welfare } from '../shop/shop';

const { passes, LEVELS } = pass;
const NOTHING_DUE = '当前没有奖励可领取！';

on(Cmd.reqShenceInfo, ({ player }) => pass.seasonRecord(player));
on(Cmd.reqShenceRenWu, ({ player }) => pass.taskRecord(player));
on(Cmd.reqZLEndTime, () => ({ endTime: pass.seasonSecondsLeft() }));
on(Cmd.req2010, ({ player }) => {
  passes(player).opened = true;
  player.push(Cmd.reqShenceInfo, pass.seasonRecord(player));
  return {};
});

on(Cmd.reqShenceReward, ({ player }, { index, type }) => {
  const { season } = passes(player);
  // With an index, that one level is claimed; without one, all levels are tried on both tracks.
  const levels = index ? [count(index, LEVELS.length)] : LEVELS;
  const claim = (track: number) => (!index || type === track ? season.claim(player, levels, track) : []);
  const [pt_list, hj_list] = [claim(0), claim(GOLDEN)];
  // An empty result from both tracks is refused, so the client gets a message instead of an empty
  // reward list.
  if (!pt_list.length && !hj_list.length) refuse(NOTHING_DUE);
  player.push(Cmd.reqShenceInfo, pass.seasonRecord(player));
  return { pt_list, hj_list };
});

/** Boxes hold more with the month card, and once the dungeon has been cleared. */
function boxColumn(player: Player) {
  // The wall clock runs in milliseconds and `monthCardEnd` in seconds, hence the division.
  const hasCard = welfare(player).monthCardEnd > clock.wall() / 1000;
  // Two yes-or-no conditions select one of four columns: a cleared dungeon gives goods3 or goods4,
  // otherwise goods or goods2, with the even one for card holders.
  if (dungeonProgress(player).cleared >= CHAPTER_COUNT * STAGES) return hasCard ? 'goods4_id' : 'goods3_id';
  return hasCard ? 'goods2_id' : 'goods_id';
}

on(Cmd.reqZLHuoyueInfo, ({ player }, { id }) => {
  // Opened before the record is built, so the answer already shows the box as opened. An id of 0
  // just reads.
  if (id) pass.openBox(player, id, boxColumn(player));
  return pass.boxRecord(player);
});

onNewDay((player) => {
  // Either pass may have begun anew.
  renew(player, Cmd.reqShenceInfo, {});
  renew(player, Cmd.req_12860, {});
  renew(player, Cmd.reqShenceRenWu, {});
  renew(player, Cmd.reqZLHuoyueInfo, { id: 0 });
});

on(Cmd.req_12860, ({ player }) => pass.rotatingRecord(player));

on(Cmd.req_12861, ({ player }, { id, type }) => {
  const { rotating } = passes(player);
  const track = TRACKS[type] ?? refuse('请求无效');
  const all = pass.periodLevels(rotating.number);
  // The client names a row by its id, but `claim` works with levels, so ids are turned into levels
  // here and back again in the answer. A missing id selects each level of the period.
  const wanted = all.filter((one) => !id || one.id === id).map(({ level }) => level!);
  const granted = rotating.claim(player, wanted, type);
  if (!granted.length) refuse(NOTHING_DUE);
  // Level n is read at index n - 1, so the rows must be ordered by level from 1 without gaps.
  return { [track.granted]: granted.map((level) => all[level - 1]!.id) };
});

on(Cmd.req_12862, ({ player }, { exp }) => {
  const { rotating } = passes(player);
  // The purchase is bounded by the experience still missing, so the player can't pay for more than
  // the pass can take.
  const amount = count(exp, rotating.missing);
  // `level_buy` is the price of one unit of experience, multiplied by the amount: 20 units cost
  // twenty times that price.
  pay(player, times(String(row('mZhanling.parse_rc_zhanling', rotating.number).level_buy), amount));
  rotating.gain(amount);
  return pass.rotatingRecord(player);
});

// A track that the player owns isn't for sale: it would give nothing.
limitSales((player, payId) => {
  const { season, rotating } = passes(player);
  if (payId === ZHANLING.zl_HuangjinPayId) return !season.isVIP;
  // Without a running rotating pass there is no table row to look up, and nothing to restrict.
  if (!rotating.number) return true;
  const { payid, payid2 } = row('mZhanling.parse_rc_zhanling', rotating.number);
  return !((payId === payid && rotating.isVIP) || (payId === payid2 && rotating.isVIP2));
});

onPaid((player, payId) => {
  const { season, rotating } = passes(player);
  // The flag is tested and set before the grant, so a repeated payment notice doesn't give the
  // gift twice.
  if (payId === ZHANLING.zl_HuangjinPayId && !season.isVIP) {
    season.isVIP = 1;
    pass.grant(player, ZHANLING.zl_Huangjingift);
    player.push(Cmd.reqShenceInfo, pass.seasonRecord(player));
  }
  if (!rotating.number) return;
  const { payid, payid2, gift_id, gift_id2 } = row('mZhanling.parse_rc_zhanling', rotating.number);
  // A payment for neither product falls back to track 0; a track without a paid flag ends the
  // handler on the next line.
  const { paid } = TRACKS[payId === payid ? GOLDEN : payId === payid2 ? DELUXE : 0];
  if (!paid || rotating[paid]) return;
  rotating[paid] = 1;
  pass.grant(player, payId === payid ? gift_id : gift_id2);
  player.push(Cmd.req_12860, pass.rotatingRecord(player));
});

onDeed('gained', (player, { entry, count }) => {
  // Other goods pass through here as well, since the deed is announced for whatever the player
  // gains.
  if (entry !== PASS_EXP) return;
  const { season, rotating } = passes(player);
  season.gain(count);
  rotating.gain(count);
  player.push(Cmd.reqShenceInfo, pass.seasonRecord(player));
  player.push(Cmd.req_12860, pass.rotatingRecord(player));
});
onCounted(pass.countTask);
