/*
 * Joins the summon lobby, its dialogs, the pass, the trade windows and the treasure windows into
 * one package, and merges their pictures into one skins table. The main window is the common lobby
 * with the treasure children added, and it runs the lobby's own transitions.
 */
import { screen } from '#content/ui/kit';
import { joined } from '#content/ui/kit/joined';
import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { summonPictures } from '#content/ui/modes/kit/summon/art';
import { dialogParts } from '#content/ui/modes/kit/summon/dialogs';
import { lobbyChildren, lobbyParts, lobbyTransitions } from '#content/ui/modes/kit/summon/lobby';
import { definePackage } from '@/engine/ui/author';
import { trade, tradeSkins } from './lingjian/trade';
import { treasureChildren, treasureParts, treasureSkins } from './lingjian/treasures';
import { wheelSkins } from './lingjian/wheels';

/** The boss event of the gods. */

const land = { mood: 'frost', seed: 31, moon: [0.5, 0.2, 0.12], castle: [0.84, 0.66, 0.26], trees: false } as const;

const lingjian = definePackage(
  'lingjian',
  joined(trade, modePass('封神战令', '随机首领契约书'), lobbyParts, dialogParts, treasureParts, {
    lingjianmingtan_ui: screen(joined(lobbyChildren, treasureChildren), { transitions: lobbyTransitions }),
  }),
);
export default lingjian;

/**
 * These are plain spreads, so a file name given twice keeps the later picture. The pass reuses the
 * shared land and replaces just its moon.
 */
export const skins = {
  ...tradeSkins,
  ...treasureSkins,
  ...wheelSkins,
  ...summonPictures('lingjian', { land, tone: 'sapphire', shape: 'rune-sword' }),
  ...passPictures('lingjian/zhanling', {
    land: { ...land, moon: [0.84, 0.2, 0.1] },
    shape: 'rune-sword',
    tone: 'sapphire',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    lingjian: typeof lingjian;
  }
}
