/*
 * Puts ReplaceEquipment_mowang into the core registry and adds its type to Registry.
 */
import { type Provided, provide } from '@/core/registry';
import { ReplaceEquipment_mowang } from './ReplaceEquipment_mowang';

const classes = provide({ ReplaceEquipment_mowang });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
