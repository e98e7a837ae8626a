import { describe, expect, test, vi } from 'vitest';
import { LESSONS } from '#content/tables/kit/lessons';
import { takeShape } from '#test/audit/shapes';
import { isAtHub } from '#test/journeys/moves';
import { arriveHome, enterWithHud } from '#test/kit/dungeonHud';
import { game, press, requests, sent, tapBlank, wait, withGuideClient } from '#test/kit/guideClient';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, until } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { GameSoundManager } from '@/boot/sound/GameSoundManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent, raise } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { removeUIPackage } from '@/core/uiPackages';
import { stage } from '@/engine/stage';
import { type UIProgress, UIRoot } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import { Scope } from '@/ui/windows/Scope';
import { sideLineStage } from './handbook/handbookRules';
import { FingerTips } from './hints/FingerTips';
import { NewFingerTips } from './hints/NewFingerTips';
import { SevenHundredTip } from './hints/SevenHundredTip';
import { boxOf, contains } from './onScreen';
import { Common_Arrow } from './step/Common_Arrow';
import { L_Newer } from './step/L_Newer';
import { L_NewStep } from './step/L_NewStep';
import type { MaskView } from './step/MaskView';

withGuideClient();

const hub = () => MainLayer.getInstance().getMainUI()!;
const currentModule = () => moduleLoader().getCurrWin()?.windowName;

describe('the picture guide', () => {
  test('turns its pages, pauses the battle, and calls back once', async () => {
    const done = vi.fn();
    moduleLoader().setGuide(101, done);
    await wait(1100);
    await tapBlank();
    expect([game.sees('击败首领'), GConst.IS_YINDAO, done.mock.calls.length]).toEqual([true, true, 0]);
    await tapBlank();
    expect([game.find('GuideWin'), GConst.IS_YINDAO, done.mock.calls.length]).toEqual([null, false, 1]);
    expect([requests(1000), requests(1423).length]).toEqual([[{ id: 101 }], 2]);
  });

  test('holds the battle again that a new connection has set going', async () => {
    moduleLoader().setGuide(101);
    await wait(1100);
    game.player.push(Cmd.req1423, { type: 0, success: 1 });
    await wait(100 + latency.ms);
    expect(GConst.CC_1423_FLAG).toBe(true);
    Scope.askAgain([]);
    await wait(300 + 3 * latency.ms);
    expect([requests(1423).length, GConst.CC_1423_FLAG]).toEqual([2, false]);
    for (let page = 0; page < 2; page++) await tapBlank();
    await wait(2 * latency.ms);
    expect([game.find('GuideWin'), GConst.CC_1423_FLAG]).toEqual([null, true]);
  });

  test('a callback may open the next guide; one without pages closes on a tap', async () => {
    moduleLoader().setGuide(102, () => moduleLoader().setGuide(9999));
    await wait(1100);
    await tapBlank();
    expect(moduleLoader().isGuideing()).toBe(true);
    await wait(1100);
    await tapBlank();
    expect([moduleLoader().isGuideing(), GConst.IS_YINDAO]).toEqual([false, false]);
  });

  test('the door to the summons explains them at the first visit', async () => {
    const { list } = GameService.copy.initGuide!;
    GameService.copy.initGuide!.list = { 104: 0 };
    await press('NewMainCity/baseSystem/list/pet');
    await game.until(() => moduleLoader().isGuideing(), 'the guide shows');
    expect(game.sees('召唤兽会跟随你战斗。')).toBe(true);
    await wait(1100);
    await tapBlank();
    await tapBlank();
    expect(currentModule()).toBe('chongwuxt2');
    moduleLoader().closeAllWindow();
    GameService.copy.initGuide!.list = list;
  });

  test('a second finger hint gets its full time', async () => {
    const { view } = hub();
    const hint = new FingerTips();
    for (let i = 0; i < 2; i++) {
      hint.initData(view, view.m_btn_mail, view.m_btn_set);
      await wait(1500);
    }
    const finger = game.find('NewMainCity/fingerTips')!;
    const ahead = () => view.m_btn_set.localToRoot(0, 0).x - finger.x;
    const before = ahead();
    // The finger follows the buttons, which stay at the side of the screen.
    takeShape('on a long screen');
    expect(ahead()).toBeCloseTo(before, -1);
    takeShape(null);
    await wait(600);
    expect(game.find('NewMainCity/fingerTips')).toBeNull();
  });

  test('a fixed finger ends with its time or with a tap; a lone caption passes without moving the guide', async () => {
    await game.open('maoxianshouce');
    const hint = new NewFingerTips();
    const button = hint.searchCom('btn_right_arrow')!;
    expect(hint.searchCom('gone')).toBeNull();
    for (const end of [() => wait(1100), () => press('maoxianshouce_Win/btn_right_arrow')]) {
      hint.initData(button, 1000, 0, 0);
      expect(button.getChild('yindao')).not.toBeNull();
      await end();
      expect(button.getChild('yindao')).toBeNull();
    }
    const raised = vi.spyOn(GEvent.event, 'notifyEvent');
    new SevenHundredTip().showGuild('Onward');
    await wait(500);
    expect(game.sees('Onward')).toBe(true);
    await wait(3500);
    expect(game.find('SevenHundredTip')).toBeNull();
    expect(raised).not.toHaveBeenCalledWith(GEvent.NEWER_CHECK_AFTER);
  });
});

