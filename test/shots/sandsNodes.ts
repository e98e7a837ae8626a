import { scenes } from './boardNodes';

export const server = 'sands';

const { fight, finalBoss, blessings, wayShop, clearedRun, renewBlessings } = scenes;
/** The same on the other board, in its colours. */
export default {
  sandsFight: fight,
  sandsFinalBoss: finalBoss,
  sandsBlessings: blessings,
  sandsShop: wayShop,
  sandsResult: clearedRun,
  sandsQuestion: renewBlessings,
};
