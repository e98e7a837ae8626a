/*
 * Holds the sizes, node options, transition steps and drop-down list that the equipment forge
 * pages share. The builders return fresh nodes or steps, so a page supplies just a position or a
 * target name. fadeOut ends by restoring alpha, because whatever is put into the node next would
 * otherwise stay invisible.
 */
import { label, panel, row } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect, TransitionStep } from '@/engine/ui/schema';

export const PAGE_SIZE = [1084, 616] as const;
export const CENTERED = { align: 'center', autoSize: 'shrink' } as const;
export const PASSIVE = { touchable: false } as const;
export const MIDDLE = { pivot: [0.5, 0.5] } as const;

export const backdrop = () => loader([0, 0, ...PAGE_SIZE], { fit: 'scaleFree' });
/** Where an effect is played. */
export const anchor = (rect: Rect, options: NodeOptions = {}) =>
  nest(rect, 'ui://common/empty', undefined, { ...PASSIVE, ...options });

/**
 * Opacity is complete at 160 ms, before the scaling ends at 260, so the overshoot of backOut is
 * seen in full. A `from` above 1 makes the target shrink into place.
 */
export const popIn = (target: string, from = 0.6): TransitionStep[] => [
  { target, at: 0, ms: 260, prop: 'scale', from: [from, from], to: [1, 1], ease: 'backOut' },
  { target, at: 0, ms: 160, prop: 'alpha', from: 0, to: 1 },
];

/** Fades out and is opaque again at the end, when code empties it. */
export const fadeOut = (target: string): TransitionStep[] => [
  { target, at: 0, ms: 300, prop: 'alpha', from: 1, to: 0 },
  { target, at: 300, prop: 'alpha', to: 1 },
];

/**
 * Two choices and the gap fill the list's width, 2 × 164 + 4 = 332, and six rows take 6 × 60 + 5 ×
 * 2 = 370 of its 372 px. A thirteenth would not fit, and the list does not scroll.
 */
const choice = row([164, 60], { title: label([8, 0, 148, 56], '', 'body', CENTERED) });

const dropButton = component(
  [352, 60],
  {
    bg: panel([0, 2, 352, 56], 'inset'),
    title: label([18, 0, 290, 60], '', 'gold', { autoSize: 'shrink', wrap: false }),
    arrow: image([310, 20, 28, 20], marks.arrow),
  },
  { extension: 'button', button: { downScale: 0.98, sound: 'ui6' } },
);

/** A button with up to twelve choices that open below it; code fits `bg` to them. */
const dropDown = component([352, 60], {
  btn: nest([0, 0, 352, 60], 'dropButton', dropButton),
  bg: panel([0, 62, 352, 392], 'tooltip', { visible: false }),
  list: list(
    [10, 72, 332, 372],
    { item: 'choice', layout: 'flowRow', columnGap: 4, lineGap: 2, scroll: 'none' },
    { visible: false },
  ),
});

/**
 * The rect covers just the closed button; the opened part hangs down to y + 454. Place it after
 * the nodes it has to cover.
 */
export const dropDownAt = (x: number, y: number) => nest([x, y, 352, 60], 'dropDown', dropDown);
export const partComponents = { choice, dropButton, dropDown };
