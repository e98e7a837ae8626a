/*
 * Clears the first floor, walks the party into its portal and accepts the question there, then
 * stops at the moment a scene asks for. The scenes differ only in what they wait for, the open
 * door or the end of the passage, and both leave the dungeon in their undo.
 */
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { walkTo } from '../kit/joystick';
import { given, inLanguage, pass, type Scene, tap, until } from '../kit/scenes';

/**
 * Reads the running passage the other way round, so it's also true before a passage has begun.
 */
const isThrough = () => !use('_ActionCollecter').is_porialing();

/** Walks into the portal of the first floor, and stops at a moment of the way. */
const passage =
  (moment: () => Promise<void>): Scene =>
  async () => {
    await enterDungeon();
    await given('dungeon.clear');
    await given('dungeon.toEvent', 0, 40);
    // The flag turns false when the portal has been reached, which ends the walk. The next wait
    // makes sure of it.
    await walkTo(GameService.copy.dungeonsEventInfo!.sjInfo[0]!, () => !GConst.CC_1423_FLAG);
    await until(() => !GConst.CC_1423_FLAG, 'the portal asks');
    await pass(700);
    // The button is addressed by its label, which depends on the language.
    await tap(`"${inLanguage('确定', 'OK')}"`);
    await moment();
    return leaveDungeon;
  };

export default {
  arriving: passage(async () => {
    await until(() => !GConst.isPortal, 'the door is open', 20_000);
    await pass(400);
  }),
  arrived: passage(() => until(isThrough, 'the party has arrived', 20_000)),
} satisfies Record<string, Scene>;
