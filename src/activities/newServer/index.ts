/*
 * Registers the three windows and adds their types to the Registry interface, so that both sides
 * stay in step.
 */
import { type Provided, provide } from '@/core/registry';
import { OpenServerWin } from './OpenServerWin';
import { ThreeDayDetailWindow } from './ThreeDayDetailWindow';
import { ThreeDayWindow } from './ThreeDayWindow';

const classes = provide({ OpenServerWin, ThreeDayDetailWindow, ThreeDayWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
