/*
 * Puts NewRole_MWin into the registry and adds its type to Registry.
 */
import { type Provided, provide } from '@/core/registry';
import { NewRole_MWin } from './NewRole_MWin';

const classes = provide({ NewRole_MWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
