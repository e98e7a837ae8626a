import { given, open, type Scene, tap } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';

export default {
  quiz: async () => {
    await given('city.holds', { [GConst.JINBANG_COIN]: 20 });
    await open('jinbangtiming', 2);
    await tap('Jinbang_MWin/btn_start');
  },
  luckiest: () => moduleLoader().showCJXYBaoLvPanel(),
} satisfies Record<string, Scene>;
