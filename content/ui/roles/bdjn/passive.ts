/*
 * Lays out the page of passive skills: a scrolling list of cards on the left and the details of
 * the selected one on the right. The list makes its items from passiveCard by name, and the
 * details stack the shared pieces of parts.ts by their y. The nodes about the next level carry
 * NEXT, which ties them to the group node groupsj.
 */
import { RAMPS } from '#content/art/palette';
import { button, label, picture } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { component, group, image, list } from '@/engine/ui/author';
import { CENTERED, RADIO, rim, SELECTED, STILL, slot } from '../juese/parts';
import { CARD, pactCard, riseMark } from './art';
import { costs, currentText, heading, headingGround, nextText, SHEET, TEXT } from './parts';

/**
 * The value must stay equal to the key of the group node in passiveChildren. The heading and text
 * of the next effect (img_45_1, n16, n17) do not carry it.
 */
const NEXT = { group: 'groupsj' };

/**
 * The amber picture lies over the sapphire one and belongs to the page "selected", so choosing a
 * card needs no change of picture. Three cards fill a row of the list: 3 × 208 + 2 × 12 = 648 of
 * 652.
 */
export const passiveCard = component(
  CARD,
  {
    ground: image([0, 0, ...CARD], picture(pactCard(RAMPS.sapphire, 3))),
    lit: image([0, 0, ...CARD], picture(pactCard(RAMPS.amber, 6)), {}, SELECTED),
    n3: slot([56, 68, 96, 96]),
    rim: rim(56, 68, 96),
    n6: image([126, 138, 36, 36], marks.lock),
    prefix: label([52, 176, 54, 36], 'LV.', 'gold', { align: 'right' }),
    level: label([108, 174, 56, 38], '', 'gold', { size: 26 }),
    name: label([16, 214, 176, 50], '', 'name', { ...CENTERED, size: 24 }),
    n5: image([138, 44, 48, 48], picture(riseMark())),
  },
  RADIO,
);

/** The cards of the lines, and the sheet of the selected one. */
export const passiveChildren = {
  list: list([8, 10, 652, 596], {
    item: 'passiveCard',
    layout: 'flowRow',
    scroll: 'vertical',
    columnGap: 12,
    lineGap: 16,
  }),
  bgringht: slot([SHEET - 8, -8, 424, 632]),
  img_g: slot([TEXT - 34, -10, 172, 172], STILL),
  bigicon: slot([TEXT + 4, 28, 96, 96]),
  n66: slot([TEXT - 2, 22, 108, 108], STILL),
  mid_name: label([TEXT + 120, 34, 230, 48], '', 'paperTitle', { size: 28, autoSize: 'shrink' }),
  txt_level: label([TEXT + 120, 82, 230, 34], '', 'paper', { bold: true, color: '#286ca7' }),
  img_45: headingGround(138),
  now: heading(138, '当前效果'),
  n15: currentText(172, 36),
  img_45_1: headingGround(210),
  n16: heading(210, '下级效果'),
  n17: nextText(244, 36),
  groupsj: group(),
  n76: label([TEXT, 282, 352, 28], '', 'paperTitle', { ...CENTERED, size: 20 }, NEXT),
  n18: label([TEXT, 310, 352, 54], '', 'paper', { ...CENTERED, size: 20, bold: true, wrap: true }, NEXT),
  xhlist: costs(370, NEXT),
  btn_sj: button([SHEET + 94, 526, 220, 66], '升级', 'gold', NEXT),
  manji01: slot([SHEET + 48, 340, 312, 108], { visible: false }),
};
