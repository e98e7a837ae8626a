/*
 * Holds the building blocks that the tabs of the character window share, and that the skill window
 * borrows: option sets, slots for loaded pictures, framed icons, transition steps and three small
 * components. The option sets are spread into or passed to nodes. The helpers turn a position into
 * a finished node and work out the offsets that the art needs.
 */
import { RAMPS } from '#content/art/palette';
import { picture, richLabel } from '#content/ui/kit';
import { component, image, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect, TransitionStep } from '@/engine/ui/schema';
import { iconRim, medal, sign } from './art';

export const PAGE_SIZE = [1084, 616] as const;
export const STILL = { touchable: false } as const;
export const CENTERED = { align: 'center', autoSize: 'shrink' } as const;
export const PARAGRAPH = { valign: 'top', wrap: true, lineSpacing: 4, autoSize: 'shrink' } as const;
export const PRESS = { extension: 'button', button: { downScale: 0.94, sound: 'ui6' } } as const;
/**
 * Declares the pages that UP and SELECTED refer to. A component whose nodes use either of them
 * needs this controller.
 */
export const RADIO = {
  extension: 'button',
  button: { mode: 'radio', sound: 'ui1' },
  controllers: { button: ['up', 'selected'] },
} as const;
export const UP = { pages: { button: ['up'] } } as const;
export const SELECTED = { pages: { button: ['selected'] } } as const;

/** A picture that code loads, stretched to the rectangle. */
export const slot = (rect: Rect, options: NodeOptions = {}) => loader(rect, { fit: 'scaleFree' }, options);
/** A picture that code loads over the whole screen. */
export const wallpaper = () => loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] });
/** An empty place for actors and effects. */
export const area = (rect: Rect, options: NodeOptions = STILL) => nest(rect, 'ui://common/empty', undefined, options);
/**
 * Takes the rectangle of the icon, not of the rim: iconRim paints a margin of 6, so rim(56, 68,
 * 96) becomes [50, 62, 108, 108] around a slot at (56, 68).
 */
export const rim = (x: number, y: number, size: number, options: NodeOptions = {}) =>
  image([x - 6, y - 6, size + 12, size + 12], picture(iconRim(size)), {}, options);
/**
 * The tuple type admits one tone, so sign gets no trim here.
 */
export const emblem = (x: number, y: number, size: number, ...[shape, ...tones]: [string, keyof typeof RAMPS]) =>
  image([x, y, size, size], picture(sign(shape, size, ...tones)));
export const medalOf = (rect: Rect, tone: keyof typeof RAMPS, shape: string, options: NodeOptions = {}) =>
  image(rect, picture(medal(RAMPS[tone], shape)), {}, options);
/**
 * Starts at 0, as popIn does, so steps for several targets in one transition run together.
 */
export const fadeIn = (target: string, ms = 220): TransitionStep => ({
  target,
  at: 0,
  ms,
  prop: 'alpha',
  from: 0,
  to: 1,
});
export const popIn = (target: string): TransitionStep => ({
  ...{ target, at: 0, ms: 260, prop: 'scale', from: [1.4, 1.4], to: [1, 1], ease: 'quadOut' },
});

const glow = component([640, 640], { role_g1: slot([0, 0, 640, 640]) });
/**
 * The text grows downwards from 30 and scrolls within the component; scrollingText may give it
 * another height, but the width stays 340.
 */
const description = component(
  [340, 150],
  {
    txt_content: richLabel([0, 0, 340, 30], '', 'body', {
      size: 20,
      valign: 'top',
      autoSize: 'height',
      lineSpacing: 4,
    }),
  },
  { scroll: 'vertical' },
);
const awakeningIcon = component([64, 64], { n3: slot([0, 0, 64, 64]), rim: rim(0, 0, 64) }, PRESS);

/**
 * These keys are the names that glowAt, scrollingText and the awakening lists look up.
 */
export const sharedComponents = { glow, description, awakeningIcon };

/** A description that scrolls, 340 wide. */
export const scrollingText = (x: number, y: number, height: number) =>
  nest([x, y, 340, height], 'description', description);

/** The light behind a portrait whose middle is at x. */
export const glowAt = (x: number) => nest([x - 320, -20, 640, 640], 'glow', glow, STILL);
/** The place of a portrait, which code puts at (550, 670), so that its middle is at x. */
export const portraitAt = (x: number) => area([x - 550, 40, 900, 576]);
