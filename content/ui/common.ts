import { itemFrame } from '#content/art/controls';
import { component, definePackage } from '@/engine/ui/author';
import { backgroundSkins } from './common/backgrounds';
import { boardResult } from './common/boardResult';
import { campaignSkills } from './common/campaignSkills';
import { coupon, couponSkins } from './common/coupon';
import { dialogSkins, dialogs } from './common/dialogs';
import { dropPlates } from './common/dropPlates';
import { elementTable } from './common/elementTable';
import { endlessParts, endlessSkins } from './common/endless';
import { filters } from './common/filter';
import { forging, forgingSkins } from './common/forging';
import { gainSkins, gains } from './common/gains';
import { gearListSkins, gearLists } from './common/gearLists';
import { itemTipSkins, itemTips } from './common/itemTips';
import { markSkins } from './common/marks';
import { modeParts, modeSkins } from './common/modes';
import { offline, offlineSkins } from './common/offline';
import { pictureTabSkins } from './common/pictureTabs';
import { purchaseSkins, purchases } from './common/purchases';
import { rewardStrip } from './common/rewardStrip';
import { runEnds } from './common/runEnds';
import { skipButton } from './common/skipButton';
import { summonResult } from './common/summonResult';
import { system, systemSkins } from './common/system';
import { toastSkins, toasts } from './common/toasts';
import { towerParts } from './common/tower';
import { frames } from './kit/frames';
import { joined } from './kit/joined';
import { cells, controls } from './kit/shared';

/** What every window uses: loaded before the first one and kept. */
const common = definePackage(
  'common',
  joined(
    { empty: component([100, 100], {}) },
    controls,
    cells,
    frames,
    dialogs,
    toasts,
    system,
    offline,
    coupon,
    purchases,
    rewardStrip,
    runEnds,
    dropPlates,
    forging,
    itemTips,
    campaignSkills,
    elementTable,
    filters,
    gains,
    gearLists,
    skipButton,
    modeParts,
    towerParts,
    endlessParts,
    boardResult,
    summonResult,
  ),
);
export default common;

/**
 * The numbers go into file names, so the gap between 7 and 11 matters: no frames are made for 8, 9
 * and 10.
 */
const qualities = [0, 1, 2, 3, 4, 5, 6, 7, 11];

/**
 * Each quality yields two files with the same frame: 2 gives 'png_grid2.png' and 'pz_2.png', which
 * makes 18 in all. If two modules use the same file name, the one spread later wins without any
 * error, so new names have to be unique across them.
 */
export const skins = {
  ...Object.fromEntries(
    qualities.flatMap((q) => [`png_grid${q}.png`, `pz_${q}.png`].map((name) => [name, itemFrame(q)])),
  ),
  ...backgroundSkins,
  ...dialogSkins,
  ...itemTipSkins,
  ...gearListSkins,
  ...markSkins,
  ...toastSkins,
  ...systemSkins,
  ...offlineSkins,
  ...gainSkins,
  ...modeSkins,
  ...endlessSkins,
  ...couponSkins,
  ...purchaseSkins,
  ...forgingSkins,
  ...pictureTabSkins,
};

declare module '@/engine/ui/view' {
  // Adds this package to the interface that the others extend in the same way; `typeof common`
  // carries the exact component names along, so they needn't be listed again.
  interface UIPackages {
    common: typeof common;
  }
}
