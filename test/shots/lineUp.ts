/*
 * Opens the line-up window and puts a picker, a tip or a wounded party on it. The builders take
 * functions, because the team may only be read once the window is open and the battle data is
 * there.
 */
import { GameService } from '@/core/services/GameService';
import { given, loader, OPENING, open, pass, type Scene, tap } from '../kit/scenes';

/**
 * Reads the current team on each call, so nothing is kept from an earlier scene.
 */
const team = () => GameService.battle.battleConfig!;

/** The line-up of the example with something on top of it. */
const over =
  (show: () => unknown): Scene =>
  async () => {
    await open('kzzb');
    await show();
    await pass(OPENING);
  };

/**
 * Opens the line-up for one mode and then applies the wounds through that mode's command, so the
 * open window is what has to show them. A further step, such as a tap on a fallen member, runs
 * after that.
 */
const woundedIn =
  (copYtype: number, cmd: number, then?: () => unknown): Scene =>
  async () => {
    await open('kzzb', { copYtype });
    await given('lineUp.wounded', cmd);
    await then?.();
  };

export default {
  characters: over(() => loader().openCharacterTc(2, team().js)),
  elements: over(async () => {
    await tap('btn_12');
    await tap('SelectCharacterTc/n0/n11');
  }),
  pets: over(() => loader().openSelectPetTc(1, team().pet)),
  skills: over(() => loader().openSelectSkillTc(1, team()['1_skill'])),
  characterSkills: over(() => loader().showSkillInfoTip(team().js[2]!, 1, 2)),
  bonuses: over(async () => {
    await tap('btn_11/n19');
    await tap('SkillInfoTip/list/#0/n37');
  }),
  petSkills: over(() => tap('btn_21/n19')),
  presets: over(() => loader().showPresetTeamTc(team().js, team().pet, team()['1_skill'], 1)),
  plans: over(() => tap('n65')),
  tower: woundedIn(3, 12430),
  fallen: woundedIn(3, 12430, () => tap('btn_13')),
  endless: woundedIn(4, 12450),
  sparse: async () => {
    // The number of pet places is cut to 1 before the window opens, and the undo sets it back to
    // 3.
    await given('player.has', { max_pet_num: 1 });
    await open('kzzb', { copYtype: 2, canshu: { floor: 3, type: 5 } });
    await given('lineUp.sparse');
    await pass(OPENING);
    return () => given('player.has', { max_pet_num: 3 });
  },
} satisfies Record<string, Scene>;
