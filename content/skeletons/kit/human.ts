/*
 * Draws a person as separate SVG pieces, keyed by name, so that a skeleton can move them or swap
 * one face for another. drawHuman turns the colours of a look into tones, draws head, limbs and
 * cape itself, and hands the rest to torso, skirt and drawHair. Pieces share one coordinate space
 * and overlap at the joints, so an edge moved in one may open a gap to its neighbour. Within a
 * piece, later calls lie over earlier ones. Some keys exist only for some looks: cape needs its
 * colour, and tail needs hair that is tied.
 */
import { Ink, lock, mix, move, outline, oval, type Point, type Points, pointsOf, type Tone, tone } from './ink';

/**
 * spiky and swept have a fringe of their own, the others share one. tails and tied also bring the
 * extra piece named tail.
 */
export type HairStyle = 'spiky' | 'long' | 'bob' | 'tails' | 'tied' | 'swept';
/**
 * Chooses the branches in torso and skirt and also how legs and arms are covered. robe is the last
 * branch in torso and skirt, so a new outfit without a branch of its own would be drawn as a robe
 * there.
 */
export type Outfit = 'knight' | 'ranger' | 'dress' | 'robe' | 'monk';
/** Dresses that only the large picture tells apart. */
export type Cut = 'gown' | 'kimono' | 'dancer' | 'petals';

/** How a person looks. */
export interface Look {
  skin?: string;
  /**
   * Also colours brows, lids and lashes, darkened by mixing.
   */
  hair: string;
  hairStyle: HairStyle;
  /**
   * Also the colour of the stone at the neck of dress and robe, of the circlet's gem and of some
   * of the flowers.
   */
  eyes: string;
  outfit: Outfit;
  cut?: Cut;
  /** Main cloth, second cloth, trim, boots and gloves. */
  cloth: string;
  /**
   * The legs and the shirt beneath the plate for a knight, the trousers of ranger and monk, the
   * lower skirt of a dress and the front panel of a robe.
   */
  under: string;
  trim: string;
  leather: string;
  /**
   * Without it there is no cape piece at all.
   */
  cape?: string;
  /**
   * Narrows the waist, adds lashes and changes the slant of the brows.
   */
  female?: boolean;
  /**
   * Drawn into the front hair, so it moves with that piece and has no key of its own.
   */
  crown?: 'circlet' | 'bow' | 'hat' | 'horns' | 'ears' | 'veil' | 'flowers';
}

/**
 * Metal look for any trim colour: the light is fixed, while the line is the colour itself taken
 * far towards dark violet.
 */
const gold = (base: string): Tone => tone(base, { light: '#fff3c4', line: mix(base, '#2a1230', 0.7) });

/**
 * The pieces of a person as drawings, in figure pixels: the ground is at 0, the person looks to the right. A thinner
 * `pen` is for drawings that are shown large.
 */
