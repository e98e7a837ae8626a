/*
 * Lists the claim and purchase pages of the classic box and paints their pictures from a single
 * theme.
 */
import type { Art } from '#content/art/svg';
import { fundPage } from '#content/ui/kit/activities/festivalFund';
import { type StallTheme, stallPictures, taskLand } from '#content/ui/kit/activities/festivalStallArt';
import { chargePage, packPage, stallParts, taskPage } from '#content/ui/kit/activities/festivalStalls';

/** What is claimed and bought at the classic box. */
export const stalls = {
  ...stallParts,
  ...fundPage,
  lanmu3: taskPage,
  lanmu4: packPage,
  lanmu5: chargePage('累计充值，打开诡秘的宝库'),
  lanmu6: chargePage('每天充值一次，臻礼接连不断'),
};

/**
 * `land` is used twice below, for the stall pictures and for the task page's picture, so both show
 * the same abyss.
 */
const CLASSIC: StallTheme = {
  tone: 'violet',
  trim: 'aqua',
  land: { mood: 'abyss', seed: 91, moon: [0.8, 0.22, 0.12], castle: [0.3, 0.7, 0.3] },
  total: 'open-treasure-chest',
  days: 'skeleton-key',
  packs: [
    ['present', 'violet'],
    ['knapsack', 'aqua'],
    ['swap-bag', 'violet'],
    ['skeleton-key', 'gold'],
    ['crown', 'rose'],
    ['open-treasure-chest', 'gold'],
  ],
};

/**
 * `cj_7.png` stands after the spread, so it holds even if `stallPictures` brings an entry of that
 * name.
 */
export const stallSkins: Record<string, Art> = {
  ...stallPictures(CLASSIC),
  'cj_7.png': taskLand(CLASSIC.land),
};
