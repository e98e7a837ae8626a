/*
 * Turns the look of a slime into SVG markup, one string for each piece, so that a caller can stack
 * the pieces or swap one face for another. The pieces share one tone made from the main colour,
 * and the kind of body picks both the outline and the shift of the face. A local helper gives each
 * piece except the aura an Ink of its own and stores the text under the piece's name. Coordinates
 * put the ground near y 0, with negative y going up.
 */
import { Ink, lock, mix, outline, oval, pointsOf, tone } from '../ink';

/** How a slime looks. */
export interface Slime {
  name: string;
  color: string;
  /**
   * Used for the glint in the eyes, the glow inside the body, one jewel of the crown, the core of
   * the flame and the aura.
   */
  light: string;
  /** A drop of jelly, or what else rolls and hops. */
  body?: 'blob' | 'ghost' | 'snake' | 'crab';
  top: 'leaf' | 'crown' | 'flame' | 'cap' | 'shell' | 'crystal' | 'none';
  /**
   * Colours the stripe of a snake too, even when `top` is 'none'.
   */
  topColor: string;
  /**
   * Adds brows to the open face only; the shut and hurt faces stay the same.
   */
  angry?: boolean;
  scale?: number;
}

/**
 * A snake needs four outlines, which are handed to `ink.mass` together. A new kind of body needs
 * an entry here and in the table of face shifts, or the Record types will not compile.
 */
const SHAPES: Readonly<Record<NonNullable<Slime['body']>, readonly string[]>> = {
  blob: [outline('-50 -2 .2, -53 -22, -42 -50, -20 -66, 2 -70, 24 -65, 43 -48, 53 -22, 50 -2 .2, 26 1, 0 2, -26 1')],
  ghost: [
    outline(
      '-40 2 .7, -48 -26, -42 -56, -22 -80, 4 -86, 30 -78, 46 -54, 50 -24, 44 4 .7, 32 -8, 18 4 .7, 4 -8, -10 4 .7, -26 -8',
    ),
  ],
  snake: [
    outline('-30 -20 .3, -56 -18, -84 -4 .9, -58 -4, -30 -6 .3'),
    oval(2, -11, 54, 13),
    oval(4, -25, 43, 12),
    outline('-22 -26, -16 -48, -22 -66, -14 -84, 10 -92, 36 -84, 48 -68, 42 -52, 24 -46, 22 -26'),
  ],
  crab: [outline('-56 -8 .3, -62 -30, -44 -54, 0 -62, 46 -54, 64 -30, 58 -8 .3, 30 2, 0 4, -28 2')],
};
/** How far the face lies from that of a drop. */
const FACES: Readonly<Record<NonNullable<Slime['body']>, string>> = {
  blob: '0 0',
  ghost: '-4 -18',
  snake: '6 -38',
  crab: '-6 2',
};

