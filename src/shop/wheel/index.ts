/*
 * Registers Zhuanpan_Win when imported and adds its type to the Registry.
 */
import { type Provided, provide } from '@/core/registry';
import { Zhuanpan_Win } from './Zhuanpan_Win';

const classes = provide({ Zhuanpan_Win });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
