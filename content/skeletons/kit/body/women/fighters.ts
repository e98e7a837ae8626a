/*
 * Dresses the women's figure in four outfits, each a function from toned materials to a set of
 * painters for cape, legs, torso, skirt and sleeves. The painters draw on the Ink they are given
 * and keep no state of their own. All of them use the figure's coordinates, with the soles near y
 * 0 and the neck near -890. Within a painter the order matters, since belts, buckles and gems hide
 * the edges and roots of what was drawn before them.
 */
import { lock, mix, move, outline, oval, tone } from '../../ink';
import { band } from '../kit';
import { BODICE, blossom, boots, type Costume, fold, highBoot, lacing, SLEEVES, slipper, TUNIC } from './figure';

/** A runner's tunic with scarf, satchel and high boots. */
export const scout: Costume = ({ cloth, under, leather, trim, gem, rim }) => {
  // The gem tone comes from the colour of the eyes, so the scarf follows it.
  const scarf = tone(mix(gem.base, '#fff0c0', 0.3));
  const pale = tone(mix(leather.base, '#fff0d0', 0.3));
  return {
    hand: 'hip',
    glove: leather,
    hose: under,
    cape(ink) {
      ink.shape(outline('20 -870, 150 -880, 250 -820, 316 -846 1, 290 -770 1, 310 -720 1, 220 -750, 130 -820'), scarf, {
        shade: 6,
      });
      // Toning the deep shade of the cloth anew keeps the back darker than the tunic in front.
      ink.shape(
        outline('-70 -640, 80 -640, 160 -330 .8, 60 -370, 4 -470 .8, -50 -370, -150 -330 .8'),
        tone(cloth.deep),
        { shade: 8 },
      );
    },
    leg: (ink, x) => highBoot(ink, leather, pale, x),
    torso(ink) {
      ink.shape(outline(TUNIC), cloth, { shade: 11, inside: band('6 -850, 4 -570', under.base, 44) });
      // The crosses span x -11 to 21 and so stay on the stripe, which is 44 wide. They precede the
      // strap because it runs across them.
      lacing(ink, 5, [-770, -740, -710, -680], 16, trim.base);
      ink.shape(outline('-92 -832 .6, -64 -848 .6, 84 -630 .6, 66 -604 .6'), leather, { shade: 4 });
      ink.shape(oval(-34, -774, 14, 17), trim, { shade: 3 });
      ink.shape(outline('-48 -898 .5, 6 -882, 60 -898 .5, 78 -852, 14 -796 .8, -64 -850'), scarf, {
        shade: 6,
        inside: ink.line('-50 -866, 8 -846, 66 -868', scarf.deep, 2),
      });
    },
    skirt(ink) {
      // The trim repeats the points of the hem about 16 higher and starts and ends 10 beyond its
      // corners, at -134 and 142 against -124 and 132, so no gap shows at the sides.
      ink.shape(outline('-72 -620, 82 -620, 132 -462 .7, 60 -436, 6 -490 .9, -50 -436, -124 -462 .7'), cloth, {
        shade: 9,
        inside: rim('-134 -478, -50 -452, 6 -508 .9, 60 -452, 142 -478'),
      });
      // The belt spans -634 to -578 and covers the skirt's upper edge at -620.
      ink.shape(outline('-76 -634 .6, 4 -616, 84 -634 .6, 90 -596 .6, 4 -578, -82 -596 .6'), leather, { shade: 4 });
      ink.shape(outline('-18 -624 .6, 26 -624 .6, 26 -574 .6, -18 -574 .6'), trim, { shade: 3 });
      // The satchel is built up from bag to flap to clasp, and the clasp sits just above the
      // lowest point of the flap.
      ink.shape(outline('66 -566 .5, 156 -576 .5, 166 -480 .4, 76 -468 .4'), leather, { shade: 5 });
      ink.shape(outline('62 -572 .6, 160 -582 .6, 160 -538, 116 -512 .6, 70 -528'), pale, { shade: 3 });
      ink.shape(oval(116, -522, 9), trim, { shade: 2 });
    },
    sleeve(ink, arm) {
      SLEEVES.bracer(ink, arm, leather, rim);
      SLEEVES.short(ink, arm, cloth, rim);
    },
  };
};