/** The pieces of a slime as drawings. */
export function drawSlime(look: Slime): Record<string, string> {
  const jelly = tone(look.color, { light: mix(look.color, '#ffffff', 0.5) });
  const parts: Record<string, string> = {};
  // The text is taken only after `paint` has returned, and a second call with the same name
  // replaces the first piece.
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink();
    paint(ink);
    parts[name] = ink.toString();
  };
  const { body = 'blob' } = look;
  part('body', (ink) => {
    if (body === 'crab') {
      // The legs go in before the shell, which then covers their roots. For x = -50 a leg runs
      // from (-40, -8) to (-65, 5), so the feet spread wider than the roots.
      for (const x of [-50, -36, 38, 52]) ink.shape(lock(x * 0.8, -8, x * 1.3, 5, 11), jelly, { shade: 2 });
    }
    // Each point is x, y and radius. The small glint sits up and to the right by 0.3 of the
    // radius: a bubble at (-28, -16) of radius 5 gets one at (-26.5, -17.5) of radius 1.75.
    const bubbles = pointsOf('-28 -16 5, -18 -9 3, 32 -12 4, 24 -34 2.6, -34 -32 2.4').map(
      ([x, y, r = 1]) =>
        `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" opacity=".32"/>` +
        `<circle cx="${x + r * 0.3}" cy="${y - r * 0.3}" r="${r * 0.35}" fill="#fff" opacity=".8"/>`,
    );
    const scales = body === 'snake' ? ink.line('-40 -8, 4 -3, 50 -9', look.topColor, 5, 0.7) : bubbles.join('');
    ink.mass(SHAPES[body], jelly, {
      shade: body === 'snake' ? 7 : 12,
      rim: 2,
      inside:
        ink.haze(8, -10, 50, 26, mix(look.light, '#ffffff', 0.3), 0.75) +
        ink.haze(-16, -24, 16, 13, jelly.deep, 0.35) +
        scales,
    });
    // These highlights follow the right shoulder of the drop, so the other bodies go without them.
    if (body === 'blob') {
      ink.fill(outline('12 -61 .4, 26 -57, 37 -46, 41 -36 .8, 31 -45, 20 -52'), '#ffffff', 0.75);
      ink.fill(oval(43, -28, 2, 3.4, -12), '#ffffff', 0.7);
    }
  });
  const face = (ink: Ink, kind: 'open' | 'shut' | 'hurt'): void => {
    const dark = mix(look.color, '#140a26', 0.82);
    // Centre and half width of each eye; the second is narrower. The tests for `x === 2` below
    // tell the two eyes apart, so moving the first one means changing them as well.
    for (const [x, w] of [
      [2, 7.4],
      [29, 6.2],
    ] as const) {
      if (kind === 'open') {
        ink.fill(oval(x, -33, w, 9.6), dark);
        ink.fill(oval(x + 1.4, -29.4, w * 0.66, 4.4), look.light, 0.75);
        ink.fill(oval(x + 2, -37, w * 0.36, 3.1), '#ffffff');
        // Each brow slopes down towards the middle of the face and has the colour of the jelly, so
        // it cuts the top of the eye like a lid. The first runs from (-7.4, -46) to (11.4, -40).
        if (look.angry)
          ink.fill(
            outline([
              [x - w - 2, x === 2 ? -46 : -40, 0.7],
              [x + w + 2, x === 2 ? -40 : -46, 0.7],
              [x + w, x === 2 ? -36 : -42, 0.7],
              [x - w, x === 2 ? -42 : -36, 0.7],
            ]),
            jelly.base,
          );
      } else if (kind === 'shut')
        ink.stroke(
          [
            [x - w, -32],
            [x, -35.6],
            [x + w, -32],
          ],
          dark,
          2.6,
        );
      else {
        // The sign mirrors the stroke, so the two eyes become > and < with their points facing
        // each other.
        const side = x === 2 ? 1 : -1;
        ink.stroke(
          [
            [x - side * w * 0.8, -39, 1],
            [x + side * w * 0.7, -33, 1],
            [x - side * w * 0.8, -27, 1],
          ],
          dark,
          2.6,
        );
      }
    }
    // One path serves as the fill and as the clip of the tongue, whose ellipse reaches down to
    // -10.6 and would otherwise hang out below the mouth.
    const mouth = outline('10 -22 .4, 16 -20.4, 22.4 -22.4 .4, 20 -14.6, 13 -14.4');
    if (kind === 'shut') ink.stroke('11 -21, 16 -18.6, 21.4 -21.4', dark, 2);
    else
      ink.raw(
        `<path d="${mouth}" fill="${dark}"/><g clip-path="${ink.clip(mouth)}"><ellipse cx="16.4" cy="-13.6" rx="4.4" ry="3" fill="#f08a9a"/></g>`,
      );
    ink.raw(ink.haze(-9, -22, 7, 4.4, '#ff6a8a', 0.5), ink.haze(38, -23, 5.6, 4, '#ff6a8a', 0.5));
  };
  for (const [name, kind] of [
    ['face', 'open'],
    ['faceShut', 'shut'],
    ['faceHurt', 'hurt'],
  ] as const) {
    part(name, (ink) => face(ink, kind));
    // Wraps the text that `part` has just stored, so it has to follow that call. The eye at (2,
    // -33) lands at (-2, -51) on a ghost.
    parts[name] = `<g transform="translate(${FACES[body]})">${parts[name]}</g>`;
  }
  // The key is set for 'none' as well; nothing is painted then.
  part('hat', (ink) => {
    const own = tone(look.topColor);
    if (look.top === 'leaf') {
      ink.shape(outline('-3.6 -62 .4, -5 -82, -1 -82, 1.4 -62 .4'), tone('#6a9a4a'), { shade: 1 });
      ink.shape(lock(-3, -80, -36, -100, 19, 4), own, { shade: 3 });
      ink.shape(lock(-2, -80, 26, -106, 19, -4), own, { shade: 3 });
      ink.stroke('-6 -83, -30 -97', own.deep, 1.2).stroke('1 -83, 21 -101', own.deep, 1.2);
    } else if (look.top === 'crown') {
      ink.shape(
        outline('-22 -62 .5, -27 -88 1, -13 -76 .8, -3 -98 1, 8 -77 .8, 21 -90 1, 18 -63 .5, -2 -59'),
        tone(look.topColor, { light: '#fff3c4' }),
        { shade: 4 },
      );
      for (const [x, y, c] of [
        [-2, -70, look.light],
        [-15, -70, '#e04a5a'],
        [11, -71, '#5ab0f0'],
      ] as const)
        ink.shape(oval(x, y, 3.4, 4.2), tone(c), { shade: 1, width: 1.1 });
    } else if (look.top === 'flame') {
      ink.mass([lock(-14, -60, -25, -90, 17, 3), lock(0, -60, -3, -112, 24, 4), lock(14, -60, 22, -92, 16, -3)], own, {
        shade: 3,
      });
      // The pale core ends at -88, well below the middle tongue's tip at -112, so coloured flame
      // stays visible around it.
      ink.fill(lock(0, -60, -1, -88, 12, 2), mix(look.light, '#ffffff', 0.6), 0.95);
    } else if (look.top === 'shell') {
      ink.shape(
        outline('-70 -8 .4, -72 -44, -50 -78, -12 -90, 20 -76, 34 -50, 20 -34 .4, -6 -44, -22 -20, -30 -2 .4'),
        own,
        {
          shade: 9,
          inside: ['-44 -70, -52 -44, -36 -24', '-12 -86, -20 -62, -8 -46', '-70 -40, -52 -44, -20 -62, 20 -60']
            .map((line) => ink.line(line, own.deep, 3))
            .join(''),
        },
      );
    } else if (look.top === 'crystal') {
      const spikes = [
        '-34 -48 -62 -84 22',
        '-16 -58 -30 -110 25',
        '6 -62 4 -120 24',
        '26 -54 38 -98 20',
        '40 -42 64 -70 16',
      ];
      ink.mass(
        spikes.map((spike) => {
          // The cast is not checked at run time: a spike with fewer than five numbers would pass
          // undefined to `lock`.
          const [x, y, tipX, tipY, width] = spike.split(' ').map(Number) as [number, number, number, number, number];
          return lock(x, y, tipX, tipY, width);
        }),
        own,
        { shade: 4 },
      );
    } else if (look.top === 'cap') {
      ink.shape(
        outline('-58 -52 .4, -50 -80, -24 -101, 4 -106, 32 -98, 54 -76, 59 -50 .4, 26 -59, 0 -61, -28 -59'),
        own,
        {
          shade: 9,
          inside: pointsOf('-30 -80 10, 2 -90 12, 32 -76 9, -8 -68 6, -50 -62 7')
            .map(
              ([x, y, r]) => `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r! * 0.8}" fill="#fff6e6" opacity=".92"/>`,
            )
            .join(''),
        },
      );
    }
  });
  // The only optional piece: for other bodies the key is absent, not empty.
  if (body === 'crab') {
    part('claws', (ink) => {
      for (const side of [-1, 1]) {
        const [x, y] = [side * 66, -52];
        ink.shape(
          outline([
            [side * 46, -30],
            [side * 62, -36],
            [side * 70, -50],
            [side * 58, -46],
            [side * 44, -40],
          ]),
          jelly,
          { shade: 2 },
        );
        // Two locks form a pincer. On the right they run from (66, -52) to (50, -86) and from (72,
        // -52) to (86, -82); `side` flips the bend along with x.
        ink.mass(
          [
            lock(x, y, x - side * 16, y - 34, 22, side * 4),
            lock(x + side * 6, y, x + side * 20, y - 30, 17, side * -3),
          ],
          jelly,
          { shade: 4 },
        );
      }
    });
  }
  const glow = new Ink();
  glow.raw(glow.haze(0, -34, 92, 76, look.light, 0.8));
  // Ten dots, 36 degrees apart, on an ellipse around (0, -34), with radii 4 and 6 in turn. Dot 5
  // sits at (-72, -34) with radius 6.
  for (let i = 0; i < 10; i++) {
    const a = (i * 36 * Math.PI) / 180;
    glow.fill(oval(Math.cos(a) * 72, -34 + Math.sin(a) * 58, i % 2 ? 6 : 4), mix(look.light, '#ffffff', 0.55), 0.75);
  }
  parts.aura = glow.toString();
  return parts;
}
