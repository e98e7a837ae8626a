import { definePackage } from '@/engine/ui/author';
import { hubComponents } from './a_zhucheng/hud';

/** The main city and the pop-ups over it. The hub's loose pictures are built with `a_zhucheng_mv`. */
const city = definePackage('a_zhucheng', {
  ...hubComponents,
});
export default city;

declare module '@/engine/ui/view' {
  interface UIPackages {
    a_zhucheng: typeof city;
  }
}
