/*
 * Puts the novice story classes into the registry for use by name; `MapStoryDebug` is imported
 * only for effect, as it registers itself.
 */
import { type Provided, provide } from '@/core/registry';
import { _ZhanYiService } from '../_ZhanYiService';
import { StoryEvent } from '../StoryEvent';
import { ZYEvent } from '../ZYEvent';
import './MapStoryDebug';
import { MapStoryManager } from './MapStoryManager';
import { StoryItemStore } from './StoryItemStore';

const classes = provide({ _ZhanYiService, StoryEvent, ZYEvent, MapStoryManager, StoryItemStore });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
