import { LocalConfig } from '@/config/archive/LocalConfig';

/** Rows of the reset table. */
export const ResetKind = { pet: 1, character: 2 } as const;

const FIELDS = 4;
const FALLBACK_PERCENT = { first: 100, later: 75 } as const;

/** What a level reset costs and returns. */
export interface ResetTerms {
  isFirst: boolean;
  costItem: number;
  costAmount: number;
  /** The share that is returned. */
  percent: number;
  /** The texts of the dialog and of its confirmation, with "X1" to "X4" filled in. */
  text: string;
  question: string;
}

/** The terms of the next reset after that many resets. */
export function resetTerms(kind: number, resets: number): ResetTerms {
  const row = LocalConfig.reset[kind];
  const isFirst = !(resets > 0);
  const variant = (cell = '') => String(cell).split('|')[isFirst ? 0 : 1] ?? '';
  const fields = variant(row?.reset).split(';');
  const percent = fields.length === FIELDS ? Number(fields[3]) : FALLBACK_PERCENT[isFirst ? 'first' : 'later'];
  const values = [...Array.from({ length: FIELDS - 1 }, (_, i) => fields[i] ?? ''), String(percent)];
  const filled = (cell?: string) => variant(cell).replace(/X([1-4])/g, (_, n: string) => values[Number(n) - 1]!);
  return {
    isFirst,
    costItem: Number(fields[0]) || 0,
    costAmount: Number(fields[1]) || 0,
    percent,
    text: filled(row?.text),
    question: filled(row?.text1),
  };
}
