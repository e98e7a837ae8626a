/*
 * Registers both card dialogs by class name and adds their types to the registry.
 */
import { type Provided, provide } from '@/core/registry';
import { ReNameTip1 } from './ReNameTip1';
import { ReSexTip } from './ReSexTip';

const classes = provide({ ReNameTip1, ReSexTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
