import { channels } from '#content/art/moods';
import { small } from '#content/maps/kit/ground';
import { at } from '#content/maps/kit/noise';
import type { Look, MapSource } from '#content/maps/kit/source';
import { STEP } from './Field';
import { DROP, FAR, Land, soft } from './Land';

/** What one sees at a pixel. */
export const Seen = { FLOOR: 0, TOP: 1, FACE: 2, PIT: 3, PAVED: 4 } as const;

/** Up to so many pixels between two points of the land are a gentle slope, more are a cliff. */
const GENTLE = 3.6;
/** Shadows on the ground are lighter than elsewhere, so that it stands out against the walls. */
const LIGHT = 0.75;
/** Within so many pixels of a wall the ground is darker. */
const CORNER = 26;
const OPAQUE = 0xff000000;

/** The bare land as it looks from above at a slant: what is higher stands further up in the picture. */
export class Terrain {
  /** RGBA. */
  readonly pixels: Uint8ClampedArray;
  readonly seen: Uint8Array;
  readonly land: Land;
  private readonly colors: Uint32Array;
  private readonly shadow: readonly number[];
  private readonly look: Look;

  constructor(
    private readonly source: MapSource,
    readonly width: number,
    readonly height: number,
  ) {
    this.look = source.look;
    this.land = new Land(source, width, height);
    this.colors = new Uint32Array(width * height);
    this.pixels = new Uint8ClampedArray(this.colors.buffer);
    this.seen = new Uint8Array(width * height);
    this.shadow = channels(this.look.shadow).map((value) => value / 255);
    this.paint();
    this.drawLines();
  }

  /** From the far end to the near one, which hides what lies behind. What lies deep begins beyond the far end. */
  private paint(): void {
    const { land, look, width, height, colors, seen } = this;
    const { wander } = this.source;
    const line = () => new Float32Array(Math.ceil(width / STEP) * STEP);
    const [edges, shores, roads, heights, shadows] = [line(), line().fill(FAR), line().fill(FAR), line(), line()];
    /** For each column, where the last point came to lie, and where its cliff began. */
    const last = new Float32Array(width).fill(Number.NaN);
    const rim = new Float32Array(width);
    for (let row = -land.depth - DROP; row < land.rows - STEP; row++) {
      const y = Math.max(0, row);
      land.edge.read(y, edges);
      land.shore?.read(y, shores);
      land.road?.read(y, roads);
      land.tall.read(y, heights);
      land.shadows.read(y, shadows);
      for (let x = 0; x < width; x++) {
        const far = edges[x]!;
        const water = shores[x]!;
        const level = far <= 0 && water >= 0 ? 0 : land.levelAt(heights[x]!, far, water);
        const place = row - level;
        const from = last[x]! === last[x] ? last[x]! : place - 1;
        last[x] = place;
        const isFace = land.isSlope(far, water) || (place - from > GENTLE && !(water < -8 && look.pit));
        if (!isFace) rim[x] = place;
        const end = Math.min(height - 1, Math.round(place));
        if (end < 0) continue;
        const begin = Math.max(0, Math.min(end, Math.round(from) + 1));
        if (isFace) {
          const foot = land.footAt(heights[x]!, far, water);
          for (let at = begin; at <= end; at++) {
            const color = look.face(x, at - rim[x]!, row - at - foot);
            // Into the depth the light fades.
            const depth = far > 0 && water >= 0 && at > row ? (at - row) / DROP : 0;
            colors[at * width + x] = (depth ? this.shade(color, depth * 0.8 * look.dark) : color) | OPAQUE;
            seen[at * width + x] = Seen.FACE;
          }
          continue;
        }
        const i = end * width + x;
        const dark = soft((shadows[x]! - level) / 14);
        // Most of a map is plain ground in the light.
        if (dark === 0 && water >= 0 && far <= -CORNER && roads[x]! > wander) {
          colors[i] = look.floor(x, row, -far) | OPAQUE;
          seen[i] = Seen.FLOOR;
        } else if (dark === 0 && water >= 0 && far > 0 && level >= 0 && !look.fade) {
          colors[i] = look.top(x, row, far) | OPAQUE;
          seen[i] = Seen.TOP;
        } else {
          this.paintGround(x, row, y, far, water, roads[x]!, dark, i, level);
        }
        for (let at = begin; at < end; at++) {
          colors[at * width + x] = colors[i]!;
          seen[at * width + x] = seen[i]!;
        }
      }
    }
  }

  private paintGround(
    x: number,
    row: number,
    y: number,
    far: number,
    water: number,
    way: number,
    shadow: number,
    i: number,
    level: number,
  ): void {
    const { look, land } = this;
    if (water < -5 && look.pit) {
      this.put(i, Seen.PIT, look.pit(x, row, -water), shadow * look.dark * 0.7);
    } else if (far > 0 && water >= 0) {
      const gone = look.fade ? soft((far - 30) / look.fade) : 0;
      const low = level < 0 ? (-level / DROP) * (look.fade ? 1 : 0.5 * look.dark) : 0;
      this.put(i, Seen.TOP, look.top(x, row, far), Math.min(1, Math.max(low, shadow * look.dark) + gone));
    } else {
      const road = way < FAR ? way + (at(small(), x, y) - 0.5) * this.source.wander * 0.9 : way;
      const paved = land.isBridge(x, y) ? look.bridge : road < 0 ? look.paved : undefined;
      const color = paved ? paved(x, row, -road) : look.floor(x, row, -far);
      // Where the ground meets a wall it is darker.
      const corner = far > -CORNER ? (1 + far / CORNER) * 0.5 : 0;
      this.put(i, paved ? Seen.PAVED : Seen.FLOOR, color, Math.max(shadow, corner) * look.dark * LIGHT);
    }
  }

  private put(i: number, kind: number, color: number, dark: number): void {
    this.colors[i] = this.shade(color, dark) | OPAQUE;
    this.seen[i] = kind;
  }

  /** A color as it is in the shadow; `dark` runs to 1. */
  private shade(color: number, dark: number): number {
    const { shadow } = this;
    const light = 1 - dark;
    const r = (color & 255) * (light + shadow[0]! * dark);
    const g = ((color >> 8) & 255) * (light + shadow[1]! * dark);
    const b = ((color >> 16) & 255) * (light + shadow[2]! * dark);
    return r | (g << 8) | (b << 16);
  }

  /** Ink where one level meets another. */
  private drawLines(): void {
    const { width, height, pixels, seen } = this;
    const ink = channels(this.look.ink);
    const marks = new Uint8Array(width * height);
    for (let y = 1; y < height - 1; y++) {
      for (let i = y * width + 1, end = i + width - 2; i < end; i++) {
        const own = seen[i]!;
        const [right, lower] = [seen[i + 1]!, seen[i + width]!];
        if ((own === right && own === lower) || (own % 4 === right % 4 && own % 4 === lower % 4)) continue;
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
