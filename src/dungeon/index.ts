/*
 * Puts the two dungeon classes into the registry and adds their types to `Registry`.
 */
import { type Provided, provide } from '@/core/registry';
import { Calculatedamage } from './Calculatedamage';
import { ModuleItem } from './ModuleItem';

const classes = provide({ ModuleItem, Calculatedamage });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
