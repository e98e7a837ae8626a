/*
 * Holds the building blocks that several shop windows reuse: radio behaviour with its two page
 * conditions, loader shorthands, a reward row and a round button. They are plain option objects
 * and small factories, so an edit here reaches every window that spreads or calls them.
 */
import { type FeatureName, feature } from '#content/art/features';
import { cellList, label, picture } from '#content/ui/kit';
import { component, image, loader } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { CENTRED, INERT, PRESSED } from './parts';

/** Parts that the windows of offers and rewards share. */

export const SHRINK = { autoSize: 'shrink' } as const;
/**
 * The page names must stay equal to those in WHEN_UP and WHEN_SELECTED, since parts are matched to
 * a page by its name.
 */
export const CHOICE = {
  extension: 'button',
  button: { mode: 'radio', sound: 'ui1' },
  controllers: { button: ['up', 'selected'] },
} as const;
export const WHEN_UP = { pages: { button: ['up'] } } as const;
export const WHEN_SELECTED = { pages: { button: ['selected'] } } as const;

/** A picture that code loads. */
export const art = (rect: Rect, options: NodeOptions = {}) => loader(rect, { fit: 'scaleFree' }, options);

/**
 * Relates to both width and height, so the picture grows with the window beyond 1280 by 720.
 */
export const wallpaper = () => loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] });

/** A row of small item cells, with room for `cells` of them. */
export const rewards = (
  x: number,
  y: number,
  cells: number,
  align: 'left' | 'center' = 'left',
  options: NodeOptions = {},
) =>
  cellList([x, y, 92 * cells - 8, 84], 'itemNew_84', { layout: 'row', scroll: 'none', columnGap: 8, align }, options);

export const medallion = (look: FeatureName, title: string) =>
  component(
    [104, 112],
    {
      face: image([10, 0, 84, 84], picture(feature(look, 84))),
      title: label([0, 80, 104, 28], title, 'gold', { ...CENTRED, size: 19 }, INERT),
    },
    PRESSED,
  );
