/*
 * Plays ordinary deeds, from a dungeon run to a stage event, in one game that the tests share, and
 * after each compares what shown() gives with what owned() gives for the server's player.
 * speakPlainly is called before the game starts, so it covers the start as well. What one test
 * changes is still there for the next, which is why the longer ones find their own way back before
 * they end.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { changeGood, findGood } from '#server/bag/equipment';
import type { Player } from '#server/Player';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { startGame, type TestGame } from '../kit';
import { goHome, hudShows } from '../kit/dungeonHud';
import { openModePass } from '../kit/modePasses';
import { speakPlainly } from '../kit/plainServer';
import { given, open, pass, until } from '../kit/scenes';
import { find } from '../kit/screen';
import { empty } from '../states/board';
import { wait } from '../states/boardNodes';
import { reach } from '../states/stages';
import { owned, shown } from './ledger';
import { dismissUpTo, fightOn, findFight, giveUp, leaveSettlement, press, setOut } from './moves';

const OFFERS = 'Shop_MWin/view_layer/#0/list';
const RECAST = 2;

let game: TestGame;
let player: Player;
beforeAll(async () => {
  speakPlainly();
  game = await startGame({ content: true });
  player = game.player;
});
afterEach(async () => {
  expect(shown()).toEqual(owned(player));
  await game.closeWindows();
});
afterAll(() => game.stop());

/**
 * press waits until each path is free and stands still; the second after it gives what the tap
 * opened time to come up before the next path is looked for.
 */
const steps = async (...paths: string[]) => {
  for (const path of paths) {
    await press(path);
    await pass(1000);
  }
};
const weapon = () => GameService.bag.getContainer(0)![GameService.bag.getWearKey(1)]!;

test('a run', () =>
  game.play(async () => {
    await setOut(1);
    await findFight();
    await fightOn();
    await giveUp();
    await leaveSettlement();
  }));

test('a draw', () =>
  game.play(async () => {
    await steps('NewMainCity/btn_mysc', 'Choukachi_MWin/n39');
    // Without this wait dismissUpTo could find the button free before the cards cover it and press
    // it too soon: two free looks a second apart are enough for it.
    await until(() => find('ChoukaIng'), 'the cards show');
    await dismissUpTo('Choukachi_MWin/n1');
  }));

test('a purchase', () =>
  game.play(async () => {
    await open('shop', 0);
    const { ingot } = player.detail;
    await steps(`${OFFERS}/#1`, 'HeChengZhuangTai/btn_ok');
    expect(Number(player.detail.ingot)).toBeLessThan(Number(ingot));
  }));

test('a reforged piece, whose new attributes are kept', () =>
  game.play(async () => {
    player.set({ gold: 5_000_000 });
    // A known value is written on the server first, so the last check can tell from its change
    // that the new attributes were kept.
    const before = '1;2;7;8';
    changeGood(player, findGood(player, weapon().id)!, { att3: before });
    await open('zhuangbei', RECAST);
    GEvent.event.notifyEvent(GEvent.SELECTED_EQUIP_CHONGZHU, weapon());
    await steps('btn_recast', '"保留"');
    expect(findGood(player, weapon().id)!.good.att3).not.toBe(before);
  }));

test('a board, up to the settlement of its run', () =>
  game.play(async () => {
    wait(player, 'plain');
    empty(player);
    await open('dafuweng', 0);
    await steps('n18/#1', 'n12');
    await pass(1000);
    await steps('BoardWindow/btn_die');
    await pass(5000);
    await dismissUpTo('BoardWindow/btn_close');
    await steps('QuestionPopUp/btn_left');
    await steps('RunResult/btn_claim');
    expect(game.sees('进行中')).toBe(false);
  }));

test('a pass', () =>
  game.play(async () => {
    await openModePass('FuWeng');
    await pass(1000);
    const before = owned(player);
    await steps('levels/#4/track0/#0');
    // The second half passes when at least one entry of before has changed or gone; the window
    // must also still be visible.
    expect([find('levels')?.visible, owned(player)]).toEqual([true, expect.not.objectContaining(before)]);
    await steps('btn_back');
  }));

test('a stage event', () =>
  game.play(async () => {
    // This reach comes from states/stages and takes the player; the one in moves walks the party.
    reach(player, 2);
    await given('calendar.begins', 'fogIsland');
    await open('miwuqundao', 0);
    await steps('side/btn_fight', 'kzzb/btn_fight');
    await hudShows();
    await goHome();
  }));
