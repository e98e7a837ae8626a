/*
 * Plays several modes from their own window through a fight and on until the player is back from
 * it. The fights aren't fought out: `given` changes the player on the server, and the presses and
 * waits then follow what the client makes of it. Waits for windows get `LOADING`, as a map may
 * take longer to load than the 10 seconds that `until` allows by default.
 */
import type { StageEventName } from '#content/tables/kit/stageEvents';
import type { SummonEventName } from '#content/tables/kit/summonTokens';
import { isCovered } from '@/ui/windows/cover';
import { press } from '../journeys/moves';
import { chooseDifficulty, openBoards } from './boards';
import { arriveHome, hudShows, settled } from './dungeonHud';
import { arriveOnNode, isOffered, takeBlessing } from './endless';
import { given, loader, open, pass, until } from './scenes';
import { find } from './screen';
import { arriveOn } from './tower';

/** The modes as their players go through them: into a fight, on from there, and back to the mode's own window. */

const LOADING = 30_000;
const LINE_UP = 'PrepareForBattleWindow/n0/n3';

async function leave(): Promise<void> {
  await until(() => !isCovered(), 'the window of the mode shows', LOADING);
  await pass(1000);
  loader().closeAllWindow();
}

const opens = (name: string): Promise<void> => until(() => find(name), `"${name}" opens`, LOADING);

/** A banner takes no taps until it has come in. */
async function tapAway(banner: string, target = banner): Promise<void> {
  // A press that fails is swallowed and tried again, and the loop ends only when `find` no longer
  // meets the banner. `target` is for banners that are pressed on one of their parts.
  await opens(banner);
  while (find(banner)) await press(target, 3000).catch(() => {});
}

async function beatBoss(): Promise<void> {
  // The party has looked around: the way to the boss is taken in one step.
  await until(() => !isCovered(), 'the map shows', LOADING);
  await pass(1000);
  await given('dungeon.fight', 'boss');
  await given('dungeon.win');
}

export async function playBoard(map: number): Promise<void> {
  await given('boardNodes.none');
  await openBoards();
  await chooseDifficulty();
  await given('board.at', 3);
  // Closed and opened again, so that the next presses go to a window that was opened after the
  // change on the server.
  loader().closeAllWindow();
  await openBoards();
  await chooseDifficulty();
  await press('BoardWindow/n14/n0');
  await press('FightWindow/btn_fight');
  await press(LINE_UP);
  await arriveOn(map);
  await given('dungeon.clear');
  await tapAway('XhmtEndUI', 'XhmtEndUI/n2');
  await opens('FightResult');
  await arriveHome();
  await opens('BoardWindow');
  await leave();
}

export async function playEndless(): Promise<void> {
  await given('endless.healed');
  await open('wujinmoshi');
  await press('EndlessWin/n23/n3/#3');
  await press(LINE_UP);
  // The first round presses child 2 of the settlement's `n31`, the second child 1. Nothing in the
  // loop starts another run, so the first choice has to lead on to the next node by itself;
  // otherwise `arriveOnNode` would wait in vain in round two.
  for (const isLast of [false, true]) {
    await arriveOnNode();
    if (isOffered()) await takeBlessing();
    await given('dungeon.clear');
    await press('BattleMainUI/n102');
    await press('GoBackPanel/n5');
    await settled();
    await press(`SettlementWindow/n0/n31/#${isLast ? 1 : 2}`);
    await arriveHome();
  }
  await pass(2000);
  await leave();
}

/**
 * Ends with the mode's window still open, as it doesn't call `leave`; whoever plays on from here
 * starts with that window on the screen.
 */
export async function playAbyss(): Promise<void> {
  await open('wuguangshenyuan', 0);
  await press('WuGuangShenYuan_MWin/n79');
  await press(LINE_UP);
  await hudShows();
  await given('dungeon.clear');
  await press('BattleMainUI/n82');
  await settled();
  await pass(2500);
  await press('SettlementWindow/n0/n26');
  await arriveHome();
  await opens('WuGuangShenYuan_MWin');
  await pass(1000);
}

/** A stage of two layers. */
export async function playStage(event: StageEventName, key: 'miwuqundao' | 'RDomain'): Promise<void> {
  await given('stages.reach', 7, event);
  await given('stages.curses', 5, event);
  await open(key, 0);
  await press('side/btn_fight');
  await press('kzzb/btn_fight');
  // Each layer has its own boss and its own banner, but the settlement comes only once, after the
  // second.
  for (let layer = 1; layer <= 2; layer++) {
    await hudShows();
    await beatBoss();
    await tapAway('MiWuEndUI');
  }
  await settled();
  await press('SettlementWindow');
  await arriveHome();
  // `key` serves twice: it names the module to open, and here the window to find.
  await opens(key);
  await leave();
}

/**
 * `key` is the module to open, while `main` is the name by which paths find its window. The two
 * have to belong together, or the press after opening finds nothing.
 */
export async function playSummoned(event: SummonEventName, key: 'xhmt' | 'lingjian', main: string): Promise<void> {
  await given('summon.boss', event, 4);
  await open(key);
  await press(`${main}/n8/n11`);
  await press(LINE_UP);
  await hudShows();
  await beatBoss();
  await tapAway('XhmtEndUI', 'XhmtEndUI/n2');
  await press('jiesuan_minghong/n12', LOADING);
  await opens(main);
  await leave();
}
