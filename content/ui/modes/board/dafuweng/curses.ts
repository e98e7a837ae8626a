/*
 * Defines a window whose scrolling list is filled with curse rows, both as wide as CURSE says; its
 * title is left blank for the caller to set.
 */
import { floor, label, panel, ribbon, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { component, list, loader } from '@/engine/ui/author';
import { CURSE } from './sizes';

/** The curses of the rotation, or those of the final boss. */

const passive = { touchable: false } as const;
const [W, H] = CURSE;

/**
 * Rows keep the height of CURSE, so a long explanation shrinks instead of growing. It ends at 104
 * + W - 220 = W - 116, which leaves 12 free before current.
 */
const curse = component(CURSE, {
  ground: loader([0, 0, ...CURSE], { fit: 'scaleFree' }, passive),
  icon: loader([20, 10, 64, 64], {}, passive),
  name: label([104, 4, 380, 38], '', 'gold', { size: 24, autoSize: 'shrink', wrap: false }),
  explain: richLabel([104, 40, W - 220, 40], '', 'body', { size: 20, autoSize: 'shrink', wrap: true }),
  current: loader([W - 104, (H - 72) / 2, 88, 72], {}, passive),
});

export const curseParts = {
  curse,
  rukou_ty2: screen({
    mask: shade(),
    floor: floor([290, 80, 700, 590]),
    board: panel([290, 80, 700, 590], 'ink'),
    ribbon: ribbon([440, 42, 400]),
    title: label([500, 52, 280, 48], '', 'title', { align: 'center', autoSize: 'shrink' }),
    list: list([320, 126, W, 516], { item: 'curse', lineGap: 10, scroll: 'vertical', selection: 'none' }),
    btn_close: roundButton(952, 56, 'close'),
  }),
};
