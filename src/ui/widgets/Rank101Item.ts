import { ItemListBase, type RewardEntry } from './ItemListBase';

/** A rank row's prizes; with a module key their icons are held until the module lets them go. */
export declare class Rank101Item extends ItemListBase {
  override setArray(rewards: readonly RewardEntry[], moduleKey?: string): void;
}

declare module '@/core/registry' {
  interface Registry {
    Rank101Item: typeof Rank101Item;
  }
}
