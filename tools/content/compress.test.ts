import sharp from 'sharp';
import { expect, test } from 'vitest';
import { draw, rect } from '#content/art/svg';
import { compress } from './compress';
import { paint } from './paint';

/** All colours of a rainbow, and none of them often. */
const rainbow = draw(360, 200, (d) => {
  for (let hue = 0; hue < 360; hue++) {
    for (let y = 0; y < 20; y++)
      d.add(rect(hue, y * 10, 1, 10, 0, { fill: `hsl(${hue}, ${y * 5 + 5}%, ${30 + y * 2}%)` }));
  }
});
const glow = draw(200, 200, (d) =>
  d.add(rect(0, 0, 200, 200, 0, { fill: d.radial('0 #fff 1, .4 #4af .6, 1 #4af 0') })),
);

test.each([
  { name: 'a glow', art: glow },
  { name: 'a rainbow', art: rainbow },
])('$name takes less than half, which nobody sees', async ({ art }) => {
  const picture = await paint(art, 2);
  const small = await compress(picture);
  expect(small.length).toBeLessThan(picture.length / 2);
  const seen = (file: Buffer) => sharp(file).flatten({ background: '#888' }).blur(3).raw().toBuffer();
  const [before, after] = await Promise.all([seen(picture), seen(small)]);
  expect(before.filter((value, i) => Math.abs(value - after[i]!) > 6)).toHaveLength(0);
});
