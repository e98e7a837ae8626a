/*
 * Keeps each player's two passes, task progress and boxes, and turns them into the records the
 * client reads. The records, the boxes and the task counts reach this state through passes, which
 * first compares the stored calendar numbers with the current ones and replaces whatever has run
 * out. Gifts are paid through award, except those left on a pass that has ended, which are claimed
 * in one go and mailed.
 */
import { type Counted, EXP_PER_LEVEL, PASS_LEVELS, PASS_TASKS } from '#content/tables/kit/passes';
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { collect, mailRewards } from '#server/features/mail/rewards';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { LATELY, type Past, TODAY } from '#server/past';
import { rows } from '#server/tables';
import { toTime } from '@/config/archive/cells';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { ownsTrack, TRACKS } from '@/features/pass/rotating/tracks';
import { BoxState, threeDigits } from '@/features/pass/seasonStates';
import { startOf } from '../../shop/Purchases';

/** The season pass with its tasks, and the rotating pass. Tasks pay at once; their experience raises both passes. */

const DAY = 86_400_000;
const SEASON_DAYS = 28;
const CYCLES = 3;
const POINTS_PER_TASK = 20;
const BOXES = [1, 2, 3, 4, 5];

/** One run of a pass. */
export class Pass {
  /** All experience gathered. */
  exp = 0;
  /**
   * Numbers instead of booleans because the records send them as they are.
   */
  isVIP = 0;
  isVIP2 = 0;
  /** "track_level" */
  private readonly claims = new Set<string>();

  /** `giftOf` answers the gift of a level on a track; undefined where there is none. */
  constructor(
    readonly number: number,
    private readonly giftOf: (level: number, track: number) => number | undefined,
  ) {}

  /**
   * Stays at PASS_LEVELS or below, since gain never lets the experience pass the top level.
   */
  get level(): number {
    return Math.floor(this.exp / EXP_PER_LEVEL);
  }

  get missing(): number {
    return PASS_LEVELS * EXP_PER_LEVEL - this.exp;
  }

  /**
   * Experience beyond the last level is dropped: with 30 missing, a gain of 100 adds 30, and later
   * gains add nothing.
   */
  gain(exp: number): void {
    this.exp += Math.min(exp, this.missing);
  }

  /**
   * 0 or 1, the form in which the records carry it.
   */
  flag(level: number, track: number): number {
    return Number(this.claims.has(`${track}_${level}`));
  }

  /** Marks what can be claimed of these levels, and answers those levels. */
  mark(levels: readonly number[], track: number): number[] {
    // The level is tested first, so the gift table is not asked about levels that are not reached
    // yet. A gift of 0 counts as none, like undefined.
    const isDue = (level: number) => level <= this.level && !this.flag(level, track) && this.giftOf(level, track);
    const due = ownsTrack(this, track) ? levels.filter(isDue) : [];
    for (const level of due) this.claims.add(`${track}_${level}`);
    return due;
  }

  /**
   * Levels are marked before anything is paid, so a second claim finds them taken and answers an
   * empty list.
   */
  claim(player: Player, levels: readonly number[], track: number): number[] {
    const due = this.mark(levels, track);
    for (const level of due) grant(player, this.giftOf(level, track)!);
    return due;
  }
}

export const LEVELS = Array.from({ length: PASS_LEVELS }, (_, i) => i + 1);

export const grant = (player: Player, gift: number, tell?: (goods: string) => string): void =>
  award(player, String(row('mGift.parseData', gift).item), tell);

/**
 * Seasons repeat their gifts in turn: season 3 gives 3 % 3 + 1 = 1, season 4 gives 2, season 5
 * gives 3, season 6 gives 1 again.
 */
const cycleOf = (season: number): number => (season % CYCLES) + 1;

const newSeason = (number: number) =>
  new Pass(number, (level, track) => {
    // In season 4, for example, track 0 reads gift2 and any other track gift_s2.
    const column = `${track ? 'gift_s' : 'gift'}${cycleOf(number)}` as `gift${number}`;
    return row('mZhanling.parse_zhanling_jiangli', level)[column];
  });