describe('the step guide', () => {
  const runner = () => LocalConfig.mNewerGuild;
  function play(zhiyin: string, type = 1, kind: number | null = 0, more = {}): void {
    const cells = { parameter: 99, txt: '', type2: '', icon: '', name: '', zidong_go: 0, task: 0, bgm: '' };
    vi.spyOn(runner(), 'getNewer').mockReturnValue(new L_Newer({ ...cells, id: 12, type, zhiyin, ...more }));
    GameService.myDetail.guideInfo = { id: 11 };
    if (kind !== null) raise(GEvent.NEWER_CHECK1, kind);
  }

  test.each([
    [1, 5, false],
    [8, 5, true],
    [2, 0, true],
    [3, 0, false],
    [6, 0, false],
    [9, 0, true],
    [4, 0, false],
    [5, 5, false],
    [10, 0, true],
  ])('a row of type %i on trigger %i starts: %s', (type, kind, starts) => {
    play('1;0;a;0;0', type, kind);
    expect(runner().getIsNewer()).toBe(starts);
    raise(GEvent.NEWER_SKIP_GUILD);
    expect([runner().getIsNewer(), requests(1412).length]).toEqual([false, Number(starts)]);
  });

  test('a picture step repeats no action, a step without one advances, and the row ends once', async () => {
    const clicked = vi.fn();
    GEvent.event.regist(GEvent.CLICK_YIHAO_BTN, clicked, null);
    play('115;0;a;0;0|13;1;1;0;0|1;0;b;0;0');
    await tapBlank();
    await tapBlank();
    await wait(1500);
    raise(GEvent.NEWER_CHECK1, 0);
    await wait(10_000);
    expect([clicked.mock.calls, requests(1412).length, runner().getIsNewer()]).toEqual([[[15]], 1, false]);
  });

  type Effect = readonly [kind: 'open' | 'raise' | 'send' | 'closeAll', ...args: unknown[]];
  const tabs = (tab1: number, tab2: number, type?: number) => ({ tab1, tab2, type });
  const flag = (index: number): Effect => ['raise', 'CLICK_ZHENGZHANQIZI_BTN', index];
  /** Played in this order: the campaign map of 124 is that of the last flag step. */
  // biome-ignore format: a table
  const EFFECTS: readonly (readonly [type: number, ...Effect[]])[] = [
    [101, ['raise', 'CLICK_AUTOFIGHT_BTN']], [102, ['open', 'skill', tabs(0, 0)]], [103, ['send', 3151, 0, 1]],
    [104, ['raise', 'CLICK_SELECT_SKILL', 0]], [105, ['raise', 'REFRESH_SKILL', 1, 1], ['send', 3152, -1]], [106, ['closeAll']],
    [107, ['send', 3002]], [108, ['raise', 'CLICK_QIEHUANG_BTN']], [109, ['open', 'shizhuang']], [110, ['raise', 'CLICK_ZUOQI_BTN']],
    [111, ['send', 11701, 4, 110]], [112, ['send', 11703, 4, 110]], [113, ['open', 'role', tabs(0, 0)]],
    [114, ['open', 'role', tabs(1, 0, 100)]], [115, ['raise', 'CLICK_YIHAO_BTN', 15]], [116, ['raise', 'CLICK_ZHUANGBEI_BTN']],
    [117, ['raise', 'CLICK_SHENGSHOUCHUANGDAI_BTN']], [118, ['raise', 'CLICK_ERHAO_BTN', 16]],
    [119, ['raise', 'CLICK_ERHAOZHUANGBEI_BTN']], [120, ['open', 'yingxiongshishi', tabs(0, 0)], ['raise', 'CLICK_ZHENGZHANMAP_BTN']],
    [124, ['send', 3003, 1]], [190, flag(1)], [124, ['send', 3003, 2]], [191, flag(3)], [124, ['send', 3003, 4]], [121, flag(0)],
    [124, ['send', 3003, 1]], [122, ['send', 3151, 0, 2]], [123, ['send', 3151, 0, 3]], [130, ['open', 'role', tabs(0, 0)]],
    [131, ['open', 'role', tabs(0, 1, 100)]], [132, ['send', 2893, 1]], [133, ['open', 'qifushenshu']],
    [134, ['raise', 'CLICK_SELECEGUOSHI_BTN']], [135, ['send', 11702, 9104001]], [136, ['open', 'fuben']], [137, ['open', 'zxg']],
    [138, ['send', 11804]], [139, ['open', 'zhanliup']], [140, ['open', 'ssdl']], [141, ['raise', 'CLICK_HBDT_BTN']],
    [142, ['raise', 'CLICK_HBDTTCTZ_BTN'], ['send', 11401, 1, 0]], [143, ['open', 'role', tabs(2, 0, 100)]],
    [144, ['open', 'role', tabs(2, 1, 100)]], [150, ['open', 'skill', tabs(0, 0)]], [151, ['open', 'skill', tabs(1, 0, 100)]],
    [152, ['raise', 'CLICK_SZXY_BTN']], [160, ['raise', 'CLICK_SELECT_SKILL', 1]], [161, ['raise', 'CLICK_XUEXI_SKILL', 1]],
    [170, ['raise', 'CLICK_SELECT_SKILL', 2]], [171, ['raise', 'CLICK_XUEXI_SKILL', 2]], [180, ['send', 3021, 1, 3, 0]],
    [192, ['send', 3006]], [193, ['send', 2520]], [194, ['send', 3002]], [200, ['raise', 'CLOSE_XSZHIYIN']], [300, ['closeAll']],
    [301, ['open', 'pet']], [302, ['send', 3004, 2], ['raise', 'CLICK_JIHUOPET_BTN']], [310, ['open', 'bag', { tab1: 0, type: 100 }]],
    [311, ['open', 'bag', { tab1: 1, type: 100 }]], [312, ['raise', 'CLICK_RONGLIANG_BTN']],
    [320, ['open', 'worldmap', { type_0: 0, type_1: 0 }]], [321, ['send', 2543, 2]], [322, ['send', 2543, 3]], [323, ['send', 2543, 4]],
    [330, ['open', 'boss', { tab1: 0 }]], [332, ['send', 2409, 300, 1]], [340, ['open', 'boss', { tab1: 1, type: 100 }]],
    [341, ['send', 2409, 3030, 22]], [350, ['open', 'worldmap', { type_0: 0, type_1: 0 }]],
  ];

  test('every type of mask step performs its action, once, on a tap anywhere, and leads on', () => {
    const others = Object.values(L_NewStep).filter((type) => ![13, 22, ...EFFECTS.map(([one]) => one)].includes(type));
    const steps = [...EFFECTS, ...others.map((type): [number] => [type])];
    play([...steps, [1]].map(([type]) => `${type};0;a;0;0`).join('|'));
    const effects: Effect[] = [];
    const notifyEvent = GEvent.event.notifyEvent.bind(GEvent.event) as (...args: unknown[]) => void;
    vi.spyOn(moduleLoader(), 'loadModuleRes').mockImplementation((key, params) => {
      return effects.push(params ? ['open', key, params] : ['open', key]);
    });
    vi.spyOn(moduleLoader(), 'closeAllWindow').mockImplementation(() => effects.push(['closeAll']));
    vi.spyOn(GEvent.event, 'notifyEvent').mockImplementation((event, ...args) => {
      if (event === GEvent.NEWER_CHECK_NEXT_GUILD) notifyEvent(event, ...args);
      else effects.push(['raise', event, ...args]);
    });
    vi.spyOn(sent, 'pass').mockImplementation(
      (cmd, _, data) => void effects.push(['send', cmd, ...Object.values(data ?? {})]),
    );
    const played = steps.map(([type]) => {
      for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, 5, 5);
      return [type, ...effects.splice(0)];
    });
    expect(played).toEqual(steps);
    expect([others.length, runner().getIsNewer()]).toEqual([34, true]);
    vi.restoreAllMocks();
    raise(GEvent.NEWER_SKIP_GUILD);
  });

  test('the actions whose window or request this game has take effect', async () => {
    const [forge, script] = [vi.fn(), vi.fn()];
    GameService.bag.registCommand(2893, forge, null);
    GameService.myDetail.registCommand(2409, script, null);
    play([102, 151, 106, 150, 300, 132, 332, 341, 113].map((type) => `${type};0;a;0;0`).join('|'));
    const shown = [];
    while (runner().getIsNewer()) {
      await tapBlank();
      await game.until(() => moduleLoader().curLoading() === '', 'the window is loaded');
      shown.push(currentModule() ?? (hub().visible && hub().isShowing && 'hub'));
    }
    GameService.bag.removeRegistOf(2893, forge, null);
    GameService.myDetail.removeRegistOf(2409, script, null);
    expect(shown).toEqual(['skill', 'skill', 'hub', 'skill', 'hub', 'hub', 'hub', 'hub', 'hub']);
    expect([forge.mock.calls.length, script.mock.calls.map(([id]) => id)]).toEqual([1, [300, 3030]]);
  });

  test('a step leads out of a run and back to the city', async () => {
    await game.play(() => enterWithHud());
    play('193;0;a;0;0');
    await tapBlank();
    await game.play(arriveHome);
    expect([game.find('MaskView'), requests(1412)]).toEqual([null, [{ id: 12, type: 0 }]]);
    moduleLoader().closeAllWindow();
    await game.play(() => until(isAtHub, 'the hub is usable'));
  });

  test('a caption lies over the picture step that follows it', async () => {
    play('22;0;Hello;0;0|13;1;1;0;0');
    await wait(500);
    expect([UIRoot.inst.topWindow(), !!game.find('GetPetView')]).toEqual([game.find('DialogEffView'), true]);
    await game.until(() => !runner().getIsNewer(), 'the picture ends');
  });

  test('the way back comes by itself after 5 s, and leaving the map ends the row first', async () => {
    vi.spyOn(sent, 'pass').mockImplementation(() => {});
    play('192;0;a;0;0|193;0;b;0;0');
    await wait(5100);
    await tapBlank();
    expect(sent.all.map(([cmd]) => cmd).filter((cmd) => [3006, 1412, 2520].includes(cmd))).toEqual([3006, 1412, 2520]);
  });

  test('the mask goes after a missing module, an action that throws and a cut connection', async () => {
    play('113;0;a;0;0|106;1;b;300;300|1;0;c;0;0');
    await tapBlank();
    vi.spyOn(moduleLoader(), 'closeAllWindow').mockImplementationOnce(() => {
      throw new Error('broken');
    });
    expect(() => game.find<MaskView>('MaskView')!.mouseFun()).toThrow('broken');
    await reconnect(game);
    await tapBlank();
    expect([game.find('MaskView'), game.find('ty_zhiyin'), runner().getIsNewer()]).toEqual([null, null, false]);
    await press('NewMainCity/btn_mail');
  });

  test('a tap that comes just after the mask has gone by itself works nothing under it', async () => {
    play('1;0;a;0;0');
    await wait(9800);
    await game.until(() => !game.find('MaskView'), 'the mask goes');
    const { x, y } = tapPoint('NewMainCity/baseSystem/list/pet');
    const touch = async () => {
      for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x, y);
      await wait(500);
    };
    await touch();
    expect(currentModule()).toBeUndefined();
    await touch();
    await game.until(() => currentModule() === 'chongwuxt2', 'the button works again');
    moduleLoader().closeAllWindow();
  });

  test('the picture of a skipped row does not advance the next row', async () => {
    play('13;1;1;0;0');
    raise(GEvent.NEWER_SKIP_GUILD);
    play('1;0;a;0;0');
    await wait(2500);
    expect([game.find('GetPetView'), runner().getIsNewer()]).toEqual([null, true]);
    await tapBlank();
  });

  test('a hole answers no dialog', async () => {
    play('1;0;a;0;0;600;300;80;80');
    moduleLoader().showAlert(0, '?');
    await wait(500);
    const { x, y } = game.find('"确定"')!.getBounds();
    raise(GEvent.NEWER_SKIP_GUILD);
    play(`1;0;a;0;0;${x};${y};20;20`, 10);
    await tapBlank();
    await press('"确定"');
  });

  test('an arrow that is given back twice is handed out once', () => {
    const arrow = Common_Arrow.popArrow();
    Common_Arrow.pushArrow(arrow);
    Common_Arrow.pushArrow(arrow);
    expect([Common_Arrow.show() === arrow, Common_Arrow.popArrow() === arrow]).toEqual([true, false]);
  });

  test('finishing the main quest starts its row, which speaks, and is reported as a newcomer row', async () => {
    const voice = vi.spyOn(GameSoundManager.I, 'playSND');
    const parameter = GameService.treasure.taskInfo!.task_id;
    vi.spyOn(sent, 'pass').mockImplementation(() => {});
    runner().xinshou = true;
    play('22;0;Well done;0;0', 5, null, { parameter, txt: 'Look', icon: '3', bgm: '1' });
    raise(GEvent.NEWER_CHECK1, 5);
    expect(runner().getIsNewer()).toBe(false);
    await game.play(() => given('guides.finishQuest'));
    await wait(1000);
    expect(game.sees('Look')).toBe(true);
    await wait(6000);
    runner().xinshou = false;
    expect([game.sees('Well done'), requests(1411), requests(1412)]).toEqual([true, [{ id: 12 }], []]);
    expect(voice).toHaveBeenCalledWith('nan_1', GameSoundManager.SOUND_TYPE_RENWU);
  });

  test('a shorter step keeps the hole of the one before', () => {
    const step = new L_NewStep();
    for (const text of ['1;1;a;2;3;10;20;80;40;2;1', '2;1;b;4;5']) step.parseCurrent(text);
    expect(step).toMatchObject({ type: 2, px: 4, holeX: 10, holeHeight: 40, flyMode: 1 });
  });

  test.each([
    [{}, 1],
    [{ 5: 2 }, 2],
    [{ 5: 1, 10: 2 }, 3],
  ])('states %o are stage %i', (states, stage) => {
    expect(sideLineStage(states)).toBe(stage);
  });
});

