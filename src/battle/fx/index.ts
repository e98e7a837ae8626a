/*
 * Registers the battle effect classes under their own names, so that other code can look them up
 * in the registry instead of importing them.
 */
import { type Provided, provide } from '@/core/registry';
import { BmProBar } from './BmProBar';
import { EffectManager } from './EffectManager';
import { RoundFly2 } from './RoundFly2';
import { RoundFly3 } from './RoundFly3';
import { SceneEffect } from './SceneEffect';
import { SceneSkill } from './SceneSkill';
import { SceneSkillEffect } from './SceneSkillEffect';
import { SkillFont } from './SkillFont';
import { SkillFontEff } from './SkillFontEff';
import { shakeMap } from './shakeMap';
import { TextEffectManager } from './TextEffectManager';
import { TouchEffect } from './TouchEffect';

const classes = provide({
  BmProBar,
  EffectManager,
  RoundFly2,
  RoundFly3,
  SceneEffect,
  SceneSkill,
  SceneSkillEffect,
  SkillFont,
  SkillFontEff,
  shakeMap,
  TextEffectManager,
  TouchEffect,
});
declare module '@/core/registry' {
  // Derived from the object above, so a class added there is typed in the registry too, without a
  // second list.
  interface Registry extends Provided<typeof classes> {}
}
