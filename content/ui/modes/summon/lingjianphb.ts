/*
 * Defines a ranking package from the shared ranking layout and a title, and exports its pictures,
 * painted from one frosty scene in a sapphire tone.
 */
import { modeRank, rankPictures } from '#content/ui/modes/kit/eventRank';
import { definePackage } from '@/engine/ui/author';

/** The ranking of the boss event of the gods. */

const lingjianphb = definePackage('lingjianphb', modeRank('封神排行'));
export default lingjianphb;

export const skins = rankPictures('lingjianphb', {
  land: { mood: 'frost', seed: 37, moon: [0.57, 0.14, 0.05], castle: [0.5, 0.64, 0.4], trees: false },
  tone: 'sapphire',
});

declare module '@/engine/ui/view' {
  interface UIPackages {
    lingjianphb: typeof lingjianphb;
  }
}
