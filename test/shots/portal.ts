import { _ActionCollecter } from '@/battle/player/_ActionCollecter';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { standInForHud, walkTo } from '../kit/joystick';
import { given, inLanguage, pass, type Scene, tap, until } from '../kit/scenes';

/** The way from one floor of a dungeon to the next. */
export default {
  question: async () => {
    standInForHud();
    await enterDungeon();
    await given('dungeon.clear');
    await given('dungeon.toEvent', 0, 26);
    await walkTo(GameService.copy.dungeonsEventInfo!.sjInfo[0]!, () => !GConst.CC_1423_FLAG);
    await pass(700);
  },
  leaving: async () => {
    await tap(`"${inLanguage('确定', 'OK')}"`);
  },
  arriving: async () => {
    await until(() => !GConst.isPortal, 'the door is open', 20_000);
    await until(() => GameSceneManager.getPlayer()?.alpha === 1, 'the leader has come through');
    await pass(400);
  },
  arrived: async () => {
    await until(() => !_ActionCollecter.is_porialing(), 'the party has arrived');
    return leaveDungeon;
  },
} satisfies Record<string, Scene>;
