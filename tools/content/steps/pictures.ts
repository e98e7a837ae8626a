/**
 * Loose pictures: each file of `content/art/pictures` has a default export from path below resource/ to its art, such as
 * `{ 'hero_head/1001.png': head }`. Skins of UI packages stand with their package instead (see the step `ui`).
 */
import type { Art } from '#content/art/svg';
import { pictureItem } from '../pictureItem';
import type { FolderStep } from '../step';

const step: FolderStep<{ default: Readonly<Record<string, Art>> }> = {
  folder: 'content/art/pictures',
  list: ({ default: pictures }) => Object.entries(pictures).map(([path, art]) => pictureItem(`resource/${path}`, art)),
};
export default step;
