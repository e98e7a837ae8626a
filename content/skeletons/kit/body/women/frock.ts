/*
 * Draws a laced dress in layers: ribbons behind, a bodice with a corset panel, and a short
 * overskirt above a longer frill. The materials are kept whole as `look`, since the boots and the
 * pendant take all of them. Helpers for folds, lace and trim return markup to be placed inside a
 * shape, whereas lacing and pendant paint on the Ink at once and so must follow the cloth they lie
 * on.
 */
import { type Ink, outline, oval, type Point } from '../../ink';
import { BODICE, boots, type Costume, fold, lacing, pendant, SLEEVES } from './figure';

/**
 * Yields `count` + 1 dots, both ends included, in a line that sags by 26 in the middle. `count`
 * must be at least 1, since 0 would divide by zero and give NaN. On the frill 22 steps of 24 units
 * with radius 15 make the dots overlap into one edge; dot 11 lies at (2, -266).
 */
const lace = (ink: Ink, from: Point, to: Point, count: number, size: number): string => {
  let svg = '';
  for (let i = 0; i <= count; i++) {
    const t = i / count;
    svg += ink.patch(
      oval(from[0] + (to[0] - from[0]) * t, from[1] + (to[1] - from[1]) * t + Math.sin(t * Math.PI) * 26, size),
      '#ffffff',
      0.92,
    );
  }
  return svg;
};

/** A laced dress with ribbons. */
export const frock: Costume = (look) => {
  const { cloth, under, trim, gem, rim } = look;
  return {
    hand: 'heart',
    cape(ink) {
      // Long ribbons of the sash float behind the dress.
      ink.shape(
        outline(
          '-30 -600 .3, -110 -520, -190 -400, -236 -250, -300 -140 .8, -236 -176, -214 -120 .8, -180 -260, -130 -400, -10 -560 .3',
        ),
        under,
        {
          shade: 7,
          inside: rim('-320 -170, -236 -200, -200 -130', 7),
        },
      );
      ink.shape(
        outline(
          '20 -600 .3, 120 -500, 190 -360, 230 -220, 300 -130 .8, 236 -150, 222 -90 .8, 176 -230, 120 -380, 0 -560 .3',
        ),
        under,
        { shade: 7 },
      );
    },
    leg: (ink, x) => boots(ink, look, x),
    torso(ink) {
      ink.shape(outline(BODICE), cloth, {
        shade: 11,
        inside: rim('-110 -806, -50 -816, 6 -786 .5, 62 -816, 118 -806', 9),
      });
      ink.shape(outline('-70 -712 .3, 4 -732, 80 -712 .3, 70 -650, 78 -586 .4, 4 -562, -70 -586 .4, -60 -650'), under, {
        shade: 7,
        inside: rim('-76 -704, 4 -722, 86 -704', 7),
      });
      // The last cross ends at -605, so all four stay on the panel just drawn.
      lacing(ink, 6, [-696, -670, -644, -618], 18, trim.base);
      pendant(ink, look);
    },
    skirt(ink) {
      const frill =
        '-70 -600, 76 -600, 180 -440, 262 -292 .4, 200 -250, 130 -282, 60 -236, 0 -272, -64 -236, -130 -282, -196 -248, -256 -292 .4, -172 -440';
      ink.shape(outline(frill), under, {
        shade: 9,
        inside:
          fold(ink, under, -40, -120, -230, 26) +
          fold(ink, under, 50, 130, -230, 26) +
          lace(ink, [-262, -292], [266, -292], 22, 15),
      });
      // The front of the overskirt rises to -470 and its sides end near -310, which leaves the
      // frill visible below. The folds run on to -300 so that the hem cuts them.
      ink.shape(
        outline(
          '-74 -604, 80 -604, 168 -460, 236 -340 .5, 160 -312, 92 -350 .4, 30 -470 .8, -22 -356 .4, -100 -310, -166 -338, -230 -346 .5, -160 -460',
        ),
        cloth,
        {
          shade: 11,
          inside:
            fold(ink, cloth, -50, -150, -300, 30) +
            fold(ink, cloth, -16, -60, -300, 22) +
            fold(ink, cloth, 62, 150, -300, 30) +
            rim('-246 -358, -166 -352, -100 -326, -22 -372 .4, 30 -488 .8, 92 -366 .4, 160 -328, 250 -354', 10),
        },
      );
      ink.shape(outline('-78 -612 .5, 4 -592, 86 -612 .5, 90 -576 .5, 4 -554, -82 -576 .5'), trim, { shade: 3 });
      ink.shape(outline('-6 -584, -74 -632 .6, -92 -570, -66 -530 .6'), under, { shade: 5 });
      ink.shape(outline('-6 -584, 58 -640 .6, 84 -580, 54 -534 .6'), under, { shade: 5 });
      // The knot goes last, over the point (-6, -584) where both loops of the bow meet.
      ink.shape(oval(-4, -582, 21, 18), gem, { shade: 3 });
    },
    sleeve(ink, arm) {
      SLEEVES.cuff(ink, arm, cloth, rim);
      SLEEVES.puff(ink, arm, cloth, rim);
    },
  };
};
