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

/** The pet of the event's shop, which is reached over the lobby, answers with a gesture. A blessing on sale has no tip. */
export const intended = {
  '*': [/dafuweng_ui\/n101\/s\d/, /shop_ui\/touch does nothing/, /7hechengzhuangtai\/item does nothing/],
};