describe('the lessons', () => {
  const card = (index: number) => `ZhixianGuildWindow/n2/n1/#${index}`;
  const state = (id: number) => GameService.myDetail.zxGuideInfo?.[id];
  const tapThrough = () =>
    game.until(() => {
      for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, 5, 715);
      return !LocalConfig.mNewerGuild.getIsNewer();
    }, 'the lesson is over');

  // biome-ignore format: one list
  const TAUGHT = [undefined, 'jueseentry', 'dungeons', 'cangku', 'chongwuxt2', 'bdjn_re', 'zhuangbei', 'chouka', 'shop', 'duihuan', 'mijing', 'rank'];
  // Where payments are hidden, the bottom bar has six buttons.
  test.each([
    [1280, 6, 0],
    [1600, 7, 0],
    [1600, 7, 60],
  ])(
    'each opens what it teaches, with the town scrolled, %i wide, %i buttons, notch %i',
    async (width, buttons, notch) => {
      hub().view.m_baseSystem.m_list.numItems = buttons;
      WebParamInfo.getInfo().screenTop = notch;
      stage.scaleMode = notch ? 'fixedNarrow' : 'showAll';
      stage.resize(width, 720);
      const opened = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(0);
      const keys = [];
      for (const [i] of LESSONS.entries()) {
        opened.mockClear();
        hub().view.m_bglist.scrollPane!.setPosX(160);
        raise(GEvent.TEST_NEWER_GUILD, i + 1);
        await tapThrough();
        keys.push(opened.mock.lastCall?.[0]);
      }
      WebParamInfo.getInfo().screenTop = 0;
      stage.scaleMode = 'showAll';
      stage.resize(1280, 720);
      expect(keys).toEqual(TAUGHT);
    },
  );

  test('the hole stays on its button when the screen changes its shape', async () => {
    const opened = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(0);
    raise(GEvent.TEST_NEWER_GUILD, 3);
    await game.until(() => {
      for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, 5, 715);
      return game.sees('从这扇门进入地下城');
    }, 'the lesson shows the door');
    opened.mockClear();
    stage.scaleMode = 'fixedNarrow';
    stage.resize(1024, 768);
    await tapThrough();
    stage.scaleMode = 'showAll';
    stage.resize(1280, 720);
    expect(opened.mock.lastCall?.[0]).toBe('dungeons');
  });

  test('one that is left alone goes on without opening anything', async () => {
    raise(GEvent.TEST_NEWER_GUILD, 2);
    await game.until(() => !LocalConfig.mNewerGuild.getIsNewer(), 'the lesson is over', 30_000);
    expect([currentModule(), hub().visible]).toEqual([undefined, true]);
  });

  test('the first tap on a line completes its opening, and the next one answers it', async () => {
    raise(GEvent.TEST_NEWER_GUILD, 2);
    await game.until(() => game.find('NewerGuildDialog'), 'the line opens');
    await wait(1000);
    await game.tap('NewerGuildDialog');
    expect(game.find('NewerGuildDialog')).not.toBeNull();
    await game.tap('NewerGuildDialog');
    expect(game.find('NewerGuildDialog')).toBeNull();
    await tapThrough();
  });

  test('a feature that has opened meanwhile is presented after the lesson, whose tap it would take', async () => {
    const { list } = GameService.copy.initGuide!;
    await game.play(() => given('guides.lessons', { 1: 2, 2: 0, 5: 0, 10: 0 }));
    await game.open('xinshouzhiyin');
    await game.play(() => given('hub.tell', 1000, { list: { 2: 0 } }));
    await press(`${card(1)}/btn`);
    await game.until(() => LocalConfig.mNewerGuild.getIsNewer(), 'the lesson begins');
    await tapThrough();
    await wait(1000);
    expect([currentModule(), !!game.find('UnlockWin')]).toEqual(['jueseentry', false]);
    // A late answer to a second tap starts no lesson.
    await game.play(() => given('hub.tell', 1412, { id: 1 }));
    expect([currentModule(), LocalConfig.mNewerGuild.getIsNewer()]).toEqual(['jueseentry', false]);
    moduleLoader().closeAllWindow();
    await wait(1000);
    expect(game.find('UnlockWin')).not.toBeNull();
    moduleLoader().hideUnlockWin();
    GameService.copy.initGuide!.list = list;
  });

  test('a new feature waits for one that was asked for, but not longer than 5 s', async () => {
    const { list } = GameService.copy.initGuide!;
    await game.play(() => given('guides.lessons', { 1: 2, 2: 0, 5: 0, 10: 0 }));
    await game.open('xinshouzhiyin');
    await game.play(() => given('hub.tell', 1000, { list: { 2: 0 } }));
    const lost = vi.spyOn(sent, 'pass').mockReturnValue(undefined);
    await press(`${card(1)}/btn`);
    lost.mockRestore();
    expect(currentModule()).toBeUndefined();
    await wait(4000);
    expect(game.find('UnlockWin')).toBeNull();
    await wait(1500);
    expect(game.find('UnlockWin')).not.toBeNull();
    moduleLoader().hideUnlockWin();
    GameService.copy.initGuide!.list = list;
  });

  test('the first starts by itself, and ends without a tap', async () => {
    await game.play(() => given('guides.lessons', { 1: 0 }));
    moduleLoader().loadModuleRes('xinshouzhiyin');
    await game.until(() => game.sees('每一章的任务都领完'), 'the lesson begins');
    expect(currentModule()).toBeUndefined();
    await wait(19_000);
    expect(state(1)).toBe(1);
  });

  test('one that ends while the connection is lost counts once that is back', async () => {
    await game.play(() => given('guides.lessons', { 1: 0 }));
    moduleLoader().loadModuleRes('xinshouzhiyin');
    await game.until(() => LocalConfig.mNewerGuild.getIsNewer(), 'the lesson begins');
    await reconnect(game, 'test', async () => {
      await game.until(() => !LocalConfig.mNewerGuild.getIsNewer(), 'the lesson ends', 30_000);
    });
    await wait(1000);
    expect(state(1)).toBe(1);
  });

  test('a locked one is refused and keeps the window; the last grand reward closes it', async () => {
    const { level } = GameService.myDetail.myDetail;
    await game.play(() => given('guides.lessons', { 10: 2, 15: 1 }));
    await game.play(() => given('guides.atLevel', 15));
    await game.open('xinshouzhiyin');
    await press(`${card(3)}/btn`);
    const isRefused = game.sees('达到20级后开启');
    expect([isRefused, currentModule(), game.find(card(3))!.grayed]).toEqual([true, 'xinshouzhiyin', true]);
    // The row before it ends later, and doesn't start it.
    await wait(8000);
    const { id } = requests(1412)[0] as { id: number };
    await game.play(() => given('hub.tell', 1412, { id: id - 1 }));
    expect(LocalConfig.mNewerGuild.getIsNewer()).toBe(false);
    await game.play(() => given('guides.atLevel', level));
    expect(game.find(card(3))!.grayed).toBe(false);
    await press('ZhixianGuildWindow/n2/n3');
    expect(currentModule()).toBeUndefined();
  });
});