export function drawHuman(look: Look, pen = 1): Record<string, string> {
  // The shade is mixed towards red instead of being left to tone, which keeps the skin warm. The
  // default colour stands here twice, and both have to be changed together.
  const skin = tone(look.skin ?? '#f7cfae', { deep: mix(look.skin ?? '#f7cfae', '#b0506a', 0.42), light: '#fff0df' });
  const hair = tone(look.hair);
  const cloth = tone(look.cloth);
  const under = tone(look.under);
  const leather = tone(look.leather);
  const trim = gold(look.trim);
  const parts: Record<string, string> = {};
  // Gives each piece a fresh Ink and files the result under its name. A name used twice would
  // replace the earlier drawing.
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink(1, pen);
    paint(ink);
    parts[name] = ink.toString();
  };

  // ---- head
  part('face', (ink) => {
    // The large patch inside is the shadow of the hair on the brow. It reaches past the face on
    // both sides, from -30 to 40, and counts on shape to cut it to the outline.
    ink.shape(outline('-21 -136, -22.5 -118, -14 -105, 5 -98 .25, 19 -104, 28 -117, 30 -134, 4 -158'), skin, {
      shade: 4,
      inside:
        ink.haze(-11, -109.5, 6.5, 4, '#ff7f7a', 0.5) +
        ink.haze(21, -110, 5, 3.6, '#ff7f7a', 0.5) +
        ink.patch(
          outline('-30 -160, 40 -160, 36 -128, 24 -132, 10 -127, -6 -130, -20 -122, -28 -126'),
          skin.deep,
          0.45,
        ),
    });
    ink.stroke('11.6 -112.4, 12.8 -111, 11.4 -110.6', mix(skin.deep, '#7a3040', 0.5), 0.9);
    // Drawn after the face and near its left edge, because the person looks to the right and this
    // ear is turned to us.
    ink.shape(oval(-22, -118, 4.6, 6.6, -12), skin, { shade: 2, rim: 0.6 });
    ink.stroke('-23.4 -121, -21 -119.4, -22 -116', skin.deep, 0.9);
  });
  // x and y are the middle of the eye, w and h its full size, and the points are fractions of
  // these, so both eyes have one form. outer is the side on which the lashes stand, -1 for left.
  const eye = (ink: Ink, x: number, y: number, w: number, h: number, outer: 1 | -1): void => {
    const lid = mix(look.hair, '#1a1026', 0.78);
    const white = outline([
      [x - w * 0.52, y - h * 0.02],
      [x - w * 0.3, y - h * 0.46],
      [x + w * 0.22, y - h * 0.5],
      [x + w * 0.52, y - h * 0.1],
      [x + w * 0.34, y + h * 0.42],
      [x - w * 0.28, y + h * 0.42],
    ]);
    // Runs from a dark top over the eye colour to a pale bottom, which makes the eye look lit from
    // below.
    const iris = ink.linear(
      x,
      y - h * 0.5,
      x,
      y + h * 0.5,
      [0, mix(look.eyes, '#140a24', 0.75)],
      [0.45, look.eyes],
      [1, mix(look.eyes, '#ffffff', 0.55)],
    );
    // The layers inside the clip go from back to front: shadow of the lid, iris, pupil, then the
    // glints. The shadow is the white's own outline moved up by 0.62 of h, about 9.9 for the near
    // eye, so that it covers just the top.
    ink.raw(
      `<path d="${white}" fill="#fffaf6"/>`,
      `<g clip-path="${ink.clip(white)}">`,
      `<path d="${white}" fill="#8d7aa8" opacity=".45" transform="translate(0 ${-h * 0.62})"/>`,
      `<path d="${oval(x + w * 0.08, y + h * 0.02, w * 0.4, h * 0.48)}" fill="${iris}" stroke="${mix(look.eyes, '#140a24', 0.7)}" stroke-width=".7"/>`,
      `<path d="${oval(x + w * 0.08, y - h * 0.02, w * 0.17, h * 0.2)}" fill="${mix(look.eyes, '#0c0618', 0.8)}"/>`,
      `<path d="${oval(x + w * 0.12, y + h * 0.3, w * 0.2, h * 0.1)}" fill="#ffffff" opacity=".45"/>`,
      `<path d="${oval(x + w * 0.26, y - h * 0.2, w * 0.14, h * 0.14)}" fill="#ffffff"/>`,
      `<path d="${oval(x - w * 0.1, y + h * 0.2, w * 0.06, h * 0.06)}" fill="#ffffff" opacity=".9"/>`,
      '</g>',
    );
    // Comes after the clip has been closed, since the lid is meant to reach past the white: 0.62
    // of w to each side against 0.52.
    ink.fill(
      outline([
        [x - w * 0.62, y + h * 0.06, 0.8],
        [x - w * 0.36, y - h * 0.5],
        [x + w * 0.2, y - h * 0.62],
        [x + w * 0.62, y - h * 0.2, 0.7],
        [x + w * 0.26, y - h * 0.42],
        [x - w * 0.3, y - h * 0.32],
      ]),
      lid,
    );
    // The sign in outer carries the lash outwards. For the near eye, at -6 with a width of 14, the
    // upper lash goes from -12.16 to -17.76.
    if (look.female) {
      ink.fill(lock(x + outer * w * 0.44, y - h * 0.26, x + outer * w * 0.84, y - h * 0.46, 2), lid);
      ink.fill(lock(x + outer * w * 0.5, y - h * 0.06, x + outer * w * 0.84, y - h * 0.18, 1.6), lid);
    }
    ink.stroke(
      [
        [x - w * 0.26, y + h * 0.46],
        [x + w * 0.1, y + h * 0.5],
        [x + w * 0.34, y + h * 0.42],
      ],
      mix(skin.deep, lid, 0.5),
      0.7,
    );
  };
  // A positive up moves the middle down, as y grows downwards, so the shut lid hangs like a bowl.
  const closed = (ink: Ink, x: number, y: number, w: number, up: number): void => {
    ink.stroke(
      [
        [x - w * 0.5, y - up * 0.2],
        [x, y + up],
        [x + w * 0.5, y - up * 0.4],
      ],
      mix(look.hair, '#1a1026', 0.78),
      1.7,
    );
  };
  // A positive tilt lowers the inner ends and raises the outer ones. With 1.2 the left brow runs
  // from -132.54 inside to -133.7 outside and looks stern; with -2.6 it runs from -135.58 to
  // -129.9 and looks pained.
  const brows = (ink: Ink, tilt: number): void => {
    const color = mix(look.hair, '#22122c', 0.5);
    ink.fill(lock(0, -133.5 + tilt * 0.8, -14.5, -132.5 - tilt, 2.4, -0.8), color);
    ink.fill(lock(15, -133.5 + tilt * 0.7, 25, -132 - tilt, 2.1, 0.8), color);
  };
  // The three eye pieces are alternatives for the same place. Each holds its own brows, so
  // swapping the eyes changes the brows as well.
  part('eyes', (ink) => {
    eye(ink, -6, -119.5, 14, 16, -1);
    // Narrower than the other one, 11.4 against 14, because the face is turned and this eye is
    // farther away.
    eye(ink, 20, -119.5, 11.4, 15.6, 1);
    brows(ink, look.female ? -0.6 : 1.2);
  });
  part('eyesShut', (ink) => {
    closed(ink, -6, -117, 13, 2.6);
    closed(ink, 20, -117, 10.5, 2.4);
    brows(ink, 0);
  });
  part('eyesHurt', (ink) => {
    const color = mix(look.hair, '#1a1026', 0.78);
    // The two strokes form angles whose points face each other across the nose.
    ink.stroke('-12 -122 1, -1 -117.5 1, -12 -113.5 1', color, 1.9);
    ink.stroke('25 -122 1, 16 -117.5 1, 25 -113.5 1', color, 1.9);
    brows(ink, -2.6);
  });
  part('mouth', (ink) => {
    ink.stroke('6.5 -106.4, 9.5 -105.2, 13.2 -106.8', mix(skin.line, '#a02a3a', 0.35), 1.2);
  });
  part('mouthOpen', (ink) => {
    // Used both as the filled shape and as the clip, so tongue and teeth may reach past the lips
    // without showing.
    const d = outline('5.5 -107.6 .4, 10 -107, 14.6 -108.2 .4, 12.6 -102.4, 8 -102.2');
    ink.raw(`<path d="${d}" fill="#7a2034" stroke="${skin.line}" stroke-width="1"/>`);
    ink.raw(
      `<g clip-path="${ink.clip(d)}"><ellipse cx="10.4" cy="-101.6" rx="3.4" ry="2.6" fill="#f08a8a"/><path d="M4-109H16V-106.6H4Z" fill="#fff"/></g>`,
    );
  });

  // Adds hair, hairBack and, for some styles, tail. A piece of the same name drawn before would be
  // replaced.
  Object.assign(parts, drawHair(look, hair, pen));

  // ---- body
  const belt = (ink: Ink, y: number, left: number, right: number): void => {
    // The middle lies 2 lower than the ends, so that the belt seems to run around the body.
    ink.shape(
      outline([
        [left, y - 2.6, 0.6],
        [(left + right) / 2, y - 0.6],
        [right, y - 3, 0.6],
        [right, y + 2.2, 0.6],
        [(left + right) / 2, y + 4.6],
        [left, y + 2.6, 0.6],
      ]),
      leather,
      { shade: 1.6, width: 1 },
    );
    // The buckle stays at 1 to 8 whatever the ends of the belt are, and is drawn after the strap
    // to lie on it.
    ink.shape(
      outline([
        [1, y - 2.4, 0.7],
        [8, y - 2.6, 0.7],
        [8, y + 4.8, 0.7],
        [1, y + 5, 0.7],
      ]),
      trim,
      { shade: 1, width: 0.9 },
    );
  };
  part('neck', (ink) => {
    ink.shape(outline('-3 -104 .5, 9 -104 .5, 10 -90, -4 -90'), skin, { shade: 3, rim: 0 });
  });
  // The belt is passed along as a function, as it draws with the leather and trim tones made here.
  part('torso', (ink) => torso(ink, look, { skin, cloth, under, leather, trim, belt }));
  part('skirt', (ink) => skirt(ink, look, { cloth, under, trim, leather }));

  // ---- limbs: drawn hanging down, bent by their bones
  const leg = (ink: Ink, x: number): void => {
    // These outfits wear trousers; with a dress or robe the thigh is drawn as bare skin.
    const long = look.outfit === 'knight' || look.outfit === 'ranger' || look.outfit === 'monk';
    // Reaches down to -12, while the boot begins at about -25. This overlap hides the seam when
    // the knee bends.
    const thigh = move(x, '-6.6 -60, 6.6 -60, 6.4 -40, 4.6 -26, 4 -12, -4.4 -12, -5.6 -27, -7 -42');
    ink.shape(outline(thigh), long ? under : skin, { shade: 4 });
    const boot = outline(
      move(x, '-6.4 -25 .5, 6 -25.4 .5, 5.2 -11, 12.4 -6.4, 13.6 -1 .4, 4 .4 .2, -5.8 .2 .4, -5.8 -12'),
    );
    // The dark band inside is the sole. It is wider than the boot and is cut by its outline.
    ink.shape(boot, leather, {
      shade: 3.4,
      inside: `<path d="M${x - 9}-2.2H${x + 16}V3H${x - 9}Z" fill="${leather.line}" opacity=".75"/>`,
    });
    // Covers the seam between thigh and boot, so it has to come after both.
    ink.shape(
      outline(move(x, '-7.6 -28.5 .5, 0 -26.6, 7.2 -29 .5, 7 -23.6 .5, 0 -21.6, -7.2 -23.2 .5')),
      look.outfit === 'knight' ? trim : mix(look.leather, '#fff0d0', 0.28),
      { shade: 1.6, width: 1.1 },
    );
    if (look.outfit === 'knight') {
      const steel = tone('#b9c6d8');
      ink.shape(outline(move(x, '-4 -38, 4.4 -38.4, 6.6 -31, .6 -26.4, -5.6 -31')), steel, { shade: 2, width: 1.1 });
    }
  };
  part('legF', (ink) => leg(ink, -6));
  // The same leg moved 13 to the right. Both point their toes to the right, the way the person
  // looks.
  part('legB', (ink) => leg(ink, 7));

  // x moves the whole arm into place. near matters for a knight alone, whose shoulder plate has a
  // stud on the outer side.
  const arm = (ink: Ink, x: number, near: boolean): void => {
    const sleeve = look.outfit === 'robe' || look.outfit === 'dress';
    const bare = look.outfit === 'ranger' || look.outfit === 'monk';
    const tube = move(x, '-5.4 -90, 4.6 -90.6, 5 -76, 4 -62, -4 -62, -5.6 -76');
    // Bare skin for ranger and monk, the under cloth for a knight, and the main cloth for dress
    // and robe.
    ink.shape(outline(tube), bare ? skin : look.outfit === 'knight' ? under : sleeve ? cloth : cloth, { shade: 3 });
    // The hand goes under the cuff.
    ink.shape(
      outline(move(x, '-4 -62, 4 -62.4, 5 -56, 1.6 -51.4, -3.6 -52.6')),
      look.outfit === 'dress' || look.outfit === 'robe' ? skin : leather,
      { shade: 2 },
    );
    if (sleeve) {
      // Flares out over the wrist. The band of trim is a wide patch inside the sleeve that starts
      // near -60, so its lower border is the sleeve's own edge.
      ink.shape(outline(move(x, '-5 -74, 5 -74, 8.6 -57.6 .5, 0 -55.6, -8 -57 .5')), cloth, {
        shade: 3.4,
        inside: `<path d="${outline(move(x, '-10 -60.6, 0 -59, 11 -61.4, 11 -52, -10 -52'))}" fill="${trim.base}"/>`,
      });
    } else {
      // Everyone without wide sleeves gets a guard on the forearm, of steel for the knight and of
      // leather for the others. The strip across it is wider than the guard and is cut by it.
      ink.shape(
        outline(move(x, '-5.8 -71 .5, 5.6 -71.6 .5, 5 -59.6 .4, -5 -59.4 .4')),
        look.outfit === 'knight' ? tone('#b9c6d8') : leather,
        {
          shade: 2.6,
          width: 1.2,
          inside: `<path d="M${x - 8}-64H${x + 8}V-62H${x - 8}Z" fill="${trim.base}"/>`,
        },
      );
    }
    // Last, so that the plate covers the top of the arm.
    if (look.outfit === 'knight') shoulder(ink, x, near, trim);
  };
  part('armF', (ink) => arm(ink, -15, true));
  part('armB', (ink) => arm(ink, 16, false));

  if (look.cape) {
    const cape = tone(look.cape);
    part('cape', (ink) => {
      const d = outline('-13 -93 .3, 10 -93 .3, 12 -60, 13 -24 .5, 2 -20, -8 -23 .2, -19 -18, -30 -23 .5, -25 -56');
      // A shadow that begins at x near the neck and ends at to by the hem, widening on its way
      // from 3 to 5.
      const fold = (x: number, to: number) =>
        ink.patch(
          outline([
            [x, -84],
            [x + 3, -50],
            [to + 5, -18],
            [to, -18],
            [x - 2, -52],
          ]),
          cape.deep,
          0.5,
        );
      // The hem line is left open and starts and ends beyond the cloth, so that its ends are cut
      // off at the sides.
      ink.shape(d, cape, {
        shade: 6,
        inside:
          fold(-7, -14) +
          fold(2, 0) +
          `<path d="${outline(
            '-34 -26, -19 -21.5, -8 -26.5, 2 -23.4, 17 -27',
            false,
          )}" fill="none" stroke="${trim.base}" stroke-width="2.2"/>`,
      });
    });
  }
  return parts;
}

