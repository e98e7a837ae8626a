/*
 * Declares the windows in which a player picks one of two figures, types a name and confirms it.
 * The small components come first and are then gathered in one package, where `nest` and `list`
 * refer to them by key, so a renamed key has to change in both places. Both plates are instances
 * of the same `choice`, and `shuru` is only a shade with `sure` on it. The loaders name no picture
 * here, so code has to fill them. `skins` pairs picture file names with art drawn by the `figures`
 * and `place` modules, in sizes that fit these windows.
 */
import { BLEED, dialog, ribbonShape } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { dice, draw, ellipse, rect } from '#content/art/svg';
import { component, definePackage, holder, image, input, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect, TransitionStep } from '@/engine/ui/schema';
import { button, label, panel, picture, screen, shade, styles } from '../kit';
import { nameFrame, PLATE, plate, seal, sexMark } from './chuangjiao/figures';
import { place } from './chuangjiao/place';

/** Where a new player makes the role. */

const [PW, PH] = PLATE;
const low: NodeOptions = { relate: ['center', 'bottom'] };
/**
 * `as const` keeps 'center' and 'shrink' as literal types; without it they would widen to string.
 */
const outlined = { ...styles.title, size: 24, align: 'center', autoSize: 'shrink' } as const;

/** One of the two figures. The sample's portraits are small for the place that code gives them. */
const figure = component([1280, 720], { role: holder([-832, -1110, 0, 0], { scale: 2.3 }) });

/** What a name may hold, above its field. */
const rule = component([420, 40], {
  plate: panel([0, 0, 420, 40], 'plain'),
  text: label([16, 4, 388, 32], '名字里不能有空格和标点', 'body', { size: 20, align: 'center', autoSize: 'shrink' }),
});

/**
 * A face is tied to one page of the `button` controller, so exactly one of the two shows in either
 * state. The loader reaches BLEED beyond the plate on each side because `plate` draws its picture
 * with that same margin; with the bare plate size the picture would be squeezed.
 */
const face = (page: 'up' | 'selected') =>
  loader([-BLEED, -BLEED, PW + 2 * BLEED, PH + 2 * BLEED], { fit: 'scaleFree' }, { pages: { button: [page] } });
/**
 * The page names under `controllers` have to equal those given to `face`, or a face would belong
 * to a page that does not exist.
 */
const choice = component(
  PLATE,
  { btn_0: face('up'), btn_1: face('selected') },
  {
    extension: 'button',
    button: { mode: 'radio', downScale: 0.96 },
    controllers: { button: ['up', 'selected'] },
  },
);

const petal = picture(
  draw(20, 14, (d) => d.add(ellipse(10, 7, 9, 5.5, { fill: d.linear('0 #fff0f6, 1 #ff9cc0', 20), opacity: 0.95 }))),
);
/**
 * The same names serve as child keys and as transition targets, so changing the length here adds
 * or removes a petal together with its motion.
 */
const PETALS = Array.from({ length: 16 }, (_, i) => `petal${i}`);
/** Petals that the morning wind carries across the terrace. */
const petals = component(
  [1280, 720],
  Object.fromEntries(
    PETALS.map((name, i) => [
      name,
      image([-60, 0, 20, 14], petal, {}, { pivot: [0.5, 0.5], scale: 0.7 + (i % 4) * 0.25 }),
    ]),
  ),
  {
    transitions: {
      drift: {
        autoPlay: true,
        times: 0,
        steps: PETALS.flatMap((target, i): TransitionStep[] => {
          // Each petal draws from its own seed, 2 to 17, so the petals do not share one path.
          const next = dice(i + 2);
          // The draws are taken in a fixed order: start, duration, height, then fall and turn. A
          // draw added in between shifts the later values of that petal. With draws from 0 to 1, a
          // petal starts within 7 seconds, flies for 6 to 11, and enters at a height between -60
          // and 360.
          const [at, ms, y] = [next() * 7000, 6000 + next() * 5000, next() * 420 - 60];
          return [
            { target, at, ms, prop: 'x', from: -60, to: 1360 },
            { target, at, ms, prop: 'y', from: y, to: y + 200 + next() * 260, ease: 'sineInOut' },
            { target, at, ms, prop: 'rotation', from: 0, to: 360 + next() * 720 },
          ];
        }),
      },
    },
  },
);

