import { Ink, lock, mix, move, outline, oval, tone } from './ink';
import type { Actor, Bone, Motion, Pose, Turn } from './rig';
import { step, track, wave } from './rig';

/** How a heavy fighter looks. */
export interface Brute {
  name: string;
  head: 'helmet' | 'ogre' | 'stone';
  skin: string;
  armour: string;
  trim: string;
  cloth: string;
  light: string;
  scale?: number;
}

const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  hips: { parent: 'root', at: [0, -50] },
  chest: { parent: 'hips', at: [0, -64] },
  head: { parent: 'chest', at: [18, -108] },
  legF1: { parent: 'hips', at: [-16, -48] },
  legF2: { parent: 'legF1', at: [-15, -27] },
  footF: { parent: 'legF2', at: [-17, -8], tip: [-4, -3] },
  legB1: { parent: 'hips', at: [17, -48] },
  legB2: { parent: 'legB1', at: [18, -27] },
  footB: { parent: 'legB2', at: [16, -8], tip: [29, -3] },
  armF1: { parent: 'chest', at: [-32, -104] },
  armF2: { parent: 'armF1', at: [-42, -72] },
  handF: { parent: 'armF2', at: [-38, -40], tip: [-38, -28] },
  weapon: { parent: 'handF', at: [-38, -34] },
  armB1: { parent: 'chest', at: [38, -102] },
  armB2: { parent: 'armB1', at: [48, -72] },
  handB: { parent: 'armB2', at: [48, -42], tip: [48, -30] },
  cloth1: { parent: 'hips', at: [2, -48] },
  cloth2: { parent: 'cloth1', at: [2, -32], tip: [2, -14] },
  aura: { parent: 'root', at: [0, -62] },
  shock: { parent: 'root', at: [78, 0] },
};

