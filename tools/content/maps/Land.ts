import { middle, small } from '#content/maps/kit/ground';
import { at } from '#content/maps/kit/noise';
import { MARGIN } from '#content/maps/kit/plan';
import { box, nearest, type Shape } from '#content/maps/kit/shapes';
import type { MapSource } from '#content/maps/kit/source';
import { Field, STEP } from './Field';

/** Further off than this nothing is measured. */
export const FAR = 400;
/** Pixels over which a cliff rises, seen from above, and over which a bank falls. */
const CLIFF = 11;
const BANK = 9;
/** Where the second step of the heights begins, from the edge of the floor. */
const TERRACE = 95;
/** How far the land falls on the near side of a place. */
export const DROP = 74;
/** Points across half of the thinnest wall between two places. */
const THIN = 6;
/** Points of the smallest hole that stays in a floor, and pixels to the edge where a smaller one was. */
const HOLE = 420;
const FILLED = 40;
/** Pixels between the floor and the margins of the map. */
const INSET = 14;
/** Pixels beside a road that no wall reaches into. */
const VERGE = 60;

type Shapes = NonNullable<MapSource['paved']>;

export const soft = (t: number): number => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));

/** How the land of a map lies: its heights, shores, roads and shadows, from shapes whose edges wander. */
export class Land {
  /** Pixels from the edge of the floor, below 0 on it; from that of the pits and their bridges; and of paved places. */
  readonly edge: Field;
  readonly shore: Field | null;
  readonly road: Field | null;
  /** Rows that there are; the last ones lie below the picture and rise into it. */
  readonly rows: number;
  readonly depth: number;
  /** Pixels from the edge of pits as if there were no bridges, and from that of the bridges. */
  private readonly bank: Field | null;
  private readonly span: Field | null;
  /** The share of their height that walls have: on the near side of a place the land falls instead, and hides nothing. */
  readonly tall: Field;
  /** How high the shadow stands. */
  readonly shadows: Field;

  constructor(
    private readonly source: MapSource,
    private readonly width: number,
    private readonly height: number,
  ) {
    const { floor, look, floating } = source;
    this.depth = look.depth ?? 0;
    this.rows = height + look.rise[0] + look.rise[1] + 40;
    const laid = this.measure(floor)!;
    const ground = source.safe
      ? laid
      : filled(this.within(source.wander ? opened(laid.blur(9).blur(9), THIN).blur(5) : opened(laid, THIN)));
    const rocks = this.measure(source.blocks)?.map((value) => -value);
    const plain = ground.map((value, _, __, i) => Math.max(floating ? -FAR : value, rocks?.values[i] ?? -FAR));
    this.road = this.measure(source.paved);
    const verge = (i: number) => (this.road && !source.safe ? this.road.values[i]! - VERGE : FAR);
    const edge = plain.map((value, x, y, i) => Math.min(verge(i), value + (value > -FAR ? this.drift(x, y) : 0)));
    this.edge = source.safe || floating ? edge : openPlaces(filled(opened(edge, THIN / 2)));
    this.tall = this.heights(plain);
    this.span = this.measure(source.bridges);
    const water = this.measure(source.pits)?.map((value, x, y) => value + this.drift(x + 400, y) * 0.6) ?? null;
    const below = floating ? ground.map((value, x, y, i) => Math.max(-verge(i), -value - this.drift(x, y))) : null;
    this.bank = water && below ? water.map((value, _, __, i) => Math.min(value, below.values[i]!)) : (water ?? below);
    const { bank, span } = this;
    this.shore = bank && span ? bank.map((value, _, __, i) => Math.max(value, -span.values[i]!)) : bank;
    this.shadows = castShadows(
      this.edge.map((far, _, __, i) => this.levelAt(this.tall.values[i]!, far, this.shore?.values[i] ?? FAR)),
    );
  }

  /** The level of a point; `tall` is the share of their height that walls have there. */
  levelAt(tall: number, far: number, water: number): number {
    if (water < 0) return Math.min(0, this.levelAt(tall, far, FAR)) - this.depth * soft(-water / BANK);
    if (far <= 0) return 0;
    const [first, second] = this.source.look.rise;
    if (tall < 0) return tall * DROP * soft(far / CLIFF);
    return tall * (first * soft(far / CLIFF) + second * soft((far - TERRACE) / (CLIFF + 4)));
  }

