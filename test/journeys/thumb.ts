import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import type { Stick } from '../kit/joystick';
import { tapPoint } from '../kit/screen';

const TOUCH = 2;
const PULL = 70;
/** Lifted before the dash begins, which is too fast for narrow ways. */
const LONGEST_HOLD = 1800;

let held: { x: number; y: number; since: number } | null = null;

/** The left thumb on the HUD's joystick. */
export const thumb: Stick = {
  push(dir) {
    if (held && clock.now - held.since > LONGEST_HOLD) thumb.release();
    if (!held) {
      held = { ...tapPoint('BattleMainUI/test_joy'), since: clock.now };
      stage.touch('begin', TOUCH, held.x, held.y);
    }
    const turn = (dir * Math.PI) / 4;
    stage.touch('move', TOUCH, held.x + PULL * Math.sin(turn), held.y - PULL * Math.cos(turn));
  },
  release() {
    if (held) stage.touch('end', TOUCH, held.x, held.y);
    held = null;
  },
};
