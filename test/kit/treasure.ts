import type { PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { enterDungeon } from './dungeon';
import { hudShows } from './dungeonHud';
import { walkTo } from './joystick';
import { given, OPENING, pass } from './scenes';

type Kind = 'chest' | 'mimic' | 'thief';

/** Empties the floor and puts a chest or a thief on the way ahead; answers its id. */
export async function placeTreasure(kind: Kind): Promise<number> {
  await given('dungeonEvents.peace');
  await pass(OPENING);
  const id = await given<number>('dungeonEvents.treasure', kind);
  await pass(OPENING);
  return id;
}

/** Walks after a unit until `stop` holds; by default until a fight begins. */
export async function pursue(id: number, stop: () => unknown = () => GConst.isAutoFight): Promise<void> {
  for (let laps = 0; !stop(); laps++) {
    const place: PointData | undefined = GameSceneManager.getMonster(id)?.logicPoint;
    if (!place || laps > 20) throw new Error(`The unit ${id} was not reached`);
    await walkTo({ x: place.x, y: place.y }, stop);
    await pass(100);
  }
}

/** The second floor of a chapter's last stage. */
export async function enterWardedFloor(): Promise<void> {
  await enterDungeon({ chapter: 6, stage: 5, floor: 1 });
  await hudShows();
}
