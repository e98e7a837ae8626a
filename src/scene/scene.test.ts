/*
 * Drives the running game through map changes, revivals and scene messages, and checks both what
 * the player would see and what the client sends. One arena is started for the whole file and
 * entered anew before each test. Tests speak for the server with `arena.tell` or `fly`, move time
 * on with `advance` or `until`, then read `arena.sent`. Message 1500 is the request to enter a
 * map, so its presence or absence shows whether a change really led to a load. Mocks and gates on
 * shared services are undone inside the test that sets them.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { MAPS } from '#content/tables/kit/world';
import { fly } from '#server/scene';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { res } from '@/engine/res';
import { ResExtraZipMap } from '@/res/packs/ResExtraZipMap';
import { GameEffectLayer } from './GameEffectLayer';
import { GameHouseLayer } from './GameHouseLayer';
import { GameSceneManager } from './GameSceneManager';
import { viewPortCtrl } from './map/viewPortCtrl';

/** Maps with a ground of their own. */
const CAVE = MAPS.dungeon + 2;
const FROST = MAPS.dungeon + 4;

let arena: Arena;
beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(() => arena.enter());
afterAll(() => arena.game.stop());

/**
 * Waits until the scene service reports the map as the player's own, which comes later than the
 * call to `fly`.
 */
const entered = (map: number) =>
  arena.game.until(() => GameService.scene.mySceneInfo?.sceneid === map, `map ${map} is entered`);

/** Grid files go through `gate` until the returned function is called. */
function gateGrids(gate: () => Promise<unknown>): () => void {
  // The original function is kept so that the returned closure can put it back. Addresses without
  // `_mapMgr` pass straight through, and a gate that rejects makes the grid request fail.
  const { fetch } = res;
  res.fetch = async (address, ...rest) => {
    if (address.includes('_mapMgr')) await gate();
    return fetch(address, ...rest);
  };
  return () => {
    res.fetch = fetch;
  };
}

