import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { definePackage } from '@/engine/ui/author';

/** The dice board and the Sands board. */

const dafuweng = definePackage('dafuweng', { ...modePass('棋盘战令') });
export default dafuweng;

export const skins = {
  ...passPictures('dafuweng/zhanling', {
    land: { mood: 'dusk', seed: 17, moon: [0.84, 0.24, 0.1], castle: [0.5, 0.62, 0.2] },
    shape: 'dice-six-faces-five',
    tone: 'rose',
  }),
  ...passPictures('dafuweng/sands', {
    land: { mood: 'sands', seed: 23, moon: [0.82, 0.2, 0.09], trees: false },
    shape: 'hourglass',
    tone: 'aqua',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    dafuweng: typeof dafuweng;
  }
}
