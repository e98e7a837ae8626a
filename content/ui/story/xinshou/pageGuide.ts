/*
 * Lays out the guide that leads a player over a screen, with its darkened surroundings, rim,
 * finger and caption, as well as the story card and the dialogue with five speakers. Small
 * components are nested into larger ones, and all are handed on in `pageGuideComponents` for the
 * `xinshou` package to register. The finger runs by itself: the hand's lift and return take 400 ms
 * each, as long together as the ripple, so both end in step. `dimmer` is shared with the step
 * guide.
 */
import { medallion } from '#content/art/dungeonHud';
import { feature } from '#content/art/features';
import { pointingHand } from '#content/art/guides';
import { circle, draw, rect } from '#content/art/svg';
import { button, divider, label, panel, picture, richLabel, screen } from '#content/ui/kit';
import { component, graph, group, image, loader, nest } from '@/engine/ui/author';
import { continueMark } from '../juqing/art';

/** The page guide: its finger, its highlight and its dialogue. */

const FULL = [0, 0, 1280, 720] as const;
const cover = { relate: ['width', 'height'] } as const;

const ripple = draw(72, 72, (d) => d.add(circle(36, 36, 31, { fill: 'none', stroke: '#ffe9a0', 'stroke-width': 6 })));
/**
 * The 4 px line and its corners lie inside the 12 px slices, so the frame can take any size
 * without its line growing thicker.
 */
const rim = draw(48, 48, (d) => d.add(rect(2, 2, 44, 44, 3, { fill: 'none', stroke: '#ffd873', 'stroke-width': 4 })), {
  slice: [12, 12, 12, 12],
});

/** Drawn around the fingertip. */
const fingerBody = component(
  [0, 0],
  {
    ring: image([-36, -36, 72, 72], picture(ripple), {}, { pivot: [0.5, 0.5] }),
    hand: image([-48, -96, 96, 96], picture(pointingHand)),
  },
  {
    transitions: {
      t0: {
        autoPlay: true,
        times: 0,
        steps: [
          { target: 'hand', prop: 'y', at: 0, ms: 400, from: -96, to: -112, repeat: 1, yoyo: true, ease: 'sineInOut' },
          { target: 'ring', prop: 'scale', at: 0, ms: 800, from: [0.3, 0.3], to: [1.2, 1.2] },
          { target: 'ring', prop: 'alpha', at: 0, ms: 800, from: 1, to: 0.1 },
        ],
      },
    },
  },
);
/**
 * The point shown is at (100, 104) in this box, not at its corner. To aim at (640, 360), the
 * component has to stand at (540, 256).
 */
const yindao = component([140, 140], { body: nest([100, 104, 0, 0], 'fingerBody', fingerBody) });

/**
 * The 88 px portrait overlaps the note's left end, which starts at 48; the text begins at 98,
 * clear of the portrait's edge at 92.
 */
const shouzhi_txt = component([400, 104], {
  bg: panel([48, 10, 344, 86], 'note'),
  img_yindao: loader([4, 8, 88, 88]),
  n1: label([98, 16, 282, 74], '', 'paper', { autoSize: 'shrink', wrap: true }),
});

/**
 * A function, so that each strip gets a description of its own.
 */
const dark = () => graph([0, 0, 10, 10], { shape: 'rect', color: 'rgba(0,0,0,0.8)' });
/**
 * Four strips can surround a rectangle and leave it clear, which one sheet could not. All start as
 * the same 10 by 10 square and must be given their places before use. They should not overlap: 0.8
 * black over 0.8 black darkens to 0.96 and shows as a band.
 */
export const dimmer = component([1280, 720], {
  above: dark(),
  below: dark(),
  before: dark(),
  after: dark(),
  rim: image([0, 0, 48, 48], picture(rim)),
});

/**
 * Touches pass through the speakers and the text to the screen behind them, so a tap on the words
 * counts as a tap on the dialogue.
 */
const low = { touchable: false, relate: ['center', 'bottom'] } as const;
/**
 * The group lets the frame, name, text and mark be shown or hidden together; the two buttons stay
 * outside it.
 */
