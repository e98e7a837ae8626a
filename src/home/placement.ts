import type { HouseBagData } from './HouseBagData';

/** The squares of a building; the last one is no longer part of it. */
export type Span = readonly [from: number, to: number];

const fits = (from: number, to: number, width: number): boolean => to - from >= width;

/** The first building in the way of one at that square. */
function blocking(spans: readonly Span[], square: number, width: number): number {
  const next = spans.findIndex(([from, to]) => from >= square || to > square);
  const [from = Number.POSITIVE_INFINITY] = spans[next] ?? [];
  return from <= square || from - width < square ? next : -1;
}

/**
 * A square for a new building: the one asked for, or the nearest gap between the others. Gaps are tried outwards, the right
 * one first, and the building leans against its neighbour. Without any gap it stands where it was asked for.
 */
export function freeSquare(spans: readonly Span[], width: number, square: number, edge: number): number {
  const found = blocking(spans, square, width);
  if (found < 0) return square;
  for (let k = 0; found + k < spans.length || found - k >= 0; k++) {
    const left = spans[found + k];
    if (left && fits(left[1], spans[found + k + 1]?.[0] ?? edge, width)) return left[1];
    const right = spans[found - k];
    if (right && fits(spans[found - k - 1]?.[1] ?? 0, right[0], width)) return right[0] - width;
  }
  return square;
}

const overlap = (a: HouseBagData, b: HouseBagData): boolean =>
  a.squX === b.squX || (a.squX < b.squX ? a.squX + a.jzfg_row > b.squX : b.squX + b.jzfg_row > a.squX);

/** Marks buildings that overlap on one layer, in pairs: one that overlaps only buildings of other pairs stays unmarked. */
export function markOverlaps(buildings: readonly HouseBagData[]): void {
  for (const one of buildings) one.collideing = false;
  for (const [i, one] of buildings.entries()) {
    if (one.collideing) continue;
    const other = buildings
      .slice(i + 1)
      .find((next) => !next.collideing && next.jzsx_x2_layer === one.jzsx_x2_layer && overlap(one, next));
    if (other) one.collideing = other.collideing = true;
  }
}
