import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { definePackage } from '@/engine/ui/author';
import { trade, tradeSkins } from './xinghongmingtan/trade';

/** The boss event of the crimson abyss. */

const xinghongmingtan = definePackage('xinghongmingtan', { ...trade, ...modePass('幽渊战令', '随机首领契约书') });
export default xinghongmingtan;

export const skins = {
  ...tradeSkins,
  ...passPictures('xinghongmingtan/zhanling', {
    land: { mood: 'ember', seed: 41, moon: [0.83, 0.22, 0.11] },
    shape: 'katana',
    tone: 'ruby',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinghongmingtan: typeof xinghongmingtan;
  }
}
