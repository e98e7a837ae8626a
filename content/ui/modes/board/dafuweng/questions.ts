/*
 * Builds a single question window whose controller `form` decides which parts are seen. Each part
 * that belongs to certain forms names them through `on`; parts without it, such as title and
 * buttons, stay in all forms. Texts and icons start empty, so the opener has to choose the form
 * and fill in what that form shows.
 */
import { button, check, divider, floor, label, panel, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { loader } from '@/engine/ui/author';
import type { NodeOptions } from '@/engine/ui/schema';

/** The one question of the boards in its forms. */

const FORMS = ['blessings', 'exit', 'goods', 'reset', 'giveUp', 'dice'] as const;
/**
 * The names are checked against `FORMS`, so a misspelt form fails to compile. `on('reset',
 * 'giveUp')` yields pages for the controller `form` with those two names.
 */
const on = (...forms: (typeof FORMS)[number][]): NodeOptions => ({ pages: { form: forms } });
const passive = { touchable: false } as const;
const CENTRED = { align: 'center', autoSize: 'shrink', wrap: true } as const;
/**
 * An icon and, 50 to its right, its number, both shown only when resetting.
 */
const price = (x: number) => ({
  icon: loader([x, 344, 44, 44], {}, { ...on('reset'), ...passive }),
  num: label([x + 50, 344, 90, 44], '', 'paperTitle', { size: 24, autoSize: 'shrink' }, on('reset')),
});
/**
 * The first pair covers 500 to 640 and the second 672 to 812, so they stand side by side without
 * touching.
 */
const [stamina, keys] = [price(500), price(672)];

/**
 * Several parts share a place and rely on having no form in common: `text` and `wideText` overlap,
 * as do `note` and the check box. Before giving a part another form, see what else lies there in
 * that form.
 */
export const questionParts = {
  com_ty: screen(
    {
      mask: shade(),
      floor: floor([290, 164, 700, 410]),
      board: panel([290, 164, 700, 410], 'paper'),
      ty_05: loader([574, 96, 132, 96], {}, passive),
      title: label([420, 196, 440, 48], '', 'paperTitle', { ...CENTRED, size: 30 }),
      line: divider([440, 246, 400]),
      text: richLabel([334, 268, 612, 84], '', 'paper', { ...CENTRED, size: 22 }, on('reset', 'giveUp', 'dice')),
      wideText: richLabel([334, 270, 612, 150], '', 'paper', { ...CENTRED, size: 26 }, on('exit')),
      staminaIcon: stamina.icon,
      staminaText: stamina.num,
      keyIcon: keys.icon,
      keyText: keys.num,
      note: richLabel([334, 394, 612, 64], '', 'paperHint', { ...CENTRED, size: 20 }, on('reset', 'giveUp')),
      heldPlate: panel([540, 274, 200, 56], 'note', on('blessings', 'goods')),
      heldIcon: loader([556, 280, 44, 44], {}, { ...on('blessings', 'goods'), ...passive }),
      heldText: label(
        [604, 280, 126, 44],
        '',
        'paperTitle',
        { size: 24, autoSize: 'shrink' },
        on('blessings', 'goods'),
      ),
      costIcon: loader([470, 362, 50, 50], {}, { ...on('blessings', 'goods'), ...passive }),
      costText: label(
        [526, 352, 390, 70],
        '',
        'paper',
        { size: 24, autoSize: 'shrink', wrap: true },
        on('blessings', 'goods'),
      ),
      check: check([420, 390, 60, 60], '', on('dice')),
      checkText: label([484, 390, 420, 60], '', 'paperHint', { size: 20, autoSize: 'shrink' }, on('dice')),
      btn_left: button([364, 474, 250, 72], '取消', 'blue'),
      btn_right: button([666, 474, 250, 72], '确定'),
      btn_close: roundButton(952, 142, 'close'),
    },
    { controllers: { form: FORMS } },
  ),
};
