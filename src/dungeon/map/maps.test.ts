/*
 * Checks the minimap, its fog, the floor names and the black cover in one running game that is
 * started once and shared by all the tests. Before each test a dungeon with its HUD is entered;
 * afterwards the game goes home and its list of errors must be empty. The map tests bring about a
 * situation by a named scene, a server message or a walk, let the game's time advance, and then
 * read icons and fog out of the display tree by path. Services and settings outlive a test, so
 * values assigned to them directly are set back.
 */
import type { PointData } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { enterWithHud, goHome } from '#test/kit/dungeonHud';
import { walkTo } from '#test/kit/joystick';
import { given } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { DrawTexture } from '@/engine/effects';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { punctuation, typeset } from '@/engine/ui/punctuation';
import { layout, measure } from '@/engine/ui/textLayout';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { HpPos } from '@/scene/HpPos';
import type { FogTile } from './FogTile';
import type { ModuleItem } from './ModuleItem';
import { keepWhole, minimapName } from './mapNames';

const PAPER = 'BattleMainUI/map/n18/paper';
let game: TestGame;
const put = <T>(state: string, ...args: unknown[]) => game.play(() => given<T>(state, ...args));
const icons = (layer = 'icon') => game.find(`${PAPER}/${layer}`)!.children as ModuleItem[];
const icon = (name: string) => icons().find(({ label }) => label === name);
const files = (layer?: string) => icons(layer).map(({ url }) => url.split('/').at(-1));
/**
 * Looked up anew by each call, because a new floor brings another tile.
 */
const fog = () => game.find(`${PAPER}/miwu`)!.children[0] as FogTile;
const walk = (share: number) => game.play(async () => walkTo(await given<PointData>('dungeonEvents.way', share)));

