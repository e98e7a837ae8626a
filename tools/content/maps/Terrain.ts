import { channels } from '#content/art/moods';
import { type Ground, type Spot, small } from '#content/maps/kit/ground';
import { at } from '#content/maps/kit/noise';
import type { Look, MapSource } from '#content/maps/kit/source';
import { STEP } from './Field';
import { FAR, Land, soft } from './Land';

/** What one sees at a pixel. */
export const Seen = { FLOOR: 0, TOP: 1, FACE: 2, PIT: 3, PAVED: 4 } as const;

/** Up to so many pixels between two points of the land are a gentle slope, more are a cliff. */
const GENTLE = 3;

/** The bare land as it looks from above at a slant: what is higher stands further up in the picture. */
export class Terrain {
  /** RGBA. */
  readonly pixels: Uint8ClampedArray;
  readonly seen: Uint8Array;
  private readonly spot: Spot = { x: 0, y: 0, edge: 0, r: 0, g: 0, b: 0 };
  private readonly shadow: readonly number[];
  private readonly look: Look;
  private readonly land: Land;
  /** For each column, where the last point came to lie, and where its cliff began. */
  private readonly last: Float32Array;
  private readonly rim: Float32Array;

  constructor(
    private readonly source: MapSource,
    readonly width: number,
    readonly height: number,
  ) {
    this.look = source.look;
    this.land = new Land(source, width, height);
    this.pixels = new Uint8ClampedArray(width * height * 4);
    this.seen = new Uint8Array(width * height);
    this.shadow = channels(this.look.shadow).map((value) => value / 255);
    this.last = new Float32Array(width).fill(Number.NaN);
    this.rim = new Float32Array(width);
    // From the far end to the near one, which hides what lies behind. What lies deep begins beyond the far end.
    for (let row = -this.land.depth; row < this.land.rows - STEP; row++) {
      for (let x = 0; x < width; x++) this.paintPoint(x, row);
    }
    this.drawLines();
  }

  private paintPoint(x: number, row: number): void {
    const { land, last, rim, width } = this;
    const y = Math.max(0, row);
    const far = land.edge.get(x, y);
    const water = land.shore ? land.shore.get(x, y) : FAR;
    const level = land.levelAt(x, y, far, water);
    const place = row - level;
    const from = Number.isNaN(last[x]!) ? place - 1 : last[x]!;
    last[x] = place;
    const steep = land.isSlope(far, water);
    if (!steep && place - from <= GENTLE) rim[x] = place;
    const end = Math.min(this.height - 1, Math.round(place));
    if (end < 0) return;
    const begin = Math.max(0, Math.min(end, Math.round(from) + 1));
    if (steep || place - from > GENTLE) {
      const foot = land.footAt(x, y, far, water);
      for (let at = begin; at <= end; at++) {
        this.color(this.look.face, x, at - rim[x]!, row - at - foot);
        this.put(at * width + x, Seen.FACE, 0);
      }
      return;
    }
    this.paintGround(x, row, y, far, water, level, end * width + x);
    for (let at = begin; at < end; at++) this.repeat(end * width + x, at * width + x);
  }

  private paintGround(x: number, row: number, y: number, far: number, water: number, level: number, i: number): void {
    const { look, land } = this;
    const shadow = land.shadowAt(x, y, level);
    if (water < -5 && look.pit) {
      this.color(look.pit, x, row, -water);
      this.put(i, Seen.PIT, shadow * look.dark * 0.7);
    } else if (far > 0 && water >= 0) {
      this.color(look.top, x, row, far);
      const gone = look.fade ? soft((far - 30) / look.fade) : 0;
      this.put(i, Seen.TOP, Math.min(1, shadow * look.dark + gone));
    } else {
      const frayed = (at(small(), x, y) - 0.5) * this.source.wander * 0.9;
      const road = land.road ? land.road.get(x, y) + frayed : FAR;
      const paved = land.isBridge(x, y) ? look.bridge : road < 0 ? look.paved : undefined;
      this.color(paved ?? look.floor, x, row, paved ? -road : -far);
      // Where the ground meets a wall it is darker.
      const corner = far > -26 ? (1 + far / 26) * 0.5 : 0;
      this.put(i, paved ? Seen.PAVED : Seen.FLOOR, Math.max(shadow, corner) * look.dark);
    }
  }

  private color(ground: Ground, x: number, y: number, edge: number): void {
    const { spot } = this;
    spot.x = x;
    spot.y = y;
    spot.edge = edge;
    ground(spot);
  }

  private put(i: number, kind: number, dark: number): void {
    const { pixels, spot, shadow } = this;
    const light = 1 - dark;
    pixels[i * 4] = spot.r * (light + shadow[0]! * dark);
    pixels[i * 4 + 1] = spot.g * (light + shadow[1]! * dark);
    pixels[i * 4 + 2] = spot.b * (light + shadow[2]! * dark);
    pixels[i * 4 + 3] = 255;
    this.seen[i] = kind;
  }

  private repeat(from: number, to: number): void {
    this.pixels.copyWithin(to * 4, from * 4, from * 4 + 4);
    this.seen[to] = this.seen[from]!;
  }

  /** Ink where one level meets another. */
  private drawLines(): void {
    const { width, height, pixels, seen } = this;
    const ink = channels(this.look.ink);
    const level = (i: number): number => (seen[i] === Seen.PAVED ? Seen.FLOOR : seen[i]!);
    const marks = new Uint8Array(width * height);
    for (let y = 1; y < height - 1; y++) {
      for (let x = 1; x < width - 1; x++) {
        const i = y * width + x;
        if (level(i) === level(i + 1) && level(i) === level(i + width)) continue;
        marks[i] = 2;
        for (const near of [i - 1, i + 1, i - width, i + width]) if (marks[near] === 0) marks[near] = 1;
      }
    }
    for (let i = 0; i < marks.length; i++) {
      if (!marks[i]) continue;
      const by = marks[i] === 2 ? 0.85 : 0.45;
      for (let c = 0; c < 3; c++) pixels[i * 4 + c] = pixels[i * 4 + c]! * (1 - by) + ink[c]! * by;
    }
  }
}
