/**
 * Item icons: everything that the tables asked `iconFor` for, in the three sizes and folders that the client addresses:
 * resource/icon_korvanil/<id>.png (300 pixels), icon_korvanil_110/ and icon_korvanil_suoxiao/ (40 pixels).
 */
import { iconFor, wantedIcons } from '#content/art/icons';
import type { Item, ListingStep } from '../step';

const FOLDERS = [
  ['icon_korvanil', 300],
  ['icon_korvanil_110', 110],
  ['icon_korvanil_suoxiao', 40],
] as const;

const step: ListingStep = {
  inputs: ['content/tables'],
  async list({ modules }) {
    await modules('content/tables');
    iconFor('unknown');
    return [...wantedIcons].flatMap(([id, design]) =>
      FOLDERS.map(([folder, size]): Item => {
        const path = `resource/${folder}/${id}.png`;
        return {
          files: [path],
          key: [design, size],
          async make() {
            const [{ paint }, { goodsIcon }] = await Promise.all([
              import('../paint'),
              import('#content/art/goodsIcon'),
            ]);
            return { [path]: await paint(goodsIcon(design, size), 1) };
          },
        };
      }),
    );
  },
};
export default step;
