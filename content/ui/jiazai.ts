/*
 * Defines the loading screen between two maps: a full background, a planet that takes 60 seconds
 * for one turn, a dark strip with the text, and a spinner. `skins` supplies the background and the
 * planet under the names of their loaders. The planet is drawn at 400 by 400 and enlarged as
 * vectors for its place at the bottom.
 */
import { citadel } from '#content/art/buildings';
import { blend } from '#content/art/moods';
import { painting } from '#content/art/paintings';
import { type Art, circle, dice, draw, g, path, rect } from '#content/art/svg';
import { definePackage, image, loader } from '@/engine/ui/author';
import { label, picture, screen, spinner } from './kit';

/**
 * Eight pixels of width are enough, since the shade changes from top to bottom only and the image
 * is stretched across the screen.
 */
const band = draw(8, 90, (d) =>
  d.add(rect(0, 0, 8, 90, 0, { fill: d.linear('0 #070b18 0, .35 #070b18 .8, 1 #070b18 .92') })),
);

/** Covers between two maps. */
const jiazai = definePackage('jiazai', {
  loading: screen(
    {
      img_jzbj: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      img_diqiu: loader(
        [410, 490, 460, 756],
        { fit: 'none', align: 'center', valign: 'middle' },
        { pivot: [0.5, 0.5], relate: ['center', 'bottom'] },
      ),
      n9: image([0, 630, 1280, 90], picture(band), {}, { relate: ['width', 'bottom'] }),
      n10: spinner(592, 170),
      txtx_sec: label(
        [390, 656, 500, 48],
        '正在加载...',
        'body',
        { align: 'center' },
        { relate: ['center', 'bottom'] },
      ),
    },
    {
      transitions: {
        t0: {
          autoPlay: true,
          times: 0,
          steps: [{ target: 'img_diqiu', at: 0, ms: 60000, prop: 'rotation', from: 0, to: -360 }],
        },
      },
    },
  ),
});
/**
 * The declaration at the end of the module takes its type from this value, under the same name
 * that `definePackage` gets.
 */
export default jiazai;

/** A little planet with woods and towers all around it, which turns under those who wait. */
const planet = draw(400, 400, (d) => {
  const next = dice(12);
  const ball = circle(200, 200, 138);
  d.add(circle(200, 200, 196, { fill: d.radial('0 #ffe2a8 .5, .7 #ffcf8a .35, 1 #ffcf8a 0') }));
  // 72 steps of 5 degrees close the circle. What grows there is drawn upright at the top and then
  // turned about the centre.
  for (let i = 0; i < 72; i++) {
    const transform = `rotate(${i * 5 + next() * 3} 200 200)`;
    const h = 16 + next() * 20;
    // Rolled for the towers too, which don't use it. Moving it into the branch of the trees would
    // change the numbers of whatever follows a tower.
    const leaf = blend('#14423a', '#5f9a55', next());
    // Multiples of 9 become towers, eight in all; the rest are trees.
    if (i % 9) {
      // Three triangles, wider towards the ground. For `h` = 30 the tips start at 36 and the
      // lowest foot is at 64.2, beneath the top of the ball at 61, which is drawn later and covers
      // it.
      const tree = [0, 1, 2].map(
        (k) => `M200 ${66 - h + k * h * 0.24}l${h * (0.14 + k * 0.07)} ${h * 0.46}h${-h * (0.28 + k * 0.14)}z`,
      );
      d.add(path(tree.join(''), { transform, fill: leaf }));
    } else {
      const light = { stone: '#5b4a6a', lit: '#e7c7a8', lamp: '#ffd77a' };
      d.add(g({ transform }, citadel(d, i, 200, 66, 34, light)));
    }
  }
  d.add(g({}, circle(200, 200, 139, { fill: d.radial('0 #4fb3c9, .55 #256a9a, 1 #11274f', 0.38, 0.32, 0.8) })));
  const land = d.filter(
    '<feTurbulence type="fractalNoise" baseFrequency=".014" numOctaves="4" seed="7"/>' +
      '<feColorMatrix values="0 0 0 0 .36 0 0 0 0 .58 0 0 0 0 .33 9 0 0 0 -4.4"/>',
  );
  // The same noise and seed as `land` with a higher threshold: land appears above 4.4 / 9 = 0.49,
  // peaks above 5.3 / 9 = 0.59. So peaks rise inside land, and a seed changed in one filter must
  // change in both.
  const peaks = d.filter(
    '<feTurbulence type="fractalNoise" baseFrequency=".014" numOctaves="4" seed="7"/>' +
      '<feColorMatrix values="0 0 0 0 .86 0 0 0 0 .78 0 0 0 0 .55 9 0 0 0 -5.3"/>',
  );
  // The clip cuts off the shadow ring and the blurs, which reach beyond the ball.
  d.add(
    g(
      { 'clip-path': d.clip(ball) },
      circle(200, 200, 138, { filter: land }),
      circle(200, 200, 138, { filter: peaks, opacity: 0.8 }),
      circle(150, 145, 175, { fill: 'none', stroke: '#0a0f2c', 'stroke-width': 90, opacity: 0.55, filter: d.blur(18) }),
      circle(200, 200, 138, { fill: 'none', stroke: '#ffe9bd', 'stroke-width': 6, opacity: 0.5, filter: d.blur(3) }),
    ),
  );
});

/** So large that a whole party can walk on its top. */
const GLOBE = 1040;
/**
 * The replacement needs exactly this text; if the planet is drawn at another size, nothing is
 * replaced and `size` no longer matches the picture. At 2.6 times its size, centred at 868 in its
 * loader, the ball has its top near 509.
 */
const globe: Art = {
  size: [GLOBE, GLOBE],
  svg: planet.svg.replace('width="400" height="400"', `width="${GLOBE}" height="${GLOBE}"`),
};

export const skins = { 'img_jzbj.png': painting('duskRoad'), 'img_diqiu.png': globe };

declare module '@/engine/ui/view' {
  interface UIPackages {
    jiazai: typeof jiazai;
  }
}
