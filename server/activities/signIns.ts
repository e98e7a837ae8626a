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

/** What a player has done in a limited sign-in: the days on which he was there, the last of them, and what he has claimed. */
interface Attendance {
  days: number;
  last: number;
  readonly claims: Claims;
}

/** By event. */
const attendance = perPlayer((): Record<number, Attendance> => ({}));

/** Somebody in the middle of the game has been there from the start of the first one, and claimed some of it. */
function attendanceOf(player: Player, event: { id?: number; kqdate?: string | number }): Attendance {
  const wasThere = player.isMidGame && Number(event.id) === 1;
  return (attendance(player)[Number(event.id)] ??= {
    days: wasThere ? Math.min(dayOf(toStamp(event.kqdate)), registered(player)) - 1 : 0,
    last: 0,
    claims: new Claims(...(wasThere ? [1, 2, 3] : [])),
  });
}

const running = () =>
  rows('mTemporaryActivity.parseLd02').find(
    ({ kqdate, jsdate }) => toStamp(kqdate) <= clock.wall() && clock.wall() < toStamp(jsdate),
  );

export function limitedSignIn(player: Player): AnswerOf<12533> {
  const event = running();
  if (!event) return { day: 0, list: {} };
  const own = attendanceOf(player, event);
  if (own.last !== startOf('day')) Object.assign(own, { days: own.days + 1, last: startOf('day') });
  const list = Array.from({ length: DAYS }, (_, i) => [i + 1, Number(own.claims.has(i + 1))]);
  return { ld14days_02_type: event.id, day: Math.min(DAYS, own.days), list: Object.fromEntries(list) };
}

const TITLES: Readonly<Record<number, string>> = { 1: '罗刹赠礼', 2: '海滨之约' };
/** The event that ran when the player was last there. */
const attended = perPlayer(() => ({ event: 0 }));

/** Days of an event that is over come by mail when the player was there to claim them and didn't. */
export function mailLimited(player: Player): void {
  const own = attended(player);
  const { event } = own;
  own.event = Number(limitedSignIn(player).ld14days_02_type ?? 0);
  if (!event || event === own.event) return;
  const { days, claims } = attendance(player)[event]!;
  const prizes = rows('mTemporaryActivity.parseLd01').filter(({ qd_id }) => Number(qd_id) === event);
  mailRewards(
    player,
    TITLES[event]!,
    collect(
      prizes.map(
        ({ day, rewards }) =>
          () =>
            claims.take(player, Number(day), days >= Number(day), rewards),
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
  attendance(player)[Number(event)]!.claims.take(player, day, reached >= day, prize.rewards);
}
