import { Ink, lock, mix, move, outline, oval, type Points, tone } from './ink';
import type { Actor, Bone, Chain, Motion, Pose, Turn } from './rig';
import { step, track, wave } from './rig';

/** How a four-legged animal looks. */
export interface Beast {
  name: string;
  kind: 'wolf' | 'fox' | 'lion';
  fur: string;
  /** Belly, snout and tips. */
  pale: string;
  mane: string;
  eyes: string;
  /** What glows on it: marks, and the light of its magic. */
  light: string;
  horns?: string;
  /** Metal on head and shoulders. */
  armour?: string;
  /** Size on the stage. */
  scale?: number;
  /** A companion: big head, round eyes, no fangs. */
  gentle?: boolean;
}

const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  body: { parent: 'root', at: [-6, -58] },
  rump: { parent: 'body', at: [-34, -58] },
  chest: { parent: 'body', at: [20, -60] },
  neck: { parent: 'chest', at: [30, -70] },
  head: { parent: 'neck', at: [46, -86] },
  jaw: { parent: 'head', at: [56, -76] },
  foreF1: { parent: 'chest', at: [20, -54] },
  foreF2: { parent: 'foreF1', at: [15, -30] },
  pawF: { parent: 'foreF2', at: [20, -7], tip: [32, -3] },
  foreB1: { parent: 'chest', at: [33, -54] },
  foreB2: { parent: 'foreB1', at: [29, -30] },
  pawB: { parent: 'foreB2', at: [34, -7], tip: [46, -3] },
  hindF1: { parent: 'rump', at: [-36, -54] },
  hindF2: { parent: 'hindF1', at: [-29, -30] },
  heelF: { parent: 'hindF2', at: [-38, -7], tip: [-26, -3] },
  hindB1: { parent: 'rump', at: [-23, -54] },
  hindB2: { parent: 'hindB1', at: [-16, -30] },
  heelB: { parent: 'hindB2', at: [-24, -7], tip: [-12, -3] },
  tail1: { parent: 'rump', at: [-47, -66] },
  tail2: { parent: 'tail1', at: [-66, -74] },
  tail3: { parent: 'tail2', at: [-84, -82], tip: [-104, -92] },
  mane1: { parent: 'neck', at: [26, -88] },
  mane2: { parent: 'mane1', at: [14, -76], tip: [0, -62] },
  aura: { parent: 'root', at: [0, -52] },
  flight: { parent: 'root', at: [70, -60] },
};

const CHAINS: readonly Chain[] = [
  { bones: ['tail1', 'tail2', 'tail3'], pull: 0.2, swing: 0.82, limit: 50 },
  { bones: ['mane1', 'mane2'], pull: 0.3, swing: 0.74, limit: 22 },
];

