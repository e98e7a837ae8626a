/*
 * Registers the line-up classes under their own names through `provide` and merges the type of the
 * result into the `Registry` interface, so that a class added to this one list is registered and
 * typed together.
 */
import { type Provided, provide } from '@/core/registry';
import { PrepareForBattle } from './PrepareForBattle';
import { SelectCharacterTc } from './pickers/SelectCharacterTc';
import { SelectPetTc } from './pickers/SelectPetTc';
import { SelectSkillTc } from './pickers/SelectSkillTc';
import { PresetConst_yushe_ty } from './presets/PresetConst_yushe_ty';
import { PresetTeamTc } from './presets/PresetTeamTc';
import { SkillInfoTip } from './tips/SkillInfoTip';

const classes = provide({
  PrepareForBattle,
  PresetConst_yushe_ty,
  PresetTeamTc,
  SelectCharacterTc,
  SelectPetTc,
  SelectSkillTc,
  SkillInfoTip,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
