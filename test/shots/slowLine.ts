import { GameService } from '@/core/services/GameService';
import { chooseDifficulty, openBoards } from '../kit/boards';
import { enterCampaign } from '../kit/campaign';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { goHome, hudShows } from '../kit/dungeonHud';
import { given, loader, open, pass, type Scene, tap } from '../kit/scenes';
import { onSlowLine } from '../kit/slowLine';
import { drag, openHome } from '../kit/street';
import { arriveOn, enterTowerFloor } from '../kit/tower';

/** Each mode as it is entered on a slow line. */

const MIDDLE = [640, 600] as const;

export default {
  home: onSlowLine(async () => {
    await openHome();
    for (const way of [-900, -900, -900, 900]) await drag(MIDDLE, way);
    loader().closeAllWindow();
    await pass(1000);
    await openHome();
  }),
  board: onSlowLine(async () => {
    await openBoards();
    await chooseDifficulty();
    await given('board.at', 5);
    loader().closeAllWindow();
    GameService.party.req12911(1);
    await arriveOn(7002);
    await goHome();
  }),
  dungeon: onSlowLine(async () => {
    await enterDungeon();
    await hudShows();
    await leaveDungeon();
  }),
  tower: onSlowLine(async () => {
    await enterTowerFloor(3);
    await goHome();
  }),
  campaign: onSlowLine(async () => {
    await enterCampaign();
    await goHome();
  }),
  stage: onSlowLine(async () => {
    await given('stages.reach', 7, 'fogIsland');
    await open('miwuqundao', 0);
    await tap('side/btn_fight');
    await pass(900);
    await tap('btn_fight');
    await hudShows();
    await goHome();
  }),
} satisfies Record<string, Scene>;

/** These scenes are about what comes late; the screens themselves are inspected elsewhere. */
export const intended = { '*': [/^(?!Error: On a slow line|Error: Waited in vain)/] };
