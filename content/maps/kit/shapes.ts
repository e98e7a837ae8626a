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
  const line = points.length > 2 ? curve(points) : points;
  return line.slice(1).map((point, i) => piece(line[i]!, point, width / 2));
}

function piece([ax, ay]: Point, [bx, by]: Point, half: number): Shape {
  const [vx, vy] = [bx - ax, by - ay];
  const length = vx * vx + vy * vy || 1;
  return {
    left: Math.min(ax, bx) - half,
    top: Math.min(ay, by) - half,
    right: Math.max(ax, bx) + half,
    bottom: Math.max(ay, by) + half,
    distance(x, y) {
      const t = Math.min(1, Math.max(0, ((x - ax) * vx + (y - ay) * vy) / length));
      return Math.sqrt((x - ax - t * vx) ** 2 + ((y - ay - t * vy) * 1.2) ** 2) - half;
    },
  };
}

/** Points on a curve through the given ones. */
export function curve(points: readonly Point[]): Point[] {
  const steps = 5;
  return points.flatMap((point, i) => {
    const next = points[i + 1];
    if (!next) return [point];
    const [before, after] = [points[i - 1] ?? point, points[i + 2] ?? next];
    const on = (axis: 0 | 1, t: number) => {
      const [a, b, c, d] = [before[axis], point[axis], next[axis], after[axis]];
      return 0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t ** 3);
    };
    return Array.from({ length: steps }, (_, step): Point => [on(0, step / steps), on(1, step / steps)]);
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