export const periodLevels = (period: number) =>
  rows('mZhanling.parse_rc_zhanling_dengji').filter(({ zl_id }) => zl_id === period);

/**
 * Takes the row by position, so the rows of a period must stand in level order from 1. A period
 * without rows answers undefined for each level, and nothing can be claimed.
 */
export const newPeriod = (number: number) =>
  new Pass(number, (level, track) => periodLevels(number)[level - 1]?.[TRACKS[track]!.gift]);

/** Seasons begin at midnight, as all that starts over with a day: the days from the first one to today. */
const seasonDay = (): number => Math.round((startOf('day') - new Date(1970, 0, 1).getTime()) / DAY);

/** The numbers of the day, the week, the season and the period that run now; period 0 for none. */
function calendar() {
  const now = clock.wall();
  // The start belongs to the period and the end does not, so of two periods that touch, just the
  // later one runs at the shared moment.
  const period = rows('mZhanling.parse_rc_zhanling').find((one) => toTime(one.time1) <= now && now < toTime(one.time2));
  return {
    day: startOf('day'),
    week: startOf('week'),
    season: Math.floor(seasonDay() / SEASON_DAYS),
    period: period?.id ?? 0,
  };
}

const kept = perPlayer((player) => {
  const times = calendar();
  const state = {
    times,
    season: newSeason(times.season),
    rotating: newPeriod(times.period),
    /** The season's opening scene was seen. */
    opened: player.isMidGame,
    progress: {} as Record<number, number>,
    boxes: new Set<number>(),
  };
  if (player.isMidGame) {
    state.season.gain(1234);
    // mark instead of claim: the levels reached among the first nine count as taken, but no goods
    // are paid for them.
    state.season.mark(LEVELS.slice(0, 9), 0);
    state.rotating.gain(860);
    state.rotating.mark(LEVELS.slice(0, 6), 0);
    // If the week began today, it holds no earlier day, so the weekly tasks may count only today's
    // deeds.
    const ofWeek: Past = times.week === times.day ? TODAY : LATELY;
    for (const { id, week, counts, num } of PASS_TASKS) {
      state.progress[id] = Math.min(num, (week ? ofWeek : (TODAY as Past))[counts] ?? 0);
    }
    state.boxes.add(1);
  }
  return state;
});

/**
 * Claims each track of the whole pass inside collect, which adds up the goods instead of handing
 * them out. A player with nothing left gets no letter, as mailRewards returns early on an empty
 * map.
 */
const mailRest = (player: Player, pass: Pass): void =>
  mailRewards(player, '战令', collect(TRACKS.map((_, track) => () => pass.claim(player, LEVELS, track))));

/** The player's passes, begun anew as far as their time has run out. */
export function passes(player: Player) {
  const state = kept(player);
  const [before, now] = [state.times, calendar()];
  // Stored before the mailing below, so a further call to passes during it sees nothing expired
  // and cannot send the rest twice.
  state.times = now;
  for (const { id, week } of PASS_TASKS) {
    // Weekly tasks restart with the week and the others with the day. A deleted entry reads as 0
    // everywhere.
    if (week ? before.week !== now.week : before.day !== now.day) delete state.progress[id];
  }
  if (before.day !== now.day) state.boxes.clear();
  if (before.season !== now.season) {
    // Must come before the replacement, because the old pass alone knows what was reached and
    // claimed.
    mailRest(player, state.season);
    Object.assign(state, { season: newSeason(now.season), opened: false });
  }
  if (before.period !== now.period) {
    mailRest(player, state.rotating);
    state.rotating = newPeriod(now.period);
  }
  return state;
}

export function seasonSecondsLeft(): number {
  const end = new Date(startOf('day'));
  // Counts calendar days from today's midnight, so the end stays at midnight even when the clocks
  // change in between. On season day 30, 30 % 28 = 2 days are over and the end lies 26 days after
  // today's midnight.
  end.setDate(end.getDate() + SEASON_DAYS - (seasonDay() % SEASON_DAYS));
  return Math.floor((end.getTime() - clock.wall()) / 1000);
}

