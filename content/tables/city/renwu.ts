import { gift } from '../kit/gifts';
import { FIRST_QUEST, QUESTS } from '../kit/quests';
import { table } from '../kit/table';

/** Talks that the main line has with people of the city, by quest. */
const TALKS: Readonly<Record<number, number>> = { 101: 1, 104: 2, 106: 4, 108: 3, 112: 6 };

/** The main line as its tracker runs it. */
export default table(
  'mTask.parseTask',
  QUESTS.map(([type, title, text, count, jump], i) => {
    const id = FIRST_QUEST + i;
    return {
      id,
      preid: i ? id - 1 : 0,
      type,
      value: `${type};${count}`,
      title,
      action: text,
      gift: gift(`210002;${20 + 5 * i}`, '主线奖励'),
      count,
      go_fun: '',
      npc: TALKS[id] ?? 0,
      npc1: 0,
      txt: text,
      zidong: TALKS[id] ? 1 : 0,
      window: jump.split(';')[0],
      xszy: 0,
      need: 0,
      open: 0,
    };
  }),
);
