import { middle, small } from '#content/maps/kit/ground';
import { at } from '#content/maps/kit/noise';
import { nearest, type Shape } from '#content/maps/kit/shapes';
import type { MapSource } from '#content/maps/kit/source';
import { Field, STEP } from './Field';

/** Further off than this nothing is measured. */
export const FAR = 400;
/** Pixels over which a cliff rises, seen from above, and over which a bank falls. */
const CLIFF = 11;
const BANK = 9;
/** Where the second step of the heights begins, from the edge of the floor. */
const TERRACE = 95;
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
  /** Walls on the near side of a place are low, so that they don't hide it. */
  readonly tall: Field;
  /** How high the shadow stands. */
  readonly shadows: Field;

  constructor(
    private readonly source: MapSource,
    private readonly width: number,
    height: number,
  ) {
    const { floor, look, floating } = source;
    this.depth = look.depth ?? 0;
    this.rows = height + look.rise[0] + look.rise[1] + 40;
    const ground = this.measure(floor)!;
    const rocks = this.measure(source.blocks)?.map((value) => -value);
    const plain = ground.map((value, _, __, i) => Math.max(floating ? -FAR : value, rocks?.values[i] ?? -FAR));
    this.road = this.measure(source.paved);
    const verge = (i: number) => (this.road && !source.safe ? this.road.values[i]! - VERGE : FAR);
    this.edge = plain.map((value, x, y, i) => Math.min(verge(i), value + (value > -FAR ? this.drift(x, y) : 0)));
    this.tall = plain
      .map((_, x, y) => {
        const turned = (plain.get(x, y + 50) - plain.get(x, Math.max(0, y - 50))) / 100;
        return 0.16 + 0.84 * soft(0.72 - turned * 0.95);
      })
      .lowest(7)
      .blur(6);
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
    if (water < 0) return -this.depth * soft(-water / BANK);
    if (far <= 0) return 0;
    const [first, second] = this.source.look.rise;
    return tall * (first * soft(far / CLIFF) + second * soft((far - TERRACE) / (CLIFF + 4)));
  }

  /** The height from which the slope at that place rises. */
  footAt(tall: number, far: number, water: number): number {
    if (water < 0) return -this.depth;
    return far > TERRACE - 6 ? this.source.look.rise[0] * tall : 0;
  }

  isSlope(far: number, water: number): boolean {
    return water < 0 ? water < -0.5 && water > 1 - BANK : far > 0.5 && far < CLIFF - 1;
  }

  isBridge(x: number, y: number): boolean {
    return this.span !== null && this.span.get(x, y) < 0 && this.bank!.get(x, y) < 16;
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
