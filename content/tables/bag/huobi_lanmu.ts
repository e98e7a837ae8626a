import { table } from '../kit/table';

/** Kinds: 1 gold, 2 premium stones, 3 stamina, 4 summon tickets, 5 fate dust; a shop key's first kind is its currency. */
const BARS = {
  shop: '1;0|2;0|5;0',
  chouka: '2;0|4;2|5;0',
  juese: '1;0|2;0',
  cangku: '1;0|2;0',
  zhuangbei: '1;0|2;0',
  duihuan: '1;0|2;0',
  chongwuxt: '1;0|2;0',
  yueka: '2;0',
  dafuwengShop: '41;0|18;0',
  sandsShop: '41;0|18;0',
  xhmtShop: '42;0|44;0',
  ljzcShop: '43;0|45;0',
};

export default table(
  'huobiLanmuCon.parseHuobiLanmuData',
  Object.entries(BARS).map(([groupname, icon], i) => ({ id: i + 1, groupname, icon })),
);
