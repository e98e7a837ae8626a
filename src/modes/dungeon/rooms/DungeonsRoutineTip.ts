/*
 * Asks the question of a routine room and sends the player's answer. `setData` stores which event
 * it is and has `routineQuestion` build the text and answers; `onAnswer` later uses the stored id
 * and type to choose the request.
 */
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { FigureQuestion } from '@/scene/popups/FigureQuestion';
import type { EventTouch } from '@/scene/world/dungeonEvents';
import { Room, routineQuestion } from './routineRooms';

/** Milliseconds on, off and on. */
const BELL_VIBRATION = [200, 100, 200];

/** A routine event room: the bell, the tombstone, the egg, a fountain, the demon or the coin bags. */
export class DungeonsRoutineTip extends FigureQuestion {
  private sjid = 0;
  private type = 0;

  setData({ targetid, changgui_type, changgui_type2 }: EventTouch): void {
    // Target ids count from 1, the requests from 0.
    this.sjid = targetid - 1;
    this.type = changgui_type;
    GConst.DXC_EVENT_CHANGGUI_TYPE2 = changgui_type2;
    this.ask(routineQuestion(changgui_type, changgui_type2, Number(GameService.myDetail.myDetail.xjl_found) === 1));
  }

  protected onAnswer(index: 1 | 2): void {
    const { copy, scene, trialTower } = GameService;
    GConst.DXC_EVENT_INDEX = index;
    if (index === 2) {
      // The second answer mostly means leaving and needs no request. With the coin bags it takes
      // the other bag, so the server must hear of it.
      if (this.type === Room.coinBags) copy.req12320(index, this.sjid);
      return;
    }
    // Platforms without vibration skip this.
    if (this.type === Room.bell) globalThis.navigator?.vibrate?.(BELL_VIBRATION);
    // The trial tower has a command of its own, which needs no index because only the first answer
    // gets here.
    if (scene.mapType === DungeonsRule.TYPE_MAP_TrialTower) trialTower.req12435(this.sjid);
    else copy.req12320(index, this.sjid);
  }
}
