import type { CampaignRow } from '@/config/tables/ZhanYiConfig';
import type { ChapterRecord } from '../../campaignMessages';

export const FIRST_CHAPTER = 1;
/** The `type` of a chapter that counts as explored. */
const EXPLORED = 0;
const WEIGHTS = [40, 10, 10];

/** Bosses, chests and events. */
export const totalsOf = (row: CampaignRow): number[] => row.tansuojindu.split(';').map(Number);

const countsIn = (progress?: ChapterRecord): number[] =>
  [progress?.boss, progress?.baoxiang, progress?.shijian].map((count) => Number(count) || 0);

export const countsOf = (row: CampaignRow, progress?: ChapterRecord): number[] =>
  Number(row.type) === EXPLORED ? totalsOf(row) : countsIn(progress);

export const isCleared = (row: CampaignRow, progress?: ChapterRecord): boolean =>
  countsOf(row, progress)[0] === totalsOf(row)[0];

const weighted = (progress?: ChapterRecord): number =>
  countsIn(progress).reduce((sum, count, i) => sum + count * WEIGHTS[i]!, 0);

/** How much of a chapter is explored, as the campaign screen has it. */
export const screenPercent = (row: CampaignRow, progress?: ChapterRecord): number =>
  progress && Number(row.type) === EXPLORED ? 100 : weighted(progress);

/** The same, as the chapter card has it. */
export const cardPercent = (row: CampaignRow, progress?: ChapterRecord): number =>
  Number(row.id) === FIRST_CHAPTER && Number(progress?.boss) === 1 ? 100 : weighted(progress);
