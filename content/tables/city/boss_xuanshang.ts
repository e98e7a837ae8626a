/*
 * A bounty for each chapter, four chapters to a type_id: chapter 5 falls under 2 and gives 15000
 * of 210001.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';
import { CHAPTERS } from '../kit/world';

export default table(
  'mCopy.parseBossXsData',
  CHAPTERS.map(({ no, name }) => ({
    id: no,
    type_id: Math.ceil(no / 4),
    name: `通缉：${name}之主`,
    gift: gift(`210001;${3000 * no}|196102;${no}`, '首领悬赏'),
  })),
);
