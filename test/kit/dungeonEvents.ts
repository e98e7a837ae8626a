import type { PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { walkTo } from './joystick';
import { given, OPENING, pass, until } from './scenes';

/** Long enough for the cards of an altar to turn and settle. */
const SETTLING = 2000;

/** Has a state of `test/states/dungeonEvents.ts` put an event beside the party, and walks up to it. */
export async function meetEvent(state: 'room' | 'choice' | 'altar' | 'stone', ...args: unknown[]): Promise<void> {
  await given('dungeonEvents.peace');
  await pass(OPENING);
  const isPaused = () => !GConst.CC_1423_FLAG;
  await walkTo(await given<PointData>(`dungeonEvents.${state}`, ...args), isPaused);
  await until(isPaused, 'the event has paused the run');
  await pass(SETTLING);
}