function draw(beast: Beast): Record<string, string> {
  const fur = tone(beast.fur);
  const pale = tone(beast.pale);
  const mane = tone(beast.mane);
  const dark = tone(mix(beast.fur, '#2c1c4a', 0.3));
  const claw = tone('#efe6d2');
  const metal = beast.armour ? tone(beast.armour) : null;
  const parts: Record<string, string> = {};
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink();
    paint(ink);
    const big = beast.gentle && (name === 'head' || name === 'jaw');
    parts[name] = big ? `<g transform="translate(44 -82) scale(1.32) translate(-44 82)">${ink}</g>` : ink.toString();
  };
  const marks = (ink: Ink, ...lines: Points[]): string =>
    lines
      .map(
        (line) => ink.line(line, beast.light, 3.4, 0.35) + ink.line(line, mix(beast.light, '#ffffff', 0.5), 1.3, 0.95),
      )
      .join('');

  const fore = (ink: Ink, x: number, own: typeof fur): void => {
    ink.shape(outline(move(x, '-10 -64, 8 -64, 8 -44, 3.4 -28, 5.4 -12, -4.6 -12, -10 -28 .3, -11 -46')), own, {
      shade: 5,
    });
    ink.shape(outline(move(x, '-5.6 -13, 5 -13.4, 13 -7, 13.6 -1 .4, 4 .4, -6 0 .5')), pale, { shade: 2.6 });
    for (const toe of [4, 8.4, 12.4])
      ink.shape(lock(x + toe - 1.4, -3, x + toe + 2.4, 0.8, 3), claw, { shade: 0.8, width: 0.8, rim: 0 });
  };
  const hind = (ink: Ink, x: number, own: typeof fur): void => {
    ink.shape(outline(move(x, '-14 -68, 10 -68, 15 -46, 9 -28, 3 -12, -7 -12, -4 -27, -15 -46')), own, { shade: 6 });
    ink.shape(outline(move(x, '-8 -13, 3 -13.4, 11 -7, 11.6 -1 .4, 2 .4, -8 0 .5')), pale, { shade: 2.6 });
    for (const toe of [2, 6.4, 10.4])
      ink.shape(lock(x + toe - 1.4, -3, x + toe + 2.4, 0.8, 3), claw, { shade: 0.8, width: 0.8, rim: 0 });
  };
  part('foreF', (ink) => fore(ink, 20, fur));
  part('foreB', (ink) => fore(ink, 34, dark));
  part('hindF', (ink) => hind(ink, -35, fur));
  part('hindB', (ink) => hind(ink, -21, dark));

  part('body', (ink) => {
    const d = outline(
      '-52 -66, -34 -82, -6 -79, 20 -87, 42 -78, 45 -56, 28 -41 .2, 16 -44, 6 -38 .4, -6 -43, -18 -38 .4, -30 -42, -50 -48',
    );
    ink.shape(d, fur, {
      shade: 8,
      inside:
        ink.patch(outline('48 -62, 28 -50, 0 -48, -30 -50, -40 -36, 40 -30'), pale.base, 0.85) +
        ink.patch(outline('-60 -70, -34 -76, -6 -73, 22 -81, 44 -90, 0 -96, -60 -90'), dark.base, 0.55) +
        (beast.kind === 'wolf' ? marks(ink, '-30 -74, -22 -66, -28 -58', '-14 -74, -8 -64, -14 -56') : ''),
    });
    if (metal) {
      ink.shape(outline('2 -90 .4, 24 -93, 40 -84 .4, 38 -66, 22 -60, 4 -68'), metal, {
        shade: 5,
        inside: `<path d="${outline(
          '0 -72, 22 -65, 42 -71',
          false,
        )}" fill="none" stroke="#e0b050" stroke-width="2.4"/>`,
      });
      ink.shape(oval(21, -77, 5), tone(beast.light), { shade: 1.6 });
    }
  });

  part('tail', (ink) => {
    const shapes =
      beast.kind === 'lion'
        ? [
            outline('-44 -70 .3, -66 -78, -88 -88, -87 -82, -66 -70, -45 -62 .3'),
            lock(-82, -84, -112, -99, 22, 2),
            lock(-82, -86, -106, -78, 16, 1),
          ]
        : [outline('-42 -72 .2, -62 -86, -86 -97, -112 -104 1, -101 -88, -112 -84 .8, -92 -74, -68 -62, -46 -58 .2')];
    ink.mass(shapes, beast.kind === 'lion' ? mane : fur, {
      shade: 6,
      inside:
        beast.kind === 'lion'
          ? ''
          : ink.patch(
              outline('-90 -110, -87 -94 .6, -93 -88 .6, -86 -82 .6, -92 -66, -124 -70, -124 -112'),
              pale.base,
              0.95,
            ),
    });
  });

  part('mane', (ink) => {
    const long = beast.kind === 'lion' ? 1.35 : 1;
    const tips: [number, number, number, number, number][] = [
      [34, -92, 2, -104, 18],
      [28, -84, -6, -88, 19],
      [27, -74, -6, -70, 19],
      [30, -66, 6, -50, 18],
      [38, -62, 24, -38, 17],
      [46, -62, 44, -36, 15],
    ];
    ink.mass(
      tips.map(([x, y, tipX, tipY, w]) => lock(x, y, x + (tipX - x) * long, y + (tipY - y) * long, w * long, 2)),
      mane,
      { shade: 4 },
    );
  });

  part('head', (ink) => {
    ink.shape(outline('55 -104, 62 -126 .9, 70 -101'), dark, { shade: 2.4 });
    const fox = beast.kind === 'fox';
    const d = outline([
      [32, -90],
      [40, -106],
      [56, -110],
      [70, -102],
      [80, -92],
      [fox ? 99 : 95, -86],
      [fox ? 101 : 98, -79],
      [88, -75, 0.3],
      [70, -74],
      [60, -66, 0.4],
      [50, -72],
      [40, -64, 0.5],
      [36, -74],
    ]);
    ink.shape(d, fur, {
      shade: 6,
      inside:
        ink.patch(outline('66 -82, 82 -86, 104 -88, 104 -70, 60 -60, 36 -58, 42 -76, 56 -78'), pale.base, 0.95) +
        ink.patch(outline('50 -114, 60 -104, 78 -96, 70 -92, 54 -98, 40 -104'), dark.base, 0.6) +
        (beast.kind === 'lion' ? '' : marks(ink, '46 -101, 52 -95, 50 -88')),
    });
    ink.shape(outline('90 -87.4, 99 -87, 99 -81.6, 93 -81'), tone('#3a2a3c'), { shade: 1, width: 0.9 });
    if (beast.gentle) friendlyEye(ink, beast.eyes, dark.line);
    else {
      // The eye burns under a heavy brow.
      ink.raw(ink.haze(69, -91, 12, 9, beast.eyes, 0.55));
      ink.shape(outline('61 -94 .7, 68 -95.4, 75.4 -89.4 .8, 68 -87'), tone(beast.eyes, { light: '#ffffff' }), {
        shade: 1,
        width: 1.2,
      });
      ink.fill(oval(69.6, -91.2, 1.5, 3), '#1a0e24');
      ink.fill(outline('58 -96.6 .8, 68 -98.6, 78 -90.6 .8, 68 -94.4'), dark.line);
    }
    ink.shape(outline('40 -102, 33 -128 .9, 53 -112, 57 -104'), fur, {
      shade: 3,
      inside: ink.patch(outline('42 -103, 37 -121 .9, 50 -108'), mix(beast.pale, '#d07a8a', 0.4), 0.9),
    });
    if (beast.horns) {
      const horn = tone(beast.horns);
      ink.shape(outline('56 -106 .4, 60 -122, 50 -140 1, 72 -124, 66 -104 .4'), horn, { shade: 2.4 });
    }
    if (metal) ink.shape(outline('54 -110, 64 -108, 82 -94, 78 -90 .5, 64 -99, 52 -101'), metal, { shade: 2.4 });
    ink.stroke('94 -79, 84 -76.6, 72 -77.4', dark.line, 1.4);
    if (beast.gentle) return;
    ink.shape(lock(86, -77.4, 87.4, -70.4, 3.4), claw, { shade: 0.8, width: 0.8, rim: 0 });
    ink.shape(lock(78, -77, 78.6, -72, 2.8), claw, { shade: 0.8, width: 0.8, rim: 0 });
  });
  part('jaw', (ink) => {
    ink.shape(outline('54 -78, 74 -77, 92 -77 .4, 90 -71, 74 -66, 58 -67'), mix(beast.pale, '#7a3048', 0.25), {
      shade: 3,
    });
    ink.fill(outline('66 -77, 88 -76.6, 84 -73.6, 68 -73'), '#7a2038');
    if (!beast.gentle) ink.shape(lock(87, -74, 86, -80, 3), claw, { shade: 0.8, width: 0.8, rim: 0 });
  });
  const glow = new Ink();
  glow.raw(glow.haze(0, -52, 100, 84, beast.light, 0.7));
  for (let i = 0; i < 9; i++) {
    const [a, r] = [(i * 40 * Math.PI) / 180, i % 2 ? 88 : 72];
    glow.fill(
      lock(Math.cos(a) * 46, -52 + Math.sin(a) * 40, Math.cos(a) * r, -52 + Math.sin(a) * r * 0.86, 8),
      mix(beast.light, '#ffffff', 0.5),
      0.55,
    );
  }
  parts.aura = glow.toString();
  const rip = new Ink();
  for (const [x, long] of [
    [-14, 30],
    [0, 38],
    [14, 30],
  ] as const) {
    rip.fill(lock(70 + x + 12, -60 - long, 70 + x - 10, -60 + long, 8, 5), mix(beast.light, '#ffffff', 0.65), 0.95);
  }
  parts.rip = rip.toString();
  return parts;
}

