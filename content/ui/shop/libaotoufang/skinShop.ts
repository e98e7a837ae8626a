/*
 * Lays out the outfit page of a shop window and paints the pictures for its loaders. The page,
 * lanmu1, refers to the smaller components by string name, so those names have to match the keys
 * of the exported component map. A row of radio cards runs along the bottom, the details stand in
 * a column on the right, and the filter and sort controls stand at the top left. Loaders start
 * without a picture; the skins map holds the art under path names, part of them computed from
 * OUTFITS.
 */
import { band, chosen } from '#content/art/controls';
import { button as plate } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { card } from '#content/art/perks';
import { bust } from '#content/art/portrait';
import { inlay, rays } from '#content/art/posters';
import { pennant } from '#content/art/stores';
import { draw, path, rect } from '#content/art/svg';
import outfits from '#content/skeletons/outfits';
import { OUTFITS, outfitCard, outfitPortrait } from '#content/tables/kit/outfits';
import { check, divider, label, panel, picture, richLabel, roundButton } from '#content/ui/kit';
import { component, image, list, nest } from '@/engine/ui/author';
import { CENTRED, INERT, PRESSED } from '../shop/parts';
import { art, CHOICE, SHRINK, WHEN_SELECTED, WHEN_UP } from '../shop/perkParts';

const CARD = [0, 0, 110, 150] as const;
/**
 * k0 and k1 fill the same rectangle on opposite pages of the radio controller, so one replaces the
 * other when a card is chosen. The light starts at -6 and measures 122 by 162, which lets it reach
 * 6 pixels past every edge of the card. n9 and n10 also share a rectangle, but no page is tied to
 * them, so choosing a card does not switch between them.
 */
const skinCard = component(
  [110, 150],
  {
    k0: art(CARD, { ...WHEN_UP, alpha: 0.85 }),
    k1: art(CARD, WHEN_SELECTED),
    light: image([-6, -6, 122, 162], picture(chosen()), {}, WHEN_SELECTED),
    x1: art([6, 3, 26, 37]),
    n9: label([6, 116, 98, 28], '', 'gold', { ...CENTRED, size: 20 }),
    n10: label([6, 116, 98, 28], '已拥有', 'name', { ...CENTRED, size: 19, color: '#8dffa0' }),
  },
  CHOICE,
);

/**
 * n3 lies over the gold face at full size, so a picture loaded into it covers the plate. The two
 * captions share one rectangle and no controller switches them.
 */
const skinBuy = component(
  [270, 72],
  {
    face: image([0, 0, 270, 72], picture(plate('gold', 72))),
    n3: art([0, 0, 270, 72]),
    title: label([30, 8, 210, 54], '', 'title', CENTRED),
    owned: label([30, 8, 210, 54], '已拥有', 'title', { ...CENTRED, color: '#8dffa0' }),
  },
  PRESSED,
);

const skinSort = component(
  [200, 60],
  {
    bg: panel([0, 6, 200, 48], 'plain'),
    title: label([14, 10, 146, 40], '', 'body', SHRINK),
    z4: art([164, 20, 20, 20]),
  },
  PRESSED,
);
const skinSortRow = component(
  [190, 56],
  {
    z1: art([0, 0, 190, 56], WHEN_SELECTED),
    title: label([12, 8, 146, 40], '', 'body', SHRINK),
    z: art([160, 18, 20, 20]),
  },
  CHOICE,
);
/**
 * Rows are 56 high, so five of them fill the 280 pixels of the list. With scrolling off, a sixth
 * row would have no room.
 */
const skinSortBox = component([200, 292], {
  bg: panel([0, 0, 200, 292], 'tooltip'),
  list: list([5, 6, 190, 280], { item: 'skinSortRow', scroll: 'none', selection: 'single' }),
});

/**
 * Has no children and no fixed extent of its own: the nest that places it gives the size, such as
 * 900 by 530 for n15.
 */
const skinArea = component([10, 10], {}, { opaque: true });

/**
 * The list n12 has 908 - 12 = 896 pixels inside its margins, and eight cards with gaps of 2 take 8
 * * 110 + 7 * 2 = 894. Its height of 162 less the margins is exactly one card, and the margin of 6
 * leaves room for the light of a chosen card. The sort box n23 comes last because it overlaps the
 * check box n1 and has to lie over it.
 */
