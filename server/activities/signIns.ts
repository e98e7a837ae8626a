import { toStamp } from '@/config/archive/cells';
import type { AnswerOf } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { perPlayer } from '../api';
import { dayOf, registered } from '../days';
import { collect, mailRewards } from '../features/mail/rewards';
import { refuse, row } from '../kit';
import type { Player } from '../Player';
import { Claims, giveGift } from '../shop/gifts';
import { startOf } from '../shop/Purchases';
import { rows } from '../tables';

/** The daily sign-in, and the limited ones that take turns. */

const CYCLE = 30;
const DAYS = 14;

/** In mid-game only players of the server that has just opened still have to sign in today. */
const daily = perPlayer(({ server, isMidGame }) => {
  if (!isMidGame) return { day: 0, signed: 0 };
  const isNew = server.season === 'isles';
  return { day: isNew ? 2 : 11, signed: isNew ? 0 : startOf('day') };
});

export function dailySignIn(player: Player): AnswerOf<12403> {
  const { day, signed } = daily(player);
  return { day, state: Number(signed === startOf('day')) };
}

export function signToday(player: Player): void {
  const own = daily(player);
  if (own.signed === startOf('day')) refuse('已领取');
  own.day = (own.day % CYCLE) + 1;
  own.signed = startOf('day');
  giveGift(player, Number(row('mXSHD.parse_czhd1', own.day).gift));
}

/** By event. Somebody in the middle of the game has already claimed some of the first one. */
const limited = perPlayer(
  ({ isMidGame }): Record<number, Claims> => ({ 1: new Claims(...(isMidGame ? [1, 2, 3] : [])) }),
);
const limitedClaims = (player: Player, event: unknown): Claims => (limited(player)[Number(event)] ??= new Claims());

const running = () =>
  rows('mTemporaryActivity.parseLd02').find(
    ({ kqdate, jsdate }) => toStamp(kqdate) <= clock.wall() && clock.wall() < toStamp(jsdate),
  );

export function limitedSignIn(player: Player): AnswerOf<12533> {
  const event = running();
  if (!event) return { day: 0, list: {} };
  const claims = limitedClaims(player, event.id);
  const list = Array.from({ length: DAYS }, (_, i) => [i + 1, Number(claims.has(i + 1))]);
  // Nobody has signed in on a day before the account was made.
  const day = Math.min(DAYS, dayOf(toStamp(event.kqdate)), registered(player));
  return { ld14days_02_type: event.id, day, list: Object.fromEntries(list) };
}

/** The event that ran when the player was last there, and the day that he had reached in it. */
const attended = perPlayer(() => ({ event: 0, day: 0 }));

/** Days of an event that is over come by mail when the player was there to claim them and didn't. */
export function mailLimited(player: Player): void {
  const own = attended(player);
  const { event, day: reached } = own;
  const { day, ld14days_02_type: now = 0 } = limitedSignIn(player);
  Object.assign(own, { event: Number(now), day });
  if (!event || event === own.event) return;
  const claims = limitedClaims(player, event);
  const prizes = rows('mTemporaryActivity.parseLd01').filter(({ qd_id }) => Number(qd_id) === event);
  mailRewards(
    player,
    collect(
      prizes.map(
        ({ day, rewards }) =>
          () =>
            claims.take(player, Number(day), reached >= Number(day), rewards),
      ),
    ),
  );
}

export function claimLimited(player: Player, day: number): void {
  const { day: reached, ld14days_02_type: event } = limitedSignIn(player);
  const prize = rows('mTemporaryActivity.parseLd01').find(
    (one) => Number(one.qd_id) === Number(event) && Number(one.day) === day,
  );
  if (!event || !prize) refuse('请求无效');
  limitedClaims(player, event).take(player, day, reached >= day, prize.rewards);
}
