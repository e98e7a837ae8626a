import './_SmallGameService';
import { type Provided, provide } from '@/core/registry';
import { HouseConfig } from './HouseConfig';
import { HouseData } from './HouseData';

const classes = provide({ HouseConfig, HouseData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
