/*
 * Registers both screen covers with the core registry and adds their types to it.
 */
import { type Provided, provide } from '@/core/registry';
import { MaskTop } from './MaskTop';
import { PortalLoadMask } from './PortalLoadMask';

const classes = provide({ MaskTop, PortalLoadMask });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
