/*
 * Pushes server messages straight into the client socket's dispatch and checks what the activity
 * service makes of them. The tests call `receive` and compare the service's fields or a red point
 * at once, without waiting for an answer. One game with content is shared by the tests, so what
 * one of them pushes may still be in the service for the next.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { row } from '#server/kit';
import { startGame, type TestGame } from '#test/kit';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { GameService } from '@/core/services/GameService';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
  void GameService.activity;
});
afterAll(() => game.stop());

const receive = (cmd: number, data: unknown) => CSSocket.getInstance().notifyEvent(String(cmd), cmd, 1, data, 0);

it('has the state and the red point of bought pass levels before anyone is told', () => {
  const { activity, myDetail } = GameService;
  const seen: unknown[] = [];
  // Notes what a listener can see at the moment it is told, which proves that both values are set
  // before the call.
  const look = () => seen.push([activity.get_12860()?.level, myDetail.redP.redp_dic?.[DefConst.RP_ZHANLING_CICLE_JL]]);
  activity.registCommand(12860, look, null, 12862);
  const { id, level } = row('mZhanling.parse_rc_zhanling_dengji', 4, 'level');
  const state = { qishu: 1, isVIP: 0, list: { [id]: { pt: 0, hj: 0, hj2: 0 } } };
  receive(12860, { ...state, level: level - 1 });
  receive(12862, { ...state, level });
  // Without a period number this push changes nothing: level and red point stay as they were.
  receive(12862, { level: 99 });
  receive(12860, { ...state, level, list: { [id]: { pt: 1, hj: 0, hj2: 0 } } });
  expect(seen).toEqual([
    [level - 1, 0],
    [level, 1],
    [level, 1],
    [level, 0],
  ]);
});

it('knows when a handbook task can be claimed', () => {
  const task = LocalConfig.maoxianshouce_Config.getMaoxianshouceByType(2)![0]!;
  const claimable = (missing: number, rw_lq_type: number) => {
    receive(12367, { zhangjieInfo: { zj_id: '2', list: { [task.id]: { rw_lq_type } } } });
    // One short of the goal gives 0, the goal itself 1, and a reward already taken 0 again.
    receive(11914, { type: task.type_rw, value: task.type_rwnum - missing });
    return GameService.activity.getTaskValue();
  };
  expect([claimable(1, 0), claimable(0, 0), claimable(0, 1)]).toEqual([0, 1, 0]);
});

it('flags the special claim from its ceiling on', () => {
  const ceiling = Number(LocalConfig.huodongInfo.getChouKaSp()!.ceiling);
  const flags = [ceiling, ceiling - 1].map((num) => {
    receive(2629, { num });
    return GameService.activity.mingyunChoukaSpRed;
  });
  expect(flags).toEqual([true, false]);
});

// Entries may be strings or numbers, and an object is read in ascending key order, so { 2: 7, 1:
// '8' } gives [8, 7].
it.each([
  [
    ['12', 40],
    [12, 40],
  ],
  [{ 2: 7, 1: '8' }, [8, 7]],
  [undefined, []],
])('takes the pushed gifts %j', (list, expected) => {
  // Keeps the event from the hub, which would take the offer at once.
  const raise = vi.spyOn(GEvent.event, 'notifyEvent').mockImplementation(() => {});
  receive(12415, { list });
  raise.mockRestore();
  expect(GameService.activity).toMatchObject({ tuisongLibao: expected, isTuisong: true });
});
