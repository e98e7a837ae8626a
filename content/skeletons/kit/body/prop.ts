/*
 * Draws a dungeon prop as three separate fragments: a base that stands still, a part that moves,
 * and a glow. `drawProp` looks up the pair of painters for the prop's kind, turns its colours into
 * tones and runs both painters on an ink of their own. The table takes in the relics' painters and
 * adds the ones written here. Props are centred near x 2 and stand around y 0, with negative y
 * upward. Because base and moving part are painted apart, their positions agree only through
 * matching numbers in the two painters.
 */
import { Ink, lock, mix, move, outline, oval, pointsOf, type Tone, tone } from '../ink';
import { RELICS, type Relic } from './relics';

/** A thing that stands in a dungeon. */
export interface Prop {
  name: string;
  /**
   * `PAINTS` is keyed by this type, so a new kind does not compile until it has both a base and a
   * moving painter.
   */
  kind: 'chest' | 'altar' | 'spring' | 'portal' | 'oracle' | 'trap' | 'heart' | 'dummy' | 'sigil' | Relic;
  /**
   * `color` and `trim` are turned into tones before painting, while `light` reaches the painters
   * as a plain colour string.
   */
  color: string;
  trim: string;
  light: string;
  scale?: number;
  /** Atlas pixels for one of the stage; more where it is shown enlarged. */
  density?: number;
}

/**
 * A painter's result is what it leaves on `ink`; whatever it returns is ignored, which lets a
 * short painter be a single expression.
 */
export type Paint = (ink: Ink, body: Tone, trim: Tone, light: string) => void;

