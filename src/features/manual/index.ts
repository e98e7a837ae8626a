/*
 * Provides CollectionManual to the registry and adds its type to the Registry interface.
 */
import { type Provided, provide } from '@/core/registry';
import { CollectionManual } from './CollectionManual';

const classes = provide({ CollectionManual });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
