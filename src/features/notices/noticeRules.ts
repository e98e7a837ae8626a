import { type Cell, toNumber, toParts } from '@/config/archive/cells';

/** The kind of condition that asks for dungeon progress. */
const PROGRESS = '2';
const FIRST_CYCLE = 100;
/** Stands first among the activity notices until its reward is taken. */
const TOP_NOTICE = 13;

export type DungeonProgress = Partial<Record<`dxc_highest_${'zhoumu' | 'guanqia' | 'zhangjie'}`, Cell>>;

export const asksForProgress = (condition: string | undefined): boolean => toParts(condition)[0] === PROGRESS;

export function conditionHolds(condition: string | undefined, dungeon: DungeonProgress | null | undefined): boolean {
  if (!asksForProgress(condition)) return true;
  const progress =
    100 * toNumber(dungeon?.dxc_highest_zhoumu) +
    10 * toNumber(dungeon?.dxc_highest_guanqia) +
    toNumber(dungeon?.dxc_highest_zhangjie);
  return progress >= FIRST_CYCLE + toNumber(toParts(condition)[1]);
}

export const withTopFirst = <T extends { id: number }>(notices: readonly T[]): T[] =>
  [...notices].sort((a, b) => Number(Number(b.id) === TOP_NOTICE) - Number(Number(a.id) === TOP_NOTICE));

export interface Passage {
  /** folder/file; may be empty. */
  picture: string;
  text: string;
}

/** The text of a notice holds pictures and texts in turn. */
export function passagesOf(noticetxt: string | undefined): Passage[] {
  const pieces = toParts(noticetxt, '|').map((piece) => piece.trim());
  return pieces.flatMap((picture, i) => (i % 2 ? [] : { picture, text: pieces[i + 1] ?? '' }));
}
