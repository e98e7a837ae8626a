/*
 * Drives the page guide through a running game client and checks what the player sees and which
 * requests go out. A 1001 request with a step number is the report that a step is done, so
 * counting these tells whether a tap was accepted; one with id 0 asks for the current step. The
 * guide, its overlay and the dialogue manager are shared between tests, which is why the setup
 * clears them and puts the lines on `OVER`. Time passes through `wait`, so the delays in the tests
 * are measured against the guide's own timers.
 */
import { describe, expect, test, vi } from 'vitest';
import { takeShape } from '#test/audit/shapes';
import { game, press, requests, sent, tapBlank, wait, withGuideClient } from '#test/kit/guideClient';
import { reconnect } from '#test/kit/reconnect';
import { given, touch } from '#test/kit/scenes';
import { EffectManager } from '@/battle/fx/EffectManager';
import { GameSoundManager } from '@/boot/sound/GameSoundManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock, type ManualClock } from '@/engine/clock';
import { ResEv, res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { UIComponent, type UIObject, type UIWindow } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import { Line, stepRow } from '../guideLines';
import { boxOf, centreOf, isWithin } from '../onScreen';
import { captionPlace, fingerPlace } from './highlightRules';
import { NewGuildComManager } from './NewGuildComManager';
import { NGManager } from './NGManager';
import type { NGRegionShow } from './NGRegionShow';

/**
 * The step given to a line that should have nothing left to show; tests that need a running step
 * set their own through `resumeAt`.
 */
const OVER = 999;
const guide = NGManager.I;
const overlay = () => game.find<NGRegionShow>('NGRegionShow');
/**
 * The overlay can exist while hidden, so its content pane and the finger must both be visible.
 */
const showsFinger = () => !!overlay()?.contentPane?.visible && !!game.find('NGRegionShow/finger')?.visible;
/**
 * Touches the screen at the origin of the finger's body instead of pressing the target by name, so
 * a misplaced finger makes the tap miss.
 */
const tapFinger = () => game.play(() => touch(game.find('NGRegionShow/finger/body')!.localToRoot(0, 0)));
const currentModule = () => moduleLoader().getCurrWin()?.windowName;

/** As after a reload: the server knows the step, and the client asks for it. */
async function resumeAt(step: number, line: number = Line.city): Promise<void> {
  await game.play(() => given('guides.atStep', line, step));
  GameService.guild.req1001(0, line);
  // A step shows up either as a finger or as a dialogue, so both count as its arrival.
  await game.until(() => showsFinger() || game.find('NewGuildTalk'), `step ${step} of line ${line} shows`);
  await wait(600);
}

withGuideClient(async () => {
  overlay()?.hideView();
  // The counter lives on the shared guide and is not reachable by type, hence `Reflect`. Attempts
  // left from one test would make the next one give up early.
  Reflect.set(guide, 'attempts', 0);
  guide._test = 0;
  NewGuildComManager.getInstance().clearGuild();
  for (const line of Object.values(Line)) await game.play(() => given('guides.atStep', line, OVER));
  GameService.guild.req1001(0, Line.city);
});

describe('the page guide', () => {
  // Points row 103 at the close button of the handbook, both as target and as finger target. A tap
  // that gets through therefore disposes the window, which the tests use as proof; `more`
  // overrides columns of the row.
  async function highlight(more: object): Promise<UIWindow> {
    await game.open('maoxianshouce');
    const window = moduleLoader().getCurrWin() as unknown as UIWindow;
    const row = { ...LocalConfig.gaoliang[103]!, ...more };
    const button = guide.searchWin(row, 'btn_close', window, false)!;
    guide.showComRegion1(window, button, row, button);
    return window;
  }

  test.each([
    [19, 1, 20],
    [7, 2, 10],
    [5, 3, 8],
    [7, 1, 7],
  ])('step %i of line %i is reported as %i', (id, type, wire) => {
    GameService.guild.req1001(id, type);
    expect(requests(1001)).toEqual([{ id: wire, type }]);
  });

  test('a forced step takes only its own tap, but leaves an alert usable', async () => {
    const window = await highlight({});
    await press('maoxianshouce_Win/btn_left_arrow');
    moduleLoader().showAlert(0, '?');
    await wait(500);
    await press('"确定"');
    expect([game.sees('确定'), requests(12367), requests(1001)]).toEqual([false, [{ zjid: 0 }], []]);
    await press('maoxianshouce_Win/btn_close');
    expect([window.disposed, requests(1001).length]).toEqual([true, 1]);
  });

  // The soft step is ended by a tap on an empty place, the automatic one by waiting alone. In both
  // cases the close button must have been worked, as the disposed window shows.
  test.each([
    ['soft', 1],
    ['automatic', 2],
  ])('a %s step taps its target for the player', async (_, gaoliang) => {
    const window = await highlight({ gaoliang });
    await (gaoliang === 1 ? tapBlank() : wait(1600));
    expect([window.disposed, requests(1001).length]).toEqual([true, 1]);
  });

  test('touch comes back when an automatic step is replaced; a missing child is not found', async () => {
    const window = await highlight({ gaoliang: 2 });
    const row = LocalConfig.gaoliang[103]!;
    expect([window.touchable, guide.searchWin(row, 'list|gone|deeper', window, true)]).toEqual([false, null]);
    // Replaces the automatic step before its time is up. The window was made untouchable for that
    // step, and would stay so if the replacement did not undo it.
    guide.showComRegion1(window, window, row, null);
    expect(window.touchable).toBe(true);
  });

  test('a window that never opens is given up after four deliveries', async () => {
    // Loading is faked to fail, so the window cannot appear, and the calls counted below are the
    // guide's repeated tries.
    const load = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(-1);
    GameService.guild.repair1001(4, 1);
    await wait(3000);
    expect(load).toHaveBeenCalledTimes(4);
  });

  test('a step waits for a slow window, also while other groups arrive', async () => {
    res.destroyRes('maoxianshouce');
    GameService.guild.repair1001(4, 1);
    // Without `await`, so that no file arrives during this loop.
    for (let tenth = 0; tenth < 20; tenth++) {
      // Twenty foreign groups arrive within two seconds, far more than the four deliveries after
      // which a step is given up. Counting them as tries would lose the step.
      res.emit(ResEv.GROUP_COMPLETE, { groupName: 'other' });
      (clock as ManualClock).advance(100);
    }
    expect(currentModule()).toBeUndefined();
    await game.until(showsFinger, 'the step shows');
  });

  test('a dialogue names the player, colours each portrait by itself, and ends on one tap', async () => {
    const row = { ...LocalConfig.duihuatxt[1]!, picture: 'lh_3|lh_12', coordinate: '0,0|600,0', state: '-1|5' };
    NewGuildComManager.getInstance().showGuildTalk({ ...row, text: '100|X x' });
    await wait(1000);
    // Entry 4 of the matrix is what is added to red, as a fraction of 255. Multiplying back gives
    // the 10 and -50 of states -1 and 5; a filter shared by both portraits would give the same
    // number twice.
    const offsets = ['z1', 'z2'].map(
      (name) => Reflect.get(game.find(`NewGuildTalk/${name}`)!.filters[0]!, 'matrix')[4],
    );
    expect(offsets.map((offset) => Math.round(offset * 255))).toEqual([10, -50]);
    expect(game.sees(`${GameService.myDetail.myDetail.name} x`)).toBe(true);
    await tapBlank();
    expect([game.find('NewGuildTalk'), requests(1001).length]).toEqual([null, 1]);
  });

  test('a speaker stands on the lower edge of a tablet, too', async () => {
    takeShape('at 4:3');
    NewGuildComManager.getInstance().showGuildTalk({ ...LocalConfig.duihuatxt[1]!, coordinate: '700,20' });
    const { y, height } = game.find('NewGuildTalk/z1')!;
    expect(y + height).toBe(stage.stageHeight);
    // The screen shape outlasts the dialogue, so it is put back before the test goes on.
    takeShape(null);
    await wait(1000);
    await tapBlank();
  });

  test('a dialogue plays its sounds and its effects one after the other, and takes no tap during its transition', async () => {
    // The fake never reports the end of a sound, so the test does that itself. The effects are
    // only watched and run on by the clock.
    const sound = vi.spyOn(GameSoundManager.I, 'playSND').mockImplementation(() => {});
    const effect = vi.spyOn(EffectManager, 'playOneEffectScale');
    const played = () => [sound.mock.calls.map(([name]) => name), effect.mock.calls.map((call) => call.slice(1, 4))];
    const more = { sound: 'ui5|ui29', effect: '7053;10;20|7082;30;40', show: 'greet' };
    NewGuildComManager.getInstance().showGuildTalk({ ...LocalConfig.duihuatxt[1]!, ...more });
    await game.tap('NewGuildTalk');
    expect([...played(), requests(1001)]).toEqual([['ui5'], [[7053, 10, 20]], []]);
    // The fifth argument is the end callback. Calling the first one makes the second call happen,
    // so `calls[1]` exists by the second round; its own callback finds an empty list and stops.
    for (const i of [0, 1]) sound.mock.calls[i]![4]!();
    await wait(3000);
    expect(played()).toEqual([
      ['ui5', 'ui29'],
      [
        [7053, 10, 20],
        [7082, 30, 40],
      ],
    ]);
    await tapBlank();
    expect(requests(1001).length).toBe(1);
  });

  // The columns are state, alpha at the start, waiting time and alpha at the end. The waits exceed
  // the fades of 1000 and 1500 ms. The row has one picture, so the second holder must be hidden.
  test.each([
    ['2', 1, 1500, 0],
    ['3', 0.5, 1600, 1],
  ])('a portrait in state %s fades', async (state, first, ms, last) => {
    NewGuildComManager.getInstance().showGuildTalk({ ...LocalConfig.duihuatxt[1]!, state });
    const portrait = game.find('NewGuildTalk/z1')!;
    expect(portrait.alpha).toBe(first);
    await wait(ms);
    expect([portrait.alpha, game.find('NewGuildTalk/z2')!.visible]).toEqual([last, false]);
  });

  // The first two rows get the same step 2 for the same line and differ only in the number before
  // it, so the result must depend on `newer1001` as well as on the answer.
  test.each([
    [0, 2, Line.lineUp, 1],
    [5, 2, Line.lineUp, 2],
    [5, 11, Line.city, 12],
  ])('after step %i, step %i of line %i counts as %i', (last, id, line, step) => {
    guide.newer1001 = last;
    guide.get1001(id, line);
    expect(guide.newer1001).toBe(step);
  });
});

describe('highlight rows with a behaviour of their own', () => {
  /** A row that points at the handbook's right arrow, whose tap shows a toast. */
  async function showRow(id: number, more = {}) {
    await game.open('maoxianshouce');
    const window = moduleLoader().getCurrWin() as unknown as UIWindow;
    const page = window.contentPane!;
    const arrow = page.getChild('btn_right_arrow')!;
    // Added by hand so that rows 2 and 3 have a child of the name they hide.
    const n8 = Object.assign(page.addChild(new UIComponent()), { name: 'n8' });
    const clicked = vi.fn();
    arrow.onClick(clicked);
    guide.showComRegion1(window, page, { ...LocalConfig.gaoliang[103]!, id, ...more }, arrow);
    // Touches the middle of the arrow through the stage, so whatever lies on top gets the tap.
    // Returns running totals, clicks on the arrow first and reports second: [0, 1] means that the
    // step ended without the arrow being worked.
    const tapArrow = () => {
      const { x, y } = centreOf(boxOf(arrow));
      for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
      return [clicked.mock.calls.length, requests(1001).length];
    };
    return { window, page, n8, tapArrow };
  }

  test('1 leaves only the first item, 2 and 3 hide n8, until the highlight ends', async () => {
    for (const id of [1, 2, 3]) {
      const { page, n8, tapArrow } = await showRow(id);
      const hidden: UIObject = id === 1 ? page.getChild<UIComponent>('list')!.childAt(1)! : n8;
      expect(hidden.visible).toBe(false);
      tapArrow();
      expect(hidden.visible).toBe(true);
      moduleLoader().closeAllWindow();
      // Taps that follow closer upon each other at one place would count as made in haste.
      await wait(1000);
    }
  });

  test('a step of the picture guide opens it, and is held for its first second', async () => {
    const row = { ...LocalConfig.gaoliang[109]!, id: 4, Interface: 'GuideWin', Button: '', shou: '' };
    // The table is replaced by one holding a single row, filed under the number that step 3 looks
    // up. The step then leads to the picture guide with the behaviour of row 4.
    const id = Number(stepRow(3, Line.city)!.gaoliang);
    vi.spyOn(LocalConfig, 'gaoliang', 'get').mockReturnValue({ [id]: row });
    guide.get1001(3, Line.city);
    await wait(250);
    // This tap falls about 250 ms after the step came and must be ignored; the one after another
    // 800 ms lies past the first second and counts.
    await game.tap('GuideWin');
    expect([requests(1000), showsFinger(), requests(1001)]).toEqual([[{ id: 25 }], true, []]);
    await wait(800);
    await tapBlank();
    expect([moduleLoader().isGuideing(), requests(1001).length]).toEqual([false, 1]);
  });

  test('5 leads home without working its target', async () => {
    const { window, tapArrow } = await showRow(5);
    expect([tapArrow(), window.disposed, MainLayer.getInstance().isMainUIShowing()]).toEqual([[0, 1], true, true]);
  });

  test('7 swallows the tap with its own button, 13 hides the window', async () => {
    const seventh = await showRow(7);
    expect([game.find('NGRegionShow/extra')!.visible, seventh.tapArrow()]).toEqual([true, [0, 1]]);
    moduleLoader().closeAllWindow();
    const { window, tapArrow } = await showRow(13);
    tapArrow();
    expect(window.isShowing).toBe(false);
    // The window is hidden, not disposed, and the city beneath must take taps again.
    await press('NewMainCity/btn_mail');
  });

  test.each([
    [10, 1000],
    [11, 2600],
    [12, 1000],
  ])('%i blocks taps for %i ms', async (id, ms) => {
    const { tapArrow } = await showRow(id);
    // Taps 100 ms before the block ends and 50 ms after it, so for row 11 at 2500 and 2650 ms.
    await wait(ms - 100);
    expect(tapArrow()).toEqual([0, 0]);
    await wait(150);
    expect(tapArrow()).toEqual([1, 1]);
  });

  test('the finger of 15 comes late', async () => {
    await showRow(15);
    expect(showsFinger()).toBe(false);
    await wait(550);
    expect(showsFinger()).toBe(true);
  });

  // Wider than the 1280 design frame, so horizontal distances grow by 1.25 and the side margin is
  // 160, while vertical ones stay. Row 6 gives 400 + 200 - 140 = 460; row 17 moves that by -55 *
  // 1.25 to 391.25; row 19 starts from 258 + 160 + 100 = 518 and ends at 578.
  const screen = { width: 1600, height: 720 };
  const target = { x: 100, y: 50, width: 300, height: 200 };
  const pointed = { x: 400, y: 300, width: 200, height: 80 };
  test.each([
    [6, 460, 240],
    [7, 410, 190],
    [10, 460, 80],
    [15, 440, 220],
    [16, 235.5, 80],
    [17, 391.25, 240],
    [18, 460, 220],
    [19, 578, 69],
    [23, 439, 8],
  ])('on a wide screen the finger of %i stands at %d, %d', (id, x, y) => {
    expect(fingerPlace(id, target, pointed, screen)).toEqual({ x, y });
  });

  // Row 5 has a fixed place, 520 * 1.25 = 650. Row 6 stands right of the finger at 140. With the
  // finger at 1400, 1540 + 400 exceeds 1600, so the caption goes left to 1400 - 400 = 1000, and
  // its y is capped at 720 - 100 = 620.
  test.each([
    [5, 0, 0, 650, 300],
    [6, 0, 0, 140, 70],
    [6, 1400, 640, 1000, 620],
  ])('the caption of %i with the finger at %i, %i stands at %i, %i', (id, fingerX, fingerY, x, y) => {
    const finger = { x: fingerX, y: fingerY, width: 140, height: 140 };
    expect(captionPlace(id, finger, null, { width: 400, height: 100 }, screen)).toEqual({ x, y });
  });
});

describe('a guide line', () => {
  test('goes on from each of its steps, and every path of the sample tables exists', async () => {
    // Collects the highlight rows met on the way; the last check compares them with the whole
    // table, so a row that no step reaches fails the test.
    const seen = new Set<number>();
    for (const line of Object.values(Line)) {
      for (let step = 0; stepRow(step, line); step++) {
        moduleLoader().closeAllWindow();
        if (line !== Line.city) await game.open('kzzb');
        await resumeAt(step, line);
        // Resuming may show an earlier step first, which is tapped through. The limit of three
        // keeps a stuck guide from looping forever.
        for (let taps = 0; guide.newer1001 < step && taps < 3; taps++) await tapFinger();
        const row = LocalConfig.gaoliang[stepRow(step, line)!.gaoliang];
        if (row) {
          const { window } = Reflect.get(overlay()!, 'shown') as { window: UIWindow };
          const found = [guide.searchWin(row, row.Button, window, false), guide.searchWin(row, row.shou, window, true)];
          expect(found, `the paths of row ${row.id}`).not.toContain(null);
          const tip = game.find('NGRegionShow/finger/body')!.localToRoot(0, 0);
          // Asks the stage what really lies under the finger's tip; a path that exists is not
          // enough if the finger stands beside its target or something covers it.
          expect(isWithin(stage.hitTest(tip.x, tip.y), found[1]), `the finger of row ${row.id} is on its target`).toBe(
            true,
          );
          seen.add(row.id);
        }
        // Forget the requests made while resuming, so that the first 1001 found below comes from
        // the tap.
        sent.all.length = 0;
        await (row && line === Line.city ? tapFinger() : tapBlank());
        // Step 0 is reported as 1, since id 0 is the question for the current step.
        expect(requests(1001)[0], `step ${step} of line ${line}`).toEqual({ id: step || 1, type: line });
        await game.play(() => given('guides.atStep', line, OVER));
        overlay()?.hideView();
        NewGuildComManager.getInstance().clearGuild();
      }
    }
    // `sort` without a comparer orders by text, which matches the numeric order of the keys as
    // long as the ids have equally many digits.
    expect([...seen].sort()).toEqual(Object.keys(LocalConfig.gaoliang).map(Number));
  });

  test('shows a step again whose report was lost, but lets the player go when that keeps happening', async () => {
    // Kept before the spy takes its place, so the fake can hand messages on without calling
    // itself.
    const { pass } = sent;
    await resumeAt(1);
    vi.spyOn(sent, 'pass').mockImplementation((cmd, type, data) => {
      // Drops the reports but lets the question with id 0 through, so the guide can still learn
      // that the server has not moved.
      if (cmd !== 1001 || Reflect.get(data!, 'id') === 0) pass(cmd, type, data);
    });
    const cameAgain = [];
    for (let i = 0; i < 3; i++) {
      await tapBlank();
      await wait(500);
      cameAgain.push(!!game.find('NewGuildTalk'));
    }
    expect(cameAgain).toEqual([true, true, false]);
  });

  test('skips no step when an answer is lost with the connection', async () => {
    const { pass } = sent;
    await resumeAt(0);
    // Swallows one answer on the client's side. The report itself has reached the server, which is
    // why step 1 must show after the reconnect, neither 0 again nor 2.
    vi.spyOn(GameService.guild as unknown as { takeStep(): void }, 'takeStep').mockImplementationOnce(() => {});
    const line = vi.spyOn(sent, 'pass').mockImplementation((...message) => message[0] === 1001 && pass(...message));
    await tapBlank();
    expect(!!game.find('NewGuildTalk')).toBe(false);
    // Messages other than 1001 were held back until here; the reconnect needs them again.
    line.mockRestore();
    await reconnect(game);
    expect([guide.newer1001, !!game.find('NewGuildTalk')]).toEqual([1, true]);
  });

  test('is asked for again when the connection broke before that was entered', async () => {
    await resumeAt(0);
    vi.spyOn(GameService.guild as unknown as { takeStep(): void }, 'takeStep').mockImplementationOnce(() => {});
    GameService.guild.req1001(0, Line.city);
    await wait(300);
    // The client counts as outside the city while it reconnects, so the open question must be
    // settled without the city being entered.
    vi.spyOn(DungeonsRule.I, 'mapType_atCity').mockReturnValue(false);
    await reconnect(game);
    expect(GameService.guild.unansweredLine).toBe(null);
  });

  test('opens its window again when that is closed under it, once, and later waits for it', async () => {
    await resumeAt(4);
    const shown = [];
    // The first round finds the handbook opened again by the guide, the second finds it left
    // closed. The step is still pending, as the finger returns once the player opens the window by
    // hand.
    for (let i = 0; i < 2; i++) {
      moduleLoader().closeAllWindow();
      await wait(1500);
      shown.push([currentModule(), showsFinger()]);
    }
    expect(shown).toEqual([
      ['maoxianshouce', true],
      [undefined, false],
    ]);
    await press('NewMainCity/leftlist/list/#0');
    expect(showsFinger()).toBe(true);
  });

  test('still points at the hub after a reconnect, and frees the screen while its target is scrolled away', async () => {
    await resumeAt(2);
    await reconnect(game);
    await wait(1000);
    await tapFinger();
    expect([currentModule(), guide.newer1001]).toEqual(['maoxianshouce', 3]);
    await game.until(showsFinger, 'the next step shows');
    overlay()!.hideView();
    moduleLoader().closeAllWindow();
    await resumeAt(8);
    const town = game.find('NewMainCity/bglist/com_function/btn_dxc')!;
    // Pushes the building out of view as scrolling would. The finger must vanish and the mail
    // button work, and moving the building back must not disturb the open window.
    town.x += 1000;
    await wait(100);
    expect(showsFinger()).toBe(false);
    await press('NewMainCity/btn_mail');
    town.x -= 1000;
    expect(currentModule()).toBe('mail');
  });

  test('opens no window when its step comes late: in a fight, or after the line-up was left', async () => {
    // The line-up step comes with no line-up window open, and the city step while the map does not
    // count as the city; neither may open a window.
    GameService.guild.repair1001(1, Line.lineUp);
    vi.spyOn(DungeonsRule.I, 'mapType_atCity').mockReturnValue(false);
    GameService.guild.repair1001(4, Line.city);
    await wait(1000);
    expect(currentModule()).toBeUndefined();
  });

  test('that is over hands back to the pop-ups only on the first request', async () => {
    // Replaced by an empty function, so that no pop-up opens and the calls can be counted: four
    // requests follow, but one hand-over is expected.
    const next = vi.spyOn(use('MainPopUpMgr').I, 'nextPopUp').mockImplementation(() => {});
    GConst.XINSHOU_FIRST_REQ = true;
    for (const line of [Line.city, Line.city, Line.lineUp, Line.pets]) GameService.guild.req1001(0, line);
    await wait(300);
    expect([next.mock.calls.length, requests(12367).length, requests(1002)]).toEqual([1, 2, [{ id: 0 }]]);
  });
});
