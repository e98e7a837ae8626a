import { table } from './kit/table';

/** Tasks of the tutorial map; 2 marks branches. */
export default table('mMapStory.parseStoryData_07', [
  { id: 1, next: 2, arg: 101, start: 1, biaoqian: 1, title: '逃离村庄', wenan: '跟着火光走' },
  { id: 2, next: 0, arg: 103, start: 0, biaoqian: 1, title: '古老的祭坛', wenan: '在祭坛前获得祝福' },
  { id: 3, next: 0, arg: 102, start: 0, biaoqian: 2, title: '口渴', wenan: '找到干净的泉水' },
]);
