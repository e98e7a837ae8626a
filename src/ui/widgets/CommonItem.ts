import { ItemListBase } from './ItemListBase';

export declare class CommonItem extends ItemListBase {}

declare module '@/core/registry' {
  interface Registry {
    CommonItem: typeof CommonItem;
  }
}
