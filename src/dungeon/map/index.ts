/*
 * Registers `ModuleItem` and adds its type to the registry's interface.
 */
import { type Provided, provide } from '@/core/registry';
import { ModuleItem } from './ModuleItem';

const classes = provide({ ModuleItem });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
