import { type Ink, mix, move, outline, oval, type Point, type Points, type Tone, tone } from '../ink';
import { band, type Draw, fist, type Portrait } from './kit';

/** A laced dress with ribbons. */
export function lady(look: Portrait, part: Draw): void {
  const skin = tone(look.skin ?? '#f9d4b8', { deep: mix(look.skin ?? '#f9d4b8', '#b0506a', 0.42), light: '#fff0df' });
  const cloth = tone(look.cloth);
  const under = tone(look.under);
  const trim = tone(look.trim, { light: '#fff3c4' });
  const boots = tone(look.leather);
  const gem = tone(look.eyes);
  const rim = (points: Points, width = 8) => band(points, trim.line, width + 4) + band(points, trim.base, width);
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

  part('cape', (ink) => {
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
  });
  const leg = (ink: Ink, x: number, own: Tone): void => {
    ink.shape(
      outline(move(x, '-46 -560, 46 -560, 44 -420, 32 -290, 34 -190, 20 -70, -20 -70, -34 -190, -30 -290, -44 -420')),
      own,
      { shade: 7 },
    );
    ink.shape(
      outline(
        move(
          x,
          '-37 -262 .4, 0 -236, 38 -264 .4, 37 -180, 22 -76, 62 -32, 74 -6 .4, 40 0, 12 -22 .5, -4 0 .5, -22 0 .5, -22 -76, -40 -180',
        ),
      ),
      boots,
      {
        shade: 6,
        inside: rim(move(x, '-46 -250, 0 -222, 46 -252'), 9),
      },
    );
    for (const y of [-196, -164, -132, -100])
      ink
        .stroke(
          [
            [x - 8, y],
            [x + 16, y + 12],
          ],
          trim.base,
          1.7,
        )
        .stroke(
          [
            [x + 16, y],
            [x - 8, y + 12],
          ],
          trim.base,
          1.7,
        );
  };
  part('legs', (ink) => {
    leg(ink, 46, tone(mix(skin.base, skin.deep, 0.35)));
    leg(ink, -42, skin);
  });
  part('torso', (ink) => {
    ink.shape(outline('-24 -920 .4, 36 -920 .4, 40 -866, 110 -836, 96 -780, -84 -780, -100 -836, -30 -866'), skin, {
      shade: 7,
      rim: 0,
      inside: ink.line('-58 -836, -16 -828', skin.deep, 2) + ink.line('30 -828, 72 -836', skin.deep, 2),
    });
    ink.shape(
      outline(
        '-102 -806 .4, -50 -822, 6 -794 .5, 62 -822, 112 -806 .4, 108 -740, 72 -660, 82 -580, 4 -556, -72 -580, -62 -660, -100 -740',
      ),
      cloth,
      {
        shade: 11,
        inside:
          ink.haze(62, -752, 46, 34, '#ffffff', 0.65) +
          ink.haze(-40, -752, 40, 32, '#ffffff', 0.35) +
          rim('-110 -806, -50 -816, 6 -786 .5, 62 -816, 118 -806', 9),
      },
    );
    ink.shape(outline('-70 -712 .3, 4 -732, 80 -712 .3, 70 -650, 78 -586 .4, 4 -562, -70 -586 .4, -60 -650'), under, {
      shade: 7,
      inside: rim('-76 -704, 4 -722, 86 -704', 7),
    });
    for (const y of [-696, -670, -644, -618])
      ink
        .stroke(
          [
            [-12, y],
            [24, y + 14],
          ],
          trim.base,
          2,
        )
        .stroke(
          [
            [24, y],
            [-12, y + 14],
          ],
          trim.base,
          2,
        );
    ink.shape(outline('6 -836 .6, 26 -800, 6 -756 .7, -14 -800'), gem, {
      shade: 4,
      inside: '<path d="M6-830L20-802L6-794Z" fill="#fff" opacity=".6"/>',
    });
    ink.raw(rim('-42 -868, 6 -842, 54 -868', 5));
  });
  part('skirt', (ink) => {
    const fold = (own: Tone, x: number, to: number, end: number, w: number) =>
      ink.patch(
        outline([
          [x, -590],
          [x + w * 0.4, -470],
          [to + w, end],
          [to - w * 0.5, end],
          [x - w * 0.4, -470],
        ]),
        own.deep,
        0.42,
      );
    const frill =
      '-70 -600, 76 -600, 180 -440, 262 -292 .4, 200 -250, 130 -282, 60 -236, 0 -272, -64 -236, -130 -282, -196 -248, -256 -292 .4, -172 -440';
    ink.shape(outline(frill), under, {
      shade: 9,
      inside:
        fold(under, -40, -120, -230, 26) +
        fold(under, 50, 130, -230, 26) +
        lace(ink, [-262, -292], [266, -292], 22, 15),
    });
    ink.shape(
      outline(
        '-74 -604, 80 -604, 168 -460, 236 -340 .5, 160 -312, 92 -350 .4, 30 -470 .8, -22 -356 .4, -100 -310, -166 -338, -230 -346 .5, -160 -460',
      ),
      cloth,
      {
        shade: 11,
        inside:
          fold(cloth, -50, -150, -300, 30) +
          fold(cloth, -16, -60, -300, 22) +
          fold(cloth, 62, 150, -300, 30) +
          rim('-246 -358, -166 -352, -100 -326, -22 -372 .4, 30 -488 .8, 92 -366 .4, 160 -328, 250 -354', 10),
      },
    );
    ink.shape(outline('-78 -612 .5, 4 -592, 86 -612 .5, 90 -576 .5, 4 -554, -82 -576 .5'), trim, { shade: 3 });
    ink.shape(outline('-6 -584, -74 -632 .6, -92 -570, -66 -530 .6'), under, { shade: 5 });
    ink.shape(outline('-6 -584, 58 -640 .6, 84 -580, 54 -534 .6'), under, { shade: 5 });
    ink.shape(oval(-4, -582, 21, 18), gem, { shade: 3 });
  });
  part('armB', (ink) => {
    ink.shape(outline('84 -836, 124 -832, 158 -780, 196 -712, 184 -684, 150 -690, 112 -750, 84 -790'), skin, {
      shade: 6,
    });
    ink.shape(outline('204 -716, 196 -676, 140 -690, 82 -716, 66 -744, 84 -760, 146 -736'), skin, { shade: 5 });
    ink.shape(outline('216 -734 .3, 222 -660 .5, 190 -624, 150 -640 .5, 124 -692, 134 -734, 176 -748'), cloth, {
      shade: 7,
      inside: rim('232 -656, 190 -636, 140 -654', 9),
    });
    // The open hand rests on her heart.
    ink.shape(outline('86 -762, 60 -776, 34 -772 .5, 26 -756 .4, 40 -738 .4, 66 -726, 90 -734'), skin, { shade: 2.4 });
    for (const y of [-762, -753, -744])
      ink.stroke(
        [
          [32, y],
          [56, y + 3],
        ],
        skin.line,
        0.8,
        0.7,
      );
    ink.shape(outline('74 -800 .4, 84 -848, 126 -858, 160 -828, 162 -778, 112 -768'), cloth, {
      shade: 7,
      inside: rim('70 -786, 116 -784, 170 -790'),
    });
  });
  part('armF', (ink) => {
    ink.shape(outline('-76 -838, -114 -834, -160 -782, -204 -712, -188 -684, -154 -692, -106 -752, -74 -790'), skin, {
      shade: 6,
    });
    ink.shape(outline('-210 -712, -206 -660, -200 -636, -162 -636, -160 -668, -166 -712'), skin, { shade: 4 });
    fist(ink, -181, -622, 0, skin);
    ink.shape(outline('-222 -746 .3, -246 -670 .5, -212 -632, -168 -632, -132 -660 .5, -146 -734, -184 -758'), cloth, {
      shade: 7,
      inside: rim('-258 -668, -212 -646, -168 -646, -122 -662', 9),
    });
    ink.shape(outline('-62 -800 .4, -72 -850, -118 -862, -154 -832, -158 -780, -104 -768'), cloth, {
      shade: 7,
      inside: rim('-168 -792, -108 -784, -56 -788'),
    });
  });
}
