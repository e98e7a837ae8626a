/*
 * Registers the tower's classes with the shared registry when it is loaded, so this module must be
 * imported before they are looked up there.
 */
import { type Provided, provide } from '@/core/registry';
import { _TrialTowerService } from './_TrialTowerService';
import { TrialTowerDoor } from './floor/TrialTowerDoor';
import { TrialTowerSkill } from './floor/TrialTowerSkill';
import { TrialTowerBuffTc } from './popups/TrialTowerBuffTc';
import { TrialTowerCommon } from './TrialTowerCommon';
import { TrialTowerTest } from './TrialTowerTest';
import { TrialTowerWin } from './window/TrialTowerWin';

const classes = provide({
  _TrialTowerService,
  TrialTowerWin,
  TrialTowerCommon,
  TrialTowerDoor,
  TrialTowerSkill,
  TrialTowerBuffTc,
  TrialTowerTest,
});
/**
 * Derives the registry's types from the same list, so a class added above is typed without a
 * second entry.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
