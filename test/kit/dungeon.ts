import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { given, OPENING, pass, until } from './scenes';

/**
 * The short way into a dungeon run, for scenes and, through `game.play`, for tests. Once inside, the states of
 * `test/states/dungeon.ts` lead on: `await given('dungeon.fight', 'boss')`.
 */

const LOADING = 20_000;

async function arrive(isThere: (map: number) => boolean): Promise<void> {
  await until(() => isThere(Number(GameService.scene.mySceneInfo?.sceneid)), 'the map is entered', LOADING);
  await pass(OPENING);
  await until(() => !GConst.IS_LOADING, 'the loading screen is gone', LOADING);
}

/**
 * Enters a stage, by default the last one that the mid-game account has cleared. Floor 2 is the boss's. Rooms, altars and
 * treasure lie at random places and would stop a walk, so they are taken away unless `events` is set.
 */
export async function enterDungeon({ chapter = 7, stage = 2, floor = 0, events = false } = {}): Promise<void> {
  GameService.copy.req12310(chapter, stage, 1);
  await arrive((map) => map > GConst.ID_MAP_CITY);
  if (floor > 0) {
    const wanted = await given<number>('dungeon.floor', floor);
    await arrive((map) => map === wanted);
  }
  if (!events) await given('dungeonEvents.none');
}

/** Gives the run up and goes home. */
export async function leaveDungeon(): Promise<void> {
  GameService.copy.reqBackCity();
  await arrive((map) => map === GConst.ID_MAP_CITY);
}
