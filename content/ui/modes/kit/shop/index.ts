/*
 * Lays out the shop window: a scrolling list of goods on the painted stall, a figure with its
 * nameplate on the left, and two currencies with their tips at the top right. `modeShop` returns
 * the window together with the parts it is built from. The list and the nested parts refer to
 * these by name, so the keys `shopGood`, `shopCoin` and `shopCoinTip` must match those strings.
 */
import { label, panel, ribbon, richLabel, roundButton, screen } from '#content/ui/kit';
import { component, graph, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { GOOD, ROOF, STALL, TAG } from './sizes';

export { type ShopTheme, shopPictures } from './art';

/** The exchange shop of an event mode (`src/modes/shared/shop`): a stall of goods beside the figure that it features. */

const WHOLE: Rect = [0, 0, 1280, 720];
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * The outline keeps these lines readable where they run over the goods' picture.
 */
const over = { ...centred, size: 18, stroke: '#0b0d18', strokeWidth: 3 } as const;
const left: NodeOptions = { relate: ['center', 'middle'] };
/**
 * The stall ends at 1270 by 714, just inside the screen. The list inside it is 862 - 40 = 822
 * wide, which holds four goods: 4 * 198 + 3 * 9 = 819. A wider good or gap breaks the row down to
 * three.
 */
const [STALL_X, STALL_Y] = [408, 78];

/**
 * Order matters: `mask` comes after the icon, the texts and the price to dim them, and `soldOut`
 * and `condition` come after `mask` to stay bright. `condition` takes the same room as `time` and
 * `limit`, from y 146 to 196, above the parchment that starts at `TAG`.
 */
const good = component(
  GOOD,
  {
    ground: loader([0, 0, ...GOOD], { fit: 'scaleFree' }, passive),
    icon: loader([49, 54, 100, 100], {}, passive),
    name: label([10, 8, 178, 46], '', 'name', { ...centred, size: 19, strokeWidth: 3, lineSpacing: 0, wrap: true }),
    time: label([6, 146, 186, 26], '', 'gold', over),
    limit: label([6, 170, 186, 26], '', 'body', over),
    coin: loader([38, TAG + 6, 40, 40], { fit: 'scale' }, passive),
    price: label([80, TAG + 6, 92, 40], '', 'paperTitle', centred),
    mask: loader([0, 0, ...GOOD], { fit: 'scaleFree' }, passive),
    soldOut: label([24, 88, 150, 44], '', 'title', centred),
    condition: label([9, 146, 180, 50], '', 'name', { ...centred, size: 18, strokeWidth: 3, wrap: true }),
  },
  { extension: 'button', button: { downScale: 0.97 } },
);

/** A currency: its icon explains it, and its button leads back to where it is earned. */
const coin = component([236, 60], {
  plate: panel([24, 8, 182, 44], 'plain'),
  icon: loader([0, 0, 60, 60], { fit: 'scale' }),
  amount: label([62, 8, 112, 44], '0', 'body', { align: 'right', autoSize: 'shrink' }),
  btn_more: roundButton(176, 0, 'plus'),
});

/**
 * The size equals that of the `js_ty` picture, so the ground isn't distorted. In the window each
 * tip starts 10 below its coin and ends 8 to the right of it.
 */
const coinTip = component([380, 190], {
  ground: loader([0, 0, 380, 190], { fit: 'scaleFree' }),
  desc: richLabel([30, 26, 320, 64], '', 'body', { size: 20, valign: 'top', wrap: true, autoSize: 'shrink' }),
  source: label([30, 94, 320, 36], '', 'gold', { size: 20, autoSize: 'shrink' }),
  place: label([30, 130, 320, 36], '', 'body', { size: 20, autoSize: 'shrink' }),
});

/**
 * Has no size of its own: only the position counts, as the origin for what is put into it.
 */
const layer = (y: number) => nest([0, y, 0, 0], 'ui://common/empty', undefined, passive);

/** A package with such a shop spreads it, and `shopPictures` into its skins. */
export const modeShop = (title: string) => ({
  shopGood: good,
  shopCoin: coin,
  shopCoinTip: coinTip,
  shop_ui: screen(
    {
      bg: loader(WHOLE, { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      // Its hair ends below the title, and a pet stands on the ground of the picture.
      portrait: layer(14),
      pet: layer(100),
      touch: graph([20, 90, 370, 500], { shape: 'rect' }),
      nameplate: loader([20, 600, 370, 92], {}, passive),
      caption: label([72, 612, 266, 54], '', 'title', { ...centred, size: 24 }),
      shelf: loader([STALL_X, STALL_Y, ...STALL], { fit: 'scaleFree' }),
      list: list([STALL_X + 20, STALL_Y + ROOF + 4, STALL[0] - 40, STALL[1] - ROOF - 18], {
        item: 'shopGood',
        layout: 'flowRow',
        scroll: 'vertical',
        selection: 'none',
        lineGap: 8,
        columnGap: 9,
      }),
      plate: ribbon([12, 10, 316], left),
      title: label([66, 18, 208, 48], title, 'title', centred, left),
      countdown: label([20, 660, 370, 44], '', 'gold', { ...centred, size: 22 }),
      coin0: nest([696, 10, 236, 60], 'shopCoin', coin, { relate: ['right', 'top'] }),
      coin1: nest([948, 10, 236, 60], 'shopCoin', coin, { relate: ['right', 'top'] }),
      btn_close: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
      tip0: nest([560, 80, 380, 190], 'shopCoinTip', coinTip, { relate: ['right', 'top'] }),
      tip1: nest([812, 80, 380, 190], 'shopCoinTip', coinTip, { relate: ['right', 'top'] }),
    },
    { opaque: true },
  ),
});
