import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { row } from '../../kit';
import { type Cell, distance } from '../map/cells';
import type { WalkGrid } from '../map/WalkGrid';
import type { Run } from '../Run';
import { addLoot } from './adventureBag';

/** `isShow` of message 1515. */
const Shown = { gone: 0, lying: 1, picked: 2 } as const;
/** The cells that a drop takes with its icon and its name. */
const PLATE = { width: 24, height: 10 };
/** Places around the first drop of a heap, the nearest first; none covers another. */
const HEAP = Array.from({ length: 35 }, (_, i) => ({
  x: ((i % 5) - 2) * PLATE.width,
  y: (Math.floor(i / 5) - 3) * PLATE.height,
})).sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));
/** When the heap is full: how far a drop may fly, and how many free cells it needs on every side. */
const FURTHEST = 85;
const ROOM = 4;
const REACH = 16;
/** Nothing drops within so many cells of the way out: its picture would hide it, or its question come between. */
const DOORSTEP = 40;
/** The most that the client is told to show of a stack. */
const PILE = 5;
/** Between two messages of coins, and between two items that are picked up: their numbers rise from the same place. */
const SPACING = 250;
/** A drop flies for a second and is seen for a moment before it can be picked up. */
const LANDING = 1600;

interface Drop extends Cell {
  id: number;
  entry: number;
  num: number;
  from: Cell;
  /** On the run's clock. */
  landsAt: number;
}

/** What lies on the ground of a floor. The leader picks it up by walking near. */
export class Drops {
  lying: readonly Drop[] = [];
  private readonly taken: Drop[] = [];
  /** On the run's clock: when the next coins are shown, and the next item is picked up. */
  private coinsAt = 0;
  private pickAt = 0;
  private places?: readonly Cell[];

  constructor(
    private readonly run: Run,
    private readonly grid: WalkGrid,
  ) {}

  /** Throws an item from a cell. Coins never lie about: they go to the run's purse. It lies for `ms`, if given. */
  add({ x, y }: Cell, entry: number, num: number, ms = 0): void {
    const { run } = this;
    const from = { x, y };
    const cell = this.placeNear(from);
    const drop = { ...cell, id: run.player.server.nextId(), entry, num, from, landsAt: run.now + LANDING };
    if (entry === GameIds.ITEM_COIN_FN) {
      run.gold += num;
      this.coinsAt = Math.max(run.now, this.coinsAt + SPACING);
      if (this.coinsAt > run.now) run.after(this.coinsAt - run.now, () => this.send(drop, Shown.lying, true));
      else this.send(drop, Shown.lying, true);
      return;
    }
    this.lying = [...this.lying, drop];
    this.send(drop, Shown.lying, true);
    if (ms) run.after(ms, () => this.lying.includes(drop) && this.take(drop, Shown.gone));
  }

  pickNear(leader: Cell): void {
    const { now } = this.run;
    const near = this.lying.find((drop) => now >= drop.landsAt && distance(drop, leader) <= REACH);
    if (!near || now < this.pickAt) return;
    this.pickAt = now + SPACING;
    this.pick(near);
  }

  pickAll(): void {
    for (const drop of this.lying) this.pick(drop);
  }

  show(): void {
    for (const drop of this.taken) this.send(drop, Shown.gone, false);
    for (const drop of this.lying) this.send({ ...drop, from: drop }, Shown.lying, true);
  }

  private placeNear(from: Cell): Cell {
    const { events, exit, monsters, start } = this.run.floor;
    const things = [...Object.values(events), ...monsters.filter(({ stands }) => stands)];
    // Not the event that the drop comes from, whose place becomes free.
    const others = things.filter((thing) => distance(thing, from) > 0);
    const isInView = (place: Cell) => distance(place, exit) > DOORSTEP && roomBeside(others, place) === 1;
    const centre = this.grid.openNear(from);
    const heaped = HEAP.map(({ x, y }) => ({ x: centre.x + x, y: centre.y + y })).find(
      (place) =>
        distance(this.grid.reach(centre, place), place) === 0 && isInView(place) && roomBeside(this.lying, place) === 1,
    );
    if (heaped) return heaped;
    // The heap is full, as beside a boss at the way out. Take the roomiest place further off, where names may touch.
    this.places ??= this.grid.roomyCells(start, ROOM);
    const further = this.places
      .filter(({ x, y }) => (x - centre.x) % 3 === 0 && (y - centre.y) % 2 === 0)
      .filter((place) => distance(place, centre) < FURTHEST && isInView(place))
      .map((place) => ({ place, room: roomBeside(this.lying, place), away: distance(place, centre) }))
      .sort((a, b) => b.room - a.room || a.away - b.away)[0];
    return further?.place ?? centre;
  }

  private pick(drop: Drop): void {
    this.take(drop, Shown.picked);
    addLoot(this.run.player, drop.entry, drop.num);
  }

  private take(drop: Drop, how: number): void {
    this.lying = this.lying.filter((one) => one !== drop);
    this.taken.push(drop);
    this.send(drop, how, true);
  }

  private send({ id, entry, num, x, y, from }: Drop, isShow: number, isThrown: boolean): void {
    const quality = Number(row('mBaseGoods', entry).quality);
    const origin = { make_x: from.x, make_y: from.y, is_drop: Number(isThrown) };
    this.run.send(Cmd[1515], {
      id,
      goodsid: entry,
      num,
      x,
      y,
      quality,
      isShow,
      disappear: 0,
      is_num: Math.min(num, PILE),
      ...origin,
    });
  }
}

/** 1 where a plate covers none of these; less, the nearer it is to one. */
function roomBeside(things: readonly Cell[], { x, y }: Cell): number {
  const gaps = things.map((one) => Math.max(Math.abs(x - one.x) / PLATE.width, Math.abs(y - one.y) / PLATE.height));
  return Math.min(1, ...gaps);
}
