/*
 * Registers the shared character classes under their own names and merges their types into
 * `Registry`, so that lookups by name are typed.
 */
import { type Provided, provide } from '@/core/registry';
import { _RoleService } from './_RoleService';
import { DEALINFO } from './DEALINFO';
import { JueseManager } from './JueseManager';
import { JueseRule } from './JueseRule';
import { RoleSkin } from './RoleSkin';

const classes = provide({ _RoleService, DEALINFO, JueseManager, JueseRule, RoleSkin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
