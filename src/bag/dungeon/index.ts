/*
 * Registers NumenBagWindow and adds its type to the registry's interface.
 */
import { type Provided, provide } from '@/core/registry';
import { NumenBagWindow } from './NumenBagWindow';

const classes = provide({ NumenBagWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
