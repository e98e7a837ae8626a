import { LocalConfig } from '@/config/archive/LocalConfig';

/** The lines of the page guide: the main city, and the line-up screen without and with pets. */
export const Line = { city: 1, lineUp: 2, pets: 3 } as const;

/** The step id that only asks where a line stands. */
export const ASK = 0;
export const LINE_UP_MODULE = 'kzzb';

const TABLES: Readonly<Record<number, 'jiemian' | 'jiemian2' | 'jiemian3' | undefined>> = {
  [Line.city]: 'jiemian',
  [Line.lineUp]: 'jiemian2',
  [Line.pets]: 'jiemian3',
};

/** The row that a step shows; undefined once the line is over. */
export function stepRow(id: number, line: number) {
  const table = TABLES[line];
  return table && LocalConfig[table][id + 1];
}

export const cityStepCount = (): number => Object.keys(LocalConfig.jiemian).length;

/** By line: steps that are reported under a later id. */
const REPORTED_AS: Readonly<Record<number, Readonly<Record<number, number>> | undefined>> = {
  [Line.city]: { 19: 20 },
  [Line.lineUp]: { 7: 10 },
  [Line.pets]: { 5: 8 },
};

export const reportedAs = (id: number, line: number): number => REPORTED_AS[line]?.[id] ?? id;
