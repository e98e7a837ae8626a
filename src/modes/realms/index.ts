import { type Provided, provide } from '@/core/registry';
import { MijingEvent } from './MijingEvent';

const classes = provide({ MijingEvent });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
