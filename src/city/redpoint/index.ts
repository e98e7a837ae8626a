/*
 * Registers the red-point judge in the registry under its class name, typed accordingly.
 */
import { type Provided, provide } from '@/core/registry';
import { JudgeRedPoint_Win } from './JudgeRedPoint_Win';

const classes = provide({ JudgeRedPoint_Win });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
