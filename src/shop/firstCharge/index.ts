/*
 * Registers ShouChongWindow and adds its type to the Registry interface.
 */
import { type Provided, provide } from '@/core/registry';
import { ShouChongWindow } from './ShouChongWindow';

const classes = provide({ ShouChongWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
