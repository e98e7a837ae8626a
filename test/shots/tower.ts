/*
 * Scenes of the trial tower: each one brings the game into a state, and some answer a function
 * that runs afterwards to put things back. Most come from one helper that opens the tower and taps
 * its way to a window. The others first set server state through `given`, then open, wait and tap.
 */
import { goHome } from '#test/kit/dungeonHud';
import { given, moment, open, pass, type Scene, tap } from '#test/kit/scenes';
import { enterTowerFloor, meetDoor, openTower } from '#test/kit/tower';

const inTower =
  (...paths: string[]) =>
  async () => {
    await openTower();
    // One tap at a time, since a later path can lie in a window that an earlier tap opened:
    // `btn_explain` sits in TrialTowerDetailTc, reached after `btn_c5`.
    for (const path of paths) await tap(path);
  };

export default {
  trialtower: inTower(),
  nextFloor: inTower('btn_c5'),
  dueFloor: inTower('btn_c3'),
  lockedFloor: inTower('btn_c9'),
  explanation: inTower('btn_c5', 'TrialTowerDetailTc/btn_explain'),
  curses: inTower('btn_c3', 'n10/#0'),
  blessings: inTower('btn_buff'),
  reset: inTower('TrialTowerWin/n59'),
  difficulty: async () => {
    await given('tower.at', 0, { nandu: -1, savedFloor: -1 });
    await openTower();
    await pass(1000);
    await tap('TrialTowerHard/list/#1/picture');
    return () => given('tower.at', 4);
  },
  potionPrice: async () => {
    await given('tower.set', { revivePotions: 0 });
    await open('kzzb', { copYtype: 3 });
    await pass(1000);
    await tap('PrepareForBattleWindow/n0/n44/#2/n1');
    return () => given('tower.set', { revivePotions: 1 });
  },
  doors: async () => {
    await enterTowerFloor(3);
    // The floor is emptied of monsters before the party goes to the door.
    await given('dungeon.clear');
    await meetDoor();
    moment('locked');
    await tap('TrialTowerDoor/n5');
    await pass(1000);
    moment('open');
    await tap('TrialTowerDoor/n6');
    await tap('BattleMainUI/n82');
    return goHome;
  },
} satisfies Record<string, Scene>;

/** What is locked shows no rewards yet. */
export const intended = { doors: [/it is empty/], lockedFloor: [/it is empty/] };
