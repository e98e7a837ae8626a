/*
 * Compresses a glow and a rainbow, and checks which of them gets a palette, how much smaller the
 * glow becomes and that it still looks the same.
 */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { draw, rect } from '#content/art/svg';
import { compress } from './compress';
import { paint } from './paint';

/** All colours of a rainbow, and none of them often. */
const rainbow = draw(360, 200, (d) => {
  // 360 hues in 20 rows, from 5% to 100% saturation, are far more colours than the 256 of a
  // palette.
  for (let hue = 0; hue < 360; hue++) {
    for (let y = 0; y < 20; y++)
      d.add(rect(hue, y * 10, 1, 10, 0, { fill: `hsl(${hue}, ${y * 5 + 5}%, ${30 + y * 2}%)` }));
  }
});
const glow = draw(200, 200, (d) =>
  d.add(rect(0, 0, 200, 200, 0, { fill: d.radial('0 #fff 1, .4 #4af .6, 1 #4af 0') })),
);

test('a glow gets a palette, which nobody sees; a rainbow keeps its colours', async () => {
  const pictures = await Promise.all([glow, rainbow].map((art) => paint(art, 2)));
  const small = await Promise.all(pictures.map(compress));
  const metadata = await Promise.all(small.map((png) => sharp(png).metadata()));
  expect(metadata.map(({ isPalette }) => isPalette)).toEqual([true, false]);
  expect(small[0]!.length).toBeLessThan(pictures[0]!.length / 2);
  // Blurred on grey, as an eye would see it, dither evens out; single pixels may differ by more
  // than the 4 allowed below.
  const seen = (png: Buffer) => sharp(png).flatten({ background: '#888' }).blur(3).raw().toBuffer();
  const [before, after] = await Promise.all([seen(pictures[0]!), seen(small[0]!)]);
  expect(before.filter((value, i) => Math.abs(value - after[i]!) > 4)).toHaveLength(0);
});
