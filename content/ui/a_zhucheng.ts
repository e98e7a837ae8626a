import { painting } from '#content/art/paintings';
import { component, definePackage, list, loader } from '@/engine/ui/author';
import { label } from './kit';

/** The main city. */
const city = definePackage('a_zhucheng', {
  Component2: component([1280, 720], {
    bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    name: label([32, 20, 420, 48], '', 'headline', { autoSize: 'shrink' }),
    level: label([32, 66, 420, 36], '', 'gold'),
    doors: list(
      [32, 640, 1216, 60],
      { item: 'ui://common/btn_blue_60', layout: 'row', columnGap: 12, scroll: 'horizontal' },
      { relate: ['width', 'bottom'] },
    ),
  }),
});
export default city;

export const skins = { 'town.jpg': painting('city', 1600, 960) };

declare module '@/engine/ui/view' {
  interface UIPackages {
    a_zhucheng: typeof city;
  }
}
