/*
 * Defines the shared question, hint and help dialogs together with the skins of their panels.
 * Small helpers place the recurring parts, and three rects fix the panel sizes, so a dialog's
 * floor or sheet, its loader and its skin agree. Some screens hold several variants on the same
 * spot, and the code that opens them must show one and hide the rest. Texts mostly start empty and
 * are filled by node name.
 */
import { dialog } from '#content/art/frames';
import { PAPER } from '#content/art/palette';
import { component, graph, group, image, loader, nest, rich, text } from '@/engine/ui/author';
import type { NodeDef, NodeOptions, Rect } from '@/engine/ui/schema';
import { BEHIND, button, cell, check, floor, label, panel, roundButton, screen, shade, styles } from '../kit';
import { BLEED, marks } from '../kit/pictures';

/** Questions and explanations that every feature shows. Their panels are loose pictures that code loads. */

/** The loader that shows a panel picture of that size, `top` pixels higher for its banner. */
const board = ([x, y, w, h]: Rect, top = 0): NodeDef<'loader'> =>
  loader([x - BLEED, y - BLEED - top, w + 2 * BLEED, h + 2 * BLEED + top], { fit: 'scaleFree' });
/**
 * Centred on x 640. Callers put it 33 px above the panel's top so that it sits on the banner: 176
 * - 33 = 143 for `QUESTION`, 110 - 33 = 77 for `HELP`.
 */
const heading = (y: number, value: string, options: NodeOptions = {}): NodeDef<'text'> =>
  label([460, y, 360, 48], value, 'title', { align: 'center', autoSize: 'shrink' }, options);
const message = (rect: Rect): NodeDef<'rich'> =>
  rich(rect, '', { ...styles.paper, size: 24, align: 'center', lineSpacing: 6, wrap: true });
/**
 * Shrinks a text to fit its rect, where `message` wraps a long one over several lines.
 */
const line = (rect: Rect, options: NodeOptions = {}): NodeDef<'text'> =>
  text(rect, '', { ...styles.paper, size: 24, align: 'center', autoSize: 'shrink' }, options);

/** Shows while the panel's picture is missing: these dialogs also ask what to do about missing files. */
const sheet = (rect: Rect): NodeDef<'graph'> => graph(rect, { shape: 'rect', color: PAPER.base, radius: 14 });

/** Tells that a text goes on below. */
const more = (y: number): NodeDef<'image'> => image([626, y, 28, 20], marks.arrow, {}, { visible: false });

/** Panels of the questions, with and without a banner. */
const QUESTION = [280, 176, 720, 384] as const;
/**
 * Has no banner, so `board` gets no extra top here and the panel is centred on 640, 360.
 */
const PROMPT = [280, 190, 720, 340] as const;
const HELP = [240, 110, 800, 520] as const;

/**
 * The text grows in height with its content while the component keeps its size, clips and scrolls.
 * Without `autoSize: 'height'` a long text would not make the content taller, and there would be
 * nothing to scroll to. The text is 12 px narrower than the view.
 */
const scrolled = (w: number, h: number) =>
  component(
    [w, h],
    {
      n42: rich([0, 0, w - 12, h], '', {
        ...styles.paper,
        size: 20,
        valign: 'top',
        lineSpacing: 8,
        wrap: true,
        autoSize: 'height',
      }),
    },
    { scroll: 'vertical', clip: true },
  );
/**
 * The height is a default: `Explain` nests it 410 px high and `Explain_1` 372, to make room for
 * its closing note. The `more` arrow follows 10 px below in both, at 590 and 552.
 */
const explainText = scrolled(700, 380);
const closer = component([60, 60], { btn_close: roundButton(0, 0, 'close') });

/**
 * In `whether_tc` the hidden `n15` covers x 520 to 760 and would overlap both `n5` and `n6`, so it
 * may appear once those are hidden. In `tc_chuansong` the group `n25` lies on the same place as
 * `n19` and `n6`, and the two sets take turns likewise.
 */
