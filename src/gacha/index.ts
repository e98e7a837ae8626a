import { type Provided, provide } from '@/core/registry';
import * as pickers from './pickers/windows';
import { Choukachi_MWin } from './window/Choukachi_MWin';

const classes = provide({ Choukachi_MWin, ...pickers });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
