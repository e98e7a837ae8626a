/*
 * Lays out the victory banner, with the title and crest at the top, a band with loaders and text
 * lower down, and a leave button below it. Transition `t0` fades in the crest and title while the
 * light grows from a fifth of its size around its centre pivot.
 */
import { crest, radiance, titleBand } from '#content/art/dungeonHud';
import { button, label, picture, screen } from '#content/ui/kit';
import { image, loader } from '@/engine/ui/author';

/**
 * Spread into each node except the button, so that the decoration doesn't take touches meant for
 * the map below.
 */
const passive = { touchable: false } as const;
/**
 * `as const` keeps 'center' and 'shrink' as literal types instead of plain strings.
 */
const centred = { align: 'center', autoSize: 'shrink' } as const;

/** The banner of a chapter that is won; the map stays playable around it, and the party in view. */
export const campaignVictory = screen(
  {
    light: image([440, -110, 400, 400], picture(radiance(400, 'gold')), {}, { ...passive, pivot: [0.5, 0.5] }),
    crest: image([320, -8, 640, 190], picture(crest('crossed-swords', 'steel', 'gold', 'gold')), {}, passive),
    title: label([480, 114, 320, 48], '战役胜利', 'headline', centred, passive),
    band: image([380, 420, 520, 52], picture(titleBand(520, 52)), {}, passive),
    n2: loader([520, 424, 240, 44], {}, { ...passive, alpha: 0.4 }),
    n0: loader([430, 424, 44, 44], {}, passive),
    n3: label([478, 424, 344, 44], '', 'body', centred, passive),
    n1: button([520, 484, 240, 72], '离开战役'),
  },
  {
    transitions: {
      t0: {
        steps: [
          ...['crest', 'title'].map((target) => ({ target, at: 0, ms: 300, prop: 'alpha', from: 0, to: 1 }) as const),
          { target: 'light', at: 0, ms: 500, prop: 'scale', from: 0.2, to: 1 },
        ],
      },
    },
  },
);