export const dialogs = {
  explainText,
  closer,
  /** The dimmed backdrop of tips and dialogs. */
  ty_hsui: screen({
    n2: loader(BEHIND, { url: 'ui://common/shade', fit: 'scaleFree' }, { relate: ['width', 'height'] }),
  }),
  /** Question that can be answered for the rest of the login. */
  tc_4: screen({
    n0: shade(),
    floor: floor(QUESTION),
    n1: board(QUESTION, 34),
    title: heading(143, '提示'),
    txt_desc: message([320, 212, 640, 170]),
    notice_hide: group(),
    n17: check([500, 386, 400, 60], '', { group: 'notice_hide' }),
    n18: label([558, 386, 400, 60], '本次登录不再提醒', 'paperHint', { size: 20 }, { group: 'notice_hide' }),
    btn1: button([700, 458, 240, 72], '确定'),
    btn2: button([340, 458, 240, 72], '取消', 'blue'),
  }),
  whether_tc: screen({
    shade: shade(),
    sheet: sheet(PROMPT),
    bg: board(PROMPT),
    n7: message([320, 214, 640, 204]),
    n5: button([700, 430, 240, 72], '确定'),
    n6: button([340, 430, 240, 72], '取消', 'blue'),
    n15: button([520, 430, 240, 72], '确定', 'gold', { visible: false }),
    n11: nest([962, 166, 60, 60], 'ui://common/closer', closer, { visible: false }),
  }),
  tc_chuansong: screen({
    n0: shade(),
    sheet: sheet(QUESTION),
    n1: board(QUESTION, 34),
    n19: heading(143, ''),
    n6: message([320, 212, 640, 190]),
    n21: label([440, 410, 400, 40], '', 'paperHint', { size: 20, align: 'center' }),
    n25: group(),
    title: heading(143, '提示', { group: 'n25' }),
    n24: line([320, 212, 640, 44], { group: 'n25' }),
    n22: loader([585, 264, 110, 110], { fit: 'scale' }, { group: 'n25' }),
    n23: line([320, 386, 640, 44], { group: 'n25' }),
    n14: button([700, 458, 240, 72], '确定'),
    n15: button([340, 458, 240, 72], '取消', 'blue'),
  }),
  Alert_wupin1: component([720, 450], {
    bg: loader([-BLEED, -BLEED, 720 + 2 * BLEED, 450 + 2 * BLEED], { fit: 'scaleFree' }),
    txt_desc1: line([40, 28, 640, 44]),
    well: panel([230, 72, 260, 160], 'plain'),
    n21: cell([305, 80, 110, 146], 'itemNamed'),
    txt_desc2: rich([40, 234, 640, 40], '', { ...styles.paper, size: 22, align: 'center', autoSize: 'shrink' }),
    notice_hide: group(),
    n17: check([220, 280, 400, 60], '', { group: 'notice_hide' }),
    n18: label([278, 280, 400, 60], '本次登录不再提醒', 'paperHint', { size: 20 }, { group: 'notice_hide' }),
    btn1: button([420, 350, 240, 72], '确定'),
    btn2: button([60, 350, 240, 72], '取消', 'blue'),
  }),
  Explain: screen({
    n16: shade(),
    floor: floor(HELP),
    cbj: board(HELP, 34),
    n14: heading(77, ''),
    n23: nest([290, 170, 700, 410], 'ui://common/explainText', explainText),
    more: more(590),
    btn_close: roundButton(1000, 96, 'close'),
  }),
  Explain_1: screen({
    n16: shade(),
    floor: floor(HELP),
    cbj: board(HELP, 34),
    n14: heading(77, ''),
    n24: nest([290, 170, 700, 372], 'ui://common/explainText', explainText),
    more: more(552),
    n25: label([440, 580, 400, 36], '点击面板外关闭', 'paperHint', { align: 'center' }),
    btn_close: roundButton(1000, 96, 'close'),
  }),
  /** A watermark; windows keep their buttons above it. */
  roleUID: component([300, 23], {
    n0: label([0, -2, 300, 23], '', 'hint', { stroke: '#0b0d18', strokeWidth: 2 }, { alpha: 0.85 }),
  }),
};

/**
 * Sizes must follow the rects above: 720 × 384 is `QUESTION`, 720 × 340 `PROMPT`, 800 × 520
 * `HELP`, and 720 × 450 the whole of `Alert_wupin1`. The loaders use `scaleFree`, so a picture of
 * other proportions would be distorted.
 */
export const dialogSkins = {
  'bg_9.png': dialog(720, 384, 'paper', 400),
  'ty_bj.png': dialog(720, 384, 'paper', 400),
  'dixiacheng_fuben/tanchuang11.png': dialog(720, 340),
  'cbj.png': dialog(800, 520, 'paper', 420),
  'tips3.png': dialog(720, 450),
};
