type Texts = Readonly<Record<string, string>>;

/** A key that several files give different values. */
export interface Conflict {
  key: string;
  /** The value by file. */
  values: Record<string, string>;
}

export function conflictsOf(files: Readonly<Record<string, { default: Texts }>>): Conflict[] {
  const byKey = new Map<string, Record<string, string>>();
  for (const [file, { default: texts }] of Object.entries(files)) {
    for (const [key, value] of Object.entries(texts)) byKey.set(key, { ...byKey.get(key), [file]: value });
  }
  return [...byKey]
    .filter(([, values]) => new Set(Object.values(values)).size > 1)
    .map(([key, values]) => ({ key, values }));
}

export const describeConflict = (folder: string, { key, values }: Conflict): string =>
  `${JSON.stringify(key)} is ${Object.entries(values)
    .map(([file, value]) => `${JSON.stringify(value)} in ${folder}/${file}.ts`)
    .join(' and ')}`;

/** The entries of all files of a folder; throws when two files give one key different values. */
export function mergeTexts(
  folder: string,
  files: Readonly<Record<string, { default: Texts }>>,
): Record<string, string> {
  const conflicts = conflictsOf(files).map((conflict) => describeConflict(folder, conflict));
  if (conflicts.length) throw new Error(`${conflicts.join('\n')}\nKeep one of each: npm run english -- --mend`);
  return Object.assign({}, ...Object.values(files).map((file) => file.default));
}