/**
 * The step of zero length hides the target as soon as the transition starts; without it the target
 * would stay visible until `at` and then blink out before fading in. With the stagger in `t0`,
 * `title` fades in from 500 to 800 ms and `btn_sure`, the fifth, from 980 to 1280.
 */
const appear = (target: string, at: number): TransitionStep[] => [
  { target, at: 0, ms: 0, prop: 'alpha', to: 0 },
  { target, at, ms: 300, prop: 'alpha', from: 0, to: 1 },
];
/**
 * Runs 120 ms longer than the fade in `appear`, so a plate that starts at 300 is fully opaque at
 * 600 and reaches full size at 720.
 */
const grow = (target: string, at: number): TransitionStep => ({
  target,
  at,
  ms: 420,
  prop: 'scale',
  from: [0.6, 0.6],
  to: [1, 1],
  ease: 'quadOut',
});

const [SW, SH] = [700, 430];
/**
 * `txt_name` starts empty and must be given the name before the window is shown. `t1` is not
 * marked autoPlay, unlike `t0`, so it has to be started by code. The seal shrinks from 2.2 to 1
 * around its central pivot, and at 420 ms, when it has landed, the buttons begin to fade in.
 */
const sure = component(
  [SW, SH],
  {
    board: panel([0, 0, SW, SH], 'paper'),
    bg_2: loader([-BLEED, -BLEED, SW + 2 * BLEED, SH + 2 * BLEED], { fit: 'scaleFree' }),
    n2: loader([SW / 2 - 210, -34, 420, 72], { fit: 'scale' }),
    title: label([SW / 2 - 150, -24, 300, 48], '确认名字', 'title', { align: 'center', autoSize: 'shrink' }),
    question: label([60, 66, SW - 120, 44], '从此刻起，世界将记住你的名字', 'paper', { size: 24, align: 'center' }),
    txt_name: label([60, 118, SW - 120, 84], '', 'paperTitle', { size: 50, align: 'center', autoSize: 'shrink' }),
    n18: holder([-160, -165, 0, 0], { touchable: false }),
    n15: image([SW / 2 - 55, 206, 110, 110], picture(seal), {}, { pivot: [0.5, 0.5], touchable: false }),
    btn_canel: button([80, 326, 240, 72], '再想想', 'blue'),
    btn_sure: button([380, 326, 240, 72], '确定'),
  },
  {
    transitions: {
      t1: {
        steps: [
          { target: 'n15', at: 0, ms: 300, prop: 'alpha', from: 0, to: 1 },
          { target: 'n15', at: 0, ms: 420, prop: 'scale', from: [2.2, 2.2], to: [1, 1], ease: 'quadIn' },
          { target: 'btn_canel', at: 420, ms: 300, prop: 'alpha', from: 0, to: 1 },
          { target: 'btn_sure', at: 420, ms: 300, prop: 'alpha', from: 0, to: 1 },
        ],
      },
    },
  },
);

/**
 * The plates keep the same margin of 76 on both sides: the right one starts at 1280 - 76 - 190 =
 * 1014 and ends at 1204.
 */
const [LEFT, RIGHT, TOP] = [76, 1280 - 76 - PW, 196];
const side = (edge: 'left' | 'right'): NodeOptions => ({ relate: [edge, 'middle'] });
/**
 * The strip overlaps the foot of a plate and stands 10 wider on each side: for LEFT it is [66,
 * 404, 210, 36], while the plate ends at 446.
 */
const named = (x: number): Rect => [x - 10, TOP + PH - 42, PW + 20, 36];

