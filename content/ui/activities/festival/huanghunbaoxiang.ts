/*
 * Builds the UI package of the classic box from shared draw pages and its own stalls. Its main
 * screen extends `boxWindow` with a treasure picture and a coupon counter. The counter's three
 * nodes all relate to the right and top, so they must keep the same relation to stay together when
 * the window changes size.
 */
import { RAMPS } from '#content/art/palette';
import { emblem, rays } from '#content/art/posters';
import { draw } from '#content/art/svg';
import { label, panel, picture, screen } from '#content/ui/kit';
import { boxTab, boxWindow } from '#content/ui/kit/activities/festivalBox';
import { drawPages, drawParts } from '#content/ui/kit/activities/festivalDraw';
import { definePackage, image, loader } from '@/engine/ui/author';
import { skins as boxArt } from './huanghunbaoxiang/art';
import { stallSkins, stalls } from './huanghunbaoxiang/stalls';

export const skins = { ...boxArt, ...stallSkins };

/**
 * Shared by the added decorations, so that they take no touches from what lies around them.
 */
const passive = { touchable: false } as const;
/**
 * The rays are centred at 68, the middle of the 136 square, and 66 leaves 2 at each side. The
 * emblem follows in the same `add`, so it lies over them.
 */
const treasure = draw(136, 136, (d) =>
  d.add(rays(d, 68, 68, 66, RAMPS.aqua, 16), emblem(d, 'open-treasure-chest', RAMPS.gold, 68, 68, 100)),
);

/** The classic box. Its pages are as large as `BOX_PAGE`. */
const huanghunbaoxiang = definePackage('huanghunbaoxiang', {
  ...stalls,
  ...drawParts,
  ...drawPages,
  boxTab: boxTab('screen', 'violet'),
  xinghong_ui: screen(
    {
      ...boxWindow,
      /** Beside the packs, under the tabs. */
      ribbon: image([50, 492, 120, 120], picture(treasure), {}, passive),
      couponPlate: panel([632, 20, 128, 44], 'plain', { ...passive, relate: ['right', 'top'] }),
      couponIcon: loader([612, 16, 52, 52], { fit: 'scale' }, { ...passive, relate: ['right', 'top'] }),
      txt_gold: label(
        [662, 20, 92, 44],
        '',
        'number',
        { align: 'center', autoSize: 'shrink' },
        {
          relate: ['right', 'top'],
        },
      ),
    },
    { opaque: true },
  ),
});
export default huanghunbaoxiang;

declare module '@/engine/ui/view' {
  interface UIPackages {
    huanghunbaoxiang: typeof huanghunbaoxiang;
  }
}
