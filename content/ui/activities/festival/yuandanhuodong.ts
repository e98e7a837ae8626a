/*
 * Builds the new year's UI package from its stalls, the wishing well, the pages for returning
 * players and the shared draw, portrait and anniversary pages. `ty_4_new` is the very object that
 * `drawPages` holds as `lanmu7`, so a change to that page reaches both names. Spreads and single
 * entries are mixed here, and the last one with a given key counts.
 */
import { screen } from '#content/ui/kit';
import { boxTab, boxWindow } from '#content/ui/kit/activities/festivalBox';
import { anniversaryPage, anniversaryParts, drawPages, drawParts } from '#content/ui/kit/activities/festivalDraw';
import { portraitPage } from '#content/ui/kit/activities/festivalPortrait';
import { definePackage } from '@/engine/ui/author';
import { skins as boxArt } from './yuandanhuodong/art';
import { returning, returnSkins } from './yuandanhuodong/returning';
import { stallSkins, stalls } from './yuandanhuodong/stalls';
import { wishes, wishSkins } from './yuandanhuodong/wishes';

/**
 * Four tables become one, so a file name used in two of them takes the picture from the later one.
 */
export const skins = { ...boxArt, ...wishSkins, ...returnSkins, ...stallSkins };

/** The new year. Its pages are as large as `BOX_PAGE`. */
const yuandanhuodong = definePackage('yuandanhuodong', {
  ...stalls,
  ...drawParts,
  ...drawPages,
  ...wishes,
  ...returning,
  lanmu10: portraitPage,
  ...anniversaryParts,
  lanmu18: anniversaryPage,
  ty_4_new: drawPages.lanmu7,
  boxTab: boxTab('ribbon', 'sapphire'),
  xinghong_ui: screen(boxWindow, { opaque: true }),
});
export default yuandanhuodong;

declare module '@/engine/ui/view' {
  interface UIPackages {
    yuandanhuodong: typeof yuandanhuodong;
  }
}
