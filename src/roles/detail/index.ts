import { type Provided, provide } from '@/core/registry';
import { Dialog_RoleDetail } from './Dialog_RoleDetail';

const classes = provide({ Dialog_RoleDetail });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