export function drawBrute(look: Brute): Record<string, string> {
  const skin = tone(look.skin);
  const steel = tone(look.armour);
  const trim = tone(look.trim, { light: '#fff3c4' });
  const cloth = tone(look.cloth);
  const leather = tone('#5a3c34');
  const bone = tone('#efe6d2');
  const parts: Record<string, string> = {};
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink();
    paint(ink);
    parts[name] = ink.toString();
  };
  const rivets = (ink: Ink, ...at: (readonly [number, number])[]): void => {
    for (const [x, y] of at) ink.shape(oval(x, y, 1.9), trim, { shade: 0.6, width: 0.8, rim: 0 });
  };
  const arm = (ink: Ink, x: number, near: boolean): void => {
    const own = near ? skin : tone(mix(look.skin, '#2c1c4a', 0.25));
    ink.shape(outline(move(x, '-2 -112, 16 -108, 14 -84, 10 -62, -9 -62, -13 -84')), own, { shade: 6 });
    ink.shape(outline(move(x, '-13 -76 .4, 11 -76 .4, 15 -56, 11 -40 .4, -8 -39 .4, -14 -56')), steel, {
      shade: 6,
      inside: `<path d="M${x - 20}-72H${x + 20}V-68H${x - 20}ZM${x - 20}-47H${x + 20}V-43.4H${x - 20}Z" fill="${trim.base}"/>`,
    });
    ink.shape(lock(x - 11, -58, x - 25, -64, 9), bone, { shade: 1.6 });
    ink.shape(outline(move(x, '-8 -41, 10 -42, 14 -32, 10 -22, -4 -21, -10 -30')), own, { shade: 4 });
    for (const y of [-35, -29.6])
      ink.stroke(
        [
          [x + 5, y, 1],
          [x + 12.6, y + 0.6, 1],
        ],
        own.line,
        1.1,
      );
  };
  part('armF', (ink) => arm(ink, -38, true));
  part('armB', (ink) => arm(ink, 46, false));
  part('shoulder', (ink) => {
    ink.shape(outline('-56 -90 .4, -57 -108, -42 -124, -22 -121, -14 -106, -18 -90 .4, -36 -84'), steel, {
      shade: 7,
      inside: `<path d="${outline(
        '-62 -95, -36 -88, -12 -95',
        false,
      )}" fill="none" stroke="${trim.base}" stroke-width="4"/>`,
    });
    ink.shape(lock(-46, -116, -62, -139, 13, 2), bone, { shade: 2.4 });
    ink.shape(lock(-33, -121, -38, -146, 12, 2), bone, { shade: 2.4 });
    rivets(ink, [-45, -101], [-31, -100]);
  });
  part('shoulderB', (ink) => {
    ink.shape(
      outline('26 -92 .4, 24 -110, 38 -122, 54 -114, 60 -98, 54 -88 .4, 40 -85'),
      tone(mix(look.armour, '#2c1c4a', 0.2)),
      { shade: 6 },
    );
    ink.shape(lock(45, -115, 56, -138, 12, -2), bone, { shade: 2.4 });
  });
  const leg = (ink: Ink, x: number, near: boolean): void => {
    const own = near ? steel : tone(mix(look.armour, '#2c1c4a', 0.22));
    ink.shape(outline(move(x, '-12 -54, 13 -54, 12 -36, 10 -16, -9 -16, -13 -36')), leather, { shade: 5 });
    ink.shape(
      outline(move(x, '-11 -29 .4, 0 -34, 12 -29 .4, 11 -12, 22 -7, 23 -1 .4, 6 .6, -12 .4 .4, -12 -14')),
      own,
      {
        shade: 5,
        inside: `<path d="M${x - 16}-4.4H${x + 28}V4H${x - 16}Z" fill="${own.line}" opacity=".7"/><path d="${outline(
          move(x, '-14 -26, 0 -30, 15 -26'),
          false,
        )}" fill="none" stroke="${trim.base}" stroke-width="2.6"/>`,
      },
    );
  };
  part('legF', (ink) => leg(ink, -16, true));
  part('legB', (ink) => leg(ink, 17, false));
  part('torso', (ink) => {
    ink.shape(outline('-34 -106, -8 -116, 24 -114, 42 -102, 42 -80, 30 -58, 22 -44, -20 -44, -28 -58, -38 -82'), skin, {
      shade: 10,
      inside: ink.haze(12, -62, 20, 14, skin.light, 0.7) + ink.line('12 -52, 13 -48', skin.line, 2),
    });
    ink.shape(outline('-33 -107 .3, -6 -117, 24 -115, 42 -103 .3, 41 -84, 24 -74, 8 -70 .4, -12 -74, -36 -84'), steel, {
      shade: 9,
      inside:
        `<path d="${outline(
          '-42 -89, -12 -79, 8 -75 .4, 24 -79, 48 -89',
          false,
        )}" fill="none" stroke="${trim.base}" stroke-width="3.2"/>` +
        `<path d="${outline('10 -120, 11 -94, 8 -68', false)}" fill="none" stroke="${steel.deep}" stroke-width="1.8"/>`,
    });
    ink.raw(ink.haze(10, -95, 15, 15, look.light, 0.7));
    ink.shape(outline('10 -106 .5, 18 -95, 10 -83 .5, 2 -95'), tone(look.light), { shade: 2.4 });
    rivets(ink, [-26, -99], [34, -97], [-24, -88], [31, -88]);
    ink.shape(outline('-26 -57 .5, 2 -53, 30 -58 .5, 28 -46 .5, 2 -41, -24 -46 .5'), leather, { shade: 3 });
    ink.shape(oval(6, -49, 9, 8), trim, { shade: 2.4 });
    ink
      .fill(oval(3.4, -50, 1.9, 2.4), trim.line)
      .fill(oval(9, -50, 1.7, 2.3), trim.line)
      .fill(outline('4.6 -45.6, 8 -45.8, 7.6 -43.4, 5 -43.2'), trim.line);
  });
  part('cloth', (ink) => {
    ink.shape(
      outline('-12 -48 .4, 16 -48 .4, 18 -22 .6, 10 -14 .7, 4 -20 .6, -3 -11 .7, -9 -19 .6, -14 -18 .6'),
      cloth,
      {
        shade: 4,
        inside: `<path d="M0-50V-8M7-50V-8" stroke="${cloth.deep}" stroke-width="1.6" opacity=".6"/>`,
      },
    );
  });
  part('head', (ink) => head(ink, look, { skin, steel, trim, bone }));
  part('weapon', (ink) => {
    ink.shape(outline('-41 -84 .5, -35 -84 .5, -34.6 -14 .5, -41.4 -14 .5'), tone('#6a4a38'), { shade: 2 });
    ink.shape(outline('-52 -88, -55 -108, -46 -124, -30 -124, -21 -108, -24 -88, -38 -81'), steel, { shade: 7 });
    for (const [x, y, tx, ty] of [
      [-53, -102, -69, -106],
      [-49, -118, -62, -131],
      [-38, -123, -38, -142],
      [-27, -118, -14, -131],
      [-23, -102, -7, -106],
    ] as const)
      ink.shape(lock(x, y, tx, ty, 10), bone, { shade: 1.8 });
    ink.stroke('-54 -97, -38 -90, -22 -97', trim.base, 3);
  });
  const glow = new Ink();
  glow.raw(glow.haze(0, -62, 118, 104, look.light, 0.75));
  for (let i = 0; i < 12; i++) {
    const [a, r] = [(i * 30 * Math.PI) / 180, i % 2 ? 112 : 92];
    glow.fill(
      lock(Math.cos(a) * 56, -62 + Math.sin(a) * 52, Math.cos(a) * r, -62 + Math.sin(a) * r * 0.9, 10),
      mix(look.light, '#ffffff', 0.45),
      0.5,
    );
  }
  parts.aura = glow.toString();
  const shock = new Ink();
  shock.raw(shock.haze(78, -4, 74, 20, look.light, 0.9));
  for (const [x, tip, high, w] of [
    [40, 22, 34, 14],
    [58, 50, 54, 17],
    [80, 82, 66, 19],
    [100, 110, 50, 16],
    [116, 136, 30, 13],
  ] as const) {
    shock.fill(lock(x, 0, tip, -high, w, 2), mix(look.light, '#ffffff', 0.6), 0.85);
  }
  parts.shock = shock.toString();
  return parts;
}

