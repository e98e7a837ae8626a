/*
 * Registers the window and its gift code page, and adds their types to the registry.
 */
import { type Provided, provide } from '@/core/registry';
import { ResidentWin } from './ResidentWin';
import { ResidentWin_2 } from './ResidentWin_2';

const classes = provide({ ResidentWin, ResidentWin_2 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
