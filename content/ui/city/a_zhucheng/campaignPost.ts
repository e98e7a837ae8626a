/*
 * Draws a tent with a soft shadow on the ground and makes it a button with a name plate across its
 * foot.
 */
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS } from '#content/art/palette';
import { draw, ellipse, g } from '#content/art/svg';
import { namePlate } from '#content/art/town/trim';
import { label, picture } from '#content/ui/kit';
import { component, image } from '@/engine/ui/author';

/**
 * The picture is 140 high and the button 160: the plate starts at 121, covers the tent's lower
 * edge and ends at 157.
 */
const tent = draw(150, 140, (d) => {
  d.add(
    ellipse(75, 122, 70, 14, { fill: d.radial('0 #05060f .6, 1 #05060f 0') }),
    g(
      { filter: d.shadow(0, 2, 3) },
      paintedShape(d, 'medieval-pavilion', { main: RAMPS.ruby, trim: RAMPS.gold }, 12, 4, 126),
    ),
  );
});

/** The tent from which the campaign sets out. */
export const campaignPost = component(
  [150, 160],
  {
    tent: image([0, 0, 150, 140], picture(tent)),
    plate: image([3, 121, 144, 36], picture(namePlate('ruby', 144))),
    name: label([12, 122, 126, 34], '战役', 'title', { size: 21, strokeWidth: 3, align: 'center', autoSize: 'shrink' }),
  },
  { extension: 'button' },
);
