/*
 * Shows the minimap, the full map and the portal mask in a dungeon run. Each scene enters the
 * dungeon itself and returns a clean-up that leaves it, after closing the map or mask if it opened
 * one.
 */
import type { PointData } from 'pixi.js';
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { walkTo } from '#test/kit/joystick';
import { given, loader, pass, type Scene, tap } from '#test/kit/scenes';

export default {
  minimap: async () => {
    await enterDungeon();
    // The given step answers with a point, which becomes the target of the walk.
    await walkTo(await given<PointData>('dungeonEvents.way', 0.09));
    await pass(600);
    return leaveDungeon;
  },
  fullMap: async () => {
    await enterDungeon();
    await given('dungeonEvents.peace');
    await walkTo(await given<PointData>('dungeonEvents.way', 0.55));
    // Given only after the walk, while peace comes before it, so the room is not there on the way.
    await given('dungeonEvents.room', 3);
    await tap('BattleMainUI/map');
    return async () => {
      await tap('BattleBigMap/btn_close');
      await leaveDungeon();
    };
  },
  openPortalMask: async () => {
    await enterDungeon();
    loader().openPortalMask();
    await pass(500);
    return () => {
      loader().hidePortalMask();
      return leaveDungeon();
    };
  },
} satisfies Record<string, Scene>;
