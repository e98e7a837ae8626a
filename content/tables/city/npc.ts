/*
 * Places the people of the city, all on the one city map. The figure number gives both the body,
 * through bodyOf, and the touxiang, so two people may share a look, as 12 and 3 show.
 */
import { bodyOf } from '../kit/cast';
import { table } from '../kit/table';
import { MAPS } from '../kit/world';

/** People of the city: name, character whose figure they have, cell, and what a tap on them opens. */
const PEOPLE: readonly (readonly [
  name: string,
  figure: number,
  x: number,
  y: number,
  action: string,
  tasks?: string,
])[] = [
  ['守门人奥托', 25, 452, 100, '1;npc|欢迎来到洛瑟。;出城记得带火把。|', '101'],
  ['图书管理员', 12, 110, 82, '2;jueseentry;0', '104'],
  ['铁匠老葛', 3, 190, 82, '2;zhuangbei;0', '108'],
  ['命运神祠的修女', 12, 245, 92, '2;chouka;5', '106'],
  ['酒馆老板布鲁诺', 3, 300, 82, '1;npc|今天的汤里有肉。;真的有。|'],
  ['邮差莉丝', 5, 268, 114, '3;npc|要寄信吗？|', '112'],
  ['占星师', 35, 357, 84, '2;qifushenshu'],
  ['传送师', 38, 215, 128, '4;npc|想去哪里？|1001;1002;1003'],
];

/**
 * Ids follow the order of PEOPLE, so a new person goes at the end if the others are to keep
 * theirs. Whoever has no tasks gets an empty action1.
 */
export default table(
  'mTask.parseNPC',
  PEOPLE.map(([name, figure, pos_x, pos_y, action, action1 = ''], i) => ({
    id: i + 1,
    name,
    map: MAPS.city,
    pos_x,
    pos_y,
    avatarid: bodyOf({ id: figure }),
    touxiang: figure,
    action,
    action1,
  })),
);
