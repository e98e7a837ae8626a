/*
 * Registers the window and the tip by name, and adds their types to the registry.
 */
import { type Provided, provide } from '@/core/registry';
import { EquipmentWindow } from './EquipmentWindow';
import { QsqhTip } from './QsqhTip';

const classes = provide({ EquipmentWindow, QsqhTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
