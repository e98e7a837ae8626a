/**
 * Frame effects: each file of `content/effects` has a default export from effect id to `Effect`.
 *
 *   resource/assets/eff/7038.png    the frames in one sheet
 *   resource/assets/eff/7038.json   where they lie in it, named from 1
 *
 * Those marked `avatar` go to resource/assets/avatar_morvathel.
 */
import type { Effect } from '#content/art/effect';
import type { FrameData } from '@/engine/SpriteSheet';
import type { Files, FolderStep } from '../step';

const LARGEST_SHEET = 2048;
const GAP = 2;

/** The frames of an effect are equally large, so they lie in a grid. */
async function makeEffect(path: string, { size, frames, center }: Effect): Promise<Files> {
  const [{ paintPart }, { toPng }, { createCanvas }] = await Promise.all([
    import('../paint'),
    import('../png'),
    import('@napi-rs/canvas'),
  ]);
  const [w, h] = frames[0]!.size.map(Math.ceil) as [number, number];
  const square = Math.ceil(Math.sqrt((frames.length * h) / w));
  const columns = Math.min(square, frames.length, Math.floor(LARGEST_SHEET / (w + GAP)));
  const height = Math.ceil(frames.length / columns) * (h + GAP);
  if (height > LARGEST_SHEET) throw new Error(`${path} is too large for one sheet`);
  const sheet = createCanvas(columns * (w + GAP), height);
  const [offX, offY] = [(center?.[0] ?? size[0] / 2) - w / 2, (center?.[1] ?? size[1] / 2) - h / 2].map(Math.round);
  const found: Record<number, FrameData> = {};
  const pictures = await Promise.all(frames.map((art) => paintPart(art, 1)));
  for (const [i, picture] of pictures.entries()) {
    const [x, y] = [1 + (i % columns) * (w + GAP), 1 + Math.floor(i / columns) * (h + GAP)];
    sheet.getContext('2d').drawImage(picture, x, y);
    found[i + 1] = { x, y, w, h, offX, offY, sourceW: size[0], sourceH: size[1] };
  }
  const file = `${path.slice(path.lastIndexOf('/') + 1)}.png`;
  return { [`${path}.png`]: await toPng(sheet), [`${path}.json`]: { file, frames: found } };
}

const step: FolderStep<{ default: Readonly<Record<string, Effect>> }> = {
  folder: 'content/effects',
  list: ({ default: effects }) =>
    Object.entries(effects).map(([id, effect]) => {
      const path = `resource/assets/${effect.avatar ? 'avatar_morvathel' : 'eff'}/${id}`;
      return { files: [`${path}.png`, `${path}.json`], key: effect, make: () => makeEffect(path, effect) };
    }),
};
export default step;
