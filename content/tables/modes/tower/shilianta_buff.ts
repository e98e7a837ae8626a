/*
 * Four afflictions of the dream; the row id is separate from the buff number, and explain1 is only
 * text.
 */
import { table } from '#content/tables/kit/table';

export default table('mSLD.parseBuffanta', [
  { id: 1, buff: 9, name: '灼热之梦', explain1: '每秒损失1%生命' },
  { id: 2, buff: 10, name: '寒冷之梦', explain1: '攻击速度降低40%' },
  { id: 3, buff: 12, name: '诅咒之梦', explain1: '受到的治疗降低50%' },
  { id: 4, buff: 14, name: '恐惧之梦', explain1: '攻击降低15%' },
]);
