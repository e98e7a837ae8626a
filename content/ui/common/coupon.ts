/*
 * Lays out a purchase question with two ways to pay, and draws the two pictures behind it. The
 * loaders carry no picture of their own, so code has to load the skins into them. `btn_icon` lies
 * over `btn_quan` and is untouchable, so a tap on it still reaches the button.
 */
import { BLEED, dialog } from '#content/art/frames';
import { loader, rich } from '@/engine/ui/author';
import { button, label, roundButton, screen, shade, styles } from '../kit';

/** Asks whether coupons or money shall pay for a gift pack. */
export const coupon = {
  ty_tips: screen({
    mask: shade(),
    bg: loader([300 - BLEED, 180 - BLEED - 34, 680 + 2 * BLEED, 380 + 2 * BLEED + 34], { fit: 'scaleFree' }),
    title: label([500, 147, 280, 48], '购买确认', 'title', { align: 'center', autoSize: 'shrink' }),
    inset: loader([340 - BLEED, 230 - BLEED, 600 + 2 * BLEED, 150 + 2 * BLEED], { fit: 'scaleFree' }),
    txt: rich([360, 236, 560, 138], '', { ...styles.paper, size: 24, align: 'center', lineSpacing: 6, wrap: true }),
    icon: loader([560, 392, 40, 40], { fit: 'scale' }),
    num: label([608, 392, 160, 40], '', 'paper'),
    btn_quan: button([360, 446, 230, 72], ''),
    btn_icon: loader([416, 462, 40, 40], { fit: 'scale' }, { touchable: false }),
    btn_pay: button([690, 446, 230, 72], '', 'blue'),
    btn_close: roundButton(942, 156, 'close'),
  }),
};

/**
 * The sizes are those of the loaders without `BLEED`. The first skin has a banner, for which its
 * loader reaches 34 px higher.
 */
export const couponSkins = {
  'libaotoufang/nty_1.png': dialog(680, 380, 'paper', 400),
  'libaotoufang/t01.png': dialog(600, 150, 'paperInset'),
};
