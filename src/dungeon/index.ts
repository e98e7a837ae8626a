import { type Provided, provide } from '@/core/registry';
import { Calculatedamage } from './Calculatedamage';

const classes = provide({ Calculatedamage });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
