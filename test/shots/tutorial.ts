/*
 * Scenes of the opening story, played on the real tutorial maps. A shared wrapper begins the
 * tutorial, waits until map and story are ready, runs the scene's own steps and answers the way
 * back to the city. The steps walk the player to a spot or put him there, then wait for the window
 * or the line that belongs to it.
 */
import { isInPlay, mapId, press, walk } from '#test/journeys/moves';
import { given, loader, pass, type Scene, tap, until } from '#test/kit/scenes';
import { find } from '#test/kit/screen';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';

const LOADING = 30_000;

const inTutorial =
  (awake: boolean, steps: () => Promise<unknown>): Scene =>
  async () => {
    await given('tutorial.begin', awake);
    await until(() => mapId() === 9012 && !GConst.IS_LOADING, 'the valley is entered', LOADING);
    // An awake player is ready once he can move; otherwise the story first stops at the skip
    // question, so that window is the sign.
    await until(() => (awake ? isInPlay() : find('SkipTheNoviceWindow')), 'the story starts', LOADING);
    await steps();
    return async () => {
      // Both overlays are hidden whichever scene ran, since a scene may end while one of them
      // still shows.
      loader().hideSkipNoviceWin();
      loader().hideFog_open_eye();
      await given('tutorial.leave');
      await until(() => mapId() === GConst.ID_MAP_CITY && find('NewMainCity'), 'the city shows', LOADING);
      // A delay of the story must not run into the next scene's tutorial.
      await pass(3000);
    };
  };

const walkUpTo = async (x: number, y: number, isThere: () => unknown) => {
  // Starts 32 short of the goal, at x 296 for the grave at 328, so that the player arrives by
  // walking and the story notices him.
  await given('tutorial.standAt', x - 32, y);
  await pass(1000);
  await walk({ x, y }, isThere);
  await pass(1200);
};

const atGrave = () => walkUpTo(328, 120, () => find('StorySelectUI'));

export default {
  showSkipNoviceWin: inTutorial(false, () => pass(600)),
  showFog_open_eye: inTutorial(false, async () => {
    await press('SkipTheNoviceWindow/n3');
    await pass(1000);
  }),
  courier: inTutorial(true, async () => {
    await walk({ x: 104, y: 80 });
    await pass(2400);
  }),
  courierAbove: inTutorial(true, async () => {
    await given('tutorial.standAt', 82, 122);
    await pass(500);
    await walk({ x: 88, y: 100 });
    await pass(2400);
  }),
  openGuidControlPanel: inTutorial(true, async () => {
    loader().openGuidControlPanel();
    await pass(1000);
  }),
  spring: inTutorial(true, () => walkUpTo(276, 140, () => find('StoryWaterUI'))),
  choice: inTutorial(true, atGrave),
  outcome: inTutorial(true, async () => {
    await atGrave();
    await press('StorySelectUI/list/#0');
  }),
  seal: inTutorial(true, async () => {
    await given('tutorial.standAt', 462, 68);
    await pass(1500);
  }),
  blessings: inTutorial(true, async () => {
    // Floors count from 0, so 1 is the second.
    await given('dungeon.floor', 1);
    // The new map alone is not enough: the story has to be under way before the wait for the
    // controls means anything.
    await until(() => mapId() === 9013 && use('MapStoryManager').isAct_near(), 'the second layer starts', LOADING);
    await until(isInPlay, 'the player has the controls', LOADING);
    await walkUpTo(312, 88, () => find('StoryCifuUI'));
    await tap('StoryCifuUI/list/#1');
  }),
} satisfies Record<string, Scene>;
