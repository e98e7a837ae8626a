/*
 * Defines two altars, each with two texts and one number used for both `longgu` and `clothid`.
 */
import { table } from './kit/table';

export default table('mEndless.parseWujinGujitan', [
  { id: 1, name: '古祭坛', longgu: 60211, clothid: 60211, text: '献上恶魔币，换取一份祝福。', text2: '祭坛已经沉默。' },
  {
    id: 2,
    name: '破碎的祭坛',
    longgu: 60212,
    clothid: 60212,
    text: '只剩一半的祝福，你要吗？',
    text2: '什么也没有发生。',
  },
]);
