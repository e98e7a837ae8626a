/*
 * Lays out two pop-ups and draws their paper backgrounds. Both tables are spread into the
 * warehouse's package and skins, so their keys share a namespace with the components and pictures
 * there. In each pop-up the background loader comes first and the texts, signs and buttons are
 * placed over it in screen coordinates.
 */
import { dialog } from '#content/art/frames';
import { button, field, label, richLabel, roundButton, screen } from '#content/ui/kit';
import { becomes } from '#content/ui/kit/growth/feeding';
import { CENTERED, emblem, rim, slot } from '#content/ui/roles/juese/parts';
import { loader } from '@/engine/ui/author';

const RIBBON = 400;

/** The pop-ups of the rename card and of the card that changes the hero's sex. */
export const cardDialogs = {
  g_ty2: screen({
    g_ty2: loader([312, 138, 656, 410], { fit: 'scaleFree' }),
    n2: label([500, 147, 280, 48], '', 'title', CENTERED),
    n5: roundButton(922, 156, 'close'),
    quill: emblem(356, 250, 140, 'scroll-quill', 'amber'),
    n4: richLabel([510, 240, 410, 72], '', 'paper', { wrap: true, autoSize: 'shrink' }),
    ...field('n3', [510, 322, 410, 64], {}, 'paper'),
    n6: button([520, 430, 240, 72], '确定'),
  }),
  g_ty1: screen({
    g_ty1: loader([272, 68, 736, 570], { fit: 'scaleFree' }),
    n4: label([500, 77, 280, 48], '', 'title', CENTERED),
    n3: roundButton(962, 86, 'close'),
    head_now: slot([410, 166, 160, 160]),
    rim_now: rim(410, 166, 160),
    arrow: becomes(604, 210, 72),
    head_next: slot([710, 166, 160, 160]),
    rim_next: rim(710, 166, 160),
    n6: richLabel([330, 348, 620, 116], '', 'paper', { ...CENTERED, wrap: true, lineSpacing: 4 }),
    n5: label([330, 468, 620, 44], '', 'paperHint', CENTERED),
    n7: button([520, 524, 240, 72], '确定'),
  }),
};

/**
 * The loaders are 16 wider and 50 higher than the sizes here: 640 by 360 is shown at 656 by 410,
 * and 720 by 520 at 736 by 570. Change both together, or the free scaling distorts the frame.
 */
export const cardDialogSkins = {
  'cangku/g_ty2.png': dialog(640, 360, 'paper', RIBBON),
  'cangku/g_ty1.png': dialog(720, 520, 'paper', RIBBON),
};