function friendlyEye(ink: Ink, color: string, line: string): void {
  const white = oval(68, -91, 6.2, 7.4);
  const iris = ink.linear(
    0,
    -98,
    0,
    -84,
    [0, mix(color, '#140a24', 0.75)],
    [0.5, color],
    [1, mix(color, '#ffffff', 0.55)],
  );
  ink.raw(
    `<path d="${white}" fill="#fffaf6" stroke="${line}" stroke-width="1.2"/>`,
    `<path d="${oval(69, -90.8, 4.6, 6.2)}" fill="${iris}"/><path d="${oval(69.2, -91, 2, 3)}" fill="#160a20"/>`,
    `<path d="${oval(70.8, -93.8, 1.6, 1.9)}" fill="#fff"/><path d="${oval(67.4, -88, 0.9, 1)}" fill="#fff"/>`,
  );
  ink.fill(outline('60.6 -92 .8, 64 -98.6, 71 -99.6, 75.4 -94 .8, 70.6 -96.8, 64.6 -96'), line);
  ink.raw(ink.haze(76, -83, 5, 3, '#ff7a7a', 0.45));
}

function motions(): Record<string, Motion> {
  const feet = (x = 0): Record<string, Turn> => ({
    foreF: { x, y: 0 },
    foreB: { x, y: 0 },
    hindF: { x, y: 0 },
    hindB: { x, y: 0 },
  });
  const rest = (t: number): Pose => ({
    body: { y: 1 + wave(t) * 0.9, r: wave(t, 0.1) * 0.5 },
    chest: { r: wave(t) * 0.8, sy: 1 + wave(t) * 0.014 },
    neck: wave(t, -0.1) * 2,
    head: wave(t, -0.2) * 2.4,
    jaw: 1 + wave(t, -0.3) * 1.6,
    tail1: 4 + wave(t) * 9,
    ...feet(),
  });
  const walk = (t: number, stride: number, lift: number): Pose => ({
    body: { y: 1.4 + wave(t * 2) * 1.2, r: wave(t * 2, 0.2) * 0.8 },
    rump: wave(t, 0.1) * 2.6,
    chest: wave(t, 0.6) * 2.2,
    neck: wave(t * 2, 0.1) * 2.4,
    head: 2 - wave(t * 2, 0.2) * 2,
    tail1: wave(t) * 8,
    foreF: step(t, stride, lift),
    hindB: step(t + 0.08, stride, lift),
    foreB: step(t + 0.5, stride, lift),
    hindF: step(t + 0.58, stride, lift),
  });
  // A gallop gathers all four legs under the body and throws them apart again.
  const gallop = (t: number): Pose => ({
    body: { y: -5 - wave(t, 0.12) * 6, r: wave(t, -0.12) * 9 },
    rump: wave(t, 0.3) * 12,
    chest: -wave(t, 0.3) * 9,
    neck: wave(t, 0.1) * 8,
    head: -wave(t, 0.05) * 8,
    tail1: -10 + wave(t, 0.4) * 12,
    foreF: step(t + 0.02, 58, 18),
    foreB: step(t + 0.14, 58, 18),
    hindF: step(t + 0.56, 58, 18),
    hindB: step(t + 0.66, 58, 18),
  });
  const pounce = (f: number): Pose => {
    const x = track(f, [0, 0], [6, -13, 'out'], [11, 42, 'in'], [16, 40], [26, 0]);
    const y = track(f, [0, 1], [6, 12, 'out'], [9, -18], [12, 2, 'in'], [16, 3], [26, 1]);
    const air = track(f, [6, 0], [9, -16, 'out'], [12, 0, 'in']);
    return {
      body: { x, y, r: track(f, [0, 0], [6, 8], [9, -16], [12, 6], [26, 0]) },
      neck: track(f, [0, 0], [6, 12], [10, -14], [13, 10], [26, 0]),
      head: track(f, [0, 0], [6, -10], [10, -8], [12, 14, 'in'], [18, 6], [26, 0]),
      jaw: track(f, [0, 2], [5, 4], [9, 34, 'out'], [12, 4, 'in'], [26, 2]),
      tail1: track(f, [0, 4], [7, 30], [13, -30], [26, 4]),
      foreF: {
        x: track(f, [0, 0], [6, 0], [11, 52], [17, 46], [22, 0], [26, 0]),
        y: air * 1.3 + track(f, [17, 0], [20, -7], [22, 0]),
        r: air * 1.6,
      },
      foreB: {
        x: track(f, [0, 0], [6, 0], [11, 44], [18, 38], [23, 0], [26, 0]),
        y: air * 1.1 + track(f, [18, 0], [21, -7], [23, 0]),
        r: air * 1.6,
      },
      hindF: {
        x: track(f, [0, 0], [7, 0], [12, 30], [19, 30], [24, 0], [26, 0]),
        y: track(f, [7, 0], [10, -10], [12, 0], [19, 0], [22, -6], [24, 0]),
      },
      hindB: {
        x: track(f, [0, 0], [7, 0], [12, 34], [20, 34], [25, 0], [26, 0]),
        y: track(f, [7, 0], [10, -10], [12, 0], [20, 0], [22, -6], [25, 0]),
      },
    };
  };
  const howl = (f: number): Pose => ({
    body: {
      y: track(f, [0, 1], [9, 6], [15, 2], [40, 1]),
      r: track(f, [0, 0], [9, 5], [15, -8, 'out'], [30, -7], [40, 0]),
    },
    chest: track(f, [0, 0], [15, -6], [30, -6], [40, 0]),
    neck: track(f, [0, 0], [9, 18], [15, -34, 'over'], [30, -32], [40, 0]),
    head: track(f, [0, 0], [9, 12], [15, -30, 'over'], [30, -28 + wave(f / 6) * 2], [40, 0]),
    jaw: track(f, [0, 2], [13, 4], [17, 28, 'out'], [28, 24], [34, 2], [40, 2]),
    tail1: track(f, [0, 4], [14, -26], [30, -20], [40, 4]),
    aura: {
      sx: track(f, [0, 0.4], [16, 1.1, 'out'], [40, 1.3]),
      sy: track(f, [0, 0.4], [16, 1.1, 'out'], [40, 1.3]),
      r: f * 2,
    },
    ...feet(),
  });
  return {
    idle: { frames: 54, loop: true, fade: 0.14, pose: rest },
    walk: { frames: 28, loop: true, fade: 0.1, pose: (t) => walk(t, 26, 8) },
    walk2: { frames: 15, loop: true, fade: 0.1, pose: gallop },
    attack: {
      frames: 26,
      fade: 0.05,
      pose: (_, f) => pounce(f),
      shows: { rip: (_, f) => (f >= 11 && f <= 16 ? 0 : -1) },
      seen: { rip: (_, f) => track(f, [11, 1], [13, 1], [16, 0]) },
    },
    skill: {
      frames: 40,
      fade: 0.08,
      pose: (_, f) => howl(f),
      shows: { aura: () => 0 },
      seen: { aura: (_, f) => track(f, [0, 0], [15, 1], [28, 0.8], [38, 0], [40, 0]) },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      pose: (_, f) => ({
        ...rest(0),
        body: {
          x: track(f, [0, 0], [3, -12, 'out'], [14, 0]),
          y: track(f, [0, 1], [3, 6, 'out'], [14, 1]),
          r: track(f, [0, 0], [3, -7, 'out'], [14, 0]),
        },
        neck: track(f, [0, 0], [3, -22, 'out'], [14, 0]),
        head: track(f, [0, 0], [3, -16, 'out'], [14, 0]),
        jaw: track(f, [0, 2], [3, 22, 'out'], [14, 2]),
      }),
    },
    dead: {
      frames: 30,
      fade: 0.05,
      pose: (_, f) => {
        const fall = track(f, [0, 0], [5, -0.08, 'out'], [16, 1, 'in'], [19, 0.94, 'out'], [22, 1], [30, 1]);
        return {
          body: { y: fall * 33, r: track(f, [0, 0], [5, -12, 'out'], [16, 4], [30, 4]) },
          rump: fall * 6,
          neck: track(f, [0, 0], [5, -26, 'out'], [17, 34, 'in'], [20, 26], [24, 32], [30, 32]),
          head: track(f, [0, 0], [5, -14, 'out'], [17, 12], [30, 8]),
          jaw: track(f, [0, 2], [6, 26, 'out'], [20, 10], [30, 8]),
          tail1: track(f, [0, 4], [18, -34], [30, -30]),
          foreF: { x: fall * 30, y: 0, r: fall * -10 },
          foreB: { x: fall * 24, y: 0, r: fall * -10 },
          hindF: { x: fall * 20, y: 0, r: 0 },
          hindB: { x: fall * 14, y: 0, r: 0 },
        };
      },
    },
    win: {
      frames: 36,
      loop: false,
      fade: 0.1,
      pose: (t, f) => {
        const hop = -Math.abs(wave(t)) * 15 * (f < 36 ? 1 : 0);
        const leg = { x: 0, y: hop * 0.8, r: hop * -1.2 };
        return {
          ...rest(t * 2),
          body: { y: 1 + hop, r: wave(t * 2) * 3 },
          head: -10 * Math.sin(t * Math.PI),
          jaw: 14 * Math.sin(t * Math.PI),
          tail1: wave(t * 4) * 26,
          foreF: leg,
          foreB: leg,
          hindF: leg,
          hindB: leg,
        };
      },
    },
  };
}

