import { table } from '../kit/table';

/** Shortcuts beside the task tracker: 1 to get stronger, 2 to get materials. */
export default table('mTask.parseZYBtnInfo', [
  { id: 1, type: 1, name: '升级同伴', open: 1, close: 0, clickTarget: 'jueseentry', clickParam: 0 },
  { id: 2, type: 1, name: '打造装备', open: 5, close: 0, clickTarget: 'zhuangbei', clickParam: 0 },
  { id: 3, type: 1, name: '培养召唤兽', open: 8, close: 0, clickTarget: 'chongwuxt2', clickParam: 0 },
  { id: 4, type: 2, name: '地下城', open: 1, close: 0, clickTarget: 'dungeons', clickParam: 0 },
  { id: 5, type: 2, name: '派遣', open: 10, close: 0, clickTarget: 'jiayuanxitong', clickParam: 0 },
  { id: 6, type: 2, name: '新手商店', open: 1, close: 20, clickTarget: 'shop', clickParam: 2 },
]);
