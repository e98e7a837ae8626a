import { fight, scenes } from './board';

/** The same on the server where Sands runs. */
export const server = 'sands';
export const repeats = ['sandsBoard'];

export default {
  sandsLobby: scenes.lobby,
  sandsDifficulty: scenes.lockedDifficulty,
  sandsBoard: scenes.setOut,
  sandsLastFight: () => fight(7006),
};
