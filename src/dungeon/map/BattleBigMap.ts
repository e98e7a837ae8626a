import type { PointData } from 'pixi.js';
import { NewUIWin } from '@/ui/windows/NewUIWin';

/** TODO(dungeon): the full map. */
export class BattleBigMap extends NewUIWin {
  setMap(): void {}

  HPBox(_places: Record<number, PointData>): void {}
}