/**
 * `rolelist` is 3840 wide, which is room for three figures of 1280 in a row, and it neither
 * scrolls nor takes touches. The holders `n29` and `n28` start at the same corners as the plates
 * `n18` and `n19` and are untouchable, so what is put into them leaves the plates free to be
 * tapped.
 */
const chuangjiao = definePackage('chuangjiao', {
  rule,
  figure,
  choice,
  petals,
  sure,
  chuangjiao: component(
    [1280, 720],
    {
      bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      rolelist: list(
        [0, 0, 3840, 720],
        { item: 'figure', layout: 'row', scroll: 'none', selection: 'none' },
        {
          relate: ['center', 'bottom'],
          touchable: false,
        },
      ),
      petals: nest([0, 0, 1280, 720], 'petals', petals, { relate: ['center', 'middle'], touchable: false }),
      foot: image(
        [0, 500, 1280, 220],
        picture(draw(8, 64, (d) => d.add(rect(0, 0, 8, 64, 0, { fill: d.linear('0 #140c30 0, 1 #140c30 .8') })))),
        {},
        { relate: ['width', 'bottom'], touchable: false },
      ),
      title: label(
        [390, 14, 500, 56],
        '选择你的主角',
        'headline',
        { align: 'center', autoSize: 'shrink' },
        { relate: ['center'] },
      ),
      n29: holder([LEFT, TOP, 0, 0], { ...side('left'), touchable: false }),
      n28: holder([RIGHT, TOP, 0, 0], { ...side('right'), touchable: false }),
      n18: nest([LEFT, TOP, PW, PH], 'choice', choice, side('left')),
      n19: nest([RIGHT, TOP, PW, PH], 'choice', choice, side('right')),
      man: label(named(LEFT), '男主角', 'title', outlined, { ...side('left'), touchable: false }),
      woman: label(named(RIGHT), '女主角', 'title', outlined, { ...side('right'), touchable: false }),
      img_sr: loader([402, 540, 476, 100], { fit: 'scaleFree' }, low),
      xb: loader([426, 560, 60, 60], { fit: 'scale' }, low),
      xb0: loader([426, 560, 60, 60], { fit: 'scale' }, low),
      txt_input: input(
        [500, 556, 340, 68],
        { maxLength: 12 },
        { ...styles.gold, size: 28, align: 'center', autoSize: 'shrink' },
        low,
      ),
      rule: nest([430, 496, 420, 40], 'rule', rule, { ...low, touchable: false }),
      btn_sure: button([520, 640, 240, 72], '确定', 'gold', low),
    },
    {
      opaque: true,
      transitions: {
        t0: {
          autoPlay: true,
          steps: [
            ...['title', 'img_sr', 'txt_input', 'rule', 'btn_sure'].flatMap((target, i) =>
              appear(target, 500 + i * 120),
            ),
            ...['n18', 'n19', 'man', 'woman'].flatMap((target) => appear(target, 300)),
            grow('n18', 300),
            grow('n19', 300),
          ],
        },
      },
    },
  ),
  shuru: screen({ shade: shade(), com_sure: nest([(1280 - SW) / 2, (720 - SH) / 2, SW, SH], 'sure', sure) }),
});
export default chuangjiao;

/** 80002 is the man, 80001 the woman. */
export const skins = {
  'bg.png': place,
  'img_sr.png': nameFrame,
  'btn_y0.png': plate('80002_1', RAMPS.sapphire, false),
  'btn_y1.png': plate('80002_1', RAMPS.sapphire, true),
  'btn_x0.png': plate('80001_1', RAMPS.rose, false),
  'btn_x1.png': plate('80001_1', RAMPS.rose, true),
  'xb_1.png': sexMark(true),
  'xb_2.png': sexMark(false),
  'bg_2.png': dialog(SW, SH),
  'img_ziti.png': draw(420, 72, (d) => d.add(ribbonShape(d, 0, 4, 420))),
};

/**
 * Exists for the type checker only and leaves nothing at run time. The key should stay equal to
 * the name given to `definePackage`.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    chuangjiao: typeof chuangjiao;
  }
}
