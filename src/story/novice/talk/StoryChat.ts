import type { Container } from 'pixi.js';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { fadeTimes, withName } from './lineRules';

const VIEW = view('dixiacheng_fuben', 'chat');
const DEFAULT_TIME = 2000;
/** Shorter lines are pauses. */
const SHORTEST_SHOWN = 100;
/** From the speaker's feet, in the bubble's own sizes; clear of the life bars, which are drawn over it. */
const OFFSET = { x: -0.4, y: -2.45 };

/** One line of a talk, and the bubble that shows it. */
export class StoryChat {
  /** When the line ends, on the engine clock. */
  readonly time_next: number;
  private readonly _textMsg: string;
  private readonly _time_keep: number;
  private bubble: ShownBy<typeof VIEW> | null = null;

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
    if (!this._textMsg || this._time_keep < SHORTEST_SHOWN || !needUIPackage(VIEW.packageName)) return;
    const bubble = (this.bubble = speaker.addChild(VIEW.createInstance()));
    const [fadeIn, hold, fadeOut] = fadeTimes(this._time_keep);
    bubble.touchable = false;
    bubble.m_n0.url = cacheCDN.battle().markUrl('img_chat.png');
    bubble.m_n2.text = this._textMsg;
    bubble.alpha = 0;
    bubble.setXY(OFFSET.x * bubble.width, OFFSET.y * bubble.height);
    Tween.get(bubble).to({ alpha: 1 }, fadeIn).wait(hold).to({ alpha: 0 }, fadeOut).call(this.remove, this);
  }

  remove(): void {
    if (!this.bubble) return;
    Tween.removeTweens(this.bubble);
    this.bubble.dispose();
    this.bubble = null;
  }
}
