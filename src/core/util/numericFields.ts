/** Converts, in place, those of the named members of a received record that came as decimal text. */
export function numericFields<T extends object>(record: T, fields: readonly (keyof T)[]): T {
  for (const field of fields) {
    if (typeof record[field] === 'string') (record as Record<keyof T, unknown>)[field] = Number(record[field]);
  }
  return record;
}