export function seasonRecord(player: Player): AnswerOf<2005> {
  const { season, opened } = passes(player);
  // Each level sends the flags of tracks 0 and 1: "1|0" means that only track 0 was claimed.
  const claims = LEVELS.map((one) => [`scgift_${threeDigits(one)}`, `${season.flag(one, 0)}|${season.flag(one, 1)}`]);
  return {
    level: season.level,
    levelExp: EXP_PER_LEVEL,
    curExp: season.exp % EXP_PER_LEVEL,
    isVIP: season.isVIP,
    cycle: cycleOf(season.number),
    jinchang: Number(opened),
    endTime: seasonSecondsLeft(),
    ...Object.fromEntries(claims),
  };
}

export function rotatingRecord(player: Player): AnswerOf<12860> {
  const { rotating: pass } = passes(player);
  const flags = (level: number) => ({ pt: pass.flag(level, 0), hj: pass.flag(level, 1), hj2: pass.flag(level, 2) });
  return {
    qishu: pass.number,
    level: pass.level,
    exp: pass.exp % EXP_PER_LEVEL,
    needexp: EXP_PER_LEVEL,
    isVIP: pass.isVIP,
    isVIP2: pass.isVIP2,
    list: Object.fromEntries(periodLevels(pass.number).map(({ id, level }) => [id, flags(level!)])),
  };
}

/**
 * The target comes first, then the progress: an untouched task that needs 5 reads "5|0".
 */
export function taskRecord(player: Player): AnswerOf<2007> {
  const { progress } = passes(player);
  return Object.fromEntries(
    PASS_TASKS.map(({ id, num }) => [`scrw_${threeDigits(id)}`, `${num}|${progress[id] ?? 0}`]),
  );
}

export function boxRecord(player: Player): AnswerOf<11821> {
  const { progress, boxes } = passes(player);
  // Only daily tasks count here. With three done, boxes 1 to 3 can be claimed unless they were
  // opened, 4 and 5 are not reached, and the points are 60; they stop at 100.
  const done = PASS_TASKS.filter(({ id, week, num }) => !week && (progress[id] ?? 0) >= num).length;
  const stateOf = (box: number) =>
    boxes.has(box) ? BoxState.CLAIMED : box <= done ? BoxState.CLAIMABLE : BoxState.NOT_REACHED;
  return {
    scexp_day: Math.min(done, BOXES.length) * POINTS_PER_TASK,
    data: Object.fromEntries(BOXES.map((box) => [box, stateOf(box)])),
  };
}

export function openBox(player: Player, box: unknown, column: 'goods_id' | `goods${2 | 3 | 4}_id`): void {
  const found = row('zhanling_huoyue', box);
  if (boxRecord(player).data[found.id] !== BoxState.CLAIMABLE) refuse('当前没有奖励可领取！');
  // Recorded under the id of the table row, not the raw request value, so the check above and the
  // set speak of the same number. It precedes the award, so the box is already closed when the
  // goods arrive.
  passes(player).boxes.add(found.id);
  award(player, [[Number(found[column]), 1]]);
}

const questDone = (goods: string): string => `战令任务完成：${goods}`;

/** Counts a deed for the tasks of that kind, and pays those that it finishes. */
export function countTask(player: Player, kind: Counted, count = 1): void {
  const { progress } = passes(player);
  // Finished tasks are left out, so further deeds neither raise nor pay them again until passes
  // clears their progress.
  const open = PASS_TASKS.filter(({ id, counts, num }) => counts === kind && (progress[id] ?? 0) < num);
  for (const { id, num } of open) {
    // The cap makes the equality below hold exactly when the task finishes: at 2 of 3, a count of
    // 5 gives min(3, 7) = 3, and the gift is paid once.
    progress[id] = Math.min(num, (progress[id] ?? 0) + count);
    if (progress[id] === num) grant(player, row('zhanling_renwu', id).gift, questDone);
  }
  if (open.length) player.push(Cmd.reqShenceRenWu, taskRecord(player));
}
