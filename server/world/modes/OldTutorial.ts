import { bossOf, smallMonsterOf } from '#content/tables/kit/monsters';
import { OLD_VALLEY, VALLEY_PLOTS as Plot, VALLEY_LAIRS, VALLEY_PEOPLE } from '#content/tables/kit/oldTutorial';
import type { CampaignPlotRow } from '@/config/tables/ZhanYiConfig';
import { Cmd } from '@/core/net/messages';
import type { SideLineRecord } from '@/story/campaignMessages';
import { sideLineTask } from '@/story/sideLine';
import type { Player } from '../../Player';
import { rows } from '../../tables';
import { dropSpoils } from '../loot/spoils';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import { runOf, startRun } from '../runs';
import type { Monster } from '../units/Monster';
import { Chapter, newChapterState, PlotType, rowsOfPlot } from './Chapter';
import { endTutorial, formFirstParty, passTutorial, reportTutorial, supplyFirstPotions } from './firstSteps';

/** The monsters are those of this chapter of the dungeon. */
const VALLEY = 1;
const TEACHERS = ['guai1', 'guai2', 'guai3'] as const;
/** Strong enough to outlast the plots that begin at a share of their health. */
const POWER = { teacher: 2.5, boss: 0.9 };

const taskRows = () => (rows('mZhanYi.parse_juben2') as readonly CampaignPlotRow[]).filter((row) => row.fenzhirenwu);

export const owesOldTutorial = ({ detail }: Player): boolean => !detail.new_xinshou && !detail.zhanyi_win_1;

/** Sends a player who has the older tutorial ahead to its map; false for any other. */
export function beginOldTutorial(player: Player): boolean {
  if (!owesOldTutorial(player) || runOf(player)) return false;
  formFirstParty(player);
  startRun(player, new OldTutorial(player));
  return true;
}

export function oldTutorialOf(player: Player): OldTutorial | null {
  const mode = runOf(player)?.mode;
  return mode instanceof OldTutorial ? mode : null;
}

/** The tutorial of players without the new-novice switch: the server sends its plots, and side-line tasks show the way. */
export class OldTutorial extends Chapter {
  readonly stage = OLD_VALLEY.chapter;
  readonly revives = Infinity;
  readonly neverExpires = true;
  readonly ended = endTutorial;
  readonly report = reportTutorial;
  private readonly labels = new Map<Monster, string>();
  private readonly dead = new Set<string>();
  /** The rows whose side-line tasks are done. */
  private readonly tasksDone = new Set<number>();

  constructor(player: Player) {
    super(player, OLD_VALLEY.chapter, VALLEY_PEOPLE, newChapterState());
  }

  /** Message 12398. Only rows that carry a task count as plots: the client shows the task of the latest. */
  get sideLine(): SideLineRecord {
    const states = (set: ReadonlySet<number>) => Object.fromEntries(taskRows().map(({ id }) => [id, +set.has(id)]));
    const monster = Object.fromEntries(Object.keys(VALLEY_LAIRS).map((label) => [label, +this.dead.has(label)]));
    return { zhixian: states(this.tasksDone), juqing: states(this.state.played), monster };
  }

  private get progress(): number {
    return Number(this.player.detail.zhanyi_juben2_id);
  }

  plan() {
    return { map: OLD_VALLEY.map };
  }

  override started(run: Run): void {
    super.started(run);
    supplyFirstPotions(this.player);
  }

  floorBuilt(_: Run, floor: Floor): void {
    const place = (bl: keyof typeof VALLEY_LAIRS, row: number, power: number) =>
      this.labels.set(floor.addPack(VALLEY_LAIRS[bl], [{ row, level: 1, power, look: { bl } }])[0]!, bl);
    this.showNpc('lisi');
    for (const [i, label] of TEACHERS.entries()) place(label, smallMonsterOf(VALLEY, i + 1), POWER.teacher);
    place('boss1', bossOf(VALLEY), POWER.boss);
  }

  override shown(run: Run): void {
    super.shown(run);
    this.sendSideLine();
    if (this.progress >= Plot.waking) return;
    if (this.player.detail.name || this.progress === Plot.named) this.askToSkip();
    // Sent without a delay: the loading screen waits for the opening plot, and the world stands still behind it.
    else run.send(Cmd[12392], { type: PlotType.plot, value: Math.max(Plot.opening, this.progress) });
  }

  killed(run: Run, monster: Monster): void {
    const label = this.labels.get(monster);
    dropSpoils(run, monster, 0);
    if (!label) return;
    this.dead.add(label);
    // The spirit that the tomb asks for.
    if (label === 'guai1') this.player.set({ xjl_found: 1 });
    if (label === 'boss1') this.startPlot(Plot.victory);
    this.sendSideLine();
  }

  override rowPlayed(id: number): void {
    const isWaking = !this.hasPlayed(Plot.waking) && rowsOfPlot(Plot.waking).some((row) => row.id === id);
    // Counts as begun with its first reported row, so that a reload brings it back.
    if (isWaking && !this.plot) this.startPlot(Plot.waking);
    const isVictory = this.plot === Plot.victory && id >= Plot.victory;
    super.rowPlayed(id);
    if (id === Plot.named && this.progress < Plot.waking) this.askToSkip();
    if (taskRows().some((row) => row.id === id)) this.sendSideLine();
    if (!isVictory) return;
    // Pass the tutorial while the plot still plays: the client holds its banner back until the end.
    this.plot = 0;
    passTutorial(this.player);
  }

  /** Completes the side-line task of that row if its condition is met. */
  claimTask(id: number): void {
    const cell = taskRows().find((row) => row.id === id)?.fenzhirenwu;
    if (!this.state.played.has(id) || !sideLineTask(this.sideLine, id, cell, this.progress).isDue) return;
    this.tasksDone.add(id);
    if (id === rowsOfPlot(Plot.courier).at(-1)!.id && !this.dead.has('boss1')) this.startPlot(Plot.wayOut);
  }

  protected meet(label: string): void {
    if (this.hasPlayed(Plot.courier)) this.say(label, '我在这里等你们的好消息。');
    else this.startPlot(Plot.courier, 0);
  }

  /** Makes the client ask whether to skip, which it does when one message has both values. Not after a victory. */
  private askToSkip(): void {
    if (owesOldTutorial(this.player)) this.player.set({ zhanyi_juben2_id: Plot.named, zhanyi_win_1: 0 });
  }

  private sendSideLine(): void {
    this.run.send(Cmd.req12398, this.sideLine);
  }
}
