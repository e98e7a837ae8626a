/*
 * Hands the tutorial's classes to the core registry through `provide`, and merges their types into
 * `Registry`, so the runtime entries and the typed ones come from one object.
 */
import { type Provided, provide } from '@/core/registry';
import { _ZhanYiService } from '../_ZhanYiService';
import { StoryEvent } from '../StoryEvent';
import { ZYEvent } from '../ZYEvent';
import { BackFogOpenEye } from './intro/BackFogOpenEye';
import { GuidControlWin } from './intro/GuidControlWin';
import { SkipTheNoviceButton } from './intro/SkipTheNoviceButton';
import { SkipTheNoviceWindow } from './intro/SkipTheNoviceWindow';
import { MapStoryManager } from './MapStoryManager';
import { StoryItemStore } from './objects/StoryItemStore';
import { MapStoryDebug } from './script/MapStoryDebug';

const classes = provide({
  _ZhanYiService,
  StoryEvent,
  ZYEvent,
  MapStoryManager,
  MapStoryDebug,
  StoryItemStore,
  BackFogOpenEye,
  GuidControlWin,
  SkipTheNoviceButton,
  SkipTheNoviceWindow,
});
declare module '@/core/registry' {
  // Derived from `classes`: a class added to that object is typed here too.
  interface Registry extends Provided<typeof classes> {}
}
