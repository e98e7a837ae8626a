/*
 * Builds the spring festival's UI package from shared parts and its own stalls, and merges two
 * picture tables into `skins`. In both objects a later key replaces an equal earlier one, so the
 * entries written out after the spreads win. The module declaration gives the view types this
 * package's exact shape.
 */
import { screen } from '#content/ui/kit';
import { boxTab, boxWindow } from '#content/ui/kit/activities/festivalBox';
import { drawPages, drawParts } from '#content/ui/kit/activities/festivalDraw';
import { portraitPage } from '#content/ui/kit/activities/festivalPortrait';
import { definePackage } from '@/engine/ui/author';
import { skins as boxArt } from './chunjiehuodong/art';
import { stallSkins, stalls } from './chunjiehuodong/stalls';

export const skins = { ...boxArt, ...stallSkins };

/** The spring festival. Its pages are as large as `BOX_PAGE`. */
const chunjiehuodong = definePackage('chunjiehuodong', {
  ...stalls,
  ...drawParts,
  ...drawPages,
  lanmu10: portraitPage,
  boxTab: boxTab('scroll', 'ruby'),
  xinghong_ui: screen(boxWindow, { opaque: true }),
});
export default chunjiehuodong;

declare module '@/engine/ui/view' {
  interface UIPackages {
    chunjiehuodong: typeof chunjiehuodong;
  }
}
