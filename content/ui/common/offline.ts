/*
 * Lays out a window with a card in it and draws the two boards behind them. The loaders are larger
 * than the boards by BLEED on every side, because the drawings reach beyond their nominal size.
 */
import { BLEED, dialog } from '#content/art/frames';
import { component, loader, nest, rich, text } from '@/engine/ui/author';
import { button, cell, label, roundButton, screen, shade, styles } from '../kit';

/**
 * Its 560 × 200 is also the size of the nest n0 and of the board jjk.png; resize them together.
 */
const card = component([560, 200], {
  n1: cell([24, 45, 110, 110], 'itemNew'),
  n2: label([160, 14, 380, 40], '', 'paperTitle', { autoSize: 'shrink' }),
  n3: text([160, 56, 380, 64], '', { ...styles.paper, size: 20, lineSpacing: 6, wrap: true, valign: 'top' }),
  n4: rich([160, 130, 380, 56], '', { ...styles.paper, size: 20, lineSpacing: 4, wrap: true, valign: 'top' }),
});

/** What the prayer tree has borne while the player was away. */
export const offline = {
  qfss_card: card,
  qfss_tc: screen({
    mask: shade(),
    tc_1: loader([320 - BLEED, 150 - BLEED - 34, 640 + 2 * BLEED, 420 + 2 * BLEED + 34], { fit: 'scaleFree' }),
    title: label([500, 117, 280, 48], '离线收益', 'title', { align: 'center', autoSize: 'shrink' }),
    jjk: loader([360 - BLEED, 200 - BLEED, 560 + 2 * BLEED, 200 + 2 * BLEED], { fit: 'scaleFree' }),
    n0: nest([360, 200, 560, 200], 'ui://common/qfss_card', card),
    n5: label([440, 414, 400, 40], '', 'paper', { align: 'center', autoSize: 'shrink' }),
    n1: button([525, 466, 230, 72], '前往领取'),
    n4: roundButton(922, 126, 'close'),
  }),
};

/**
 * The sizes are given without the bleed. tc_1.png also takes 34 more at the top, where the title
 * sits, and its loader allows for that.
 */
export const offlineSkins = {
  'qifushenshu/tc_1.png': dialog(640, 420, 'paper', 400),
  'qifushenshu/jjk.png': dialog(560, 200, 'paperInset'),
};
