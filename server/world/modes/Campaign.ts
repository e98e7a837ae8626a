import { BLESSINGS } from '#content/tables/kit/blessings';
import { BURNING_VILLAGE, CAMPAIGN_SKILLS, VILLAGE_LORD, VILLAGE_PLOTS, VILLAGERS } from '#content/tables/kit/campaign';
import { bodyOf } from '#content/tables/kit/cast';
import { POTIONS } from '#content/tables/kit/drops';
import { bossOf, SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import type { CampaignEventRow, CampaignPlotRow, CampaignRow } from '@/config/tables/ZhanYiConfig';
import { clock } from '@/engine/clock';
import { random, randomInt } from '@/engine/random';
import { CampaignEventKind as Kind } from '@/story/campaign/map/eventKinds';
import { perPlayer } from '../../api';
import { refuse, row } from '../../kit';
import type { Player } from '../../Player';
import { rows } from '../../tables';
import { dropCoins, grantBoon } from '../events/gifts';
import { answerRoom, Fountain, Room, routineRoom } from '../events/rooms';
import { supply } from '../loot/adventureBag';
import { dropSpoils } from '../loot/spoils';
import type { Mode } from '../Mode';
import type { Cell } from '../map/cells';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import type { Monster, MonsterPlan } from '../units/Monster';
import { dungeonProgress } from './dungeon';

const CAMPAIGN = 12;
const CHEST = 111;
const CHEST_BAGS = 3;
/** The monsters are those of this chapter of the dungeon. */
const FIRE_CHAPTER = 8;
const BYSTANDER = 90201;
const PACKS = [
  { x: 96, y: 88 },
  { x: 156, y: 56 },
  { x: 260, y: 84 },
];
const POTION_STOCK = 3;
const OFFERED = 3;
const MOST_SKILLS = 3;
const WEEK = 7 * 86_400_000;
/** In the world's time, which stands still behind the loading screen and during a plot. */
const PLOT_DELAY = 900;
const ROWS_A_PLOT = 100;
const PlotType = { plot: 0, bubble: 1 } as const;

/** The dungeon's rooms that do the same as the campaign's events. */
const ROOMS: Readonly<Record<number, readonly [type: number, subType?: number]>> = {
  [Kind.lifeSpring]: [Room.fountain, Fountain.life],
  [Kind.coinBags]: [Room.coinBags],
};

/** What lasts from one visit of the chapter to the next. */
export const campaignState = perPlayer(() => ({
  isWon: false,
  /** Rows of the events that are used up. */
  used: new Set<number>(),
  altarUses: 0,
  /** Plot rows that the client has reported. */
  played: new Set<number>(),
}));

const allEvents = () => rows('mZhanYi.parseEvent') as readonly CampaignEventRow[];
const isChest = ({ event }: CampaignEventRow): boolean => event === CHEST || event === Kind.coinBags;

/** The chapter's entry of message 12390. */
export function villageProgress(player: Player) {
  const { isWon, used } = campaignState(player);
  const done = allEvents().filter(({ id }) => used.has(id));
  const baoxiang = done.filter(isChest).length;
  return { boss: Number(isWon), baoxiang, shijian: done.length - baoxiang };
}

function cellOf(coordinate: string): Cell {
  const [x = 0, y = 0] = coordinate.split(';').map(Number);
  return { x, y };
}

/** The rows of the plot that begins with this one: their ids follow each other. */
const rowsOfPlot = (first: number) =>
  (rows('mZhanYi.parse_juben2') as readonly CampaignPlotRow[]).filter(
    ({ id }) => id >= first && id < first + ROWS_A_PLOT,
  );

/** The burning village: plots, a survivor, events, and a lord who appears once the seal is broken. */
export class Campaign implements Mode {
  readonly code = CAMPAIGN;
  readonly floors = 1;
  readonly stage: number;
  readonly revives: number;
  private run!: Run;
  private readonly state: ReturnType<typeof campaignState>;
  private readonly people = new Map<string, Monster>();
  /** The first row of the plot that the client is to play; 0 for none. */
  private plot = 0;
  private readonly skills: number[] = [];
  private offer: number[] = [];

  /** `sendProgress` sends message 12390, which also has the other chapters. */
  constructor(
    private readonly player: Player,
    private readonly chapter: CampaignRow,
    private readonly sendProgress: () => void,
  ) {
    // The monsters are as strong as those that the player has last beaten.
    this.stage = Math.max(1, dungeonProgress(player).cleared);
    this.revives = chapter.fuhuo;
    this.state = campaignState(player);
  }

  plan() {
    return { map: BURNING_VILLAGE.map };
  }

  started(run: Run): void {
    this.run = run;
    for (const potion of [POTIONS.life, POTIONS.energy]) supply(this.player, potion, POTION_STOCK);
  }

  floorBuilt(_: Run, floor: Floor): void {
    for (const label of Object.keys(VILLAGERS)) {
      if (label !== 'daixi' || !this.hasPlayed(VILLAGE_PLOTS.survivor)) this.showNpc(label);
    }
    for (const place of PACKS) floor.addPack(place, [this.small(), this.small(), this.small()]);
    if (allEvents().some(({ id, event }) => event === Kind.seal && this.state.used.has(id))) this.wakeLord();
    if (!this.hasPlayed(VILLAGE_PLOTS.arrival)) this.plot = VILLAGE_PLOTS.arrival;
  }

  shown(run: Run): void {
    run.send(12391, { id: this.chapter.id });
    this.sendEvents();
    // An offer, or the pick from it, may have been lost with the connection.
    this.sendSkills();
    if (this.plot) this.startPlot(this.plot);
  }

  killed(run: Run, monster: Monster): void {
    dropSpoils(run, monster, 0);
    if (monster.rank !== 'boss') return;
    this.state.isWon = true;
    this.startPlot(VILLAGE_PLOTS.victory);
    // The banner follows the plot.
    run.after(2 * PLOT_DELAY, () => this.sendAllProgress());
  }

  fightWon(): void {
    if (this.state.isWon || this.offer.length || this.skills.length >= MOST_SKILLS) return;
    const left = CAMPAIGN_SKILLS.map((_, i) => i + 1).filter((id) => !this.skills.includes(id));
    this.offer = Array.from({ length: OFFERED }, () => left.splice(Math.floor(random() * left.length), 1)[0]!);
    this.sendSkills();
  }

  ended(): void {
    this.skills.length = 0;
    this.offer = [];
    this.sendSkills();
    this.sendProgress();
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

  /** The player has come near somebody. */
  approach(id: number): void {
    if (this.people.get('daixi')?.id === id) {
      if (!this.plot && !this.hasPlayed(VILLAGE_PLOTS.survivor)) this.startPlot(VILLAGE_PLOTS.survivor, 0);
    } else if (!this.plot && [...this.people.values()].some((one) => one.id === id)) {
      this.run.send(12392, { type: PlotType.bubble, value: '快去吧，我们守在这里。', value2: id });
    }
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
    if (this.people.has(bl) || !Object.hasOwn(VILLAGERS, bl)) return;
    const { name, character, x, y } = VILLAGERS[bl as keyof typeof VILLAGERS];
    const look = { bl, name, clothtid: bodyOf({ id: character }) };
    this.people.set(bl, this.run.floor.addPack({ x, y }, [{ row: BYSTANDER, level: 1, look }])[0]!);
  }

  useEvent(id: unknown, choice: number): void {
    const event = row('mZhanYi.parseEvent', id);
    if (this.state.used.has(event.id)) refuse('请求无效');
    const isUsedUp = this.apply(event, choice);
    if (isUsedUp) this.state.used.add(event.id);
    this.sendEvents(isUsedUp ? event.id : 0);
    this.sendAllProgress();
  }

  takeSkill(id: number): void {
    if (!this.offer.includes(id)) refuse('请求无效');
    this.offer = [];
    this.skills.push(id);
    grantBoon(this.run, CAMPAIGN_SKILLS[id - 1]!);
    this.sendSkills();
  }

  sendSkills(): void {
    const rand = Object.fromEntries(this.offer.map((id, i) => [i + 1, id]));
    this.player.push(11803, { choice: this.skills, new: Number(this.offer.length > 0), rand });
  }

  sendCounters(): void {
    const { boss, baoxiang, shijian } = villageProgress(this.player);
    const [bosses, chests, events] = this.chapter.tansuojindu.split(';');
    const time = (Math.floor(clock.wall() / WEEK) + 1) * WEEK;
    this.player.push(11801, { time, bs: `${boss}/${bosses}`, yc: `${shijian}/${events}`, bx: `${baoxiang}/${chests}` });
  }

  /** False while the event can be used again. */
  private apply(event: CampaignEventRow, choice: number): boolean {
    const { run } = this;
    const at = cellOf(event.coordinate);
    const room = ROOMS[event.event];
    if (room) answerRoom(run, routineRoom(at, ...room), event.event === Kind.coinBags ? choice + 1 : 1);
    switch (event.event) {
      case Kind.altar:
        return this.bless(event, choice);
      case Kind.bell:
        dropCoins(run, at);
        run.floor.addPack(at, [this.small(), this.small()]);
        break;
      case CHEST:
        dropCoins(run, at, CHEST_BAGS);
        run.floor.drops.add(at, POTIONS.life, 1);
        break;
      case Kind.seal:
        this.wakeLord();
        this.startPlot(VILLAGE_PLOTS.seal);
        break;
    }
    return true;
  }

  private bless(altar: CampaignEventRow, blessing: number): boolean {
    const uses = altar.canshu.split('|');
    if (!uses[this.state.altarUses]?.split(';').includes(String(blessing))) refuse('请求无效');
    grantBoon(this.run, BLESSINGS[blessing - 1]!);
    return ++this.state.altarUses >= uses.length;
  }

  private wakeLord(): void {
    const { bl, x, y } = VILLAGE_LORD;
    this.run.floor.addPack({ x, y }, [{ row: bossOf(FIRE_CHAPTER), level: this.stage, look: { bl } }]);
  }

  private small(): MonsterPlan {
    return { row: smallMonsterOf(FIRE_CHAPTER, randomInt(1, SMALL_KINDS)), level: this.stage };
  }

  private hasPlayed(first: number): boolean {
    return this.state.played.has(rowsOfPlot(first).at(-1)!.id);
  }

  private startPlot(first: number, delay = PLOT_DELAY): void {
    this.plot = first;
    this.run.after(delay, () => this.plot === first && this.run.send(12392, { type: PlotType.plot, value: first }));
  }

  private sendEvents(usedUp = 0): void {
    const { used, altarUses } = this.state;
    const listed = (isUsed: boolean) =>
      Object.fromEntries(allEvents().flatMap(({ id }) => (used.has(id) === isUsed ? [[id, id]] : [])));
    this.run.send(12393, { id: usedUp, list: listed(false), done: listed(true), jitan_cishu: altarUses });
  }

  private sendAllProgress(): void {
    this.sendCounters();
    this.sendProgress();
  }
}
