/*
 * Lists three costs as plain text; the effects aren't computed here.
 */
import { table } from './kit/table';

export default table('dixiacheng_sj_jitan3', [
  { id: 1, explain1: '代价：每层开始时损失5%生命' },
  { id: 2, explain1: '代价：无法使用治疗药水' },
  { id: 3, explain1: '代价：首领多一个精英词条' },
]);
