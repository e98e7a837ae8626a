import { GEvent } from '@/core/events/GEvent';
import { CaptionWindow } from '../hints/CaptionWindow';
import type { L_NewStep } from './L_NewStep';

/** A caption step: the guide goes on while it shows. */
export class DialogEffView extends CaptionWindow {
  showGuild(step: L_NewStep): void {
    this.say(step.txt);
    GEvent.event.notifyEvent(GEvent.NEWER_CHECK_AFTER);
  }
}
