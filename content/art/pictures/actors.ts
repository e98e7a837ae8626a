/*
 * Draws a ground shadow, an exclamation mark, an empty speech bubble and a blurred body once, when
 * the module loads, and exports them keyed by file address.
 */
import { circle, draw, ellipse, path, rect } from '../svg';

const shadow = draw(56, 20, (d) =>
  d.add(ellipse(28, 10, 28, 10, { fill: d.radial('0 #000 .5, .65 #000 .36, 1 #000 0') })),
);

/** Somebody has noticed something. */
const exclamation = draw(60, 52, (d) => {
  const look = { fill: d.linear('0 #fff6c0, .4 #ffc83a, 1 #f0701e'), stroke: '#4a1c0c', 'stroke-width': 2.5 };
  d.add(ellipse(30, 26, 14, 20, { fill: '#ffc83a', opacity: 0.4, filter: d.blur(4) }));
  d.add(path('M22 7Q30 1 38 7L34 31Q30 34 26 31z', { ...look, 'stroke-linejoin': 'round' }), circle(30, 43, 5.5, look));
});

/** The lower edge leaves room for the bubble's tail. */
const bubble = draw(256, 128, (d) => {
  const look = { stroke: '#8a6238', 'stroke-width': 2.5, filter: d.shadow(0, 2, 2) };
  // The box ends at y 94 (6 + 88) of 128, which leaves 34 pixels below it.
  d.add(rect(6, 6, 244, 88, 18, { fill: d.linear('0 #fffdf4, 1 #f2e2c0'), ...look }));
});

/** Stands in for a body that is loading. */
const silhouette = draw(88, 200, (d) => {
  // One gradient in picture coordinates covers head and body, so no seam shows between them.
  // Opacity falls from .75 at y 60 to .05 at y 200, and the feet dissolve.
  const look = { fill: d.along('0 #dcecff .75, .7 #7aa8e8 .45, 1 #7aa8e8 .05', 44, 60, 44, 200), filter: d.blur(1.5) };
  d.add(circle(44, 88, 24, look), path('M44 114Q66 114 70 140L74 196H14L18 140Q22 114 44 114z', look));
});

export default {
  'module_korvanil/mainUI/shadow.png': shadow,
  'module_korvanil/common/tanhao.png': exclamation,
  'module_korvanil/dixiacheng_fuben/img_chat.png': bubble,
  'assets/lg_tem.png': silhouette,
};
