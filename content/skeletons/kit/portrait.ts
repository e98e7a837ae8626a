import { drawHuman, type Look } from './human';
import { Ink, lock, mix, move, outline, oval, type Point, type Points, pointsOf, tone } from './ink';
import type { Actor, Bone, Motion, Part, Pose } from './rig';
import { track, wave } from './rig';
import type { Weapon } from './weapons';

/** A character's large picture, drawn from head to foot. */
export interface Portrait extends Look {
  name: string;
  weapon: Pick<Weapon, 'blade' | 'trim' | 'light'>;
}

/** The head is that of the small figure, grown. */
const HEAD = { scale: 3.7, x: -6, y: -538 } as const;
const grown = (art: string | undefined): string =>
  art ? `<g transform="translate(${HEAD.x} ${HEAD.y}) scale(${HEAD.scale})">${art}</g>` : '';
const inHead = (x: number, y: number): readonly [number, number] => [HEAD.x + x * HEAD.scale, HEAD.y + y * HEAD.scale];

const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  hips: { parent: 'root', at: [0, -560] },
  waist: { parent: 'hips', at: [0, -640] },
  chest: { parent: 'waist', at: [4, -760] },
  head: { parent: 'chest', at: [8, -890] },
  armF1: { parent: 'chest', at: [-122, -822] },
  armF2: { parent: 'armF1', at: [-196, -712], tip: [-170, -600] },
  armB1: { parent: 'chest', at: [122, -820] },
  armB2: { parent: 'armB1', at: [204, -706], tip: [150, -610] },
  skirt1: { parent: 'hips', at: [0, -590] },
  skirt2: { parent: 'skirt1', at: [0, -400] },
  skirt3: { parent: 'skirt2', at: [0, -230], tip: [0, -60] },
  cape1: { parent: 'chest', at: [0, -830] },
  cape2: { parent: 'cape1', at: [-10, -580] },
  cape3: { parent: 'cape2', at: [-16, -330], tip: [-20, -80] },
  hair1: { parent: 'head', at: inHead(0, -122) },
  hair2: { parent: 'hair1', at: inHead(0, -98) },
  hair3: { parent: 'hair2', at: inHead(0, -78), tip: inHead(0, -58) },
  tail1: { parent: 'head', at: inHead(-25, -150) },
  tail2: { parent: 'tail1', at: inHead(-42, -134) },
  tail3: { parent: 'tail2', at: inHead(-43, -106), tip: inHead(-46, -74) },
};

export function drawPortrait(look: Portrait): Record<string, string> {
  const head = drawHuman(look, 0.62);
  const parts: Record<string, string> = {};
  for (const name of ['face', 'eyes', 'eyesShut', 'mouth', 'mouthOpen', 'hair', 'hairBack', 'tail']) {
    if (head[name]) parts[name] = grown(head[name]);
  }
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink(3, 2.3);
    paint(ink);
    parts[name] = ink.toString();
  };
  if (look.female) lady(look, part);
  else knight(look, part);
  return parts;
}

type Draw = (name: string, paint: (ink: Ink) => void) => void;

