/*
 * Draws a four-legged animal as separate pieces of SVG, keyed by the slot names that the rig asks
 * for. `drawBeast` derives its tones from a few colours, then paints each piece into an `Ink` of
 * its own, so the order of the pieces here says nothing about which covers which; within a piece,
 * later shapes lie on top. All pieces share one coordinate system, with the ground near y 0 and
 * the nose to the right, so they fit together without being moved. `horns` and `friendlyEye` paint
 * into the head's ink.
 */
import { Ink, lock, mix, move, outline, oval, type Points, pointsOf, type Tone, tone } from '../ink';

/** How a four-legged animal looks. */
export interface Beast {
  name: string;
  /** Wolves have marks that glow, foxes a long nose; lions neither. */
  kind: 'wolf' | 'fox' | 'lion';
  fur: string;
  /** Belly, snout and tips. */
  pale: string;
  /**
   * Also colours a tufted tail; a bushy one takes the fur.
   */
  mane: string;
  eyes: string;
  /** What glows on it: marks, and the light of its magic. */
  light: string;
  /**
   * Colour of the horns. Without it none are drawn, whatever `crest` says.
   */
  horns?: string;
  crest?: 'curved' | 'single' | 'antlers' | 'nose' | 'curled';
  ears?: 'pointed' | 'round' | 'long';
  /**
   * When left out, a lion gets the tuft and the others a bushy tail.
   */
  tail?: 'bushy' | 'tuft' | 'thin';
  /** Length of the mane: 1 for a wolf. */
  shaggy?: number;
  /**
   * Colour of the feathers. Without it there is no 'wing' piece, and the rig leaves out the part.
   */
  wings?: string;
  /** Metal on head and shoulders. */
  armour?: string;
  /** Size on the stage. */
  scale?: number;
  /** A companion: big head, round eyes, no fangs. */
  gentle?: boolean;
}

