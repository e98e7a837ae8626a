/*
 * Brings up the tutorials at a chosen step and removes them again. City steps go through the
 * stored progress and a request, lessons through a test event, and the older tutorial through its
 * own manager, whose stage is driven directly. Nearly all of the scenes change progress or leave
 * something on the screen, so their undo functions matter as much as the steps, and those that
 * enter a dungeon also have to leave it.
 */
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIObject } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { ask, given, inLanguage, loader, open, pass, type Scene, tap, until } from '../kit/scenes';
import { find } from '../kit/screen';

const OVER = 999;

/**
 * Stores the step first and then sends the request that makes the client show it. A step appears
 * either as a talk or as a marked region, so the wait accepts whichever comes.
 */
const cityStep = (step: number) => async () => {
  await given('guides.atStep', 1, step);
  GameService.guild.req1001(0, 1);
  await until(() => find('NewGuildTalk') ?? find('NGRegionShow'), 'the step shows');
  await pass(1500);
  return async () => {
    // Moves the progress on to 999 before anything is closed, so that neither the closing tap nor
    // the request below brings the same step back.
    await given('guides.atStep', 1, OVER);
    // Each view is looked for again here, as only one of the two may be there.
    (find('NGRegionShow') as { hideView(): void } | null)?.hideView();
    if (find('NewGuildTalk')) await tap('NewGuildTalk');
    GameService.guild.req1001(0, 1);
    await pass(200);
  };
};

/**
 * Starts a lesson by its id, taps it forward the given number of times and then waits. For
 * example, (1, 1, 2200) shows lesson 1, taps once and leaves 2200 ms for what follows.
 */
const lesson =
  (id: number, taps: number, wait = 0) =>
  async () => {
    GEvent.event.notifyEvent(GEvent.TEST_NEWER_GUILD, id);
    await pass(1000);
    // The target is chosen anew before each tap, because a lesson can change from the dialog to
    // the mask on the way.
    for (let i = 0; i < taps; i++) await tap(find('NewerGuildDialog') ? 'NewerGuildDialog' : 'MaskView');
    await pass(wait);
    return async () => {
      // Lets a running animation finish before the lesson is skipped, and closes the windows the
      // lesson has opened last.
      await until(() => !find('GetPetView') && !find('DialogEffView'), 'the animation ends');
      GEvent.event.notifyEvent(GEvent.NEWER_SKIP_GUILD);
      loader().closeAllWindow();
    };
  };

/**
 * Changes the chapter on the server's side and then asks for it, so the client holds the new
 * chapter when this resolves.
 */
async function atChapter(chapter: number): Promise<void> {
  await given('guides.atChapter', chapter);
  await ask(12367, { zjid: 0 });
}

export default {
  welcome: cityStep(0),
  toHandbook: cityStep(2),
  firstReward: cityStep(3),
  closeHandbook: cityStep(4),
  toDungeon: cityStep(8),
  firstChapter: async () => {
    await atChapter(1);
    await open('maoxianshouce');
    // Puts the player back to chapter 7, the state the other scenes then find.
    return () => atChapter(7);
  },
  setGuide: async () => {
    loader().setGuide(101);
    await pass(1500);
    return () => loader().hideGuide();
  },
  lessonLine: lesson(2, 0),
  lessonPicture: lesson(5, 1),
  lessonMask: lesson(3, 1),
  lessonBottomBar: lesson(4, 1),
  lessonLeftBar: lesson(1, 1, 2200),
  lessonCaption: lesson(2, 2),
  slidingFinger: async () => {
    const hub = MainLayer.getInstance().getMainUI()!;
    hub.fingers.showFingerTips(hub.buttons.bottomItem('pet'), find('NewMainCity/btn_dxc') as UIObject);
    await pass(600);
    return () => hub.fingers.removeFinger();
  },
  hints: async () => {
    const finger = new (use('NewFingerTips'))();
    const caption = new (use('SevenHundredTip'))();
    finger.initData(MainLayer.getInstance().getMainUI()!.view, 60_000, 820, 220);
    caption.showGuild(inLanguage('地下城就在前面。', 'The dungeon lies ahead.', '地下城就在前面。'));
    await pass(500);
    // Neither helper belongs to a window, so both are removed by hand.
    return () => {
      finger.removeFinger();
      caption.destroy();
    };
  },
  olderStory: async () => {
    const older = use('NewerManager').getInstance();
    older.stage.showStory('1;1');
    await pass(2400);
    return () => older.destroy();
  },
  olderRegions: async () => {
    const older = use('NewerManager').getInstance();
    await enterDungeon();
    const captions = inLanguage(
      '移动|生命|技能|小地图|你',
      'Move|Health|Skill|Minimap|You',
      '移動|生命|技能|小地圖|你',
    );
    // Regions and captions are separate lists joined by bars: five regions here, and five captions
    // in each language.
    older.stage.overlay.setData('1|2|5|8|9', captions);
    await pass(300);
    return async () => {
      older.destroy();
      await leaveDungeon();
    };
  },
  olderBossRegions: async () => {
    const older = use('NewerManager').getInstance();
    await enterDungeon({ floor: 2 });
    // The party is strengthened before the fight begins, so that it lasts through the waits below.
    await given('dungeon.toughen', 100);
    await given('dungeon.fight', 'boss');
    await until(() => find('BossHpPanel'), 'the boss shows its life');
    await pass(3000);
    older.stage.overlay.setData('3|6|7|4', inLanguage('首领|药水|任务', 'Boss|Potion|Tasks', '首領|藥水|任務'));
    await pass(300);
    return async () => {
      // The overlay of the older tutorial goes first, while the dungeon it points at is still
      // there.
      older.destroy();
      await leaveDungeon();
    };
  },
} satisfies Record<string, Scene>;
