import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const FINGER = view('xinshou', 'yindao');
export type Finger = ShownBy<typeof FINGER>;

/** The skin folder of the speakers. */
export const SPEAKERS = 'xinshoutaici';

export const isMale = (): boolean => Number(GameService.myDetail.myDetail.sex) > 0;

/** A pointing finger that lets taps through. */
export function createFinger(): Finger {
  const finger = FINGER.createInstance();
  finger.name = 'yindao';
  finger.touchable = false;
  return finger;
}
