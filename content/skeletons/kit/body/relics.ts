/*
 * Painters for seven more props, each split into a still base and a moving part. They share the
 * frame of the prop table that takes them in: centred near x 2, the ground around y 0 and negative
 * y upward. The tones arrive by position, so the names of the parameters tell what a painter uses
 * them for, such as moss on the tomb or the roof of the well. Colours written out in a painter
 * stay the same whatever the prop's own colours are. The `Paint` import is a type only, so it adds
 * no circular import at run time.
 */
import { lock, mix, move, outline, oval, pointsOf, tone } from '../ink';
import type { Paint } from './prop';

/**
 * These names are also kinds of `Prop`, and a new one needs an entry in `RELICS` before it
 * compiles.
 */
export type Relic = 'bell' | 'tomb' | 'egg' | 'purse' | 'statue' | 'anvil' | 'well';

/** The things of a dungeon's rooms and choices, and the statue that blesses. */
export const RELICS: Readonly<Record<Relic, { base: Paint; moving: Paint }>> = {
  bell: {
    base(ink, wood, trim) {
      // The posts are 12 wide, so offsets of -54 and 46 place them evenly about x 2.
      for (const x of [-54, 46]) {
        ink.shape(outline(move(x, '0 -126 .6, 12 -126 .6, 13 -6 .6, -1 -6 .6')), wood, { shade: 4 });
        ink.shape(outline(move(x, '-6 -14 .5, 18 -14 .5, 22 3 .5, -10 3 .5')), '#8a90a4', { shade: 3 });
      }
      // The beam follows the posts, to cover their tops at -126.
      ink.shape(outline('-76 -146 .9, 2 -134, 80 -146 .9, 66 -122 .6, 2 -118, -62 -122 .6'), wood, { shade: 4 });
      ink.stroke('-62 -132, 2 -126, 66 -132', trim.base, 2.6);
    },
    moving(ink, _wood, trim) {
      // The clapper and the knob come before the bell, which hides the inner half of both. The
      // clapper reaches down to -32, past the bell's mouth, and the knob reaches up to -121, into
      // the beam that ends at -118.
      ink.shape(oval(2, -40, 8), trim.deep, { shade: 2 });
      ink.shape(oval(2, -113, 7, 8), trim, { shade: 2 });
      ink.shape(outline('2 -110, 22 -100, 27 -68, 37 -48 .7, 2 -42, -33 -48 .7, -23 -68, -18 -100'), trim, {
        shade: 8,
        inside:
          ink.line('-28 -60, 2 -55, 32 -60', trim.deep, 2.4) +
          ink.line('-22 -92, 2 -88, 26 -92', trim.deep, 1.8) +
          ink.haze(12, -82, 7, 18, '#ffffff', 0.7),
      });
    },
  },
  tomb: {
    base(ink, stone, moss) {
      ink.shape(outline('-52 -4, -30 -16, 34 -16, 56 -4, 2 6'), '#6a5240', { shade: 4 });
      ink.shape(outline('-32 -8 .6, -34 -62, -20 -88, 2 -94, 24 -86, 34 -60, 32 -8 .6'), stone, {
        shade: 8,
        inside:
          ink.line('0 -76, 0 -42', stone.deep, 5) +
          ink.line('-13 -64, 13 -64', stone.deep, 5) +
          ink.line('-18 -28, 18 -28', stone.deep, 2) +
          ink.line('24 -84, 18 -72, 24 -66', stone.deep, 1.6),
      });
      // The blades start at y -4 and lean outward, because their foot is at 0.9 of the tip's x:
      // the first goes from -34.2 to -38. They follow the stone so as to stand in front of it.
      for (const [x, y] of pointsOf('-38 -22, -28 -30, -20 -18, 26 -20, 38 -26')) {
        ink.shape(lock(x * 0.9, -4, x, y, 9), moss, { shade: 2 });
      }
    },
    moving(ink, _stone, _moss, light) {
      ink.raw(ink.haze(40, -94, 30, 30, light, 0.8));
      // A pale wisp by the stone's upper right, in a lighter mix of the prop's light, with two
      // dark ovals for eyes. The haze goes down first, to stay behind it.
      ink.shape(outline('44 -122 .9, 53 -96, 40 -80, 27 -94, 36 -106'), mix(light, '#ffffff', 0.4), { shade: 3 });
      for (const x of [35, 44]) ink.fill(oval(x, -93, 1.8, 2.8), '#1c3a44');
    },
  },
  egg: {
    base(ink, _shell, straw) {
      ink.shape(outline('-50 -20, 2 -30, 54 -20, 42 0, 2 6, -38 0'), straw, {
        shade: 6,
        inside: ['-44 -14, -10 -4, 30 -8', '-24 0, 16 -2, 50 -16', '-36 -6, -4 -12, 40 -4']
          .map((twig) => ink.line(twig, straw.deep, 1.8))
          .join(''),
      });
      // `side` mirrors the loose straws about x 2, from -40 to -62 and from 44 to 66. It also
      // multiplies the last argument, so that changes sign with the side.
      for (const side of [-1, 1]) ink.shape(lock(2 + side * 42, -16, 2 + side * 64, -30, 6, side * 3), straw);
    },
    moving(ink, shell, _straw, light) {
      // The egg's lowest point, -12, lies within the nest's -30 to 6, so it sits in the straw. The
      // spots take their radius from the third number and are a little flat: 10 across gives 8.5
      // in height.
      ink.shape(outline('2 -94, 26 -72, 34 -38, 2 -12, -30 -38, -22 -72'), shell, {
        shade: 9,
        inside:
          pointsOf('-12 -62 8, 16 -42 10, -16 -30 6, 12 -76 5')
            .map(([x, y, r = 5]) => ink.patch(oval(x, y, r, r * 0.85), light, 0.85))
            .join('') + ink.haze(16, -66, 8, 14, '#ffffff', 0.7),
      });
    },
  },
  purse: {
    base(ink, _cloth, gold) {
      // The small second bag keeps a fixed leather colour, so it does not follow the colour of the
      // purse.
      const leather = tone('#a8703c');
      ink.shape(outline('34 -44 .7, 54 -44 .7, 49 -34, 64 -14, 44 2, 24 -14, 39 -34'), leather, { shade: 5 });
      ink.stroke('37 -34, 51 -34', gold.base, 3);
      for (const [x, y] of pointsOf('-54 0, -44 4, 22 6, 62 4, -50 -5'))
        ink.shape(oval(x, y, 8, 4), gold, { shade: 1.4 });
    },
    moving(ink, cloth, gold, light) {
      ink.raw(ink.haze(-8, -80, 30, 20, light, 0.7));
      // Painted before the purse, so that the cloth at its mouth covers the lower part of the
      // coins.
      for (const [x, y] of pointsOf('-18 -82, 2 -83, -8 -87')) ink.shape(oval(x, y, 8, 6), gold, { shade: 1.6 });
      ink.shape(outline('-32 -82 .7, -8 -77, 16 -82 .7, 6 -62, 30 -30, 20 -2, -36 -2, -46 -30, -22 -62'), cloth, {
        shade: 9,
        inside: ink.patch(oval(-8, -30, 13), gold.base, 0.95) + ink.line('-8 -38, -8 -22', gold.deep, 3),
      });
      ink.stroke('-25 -63, -8 -60, 9 -63', gold.base, 4);
    },
  },
  statue: {
    base(ink, marble, gold) {
      // The wings come first because the robe has to hide their roots at x -10 and 14. For side
      // -1, the entry `50 -70 20` gives a feather from (-10, -104) to (-48, -70), 20 wide. The `!`
      // on the width relies on a third number in each entry, so a new feather must have one.
      for (const side of [-1, 1]) {
        for (const [x, y, width] of pointsOf('50 -70 20, 62 -104 24, 58 -150 28')) {
          ink.shape(lock(2 + side * 12, -104, 2 + side * x, y, width!, side * 8), marble, { shade: 4 });
        }
      }
      ink.shape(outline('-46 -14 .6, 50 -14 .6, 56 3 .6, -52 3 .6'), '#8a90a4', { shade: 4 });
      ink.shape(outline('-34 -32 .6, 38 -32 .6, 36 -13 .6, -32 -13 .6'), '#8a90a4', { shade: 4 });
      ink.stroke('-30 -23, 34 -23', gold.base, 3);
      ink.shape(outline('-12 -124, 16 -124, 22 -96, 20 -70, 30 -31 .6, -26 -31 .6, -16 -70, -18 -96'), marble, {
        shade: 7,
        inside: ['-6 -78, -12 -32', '4 -78, 4 -32', '12 -78, 18 -32']
          .map((fold) => ink.line(fold, marble.deep, 1.6))
          .join(''),
      });
      // The hood holds a darker oval in place of a face.
      ink.shape(outline('2 -160, 19 -148, 19 -122 .6, 2 -118, -15 -122 .6, -15 -148'), marble, {
        shade: 5,
        inside: ink.patch(oval(2, -136, 9, 11), marble.deep, 0.55),
      });
      // A flat ring with no fill, so it reads as a halo seen from slightly below or above.
      ink.raw(`<path d="${oval(2, -168, 20, 6)}" fill="none" stroke="${gold.base}" stroke-width="3.5"/>`);
    },
    moving(ink, _marble, _gold, light) {
      ink.raw(ink.haze(2, -98, 30, 30, light, 0.9));
      ink.shape(oval(2, -98, 10), light, { shade: 3, inside: ink.haze(4, -100, 6, 6, '#ffffff', 0.95) });
    },
  },
  well: {
    base(ink, stone, roof, light) {
      const wood = tone('#7a5034');
      ink.shape(oval(2, -38, 54, 15), stone, { shade: 3 });
      // The dark opening is smaller than the stone oval under it, 43 by 10 against 54 by 15, which
      // leaves a rim of stone. The glow has to follow the dark fill, or it would be hidden.
      ink.fill(oval(2, -37, 43, 10), '#0c1020').raw(ink.haze(2, -44, 34, 22, light, 0.8));
      for (const x of [-50, 44]) ink.shape(outline(move(x, '0 -118 .6, 10 -118 .6, 10 -30 .6, 0 -30 .6')), wood);
      ink.shape(outline('-48 -104 .6, 52 -104 .6, 52 -97 .6, -48 -97 .6'), wood, { shade: 2 });
      ink.shape(outline('-74 -108 .6, -40 -146 .6, 44 -146 .6, 78 -108 .6'), roof, {
        shade: 6,
        inside: ink.line('-62 -120, 66 -120', roof.deep, 2) + ink.line('-51 -133, 55 -133', roof.deep, 2),
      });
      // The front wall comes last: from its top edge at -36 downward it covers the feet of the
      // posts at -30 and the near side of the rim.
      ink.shape(outline('-52 -36 .6, -28 -27, 2 -24, 32 -27, 56 -36 .6, 52 -2, 2 8, -48 -2'), stone, {
        shade: 8,
        inside: [
          '-50 -18, 2 -7, 54 -18',
          '-24 -26, -24 -12',
          '22 -26, 22 -12',
          '-2 -8, -2 6',
          '-38 -14, -38 0',
          '40 -14, 40 0',
        ]
          .map((joint) => ink.line(joint, stone.deep, 2))
          .join(''),
      });
    },
    moving(ink) {
      // The rope starts at -100, within the beam's -104 to -97, and ends at -74, the top of the
      // bucket. Moving the beam or the bucket means changing this line too.
      ink.stroke('2 -100, 2 -74', '#d8c49a', 2.6);
      ink.shape(outline('-12 -74 .6, 16 -74 .6, 12 -50 .6, -8 -50 .6'), '#9a6a3c', { shade: 4 });
      ink.stroke('-11 -66, 15 -66', '#5a6074', 2.6);
    },
  },
  anvil: {
    base(ink, wood, gold, light) {
      const iron = tone('#6a7288');
      ink.shape(outline('-46 -30 .6, 50 -30 .6, 56 2 .5, 2 8, -52 2 .5'), wood, {
        shade: 8,
        inside: ['-24 -28, -28 2', '2 -28, 2 6', '28 -28, 32 2'].map((gap) => ink.line(gap, wood.deep, 2)).join(''),
      });
      // The middle point is 5 lower than the ends, so the band curves around the block: the upper
      // one goes through (-49, -24), (2, -19) and (53, -24).
      for (const y of [-24, -6]) ink.stroke(`-49 ${y}, 2 ${y + 5}, 53 ${y}`, gold.base, 4);
      ink.raw(ink.haze(2, -66, 62, 34, light, 0.7));
      // The foot of the anvil is at y -30, level with the top of the wooden block.
      ink.shape(
        outline('-72 -72 .8, -40 -76, 54 -76 .6, 54 -60 .6, 26 -52, 24 -42, 38 -30 .6, -34 -30 .6, -20 -42, -24 -54'),
        iron,
        {
          shade: 6,
          inside: ink.line('-48 -70, 50 -70', '#ffffff', 2, 0.6),
        },
      );
      // The glowing piece ends at y -76, which is the anvil's upper face.
      ink.shape(outline('-14 -84 .6, 24 -84 .6, 26 -76 .6, -16 -76 .6'), light, { shade: 2 });
    },
    moving(ink, wood, gold) {
      // The handle goes first, so the head covers its near end. At rest the head's lowest corner
      // is at (-2, -78), within the glowing piece's -84 to -76, which puts the hammer on the work.
      ink.shape(outline('20 -101 .6, 96 -122 .7, 98 -113 .7, 22 -91 .6'), wood, { shade: 2 });
      ink.shape(outline('-12 -112 .5, 22 -122 .5, 32 -88 .5, -2 -78 .5'), tone('#8a92a8'), { shade: 5 });
      ink.shape(outline('2 -117 .5, 10 -119 .5, 20 -84 .5, 12 -82 .5'), gold, { shade: 1.6 });
    },
  },
};
