import { type Provided, provide } from '@/core/registry';
import { MapStoryManager } from './MapStoryManager';
import { StoryItemStore } from './StoryItemStore';
import { ZhanYiPortalManager } from './ZhanYiPortalManager';
import './NGManager';
import './MapStoryDebug';
import './NewerGuildConfig';
import './ZhixianGuildInfo';
import './_NewerGuildService';
import './_ZhanYiService';
import './NewerManager';
import './StoryEvent';
import './ZYEvent';

const classes = provide({ MapStoryManager, StoryItemStore, ZhanYiPortalManager });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
