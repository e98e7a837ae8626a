import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';

export const isTimeStopped = (): boolean => use('SpaceTimeMgr').ins()?.battle_isPauseing() ?? false;

/** During a time stop, and while a pause that the server granted lasts. */
export const isBattlePaused = (): boolean => isTimeStopped() || !GConst.CC_1423_FLAG;
