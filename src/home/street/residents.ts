/** The residents are others than before; their order doesn't matter. */
export function isOtherParty(before: readonly number[], now: readonly number[]): boolean {
  const left = [...before];
  for (const id of now) {
    const at = left.indexOf(id);
    if (at < 0) return true;
    left.splice(at, 1);
  }
  return left.length > 0;
}
