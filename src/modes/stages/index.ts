import { type Provided, provide } from '@/core/registry';
import { FogIslandConst, RuinedDomainConst } from './data/constants';
import { FogIslandData } from './data/FogIslandData';
import { RuinedDomainConfig } from './data/RuinedDomainConfig';
import { RuinedDomainData } from './data/RuinedDomainData';
import './stageMessages';

const classes = provide({ FogIslandConst, FogIslandData, RuinedDomainConfig, RuinedDomainConst, RuinedDomainData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
