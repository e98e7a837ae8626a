/*
 * Lists the new year's claim and purchase pages, with variants of its own for sign-in, pig and a
 * second shop, and paints their pictures. The stalls and the task page share the land of one
 * theme; the shop has a different one, so a change to the theme leaves the shop as it is.
 */
import type { Art } from '#content/art/svg';
import { fundParts } from '#content/ui/kit/activities/festivalFund';
import {
  anniversaryShop,
  festivalShop,
  festivalShopPictures,
  shopParts,
} from '#content/ui/kit/activities/festivalShop';
import { type StallTheme, stallPictures, taskLand } from '#content/ui/kit/activities/festivalStallArt';
import {
  chargePage,
  newYearPig,
  newYearSignIn,
  packPage,
  pigParts,
  pigTip,
  signInParts,
  stallParts,
  taskPage,
} from '#content/ui/kit/activities/festivalStalls';

/** What is claimed and bought in the new year. */
export const stalls = {
  ...stallParts,
  ...signInParts,
  ...pigParts,
  ...fundParts,
  ...shopParts,
  n_lanmu1: newYearSignIn,
  lanmu3: taskPage,
  lanmu4: packPage,
  lanmu5: chargePage('充值越多，新年礼越丰厚'),
  lanmu6: chargePage('每天充值一次，雪人又长高一截'),
  lanmu11: festivalShop,
  lanmu12: pigTip,
  lanmu13: newYearPig,
  lanmu19: anniversaryShop,
};

/**
 * `tone` and `trim` set the general colours, while each pack names its own ramp beside its shape.
 */
const NEW_YEAR: StallTheme = {
  tone: 'sapphire',
  trim: 'aqua',
  land: { mood: 'frost', seed: 71, moon: [0.8, 0.2, 0.1] },
  total: 'present',
  days: 'snowman',
  packs: [
    ['snowflake-2', 'aqua'],
    ['ice-skate', 'sapphire'],
    ['fireplace', 'amber'],
    ['ringing-bell', 'gold'],
    ['firework-rocket', 'rose'],
    ['open-treasure-chest', 'gold'],
  ],
};

/**
 * The shop's land keeps the frost mood but moves moon and castle to the left. `cj_7.png` is set
 * last and so wins over an equal name from the spreads.
 */
export const stallSkins: Record<string, Art> = {
  ...stallPictures(NEW_YEAR),
  ...festivalShopPictures({
    land: { mood: 'frost', seed: 77, moon: [0.1, 0.18, 0.08], castle: [0.16, 0.64, 0.2] },
    roof: 'awning',
    tones: ['sapphire', 'paper'],
    shape: 'snowflake-2',
  }),
  'cj_7.png': taskLand(NEW_YEAR.land),
};
