import { definePackage } from '@/engine/ui/author';
import { hubComponents } from './a_zhucheng/hud';
import { popUpComponents, popUpSkins } from './a_zhucheng/popUps';

/** The main city and the pop-ups over it. The hub's loose pictures are built with `a_zhucheng_mv`. */
const city = definePackage('a_zhucheng', {
  ...hubComponents,
  ...popUpComponents,
});
export default city;

export const skins = popUpSkins;

declare module '@/engine/ui/view' {
  interface UIPackages {
    a_zhucheng: typeof city;
  }
}