describe('a change of map', () => {
  test('brings the player in under the camera, on tiles that cover the screen', () => {
    const scene = GameSceneManager.I;
    const view = viewPortCtrl.I.viewRect;
    expect([scene.parent, scene.mAssetsLayer.visible]).toEqual([App.gameLayer, true]);
    expect(arena.player.logicPoint).toMatchObject({ x: START_X, y: START_Y });
    // The scene is shifted by the negative of the camera's corner, so the two add up to 0 on both
    // axes.
    expect([scene.x + view.x, scene.y + view.y, view.contains(arena.player.x, arena.player.y)]).toEqual([0, 0, true]);
    // The view is shrunk by one pixel on each side, so a rounding gap at the edge doesn't fail the
    // test.
    expect(scene.mMapLayer.getLocalBounds().rectangle.containsRect(view.clone().pad(-1))).toBe(true);
  });

  test('to the same map, or a failed one, changes nothing', async () => {
    const { player } = arena;
    const patrol = vi.fn();
    GEvent.event.regist(GEvent.UPDATE_XUNLUO, patrol);
    // The target is the map the player is already on: the patrol event fires once, yet the cell 1,
    // 1 is not taken over and no entry is requested.
    await arena.tell(1505, { result: 0, mapid: GameService.scene.mapID, x: 1, y: 1 });
    expect(patrol).toHaveBeenCalledOnce();
    GameSceneManager.I.lastMapid = 0;
    await arena.tell(1505, { result: 3 });
    expect([arena.sent(1500), player.logicPoint.x, arena.player === player]).toEqual([[], START_X, true]);
  });

  test.each([
    [GConst.MAINCITY_JUMP_YUESHEN2, 1],
    [GConst.MAINCITY_JUMP_YUESHEN1, 0],
  ])('to the city takes the scene off the screen (way back %i)', async (way, goOn) => {
    GConst.BACK_TO_MAINCITY = way;
    fly(arena.account, MAPS.city, 1, 1);
    await arena.game.until(() => arena.sent(1500).length, 'the entry is asked for');
    // Reset the code before the city reads it: it would start a tower run that lasts into the next test.
    GConst.BACK_TO_MAINCITY = 0;
    await entered(MAPS.city);
    // The scene has no parent any more, and the single entry request carries the continue value
    // that belongs to the way back.
    expect([GameSceneManager.I.parent, arena.sent(1500)]).toEqual([null, [{ sceneid: MAPS.city, continue: goOn }]]);
  });

  test('that is overtaken while its grid loads stays overtaken', async () => {
    let letPass = () => {};
    // The promise stays open until `letPass` is called, which holds the cave's grid in mid-load
    // for as long as the test needs.
    const ungate = gateGrids(() => new Promise<void>((done) => (letPass = done)));
    fly(arena.account, CAVE, START_X, START_Y);
    await arena.game.advance(300);
    // Nothing has been sent yet, which shows that the entry is requested after the grid has
    // loaded, not before.
    expect(arena.sent(1500)).toEqual([]);
    fly(arena.account, MAPS.city, 1, 1);
    await entered(MAPS.city);
    // The cave's grid arrives when the player is already in the city. The one request counted
    // below is the city's, so the late grid must not have caused a second.
    letPass();
    ungate();
    await arena.game.advance(1000);
    expect([GameSceneManager.I.parent, arena.sent(1500).length]).toEqual([null, 1]);
  });

  test('never waits for the picture pack of a map that was left', async () => {
    const packs = ResExtraZipMap.I;
    // Makes the picture pack of the cave alone count as missing. The download is stubbed too, so
    // that pack never arrives.
    const isMissing = vi.spyOn(packs, 'will_toDownZipMap').mockImplementation((map) => map === CAVE);
    const download = vi.spyOn(packs, 'startMapDownLoad').mockReturnValue();
    const isWhole = () => GameSceneManager.I.mMapLayer.isWhole;
    fly(arena.account, CAVE, START_X, START_Y);
    await entered(CAVE);
    await arena.game.advance(6000);
    // After six seconds the pack has been requested once and the map is still incomplete, although
    // the player has entered it.
    expect([download.mock.calls, isWhole()]).toEqual([[[CAVE]], false]);
    fly(arena.account, FROST, START_X, START_Y);
    await entered(FROST);
    // Would run into its time limit if the tiles of the new map were queued behind the cave's
    // missing pack.
    await arena.game.until(isWhole, 'the tiles are there');
    isMissing.mockRestore();
    download.mockRestore();
  });

  test('whose grid fails offers the way to the city, or another try', async () => {
    // Each grid request is refused until `ungate`, so the second flight fails just like the first.
    const ungate = gateGrids(() => Promise.reject(new Error('status 404')));
    fly(arena.account, FROST, START_X, START_Y);
    await arena.game.until(() => arena.game.sees('返回主城'), 'the way home is offered', 60_000);
    await arena.game.advance(500);
    await arena.game.tap('"返回主城"');
    expect(arena.sent(12317)).toHaveLength(1);
    fly(arena.account, FROST, START_X, START_Y);
    await arena.game.advance(1000);
    await arena.game.until(() => arena.game.sees('返回主城'), 'the way home is offered again', 60_000);
    await arena.game.advance(500);
    // Drops the errors gathered while grids were refused, so what is recorded from here on belongs
    // to the retry.
    arena.game.errors.length = 0;
    // The gate has to be lifted before the tap, or the retry would fail again.
    ungate();
    await arena.game.tap('"重试"');
    await entered(FROST);
    expect(arena.player.parent).toBe(GameSceneManager.avatarLayer);
  });

  test('after a revival elsewhere, the way back is not taken for the same map', async () => {
    const here = GameService.scene.mapID;
    // Swallows one push to the client: the server moves the account to the cave while the client
    // still believes it is on the old map.
    const push = vi.spyOn(arena.account, 'push').mockImplementationOnce(() => {});
    fly(arena.account, CAVE, START_X, START_Y);
    push.mockRestore();
    // The revival message is what takes the client to the cave, in place of the change it didn't
    // hear of.
    await arena.tell(1651, { mapid: CAVE, x: START_X, y: START_Y });
    await entered(CAVE);
    // The old map must count as a new one now. If the client still compared against it, this
    // flight would be ignored and `entered` would wait in vain.
    fly(arena.account, here, START_X, START_Y);
    await entered(here);
  });

  test('a revival on the same map heals and places the player without a load', async () => {
    arena.player.setHp(0);
    arena.player.updateState(GConst.OBJ_STATE_DIE);
    await arena.tell(1651, { mapid: GameService.scene.mapID, x: START_X + 3, y: START_Y });
    const { hp, maxhp } = arena.player.getInfo()!;
    // The player lives at full health three cells further on, and the empty list shows that no
    // entry was requested.
    expect([arena.player.isDead, hp, arena.player.logicPoint.x, arena.sent(1500)]).toEqual([
      false,
      maxhp,
      START_X + 3,
      [],
    ]);
  });

  test('the layers keep their order however they are shown', () => {
    const scene = GameSceneManager.I;
    scene.MAOXIAN_TICK(false);
    GameHouseLayer.I.MAOXIAN_TICK(true);
    // The scene is shown last but must still come first among the children, so the order can't
    // depend on when a layer is added.
    scene.MAOXIAN_TICK(true);
    expect(App.gameLayer.children.map(({ label }) => label)).toEqual(
      [scene, GameEffectLayer.I, GameHouseLayer.I].map(({ label }) => label),
    );
    GameHouseLayer.I.cleanAllChildren();
  });
});

