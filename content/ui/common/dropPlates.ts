/*
 * Draws the name plate of a ground item in three versions, one plain and two with a coloured rim.
 * The art is drawn once per version when the module loads; the name itself goes into `n1` later.
 */
import { INK, RAMPS, type Ramp } from '#content/art/palette';
import { draw, path, rect } from '#content/art/svg';
import { component, image } from '@/engine/ui/author';
import { label, picture } from '../kit';

const [WIDTH, HEIGHT] = [216, 26];

/** The name over an item on the ground, centred on the component's origin. Rare items get a lit rim. */
function plate(rim?: Ramp) {
  const art = draw(WIDTH, HEIGHT, (d) => {
    // Fades out towards both ends: the colour stays the same and its opacity rises over the first
    // 22 %, about 48 of 216 px, then falls again from 78 %.
    const band = (color: string, opacity: number) =>
      d.linear(`0 ${color} 0, .22 ${color} ${opacity}, .78 ${color} ${opacity}, 1 ${color} 0`, 0);
    d.add(rect(0, 1, WIDTH, HEIGHT - 2, 0, { fill: band(INK.night, rim ? 0.94 : 0.85) }));
    if (!rim) return;
    for (const y of [0, HEIGHT - 1.5]) d.add(rect(0, y, WIDTH, 1.5, 0, { fill: band(rim[1], 1) }));
    for (const x of [10, WIDTH - 10]) d.add(path(`M${x} 8l4 5l-4 5l-4 -5z`, { fill: rim[0], stroke: rim[2] }));
  });
  // Negative offsets put the origin in the middle: the plate runs from x -108 to 108 and from y -8
  // to 18.
  return component([WIDTH, HEIGHT], {
    bg: image([-WIDTH / 2, -8, WIDTH, HEIGHT], picture(art)),
    n1: label([-WIDTH / 2 + 14, -8, WIDTH - 28, HEIGHT], '', 'name', { size: 18, strokeWidth: 3, align: 'center' }),
  });
}

export const dropPlates = { balck_2: plate(), balck_3: plate(RAMPS.amber), balck_1: plate(RAMPS.aqua) };
