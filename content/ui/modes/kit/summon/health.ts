import { barFill, barTrack } from '#content/art/controls';
import { label, picture } from '#content/ui/kit';
import { component, image } from '@/engine/ui/author';

/** A boss's health in hundredths of a percent, with a text that code writes. */
export const bossHealth = (width: number) =>
  component(
    [width, 34],
    {
      track: image([0, 0, width, 34], picture(barTrack(24))),
      bar: image([3, 3, width - 6, 28], picture(barFill('boss', 20)), { fill: 'horizontal' }),
      n2: label([0, 0, width, 34], '', 'number', { align: 'center' }),
    },
    { extension: 'progress', progress: { value: 0, max: 10_000, title: 'none' } },
  );
