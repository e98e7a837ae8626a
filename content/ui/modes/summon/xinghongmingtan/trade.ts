/*
 * Collects the shop, partner and message box parts of one event, and separately the pictures for
 * them, all in ruby with an ember scene.
 */
import { boxPictures, messageBoxes } from '#content/ui/modes/kit/boxes';
import { modePartners, partnerPictures } from '#content/ui/modes/kit/partners';
import { modeShop, shopPictures } from '#content/ui/modes/kit/shop';

/** The event's shop and partners. */
export const trade = { ...modeShop('冥月宝藏'), ...modePartners('note'), ...messageBoxes };

/**
 * The path prefixes repeat the package name, and shop and partners differ in seed, moon and shape
 * settings.
 */
export const tradeSkins = {
  ...boxPictures('xinghongmingtan', 'ruby'),
  ...shopPictures(
    'xinghongmingtan/shop',
    {
      land: { mood: 'ember', seed: 43, moon: [0.12, 0.2, 0.1] },
      roof: 'gate',
      tones: ['ruby', 'steel'],
      shape: 'katana',
    },
    true,
  ),
  ...partnerPictures('xinghongmingtan/partners', {
    land: { mood: 'ember', seed: 45, moon: [0.74, 0.18, 0.1] },
    tone: 'ruby',
    couple: [28, 9],
  }),
};