/** What stands on the ground, and what moves: a lid, a crystal, spikes. */
const PAINTS: Readonly<Record<Prop['kind'], { base: Paint; moving: Paint }>> = {
  ...RELICS,
  chest: {
    base(ink, wood, trim, light) {
      ink.shape(outline('-40 -36 .6, 44 -36 .6, 40 0 .5, 0 3, -36 0 .5'), wood, {
        shade: 8,
        inside: ink.line('-40 -24, 44 -24', wood.deep, 1.6) + ink.line('-40 -12, 44 -12', wood.deep, 1.6),
      });
      // A bright strip along the seam. The lid at rest spans -70 to -30 and lies over it, so the
      // light shows once the lid moves away.
      ink.fill(outline('-36 -40 .6, 40 -40 .6, 40 -32 .6, -36 -32 .6'), mix(light, '#ffffff', 0.4));
      // The straps use the same two x values as those on the lid, so they line up while the chest
      // is closed. Change both lists together.
      for (const x of [-34, 28]) ink.shape(outline(move(x, '0 -37 .6, 10 -37 .6, 9 1 .6, 1 1 .6')), trim, { shade: 2 });
    },
    moving(ink, wood, trim) {
      ink.shape(outline('-44 -34 .6, -42 -52, -26 -66, 2 -70, 30 -66, 46 -52, 48 -34 .6, 2 -30'), wood, { shade: 8 });
      for (const x of [-34, 28]) ink.shape(outline(move(x, '-2 -33 .6, 0 -64, 10 -67, 12 -33 .6')), trim, { shade: 2 });
      ink.shape(outline('-46 -40 .6, 2 -36, 50 -40 .6, 50 -32 .6, 2 -28, -46 -32 .6'), trim, { shade: 2 });
      ink.shape(outline('-8 -44 .5, 12 -44 .5, 10 -22, 2 -17 .5, -6 -22'), trim, { shade: 2.4 });
      // The keyhole: a round top with a wedge below it.
      ink.fill(oval(2, -34, 2.6, 3.4), trim.line).fill(outline('.8 -33 .6, 3.2 -33 .6, 4 -25 .6, 0 -25 .6'), trim.line);
    },
  },
  altar: {
    base(ink, stone, trim, light) {
      ink.shape(outline('-54 -14 .6, 56 -14 .6, 62 2 .6, -60 2 .6'), stone, { shade: 4 });
      // The sign on the pillar is stroked twice along the same points, a wide half-clear one in
      // the light's colour and a thin white one on top, which makes it look lit.
      ink.shape(outline('-40 -50 .6, 42 -50 .6, 34 -14 .6, -32 -14 .6'), stone, {
        shade: 8,
        inside:
          ink.line('-14 -42, 2 -24, 18 -42', light, 3, 0.5) + ink.line('-14 -42, 2 -24, 18 -42', '#ffffff', 1.2, 0.9),
      });
      ink.shape(outline('-50 -64 .6, 52 -64 .6, 46 -48 .6, -44 -48 .6'), stone, { shade: 3 });
      ink.stroke('-46 -54, 48 -54', trim.base, 3);
    },
    moving(ink, _stone, trim, light) {
      ink.raw(ink.haze(2, -98, 44, 44, light, 0.8));
      // The crystal's lowest point is at -70 and the slab's top at -64, so it floats 6 above the
      // altar. The haze before it shares its middle and must stay behind it.
      ink.shape(outline('2 -130 .7, 20 -100, 2 -70 .7, -16 -100'), light, {
        shade: 5,
        inside: '<path d="M2-128L16-100L2-94Z" fill="#fff" opacity=".7"/>',
      });
      for (const side of [-1, 1])
        ink.shape(lock(2 + side * 26, -96, 2 + side * 30, -116, 7, side * 3), trim, { shade: 1.4 });
    },
  },
  spring: {
    base(ink, stone, trim, light) {
      ink.shape(outline('-62 -22, -40 -34, 2 -38, 44 -34, 66 -22, 54 0 .4, 2 6, -50 0 .4'), stone, { shade: 8 });
      const water = oval(2, -23, 52, 12);
      ink.shape(water, light, {
        shade: 4,
        width: 1.2,
        inside:
          ink.line('-34 -26, -14 -29, 8 -26', '#ffffff', 2, 0.8) +
          ink.line('6 -17, 24 -20, 40 -18', '#ffffff', 1.6, 0.7),
      });
      // Comes after the water, so that the pillar's foot at y -16 stands in front of the pool's
      // centre at -23.
      ink.shape(outline('-9 -20 .4, -4 -40, -5 -70, -11 -78 .5, 15 -78 .5, 9 -70, 8 -40, 13 -20 .4, 2 -16'), stone, {
        shade: 4,
      });
      ink.shape(oval(2, -78, 14, 5), trim, { shade: 1.4 });
      for (const [x, y] of pointsOf('-44 -8, -12 -2, 20 -2, 48 -8')) ink.shape(oval(x, y, 5, 4), trim, { shade: 1.4 });
    },
    moving(ink, _stone, _trim, light) {
      const water = tone(mix(light, '#ffffff', 0.3));
      const jets = [
        '2 -78, -12 -95, -30 -80, -40 -44, -42 -25',
        '2 -78, 16 -95, 34 -80, 44 -44, 46 -25',
        '2 -72, -8 -80, -18 -62, -21 -18',
        '2 -72, 12 -80, 22 -62, 25 -18',
      ];
      // The four outlines go down before the first jet body. In a single loop, the outline of a
      // later jet would cut across an earlier one where they start together. A body of 4.2 on an
      // outline of 6.4 leaves 1.1 showing on both sides.
      for (const jet of jets) ink.stroke(jet, water.line, 6.4);
      for (const jet of jets) ink.stroke(jet, water.base, 4.2).stroke(jet, '#ffffff', 1.2, 0.7);
      // The splashes sit on the end points of the four jets, so they have to move when a jet's
      // last point does.
      for (const [x, y] of pointsOf('-42 -25, 46 -25, -21 -18, 25 -18')) ink.fill(oval(x, y, 7, 3), '#ffffff', 0.75);
      // The third number is the drop's radius, with 2 as the fallback when a point has none.
      for (const [x, y, r = 2] of pointsOf('-12 -104 2.6, 18 -106 2.2, 3 -112 3.2, 50 -80 2'))
        ink.fill(oval(x, y, r), '#ffffff', 0.9);
    },
  },
  portal: {
    base(ink, stone, trim, light) {
      ink.raw(ink.haze(2, -70, 70, 84, light, 0.7));
      // The outline climbs the outer edge and comes back along the inner one, so a single closed
      // path leaves the gateway open. The joints between the stones are one string cut at `; `,
      // with two points to a line, so that separator has to stay exact.
      ink.shape(
        outline(
          '-64 2 .5, -64 -70, -44 -122, 2 -144, 48 -122, 68 -70, 68 2 .5, 42 2 .5, 42 -66, 30 -98, 2 -112, -26 -98, -38 -66, -38 2 .5',
        ),
        stone,
        {
          shade: 8,
          inside:
            '-60 -40, -40 -40; -60 -84, -38 -74; -36 -120, -22 -98; 40 -120, 26 -98; 64 -84, 42 -74; 64 -40, 44 -40'
              .split('; ')
              .map((line) => ink.line(line, stone.deep, 2.4))
              .join(''),
        },
      );
      ink.shape(outline('2 -150 .6, 16 -130, 2 -108 .6, -12 -130'), trim, { shade: 3 });
    },
    moving(ink, _stone, _trim, light) {
      const pale = mix(light, '#ffffff', 0.55);
      // The oval reaches from -36 to 40 across and from -108 to -4 in height, which keeps it
      // inside the opening of the arch. Its colour runs from white in the middle to the light's
      // own at the edge.
      ink.raw(
        `<path d="${oval(2, -56, 38, 52)}" fill="${ink.radial(2, -56, 52, [0, '#ffffff', 0.95], [0.35, pale, 0.9], [1, light, 0.75])}"/>`,
      );
      // One curved arm drawn three times, a third of a turn apart. The turning point (2, -56) is
      // the centre of the oval; moving one without the other would throw the swirl off centre.
      for (const turn of [0, 120, 240]) {
        ink.raw(
          `<path d="${outline('2 -56, 18 -66, 30 -52, 22 -30', false)}" transform="rotate(${turn} 2 -56)" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".8"/>`,
        );
      }
    },
  },
  oracle: {
    base(ink, wood, trim) {
      ink.shape(outline('-44 -44 .3, 48 -44 .3, 60 -4 .5, 36 2, 2 -4, -34 2, -56 -4 .5'), wood, {
        shade: 7,
        inside: `<path d="${outline('-62 -12, -34 -4, 2 -11, 36 -4, 66 -12', false)}" fill="none" stroke="${trim.base}" stroke-width="4"/>`,
      });
      ink.shape(outline('-20 -52 .5, 24 -52 .5, 30 -38 .5, -26 -38 .5'), trim, { shade: 3 });
    },
    moving(ink, _wood, _trim, light) {
      ink.raw(ink.haze(2, -76, 54, 54, light, 0.8));
      // With radius 26 the ball's lowest point is at -50, just under the stand's top edge at -52,
      // so it appears to rest there.
      ink.shape(oval(2, -76, 26), light, {
        shade: 8,
        inside:
          ink.haze(-4, -68, 16, 12, '#ffffff', 0.7) +
          '<ellipse cx="12" cy="-88" rx="7" ry="5" fill="#fff" opacity=".9"/>',
      });
    },
  },
  heart: {
    // The base is just a glow, since the heart itself belongs wholly to the moving part.
    base: (ink, _body, _trim, light) => ink.raw(ink.haze(2, -50, 46, 46, light, 0.6)),
    moving(ink, body, trim) {
      ink.shape(outline('2 -14 1, -36 -48, -40 -74, -22 -88, 2 -74 .9, 26 -88, 44 -74, 40 -48'), body, {
        shade: 9,
        rim: 2,
        inside:
          ink.haze(18, -70, 18, 14, '#ffffff', 0.65) +
          ink.patch(oval(27, -76, 6, 4, 40), '#ffffff', 0.95) +
          ink.line('-30 -60, -22 -42, -6 -26', trim.light, 2.2, 0.6),
      });
    },
  },
  dummy: {
    base(ink, wood, trim) {
      ink.shape(outline('-34 -8, 2 -14, 38 -8, 34 3, 2 6, -30 3'), wood, { shade: 4 });
      // The post reaches up to -60, above the body's lower edge at -42, so the joint is hidden
      // while the body is at rest.
      ink.shape(outline('-3 -60 .6, 8 -60 .6, 9 -4 .6, -4 -4 .6'), wood, { shade: 4 });
      ink.shape(outline('-6 -18 .5, 11 -18 .5, 11 -10 .5, -6 -10 .5'), trim, { shade: 1.6 });
    },
    moving(ink, wood, trim, light) {
      const straw = tone('#e0bc62');
      // Three straws fanning out from one point, to the left or right as `way` is -1 or 1.
      // `tuft(50, -102, 1)` ends at x 70, at heights -118, -106 and -93.
      const tuft = (x: number, y: number, way: number) =>
        [-16, -4, 9].map((lean) => lock(x, y, x + way * 20, y + lean, 9, way * lean * 0.1));
      // Drawn before the crossbar, whose ends then cover the roots of the straw.
      ink.mass([...tuft(-46, -102, -1), ...tuft(50, -102, 1)], straw, { shade: 2 });
      ink.shape(outline('-50 -108 .6, 54 -108 .6, 54 -96 .6, -50 -96 .6'), wood, { shade: 3 });
      // Each text holds an x and a change in length. `-14 2` runs from (-14, -52) to (-18.2, -30);
      // the factor 1.3 spreads the ends outward. The body drawn next hides the roots.
      ink.mass(
        ['-14 2', '-2 -6', '10 4', '20 -2'].map((at) =>
          lock(Number(at.split(' ')[0]), -52, Number(at.split(' ')[0]) * 1.3, -32 + Number(at.split(' ')[1]), 12),
        ),
        straw,
        { shade: 2 },
      );
      ink.shape(outline('-22 -112, 2 -118, 26 -112, 30 -80, 24 -48, 2 -42, -20 -48, -26 -80'), straw, {
        shade: 8,
        inside: ['-24 -62, 2 -56, 28 -62', '-22 -52, 2 -47, 26 -52']
          .map((line) => ink.line(line, trim.base, 3))
          .join(''),
      });
      // The largest disc has to come first, as the next one covers its middle; what stays visible
      // is two rings 5 wide and a centre of radius 5.
      for (const [r, color] of [
        [15, '#f8f0e0'],
        [10, light],
        [5, '#f8f0e0'],
      ] as const)
        ink.fill(oval(5, -84, r), color);
      ink.shape(oval(3, -136, 21, 22), straw, {
        shade: 7,
        inside: ink.line('-20 -122, 2 -118, 26 -122', trim.base, 4),
      });
      // The eyes are two crosses, centred on x -2 and 14, made of a pair of strokes 6 wide and 6
      // high.
      for (const x of [-2, 14])
        ink
          .stroke(
            [
              [x - 3, -141],
              [x + 3, -135],
            ],
            straw.line,
            2.4,
          )
          .stroke(
            [
              [x + 3, -141],
              [x - 3, -135],
            ],
            straw.line,
            2.4,
          );
      ink.stroke('-1 -127, 6 -125, 13 -127', straw.line, 1.8);
      ink.mass([lock(0, -154, -14, -170, 9, -2), lock(4, -154, 4, -176, 9), lock(8, -154, 22, -168, 9, 2)], straw, {
        shade: 2,
      });
    },
  },
  sigil: {
    base(ink, _body, _trim, light) {
      const pale = mix(light, '#ffffff', 0.6);
      // The height is 0.34 of the width, so a circle looks as if it lies on the ground: radius 92
      // gives a half height of about 31. `more` is put into the tag as it stands, here for the
      // dashes.
      const ring = (r: number, width: number, more = '') =>
        `<ellipse cx="2" cy="0" rx="${r}" ry="${r * 0.34}" fill="none" stroke="${pale}" stroke-width="${width}" ${more}/>`;
      // Visiting the five corners two steps at a time makes the line cross itself into a star; in
      // the order 0 to 4 it would be a pentagon. Corner 0 is at (2, -25.16), and the same 0.34
      // keeps the corners on the ring of radius 74.
      const star = [0, 2, 4, 1, 3].map((i) => {
        const turn = (i / 5) * Math.PI * 2;
        return [2 + Math.sin(turn) * 74, -Math.cos(turn) * 74 * 0.34, 1] as const;
      });
      ink.raw(ink.haze(2, 0, 110, 42, light, 0.9), ring(92, 3.4), ring(82, 7, 'stroke-dasharray="3 9"'), ring(74, 2));
      ink.raw(`<path d="${outline(star, true, 0)}" fill="none" stroke="${pale}" stroke-width="2.4"/>`, ring(30, 2));
    },
    moving(ink, _body, _trim, light) {
      const pale = mix(light, '#ffffff', 0.7);
      // The gradient covers the same height as the column, 0 to -190, and ends at opacity 0, so
      // the light fades out without a visible top edge. A taller column needs both numbers
      // changed.
      const column = ink.linear(0, 0, 0, -190, [0, pale, 0.95], [0.35, light, 0.6], [1, light, 0]);
      ink.raw(`<path d="M-52 0C-40 16 44 16 56 0L44-190H-40Z" fill="${column}"/>`);
      // Sparks shaped as upright diamonds, with the third number as half their width: 4 gives one
      // 8 wide and 19.2 high.
      for (const [x, y, r = 3] of pointsOf(
        '-34 -60 4, 24 -46 3, 38 -96 4, -14 -118 3, 8 -150 3.4, -28 -160 2, 30 -170 2',
      ))
        ink.fill(
          outline([
            [x, y - r * 2.4, 1],
            [x + r, y],
            [x, y + r * 2.4, 1],
            [x - r, y],
          ]),
          '#ffffff',
          0.95,
        );
    },
  },
  trap: {
    base(ink, metal, trim) {
      ink.shape(outline('-62 -10 .6, 66 -10 .6, 74 4 .6, -70 4 .6'), metal, { shade: 3 });
      // With the added 4 the holes are centred on -42, -12, 18 and 48, the same x values the
      // spikes use below. The two lists have to change together.
      for (const x of [-46, -16, 14, 44]) ink.fill(oval(x + 4, -5, 9, 3), '#140c22');
      ink.stroke('-62 -11, 66 -11', trim.base, 2.4);
    },
    moving(ink) {
      for (const x of [-42, -12, 18, 48])
        ink.shape(outline(move(x, '-7 -4 .6, 0 -52 1, 7 -4 .6')), '#c3cfdf', { shade: 3 });
    },
  },
};

