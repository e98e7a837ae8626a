import { screen } from '#content/ui/kit';
import { boxTab, boxWindow } from '#content/ui/kit/activities/festivalBox';
import { definePackage } from '@/engine/ui/author';
import { skins as boxArt } from './yuandanhuodong/art';
import { stallSkins, stalls } from './yuandanhuodong/stalls';

export const skins = { ...boxArt, ...stallSkins };

/** The new year. Its pages are as large as `BOX_PAGE`. */
const yuandanhuodong = definePackage('yuandanhuodong', {
  ...stalls,
  boxTab: boxTab('ribbon', 'sapphire'),
  xinghong_ui: screen(boxWindow, { opaque: true }),
});
export default yuandanhuodong;

declare module '@/engine/ui/view' {
  interface UIPackages {
    yuandanhuodong: typeof yuandanhuodong;
  }
}
