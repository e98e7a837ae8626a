import { bodyOf } from '#content/tables/kit/cast';
import type { CampaignEventRow, CampaignPlotRow } from '@/config/tables/ZhanYiConfig';
import { Cmd } from '@/core/net/messages';
import { CampaignEventKind as Kind } from '@/story/campaign/map/eventKinds';
import { refuse, row } from '../../kit';
import type { Player } from '../../Player';
import { rows } from '../../tables';
import { answerRoom, Fountain, Room, routineRoom } from '../events/rooms';
import type { FloorPlan, Mode } from '../Mode';
import type { Cell } from '../map/cells';
import type { Run } from '../Run';
import type { Monster } from '../units/Monster';

const CAMPAIGN = 12;
const BYSTANDER = 90201;
/** In the world's time, which stands still behind the loading screen and during a plot. */
export const PLOT_DELAY = 900;
/** A plot that is still due after the world has run this long was lost or refused, and is sent again. */
const PLOT_PATIENCE = 5000;
const ROWS_A_PLOT = 100;
const EVENTS_A_CHAPTER = 100;
export const PlotType = { plot: 0, bubble: 1 } as const;

/** The dungeon's rooms that do the same as the campaign's events. */
const ROOMS: Readonly<Record<number, readonly [type: number, subType?: number]>> = {
  [Kind.tomb]: [Room.tomb],
  [Kind.egg]: [Room.egg],
  [Kind.lifeSpring]: [Room.fountain, Fountain.life],
  [Kind.energySpring]: [Room.fountain, Fountain.energy],
  [Kind.fateSpring]: [Room.fountain, Fountain.fate],
  [Kind.demon]: [Room.demon],
  [Kind.coinBags]: [Room.coinBags],
};

export type People = Readonly<Record<string, Cell & { name: string; character: number }>>;

export const newChapterState = () => ({
  /** Rows of the events that are used up. */
  used: new Set<number>(),
  altarUses: 0,
  /** Plot rows that the client has reported. */
  played: new Set<number>(),
});

export const eventsOf = (chapter: number) =>
  (rows('mZhanYi.parseEvent') as readonly CampaignEventRow[]).filter(
    ({ id }) => Math.floor(id / EVENTS_A_CHAPTER) === chapter,
  );

export function cellOf(coordinate: string): Cell {
  const [x = 0, y = 0] = coordinate.split(';').map(Number);
  return { x, y };
}

/** The rows of the plot that begins with this one: their ids follow each other. */
export const rowsOfPlot = (first: number) =>
  (rows('mZhanYi.parse_juben2') as readonly CampaignPlotRow[]).filter(
    ({ id }) => id >= first && id < first + ROWS_A_PLOT,
  );

/** A chapter of the campaign: one map with people, events, and plots that the client plays and reports row by row. */
export abstract class Chapter implements Mode {
  readonly code = CAMPAIGN;
  readonly floors = 1;
  abstract readonly stage: number;
  protected run!: Run;
  protected readonly people = new Map<string, Monster>();
  /** The first row of the plot that the client is to play; 0 for none. */
  protected plot = 0;
  /** The world's time at which the client is told of that plot. */
  private plotDue = 0;

  constructor(
    protected readonly player: Player,
    private readonly id: number,
    private readonly cast: People,
    protected readonly state: ReturnType<typeof newChapterState>,
  ) {}

  /** The run doesn't end while a plot is due: the client is told of it a moment after what has led to it. */
  get holdsEnd(): boolean {
    return this.plot !== 0;
  }

  abstract plan(): FloorPlan;

  /** The player has come near the person of that label while no plot is due. */
  protected abstract meet(label: string): void;

  started(run: Run): void {
    this.run = run;
  }

  shown(run: Run): void {
    run.send(Cmd[12391], { id: this.id });
    this.sendEvents();
    this.startPlot(this.plot);
  }

  stepped(run: Run): void {
    if (!this.plot || run.now < this.plotDue) return;
    this.plotDue = run.now + PLOT_PATIENCE;
    run.send(Cmd[12392], { type: PlotType.plot, value: this.plot });
  }

  /** A row of the running plot gives its reward the first time that it is reported. */
  rowPlayed(id: number): void {
    const plot = this.plot ? rowsOfPlot(this.plot) : [];
    const played = plot.find((one) => one.id === id);
    if (!played) return;
    if (played.reward && !this.state.played.has(id)) this.player.gain(played.reward);
    this.state.played.add(id);
    if (played === plot.at(-1)) this.plot = 0;
  }

  approach(id: number): void {
    const [label] = [...this.people].find(([, npc]) => npc.id === id) ?? [];
    if (label && !this.plot) this.meet(label);
  }

  /** Answers the id of the NPC; 0 when there is none of that label. */
  moveNpc(label: string, cell: Cell): number {
    const npc = this.people.get(label);
    if (npc && this.run.floor.grid.isFree(cell)) npc.moveTo(cell);
    return npc?.id ?? 0;
  }

  removeNpc(label: string): void {
    const npc = this.people.get(label);
    this.people.delete(label);
    if (npc) this.run.floor.remove(npc);
  }

  showNpc(bl: string): void {
    if (this.people.has(bl) || !Object.hasOwn(this.cast, bl)) return;
    const { name, character, x, y } = this.cast[bl]!;
    const look = { bl, name, clothtid: bodyOf({ id: character }) };
    this.people.set(bl, this.run.floor.addPack({ x, y }, [{ row: BYSTANDER, level: 1, look }])[0]!);
  }

  useEvent(id: unknown, choice: number): void {
    const event = row('mZhanYi.parseEvent', id);
    if (this.state.used.has(event.id) || !eventsOf(this.id).some((one) => one.id === event.id)) refuse('请求无效');
    const isUsedUp = this.apply(event, choice);
    if (isUsedUp) this.state.used.add(event.id);
    this.sendEvents(isUsedUp ? event.id : 0);
  }

  /** False while the event can be used again. */
  protected apply({ event, coordinate }: CampaignEventRow, choice: number): boolean {
    const room = ROOMS[event];
    if (room) answerRoom(this.run, routineRoom(cellOf(coordinate), ...room), event === Kind.coinBags ? choice + 1 : 1);
    return true;
  }

  protected hasPlayed(first: number): boolean {
    return this.state.played.has(rowsOfPlot(first).at(-1)!.id);
  }

  protected startPlot(first: number, delay = PLOT_DELAY): void {
    this.plot = first;
    this.plotDue = this.run.now + delay;
  }

  protected say(label: string, words: string): void {
    this.run.send(Cmd[12392], { type: PlotType.bubble, value: words, value2: this.people.get(label)!.id });
  }

  private sendEvents(usedUp = 0): void {
    const { used, altarUses } = this.state;
    const listed = (isUsed: boolean) =>
      Object.fromEntries(eventsOf(this.id).flatMap(({ id }) => (used.has(id) === isUsed ? [[id, id]] : [])));
    this.run.send(Cmd[12393], { id: usedUp, list: listed(false), done: listed(true), jitan_cishu: altarUses });
  }
}
