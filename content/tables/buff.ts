import { table } from './kit/table';

export default table('buff', [
  { id: 1, type: 1, icon: 1, buff_name: '力量', explain: '攻击提高10%', texiao: 0 },
  { id: 2, type: 1, icon: 2, buff_name: '坚壁', explain: '防御提高10%', texiao: 0 },
]);