function shoulder(ink: Ink, x: number, near: boolean, trim: Tone): void {
  const steel = tone('#c3cfdf');
  // Moves the stud 0.6 away from the body: to the left on the near arm, to the right on the far
  // one.
  const side = near ? -1 : 1;
  ink.shape(outline(move(x, '-7.6 -84, -6 -93, 1 -96.4, 7.4 -92, 7.4 -83, 0 -80.4')), steel, { shade: 3.4 });
  ink.stroke(move(x, '-7 -85.4, 0 -82.2, 7 -84.8'), trim.base, 1.7);
  ink.shape(oval(x + side * 0.6, -89, 2.3), trim, { shade: 0.8, width: 0.8 });
}

/**
 * The tones are made once in drawHuman and handed down, so that skirt, torso and limbs have the
 * same shades.
 */
interface Cloths {
  skin: Tone;
  cloth: Tone;
  under: Tone;
  leather: Tone;
  trim: Tone;
  belt(ink: Ink, y: number, left: number, right: number): void;
}

function torso(ink: Ink, look: Look, { skin, cloth, under, leather, trim, belt }: Cloths): void {
  // Measured to both sides of x = 2. The narrow waist reaches from -7.4 to 11.4, the other from
  // -9.4 to 13.4.
  const waist = look.female ? 9.4 : 11.4;
  const body: Point[] = [
    [-13, -92, 0.2],
    [3, -95],
    [16, -92, 0.2],
    [15.4, -80],
    [2 + waist, -68],
    [15, -56],
    [2, -53],
    [-12.6, -56],
    [2 - waist, -69],
    [-12.6, -80],
  ];
  // A wedge of skin that starts above the body's upper edge. It is put inside the cloth, whose
  // outline trims it to the neckline. Knight and monk do without it.
  const collar = `<path d="${outline('-5 -98, 3 -85 .6, 11 -98')}" fill="${skin.base}" stroke="${skin.line}" stroke-width="1"/>`;
  if (look.outfit === 'knight') {
    const steel = tone('#c3cfdf');
    // The whole body is drawn in cloth first, because the plate ends at about -70 and the belt
    // lies lower, so the cloth shows between them.
    ink.shape(outline(body), under, { shade: 5 });
    ink.shape(outline('-12 -91 .4, 3 -93, 15.4 -91 .4, 16 -80, 11 -71 .4, 3 -68.6, -7.6 -71 .4, -13 -80'), steel, {
      shade: 5,
      inside:
        `<path d="${outline('4 -95, 5.4 -82, 4 -66', false)}" fill="none" stroke="${steel.deep}" stroke-width="1.1"/>` +
        `<path d="${outline(
          '-14 -78, -4 -74, 4 -78, 12 -74, 18 -78',
          false,
        )}" fill="none" stroke="${trim.base}" stroke-width="1.8"/>`,
    });
    ink.shape(outline('1.4 -89, 4.8 -92, 8.2 -89, 4.8 -84 .8'), tone(look.cloth), { shade: 0.8, width: 1 });
    belt(ink, -64, -10.4, 14);
  } else if (look.outfit === 'ranger') {
    ink.shape(outline(body), cloth, { shade: 5, inside: collar });
    ink.shape(outline('-11.6 -90 .5, -7 -92 .5, 14.6 -71 .5, 12.4 -66.6 .5'), leather, { shade: 1.4, width: 1.1 });
    ink.shape(oval(0.4, -80, 2.6), trim, { shade: 0.8, width: 0.9 });
    belt(ink, -64, -10.4, 14.2);
  } else if (look.outfit === 'monk') {
    // The other way round from the rest: the body is skin, and the cloth over it leaves a deep
    // opening down to -76.
    ink.shape(outline(body), skin, { shade: 5 });
    ink.shape(outline('-13.4 -91 .4, -4 -94, 3.6 -76 .4, 12 -94.6, 16.4 -91 .4, 15 -56, -12.6 -56, -13 -80'), cloth, {
      shade: 5,
    });
    // Follows the three points of the opening in the cloth above, so they have to be moved
    // together.
    ink.stroke('-4 -94, 3.6 -76, 12 -94.6', trim.base, 2);
    belt(ink, -65, -10.8, 14.6);
  } else {
    // Shared by dress and robe. The trim runs along the collar slightly lower and, being drawn
    // after it, borders the neckline.
    ink.shape(outline(body), cloth, {
      shade: 5,
      inside:
        collar +
        `<path d="${outline(
          '-5.6 -98, 3 -84 .6, 11.6 -98',
          false,
        )}" fill="none" stroke="${trim.base}" stroke-width="1.8"/>`,
    });
    if (look.outfit === 'dress') {
      // The bodice lies on the body and ends above the skirt's waist; the laces follow so that
      // they lie on top of it.
      ink.shape(outline('-7.4 -78 .3, 3 -80.6, 13 -78 .3, 10.8 -66 .4, 3 -63.8, -5.6 -66 .4'), under, {
        shade: 3,
        width: 1.1,
      });
      // Three crosses, each of two slanting strokes 2 high, with 4 from one row to the next.
      for (const y of [-76, -72, -68])
        ink
          .stroke(
            [
              [0.4, y, 1],
              [6.4, y + 2, 1],
            ],
            trim.base,
            0.9,
          )
          .stroke(
            [
              [6.4, y, 1],
              [0.4, y + 2, 1],
            ],
            trim.base,
            0.9,
          );
    } else belt(ink, -66, -8.6, 12.6);
    // Comes after the collar and its trim, so the stone sits on the point of the neckline.
    ink.shape(outline('3 -90.6, 6.4 -86.6, 3 -81.6 .6, -.4 -86.6'), tone(look.eyes), { shade: 0.8, width: 1 });
  }
}

