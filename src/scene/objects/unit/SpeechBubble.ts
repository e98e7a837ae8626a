import { type Container, Point } from 'pixi.js';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { stageRoot } from '@/engine/onStage';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GameEffectLayer } from '../../GameEffectLayer';

const VIEW = view('dixiacheng_fuben', 'chat');
/** Pixels between a bubble and the edges of the screen; the upper one has buttons. */
const MARGIN = { x: 48, top: 76, bottom: 24 };
/** The picture's own shape, and where its tail ends while it is above the speaker. */
const BODY = { left: 6, top: 6, right: 250, bottom: 94 };
const TAIL = { x: 100, length: 20, low: 92 };
/** Where the tail ends, from the speaker's feet: clear of the life bar. */
const OVER_HEAD = { x: 0, y: -200 };
/** Pixels from the end of the tail to the middle of the head, and from there to its side. */
const HEAD = { y: 50, x: 50 };

export const within = (value: number, low: number, high: number): number => Math.max(low, Math.min(high, value));

function isSeen(object: Container): boolean {
  let node: Container | null = object;
  while (node && node !== stageRoot && node.visible && node.alpha > 0) node = node.parent;
  return node === stageRoot;
}

/**
 * What somebody on the map says. The bubble is above its speaker, or beside one whose head is at the top of the screen, and
 * always whole; it fades by itself.
 */
export class SpeechBubble {
  private readonly view = VIEW.createInstance();
  private readonly at = new Point();

  /** Null without the package that has the bubble. */
  static show(
    speaker: Container,
    text: string,
    times: readonly [fadeIn: number, hold: number, fadeOut: number],
  ): SpeechBubble | null {
    return needUIPackage(VIEW.packageName) ? new SpeechBubble(speaker, text, times) : null;
  }

  private constructor(
    private readonly speaker: Container,
    text: string,
    [fadeIn, hold, fadeOut]: readonly [number, number, number],
  ) {
    const { view } = this;
    view.touchable = false;
    view.m_n0.url = cacheCDN.battle().markUrl('img_chat.png');
    view.m_n2.text = text;
    view.alpha = 0;
    GameEffectLayer.I.addImg(view);
    this.place();
    clock.onFrame(this.place, this);
    Tween.get(view).to({ alpha: 1 }, fadeIn).wait(hold).to({ alpha: 0 }, fadeOut).call(this.remove, this);
  }

  get isShown(): boolean {
    return !this.view.disposed;
  }

  remove(): void {
    const { view } = this;
    if (view.disposed) return;
    clock.offFrame(this.place, this);
    Tween.removeTweens(view);
    if (view.parent === GameEffectLayer.I) GameEffectLayer.I.removeImg(view);
    view.dispose();
  }

  private place(): void {
    const { view, speaker, at } = this;
    view.visible = !speaker.destroyed && isSeen(speaker);
    if (!view.visible) return;
    const { x, y } = speaker.toGlobal(OVER_HEAD, at);
    const [left, right] = [MARGIN.x - BODY.left, stage.stageWidth - MARGIN.x - BODY.right];
    const [top, bottom] = [MARGIN.top - BODY.top, stage.stageHeight - MARGIN.bottom - BODY.bottom - TAIL.length];
    const above = y - TAIL.length - BODY.bottom;
    if (above >= top) {
      view.setXY(within(x - TAIL.x, left, right), Math.min(above, bottom));
      view.m_tail.setXY(within(x - view.x, BODY.left + 24, BODY.right - 24), TAIL.low);
      view.m_tail.angle = 0;
      return;
    }
    const aside = HEAD.x + TAIL.length;
    const isRight = x + aside - BODY.left <= right;
    view.setXY(within(isRight ? x + aside - BODY.left : x - aside - BODY.right, left, right), top);
    view.m_tail.setXY(
      isRight ? BODY.left + 2 : BODY.right - 2,
      within(y + HEAD.y - top, BODY.top + 24, BODY.bottom - 24),
    );
    view.m_tail.angle = isRight ? 90 : -90;
  }
}
