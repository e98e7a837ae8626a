import './boardMessages';
import { type Provided, provide } from '@/core/registry';
import { FuWengData, SandsData } from './data/BoardData';
import { boardInPlay } from './profiles';
import './BoardCom';

const classes = provide({ FuWengData, SandsData, boardInPlay });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
