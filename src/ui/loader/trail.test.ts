/*
 * Drives a started game by taps and checks which window is current after each, to prove that
 * leaving a window leads back to its opener on the same tab.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { LoadModuleManager } from './LoadModuleManager';

/**
 * The test opens `fuli` with 2 - 1 = 1 and then taps `lanmu2`, so the tab expected at the end
 * comes from the tap.
 */
const WHEEL_TAB = 2;
let game: TestGame;
const loader = () => LoadModuleManager.getInstance();
const current = () => loader().getCurrWin()?.windowName ?? 'city';

/** Taps one after the other, and tells after each what is open. */
async function follow(...paths: string[]): Promise<string[]> {
  const seen: string[] = [];
  for (const path of paths) {
    // Strictly in turn: a path may lie in the window that the tap before it opened.
    await game.tap(path);
    await game.until(() => loader().curLoading() === '', 'it is loaded');
    await game.advance(1000);
    seen.push(current());
  }
  return seen;
}

beforeAll(async () => {
  game = await startGame({ content: true });
});
beforeEach(() => loader().closeAllWindow());
afterAll(() => game.stop());

test('who leaves a window comes back to the tab from which he has opened it', async () => {
  await game.open('fuli', WHEEL_TAB - 1);
  await game.tap(`CycleActivity_MWin/lanmu${WHEEL_TAB}`);
  expect(await follow('CycleActivity_MWin/m_btn_wheel', 'Zhuanpan_Win/btn_close')).toEqual(['zhuanpan', 'fuli']);
  // Checked before `btn_back` closes the window that holds the tab.
  expect(loader().getCurrWin()).toMatchObject({ openTab: WHEEL_TAB });
  expect(await follow('CycleActivity_MWin/btn_back')).toEqual(['city']);
});
