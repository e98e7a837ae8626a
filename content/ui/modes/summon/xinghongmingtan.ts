/*
 * Builds a summon event from the shared lobby, dialogs and pass, adding its own trade windows and
 * the daily rotation. The main window takes the lobby children as they are, with the lobby's
 * transitions, and the skins are merged from the trade, summon and pass pictures.
 */
import { screen } from '#content/ui/kit';
import { joined } from '#content/ui/kit/joined';
import { modePass, passPictures } from '#content/ui/modes/kit/pass';
import { summonPictures } from '#content/ui/modes/kit/summon/art';
import { dialogParts } from '#content/ui/modes/kit/summon/dialogs';
import { lobbyChildren, lobbyParts, lobbyTransitions } from '#content/ui/modes/kit/summon/lobby';
import { definePackage } from '@/engine/ui/author';
import { rotationParts } from './xinghongmingtan/rotation';
import { trade, tradeSkins } from './xinghongmingtan/trade';

/** The boss event of the crimson abyss. */

const land = { mood: 'ember', seed: 41, moon: [0.5, 0.24, 0.14] } as const;

const xinghongmingtan = definePackage(
  'xinghongmingtan',
  joined(trade, modePass('幽渊战令', '随机首领契约书'), lobbyParts, dialogParts, rotationParts, {
    xinghongmingtan_ui: screen(lobbyChildren, { transitions: lobbyTransitions }),
  }),
);
export default xinghongmingtan;

/**
 * The land is spread into a new object for the pass, so changing its moon there leaves the summon
 * pictures on the original scene.
 */
export const skins = {
  ...tradeSkins,
  ...summonPictures('xinghongmingtan', { land, tone: 'ruby', shape: 'katana' }),
  ...passPictures('xinghongmingtan/zhanling', {
    land: { ...land, moon: [0.83, 0.22, 0.11] },
    shape: 'katana',
    tone: 'ruby',
  }),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinghongmingtan: typeof xinghongmingtan;
  }
}
