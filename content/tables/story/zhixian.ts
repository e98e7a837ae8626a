/*
 * Defines three side tasks by hand, with equal gifts and the window that each one's click is aimed
 * at.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/**
 * Where `txt` names a number, `need` repeats it: task 1 says 3 in both, so change them together.
 */
export default table('mCopy.parseZhiXianData', [
  {
    id: 1,
    name: '修女的请求',
    txt: '为圣堂带回3根蜡烛',
    need: 3,
    gift: gift('210002;30'),
    clickTarget: 'dungeons',
    clickParam: 0,
  },
  {
    id: 2,
    name: '酒馆的秘方',
    txt: '找到会发光的蘑菇',
    need: 1,
    gift: gift('210002;30'),
    clickTarget: 'dungeons',
    clickParam: 0,
  },
  { id: 3, name: '风筝与风', txt: '和瑟芬聊天', need: 1, gift: gift('210002;30'), clickTarget: 'juese', clickParam: 0 },
]);
