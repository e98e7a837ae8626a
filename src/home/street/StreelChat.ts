import type { Container } from 'pixi.js';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';

const BUBBLE = view('jiayuanxitong2', 'chat');
const USUAL_TIME = 2000;
/** The shortest time in which a bubble can be read, in milliseconds. */
const SHORTEST = 100;
const FADE_IN = 300;
const FADE_OUT = 700;

/** How long a bubble fades in, stays and fades out. */
function phases(time: number): readonly [appear: number, stay: number, vanish: number] {
  if (time >= 1000) return [FADE_IN, time - 999, FADE_OUT];
  return [Math.trunc(time * 0.1), Math.trunc(time * 0.8), Math.trunc(time * 0.1)];
}

/** What a resident says, in a bubble over its head. */
export class StreelChat {
  objKey: number | string = 0;
  /** The time at which the bubble ends. */
  time_next = 0;
  private text = '';
  private _time_keep = 0;
  private bubble: ReturnType<typeof BUBBLE.createInstance> | null = null;

  setData(id: number | string, text: string, time: unknown): void {
    this.objKey = id;
    this.text = text;
    this._time_keep = Number(time) || 0;
    if (text && this._time_keep === 0) {
      projUtils.showTip(`${id}${GetTextUtil.gettext('台词时间为0 , 转化为默认的2秒')}`);
      this._time_keep = USUAL_TIME;
    }
    this.time_next = clock.now + this._time_keep;
  }

  showChat(parent: Container): void {
    this.recycleView();
    if (!this.text || this._time_keep < SHORTEST) return;
    const bubble = (this.bubble ??= this.createUI());
    parent.addChild(bubble);
    bubble.m_n2.text = StringUtil.replaceAll('{0}', this.text);
    bubble.alpha = 0;
    bubble.visible = true;
    bubble.setXY(-0.4 * bubble.width, -1.8 * bubble.height);
    const [appear, stay, vanish] = phases(this._time_keep);
    Tween.get(bubble, { override: true })
      .to({ alpha: 1 }, appear)
      .wait(stay)
      .to({ alpha: 0 }, vanish)
      .call(this.recycleView, this);
  }

  isChating(): boolean {
    return this.bubble?.parent != null;
  }

  destoryTopChat(): void {
    this.recycleView();
    this.text = '';
    this.objKey = this._time_keep = this.time_next = 0;
    this.bubble?.dispose();
    this.bubble = null;
  }

  recycleView(): void {
    if (!this.bubble) return;
    Tween.removeTweens(this.bubble);
    this.bubble.removeFromParent();
  }

  private createUI(): ReturnType<typeof BUBBLE.createInstance> {
    const bubble = BUBBLE.createInstance();
    bubble.touchable = false;
    return bubble;
  }
}
