import { type Provided, provide } from '@/core/registry';
import { ZhanYiPortalManager } from './ZhanYiPortalManager';
import './NGManager';
import './NewerGuildConfig';
import './ZhixianGuildInfo';
import './_NewerGuildService';
import './NewerManager';

const classes = provide({ ZhanYiPortalManager });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
