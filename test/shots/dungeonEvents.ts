/*
 * Shows the windows of the events in a dungeon run. The wrapper enters the dungeon, awaits the
 * function that brings up the window, and returns a clean-up that hides the event windows before
 * it leaves. Some windows come from meeting an event of a given sort; others are shown through the
 * loader with data made up here.
 */
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { meetEvent } from '#test/kit/dungeonEvents';
import { inLanguage, loader, pass, type Scene, tap } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GameService } from '@/core/services/GameService';
import type { EventTouch } from '@/scene/world/dungeonEvents';

const OFFER = { 1: 0, 5: 0, 7: 0, 12: 1 };

const inRun =
  (show: () => Promise<unknown>): Scene =>
  async () => {
    await enterDungeon();
    await show();
    return async () => {
      // The clean-up does not know which window the scene showed, so it calls each hide method in
      // turn. A new window needs its own call here, and these methods must put up with a window
      // that is not open.
      const windows = loader();
      windows.hideDxcJitanTip();
      windows.hideDxcRoutineTip();
      windows.hideDxcGujitan();
      windows.hideDxcYuyan();
      windows.hideEventSelectPanel();
      windows.hideEventEndPanel();
      await leaveDungeon();
    };
  };

export default {
  showDxRoutineTip: inRun(() => meetEvent('room', 8)),
  tomb: inRun(() => meetEvent('room', 4)),
  showEventSelectPanel: inRun(() => meetEvent('choice', 1)),
  showEventEndPanel: inRun(async () => {
    const [title, text] = [
      inLanguage('会说话的井', 'The Talking Well', '會說話的井'),
      inLanguage('井底的声音说：如你所愿。', 'The voice below says: as you wish.', '井底的聲音說：如你所願。'),
    ];
    loader().showEventEndPanel({ title, text });
    await pass(500);
  }),
  showDxcJitanTip: inRun(async () => {
    await meetEvent('altar', OFFER, 2);
    await tap('DungeonsJitanTip/list/#2');
  }),
  endlessBlessings: inRun(async () => {
    // Set before the tip is shown, so that code reading the map type meanwhile sees an endless map
    // although an ordinary dungeon was entered.
    GameService.scene.mapType = DungeonsRule.TYPE_MAP_Endless;
    loader().showDxcJitanTip([1, 4, 8]);
    await pass(2200);
  }),
  showDxcYuyanTip: inRun(() => meetEvent('stone', 7)),
  prophecy: inRun(async () => {
    await meetEvent('stone', 5);
    await tap('DungeonsYuyanTip/btn_buy');
  }),
  showDxGujitan: inRun(async () => {
    // The cast lets an object with just these three fields pass as an EventTouch; arg4 carries the
    // config entry for id 1.
    loader().showDxGujitan({ targetid: 2, arg1: 0, arg4: LocalConfig.mEndless.getWujinGujitanById(1) } as EventTouch);
    await pass(900);
  }),
} satisfies Record<string, Scene>;

/** The pop-up of another mode, which the dungeon has no values for. */
export const intended = { endlessBlessings: [/btn_coins: logged/] };
