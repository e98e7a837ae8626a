/*
 * Defines the package of the character overview screen and draws the pictures that go with it. The
 * package half places a slanted wing with the character's name and element on the left, a short
 * description on the right and a scrolling roster below. The skins half maps file names to
 * drawings, built from the tables of elements, characters and outfits, so a new table row brings
 * its pictures along. The sizes of the drawings follow the slots that show them, some of which
 * belong to the wardrobe page.
 */
import { box, gilded } from '#content/art/frames';
import { at, halo, sigil } from '#content/art/light';
import { GOLD, INK, RAMPS, type Ramp } from '#content/art/palette';
import { placed } from '#content/art/portrait';
import { outline } from '#content/art/shapes';
import { type Art, draw, g, path, rect } from '#content/art/svg';
import type { Actor } from '#content/skeletons/kit/rig';
import outfits from '#content/skeletons/outfits';
import portraits from '#content/skeletons/portraits';
import { CHARACTERS, portraitOf } from '#content/tables/kit/cast';
import { OUTFITS, outfitCard, outfitPortrait } from '#content/tables/kit/outfits';
import { component, definePackage, graph, image, list, nest } from '@/engine/ui/author';
import { button, label, panel, picture, roundButton, screen } from '../kit';
import { marks } from '../kit/pictures';
import { byElement, medal, namePlate, sign, toneOf, veiled } from './juese/art';
import * as part from './juese/parts';

const { CENTERED, STILL, slot } = part;

/** What stands on the coloured wing stays with it on wide screens. */
const ON_WING = { relate: ['left', 'middle'] } as const;

/**
 * The selected picture is larger than the button and sticks out 4 pixels on the left and right, 8
 * above and 2 below.
 */
const rosterButton = component(
  [116, 150],
  {
    n4: slot([0, 0, 116, 150], part.UP),
    n5: slot([-4, -8, 124, 160], part.SELECTED),
  },
  { ...part.RADIO, button: { mode: 'common', sound: 'ui1' } },
);
/**
 * The button sits 12 down to make room for its selected picture, which then spans y 4 to 164 of
 * the cell's 166.
 */
const rosterCell = component([116, 166], {
  n1: nest([0, 12, 116, 150], 'rosterButton', rosterButton),
  n3: image([38, 112, 40, 40], marks.lock, {}, STILL),
  n11: panel([10, 126, 46, 28], 'plain', STILL),
  n10: label([10, 126, 46, 28], '', 'number', CENTERED, STILL),
  bansheng: image([76, 124, 32, 32], picture(sign('hearts', 32, 'rose')), {}, STILL),
});

/**
 * bg4 and bg5 fill the same rectangle, but t0 fades in bg4 and leaves bg5 as it is. The names in
 * t0 are plain strings that must match element keys. The elements on the wing share ON_WING, while
 * the shelf, its edge and the roster are tied to the bottom of the screen.
 */
const jueseentry = definePackage('jueseentry', {
  rosterButton,
  rosterCell,
  mainui: screen(
    {
      nbg: part.wallpaper(),
      nbg3: slot([330, 0, 640, 640], STILL),
      bg4: slot([0, 0, 460, 720], { ...STILL, relate: ['left', 'height'] }),
      bg5: slot([0, 0, 460, 720], { ...STILL, relate: ['left', 'height'] }),
      eff_com: part.area([0, 0, 1280, 720]),
      com_role: part.area([0, 84, 1280, 450], {}),
      title: label([32, 14, 400, 56], '先遣队', 'headline', {}, { relate: ['left', 'top'] }),
      shuxing: slot([36, 176, 96, 96], ON_WING),
      name: slot([36, 284, 360, 120], ON_WING),
      txt_name: label([54, 290, 290, 70], '', 'headline', { size: 46, autoSize: 'shrink' }, ON_WING),
      txt_ishas: label([146, 228, 200, 40], '', 'gold', { size: 26 }, ON_WING),
      txt_pos: label([52, 412, 290, 64], '', 'name', { ...part.PARAGRAPH }, ON_WING),
      card: panel([944, 190, 300, 220], 'plain', { alpha: 0.9 }),
      txt_about: label([964, 206, 262, 190], '', 'body', { size: 20, ...part.PARAGRAPH, valign: 'middle' }),
      btn_details: button([974, 432, 240, 72], '详情'),
      shelf: graph([0, 534, 1280, 186], { shape: 'rect', color: 'rgba(6,9,24,0.82)' }, { relate: ['width', 'bottom'] }),
      edge: graph([0, 533, 1280, 2], { shape: 'rect', color: GOLD.middle }, { relate: ['width', 'bottom'] }),
      rolelist: list(
        [84, 526, 1112, 174],
        {
          item: 'rosterCell',
          layout: 'row',
          scroll: 'horizontal',
          selection: 'none',
          columnGap: 12,
          margin: [2, 10, 2, 6],
        },
        { relate: ['center', 'bottom'] },
      ),
      btn_left: roundButton(14, 586, 'previous', { relate: ['center', 'bottom'] }),
      btn_right: roundButton(1206, 586, 'next', { relate: ['center', 'bottom'] }),
      btn_close: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
    },
    {
      transitions: {
        t0: {
          steps: ['bg4', 'nbg3', 'shuxing', 'name', 'txt_name', 'txt_pos', 'txt_about'].map((one) =>
            part.fadeIn(one, 350),
          ),
        },
      },
    },
  ),
});
export default jueseentry;

