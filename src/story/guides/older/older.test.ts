/*
 * Drives the older guide through a simulated client and checks what the player sees and which
 * requests go out. The tests share one runner and one dungeon, entered once before them; the
 * runner is destroyed after each test, so a test that needs the guide starts it again. Progress
 * comes from record, which supplies the server's step list and then raises the event that opens a
 * step. Waits let the guide's own timers run, so their lengths are part of what is checked.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { enterDungeon } from '#test/kit/dungeon';
import { hudShows } from '#test/kit/dungeonHud';
import { game, requests, tapBlank, wait, withGuideClient } from '#test/kit/guideClient';
import { given, pass, until } from '#test/kit/scenes';
import { find } from '#test/kit/screen';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { raise } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UIObject } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { CameraPan } from '../../campaign/CameraPan';
import { NEvent } from '../NEvent';
import { type Box, boxOf, contains, stageBox } from '../onScreen';
import { NGManager } from '../page/NGManager';
import { NewerManager } from './NewerManager';
import { NewGuildForRelogin } from './NewGuildForRelogin';
import { S_NewerGuild } from './S_NewerGuild';

withGuideClient();
const runner = NewerManager.getInstance();
beforeAll(async () => {
  await game.play(() => enterDungeon());
  GameService.copy.req1423(1, 'test');
});
afterEach(() => runner.destroy());

/**
 * Two opposite corners stand for the whole box, since its sides are parallel to the axes: a box at
 * 10, 20 sized 30 by 40 gives 10, 20 and 40, 60.
 */
const corners = ({ x, y, width, height }: Box) => [
  { x, y },
  { x: x + width, y: y + height },
];

/** The server has recorded the steps up to this one. */
async function record(done: number): Promise<void> {
  // With done = 1, step 1 gets 1 and steps 2 to 5 get 0; with 3, the whole first guide counts as
  // recorded.
  const steps = (...ids: number[]) => ids.map((id) => ({ id, xinshou_yd_type: Number(id <= done) }));
  await game.play(() => given('guides.olderRecords', { 1: steps(1, 2, 3), 2: steps(4, 5) }));
  raise(NEvent.XINSHOU_OPENSTEP);
  await wait(100);
}

test('it stays idle unless it is started, and on any other map than its own', async () => {
  await record(1);
  runner.initEvent();
  await record(1);
  expect([runner.isInNewerState, requests(1422), !!game.find('NewGuildTalk')]).toEqual([false, [], false]);
});

test('once started, it plays its steps, reports their triggers and tells the story between guides', async () => {
  const { mNewcomerGuild: tables } = LocalConfig;
  // Bound before the spy replaces the method; calling tables.getXinshouOne inside the mock would
  // recurse without end.
  const guideRow = tables.getXinshouOne.bind(tables);
  const mapid = Number(GameService.scene.mySceneInfo!.sceneid);
  vi.spyOn(tables, 'getXinshouOne').mockImplementation((id) => guideRow(id) && { ...guideRow(id)!, mapid });
  const reports = () => requests(1421).map((data) => Object.values(data!).join());
  runner.initEvent();
  await record(0);
  expect([runner.isInNewerState, requests(1422), reports()]).toEqual([true, [{ type: 0 }], ['1,1']]);

  await record(1);
  await wait(900);
  expect([game.sees('移动到火光处'), CameraPan.I.point.x > 0]).toEqual([true, true]);
  await wait(2100);
  expect([!!game.find('NewGuildTalk'), CameraPan.I.point.x]).toEqual([false, 0]);
  // At x = 87 the move is still short of the trigger and must add no report; one cell further, 86
  // sets it off.
  GameService.scene.sendMove(87, 100, 1);
  expect(reports()).toEqual(['1,1']);
  GameService.scene.sendMove(86, 100, 1);
  expect(reports()).toEqual(['1,1', '1,2']);

  await record(3);
  await wait(5000);
  expect([game.sees('点击攻击'), reports().length]).toEqual([true, 2]);
  for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, 640, 300);
  await wait(2000);
  expect([game.sees('点击攻击'), game.sees('而剑就在手边'), reports()[2]]).toEqual([false, true, '2,1']);

  // Recording 4 and 5 in turn completes the second guide, after which the story shows.
  for (const step of [4, 5]) {
    await record(step);
    await wait(3000);
  }
  expect(game.sees('没有退路')).toBe(true);
  await wait(5000);
  expect([runner.isInNewerState, !!game.find('NewGuildGushi'), requests(1001)]).toEqual([false, false, []]);
});

