import { ShouChongWindow } from './ShouChongWindow';
import { type Provided, provide } from '@/core/registry';

const classes = provide({ ShouChongWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