/** Its pieces as drawings. */
export function drawProp(look: Prop): { base: string; moving: string; glow: string } {
  // The trim gets a fixed pale highlight, while the body tone is made from its colour alone.
  const [body, trim] = [tone(look.color), tone(look.trim, { light: '#fff3c4' })];
  // A fresh ink for each run keeps the marks of the base out of the moving part.
  const paint = (draw: Paint): string => {
    const ink = new Ink();
    draw(ink, body, trim, look.light);
    return ink.toString();
  };
  const glow = new Ink();
  glow.raw(glow.haze(2, -54, 84, 84, look.light, 0.85));
  // Ten rays, 36 degrees apart, around the centre of the haze. The first runs from (32, -54) to
  // (80, -54). The glow has the same shape for every kind and differs only in colour.
  for (let i = 0; i < 10; i++) {
    const turn = (i * 36 * Math.PI) / 180;
    const [x, y] = [Math.cos(turn), Math.sin(turn)];
    glow.fill(lock(2 + x * 30, -54 + y * 30, 2 + x * 78, -54 + y * 78, 9), mix(look.light, '#ffffff', 0.5), 0.45);
  }
  const { base, moving } = PAINTS[look.kind];
  return { base: paint(base), moving: paint(moving), glow: glow.toString() };
}
