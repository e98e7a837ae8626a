/*
 * Drives real windows in a started game and checks the texts they show, the requests they send and
 * the sounds they play. open loads a window and waits for it, slide moves a slider of the settings
 * page, and the clock of the kit passes the time on which delayed saving and music depend. The
 * tests share one game, so each closes its windows and restores the screen shape or the place.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { enterWithHud, goHome } from '#test/kit/dungeonHud';
import { GConst } from '@/core/const/GConst';
import { GEvent, raise } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import { Sound } from '@/engine/sound';
import { stage } from '@/engine/stage';
import { UIComponent, type UISlider } from '@/engine/ui';
import { LoadModuleManager } from '@/ui/loader/LoadModuleManager';

const HOUR = 3_600_000;
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

async function open(key: string, params?: unknown): Promise<void> {
  const loader = LoadModuleManager.getInstance();
  loader.loadModuleRes(key, params);
  // An empty name from curLoading means that nothing is loading any more; the time after it lets
  // the window settle.
  await game.until(() => loader.curLoading() === '', `${key} is loaded`);
  await game.advance(200);
}

test('who comes back hears what the tree has borne', async () => {
  const now = game.clock.wall();
  const levels = { zhengZhanLevel: 9, gjsy_jinZhuLevel: 2 };
  // Gains run from get_time: 173 * 60 * 1.05 = 10899 an hour, so two hours give 21798. The
  // countdown runs from time instead, where 3.5 hours gone and 6:30 left make ten.
  await open('offline', { id: 1, time: now - 3.5 * HOUR, get_time: now - 2 * HOUR, ...levels });
  // Level 10: 173 a minute, and 5 % more for the boss.
  for (const text of ['嫩芽', '经验+10899/小时', '累计奖励:凡尼币+4000;21798经验', '6:30:00']) {
    expect(game.texts().join()).toContain(text);
  }
  await game.tap('offline/m_n4');
  expect(game.find('offline')).toBeNull();
});

test('the player’s id stays in the corner of a screen that changes its shape', () => {
  // Found by the start of its text, since the tag has no name to look for here.
  const isTag = (one: unknown): one is UIComponent =>
    one instanceof UIComponent && !!one.getChild('n0')?.text.startsWith('UID:');
  const tag = stage.root.children.find(isTag)!;
  // Measured anew at each call, because the tag moves with the shape.
  const bottom = () => tag.y + tag.height;
  expect(bottom()).toBe(720);
  takeShape('at 4:3');
  expect(bottom()).toBe(960);
  // Back to the usual shape, which the following tests rely on.
  takeShape(null);
  expect(bottom()).toBe(720);
});

const PAGE = 'SimplePanel/m_setting/m_neirong';

function slide(name: string, value: number): void {
  const slider = game.find<UISlider>(`${PAGE}/${name}`)!;
  slider.value = value;
  // Setting the value alone isn't a user's move; the window hears of it through this event.
  slider.emit(Ev.CHANGE, slider);
}

test('settings are saved as they are changed, sliders once they rest', async () => {
  const reqSet = vi.spyOn(GameService.myDetail, 'reqSet');
  await open('tanchuang');
  await game.tap(`${PAGE}/m_cb3_2`);
  await game.tap(`${PAGE}/m_cb7`);
  await game.tap(`${PAGE}/m_cb7`);
  // One tap on m_cb3_2 saves five keys, while the second tap on m_cb7 sends 0 again. splice
  // empties the recorded calls, so the sliders start from none.
  expect(reqSet.mock.calls.splice(0)).toEqual(
    [13, 14, 15, 16, 17]
      .map((key) => [key, 1])
      .concat([
        [22, 0],
        [22, 0],
      ]),
  );
  // The second move comes 100 ms after the first, before it has rested, so 30 is never sent.
  for (const value of [30, 57]) {
    slide('m_slider_volume', value);
    await game.advance(100);
  }
  expect(reqSet).not.toHaveBeenCalled();
  await game.advance(300);
  // The slider runs to 100 and the setting to 1: 57 is saved as 0.57.
  expect([reqSet.mock.calls, GConst.SET_VOLUME, GConst.HIDE_FLYNUM_PET]).toEqual([[[7, 0.57]], 0.57, true]);

  reqSet.mockClear();
  // Closing right after the moves must not lose them: both values still go out, each once.
  for (const name of ['m_slider_yinxiao', 'm_slider_yuyin']) slide(name, 20);
  await game.tap('SimplePanel/m_btn_close');
  await game.advance(300);
  expect(reqSet.mock.calls).toEqual([
    [8, 0.2],
    [9, 0.2],
  ]);
  expect(game.find('SimplePanel')).toBeNull();
  await open('tanchuang');
  expect(game.find<UISlider>(`${PAGE}/m_slider_volume`)!.value).toBeCloseTo(57);
  LoadModuleManager.getInstance().closeSimple();
});

test('music that is turned on is that of the present place', async () => {
  const play = vi.spyOn(Sound.prototype, 'play');
  const played = play.mock.contexts as Sound[];
  // Calls and contexts share their index, so the first argument of a call tells whether the sound
  // at that place is music.
  const heard = () => played.filter((_, i) => play.mock.calls[i]![0] === 'music').map(({ url }) => url);
  const setMusic = async (volume: number) => {
    await open('tanchuang');
    await game.until(() => game.find(`${PAGE}/m_slider_volume`), 'the settings show');
    slide('m_slider_volume', volume);
    await game.advance(1500);
    await game.tap('SimplePanel/m_btn_close');
  };
  // Muted before the dungeon is entered, so its music has no chance to start by itself.
  await setMusic(0);
  await game.play(enterWithHud);
  // Going to the background and back must not start music that is turned off.
  for (const hidden of [true, false]) raise(GEvent.GAME_ONBACKGROUND, hidden);
  await game.advance(1500);
  expect(heard()).toEqual([]);
  await setMusic(80);
  // Exactly one piece, and that of the dungeon entered while the music was off.
  expect(heard()).toEqual([expect.stringContaining('/ditu_valley.mp3')]);
  await game.play(goHome);
});
