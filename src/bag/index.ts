/*
 * Registers the bag service, GemTransfer and IsUpper, and merges their types into the registry's
 * interface.
 */
import { type Provided, provide } from '@/core/registry';
import { _BagService } from './_BagService';
import { GemTransfer } from './GemTransfer';
import { IsUpper } from './IsUpper';

const classes = provide({ _BagService, GemTransfer, IsUpper });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
