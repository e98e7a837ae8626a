import { FIRST_QUEST, QUESTS } from '../kit/quests';
import { table } from '../kit/table';

/** The main line as the main city shows it. */
export default table(
  'mTask.parseTask_zxrw',
  QUESTS.map(([type, title, miaoshu, number, tiaozhuan], i) => ({
    id: FIRST_QUEST + i,
    type: String(type),
    title: `主线-${title}`,
    miaoshu,
    number,
    tiaozhuan,
    rewards: 20 + 5 * i,
  })),
);
