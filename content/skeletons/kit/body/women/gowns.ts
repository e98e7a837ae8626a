/*
 * Draws three long outfits: a robe with mantle and stole, a wrap with a sash before a fan of
 * tails, and a narrow gown ending in waves. Each returns painters that the caller runs on an Ink,
 * and they reach for the shared bodice, tunic, slipper and sleeve cuts. Long garments are built
 * from the back or the longest layer forward, so that shorter pieces leave the lower ones in view.
 * Sashes, cords and gems close each group because they cover seams and starting points.
 */
import { lock, mix, outline, oval, tone } from '../../ink';
import { band } from '../kit';
import { BODICE, blossom, type Costume, fold, pendant, SLEEVES, slipper, TUNIC } from './figure';

/** The long robe of a priestess or a witch, with a mantle and a stole. */
export const habit: Costume = ({ cloth, under, leather, trim, gem, rim }) => ({
  hand: 'heart',
  cape(ink) {
    const cloak = '-110 -830 .3, 120 -830 .3, 200 -480, 262 -90 .7, 130 -60, 0 -84, -130 -56, -256 -90 .7, -196 -480';
    // Halfway between the base and deep shades, so the cloak stays darker than the mantle and
    // stole, which use the same material.
    ink.shape(outline(cloak), tone(mix(under.base, under.deep, 0.5)), { shade: 10 });
  },
  leg: (ink, x) => slipper(ink, leather, x),
  torso(ink) {
    ink.shape(outline(TUNIC), cloth, { shade: 11 });
    // This strip continues as the long stole of the skirt with nearly the same width. The collar
    // has to follow, as it covers the strip's upper end at -800.
    ink.shape(outline('-26 -800 .6, 38 -800 .6, 34 -570 .6, -24 -570 .6'), under, { shade: 4 });
    const collar =
      '-36 -892 .6, 6 -878, 48 -892 .6, 54 -864 .5, 112 -836, 84 -776, 6 -748 .8, -74 -776, -102 -836, -42 -864 .5';
    ink.shape(outline(collar), under, {
      shade: 6,
      inside: rim('-108 -820, -70 -786, 6 -762 .8, 80 -786, 118 -820', 7),
    });
    // A star of four rays; the lowest is 44 long, the top one 40 and the side ones 36. The gem
    // then sits on its centre.
    ink.shape(outline('6 -852 1, 16 -822 1, 42 -812 1, 16 -802 1, 6 -768 1, -4 -802 1, -30 -812 1, -4 -822 1'), trim, {
      shade: 2,
    });
    ink.shape(oval(6, -812, 10), gem, { shade: 2 });
  },
  skirt(ink) {
    const robe = '-70 -640, 78 -640, 120 -460, 196 -70 .6, 100 -40, 4 -58, -96 -38, -190 -70 .6, -114 -460';
    ink.shape(outline(robe), cloth, {
      shade: 12,
      inside:
        fold(ink, cloth, -52, -130, -30, 24) +
        fold(ink, cloth, 62, 130, -30, 24) +
        rim('-204 -100, -96 -68, 4 -88, 100 -70, 210 -100', 12),
    });
    ink.shape(outline('-26 -630 .6, 36 -630 .6, 60 -170 .7, 5 -116 .9, -50 -170 .7'), under, {
      shade: 6,
      inside:
        rim('-60 -200, 5 -144 .9, 70 -200') + ink.patch(outline('5 -400 1, 34 -310 1, 5 -220 1, -24 -310 1'), gem.base),
    });
    ink.raw(rim('-68 -640, 4 -620, 76 -640', 13) + rim('50 -628, 74 -540, 70 -450', 6));
    // The tassel starts at -456, a little above the end of the cord at -450, so the two join
    // without a gap.
    ink.shape(lock(70, -456, 72, -390, 24), trim, { shade: 2 });
  },
  sleeve(ink, arm) {
    SLEEVES.wide(ink, arm, cloth, rim);
    // Follows the wide sleeve to cover its upper edge at the shoulder.
    SLEEVES.mantle(ink, arm, under, rim);
  },
});

