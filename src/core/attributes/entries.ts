/** A row of a design table that carries attributes, as "id;value" entries separated by "|". */
export interface AttributeRow {
  shuxing_type?: string | number | null;
}

export type Id = number | string;

/** The entries of an attribute string. */
export function attributes(text: unknown): [id: number, value: number][] {
  return String(text ?? '')
    .split('|')
    .filter((entry) => entry !== '')
    .map((entry) => {
      const [id, value] = entry.split(';');
      return [Number(id), Number(value)];
    });
}

/** The value of the first entry with that id, 0 without one. */
export function attributeValue(id: Id, entries: readonly string[]): number {
  const found = entries.map((entry) => entry.split(';')).find(([one]) => Number(one) === Number(id));
  return Number(found?.[1] ?? 0);
}
