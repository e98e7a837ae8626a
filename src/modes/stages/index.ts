import { type Provided, provide } from '@/core/registry';
import { RuinedDomainConfig } from './RuinedDomainConfig';
import { RuinedDomainData } from './RuinedDomainData';
import './stageMessages';

const classes = provide({ RuinedDomainConfig, RuinedDomainData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
