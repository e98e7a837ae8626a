/*
 * Collects the festival's claim and purchase pages, and paints the pictures for them. One theme
 * feeds the stall, sign-in and pig pictures, and its land also serves the shop, while the fund
 * gets a land of its own.
 */
import type { Art } from '#content/art/svg';
import { fundParts, fundPictures } from '#content/ui/kit/activities/festivalFund';
import { festivalShop, festivalShopPictures, shopParts } from '#content/ui/kit/activities/festivalShop';
import {
  pigPictures,
  type StallTheme,
  signInPictures,
  stallPictures,
} from '#content/ui/kit/activities/festivalStallArt';
import {
  chargePage,
  packPage,
  pigPage,
  pigParts,
  signInPage,
  signInParts,
  stallParts,
} from '#content/ui/kit/activities/festivalStalls';

/** What is claimed and bought at the spring festival. */
export const stalls = {
  ...stallParts,
  ...signInParts,
  ...pigParts,
  ...fundParts,
  ...shopParts,
  n_lanmu1: signInPage,
  lanmu4: packPage,
  lanmu5: chargePage('充值越多，春礼越丰厚'),
  lanmu6: chargePage('每天充值一次，祥瑞一路相随'),
  lanmu11: festivalShop,
  lanmu13: pigPage,
};

/**
 * A change to `land` here shows in the shop as well as in the stalls. Each pack pairs a shape with
 * the name of its colour ramp.
 */
const SPRING: StallTheme = {
  tone: 'ruby',
  trim: 'amber',
  land: { mood: 'dawn', seed: 81, moon: [0.82, 0.24, 0.12] },
  total: 'chest',
  days: 'asian-lantern',
  packs: [
    ['present', 'ruby'],
    ['swap-bag', 'ruby'],
    ['dragon-head', 'amber'],
    ['firework-rocket', 'rose'],
    ['asian-lantern', 'ruby'],
    ['open-treasure-chest', 'gold'],
  ],
};

/**
 * Evaluated as the module loads, so `SPRING` has to be declared above it. If two sets share a file
 * name, the later spread wins.
 */
export const stallSkins: Record<string, Art> = {
  ...stallPictures(SPRING),
  ...festivalShopPictures({ land: SPRING.land, roof: 'temple', tones: ['ruby', 'gold'], shape: 'knot' }),
  ...signInPictures(SPRING, 'asian-lantern'),
  ...pigPictures(SPRING),
  ...fundPictures(['ruby', 'amber'], { mood: 'dusk', seed: 86, moon: [0.76, 0.2, 0.14], castle: [0.4, 0.62, 0.3] }),
};
