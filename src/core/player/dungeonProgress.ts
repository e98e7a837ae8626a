import { GameService } from '../services/GameService';

/** True from the second cycle on. In the first, chapter and stage are compared separately, not as one position. */
export function hasReached(chapter: number, stage: number): boolean {
  const record = GameService.copy.dungeonsInfo;
  if (!record) return false;
  if (Number(record.dxc_highest_zhoumu) >= 2) return true;
  return Number(record.dxc_highest_zhangjie) >= chapter && Number(record.dxc_highest_guanqia) >= stage;
}