test('it places a monster, walks an NPC, opens a portal, and takes all of them away', async () => {
  const { OBJTYPE_GUILD, OBJTYPE_GUILD_PROTAL } = ObjTypeCons;
  const [npc, monster] = [1001, 1002];
  const step = new S_NewerGuild();
  Object.assign(step.cells, { time: '500', rolemove: `${npc};2;150;250`, generate: `${monster};30;40` });
  // Positions are turned back into map cells, and a missing object stays null; clone gives each
  // result its own point before the next conversion.
  const cells = () =>
    [
      GameSceneManager.getObj(npc, OBJTYPE_GUILD),
      GameSceneManager.getObj(monster, OBJTYPE_GUILD),
      GameSceneManager.getObj(1012, OBJTYPE_GUILD_PROTAL),
    ]
      .map((object) => object && MapUtil.toLogicByXY(object.x, object.y).clone())
      .map((cell) => cell && [cell.x, cell.y]);
  runner.stage.show(step);
  runner.stage.figures.addPortal(9002);
  // The walk lasts 500, so the NPC is still short of 150, 250 at this check and has arrived after
  // the wait of 600.
  expect(cells()).toEqual([
    [164, 267],
    [30, 40],
    [553, 163],
  ]);
  await wait(600);
  expect(cells()[0]).toEqual([150, 250]);
  runner.destroy();
  expect(cells()).toEqual([null, null, null]);
});

test('its page guide pauses before a highlight of the line-up', async () => {
  const hud = moduleLoader().getBattleView()!;
  runner.newerType = 2;
  runner.showComRegion1(hud, hud.view.m_map, LocalConfig.gaoliang[109]!, hud.view.m_map);
  // The highlight is still held back at 500; by 600 it takes a tap on blank space and asks for the
  // next step.
  await wait(500);
  expect(!!game.find('NewGuildRegionShow')).toBe(false);
  await wait(100);
  await tapBlank();
  expect(requests(1001)).toEqual([{ id: 1, type: 2 }]);
});

test('every kind of region frames its part of the battle view, with its caption on the screen', async () => {
  // Shows the region of one kind and returns its frame, or null when there is none; a caption, if
  // there is one, must fit inside the stage.
  const framed = (kind: number) => {
    runner.stage.overlay.setData(String(kind), 'Look');
    const [frame, note] = ['kuang', 'note'].map((name) => game.find<UIObject>(`regionView/${name}`));
    expect(!note || corners(boxOf(note)).every((corner) => contains(stageBox(), corner))).toBe(true);
    return frame && boxOf(frame);
  };
  const bar = 'BattleMainUI/com_skill';
  const parts = {
    1: 'BattleMainUI/test_joy',
    2: `${bar}/pro_hp`,
    3: 'BossHpPanel/boss_hpprogress',
    4: `${bar}/pro_mp`,
    5: `${bar}/skill1_1`,
    6: `${bar}/dj_1`,
    7: 'BattleMainUI/n14',
    8: 'BattleMainUI/map',
  };
  expect(framed(3)).toBeNull();
  await game.play(async () => {
    await given('dungeon.floor', 2);
    await pass(3000);
    await hudShows();
    await given('dungeon.toughen', 100);
    await given('dungeon.fight', 'boss');
    await until(() => find(parts[3]), 'the boss shows its life');
    await pass(2000);
  });
  for (const [kind, path] of Object.entries(parts)) {
    const frame = framed(Number(kind))!;
    const part = boxOf(game.find<UIObject>(path)!);
    expect([kind, corners(part).every((corner) => contains(frame, corner))]).toEqual([kind, true]);
    expect(frame.height - part.height).toBeLessThan(20);
  }
  // Integer keys run in ascending order, so kind 8, the map, is still framed here and must stay
  // framed through the resize. Both boxes are measured first and checked after the stage is
  // restored, so a failed check doesn't leave it altered.
  stage.scaleMode = 'fixedNarrow';
  stage.resize(2400, 1080);
  const [frame, map] = ['regionView/kuang', parts[8]].map((path) => boxOf(game.find<UIObject>(path)!));
  stage.scaleMode = 'showAll';
  stage.resize(1280, 720);
  expect(corners(map!).every((corner) => contains(frame!, corner))).toBe(true);
  expect(contains(framed(9)!, GameSceneManager.getPlayer()!.getGlobalPosition())).toBe(true);
});

test('steps lead across the ends of guides', () => {
  const step = new S_NewerGuild();
  expect(step.getLastBoostep(2, 4)).toMatchObject({ guide: 1, step: 3 });
  // The call above leaves the object at guide 1, step 3, so it serves as its own starting point: 3
  // + 1 lies past the last step of guide 1 and leads to guide 2.
  expect(step.getNextBoostep(step)).toMatchObject({ guide: 2, step: 4, exists: true });
  expect(step.setBoostep(2, 6, 0)).toMatchObject({ exists: false, cells: { name: '' } });
});

test.each([
  [6, [[6, 2]]],
  [7, []],
])('after a login, step %i of the line-up is delivered as %j', async (newer1001, calls) => {
  // The stub replaces the real repair and records its arguments: step 6 gives one call with 6 and
  // 2, step 7 gives none.
  const repair = vi.spyOn(GameService.guild, 'repair1001').mockImplementation(() => {});
  Object.assign(NGManager.I, { newer1001, newerType: 2 });
  NewGuildForRelogin.I.repeatStep();
  await wait(550);
  expect(repair.mock.calls).toEqual(calls);
});
