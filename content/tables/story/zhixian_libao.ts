/*
 * Emits a reward row for each lesson and a further one after each full stage; a last stage that is
 * short of lessons gets no grand reward.
 */
import { gift } from '../kit/gifts';
import { LESSONS, LESSONS_A_STAGE, taskOf } from '../kit/lessons';
import { table } from '../kit/table';

/** Rewards of the side-line guide: those of a stage's lessons, then its grand reward. */
export default table(
  'zhixianGuild.setGiftData',
  LESSONS.flatMap(({ level, name: task_name }, i) => {
    // Stages count from 1: the first `LESSONS_A_STAGE` lessons give 1, the next one gives 2.
    const jieduan = 1 + Math.floor(i / LESSONS_A_STAGE);
    // Picture and level come from the current lesson, so a grand reward carries those of its
    // stage's last lesson.
    const reward = (id: number, name: string, items: string) => ({
      ...{ id, task: id, task_name: name, gift: gift(items, name) },
      ...{ jieduan, pic: String(i + 1), level, dujie: 0 },
    });
    const own = reward(taskOf(i), task_name, `210002;${20 * jieduan}|210001;${2000 * jieduan}`);
    if ((i + 1) % LESSONS_A_STAGE) return [own];
    // The grand reward takes the id right after the last lesson's, so `taskOf` has to leave a gap
    // there.
    return [own, reward(own.id + 1, '阶段大奖', `210002;${100 * jieduan}|180000;${jieduan}`)];
  }),
);
