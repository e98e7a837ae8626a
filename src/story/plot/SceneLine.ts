import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import type { UIComponent } from '@/engine/ui';
import type { Transition } from '@/engine/ui/Transition';
import { PortraitSlots } from './PortraitSlots';
import { TypedLine } from './TypedLine';
import type { StageView } from './views';

/** Milliseconds between two taps that count. */
const TAP_GAP = 200;

/** Draws the lines of a plot: full-screen picture, portraits, speaker, typed words and transitions. */
export class SceneLine {
  readonly portraits: PortraitSlots;
  private readonly words: TypedLine;
  private transitions: Transition[] = [];
  private lastTap = -Infinity;

  /** `addressOf` resolves and holds a file of the plot pictures; `afterTransition` follows the end of each one. */
  constructor(
    private readonly view: StageView,
    private readonly addressOf: (file: string) => string,
    private readonly afterTransition?: () => void,
  ) {
    this.portraits = new PortraitSlots(view, addressOf, (owner, name) => this.play(name, undefined, owner));
    this.words = new TypedLine(view.m_txt_sec);
    view.m_duihua.url = addressOf('duihuakuang.png');
    view.m_n34.url = addressOf('xian.png');
    view.m_n35.url = addressOf('n35.png');
    view.m_n36.url = addressOf('n36.png');
    view.m_btn_click.leadsOn = true;
    this.clear();
  }

  /** False for a tap that follows the last accepted one too closely. */
  acceptTap(): boolean {
    if (clock.now - this.lastTap < TAP_GAP) return false;
    this.lastTap = clock.now;
    return true;
  }

  /** Ends what still runs of the former line, without its callbacks. */
  stop(): void {
    this.words.stop();
    for (const transition of this.transitions.splice(0)) transition.stop(true, false);
    this.showContinueMark(false);
  }

  clear(): void {
    this.stop();
    this.portraits.clear();
    this.setCg('');
    this.silence();
  }

  /** False when there is no such transition; `onEnd` doesn't come then. */
  play(name: string, onEnd?: () => void, owner: UIComponent = this.view): boolean {
    const transition = name ? owner.getTransition(name) : null;
    if (!transition) return false;
    this.transitions.push(transition);
    transition.play({
      onEnd: () => {
        this.afterTransition?.();
        onEnd?.();
      },
    });
    return true;
  }

  /** Takes "image;fade time"; an empty value removes the picture. */
  setCg(value: string): void {
    const { m_cg: picture } = this.view;
    const [image, fade] = value.split(';');
    Tween.removeTweens(picture);
    picture.url = image ? this.addressOf(`${image}.jpg`) : '';
    picture.visible = !!image;
    picture.alpha = 1;
    if (Number(fade) > 0) Tween.get(picture).to({ alpha: 0 }, Number(fade));
  }

  /** Types the words at `interval` milliseconds a character; the continue mark shows at their end. */
  say(key: string, speaker: string, words: string, interval: number, onTyped?: () => void): void {
    this.setSpeaker(speaker);
    this.view.m_frame.visible = true;
    this.words.type(key, words, interval, () => {
      this.showContinueMark(true);
      onTyped?.();
    });
  }

  /** For a line without words. */
  silence(): void {
    this.setSpeaker('');
    this.view.m_frame.visible = false;
    this.words.clear();
  }

  finishTyping(): void {
    this.words.finish();
  }

  stopTyping(): void {
    this.words.stop();
  }

  showContinueMark(visible: boolean): void {
    this.view.m_n6.visible = visible;
  }

  private setSpeaker(name: string): void {
    this.view.m_n34.visible = name !== '';
    this.view.m_txt_name.text = name;
  }
}
