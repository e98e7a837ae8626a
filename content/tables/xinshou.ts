import { table } from './kit/table';

/** The main line of the step guide: what is said and where the finger points. */
export default table('mNewerGuild.parseNewer', [
  {
    id: 1,
    type: 1,
    parameter: 0,
    txt: '先看看你的同伴吧。',
    type2: '1',
    icon: '12',
    name: '赛琳',
    zhiyin: '1;1;点这里;120;640',
  },
  { id: 2, type: 1, parameter: 0, txt: '', type2: '', icon: '', name: '', zhiyin: '1;1;升级;900;600|1;2;返回;60;40' },
  {
    id: 3,
    type: 5,
    parameter: 2,
    txt: '该去地下城了。',
    type2: '2',
    icon: '3',
    name: '布鲁诺',
    zhiyin: '1;1;出发;1180;640',
  },
]);
