import { type Container, Sprite, Texture } from 'pixi.js';
import { res } from '@/engine/res';
import { Tween } from '@/engine/Tween';

const loadingBmW = 88;
const loadingBmH = 200;
/** A fast load shows nothing. */
const WAIT = 800;
const FADE = 300;

/** The silhouette that stands in for a body while it loads. */
export class Placeholder {
  private loadingBm: Sprite | null = null;

  constructor(private readonly actor: Container) {}

  show(scale: number): void {
    const picture = (this.loadingBm ??= new Sprite({ label: 'pro_loading' }));
    picture.texture = res.getRes<Texture>('lg_tem_png') ?? Texture.EMPTY;
    picture.setSize(loadingBmW * scale, loadingBmH * scale);
    // Centred, with its lower edge at the actor's origin: scale 2 gives 176 by 400 at (-88, -400).
    picture.position.set((-loadingBmW * scale) / 2, -loadingBmH * scale);
    // While it is up, a repeated call only resizes it and does not restart the fade.
    if (picture.parent) return;
    picture.alpha = 0;
    this.actor.addChild(picture);
    Tween.get(picture, { override: true }).wait(WAIT).to({ alpha: 1 }, FADE, 'sineIn');
  }

  hide(): void {
    if (!this.loadingBm) return;
    Tween.removeTweens(this.loadingBm);
    this.loadingBm.removeFromParent();
  }
}