const band = (points: Points, color: string, width: number): string =>
  `<path d="${outline(points, false)}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

function fist(ink: Ink, x: number, y: number, turn: number, glove: ReturnType<typeof tone>): void {
  const at = (dx: number, dy: number): Point => {
    const [c, s] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
    return [x + dx * c - dy * s, y + dx * s + dy * c];
  };
  ink.shape(outline([at(-24, -26), at(18, -28), at(30, -8), at(27, 20), at(6, 30), at(-20, 24), at(-30, 0)]), glove, {
    shade: 3,
  });
  for (const dy of [-10, 3, 15]) ink.stroke([at(6, dy), at(27, dy + 1)], glove.line, 1.1);
  ink.shape(outline([at(-20, -22), at(2, -26), at(12, -14), at(2, -6), at(-18, -8)]), glove, {
    shade: 1.6,
    width: 1.1,
  });
}

function knight(look: Portrait, part: Draw): void {
  const steel = tone('#c3cfdf');
  const dim = tone(mix('#c3cfdf', '#2c1c4a', 0.24));
  const under = tone(look.under);
  const cloth = tone(look.cloth);
  const trim = tone(look.trim, { light: '#fff3c4' });
  const leather = tone(look.leather);
  const gem = tone(look.eyes);
  const cape = tone(look.cape ?? look.cloth);
  const rim = (points: Points, width = 8) =>
    band(points, trim.line, width + 5) +
    band(points, trim.base, width) +
    band(
      pointsOf(points).map(([x, y]) => [x, y - width * 0.2] as Point),
      trim.light,
      width * 0.25,
    );

  part('cape', (ink) => {
    const fold = (x: number, to: number, w: number) =>
      ink.patch(
        outline([
          [x, -800],
          [x + w * 0.6, -520],
          [to + w, -60],
          [to - w * 0.4, -60],
          [x - w * 0.5, -520],
        ]),
        cape.deep,
        0.5,
      );
    ink.shape(
      outline(
        '-132 -842 .3, 0 -862, 140 -842 .3, 172 -560, 214 -190, 236 -60 .5, 150 -30, 70 -70, -20 -24, -110 -72, -200 -30, -268 -74 .5, -236 -240, -180 -560',
      ),
      cape,
      {
        shade: 12,
        inside:
          fold(-90, -190, 34) +
          fold(-30, -60, 30) +
          fold(60, 100, 34) +
          fold(118, 190, 26) +
          rim('-290 -100, -200 -56, -110 -98, -20 -50, 70 -96, 150 -56, 260 -88', 12),
      },
    );
  });
  const leg = (ink: Ink, x: number, own: typeof steel): void => {
    ink.shape(outline(move(x, '-56 -600, 52 -600, 50 -440, 38 -300, -38 -300, -52 -440')), under, { shade: 8 });
    ink.shape(outline(move(x, '-50 -520 .4, 0 -500, 48 -522 .4, 46 -400, 30 -330 .4, -30 -328 .4, -46 -400')), own, {
      shade: 8,
      inside: rim(move(x, '-60 -504, 0 -482, 60 -506')),
    });
    ink.shape(
      outline(move(x, '-38 -262 .3, 40 -264 .3, 42 -180, 28 -70, 76 -34, 82 -8 .4, 20 2, -36 0 .4, -34 -70, -46 -180')),
      own,
      {
        shade: 8,
        inside: `<path d="M${x - 60}-22H${x + 100}V20H${x - 60}Z" fill="${own.line}" opacity=".75"/>${rim(
          move(x, '-50 -76, 0 -62, 60 -78'),
          7,
        )}${ink.line(move(x, '2 -260, 4 -170, 0 -84'), own.deep, 1.6)}`,
      },
    );
    ink.shape(outline(move(x, '-40 -318, 0 -346, 42 -318, 50 -284, 0 -246 .5, -48 -284')), own, {
      shade: 5,
      inside: rim(move(x, '-46 -286, 0 -262 .5, 50 -286'), 6),
    });
    ink.shape(oval(x + 2, -300, 11, 13), gem, { shade: 2 });
  };
  part('legs', (ink) => {
    leg(ink, 62, dim);
    leg(ink, -58, steel);
  });
  part('torso', (ink) => {
    ink.shape(outline('-30 -920 .4, 40 -920 .4, 52 -850, -40 -850'), tone(look.skin ?? '#f7cfae'), {
      shade: 6,
      rim: 0,
    });
    ink.shape(
      outline('-126 -838 .2, 0 -862, 134 -838 .2, 128 -740, 96 -640, 110 -556, 0 -530, -104 -556, -90 -640, -122 -740'),
      under,
      { shade: 10 },
    );
    for (const y of [-672, -646, -620])
      ink.stroke(
        [
          [-80, y],
          [6, y + 16],
          [92, y],
        ],
        under.line,
        1.6,
        0.7,
      );
    ink.shape(
      outline(
        '-128 -836 .4, -60 -856, 6 -838, 70 -856, 136 -836 .4, 140 -760, 104 -686 .4, 8 -656, -92 -686 .4, -130 -760',
      ),
      steel,
      {
        shade: 13,
        inside:
          ink.line('12 -840, 16 -760, 10 -660', steel.deep, 2.4) +
          ink.line('-104 -770, -50 -738, 6 -752', steel.deep, 1.8, 0.8) +
          ink.line('22 -752, 78 -738, 120 -768', steel.deep, 1.8, 0.8) +
          ink.haze(70, -800, 60, 36, '#ffffff', 0.7) +
          rim('-110 -702, 8 -672, 120 -702', 9),
      },
    );
    ink.shape(outline('-56 -862 .4, 8 -836, 70 -862 .4, 78 -890, 52 -878, 8 -858, -38 -878, -62 -890'), steel, {
      shade: 4,
      inside: rim('-66 -886, -38 -872, 8 -852, 52 -872, 82 -886', 6),
    });
    // The emblem: a winged gem.
    for (const side of [-1, 1]) {
      ink.mass(
        [0, 1, 2].map((i) => lock(12 + side * 20, -778 + i * 10, 12 + side * (94 - i * 16), -806 + i * 26, 22)),
        trim,
        { shade: 2.4, width: 1.1 },
      );
    }
    ink.shape(outline('12 -818 .6, 38 -776, 12 -722 .7, -14 -776'), gem, {
      shade: 4,
      inside: `<path d="M12-812L30-778L12-770Z" fill="#fff" opacity=".55"/>`,
    });
  });
  part('skirt', (ink) => {
    for (const [x, w, end] of [
      [-86, 44, -410],
      [92, 42, -414],
    ] as const) {
      ink.shape(
        outline([
          [x - w, -584, 0.4],
          [x + w, -588, 0.4],
          [x + w * 1.24, -470],
          [x + w * 0.5, end, 0.6],
          [x - w * 0.9, end + 20, 0.5],
          [x - w * 1.3, -480],
        ]),
        steel,
        {
          shade: 7,
          inside: rim([
            [x - w * 1.4, end + 4],
            [x, end - 16],
            [x + w * 1.4, end - 30],
          ]),
        },
      );
    }
    ink.shape(outline('-50 -590 .4, 60 -590 .4, 70 -420, 78 -262 .6, 8 -220 .7, -62 -262 .6, -58 -420'), cloth, {
      shade: 8,
      inside:
        ink.patch(outline('-24 -590, -18 -420, -30 -240, -48 -240, -40 -420'), cloth.deep, 0.45) +
        ink.patch(outline('40 -590, 48 -420, 58 -250, 42 -250, 32 -420'), cloth.deep, 0.45) +
        rim('-70 -282, 8 -240 .7, 86 -282', 10),
    });
    ink.shape(outline('8 -470 .5, 32 -420, 8 -352 .6, -16 -420'), trim, { shade: 3 });
    ink.shape(outline('8 -446 .5, 20 -420, 8 -384 .6, -4 -420'), gem, { shade: 2, width: 1 });
    ink.shape(outline('-104 -606 .5, 0 -582, 112 -608 .5, 112 -570 .5, 0 -542, -104 -568 .5'), leather, { shade: 4 });
    ink.shape(outline('-24 -600 .5, 38 -600 .5, 40 -548 .5, -26 -546 .5'), trim, { shade: 3 });
    ink.shape(outline('-8 -588 .5, 22 -588 .5, 22 -560 .5, -8 -560 .5'), leather, { shade: 1.6, width: 1 });
  });
  part('armB', (ink) => {
    ink.shape(outline('98 -838, 152 -826, 190 -770, 232 -712, 214 -676, 176 -684, 134 -736, 96 -790'), under, {
      shade: 6,
    });
    ink.shape(outline('236 -730 .3, 238 -684, 196 -640, 160 -606 .3, 128 -630 .3, 154 -674, 188 -722 .3'), dim, {
      shade: 7,
      inside: rim('238 -676, 196 -700, 184 -726', 7) + rim('172 -596, 140 -622, 124 -640', 7),
    });
    fist(ink, 128, -604, 140, leather);
    ink.shape(outline('88 -800 .4, 92 -846, 130 -872, 176 -856, 196 -806, 182 -766 .4, 134 -768'), dim, {
      shade: 8,
      inside: rim('84 -790, 138 -780, 196 -780'),
    });
  });
  part('sword', (ink) => {
    const blade = tone(look.weapon.blade, { light: '#ffffff' });
    const light = tone(look.weapon.light);
    ink.shape(outline('-216 -520 .6, -146 -520 .6, -152 -90, -181 -6 1, -210 -90'), blade, {
      shade: 7,
      inside: `<path d="M-181-530H-130V0H-181Z" fill="${blade.deep}" opacity=".34"/><path d="M-181-506V-110" stroke="${light.base}" stroke-width="13" opacity=".75"/><path d="M-181-500V-116" stroke="#fff" stroke-width="4" opacity=".8"/>`,
    });
    ink.shape(outline('-192 -634 .5, -170 -634 .5, -168 -524 .5, -194 -524 .5'), leather, { shade: 3 });
    ink.shape(
      outline(
        '-268 -566 .7, -236 -548, -181 -542, -126 -548, -94 -566 .7, -108 -522, -144 -504, -181 -500, -218 -504, -254 -522',
      ),
      trim,
      { shade: 4 },
    );
    ink.shape(oval(-181, -524, 17, 20), light, {
      shade: 3,
      inside: '<ellipse cx="-175" cy="-532" rx="6" ry="5" fill="#fff" opacity=".8"/>',
    });
  });
  part('armF', (ink) => {
    ink.shape(outline('-98 -842, -146 -830, -192 -770, -226 -706, -204 -672, -168 -684, -126 -744, -92 -796'), under, {
      shade: 6,
    });
    ink.shape(outline('-230 -726 .3, -226 -672, -212 -628 .3, -158 -630 .3, -160 -682, -176 -726 .3'), steel, {
      shade: 7,
      inside: rim('-236 -708, -200 -700, -166 -712', 7) + rim('-222 -646, -186 -640, -150 -648', 7),
    });
    fist(ink, -181, -614, 0, leather);
    ink.shape(outline('-82 -800 .4, -86 -852, -128 -880, -178 -862, -202 -808, -190 -762 .4, -134 -764'), steel, {
      shade: 9,
      inside: rim('-206 -778, -138 -778, -78 -792', 10) + ink.haze(-112, -850, 36, 20, '#ffffff', 0.7),
    });
    ink.shape(oval(-142, -824, 15), gem, { shade: 2.6 });
  });
}

function lady(look: Portrait, part: Draw): void {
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
  const leg = (ink: Ink, x: number, own: typeof skin): void => {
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
    const fold = (own: typeof cloth, x: number, to: number, end: number, w: number) =>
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
  part('sword', (ink) => {
    const wood = tone('#7a5040');
    const light = tone(look.weapon.light);
    ink.shape(outline('-190 -900 .5, -172 -900 .5, -170 -6 .5, -192 -6 .5'), wood, { shade: 3 });
    for (const y of [-640, -560, -140])
      ink.shape(
        outline([
          [-196, y, 0.5],
          [-166, y, 0.5],
          [-166, y + 20, 0.5],
          [-196, y + 20, 0.5],
        ]),
        trim,
        { shade: 2 },
      );
    ink.shape(
      outline(
        '-190 -890 .4, -252 -950, -246 -1046, -206 -1096 .9, -222 -1030, -212 -966, -181 -930, -150 -966, -140 -1030, -156 -1096 .9, -116 -1046, -110 -950, -172 -890 .4',
      ),
      trim,
      { shade: 6 },
    );
    ink.raw(ink.haze(-181, -1010, 90, 90, look.weapon.light, 0.8));
    ink.shape(oval(-181, -1010, 38), light, {
      shade: 8,
      inside:
        '<ellipse cx="-168" cy="-1026" rx="12" ry="9" fill="#fff" opacity=".95"/><ellipse cx="-194" cy="-992" rx="6" ry="5" fill="#fff" opacity=".6"/>',
    });
    for (const side of [-1, 1])
      ink.mass(
        [
          lock(-181 + side * 12, -900, -181 + side * 96, -936, 22),
          lock(-181 + side * 12, -890, -181 + side * 84, -904, 20),
        ],
        tone('#ffffff'),
        { shade: 3 },
      );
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

function motions(): Record<string, Motion> {
  const blink = (f: number) => (f % 110 > 78 && f % 110 < 83 ? 1 : 0);
  const breathe = (t: number): Pose => ({
    hips: { x: wave(t) * 2.4 },
    waist: { sx: 1 + wave(t, 0.1) * 0.004 },
    chest: { y: -2 - wave(t * 2) * 3.4, sy: 1 + wave(t * 2) * 0.007, r: wave(t) * 0.5 },
    head: { r: wave(t, -0.1) * 1.2, y: -wave(t * 2, -0.08) * 1.6 },
    armF1: { r: wave(t * 2, -0.1) * -0.7 },
    armB1: { r: wave(t * 2, -0.1) * 1.2 },
    skirt1: wave(t, 0.1) * 0.7,
    cape1: wave(t, 0.2) * 1.4,
    cape2: wave(t, 0.05) * 1.8,
    hair1: wave(t, -0.2) * 0.9,
    hair2: wave(t, -0.3) * 1.6,
    tail1: wave(t, -0.2) * 2,
  });
  const chatter = (f: number): number => [0, 1, 1, 0, 1, 0, 0, 1, 1, 1, 0, 0][Math.floor(f / 3) % 12]!;
  return {
    idle: { frames: 150, loop: true, fade: 0.3, pose: breathe, shows: { eyes: (_, f) => blink(f) } },
    talk: {
      frames: 72,
      loop: true,
      fade: 0.2,
      pose: (t) => ({
        ...breathe(t),
        head: { r: wave(t * 2) * 2.2 + wave(t * 3) * 0.8, y: wave(t * 4) * 2 },
        armB2: wave(t * 2, 0.1) * 4,
        chest: { r: wave(t) * 1, y: -wave(t * 2) * 3 },
      }),
      shows: { mouth: (_, f) => (f < 72 ? chatter(f) : 0), eyes: (_, f) => blink(f + 40) },
    },
    click_1: {
      frames: 66,
      fade: 0.2,
      pose: (t, f) => ({
        ...breathe(t),
        hips: { y: track(f, [0, 0], [6, 10], [12, -12, 'out'], [19, 0], [66, 0]) },
        chest: { r: track(f, [0, 0], [8, 3], [16, -3], [50, -2], [66, 0]) },
        head: {
          r: track(f, [0, 0], [7, 4], [16, -9, 'over'], [30, 5], [44, -6], [66, 0]),
          y: track(f, [0, 0], [7, 6], [14, -6], [66, 0]),
        },
        armB1: track(f, [0, 0], [16, -14, 'over'], [48, -10], [66, 0]),
        armB2: track(f, [0, 0], [18, 16], [48, 12], [66, 0]),
      }),
      shows: { eyes: (_, f) => (f > 12 && f < 52 ? 1 : 0), mouth: (_, f) => (f > 10 && f < 54 ? 1 : 0) },
    },
  };
}

/** A large picture, ready to be built. */
export function portrait(look: Portrait): Actor {
  const art = drawPortrait(look);
  const pinned = (slot: string, bone: string, ...names: string[]): Part => ({
    slot,
    bones: [bone],
    art: Object.fromEntries(names.map((name) => [name, art[name]!])),
  });
  const bending = (slot: string, ...bones: string[]): Part => ({ slot, bones, art: { [slot]: art[slot]! } });
  return {
    name: look.name,
    density: 1,
    bones: BONES,
    chains: [
      { bones: ['hair1', 'hair2', 'hair3'], pull: 0.2, swing: 0.8, limit: 14 },
      { bones: ['cape1', 'cape2', 'cape3'], pull: 0.1, swing: 0.86, limit: 16 },
      { bones: ['skirt1', 'skirt2', 'skirt3'], pull: 0.2, swing: 0.8, limit: 8 },
      { bones: ['tail1', 'tail2', 'tail3'], pull: 0.16, swing: 0.84, limit: 20 },
    ],
    parts: [
      bending('cape', 'cape1', 'cape2', 'cape3'),
      ...(art.tail ? [bending('tail', 'tail1', 'tail2', 'tail3')] : []),
      look.hairStyle === 'long'
        ? bending('hairBack', 'hair1', 'hair2', 'hair3')
        : pinned('hairBack', 'head', 'hairBack'),
      pinned('legs', 'root', 'legs'),
      bending('torso', 'hips', 'waist', 'chest'),
      bending('skirt', 'skirt1', 'skirt2', 'skirt3'),
      bending('armB', 'armB1', 'armB2'),
      pinned('face', 'head', 'face'),
      pinned('eyes', 'head', 'eyes', 'eyesShut'),
      pinned('mouth', 'head', 'mouth', 'mouthOpen'),
      pinned('hair', 'head', 'hair'),
      pinned('sword', 'root', 'sword'),
      bending('armF', 'armF1', 'armF2'),
    ],
    motions: motions(),
    also: { stand: 'idle', win: 'click_1' },
  };
}
