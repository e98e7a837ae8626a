import { SCENES, type SceneId } from '#content/maps/scenes';
import { Cmd } from '@/core/net/messages';
import type { DungeonEventSlot } from '@/modes/copyRecords';
import { row } from '../../kit';
import { Drops } from '../loot/Drops';
import type { FloorPlan } from '../Mode';
import type { Run } from '../Run';
import { Monster, type MonsterPlan } from '../units/Monster';
import { around, type Cell, distance } from './cells';
import { Mist } from './Mist';
import { WalkGrid } from './WalkGrid';

const PORTAL = 0;
/** The value of `door` from which the client takes a floor for the last one. */
const LAST_DOOR = 2;
const PACK_RADIUS = 14;
/** Cells between two places of interest: more than an event or a pack reaches. */
const GAP = 44;
/** Cells within which a pack notices the party, and within which monsters move at all. */
const SIGHT = 42;
const VIEW = 140;
/** A chaser stops this far from the leader. */
const STRIKING_DISTANCE = 18;

/** One map of a run, with its monsters, events and drops. */
export class Floor {
  readonly grid: WalkGrid;
  readonly start: Cell;
  readonly exit: Cell;
  readonly drops: Drops;
  readonly mist: Mist;
  /** Those alive. */
  monsters: readonly Monster[] = [];
  /** By slot key. After changing one, call `sendEvents`. */
  readonly events: Record<number, DungeonEventSlot> = {};
  isPortalOpen = false;
  isBossBeaten = false;
  private readonly done: Record<number, DungeonEventSlot> = {};
  /** Ids of the units that have left, for a client that may have missed it. */
  private readonly gone: number[] = [];
  private nextSlot = 0;

  constructor(
    private readonly run: Run,
    readonly index: number,
    readonly plan: FloorPlan,
  ) {
    const scene = row('mBaseMaps', plan.map).sceneid as SceneId;
    const [start, exit] = [SCENES[scene].start, SCENES[scene].end].map(([x, y]): Cell => ({ x, y }));
    this.start = start!;
    this.exit = exit!;
    this.grid = WalkGrid.of(scene);
    this.drops = new Drops(run, this.grid);
    this.mist = new Mist(run, plan.mist ?? 0);
  }

  get isLast(): boolean {
    return this.index >= this.run.mode.floors - 1;
  }

  /** A roomy place on the way from the start (0) to the exit (1). */
  alongWay(share: number): Cell {
    return this.grid.alongWay(this.start, this.exit, share);
  }

  /** A random roomy place away from everything placed so far; null when none is left. */
  openPlace(): Cell | null {
    const homes = this.monsters.map(({ home }) => home);
    return this.grid.openPlace([this.start, this.exit, ...homes, ...Object.values(this.events)], GAP);
  }

  /** Monsters that fight together; the first stands in the middle. */
  addPack(centre: Cell, plans: readonly MonsterPlan[]): readonly Monster[] {
    const pack: Monster[] = [];
    plans.forEach((plan, i) => {
      const home =
        i === 0 ? centre : this.grid.reach(centre, around(centre, PACK_RADIUS, i / (plans.length - 1) + 0.1));
      pack.push(new Monster(this.run, plan, home, pack));
    });
    for (const monster of pack) this.add(monster);
    return pack;
  }

  add(monster: Monster): void {
    this.monsters = [...this.monsters, monster];
    monster.appear();
  }

  /** Answers the event's slot key. */
  addEvent(event: DungeonEventSlot): number {
    this.events[this.nextSlot] = event;
    this.sendEvents();
    return this.nextSlot++;
  }

  /** The client looks for the portal in the first slot: add it before other events. */
  addPortal({ x, y }: Cell = this.exit): void {
    this.addEvent({ sj_type: PORTAL, arg_1: 0, arg_2: 0, arg_3: 0, arg_4: 0, x, y });
  }

  /** The client plays the event's end and marks it on its maps. */
  finishEvent(slot: number): void {
    const event = this.events[slot];
    if (!event) return;
    this.done[slot] = event;
    delete this.events[slot];
    this.run.send(Cmd[12326], { arg1: slot });
    this.sendEvents();
  }

  sendEvents(): void {
    this.run.send(this.run.mode.floorMessage ?? 12312, {
      door: this.isLast ? LAST_DOOR : Math.min(this.index, LAST_DOOR - 1),
      door_status: Number(this.isPortalOpen),
      boss: Number(this.isBossBeaten),
      sjInfo: this.events,
      done: this.done,
      ...this.plan.record,
    });
  }

  /** Takes a monster out of the world; its figure stays for `ms`. */
  remove(monster: Monster, ms = 0): void {
    this.monsters = this.monsters.filter((one) => one !== monster);
    this.run.after(ms, () => this.vanish(monster.id));
  }

  /** `pick` takes the unit's icon off the client's maps too. */
  vanish(id: number): void {
    this.gone.push(id);
    this.run.send(Cmd[1502], { id, pick: 1 });
  }

  /** Moves the monsters in view; answers one that has caught up with the prey. */
  roam(leader: Cell, isPrey: boolean): Monster | null {
    let catcher: Monster | null = null;
    for (const monster of this.monsters) {
      const away = distance(monster, leader);
      if (away > VIEW) continue;
      const hunts = isPrey && monster.isHostile && monster.pack.some(({ home }) => distance(home, leader) < SIGHT);
      monster.roam(hunts ? this.placeBeside(leader, monster) : null);
      if (hunts && !monster.isHarmless && away <= monster.range) catcher = monster;
    }
    return catcher;
  }

  /** Where a monster stands to strike: on its pack's side of the leader, in a fan with its fellows. */
  placeBeside(leader: Cell, monster: Monster): Cell {
    const { pack } = monster;
    const { home } = pack[0]!;
    const rank = pack.indexOf(monster);
    const fan = Math.ceil(rank / 2) * (rank % 2 ? 0.15 : -0.15);
    const side = Math.atan2(home.y - leader.y, home.x - leader.x) / (2 * Math.PI);
    return this.grid.reach(leader, around(leader, STRIKING_DISTANCE, side + fan));
  }

  show(): void {
    for (const id of this.gone) this.run.send(Cmd[1502], { id, pick: 1 });
    for (const monster of this.monsters) monster.appear();
    this.drops.show();
    this.sendEvents();
    this.mist.send();
  }
}
