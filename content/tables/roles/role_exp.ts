import { table } from '../kit/table';

/** What the diaries and tales of adventurers are worth. */
export default table('mRole.parseRoleExp', [
  { goodsid: 100111, exp: 100 },
  { goodsid: 100112, exp: 500 },
  { goodsid: 100113, exp: 2500 },
  { goodsid: 100114, exp: 10000 },
]);
