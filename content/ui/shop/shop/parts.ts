import { speechBubble } from '#content/art/stores';
import { label } from '#content/ui/kit';
import { component, graph, holder, loader, nest } from '@/engine/ui/author';
import type { NodeOptions } from '@/engine/ui/schema';

/** Parts that the shop, the workshop and the gift-pack window share. */

export const INERT = { touchable: false } as const;
export const CENTRED = { align: 'center', autoSize: 'shrink' } as const;
export const PRESSED = { extension: 'button', button: { downScale: 0.97, sound: 'ui6' } } as const;

export const bubbleSkin = speechBubble();

/** The sold-out band around a point, as one child: a picture for code to load and its caption. */
export const stamp = (x: number, y: number, options: NodeOptions = {}) =>
  nest([x - 95, y - 30, 190, 60], 'soldOut', soldOut, { visible: false, ...INERT, ...options });

export const soldOut = component([190, 60], {
  band: loader([0, 0, 190, 60]),
  caption: label([26, 8, 138, 44], '已售罄', 'title', CENTRED),
});

export const bubble = component(
  [300, 116],
  {
    bg: loader([0, 0, 300, 116]),
    txt: label([22, 28, 256, 76], '', 'paper', { ...CENTRED, wrap: true }),
  },
  { transitions: { t0: { steps: [{ target: '', at: 0, ms: 240, prop: 'alpha', from: 0, to: 1 }] } } },
);

/** A shopkeeper who stands at `x`: head, body and skirt answer touches. */
export const host = (x: number) =>
  component([x + 170, 660], {
    stand: holder([0, 0, 10, 10]),
    zone1: graph([x - 110, 110, 220, 190], { shape: 'rect' }),
    zone2: graph([x - 130, 300, 260, 170], { shape: 'rect' }),
    zone3: graph([x - 150, 470, 300, 190], { shape: 'rect' }),
    bubble: nest([x - 150, 440, 300, 116], 'bubble', bubble, { visible: false, ...INERT }),
  });

/** Darkens a card that is sold out. */
export const veil = (w: number, h: number) =>
  graph(
    [7, 7, w - 14, h - 14],
    { shape: 'rect', color: 'rgba(4,6,16,0.55)', radius: 14 },
    { visible: false, ...INERT },
  );