/** Counts the stamps that are drawn into the fog of either map. */
function countStamps() {
  const counted = { stamps: 0 };
  // The mock takes the place of the real drawing, so nothing reaches a texture while it is set.
  // Draws with another blend than erase are not counted.
  vi.spyOn(DrawTexture.prototype, 'draw').mockImplementation((object, options) => {
    if (options?.blend === 'erase') counted.stamps += object.children.filter(({ visible }) => visible).length;
  });
  return counted;
}

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
beforeAll(async () => {
  game = await startGame({ content: true });
});
beforeEach(() => game.play(() => enterWithHud()));
afterEach(async () => {
  // The spies go first, so that the way home runs on the real methods. The splice below also
  // empties the list, so that an error of one test can't fail the next.
  vi.restoreAllMocks();
  await game.play(goHome);
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

test('the minimap keeps the player in its middle, and marks monsters but not the party', async () => {
  await walk(0.05);
  const { x, y } = GameSceneManager.getPlayer()!;
  const [paper, viewport] = [game.find(PAPER)!, game.find('BattleMainUI/map/n18')!];
  // The paper is moved under a fixed viewport at 1/14 of the map's scale. A player at x 1400 is at
  // 100 on the paper, so in a viewport 160 wide the paper has to stand at -20.
  expect(Math.abs(paper.x + x / 14 - viewport.width / 2)).toBeLessThan(2);
  expect(Math.abs(paper.y + y / 14 - viewport.height / 2)).toBeLessThan(2);
  const monsters = GameSceneManager.assets.showAroundMonList().map(({ id }) => `1_${id}`);
  expect(
    icons()
      .flatMap(({ label }) => (label.startsWith('1_') ? [label] : []))
      .sort(),
  ).toEqual(monsters.sort());
  expect([files().filter((file) => file === 'dt_2.png').length, files('arm')]).toEqual([1, []]);
  expect(game.sees('菌光森林一层')).toBe(true);

  // With this switch on, the arm layer that was empty on the minimap has exactly one icon on the
  // big map. It is switched off again at the end, since the game is shared.
  await put('player.has', { re_jyg_show: 1 });
  await game.tap('BattleMainUI/map');
  await game.advance(500);
  expect(GConst.CC_1423_FLAG).toBe(false);
  expect((game.find('BattleBigMap/sheet/arm')!.children as ModuleItem[]).map(({ url }) => url)).toEqual([
    expect.stringContaining('dt_2.png'),
  ]);
  await game.tap('BattleBigMap/btn_close');
  await game.advance(300);
  expect(GConst.CC_1423_FLAG).toBe(true);
  await put('player.has', { re_jyg_show: 0 });
});

test('a killed monster is hidden at once and gone two seconds later; potions show through the fog', async () => {
  const { id } = GameSceneManager.assets.showAroundMonList()[0]!;
  await put('dungeonHud.tell', 1513, { id, state: 1 });
  // The icon must still exist here: if it were already gone, the optional chain would give
  // undefined and not false.
  expect(icon(`1_${id}`)?.visible).toBe(false);
  await game.advance(2100);
  expect([icon(`1_${id}`), GameSceneManager.getMonster(id)]).toEqual([undefined, null]);

  const potion = { id: 77, goodsid: 200002, num: 1, x: 300, y: 100 };
  // The potion gets its icon in the arm layer although nobody has walked there; the message with
  // isShow 2 takes it away again.
  HpPos.getItemEvent(potion.id, potion.goodsid, potion.num, potion.x, potion.y, 1);
  expect(files('arm')).toEqual(['dt_23.png']);
  await put('dungeonHud.tell', 1515, { ...potion, isShow: 2 });
  expect(files('arm')).toEqual([]);
  HpPos.clearPos();
});

test('a new floor has new icons and new fog, and keeps its objects that have the keys of old ones', async () => {
  await put('dungeon.toEvent', 0, 30);
  await game.advance(1500);
  // The old tile is kept in hand, because after the change fog() finds the new one and could not
  // tell whether the old one was disposed.
  const before = fog();
  expect(icon('7_1')).toBeDefined();
  // The spy still calls the real method. It must record no call at all, as a removal by key during
  // the change could hit an object of the new floor.
  const remove = vi.spyOn(GameSceneManager, 'removeObjX');
  const map = await put<number>('dungeon.floor', 2);
  // The scene id changes before the HUD has returned, so the test waits for the id first, and then
  // for the end of loading and the new floor's name.
  await game.until(() => GameService.scene.mySceneInfo?.sceneid === map, 'the floor is entered');
  await game.advance(1000);
  await game.until(() => !GConst.IS_LOADING && game.sees('菌光森林·深处'), 'the HUD is back');
  await game.advance(1000);
  expect([before.disposed, icon('7_1'), remove.mock.calls]).toEqual([true, undefined, []]);
  expect(files()).toContain('dt_3.png');
});

test('the fog stamps each cell once, and all of them again when the graphics are back', async () => {
  await put('dungeonEvents.peace');
  const counted = countStamps();
  await walk(0.2);
  await game.advance(400);
  const walked = counted.stamps;
  // The player stands still for these two seconds, so a count that grows would mean that uncovered
  // cells are stamped again.
  await game.advance(2000);
  expect([walked > 10, counted.stamps]).toEqual([true, walked]);
  stage.emit(Ev.GRAPHICS_BACK);
  // No time passes between the event and this check, so the stamps have to be drawn again within
  // the event itself.
  expect(counted.stamps - walked).toBeGreaterThan(20);

  const cell = { x: 0, y: 0 };
  // The first point uncovers a cell and gives true. The point next to it gives false, as do the
  // one far to the right and the one above the top edge, and the cell passed in ends as 1, 2.
  const reveals = [
    [7, 8],
    [6, 8],
    [10_000, 8],
    [7, -1],
  ].map(([x, y]) => fog().flashCurPoint(x!, y!, cell));
  expect([reveals, cell]).toEqual([[true, false, false, false], { x: 1, y: 2 }]);

  await put('player.has', { map_all_hide: 1 });
  expect([GConst.FOGTILE_STATE, fog().flashCurPoint(40, 8)]).toEqual([1, false]);
  await put('player.has', { map_all_hide: 0 });
});

test('the black cover goes by itself five seconds after its last start', async () => {
  const isShown = () => moduleLoader().held.isShowing('MaskTop');
  moduleLoader().openMaskTop();
  await game.advance(3000);
  await expect(game.tap('BattleMainUI/map')).rejects.toThrow();
  // Opening it again starts the five seconds anew: 4800 ms later it is 7800 ms since the first
  // start and the cover still shows, and at 5200 ms after the second start it is gone.
  moduleLoader().openMaskTop();
  await game.advance(4800);
  expect(isShown()).toBe(true);
  await game.advance(400);
  expect(isShown()).toBe(false);
});

test('a floor has no name until the server has told which one it is', () => {
  const { copy, scene } = GameService;
  vi.spyOn(scene, 'mapType', 'get').mockReturnValue(DungeonsRule.TYPE_MAP_Endless);
  // -1 stands for a floor not yet told and gives an empty name, 0 is a real floor, and 999999 has
  // no entry and gives the text for a floor that isn't found.
  const names = [-1, 0, 999_999].map((index) => {
    copy.endlessIndex = index;
    return minimapName();
  });
  copy.endlessIndex = -1;
  expect(names).toEqual(['', expect.stringMatching(/./), '没找到这层信息']);
});

test('on the minimap the name of an abyss floor has a line of its own', () => {
  const { copy, scene } = GameService;
  vi.spyOn(scene, 'mapType', 'get').mockReturnValue(DungeonsRule.TYPE_MAP_WuGuang);
  vi.spyOn(LocalConfig, 'getMapData').mockReturnValue({ name: '无光深渊', type: 10 } as never);
  const former = copy.dungeonsEventInfo;
  copy.dungeonsEventInfo = { ...former, id: 1, door: 0 } as never;
  const name = minimapName();
  // Put back before the check, so that a failing one doesn't leave the changed event info to later
  // tests.
  copy.dungeonsEventInfo = former;
  expect(name).toBe('无光深渊一层\n余光层·第1层');
});

test('a long name on the minimap breaks before the name of the map, not in it', () => {
  const font = '20px sans-serif';
  punctuation.latin = true;
  // The width fits the longest map name with one pixel to spare, so anything before that name has
  // to go on a line of its own. No-break spaces are turned into plain ones for the comparison.
  const lines = ['Nightmare·Central Isle  Upper', 'Floor 3: House of Violet Tiles'].map((name) =>
    layout(
      [{ text: typeset(keepWhole(name)), font, letterSpacing: 0 }],
      measure('House of Violet Tiles', font) + 1,
    ).map(({ pieces }) => pieces.map(({ text }) => text.replaceAll('\u00a0', ' ')).join('')),
  );
  punctuation.latin = false;
  expect(lines).toEqual([
    ['Nightmare –', 'Central Isle  Upper'],
    ['Floor 3:', 'House of Violet Tiles'],
  ]);
});
