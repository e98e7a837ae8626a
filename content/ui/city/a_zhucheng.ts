import { definePackage } from '@/engine/ui/author';
import { hubComponents } from './a_zhucheng/hud';
import { perkComponents, perkSkins } from './a_zhucheng/perks';
import { popUpComponents, popUpSkins } from './a_zhucheng/popUps';
import { ratingComponents, ratingSkins } from './a_zhucheng/rating';

/** The main city and the pop-ups over it. The hub's loose pictures are built with `a_zhucheng_mv`. */
const city = definePackage('a_zhucheng', {
  ...hubComponents,
  ...popUpComponents,
  ...perkComponents,
  ...ratingComponents,
});
export default city;

export const skins = { ...popUpSkins, ...perkSkins, ...ratingSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    a_zhucheng: typeof city;
  }
}
