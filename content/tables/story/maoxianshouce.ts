/*
 * Flattens the handbook's chapters into one task list, with `type` as the chapter counted from 1.
 * Ids are given after the flattening and run on across chapters, so inserting a task shifts the id
 * of each later one.
 */
import { GUIDE_WEAPON } from '../kit/equipment';
import { gift } from '../kit/gifts';
import { Goal, HANDBOOK } from '../kit/handbook';
import { table } from '../kit/table';

const WEAPON = `${GUIDE_WEAPON.id};1`;
/**
 * `chapter` counts from 0 and the item stops rising at the fourth: chapter 0 gives `100111;3`,
 * chapter 3 and later ones give `100114;3`.
 */
const diaries = (chapter: number): string => `10011${1 + Math.min(3, chapter)};3`;

/** Task 1 gives the guide's weapon, for task 2. */
export default table(
  'maoxianshouce_Config.parseMaoxianshouce',
  HANDBOOK.flatMap((tasks, chapter) =>
    tasks.map(([txt, type_rw, type_rwnum, clickTarget, clickParam = 0]) => ({
      type: chapter + 1,
      type_rw,
      type_rwnum,
      txt,
      gift: gift(`210001;${1000 * (chapter + 1)}|${type_rw === Goal.arrive ? WEAPON : diaries(chapter)}`, txt),
      clickTarget,
      clickParam,
      guide: 0,
    })),
  ).map((row, i) => ({ id: i + 1, ...row })),
);
