/**
 * The words in which windows are laid out. A whole UI package:
 *
 *   const row = component([520, 120], { bg: panel([0, 0, 520, 112], 'plain'), item: cell([8, 1, 110, 110], 'itemNew'), … });
 *   const mail = definePackage('mail', {
 *     row,
 *     main: screen({
 *       ...popup([900, 560], '邮件', { mask: 'n0' }),               shade, panel, title, button to close
 *       list: list([220, 150, 520, 440], { item: 'row', scroll: 'vertical', lineGap: 8 }),
 *       btn_get: button([760, 540, 220, 72], '领取'),
 *     }),
 *   });
 *
 * Full-screen windows take `frameA()`, `frameC()` or `frame3()` as their child `bg`; the pages of the first two are as
 * large as `PAGE` and `PAGE_C`. What a finger must hit is at least 60 high, and no text is smaller than 18.
 *
 * Pictures: `image(rect, picture(art))` for one of the package's own, `export const skins` for those that code loads by
 * address. `content/art` has what they are made of: `dialog`, `band` and other panels, `painting` and `scene`, `feature`
 * medallions, `paintedShape` of any silhouette, and in `series` whole rows such as the heads of all characters.
 */
export * from './frames';
export * from './parts';
export { picture } from './picture';
export { buttonFace } from './shared';
export { label, richLabel, type Style, styles } from './style';
