import { THINGS } from './kit/cast';
import { table } from './kit/table';

/** Objects on the tutorial map, each with the event run that it sets off. */
export default table('mMapStory.parseStoryData_01', [
  {
    id: 101,
    type: 1,
    biaoqian: '1001',
    dtxtbq: 'huoguang',
    longgu: THINGS.oracle,
    pos: '80;100',
    fanwei: 8,
    quanshui: 0,
    cifu: 0,
  },
  {
    id: 102,
    type: 1,
    biaoqian: '1010',
    dtxtbq: 'quanshui',
    longgu: THINGS.spring,
    pos: '140;110',
    fanwei: 8,
    quanshui: 1,
    cifu: 0,
  },
  {
    id: 103,
    type: 2,
    biaoqian: '1020',
    dtxtbq: 'jitan',
    longgu: THINGS.altar,
    pos: '200;90',
    fanwei: 10,
    quanshui: 0,
    cifu: 1,
  },
]);
