import { THINGS } from '../kit/cast';
import { table } from '../kit/table';

const event = (id: number, kind: number, coordinate: string, ziyuanid: number, canshu1: string, canshu2: string) => ({
  id,
  event: kind,
  coordinate,
  ziyuanid,
  canshu1,
  canshu2,
});

/**
 * Things on the campaign's map: 101 an altar, 102 to 109 encounters, 110 a seal of several parts, 111 a chest. An id's
 * hundreds are its chapter; the blessing picker tells a dungeon's events from them by ids up to 100.
 */
export default table('mZhanYi.parseEvent', [
  event(101, 106, '184;124', THINGS.energySpring, 'bt_6_2', '泉水在石缝里噼啪作响，像一场很小的雷雨。'),
  event(102, 104, '276;140', THINGS.egg, 'bt_5', '草丛里有一枚温热的蛋，里面有什么在晃动。'),
  event(103, 103, '314;40', THINGS.tomb, 'bt_4', '小小的墓碑上刻着：等你回家。'),
  event(104, 107, '410;50', THINGS.fateSpring, 'bt_6_3', '水面映出的，是明天的天空。'),
  event(105, 108, '420;112', THINGS.demon, 'bt_7', '前面那个大家伙可不好对付。要不要做笔交易？'),
  event(201, 105, '124;72', THINGS.lifeSpring, 'bt_6_1', '整个村子只有这眼泉水还是凉的。'),
  event(202, 102, '154;110', THINGS.bell, 'bt_3', '村口的警钟。敲响它，火里的东西都会听见。'),
  event(203, 109, '207;135', THINGS.purse, 'bt_8', '逃难的人丢下了两个钱袋，大的那个还在发烫。'),
  { ...event(204, 101, '228;58', THINGS.statue, 'bt_bt2', '古老的祭坛'), canshu: '1;2;3|4;5;6' },
  event(205, 111, '280;90', THINGS.chest, 'bt_10', '废墟下压着一只没有烧坏的箱子。'),
  {
    ...event(206, 110, '326;80', THINGS.redAltar, 'bt_11', '火焰从这块石头里流出来。星火靠近时，它裂开了。'),
    canshu: `${THINGS.trap};342;72|${THINGS.trap};340;96`,
    hazards: 3,
  },
]);