/** Light plate over a pleated skirt. */
export const squire: Costume = ({ cloth, under, leather, trim, gem, rim }) => {
  // A fixed colour: the plate looks the same whatever materials are passed in.
  const steel = tone('#cfdcec', { light: '#ffffff' });
  return {
    hand: 'hip',
    glove: leather,
    hose: under,
    cape(ink) {
      const cape =
        '-104 -836 .3, 114 -836 .3, 190 -540, 240 -260 .8, 110 -226, 0 -256, -110 -226, -230 -260 .8, -180 -540';
      ink.shape(outline(cape), tone(cloth.deep), {
        shade: 10,
        inside: rim('-240 -282, -110 -248, 0 -278, 110 -248, 250 -282'),
      });
    },
    leg: (ink, x) => highBoot(ink, steel, steel, x),
    torso(ink) {
      ink.shape(outline(TUNIC), cloth, { shade: 11 });
      // The emblem is part of `inside`, so it belongs to the breastplate. The collar drawn next
      // covers the plate's upper edge at -836.
      ink.shape(
        outline('-88 -822 .5, 6 -836, 98 -822 .5, 108 -748, 70 -680 .5, 5 -650 .8, -60 -680 .5, -98 -748'),
        steel,
        {
          shade: 10,
          inside: rim('-70 -694, 5 -662 .8, 80 -694', 7) + blossom(ink, 5, -760, 22, trim.base, gem.base),
        },
      );
      ink.shape(outline('-38 -890 .6, 6 -876, 50 -890 .6, 60 -848 .5, 6 -826 .6, -48 -848 .5'), steel, { shade: 4 });
    },
    skirt(ink) {
      // Each pleat ends at twice the x it starts from, so 64 runs out to about 128 and the pleats
      // fan out. They end at -360, below the hem, which cuts them off.
      ink.shape(outline('-72 -620, 82 -620, 176 -410 .7, 90 -380, 4 -372, -84 -380, -168 -410 .7'), cloth, {
        shade: 9,
        inside:
          [-56, -16, 24, 64].map((x) => fold(ink, cloth, x, x * 2, -360, 14)).join('') +
          band('-176 -420, -84 -392, 4 -384, 90 -392, 184 -420', under.base, 20),
      });
      // Both plates get the same trim line, which spans the two hips; each shows just the stretch
      // that crosses it.
      for (const plate of [
        '-74 -620 .5, -22 -600 .5, -52 -480 .6, -146 -500 .6',
        '84 -620 .5, 32 -600 .5, 62 -480 .6, 154 -500 .6',
      ]) {
        ink.shape(outline(plate), steel, { shade: 6, inside: rim('-156 -514, -50 -492, 60 -492, 164 -514', 7) });
      }
      ink.shape(outline('-76 -634 .6, 4 -616, 84 -634 .6, 88 -600 .6, 4 -582, -80 -600 .6'), leather, { shade: 4 });
      ink.shape(oval(4, -600, 22), trim, { shade: 3 });
    },
    sleeve(ink, arm) {
      SLEEVES.bracer(ink, arm, steel, rim);
      SLEEVES.short(ink, arm, cloth, rim);
      // Comes last, so that the steel lies over the top of the short sleeve.
      SLEEVES.mantle(ink, arm, steel, rim);
    },
  };
};

