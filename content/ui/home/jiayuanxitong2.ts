import { definePackage } from '@/engine/ui/author';
import { street, streetSkins } from './jiayuanxitong2/street';

/** The home base. */
const jiayuanxitong2 = definePackage('jiayuanxitong2', { ...street });
export default jiayuanxitong2;
export const skins = { ...streetSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    jiayuanxitong2: typeof jiayuanxitong2;
  }
}
