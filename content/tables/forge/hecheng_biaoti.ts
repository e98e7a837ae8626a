import { table } from '../kit/table';

/** Categories of the synthesis; the fourth is not open yet. */
export default table('mStove.parseHechengBiaoti', [
  { id: 1, type: 1, name: '宝石', open: '0|0' },
  { id: 2, type: 2, name: '装备', open: '0|0' },
  { id: 3, type: 3, name: '道具', open: '0|0' },
  { id: 4, type: 4, name: '未开放', open: '1|999' },
]);
