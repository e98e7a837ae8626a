import { Vip_MWin } from './Vip_MWin';
import { type Provided, provide } from '@/core/registry';

const classes = provide({ Vip_MWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
