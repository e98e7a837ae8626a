/*
 * Registers the month card window and adds its type to the registry.
 */
import { type Provided, provide } from '@/core/registry';
import { MonthCardWindows } from './MonthCardWindows';

const classes = provide({ MonthCardWindows });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