function head(
  ink: Ink,
  look: Brute,
  { skin, steel, trim, bone }: Record<'skin' | 'steel' | 'trim' | 'bone', ReturnType<typeof tone>>,
): void {
  const eyes = (y: number, ...at: (readonly [number, number])[]): void => {
    for (const [x, w] of at) {
      ink.raw(ink.haze(x, y, w * 2.6, 8, look.light, 0.8));
      ink.fill(
        outline([
          [x - w, y - 1.6, 0.8],
          [x + w * 0.2, y - 2],
          [x + w, y + 1.4, 0.8],
          [x - w * 0.2, y + 2.4],
        ]),
        mix(look.light, '#ffffff', 0.65),
      );
    }
  };
  if (look.head === 'helmet') {
    ink.shape(outline('-4 -104, -5 -128, 8 -144, 28 -145, 43 -132, 46 -112, 38 -99 .4, 20 -94, 2 -98 .4'), steel, {
      shade: 6,
    });
    ink.fill(outline('10 -121 .6, 28 -119, 47 -123 .6, 45 -112 .6, 30 -110.6, 12 -111.6 .6'), '#140c22');
    eyes(-116, [21, 5], [37, 4.4]);
    ink.shape(outline('26 -142 .5, 32 -142 .5, 32.4 -98 .6, 28.6 -95 .6, 25.6 -98 .6'), trim, { shade: 1.6 });
    for (const y of [-106, -102])
      ink
        .stroke(
          [
            [12, y],
            [22, y + 0.6],
          ],
          steel.line,
          1.3,
        )
        .stroke(
          [
            [36, y],
            [42, y - 0.4],
          ],
          steel.line,
          1.3,
        );
    ink.shape(outline('2 -136 .4, -14 -144, -23 -160 1, -4 -154, 10 -142 .4'), bone, { shade: 3 });
    ink.shape(outline('38 -138 .4, 50 -148, 56 -165 1, 60 -144, 44 -130 .4'), bone, { shade: 3 });
  } else if (look.head === 'ogre') {
    ink.shape(outline('-8 -116, -24 -128 .9, -4 -128'), skin, { shade: 2.4 });
    ink.shape(outline('-5 -106, -6 -126, 6 -141, 26 -143, 42 -131, 46 -114, 44 -100, 30 -91, 12 -92, 0 -97'), skin, {
      shade: 7,
      inside: ink.haze(24, -104, 16, 9, mix(look.skin, '#ffffff', 0.4), 0.6),
    });
    ink.fill(outline('10 -124 .7, 26 -117, 44 -124 .7, 44 -118.6, 26 -111.6, 12 -118'), skin.line, 0.9);
    eyes(-115.4, [19, 4.4], [36, 4]);
    ink.stroke('13 -101, 26 -98.6, 40 -102', skin.line, 2);
    ink.shape(lock(17, -100, 13, -115, 6.4, 1), bone, { shade: 1.4 });
    ink.shape(lock(37, -100.6, 42, -115, 6, -1), bone, { shade: 1.4 });
    ink.shape(outline('-6 -124, 2 -142, 24 -148, 42 -134, 44 -127 .4, 24 -134, 6 -130'), steel, { shade: 3 });
    ink.shape(lock(20, -144, 16, -167, 13, 2), bone, { shade: 2.4 });
  } else {
    ink.shape(
      outline('-4 -98 .6, -8 -122 .6, 6 -142 .6, 30 -146 .6, 46 -130 .6, 46 -104 .6, 30 -92 .6, 8 -92 .6'),
      skin,
      {
        shade: 8,
        inside:
          ink.line('4 -136 1, 10 -126 1, 6 -116 1', skin.line, 1.6) + ink.line('40 -138 1, 34 -130 1', skin.line, 1.6),
      },
    );
    ink.fill(outline('9 -122 .7, 46 -122 .7, 44 -108 .7, 12 -108 .7'), '#140c22');
    eyes(-115, [20, 5.4], [37, 4.8]);
    ink.fill(outline('14 -101 .6, 38 -101 .6, 34 -96 .6, 18 -96 .6'), skin.line, 0.8);
    ink.mass(
      [lock(0, -138, -12, -158, 13), lock(16, -143, 12, -168, 15), lock(34, -142, 44, -162, 13)],
      tone(look.light),
      { shade: 3 },
    );
  }
}

