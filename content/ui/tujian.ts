/*
 * Puts the components and skins of the confirm module into one package and makes its name known to
 * typed views.
 */
import { definePackage } from '@/engine/ui/author';
import { confirmComponents, confirmSkins } from './tujian/confirm';

/** The collection book. */
const tujian = definePackage('tujian', { ...confirmComponents });
export default tujian;

export const skins = { ...confirmSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    tujian: typeof tujian;
  }
}
