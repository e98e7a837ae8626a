import type { ForgeLevelRow } from './forgeRows';

/** A level of casting a slot: what it takes, and what the piece in the slot gains. */
export class L_forge implements ForgeLevelRow {
  id = 0;
  material = 0;
  maxdc = 0;
  mindc = 0;
  maxdef = 0;
  mindef = 0;
  hp = 0;
  maxhp = 0;
  mp = 0;
  maxmp = 0;
  blood = 0;
  crit = 0;
  huihun = 0;
  crit_hurt = 0;
  ignore_attack = 0;

  constructor(id: number, row: ForgeLevelRow) {
    for (const field of Object.keys(this) as (keyof ForgeLevelRow)[]) this[field] = row[field];
    this.id = id;
  }
}
