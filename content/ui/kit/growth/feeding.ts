/** What the level and reset dialogs of characters and pets share. A package spreads `growthComponents` into its own. */
import { mark } from '#content/art/controls';
import { gilded, panelBody } from '#content/art/frames';
import { at, column, halo, rising, scaled, sigil } from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { type Art, type Drawing, draw, ellipse } from '#content/art/svg';
import { component, image, nest } from '@/engine/ui/author';
import type { Rect, TransitionStep } from '@/engine/ui/schema';
import { cellList, label, panel, picture, roundButton, slider } from '..';
import { barFills, barTrack, marks } from '../pictures';

const FILL = { relate: ['width', 'height'] } as const;
const UNTITLED = { extension: 'progress', progress: { value: 0, max: 100, title: 'none' } } as const;
const fill = (look: keyof typeof barFills, alpha = 1) =>
  image([2, 2, 196, 20], barFills[look], {}, { relate: ['height'], alpha });

const expBar = component([200, 24], { bar: fill('exp') }, UNTITLED);
const predictionBar = component(
  [200, 24],
  { track: image([0, 0, 200, 24], barTrack, {}, FILL), bar: fill('stamina', 0.55) },
  UNTITLED,
);
/** The level out of 50; `t0` pulses. */
const levelBar = component(
  [200, 24],
  { track: image([0, 0, 200, 24], barTrack, {}, FILL), bar: fill('mp') },
  {
    extension: 'progress',
    progress: { value: 0, max: 50, title: 'none' },
    transitions: {
      t0: { steps: [{ target: 'bar', at: 0, ms: 500, prop: 'alpha', from: 1, to: 0.55, repeat: 1, yoyo: true }] },
    },
  },
);
const selection = component([110, 110], { frame: image([-6, -6, 122, 122], marks.chosen) });

export const growthComponents = { expBar, predictionBar, levelBar, selection };

export const levelTrack = (rect: Rect) => nest(rect, 'levelBar', levelBar);

/** Up to four experience items over a slider, 540 × 210; see `FeedPicker`. */
export function feedChooser(x: number, y: number) {
  const placeholder = { alpha: 0.35, touchable: false, visible: false } as const;
  return {
    tray: panel([x, y, 540, 138], 'inset'),
    goodlist: cellList([x + 20, y + 14, 500, 110], 'itemNew', { layout: 'row', scroll: 'none', columnGap: 20 }),
    jingyan: nest([x + 20, y + 14, 110, 110], 'selection', selection, { touchable: false }),
    n48: roundButton(x, y + 150, 'minus', placeholder),
    btn_jian: roundButton(x, y + 150, 'minus'),
    n42: slider([x + 92, y + 150, 256, 60]),
    n49: roundButton(x + 380, y + 150, 'plus', placeholder),
    btn_add: roundButton(x + 380, y + 150, 'plus'),
    countPlate: panel([x + 454, y + 156, 86, 48], 'inset'),
    txt_count: label([x + 458, y + 156, 78, 48], '', 'gold', { size: 26, align: 'center', autoSize: 'shrink' }),
  };
}

/** The experience bar with its prediction, 540 × 72. The level's own text goes to its top left, 170 wide. */
export function expGauge(x: number, y: number) {
  const gain = { color: '#8dffa0', size: 24 } as const;
  return {
    n45: nest([x, y + 46, 540, 26], 'predictionBar', predictionBar),
    n5: nest([x, y + 46, 540, 26], 'expBar', expBar),
    n35: label([x + 120, y + 44, 300, 30], '', 'number', { size: 18, align: 'center' }),
    txt_add_level: label([x + 174, y, 70, 42], '', 'name', { ...gain, size: 30 }),
    txt_add_exp: label([x + 380, y + 6, 160, 36], '', 'name', { ...gain, align: 'right' }),
  };
}

/** A lit platform whose middle, where the feet go, lies at (x, y). */
export const platform = (d: Drawing, x: number, y: number, radius: number, tones: Ramp, height = 340): string =>
  at(
    x,
    y,
    column(d, tones, radius * 0.85, height, 0.35),
    ellipse(0, 12, radius + 10, radius * 0.3, { fill: '#0a0f24' }),
    ellipse(0, 0, radius + 10, radius * 0.3, { fill: d.linear('0 #1a2550, 1 #34468a') }),
    gilded(d, `M${-radius - 10} 0a${radius + 10} ${radius * 0.3} 0 1 0 0 -.1z`, 3),
    halo(d, tones, radius, radius * 0.28, 0.5),
    scaled(1, 0.28, sigil(d, tones, radius * 0.9, 15)),
    rising(0.3, tones, 16, radius, height, 5),
  );

/** The arrow from what is now to what will be. */
export const becomes = (x: number, y: number, size = 56) =>
  image([x, y, size, size], picture(mark('fast-forward-button', size, RAMPS.gold)));

/** The body of a reset dialog, 900 × 560: a whirl for the arrow at (450, 140), a tray for the refund from y 300 on. */
export const resetBoard = (): Art =>
  draw(916, 576, (d) => {
    d.add(
      panelBody(d, 'ink', [8, 8, 900, 560]),
      at(458, 140, halo(d, RAMPS.violet, 330, 110, 0.3)),
      at(458, 140, sigil(d, RAMPS.violet, 66, 0)),
      panelBody(d, 'inset', [48, 308, 820, 120]),
    );
  });

/** A text that shows, rises from y and goes. */
export const floatUp = (target: string, y: number): TransitionStep[] => [
  { target, at: 0, ms: 900, prop: 'y', from: y, to: y - 60, ease: 'quadOut' },
  { target, at: 0, prop: 'visible', to: true },
  { target, at: 900, prop: 'visible', to: false },
];
