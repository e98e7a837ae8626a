/*
 * Walks the party across dungeon maps and stops at a chosen distance from the portal, checking the
 * view on the way. `cross` enters a dungeon, moves on to the chapter's map, waits until it runs
 * and then walks; the condition it is given decides where the walk ends. It answers the function
 * that leads home, which each scene has to return so that the dungeon is left again. The events
 * scene also lays out one row of events above another once the party has stopped.
 */
import type { PointData } from 'pixi.js';
import { MAPS } from '#content/tables/kit/world';
import { quiet } from '#test/kit/direct';
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { walkTo } from '#test/kit/joystick';
import { given, loader, pass, type Scene, until } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { viewPortCtrl } from '@/scene/map/viewPortCtrl';
import { EventKind } from '@/scene/world/dungeonEvents';

const TILE = 512;
/** Cells from the portal where it has opened but is not touched yet. */
const BEFORE_PORTAL = 17;

/** Throws when the camera has left the map or a tile on screen is missing. */
function checkView(): void {
  const { viewRect: view, mapWidth, mapHeight } = viewPortCtrl.I;
  // A view that ends exactly on the map's right or bottom edge still passes.
  if (view.x < 0 || view.y < 0 || view.right > mapWidth || view.bottom > mapHeight)
    throw new Error('The camera is outside the map');
  const tiles = GameSceneManager.I.getMapTiles();
  // Counts from the tile under the left edge to the last one that starts before the right edge. A
  // view from 700 to 1980 needs columns 1 to 3, since 3 * 512 = 1536 lies inside it and 4 * 512 =
  // 2048 does not.
  for (let column = Math.floor(view.x / TILE); column * TILE < view.right; column++) {
    for (let row = Math.floor(view.y / TILE); row * TILE < view.bottom; row++) {
      if (!tiles[column]?.[row]) throw new Error(`Tile ${row}_${column} is on screen but not there`);
    }
  }
}

/** Walks the party over the map of a chapter until `there` holds; answers the way home. */
async function cross(chapter: number, there: (cellsLeft: number) => unknown): Promise<() => Promise<void>> {
  await enterDungeon();
  const map = MAPS.secondFloor + chapter;
  const portal = await given<PointData>('scene.visit', map);
  await until(() => GameService.scene.mySceneInfo?.sceneid === map, 'the map is entered');
  await given('dungeonEvents.none');
  await quiet();
  await until(() => GConst.CC_1423_FLAG && !GConst.IS_LOADING, 'the map runs');
  // The goal lies two units left of the portal, so the walk does not aim at the portal itself.
  const side = { x: portal.x - 2, y: portal.y };
  // The view is checked before the distance, so a missing tile fails the scene even at the step
  // that would end the walk.
  await walkTo(side, () => {
    checkView();
    return there(MapUtil.getDistance(GameSceneManager.getPlayerLogicPoint(), portal));
  });
  return async () => {
    loader().closePortalTip();
    await leaveDungeon();
  };
}

const across = (chapter: number) => async () => {
  const home = await cross(chapter, (left) => left <= BEFORE_PORTAL);
  await pass(1500);
  return home;
};

export default {
  valley: across(1),
  cave: across(2),
  frost: across(4),
  desert: across(5),
  abyss: across(6),
  fire: across(8),
  dream: across(11),
  events: async () => {
    const home = await cross(1, (left) => left < 250);
    await pass(1800);
    const rooms = [
      [3, 0],
      [4, 0],
      [5, 0],
      [6, 1],
      [7, 0],
      [8, 0],
    ];
    const slots = [
      ...rooms.map(([arg_2, arg_3]) => ({ sj_type: EventKind.routine, arg_2, arg_3 })),
      { sj_type: EventKind.blessing },
      { sj_type: EventKind.prophecy },
      { sj_type: EventKind.choice, arg_1: 2 },
      { sj_type: EventKind.portal },
    ];
    // Ten slots make two rows of five: i = 0 lands at x = -52, y = -19, and i = 7 at x = (2 - 2) *
    // 26 = 0, y = 28.
    await given('scene.events', ...slots.map((slot, i) => ({ ...slot, x: ((i % 5) - 2) * 26, y: i < 5 ? -19 : 28 })));
    await quiet();
    const { x, y } = GameSceneManager.getPlayer()!;
    GameSceneManager.I.resetToCenter(x, y);
    await pass(500);
    return home;
  },
} satisfies Record<string, Scene>;
