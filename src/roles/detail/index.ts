/*
 * Registers both windows and merges their types into Registry, so lookups by name are typed.
 */
import { type Provided, provide } from '@/core/registry';
import { Dialog_RoleDetail } from './Dialog_RoleDetail';
import { NewShuxingTip } from './NewShuxingTip';

const classes = provide({ Dialog_RoleDetail, NewShuxingTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
