/*
 * Shows a stage panel reached by two taps, and the loading screen on the way into a dungeon.
 */
import { leaveDungeon } from '#test/kit/dungeon';
import { loader, open, pass, type Scene, tap, until } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';

export default {
  cleared: async () => {
    await open('dungeons');
    await tap('map/btn4');
    await tap('panel/btn_gq5');
  },
  dxcLoading: async () => {
    GameService.copy.req12310(7, 2, 1);
    await pass(300);
    // The screen is opened by hand only if neither sign of loading is there; otherwise it would be
    // opened a second time.
    if (!GConst.IS_LOADING && !loader().curLoading()) await open('dxcLoading');
    await pass(700);
    return async () => {
      // The request starts a real entry, so leaving has to wait until loading is over.
      await until(() => !GConst.IS_LOADING, 'the loading screen is gone');
      await leaveDungeon();
    };
  },
} satisfies Record<string, Scene>;
