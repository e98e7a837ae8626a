/*
 * Holds the HUD's `m_com_skill` component in a field that can't be reassigned.
 */
import type { HudView } from '../hud/hudView';

/** TODO(dungeon): the skill bar. */
export class Skillview {
  constructor(readonly _comp: HudView['m_com_skill']) {}

  initView(): void {}

  removeEvent(): void {}

  destroy(): void {}

  stateXinshou(_on: boolean): void {}
}
