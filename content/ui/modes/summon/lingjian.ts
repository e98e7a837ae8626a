import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { definePackage } from '@/engine/ui/author';
import { trade, tradeSkins } from './lingjian/trade';

/** The boss event of the gods. */

const lingjian = definePackage('lingjian', { ...trade, ...modePass('封神战令', '随机首领契约书') });
export default lingjian;

export const skins = {
  ...tradeSkins,
  ...passPictures('lingjian/zhanling', {
    land: { mood: 'frost', seed: 31, moon: [0.84, 0.2, 0.1], castle: [0.84, 0.66, 0.26], trees: false },
    shape: 'rune-sword',
    tone: 'sapphire',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    lingjian: typeof lingjian;
  }
}
