import { given, open, type Scene, tap } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';

export default {
  quiz: async () => {
    await given('city.holds', { [GConst.JINBANG_COIN]: 20 });
    await open('jinbangtiming', 2);
    await tap('Jinbang_MWin/btn_start');
  },
  showCJXYBaoLvPanel() {
    // Each call makes a further notice, which the player closes: this scene can't be repeated.
    const loader = moduleLoader();
    loader.showCJXYBaoLvPanel.call(loader);
  },
} satisfies Record<string, Scene>;