const words = { ...low, group: 'txt_group' } as const;
/**
 * The size is that of the speaker pictures in the plot art, and the slot reaches from y 20 to the
 * bottom at 720. All five start hidden at x 0. `tgreet` changes only the alpha of `z1`, so the
 * speaker must be made visible separately. The central pivot makes scaling or mirroring happen in
 * place.
 */
const speaker = () => loader([0, 20, 560, 700], {}, { ...low, pivot: [0.5, 0.5], visible: false });

const regionNote = component([260, 64], {
  bg: panel([0, 0, 260, 60], 'note'),
  text: label([14, 6, 232, 48], '', 'paper', { align: 'center', autoSize: 'shrink' }),
});

/**
 * Nested parts are named by text, so `regionNote`, `fingerBody`, `yindao`, `shouzhi_txt` and
 * `dimmer` must keep these keys. In `duihua` the name label and its plaque `n28` are both centred
 * on x 250, and the text ends at 1130, just before the blinking mark at 1140.
 */
export const pageGuideComponents = {
  regionNote,
  regionView: component([1280, 720], {
    kuang: loader([0, 0, 100, 100], { fit: 'scaleFree' }),
    rim: image([0, 0, 100, 100], picture(rim)),
    note: nest([0, 0, 260, 64], 'regionNote', regionNote),
  }),
  gushi: screen(
    {
      night: graph(FULL, { shape: 'rect', color: '#05060c' }, cover),
      title: label([340, 240, 600, 64], '', 'headline', { align: 'center' }),
      rule: divider([390, 316, 500]),
      text: label([240, 344, 800, 150], '', 'body', { size: 30, align: 'center', valign: 'top', wrap: true }),
    },
    { opaque: true },
  ),
  fingerBody,
  yindao,
  shouzhi_txt,
  dimmer,
  region: component([1280, 720], {
    dimmer: nest(FULL, 'dimmer', dimmer),
    extra: image([0, 0, 96, 96], picture(feature('tasks'))),
    finger: nest([0, 0, 140, 140], 'yindao', yindao),
    caption: nest([0, 0, 400, 104], 'shouzhi_txt', shouzhi_txt),
  }),
  duihua: screen(
    {
      veil: graph(FULL, { shape: 'rect', color: 'rgba(4,6,16,0.5)' }, cover),
      z1: speaker(),
      z2: speaker(),
      z3: speaker(),
      z4: speaker(),
      z5: speaker(),
      txt_group: group(),
      duihua: loader([60, 511, 1160, 184], {}, words),
      n27: loader([52, 631, 72, 72], {}, words),
      n28: loader([100, 485, 300, 54], {}, words),
      txt_name: label([138, 491, 224, 42], '', 'title', { align: 'center', autoSize: 'shrink' }, words),
      txt_sec: richLabel(
        [130, 553, 1000, 122],
        '',
        'body',
        { size: 27, valign: 'top', lineSpacing: 8, wrap: true },
        words,
      ),
      btn_play: button([940, 20, 150, 60], '自动', 'blue'),
      btn_skip: button([1110, 20, 150, 60], '跳过', 'blue'),
      more: image([1140, 637, 32, 26], picture(continueMark), {}, words),
    },
    {
      opaque: true,
      transitions: {
        tgreet: { steps: [{ target: 'z1', at: 0, ms: 400, prop: 'alpha', from: 0, to: 1 }] },
        bob: {
          autoPlay: true,
          steps: [{ target: 'more', at: 0, ms: 450, prop: 'alpha', from: 1, to: 0.3, repeat: -1, yoyo: true }],
        },
      },
    },
  ),
};

/** Stretched to any shape, so its outline is the sliced `rim`. */
const kuang = draw(160, 160, (d) => d.add(rect(0, 0, 160, 160, 0, { fill: '#ffe9a0', 'fill-opacity': 0.16 })));

/**
 * Merged into the skins of `xinshou`. The medallion is 88 px, the size of the portrait loader in
 * `shouzhi_txt`.
 */
export const pageGuideSkins = {
  'kuang.png': kuang,
  'common/img_yindao.png': medallion('fairy', 'aqua', 'sapphire', 88),
};