function skirt(
  ink: Ink,
  look: Look,
  { cloth, under, trim, leather }: Pick<Cloths, 'cloth' | 'under' | 'trim' | 'leather'>,
): void {
  // An open line that the callers let run past both sides of the cloth, so that the border reaches
  // the edge without rounded ends showing.
  const hem = (points: Points) =>
    `<path d="${outline(points, false)}" fill="none" stroke="${trim.base}" stroke-width="2.2"/>`;
  // A shadow from x at the waist to the point to at the height end. The parameter tone hides the
  // imported function of that name, so no new tone can be made in here.
  const fold = (tone: Tone, x: number, to: number, end: number) =>
    ink.patch(
      outline([
        [x, -62],
        [x + 1.4, -48],
        [to + 3.4, end],
        [to - 1, end],
        [x - 1.4, -48],
      ]),
      tone.deep,
      0.45,
    );
  if (look.outfit === 'knight') {
    // The two side plates come first and the middle one last, as it overlaps both: it spans -5 to
    // 9.8, while the left one ends at -1.34 and the right one begins at 6.48.
    for (const [x, w] of [
      [-8, 9],
      [12.4, 8],
      [2.4, 10],
    ] as const) {
      ink.shape(
        outline([
          [x - w * 0.6, -61, 0.4],
          [x + w * 0.6, -61, 0.4],
          [x + w * 0.74, -46, 0.6],
          [x, -41.6, 0.5],
          [x - w * 0.74, -46, 0.6],
        ]),
        cloth,
        {
          shade: 2.6,
          width: 1.2,
          inside: hem([
            [x - w, -48.6],
            [x, -43.6, 0.5],
            [x + w, -48.6],
          ]),
        },
      );
    }
  } else if (look.outfit === 'ranger' || look.outfit === 'monk') {
    ink.shape(outline('-10.6 -62, 14.4 -62, 18 -46 .5, 9 -43, 3 -47 .6, -5 -42.6, -15 -46 .5'), cloth, {
      shade: 4,
      inside: fold(cloth, -4, -6, -42) + fold(cloth, 8, 9, -42) + hem('-18 -48, -5 -45, 3 -49.4 .6, 9 -45.6, 20 -48.4'),
    });
  } else if (look.outfit === 'dress') {
    // The lower skirt goes first and reaches farther down, to about -33. It shows below the upper
    // one and in the notch that one has at the front.
    ink.shape(outline('-8 -64, 12 -64, 25 -38 .3, 14 -33.4, 3 -36, -8 -33, -21 -38 .3'), under, {
      shade: 3,
      inside: hem('-24 -40, -8 -35.4, 3 -38.4, 14 -36, 27 -40'),
    });
    // The dip to -50 near the middle opens the front. The hem repeats it about 2.6 higher, so both
    // have to be changed together.
    ink.shape(outline('-8 -65, 12 -65, 23 -44 .4, 13 -40.6, 4 -50 .8, -8 -40, -19 -44 .4'), cloth, {
      shade: 5,
      inside:
        fold(cloth, -5, -12, -38) + fold(cloth, 10, 17, -38) + hem('-22 -46, -8 -42.2, 4 -52.6 .8, 13 -43, 25 -46'),
    });
  } else {
    // Reaches down to about -10 and so covers the legs and most of the boots, unlike the skirts of
    // the other outfits.
    ink.shape(outline('-8 -66, 12 -66, 17 -40, 20 -13 .5, 10 -10, 2 -13, -8 -10, -18 -13 .5, -14 -40'), cloth, {
      shade: 6,
      inside: fold(cloth, -5, -11, -6) + fold(cloth, 9, 13, -6) + hem('-20 -16, -8 -13, 2 -16, 10 -13, 22 -16'),
    });
    // The front panel hangs over the robe and ends a little above its hem.
    ink.shape(outline('-1.6 -64 .4, 6.4 -64 .4, 8.4 -22 .6, 3 -17 .7, -2.6 -22 .6'), under, {
      shade: 2.4,
      width: 1.1,
      inside: hem('-6 -26, 3 -20 .7, 12 -26'),
    });
  }
  // The pouch comes last because it hangs over the skirt at the right.
  if (look.outfit === 'ranger')
    ink.shape(outline('9 -58 .4, 16 -58 .4, 16.6 -49 .4, 9 -48.6 .4'), leather, { shade: 1.6, width: 1.1 });
}

