/** A text of the tables with its English, for texts that are written where they are used. */
export type Words = readonly [text: string, english: string];

/** All pairs anywhere in the data. */
export function englishOf(data: unknown): Record<string, string> {
  const found: Record<string, string> = {};
  const walk = (value: unknown): void => {
    if (!value || typeof value !== 'object') return;
    const [text, english] = Array.isArray(value) && value.length === 2 ? (value as unknown[]) : [];
    if (typeof text === 'string' && typeof english === 'string') found[text] = english;
    else Object.values(value).forEach(walk);
  };
  walk(data);
  return found;
}