const lanmu1 = component([1280, 720], {
  halo: image(
    [374, 70, 560, 560],
    picture(draw(560, 560, (d) => d.add(rays(d, 280, 280, 280, RAMPS.rose)))),
    {},
    INERT,
  ),
  n30: nest([0, 0, 10, 10], 'skinArea', skinArea, INERT),
  n29: image([281, 484, 140, 30], picture(band(140, 30, '#ff92e0', 0.5)), {}, INERT),
  n15: nest([0, 0, 900, 530], 'skinArea', skinArea),
  com_role: nest([270, 380, 160, 130], 'skinArea', skinArea),
  info: image([920, 106, 336, 416], picture(card(336, 416, RAMPS.rose))),
  n4: art([932, 124, 312, 70]),
  name: label([948, 130, 280, 58], '', 'headline', CENTRED),
  n5: label([948, 198, 280, 36], '', 'gold', CENTRED),
  line: divider([968, 238, 240]),
  n6: label([948, 262, 280, 116], '', 'body', { ...CENTRED, wrap: true, valign: 'top', lineSpacing: 6 }),
  n20: panel([978, 384, 220, 38], 'note', { visible: false }),
  n7: richLabel([984, 386, 208, 34], '', 'paper', CENTRED),
  n9: nest([953, 432, 270, 72], 'skinBuy', skinBuy, { visible: false }),
  shelf: panel([206, 536, 1056, 174], 'plain'),
  n12: list([280, 542, 908, 162], {
    item: 'skinCard',
    layout: 'row',
    scroll: 'horizontal',
    selection: 'single',
    columnGap: 2,
    align: 'center',
    margin: [6, 6, 6, 6],
  }),
  n11: roundButton(214, 592, 'previous'),
  n10: roundButton(1194, 592, 'next'),
  n2: label([220, 100, 230, 50], '', 'headline', SHRINK),
  n1: check([220, 212, 230, 60], '只看未拥有'),
  n24: nest([220, 152, 200, 60], 'skinSort', skinSort),
  n23: nest([220, 210, 200, 292], 'skinSortBox', skinSortBox),
});

export const skinShopComponents = { skinCard, skinBuy, skinSort, skinSortRow, skinSortBox, skinArea, lanmu1 };

const arrow = (shape: string) => draw(20, 20, (d) => d.add(path(shape, { fill: RAMPS.gold[1] })));

export const skinShopSkins = {
  'libaotoufang/z1.png': arrow('M10 2L19 17H1Z'),
  'libaotoufang/z2.png': arrow('M10 18L19 3H1Z'),
  'libaotoufang/z3.png': band(190, 56, '#7a4c17'),
  'libaotoufang/x1.png': pennant('cut-diamond', RAMPS.rose),
  'libaotoufang/hann_2.png': card(270, 72, RAMPS.jade),
  ...Object.fromEntries(
    OUTFITS.flatMap(({ character }) => {
      // The lookup goes by the portrait name with "_1" added. The assertion hides a failed find
      // from the compiler, so an entry of OUTFITS needs a skeleton under that name.
      const actor = outfits.find(({ name }) => name === `${outfitPortrait(character)}_1`)!;
      // Painted at twice the card's 110 by 150. The shade starts clear at y 200 and reaches .9 at
      // y 240, 40% of its 100 pixels; the card's labels start at 116, which is 232 here, so they
      // fall on the dark part.
      const face = card(
        220,
        300,
        RAMPS.rose,
        (d) =>
          inlay(bust(actor, 220, 300, RAMPS.rose), 0, 0) +
          rect(0, 200, 220, 100, 0, { fill: d.linear('0 #070b18 0, .4 #070b18 .9') }),
      );
      // Two entries per outfit: the card picture is keyed by outfitCard(character), the name strip
      // by the character itself. Entries with equal keys would overwrite one another, the last one
      // winning.
      return [
        [`libaotoufang/k${outfitCard(character)}.png`, face],
        [`libaotoufang/n${character}.png`, band(312, 70, RAMPS.rose[2], 0.7)],
      ];
    }),
  ),
};
