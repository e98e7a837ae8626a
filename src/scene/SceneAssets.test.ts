/*
 * Runs the scene's object registry, its drawing order, the NPC manager and the potion list against
 * one arena that is started once and entered anew before each test. Bare containers with a spied
 * recycle serve where only keys, parents and pooling count; arena actors serve where living,
 * ownership or hit tests matter. Order is checked as a list of ids from back to front, with the
 * own player shown as "me".
 */
import { Container, Rectangle } from 'pixi.js';
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Arena, START_X, START_Y } from '#test/kit/arena';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { L_npc } from '@/config/tables/L_npc';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { GameSceneManager } from './GameSceneManager';
import { HpPos } from './HpPos';
import { VtyAstar } from './map/VtyAstar';
import { NpcManager } from './NpcManager';
import type { SceneThing } from './SceneAssets';

let arena: Arena;
beforeAll(async () => {
  arena = await Arena.start();
});
beforeEach(() => arena.enter());
afterAll(() => arena.game.stop());

const assets = () => GameSceneManager.assets;
const idsOf = (things: readonly Container[]) =>
  things.map((one) => (one === arena.player ? 'me' : (one as SceneThing).id));
const actors = () => idsOf(GameSceneManager.avatarLayer.children);
/**
 * The spied recycle counts how often the registry hands the object back. Later fields win, so a
 * test can set y, quality or label.
 */
const thing = (id: number, fields: object = {}) => Object.assign(new Container(), { id, recycle: vi.fn() }, fields);
/**
 * With the own id as owner the monster counts as one of the party, not as a foe.
 */
const pet = (id: number) => arena.add(id, { owner_id: GConst.myId });

describe('the registry', () => {
  test('pools what loses its key, but never the own actor', () => {
    const [older, newer] = [thing(1), thing(1)];
    // Both things share one key, so the second pushes out the first. Adding the same object again
    // must not recycle it, hence the expected counts 1 and 0.
    for (const one of [older, newer, newer]) assets().addObj(one, ObjTypeCons.OBJTYPE_PORT);
    expect([older.parent, older.recycle.mock.calls.length, newer.recycle.mock.calls.length]).toEqual([null, 1, 0]);
    const { player } = arena;
    assets().removeObj(GConst.myId, ObjTypeCons.OBJTYPE_SERVER);
    expect([player.parent, player.isAsset(), GameSceneManager.getPlayer()]).toEqual([null, true, null]);
    // The arena is shared, so the own actor goes back under its key.
    assets().addObj(player, ObjTypeCons.OBJTYPE_SERVER);
  });

  test('a reset pools each object once, with or without a parent, but for the reserved ground items', () => {
    const [actor, loose, drop, effect, reserved] = [thing(1), thing(2), thing(3), thing(4), thing(10_000_001)];
    assets().addAuto(actor);
    assets().markObj('loose', loose);
    assets().addDropItem(drop, 3, 1, 1, 0);
    assets().addToEffect(effect);
    // The reserved item leaves the layer and the dictionary like the rest; only its recycle call
    // is left out.
    assets().addObj(reserved, ObjTypeCons.OBJTYPE_DROPITEM);
    assets().reset();
    expect([actor, loose, drop, effect, reserved].map((one) => one.recycle.mock.calls.length)).toEqual([1, 1, 1, 1, 0]);
    expect([
      assets().children.flatMap((layer) => layer.children),
      assets().getmDic().size,
      assets().getDropIds(),
    ]).toEqual([[], 0, {}]);
  });

  test('tells monsters, pets and the dead apart', async () => {
    const [near, far] = [
      await arena.add(1, { x: START_X + 30 }),
      await arena.add(2, { x: START_X + 30, y: START_Y + 1 }),
    ];
    // At 120 cells this monster is past the limit of 99, so it can't be the nearest, yet it is
    // still listed among the monsters around.
    await arena.add(3, { x: START_X + 120 });
    expect([assets().getMinDisMonster()?.id, assets().getMinDisMonster(1)?.id]).toEqual([1, 2]);
    await pet(4);
    expect([idsOf(assets().showAroundMonList()), idsOf(assets().showAroundPet())]).toEqual([[1, 2, 3], [4]]);
    expect([assets().isAattleList('4'), assets().isAattleList(1)]).toEqual([true, false]);
    // The pixel lies within the hit areas of both monsters; the search runs from the front, so 2
    // answers first.
    const tapped = () => assets().getClickObj(near.x - 40, near.y - 10)?.id;
    expect(tapped()).toBe(2);
    // A dead unit stays on the layer but no longer takes taps, so the same pixel now finds 1.
    far.updateState(GConst.OBJ_STATE_DIE);
    expect([tapped(), idsOf(assets().getPointDisMonster(near.logicPoint, 2))]).toEqual([1, [1]]);
  });

  test('picks up the plain drop under the feet', () => {
    expect(assets().pickUnderFeet()).toBe(0);
    assets().addDropItem(thing(0), 31, START_X, START_Y, 0);
    // A call without a cell means the player's own. Exactly one request is expected, so the
    // earlier attempt on an empty cell sent none.
    expect([assets().pickUnderFeet(), arena.sent(1512)]).toEqual([31, [{ itemid: 31, tx: START_X, ty: START_Y }]]);
  });
});

