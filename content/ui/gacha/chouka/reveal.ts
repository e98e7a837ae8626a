/*
 * Builds the full-screen reveals from three shared pieces: a sky at the back, the captions over
 * it, and a set of named transitions. The character and pet versions add their own figure holder
 * and name text between or after these, and pass the key of that text to the transitions so that
 * it fades in with the rest. The transitions address parts by key, so captions, sky and steps have
 * to change together.
 */
import { starRow } from '#content/art/cards';
import { band } from '#content/art/controls';
import { draw, g } from '#content/art/svg';
import { label, picture, richLabel, screen } from '#content/ui/kit';
import { area, CENTERED, PARAGRAPH, STILL, slot, wallpaper } from '#content/ui/roles/juese/parts';
import { component, graph, image, list, loader } from '@/engine/ui/author';
import type { NodeDef, NodeOptions, TransitionStep } from '@/engine/ui/schema';

/** The reveals of characters and pets. The battle pass's package holds the character reveal too. */

const PIVOT = { pivot: [0.5, 0.5], ...STILL } as const;
const FULL = [0, 0, 1280, 720] as const;
/**
 * In order from left to right, because stamps takes the first few of them and delays each by its
 * index.
 */
const STARS = ['n49', 'n50', 'n51', 'n52', 'n53'] as const;
const FRAMES = ['n54', 'n56', 'n57', 'n58', 'n59'] as const;
const [LIT, UNLIT] = [true, false].map((isLit) =>
  picture(draw(64, 64, (d) => d.add(isLit ? starRow(32, 34, 1, 60) : g({ opacity: 0.15 }, starRow(32, 34, 1, 60))))),
) as [string, string];

/**
 * Lit and unlit stars get the same places, x 72, 128, 184, 240 and 296. Captions adds the lit ones
 * second, so that they cover the dark ones.
 */
const starPlaces = <K extends string>(names: readonly K[], art: string) =>
  Object.fromEntries(names.map((name, i) => [name, image([72 + 56 * i, 392, 56, 56], art, {}, PIVOT)])) as Record<
    K,
    NodeDef<'image'>
  >;

const fade = (target: string, at = 0, ms = 300): TransitionStep => ({ target, at, ms, prop: 'alpha', from: 0, to: 1 });
/**
 * The final x has to equal the part's place in the layout; both callers pass 30, the x of n63 and
 * n64.
 */
const slide = (target: string, to: number, at = 0): TransitionStep[] => [
  fade(target, at),
  { target, at, ms: 420, prop: 'x', from: to - 90, to, ease: 'quadOut' },
];
/**
 * The part shrinks from three times its size, so it needs a central pivot to land on its spot; the
 * stars and the new sign have one through PIVOT.
 */
const stamp = (target: string, at: number): TransitionStep[] => [
  fade(target, at, 100),
  { target, at, ms: 220, prop: 'scale', from: [3, 3], to: [1, 1], ease: 'backOut' },
];
const turn = (target: string, to: number): TransitionStep => ({
  target,
  at: 0,
  ms: 90_000,
  prop: 'rotation',
  from: 0,
  to,
});
/**
 * One star lands every 110 ms and the new sign follows the last. With five stars they start at 0
 * to 440 and the sign at 550; with four the sign starts at 440 and n53 gets no step.
 */
const stamps = (count: number) => ({
  steps: [
    ...STARS.slice(0, count).flatMap((one, i) => stamp(one, 110 * i)),
    fade('goods', 200),
    ...stamp('new', 110 * count),
  ],
});

const transitions = (...name: string[]) => ({
  transitions: {
    t1: {
      steps: [
        ...['plate', 'name', 'shuxing', ...name].map((one) => fade(one, 200)),
        ...FRAMES.map((one) => fade(one, 500)),
      ],
    },
    t3: { steps: [...slide('n64', 30, 200), ...slide('n63', 30, 320), fade('n17', 500), fade('n18', 500)] },
    t5: { steps: [fade('n25', 500), fade('n65', 1500)] },
    4: stamps(4),
    5: stamps(5),
    drift: { autoPlay: true, times: 0, steps: [turn('shape2', 360), turn('shape3', -360)] },
  },
});

