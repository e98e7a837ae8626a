/*
 * Gathers the shop, partner and message box windows of one event into a single object of parts,
 * with a second object holding their pictures.
 */
import { boxPictures, messageBoxes } from '#content/ui/modes/kit/boxes';
import { modePartners, partnerPictures } from '#content/ui/modes/kit/partners';
import { modeShop, shopPictures } from '#content/ui/modes/kit/shop';

/** The event's shop and partners. */
export const trade = { ...modeShop('封神宝藏'), ...modePartners('note'), ...messageBoxes };

/**
 * All the keys are built from the lingjian prefix, while each scene has its own seed, 33 and 35.
 */
export const tradeSkins = {
  ...boxPictures('lingjian', 'sapphire'),
  ...shopPictures(
    'lingjian/shop',
    {
      land: { mood: 'frost', seed: 33, moon: [0.1, 0.18, 0.08], castle: [0.16, 0.64, 0.2], trees: false },
      roof: 'temple',
      tones: ['sapphire', 'gold'],
      shape: 'rune-sword',
    },
    true,
  ),
  ...partnerPictures('lingjian/partners', {
    land: { mood: 'frost', seed: 35, moon: [0.72, 0.16, 0.08], castle: [0.82, 0.64, 0.2], trees: false },
    tone: 'sapphire',
    couple: [38, 12],
  }),
};
