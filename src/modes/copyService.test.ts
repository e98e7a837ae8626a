/*
 * Runs the copy service in a started test game, feeding it server messages or sending requests and
 * then reading its state. One game serves all the tests, so what one test leaves in the service is
 * still there for the next. Time has to be advanced before a result can be checked.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import type { Command } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';

let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

async function receive(cmd: number, data: object): Promise<void> {
  game.server.broadcast(cmd as Command, data);
  await game.advance(100);
}

test('callbacks of the pause see the flag of the answer, which a refusal leaves alone', async () => {
  const seen: boolean[] = [];
  const note = () => seen.push(GConst.CC_1423_FLAG);
  GameService.copy.registCommand(1423, note, null);
  // A refused answer repeats the previous flag. The flag starts as true, so the refused 2 gives
  // true, 1 false, the refused 0 false, "-1" true, 4 false and 0 true.
  for (const [type, success] of [
    [2, 0],
    [1, 1],
    [0, '0'],
    ['-1', '1'],
    [4, true],
    [0, 1],
  ]) {
    await receive(1423, { type, success });
  }
  GameService.copy.removeRegist(1423, note);
  expect(seen).toEqual([true, false, false, true, false, true]);
});

test("only a dungeon floor's record raises the event; those of tower and endless mode name their floor", async () => {
  const { copy } = GameService;
  const heard = vi.fn();
  const floor = { door: 0, door_status: 0, boss: 0, sjInfo: {} };
  EventManager.addEvent(GEvent.UPDATE_DUNGEONS_EVENT, heard);
  await receive(12312, floor);
  // The id arrives as text here but is expected as the number 4 in `trialTowerIndex`.
  await receive(12437, { ...floor, id: '4' });
  await receive(12458, { ...floor, id: 1012 });
  EventManager.removeEvent(GEvent.UPDATE_DUNGEONS_EVENT, heard);
  expect(heard.mock.calls).toEqual([[floor]]);
  // All three messages store their floor in the same record, so the last one, 1012, is what
  // remains.
  expect([copy.trialTowerIndex, copy.endlessIndex, copy.dungeonsEventInfo?.id]).toEqual([4, 1012, 1012]);
  copy.reqBackCity();
  await game.advance(200);
  expect(copy.endlessIndex).toBe(-1);
});

test('the multiplier and the despair echo are stored on the server', async () => {
  const { copy } = GameService;
  copy.req12311(2, 3);
  copy.req12301(1);
  await game.advance(200);
  expect([copy.dungeonsInfo?.beishu, copy.huixiang_id]).toEqual([3, 2]);
});
