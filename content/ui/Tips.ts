/*
 * Lays out two notices, a banner across the page and a dialog for a lost connection. Both leave
 * their main text empty, to be set when they are shown.
 */
import { band } from '#content/art/controls';
import { component, definePackage, group, loader, rich } from '@/engine/ui/author';
import { button, label, roundButton, styles } from './kit';

/** Notices of the game, and the tips of items. */
const Tips = definePackage('Tips', {
  /** The scrolling banner. */
  tip_ads: component([1280, 40], {
    n4: loader([0, 0, 1280, 40], { fit: 'scaleFree' }, { relate: ['width'] }),
    tip: group(),
    txt_content: rich([0, 0, 1200, 40], '', { ...styles.gold, size: 22, autoSize: 'size' }, { group: 'tip' }),
  }),
  /** The connection is lost. */
  tip_duan: component([660, 330], {
    n19: loader([-8, -42, 676, 410], { fit: 'scaleFree' }),
    title: label([180, -33, 300, 48], '提示', 'title', { align: 'center' }),
    n5: rich([50, 50, 560, 150], '', { ...styles.paper, size: 24, align: 'center', lineSpacing: 6, wrap: true }),
    n17: button([215, 232, 230, 72], '重新登录'),
    btn_close: roundButton(620, -20, 'close'),
  }),
});
export default Tips;

/**
 * The band is painted at 1280 by 40, the size of the banner's loader, so at the design width it is
 * not stretched.
 */
export const skins = { 'tips/tp.png': band(1280, 40) };

declare module '@/engine/ui/view' {
  // The key repeats the name given to `definePackage`.
  interface UIPackages {
    Tips: typeof Tips;
  }
}