describe('the drawing order', () => {
  test('monsters stand by depth below the party, and effects keep their place', async () => {
    // Sorted by depth, y 9999 would bring this effect to the front; it is expected to stay at the
    // very back.
    assets().addOnceObj(thing(-7, { y: 9999 }), true);
    await pet(11);
    await arena.add(1, { y: START_Y + 9 });
    await pet(12);
    await arena.add(2, { y: START_Y - 9 });
    // No sort is called here; the running game has to do it by itself. Monster 1 has a greater y
    // than the player, yet stays below the pets.
    await arena.game.advance(300);
    expect(actors()).toEqual([-7, 2, 1, 12, 11, 'me']);
  });

  test('a story scene orders everybody by depth, and is left alone for a while', async () => {
    await arena.add(1, { y: START_Y + 9 });
    GameSceneManager.sortByJuqing();
    expect(actors()).toEqual(['me', 1]);
    // A normal sort would put the player on top, so the unchanged order shows that it held back.
    assets().sortNormal();
    expect(actors()).toEqual(['me', 1]);
  });

  test('in a time stop, the lift leaves above the shade, and in order, what stood above it', async () => {
    const monster = await arena.add(1);
    GEvent.event.notifyEvent(GEvent.SPACE_STOP, true);
    // Adding a child again moves it to the end, so the order before the sort is me, -1, 1, -2.
    // Only the player stands below the shade and has to be lifted.
    GameSceneManager.avatarLayer.addChild(thing(-1, { label: 'shade' }), monster, thing(-2));
    assets().sort();
    // Ended before the check, so a failure here doesn't leave the time stop on for later tests.
    GEvent.event.notifyEvent(GEvent.SPACE_STOP, false);
    expect(actors()).toEqual([-1, 1, -2, 'me']);
  });

  test('the lift leaves an effect in front of the monster that it was in front of', async () => {
    const monster = await arena.add(1);
    GameSceneManager.avatarLayer.addChild(arena.player, monster, thing(-1));
    assets().sort();
    expect(actors()).toEqual([1, -1, 'me']);
  });

  test('common drops lie by depth, precious ones above them by quality', () => {
    const drops = [
      [7, 1],
      [6, 9],
      [5, 8],
      [6, 2],
      [1, 9],
      [3, 3],
    ];
    // The index becomes the id. Qualities 5, 1 and 3 sort by y alone, giving 5, 2, 4 for y 3, 8,
    // 9; then come both of quality 6 by y, and quality 7 last, despite its y of 1.
    for (const [id, [quality, y]] of drops.entries()) assets().addDropItemEvent(thing(0, { quality, y }), id, 0, 0);
    assets().sortDropItemEvent();
    expect(idsOf(assets().mItemLayer.children)).toEqual([5, 2, 4, 3, 1, 0]);
  });
});

describe('NPCs', () => {
  // Built while the tests are collected, before the arena starts.
  const npcs = new NpcManager();
  const row = (fields: Partial<L_npc>) =>
    Object.assign(new L_npc(), { id: 9, pos_x: START_X + 5, pos_y: START_Y }, fields);

  test('block their cell and stand there while it is in view', () => {
    npcs.setLists([row({})]);
    const placed = (width: number) => {
      npcs.onRectChange(new Rectangle(START_X, START_Y, width, 9));
      return GameSceneManager.getObj(9, ObjTypeCons.OBJTYPE_NPC) !== null;
    };
    // Evaluated from left to right: the cell is blocked before any view is set. Width 5 ends just
    // short of the NPC at START_X + 5, width 6 takes it in, and the last 5 removes it again.
    expect([VtyAstar.isBlock_xy(START_X + 5, START_Y), placed(5), placed(6), placed(5)]).toEqual([
      true,
      false,
      true,
      false,
    ]);
  });

  test.each([
    [{ type: 1 }, [['npc', { npc: 9, type: 100 }]]],
    [{ type: 2, viewtIitle: 'shop' }, [['shop', undefined]]],
    [{ type: 2, viewtIitle: 'shop', viewParam: '0' }, [['shop', '0']]],
    [{ type: 4 }, [['npc', { npc: 9, type: 100, leixing: 4 }]]],
    [{ type: 7 }, []],
  ])('%o opens %j', (fields, opened) => {
    vi.spyOn(LocalConfig.mTask, 'getNpcById').mockReturnValueOnce(row(fields));
    // openTarget ends in this loader, so its arguments tell what was opened while nothing is
    // loaded.
    const open = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(0 as never);
    npcs.npcOpen(9);
    expect(open.mock.calls).toEqual(opened);
    // Restored so that the next row starts with an empty call list.
    open.mockRestore();
  });
});

test('potions on the ground are reported as they come, move and go', () => {
  const [places, gone]: [string[], number[]] = [[], []];
  HpPos.setFun(
    (all) =>
      places.push(
        Object.values(all)
          .map(({ x }) => x)
          .join(),
      ),
    {},
  );
  // Registering this callback also reports the places again, which accounts for the second empty
  // string.
  HpPos.setFunClear((id) => gone.push(id), {});
  // Each row is id, goods id, x and isShow. The second is not a potion and the fourth was never
  // recorded, so neither is reported.
  for (const [id, goods, x, isShow] of [
    [1, HpPos.hpId, 1, 1],
    [2, 5, 1, 1],
    [1, HpPos.hpId, 2, 1],
    [3, HpPos.hpId, 0, 2],
    [1, HpPos.hpId, 0, 2],
  ] as const) {
    HpPos.getItemEvent(id, goods, 1, x, 0, isShow);
  }
  // Cell x 1 becomes pixel 12 and x 2 becomes 20. The final pickup reaches only the second
  // callback, so places gets no fifth entry.
  expect([places, gone, HpPos.has(1)]).toEqual([['', '', '12', '20'], [1], false]);
});
