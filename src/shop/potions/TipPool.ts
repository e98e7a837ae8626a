import type { TipLines } from '@/config/tables/GongFangConfig';
import { random } from '@/engine/random';

/** Draws tips by weight; none comes twice before all have been shown. */
export class TipPool {
  private left: TipLines[number][] = [];

  constructor(private readonly tips: TipLines = {}) {}

  /** Empty without tips. */
  randomOne(): string {
    if (this.left.length === 0) this.left = Object.values(this.tips);
    let roll = Math.floor(random() * this.left.reduce((sum, { gl }) => sum + gl, 0));
    const index = this.left.findIndex(({ gl }) => (roll -= gl) < 0);
    return this.left.splice(Math.max(0, index), 1)[0]?.tip ?? '';
  }
}
