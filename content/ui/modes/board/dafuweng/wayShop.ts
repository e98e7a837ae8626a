/*
 * Lays out the shop screen of the board mode: the keeper with a speech bubble on the left, a
 * scrolling grid of goods on the right, and below the grid a plate for a number and the refresh
 * button. It holds layout only; the pictures and empty labels are filled from outside. The names
 * 'bubble' and 'goods', used by the nest and by the list's item, have to equal keys of
 * wayShopParts.
 */
import { button, label, panel, roundButton, screen, shade } from '#content/ui/kit';
import { bubble, soldOut, stamp, veil } from '#content/ui/shop/shop/parts';
import { component, graph, holder, list, loader, nest } from '@/engine/ui/author';
import { GOODS } from './sizes';

/** The shop on the way: the keeper with his words, and what he has. */

const passive = { touchable: false } as const;
const CENTRED = { align: 'center', autoSize: 'shrink', wrap: false } as const;
const [W, H] = GOODS;

/**
 * The lower nodes are placed from H, so they stay at the foot when GOODS grows: buy ends 12 above
 * the edge, with coin 4 inside it. The veil and the stamp are listed last, after all they have to
 * cover.
 */
const goods = component(
  GOODS,
  {
    ground: loader([0, 0, ...GOODS], { fit: 'scaleFree' }, passive),
    icon: loader([(W - 96) / 2, 18, 96, 96], {}, passive),
    name: label([10, 118, W - 20, 56], '', 'name', { ...CENTRED, size: 20, wrap: true }),
    buy: loader([12, H - 58, W - 24, 46], { fit: 'scaleFree' }, passive),
    coin: loader([36, H - 54, 38, 38], {}, passive),
    price: label([78, H - 54, 72, 38], '', 'number', { align: 'left', size: 22 }),
    veil: veil(W, H),
    soldOut: stamp(W / 2, 96),
  },
  { extension: 'button', button: { downScale: 0.96, sound: 'ui6' } },
);

export const wayShopParts = {
  bubble,
  soldOut,
  goods,
  dafuweng_shop_ty: screen({
    mask: shade(),
    ty_09: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    stand: holder([120, 92, 10, 10]),
    keeper: graph([90, 90, 330, 620], { shape: 'rect' }),
    bubble: nest([96, 590, 300, 116], 'bubble', bubble, passive),
    board: panel([440, 92, 812, 596], 'ink'),
    img_30: loader([460, 18, 330, 72], {}, passive),
    title: label([534, 26, 222, 56], '旅途商店', 'headline', CENTRED),
    list: list([462, 112, 770, 490], {
      item: 'goods',
      layout: 'flowRow',
      lineGap: 10,
      columnGap: 8,
      scroll: 'vertical',
      selection: 'none',
    }),
    heldPlate: panel([470, 620, 190, 48], 'plain'),
    heldIcon: loader([480, 622, 44, 44], {}, passive),
    heldText: label([530, 620, 120, 48], '', 'number', { align: 'left', size: 24, autoSize: 'shrink' }),
    btn_refresh: button([970, 608, 250, 68], '刷新商品', 'blue'),
    btn_close: roundButton(1204, 20, 'close', { relate: ['right'] }),
  }),
};
