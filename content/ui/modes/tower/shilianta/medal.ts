import { medallion } from '#content/art/dungeonHud';
import type { Material } from '#content/art/icons';
import { label, picture } from '#content/ui/kit';
import { component, image } from '@/engine/ui/author';

/** A round button with its caption below. */
export const medal = (shape: string, tone: Material, caption: string) =>
  component(
    [100, 112],
    {
      sign: image([8, 0, 84, 84], picture(medallion(shape, tone, 'ink'))),
      title: label([-4, 82, 108, 30], caption, 'name', { size: 20, align: 'center', autoSize: 'shrink', wrap: false }),
    },
    { extension: 'button' },
  );
