/*
 * Registers the noble level window and adds its type to Registry.
 */
import { type Provided, provide } from '@/core/registry';
import { Vip_MWin } from './Vip_MWin';

const classes = provide({ Vip_MWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
