/*
 * Paints an armoured figure as six named pieces, handed to `part` in the order cape, legs, torso,
 * skirt and the two arms. The tones are worked out once at the top and shared by the painters
 * through their closures. Heights are negative upward, with the feet near 0 and the neck starting
 * at -920. Within a piece the order of calls is the layering, so a plate drawn later hides the
 * edges of what lies under it. Trim is built by `rim` as a string and goes into the `inside` of a
 * shape.
 */
import { type Ink, lock, mix, move, outline, oval, type Point, type Points, pointsOf, type Tone, tone } from '../ink';
import { band, type Draw, fist, type Portrait } from './kit';

/** Plate from neck to heel, a tabard and a long cape. */
export function knight(look: Portrait, part: Draw): void {
  const steel = tone('#c3cfdf');
  // A darker steel for the leg at x 62 and the plates of `armB`, so the two sides of the body
  // differ in shade.
  const dim = tone(mix('#c3cfdf', '#2c1c4a', 0.24));
  const under = tone(look.under);
  const cloth = tone(look.cloth);
  const trim = tone(look.trim, { light: '#fff3c4' });
  const leather = tone(look.leather);
  const gem = tone(look.eyes);
  // Without a cape colour of its own, the cape takes the colour of the cloth.
  const cape = tone(look.cape ?? look.cloth);
  // Three strokes laid over each other, so their order matters: at the default width 8, a dark one
  // of 13 leaves a 2.5 edge on both sides of the base one, and a light one of 2 sits 1.6 higher as
  // a highlight. The highlight is rebuilt from x and y alone, so a third number on a point is
  // dropped there.
  const rim = (points: Points, width = 8) =>
    band(points, trim.line, width + 5) +
    band(points, trim.base, width) +
    band(
      pointsOf(points).map(([x, y]) => [x, y - width * 0.2] as Point),
      trim.light,
      width * 0.25,
    );

  part('cape', (ink) => {
    // A darker strip that starts at `x` near the shoulders and drifts to `to` near the hem,
    // widening on the way. `fold(-90, -190, 34)` starts at -90 and spans about -204 to -156 at y
    // -60.
    const fold = (x: number, to: number, w: number) =>
      ink.patch(
        outline([
          [x, -800],
          [x + w * 0.6, -520],
          [to + w, -60],
          [to - w * 0.4, -60],
          [x - w * 0.5, -520],
        ]),
        cape.deep,
        0.5,
      );
    // The hem band runs from -290 to 260, wider than the cape's own -268 to 236, so its round ends
    // fall outside the outline.
    ink.shape(
      outline(
        '-132 -842 .3, 0 -862, 140 -842 .3, 172 -560, 214 -190, 236 -60 .5, 150 -30, 70 -70, -20 -24, -110 -72, -200 -30, -268 -74 .5, -236 -240, -180 -560',
      ),
      cape,
      {
        shade: 12,
        inside:
          fold(-90, -190, 34) +
          fold(-30, -60, 30) +
          fold(60, 100, 34) +
          fold(118, 190, 26) +
          rim('-290 -100, -200 -56, -110 -98, -20 -50, 70 -96, 150 -56, 260 -88', 12),
      },
    );
  });
  // One leg, shifted sideways by `x`. The knee plate has to come after the thigh and shin plates:
  // the cloth beneath stops at y -300 and the shin plate starts at about -264, and the knee plate,
  // from -346 to -246, closes that gap.
  const leg = (ink: Ink, x: number, own: Tone): void => {
    ink.shape(outline(move(x, '-56 -600, 52 -600, 50 -440, 38 -300, -38 -300, -52 -440')), under, { shade: 8 });
    ink.shape(outline(move(x, '-50 -520 .4, 0 -500, 48 -522 .4, 46 -400, 30 -330 .4, -30 -328 .4, -46 -400')), own, {
      shade: 8,
      inside: rim(move(x, '-60 -504, 0 -482, 60 -506')),
    });
    // The dark block over the foot is raw path text, so it adds `x` by hand where the other points
    // go through `move`. For x 62 it reads `M2-22H162V20H2Z`; the minus sign is what separates the
    // first two numbers.
    ink.shape(
      outline(move(x, '-38 -262 .3, 40 -264 .3, 42 -180, 28 -70, 76 -34, 82 -8 .4, 20 2, -36 0 .4, -34 -70, -46 -180')),
      own,
      {
        shade: 8,
        inside: `<path d="M${x - 60}-22H${x + 100}V20H${x - 60}Z" fill="${own.line}" opacity=".75"/>${rim(
          move(x, '-50 -76, 0 -62, 60 -78'),
          7,
        )}${ink.line(move(x, '2 -260, 4 -170, 0 -84'), own.deep, 1.6)}`,
      },
    );
    ink.shape(outline(move(x, '-40 -318, 0 -346, 42 -318, 50 -284, 0 -246 .5, -48 -284')), own, {
      shade: 5,
      inside: rim(move(x, '-46 -286, 0 -262 .5, 50 -286'), 6),
    });
    ink.shape(oval(x + 2, -300, 11, 13), gem, { shade: 2 });
  };
  part('legs', (ink) => {
    leg(ink, 62, dim);
    leg(ink, -58, steel);
  });
  part('torso', (ink) => {
    // The neck goes in first because the collar, drawn later in this piece between -890 and -836,
    // has to cover its lower end at -850. The fixed colour serves a look without a skin colour.
    ink.shape(outline('-30 -920 .4, 40 -920 .4, 52 -850, -40 -850'), tone(look.skin ?? '#f7cfae'), {
      shade: 6,
      rim: 0,
    });
    ink.shape(
      outline('-126 -838 .2, 0 -862, 134 -838 .2, 128 -740, 96 -640, 110 -556, 0 -530, -104 -556, -90 -640, -122 -740'),
      under,
      { shade: 10 },
    );
    // Creases over the belly, 16 lower in the middle than at the ends. The breastplate comes next
    // and reaches down to about -656, so the creases show below it.
    for (const y of [-672, -646, -620])
      ink.stroke(
        [
          [-80, y],
          [6, y + 16],
          [92, y],
        ],
        under.line,
        1.6,
        0.7,
      );
    ink.shape(
      outline(
        '-128 -836 .4, -60 -856, 6 -838, 70 -856, 136 -836 .4, 140 -760, 104 -686 .4, 8 -656, -92 -686 .4, -130 -760',
      ),
      steel,
      {
        shade: 13,
        inside:
          ink.line('12 -840, 16 -760, 10 -660', steel.deep, 2.4) +
          ink.line('-104 -770, -50 -738, 6 -752', steel.deep, 1.8, 0.8) +
          ink.line('22 -752, 78 -738, 120 -768', steel.deep, 1.8, 0.8) +
          ink.haze(70, -800, 60, 36, '#ffffff', 0.7) +
          rim('-110 -702, 8 -672, 120 -702', 9),
      },
    );
    ink.shape(outline('-56 -862 .4, 8 -836, 70 -862 .4, 78 -890, 52 -878, 8 -858, -38 -878, -62 -890'), steel, {
      shade: 4,
      inside: rim('-66 -886, -38 -872, 8 -852, 52 -872, 82 -886', 6),
    });
    // The emblem: a winged gem.
    for (const side of [-1, 1]) {
      // Three feathers a side, mirrored about x 12 by `side`. On the right the tips lie at (106,
      // -806), (90, -780) and (74, -754), so they get shorter and lower as `i` grows.
      ink.mass(
        [0, 1, 2].map((i) => lock(12 + side * 20, -778 + i * 10, 12 + side * (94 - i * 16), -806 + i * 26, 22)),
        trim,
        { shade: 2.4, width: 1.1 },
      );
    }
    // Drawn after the wings, so that the gem, from -14 to 38 across, hides the feather roots at -8
    // and 32.
    ink.shape(outline('12 -818 .6, 38 -776, 12 -722 .7, -14 -776'), gem, {
      shade: 4,
      inside: `<path d="M12-812L30-778L12-770Z" fill="#fff" opacity=".55"/>`,
    });
  });
  part('skirt', (ink) => {
    // Centre, half width and lower end of the two hip plates.
    for (const [x, w, end] of [
      [-86, 44, -410],
      [92, 42, -414],
    ] as const) {
      // The same formula serves both plates, so they are not mirror images: both hang 20 lower on
      // their left. For x -86 and w 44 the lower edge goes from about (-126, -390) to (-64, -410).
      ink.shape(
        outline([
          [x - w, -584, 0.4],
          [x + w, -588, 0.4],
          [x + w * 1.24, -470],
          [x + w * 0.5, end, 0.6],
          [x - w * 0.9, end + 20, 0.5],
          [x - w * 1.3, -480],
        ]),
        steel,
        {
          shade: 7,
          inside: rim([
            [x - w * 1.4, end + 4],
            [x, end - 16],
            [x + w * 1.4, end - 30],
          ]),
        },
      );
    }
    // The tabard follows the hip plates to cover their inner edges: the left plate reaches x -31
    // and the right one starts near 37, while the cloth spans -58 to 70 at y -420.
    ink.shape(outline('-50 -590 .4, 60 -590 .4, 70 -420, 78 -262 .6, 8 -220 .7, -62 -262 .6, -58 -420'), cloth, {
      shade: 8,
      inside:
        ink.patch(outline('-24 -590, -18 -420, -30 -240, -48 -240, -40 -420'), cloth.deep, 0.45) +
        ink.patch(outline('40 -590, 48 -420, 58 -250, 42 -250, 32 -420'), cloth.deep, 0.45) +
        rim('-70 -282, 8 -240 .7, 86 -282', 10),
    });
    ink.shape(outline('8 -470 .5, 32 -420, 8 -352 .6, -16 -420'), trim, { shade: 3 });
    ink.shape(outline('8 -446 .5, 20 -420, 8 -384 .6, -4 -420'), gem, { shade: 2, width: 1 });
    // The belt comes after the plates and the tabard because it hides their top edges, which lie
    // between -590 and -584.
    ink.shape(outline('-104 -606 .5, 0 -582, 112 -608 .5, 112 -570 .5, 0 -542, -104 -568 .5'), leather, { shade: 4 });
    ink.shape(outline('-24 -600 .5, 38 -600 .5, 40 -548 .5, -26 -546 .5'), trim, { shade: 3 });
    // A leather patch set inside the trim one, which leaves a frame of trim showing as the buckle.
    ink.shape(outline('-8 -588 .5, 22 -588 .5, 22 -560 .5, -8 -560 .5'), leather, { shade: 1.6, width: 1 });
  });
  part('armB', (ink) => {
    ink.shape(outline('98 -838, 152 -826, 190 -770, 232 -712, 214 -676, 176 -684, 134 -736, 96 -790'), under, {
      shade: 6,
    });
    ink.shape(outline('236 -730 .3, 238 -684, 196 -640, 160 -606 .3, 128 -630 .3, 154 -674, 188 -722 .3'), dim, {
      shade: 7,
      inside: rim('238 -676, 196 -700, 184 -726', 7) + rim('172 -596, 140 -622, 124 -640', 7),
    });
    // Turned by 140 degrees to follow the forearm, which slants down and inward from the elbow to
    // this point.
    fist(ink, 128, -604, 140, leather);
    // The shoulder plate is drawn last in the arm, over the top of the sleeve.
    ink.shape(outline('88 -800 .4, 92 -846, 130 -872, 176 -856, 196 -806, 182 -766 .4, 134 -768'), dim, {
      shade: 8,
      inside: rim('84 -790, 138 -780, 196 -780'),
    });
  });
  part('armF', (ink) => {
    ink.shape(outline('-98 -842, -146 -830, -192 -770, -226 -706, -204 -672, -168 -684, -126 -744, -92 -796'), under, {
      shade: 6,
    });
    ink.shape(outline('-230 -726 .3, -226 -672, -212 -628 .3, -158 -630 .3, -160 -682, -176 -726 .3'), steel, {
      shade: 7,
      inside: rim('-236 -708, -200 -700, -166 -712', 7) + rim('-222 -646, -186 -640, -150 -648', 7),
    });
    fist(ink, -181, -614, 0, leather);
    ink.shape(outline('-82 -800 .4, -86 -852, -128 -880, -178 -862, -202 -808, -190 -762 .4, -134 -764'), steel, {
      shade: 9,
      inside: rim('-206 -778, -138 -778, -78 -792', 10) + ink.haze(-112, -850, 36, 20, '#ffffff', 0.7),
    });
    ink.shape(oval(-142, -824, 15), gem, { shade: 2.6 });
  });
}
