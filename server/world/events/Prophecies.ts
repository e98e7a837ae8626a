/*
 * Sells tasks for fragments and settles them as the run reports deeds. A bought task starts at
 * state 0, counts matching deeds in value, and moves to state 1 once, when its coins drop at the
 * leader. Each purchase and each settlement sends the client the whole list, without the running
 * count.
 */
import { PROPHECIES, type ProphecyGoal } from '#content/tables/kit/prophecies';
import { RUN_BAG } from '#server/bag/goods';
import { Counted, countForQuest } from '#server/city/quests';
import { Cmd } from '@/core/net/messages';
import { refuse } from '../../kit';
import type { Run } from '../Run';
import { anyOf, dropCoins } from './gifts';

export const FRAGMENT = 200004;
export const PROPHECY_PRICE = 5;
/** Prophecies are bought on the first floor and speak of the second. */
const FLOOR = 1;
const NEEDED: Partial<Record<ProphecyGoal, number>> = { threeKills: 3, twoFights: 2 };

/** The prophecies of a run: tasks that pay coins, divine ones twice as many. */
export class Prophecies {
  private readonly tasks: { id: number; door: number; state: number; value: number }[] = [];

  constructor(private readonly run: Run) {}

  buy(): void {
    // Ids start at 1, one above the row's index. Bought prophecies stay excluded even after they
    // are fulfilled.
    const open = PROPHECIES.map((_, i) => i + 1).filter((id) => !this.tasks.some((task) => task.id === id));
    if (!open.length) refuse('预言之石沉默了');
    if (!this.run.player.spend([[FRAGMENT, PROPHECY_PRICE]], RUN_BAG)) refuse('预言碎片不足');
    this.tasks.push({ id: anyOf(open), door: FLOOR, state: 0, value: 0 });
    this.send();
  }

  advance(deed: ProphecyGoal): void {
    const { run } = this;
    for (const task of this.tasks) {
      const [type, , , goal] = PROPHECIES[task.id - 1]!;
      if (goal !== deed || task.state || task.door !== run.floor.index) continue;
      // Goals absent from NEEDED settle at the first deed. For threeKills, value goes 1, 2 and
      // skips; at 3 it falls through.
      if (++task.value < (NEEDED[goal] ?? 1)) continue;
      task.state = 1;
      countForQuest(run.player, Counted.PROPHECIES);
      dropCoins(run, run.party.leader, type);
      this.send();
    }
  }

  send(): void {
    this.run.send(Cmd.req12315, { list: this.tasks.map(({ id, door, state }) => ({ id, door, state })) });
  }
}
