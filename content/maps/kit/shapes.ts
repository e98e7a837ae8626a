/** A shape on a map, in pixels, seen from above: where one can walk, where water is, what is paved. */
export interface Shape {
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** Pixels from the edge: below 0 inside. */
  distance(x: number, y: number): number;
}

export type Point = readonly [x: number, y: number];

export function oval(x: number, y: number, rx: number, ry = rx * 0.6): Shape {
  const least = Math.min(rx, ry);
  return {
    left: x - rx,
    top: y - ry,
    right: x + rx,
    bottom: y + ry,
    distance(px, py) {
      const [dx, dy] = [(px - x) / rx, (py - y) / ry];
      const part = Math.sqrt(dx * dx + dy * dy);
      return part < 0.01 ? -least : (part * (part - 1)) / Math.sqrt((dx / rx) ** 2 + (dy / ry) ** 2);
    },
  };
}

/** From the left upper corner. */
export function box(left: number, top: number, w: number, h: number, round = 0): Shape {
  return {
    left,
    top,
    right: left + w,
    bottom: top + h,
    distance(x, y) {
      const dx = Math.abs(x - left - w / 2) - w / 2 + round;
      const dy = Math.abs(y - top - h / 2) - h / 2 + round;
      return Math.sqrt(Math.max(dx, 0) ** 2 + Math.max(dy, 0) ** 2) + Math.min(Math.max(dx, dy), 0) - round;
    },
  };
}

/** A way of that width through the points, rounded at its bends. */
export function way(width: number, ...points: Point[]): Shape[] {
  const line = rounded(points);
  return line.slice(1).map((point, i) => piece(line[i]!, point, width / 2));
}

/** A way that is as wide at each bend as that one says, and narrows between them. */
export function valley(width: number, bends: readonly (readonly [...Point, width: number])[]): Shape[] {
  const line = rounded(bends.map(([x, y]): Point => [x, y]));
  return line.slice(1).flatMap((point, i) => {
    const [from, parts] = [line[i]!, Math.ceil(Math.hypot(point[0] - line[i]![0], point[1] - line[i]![1]) / 80)];
    const on = (part: number): Point => [
      from[0] + (point[0] - from[0]) * (part / parts),
      from[1] + (point[1] - from[1]) * (part / parts),
    ];
    const at = ([x, y]: Point) =>
      bends.reduce((most, [bx, by, own]) => Math.max(most, own - Math.hypot(x - bx, y - by) * TAPER), width);
    return Array.from({ length: parts }, (_, k) => piece(on(k), on(k + 1), at(on(k)) / 2, at(on(k + 1)) / 2));
  });
}

function piece([ax, ay]: Point, [bx, by]: Point, half: number, last = half): Shape {
  const [vx, vy] = [bx - ax, by - ay];
  const length = vx * vx + vy * vy || 1;
  const most = Math.max(half, last);
  return {
    left: Math.min(ax, bx) - most,
    top: Math.min(ay, by) - most,
    right: Math.max(ax, bx) + most,
    bottom: Math.max(ay, by) + most,
    distance(x, y) {
      const t = Math.min(1, Math.max(0, ((x - ax) * vx + (y - ay) * vy) / length));
      return Math.sqrt((x - ax - t * vx) ** 2 + ((y - ay - t * vy) * 1.2) ** 2) - half - (last - half) * t;
    },
  };
}

/** By how much a valley narrows on a pixel. */
const TAPER = 0.55;
/** How far from a bend a way begins to turn, in pixels. */
const TURN = 110;

/** The same line with its bends rounded. */
export function rounded(points: readonly Point[]): Point[] {
  return points.flatMap((point, i) => {
    const [last, next] = [points[i - 1], points[i + 1]];
    if (!last || !next) return [point];
    const towards = ([x, y]: Point): Point => {
      const [dx, dy] = [x - point[0], y - point[1]];
      const part = Math.min(0.5, TURN / (Math.hypot(dx, dy) || 1));
      return [point[0] + dx * part, point[1] + dy * part];
    };
    const [from, to] = [towards(last), towards(next)];
    return [0, 0.25, 0.5, 0.75, 1].map((t): Point => {
      const on = (axis: 0 | 1) => (1 - t) ** 2 * from[axis] + 2 * t * (1 - t) * point[axis] + t ** 2 * to[axis];
      return [on(0), on(1)];
    });
  });
}

/** Pixels to the nearest of the shapes, at most `far`. */
export function nearest(shapes: readonly Shape[], x: number, y: number, far: number): number {
  let result = far;
  for (const shape of shapes) {
    // What lies further off than the best so far needn't be measured.
    if (x < shape.left - result || x > shape.right + result || y < shape.top - result || y > shape.bottom + result)
      continue;
    const found = shape.distance(x, y);
    if (found < result) result = found;
  }
  return result;
}
