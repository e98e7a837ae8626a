/*
 * Puts the line-up windows, pickers, presets and tips into the registry, where `use` finds them by
 * name. `PrepareForBattle` asks for the two team windows in this way and expects classes whose
 * constructors take no arguments, so each fixes its team profile in a small subclass here.
 */
import { type Provided, provide } from '@/core/registry';
import { fetchLineUp } from './fetchLineUp';
import { PrepareForBattle } from './PrepareForBattle';
import { SelectCharacterTc } from './pickers/SelectCharacterTc';
import { SelectPetTc } from './pickers/SelectPetTc';
import { SelectSkillTc } from './pickers/SelectSkillTc';
import { PresetConst_yushe_ty } from './presets/PresetConst_yushe_ty';
import { PresetTeamTc } from './presets/PresetTeamTc';
import { FOG_TEAMS, RUINS_TEAMS } from './teams/profiles';
import { TeamWindow } from './teams/TeamWindow';
import { SkillInfoTip } from './tips/SkillInfoTip';

class PrepareForBattleMw extends TeamWindow {
  constructor() {
    super(FOG_TEAMS);
  }
}

class PrepareForBattleRDomain extends TeamWindow {
  constructor() {
    super(RUINS_TEAMS);
  }
}

const classes = provide({
  PrepareForBattle,
  PrepareForBattleMw,
  PrepareForBattleRDomain,
  PresetConst_yushe_ty,
  PresetTeamTc,
  SelectCharacterTc,
  SelectPetTc,
  SelectSkillTc,
  SkillInfoTip,
  fetchLineUp,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
