/*
 * Puts both skill windows into the registry and merges their types into its interface.
 */
import { type Provided, provide } from '@/core/registry';
import { SkillShowWindow } from './SkillShowWindow';
import { SkillShowWindowRe } from './SkillShowWindowRe';

const classes = provide({ SkillShowWindow, SkillShowWindowRe });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
