/*
 * Owns the stick's view and its `NewJoyStick` adapter within a HUD area. `show` and `hide` only
 * switch the adapter's events; the stick's own bus listeners last until `destroy`.
 */
import type { UIComponent } from '@/engine/ui';
import { STICK } from './JoystickModule';
import { NewJoyStick } from './NewJoyStick';

/** The stick in its area of the HUD. */
export class HudJoystick {
  private readonly view = STICK.createInstance();
  private readonly adapter = new NewJoyStick(this.view);

  constructor(area: UIComponent) {
    area.addChild(this.view);
    this.adapter.stick.initEvent();
    this.hide();
  }

  show(): void {
    this.adapter.initEvt();
  }

  hide(): void {
    this.adapter.removeEvt();
  }

  destroy(): void {
    this.hide();
    this.adapter.stick.release();
    this.view.dispose();
  }
}
