/*
 * Joins the layouts of the node windows into one record and paints the pictures that go with them.
 * The layouts exist once for both boards; only the pictures differ, through theme, folder and
 * seed.
 */
import { joined } from '#content/ui/kit/joined';
import { messageBoxes } from '#content/ui/modes/kit/boxes';
import { blessingParts } from './blessings';
import { curseParts } from './curses';
import { fightParts } from './fight';
import { nodePictures, ratingPictures } from './nodeArt';
import { questionParts } from './questions';
import { resultParts } from './result';
import { wayShopParts } from './wayShop';

/** What waits on the nodes of a board, the bag of a run and its end. */
export const nodeWindows = joined(
  fightParts,
  questionParts,
  curseParts,
  blessingParts,
  resultParts,
  wayShopParts,
  messageBoxes,
);

/**
 * The folders keep the keys of the two boards apart, while the ratings are added once for both.
 * The seeds lie far enough apart that the foes' landscapes use 41 to 43 on one board and 57 to 59
 * on the other.
 */
export const nodeSkins = {
  ...nodePictures(
    'dafuweng',
    {
      land: { mood: 'dusk', seed: 17, moon: [0.5, 0.2, 0.09], castle: [0.5, 0.62, 0.24] },
      tone: 'rose',
      foes: ['imp-laugh', 'ogre', 'daemon-skull'],
      emblem: 'perspective-dice-six-faces-random',
      shop: 'lantern-flame',
    },
    41,
  ),
  ...nodePictures(
    'sands',
    {
      land: { mood: 'sands', seed: 23, moon: [0.5, 0.2, 0.09], trees: false },
      tone: 'aqua',
      foes: ['gold-scarab', 'sand-snake', 'anubis'],
      emblem: 'hourglass',
      shop: 'camel-head',
    },
    57,
  ),
  ...ratingPictures,
};
