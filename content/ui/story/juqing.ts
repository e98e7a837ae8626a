/*
 * Builds the story stage, where up to five figures stand behind a speech frame, and three pop-ups
 * for choices, a summary and rewards. The stage carries its effects as named transitions that
 * address children by string, so a renamed child needs the same change in the steps. Child order
 * matters throughout: scenery first, then figures, frame and full-screen veils, and the tappable
 * parts last. Shared option objects decide how parts follow the window's edges and whether they
 * take touches.
 */
import { component, definePackage, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import type { TransitionStep } from '@/engine/ui/schema';
import { button, cell, floor, label, picture, ribbon, richLabel, roundButton, screen, shade } from '../kit';
import { continueMark, hand, pill, plotSkins, SLOT_H, SLOT_W } from './juqing/art';

/** The plot windows and their pop-ups. */

const FULL = [0, 0, 1280, 720] as const;
/**
 * Keeps a part from taking taps, which matters for the full-screen veils and for figures and text
 * lying over other controls.
 */
const passive = { touchable: false } as const;
const cover = { relate: ['width', 'height'] } as const;
/**
 * Keeps figures and the speech frame at the bottom middle when the window is larger than 1280 by
 * 720.
 */
const low = { ...passive, relate: ['center', 'bottom'] } as const;
/**
 * Adds the group name, which has to match the group() child called frame on the stage.
 */
const framed = { ...low, group: 'frame' } as const;
const corner = { relate: ['right', 'top'] } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * One alpha step that starts with the transition; effects that need a delay write their step out
 * instead.
 */
const fade = (target: string, from: number, to: number, ms: number): TransitionStep => ({
  target,
  at: 0,
  ms,
  prop: 'alpha',
  from,
  to,
});

/**
 * An empty component without extent, a place for code to add children. The stage uses it for
 * com_role and com_eff.
 */
const layer = component([0, 0], {});

/** "dim" is for a listener, "hop" for a start of surprise. */
const slot = component(
  [SLOT_W, SLOT_H],
  { n0: loader([0, 0, SLOT_W, SLOT_H]) },
  {
    transitions: {
      dim: { steps: [{ target: 'n0', at: 0, ms: 0, prop: 'color', to: '#70748c' }] },
      hop: { steps: [{ target: 'n0', at: 0, ms: 130, prop: 'y', from: 0, to: -18, repeat: 1, yoyo: true }] },
    },
  },
);

/** A button that comes with the end of a transition: until then the window takes no taps. */
const late = (target: string): TransitionStep[] => [
  { target, at: 0, ms: 0, prop: 'alpha', to: 0 },
  { target, at: 500, ms: 200, prop: 'alpha', from: 0, to: 1 },
];

/** The middles of the slots a1 to a5. */
const MIDDLES = [270, 450, 640, 830, 1010];
/**
 * Slot numbers run from 1 to 5; another number would give NaN, since the assertion only silences
 * the compiler. The entrance ends at this same x, so a figure comes to rest exactly where its slot
 * was laid out. Slot 1 starts 25 * (1 - 3) = -50 from there, slot 5 starts at +50, and slot 3
 * fades in without moving.
 */
const leftOf = (no: number): number => MIDDLES[no - 1]! - SLOT_W / 2;
/**
 * The feet rest on the lower edge at y 720. Slots start hidden, and their entrance changes alpha
 * and x but not visibility, so running it does not by itself reveal a slot.
 */
const stand = (no: number) =>
  nest([leftOf(no), 720 - SLOT_H, SLOT_W, SLOT_H], 'slot', slot, { ...low, pivot: [0.5, 0.5], visible: false });
/** The speaker of a slot steps in from the nearer side. */
const entrance = (no: number) => ({
  steps: [
    fade(`a${no}`, 0, 1, 280),
    { target: `a${no}`, at: 0, ms: 280, prop: 'x', from: leftOf(no) + 25 * (no - 3), to: leftOf(no), ease: 'quadOut' },
  ] satisfies TransitionStep[],
});

/**
 * Shared by the skip and auto buttons so that both look alike at rest.
 */
const face = {
  off: image([0, 0, 96, 60], picture(pill(false))),
  title: label([10, 10, 76, 40], '', 'name', { ...centred, size: 20, strokeWidth: 3 }),
};
const skip = component([96, 60], face, { extension: 'button' });
/**
 * Lists the parts one by one instead of spreading face, because the lit pill has to come between
 * the resting pill and the title. The resting pill has no page condition and stays underneath.
 */
const auto = component(
  [96, 60],
  {
    off: face.off,
    on: image([0, 0, 96, 60], picture(pill(true)), {}, { pages: { button: ['selected'] } }),
    title: face.title,
  },
  { extension: 'button', button: { mode: 'check' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * The touch area covers the middle 200 of 600 pixels, and the sign is centred in it at x 300. On
 * the stage that is 330 + 300 = 630, the x of com_eff.
 */
const handButton = component(
  [600, 160],
  {
    area: graph([200, 0, 200, 160], { shape: 'rect' }),
    sign: image([225, 5, 150, 150], picture(hand)),
  },
  { opaque: true },
);

/**
 * One list serves the fade in, t5, and the fade out, t6, so whatever one hides the other brings
 * back. The middle slot a3 fades along with the frame.
 */
const FRAME_PARTS = ['duihua', 'n35', 'n36', 'n34', 'txt_name', 'txt_sec', 'a3'];
/**
 * The slots are listed from the outside in, so the middle figure overlaps its neighbours.
 * btn_click covers the whole window, so the hand, auto and skip buttons have to come after it to
 * get their own taps. In t0 the curtain clears in 700 ms, and the late buttons fade in from 500 to
 * 700, finishing with it.
 */
const stage = screen(
  {
    zhezhao1: graph(FULL, { shape: 'rect', color: '#04040a' }, cover),
    cg: loader(FULL, { fit: 'scaleNoBorder' }, cover),
    bg_hw: loader(FULL, { fit: 'scaleFree' }, { ...cover, alpha: 0.6 }),
    a1: stand(1),
    a5: stand(5),
    a2: stand(2),
    a4: stand(4),
    a3: stand(3),
    com_role: nest([0, 0, 0, 0], 'layer', layer, low),
    frame: group(),
    duihua: loader([60, 511, 1160, 184], {}, framed),
    n35: loader([52, 631, 72, 72], {}, framed),
    n36: loader([1156, 631, 72, 72], {}, framed),
    n34: loader([100, 485, 300, 54], {}, low),
    txt_name: label([138, 491, 224, 42], '', 'title', centred, low),
    txt_sec: richLabel([130, 553, 1000, 122], '', 'body', { size: 27, valign: 'top', lineSpacing: 8, wrap: true }, low),
    n6: image([1140, 637, 32, 26], picture(continueMark), {}, low),
    flash: graph(FULL, { shape: 'rect', color: '#fffaf0' }, { ...cover, ...passive, alpha: 0 }),
    curtain: graph(FULL, { shape: 'rect', color: '#04040a' }, { ...cover, ...passive, alpha: 0 }),
    btn_click: graph(FULL, { shape: 'rect' }, cover),
    btn_next: nest([330, 326, 600, 160], 'handButton', handButton, { visible: false }),
    com_eff: nest([630, 326, 0, 0], 'layer', layer, passive),
    btn_play: nest([1054, 14, 96, 60], 'auto', auto, { ...corner, title: '自动' }),
    btn_skip: nest([1162, 14, 96, 60], 'skip', skip, { ...corner, title: '跳过' }),
  },
  {
    transitions: {
      /** Out of the dark. */
      t0: { steps: [fade('curtain', 1, 0, 700), ...late('btn_play'), ...late('btn_skip')] },
      /** A flash. */
      t1: { steps: [fade('flash', 1, 0, 700)] },
      /** A tremor. */
      t2: { steps: [fade('flash', 0.5, 0, 300), { target: 'cg', at: 0, ms: 600, prop: 'shake', to: 10 }] },
      t5: { steps: FRAME_PARTS.map((part) => fade(part, 0, 1, 300)) },
      t6: { steps: FRAME_PARTS.map((part) => fade(part, 1, 0, 300)) },
      z1: entrance(1),
      z2: entrance(2),
      z3: entrance(3),
      z4: entrance(4),
      z5: entrance(5),
      bob: {
        autoPlay: true,
        steps: [{ target: 'n6', at: 0, ms: 450, prop: 'y', from: 648, to: 656, repeat: -1, yoyo: true }],
      },
    },
  },
);

/**
 * Three options with gaps of 16 take 3 * 72 + 2 * 16 = 248 of the list's 256 pixels. The list
 * aligns to the bottom, so fewer options stay close to the line of text below it.
 */
const option = component(
  [640, 72],
  { n0: loader([0, 0, 640, 72]), n3: label([48, 8, 544, 56], '', 'body', { ...centred, size: 26 }) },
  { extension: 'button' },
);

const backdrop = component([1280, 720], { area: graph(FULL, { shape: 'rect' }, cover) }, { opaque: true });

const rewardCell = component(
  [150, 150],
  { n4: cell([20, 0, 110, 110], 'itemNew'), txt_name: label([0, 114, 150, 34], '', 'paper', centred) },
  { extension: 'button' },
);

/**
 * Each call creates a fresh set of parts, so the two pop-ups share no nodes. It is spread first
 * there, which puts the pop-up's own text or list above the board.
 */
const board = (title: string, confirm: string) => ({
  mask: shade(),
  floor: floor([260, 170, 760, 400]),
  bg: loader([252, 162, 776, 416]),
  ribbon: ribbon([440, 132, 400]),
  title: label([500, 142, 280, 48], title, 'title', centred),
  btn_qd: button([520, 466, 240, 72], confirm),
  btn_close: roundButton(982, 146, 'close'),
});

/**
 * The keys are the names that nest and list items refer to, such as "option" and "rewardCell". The
 * stage goes in under the package's own name, juqing.
 */
const juqing = definePackage('juqing', {
  layer,
  slot,
  skip,
  auto,
  handButton,
  option,
  backdrop,
  rewardCell,
  juqing: stage,
  duihua_tc: screen({
    bg20: nest(FULL, 'backdrop', backdrop, cover),
    n15: loader([180, 220, 920, 300], { fit: 'scaleFree' }, passive),
    list: list([320, 190, 640, 256], { item: 'option', lineGap: 16, valign: 'bottom', selection: 'none' }),
    txt_djs: label([340, 452, 600, 36], '', 'name', { ...centred, size: 20, bold: false }),
  }),
  gaiyao_tc: screen({
    ...board('剧情概要', '跳过'),
    txt_sec: label([320, 224, 640, 224], '', 'paper', { ...centred, size: 26, lineSpacing: 8, wrap: true }),
  }),
  jiangli_tc: screen({
    ...board('获得奖励', '领取'),
    list: list([310, 264, 660, 156], { item: 'rewardCell', layout: 'row', align: 'center', selection: 'none' }),
  }),
});
export default juqing;

export const skins = plotSkins;

declare module '@/engine/ui/view' {
  interface UIPackages {
    juqing: typeof juqing;
  }
}
