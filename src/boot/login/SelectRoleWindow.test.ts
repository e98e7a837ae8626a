/*
 * Runs the server window in a started game against a fixed list of three servers in two zones.
 * Each test goes through open(), which shows the window, waits for the list and reduces every row
 * to a tuple of name, open light, role text and last-server mark. What the window remembers lives
 * in localStore, so those keys are cleared before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { httpHandlers } from '#server/api';
import { startGame, type TestGame } from '#test/kit';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { localStore } from '@/engine/storage';
import type { UIComponent, UIList, UILoader } from '@/engine/ui';
import { LoginServerLayer } from './LoginServerLayer';
import { SelectRoleWindow } from './SelectRoleWindow';
import { lastServerKey } from './ServerChoice';

const servers = {
  1: { id: 1, qu: 1, fu_name: '晨星一服', status: 1, isnew: 0 },
  2: { id: 2, qu: 1, fu_name: '晨星二服', status: 3, isnew: 0 },
  3: { id: 3, qu: 2, fu_name: '银月一服', status: 2, isnew: 0 },
};

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, account: false });
  // The path has to match the list that initModule requests, or the rows never arrive.
  httpHandlers['gameConfig/config/serverList_code_korvanil_xin.json'] = () => servers;
});
afterAll(() => game.stop());
beforeEach(() => {
  for (const key of ['game_severId_', lastServerKey()]) localStore.remove(key);
});

const LIST = 'fuwuqi_ui2/qu_list';

const light = (row: number) => game.find<UIList>(LIST)!.itemView<UIComponent>(row)!.getChild<UILoader>('n12')!.url;

/**
 * Stores the remembered server before the window exists, because the window reads it when the list
 * arrives. The role always sits in slot 1, so it belongs to the first row of whichever zone is
 * shown.
 */
async function open(remembered?: string): Promise<(string | boolean)[][]> {
  if (remembered !== undefined) localStore.set('game_severId_', remembered);
  const window = new SelectRoleWindow();
  window.initModule({ 1: { server: 6, level: 12, name: '小夜' } });
  window.initEvent();
  window.show();
  const list = game.find<UIList>(LIST)!;
  // The list is loaded asynchronously; a count of 0 is falsy and keeps the wait going.
  await game.until(() => list.numItems, 'the servers show');
  return Array.from({ length: list.numItems }, (_, i) => {
    const child = (name: string) => list.itemView<UIComponent & { getChild(name: string): never }>(i)!.getChild(name)!;
    const { text, visible } = child('txt_quName') as { text: string; visible: boolean };
    const role = child('txt_ip1') as { text: string; visible: boolean };
    return [
      text,
      visible && (child('n12') as { visible: boolean }).visible,
      role.text,
      (child('n21') as { visible: boolean }).visible,
    ];
  });
}

test('a zone shows its servers with the roles of their slots; one under maintenance stays closed', async () => {
  const tip = vi.spyOn(LoginServerLayer, 'tip').mockImplementation(() => {});
  const choose = vi.spyOn(LoginServerLayer, 'callback_selServer').mockImplementation(() => {});
  expect(await open()).toEqual([
    ['晨星一服', true, 'Lv12 小夜', false],
    ['晨星二服', false, '', false],
  ]);
  expect(light(0)).toContain('state_1');
  // Row 1 is 晨星二服 with status 3: the tap gives one tip and the window stays.
  await game.tap(`${LIST}/#1`);
  expect([tip.mock.calls.length, game.find(LIST) !== null]).toEqual([1, true]);
  await game.tap(`${LIST}/#0`);
  expect([choose.mock.calls, LoginServerLayer.select_role, LoginServerLayer.select_sever]).toEqual([
    [['晨星一服']],
    1,
    1,
  ]);
  expect(game.find(LIST)).toBeNull();
});

// Server 3 is in the list and in zone 2, so that zone opens with its row marked. 0 takes the zone
// of the first row, and 99 isn't listed and falls back to zone 1; neither marks a row.
test.each([
  ['3', '银月一服', true],
  ['0', '晨星一服', false],
  ['99', '晨星一服', false],
])('the server of the last login (%s) chooses the zone', async (remembered, first, isMarked) => {
  const [[name, , , last]] = (await open(remembered)) as [(string | boolean)[]];
  expect([name, last]).toEqual([first, isMarked]);
  // Closes the window so that the next case finds its own list.
  await game.tap('fuwuqi_ui2/btn_back');
});

test('the server that was played on is marked, however it was chosen', async () => {
  // The main list numbers the server 12 and this window's list numbers it 2, so only the name can
  // connect them.
  WebParamInfo.getInfo().serverData = { 12: { fu_name: '晨星二服' } };
  localStore.set(lastServerKey(), '12');
  expect((await open()).map(([name, , , isLast]) => [name, isLast])).toEqual([
    ['晨星一服', false],
    ['晨星二服', true],
  ]);
});
