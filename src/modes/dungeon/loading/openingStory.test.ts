/*
 * Plays the start of a new player's story in one game that all tests share. Each test waits for
 * the opening plot, hides it, takes away some data as if they hadn't come yet, and opens the
 * loading screen again. It then checks that the plot doesn't start too early and does start in the
 * end. Each test leaves the plot open, which the next one waits for first.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

let game: TestGame;
const delay = latency.ms;
const plot = () => !!game.find('ZhanYiPlot')?.visible;
beforeAll(async () => {
  game = await startGame({ content: true, account: 'newcomer' });
});
// Latency and spies outlive a test, so they are put back here even when it fails.
afterEach(() => {
  latency.ms = delay;
  vi.restoreAllMocks();
});
afterAll(() => game.stop());

test('the loading screen stays until the save has come, though the map is entered meanwhile', async () => {
  await game.until(plot, 'the opening plot shows');
  moduleLoader().hideZhanyi();
  const { scene, zhanyi } = GameService;
  // As after a page load, when no save is there yet.
  Reflect.set(zhanyi, 'xinshouProcess', null);
  // Notes at each start of the story whether the save was loaded by then.
  const saves: boolean[] = [];
  const story = use('MapStoryManager').I;
  const create = story.startCreate.bind(story);
  // The spy still calls the original, without which the plot would never open.
  vi.spyOn(story, 'startCreate').mockImplementation((map) => {
    saves.push(zhanyi.isStoryLoad_xinshou());
    create(map);
  });

  // Slow answers leave a gap in which the loading screen is open and the save is still missing.
  latency.ms = 300;
  const map = scene.mapID;
  scene.sceneID = 0;
  scene.reqMySceneInfo(map);
  openModule('dxcLoading');
  await game.until(plot, 'the opening plot shows again');
  await game.advance(1000);
  // The story was started once, with the save present; the loading screen is gone and the plot
  // shows.
  expect([saves, game.find('DxcLoading'), plot()]).toEqual([[true], null, true]);
});

// The number picks the message that comes late, and the text only fills the test's name.
test.each([
  ['the record of the player', 1400],
  ['the progress of the campaign', 12390],
] as const)(
  'the tutorial begins also when the mode is told before %s',
  async (_, late) => {
    await game.until(plot, 'the opening plot shows');
    moduleLoader().hideZhanyi();
    const { myDetail, zhanyi } = GameService;
    // A level of 0 or a progress of null stands for the answer that hasn't come.
    const unknown =
      late === 1400
        ? vi.spyOn(myDetail.myDetail, 'level', 'get').mockReturnValue(0)
        : vi.spyOn(zhanyi, 'getProgress').mockReturnValue(null);
    const version = vi.spyOn(WebParamInfo, 'VERTYPE_XINSHOU', 'get').mockReturnValue(0);
    const event = use('ZYEvent');
    event.IS_XINSHOU = late === 1400;
    openModule('dxcLoading');
    await game.advance(4000);
    // After four seconds with one part missing, the screen still waits and no plot shows.
    expect([!!game.find('DxcLoading'), plot()]).toEqual([true, false]);
    // The real values must be back before the notice, since whoever hears it reads them.
    unknown.mockRestore();
    version.mockRestore();
    event.IS_XINSHOU = true;
    if (late === 1400) myDetail.notify('get1400', late);
    else zhanyi.notify('get12390', late);
    await game.until(plot, 'the opening plot shows again');
  },
  120_000,
);
