import { wornKey } from '@/config/rules/equipment';

type Worn = Readonly<Record<number, { entry: number } | undefined>> | undefined;

const pairOf = (worn: Worn, type: number) => [worn?.[wornKey(type)], worn?.[wornKey(type + 1)]] as const;

/** A piece of a paired type may fill a free slot beside another item, or replace its like in a full pair. */
export function canWearPaired(worn: Worn, type: number, entry: number): boolean {
  const [first, second] = pairOf(worn, type);
  const isWorn = first?.entry === entry || second?.entry === entry;
  return first && second ? isWorn : !isWorn;
}

/** The slot that it goes to; null when both hold other items. */
export function slotForPaired(worn: Worn, type: number, entry: number): number | null {
  const pair = pairOf(worn, type);
  const free = pair.indexOf(undefined);
  const at = free >= 0 ? free : pair.findIndex((piece) => piece?.entry === entry);
  return at >= 0 ? type + at : null;
}