/** A flowered wrap with a broad sash, before a fan of fox tails. */
export const kimono: Costume = ({ cloth, under, leather, hair, trim, gem, rim }) => ({
  hand: 'heart',
  hose: tone('#f6f2ff'),
  cape(ink) {
    for (const [x, y, bend] of [
      [-300, -330, 60],
      [310, -560, 70],
      [300, -220, -40],
    ] as const) {
      // The tails take the tone of the hair, and the glow at each tip takes that of the eyes.
      ink.shape(lock(0, -470, x, y, 150, bend), hair, { shade: 10, inside: ink.haze(x, y, 150, 150, gem.base, 0.9) });
    }
  },
  leg: (ink, x) => slipper(ink, leather, x),
  torso(ink) {
    const white = '#f6f2ff';
    // Lowers the middle of the neckline from -858 to -800 by replacing text in the shared outline.
    // If that point is ever written differently in `TUNIC`, `replace` finds nothing and silently
    // leaves the high neck.
    ink.shape(outline(TUNIC.replace('6 -858', '6 -800 1')), cloth, {
      shade: 11,
      inside:
        band('-34 -876, 10 -796', white, 30) +
        band('46 -876, 4 -796, -50 -720', white, 30) +
        band('62 -870, 18 -788, -36 -712', under.base, 16) +
        blossom(ink, 74, -764, 13, under.light, trim.base),
    });
  },
  skirt(ink) {
    const flowers = [
      [-70, -200, 22],
      [-20, -130, 15],
      [96, -170, 20],
      [70, -330, 14],
      [-66, -400, 13],
      [-104, -110, 13],
    ] as const;
    ink.shape(
      outline('-72 -620, 82 -620, 112 -480, 116 -260, 156 -76 .7, 20 -62, -146 -76 .7, -106 -260, -102 -480'),
      cloth,
      {
        shade: 12,
        inside:
          ink.haze(0, -60, 240, 220, under.base, 0.8) +
          flowers.map(([x, y, size]) => blossom(ink, x, y, size, '#ffe4f0', trim.base)).join('') +
          rim('40 -600, 30 -330, 48 -60') +
          band('-160 -78, 20 -66, 170 -78', '#f6f2ff', 22),
      },
    );
    ink.shape(outline('-80 -712 .7, 4 -704, 90 -712 .7, 84 -598 .7, 4 -588, -76 -598 .7'), under, {
      shade: 6,
      inside: band('-84 -700, 4 -692, 94 -700', '#f6f2ff', 8) + rim('-84 -650, 4 -642, 94 -650', 9),
    });
    // Both cords start at (4, -640) and part towards their own `x`. The gem drawn afterwards hides
    // the shared start.
    for (const x of [-14, 22])
      ink.raw(rim(`4 -640, ${x} -580, ${x} -510`, 5)).shape(oval(x, -500, 14), trim, { shade: 3 });
    ink.shape(oval(4, -644, 16), gem, { shade: 3 });
  },
  // The sleeve cut calls its rim with a width of 9, but this function takes the edge alone, so
  // that width is ignored: the edge gets a band of 26 with a trim of 5 over it.
  sleeve: (ink, arm) => SLEEVES.wide(ink, arm, cloth, (edge) => band(edge, under.base, 26) + rim(edge, 5)),
});

/** A singer's narrow gown that ends in waves, with a veil over the arms. */
export const gown: Costume = (materials) => {
  const { cloth, under, trim, gem, rim } = materials;
  // Seven points run from right to left, back under the top edge, so the outline closes without
  // crossing itself. Even ones are raised by 38, which lifts both ends: with hem -14 and half 232
  // the first is (236, -52), the second about (157, -14).
  const waves = (top: number, hem: number, half: number) => {
    const crests = [1, 0.66, 0.33, 0, -0.33, -0.66, -1].map((at, i) => `${4 + at * half} ${hem - (i % 2 ? 0 : 38)} .5`);
    return outline(`-70 ${top}, 78 ${top}, ${crests.join(', ')}`);
  };
  return {
    hand: 'heart',
    glove: under,
    cape(ink) {
      for (const side of [-1, 1]) {
        const veil = [
          [90, -820],
          [230, -640],
          [226, -420],
          [310, -180, 1],
          [220, -250],
          [160, -440],
          [150, -640],
        ] as const;
        // Mirrors the veil by the sign of x. Only the lowest point has a third number; for the
        // others `corner` is undefined.
        ink.shape(outline(veil.map(([x, y, corner]) => [side * x, y, corner])), under, {
          shade: 6,
          width: 0.8,
          opacity: 0.72,
        });
      }
    },
    leg: (ink, x) => slipper(ink, under, x),
    torso(ink) {
      ink.shape(outline(BODICE), cloth, { shade: 11, inside: rim('-66 -690, 4 -640 .7, 76 -690', 6) });
      const frill =
        '-108 -818 .5, -50 -824, 6 -800 .5, 62 -824, 118 -818 .5, 108 -764, 60 -776, 6 -748 .6, -50 -776, -100 -764';
      ink.shape(outline(frill), under, { shade: 5 });
      pendant(ink, materials);
    },
    skirt(ink) {
      // Each layer is narrower and shorter than the last, with hems at -14 and -96 and the sheath
      // down to -170, so all three show. The middle one mixes the two colours to ease the step.
      ink.shape(waves(-330, -14, 232), under, { shade: 9 });
      ink.shape(waves(-380, -96, 186), tone(mix(cloth.base, under.base, 0.5)), { shade: 9 });
      const sheath =
        '-70 -620, 78 -620, 108 -520, 92 -340, 136 -214 .7, 60 -226, 4 -170 .8, -54 -226, -128 -214 .7, -84 -340, -100 -520';
      ink.shape(outline(sheath), cloth, { shade: 12, inside: ink.haze(40, -480, 40, 130, '#ffffff', 0.45) });
      // Dividing by 10 with only nine beads ends the arc early: it starts at -596, is lowest at
      // bead 5 with (29, -552) and stops near -570 on the right. The brooch drawn next covers the
      // first bead.
      for (let i = 0; i < 9; i++)
        ink.shape(oval(-76 + 21 * i, -596 + 44 * Math.sin((i * Math.PI) / 10), 10), '#fffaf4', {
          shade: 2,
          width: 0.9,
        });
      ink.shape(oval(-78, -598, 22), trim, { shade: 3 }).shape(oval(-78, -598, 12), gem, { shade: 2 });
    },
    sleeve: (ink, arm) => SLEEVES.bracer(ink, arm, under, rim),
  };
};
