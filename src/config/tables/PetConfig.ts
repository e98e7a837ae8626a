import { isValid, subset, type Table } from '../archive/store';

/** A kind of pet. */
export interface PetRow {
  id: number;
  /** Its class, from 1 on. */
  type: number;
  /** 1: hidden. */
  pingbi: number;
  /** Release date. */
  open: string;
  /** Its spirit item. */
  spirit: number;
}

/** Pets: their kinds, levels, evolution, skills and collections. */
export class PetConfig {
  /** The kinds by id; nothing before the table has come. */
  _petData: Table<PetRow> | null = null;

  parsePet(table: Table<PetRow>): void {
    this._petData = subset(table, isValid);
  }
}
