import type { HudView } from '../hud/hudView';

/** TODO(dungeon): the joystick in its area of the HUD. */
export class HudJoystick {
  constructor(private readonly area: HudView['m_test_joy']) {}

  show(): void {
    this.area.visible = true;
  }

  /** Also lets go of the stick. */
  hide(): void {
    this.area.visible = false;
  }

  destroy(): void {}
}
