import { GameService } from '@/core/services/GameService';
import { needUIPackage } from '@/core/uiPackages';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const FINGER = view('xinshou', 'yindao');
export type Finger = ShownBy<typeof FINGER>;

/** The skin folder of the speakers. */
export const SPEAKERS = 'xinshoutaici';

export const isMale = (): boolean => Number(GameService.myDetail.myDetail.sex) > 0;

/** A pointing finger that lets taps through. */
export function createFinger(): Finger {
  needUIPackage(FINGER.packageName);
  const finger = FINGER.createInstance();
  finger.name = 'yindao';
  finger.touchable = false;
  return finger;
}
