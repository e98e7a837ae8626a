import { mark } from '#content/art/controls';
import { box, gem, gilded, panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { at, halo, scatter, sigil, star } from '#content/art/light';
import { GOLD, INK, RAMPS, type Ramp } from '#content/art/palette';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { glowing } from '#content/art/signIcon';
import { type Art, circle, type Drawing, draw, g, n, path, rect } from '#content/art/svg';

/** Material and sign of the elements 1 to 8. */
const ELEMENTS: readonly (readonly [Material, string])[] = [
  ['ruby', 'flame'],
  ['sapphire', 'water-drop'],
  ['amber', 'focused-lightning'],
  ['aqua', 'whirlwind'],
  ['bronze', 'stone-pile'],
  ['jade', 'three-leaves'],
  ['gold', 'sun'],
  ['violet', 'moon'],
];
export const toneOf = (element: number): Ramp => RAMPS[ELEMENTS[element - 1]![0]];

/** One picture for each element; `{}` in the pattern stands for its number. */
export const byElement = (pattern: string, art: (tones: Ramp, sign: string) => Art): Record<string, Art> =>
  Object.fromEntries(ELEMENTS.map(([tone, sign], i) => [pattern.replace('{}', String(i + 1)), art(RAMPS[tone], sign)]));

const ring = (c: number, r: number) => `M${n(c - r)} ${n(c)}a${n(r)} ${n(r)} 0 1 0 0 -.1z`;

/** A gilded disc with a glowing sign. */
export const medal = (tones: Ramp, sign: string, size = 96): Art =>
  draw(size, size, (d) => {
    const c = size / 2;
    d.add(
      circle(c, c, c - 5, { fill: d.radial(`0 ${tones[2]}, .75 ${tones[3]}, 1 ${INK.night}`, 0.5, 0.4, 0.6) }),
      glowing(d, sign, tones, size * 0.22, size * 0.22, size * 0.56),
      gilded(d, ring(c, c - 5), size / 26),
    );
  });

/** A landscape under a veil, dark enough to read on. */
export const veiled = (scene: SceneOptions, veil: number): Art =>
  draw(1280, 720, (d) => {
    paintScene(d, { trees: false, vignette: 0.6, ...scene });
    d.add(
      rect(0, 0, 1280, 720, 0, {
        fill: d.linear(`0 #0b1230 ${veil}, .5 #0a1028 ${veil - 0.1}, 1 #060a1a ${veil + 0.2}`),
      }),
    );
  });

/** What stands behind a portrait: a light, and a magic circle. */
export const aura = (): Art => draw(640, 640, (d) => d.add(at(320, 320, halo(d, RAMPS.sapphire, 320, 320, 0.45))));
export const magicCircle = (tones: Ramp = RAMPS.gold, opacity = 0.3): Art =>
  draw(560, 560, (d) => d.add(g({ opacity }, at(280, 280, sigil(d, tones, 262, 0)))));

/** The banner behind a character's name, 360 × 120, with its stars below. */
export const namePlate = (tones: Ramp, stars: number): Art =>
  draw(360, 120, (d) => {
    const line = d.linear(`0 ${GOLD.bright}, .7 ${GOLD.middle}, 1 ${GOLD.middle} 0`, 0);
    d.add(
      rect(0, 6, 360, 70, 0, { fill: d.linear(`0 ${tones[2]} .9, .5 ${tones[3]} .85, 1 ${tones[3]} 0`, 0) }),
      rect(0, 5, 360, 2.5, 0, { fill: line }),
      rect(0, 75, 360, 2.5, 0, { fill: line }),
      ...Array.from({ length: stars }, (_, i) =>
        paintedShape(d, 'round-star', { main: RAMPS.gold }, 16 + 36 * i, 83, 32),
      ),
    );
  });

/** A title tab, 160 × 66, whose caption goes below the sign. */
export const tabPicture = (sign: string, selected: boolean): Art =>
  draw(160, 66, (d) => {
    const shape = 'M2 2H142L157 33L142 64H2z';
    d.add(
      path(shape, {
        fill: d.linear(selected ? '0 #ffdf8e, .45 #e59a35, 1 #8f4412' : '0 #3b4c86, .5 #243159, 1 #151e3e'),
      }),
      selected ? gilded(d, shape, 3) : path(shape, { fill: 'none', stroke: '#6a7db8', 'stroke-width': 1.5 }),
      paintedShape(d, sign, { main: selected ? RAMPS.paper : RAMPS.frost }, 60, 4, 36),
    );
  });

/** The body of a page's panel, with a light at its head. */
export const plaque = (width: number, height: number, tones: Ramp = RAMPS.sapphire): Art =>
  draw(width + 16, height + 16, (d) => {
    d.add(panelBody(d, 'ink', [8, 8, width, height]), at(8 + width / 2, 84, halo(d, tones, width * 0.45, 70, 0.25)));
  });

/** The gilded rim of a square icon. */
export const iconRim = (size: number): Art =>
  draw(size + 12, size + 12, (d) =>
    d.add(gilded(d, box(6, 6, size, size, size / 9), size / 24), gem(d, 6 + size / 2, 6, size / 18)),
  );

/** The chain between two oaths, 270 × 20. */
export const oathLink = (): Art =>
  draw(270, 20, (d) => {
    d.add(rect(0, 5, 270, 10, 5, { fill: RAMPS.rose[1], opacity: 0.6, filter: d.blur(3) }));
    for (let x = 0; x < 260; x += 18) d.add(gilded(d, box(x + 2, 6, 20, 8, 4), 2));
  });

export const OATH_SIGNS = ['shaking-hands', 'boot-prints', 'heart-shield', 'crossed-swords', 'linked-rings'] as const;

/** The starry circle on which the oaths lie. */
export const oathSky = (): Art =>
  draw(600, 600, (d) => {
    d.add(
      at(300, 300, halo(d, RAMPS.violet, 300, 300, 0.4), g({ opacity: 0.35 }, sigil(d, RAMPS.rose, 232, 30))),
      scatter(46, 9, (next) =>
        star(20 + 560 * next(), 20 + 560 * next(), 2 + 5 * next(), '#ffe8fa', 0.3 + 0.5 * next()),
      ),
    );
  });

const wreath = (d: Drawing): string =>
  at(130, 45, halo(d, RAMPS.gold, 130, 40, 0.4)) +
  [0, 204].map((x) => paintedShape(d, 'laurels', { main: RAMPS.gold }, x, 17, 56)).join('');

/** Laurels for what has reached its end, 260 × 90; a text goes between them. */
export const laurels = (): Art => draw(260, 90, (d) => d.add(wreath(d)));

/** The crest over a result, 420 × 170; its title goes on the band at y 108. */
export const crest = (sign: string, tones: Ramp): Art =>
  draw(420, 170, (d) => {
    const wing = paintedShape(d, 'feathered-wing', { main: RAMPS.gold }, 236, 14, 112);
    const band = 'M50 108H370L396 135L370 162H50L24 135z';
    d.add(
      at(210, 80, halo(d, tones, 200, 80, 0.7)),
      wing,
      g({ transform: 'translate(420 0) scale(-1 1)' }, wing),
      circle(210, 62, 52, { fill: d.radial(`0 ${tones[2]}, 1 ${tones[3]}`) }),
      gilded(d, 'M158 62a52 52 0 1 0 0 -.1z', 4),
      glowing(d, sign, tones, 176, 26, 68),
      path(band, { fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`) }),
      gilded(d, band, 3),
    );
  });

/** Bars as of a recorded voice, 400 × 60. */
export const soundWave = (): Art =>
  draw(400, 60, (d) =>
    d.add(
      scatter(40, 3, (next, i) => {
        const height = 6 + 50 * next() * Math.sin((Math.PI * (i + 0.5)) / 40);
        return rect(2 + 10 * i, 30 - height / 2, 5, height, 2.5, { fill: GOLD.middle, opacity: 0.7 });
      }),
    ),
  );

export const sign = (shape: string, size: number, tone: Material, trim?: Material): Art =>
  mark(shape, size, RAMPS[tone], trim && RAMPS[trim]);

/** "MAX" in gold, 260 × 90, plain or between laurels. */
export const maxMark = (wreathed = false): Art =>
  draw(260, 90, (d) => {
    const letters = 'M0 40V0L19 26L38 0V40M50 40L67 0L84 40M56 27H78M94 0L124 40M124 0L94 40';
    const transform = wreathed ? 'translate(68 25)' : 'translate(18 10) scale(1.75)';
    d.add(wreathed ? wreath(d) : '', g({ transform }, gilded(d, letters, 8)));
  });