/** A framed card that shows `span` figure pixels across, from the top of the head down. */
const card = (
  actor: Actor | null,
  tones: Ramp,
  [w, h]: readonly [number, number],
  span: number,
  rim: Ramp | null,
): Art =>
  draw(w, h, (d) => {
    // The outline is inset by 2 because the coloured rim is 4 wide and straddles it, so its outer
    // side just reaches the edge of the picture.
    const shape = box(2, 2, w - 4, h - 4, 2);
    // The layers go from back to front: background, figure, dark fade at the foot, frame. The
    // visible height is span * h / w, and half of it is added to -1240 so that the top edge stays
    // at -1240 for any card shape. For 116 by 150 and a span of 540 that is about 698 high,
    // centred near -891. Without an actor a sigil is drawn and span has no effect; without a rim
    // the frame is gilded.
    d.add(
      rect(0, 0, w, h, 0, { fill: d.linear(`0 ${tones[3]}, .7 ${tones[2]}`) }),
      actor ? placed(d, actor, 0, -1240 + (span * h) / w / 2, span) : at(w / 2, h / 2, sigil(d, tones, w * 0.36, 0)),
      rect(0, h * 0.68, w, h * 0.32, 0, { fill: d.linear(`0 ${INK.night} 0, 1 ${INK.night} .9`) }),
      rim ? path(shape, { fill: 'none', stroke: rim[1], 'stroke-width': 4 }) : gilded(d, shape, 5),
    );
  });

/**
 * Portraits are searched before outfits, so a portrait wins if both have the name. An id found in
 * neither gives undefined despite the assertion, and card then draws its sigil.
 */
const actorNamed = (id: number) => [...portraits, ...outfits].find(({ name }) => name === `${id}_1`)!;
/**
 * A star count without an entry here gives card no rim, so the plain roster card would get the
 * gilded frame that marks the selected one.
 */
const RARITY: Readonly<Record<number, Ramp>> = { 3: RAMPS.sapphire, 4: RAMPS.violet, 5: RAMPS.amber };
const ROSTER_CARD = [116, 150] as const;
/**
 * Equals the size of ks1, the selected picture in the wardrobe's skinCard.
 */
const SKIN_CARD = [121, 192] as const;
/**
 * The right edge runs from x 450 at the top to 330 at the bottom. The gilded line in zuobian.png
 * has the same slope and runs 6 pixels past both ends, so the two must change together.
 */
const WING = 'M0 0H450L330 720H0z';

/**
 * Later entries replace earlier ones with the same name, so an outfit card numbered like a
 * character would take the place of that character's ks picture.
 */
export const skins: Record<string, Art> = {
  'bg.png': veiled({ mood: 'night', seed: 23, moon: [0.84, 0.14, 0.05], castle: [0.78, 0.7, 0.2] }, 0.2),
  'zuobian.png': draw(460, 720, (d) => d.add(gilded(d, 'M451 -6L329 726', 3))),
  'ks0.png': card(null, RAMPS.ink, SKIN_CARD, 0, RAMPS.ink),
  ...byElement('shuxing_{}.png', medal),
  ...byElement('youbian{}.png', (tones) =>
    draw(640, 640, (d) =>
      d.add(at(320, 320, halo(d, tones, 320, 320, 0.55), g({ opacity: 0.45 }, sigil(d, tones, 280, 0)))),
    ),
  ),
  ...byElement('zuobian{}.png', (tones, shape) =>
    draw(460, 720, (d) =>
      d.add(
        path(WING, { fill: d.linear(`0 ${INK.night} .92, .55 ${tones[3]} .88, 1 ${tones[2]} .7`, 70) }),
        path(outline(shape), { transform: 'translate(90 70) scale(.56)', fill: tones[1], opacity: 0.1 }),
      ),
    ),
  ),
  ...Object.fromEntries([
    ...CHARACTERS.flatMap((one) => {
      // The figure is looked up by the portrait's id, while the file names below use the
      // character's own id.
      const [actor, tones] = [actorNamed(portraitOf(one)), toneOf(one.element)];
      // An id of 7 yields btn7.png with a rim in the colour of its rarity and btn7_7.png with the
      // gilded frame.
      return [
        [`name_${one.id}.png`, namePlate(tones, one.star)],
        [`btn${one.id}.png`, card(actor, tones, ROSTER_CARD, 540, RARITY[one.star]!)],
        [`btn${one.id}_${one.id}.png`, card(actor, tones, ROSTER_CARD, 540, null)],
        [`ks${one.id}.png`, card(actor, tones, SKIN_CARD, 540, RAMPS.ink)],
      ];
    }),
    ...OUTFITS.map(({ character }) => [
      `ks${outfitCard(character)}.png`,
      card(actorNamed(outfitPortrait(character)), RAMPS.rose, SKIN_CARD, 540, RAMPS.gold),
    ]),
  ]),
};

/**
 * Merges the package into the engine's registry of types. Using typeof keeps the entry in step
 * with the definition above.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    jueseentry: typeof jueseentry;
  }
}
