/*
 * Draws a hovering creature as separate pieces of SVG markup, keyed by name, from its colours and
 * kind. Dragon, bat and owl share the same body, feet and effects, while wings, tail, head and jaw
 * branch on the kind. Each piece gets its own Ink and is stored as text when done, and the
 * coordinates are common to them all, so wings, head and jaw meet the body without further
 * shifting. The head comes from a helper that receives the tones already made here.
 */
import { Ink, lock, mix, move, outline, oval, type Point, type Points, pointsOf, tone } from '../ink';

/** How something that hovers looks. */
export interface Flyer {
  name: string;
  /**
   * A bat yields no tail entry at all, so code reading the record must allow for that key being
   * absent.
   */
  kind: 'dragon' | 'bat' | 'owl';
  skin: string;
  belly: string;
  /**
   * Also colours the dragon's tail tip and cheek fin.
   */
  wing: string;
  /** Horns, beak, claws. */
  horn: string;
  eyes: string;
  light: string;
  /**
   * Widens the pupils and drops the heavy lids. Left out, it counts as false and the look is
   * fierce.
   */
  gentle?: boolean;
  scale?: number;
}

/** Its pieces as drawings. */
export function drawFlyer(look: Flyer): Record<string, string> {
  const skin = tone(look.skin);
  const belly = tone(look.belly);
  const wing = tone(look.wing);
  const horn = tone(look.horn);
  const parts: Record<string, string> = {};
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink();
    paint(ink);
    parts[name] = ink.toString();
  };
  const feathers = look.kind === 'owl';
  // Owls ignore the outline in points and build the wing from root and ends alone; the other kinds
  // need all three.
  const spread = (ink: Ink, points: Points, root: Point, ends: Points, own: typeof wing): void => {
    const tips = pointsOf(ends);
    if (feathers) {
      // Long feathers start a tenth of the way out. With root (-16, -74) and tip (-102, -104) the
      // first runs from (-24.6, -77) to the tip.
      ink.mass(
        tips.map(([x, y]) => lock(root[0] + (x - root[0]) * 0.1, root[1] + (y - root[1]) * 0.1, x, y, 19, 2)),
        own,
        { shade: 4 },
      );
      // A shorter, paler row goes on top, starting at the root and stopping at 62 percent: the
      // same feather ends at (-69.32, -92.6).
      ink.mass(
        tips.map(([x, y]) =>
          lock(root[0], root[1], root[0] + (x - root[0]) * 0.62, root[1] + (y - root[1]) * 0.62, 17, 2),
        ),
        mix(look.wing, '#ffffff', 0.25),
        { shade: 3 },
      );
      return;
    }
    // Ribs run from root to tip through a midpoint raised by 5: (-46, -108) to (-98, -98) bends at
    // (-72, -108). The ends sit at or just inside the outline's points, so a change to one list
    // needs the same change in the other.
    ink.shape(outline(points), own, {
      shade: 6,
      inside: tips
        .map((tip) => ink.line([root, [(root[0] + tip[0]) / 2, (root[1] + tip[1]) / 2 - 5], tip], own.deep, 2.4, 0.7))
        .join(''),
    });
  };
  part('wingF', (ink) => {
    spread(
      ink,
      '-10 -76 .3, -26 -98, -46 -112 .6, -70 -112, -102 -98 1, -84 -88 .6, -84 -66 .9, -64 -74 .6, -56 -50 .9, -38 -64 .6, -24 -50 .7, -12 -62 .3',
      feathers ? [-16, -74] : [-46, -108],
      feathers ? '-102 -104, -100 -84, -86 -64, -66 -50, -42 -44' : '-98 -98, -84 -68, -56 -53, -26 -54',
      wing,
    );
    // The limb and its claw overlay the membrane at the point where the ribs meet, so they hide
    // the rib ends.
    if (!feathers)
      ink
        .shape(outline('-10 -78 .3, -28 -102, -47 -114, -50 -107, -32 -94, -12 -68 .3'), skin, { shade: 2.4 })
        .shape(lock(-46, -108, -44, -122, 6), horn, { shade: 1 });
  });
  part('wingB', (ink) => {
    const own = tone(mix(look.wing, '#2c1c4a', 0.32));
    spread(
      ink,
      '14 -78 .3, 4 -100, -8 -120 .6, -30 -132, -62 -128 1, -46 -114 .6, -46 -96 .9, -28 -100 .6, -22 -82 .9, -4 -84 .5',
      feathers ? [10, -78] : [-8, -116],
      feathers ? '-62 -132, -58 -114, -46 -96, -26 -84' : '-58 -127, -45 -98, -22 -84',
      own,
    );
  });
  if (look.kind !== 'bat') {
    part('tail', (ink) => {
      if (feathers) {
        ink.mass([lock(-12, -44, -52, -22, 17), lock(-12, -46, -58, -36, 17), lock(-10, -40, -40, -12, 15)], skin, {
          shade: 4,
        });
        return;
      }
      // Only a dragon gets this far, since owls have returned with three tail feathers and bats
      // never enter the block.
      ink.shape(
        outline('-6 -54 .3, -26 -44, -46 -40, -64 -44, -80 -54 .9, -70 -30, -48 -24, -24 -26, -6 -34 .3'),
        skin,
        { shade: 6 },
      );
      ink.shape(outline('-70 -46 .3, -80 -66 1, -98 -54 .6, -84 -38 .3'), wing, { shade: 2.4 });
      // Spikes start 3 below the listed point so their bases sink into the tail: (-28, -44) gives
      // one from (-28, -41) to (-35, -54).
      for (const [x, y] of [
        [-28, -44],
        [-42, -41],
        [-56, -43],
      ] as const)
        ink.shape(lock(x, y + 3, x - 7, y - 10, 8), horn, { shade: 1 });
    });
  }
  // Returns a painter instead of painting, so that its result can be handed straight to part. The
  // claws end at y -15, which keeps the feet off the ground line at 0.
  const foot = (x: number, own: typeof skin) => (ink: Ink) => {
    ink.shape(outline(move(x, '-9 -44, 8 -44, 9 -30, 13 -24, 10 -19, -6 -20, -10 -30')), own, { shade: 4 });
    for (const toe of [-1, 5, 10])
      ink.shape(lock(x + toe, -23, x + toe + 2.6, -15, 5), horn, { shade: 0.8, width: 1, rim: 0 });
  };
  part('legF', foot(-4, skin));
  part('legB', foot(14, tone(mix(look.skin, '#2c1c4a', 0.28))));
  part('body', (ink) => {
    ink.shape(outline('-22 -58, -16 -80, 4 -90, 22 -80, 27 -58, 20 -38, 2 -32, -16 -40'), skin, {
      shade: 8,
      inside:
        ink.patch(outline('2 -88, 20 -84, 32 -58, 22 -34, 8 -30, 2 -50'), belly.base, 0.95) +
        (look.kind === 'dragon'
          ? [-72, -63, -54, -45]
              .map((y) =>
                ink.line(
                  [
                    [3, y],
                    [14, y + 3],
                    [28, y],
                  ],
                  belly.deep,
                  1.3,
                  0.8,
                ),
              )
              .join('')
          : ''),
    });
  });
  part('head', (ink) => headOf(ink, look, { skin, belly, horn }));
  // Present for each kind and kept apart from the head. For the owl it is just the lower beak.
  // Returning the Ink is harmless, as part ignores what a painter returns.
  part('jaw', (ink) => {
    if (look.kind === 'owl') return ink.shape(outline('26 -84, 36 -84 .5, 33 -77 .6'), horn, { shade: 1 });
    ink.shape(outline('6 -82, 24 -80, 43 -82 .5, 40 -74, 24 -69, 8 -72'), belly, {
      shade: 3,
      inside: ink.patch(outline('12 -84, 40 -83, 36 -78, 16 -76'), '#7a2038'),
    });
    return ink;
  });
  const glow = new Ink();
  glow.raw(glow.haze(4, -70, 96, 84, look.light, 0.75));
  // Eight equal rays, 45 degrees apart, around (4, -70). At i = 2 the ray points straight down,
  // from (4, -24) to (4, 8).
  for (let i = 0; i < 8; i++) {
    const a = (i * 45 * Math.PI) / 180;
    glow.fill(
      lock(4 + Math.cos(a) * 50, -70 + Math.sin(a) * 46, 4 + Math.cos(a) * 88, -70 + Math.sin(a) * 78, 9),
      mix(look.light, '#ffffff', 0.5),
      0.5,
    );
  }
  parts.aura = glow.toString();
  // Made whatever the kind, so bats and owls have a breath drawing too. It begins at x 40, by the
  // mouth, and the paler core is laid over the outer flame.
  const fire = new Ink();
  fire.raw(fire.haze(86, -86, 58, 32, look.light, 0.9));
  fire.fill(
    outline('40 -88 .8, 66 -104, 96 -118, 112 -102, 140 -100 .9, 122 -88, 138 -76 .9, 110 -72, 92 -60, 64 -74'),
    look.light,
    0.85,
  );
  fire.fill(outline('42 -88 .8, 68 -97, 92 -100, 110 -88, 92 -77, 66 -80'), mix(look.light, '#ffffff', 0.75));
  parts.breath = fire.toString();
  return parts;
}

