import { SpaceTimeMgr } from '@/battle/timestop/SpaceTimeMgr';
import { SoundSpecialRule } from '@/config/rules/SoundSpecialRule';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';

/** The three ways out of a run. Each is answered by the run's settlement. */

function markLeaving(): void {
  moduleLoader().hideZhanyiSuccessWin();
  moduleLoader().closeStatisticsHurtPanel();
  SoundSpecialRule.I.SetIsLeaveCur(true);
  SoundSpecialRule.I.SetIsLeaveDxc(true);
}

export function leaveEarly(): void {
  GameService.copy.req12317();
  SpaceTimeMgr.ins()?.cleanRoleBuff();
  markLeaving();
}

export function leaveByEndDoor(): void {
  GameService.copy.req12313();
  markLeaving();
}

/** In the endless mode. */
export function leaveClearedLayer(): void {
  GameService.endless.reqExit();
  SpaceTimeMgr.ins()?.cleanRoleBuff();
  markLeaving();
}
