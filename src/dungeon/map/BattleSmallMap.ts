import type { PointData } from 'pixi.js';
import type { HudView } from '../hud/hudView';

/** TODO(dungeon): the minimap. */
export class BattleSmallMap {
  constructor(readonly _comp: HudView['m_map']) {}

  HPBox(_places: Record<number, PointData>): void {}

  destroy(): void {}
}
