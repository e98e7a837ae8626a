import { divider } from '#content/art/controls';
import { GOLD } from '#content/art/palette';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, draw, path, rect } from '#content/art/svg';

/** A landscape far behind the content of a window: dark and calm enough to read on. */
export function backdrop(options: SceneOptions, shade = 0.74): Art {
  return draw(1280, 720, (d) => {
    paintScene(d, { trees: false, vignette: 0.6, ...options });
    d.add(
      rect(0, 0, 1280, 720, 0, {
        fill: d.linear(`0 #0b1230 ${shade}, .5 #0a1028 ${shade - 0.08}, 1 #060a1a ${shade + 0.12}`),
      }),
    );
    // A lattice of fine lines ties the picture to the frames.
    let lattice = '';
    for (let x = -720; x < 1280; x += 60) lattice += `M${x} 0l720 720M${x + 720} 0l-720 720`;
    d.add(path(lattice, { stroke: GOLD.bright, 'stroke-width': 0.7, opacity: 0.05 }));
  });
}

/** The ground of a column of tabs, with a gilded line at its right. */
const column = (width: number): Art =>
  draw(width, 640, (d) => {
    d.add(
      rect(0, 0, width, 640, 0, { fill: d.linear('0 #070b1c .92, .8 #0c1430 .8, 1 #0c1430 .35', 0) }),
      rect(width - 5, 0, 3, 640, 0, {
        fill: d.linear(`0 ${GOLD.deep}, .12 ${GOLD.bright}, .6 ${GOLD.middle}, 1 ${GOLD.middle} 0`),
      }),
    );
  });

export const backgroundSkins = {
  'windowA_bg.png': backdrop({ mood: 'night', seed: 7, moon: [0.8, 0.22, 0.07] }),
  'windowC_bg.png': backdrop({ mood: 'dusk', seed: 3 }, 0.76),
  'ty_img3.jpg': backdrop({ mood: 'frost', seed: 12 }, 0.8),
  'img_z.png': column(190),
  'bg_dk.png': column(228),
  'xian_L.png': divider(560, false),
};
