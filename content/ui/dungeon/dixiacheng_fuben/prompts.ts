/*
 * Builds the full-screen prompts for leaving, dying, the end of a challenge and a choice of three
 * cards. Small helpers return nodes, which the screens spread or place under the names they need;
 * texts and pictures that start empty are filled in from outside. The two end banners share
 * `banner` and `BANNER_ENTRY`, which depend on each other by node names.
 */
import { titleBand } from '#content/art/dungeonHud';
import { button as plaque } from '#content/art/frames';
import { BEHIND, button, label, picture, popup, richLabel, screen, shade } from '#content/ui/kit';
import { component, graph, image, loader, nest } from '@/engine/ui/author';
import type { TextStyle } from '@/engine/ui/schema';

const CENTERED = { align: 'center' } as const;
/** Above the leader's health bar, which shows through. */
const hint = (text: string, y = 600) => label([340, y, 600, 32], text, 'hint', { size: 20, ...CENTERED });
/**
 * The band is drawn 600 wide and shown at 1200, so it is stretched sideways to double.
 */
const band = (y: number, h: number) => image([40, y, 1200, h], picture(titleBand(600, h)));

const leaveCaption = () =>
  label([30, 8, 280, 56], '', 'title', { size: 24, autoSize: 'shrink', wrap: false, ...CENTERED });
/**
 * Two plates and two captions lie at the same places and none starts hidden, so whoever opens the
 * prompt has to leave one of each visible.
 */
const leaveButton = component(
  [340, 72],
  {
    safe: image([-8, -8, 356, 88], picture(plaque('green', 72))),
    unsafe: image([-8, -8, 356, 88], picture(plaque('red', 72))),
    n2: leaveCaption(),
    n3: leaveCaption(),
  },
  { extension: 'button' },
);

/**
 * The first step has no duration and clears the target at time 0; without it a delayed part would
 * stand in full view until its turn. `caption`, at 450, is thus unseen until then and complete at
 * 750.
 */
const rise = (target: string, at: number) =>
  [
    { target, at: 0, prop: 'alpha', to: 0 },
    { target, at, ms: 300, prop: 'alpha', from: 0, to: 1 },
  ] as const;
/**
 * `zdjs_2` fades and scales together: the fade ends at 450 ms, the scaling at 550. `hint` comes
 * last and is complete at 1000.
 */
const BANNER_ENTRY = {
  transitions: {
    t1: {
      steps: [
        ...rise('zdjs_1', 0),
        ...rise('zdjs_2', 150),
        { target: 'zdjs_2', at: 150, ms: 400, prop: 'scale', from: 1.8, to: 1, ease: 'backOut' },
        ...rise('caption', 450),
        ...rise('hint', 700),
      ],
    },
  },
} as const;
/**
 * `zdjs_2` has its pivot in the middle, so the scaling of the entry does not shift it sideways.
 */
const banner = (caption: string) => ({
  veil: graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.4)' }),
  zdjs_1: loader([0, 230, 1280, 240], { fit: 'scaleFree' }),
  zdjs_3: loader([430, 90, 420, 420]),
  zdjs_2: loader([320, 220, 640, 190], {}, { pivot: [0.5, 0.5] }),
  caption: label([480, 342, 320, 48], caption, 'title', { size: 30, autoSize: 'shrink', wrap: false, ...CENTERED }),
  hint: hint('点击屏幕继续', 422),
  n5: nest([320, 220, 640, 190], 'ui://common/empty', undefined, { touchable: false }),
});
const closeArea = () => graph(BEHIND, { shape: 'rect' });

const BUFF_TEXT = { size: 22, ...CENTERED };
/**
 * The title has a fixed height and the text takes what is left: at h 340 it runs from 216 to 320,
 * at 470 from 216 to 450, 20 pixels short of the bottom in both cases.
 */
const curseTexts = (w: number, h: number, style: TextStyle) => ({
  n1: label([20, 166, w - 40, 44], '', 'title', { autoSize: 'shrink', wrap: false, ...CENTERED }),
  n3: label([26, 216, w - 52, h - 236], '', 'body', {
    ...style,
    valign: 'top',
    lineSpacing: 4,
    wrap: true,
    autoSize: 'shrink',
  }),
});
/**
 * The loader has a different name in each card, `w1`, `w2` and `w3`, so code that fills them
 * cannot use one name for all three.
 */
const curse1 = component([320, 340], { w1: loader([0, 0, 320, 340]), ...curseTexts(320, 340, BUFF_TEXT) });
const curse2 = component([320, 340], { w2: loader([0, 0, 320, 340]), ...curseTexts(320, 340, BUFF_TEXT) });
const curse3 = component([440, 470], { w3: loader([0, 0, 440, 470]), ...curseTexts(440, 470, { size: 20 }) });

/** Death, leaving, and the banners that end a challenge. */
export const promptComponents = {
  leaveButton,
  huicheng: screen({
    n0: band(372, 140),
    bx: loader([440, 0, 400, 400]),
    n4: richLabel([200, 382, 880, 120], '', 'body', {
      size: 24,
      lineSpacing: 8,
      wrap: true,
      autoSize: 'shrink',
      ...CENTERED,
    }),
    n5: nest([470, 524, 340, 72], 'leaveButton', leaveButton),
    hint: hint('点击空白处继续冒险'),
  }),
  com_ty: screen({
    ...popup([720, 420], '', { mask: 'n0', title: 'n3', close: 'n2' }),
    ty_05: loader([306, 220, 220, 220]),
    n4: label([536, 226, 420, 130], '', 'paper', { size: 24, lineSpacing: 6, wrap: true }),
    n8: richLabel([536, 366, 420, 60], '', 'paperTitle', { size: 22, wrap: true }),
    n5: button([380, 474, 220, 72], '取消', 'blue'),
    n6: button([680, 474, 220, 72], '离开', 'red'),
  }),
  siwang: screen({
    veil: shade(),
    sw: loader([440, 20, 400, 400]),
    titleurl: loader([40, 392, 1200, 130], { fit: 'scaleFree' }),
    heading: label([340, 404, 600, 54], '你倒下了', 'headline', { color: '#ffb4a8', ...CENTERED }),
    title: label([190, 464, 900, 44], '', 'body', { size: 24, autoSize: 'shrink', ...CENTERED }),
    btn_fh: button([460, 566, 360, 72], ''),
    time: hint('', 526),
  }),
  jieshutiaozhan: screen({ ...banner('挑战结束'), n2: closeArea() }, BANNER_ENTRY),
  jieshutiaozhan_miwu: screen({ ...banner(''), n6: closeArea() }, BANNER_ENTRY),
  curse1,
  curse2,
  curse3,
  wuguangshenyuan: screen({
    veil: shade(),
    heading: label([340, 36, 600, 56], '无光深渊', 'headline', CENTERED),
    n4: nest([80, 190, 320, 340], 'curse2', curse2),
    n3: nest([420, 190, 320, 340], 'curse1', curse1),
    n5: nest([760, 128, 440, 470], 'curse3', curse3),
    hint: hint('点击屏幕继续'),
  }),
};
