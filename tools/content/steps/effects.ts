/**
 * Frame effects: each file of `content/effects` has a default export from effect id to `Effect`.
 *
 *   resource/assets/eff/7038.png    the frames in one sheet
 *   resource/assets/eff/7038.json   where they lie in it, named from 1
 */
import type { Effect } from '#content/art/effect';
import type { FrameData } from '@/engine/SpriteSheet';
import type { BuildStep, Write } from '../build';

async function writeEffect(write: Write, id: string, { size, frames }: Effect): Promise<void> {
  const { packSheets } = await import('../paint');
  const { sheets, placed } = await packSheets(Object.fromEntries(frames.map((art, i) => [i + 1, art])), 1);
  if (sheets.length !== 1) throw new Error(`The effect ${id} is too large for one sheet`);
  const found = placed.map(({ name, art: { size: drawn }, x, y }): [string, FrameData] => {
    const [w, h] = drawn;
    const [offX, offY] = [Math.round((size[0] - w) / 2), Math.round((size[1] - h) / 2)];
    return [name, { x, y, w, h, offX, offY, sourceW: size[0], sourceH: size[1] }];
  });
  write(`resource/assets/eff/${id}.png`, sheets[0]!.png);
  write(`resource/assets/eff/${id}.json`, { file: `${id}.png`, frames: Object.fromEntries(found) });
}

const step: BuildStep = {
  order: 20,
  inputs: ['content/effects'],
  async run({ lazyModules, hash, item, log }) {
    const files = lazyModules<{ default: Readonly<Record<string, Effect>> }>('content/effects');
    const counts = await Promise.all(
      Object.entries(files).map(([name, load]) =>
        item(hash([`content/effects/${name}.ts`]), async (write) => {
          const effects = Object.entries((await load()).default);
          await Promise.all(effects.map(([id, effect]) => writeEffect(write, id, effect)));
          return effects.length;
        }),
      ),
    );
    log(`${counts.reduce((sum, count) => sum + count, 0)} frame effects`);
  },
};
export default step;