/** The pieces of a four-legged animal as drawings. */
export function drawBeast(beast: Beast): Record<string, string> {
  const fur = tone(beast.fur);
  const pale = tone(beast.pale);
  const mane = tone(beast.mane);
  // Shaded fur for what lies further away, the far legs and far ear, and for the streak along the
  // back.
  const dark = tone(mix(beast.fur, '#2c1c4a', 0.3));
  const claw = tone('#efe6d2');
  const metal = beast.armour ? tone(beast.armour) : null;
  const { ears = 'pointed', tail = beast.kind === 'lion' ? 'tuft' : 'bushy', crest = 'curved' } = beast;
  const parts: Record<string, string> = {};
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink();
    paint(ink);
    // Head and jaw grow by 1.32 around the same point, (44, -82), close to the head's joint, so
    // the mouth still fits and the neck stays joined. A fox's nose at x 101 moves to 44 + 57 ×
    // 1.32, about 119.
    const big = beast.gentle && (name === 'head' || name === 'jaw');
    parts[name] = big ? `<g transform="translate(44 -82) scale(1.32) translate(-44 82)">${ink}</g>` : ink.toString();
  };
  // Each mark is stroked twice, wide and faint, then thin and pale, which reads as a glow. It
  // returns markup for a shape's `inside` and paints nothing itself.
  const marks = (ink: Ink, ...lines: Points[]): string =>
    lines
      .map(
        (line) => ink.line(line, beast.light, 3.4, 0.35) + ink.line(line, mix(beast.light, '#ffffff', 0.5), 1.3, 0.95),
      )
      .join('');

  // A foreleg around `x`, from shoulder to claws. The paw goes over the end of the leg and the
  // claws over the paw; paws stay pale on the dark legs too.
  const fore = (ink: Ink, x: number, own: typeof fur): void => {
    ink.shape(outline(move(x, '-10 -64, 8 -64, 8 -44, 3.4 -28, 5.4 -12, -4.6 -12, -10 -28 .3, -11 -46')), own, {
      shade: 5,
    });
    ink.shape(outline(move(x, '-5.6 -13, 5 -13.4, 13 -7, 13.6 -1 .4, 4 .4, -6 0 .5')), pale, { shade: 2.6 });
    for (const toe of [4, 8.4, 12.4])
      ink.shape(lock(x + toe - 1.4, -3, x + toe + 2.4, 0.8, 3), claw, { shade: 0.8, width: 0.8, rim: 0 });
  };
  const hind = (ink: Ink, x: number, own: typeof fur): void => {
    ink.shape(outline(move(x, '-14 -68, 10 -68, 15 -46, 9 -28, 3 -12, -7 -12, -4 -27, -15 -46')), own, { shade: 6 });
    ink.shape(outline(move(x, '-8 -13, 3 -13.4, 11 -7, 11.6 -1 .4, 2 .4, -8 0 .5')), pale, { shade: 2.6 });
    for (const toe of [2, 6.4, 10.4])
      ink.shape(lock(x + toe - 1.4, -3, x + toe + 2.4, 0.8, 3), claw, { shade: 0.8, width: 0.8, rim: 0 });
  };
  part('foreF', (ink) => fore(ink, 20, fur));
  // The far legs stand 14 further right than the near ones, close to their joints at 33 and -23 in
  // the rig.
  part('foreB', (ink) => fore(ink, 34, dark));
  part('hindF', (ink) => hind(ink, -35, fur));
  part('hindB', (ink) => hind(ink, -21, dark));

  part('body', (ink) => {
    const d = outline(
      '-52 -66, -34 -82, -6 -79, 20 -87, 42 -78, 45 -56, 28 -41 .2, 16 -44, 6 -38 .4, -6 -43, -18 -38 .4, -30 -42, -50 -48',
    );
    // The patches run past the silhouette, up to y -96 where the back peaks at -87. That is why
    // they go in as `inside` and not as shapes of their own.
    ink.shape(d, fur, {
      shade: 8,
      inside:
        ink.patch(outline('48 -62, 28 -50, 0 -48, -30 -50, -40 -36, 40 -30'), pale.base, 0.85) +
        ink.patch(outline('-60 -70, -34 -76, -6 -73, 22 -81, 44 -90, 0 -96, -60 -90'), dark.base, 0.55) +
        (beast.kind === 'wolf' ? marks(ink, '-30 -74, -22 -66, -28 -58', '-14 -74, -8 -64, -14 -56') : ''),
    });
    if (metal) {
      ink.shape(outline('2 -90 .4, 24 -93, 40 -84 .4, 38 -66, 22 -60, 4 -68'), metal, {
        shade: 5,
        inside: `<path d="${outline(
          '0 -72, 22 -65, 42 -71',
          false,
        )}" fill="none" stroke="#e0b050" stroke-width="2.4"/>`,
      });
      ink.shape(oval(21, -77, 5), tone(beast.light), { shade: 1.6 });
    }
  });

  part('tail', (ink) => {
    if (tail === 'bushy') {
      const brush = '-42 -72 .2, -62 -86, -86 -97, -112 -104 1, -101 -88, -112 -84 .8, -92 -74, -68 -62, -46 -58 .2';
      const tip = '-90 -110, -87 -94 .6, -93 -88 .6, -86 -82 .6, -92 -66, -124 -70, -124 -112';
      ink.shape(outline(brush), fur, { shade: 6, inside: ink.patch(outline(tip), pale.base, 0.95) });
      return;
    }
    // The cord serves both remaining tails: alone and pinkish when thin, joined with two locks in
    // the mane's colour when tufted.
    const cord = outline('-44 -70 .3, -66 -78, -88 -88, -108 -98 .9, -87 -82, -66 -70, -45 -62 .3');
    const tuft = [lock(-82, -84, -112, -99, 22, 2), lock(-82, -86, -106, -78, 16, 1)];
    if (tail === 'thin') ink.shape(cord, mix(beast.pale, '#d07a8a', 0.35), { shade: 3 });
    else ink.mass([cord, ...tuft], mane, { shade: 6 });
  });
  if (beast.wings) {
    part('wing', (ink) => {
      const ends = '-64 -150, -70 -128, -62 -106, -44 -90, -22 -80';
      // Scales the feathers around their root at (10, -80). With reach 0.62 the end (-64, -150)
      // comes in to about (-36, -123) and the width falls from 24 to 16. The short, paler row is
      // painted second and lies over the long one.
      const feathers = (reach: number) =>
        pointsOf(ends).map(([x, y]) => lock(10, -80, 10 + (x - 10) * reach, -80 + (y + 80) * reach, 21 * reach + 3, 3));
      ink.mass(feathers(1), beast.wings!, { shade: 4 });
      ink.mass(feathers(0.62), mix(beast.wings!, '#ffffff', 0.4), { shade: 3 });
    });
  }

  part('mane', (ink) => {
    const long = beast.shaggy ?? (beast.kind === 'lion' ? 1.35 : 1);
    // Each lock is its root, its tip and its width. Roots stay fixed under the head while `long`
    // stretches the rest: at 1.35 the first tip moves from (2, -104) to about (-9, -108), and the
    // width from 18 to 24.3.
    const tips: [number, number, number, number, number][] = [
      [34, -92, 2, -104, 18],
      [28, -84, -6, -88, 19],
      [27, -74, -6, -70, 19],
      [30, -66, 6, -50, 18],
      [38, -62, 24, -38, 17],
      [46, -62, 44, -36, 15],
    ];
    ink.mass(
      tips.map(([x, y, tipX, tipY, w]) => lock(x, y, x + (tipX - x) * long, y + (tipY - y) * long, w * long, 2)),
      mane,
      { shade: 4 },
    );
  });

  part('head', (ink) => {
    // The far ear comes first, so that the skull covers its base.
    ink.shape(outline('55 -104, 62 -126 .9, 70 -101'), dark, { shade: 2.4 });
    const fox = beast.kind === 'fox';
    const d = outline([
      [32, -90],
      [40, -106],
      [56, -110],
      [70, -102],
      [80, -92],
      [fox ? 99 : 95, -86],
      [fox ? 101 : 98, -79],
      [88, -75, 0.3],
      [70, -74],
      [60, -66, 0.4],
      [50, -72],
      [40, -64, 0.5],
      [36, -74],
    ]);
    ink.shape(d, fur, {
      shade: 6,
      inside:
        ink.patch(outline('66 -82, 82 -86, 104 -88, 104 -70, 60 -60, 36 -58, 42 -76, 56 -78'), pale.base, 0.95) +
        ink.patch(outline('50 -114, 60 -104, 78 -96, 70 -92, 54 -98, 40 -104'), dark.base, 0.6) +
        (beast.kind === 'lion' ? '' : marks(ink, '46 -101, 52 -95, 50 -88')),
    });
    ink.shape(outline('90 -87.4, 99 -87, 99 -81.6, 93 -81'), tone('#3a2a3c'), { shade: 1, width: 0.9 });
    if (beast.gentle) friendlyEye(ink, beast.eyes, dark.line);
    else {
      // The eye burns under a heavy brow.
      ink.raw(ink.haze(69, -91, 12, 9, beast.eyes, 0.55));
      ink.shape(outline('61 -94 .7, 68 -95.4, 75.4 -89.4 .8, 68 -87'), tone(beast.eyes, { light: '#ffffff' }), {
        shade: 1,
        width: 1.2,
      });
      ink.fill(oval(69.6, -91.2, 1.5, 3), '#1a0e24');
      ink.fill(outline('58 -96.6 .8, 68 -98.6, 78 -90.6 .8, 68 -94.4'), dark.line);
    }
    const inner = mix(beast.pale, '#d07a8a', 0.4);
    if (ears === 'round') {
      ink.shape(oval(42, -112, 12, 13), fur, { shade: 3, inside: ink.patch(oval(43, -111, 7, 8), inner, 0.9) });
    } else if (ears === 'long') {
      const flap = outline('44 -108 .3, 30 -116, 12 -110, 6 -98 .7, 24 -96, 42 -98 .3');
      ink.shape(flap, fur, {
        shade: 3,
        inside: ink.patch(outline('38 -106, 22 -108, 12 -100 .7, 30 -101'), inner, 0.8),
      });
    } else {
      // The near ear is painted after the skull and lies over it. This branch takes 'pointed', the
      // default.
      const ear = outline('40 -102, 33 -128 .9, 53 -112, 57 -104');
      ink.shape(ear, fur, { shade: 3, inside: ink.patch(outline('42 -103, 37 -121 .9, 50 -108'), inner, 0.9) });
    }
    if (beast.horns) horns(ink, crest, tone(beast.horns));
    if (metal) ink.shape(outline('54 -110, 64 -108, 82 -94, 78 -90 .5, 64 -99, 52 -101'), metal, { shade: 2.4 });
    ink.stroke('94 -79, 84 -76.6, 72 -77.4', dark.line, 1.4);
    // Only the fangs follow. Anything that a gentle animal should have too must go above this
    // line.
    if (beast.gentle) return;
    ink.shape(lock(86, -77.4, 87.4, -70.4, 3.4), claw, { shade: 0.8, width: 0.8, rim: 0 });
    ink.shape(lock(78, -77, 78.6, -72, 2.8), claw, { shade: 0.8, width: 0.8, rim: 0 });
  });
  part('jaw', (ink) => {
    ink.shape(outline('54 -78, 74 -77, 92 -77 .4, 90 -71, 74 -66, 58 -67'), mix(beast.pale, '#7a3048', 0.25), {
      shade: 3,
    });
    // The dark inside of the mouth. The rig puts the head over the jaw, so this comes into view as
    // the jaw turns down.
    ink.fill(outline('66 -77, 88 -76.6, 84 -73.6, 68 -73'), '#7a2038');
    // The lower fang points up, from -74 to -80, while those of the head point down.
    if (!beast.gentle) ink.shape(lock(87, -74, 86, -80, 3), claw, { shade: 0.8, width: 0.8, rim: 0 });
  });
  const glow = new Ink();
  glow.raw(glow.haze(0, -52, 100, 84, beast.light, 0.7));
  // Nine rays 40 degrees apart, odd ones reaching 88 and even ones 72. As nine is odd, the last
  // and the first are both short. Ray 0 runs from (46, -52) to (72, -52); heights are squeezed by
  // 0.86 to suit the flat haze.
  for (let i = 0; i < 9; i++) {
    const [a, r] = [(i * 40 * Math.PI) / 180, i % 2 ? 88 : 72];
    glow.fill(
      lock(Math.cos(a) * 46, -52 + Math.sin(a) * 40, Math.cos(a) * r, -52 + Math.sin(a) * r * 0.86, 8),
      mix(beast.light, '#ffffff', 0.5),
      0.55,
    );
  }
  parts.aura = glow.toString();
  const rip = new Ink();
  // Three slanting slashes, each given by its shift and half its length. The middle one runs from
  // (82, -98) to (60, -22), around the joint `flight` at (70, -60).
  for (const [x, long] of [
    [-14, 30],
    [0, 38],
    [14, 30],
  ] as const) {
    rip.fill(lock(70 + x + 12, -60 - long, 70 + x - 10, -60 + long, 8, 5), mix(beast.light, '#ffffff', 0.65), 0.95);
  }
  parts.rip = rip.toString();
  return parts;
}

