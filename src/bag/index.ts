import { type Provided, provide } from '@/core/registry';
import { _BagService } from './_BagService';
import { IsUpper } from './IsUpper';

const classes = provide({ _BagService, IsUpper });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
