import type { Cell } from '@/config/archive/cells';

type Level = 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;

/** A battle skill of the player, with the text and the cost of each further level. */
export interface BattleSkillRow extends Record<`effect${Level}` | `upgrade${Level}`, string> {
  id: number;
  name: string;
  /** The icon is "mk" and this number in the folder "zdjn". */
  png: number;
  /** The player level that unlocks it. */
  level: number;
  /** item;count|item;count, or 0 when items can't unlock it. */
  need: Cell;
  /** Milliseconds. */
  cd: number;
  energy: number;
  effect: string;
  story: string;
  /** 1 only in a fight, 2 only outside of one, otherwise anywhere. */
  zhandou: number;
  /** The cast action: 1 the violent one, 2 conjuring. */
  shifang: Cell;
  /** The preview: effect;x step;y step;scale|..., a sound for each, how they follow each other, the kind of number. */
  texiao: string;
  music: string;
  playtype: number;
  method: number;
}

/** One level of a passive skill. */
export interface PassiveSkillRow {
  id: number;
  type: number;
  level: number;
  name: string;
  /** The icon is "sk" and this number in the folder "bdjn". */
  png: number;
  txt: string;
  /** attribute id;value. Only the server reads it. */
  bonus?: string;
  /** item;count|item;count */
  need: string;
  /** kind;value */
  activation: string;
  /** The level that the types 1 to 3 must all have first. */
  activation2: number;
}