function headOf(
  ink: Ink,
  look: Flyer,
  { skin, belly, horn }: Record<'skin' | 'belly' | 'horn', ReturnType<typeof tone>>,
): void {
  // Scales the whole eye from r, so a far eye only needs a smaller radius.
  const eye = (x: number, y: number, r: number): void => {
    // The gradient runs from dark at the top to pale at the bottom over the eye's own height; for
    // y -101 and r 8.6 that is -109.6 to -92.4. It is created on the same Ink that then uses it as
    // a fill.
    const iris = ink.linear(
      0,
      y - r,
      0,
      y + r,
      [0, mix(look.eyes, '#140a24', 0.75)],
      [0.5, look.eyes],
      [1, mix(look.eyes, '#ffffff', 0.55)],
    );
    // Stacked from white to iris, pupil and two glints. At r 8.6 the pupil's half width is about
    // 3.1 when gentle and 1.4 otherwise, a narrow slit.
    ink.raw(
      `<path d="${oval(x, y, r, r * 1.12)}" fill="#fffaf6" stroke="${skin.line}" stroke-width="1.3"/>`,
      `<path d="${oval(x + r * 0.12, y + r * 0.06, r * 0.76, r * 0.94)}" fill="${iris}"/>`,
      `<path d="${oval(x + r * 0.16, y, r * (look.gentle ? 0.36 : 0.16), r * 0.56)}" fill="#160a20"/>`,
      `<path d="${oval(x + r * 0.42, y - r * 0.42, r * 0.26)}" fill="#fff"/><path d="${oval(x - r * 0.22, y + r * 0.46, r * 0.14)}" fill="#fff"/>`,
    );
    // The lid slopes down to the right and covers the top of the eye, so it must come after the
    // paths above.
    if (!look.gentle)
      ink.fill(
        outline([
          [x - r * 1.3, y - r * 1.1, 0.7],
          [x + r * 1.3, y - r * 0.5, 0.7],
          [x + r * 1.2, y - r * 0.05],
          [x - r * 1.2, y - r * 0.5, 0.7],
        ]),
        skin.line,
      );
  };
  if (look.kind === 'dragon') {
    // Horns precede the skull, which then hides their roots.
    ink.shape(outline('-14 -112 .3, -30 -124, -34 -142 1, -20 -132, -2 -122 .3'), horn, { shade: 2.4 });
    ink.shape(outline('8 -122 .3, 2 -136, 6 -152 1, 16 -138, 22 -120 .3'), horn, { shade: 2.4 });
    ink.shape(
      outline('-20 -96, -16 -116, 2 -126, 22 -123, 34 -110, 46 -102, 51 -91, 45 -82, 28 -79, 8 -76, -10 -80'),
      skin,
      {
        shade: 7,
        inside:
          ink.patch(outline('14 -84, 34 -92, 54 -96, 52 -74, 10 -72'), belly.base, 0.95) +
          ink.haze(8, -88, 7, 5, '#ff6a7a', 0.45),
      },
    );
    ink.shape(outline('-16 -104, -38 -104 .9, -26 -96, -34 -86 .9, -14 -90'), tone(look.wing), { shade: 2.4 });
    eye(16, -101, 8.6);
    ink.fill(oval(45.6, -94.6, 1.5, 1.1, -20), skin.line);
    ink.stroke('48 -86, 36 -82.4, 22 -83.6', skin.line, 1.4);
  } else if (look.kind === 'bat') {
    ink.shape(outline('-16 -108 .3, -36 -142 1, -8 -130, 2 -118 .3'), skin, {
      shade: 3,
      inside: ink.patch(outline('-14 -112, -30 -135 1, -8 -126'), belly.base, 0.9),
    });
    ink.shape(outline('14 -118 .3, 28 -146 1, 38 -126, 34 -108 .3'), skin, {
      shade: 3,
      inside: ink.patch(outline('19 -118, 29 -138 1, 33 -114'), belly.base, 0.9),
    });
    ink.shape(outline('-21 -96, -17 -114, 4 -123, 26 -119, 40 -103, 42 -90, 32 -79, 8 -75, -12 -80'), skin, {
      shade: 7,
      inside: ink.patch(outline('10 -86, 28 -94, 46 -92, 40 -72, 8 -72'), belly.base, 0.9),
    });
    // The second eye is smaller because the head is turned; the dragon, more in profile, has one.
    eye(9, -101, 7.4);
    eye(31, -101, 6.4);
    ink.fill(outline('22 -92, 28 -92.4, 25 -88.6'), skin.line);
    ink.stroke('10 -85.6, 24 -83.4, 38 -86.4', skin.line, 1.4);
    ink.shape(lock(16, -85, 17.4, -75.6, 4.4), horn, { shade: 0.8, width: 1, rim: 0 });
    ink.shape(lock(32, -85, 31.4, -76, 4), horn, { shade: 0.8, width: 1, rim: 0 });
  } else {
    ink.mass([lock(-10, -114, -26, -138, 14, 2), lock(26, -116, 42, -138, 13, -2)], skin, { shade: 3 });
    ink.shape(outline('-22 -96, -18 -116, 4 -125, 28 -121, 42 -106, 42 -88, 28 -76, 4 -74, -16 -80'), skin, {
      shade: 7,
    });
    // The pale discs must be down before the eyes, and the beak follows last to overlap the place
    // where they meet.
    ink.fill(oval(8, -98, 15, 16), belly.base, 0.95).fill(oval(33, -99, 11.6, 15), belly.base, 0.95);
    eye(9.6, -99, 9);
    eye(33, -99.6, 7.6);
    ink.shape(outline('20 -96, 30 -96, 28 -88, 25 -81 .9, 21 -88'), horn, { shade: 1.4 });
  }
}
