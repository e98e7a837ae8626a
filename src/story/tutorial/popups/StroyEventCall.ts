import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { playPopup } from '@/ui/loader/HeldWindows';
import { fields, num, type StoryRow, str } from '../script/storyRows';
import { StoryCifuUI } from './StoryCifuUI';
import { CLOSED, type StoryPopUp } from './StoryPopUp';
import { StoryResUI } from './StoryResUI';
import { StorySelectUI } from './StorySelectUI';
import { SpringAnswer, StoryWaterUI } from './StoryWaterUI';

const giveControls = (): void => GEvent.event.notifyEvent(GEvent.JUQING_TICK_MAP, true);

function takeControls(): void {
  GEvent.event.notifyEvent(GEvent.EVENT_STOP_MOVE_NOW);
  GEvent.event.notifyEvent(GEvent.JUQING_TICK_MAP, false);
}

function report(next: string, outcome: StoryRow['arg2'], extra: number | string): void {
  use('MapStoryManager').I.runEvent_byParam(next, outcome, extra);
}

/**
 * Runs the story's pop-ups and hands their outcome to the row `next`, which marks a story done. A pop-up that is closed
 * records nothing, so its trigger can open it again.
 */
export class StroyEventCall {
  /** The open pop-up of each class. */
  private static readonly windows = new Map<object, StoryPopUp>();

  /** A choice between two answers, followed by its result. */
  static toSel_2event(eventId: number, next: string): void {
    takeControls();
    const row = LocalConfig.mMapStory.getStoryEvent(eventId);
    if (!row) console.warn('= > [StroyEventCall] there is no choice', eventId);
    const options = row ? [fields(row.choose1), fields(row.choose2)] : [];
    const mTitle = str(row?.title);
    const mArr = options.map(([answer = '']) => answer);
    StroyEventCall.show(
      new StorySelectUI({ mTitle, mLgId: str(row?.longgu), mDes: str(row?.sjtext), mArr }),
      (index) => {
        giveControls();
        if (index === CLOSED) return;
        StroyEventCall.show(new StoryResUI(mTitle, options[index]?.[1] ?? ''), () =>
          report(next, String(index + 1), 0),
        );
      },
    );
    playPopup();
  }

  /** The spring of a trigger object. */
  static testWater(objectId: string, next: string): void {
    takeControls();
    const [kind] = fields(LocalConfig.mMapStory.getStoryEventMsg(objectId)?.quanshui);
    StroyEventCall.show(new StoryWaterUI(num(kind)), (answer) => {
      giveControls();
      if (answer === SpringAnswer.drink) report(next, '0', 0);
    });
    playPopup();
  }

  /** The rounds of blessings of a trigger object. */
  static testCifu(objectId: string, next: string): void {
    takeControls();
    const rounds = str(LocalConfig.mMapStory.getStoryEventMsg(objectId)?.cifu).split('|');
    StroyEventCall.showCifu(rounds, [], next);
  }

  /** Without a result, and without touching the controls. */
  static closeAll(): void {
    for (const window of StroyEventCall.windows.values()) window.destroy();
    StroyEventCall.windows.clear();
  }

  private static showCifu(rounds: readonly string[], earlier: readonly number[], next: string): void {
    const offer = fields(rounds[earlier.length]).map(num);
    StroyEventCall.show(new StoryCifuUI(offer, rounds.length - earlier.length), (pick) => {
      const picks = [...earlier, pick];
      if (pick !== CLOSED && picks.length < rounds.length) {
        StroyEventCall.showCifu(rounds, picks, next);
        return;
      }
      giveControls();
      if (pick !== CLOSED) report(next, [picks[0]!, picks[1] ?? 0], '');
    });
    playPopup();
  }

  /** A second flow of one kind takes the place of the first. */
  private static show(window: StoryPopUp, onResult: (result: number) => void): void {
    const { windows } = StroyEventCall;
    windows.get(window.constructor)?.destroy();
    windows.set(window.constructor, window);
    window.ask((result) => {
      windows.delete(window.constructor);
      onResult(result);
    });
  }
}
