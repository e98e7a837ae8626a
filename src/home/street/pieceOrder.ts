/**
 * The order of pieces in the editor's list: those on the street first, as they come, then the others with the best grade
 * in front.
 */
export function pieceOrder(
  pieces: readonly number[],
  isPlaced: (piece: number) => boolean,
  gradeOf: (piece: number) => number,
): number[] {
  const order = [...pieces];
  const swap = (a: number, b: number) => {
    [order[a], order[b]] = [order[b]!, order[a]!];
  };
  let front = 0;
  for (let i = 0; i < order.length; i++) if (isPlaced(order[i]!)) swap(i, front++);
  for (let at = front; at < order.length; at++) {
    let best = at;
    for (let i = at + 1; i < order.length; i++) if (gradeOf(order[i]!) > gradeOf(order[best]!)) best = i;
    swap(at, best);
  }
  return order;
}
