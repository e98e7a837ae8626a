import { mark } from '../controls';
import { dialog, gem, gilded, scooped } from '../frames';
import { logo } from '../logo';
import { painting } from '../paintings';
import { GOLD, RAMPS } from '../palette';
import { type Art, draw, ellipse, path, rect } from '../svg';

/** Pictures of the time before the game, which code loads by address. */

/** The same picture with two pixels for each of its own. */
const dense = (art: Art): Art => {
  const [w, h] = art.size;
  return {
    ...art,
    size: [w * 2, h * 2],
    svg: art.svg.replace(`width="${w}" height="${h}"`, `width="${w * 2}" height="${h * 2}"`),
  };
};

/** Large enough for the widest and the tallest screens. */
const WIDE = [1600, 960] as const;

/** The ground of the start button: a gilded plaque in a glow. */
const plaque = draw(440, 160, (d) => {
  const shape = scooped(40, 32, 360, 96, 22);
  const inner = scooped(49, 41, 342, 78, 20);
  d.add(
    ellipse(220, 80, 220, 80, { fill: d.radial('0 #ffc45a .75, .55 #ff9d3a .22, 1 #ff9d3a 0') }),
    path(shape, { fill: '#1a0a14', opacity: 0.7, filter: d.blur(5), transform: 'translate(0 6)' }),
    path(shape, { fill: d.linear('0 #ffdf7e, .3 #f2a437, .55 #c2641a, .86 #8a3c0e, 1 #c9711f') }),
    path(inner, { fill: d.linear('0 #fff .5, .45 #fff .06, .5 #fff 0, 1 #ffdf9a .25') }),
    gilded(d, shape, 4.5),
    path(inner, { fill: 'none', stroke: '#fff0bc', 'stroke-width': 1.2, opacity: 0.7 }),
    gem(d, 42, 80, 12, RAMPS.ruby),
    gem(d, 398, 80, 12, RAMPS.ruby),
    gem(d, 220, 33, 8, RAMPS.aqua),
    gem(d, 220, 127, 8, RAMPS.aqua),
  );
});

/** A band that fades out to both sides, behind the chosen server. */
const bar = draw(536, 76, (d) => {
  const fade = (tone: string, most: number) =>
    d.linear(`0 ${tone} 0, .2 ${tone} ${most}, .8 ${tone} ${most}, 1 ${tone} 0`, 0);
  d.add(rect(0, 6, 536, 64, 0, { fill: fade('#0a1030', 0.78) }));
  for (const y of [5, 69]) d.add(rect(0, y, 536, 2, 0, { fill: fade(GOLD.bright, 0.9) }));
});

/** The frame of the age rating. */
const shield = draw(180, 220, (d) => {
  const shape = 'M90 8C112 24 140 32 170 32V112C170 162 134 194 90 212C46 194 10 162 10 112V32C40 32 68 24 90 8z';
  const inner = 'M90 28C110 40 132 47 154 48V112C154 152 126 178 90 194C54 178 26 152 26 112V48C48 47 70 40 90 28z';
  d.add(
    path(shape, { fill: '#1a0a14', opacity: 0.45, filter: d.blur(5), transform: 'translate(0 4)' }),
    path(shape, { fill: d.linear('0 #7fb2f4, .5 #2f62b8, 1 #16305e') }),
    path(inner, { fill: d.linear('0 #3f78cc, 1 #17335f'), stroke: '#ffe0a0', 'stroke-width': 1.4 }),
    gilded(d, shape, 4),
    gem(d, 90, 16, 9, RAMPS.ruby),
  );
});

/** Gilded lines over and under the text of a notice, and the light that it lies in. */
const flourish = draw(880, 540, (d) => {
  for (const y of [52, 494]) {
    const line = d.linear(`0 ${GOLD.middle} 0, .5 ${GOLD.middle}, 1 ${GOLD.middle} 0`, 0);
    d.add(rect(170, y, 540, 2, 0, { fill: line }), gem(d, 440, y + 1, 6));
  }
});
const light = draw(800, 430, (d) => {
  d.add(ellipse(400, 215, 400, 215, { fill: d.radial('0 #fffdf2 .7, 1 #fffdf2 0') }));
});

export default {
  'module_korvanil/denglu/bg2.png': flourish,
  'module_korvanil/denglu/ggmb_bg5.png': light,
  'login_m/denglu/loading.jpg': painting('login', ...WIDE),
  'login_m/denglu/hd_loading.jpg': painting('duskRoad', ...WIDE),
  'login_m/denglu/logo1.png': dense(logo()),
  'login_m/denglu/logo2.png': dense(logo(true)),
  'login_m/denglu/star.png': dense(plaque),
  'login_m/denglu/login_bar3.png': dense(bar),
  'icon_korvanil/logo.png': dense(mark('winged-emblem', 64, RAMPS.gold, RAMPS.ruby)),
  'login_m/login/kvl_bg.jpg': painting('frostPeaks', ...WIDE),
  'login_m/login/kvl2_bg.jpg': painting('morningCoast', ...WIDE),
  'login_m/login/chooseFu4.png': painting('greenValley', ...WIDE),
  'login_m/login/ggmb_bg5.png': dense(dialog(880, 540)),
  'login_m/login/zhdl_bg.png': dense(dialog(640, 400, 'paper', 400)),
  'login_m/dengluUI/zhuce_img.png': dense(dialog(640, 400, 'paper', 400)),
  'login_m/login/bg2.png': dense(shield),
} satisfies Record<string, Art>;
