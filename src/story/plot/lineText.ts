import { GameService } from '@/core/services/GameService';
import { escapeMarkup } from '@/engine/ui/markup';

/** How the cells of the plot and dialogue tables are read. */

type Cell = string | number | undefined;

/** The text of a cell; empty when the cell is empty or 0. */
export const textOf = (cell: Cell): string => (cell === undefined || String(cell) === '0' ? '' : String(cell));

export const partsOf = (cell: Cell): string[] => (textOf(cell) ? textOf(cell).split('|') : []);

/** Entries joined by "|", each of fields joined by ";". */
export const entriesOf = (cell: Cell): string[][] => partsOf(cell).map((part) => part.split(';'));

export const isNumeric = (text: string): boolean => !Number.isNaN(Number(text));

export const playerName = (): string => String(GameService.myDetail.myDetail?.name ?? '');

export const playerSex = (): number => Number(GameService.myDetail.myDetail?.sex);

/** Sex 1 reads the plain column, every other value the one that ends in 01. */
export function bySex<K extends string>(row: Record<NoInfer<K | `${K}01`>, Cell>, column: K): string {
  return textOf(playerSex() === 1 ? row[column] : row[`${column}01`]);
}

/** Puts the player's name in place of every capital X of a rich text; the name is never read as markup. */
export const withName = (words: string, name = playerName()): string => words.split('X').join(escapeMarkup(name));

/** Splits "time|words"; null without the bar. What follows a second bar is dropped. */
export function timedWords(text: string): { ms: number; words: string } | null {
  const [time, words] = text.split('|');
  return words === undefined ? null : { ms: Number(time) || 0, words };
}

/** A campaign plot's speaker: a name with a capital X has its first X, of either case, replaced. */
export function campaignSpeaker(cell: Cell, name: string): string {
  const speaker = String(cell ?? '');
  if (isNumeric(speaker)) return '';
  return speaker.includes('X') ? speaker.replace(/x/i, () => name) : speaker;
}

/** A dungeon plot's speaker: the first X is the player, the first Z the other lead character. */
export function plotSpeaker(cell: Cell, name: string, otherLead: string): string {
  const speaker = String(cell ?? '');
  if (isNumeric(speaker)) return '';
  return speaker.replace(/[XZ]/g, (mark, at) => {
    if (at !== speaker.indexOf(mark)) return mark;
    return mark === 'X' ? name : otherLead;
  });
}

export const rewardsOf = (cell: Cell): { goodsid: number; num: number }[] =>
  entriesOf(cell).map(([id, count]) => ({ goodsid: Number(id), num: Number(count) }));