/** A sword dancer's high-necked dress, cut aslant and hemmed like flames. */
export const dancer: Costume = ({ cloth, under, trim, gem, rim }) => ({
  hand: 'hip',
  hose: under,
  cape(ink) {
    for (const [x, y, bend] of [
      [-290, -200, 50],
      [300, -300, -50],
      [230, -90, -40],
      [-190, -80, 30],
    ] as const) {
      // The glow is centred on the tip of the lock, so the cloth seems to burn at its ends.
      ink.shape(lock(0, -600, x, y, 96, bend), cloth, { shade: 8, inside: ink.haze(x, y, 220, 220, gem.light, 1) });
    }
  },
  leg(ink, x) {
    slipper(ink, cloth, x);
    // The anklet lies above the slipper's edge at -84, so it is drawn raw and not inside the shoe.
    // `move` shifts it by the same `x` as the shoe.
    ink.raw(rim(move(x, '-22 -96, 0 -88, 22 -96'), 7));
  },
  torso(ink) {
    const halter =
      '-28 -896 .7, 40 -896 .7, 46 -856, 104 -780, 104 -736, 72 -660, 82 -580, 4 -556, -72 -580, -62 -660, -96 -736, -94 -780, -34 -856';
    ink.shape(outline(halter), cloth, {
      shade: 11,
      inside: rim('-34 -872, 6 -862, 46 -872', 6) + rim('6 -860, 20 -810, 96 -770', 6),
    });
    // The beads follow the slanting trim from the neck to the right armhole.
    for (const [x, y] of [
      [14, -826],
      [44, -794],
      [78, -778],
    ] as const)
      ink.shape(oval(x, y, 8), trim, { shade: 1.6, width: 1 });
  },
  skirt(ink) {
    const hem =
      '-72 -620, 82 -620, 136 -450 .8, 84 -440 .8, 70 -370 1, 24 -380 .8, -4 -270 1, -50 -300 .8, -96 -170 1, -122 -240 .8, -186 -170 1, -128 -440';
    // The hem falls to -170 on the left but only to -450 on the right, so the glow is centred on
    // the low left points.
    ink.shape(outline(hem), cloth, {
      shade: 11,
      inside: ink.haze(-110, -170, 240, 240, gem.light, 0.95) + fold(ink, cloth, -30, -84, -200, 18),
    });
    ink.shape(outline('-68 -680 .6, 4 -670, 78 -680 .6, 88 -596 .6, 4 -574, -80 -596 .6'), under, {
      shade: 5,
      inside: rim('-80 -634, 4 -620, 90 -634', 6),
    });
    // Six beads hang in an arc: the ends stay at -576, while bead 2 sits at (-10, -557).
    for (let i = 0; i < 6; i++)
      ink.shape(oval(-70 + 30 * i, -576 + 20 * Math.sin((i * Math.PI) / 5), 10), trim, { shade: 2, width: 1 });
    ink.shape(oval(4, -622, 17), gem, { shade: 3 });
  },
  sleeve: (ink, arm) => SLEEVES.cuff(ink, arm, under, rim),
});

/** A herbalist's dress of petals under a girdle of leaves. */
export const petals: Costume = (materials) => {
  // The whole object stays at hand because `boots` takes all materials, not single tones.
  const { cloth, under, trim, rim } = materials;
  return {
    hand: 'heart',
    cape(ink) {
      // Outer leaves are shorter: the middle one reaches -170, the one at 240 only -250.
      const leaves = [-230, -120, 0, 130, 240].map((x) => lock(x / 4, -820, x, -170 - Math.abs(x) / 3, 150, x / 12));
      for (const leaf of leaves) ink.shape(leaf, tone(under.deep), { shade: 8 });
    },
    leg: (ink, x) => boots(ink, materials, x),
    torso(ink) {
      ink.shape(outline(BODICE), cloth, { shade: 11 });
      for (const x of [-80, 88, -34, 44]) ink.shape(lock(x / 3, -590, x, -770, 56), under, { shade: 5 });
      ink.raw(blossom(ink, 6, -794, 17, '#ff9ac0', trim.base));
    },
    skirt(ink) {
      // Roots are drawn together to a fifth of `x` while the tips spread fully, which gives the
      // fan.
      const petal = (x: number, y: number, width: number) => lock(4 + x / 5, -610, 4 + x, y, width, -x / 9);
      // Outer petals come first, so that the middle one, the longest at -230, lies on top.
      for (const x of [-200, 200, -104, 104, 0]) {
        const y = -230 - Math.abs(x) / 3;
        ink.shape(petal(x, y, 136), cloth, { shade: 8, inside: ink.haze(x, y, 120, 150, '#ff9ac0', 0.8) });
      }
      // These end between about -439 and -470, so the large petals still show beneath them.
      for (const x of [-150, 150, -56, 56]) ink.shape(petal(x, -420 - Math.abs(x) / 3, 84), under, { shade: 6 });
      // The girdle hides the roots of the petals at -610, and the flowers go on top of it.
      ink.raw(rim('-72 -616, 4 -600, 82 -616', 11));
      for (const x of [-52, 4, 60]) ink.raw(blossom(ink, x, -606, 13, '#fff6f0', trim.base));
    },
    sleeve: (ink, arm) => SLEEVES.short(ink, arm, under, rim),
  };
};
