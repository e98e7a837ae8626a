import { type Provided, provide } from '@/core/registry';
import { _ActivityService } from './_ActivityService';

const classes = provide({ _ActivityService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
