import { table } from './kit/table';

export default table('mMapStory.parseStoryData_02', [
  { id: 1, title: '燃烧的小屋', choose1: '冲进去', choose2: '绕过去', longgu: 60411, sjtext: '屋里有人在喊。' },
  { id: 2, title: '断桥', choose1: '跳过去', choose2: '找别的路', longgu: 60412, sjtext: '对岸的火把晃了三下。' },
]);
