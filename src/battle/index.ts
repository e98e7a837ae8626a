/*
 * Registers the battle classes by name and merges their types into the Registry interface, so that
 * looking them up is typed.
 */
import { type Provided, provide } from '@/core/registry';
import { _BattleService } from './_BattleService';
import { BattleManager } from './BattleManager';
import { ObjectManager } from './ObjectManager';
import { SkillManager } from './SkillManager';

const classes = provide({ _BattleService, BattleManager, ObjectManager, SkillManager });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
