/*
 * Registers three classes under their names and adds them to the `Registry` type, so `use` returns
 * them typed.
 */
import { type Provided, provide } from '@/core/registry';
import { JuseLihui_Sub } from '../overview/JuseLihui_Sub';
import { JueseEntryWindow } from '../roster/JueseEntryWindow';
import { JueseWindow } from './JueseWindow';

const classes = provide({ JueseEntryWindow, JueseWindow, JuseLihui_Sub });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
