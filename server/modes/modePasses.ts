import { MODE_PASSES, type PassDeed, type PassMode } from '#content/tables/kit/modePasses';
import { perPlayer } from '#server/api';
import { eventOf } from '#server/calendar';
import { collect, mailRewards } from '#server/features/mail/rewards';
import { grant, LEVELS, Pass } from '#server/features/pass/passes';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { clock } from '@/engine/clock';
import type { PassLevelRow, PassRow, PassTaskRow } from '@/modes/shared/pass/data/PassTables';
import type { PassLevel, PassTask } from '@/modes/shared/pass/passMessages';

/** The passes of the event modes. Their tasks start over each day, and bring the tokens that raise them. */

declare module '#server/deeds' {
  interface Deeds {
    /** Something that only one mode has: `announce(player, 'played', { mode: 'sands', what: 'roll' })`. */
    played: { mode: PassMode; what: PassDeed; count?: number };
  }
}

interface Tables {
  pass: readonly Partial<PassRow>[];
  levels: readonly Partial<PassLevelRow>[];
  tasks: readonly Partial<PassTaskRow>[];
}

const tablesOf = (
  owner: 'FuWengZhanlingData' | 'SandsZhanlingData' | 'LingJianZhanlingData' | 'XingHongZhanlingData',
): Tables => ({
  pass: rows(`${owner}.parse_hd_zhanling`),
  levels: rows(`${owner}.parse_hd_zhanling_dengji`),
  tasks: rows(`${owner}.parse_hd_zhanling_renwu`),
});

const TABLES: Readonly<Record<PassMode, () => Tables>> = {
  diceBoard: () => tablesOf('FuWengZhanlingData'),
  sands: () => tablesOf('SandsZhanlingData'),
  lingJian: () => tablesOf('LingJianZhanlingData'),
  xingHong: () => tablesOf('XingHongZhanlingData'),
  fogIsland: () => ({
    pass: rows('MiWuZhanlingData.parse_hd_zhanling'),
    levels: rows('MiWuZhanlingData.parse_hd_zhanling_dengji'),
    tasks: rows('MiWuZhanlingData.parse_hd_zhanling_renwu'),
  }),
  ruinedDomain: () => ({
    pass: rows('RuinedDomainConfig.parse_hd_zhanling'),
    levels: rows('RuinedDomainConfig.parse_hd_zhanling_dengji'),
    tasks: rows('RuinedDomainConfig.parse_hd_zhanling_renwu'),
  }),
};

const NAMES: Readonly<Record<PassMode, string>> = {
  ...{ diceBoard: '棋盘战令', sands: '棋盘战令' },
  ...{ lingJian: '封神战令', xingHong: '幽渊战令' },
  ...{ fogIsland: '群岛战令', ruinedDomain: '灵域战令' },
};

const [LOCKED, DUE, CLAIMED] = [0, 1, 2];
const [FREE, GOLDEN] = [0, 1];

/** One player's run of a mode's pass. */
export class ModePass extends Pass {
  private readonly tasks: readonly Partial<PassTaskRow>[];
  private day = 0;
  private progress: Record<number, number> = {};
  private paid = new Set<number>();

  constructor(
    readonly mode: PassMode,
    start: number,
  ) {
    const { levels, tasks } = TABLES[mode]();
    super(start, (level, track) => levels[level - 1]?.[track === GOLDEN ? 'gift2' : 'gift1']);
    this.tasks = tasks;
  }

  get row(): Partial<PassRow> {
    return TABLES[this.mode]().pass[0]!;
  }

  levelRecords(): PassLevel[] {
    const state = (level: number, track: number) => {
      if (this.flag(level, track)) return CLAIMED;
      return level <= this.level && (track === FREE || this.isVIP) ? DUE : LOCKED;
    };
    return LEVELS.map((id) => ({ id, state1: state(id, FREE), state2: state(id, GOLDEN) })) as PassLevel[];
  }

  taskRecords(): PassTask[] {
    this.renewTasks();
    return this.tasks.map(({ id, need }) => {
      const jindu = this.progress[id!] ?? 0;
      return { id: id!, jindu, state: this.paid.has(id!) ? CLAIMED : Number(jindu >= Number(need)) } as PassTask;
    });
  }

  /** False when no task was waiting for it. */
  count(what: PassDeed, count: number): boolean {
    this.renewTasks();
    const open = this.tasks.filter(
      ({ id, need }) => MODE_PASSES[this.mode].tasks[id! - 1]![0] === what && (this.progress[id!] ?? 0) < Number(need),
    );
    for (const { id, need } of open) {
      this.progress[id!] = Math.min(Number(need), (this.progress[id!] ?? 0) + count);
    }
    return open.length > 0;
  }

  claimTask(player: Player, id: unknown): void {
    const task = this.taskRecords().find((one) => one.id === Number(id));
    const { gj_open, reward } = this.tasks.find((one) => one.id === task?.id) ?? {};
    if (task?.state !== DUE || (gj_open && !this.isVIP)) refuse('当前没有奖励可领取！');
    this.paid.add(task.id);
    grant(player, Number(reward));
  }

  private renewTasks(): void {
    if (this.day === startOf('day')) return;
    this.day = startOf('day');
    this.progress = {};
    this.paid = new Set();
    this.count('login', 1);
  }
}

/** The events that share the city's door, and with it the messages of their passes. */
const AT_THE_DOOR = ['sands', 'diceBoard', 'lingJian', 'xingHong'] as const;

const kept = perPlayer(() => new Map<PassMode, ModePass>());

/** The pass of a mode, made anew when its event runs for another time; undefined when it is over. */
export function modePass(player: Player, mode: PassMode): ModePass | undefined {
  const { isOpen, start, close } = eventOf(player, mode);
  const known = kept(player).get(mode);
  const isTime = start <= clock.wall() && clock.wall() <= close;
  // Beyond the event, a pass only stays until it closes. The ruined domain is always there: its pass goes by the dates
  // alone.
  if (!isTime || !(isOpen || mode === 'ruinedDomain' || known?.number === start)) return undefined;
  if (known?.number === start) return known;
  const pass = new ModePass(mode, start);
  kept(player).set(mode, pass);
  if (player.isMidGame) {
    pass.gain(740);
    pass.mark(LEVELS.slice(0, 4), FREE);
    pass.count('stamina', 1);
  }
  return pass;
}

/** The same, or the last one of a mode whose pass is over: open windows go on showing it. */
export const lastPass = (player: Player, mode: PassMode): ModePass | undefined =>
  modePass(player, mode) ?? kept(player).get(mode);

/** What the passes still owe of events that are over comes by mail. */
export function mailPasses(player: Player): void {
  for (const [mode, pass] of [...kept(player)]) {
    if (modePass(player, mode) === pass) continue;
    const goods = collect([FREE, GOLDEN].map((track) => () => pass.claim(player, LEVELS, track)));
    // Leave out the token that only this event takes.
    goods.delete(Number(MODE_PASSES[mode].own));
    mailRewards(player, NAMES[mode], goods);
  }
}

/** The event behind the door, or one that was there. */
export const doorMode = (player: Player): PassMode | undefined =>
  AT_THE_DOOR.find((one) => eventOf(player, one).isThere) ?? AT_THE_DOOR.find((one) => kept(player).has(one));

/** The pass of that event. */
export function doorPass(player: Player): ModePass | undefined {
  const mode = doorMode(player);
  return mode && modePass(player, mode);
}

export const openPasses = (player: Player): ModePass[] =>
  [doorPass(player), modePass(player, 'fogIsland'), modePass(player, 'ruinedDomain')].filter((pass) => !!pass);
