import { modeRank, rankPictures } from '#content/ui/modes/kit/eventRank';
import { definePackage } from '@/engine/ui/author';

/** The ranking of the boss event of the crimson abyss. */

const xinghongphb = definePackage('xinghongphb', modeRank('幽渊排行'));
export default xinghongphb;

export const skins = rankPictures('xinhongphb', {
  land: { mood: 'ember', seed: 47, moon: [0.57, 0.14, 0.05] },
  tone: 'ruby',
});

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinghongphb: typeof xinghongphb;
  }
}
