/*
 * Turns a fighter's colours and head type into separate pieces of SVG markup, returned in a record
 * keyed by piece name. The colours become tones up front and the painters share them, so the metal
 * on chest, legs and helmet matches. Each piece is painted on a fresh Ink and stored as text once
 * its painter finishes. The pieces share one coordinate space, with the feet near y 0 and height
 * running negative, so they line up with one another. Painters work from back to front, which
 * makes the order of calls inside them matter.
 */
import { Ink, lock, mix, move, outline, oval, pointsOf, tone } from '../ink';

/** How a heavy fighter looks. */
export interface Brute {
  name: string;
  /**
   * Helmet and ogre get their own skulls; stone and tree share one and differ only in what grows
   * on top.
   */
  head: 'helmet' | 'ogre' | 'stone' | 'tree';
  skin: string;
  armour: string;
  trim: string;
  /**
   * Colours the hanging cloth and, on a tree head, the crown as well.
   */
  cloth: string;
  /**
   * Feeds the eyes, chest gem, aura and shock wave, plus the crystals of a stone head or the dots
   * in a tree's crown.
   */
  light: string;
  /**
   * Left to the caller: the drawings come out in the same coordinates whatever this holds.
   */
  scale?: number;
}

/** Its pieces as drawings. */
export function drawBrute(look: Brute): Record<string, string> {
  const skin = tone(look.skin);
  const steel = tone(look.armour);
  const trim = tone(look.trim, { light: '#fff3c4' });
  const cloth = tone(look.cloth);
  const leather = tone('#5a3c34');
  const bone = tone('#efe6d2');
  const parts: Record<string, string> = {};
  // Runs the painter at once on an empty Ink. A second call with the same name would replace the
  // earlier drawing, so names must stay distinct.
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink();
    paint(ink);
    parts[name] = ink.toString();
  };
  const rivets = (ink: Ink, ...at: (readonly [number, number])[]): void => {
    for (const [x, y] of at) ink.shape(oval(x, y, 1.9), trim, { shade: 0.6, width: 0.8, rim: 0 });
  };
  // Points are laid out around 0 and shifted by x, so both arms share them: the cuff's left edge
  // at -14 lands on -52 for the near arm (x -38) and on 32 for the far one (x 46).
  const arm = (ink: Ink, x: number, near: boolean): void => {
    // Distance is shown on the skin alone, through a quarter blend with dark violet; the cuff
    // keeps the same steel on both arms.
    const own = near ? skin : tone(mix(look.skin, '#2c1c4a', 0.25));
    ink.shape(outline(move(x, '-2 -112, 16 -108, 14 -84, 10 -62, -9 -62, -13 -84')), own, { shade: 6 });
    // The trim bands are raw path text in which the minus sign of y also separates it from x: x
    // -38 gives M-58-72H-18V-68H-58Z. A positive y written there would run into the number before
    // it.
    ink.shape(outline(move(x, '-13 -76 .4, 11 -76 .4, 15 -56, 11 -40 .4, -8 -39 .4, -14 -56')), steel, {
      shade: 6,
      inside: `<path d="M${x - 20}-72H${x + 20}V-68H${x - 20}ZM${x - 20}-47H${x + 20}V-43.4H${x - 20}Z" fill="${trim.base}"/>`,
    });
    ink.shape(lock(x - 11, -58, x - 25, -64, 9), bone, { shade: 1.6 });
    ink.shape(outline(move(x, '-8 -41, 10 -42, 14 -32, 10 -22, -4 -21, -10 -30')), own, { shade: 4 });
    for (const y of [-35, -29.6])
      ink.stroke(
        [
          [x + 5, y, 1],
          [x + 12.6, y + 0.6, 1],
        ],
        own.line,
        1.1,
      );
  };
  part('armF', (ink) => arm(ink, -38, true));
  part('armB', (ink) => arm(ink, 46, false));
  part('shoulder', (ink) => {
    ink.shape(outline('-56 -90 .4, -57 -108, -42 -124, -22 -121, -14 -106, -18 -90 .4, -36 -84'), steel, {
      shade: 7,
      inside: `<path d="${outline(
        '-62 -95, -36 -88, -12 -95',
        false,
      )}" fill="none" stroke="${trim.base}" stroke-width="4"/>`,
    });
    ink.shape(lock(-46, -116, -62, -139, 13, 2), bone, { shade: 2.4 });
    ink.shape(lock(-33, -121, -38, -146, 12, 2), bone, { shade: 2.4 });
    rivets(ink, [-45, -101], [-31, -100]);
  });
  part('shoulderB', (ink) => {
    ink.shape(
      outline('26 -92 .4, 24 -110, 38 -122, 54 -114, 60 -98, 54 -88 .4, 40 -85'),
      tone(mix(look.armour, '#2c1c4a', 0.2)),
      { shade: 6 },
    );
    ink.shape(lock(45, -115, 56, -138, 12, -2), bone, { shade: 2.4 });
  });
  const leg = (ink: Ink, x: number, near: boolean): void => {
    // On the legs it is the plate that darkens with distance, while the leather beneath stays the
    // same.
    const own = near ? steel : tone(mix(look.armour, '#2c1c4a', 0.22));
    ink.shape(outline(move(x, '-12 -54, 13 -54, 12 -36, 10 -16, -9 -16, -13 -36')), leather, { shade: 5 });
    ink.shape(
      outline(move(x, '-11 -29 .4, 0 -34, 12 -29 .4, 11 -12, 22 -7, 23 -1 .4, 6 .6, -12 .4 .4, -12 -14')),
      own,
      {
        shade: 5,
        inside: `<path d="M${x - 16}-4.4H${x + 28}V4H${x - 16}Z" fill="${own.line}" opacity=".7"/><path d="${outline(
          move(x, '-14 -26, 0 -30, 15 -26'),
          false,
        )}" fill="none" stroke="${trim.base}" stroke-width="2.6"/>`,
      },
    );
  };
  part('legF', (ink) => leg(ink, -16, true));
  part('legB', (ink) => leg(ink, 17, false));
  part('torso', (ink) => {
    ink.shape(outline('-34 -106, -8 -116, 24 -114, 42 -102, 42 -80, 30 -58, 22 -44, -20 -44, -28 -58, -38 -82'), skin, {
      shade: 10,
      inside: ink.haze(12, -62, 20, 14, skin.light, 0.7) + ink.line('12 -52, 13 -48', skin.line, 2),
    });
    // Painted over the skin, with a lower edge between y -84 and -70, which leaves the belly bare
    // down to the belt.
    ink.shape(outline('-33 -107 .3, -6 -117, 24 -115, 42 -103 .3, 41 -84, 24 -74, 8 -70 .4, -12 -74, -36 -84'), steel, {
      shade: 9,
      inside:
        `<path d="${outline(
          '-42 -89, -12 -79, 8 -75 .4, 24 -79, 48 -89',
          false,
        )}" fill="none" stroke="${trim.base}" stroke-width="3.2"/>` +
        `<path d="${outline('10 -120, 11 -94, 8 -68', false)}" fill="none" stroke="${steel.deep}" stroke-width="1.8"/>`,
    });
    // The haze has to precede the gem, or the glow would wash over the stone itself.
    ink.raw(ink.haze(10, -95, 15, 15, look.light, 0.7));
    ink.shape(outline('10 -106 .5, 18 -95, 10 -83 .5, 2 -95'), tone(look.light), { shade: 2.4 });
    rivets(ink, [-26, -99], [34, -97], [-24, -88], [31, -88]);
    ink.shape(outline('-26 -57 .5, 2 -53, 30 -58 .5, 28 -46 .5, 2 -41, -24 -46 .5'), leather, { shade: 3 });
    ink.shape(oval(6, -49, 9, 8), trim, { shade: 2.4 });
    // Two holes and a small slot in the dark line colour make a face of the buckle.
    ink
      .fill(oval(3.4, -50, 1.9, 2.4), trim.line)
      .fill(oval(9, -50, 1.7, 2.3), trim.line)
      .fill(outline('4.6 -45.6, 8 -45.8, 7.6 -43.4, 5 -43.2'), trim.line);
  });
  part('cloth', (ink) => {
    ink.shape(
      outline('-12 -48 .4, 16 -48 .4, 18 -22 .6, 10 -14 .7, 4 -20 .6, -3 -11 .7, -9 -19 .6, -14 -18 .6'),
      cloth,
      {
        shade: 4,
        inside: `<path d="M0-50V-8M7-50V-8" stroke="${cloth.deep}" stroke-width="1.6" opacity=".6"/>`,
      },
    );
  });
  part('head', (ink) => head(ink, look, { skin, steel, trim, bone }));
  // The haft spans x -41.4 to -34.6, centred on the -38 given to the near arm, so it passes
  // through that hand. Move one and the other must follow.
  part('weapon', (ink) => {
    ink.shape(outline('-41 -84 .5, -35 -84 .5, -34.6 -14 .5, -41.4 -14 .5'), tone('#6a4a38'), { shade: 2 });
    ink.shape(outline('-52 -88, -55 -108, -46 -124, -30 -124, -21 -108, -24 -88, -38 -81'), steel, { shade: 7 });
    // Each row holds a spike's root, then its tip. Roots lie just within the metal's outline so
    // that no gap shows.
    for (const [x, y, tx, ty] of [
      [-53, -102, -69, -106],
      [-49, -118, -62, -131],
      [-38, -123, -38, -142],
      [-27, -118, -14, -131],
      [-23, -102, -7, -106],
    ] as const)
      ink.shape(lock(x, y, tx, ty, 10), bone, { shade: 1.8 });
    ink.stroke('-54 -97, -38 -90, -22 -97', trim.base, 3);
  });
  const glow = new Ink();
  glow.raw(glow.haze(0, -62, 118, 104, look.light, 0.75));
  // Twelve rays stand 30 degrees apart, odd ones longer than even ones. At i = 3 the angle is 90
  // degrees, so the ray starts at (0, -10) and ends at (0, 38.8), the vertical reach being 112
  // times 0.9.
  for (let i = 0; i < 12; i++) {
    const [a, r] = [(i * 30 * Math.PI) / 180, i % 2 ? 112 : 92];
    glow.fill(
      lock(Math.cos(a) * 56, -62 + Math.sin(a) * 52, Math.cos(a) * r, -62 + Math.sin(a) * r * 0.9, 10),
      mix(look.light, '#ffffff', 0.45),
      0.5,
    );
  }
  parts.aura = glow.toString();
  const shock = new Ink();
  shock.raw(shock.haze(78, -4, 74, 20, look.light, 0.9));
  // Columns are root x, tip x, height and width. Roots stand on y 0, and the outer spikes lean
  // away from the middle: the first goes from x 40 to 22, the last from 116 to 136.
  for (const [x, tip, high, w] of [
    [40, 22, 34, 14],
    [58, 50, 54, 17],
    [80, 82, 66, 19],
    [100, 110, 50, 16],
    [116, 136, 30, 13],
  ] as const) {
    shock.fill(lock(x, 0, tip, -high, w, 2), mix(look.light, '#ffffff', 0.6), 0.85);
  }
  parts.shock = shock.toString();
  return parts;
}

