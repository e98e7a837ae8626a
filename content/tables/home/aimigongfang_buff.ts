/*
 * Lists three buffs, alike in cishu; the third has twice the time.
 */
import { table } from '../kit/table';

export default table('mGongFang.parseAmgfb', [
  { id: 1, cishu: 3, time: 60, explain: '地下城掉落提高10%，凡尼币翻倍' },
  { id: 2, cishu: 3, time: 60, explain: '角色经验提高20%' },
  { id: 3, cishu: 3, time: 120, explain: '地下城体力恢复加快50%' },
]);
