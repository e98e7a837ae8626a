import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { hudShows } from './dungeonHud';
import { walkTo } from './joystick';
import { given, open, pass, until } from './scenes';

const LOADING = 20_000;
/** The hero steps out of the door. */
const STEPPING_OUT = 1500;

export async function openTower(): Promise<void> {
  await open('trialtower');
  await pass(STEPPING_OUT);
}

export async function arriveOn(map: number): Promise<void> {
  await until(() => Number(GameService.scene.mySceneInfo?.sceneid) === map, 'the map is entered', LOADING);
  await pass(700);
  await hudShows();
  await pass(500);
}

/** Enters a floor whose blessings are picked already. */
export async function enterTowerFloor(floor: number): Promise<void> {
  await given('tower.at', floor - 1, { blessedFloor: floor, blessings: [1, 4, 7] });
  GameService.trialTower.req12432();
  await arriveOn(4001);
}

/** Walks up to the floor's first door, until its window opens. */
export async function meetDoor(): Promise<void> {
  const isPaused = () => !GConst.CC_1423_FLAG;
  await given('dungeon.toEvent', 0);
  await pass(1500);
  await walkTo(GameService.copy.dungeonsEventInfo!.sjInfo[0]!, isPaused);
  await until(isPaused, 'the door has paused the run');
  await pass(500);
}
