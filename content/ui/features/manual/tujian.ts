/*
 * Joins the question window and the book into one package and one set of pictures; on equal keys
 * the book, spread last, wins.
 */
import { definePackage } from '@/engine/ui/author';
import { confirmComponents, confirmSkins } from './tujian/confirm';
import { manualComponents, manualSkins } from './tujian/manual';

/** The collection book. */
const tujian = definePackage('tujian', { ...confirmComponents, ...manualComponents });
export default tujian;

export const skins = { ...confirmSkins, ...manualSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    tujian: typeof tujian;
  }
}
