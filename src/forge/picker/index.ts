/*
 * Registers both picker classes by name, and merges their types into the registry's interface for
 * typed lookups.
 */
import { type Provided, provide } from '@/core/registry';
import { ReplaceEquipment } from './ReplaceEquipment';
import { ReplaceEquipment_mowang } from './ReplaceEquipment_mowang';

const classes = provide({ ReplaceEquipment, ReplaceEquipment_mowang });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
