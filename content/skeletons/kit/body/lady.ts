/*
 * Draws a woman's body in the same six named pieces as the knight and dresses it with a costume
 * picked from a table. The costume is built once from the look's materials. In the legs, torso and
 * arms the body is painted first and the costume's own drawing goes over it, while cape and skirt
 * come from the costume alone.
 */
import type { Cut, Outfit } from '../human';
import { type Ink, mix, move, outline, type Tone, tone } from '../ink';
import { type Draw, fist, type Portrait } from './kit';
import { dancer, petals, scout, squire } from './women/fighters';
import { type Costume, materialsOf } from './women/figure';
import { frock } from './women/frock';
import { gown, habit, kimono } from './women/gowns';

/**
 * Keyed by outfits and cuts together, so a new member of either type does not compile until it has
 * a costume here. A `knight`, for example, is dressed by `squire`.
 */
const COSTUMES: Readonly<Record<Outfit | Cut, Costume>> = {
  dress: frock,
  robe: habit,
  ranger: scout,
  knight: squire,
  monk: dancer,
  dancer,
  gown,
  kimono,
  petals,
};

const LEG = '-46 -560, 46 -560, 44 -420, 32 -290, 34 -190, 20 -70, -20 -70, -34 -190, -30 -290, -44 -420';

/**
 * The forearm comes first, then the hand over its end, then three short finger lines that drop by
 * 3, such as (32, -762) to (56, -759).
 */
function handOnHeart(ink: Ink, skin: Tone, glove: Tone): void {
  ink.shape(outline('204 -716, 196 -676, 140 -690, 82 -716, 66 -744, 84 -760, 146 -736'), skin, { shade: 5 });
  ink.shape(outline('86 -762, 60 -776, 34 -772 .5, 26 -756 .4, 40 -738 .4, 66 -726, 90 -734'), glove, { shade: 2.4 });
  for (const y of [-762, -753, -744]) ink.stroke(`32 ${y}, 56 ${y + 3}`, glove.line, 0.8, 0.7);
}

function handOnHip(ink: Ink, skin: Tone, glove: Tone): void {
  ink.shape(outline('198 -718, 198 -682, 132 -608, 106 -634, 158 -708'), skin, { shade: 5 });
  fist(ink, 106, -612, 140, glove);
}

/** A woman's figure in the costume of her outfit. */
export function lady(look: Portrait, part: Draw): void {
  const materials = materialsOf(look);
  const { skin } = materials;
  // A cut, when there is one, wins over the outfit.
  const costume = COSTUMES[look.cut ?? look.outfit](materials);
  // A costume that names no glove or hose leaves the hands or legs in the skin tone.
  const { glove = skin, hose = skin } = costume;

  part('cape', costume.cape);
  part('legs', (ink) => {
    const shaded = tone(mix(hose.base, hose.deep, 0.35));
    for (const [x, own] of [
      [46, shaded],
      [-42, hose],
    ] as const) {
      // The costume's leg drawing gets the same `x` and has to shift its own points by it, or it
      // would miss the limb.
      ink.shape(outline(move(x, LEG)), own, { shade: 7 });
      costume.leg(ink, x);
    }
  });
  part('torso', (ink) => {
    ink.shape(outline('-24 -920 .4, 36 -920 .4, 40 -866, 110 -836, 96 -780, -84 -780, -100 -836, -30 -866'), skin, {
      shade: 7,
      rim: 0,
      inside: ink.line('-58 -836, -16 -828', skin.deep, 2) + ink.line('30 -828, 72 -836', skin.deep, 2),
    });
    costume.torso(ink);
  });
  part('skirt', costume.skirt);
  part('armB', (ink) => {
    ink.shape(outline('84 -836, 124 -832, 158 -780, 196 -712, 184 -684, 150 -690, 112 -750, 84 -790'), skin, {
      shade: 6,
    });
    // A `hand` value other than `heart` gives the hand on the hip. The sleeve follows, so it can
    // cover the arm.
    (costume.hand === 'heart' ? handOnHeart : handOnHip)(ink, skin, glove);
    costume.sleeve(ink, costume.hand);
  });
  part('armF', (ink) => {
    ink.shape(outline('-76 -838, -114 -834, -160 -782, -204 -712, -188 -684, -154 -692, -106 -752, -74 -790'), skin, {
      shade: 6,
    });
    // Overlaps the upper arm, which ends at about -684, and runs down under the fist, which covers
    // its lower end at -636.
    ink.shape(outline('-210 -712, -206 -660, -200 -636, -162 -636, -160 -668, -166 -712'), skin, { shade: 4 });
    fist(ink, -181, -622, 0, glove);
    costume.sleeve(ink, 'weapon');
  });
}
