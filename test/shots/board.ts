/*
 * Shows the lobby of the board and the first steps of a run on it. The helpers that open the lobby
 * or set out resolve to a closing function; a scene that taps further keeps it and returns it at
 * the end. The last fight goes on from the board to another map, so it ends with goHome instead.
 */
import { openBoards, setOut } from '#test/kit/boards';
import { goHome } from '#test/kit/dungeonHud';
import { given, loader, pass, type Scene, tap } from '#test/kit/scenes';
import { arriveOn } from '#test/kit/tower';
import { GameService } from '@/core/services/GameService';

const difficulty = async () => {
  const close = await openBoards();
  await tap('n18/#1');
  await pass(700);
  return close;
};

/** The last fight, with its task and its challenge. */
export const fight = async (map: number) => {
  // The closing function of setOut is dropped: the windows are closed by hand below, and goHome is
  // the way back.
  await setOut();
  await given('board.at', 5);
  loader().closeAllWindow();
  // Close the gift that may have lain on the node where the run went on.
  loader().hideGetItemPanel();
  GameService.party.req12911(1);
  await arriveOn(map);
  await pass(1500);
  return goHome;
};

export const scenes = {
  lobby: () => openBoards(),
  weeklyLobby: () => openBoards(3),
  coinInfo: async () => {
    const close = await openBoards();
    await tap('n5/n2/#1');
    return close;
  },
  lockedDifficulty: difficulty,
  setOut: () => setOut(),
  chosenDie: async () => {
    const close = await setOut();
    await tap('btn_switch');
    await tap('n108/#4');
    return close;
  },
  rolled: async () => {
    const close = await setOut();
    await tap('btn_die');
    return close;
  },
  resetMap: async () => {
    // The clears are given before the lobby opens, so that they are in place when the difficulty
    // is picked.
    await given('board.clears', { 1: 1 });
    const close = await difficulty();
    await tap('n12');
    await pass(600);
    return close;
  },
  lastFight: () => fight(7002),
} satisfies Record<string, Scene>;

export const repeats = ['setOut'];

export default scenes;
