import { table } from './kit/table';

export default table('mMapStory.parseStoryData_06', [
  { id: 1, next: 2, wenan: '醒醒！火要烧过来了！', time: 2500 },
  { id: 2, next: 0, wenan: '拿上那把剑，跟我走。', time: 2500 },
  { id: 3, next: 0, wenan: '泉水还干净，喝一口吧。', time: 2000 },
]);