const sky = {
  night: graph(FULL, { shape: 'rect', color: '#070b18' }, { relate: ['width', 'height'] }),
  bg: wallpaper(),
  shape2: slot([190, -100, 900, 900], PIVOT),
  shape3: slot([40, -250, 1200, 1200], PIVOT),
};

/**
 * The voice options reach n17, n18 and n16 alone, which is how the pet reveal hides all spoken
 * lines at once. The rules n64 and n63 are centred on the edges of the plate, y 290 and 386.
 */
const captions = (voice: NodeOptions) => ({
  n61: area(FULL),
  bg1: slot([0, 0, 1280, 110], { ...STILL, relate: ['width', 'top'] }),
  bg2: slot([0, 560, 1280, 160], { ...STILL, relate: ['width', 'bottom'] }),
  plate: image([-60, 290, 600, 96], picture(band(600, 96, '#070b18', 0.85)), {}, STILL),
  name: slot([30, 290, 440, 96], STILL),
  n64: slot([30, 282, 440, 16], STILL),
  n63: slot([30, 378, 440, 16], STILL),
  shuxing: slot([56, 296, 84, 84], STILL),
  new: loader([64, 222, 150, 60], {}, { ...PIVOT, visible: false }),
  ...starPlaces(FRAMES, UNLIT),
  ...starPlaces(STARS, LIT),
  // The large stars beside the name tell the same.
  n25: list(
    [490, 8, 300, 30],
    { item: 'revealStar', layout: 'row', scroll: 'none', align: 'center', columnGap: 8 },
    { ...STILL, visible: false },
  ),
  n17: label([76, 458, 48, 34], 'CV:', 'gold', {}, voice),
  n18: label([128, 458, 300, 34], '', 'name', {}, voice),
  n16: richLabel([240, 612, 800, 60], '', 'name', { ...PARAGRAPH, size: 24, align: 'center', valign: 'middle' }, voice),
  n65: label([440, 678, 400, 30], '[点击任意区域关闭]', 'hint', CENTERED),
  goods: list([930, 250, 330, 290], { item: 'bonus', layout: 'column', scroll: 'none', lineGap: 8 }, STILL),
});

const nameText = label([150, 298, 300, 80], '', 'headline', {
  size: 52,
  stroke: '#0b0d18',
  autoSize: 'shrink',
  wrap: false,
});
/** Pets are drawn at their size in a fight, with their heads at y 432; their holder magnifies them. */
const PET_ZOOM = 1.8;
/**
 * The offsets keep the head in view when scaled from the top left corner. The holder sits at
 * (-512, -577.6), so its inner point (640, 432) lands at x -512 + 1152 = 640 and y -577.6 + 777.6
 * = 200.
 */
const petHolder = area([640 - 640 * PET_ZOOM, 200 - 432 * PET_ZOOM, 1280, 720], { ...STILL, scale: PET_ZOOM });

/**
 * The lists in captions name revealStar and bonus as their items, so these keys cannot change
 * without them.
 */
export const characterReveal = {
  revealStar: component([22, 22], { star: image([0, 0, 22, 22], LIT) }),
  bonus: component([330, 88], {
    bg: slot([0, 0, 330, 88]),
    icon: loader([12, 8, 72, 72]),
    caption: label([94, 8, 220, 30], '[额外赠送]', 'gold', { size: 18 }),
    title: label([94, 38, 226, 44], '', 'name', { size: 20, autoSize: 'shrink' }),
  }),
  first: screen(
    // The figure's feet end above its line.
    { ...sky, n68: area(FULL), n38: area([0, -34, 1280, 720]), ...captions({}), n69: nameText },
    { opaque: true, ...transitions('n69') },
  ),
};

export const petReveal = {
  first_Pet: screen(
    { ...sky, n62: area(FULL), n38: petHolder, ...captions({ visible: false }), n68: nameText },
    { opaque: true, ...transitions('n68') },
  ),
  /** What both reveals have in common, for the code that they share. */
  revealStage: screen({ ...sky, n38: area(FULL), ...captions({}) }, transitions()),
};
