/*
 * Provides the welfare window to the registry and merges its type into Registry.
 */
import { type Provided, provide } from '@/core/registry';
import { CycleActivity_MWin } from './CycleActivity_MWin';

const classes = provide({ CycleActivity_MWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
