/*
 * Declares the loading screen with its progress bar, the window shown during a wait and a short
 * message that fades by itself. `loding_ui` nests `loadBar`, which in turn nests `head`, and all
 * three are exported so that the package knows them by key. The percent and the hint are texts
 * beside the bar and not part of it, so whoever moves the bar has to update them too.
 */
import { circle, draw, rect } from '#content/art/svg';
import { button, label, picture, shade, spinner, styles } from '#content/ui/kit';
import { band, barFills, barTrack } from '#content/ui/kit/pictures';
import { component, image, loader, nest, rich, text } from '@/engine/ui/author';
import type { TransitionStep } from '@/engine/ui/schema';

/** What covers the screen while something loads, and the messages of the time before the game. */

/** The head of the bar: a star that runs in front of it. */
const star = picture(
  draw(72, 72, (d) =>
    d.add(
      circle(36, 36, 34, { fill: d.radial('0 #fff6d0 .9, .3 #ffcf6a .5, 1 #ff9d3a 0') }),
      rect(4, 35, 64, 2, 1, { fill: d.linear('0 #fff 0, .5 #fff, 1 #fff 0', 0) }),
      rect(35, 4, 2, 64, 1, { fill: d.linear('0 #fff 0, .5 #fff, 1 #fff 0') }),
      circle(36, 36, 4, { fill: '#fff' }),
    ),
  ),
);
/**
 * The star is three times the size of its box and starts at -24, so the centres coincide at (12,
 * 12) and the glow spills over evenly.
 */
const head = component([24, 24], { star: image([-24, -24, 72, 72], star, {}, { pivot: [0.5, 0.5] }) });

/**
 * The track stands out 2 on each side of the bar as a rim. `ani` is 24 wide and starts at -12,
 * which centres the star on the bar's left end, where a value of 0 belongs.
 */
const loadBar = component(
  [440, 24],
  {
    track: image([-2, 0, 444, 24], barTrack),
    bar: image([0, 2, 440, 20], barFills.exp),
    ani: nest([-12, 0, 24, 24], 'head', head),
  },
  { extension: 'progress', progress: { value: 0, max: 100, title: 'none' } },
);

const low = { relate: ['center', 'bottom'] } as const;
const shown = { ...styles.body, stroke: '#0b0d18', strokeWidth: 4, align: 'center' } as const;

/**
 * The message is fully visible from 150 to 1900 ms and gone at 2300. The steps end at alpha 0 but
 * remove nothing, and the transition is not marked autoPlay, so code has to play it for each
 * message.
 */
const comeAndGo: TransitionStep[] = [
  { target: '', at: 0, ms: 150, prop: 'alpha', from: 0, to: 1 },
  { target: '', at: 1900, ms: 400, prop: 'alpha', from: 1, to: 0 },
];

export const loading = {
  head,
  loadBar,
  /** Between login and game. */
  loding_ui: component([1280, 720], {
    zr_bj: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    foot: image(
      [0, 520, 1280, 200],
      picture(draw(8, 64, (d) => d.add(rect(0, 0, 8, 64, 0, { fill: d.linear('0 #04060f 0, 1 #04060f .85') })))),
      {},
      { relate: ['width', 'bottom'] },
    ),
    progress: nest([420, 640, 440, 24], 'loadBar', loadBar, low),
    n21: text([872, 632, 90, 40], '0%', { ...styles.gold, size: 24 }, low),
    n2: text([290, 588, 700, 40], '', { ...shown, size: 24, autoSize: 'shrink' }, low),
    n10: button([1110, 24, 146, 60], '重新加载', 'dark', { relate: ['right'] }),
  }),
  /** While a window waits for an answer. */
  loadingNew: component([1280, 720], {
    shade: shade(),
    ring: { ...spinner(592, 290), relate: ['center', 'middle'] },
    word: label([440, 396, 400, 40], '请稍候……', 'body', { align: 'center' }, { relate: ['center', 'middle'] }),
  }),
  ty_xinxi: component(
    [760, 56],
    {
      ground: image([0, 0, 760, 56], band, {}, { relate: ['width', 'height'] }),
      n1: rich([20, 4, 720, 48], '', { ...shown, size: 24, wrap: true, autoSize: 'height' }),
    },
    { transitions: { t0: { steps: comeAndGo } } },
  ),
};
