/*
 * Registers the achievements window and adds its type to the registry.
 */
import { type Provided, provide } from '@/core/registry';
import { Chengjiu_MWin } from './Chengjiu_MWin';

const classes = provide({ Chengjiu_MWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
