/*
 * Fills and runs the dialogue window for one table row: portraits, opening transition, sounds,
 * effects and typed words. The window object is reused, so `setData` must overwrite what the
 * previous row left behind. Callers go through `initEvent`, `show` and `setData` in that order,
 * because the effects are dropped while the window is not showing. A tap closes the window and
 * then either runs the caller's callback or advances `NGManager`.
 */
import { ColorMatrixFilter } from 'pixi.js';
import type { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { use } from '@/core/registry';
import { Tween } from '@/engine/Tween';
import { type UIObject, view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { entriesOf, partsOf, playerName, textOf, timedWords, withName } from '../../plot/lineText';
import { TypedLine } from '../../plot/TypedLine';

export type DialogueRow = NonNullable<(typeof LocalConfig.duihuatxt)[number]>;

const VIEW = view('xinshou', 'duihua');
const PLOT_PICTURES = 'juqing';
const EFFECT_TIME = 1250;
const SWAY = { pixels: 10, ms: 500 };

/**
 * `offset` counts in steps of 255, while the filter adds fractions: 10 becomes about 0.039 on red,
 * green and blue, and alpha stays as it is. A filter made per call keeps two portraits from
 * sharing one matrix.
 */
function brighten(portrait: UIObject, offset: number): void {
  const filter = new ColorMatrixFilter();
  const add = offset / 255;
  filter.matrix = [1, 0, 0, 0, add, 0, 1, 0, 0, add, 0, 0, 1, 0, add, 0, 0, 0, 1, 0];
  portrait.filters = [filter];
}

function sway(portrait: UIObject, offset: number): void {
  const { y } = portrait;
  brighten(portrait, offset);
  Tween.get(portrait)
    .to({ y: y + SWAY.pixels }, SWAY.ms)
    .to({ y: y - SWAY.pixels }, SWAY.ms);
}

/** What the codes of the state column do to a portrait. */
const STATES = new Map<string, (portrait: UIObject) => unknown>([
  ['-1', (portrait) => brighten(portrait, 10)],
  ['1', (portrait) => brighten(portrait, -10)],
  ['2', (portrait) => Tween.get(portrait).to({ alpha: 0 }, 1000)],
  ['3', (portrait) => Tween.get(Object.assign(portrait, { alpha: 0.5 })).to({ alpha: 1 }, 1500)],
  ['4', (portrait) => sway(portrait, 50)],
  ['5', (portrait) => sway(portrait, -50)],
]);

/** A line of the page guide with its speakers; one tap ends it. */
export class NewGuildTalk extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly line = new TypedLine(this._viewComp.m_txt_sec);
  /**
   * Set by `playShow`; `clickNext` ignores taps while it is true.
   */
  private isTransitioning = false;
  private onTap: (() => void) | undefined;

  constructor() {
    super(VIEW);
    this.sortingOrder = App.FUI_LAYER_NEWER;
    const { m_duihua: frame, m_n27: ornament, m_n28: namePlate } = this.viewComp();
    frame.url = this.loadUI(PLOT_PICTURES, 'duihuakuang.png');
    ornament.url = this.loadUI(PLOT_PICTURES, 'n35.png');
    namePlate.url = this.loadUI(PLOT_PICTURES, 'xian.png');
    this._viewComp.leadsOn = true;
    this._viewComp.m_btn_play.visible = this._viewComp.m_btn_skip.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.clickNext);
  }

  setData(row: DialogueRow, onTap?: () => void): void {
    this.onTap = onTap;
    this.setPic(row);
    this.playShow(textOf(row.show));
    this.playSounds(partsOf(row.sound));
    this.playEffects(entriesOf(row.effect));
    this.line.clear();
    // The line's time is spread over its length with the player's name put in for X: 100 ms for "X
    // x" and a five-letter name give 7 characters and 14 ms.
    const text = timedWords(textOf(row.text));
    if (text) {
      const length = text.words.split('X').join(playerName()).length;
      this.line.type(`zhujiemian${row.id}`, withName(text.words), Math.trunc(text.ms / length));
    }
    this._viewComp.m_txt_name.text = row.name;
  }

  clickNext(): void {
    if (this.isTransitioning) return;
    // Closed before the callback runs, since a callback that shows the next dialogue reuses this
    // window and would see it hidden again.
    this.close();
    if (this.onTap) this.onTap();
    else this.skinNext();
  }

  skinNext(): void {
    use('NGManager').I.advance();
  }

  /**
   * Does not advance the guide, so `clearGuild` can drop a dialogue without completing its step.
   */
  close(): void {
    this.line.finish();
    this.stopEvent();
    this.hide();
  }

  private setPic({ picture, coordinate, state }: DialogueRow): void {
    const { m_z1, m_z2, m_z3, m_z4, m_z5 } = this._viewComp;
    const [pictures, places, states] = [partsOf(picture), partsOf(coordinate), partsOf(state)];
    for (const [i, holder] of [m_z1, m_z2, m_z3, m_z4, m_z5].entries()) {
      // Undo the last row's state first; a portrait faded out by state 2 would otherwise stay
      // invisible.
      Tween.removeTweens(holder);
      holder.filters = null;
      holder.alpha = 1;
      holder.visible = i < pictures.length;
      if (!holder.visible) continue;
      const [x, y] = (places[i] ?? '').split(',').map(Number);
      const address = this.loadUIPng(PLOT_PICTURES, pictures[i]!);
      // Show no picture until the speaker's own one has loaded.
      if (holder.url !== address) holder.url = '';
      holder.url = address;
      // Moved like the words, which stay at the bottom of the screen.
      holder.setXY((x || 0) + holder.driftX, (y || 0) + holder.driftY);
      holder.scale.x = -1;
      // Comes after `setXY`, because swaying reads the portrait's y as its middle. An unknown or
      // missing code changes nothing.
      STATES.get(states[i] ?? '')?.(holder);
    }
  }

  private playShow(name: string): void {
    const transition = name ? this._viewComp.getTransition(`t${name}`) : null;
    // Set before `play`, so that an `onEnd` called at once is not overwritten.
    this.isTransitioning = transition !== null;
    transition?.play({ onEnd: () => (this.isTransitioning = false) });
  }

  private playSounds([sound, ...rest]: string[]): void {
    const sounds = use('GameSoundManager');
    if (sound) sounds.I.playSND(sound, sounds.SOUND_TYPE_EFFECT, undefined, undefined, () => this.playSounds(rest));
  }

  /**
   * Plays the head of the list and passes the rest to the end callback. Closing the window breaks
   * the chain at the next effect.
   */
  private playEffects([effect, ...rest]: string[][]): void {
    if (!effect || !this.isShowing) return;
    const [id = 0, x = 0, y = 0] = effect.map(Number);
    use('EffectManager').playOneEffectScale(this, id, x, y, EFFECT_TIME, 1, 1, () => this.playEffects(rest));
  }
}
