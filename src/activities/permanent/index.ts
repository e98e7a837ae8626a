import { type Provided, provide } from '@/core/registry';
import { ResidentWin } from './ResidentWin';

const classes = provide({ ResidentWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
