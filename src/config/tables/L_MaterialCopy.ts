/*
 * Turns one table row into a record that can't change after construction: the name goes through
 * `String` and each other cell through `toNumber`, so readers needn't care how a cell was written.
 */
import { toNumber } from '../archive/cells';
import type { MaterialCopyRow } from './BossConfig';

/** A material dungeon. */
export class L_MaterialCopy {
  readonly id: number;
  readonly name: string;
  readonly reward: number;
  readonly challenge_times: number;
  readonly sweep_times: number;
  readonly cost_ingot: number;
  readonly mapid: number;

  constructor(row: MaterialCopyRow) {
    this.id = toNumber(row.id);
    this.name = String(row.name);
    this.reward = toNumber(row.reward);
    this.challenge_times = toNumber(row.challenge_times);
    this.sweep_times = toNumber(row.sweep_times);
    this.cost_ingot = toNumber(row.cost_ingot);
    this.mapid = toNumber(row.mapid);
  }
}
