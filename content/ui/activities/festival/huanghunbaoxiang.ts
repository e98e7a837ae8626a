import { label, panel, ribbon, screen } from '#content/ui/kit';
import { boxTab, boxWindow } from '#content/ui/kit/activities/festivalBox';
import { drawPages, drawParts } from '#content/ui/kit/activities/festivalDraw';
import { definePackage, loader } from '@/engine/ui/author';
import { skins as boxArt } from './huanghunbaoxiang/art';
import { stallSkins, stalls } from './huanghunbaoxiang/stalls';

export const skins = { ...boxArt, ...stallSkins };

const passive = { touchable: false } as const;

/** The classic box. Its pages are as large as `BOX_PAGE`. */
const huanghunbaoxiang = definePackage('huanghunbaoxiang', {
  ...stalls,
  ...drawParts,
  ...drawPages,
  boxTab: boxTab('screen', 'violet'),
  xinghong_ui: screen(
    {
      ...boxWindow,
      /** Over the packs. */
      ribbon: ribbon([404, 10, 190], passive),
      couponPlate: panel([600, 20, 180, 44], 'plain', { ...passive, relate: ['right', 'top'] }),
      couponIcon: loader([604, 18, 48, 48], { fit: 'scale' }, { ...passive, relate: ['right', 'top'] }),
      txt_gold: label(
        [652, 20, 116, 44],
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