/**
 * Front and back hair are separate pieces, so that the head can lie between them.
 */
function drawHair(look: Look, hair: Tone, pen: number): Record<string, string> {
  const parts: Record<string, string> = {};
  const front = new Ink(1, pen);
  // Used three times: as part of the mass, as the clip and as the surface laid over it. Sharing
  // one outline keeps them in line.
  const cap = outline('-27 -122, -29 -142, -14 -163, 8 -168, 28 -158, 36 -140, 34 -124 .4, 28 -138, 4 -148, -16 -138');
  // The locks are listed by root, then tip, then width and bend. In the swept style the roots
  // crowd together between 18 and 25 and the tips fan out to the left.
  const fringe: string[] =
    look.hairStyle === 'spiky'
      ? [
          lock(-14, -152, -27, -122, 13, -2),
          lock(-4, -154, -15, -127, 13, -1),
          lock(7, -155, 0, -128, 13),
          lock(18, -154, 15, -127, 12, 1),
          lock(27, -150, 30, -125, 11, 2),
        ]
      : look.hairStyle === 'swept'
        ? [
            lock(18, -158, -24, -126, 15, 7),
            lock(22, -157, -4, -128, 13, 5),
            lock(24, -155, 14, -128, 12, 3),
            lock(25, -152, 31, -122, 11, 2),
          ]
        : [
            lock(-15, -152, -26, -116, 12, -2),
            lock(-8, -154, -14, -129, 12, -1),
            lock(2, -156, -3, -128.6, 12),
            lock(12, -156, 9, -128.6, 12),
            lock(21, -154, 20, -128.6, 11, 1),
            lock(28, -148, 32, -114, 9, 2),
          ];
  // Stand out above and behind the cap with their roots inside it, so that no gap shows. Styles
  // other than spiky and swept have none.
  const spikes =
    look.hairStyle === 'spiky'
      ? [
          lock(-18, -150, -40, -160, 17, 2),
          lock(-10, -158, -26, -179, 17, 2),
          lock(4, -162, 0, -184, 18),
          lock(16, -160, 27, -180, 16, -2),
          lock(26, -152, 43, -163, 14, -2),
          lock(-22, -140, -41, -136, 15, 2),
        ]
      : look.hairStyle === 'swept'
        ? [lock(-14, -154, -34, -163, 15, 4), lock(0, -162, -17, -177, 15, 4)]
        : [];
  front.mass([...spikes, ...fringe, cap], hair, { shade: 3, rim: 0.9 });
  // The fringe grows out of the head: its roots melt into one surface with strands, a shade and a ring of light.
  const surface = front.linear(4, -152, 4, -127, [0, hair.base], [0.4, hair.base, 0.95], [1, hair.base, 0]);
  // Returns the markup instead of placing it, so that the strands can be put inside the clipped
  // group later on. They are pointed at both ends and 1.4 wide in the middle.
  const strand = (x: number, y: number, tipX: number, tipY: number, bend: number, color: string, opacity: number) => {
    const [midX, midY] = [(x + tipX) / 2 + bend, (y + tipY) / 2 - 2];
    return front.patch(
      outline([
        [x, y, 1],
        [midX - 0.7, midY],
        [tipX, tipY, 1],
        [midX + 0.7, midY],
      ]),
      color,
      opacity,
    );
  };
  // Swept hair is parted where its fringe has its roots, the others near the middle of the head.
  const parting = look.hairStyle === 'swept' ? 22 : 6;
  // The strands start close together at the parting and spread to x. For x = -25 and a parting at
  // 6, side is -31: the strand starts at -0.82 and bends 6.2 to the left. The tips end at three
  // heights in turn, and light and dark alternate.
  const strands = [-25, -19, -12, -5, 1, 8, 15, 22, 28, 33].map((x, i) => {
    const side = x - parting;
    return strand(
      parting + side * 0.22,
      -165.5 + Math.abs(side) * 0.06,
      x,
      -130 - (i % 3) * 4,
      side * 0.2,
      i % 2 ? hair.deep : hair.light,
      0.75,
    );
  });
  const ring: Point[] = [];
  // Highest at x = 6 with -151 and bent down to both sides, to about -144.6 at -16 and 28, which
  // follows the roundness of the head.
  const ringAt = (x: number) => -151 + ((x - 6) / 26) ** 2 * 9;
  for (let x = -16; x <= 28; x += 4) ring.push([x, ringAt(x) - 1.8]);
  // Goes back from right to left, so that upper and lower edge close into one band. The offsets
  // 0.4 and 2.8 in turn give the lower edge its teeth.
  for (let x = 28, i = 0; x >= -16; x -= 2.2, i++) ring.push([x, ringAt(x) + (i % 2 ? 2.8 : 0.4), 0.7]);
  // Clear at both ends, so the band of light has no visible border at the sides.
  const shine = front.linear(
    -16,
    0,
    28,
    0,
    [0, '#ffffff', 0],
    [0.35, '#ffffff', 0.5],
    [0.65, '#ffffff', 0.6],
    [1, '#ffffff', 0],
  );
  // The group is opened in the first string and closed in the last, so what belongs under the clip
  // has to stay between them. The surface comes first, then the haze, the strands and the light.
  front.raw(
    `<g clip-path="${front.clip(cap)}"><path d="${cap}" fill="${surface}"/>`,
    front.haze(14, -162, 30, 16, hair.light, 0.9),
    front.haze(-27, -140, 13, 30, hair.deep, 0.75),
    ...strands,
    `<path d="${outline(ring)}" fill="${shine}"/></g>`,
  );
  // The crowns are drawn after the clipped group, so that they lie on the hair and may stand out
  // beyond it.
  if (look.crown === 'circlet') {
    const gem = tone(look.eyes);
    // The wider dark stroke lies under the coloured one and leaves an edge of 0.9 on each side.
    front.stroke('-25 -139, -8 -145, 10 -146.4, 33 -138', mix(look.trim, '#2a1230', 0.7), 4.2);
    front.stroke('-25 -139, -8 -145, 10 -146.4, 33 -138', look.trim, 2.4);
    front.shape(outline('10 -152, 14 -146, 10 -139 .5, 6 -146'), gem, { shade: 1, width: 1.1 });
  } else if (look.crown === 'bow') {
    const bow = tone(look.cloth);
    front.shape(outline('-14 -158, -29 -171 .5, -33 -157, -28 -150 .5'), bow, { shade: 2.4 });
    front.shape(outline('-14 -158, -1 -174 .5, 5 -163, -2 -153 .5'), bow, { shade: 2.4 });
    front.shape(oval(-13.6, -158.6, 4.2), gold(look.trim), { shade: 1.2 });
  } else if (look.crown === 'hat') {
    const hat = tone(look.cloth);
    // The brim goes first, and the pointed part then covers its middle. The ribbon is a thick open
    // line inside that part and ends at its sides.
    front.shape(outline('-42 -146, -14 -156, 18 -157, 46 -149, 50 -143 .5, 20 -147, -12 -146, -44 -138 .5'), hat, {
      shade: 3,
    });
    front.shape(outline('-19 -153, -14 -176, -22 -200, -40 -208 .7, -10 -208, 10 -188, 22 -155, 2 -151'), hat, {
      shade: 6,
      inside: `<path d="${outline(
        '-24 -158, 2 -156, 28 -161',
        false,
      )}" fill="none" stroke="${look.trim}" stroke-width="5"/>`,
    });
    front.shape(oval(9, -159, 4), gold(look.trim), { shade: 1.2, width: 1.1 });
  } else if (look.crown === 'ears') {
    const inner = mix(look.hair, '#f0a0b0', 0.6);
    // Outer and inner outline of each ear; the inner one is put inside so that it stays within the
    // fur.
    for (const [ear, inside] of [
      ['-21 -150 .3, -35 -186 1, -6 -170, 2 -159 .3', '-19 -156, -30 -178 1, -8 -166'],
      ['14 -161 .3, 32 -189 1, 39 -163, 33 -150 .3', '20 -162, 31 -180 1, 34 -160'],
    ] as const) {
      front.shape(outline(ear), hair, { shade: 2.6, inside: front.patch(outline(inside), inner, 0.9) });
    }
  } else if (look.crown === 'veil') {
    const linen = tone('#f8f4ff');
    front.shape(
      outline(
        '-33 -112, -34 -146, -15 -170, 10 -174, 34 -163, 43 -140, 41 -116 .5, 34 -139, 8 -153, -18 -143, -25 -112 .5',
      ),
      linen,
      {
        shade: 5,
        inside: `<path d="${outline('-26 -110, -19 -142, 8 -152, 34 -138, 41 -112', false)}" fill="none" stroke="${look.trim}" stroke-width="5"/>`,
      },
    );
  } else if (look.crown === 'flowers') {
    front.stroke('-26 -140, -8 -149, 12 -150, 34 -140', '#4a8a4a', 2.6);
    for (const [i, [x, y]] of pointsOf('-23 -142, -10 -149, 5 -151, 20 -149, 32 -142').entries()) {
      // The five flowers take trim, white and eye colour in turn, so the fourth has the trim
      // colour again.
      const petal = [look.trim, '#ffffff', look.eyes][i % 3]!;
      // Five petals, 72 degrees apart and 3 from the middle; each is 2.7 in radius, so neighbours
      // overlap. The yellow middle is drawn afterwards to cover where they meet.
      const around = [0, 72, 144, 216, 288].map((turn) => (turn * Math.PI) / 180);
      front.mass(
        around.map((turn) => oval(x + Math.cos(turn) * 3, y + Math.sin(turn) * 3, 2.7)),
        petal,
        { shade: 1, width: 0.9, rim: 0 },
      );
      front.fill(oval(x, y, 1.9), '#ffd84a');
    }
  } else if (look.crown === 'horns') {
    const horn = tone('#efe2c6');
    front.shape(outline('-20 -154 .3, -34 -166, -33 -183 .9, -23 -172, -9 -161 .3'), horn, { shade: 2.6 });
    front.shape(outline('20 -160 .3, 33 -172, 42 -178 .9, 38 -162, 29 -151 .3'), horn, { shade: 2.6 });
  }
  parts.hair = front.toString();

  const back = new Ink(1, pen);
  // Darker than the front by mixing in violet, so that the hair behind the head falls back.
  const dark = tone(mix(look.hair, '#33204f', 0.28));
  // tied and tails keep this part short, down to -102, as their length is in the tail piece. The
  // last branch serves spiky and swept: loose locks around a base that fills the gaps between
  // them.
  const mass =
    look.hairStyle === 'long'
      ? [
          outline(
            '-26 -146, 4 -160, 34 -144, 37 -116, 33 -84, 36 -62 .5, 24 -70, 14 -60 .5, 2 -68, -12 -56 .5, -20 -66, -33 -56 .6, -31 -90, -33 -118',
          ),
        ]
      : look.hairStyle === 'bob'
        ? [outline('-26 -146, 4 -160, 34 -146, 39 -120, 35 -99 .5, 20 -94, 0 -92, -20 -94, -33 -98 .5, -35 -120')]
        : look.hairStyle === 'tied' || look.hairStyle === 'tails'
          ? [outline('-26 -146, 4 -160, 33 -146, 33 -114, 14 -102, -14 -102, -29 -114')]
          : [
              lock(-16, -126, -37, -112, 18, 2),
              lock(-12, -120, -27, -97, 17, 1),
              lock(0, -118, -9, -92, 16),
              lock(18, -120, 26, -99, 14),
              outline('-26 -140, 4 -158, 32 -142, 32 -114, 0 -104, -26 -112'),
            ];
  back.mass(mass, dark, { shade: 6 });
  parts.hairBack = back.toString();

  if (look.hairStyle === 'tied' || look.hairStyle === 'tails') {
    // A piece of its own, so that it can swing apart from the back hair. It takes the lighter hair
    // tone, not the dark one.
    const tail = new Ink(1, pen);
    tail.mass(
      look.hairStyle === 'tied'
        ? [outline('-18 -154 .2, -30 -160, -45 -146, -49 -118, -45 -92, -50 -74 .8, -34 -88, -30 -112, -26 -134')]
        : [outline('-26 -146 .2, -38 -150, -51 -132, -53 -104, -47 -84, -52 -66 .8, -36 -80, -33 -106, -28 -130')],
      hair,
      {
        shade: 5,
        inside: tail.line('-45 -134, -38 -138, -30 -137', mix(hair.light, '#ffffff', 0.45), 2.2, 0.55),
      },
    );
    // The clasp is drawn over the root of the tail, where it leaves the head.
    tail.shape(oval(-24.5, -149.5, 5.4, 4.6, 40), gold(look.trim), { shade: 1.4 });
    parts.tail = tail.toString();
  }
  return parts;
}
