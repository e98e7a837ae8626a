import { moduleLoader } from '@/core/openModule';
import type { TipButtons } from '../loader/ItemTips';

interface TipOptions {
  /** A `TipMode`; without one the tip has neither buttons nor a place for them. */
  mode?: number;
  /** The page of the bag that the item lies in. */
  page?: number;
  /** Equipment shows beside the piece that is worn. */
  besideWorn?: boolean;
  /** The buttons, where the mode has them. */
  first?: string;
  second?: string;
  onFirst?(): unknown;
  onSecond?(): unknown;
}

/** Rejects arrays: a pair of id and count has no `entry`. */
type NoList<T> = T extends readonly unknown[] ? never : T;

const PLAIN = 1;
/** The pages of items that lie nowhere: by themselves, and beside a worn piece. */
const [NOWHERE, COMPARED] = [-1, -2];

/** Tells what an item is, in the tip that fits it: a record of the bag, or an item id and a count. */
export function explain<T extends object>(item: NoList<T>, options: TipOptions = {}): void {
  const { mode = PLAIN, besideWorn, page = besideWorn ? COMPARED : NOWHERE } = options;
  const { first = '', second = '', onFirst = null, onSecond = null } = options;
  const buttons: TipButtons = first || second ? [first, second, onFirst, onSecond] : [];
  if (besideWorn) moduleLoader().showItemTips_withWear(mode, item, page, ...buttons);
  else moduleLoader().showItemTips(mode, item, page, ...buttons);
}
