/*
 * Joins the parts of several modules into one package and gathers their pictures into one skins
 * map. The parts belong in the same package because they refer to each other by name, as
 * dafuweng_ui does when it nests coinInfo from lobbyParts.
 */
import { joined } from '#content/ui/kit/joined';
import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { definePackage } from '@/engine/ui/author';
import { boardParts } from './dafuweng/board';
import { difficultyParts } from './dafuweng/difficulty';
import { boardPictures } from './dafuweng/landArt';
import { lobbyParts } from './dafuweng/lobby';
import { nodeSkins, nodeWindows } from './dafuweng/nodes';
import { trade, tradeSkins } from './dafuweng/trade';

/** The dice board and the Sands board. */

const dafuweng = definePackage(
  'dafuweng',
  joined(trade, modePass('棋盘战令'), nodeWindows, lobbyParts, difficultyParts, boardParts),
);
export default dafuweng;

/**
 * Where two spreads give the same file name the later one wins, so the prefixes handed to
 * boardPictures and passPictures have to differ. A board and its pass repeat the same mood and
 * seed, dusk with 17 and sands with 23; change both together to keep their landscapes alike.
 */
export const skins = {
  ...tradeSkins,
  ...boardPictures('dafuweng', {
    land: { mood: 'dusk', seed: 17, moon: [0.76, 0.2, 0.08], castle: [0.5, 0.6, 0.24] },
    tone: 'rose',
    rim: 'bronze',
    emblem: 'perspective-dice-six-faces-random',
    foes: [
      ['imp-laugh', 'amber'],
      ['ogre', 'jade'],
      ['minotaur', 'bronze'],
      ['daemon-skull', 'violet'],
      ['crowned-skull', 'ruby'],
    ],
  }),
  ...boardPictures('sands', {
    land: { mood: 'sands', seed: 23, moon: [0.76, 0.18, 0.08], castle: [0.5, 0.62, 0.2], trees: false },
    tone: 'aqua',
    rim: 'amber',
    emblem: 'hourglass',
    foes: [
      ['gold-scarab', 'amber'],
      ['sand-snake', 'jade'],
      ['scorpion', 'ruby'],
      ['egyptian-sphinx', 'sapphire'],
      ['anubis', 'violet'],
    ],
  }),
  ...nodeSkins,
  ...passPictures('dafuweng/zhanling', {
    land: { mood: 'dusk', seed: 17, moon: [0.84, 0.24, 0.1], castle: [0.5, 0.62, 0.2] },
    shape: 'dice-six-faces-five',
    tone: 'rose',
  }),
  ...passPictures('dafuweng/sands', {
    land: { mood: 'sands', seed: 23, moon: [0.82, 0.2, 0.09], trees: false },
    shape: 'hourglass',
    tone: 'aqua',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    dafuweng: typeof dafuweng;
  }
}