/**
 * Takes the tones already made by drawBrute instead of deriving them again, and paints into the
 * Ink it is given, so nothing is returned.
 */
function head(
  ink: Ink,
  look: Brute,
  { skin, steel, trim, bone }: Record<'skin' | 'steel' | 'trim' | 'bone', ReturnType<typeof tone>>,
): void {
  // Each pair is a centre x and a half width. The pair [21, 5] gives an eye from x 16 to 26 with a
  // haze 13 wide laid down first, so the bright shape stays crisp on top.
  const eyes = (y: number, ...at: (readonly [number, number])[]): void => {
    for (const [x, w] of at) {
      ink.raw(ink.haze(x, y, w * 2.6, 8, look.light, 0.8));
      ink.fill(
        outline([
          [x - w, y - 1.6, 0.8],
          [x + w * 0.2, y - 2],
          [x + w, y + 1.4, 0.8],
          [x - w * 0.2, y + 2.4],
        ]),
        mix(look.light, '#ffffff', 0.65),
      );
    }
  };
  if (look.head === 'helmet') {
    ink.shape(outline('-4 -104, -5 -128, 8 -144, 28 -145, 43 -132, 46 -112, 38 -99 .4, 20 -94, 2 -98 .4'), steel, {
      shade: 6,
    });
    // The dark slot must be in place before the eyes, which glow against it.
    ink.fill(outline('10 -121 .6, 28 -119, 47 -123 .6, 45 -112 .6, 30 -110.6, 12 -111.6 .6'), '#140c22');
    eyes(-116, [21, 5], [37, 4.4]);
    // The nose guard fills the gap between the eyes, which end at x 26 and resume at 32.6;
    // shifting either eye means adjusting this strip.
    ink.shape(outline('26 -142 .5, 32 -142 .5, 32.4 -98 .6, 28.6 -95 .6, 25.6 -98 .6'), trim, { shade: 1.6 });
    for (const y of [-106, -102])
      ink
        .stroke(
          [
            [12, y],
            [22, y + 0.6],
          ],
          steel.line,
          1.3,
        )
        .stroke(
          [
            [36, y],
            [42, y - 0.4],
          ],
          steel.line,
          1.3,
        );
    ink.shape(outline('2 -136 .4, -14 -144, -23 -160 1, -4 -154, 10 -142 .4'), bone, { shade: 3 });
    ink.shape(outline('38 -138 .4, 50 -148, 56 -165 1, 60 -144, 44 -130 .4'), bone, { shade: 3 });
  } else if (look.head === 'ogre') {
    ink.shape(outline('-8 -116, -24 -128 .9, -4 -128'), skin, { shade: 2.4 });
    ink.shape(outline('-5 -106, -6 -126, 6 -141, 26 -143, 42 -131, 46 -114, 44 -100, 30 -91, 12 -92, 0 -97'), skin, {
      shade: 7,
      inside: ink.haze(24, -104, 16, 9, mix(look.skin, '#ffffff', 0.4), 0.6),
    });
    ink.fill(outline('10 -124 .7, 26 -117, 44 -124 .7, 44 -118.6, 26 -111.6, 12 -118'), skin.line, 0.9);
    eyes(-115.4, [19, 4.4], [36, 4]);
    ink.stroke('13 -101, 26 -98.6, 40 -102', skin.line, 2);
    // Tusks are rooted on the mouth line near y -100 and point upward, so they follow the stroke
    // that draws it.
    ink.shape(lock(17, -100, 13, -115, 6.4, 1), bone, { shade: 1.4 });
    ink.shape(lock(37, -100.6, 42, -115, 6, -1), bone, { shade: 1.4 });
    ink.shape(outline('-6 -124, 2 -142, 24 -148, 42 -134, 44 -127 .4, 24 -134, 6 -130'), steel, { shade: 3 });
    ink.shape(lock(20, -144, 16, -167, 13, 2), bone, { shade: 2.4 });
  } else {
    ink.shape(
      outline('-4 -98 .6, -8 -122 .6, 6 -142 .6, 30 -146 .6, 46 -130 .6, 46 -104 .6, 30 -92 .6, 8 -92 .6'),
      skin,
      {
        shade: 8,
        inside:
          ink.line('4 -136 1, 10 -126 1, 6 -116 1', skin.line, 1.6) + ink.line('40 -138 1, 34 -130 1', skin.line, 1.6),
      },
    );
    ink.fill(outline('9 -122 .7, 46 -122 .7, 44 -108 .7, 12 -108 .7'), '#140c22');
    eyes(-115, [20, 5.4], [37, 4.8]);
    ink.fill(outline('14 -101 .6, 38 -101 .6, 34 -96 .6, 18 -96 .6'), skin.line, 0.8);
    // The crown replaces the crystals, hence the early return: without it a tree would also get
    // the three shards below.
    if (look.head === 'tree') {
      const crown = [oval(-14, -142, 22, 18), oval(14, -158, 27, 21), oval(42, -148, 23, 18), oval(60, -128, 14, 12)];
      ink.mass(crown, look.cloth, { shade: 6 });
      for (const [x, y] of pointsOf('-16 -146, 6 -164, 24 -152, 46 -154'))
        ink.shape(oval(x, y, 3.6), tone(look.light), { shade: 1, width: 1 });
      return;
    }
    ink.mass(
      [lock(0, -138, -12, -158, 13), lock(16, -143, 12, -168, 15), lock(34, -142, 44, -162, 13)],
      tone(look.light),
      { shade: 3 },
    );
  }
}
