/*
 * Registers the controller class and adds its type to the registry's interface.
 */
import { type Provided, provide } from '@/core/registry';
import { _ActionCollecter } from './_ActionCollecter';

const classes = provide({ _ActionCollecter });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