  /** The height from which the slope at that place rises. */
  footAt(tall: number, far: number, water: number): number {
    if (water < 0) return -this.depth;
    if (tall < 0) return tall * DROP;
    return far > TERRACE - 6 ? this.source.look.rise[0] * tall : 0;
  }

  isSlope(far: number, water: number): boolean {
    return water < 0 ? water < -0.5 && water > 1 - BANK : far > 0.5 && far < CLIFF - 1;
  }

  isBridge(x: number, y: number): boolean {
    return this.span !== null && this.span.get(x, y) < 0 && this.bank!.get(x, y) < 16;
  }

  private heights(plain: Field): Field {
    const near = plain
      .map((_, x, y) => {
        const turned = (plain.get(x, y + 50) - plain.get(x, Math.max(0, y - 50))) / 100;
        if (this.source.safe) return 0.16 + 0.84 * soft(0.72 - turned * 0.95);
        return soft(1.3 - turned * 2.6) - soft(turned * 2.6 - 1.1);
      })
      .lowest(7)
      .blur(6);
    // Away from the edge one height passes gently into the other.
    const wide = near.blur(30);
    return near.map((value, _, __, i) => value + (wide.values[i]! - value) * soft((plain.values[i]! - 12) / 70));
  }

  /** Ends the floor where the screen's controls would cover a character. */
  private within(floor: Field): Field {
    const { side, top, bottom } = MARGIN;
    const [w, h] = [this.width - 2 * side, this.height - top - bottom];
    const room = box(side + INSET, top + INSET, w - 2 * INSET, h - 2 * INSET, 140);
    return floor.map((value, x, y) => Math.max(value, room.distance(x, y)));
  }

  private measure(shapes: Shapes | undefined): Field | null {
    const all = (shapes ?? []).flat() as Shape[];
    return all.length ? new Field(this.width, this.rows, (x, y) => nearest(all, x, y, FAR)) : null;
  }

  /** By how much edges wander off at that place. */
  private drift(x: number, y: number): number {
    const { wander, seed } = this.source;
    return (at(middle(), x + seed * 131, y) - 0.5) * 2 * wander + (at(small(), x, y) - 0.5) * wander * 0.5;
  }
}

/** The floor without the thin walls within it, which one would hardly see. */
function opened(floor: Field, half: number): Field {
  const wide = floor
    .lowest(half)
    .map((value) => -value)
    .lowest(half);
  return floor.map((value, _, __, i) => Math.min(value, -wide.values[i]!));
}

/** The floor without the small holes in it. */
function filled(floor: Field): Field {
  const { columns, values } = floor;
  const holes = new Set<number>();
  const seen = new Uint8Array(values.length);
  for (let first = 0; first < values.length; first++) {
    if (seen[first] || values[first]! <= 0) continue;
    const hole = [first];
    seen[first] = 1;
    for (const i of hole) {
      for (const next of [i - 1, i + 1, i - columns, i + columns]) {
        if (seen[next] !== 0 || values[next]! <= 0) continue;
        seen[next] = 1;
        hole.push(next);
      }
    }
    if (hole.length < HOLE) for (const i of hole) holes.add(i);
  }
  return floor.map((value, _, __, i) => (holes.has(i) ? -FILLED : value));
}

/** The floor without the traces of edges that have wandered into it where no wall is near. */
function openPlaces(floor: Field): Field {
  const walls = floor
    .map((value) => Number(value <= 0) - 1)
    .lowest(4)
    .blur(3);
  return floor.map((value, _, __, i) => (value > 0 ? value : Math.min(value, -FILLED * (1 + walls.values[i]!))));
}

/** How high the shadow stands at each place; the light comes from the upper left. */
function castShadows(levels: Field): Field {
  return levels.map((_, x, y, i, shadows) => {
    if (x === 0 || y === 0) return -FAR;
    const [left, upper] = [i - 1, i - 1 - levels.columns];
    const behind =
      (Math.max(shadows[left]!, levels.values[left]!) + Math.max(shadows[upper]!, levels.values[upper]!)) / 2;
    return behind - STEP * 1.35;
  });
}