test('a handbook task leads to its feature and its guide, unless that is locked', async () => {
  const { maoxianshouce_Config: config } = LocalConfig;
  const rowOf = config.getMaoxianshouceById.bind(config);
  const jump = async (more: object) => {
    vi.spyOn(config, 'getMaoxianshouceById').mockImplementation((id) => ({ ...rowOf(id)!, guide: 25, ...more }));
    moduleLoader().closeAllWindow();
    await game.open('maoxianshouce');
    await press('maoxianshouce_Win/list/#3/lb_btn');
    return [currentModule(), moduleLoader().isGuideing()];
  };
  expect([await jump({ clickTarget: '' }), game.sees('任务未完成')]).toEqual([['maoxianshouce', false], true]);
  const lock = vi.spyOn(OtherUtil, 'calcSuoOne');
  lock.mockImplementation((key) =>
    key === 'shop' ? { flag: false, info: LocalConfig.mInitGuide._guideSuoDic[0]! } : null,
  );
  expect(await jump({})).toEqual(['maoxianshouce', false]);
  lock.mockRestore();
  expect(await jump({})).toEqual(['shop', true]);
  moduleLoader().hideGuide();
});

test('the handbook pays tasks and chapters, and turns back but not ahead', async () => {
  const gold = () => Number(GameService.myDetail.myDetail.gold);
  const chapter = () => GameService.activity.maoxianshouceInfo?.zhangjieInfo;
  const before = gold();
  GameService.activity.req12366(35);
  GameService.activity.req12365(7);
  await game.open('maoxianshouce');
  await press('maoxianshouce_Win/btn_right_arrow');
  expect([gold(), chapter()?.zj_id, chapter()?.zj_lq_type]).toEqual([before, 7, 0]);
  await press('maoxianshouce_Win/btn_left_arrow');
  const done = game.find<UIProgress>('maoxianshouce_Win/bar')!.value;
  expect([game.sees('第6章'), game.sees('奖励已领取'), done]).toEqual([true, true, 0]);
  await reconnect(game);
  expect(game.sees('第6章')).toBe(true);
  await game.play(() => given('guides.busy'));
  await press('maoxianshouce_Win/btn_right_arrow');
  for (let i = 0; i < 4; i++) await press('maoxianshouce_Win/list/#0/lb_btn');
  sent.all.length = 0;
  await press('maoxianshouce_Win/btn_zj_jiangli');
  expect(requests(12365)).toEqual([]);
  // Closing the window during the effect claims the reward all the same.
  await press('maoxianshouce_Win/btn_close');
  await wait(1500);
  expect([requests(12365), gold() - before, chapter()?.zj_lq_type]).toEqual([[{ zjid: 7 }], 4 * 7000, 1]);
});

