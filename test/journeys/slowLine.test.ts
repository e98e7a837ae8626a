/*
 * Watches on each frame what a player would see on a slow line, and plays a run whose map tiles
 * cannot be loaded. Both tests share one game, so the latency is put back after each of them.
 */
import type { Container } from 'pixi.js';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { UILoader } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { viewPortCtrl } from '@/scene/map/viewPortCtrl';
import { startGame, type TestGame } from '../kit';
import { latency } from '../kit/latency';
import { pass } from '../kit/scenes';
import { find } from '../kit/screen';
import { giveUp, leaveSettlement, nextFloor, setOut } from './moves';

const TILE = 512;
/** By window, what has to be whole: what the server tells later comes later. */
const WHOLE = {
  PrepareForBattleWindow: 'PrepareForBattleWindow',
  DxcLoading: 'DxcLoading',
  BattleMainUI: 'BattleMainUI/com_skill/skill2_1',
  SettlementWindow: 'SettlementWindow/n0/n26',
};

let game: TestGame;
let delay: number;
beforeAll(async () => {
  game = await startGame({ content: true });
  delay = latency.ms;
});
afterEach(() => {
  latency.ms = delay;
});
afterAll(() => game.stop());

/**
 * A visible loader is bare when it has an address but no content yet; one without an address lacks
 * nothing. Whatever is hidden is skipped with all its children.
 */
const isBare = (object: Container): boolean =>
  object.visible && (object instanceof UILoader ? !!object.url && !object.content : object.children.some(isBare));

/**
 * Looks at each tile that the view touches. For a view from 600 to 1100 the loop starts at column
 * 1 and ends after column 2, as 3 * 512 is beyond the right edge.
 */
function lacksTiles(): boolean {
  const { viewRect: view } = viewPortCtrl.I;
  const tiles = GameSceneManager.I.getMapTiles();
  for (let x = Math.floor(view.left / TILE); x * TILE < view.right; x++) {
    for (let y = Math.floor(view.top / TILE); y * TILE < view.bottom; y++) if (!tiles[x]?.[y]) return true;
  }
  return false;
}

test('on a slow line no screen of a run is seen before its pictures', { timeout: 240_000 }, async () => {
  const seen: string[] = [];
  const maps = new Set<number>();
  const look = () => {
    for (const [name, part] of Object.entries(WHOLE)) {
      const screen = find(name);
      // Each window is judged on the first frame that shows it. The comparison by beginning also
      // finds a line that ends in ' without pictures', so no window is noted twice.
      if (!screen?.visible || !screen.alpha || seen.some((line) => line.startsWith(name))) continue;
      seen.push(`${name}${isBare(find(part)!) ? ' without pictures' : ''}`);
    }
    const { parent, renderable, lastMapid } = GameSceneManager.I;
    // A map counts as seen only once the loading screen is gone, and each map id is judged once.
    if (!parent || !renderable || find('DxcLoading') || maps.has(lastMapid)) return;
    maps.add(lastMapid);
    if (lacksTiles()) seen.push(`map ${lastMapid} without tiles`);
  };
  latency.ms = 300;
  await game.play(async () => {
    // Let the city finish loading.
    await pass(5000);
    clock.onFrame(look);
    await setOut(7);
    await nextFloor();
    await giveUp();
    await leaveSettlement();
    clock.offFrame(look);
  });
  // The order counts as well: the windows must appear as listed in `WHOLE`. A bare window or a map
  // without tiles changes the list and so fails here.
  expect([seen, maps.size]).toEqual([Object.keys(WHOLE), 2]);
});

test('a map whose tiles are lost holds nobody', { timeout: 240_000 }, async () => {
  const { fetch } = res;
  // Refuses only the addresses with '/scene3/'. The real `fetch` is back before the run is given
  // up, so the way home loads as usual.
  res.fetch = (address, ...rest) =>
    address.includes('/scene3/') ? Promise.reject(new Error('status 404')) : fetch(address, ...rest);
  await game.play(async () => {
    await setOut(7);
    await nextFloor();
    res.fetch = fetch;
    await giveUp();
    await leaveSettlement();
  });
});
