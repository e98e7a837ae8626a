export type FillMethod = 'none' | 'horizontal' | 'vertical' | 'radial360' | 'radial180' | 'radial90';

/** Corners of a filled shape: a fan around the first one. */
export const FILL_POINTS = 8;

interface Sweep {
  /** Where the hand is fixed, 0..1 of the size. */
  x: number;
  y: number;
  /** Where it starts, clockwise and the other way, in radians from the right. */
  from: number;
  back: number;
  turn: number;
}

const { PI } = Math;
const SWEEPS: Readonly<Record<'radial360' | 'radial180' | 'radial90', Sweep>> = {
  radial360: { x: 0.5, y: 0.5, from: -PI / 2, back: -PI / 2, turn: 2 * PI },
  radial180: { x: 0.5, y: 1, from: PI, back: 0, turn: PI },
  radial90: { x: 0, y: 1, from: -PI / 2, back: 0, turn: PI / 2 },
};
const CORNERS = [0, 0, 1, 0, 1, 1, 0, 1];

let count = 0;

function put(out: Float32Array, x: number, y: number): void {
  out[count * 2] = x;
  out[count * 2 + 1] = y;
  count++;
}

/** Where the hand at that angle meets the edge of the unit square, seen in the picture's own proportions. */
function putEdge(out: Float32Array, sweep: Sweep, angle: number, width: number, height: number): void {
  const dx = Math.cos(angle) / width;
  const dy = Math.sin(angle) / height;
  const tx = Math.abs(dx) < 1e-9 ? Number.POSITIVE_INFINITY : ((dx > 0 ? 1 : 0) - sweep.x) / dx;
  const ty = Math.abs(dy) < 1e-9 ? Number.POSITIVE_INFINITY : ((dy > 0 ? 1 : 0) - sweep.y) / dy;
  const t = Math.max(0, Math.min(tx, ty));
  put(out, sweep.x + dx * t, sweep.y + dy * t);
}

/** Writes the covered part of a picture as points in the unit square, a fan around the first of them. */
export function fillShape(
  method: FillMethod,
  part: number,
  clockwise: boolean,
  width: number,
  height: number,
  out: Float32Array,
): void {
  count = 0;
  const amount = Math.max(0, Math.min(1, part || 0));
  if (method === 'none' || method === 'horizontal' || method === 'vertical') {
    const across = method === 'horizontal' ? amount : 1;
    const down = method === 'vertical' ? amount : 1;
    const left = clockwise ? 0 : 1 - across;
    const top = clockwise ? 1 - down : 0;
    put(out, left, top);
    put(out, left + across, top);
    put(out, left + across, top + down);
    put(out, left, top + down);
  } else if (amount > 0) {
    const sweep = SWEEPS[method];
    const start = clockwise ? sweep.from : sweep.back;
    const way = clockwise ? 1 : -1;
    const turn = sweep.turn * amount;
    put(out, sweep.x, sweep.y);
    putEdge(out, sweep, start, width, height);
    for (let passed = 1e-6; ; ) {
      // The next corner that the hand passes.
      let next = turn;
      let corner = -1;
      for (let i = 0; i < 8; i += 2) {
        const x = (CORNERS[i]! - sweep.x) * width;
        const y = (CORNERS[i + 1]! - sweep.y) * height;
        if (!x && !y) continue;
        const at = ((((Math.atan2(y, x) - start) * way) % (2 * PI)) + 2 * PI) % (2 * PI);
        if (at > passed && at < next - 1e-6) {
          next = at;
          corner = i;
        }
      }
      if (corner < 0) break;
      put(out, CORNERS[corner]!, CORNERS[corner + 1]!);
      passed = next;
    }
    putEdge(out, sweep, start + way * turn, width, height);
  } else put(out, 0, 0);
  const x = out[count * 2 - 2]!;
  const y = out[count * 2 - 1]!;
  while (count < FILL_POINTS) put(out, x, y);
}
