import { frameC, screen } from '#content/ui/kit';
import { definePackage } from '@/engine/ui/author';
import { passes, passSkins } from './changzhuhuodong/passes';
import { signInPages, signInSkins } from './changzhuhuodong/signIn';

/** The window of the permanent activities. */
const changzhuhuodong = definePackage('changzhuhuodong', {
  ...passes,
  ...signInPages,
  huodong_UI: screen({ bg: frameC() }, { opaque: true }),
});
export default changzhuhuodong;

export const skins = { ...passSkins, ...signInSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    changzhuhuodong: typeof changzhuhuodong;
  }
}
