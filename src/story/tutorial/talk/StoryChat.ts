import type { Container } from 'pixi.js';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { SpeechBubble } from '@/scene/objects/unit/SpeechBubble';
import { fadeTimes, withName } from './lineRules';

const DEFAULT_TIME = 2000;
/** Shorter lines are pauses. */
const SHORTEST_SHOWN = 100;

/** One line of a talk, and the bubble that shows it. */
export class StoryChat {
  /** When the line ends, on the engine clock. */
  readonly time_next: number;
  private readonly _textMsg: string;
  private readonly _time_keep: number;
  private bubble: SpeechBubble | null = null;

  /** `key` names the line in a warning. */
  constructor(key: string, text: string, ms: number) {
    this._textMsg = withName(text, GameService.myDetail.myDetail.name);
    const lacksTime = !!text && ms === 0;
    if (lacksTime) projUtils.showTip(gettext('{0}台词时间为0 , 转化为默认的2秒', key));
    this._time_keep = lacksTime ? DEFAULT_TIME : ms;
    this.time_next = clock.now + this._time_keep;
  }

  /** The bubble fades by itself and is gone afterwards. */
  showChat(speaker: Container): void {
    if (!this._textMsg || this._time_keep < SHORTEST_SHOWN) return;
    this.bubble = SpeechBubble.show(speaker, this._textMsg, fadeTimes(this._time_keep));
  }

  remove(): void {
    this.bubble?.remove();
    this.bubble = null;
  }
}
