import type { Cell } from '@/config/archive/cells';
import type { Actor } from '@/ui/reveal/actors';

/** Skeletons with an idle animation of their own for close-ups. */
const POSING = { from: 20019, to: 20024 };

export function loopPetIdle(model: Actor, cloth: Cell): void {
  const poses = Number(cloth) >= POSING.from && Number(cloth) <= POSING.to;
  model.anctionPlay(poses ? 'idle02' : 'idle', 1, 0);
}