/**
 * Adds the headgear in one colour. The final branch takes 'antlers': a main beam and two side
 * branches that start on it.
 */
function horns(ink: Ink, crest: NonNullable<Beast['crest']>, own: Tone): void {
  const draw = (points: string) => ink.shape(outline(points), own, { shade: 2.4 });
  if (crest === 'curved') draw('56 -106 .4, 60 -122, 50 -140 1, 72 -124, 66 -104 .4');
  else if (crest === 'nose') draw('84 -91 .4, 89 -104, 88 -120 1, 99 -102, 97 -87 .4');
  else if (crest === 'curled') draw('46 -106 .4, 36 -120, 18 -116, 14 -100, 26 -92 .8, 26 -102, 34 -108, 50 -98 .4');
  else if (crest === 'single') {
    draw('58 -108 .5, 78 -148 1, 69 -104 .5');
    // Rings across the horn that follow its lean and taper: at y -114 one runs from x 62 to 69.6,
    // at -130 from 70 to 74.
    for (const y of [-114, -122, -130])
      ink.stroke(
        [
          [61 + (-y - 112) * 0.5, y],
          [69 + (-y - 112) * 0.28, y - 3],
        ],
        own.line,
        0.9,
        0.7,
      );
  } else {
    draw('52 -108 .4, 46 -126, 50 -146, 40 -162 1, 56 -150, 58 -130, 60 -108 .4');
    draw('49 -128 .4, 36 -134, 26 -146 1, 42 -142, 53 -134 .4');
    draw('54 -138 .4, 66 -146, 72 -160 1, 74 -144, 58 -130 .4');
  }
}

