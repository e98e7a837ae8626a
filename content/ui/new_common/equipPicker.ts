/*
 * Lays out a pop-up in two halves: the current item in an alcove on the left, the candidates in a
 * list over a drawn grid of sockets on the right, with filter buttons and their menus above. The
 * sign and text for an empty place lie on the same spots as the icon and name of a worn item, so
 * only one of the two sets should show at a time.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { sockets } from '#content/art/sockets';
import { alcove } from '#content/art/storage';
import { group, image, loader } from '@/engine/ui/author';
import { attributeButton, emptyHint, gearList, menuButton, menuList } from '../common/gearLists';
import { button, label, panel, picture, popup, richLabel, screen } from '../kit';

const CENTERED = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Ties a node to the group declared under the key vacant in the screen below; the string and that
 * key have to match.
 */
const VACANT = { group: 'vacant' };

/** The equipment picker: what is in the place now, beside the candidates. */
export const equipPicker = {
  equip_replace: screen({
    ...popup([1140, 640], '装备选择', {}, 'ink'),
    alcove: image([98, 92, 310, 500], picture(alcove(310, 500, 290, RAMPS.amber))),
    current_icon: loader([158, 166, 190, 190], { fit: 'scale' }),
    vacant: group(),
    vacant_sign: image([193, 210, 120, 120], picture(mark('swords-emblem', 120, RAMPS.ink)), {}, VACANT),
    slot_name: label([112, 424, 282, 38], '', 'title', CENTERED),
    current_name: richLabel([108, 462, 290, 50], '', 'name', CENTERED),
    vacant_text: label([112, 464, 282, 46], '尚未选择装备', 'hint', { size: 20, ...CENTERED }, VACANT),
    demon_hint: label([110, 514, 286, 72], '魔王槽位只能穿戴至宝及以上品质的装备', 'hint', {
      color: '#ff9d8a',
      ...CENTERED,
    }),
    btn_ok: button([143, 604, 220, 60], '退出', 'blue'),
    well: panel([426, 158, 758, 506], 'inset'),
    sockets: image([439, 168, 732, 480], picture(sockets(6, 4, 122, 120)), {}, { touchable: false }),
    list: gearList([434, 164, 744, 494], 12, 10),
    empty: group(),
    ...emptyHint(805, 400, '没有可以选择的物品', 'empty'),
    btn_part: menuButton(582, 90, 210),
    btn_suit: menuButton(804, 90, 210),
    btn_attribute: attributeButton(1026, 90, 150),
    menu_part: menuList(582, 152),
    menu_suit: menuList(804, 152, 280),
  }),
};
