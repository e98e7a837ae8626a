/*
 * Registers the confirmation window and adds its type to the shared registry.
 */
import { type Provided, provide } from '@/core/registry';
import { EquipmentHecheng_Tip } from './EquipmentHecheng_Tip';

const classes = provide({ EquipmentHecheng_Tip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