function friendlyEye(ink: Ink, color: string, line: string): void {
  const white = oval(68, -91, 6.2, 7.4);
  // The gradient runs down nearly the whole height of the white, dark at the top and light below.
  // It is made on the same `ink` that uses it, since the fill refers to it.
  const iris = ink.linear(
    0,
    -98,
    0,
    -84,
    [0, mix(color, '#140a24', 0.75)],
    [0.5, color],
    [1, mix(color, '#ffffff', 0.55)],
  );
  ink.raw(
    `<path d="${white}" fill="#fffaf6" stroke="${line}" stroke-width="1.2"/>`,
    `<path d="${oval(69, -90.8, 4.6, 6.2)}" fill="${iris}"/><path d="${oval(69.2, -91, 2, 3)}" fill="#160a20"/>`,
    `<path d="${oval(70.8, -93.8, 1.6, 1.9)}" fill="#fff"/><path d="${oval(67.4, -88, 0.9, 1)}" fill="#fff"/>`,
  );
  // The lid goes on after the eye and covers its upper rim; a soft blush below finishes the face.
  ink.fill(outline('60.6 -92 .8, 64 -98.6, 71 -99.6, 75.4 -94 .8, 70.6 -96.8, 64.6 -96'), line);
  ink.raw(ink.haze(76, -83, 5, 3, '#ff7a7a', 0.45));
}
