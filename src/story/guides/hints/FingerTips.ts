/*
 * Plays a finger effect that moves from one control to another inside a host component. Each start
 * first removes the finger before it, then sets up a tween, a resize listener and a timer, and
 * removeFinger undoes all of them together.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import type { SceneEffect } from '@/battle/fx/SceneEffect';
import { clock } from '@/engine/clock';
import { Ev, listen, unlisten } from '@/engine/events';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import type { UIComponent, UIObject } from '@/engine/ui';

const EFFECT = { id: 7188, cycle: 3000 };
/** Where the fingertip lies in the effect's frames. */
const TIP = { x: 213, y: 233 };
const LIFE = 2000;

/** A finger that slides from one control to another. */
export class FingerTips {
  private finger: SceneEffect | null = null;
  private _time: number | undefined;
  private arrive: () => void = () => {};

  initData(host: UIComponent, from: UIObject, to: UIObject, duration = 1000): void {
    this.removeFinger();
    const finger = (this.finger = EffectManager.create());
    // The share picks the point on the control: 0 is its top left corner, 0.5 its middle. Taking
    // off TIP puts the fingertip there instead of the frame's corner, so a target at (300, 400)
    // places the effect at (87, 167).
    const pointAt = (control: UIObject, share: number) => {
      const { x, y } = host.toLocal({ x: control.width * share, y: control.height * share }, control);
      return { x: Math.trunc(x - TIP.x), y: Math.trunc(y - TIP.y) };
    };
    finger.label = 'fingerTips';
    host.addChild(finger);
    finger.playEffectOnce(EFFECT.id, EFFECT.cycle, false, 0);
    finger.position.copyFrom(pointAt(from, 0));
    Tween.get(finger).to(pointAt(to, 0.5), duration / 3);
    // On a new screen size, jump to the target: the controls have moved.
    this.arrive = () => {
      Tween.removeTweens(finger);
      finger.position.copyFrom(pointAt(to, 0.5));
    };
    listen(stage, Ev.RESIZE, this.arrive, this);
    // The finger goes after LIFE whatever the duration; the slide itself takes a third of the
    // duration.
    this._time = clock.once(LIFE, this.removeFinger, this);
  }

  removeFinger(): void {
    clock.clear(this._time);
    if (!this.finger) return;
    unlisten(stage, Ev.RESIZE, this.arrive, this);
    Tween.removeTweens(this.finger);
    this.finger.label = '';
    EffectManager.toPool(this.finger);
    this.finger = null;
  }
}
