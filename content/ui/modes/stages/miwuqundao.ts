import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { definePackage } from '@/engine/ui/author';

/** The fog island. */

const miwuqundao = definePackage('miwuqundao', { ...modePass('群岛战令') });
export default miwuqundao;

export const skins = {
  ...passPictures('miwuqundao/zhanling', {
    land: { mood: 'forest', seed: 52, moon: [0.84, 0.2, 0.09], water: 0.72 },
    shape: 'lighthouse',
    tone: 'jade',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    miwuqundao: typeof miwuqundao;
  }
}
