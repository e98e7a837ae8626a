import { RATINGS } from '#content/tables/kit/summon';
import { SUMMON_TOKENS, type SummonEventName } from '#content/tables/kit/summonTokens';
import { perPlayer } from '#server/api';
import { eventOf } from '#server/calendar';
import { announce } from '#server/deeds';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import type { SummonDay, SummonResult } from '@/modes/summon/summonMessages';
import { pointsOf } from '../eventPoints';
import { constantsOf, pointsFor, rollAffixes, rollStars, settlementOf, todaysBoss } from './rules';

export const FULL = 10_000;
const [COUNTING, NOT_SEALED, SEALED, FIRST_SEAL] = [0, -1, 1, 2];
const NO_RESULT: SummonResult = { kill: COUNTING, hurt: 0, time: 0, pingjia: 0, jiangli: [], jiangli_tz: [] };
const FIRST_SEAL_REWARD = [{ id: 210002, num: 100 }];
/** `own` are the points of the player's fights, `points` also those that partners have passed on. */
const NO_DAY = { kill: 0, drops: 0, refreshes: 0, hasClaimed: false, points: 0, own: 0 };
/** Seals of an account that has played for a while. */
const EARLIER_SEALS = 7;

export interface SummonedBoss {
  /** In hundredths of a percent. */
  hp: number;
  stars: number;
  difficulty: number;
  /** Row of its day. */
  rotation: number;
  affixes: number[];
  /** Milliseconds that all fights against it have taken. */
  time: number;
}

/** What a fight has left of the boss, and how it went. */
export interface FightReport {
  hp: number;
  hurt: number;
  time: number;
  level: number;
}

/** One player's run of a boss-summon event. */
export class Summoning {
  boss: SummonedBoss | null = null;
  /** The boss that was there last, for the state of a sealed one. */
  last: Pick<SummonedBoss, 'stars' | 'difficulty' | 'rotation'> = { stars: 0, difficulty: 0, rotation: 0 };
  result: SummonResult = NO_RESULT;
  /** How many treasures the last fight has brought. */
  treasures = 0;
  hasSeenOpening = false;
  seals: number;
  /** Counts up to the summon that brings five stars in any case. */
  streak = 1;
  today = { ...NO_DAY };
  /** Finished days that the player hasn't been told of. */
  readonly finished: SummonDay[] = [];
  private date = startOf('day');
  private readonly sealedDifficulties = new Set<number>();

  constructor(
    readonly player: Player,
    readonly event: SummonEventName,
    /** Start of the event's run. */
    readonly start: number,
  ) {
    this.seals = player.isMidGame ? EARLIER_SEALS : 0;
  }

  summon(ticket: number, difficulty: number): void {
    const limit = Number(constantsOf(this.event).jsjd ?? 0);
    const stars = rollStars(ticket, limit > 0 && this.streak >= limit);
    const rotation = todaysBoss(this.player, this.event).id;
    this.streak = stars === 5 ? 1 : this.streak + 1;
    this.last = { stars, difficulty, rotation };
    this.boss = { ...this.last, hp: FULL, affixes: rollAffixes(stars), time: 0 };
    announce(this.player, 'played', { mode: this.event, what: 'summon' });
  }

  refresh(): void {
    const { boss, today } = this;
    if (!boss) refuse('请求无效');
    if (today.refreshes >= Number(constantsOf(this.event).shuaxin)) refuse('今日刷新次数已消耗完毕！');
    today.refreshes++;
    boss.affixes = rollAffixes(boss.stars, boss.affixes);
  }

  /** Ends a fight: keeps the boss's wounds, and pays. */
  report({ hp, hurt, time, level }: FightReport): void {
    const { boss, player, event } = this;
    if (!boss) return;
    // A fight may last over midnight.
    this.passDays();
    const share = (boss.hp - hp) / FULL;
    const isSealed = hp === 0;
    const isFirst = isSealed && !this.sealedDifficulties.has(boss.difficulty);
    const points = pointsFor(level, boss.stars, share, isSealed);
    const rewards: { id: number; num: number }[] = [{ id: SUMMON_TOKENS[event].points, num: points }];
    boss.hp = hp;
    boss.time += time;
    this.today.own += points;
    if (isSealed) {
      rewards.push({ id: 210001, num: 500 * level }, { id: 214007, num: 10 * boss.stars });
      this.sealedDifficulties.add(boss.difficulty);
      this.seals++;
      this.today.kill++;
      this.boss = null;
    }
    const paid = rewards.filter(({ num }) => num > 0);
    const extra = isFirst ? FIRST_SEAL_REWARD : [];
    this.result = {
      kill: isFirst ? FIRST_SEAL : isSealed ? SEALED : NOT_SEALED,
      hurt,
      time: boss.time,
      pingjia: RATINGS.find(({ seconds }) => boss.time <= 1000 * seconds)?.id ?? RATINGS.at(-1)!.id,
      jiangli: paid,
      jiangli_tz: extra,
    };
    const amounts = [...paid, ...extra].map(({ id, num }) => [id, num] as const);
    if (amounts.length) player.gain(amounts);
    if (isSealed) announce(player, 'played', { mode: event, what: 'seal' });
  }

  /** A new fight: its result is still to come. */
  begin(): void {
    this.result = NO_RESULT;
    this.treasures = 0;
  }

  /** Closes the days that are over. */
  passDays(): void {
    if (this.date === startOf('day')) return;
    const { kill, points: gp, own } = this.today;
    const jiesuan = settlementOf(gp);
    this.date = startOf('day');
    this.today = { ...NO_DAY };
    if (gp > 0) this.finished.push({ kill, gp, gp_tq: gp - own, jiesuan });
    if (jiesuan > 0) this.player.gain([[SUMMON_TOKENS[this.event].coin, jiesuan]]);
  }

  /** The members of the state message, without the event's prefix. */
  state(type: number) {
    const { boss, last, today, player, event } = this;
    const points = pointsOf(player, event);
    return {
      common: {
        type,
        click: Number(this.hasSeenOpening),
        diaoluo_daily: Math.min(today.drops, Number(constantsOf(event).diaoluo)),
        jinfu_duihuan: Number(today.hasClaimed),
      },
      own: {
        boss_hp: boss?.hp ?? 0,
        xingji: last.stars,
        nandu: last.difficulty,
        lunhuan_id: last.rotation,
        citiao: boss?.affixes ?? null,
        citiao_daily: today.refreshes,
        boss_frist: Number(this.seals > 0),
        kill_daily: today.kill,
        kill: this.seals,
        gp_daily: points.today,
        gp: points.total,
      },
    };
  }
}

const kept = perPlayer((): Partial<Record<SummonEventName, Summoning>> => ({}));

/** Made anew when the event runs for another time. */
export function summoningOf(player: Player, event: SummonEventName): Summoning {
  const { start } = eventOf(player, event);
  const known = kept(player)[event];
  const summoning = known?.start === start ? known : new Summoning(player, event, start);
  kept(player)[event] = summoning;
  summoning.passDays();
  return summoning;
}
