/*
 * Lists three named sets of three goods, with one effect beside the count 2 and a richer one
 * beside the count 3.
 */
import { table } from '../kit/table';

/**
 * `Effect2` repeats the kind in `Effect1` with a higher number and adds another kind.
 */
export default table('mZuhe', [
  {
    id: 1,
    name: '龙与骑士',
    need_goods: '320401;320402;320407',
    num_1: '2',
    num_2: '3',
    Effect1: '1;300',
    Effect2: '1;800|2;800',
  },
  {
    id: 2,
    name: '魔王的一天',
    need_goods: '320501;320502;320507',
    num_1: '2',
    num_2: '3',
    Effect1: '4;200',
    Effect2: '4;500|5;900',
  },
  {
    id: 3,
    name: '神谕三章',
    need_goods: '320601;320603;320605',
    num_1: '2',
    num_2: '3',
    Effect1: '3;600',
    Effect2: '1;900|3;900',
  },
]);
