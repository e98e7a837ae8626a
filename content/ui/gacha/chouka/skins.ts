/*
 * Draws the pictures for the prayer screens in code and collects them in one record from file name
 * to art. Four groups, for pools, choices, cards and reveals, are built when the module loads and
 * merged at the end. Many names are derived from character ids, elements or list positions, so the
 * tables decide which files exist. The sizes follow the slots of the layouts that show them.
 */
import { CARD, cardBack, cardFront, starRow } from '#content/art/cards';
import { divider } from '#content/art/controls';
import { box, dialog, gem, gilded, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { at, halo, needle, scaled, scatter, sigil, star, turned } from '#content/art/light';
import type { Mood } from '#content/art/moods';
import { INK, RAMPS, type Ramp } from '#content/art/palette';
import { inlay, rays } from '#content/art/posters';
import { type Art, circle, type Drawing, draw, g, path, rect } from '#content/art/svg';
import { CHARACTERS, type Character, clothOf, rarityOf } from '#content/tables/kit/cast';
import {
  BOSS_PETS,
  COMMON_PETS,
  FIVE_STARS,
  FOUR_STARS,
  NEWCOMER_FACES,
  STANDARD_FACES,
} from '#content/tables/kit/pools';
import { byElement, medal, toneOf } from '#content/ui/roles/juese/art';
import { beast, disc, figure, heading, nebula, plus, socketPlate, standee, tab, tabFace, tablet, vista } from './art';

type Skins = Record<string, Art>;
/**
 * Draws the content of a frame and returns it as markup. It receives the drawing because gradients
 * and masks are requested from that drawing.
 */
type Subject = (d: Drawing) => string;

/**
 * Builds one small record for each entry and merges them into a fresh object. An empty list gives
 * an empty record, and when two entries produce the same file name the later one wins.
 */
const all = <T>(list: readonly T[], skins: (one: T, index: number) => Skins): Skins =>
  Object.assign({}, ...list.map(skins));
/**
 * The id has to exist in CHARACTERS; a missing one passes the type checker here and fails only
 * where the character is used.
 */
const cast = (id: number): Character => CHARACTERS.find((one) => one.id === id)!;

/** By element. */
const MOODS: readonly Mood[] = ['night', 'ember', 'frost', 'dusk', 'dawn', 'sands', 'forest', 'dawn', 'abyss'];
/**
 * Wherever a card is drawn, the index is its number of stars minus two. A five-star character uses
 * star - 2 = 3, amber; a pet uses rarity + 1 with rarity + 3 stars; a thing uses its grade with
 * grade + 2 stars. Change these offsets together.
 */
const GRADES = [RAMPS.steel, RAMPS.sapphire, RAMPS.violet, RAMPS.amber, RAMPS.ruby] as const;

const face =
  (one: Character): Subject =>
  () =>
    tabFace(one);
const sign =
  (shape: string, tones: Ramp): Subject =>
  (d) =>
    paintedShape(d, shape, { main: tones }, 158, 8, 60);
const tabs = (normal: string, selected: string, tones: Ramp, subject: Subject): Skins => ({
  [`${normal}.png`]: tab(tones, false, subject),
  [`${selected}.png`]: tab(tones, true, subject),
});
/**
 * The shape is 104 wide and starts 52 left of the card's middle, which centres it. Without a grade
 * it gets index 1, sapphire, and three stars.
 */
const thing = (shape: string, tones: Ramp, grade = 1) =>
  cardFront(GRADES[grade]!, grade + 2, (d) =>
    paintedShape(d, shape, { main: tones, trim: RAMPS.gold }, CARD[0] / 2 - 52, 50, 104),
  );
/**
 * The measure given to figure follows the picture's proportions, so 420 by 700 gives 1300 × 420 /
 * 700 = 780.
 */
const whole = (one: Character, w: number, h: number) => draw(w, h, (d) => d.add(figure(d, one, (1300 * w) / h)));

const pools: Skins = {
  'bg.png': vista({ mood: 'dusk', seed: 12, castle: [0.62, 0.66, 0.24], water: 0.74 }, RAMPS.gold, 780),
  'caihong.png': draw(1000, 420, (d) => {
    // The arch is a ring of a circle with radius 520. Its opacity is 0 up to .78, so colour starts
    // about 406 from the centre, and it returns to 0 at the rim. The centre, y 520, lies 100 below
    // the picture, so only the upper part shows.
    const colours = '.78 #8a30d0 0, .83 #6cc4ff .3, .88 #7ff29a .3, .92 #ffd868 .3, .96 #ff8a6a .3, 1 #ff8a6a 0';
    // In a mask white keeps and black hides, so the arch fades away along the gradient.
    const fading = d.mask(rect(0, 0, 1000, 420, 0, { fill: d.linear('0 #fff, 1 #000') }));
    d.add(g({ mask: fading }, circle(500, 520, 520, { fill: d.radial(colours) })));
  }),
  ...all(FIVE_STARS, (one) => {
    // The element picks both the tones and the mood, so it must be a valid index into MOODS, 0 to
    // 8.
    const tones = toneOf(one.element);
    return {
      [`bg_${one.id}.png`]: vista({ mood: MOODS[one.element]!, seed: one.id, water: 0.78 }, tones, 930),
      [`y${one.id}.png`]: tablet(tones, 'star-formation'),
      [`title${one.id}.png`]: heading(tones, one.star),
      [`sp_${one.id}.png`]: standee(one, [176, 336]),
      ...tabs(`but${one.id}`, `but${one.id}_${one.id}`, tones, face(one)),
    };
  }),
  ...tabs('but1', 'but1_1', RAMPS.sapphire, sign('star-gate', RAMPS.gold)),
  ...tabs('but3', 'but3_3', RAMPS.aqua, face(cast(12))),
  ...tabs('but4', 'but4_4', RAMPS.jade, sign('paw-print', RAMPS.gold)),
  ...tabs('but42', 'but42_42', RAMPS.violet, face(cast(35))),
  ...tabs('zxkc1', 'zxkc1_1', RAMPS.rose, face(cast(13))),
  'but4_4_1.png': tab(RAMPS.ink, false, sign('padlock', RAMPS.steel)),

  'mid.png': draw(640, 640, (d) => d.add(at(320, 320, halo(d, RAMPS.aqua, 320, 320, 0.7)))),
  'you.png': tablet(RAMPS.aqua, 'compass'),
  'xinshou.png': heading(RAMPS.aqua, 0),
  'xinshou_cht.png': heading(RAMPS.aqua, 0),
  'ren5.png': whole(cast(NEWCOMER_FACES.ren5), 340, 580),
  'ren4.png': whole(cast(NEWCOMER_FACES.ren4), 280, 480),
  'ren3.png': whole(cast(NEWCOMER_FACES.ren3), 280, 480),
  ...all(STANDARD_FACES, (id, i) => ({ [`chouka${i + 1}.png`]: standee(cast(id)) })),
  'bg_5.png': vista({ mood: 'night', seed: 31, water: 0.76 }, RAMPS.rose, 780),
  ...all(FIVE_STARS.slice(0, 5), (one, i) => ({ [`js_${i + 1}.png`]: standee(one) })),
  'bg_42.png': vista(
    { mood: 'abyss', seed: 42, water: 0.8 },
    RAMPS.violet,
    760,
    (d) =>
      inlay(whole(cast(35), 420, 700), 340, 130) +
      inlay(whole(cast(38), 420, 700), 590, 120) +
      rect(0, 520, 1280, 200, 0, { fill: d.linear(`0 ${INK.night} 0, 1 ${INK.night}`) }),
  ),
  ...all([35, 38], (id, i) => ({
    [`title${42 + i}.png`]: draw(256, 91, (d) => {
      const tones = toneOf(cast(id).element);
      // The outline stays 6 to 8 inside the 256 by 91 picture, which leaves room for the gilded
      // edge. The stars sit low, at y 64, because the page writes the name above them, from y 12
      // to 50.
      const plate = 'M26 8H230L250 45L230 82H26L6 45z';
      d.add(
        path(plate, { fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`) }),
        gilded(d, plate, 3),
        starRow(128, 64, 5, 26),
      );
    }),
  })),
  'bg4.png': vista({ mood: 'forest', seed: 8, trees: true }, RAMPS.jade, 970, (d) =>
    at(970, 544, scaled(1, 0.26, halo(d, RAMPS.jade, 280), sigil(d, RAMPS.gold, 230, 0))),
  ),
  ...byElement('b_{}.png', medal),
  ...byElement('n_{}.png', (tones) =>
    draw(320, 76, (d) => {
      const plate = 'M24 6H296L316 38L296 70H24L4 38z';
      // Spans x 258 to 294, just short of the plate's corner at 296 and clear of the title, which
      // ends at 256.
      const lens = paintedShape(d, 'magnifying-glass', { main: RAMPS.gold }, 258, 20, 36);
      d.add(path(plate, { fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`) }), gilded(d, plate, 3), lens);
    }),
  ),
};

const slotFrame = (subject: Subject) =>
  draw(220, 290, (d) => {
    // One outline serves as both ground and border. The border is added last, so it lies over the
    // edges of the subject.
    const edge = scooped(5, 5, 210, 280, 14);
    const ground = path(edge, { fill: d.radial(`0 ${INK.light}, 1 ${INK.deep}`) });
    d.add(ground, at(110, 145, g({ opacity: 0.45 }, sigil(d, RAMPS.gold, 88, 0))), subject(d), gilded(d, edge, 5));
  });

const choices: Skins = {
  'btn_zd1.png': socketPlate((d) => disc(d, RAMPS.ink) + plus(d, 52, 52, 20)),
  'btn_zd2.png': socketPlate(
    (d) => path(box(8, 8, 88, 88, 6), { fill: INK.deep }) + gilded(d, box(8, 8, 88, 88, 6), 5),
  ),
  'btn_add0.png': slotFrame(() => ''),
  'btn_add1.png': slotFrame((d) => plus(d, 110, 145, 34)),
  'btn_xz.png': draw(184, 196, (d) => {
    const edge = box(6, 6, 172, 184, 8);
    // Has no fill, so the character under the mark stays visible; only the blurred outline glows
    // beneath the gilding.
    const glow = path(edge, { fill: 'none', stroke: RAMPS.gold[1], 'stroke-width': 8, filter: d.blur(3) });
    d.add(glow, gilded(d, edge, 5), paintedShape(d, 'check-mark', { main: RAMPS.jade }, 134, 10, 40));
  }),
  'zd_1.png': dialog(900, 500),
  'zd_2.png': dialog(900, 500),
  'zd_ty.png': dialog(840, 570, 'ink'),
  'zd_ty_1.png': dialog(840, 570, 'ink'),
  'tk_ddk1.png': nebula(RAMPS.amber, (d) => g({ opacity: 0.5 }, rays(d, 640, 40, 800, RAMPS.gold, 28))),
};

/**
 * For the pinzhi pictures the grade is capped at 3, so pinzhi4 looks like pinzhi3, amber with five
 * stars. Without the cap it would become ruby with six.
 */
const cards: Skins = {
  'bg3.png': nebula(RAMPS.sapphire, (d) =>
    at(
      640,
      350,
      halo(d, RAMPS.violet, 560, 380, 0.35),
      g({ opacity: 0.3 }, sigil(d, RAMPS.gold, 330, 0), sigil(d, RAMPS.sapphire, 640, 30)),
    ),
  ),
  'kabei.png': cardBack(),
  ...all([...FIVE_STARS, ...FOUR_STARS], (one) => ({
    [`role_${one.id}.png`]: cardFront(GRADES[one.star - 2]!, one.star, (d) => figure(d, one, 480)),
  })),
  ...all([...COMMON_PETS, ...BOSS_PETS], (pet) => ({
    [`role_${clothOf(pet)}.png`]: cardFront(GRADES[rarityOf(pet) + 1]!, rarityOf(pet) + 3, (d) =>
      beast(d, pet, 170, -50),
    ),
  })),
  ...all([1, 2, 3, 4], (grade) => ({ [`pinzhi${grade}.png`]: thing('present', RAMPS.frost, Math.min(grade, 3)) })),
  'role_100103.png': thing('cookie', RAMPS.bronze),
  'role_196123.png': thing('crystal-cluster', RAMPS.jade),
  'role_190002.png': thing('crossed-chains', RAMPS.steel),
  'role_210008.png': thing('floating-crystal', RAMPS.violet),
  'role_180001.png': thing('scroll-unfurled', RAMPS.paper),
  'xp_95623.png': medal(RAMPS.jade, 'paw-print', 48),
  'xp_89502.png': medal(RAMPS.steel, 'paw-print', 48),
  ...byElement('xe_{}.png', (tones, shape) => medal(tones, shape, 48)),
  ...byElement('xs_{}.png', (tones, shape) => medal(tones, shape, 48)),
};

/**
 * Goes from clear through .8 opacity at 60 percent to solid. The top and bottom veils use angles
 * 270 and 90, so they darken in opposite directions.
 */
const veil = (height: number, angle: number) =>
  draw(64, height, (d) =>
    d.add(rect(0, 0, 64, height, 0, { fill: d.linear(`0 ${INK.night} 0, .6 ${INK.night} .8, 1 ${INK.night}`, angle) })),
  );
/**
 * Everything is drawn around (0, 0) and moved to the middle afterwards, so a spoke must be given
 * relative to the centre and stay within a radius of 300.
 */
const wheel = (spokes: number, spoke: (index: number) => string, ...radii: number[]) =>
  draw(600, 600, (d) => {
    const rings = radii.map((r) => circle(0, 0, r, { fill: 'none', stroke: '#fff3c8', 'stroke-width': 0.8 }));
    // The first argument of the callback is ignored and the angle comes from the index alone, so
    // the spokes are even: 15 degrees apart with 24 of them, 7.5 with 48.
    const marks = scatter(spokes, 1, (_, i) => turned((360 * i) / spokes, spoke(i)));
    d.add(at(300, 300, g({ opacity: 0.3 }, ...rings, marks)));
  });

const reveals: Skins = {
  ...byElement('hq{}.png', (tones) => nebula(tones)),
  ...byElement('shuxing{}.png', medal),
  ...all(CHARACTERS, (one) => ({
    [`name${one.id}.png`]: draw(220, 48, (d) => {
      // Only the third tone is needed. The picture is a soft wash without any lettering, since the
      // reveal writes the name as text over it.
      const [, , middle] = toneOf(one.element);
      d.add(rect(0, 0, 220, 48, 0, { fill: d.linear(`0 ${middle} 0, .2 ${middle} .35, 1 ${middle} 0`, 0) }));
    }),
  })),
  'bg5.png': veil(110, 270),
  'bg6.png': veil(160, 90),
  'Shape2.png': wheel(24, (i) => star(270, 0, i % 2 ? 4 : 9, '#fff3c8'), 256, 284),
  'Shape3.png': wheel(48, (i) => needle(250, i % 4 ? 270 : 296, 1.5, '#fff3c8'), 246),
  'xian1.png': divider(440, false),
  'xian3.png': divider(440),
  'new.png': draw(150, 60, (d) => {
    const flag = 'M6 6H144L132 30L144 54H6L18 30z';
    // Open strokes rather than text, so the sign does not depend on a font.
    const letters = 'M34 42V18L52 42V18M78 18H62V42H78M62 30H75M86 18L93 42L101 22L109 42L116 18';
    d.add(path(flag, { fill: d.linear('0 #f0503a, 1 #8a1018') }), gilded(d, flag, 3), gilded(d, letters, 5));
  }),
  'tanchu.png': draw(330, 88, (d) => {
    const edge = box(3, 3, 324, 82, 10);
    d.add(
      path(edge, { fill: d.linear(`0 ${INK.raised} .92, 1 ${INK.night} .85`, 0) }),
      gilded(d, edge, 2),
      gem(d, 322, 44, 5),
    );
  }),
};

/**
 * The groups share one set of file names; if two define the same one, the later group replaces the
 * earlier.
 */
export const skins: Skins = { ...pools, ...choices, ...cards, ...reveals };
