import { randomInt } from '@/engine/random';
import type { DungeonEventSlot } from '@/modes/copyRecords';
import { EventKind } from '@/scene/world/eventKinds';
import type { RunHooks } from '../Mode';
import { type Cell, distance } from '../map/cells';
import type { Floor } from '../map/Floor';
import { DUNGEON } from '../modes/dungeon';
import type { Run } from '../Run';
import { Altar } from './Altar';
import { anyOf } from './gifts';
import { FRAGMENT, PROPHECY_PRICE, Prophecies } from './Prophecies';
import { choiceEvent, Fountain, Room, routineRoom } from './rooms';
import { addChest, addThief } from './treasure';

/** Puts rooms, altars, the prophecy stone and treasure on the floors of the dungeon. */

/** Events lie this many cells off the way to the portal, so that nobody has to pass through one. */
const OFF_THE_WAY = 20;
const WAY_POINTS = 60;
/** Cells that are free around an event, and that lie between it and anything else of interest. */
const ROOM = 6;
const GAP = 28;
/** So many places are tried for one that leaves room for the next event. */
const TRIES = 10;

type Maker = (run: Run, at: Cell) => void;

const event =
  (make: (at: Cell) => DungeonEventSlot): Maker =>
  (run, at) =>
    run.floor.addEvent(make(at));

const altar = (picks: number) => event(({ x, y }) => ({ sj_type: EventKind.blessing, arg_1: picks, x, y }));
const stone = event(({ x, y }) => ({ sj_type: EventKind.prophecy, x, y }));
const choice = event(choiceEvent);
const room = (...types: number[]) =>
  event((at) => {
    const type = anyOf(types);
    return routineRoom(at, type, type === Room.fountain ? randomInt(Fountain.life, Fountain.fate) : 0);
  });

/** By floor; the first ones come first where places are few. */
const FLOORS: readonly (readonly Maker[])[] = [
  [altar(1), stone, addChest, choice, room(Room.bell, Room.egg, Room.coinBags)],
  [
    altar(2),
    room(Room.tomb, Room.demon, Room.fountain),
    addThief,
    choice,
    room(Room.bell, Room.egg, Room.coinBags),
    addChest,
  ],
  [event((at) => routineRoom(at, Room.fountain, Fountain.life)), altar(1), addChest],
];

const altars = new WeakMap<DungeonEventSlot, Altar>();
const prophecies = new WeakMap<Run, Prophecies>();

export function altarAt(slot: DungeonEventSlot): Altar {
  if (!altars.has(slot)) altars.set(slot, new Altar(Number(slot.arg_1) || 1));
  return altars.get(slot)!;
}

export function propheciesOf(run: Run): Prophecies {
  if (!prophecies.has(run)) prophecies.set(run, new Prophecies(run));
  return prophecies.get(run)!;
}

/** By the floor's map; they depend only on its grid. */
const sidePlaces = new Map<number, readonly Cell[]>();

function sidePlacesOf(floor: Floor): readonly Cell[] {
  const key = floor.plan.map;
  if (!sidePlaces.has(key)) {
    const way = Array.from({ length: WAY_POINTS + 1 }, (_, i) => floor.alongWay(i / WAY_POINTS));
    sidePlaces.set(key, awayFrom(floor.grid.roomyCells(floor.start, ROOM), way, OFF_THE_WAY));
  }
  return sidePlaces.get(key)!;
}

const awayFrom = (places: readonly Cell[], others: readonly Cell[], cells: number): Cell[] =>
  places.filter((place) => others.every((other) => distance(place, other) >= cells));

/** A random place, and those left beside it. Tries others when none would be left, as on small floors. */
function takePlace(places: readonly Cell[]): [place: Cell, left: readonly Cell[]] {
  for (let tries = 1; ; tries++) {
    const place = anyOf(places);
    const left = awayFrom(places, [place], GAP);
    if (left.length || tries === TRIES) return [place, left];
  }
}

const hasTomb = ({ events }: Floor): boolean => Object.values(events).some(({ arg_2 }) => arg_2 === Room.tomb);

export const dungeonEvents: RunHooks = {
  floorBuilt(run, floor) {
    if (run.mode.code !== DUNGEON) return;
    let places: readonly Cell[] = awayFrom(sidePlacesOf(floor), [floor.start, floor.exit, ...floor.monsters], GAP);
    for (const make of FLOORS[floor.index] ?? []) {
      if (!places.length) break;
      const [place, left] = takePlace(places);
      make(run, place);
      places = left;
    }
    // Mark the carrier of the little spirit on the maps.
    if (hasTomb(floor)) floor.monsters.find(({ rank }) => rank === 'elite')?.change({ yys_drop: 1 });
  },
  // In every mode, so that the client forgets those of an earlier run.
  shown: (run) => propheciesOf(run).send(),
  killed(run, monster) {
    if (run.mode.code !== DUNGEON) return;
    const { floor } = run;
    const tasks = propheciesOf(run);
    if (monster.isFoe) tasks.advance('threeKills');
    if (floor.monsters.every(({ plan }) => plan.isExtra)) tasks.advance('allKills');
    if (monster.rank !== 'elite') return;
    tasks.advance('elite');
    if (floor.index === 0) floor.drops.add(monster, FRAGMENT, PROPHECY_PRICE);
    // The elite holds the little spirit that the floor's tombstone waits for.
    if (hasTomb(floor)) run.player.set({ xjl_found: 1 });
  },
  fightWon: (run) => propheciesOf(run).advance('twoFights'),
  ended({ player }) {
    if (player.detail.xjl_found) player.set({ xjl_found: 0 });
  },
};
