/*
 * Scenes of one window, each reached by opening it and tapping a fixed path in order. `inAbyss`
 * only builds the function; nothing opens until the scene is called.
 */
import { open, type Scene, tap } from '#test/kit/scenes';

const inAbyss =
  (...paths: string[]) =>
  async () => {
    await open('wuguangshenyuan');
    for (const path of paths) await tap(path);
  };

export default {
  cleared: inAbyss('n29/n36', 'WuGuangShenYuan_MWin/n73', 'WuGuangShenYuan_MWin/n47'),
  layers: inAbyss('WuGuangShenYuan_MWin/n48'),
  box: inAbyss('WuGuangShenYuan_MWin/n30'),
  tiers: inAbyss('WuGuangShenYuan_MWin/n30', 'WuGuangShenYuanBox/n6'),
} satisfies Record<string, Scene>;

/** The second curse is a bubble over the details. */
export const intended = { cleared: [/n67.* overlap/] };
