import type { Counted } from '#content/tables/kit/passes';
import { PASS_DEEDS, type PassDeed } from '#content/tables/kit/trackPasses';
import { grant } from '#server/features/pass/passes';
import type { Player } from '#server/Player';
import { deeds, TODAY } from '#server/past';
import { startOf } from '#server/shop/Purchases';
import type { TrackPass } from '@/activities/shared/backendMessages';

const EXP_PER_LEVEL = 100;
const FREE = 1;

/** The tables of a pass. */
export interface LadderRows {
  levels: readonly { level?: unknown; gift1?: number; gift2?: number; gift3?: number }[];
  tasks: readonly { type?: unknown; rwid?: unknown; need?: unknown; reward?: unknown }[];
  /** What its tasks bring, and what raises it. */
  token: number;
}

/** One player's pass with several tracks. Its tasks start over each day, and bring the tokens that raise it. */
export class TrackLadder {
  exp = 0;
  readonly owned = new Set([FREE]);
  private day = 0;
  private progress: Record<number, Record<number, number>> = {};
  /** "level_track" */
  private readonly claims = new Set<string>();

  constructor(readonly rows: LadderRows) {
    this.renewTasks();
  }

  get level(): number {
    return Math.min(this.rows.levels.length, Math.floor(this.exp / EXP_PER_LEVEL));
  }

  gain(exp: number): void {
    this.exp = Math.min(this.exp + exp, this.rows.levels.length * EXP_PER_LEVEL);
  }

  /** Once a day. */
  renewTasks(): void {
    if (this.day === startOf('day')) return;
    this.day = startOf('day');
    this.progress = {};
    for (const { type, rwid } of this.rows.tasks) (this.progress[Number(type)] ??= {})[Number(rwid)] = 0;
  }

  /** False when no task was waiting for it. */
  count(player: Player, deed: Counted | PassDeed, count: number): boolean {
    const kind = (PASS_DEEDS as readonly string[]).indexOf(deed) + 1;
    const open = this.rows.tasks.filter(
      ({ type, rwid, need }) => Number(type) === kind && this.progress[kind]![Number(rwid)]! < Number(need),
    );
    for (const { rwid, need, reward } of open) {
      const tasks = this.progress[kind]!;
      const id = Number(rwid);
      tasks[id] = Math.min(Number(need), tasks[id]! + count);
      if (tasks[id] === Number(need)) player.gain([[this.rows.token, Number(reward)]]);
    }
    return open.length > 0;
  }

  /** Hands out every reward that is reached on the tracks that the player has; returns how many. */
  claim(player: Player): number {
    const due = this.due();
    for (const [key, gift] of due) {
      this.claims.add(key);
      grant(player, gift);
    }
    return due.length;
  }

  /** For accounts that begin in mid-game: experience whose rewards are claimed up to a level, and the deeds of the day. */
  begin(player: Player, exp: number, claimed: number): void {
    this.gain(exp);
    for (const [key] of this.due(claimed)) this.claims.add(key);
    for (const [deed, count] of deeds(TODAY)) this.count(player, deed, count);
  }

  record(): TrackPass {
    const flag = (level: number, track: number) => Number(this.claims.has(`${level}_${track}`));
    const levels = this.rows.levels.map(({ level }) => Number(level));
    return {
      level: this.level,
      exp: this.exp % EXP_PER_LEVEL,
      needexp: EXP_PER_LEVEL,
      task: this.progress,
      reward: Object.fromEntries(levels.map((one) => [one, { 1: flag(one, 1), 2: flag(one, 2), 3: flag(one, 3) }])),
      payid: Object.fromEntries([1, 2, 3].map((track) => [track, Number(this.owned.has(track))])),
    };
  }

  private due(upTo = this.level): [key: string, gift: number][] {
    return this.rows.levels.slice(0, upTo).flatMap((row) =>
      [1, 2, 3].flatMap((track): [string, number][] => {
        const key = `${row.level}_${track}`;
        const gift = row[`gift${track as 1 | 2 | 3}`];
        return gift && this.owned.has(track) && !this.claims.has(key) ? [[key, gift]] : [];
      }),
    );
  }
}
