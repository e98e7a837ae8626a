/*
 * Lays out the exchange shop of a festival in two variants and renames the pictures of the shared
 * mode shop for it. `modeShop` supplies the goods and the tip, `shopOf` sets them in a full screen
 * with the portrait, tabs and coins, and `shopParts` exports the components that the lists and
 * nests name. Those names are plain strings, so a key renamed in `shopParts` has to be renamed in
 * the screen too.
 */
import type { Art } from '#content/art/svg';
import { modeShop, type ShopTheme, shopPictures } from '#content/ui/modes/kit/shop';
import { component, graph, list, loader, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { button, label, panel, ribbon, richLabel, roundButton, screen } from '..';
import { boxTab } from './festivalBox';

/** The exchange shop of a festival (`src/activities/festival/shops`): two tabs of goods beside a portrait. */

const WHOLE: Rect = [0, 0, 1280, 720];
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const atRight = { relate: ['right', 'top'] } as const;

const { shopGood, shopCoinTip } = modeShop('');
/**
 * Three coins fill the row at the top of the shop exactly: 3 × 184 and two gaps of 4 make its
 * width of 560.
 */
const festivalCoin = component([184, 60], {
  plate: panel([24, 8, 154, 44], 'plain', passive),
  icon: loader([0, 2, 56, 56], { fit: 'scale' }),
  label: label([58, 8, 50, 44], '', 'hint', { size: 18, autoSize: 'shrink' }),
  amount: label([100, 8, 68, 44], '0', 'body', { align: 'right', autoSize: 'shrink' }),
});
/**
 * Both tabs of the screen nest this same component, and the package exports it as `shopTab`.
 */
const tab = boxTab('ribbon', 'amber');

export const shopParts = { shopGood, shopCoinTip, festivalCoin, shopTab: tab };

/**
 * Only the portrait moves with `figureX`; the touch area stays where it is. The refresh button and
 * its icon share the right end of the space of `total`, as 1040 + 226 and 816 + 450 both give
 * 1266, and they start out hidden.
 */
const shopOf = (figureX: number) =>
  screen(
    {
      bg: loader(WHOLE, { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      // Its feet stand behind the plate of the dates, which ends above the tag with the player's id.
      portrait: nest([figureX, 76, 0, 0], 'ui://common/empty', undefined, passive),
      touch: graph([20, 90, 370, 442], { shape: 'rect' }),
      datesPlate: panel([26, 614, 358, 78], 'plain', passive),
      nameplate: loader([20, 530, 370, 92], {}, passive),
      caption: label([72, 542, 266, 54], '', 'title', { ...centred, size: 24 }),
      dates: label([36, 621, 338, 32], '', 'name', { ...centred, size: 20 }),
      countdown: label([36, 652, 338, 34], '', 'gold', { ...centred, size: 20 }),
      ribbon: ribbon([12, 10, 316], passive),
      title: label([66, 18, 208, 48], '', 'title', centred),
      tab0: nest([412, 74, 196, 60], 'shopTab', tab),
      tab1: nest([612, 74, 196, 60], 'shopTab', tab),
      total: richLabel([816, 78, 450, 50], '', 'name', { size: 20, align: 'right', autoSize: 'shrink' }),
      btn_refresh: button([1040, 74, 226, 58], '', 'blue', { visible: false }),
      refreshIcon: loader([1010, 78, 48, 48], { fit: 'scale' }, { ...passive, visible: false }),
      shelf: loader([408, 138, 862, 576], { fit: 'scaleFree' }),
      list: list([428, 200, 822, 500], {
        item: 'shopGood',
        layout: 'flowRow',
        scroll: 'vertical',
        selection: 'none',
        lineGap: 8,
        columnGap: 9,
      }),
      coins: list(
        [632, 8, 560, 60],
        {
          item: 'festivalCoin',
          layout: 'row',
          align: 'right',
          columnGap: 4,
          scroll: 'none',
          selection: 'none',
        },
        atRight,
      ),
      btn_close: roundButton(1206, 12, 'back', atRight),
      tip: nest([560, 80, 380, 190], 'shopCoinTip', shopCoinTip),
    },
    { opaque: true },
  );
export const festivalShop = shopOf(-30);
/** Its figure is placed farther left by the code. */
export const anniversaryShop = shopOf(55);

/** Its pictures, by the names that code asks for. */
export function festivalShopPictures(theme: ShopTheme): Record<string, Art> {
  // The slice drops one leading character and the four of `.png`, so the pictures can be picked by
  // bare name. Taking `bg` and `name` out of the rest keeps them from also appearing under their
  // old names.
  const { bg, name, ...others } = Object.fromEntries(
    Object.entries(shopPictures('', theme, true)).map(([file, art]) => [file.slice(1, -4), art]),
  );
  // `hj1` stays among the others, so that picture comes out twice, as `hj1.png` and `1nbg3.png`.
  // The `!` marks check nothing at run time: `shopPictures` has to yield all three.
  const renamed = { ...others, '2nbg2': bg!, tname1: name!, '1nbg3': others.hj1! };
  return Object.fromEntries(Object.entries(renamed).map(([file, art]) => [`${file}.png`, art!]));
}