/** A four-legged animal, ready to be built. */
export function beast(look: Beast): Actor {
  const art = draw(look);
  const scale = look.scale ?? 1;
  const one = (slot: string, ...bones: string[]) => ({ slot, bones, art: { [slot]: art[slot]! } });
  return {
    name: look.name,
    density: 2,
    scale,
    bones: BONES,
    chains: CHAINS,
    limbs: {
      foreF: { bones: ['foreF1', 'foreF2', 'pawF'], bend: -1 },
      foreB: { bones: ['foreB1', 'foreB2', 'pawB'], bend: -1 },
      hindF: { bones: ['hindF1', 'hindF2', 'heelF'], bend: 1 },
      hindB: { bones: ['hindB1', 'hindB2', 'heelB'], bend: 1 },
    },
    parts: [
      { ...one('aura', 'aura'), hidden: true, glow: true },
      one('tail', 'tail1', 'tail2', 'tail3'),
      one('hindB', 'hindB1', 'hindB2', 'heelB'),
      one('foreB', 'foreB1', 'foreB2', 'pawB'),
      one('body', 'rump', 'body', 'chest'),
      one('hindF', 'hindF1', 'hindF2', 'heelF'),
      one('foreF', 'foreF1', 'foreF2', 'pawF'),
      one('jaw', 'jaw'),
      one('mane', 'neck', 'mane1', 'mane2'),
      one('head', 'head'),
      { ...one('rip', 'flight'), hidden: true, glow: true },
    ],
    motions: motions(),
    also: { run: 'walk2', magic: 'skill', skill2: 'skill', skill3: 'skill', hit: 'stuck', stand: 'idle' },
  };
}

export const drawBeast = draw;
