/*
 * Paints a red square with a rough filter in four arrangements and checks on which half of the
 * picture it ends up. Mirroring, nesting and shadows matter because `paint` chooses its painter by
 * what the SVG text contains, and each way has to put the square in the same place.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { rough } from '#content/art/buildings';
import { inlay } from '#content/art/posters';
import { type Art, draw, g, rect } from '#content/art/svg';
import { paint } from './paint';

const RED = rect(0, 0, 20, 20, 0, { fill: 'red' });
const stone = draw(20, 20, (d) => d.add(g({ filter: rough(d, 1, 1) }, RED)));

/** Which side of a picture of 40 × 20 is red. */
const CASES: Readonly<Record<string, [Art, string]>> = {
  'rough stone': [draw(40, 20, (d) => d.add(g({ filter: rough(d, 1, 1) }, RED))), 'left'],
  'mirrored stone': [
    draw(40, 20, (d) => d.add(g({ transform: 'translate(40) scale(-1 1)', filter: rough(d, 1, 1) }, RED))),
    'right',
  ],
  'stone in another picture': [draw(40, 20, (d) => d.add(inlay(stone, 20, 0))), 'right'],
  'stone in a picture with a shadow': [
    draw(40, 20, (d) => d.add(g({ filter: d.shadow(0, 0, 1) }, inlay(stone, 0, 0)))),
    'left',
  ],
};

test.each(Object.entries(CASES))('%s', async (_, [art, side]) => {
  const picture = await loadImage(await paint(art, 2));
  expect([picture.width, picture.height]).toEqual([80, 40]);
  const context = createCanvas(80, 40).getContext('2d');
  context.drawImage(picture, 0, 0);
  // At density 2 the picture is 80 by 40, so x 20 and 60 at height 20 are the middles of its
  // halves. The limits leave room for what the filter does to the colour.
  const isRed = (x: number) => {
    const [red, green, , alpha] = context.getImageData(x, 20, 1, 1).data;
    return red! > 150 && green! < 50 && alpha === 255;
  };
  expect([isRed(20), isRed(60)]).toEqual([side === 'left', side === 'right']);
});
