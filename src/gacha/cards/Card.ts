import { use } from '@/core/registry';
import type { view } from '@/engine/ui';
import { type Actor, releaseActor, takeActor } from '@/ui/reveal/actors';
import type { ShownBy } from '@/ui/windows/createView';
import { skin } from '../lookups';
import type { CardEntry, CardFace } from './cardRules';

export type CardView = ShownBy<ReturnType<typeof view<'chouka', 'card'>>>;

const SHINE = 5007;
const FLIP = { x: 55, y: 266 };
/** Sort orders, counted from the slot. */
const [RESTING, FLIPPING] = [1, 4];

/** One dealt card, from face down to turned. */
export class Card {
  /** Taken off the queue: turned, or waiting for its reveal to close. */
  isTaken = false;
  /** Taken by a tap or an automatic run, and not by turning all at once. */
  fan = false;
  private flip: Actor | null = null;

  constructor(
    readonly view: CardView,
    readonly slot: number,
    readonly entry: CardEntry,
    readonly face: CardFace,
  ) {
    view.visible = true;
    view.m_role.url = face.picture && skin(face.picture);
    view.m_x.url = face.badge && skin(face.badge);
    view.m_n19.text = face.name;
    view.m_beimian.url = skin('kabei');
    this.showFace(false);
  }

  /** The shine, and the glow that hints at the grade. */
  light(): void {
    const { m_n12: shineHolder, m_n15: holder } = this.view;
    const effects = use('EffectManager');
    effects.playLoopEffect(shineHolder, SHINE, 0, 0, `sg${this.slot}`, 3000);
    if (!this.face.look) return;
    const [glow, x, y] = this.face.look.glow;
    effects.playLoopEffect(holder, glow, x, y, `bm${this.slot}`, 1000, 20_000);
  }

  fankaEff(): void {
    const { view, slot } = this;
    const { look } = this.face;
    if (!look) {
      this.showFace(true);
      return;
    }
    const [skeleton, scale] = look.flip;
    const flip = takeActor(view.m_n15);
    this.flip = flip;
    flip.position.set(FLIP.x, FLIP.y);
    flip.scale.set(scale);
    const settle = () => (view.sortingOrder = slot + RESTING);
    const play = () => {
      const sounds = use('GameSoundManager');
      sounds.I.playSND(sounds[look.sound]);
      view.sortingOrder = slot + FLIPPING;
      this.showFace(true);
      view.m_turn.play();
      flip.setActionAutoNext(false);
      flip.playAction('idle', -1, true, settle, this, 0, 1, null, 1);
    };
    flip.setDStyle(skeleton, play, this);
  }

  release(): void {
    for (const key of ['sg', 'bm']) use('EffectManager').removeLoopEffect(`${key}${this.slot}`, true);
    if (this.flip) releaseActor(this.flip);
    this.flip = null;
    this.view.m_turn.stop(true);
    this.view.visible = false;
  }

  private showFace(isUp: boolean): void {
    const { m_beimian: back, m_role, m_x, m_n19 } = this.view;
    back.visible = !isUp;
    for (const part of [m_role, m_x, m_n19]) part.visible = isUp;
  }
}
