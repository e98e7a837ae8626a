/**
 * Item icons: everything that the tables asked `iconFor` for, in the three sizes and folders that the client addresses:
 * resource/icon_korvanil/<id>.png (300 pixels), icon_korvanil_110/ and icon_korvanil_suoxiao/ (40 pixels).
 */
import { iconFor, wantedIcons } from '#content/art/icons';
import type { BuildStep } from '../build';

const FOLDERS = [
  ['icon_korvanil', 300],
  ['icon_korvanil_110', 110],
  ['icon_korvanil_suoxiao', 40],
] as const;

const step: BuildStep = {
  order: 20,
  inputs: ['content/tables'],
  async run({ modules, item, log }) {
    await modules('content/tables');
    iconFor('unknown');
    await Promise.all(
      [...wantedIcons].map(([id, design]) =>
        item(id, async (write) => {
          const [{ paint }, { goodsIcon }] = await Promise.all([import('../paint'), import('#content/art/goodsIcon')]);
          for (const [folder, size] of FOLDERS) {
            write(`resource/${folder}/${id}.png`, await paint(goodsIcon(design, size), 1));
          }
        }),
      ),
    );
    log(`${wantedIcons.size} item icons`);
  },
};
export default step;
