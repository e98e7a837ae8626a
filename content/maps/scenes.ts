import { layOut, type Plan, type PlanKind } from './kit/plan';
import { SEAT, VALLEY } from './kit/surveyed';

/** The maps of the game. A scene is one picture with its walk grid; several maps of the table `map` may show it. */

/** The music of each theme; a theme is the file of that name in this folder. */
const TUNES = {
  city: 'city',
  meadow: 'valley',
  foggyValley: 'valley',
  mist: 'valley',
  cloister: 'abyss',
  mine: 'cave',
  lakebed: 'dream',
  boneyard: 'desert',
  thunderTower: 'abyss',
  glowcaps: 'valley',
  lava: 'fire',
  moonfrost: 'frost',
  sanctum: 'dream',
  abyss: 'abyss',
  dream: 'dream',
  burningVillage: 'fire',
  crimsonCourt: 'abyss',
  fateBoard: 'dream',
  mistyIsle: 'desert',
  ruinedRealm: 'desert',
  swordField: 'abyss',
  darkShore: 'abyss',
  lotusPond: 'dream',
} as const;

export type Theme = keyof typeof TUNES;
type Cell = readonly [x: number, y: number];

export interface Scene {
  theme: Theme;
  tune: (typeof TUNES)[Theme];
  /** The size, and the places where one arrives and where the map ends, in cells of 8 pixels. */
  columns: number;
  rows: number;
  start: Cell;
  end: Cell;
  plan: Plan;
}

const CELL = 8;
const cellOf = ([x, y]: Cell): Cell => [Math.floor(x / CELL), Math.floor(y / CELL)];

function show(theme: Theme, plan: Plan): Scene {
  const [start, end] = [cellOf(plan.road[0]!), cellOf(plan.road.at(-1)!)];
  return { theme, tune: TUNES[theme], columns: plan.width / CELL, rows: plan.height / CELL, start, end, plan };
}

/** A map to fight on: how it looks, a number that decides its ways, and their kind. */
export const fight = (theme: Theme, seed: number, kind: PlanKind = 'trail'): Scene => show(theme, layOut(kind, seed));

/** Its file says what lies where. */
const CITY: Plan = {
  ...{ width: 3840, height: 1440, seed: 0, paths: [], glades: [] },
  road: [
    [1964, 1084],
    [3700, 868],
  ],
};

/** By the id of the first map that shows it. */
export const SCENES = {
  2: show('city', CITY),

  1001: fight('mist', 1),
  1101: fight('mist', 21, 'fork'),
  2001: fight('mist', 45, 'arena'),
  1002: fight('mine', 5),
  1102: fight('mine', 25),
  2002: fight('mine', 44, 'arena'),
  1003: fight('cloister', 4, 'fork'),
  1103: fight('cloister', 30),
  2003: fight('cloister', 46, 'arena'),
  1004: fight('lakebed', 5, 'fork'),
  1104: fight('lakebed', 25),
  2004: fight('lakebed', 44, 'arena'),
  1005: fight('thunderTower', 8),
  1105: fight('thunderTower', 27),
  2005: fight('thunderTower', 47, 'arena'),
  1006: fight('boneyard', 5),
  1106: fight('boneyard', 25, 'fork'),
  2006: fight('boneyard', 51, 'arena'),
  1007: fight('glowcaps', 7),
  1107: fight('glowcaps', 27, 'fork'),
  2007: fight('glowcaps', 47, 'arena'),
  1008: fight('lava', 15, 'fork'),
  1108: fight('lava', 60),
  2008: fight('lava', 48, 'arena'),
  1009: fight('moonfrost', 13),
  1109: fight('moonfrost', 30),
  2009: fight('moonfrost', 49, 'arena'),
  1010: fight('sanctum', 57),
  1110: fight('sanctum', 37, 'fork'),
  2010: fight('sanctum', 53, 'arena'),

  3001: fight('abyss', 3),
  3002: fight('abyss', 2, 'arena'),
  4001: fight('dream', 5),
  6002: show('burningVillage', SEAT),
  7001: fight('darkShore', 13, 'arena'),
  7002: fight('fateBoard', 1, 'arena'),
  7003: fight('mistyIsle', 3),
  7004: fight('ruinedRealm', 6),
  7005: fight('swordField', 1, 'arena'),
  7011: fight('crimsonCourt', 1, 'arena'),
  7012: fight('lotusPond', 14, 'arena'),
  7006: fight('boneyard', 17, 'arena'),
  7013: fight('mistyIsle', 24, 'arena'),
  7014: fight('ruinedRealm', 24, 'arena'),
  7023: fight('mistyIsle', 13, 'fork'),
  7024: fight('ruinedRealm', 14, 'fork'),
  9012: show('foggyValley', VALLEY),
  9013: show('lava', SEAT),
} satisfies Record<number, Scene>;

export type SceneId = keyof typeof SCENES;

/** Chapters that can't be entered yet have no maps of their own. */
const AHEAD: Readonly<Record<number, SceneId>> = { 11: 7002, 12: 9013 };

/** What a map of the dungeon shows. */
export const sceneOfFloor = (map: number, chapter: number): SceneId => AHEAD[chapter] ?? (map as SceneId);
