import { dialog } from '#content/art/frames';
import { component, group, loader, nest, rich, text } from '@/engine/ui/author';
import type { NodeDef, Rect } from '@/engine/ui/schema';
import { BEHIND, button, cell, check, label, roundButton, screen, shade, styles } from '../kit';
import { BLEED } from '../kit/pictures';

/** Questions and explanations that every feature shows. Their panels are loose pictures that code loads. */

/** The loader that shows a panel picture of that size, `top` pixels higher for its banner. */
const board = ([x, y, w, h]: Rect, top = 0): NodeDef<'loader'> =>
  loader([x - BLEED, y - BLEED - top, w + 2 * BLEED, h + 2 * BLEED + top], { fit: 'scaleFree' });
const heading = (y: number, value: string): NodeDef<'text'> =>
  label([440, y, 400, 48], value, 'title', { align: 'center', autoSize: 'shrink' });
const message = (rect: Rect): NodeDef<'rich'> =>
  rich(rect, '', { ...styles.paper, size: 24, align: 'center', lineSpacing: 6, wrap: true });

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
const explainText = scrolled(700, 380);
const closer = component([60, 60], { btn_close: roundButton(0, 0, 'close') });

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
    n1: board([310, 190, 660, 360], 34),
    title: heading(157, '提示'),
    txt_desc: message([360, 245, 560, 150]),
    notice_hide: group(),
    n17: check([480, 384, 60, 60], '', { group: 'notice_hide' }),
    n18: label([540, 384, 340, 60], '本次登录不再提醒', 'paperHint', { size: 20 }, { group: 'notice_hide' }),
    btn1: button([360, 452, 230, 72], '确定'),
    btn2: button([690, 452, 230, 72], '取消', 'blue'),
  }),
  whether_tc: screen({
    shade: shade(),
    bg: board([310, 200, 660, 330]),
    n7: message([360, 240, 560, 170]),
    n5: button([360, 430, 230, 72], '确定'),
    n6: button([690, 430, 230, 72], '取消', 'blue'),
    n15: button([525, 430, 230, 72], '确定', 'gold', { visible: false }),
    n11: nest([930, 172, 60, 60], 'ui://common/closer', closer, { visible: false }),
  }),
  tc_chuansong: screen({
    n0: shade(),
    n1: board([310, 190, 660, 360], 34),
    n19: heading(157, '提示'),
    n6: message([360, 250, 560, 140]),
    n21: label([440, 395, 400, 36], '', 'paperHint', { size: 20, align: 'center' }),
    n25: group(),
    n24: text([360, 245, 560, 44], '', { ...styles.paper, align: 'center', autoSize: 'shrink' }, { group: 'n25' }),
    n22: loader([590, 295, 100, 100], { fit: 'scale' }, { group: 'n25' }),
    n23: text([360, 400, 560, 44], '', { ...styles.paper, align: 'center', autoSize: 'shrink' }, { group: 'n25' }),
    n14: button([360, 450, 230, 72], '确定'),
    n15: button([690, 450, 230, 72], '取消', 'blue'),
  }),
  Alert_wupin1: component([660, 420], {
    bg: loader([-BLEED, -BLEED, 660 + 2 * BLEED, 420 + 2 * BLEED], {
      url: 'ui://common/panel_paper',
      fit: 'scaleFree',
    }),
    txt_desc1: text([40, 30, 580, 50], '', { ...styles.paper, align: 'center', autoSize: 'shrink' }),
    n21: cell([275, 88, 110, 146], 'itemNamed'),
    txt_desc2: rich([40, 232, 580, 40], '', { ...styles.paper, size: 20, align: 'center' }),
    notice_hide: group(),
    n17: check([180, 268, 60, 60], '', { group: 'notice_hide' }),
    n18: label([238, 268, 340, 60], '本次登录不再提醒', 'paperHint', { size: 20 }, { group: 'notice_hide' }),
    btn1: button([60, 328, 230, 72], '确定'),
    btn2: button([370, 328, 230, 72], '取消', 'blue'),
  }),
  Explain: screen({
    n16: shade(),
    cbj: board([240, 110, 800, 520], 34),
    n14: heading(77, ''),
    n23: nest([290, 180, 700, 410], 'ui://common/explainText', explainText),
    btn_close: roundButton(1000, 96, 'close'),
  }),
  Explain_1: screen({
    n16: shade(),
    cbj: board([240, 110, 800, 520], 34),
    n14: heading(77, ''),
    n24: nest([290, 180, 700, 380], 'ui://common/explainText', explainText),
    n25: label([440, 580, 400, 36], '点击空白处关闭', 'paperHint', { align: 'center' }),
    btn_close: roundButton(1000, 96, 'close'),
  }),
  roleUID: component([300, 28], { n0: label([0, 0, 300, 28], '', 'hint') }),
};

export const dialogSkins = {
  'bg_9.png': dialog(660, 360, 'paper', 380),
  'ty_bj.png': dialog(660, 360, 'paper', 380),
  'dixiacheng_fuben/tanchuang11.png': dialog(660, 330),
  'cbj.png': dialog(800, 520, 'paper', 420),
  'tips3.png': dialog(660, 420),
};
