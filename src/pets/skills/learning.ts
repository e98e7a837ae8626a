import type { BookSkillRow } from '@/config/tables/petRows';

export const BOOK_SLOTS = 4;

type Skill = Pick<BookSkillRow, 'goodsid' | 'group_id' | 'type'>;

/**
 * What a book would do: it is refused as `known` or `lower`, `upgrades` a skill of its group, is the `first` skill,
 * `mayReplace` any skill or take a free slot, or `replaces` one because no slot is free.
 */
export type Outlook = 'known' | 'lower' | 'upgrades' | 'first' | 'mayReplace' | 'replaces';

export function outlookOf(book: Skill, learned: readonly Skill[]): Outlook {
  if (learned.some(({ goodsid }) => goodsid === book.goodsid)) return 'known';
  const rival = learned.find(({ group_id, type }) => group_id === book.group_id && type !== book.type);
  if (rival) return book.type > rival.type ? 'upgrades' : 'lower';
  if (learned.length === 0) return 'first';
  return learned.length < BOOK_SLOTS ? 'mayReplace' : 'replaces';
}