describe('the scene service', () => {
  const heard = (cmd: 1502 | 1503 | 1515) => {
    const callback = vi.fn();
    GameService.scene.registCommand(cmd, callback, null);
    // This is the mock's live array: calls made after `heard` returns still appear in it, so tests
    // can take it before they send anything.
    return callback.mock.calls;
  };

  test('passes on the own step as it is sent, and drops its echo', async () => {
    const moves = heard(1503);
    GameService.scene.sendMove(START_X + 1, START_Y, '2');
    await arena.tell(1503, { id: GConst.myId, x: 9, y: 9, type: 1 }, { id: '77', x: 3.9, y: '4', type: 1 });
    // The first entry is the own step, reported on sending with the text 2 as a number. The echo
    // at 9, 9 is missing, and the other unit's 3.9 is cut to 3.
    expect(moves).toEqual([
      [GConst.myId, START_X + 1, START_Y, 2, 0],
      [77, 3, 4, 1, 0],
    ]);
    expect([GameService.scene.mySceneInfo?.x, GConst.FORCE_15041505]).toEqual([START_X + 1, false]);
  });

  test('turns texts into numbers, and what is absent into 0', async () => {
    const [leaves, items] = [heard(1502), heard(1515)];
    await arena.tell(1502, { id: '77' });
    await arena.tell(1515, { id: '5', goodsid: '200002', num: '2', x: '3', y: '4', isShow: '0', quality: '1' });
    // The leave message had no value for its first argument, hence the 0 before the id.
    expect([leaves, items]).toEqual([[[0, 77]], [[5, 200002, 2, 3, 4, 0, 0, 0, 0, 1, undefined, 0]]]);
  });

  test('finds the oldest object of a story label, at the cell it was moved to', async () => {
    const first = await arena.add(501, { bl: 'guai1' });
    await arena.add(502, { bl: 'guai1' });
    await arena.add(502, { bl: 'guai2' });
    GameService.scene.updataMonsterINfo({ mon_id: '501', x: 70, y: 90 });
    // Objects 501 and 502 share the label; the older one is returned, with the cell from the
    // update and not the one it appeared at.
    expect(GameService.scene.getMonsterBl('guai1')).toEqual({ bl: 'guai1', id: 501, x: 70, y: 90 });
    expect([first.logicPoint.x, GameService.scene.getMonsterBl('guai2')?.id]).toEqual([70, 502]);
  });

  test('allows three picks of an item, a second apart', async () => {
    const { scene } = GameService;
    const allowed: boolean[] = [];
    for (let attempt = 0; attempt < 3; attempt++) {
      scene.reqPickItem(8);
      allowed.push(scene.canPick(8));
      await arena.game.advance(1001);
      allowed.push(scene.canPick(8));
    }
    // The results come in pairs, right after a request and 1001 ms later. The first two requests
    // block the item for that second; after the third it stays blocked.
    expect(allowed).toEqual([false, true, false, true, false, false]);
  });

  test('searches the NPC of a transfer on the next map', async () => {
    await arena.tell(1522, { result: 1, npcid: '12' });
    await entered(arena.fly());
    await arena.game.advance(1200);
    // The id arrives as a text before the map change and is sent as the number 12 afterwards. The
    // stored id is back at 0, so the search isn't repeated on a later map.
    expect([arena.sent(1532), GameService.scene.transfer_npcid]).toEqual([[{ npcid: 12 }], 0]);
  });
});
