import { mark, pictureTab } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';

/** What the picture tabs of activities show, by their number. */
const THINGS: Readonly<Record<number, readonly [shape: string, tone: keyof typeof RAMPS]>> = {
  1: ['lotus-flower', 'rose'],
  2: ['crossed-swords', 'steel'],
  3: ['star-gate', 'violet'],
  4: ['calendar', 'aqua'],
  5: ['ticket', 'jade'],
  7: ['present', 'ruby'],
  8: ['big-diamond-ring', 'gold'],
  9: ['oni', 'ruby'],
  10: ['palm-tree', 'jade'],
  11: ['family-house', 'amber'],
  12: ['rune-stone', 'bone'],
  13: ['tattered-banner', 'ruby'],
  14: ['star-swirl', 'sapphire'],
};

/** `but4.png` is the face of a selected tab, `but4_4.png` that of the others. */
export const pictureTabSkins = {
  /** The clock beside times, and the title of the window for new players. */
  'img_time.png': mark('stopwatch', 40, RAMPS.gold),
  'fuli.png': mark('party-flags', 60, RAMPS.rose, RAMPS.gold),
  ...Object.fromEntries(
    Object.entries(THINGS).flatMap(([no, [shape, tone]]) => [
      [`but${no}.png`, pictureTab(shape, RAMPS[tone], true)],
      [`but${no}_${no}.png`, pictureTab(shape, RAMPS[tone], false)],
    ]),
  ),
};
