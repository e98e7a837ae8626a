/*
 * Builds what lies over the map in a player's first moments: a joystick lesson in which a hand
 * pulls away from the middle of a compass, and an awakening in which two eyelids blink and open.
 * Both are timed transitions whose steps are computed from small tables, `PULLS` and `BLINKS`, so
 * the timing is changed there. The page guide's components join the same package, and the pictures
 * of the page and bag guides join its skins.
 */
import { RAMPS } from '#content/art/palette';
import { outline } from '#content/art/shapes';
import { circle, draw, g, path } from '#content/art/svg';
import { component, definePackage, graph, group, image, loader } from '@/engine/ui/author';
import type { TransitionStep } from '@/engine/ui/schema';
import { label, panel, picture } from '../kit';
import { bagGuideSkins } from './xinshou/bagGuide';
import { pageGuideComponents, pageGuideSkins } from './xinshou/pageGuide';

const NIGHT = '#05060c';

/**
 * The outline is painted before the fill, so its inner half is hidden. Its width of 26 is scaled
 * too: 26 * 94 / 512 is about 4.8 px, of which some 2.4 show. The 94 px hand with 8 px on both
 * sides fills the 110.
 */
const hand = draw(110, 110, (d) =>
  d.add(
    path(outline('pointing'), {
      transform: `translate(8 8) scale(${94 / 512})`,
      fill: d.linear(`0 #ffffff, 1 ${RAMPS.gold[0]}`),
      stroke: '#2b1405',
      'stroke-width': 26,
      'paint-order': 'stroke',
    }),
  ),
);

const ARROW = 'M150 4l22 26h-44z';
/**
 * The same circle is drawn twice, blurred and wide for the glow, then thin and sharp. One arrow
 * above the ring is turned about the centre (150, 150) to give all four.
 */
const compass = draw(300, 300, (d) =>
  d.add(
    circle(150, 150, 112, { fill: 'none', stroke: RAMPS.gold[1], 'stroke-width': 10, filter: d.blur(6) }),
    circle(150, 150, 112, { fill: 'none', stroke: '#fff3c8', 'stroke-width': 3 }),
    ...[0, 90, 180, 270].map((turn) =>
      path(ARROW, { transform: `rotate(${turn} 150 150)`, fill: '#ffe9a0', stroke: '#2b1405', 'stroke-width': 3 }),
    ),
  ),
);

const atJoystick = { relate: ['bottom'] } as const;
/**
 * Must equal the position of `hand` in `xinshou_1`, since every pull starts here; otherwise the
 * hand would jump at the first one.
 */
const CENTRE = [150, 560];
const PULLS = [
  [240, 560],
  [210, 490],
  [220, 620],
];
/**
 * A pull moves for 800 ms and then rests for 600 before the next begins.
 */
const PULL_TIME = 1400;
/**
 * Three pulls make 4200 ms. They start at 300, 1700 and 3100, and the fade-out starts at 4500, so
 * the last pull has its rest as well.
 */
const SHOWN = PULLS.length * PULL_TIME;
const demonstration: TransitionStep[] = [
  { target: '', at: 0, ms: 300, prop: 'alpha', from: 0, to: 1 },
  ...PULLS.map(
    (to, i): TransitionStep => ({ target: 'hand', at: 300 + i * PULL_TIME, ms: 800, prop: 'xy', from: CENTRE, to }),
  ),
  { target: '', at: 300 + SHOWN, ms: 400, prop: 'alpha', from: 1, to: 0 },
];

/** The upper lid: darkness with a soft, arched edge. */
const lid = (flipped: boolean) =>
  draw(320, 140, (d) =>
    d.add(
      g(
        { fill: NIGHT, transform: flipped ? 'translate(0 140) scale(1 -1)' : undefined },
        path('M-40 -40H360V150Q160 10 -40 150z', { filter: d.blur(7) }),
        // The blur also thins the picture's own borders.
        path('M-40 -40H360V136Q160 -4 -40 136z'),
      ),
    ),
  );

/** Two blinks, then wide open: when each move starts, how long it takes, and how far apart the lids are after it. */
const BLINKS = [
  [0, 700, 130],
  [800, 250, 20],
  [1150, 500, 220],
  [1700, 200, 110],
  [1950, 700, 660],
] as const;
/**
 * Equal to the last distance in `BLINKS`, so the final move takes each lid off the screen: the
 * upper from 0 to -660, the lower from 60 to 720.
 */
const LID_HEIGHT = 660;
/**
 * `way` is -1 for the lid that opens upwards and 1 for the other. Each move starts where the
 * previous row ended, so the rows must stay in order of time. For `h1` y goes 0 to -130, then -130
 * to -20; for `h2`, shut at 60, it goes 60 to 190, then 190 to 80.
 */
const blinking = (target: string, shut: number, way: number): TransitionStep[] =>
  BLINKS.map(([at, ms, gap], i) => ({
    ...{ target, at, ms, prop: 'y', ease: 'sineInOut' },
    ...{ from: shut + way * (BLINKS[i - 1]?.[2] ?? 0), to: shut + way * gap },
  }));
const WHOLE = { relate: ['width', 'height'] } as const;
const stretched = { fit: 'scaleFree' } as const;

/** What a new player sees over the map. */
const xinshou = definePackage('xinshou', {
  ...pageGuideComponents,
  xinshou_1: component(
    [1280, 720],
    {
      compass: image([20, 420, 300, 300], picture(compass), {}, atJoystick),
      hint: group(),
      hint_bg: panel([330, 470, 320, 64], 'tooltip', { ...atJoystick, group: 'hint' }),
      hint_text: label(
        [344, 470, 292, 64],
        '拖动摇杆即可移动',
        'gold',
        { size: 24, align: 'center', autoSize: 'shrink' },
        { ...atJoystick, group: 'hint' },
      ),
      hand: image([150, 560, 110, 110], picture(hand), {}, atJoystick),
    },
    { transitions: { t2: { steps: demonstration } } },
  ),
  xinshou_2: component(
    [1280, 720],
    {
      fog: graph([0, 0, 1280, 720], { shape: 'rect', color: '#c9d4e4' }, WHOLE),
      h1: loader([0, 0, 1280, LID_HEIGHT], stretched, { relate: ['width'] }),
      h2: loader([0, 720 - LID_HEIGHT, 1280, LID_HEIGHT], stretched, { relate: ['width', 'bottom'] }),
      n3: graph([0, 0, 1280, 720], { shape: 'rect', color: NIGHT }, WHOLE),
    },
    {
      opaque: true,
      transitions: {
        t0: {
          steps: [
            { target: 'fog', at: 0, ms: 2600, prop: 'alpha', from: 0.85, to: 0 },
            ...blinking('h1', 0, -1),
            ...blinking('h2', 720 - LID_HEIGHT, 1),
          ],
        },
      },
    },
  ),
});
export default xinshou;

/**
 * On equal keys the later entry wins, so the names in the three sets have to differ.
 */
export const skins = { ...pageGuideSkins, ...bagGuideSkins, 'h1.png': lid(false), 'h2.png': lid(true) };

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinshou: typeof xinshou;
  }
}
