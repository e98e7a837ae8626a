import { table } from '../kit/table';

/** Where a defeated player can get stronger. */
export default table('mDefeatUpMethod', [
  {
    id: 1,
    clickTarget1: 'juese',
    clickParam1: 0,
    clickTarget2: 'cangku',
    clickParam2: 0,
    clickTarget3: 'zhuangbei',
    clickParam3: 0,
    clickTarget4: 'chongwuxt2',
    clickParam4: 0,
  },
]);