function motions(): Record<string, Motion> {
  const held = { armF1: 10, armF2: -50, weapon: 0 };
  const still: Record<string, Turn> = { legF: { x: -4, y: 0 }, legB: { x: 4, y: 0 } };
  const rest = (t: number): Pose => ({
    hips: { y: 2 + wave(t) * 1.2 },
    chest: { r: 2 + wave(t) * 1.2, sy: 1 + wave(t) * 0.018 },
    head: { r: wave(t, -0.14) * 1.8, y: wave(t, -0.1) * 0.8 },
    armF1: held.armF1 + wave(t, -0.1) * 2.4,
    armF2: held.armF2,
    weapon: held.weapon + wave(t, -0.2) * 2,
    armB1: -4 + wave(t, 0.4) * 3,
    armB2: -20 + wave(t, 0.3) * 3,
    ...still,
  });
  const stomp = (t: number, stride: number, lift: number, lean: number): Pose => {
    const [near, away] = [step(t, stride, lift), step(t + 0.5, stride, lift)];
    return {
      hips: { y: 4 - Math.abs(wave(t, 0.04)) * 4.4, r: wave(t) * 3 },
      chest: { r: lean + wave(t, 0.25) * 5 },
      head: { r: -lean * 0.7 - wave(t, 0.2) * 3 },
      armF1: held.armF1 + wave(t, 0.25) * 13,
      armF2: held.armF2 - 6,
      weapon: held.weapon - wave(t, 0.2) * 11,
      armB1: -wave(t, 0.25) * 24,
      armB2: -32,
      legF: { ...near, x: near.x + 4 },
      legB: { ...away, x: away.x - 4 },
    };
  };
  // The whole weight goes into one blow from above.
  const smash = (f: number): Pose => ({
    hips: {
      x: track(f, [0, 0], [10, -9, 'out'], [15, 16, 'in'], [23, 15], [34, 0]),
      y: track(f, [0, 2], [10, -2, 'out'], [15, 13, 'in'], [17, 8, 'out'], [23, 9], [34, 2]),
    },
    chest: { r: track(f, [0, 2], [10, -22, 'out'], [15, 30, 'in'], [17, 24, 'out'], [23, 26], [34, 2]) },
    head: { r: track(f, [0, 0], [10, 12, 'out'], [15, -22, 'in'], [23, -18], [34, 0]) },
    armF1: track(f, [0, held.armF1], [10, -188, 'out'], [15, -62, 'in'], [23, -64], [34, held.armF1]),
    armF2: track(f, [0, held.armF2], [10, -30], [15, -4, 'in'], [23, -8], [34, held.armF2]),
    weapon: track(f, [0, held.weapon], [10, 166, 'out'], [15, 171, 'in'], [23, 171], [34, held.weapon]),
    armB1: track(f, [0, -4], [10, -150, 'out'], [15, -34, 'in'], [23, -30], [34, -4]),
    armB2: track(f, [0, -20], [10, -44], [15, -30], [34, -20]),
    legF: { x: track(f, [0, -4], [9, -12], [28, -12], [34, -4]), y: 0 },
    legB: {
      x: track(f, [0, 4], [9, 4], [14, 26, 'out'], [27, 26], [33, 4]),
      y: track(f, [9, 0], [12, -12], [14, 0], [27, 0], [30, -6], [33, 0]),
    },
    shock: {
      sx: track(f, [15, 0.5], [20, 1.1, 'out'], [26, 1.2]),
      sy: track(f, [15, 0.4], [18, 1.1, 'out'], [26, 0.5]),
    },
  });
  const roar = (f: number): Pose => ({
    hips: { y: track(f, [0, 2], [9, 9], [15, -1, 'out'], [32, 0], [40, 2]) },
    chest: { r: track(f, [0, 2], [9, 18], [15, -16, 'over'], [32, -14 + wave(f / 5) * 1.4], [40, 2]) },
    head: { r: track(f, [0, 0], [9, 12], [15, -24, 'over'], [32, -20 + wave(f / 4) * 2], [40, 0]) },
    armF1: track(f, [0, held.armF1], [9, -24], [15, 58, 'over'], [32, 54], [40, held.armF1]),
    armF2: track(f, [0, held.armF2], [9, -70], [15, -56], [32, -58], [40, held.armF2]),
    weapon: track(f, [0, held.weapon], [15, -66], [32, -70], [40, held.weapon]),
    armB1: track(f, [0, -4], [9, 20], [15, -76, 'over'], [32, -70], [40, -4]),
    armB2: track(f, [0, -20], [9, -70], [15, -64], [32, -66], [40, -20]),
    legF: { x: track(f, [0, -4], [9, -12], [34, -12], [40, -4]), y: 0 },
    legB: { x: track(f, [0, 4], [9, 12], [34, 12], [40, 4]), y: 0 },
    aura: {
      r: f * 3,
      sx: track(f, [0, 0.4], [16, 1.05, 'out'], [40, 1.3]),
      sy: track(f, [0, 0.4], [16, 1.05, 'out'], [40, 1.3]),
    },
  });
  return {
    idle: { frames: 64, loop: true, fade: 0.14, pose: rest },
    walk: { frames: 32, loop: true, fade: 0.1, pose: (t) => stomp(t, 30, 9, 4) },
    walk2: { frames: 22, loop: true, fade: 0.1, pose: (t) => stomp(t, 46, 15, 13) },
    attack: {
      frames: 34,
      fade: 0.05,
      pose: (_, f) => smash(f),
      shows: { shock: (_, f) => (f >= 15 && f <= 26 ? 0 : -1) },
      seen: { shock: (_, f) => track(f, [15, 1], [19, 1], [26, 0]) },
    },
    skill: {
      frames: 40,
      fade: 0.08,
      pose: (_, f) => roar(f),
      shows: { aura: () => 0 },
      seen: { aura: (_, f) => track(f, [0, 0], [15, 1], [30, 0.8], [39, 0], [40, 0]) },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      pose: (_, f) => ({
        ...rest(0),
        hips: { x: track(f, [0, 0], [3, -8, 'out'], [14, 0]), y: track(f, [0, 2], [3, 5, 'out'], [14, 2]) },
        chest: { r: track(f, [0, 2], [3, -12, 'out'], [14, 2]) },
        head: { r: track(f, [0, 0], [3, -20, 'out'], [14, 0]) },
        armB1: track(f, [0, -4], [3, -36, 'out'], [14, -4]),
      }),
    },
    dead: {
      frames: 38,
      fade: 0.05,
      pose: (_, f) => ({
        // First to its knees, then onto its face.
        hips: {
          x: track(f, [0, 0], [12, -4], [26, 12, 'in'], [38, 12]),
          y: track(f, [0, 2], [5, -1, 'out'], [13, 24, 'in'], [18, 23], [26, 13, 'in'], [38, 13]),
          r: track(f, [0, 0], [16, 6], [26, 38, 'in'], [38, 38]),
        },
        chest: {
          r: track(f, [0, 2], [5, -14, 'out'], [14, 12], [18, 8], [26, 44, 'in'], [29, 38, 'out'], [33, 42], [38, 42]),
        },
        head: { r: track(f, [0, 0], [5, -22, 'out'], [16, 20], [26, -14], [38, -8]) },
        armF1: track(f, [0, held.armF1], [14, -10], [26, -96, 'in'], [38, -92]),
        armF2: track(f, [0, held.armF2], [26, -10], [38, -8]),
        weapon: track(f, [0, held.weapon], [14, -20], [26, 60, 'in'], [38, 64]),
        armB1: track(f, [0, -4], [8, -40], [16, -10], [26, -106, 'in'], [38, -102]),
        armB2: track(f, [0, -20], [38, -14]),
        legF: { x: track(f, [0, -4], [13, -22], [38, -26]), y: 0, r: track(f, [0, 0], [13, 44], [38, 60]) },
        legB: { x: track(f, [0, 4], [13, -14], [38, -18]), y: 0, r: track(f, [0, 0], [13, 44], [38, 60]) },
      }),
    },
    win: { frames: 40, fade: 0.1, pose: (_, f) => roar(f) },
  };
}

