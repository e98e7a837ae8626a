/*
 * Sets up two scenes of the novice story, each with a title, two choices, a line of text and a
 * figure taken from `THINGS`.
 */
import { THINGS } from './kit/cast';
import { table } from './kit/table';

export default table('mMapStory.parseStoryData_02', [
  {
    id: 1,
    title: '燃烧的小屋',
    choose1: '冲进去',
    choose2: '绕过去',
    longgu: THINGS.redAltar,
    sjtext: '屋里有人在喊。',
  },
  {
    id: 2,
    title: '断桥',
    choose1: '跳过去',
    choose2: '找别的路',
    longgu: THINGS.portal,
    sjtext: '对岸的火把晃了三下。',
  },
]);
