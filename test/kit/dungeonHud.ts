/*
 * Brings a test into a dungeon or onto a mode's map and back to the city. Both ways in end in
 * `hudShows`, the way out in `arriveHome`. Their conditions ask `hud` anew at every check, so a
 * window that comes or goes meanwhile is noticed.
 */
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { enterDungeon } from './dungeon';
import { given, loader, pass, until } from './scenes';

const LOADING = 20_000;

export const hud = () => loader().held.get('BattleMainUI');

export async function hudShows(): Promise<void> {
  // It fades in once its pictures are there.
  const isThere = () => hud()?.isShowing && hud()?.visible && hud()?.alpha === 1;
  await until(() => isThere() && !GConst.IS_LOADING, 'the HUD shows', LOADING);
  await pass(500);
}

export async function enterWithHud(floor = 0): Promise<void> {
  await enterDungeon({ floor });
  await hudShows();
}

/** Enters the map of a mode that the sample server doesn't play. */
export async function enterMap(map: number): Promise<void> {
  await given('dungeonHud.enterMap', map);
  await until(() => Number(GameService.scene.mySceneInfo?.sceneid) === map, 'the map is entered', LOADING);
  await pass(700);
  await hudShows();
}

export async function arriveHome(): Promise<void> {
  await until(
    () => Number(GameService.scene.mySceneInfo?.sceneid) === GConst.ID_MAP_CITY,
    'the city is entered',
    LOADING,
  );
  await pass(1000);
  // The city's id alone isn't enough: while the old HUD is still held, a following `hudShows`
  // could take it for the new one.
  await until(() => !hud(), 'the HUD is gone', LOADING);
}

/** Ends the run from wherever it stands. */
export async function goHome(): Promise<void> {
  loader().hideSettlement();
  loader().hideOfflineTip();
  GameService.copy.reqBackCity();
  await arriveHome();
}

/**
 * A window that isn't held yet gives undefined, so this waits for its opening, too.
 */
export const settled = (): Promise<void> =>
  until(() => loader().held.get('SettlementWindow')?.acting, 'the settlement is filled');
