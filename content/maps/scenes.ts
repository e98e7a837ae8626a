import { layOut, type Plan, type PlanKind } from './kit/plan';

/** The maps of the game. A scene is one picture with its walk grid; several maps of the table `map` may show it. */

/** The music of each theme; a theme is the file of that name in this folder. */
const TUNES = {
  city: 'city',
  meadow: 'valley',
  forest: 'valley',
  cave: 'cave',
  frost: 'frost',
  desert: 'desert',
  dream: 'dream',
  fire: 'fire',
  abyss: 'abyss',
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

/** A map whose file says what lies where. */
function drawn(theme: Theme, columns: number, rows: number, start: Cell, end: Cell): Scene {
  const road = [start, end].map(([x, y]): Cell => [(x + 0.5) * CELL, (y + 0.5) * CELL]);
  return show(theme, { width: columns * CELL, height: rows * CELL, seed: 0, road, paths: [], glades: [] });
}

/** By the id of the first map that shows it. */
export const SCENES = {
  2: drawn('city', 480, 180, [245, 135], [462, 108]),
  1001: drawn('forest', 512, 192, [52, 100], [481, 60]),
  1002: drawn('cave', 512, 192, [47, 112], [455, 84]),
  1003: drawn('frost', 512, 192, [57, 125], [431, 75]),
  1004: drawn('desert', 512, 192, [52, 95], [462, 57]),
  1005: drawn('dream', 480, 192, [52, 102], [410, 62]),
  1006: drawn('fire', 480, 192, [50, 125], [398, 112]),
  2001: drawn('abyss', 512, 192, [45, 100], [412, 102]),
} satisfies Record<number, Scene>;

export type SceneId = keyof typeof SCENES;
