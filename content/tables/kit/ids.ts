/** An id between 10 and 910 million that follows from a text, so that it stays the same in whatever order one asks. */
export function idFor(text: string): number {
  let hash = 7;
  for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) >>> 0;
  return 10_000_000 + (hash % 900_000_000);
}
