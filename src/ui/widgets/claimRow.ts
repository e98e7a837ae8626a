import type { UIObject, UIProgress } from '@/engine/ui';

export type ClaimState = 'locked' | 'claimable' | 'claimed';

export const claimState = (isEarned: boolean, isClaimed: boolean): ClaimState =>
  isEarned ? (isClaimed ? 'claimed' : 'claimable') : 'locked';

/** The order of task lists: what can be claimed, what is under way, what is done. */
export const CLAIM_ORDER: Readonly<Record<ClaimState, number>> = { claimable: 0, locked: 1, claimed: 2 };

/** The children that `claimEnd` of `content/ui/kit/claimRow` gives a row. */
export interface ClaimRow {
  m_btn_get: UIObject;
  m_redp: UIObject;
  m_hasget: UIObject;
  m_pro_group: UIObject;
  m_bar: UIProgress;
}

/** Shows a task's progress, its claim button or its stamp. Progress is capped at the target. */
export function drawClaimRow(row: ClaimRow, state: ClaimState, progress = 0, target = 1): void {
  row.m_btn_get.visible = row.m_redp.visible = state === 'claimable';
  row.m_btn_get.leadsOn = true;
  row.m_hasget.visible = state === 'claimed';
  row.m_pro_group.visible = state === 'locked';
  row.m_bar.max = target;
  row.m_bar.value = Math.min(progress, target);
}
