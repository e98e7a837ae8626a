import { group } from '@/engine/ui/author';
import { badge, bar, button } from './parts';
import { label } from './style';

/** The end of a task's row, 180 × 64, that `drawClaimRow` draws: progress, the claim button or the stamp. */
export function claimEnd(x: number, y: number) {
  const progress = { group: 'pro_group' };
  return {
    pro_group: group(),
    bar: bar([x, y + 18, 180, 28], 'exp', progress),
    btn_get: button([x, y + 2, 180, 60], '领取奖励'),
    redp: badge(x + 158, y - 8),
    hasget: label([x, y + 8, 180, 48], '已领取', 'title', { color: '#8ff0a4', stroke: '#07432b', align: 'center' }),
  };
}
