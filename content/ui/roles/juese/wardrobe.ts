/*
 * Lays out the wardrobe page: a large figure on the left, and on the right a board with the
 * outfit's name, a description, a row of cards and the actions. Code that drives the page fills
 * the slots and reveals the elements that start hidden. Cards swap between a smaller and a
 * full-size picture of the same proportions, both centred in the card.
 */
import { RAMPS } from '#content/art/palette';
import { draw } from '#content/art/svg';
import { button, check, divider, label, panel, picture } from '#content/ui/kit';
import { platform } from '#content/ui/kit/growth/feeding';
import { marks } from '#content/ui/kit/pictures';
import { bleed } from '#content/ui/kit/shared';
import { component, image, list } from '@/engine/ui/author';
import { plaque } from './art';
import * as part from './parts';

const { CENTERED, SELECTED, STILL, slot } = part;

/** The selected card fills its place; the others are smaller, so that they have room to grow as they pass. */
const skinCard = component(
  [121, 200],
  {
    ks0: slot([14, 26, 93, 148], { ...part.UP, alpha: 0.75, pivot: [0.5, 0.5] }),
    ks1: slot([0, 4, 121, 192], SELECTED),
    n5: image([-3, 1, 127, 198], marks.chosen, {}, SELECTED),
    n7: panel([12, 138, 97, 30], 'plain'),
    n6: label([14, 138, 93, 30], '', 'gold', { size: 18, ...CENTERED }),
  },
  { ...part.RADIO, button: { mode: 'common', downScale: 1 } },
);

/**
 * The platform's point (110, 256) lands at (130, 546) once the picture is placed at (20, 290). The
 * area n20 is centred on the same x, 50 + 80 = 130.
 */
const pedestal = draw(220, 300, (d) => d.add(platform(d, 110, 256, 84, RAMPS.violet, 240)));
/** Code puts portraits at (659, 670). */
const stage = [-184, 40, 870, 576] as const;

/**
 * The stage begins at x -184, so a portrait put at 659 stands at 475, the centre of the glow and
 * of gpj1. The card list is 363 wide, exactly three cards of 121, and snaps. n5 and n19 have the
 * same rectangle and both start hidden, so at most one of them should be shown.
 */
const wardrobe = component(part.PAGE_SIZE, {
  comtx: part.glowAt(475),
  gpj1: slot([195, 20, 560, 560], STILL),
  n27: part.area(stage),
  n11: part.area(stage, {}),
  n28: part.area(stage),
  pedestal: image([20, 290, 220, 300], picture(pedestal), {}, STILL),
  n20: part.area([50, 350, 160, 220], {}),
  board: image(bleed([684, 10, 394, 590]), picture(plaque(394, 590, RAMPS.violet))),
  n16: label([708, 30, 346, 56], '', 'headline', CENTERED),
  line: divider([721, 88, 320]),
  n3: label([712, 108, 338, 88], '', 'body', { size: 20, ...part.PARAGRAPH, align: 'center', valign: 'middle' }),
  well: panel([696, 204, 370, 224], 'inset'),
  n7: list([700, 216, 363, 200], {
    item: 'skinCard',
    layout: 'row',
    scroll: 'horizontal',
    selection: 'none',
    snap: true,
  }),
  n25: panel([716, 434, 330, 44], 'plain', { visible: false }),
  n26: label([726, 434, 310, 44], '', 'gold', CENTERED, { visible: false }),
  n1: check([756, 480, 270, 44], '设为看板娘', { visible: false }),
  n5: button([771, 526, 220, 60], '', 'green', { visible: false }),
  n19: button([771, 526, 220, 60], '穿戴', 'gold', { visible: false }),
});

export const wardrobeComponents = { skinCard, '8_shizhuang': wardrobe };
