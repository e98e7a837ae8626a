import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { definePackage } from '@/engine/ui/author';

/** The ruined domain. */

const RDomain = definePackage('RDomain', { ...modePass('灵域战令') });
export default RDomain;

export const skins = {
  ...passPictures('RDomain/zhanling', {
    land: { mood: 'abyss', seed: 63, moon: [0.83, 0.22, 0.1], castle: [0.82, 0.64, 0.24] },
    shape: 'ancient-ruins',
    tone: 'violet',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    RDomain: typeof RDomain;
  }
}
