import type { DungeonsEventInfo, Settlement } from '@/modes/copyRecords';
import type { Good } from '../Player';
import type { LineUp } from '../roles/lineUp';
import type { Floor } from './map/Floor';
import type { Run } from './Run';
import type { Monster } from './units/Monster';

/**
 * A mode is a set of rules on the one simulation. Its handler file checks and takes the entry cost, then starts a run:
 *
 *     on(Cmd.req12381, ({ player }, { id }) => {
 *       checkEntry(player);
 *       pay(player, COST);
 *       startRun(player, {
 *         code: 2, stage: id, floors: 2,
 *         plan: (index) => ({ map: 3001 + index }),
 *         floorBuilt: (_, floor) => floor.addPack(floor.alongWay(0.5), [{ row: 101, level: 12 }]),
 *         ended: (_, { get }) => get && markCleared(player, id),
 *       });
 *     });
 *
 * What adds to the runs of other modes (event rooms, altars, tasks) passes the same hooks to `extendRuns` at the top level
 * of its handler file. `modes/dungeon.ts` is a whole example.
 */
export interface Mode extends RunHooks {
  /** The line-up window's mode code, and the mode's own row id. */
  readonly code: number;
  readonly stage: number;
  /** How many floors lie behind each other; the last one's portal ends the run. */
  readonly floors: number;
  /** Which stored line-up fights; 0 by default. */
  readonly playing?: number;
  /** Who fights on a floor, where each has a party of its own. */
  team?(index: number): Team;
  /** None by default; `Infinity` for free ones. */
  readonly revives?: number;
  /** The run isn't lost however long the player stays away. */
  readonly neverExpires?: boolean;
  readonly allowsCapture?: boolean;
  /** Who gives up alive keeps the loot, also without a holy stone. */
  readonly sparesLoot?: boolean;
  /** Multiplies experience, coins and finds. */
  readonly multiplier?: number;
  /** The message that carries the floor's events; 12312 by default. */
  readonly floorMessage?: 12312 | 12437 | 12458;
  /** Successive floors need different maps: the client ignores a move to the map that it is on. */
  plan(index: number): FloorPlan;
  /** The portal of a won run doesn't lead out yet: something is still to be told. */
  readonly holdsEnd?: boolean;
  /** Takes the request for the next floor in place of `run.goTo(index + 1)`; the party is alive and not fighting. */
  portal?(run: Run, portid: number): void;
  /** The settled run is left behind, and the player is back in the city. */
  closed?(run: Run): void;
  /** Reports the end in place of message 12317. */
  report?(run: Run, settlement: Settlement): void;
}

export interface Team extends LineUp {
  /** What its characters wear in place of the player's equipment. */
  equipment: readonly Good[];
  /** The plan of the home whose furniture strengthens them. */
  plan: number;
}

export interface FloorPlan {
  map: number;
  /** Milliseconds until the black mist begins to hurt; no mist without it. */
  mist?: number;
  /** Members of the floor's record that differ from the usual ones. */
  record?: Partial<DungeonsEventInfo>;
}

export interface RunHooks {
  /** Before the first floor is built. */
  started?(run: Run): void;
  /** Places monsters and events. Nothing is sent yet. */
  floorBuilt?(run: Run, floor: Floor): void;
  /** The client has been shown the floor, also after a reload or reconnect: time for the mode's own state. */
  shown?(run: Run): void;
  /** A pause has ended. */
  resumed?(run: Run): void;
  /** Each step in which the world runs. */
  stepped?(run: Run, ms: number): void;
  /** A monster was killed or captured. */
  killed?(run: Run, monster: Monster): void;
  fightWon?(run: Run): void;
  died?(run: Run): void;
  /** Once, before the settlement is sent; it may add to the record and to the loot. */
  ended?(run: Run, settlement: Settlement): void;
}

export const extensions: RunHooks[] = [];

/** Hooks for the runs of every mode; they come after the mode's own, and tell modes apart by `run.mode.code`. */
export function extendRuns(hooks: RunHooks): void {
  extensions.push(hooks);
}