/** A heavy fighter, ready to be built. */
export function brute(look: Brute): Actor {
  const art = drawBrute(look);
  const one = (slot: string, ...bones: string[]) => ({ slot, bones, art: { [slot]: art[slot]! } });
  return {
    name: look.name,
    density: 2,
    scale: look.scale ?? 1,
    bones: BONES,
    chains: [{ bones: ['cloth1', 'cloth2'], pull: 0.24, swing: 0.8, limit: 36 }],
    limbs: {
      legF: { bones: ['legF1', 'legF2', 'footF'], bend: 1 },
      legB: { bones: ['legB1', 'legB2', 'footB'], bend: 1 },
    },
    parts: [
      { ...one('aura', 'aura'), hidden: true, glow: true },
      one('armB', 'armB1', 'armB2', 'handB'),
      one('shoulderB', 'chest'),
      one('legB', 'legB1', 'legB2', 'footB'),
      one('legF', 'legF1', 'legF2', 'footF'),
      one('torso', 'hips', 'chest'),
      one('cloth', 'cloth1', 'cloth2'),
      one('head', 'head'),
      one('weapon', 'weapon'),
      one('armF', 'armF1', 'armF2', 'handF'),
      one('shoulder', 'chest'),
      { ...one('shock', 'shock'), hidden: true, glow: true },
    ],
    motions: motions(),
    also: { run: 'walk2', magic: 'skill', skill2: 'skill', skill3: 'skill', hit: 'stuck', stand: 'idle' },
  };
}
