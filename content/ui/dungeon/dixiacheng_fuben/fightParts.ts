import { barTrack } from '#content/art/controls';
import type { Ramp } from '#content/art/palette';
import { shadeDisc, strip } from '#content/art/skillBar';
import { label, picture } from '#content/ui/kit';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';

/** What the skill bar and the boss panels are both made of. */

export const track = (w: number, h: number) => image([0, 0, w, h], picture(barTrack(h)));

/** A fill that lies `inset` pixels inside a track of that size. */
export const fill = (w: number, h: number, tones: Ramp, inset = 3, options: NodeOptions = {}) =>
  image([inset + 1, inset, w - 2 * inset - 2, h - 2 * inset], picture(strip(tones, h - 2 * inset)), {}, options);

export const BAR = { extension: 'progress', progress: { title: 'none', value: 0, max: 1 } } as const;

/** A shade that sweeps around a round thing. */
export const sweep = (rect: Rect) => image(rect, picture(shadeDisc(rect[2])), { fill: 'radial360' });

export const SMALL = { size: 18, strokeWidth: 3, autoSize: 'shrink' } as const;

const buffTime = component([32, 32], { bar: sweep([0, 0, 32, 32]) }, BAR);

export const buffList = (rect: Rect, options: NodeOptions = {}) =>
  list(rect, { item: 'buffItem', layout: 'row', scroll: 'horizontal', selection: 'none', columnGap: 2 }, options);

const buffItem = component([34, 34], {
  buff: loader([0, 0, 34, 34], { fit: 'scale' }),
  icon_1: loader([1, 1, 32, 32], { fit: 'scale' }),
  n3: nest([1, 1, 32, 32], 'buffTime', buffTime),
  n1: label([6, 12, 30, 24], '', 'number', SMALL),
});

/** A package with a `buffList` holds these too. */
export const buffComponents = { buffItem, buffTime };
