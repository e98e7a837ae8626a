import { THINGS } from './kit/cast';
import { table } from './kit/table';

/** Things on the campaign's maps: 101 altars, 102 to 109 encounters, 110 seals of several parts. */
export default table('mZhanYi.parseEvent', [
  {
    id: 1,
    event: 101,
    coordinate: '100;90',
    ziyuanid: THINGS.altar,
    canshu: '1;2;3|4;5;6',
    canshu1: 'jitan',
    canshu2: '古老的祭坛',
  },
  { id: 2, event: 102, coordinate: '150;120', ziyuanid: THINGS.chest, canshu1: 'baoxiang', canshu2: '生锈的宝箱' },
  { id: 3, event: 103, coordinate: '200;80', ziyuanid: THINGS.spring, canshu1: 'quanshui', canshu2: '清泉' },
  {
    id: 4,
    event: 110,
    coordinate: '240;100',
    ziyuanid: THINGS.portal,
    canshu: `${THINGS.trap};236;96|${THINGS.trap};244;104`,
    canshu1: 'fengyin',
    canshu2: '封印之门',
    hazards: 4,
  },
]);
