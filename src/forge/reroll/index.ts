/*
 * Registers the operations by name and merges their types into the registry, so that
 * use('EquipCopy') gives a typed class.
 */
import { type Provided, provide } from '@/core/registry';
import { EquipCopy } from './EquipCopy';
import { EquipReset } from './EquipReset';
import { SuitReset } from './SuitReset';

const classes = provide({ EquipCopy, EquipReset, SuitReset });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
