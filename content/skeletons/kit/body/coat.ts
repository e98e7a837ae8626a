/*
 * Draws the body and clothes of a traveller or scholar by handing named painters to the supplied
 * part callback; nothing is returned. The outfit changes only the torso and skirt, while cape,
 * legs and arms keep their shapes and vary in colour. Tones are prepared once, and two small
 * helpers, one for bordered trim and one for cloth folds, produce the detail placed inside the
 * larger shapes. Within a painter, later shapes cover the joins of earlier ones, so the order of
 * calls matters.
 */
import { type Ink, mix, move, outline, oval, type Points, type Tone, tone } from '../ink';
import { band, type Draw, fist, type Portrait } from './kit';

/** A traveller's coat over shirt and trousers, or the long robe of a scholar. */
export function coat(look: Portrait, part: Draw): void {
  // Affects the skirt alone; trousers and boots are still drawn under a robe.
  const long = look.outfit === 'robe';
  const skin = tone(look.skin ?? '#f7cfae');
  const cloth = tone(look.cloth);
  const shade = tone(mix(look.cloth, '#2c1c4a', 0.26));
  const under = tone(look.under);
  const leather = tone(look.leather);
  const trim = tone(look.trim, { light: '#fff3c4' });
  const gem = tone(look.eyes);
  // Used for collar, cuffs and shoulder cap. With no cape colour given it falls back to a blend of
  // coat and shirt, so these parts stay distinct from both.
  const mantle = tone(look.cape ?? mix(look.cloth, look.under, 0.35));
  // Lays the same line twice, dark and then bright. The dark one is 4 wider, so a width of 9 over
  // 13 leaves an edge of 2 on either side.
  const rim = (points: Points, width = 9) => band(points, trim.line, width + 4) + band(points, trim.base, width);
  // The tone is passed in because the cape folds need the darkened cloth and the skirt folds the
  // plain one.
  const fold = (ink: Ink, own: Tone, points: Points) => ink.patch(outline(points), own.deep, 0.42);

  // Painted for any outfit, and in the darkened coat colour: look.cape does not reach this piece.
  part('cape', (ink) => {
    const tails =
      '-112 -640 .3, 116 -640 .3, 156 -420, 206 -210, 196 -130 .5, 110 -176, 60 -110 .5, 0 -170, -70 -104 .5, -122 -172, -206 -126 .5, -206 -220, -150 -430';
    ink.shape(outline(tails), shade, {
      shade: 10,
      inside:
        fold(ink, shade, '-60 -640, -50 -430, -100 -110, -140 -110, -84 -430') +
        fold(ink, shade, '50 -640, 80 -430, 140 -110, 100 -110, 44 -430'),
    });
  });
  // Trousers end at y -290 and the boot starts near -300; the cuff, from about -320 to -250, is
  // drawn last of the three to hide that join.
  const leg = (ink: Ink, x: number, own: Tone): void => {
    ink.shape(outline(move(x, '-54 -600, 50 -600, 50 -440, 38 -290, -38 -290, -50 -440')), own, {
      shade: 8,
      inside: ink.line(move(x, '-10 -560, -4 -440, -8 -300'), own.deep, 1.6),
    });
    const boot =
      '-42 -300 .4, 0 -282, 44 -302 .4, 42 -190, 30 -74, 76 -34, 84 -8 .4, 20 2, -36 0 .4, -34 -74, -46 -190';
    ink.shape(outline(move(x, boot)), leather, {
      shade: 8,
      inside: `<path d="M${x - 60}-20H${x + 100}V20H${x - 60}Z" fill="${leather.line}" opacity=".75"/>`,
    });
    ink.shape(
      outline(move(x, '-50 -318 .4, 0 -298, 52 -320 .4, 52 -270 .4, 0 -250, -50 -270 .4')),
      mix(look.leather, '#fff0d0', 0.3),
      { shade: 4 },
    );
    // The buckle stands slightly proud of its strap: at y -206 the strap's left edge runs from
    // -206 to -186, the buckle from -210 to -182.
    for (const y of [-206, -120]) {
      ink.shape(
        outline(move(x, `-42 ${y} .5, 40 ${y - 2} .5, 40 ${y + 18} .5, -42 ${y + 20} .5`)),
        mix(look.leather, '#20102a', 0.3),
        { shade: 2 },
      );
      ink.shape(outline(move(x, `10 ${y - 4} .5, 32 ${y - 4} .5, 32 ${y + 24} .5, 10 ${y + 24} .5`)), trim, {
        shade: 2,
        width: 1.1,
      });
    }
  };
  // The far leg goes first because the boots overlap: the near toe reaches x 28 (-56 + 84), while
  // the far heel starts at 24 (60 - 36).
  part('legs', (ink) => {
    leg(ink, 60, tone(mix(look.under, '#2c1c4a', 0.26)));
    leg(ink, -56, under);
  });
  part('torso', (ink) => {
    ink.shape(outline('-30 -920 .4, 40 -920 .4, 50 -850, -40 -850'), skin, { shade: 6, rim: 0 });
    // A monk has skin with chest lines where the others have a shirt. The shirt's neck opening
    // starts at y -880, above the cloth, so that it reaches the top edge.
    const bare = look.outfit === 'monk';
    ink.shape(
      outline('-128 -838 .2, 4 -862, 136 -838 .2, 130 -740, 98 -640, 108 -556, 2 -534, -102 -556, -92 -640, -124 -740'),
      bare ? skin : under,
      {
        shade: 10,
        inside: bare
          ? ink.line('-60 -770, 0 -752, 66 -770', skin.deep, 2.4) + ink.line('4 -752, 6 -620', skin.deep, 2)
          : `<path d="${outline('-46 -880, 6 -760 .6, 60 -880')}" fill="${skin.base}" stroke="${skin.line}" stroke-width="4"/>`,
      },
    );
    // The two coat fronts do not meet. At y -690 they stop at x -14 and 30, and the strip of 44
    // between them shows the shirt or bare chest painted before.
    const left = '-130 -838 .3, -66 -862, -30 -800 .5, -14 -690, -22 -560 .4, -108 -548 .4, -96 -640, -126 -740';
    const right = '138 -838 .3, 74 -862, 44 -800 .5, 30 -690, 40 -560 .4, 114 -550 .4, 102 -640, 132 -740';
    ink.shape(outline(left), cloth, { shade: 10, inside: rim('-62 -870, -26 -800 .5, -10 -690, -18 -550') });
    ink.shape(outline(right), cloth, { shade: 9, inside: rim('70 -870, 40 -800 .5, 26 -690, 36 -550') });
    for (const y of [-720, -670, -620]) ink.shape(oval(-40, y, 8), trim, { shade: 1.6, width: 1 });
    // Only the ranger wears the strap across the chest; robe, monk and any other outfit get the
    // pendant, whose colour comes from the eyes.
    if (look.outfit === 'ranger') {
      ink.shape(outline('-112 -820 .5, -78 -838 .5, 112 -630 .5, 92 -592 .5'), leather, { shade: 4 });
      ink.shape(oval(8, -724, 17, 20), trim, { shade: 3 });
    } else {
      ink.shape(outline('6 -810 .6, 28 -770, 6 -716 .7, -16 -770'), gem, {
        shade: 4,
        inside: '<path d="M6-804L22-772L6-764Z" fill="#fff" opacity=".55"/>',
      });
    }
    // A wide collar, or a scarf for those who sleep under the sky.
    const collar =
      '-128 -846 .4, -70 -884, -40 -896 .4, 6 -842 .5, 54 -896 .4, 84 -884, 136 -846 .4, 96 -800, 6 -816 .5, -88 -800';
    ink.shape(outline(collar), mantle, {
      shade: 6,
      inside: rim('-118 -826, -80 -812, 6 -830 .5, 90 -812, 126 -826', 7),
    });
  });
  part('skirt', (ink) => {
    // The robe falls to about y -40 and hides most of the boots. The short coat ends around -366,
    // above the boot cuffs at -320, so a little trouser stays visible.
    if (long) {
      ink.shape(
        outline(
          '-104 -600, 112 -600, 136 -400, 176 -150, 164 -64 .5, 60 -40, 0 -66, -70 -38, -172 -66 .5, -176 -150, -128 -400',
        ),
        cloth,
        {
          shade: 12,
          inside:
            fold(ink, cloth, '-40 -600, -40 -400, -90 -30, -130 -30, -76 -400') +
            fold(ink, cloth, '60 -600, 84 -400, 120 -30, 84 -30, 50 -400') +
            rim('-196 -92, -70 -64, 0 -92, 60 -66, 190 -92', 12),
        },
      );
      ink.shape(outline('-34 -590 .4, 46 -590 .4, 60 -160 .6, 6 -116 .7, -48 -160 .6'), under, {
        shade: 6,
        inside: rim('-60 -190, 6 -142 .7, 72 -190'),
      });
      ink.shape(outline('6 -430 .5, 30 -380, 6 -310 .6, -18 -380'), trim, { shade: 3 });
    } else {
      ink.shape(
        outline(
          '-106 -596, 114 -596, 146 -452, 150 -392 .5, 92 -370, 24 -420 .5, 8 -470 .7, -10 -420 .5, -80 -366, -146 -392 .5, -134 -452',
        ),
        cloth,
        {
          shade: 9,
          inside:
            fold(ink, cloth, '-50 -596, -56 -470, -84 -360, -116 -370, -84 -470') +
            rim('-160 -412, -80 -388, -10 -440 .5, 8 -492 .7, 24 -440 .5, 92 -392, 166 -412'),
        },
      );
      ink.shape(outline('70 -560 .4, 128 -562 .4, 132 -490 .4, 74 -486 .4'), leather, { shade: 4 });
      ink.shape(outline('68 -566 .4, 130 -568 .4, 128 -532, 98 -516, 72 -530'), mix(look.leather, '#fff0d0', 0.2), {
        shade: 3,
      });
    }
    // Shared by both lengths and drawn after them: the belt covers y -612 to -544, hiding the
    // skirt's top edge near -600.
    ink.shape(outline('-110 -610 .5, 2 -586, 116 -612 .5, 116 -572 .5, 2 -544, -110 -570 .5'), leather, { shade: 4 });
    ink.shape(outline('-22 -602 .5, 36 -602 .5, 38 -550 .5, -24 -548 .5'), trim, { shade: 3 });
  });
  // The far arm bends inward at the elbow, so the forearm comes back from x 238 to about 128,
  // where the fist is placed. Its sleeves use the darkened cloth, the near arm's the plain one.
  part('armB', (ink) => {
    ink.shape(outline('94 -840, 156 -828, 194 -770, 236 -712, 214 -674, 174 -684, 130 -736, 94 -788'), shade, {
      shade: 7,
    });
    ink.shape(outline('238 -726 .3, 238 -684, 196 -640, 160 -606 .3, 128 -630 .3, 154 -674, 188 -722 .3'), shade, {
      shade: 6,
    });
    ink.shape(outline('206 -652 .4, 168 -592 .4, 118 -628 .4, 160 -684 .4'), mantle, {
      shade: 4,
      inside: rim('196 -680, 140 -656, 120 -604', 6),
    });
    fist(ink, 128, -604, 140, leather);
  });
  part('armF', (ink) => {
    ink.shape(outline('-94 -844, -150 -830, -196 -770, -232 -706, -206 -670, -166 -684, -122 -744, -88 -796'), cloth, {
      shade: 8,
    });
    ink.shape(outline('-234 -726 .3, -230 -672, -218 -636 .3, -152 -636 .3, -156 -682, -172 -726 .3'), cloth, {
      shade: 6,
    });
    ink.shape(outline('-238 -672 .4, -154 -676 .4, -144 -624 .4, -226 -618 .4'), mantle, {
      shade: 4,
      inside: rim('-244 -636, -186 -632, -138 -640', 6),
    });
    fist(ink, -181, -606, 0, leather);
    // Drawn last so the cap covers the top of the sleeve where it meets the shoulder.
    ink.shape(outline('-76 -812 .4, -84 -852, -130 -868, -172 -838, -176 -786 .4, -128 -772'), mantle, {
      shade: 6,
      inside: rim('-186 -800, -130 -788, -70 -802', 7),
    });
  });
}