test('in the first chapter a finger points at the first task, then at the reward', async () => {
  const pointsAt = (path: string) => {
    const tip = game.find('maoxianshouce_Win/yindao/body')?.localToRoot(0, 0);
    return !!tip && contains(boxOf(game.find(`maoxianshouce_Win/${path}`)!), tip);
  };
  await game.play(() => given('guides.atChapter', 1));
  GameService.guild.req1001(0, 1);
  await wait(300);
  // Removed, as after a reload, when nothing else has loaded it yet.
  removeUIPackage('xinshou');
  await game.open('maoxianshouce');
  expect(pointsAt('list/#0/lb_btn')).toBe(true);
  await game.play(() => given('guides.busy'));
  GameService.activity.req12366(1);
  await wait(1000);
  expect([pointsAt('btn_zj_jiangli'), game.find('maoxianshouce_Win/btn_zj_jiangli')!.visible]).toEqual([true, false]);
  for (let task = 2; task <= 5; task++) GameService.activity.req12366(task);
  await wait(1000);
  expect(pointsAt('btn_zj_jiangli')).toBe(true);
  GameService.activity.req12365(1);
  await wait(1000);
  expect([game.sees('第2章'), !!game.find('maoxianshouce_Win/yindao')]).toEqual([true, false]);
});
