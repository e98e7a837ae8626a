/*
 * Drives a running game with a server side through the city hub and checks what the player sees
 * and what the client sends. One game and one hub serve all tests, so a test that changes the
 * level, launch info or screen shape has to put it back for the next. Server messages are pushed
 * with tell and has, touches go through tap, and game time moves only as far as a test needs. The
 * cleanup after each test restores spies and closes windows, but it does not undo plain
 * assignments.
 */
import { Rectangle } from 'pixi.js';
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { noticeStates } from '#server/city/city';
import { workshop } from '#server/handlers/bag/potions';
import { welfare } from '#server/handlers/shop/shop';
import { dungeonProgress, dungeonRecord } from '#server/world/modes/dungeon';
import { NOTCH, takeShape } from '#test/audit/shapes';
import { startGame, type TestGame } from '#test/kit';
import { scrollToTent } from '#test/kit/campaign';
import { enterDungeon, leaveDungeon } from '#test/kit/dungeon';
import { dateText, runEvent } from '#test/kit/events';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, touch } from '#test/kit/scenes';
import { forward } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { PASS_POINTS } from '@/core/const/passPoints';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { Http } from '@/engine/Http';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { type UIComponent, type UIObject, UIRoot, UIWindow } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { MainLayer } from '@/ui/loader/MainLayer';
import { staminaTimes } from '@/ui/widgets/StaminaClock';
import { MainPopUpMgr } from '../popups/MainPopUpMgr';
import { BOTTOM_BAR, type Entrance, LEFT_BAR, SPOTS, type Spot } from './entrances/entrances';
import { townOf } from './hubView';
import type { NewMainCity } from './NewMainCity';
import { NewMainCityData } from './NewMainCityData';

let game: TestGame;
let hub: NewMainCity;
const checkGooglePay = vi.fn();

beforeAll(async () => {
  // Stands before the game starts, so that a call made while the player arrives is already
  // recorded.
  vi.stubGlobal('Q4SDK', { checkGooglePay });
  game = await startGame({ content: true });
  hub = MainLayer.getInstance().getMainUI()!;
});
afterEach(async () => {
  vi.restoreAllMocks();
  moduleLoader().closeAllWindow();
  // Gives the closing windows time to finish, so that the next test does not begin in the middle
  // of it.
  await game.advance(400);
});
afterAll(() => game.stop());

const town = () => townOf(hub.view);
const tell = (cmd: number, data: object) => game.play(() => given('hub.tell', cmd, data));
const has = (values: object) => game.play(() => given('player.has', values));
/**
 * Sets the value of a red point directly on the client; 1 lights it and 0 puts it out.
 */
const light = (key: RedPoint, value = 1) => GameService.myDetail.redP.redPChange(key, value);
/**
 * A missing target or a missing dot counts as unlit, so a false result does not prove that the
 * button exists.
 */
const hasDot = (target: UIComponent | null) => target?.getChild('red_p')?.visible ?? false;

/**
 * Returns a reader instead of a list, because the calls are collected only after the spy is set.
 * The spy has no replacement, so tips still appear as usual.
 */
function watchTips(): () => string[] {
  const spy = vi.spyOn(SystemAlert.getInstance(), 'showTip');
  return () => spy.mock.calls.map(([text]) => text);
}

function watchRequests(): (cmd: number) => unknown[] {
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  // Keeps the requests with this command number and returns their third argument, the data; an
  // empty list means that none was sent.
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
}

async function tap(target: UIObject | null): Promise<void> {
  // Touches the middle of the target in global coordinates, so the touch passes through the
  // ordinary hit test and anything lying on top would receive it.
  await game.play(() => touch(target!.toGlobal({ x: target!.width / 2, y: target!.height / 2 })));
  // Windows load asynchronously; without this wait an assertion could run before the tapped module
  // is there.
  await game.until(() => moduleLoader().curLoading() === '', 'the module is loaded');
}

test.each([1280, 1440, 1560, 1600, 1680])(
  'beside a notch, %i wide, the buttons below the errand leave the buildings free',
  async (width) => {
    WebParamInfo.getInfo().screenTop = NOTCH;
    stage.scaleMode = 'fixedNarrow';
    stage.resize(width, 720);
    await game.advance(100);
    const { m_btn_mail: mail, m_btn_set: settings, m_n75: errand } = hub.view;
    const { m_btn_zhanyi: tent, m_btn_rank: column } = town();
    const boxes = [errand, mail, settings, tent, column].map((one) => {
      const { x, y } = one.localToRoot(0, 0);
      // The column's building is wider than what stands at the height of the buttons.
      const margin = one === column ? 35 : 0;
      // The margin is taken from both sides: 35 on the left and 35 on the right make the column's
      // box 70 narrower.
      return new Rectangle(x + margin, y, one.width - 2 * margin, one.height);
    });
    // Comes before the assertion, so that a failing width does not leave its shape to the
    // following tests.
    takeShape(null);
    // Compares each pair once, since slice(i + 1) skips the box itself and those before it. Five
    // boxes give ten pairs, and the list keeps the boxes that overlap a neighbour.
    const meeting = boxes.flatMap((a, i) => boxes.slice(i + 1).filter((b) => a.intersects(b)));
    expect(meeting).toEqual([]);
  },
);

test('the hand at the adventure handbook stays beside it when the screen gets a notch', async () => {
  // These two values are the conditions under which the next call is expected to put the hand up.
  GameService.activity.maoxianshouceInfo = { zhangjieInfo: { zj_id: 1, zj_lq_type: 0 } } as never;
  GameService.guild.isMainXinshou = false;
  hub.fingers.changeMaoxianShouce();
  // The hand is taken as the topmost child, so it has to be read right after the call that adds
  // it.
  const hand = hub.view.childAt<UIObject>(hub.view.numChildren - 1);
  // Measured from the left list and not from the screen edge, because both are meant to move
  // together when the notch shifts the list.
  const distance = () => hand!.x - hub.view.m_leftlist.x;
  const before = distance();
  WebParamInfo.getInfo().screenTop = NOTCH;
  stage.scaleMode = 'fixedNarrow';
  stage.resize(1680, 720);
  await game.advance(100);
  const beside = distance();
  takeShape(null);
  expect([beside, distance()]).toEqual([before, before]);
});

test('the banner of a new level stays in the middle of a screen that changes its size', async () => {
  const { level } = GameService.myDetail.myDetail;
  await has({ level: level + 1 });
  const banner = App.adLayer.children.at(-1) as UIObject;
  const middle = () => banner.x + banner.width / 2;
  const before = middle();
  stage.scaleMode = 'fixedNarrow';
  stage.resize(1680, 720);
  // Read without advancing the game, so the banner has to move within the resize itself and not in
  // a later frame.
  const after = middle();
  takeShape(null);
  await has({ level });
  // Half of a 1280 wide stage is 640, and half of 1680 is 840.
  expect([before, after]).toEqual([640, 840]);
});

test('a building whose picture was lost on the way gets it later', async () => {
  const { fetch } = res;
  let losses = 0;
  res.fetch = (address, ...rest) =>
    address.includes('zj8.png') && losses++ < 4 ? Promise.reject(new Error('status 503')) : fetch(address, ...rest);
  // Clearing first makes the town ask for its pictures again instead of keeping the ones it shows.
  hub.art.clearImage();
  hub.art.addImage();
  const forge = townOf(hub.view).m_btn_equip.m_n0;
  await game.until(() => forge.content, 'the forge stands again');
  // The replacement is a plain assignment, which restoreAllMocks does not know, so it is taken
  // back by hand.
  res.fetch = fetch;
  expect(losses).toBe(5);
});

test('a town that was fetched before it shows is whole at once', async () => {
  hub.art.addImage();
  await game.until(() => hub.isWhole, 'the town is there');
  NewMainCityData.cleanShowUI_cdnCache();
  hub.art.addImage();
  // Nothing is awaited after addImage, so this holds only if the fetched pictures are put in place
  // synchronously.
  expect(hub.isWhole).toBe(true);
});

test('the player arrives in a filled city, and the pop-up queue runs to its end', async () => {
  const { name, level } = GameService.myDetail.myDetail;
  expect(game.texts()).toEqual(
    expect.arrayContaining([name, String(level), '地下城', '先遣队', '任务', `UID:${name}`]),
  );
  expect(hub.portrait.lgid).toBeGreaterThan(0);
  // Twelve is the number of looping effects without a running event; later tests return to it
  // after a scene or an event.
  expect(hub.loops.map_loopEff).toHaveLength(12);
  expect(hub.view.m_n78.visible).toBe(true);
  expect(MainPopUpMgr.I.currentIndex).toBeGreaterThan(10);
});

test("the app's shell settles unfinished purchases once, for the role that plays", () => {
  const { name, level } = GameService.myDetail.myDetail;
  // The calls were made before this test began; each carries the role as JSON text in its first
  // argument.
  const roles = checkGooglePay.mock.calls.map(([role]) => JSON.parse(role));
  // The expected list has one entry, so a second call would fail the test as surely as a missing
  // one.
  expect(roles).toEqual([expect.objectContaining({ roleName: name, roleLevel: level })]);
});

test('a skin that is chosen for the city brings its own character', async () => {
  await tell(12471, { id: 120028 });
  expect(hub.view.m_n58.m_face.url).toContain('head_28');
  // An empty answer withdraws the chosen skin, so that later tests see the usual character.
  await tell(12471, {});
});

test('a town whose portrait has to be downloaded first shows without it', async () => {
  const packs = use('ConfigUtil');
  // These two are getters, hence the third argument of spyOn; together with the next lines they
  // pretend that the portrait's pack is not on the device yet.
  for (const mode of ['resExtra_start', 'stateVer_zipRes'] as const) vi.spyOn(packs, mode, 'get').mockReturnValue(true);
  vi.spyOn(packs, 'stateVer_no_SDK', 'get').mockReturnValue(false);
  // Answers each question to the shell with the text 'false' under the name that was asked for.
  // Without a callback the result is false.
  vi.spyOn(packs, 'call_SDK_withRet').mockImplementation((_, __, member, answer) => !!answer?.({ [member]: 'false' }));
  const download = vi.spyOn(packs, 'call_SDK_withBackMsg').mockReturnValue(true);
  packs.sdk_canzip_ske = true;
  await tell(12471, { id: 120038 });
  await game.until(() => download.mock.calls.length, 'the pack is on its way');
  // The download has been requested but not completed here, which proves that the town does not
  // wait for it.
  expect(hub.isWhole).toBe(true);
  const [, [cdnPacket], , completed, owner] = download.mock.calls[0]!;
  // Plays the shell's part and reports the pack as complete, with the callback and owner that the
  // hub itself handed over.
  completed!.call(owner, { event: 'zipCompleted', cdnPacket, id_version: 'false' });
  // A plain field, so the cleanup after the test would not reset it.
  packs.sdk_canzip_ske = false;
  await tell(12471, {});
});

test('a greeting that was not heard yet is spoken, and reported once', async () => {
  const sent = watchRequests();
  await tell(1403, { state: 0 });
  expect(hub.view.m_role_tip.visible).toBe(true);
  // Nine seconds are enough for the greeting to end by itself; the report is checked only
  // afterwards, so a second one in that time would show.
  await game.advance(9000);
  expect(hub.view.m_role_tip.visible).toBe(false);
  expect(sent(1403)).toEqual([{ type: 1 }]);
});

describe('entrances', () => {
  /** These lead nowhere, or have tests of their own. */
  const NO_WINDOW = ['leftBarToggle', 'head', 'hostGift'];
  // Each row ends in a function that finds the button. The table is built while the tests are
  // being collected, before beforeAll has set the hub, so nothing may touch the hub earlier.
  const entrances: [string, Entrance, () => UIObject | null][] = [
    ...BOTTOM_BAR.map((one) => [one.name, one, () => hub.buttons.bottomItem(one.name)] as (typeof entrances)[number]),
    ...LEFT_BAR.map((one) => [one.name, one, () => hub.leftBar.item(one.id)] as (typeof entrances)[number]),
    ...Object.entries<Spot>(SPOTS)
      .filter(([name]) => !NO_WINDOW.includes(name))
      .map(([name, one]) => [name, one, () => one.target(hub.view, town())] as (typeof entrances)[number]),
  ];

  // Lists two activities as running for the whole group; the matching afterAll empties the list
  // again.
  beforeAll(() => tell(2037, { list: { 2: { status: 1 }, 3001: { status: 1 } } }));
  afterAll(() => tell(2037, { list: {} }));

  test.each(entrances)('%s opens its window or says why not, and closing leads back', async (name, { key }, find) => {
    const target = find()!;
    const wasVisible = target.visible;
    // The chest is tested only when the hub itself shows it, since the next lines would otherwise
    // force it into view.
    if (name === 'chest' && !wasVisible) return;
    const tips = watchTips();
    const pane = hub.view.m_bglist.scrollPane!;
    // The campaign's tent has to be scrolled to before it can be touched; the old position is kept
    // so that the next entrance starts from the same view.
    const scrolled = pane.posX;
    if (name === 'campaign') await game.play(scrollToTent);
    // Buttons hidden by the player's progress are tested as well; their visibility is put back
    // after the tap.
    target.visible = true;
    await tap(target);
    pane.setPosX(scrolled);
    target.visible = wasVisible;
    await game.advance(700);
    const window = UIRoot.inst.topWindow()!;
    // An entrance whose key has a window configuration must open something. The others may stay on
    // the hub.
    if (key && moduleLoader().getWinConfig(key)) expect(window).not.toBe(hub);
    // Still being on the hub is accepted only with exactly one tip as the reason; silence or a
    // repeated tip fails.
    if (window === hub) expect(tips()).toHaveLength(1);
    else close(window);
    await game.advance(700);
    // Checks both facts, because the hub can be the top window and still be invisible.
    expect([UIRoot.inst.topWindow() === hub, hub.visible]).toEqual([true, true]);
  });

  /** A window's own way out where it has one; the next touch brings the hub back after the others. */
  function close(window: UIWindow & { closeWindow?(): void; stopEvent?(): void }): void {
    // A window known to the loader closes by its own method. Others are hidden directly and then
    // need the CITY_VIEW event, which asks the hub to show itself again.
    if (moduleLoader().getCurrWin()) {
      moduleLoader().getCurrWin()!.closeWindow?.();
      return;
    }
    window.stopEvent?.();
    window.hide();
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  test('a locked building is grey and says when it opens', async () => {
    const { level } = GameService.myDetail.myDetail;
    const tips = watchTips();
    // Level 3 lies below the 6 that the tip names, so the shop must be locked.
    await has({ level: 3 });
    await tell(1000, { list: { 4: 0 } });
    expect(town().m_btn_shop.filters).toHaveLength(GConst.FILTER_MABI.length);
    await tap(town().m_btn_shop);
    expect(tips()).toEqual(['达到6级后解锁']);
    await tell(1000, { list: {} });
    await has({ level });
    moduleLoader().hidelevel();
    // Without a lock the filters may be null or an empty list; both count as none.
    expect(town().m_btn_shop.filters ?? []).toHaveLength(0);
  });

  test('without a pet the dungeon points at the pets', async () => {
    const tips = watchTips();
    // The loader refuses with -2 and nothing opens, which leaves the city in view for the finger
    // to appear in.
    vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(-2);
    await tap(town().m_btn_dxc);
    expect(tips()).toEqual(['前往激活召唤兽！']);
    expect(game.find('NewMainCity/fingerTips')).not.toBeNull();
    await tap(hub.buttons.bottomItem('role'));
    expect(game.find('NewMainCity/fingerTips')).toBeNull();
  });

  // The last column is the switch as remembered afterwards. A failed or unusable answer leaves
  // '-1', while the number 0 in a whole answer is stored as the text '0'.
  test.each([
    ['fails', false, '', '-1'],
    ['is no JSON', true, '<html>', '-1'],
    ['lacks its fields', true, '{}', '-1'],
    ['is whole', true, '{"version":"1.0.1","isclose":0}', '0'],
  ])('on iOS the welfare opens when the exchange switch %s', async (_, ok, text, known) => {
    const info = WebParamInfo.getInfo();
    const before = { ...info };
    // The version contains & and = on purpose: unescaped they would start a second parameter,
    // escaped they arrive as 1.0%26x%3D1.
    Object.assign(info, { releaseType: 'ios', debug: 0, banben: '1.0&x=1' });
    const load = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(0);
    const asked = vi.spyOn(Http, 'transport', 'get').mockReturnValue(async (address) => {
      expect(address).toMatch(/getExchange\?version=1\.0%26x%3D1$/);
      return { ok, status: ok ? 200 : 500, text, bytes: new Uint8Array() };
    });
    await tap(hub.leftBar.item(DefConst.SIGNIN_BTN));
    const { isShowTishen } = info;
    // The launch info is shared by the whole game, so it is restored before the assertions can
    // fail; the value of interest was read out just before.
    Object.assign(info, before);
    expect(asked).toHaveBeenCalled();
    expect([load.mock.calls[0]?.[0], isShowTishen]).toEqual(['residentActive', known]);
  });
});

test('only windows up to the alerts keep the hub out of sight, and its effects rest meanwhile', () => {
  const cover = new UIWindow();
  // Rows of order, touchability and expected visibility. Order 8 hides the hub only when it takes
  // touches, and order 9 does not hide it even then.
  for (const [order, takesTouches, isVisible] of [
    [8, true, false],
    [8, false, true],
    [9, true, true],
  ] as const) {
    cover.sortingOrder = order;
    cover.touchable = takesTouches;
    cover.show();
    // Asks the hub to hide and then to show, so the final state depends on whether the cover
    // allows it and not on the previous row.
    hub.clickForView(false);
    hub.clickForView(true);
    expect([hub.visible, hub.loops.fit_view]).toEqual([isVisible, isVisible]);
  }
  cover.dispose();
});

test('the town springs back into its range', async () => {
  const pane = hub.view.m_bglist.scrollPane!;
  const start = pane.posX;
  stage.touch('begin', 1, 400, 240);
  // Drags in 17 moves, one per 33 ms, so that the pane follows a finger over several frames
  // instead of a single jump.
  for (let x = 400; x <= 1200; x += 50) {
    stage.touch('move', 1, x, 240);
    await game.advance(33);
  }
  // While the finger is down the pane may pass its left limit; only the release sends it back.
  expect(pane.posX).toBeLessThan(hub.map._left);
  stage.touch('end', 1, 1200, 240);
  await game.advance(3000);
  // With 0 digits toBeCloseTo accepts a difference below half a pixel.
  expect(pane.posX).toBeCloseTo(hub.map._left, 0);
  pane.setPosX(start);
});

test('the left bar follows the account, the build and the activity list', async () => {
  const { day_reg } = GameService.myDetail.myDetail;
  await tell(2037, { list: { 1001: { status: 1 }, 3011: { status: 1 } } });
  // The array lists the ids from top to bottom, so the order is checked together with the
  // contents.
  expect([hub.leftBar._leftBtnAry, hub.view.m_n86.visible]).toEqual([[1, 6, 2, 4, 5, 3], true]);
  await tell(2037, { list: { 8: { status: 1 } } });
  expect([hub.leftBar._leftBtnAry.at(-1), hub.view.m_n86.visible]).toEqual([7, false]);
  await tell(2037, { list: {} });

  light(DefConst.RP_YK);
  // Changed on the client only. The empty list sent next makes the bar rebuild itself, and by day
  // 31 entry 6 is gone.
  GameService.myDetail.myDetail.day_reg = 31;
  await tell(2037, { list: {} });
  expect(hub.leftBar._leftBtnAry).toEqual([1, 2, 4, 5, 3]);
  const hidesPay = vi.spyOn(OtherUtil, 'isHidePay').mockReturnValue(true);
  light(DefConst.RP_GONGGAO, 0);
  // A spy notifies nobody, so the bar has to be rebuilt by hand. With payment hidden, entries 4
  // and 5 drop out.
  hub.leftBar.flush_leftBtnAry();
  expect(hub.leftBar._leftBtnAry).toEqual([1, 2, 3]);
  expect(hasDot(hub.leftBar.item(DefConst.ACTIVITY_BTN))).toBe(false);
  hidesPay.mockRestore();
  GameService.myDetail.myDetail.day_reg = day_reg;
  hub.leftBar.flush_leftBtnAry();
  // The month card's point was lit before its entry disappeared; the rebuilt entry has to pick it
  // up again.
  expect(hasDot(hub.leftBar.item(DefConst.MONTHLYCARD_BTN))).toBe(true);

  // The first tap folds the list away and the second unfolds it, which also leaves it open for the
  // next tests.
  await tap(hub.view.m_leftlist.m_n1);
  expect(game.sees('任务')).toBe(false);
  await tap(hub.view.m_leftlist.m_n1);
  expect(game.sees('任务')).toBe(true);
});

test('a shared dot shines while any of its rows is lit', () => {
  const dot = () => hasDot(hub.leftBar.item(DefConst.PASSCHECK_BTN));
  light(DefConst.RP_SC);
  light(DefConst.RP_ZHANLING_CICLE_JL);
  // One of two lit rows goes out; the dot must not simply follow the last change.
  light(DefConst.RP_ZHANLING_CICLE_JL, 0);
  expect(dot()).toBe(true);
  light(DefConst.RP_SC, 0);
  expect(dot()).toBe(false);
});

test('the gate of the secret realms shines for those that are open', () => {
  const { m_btn_mijing: gate } = town();
  const shines = () => {
    // The dot is worked out when a point changes. Switching off and on forces that anew, since
    // mocking unLock by itself changes no point.
    light(DefConst.RP_ENDLESS, 0);
    light(DefConst.RP_ENDLESS);
    return hasDot(gate);
  };
  expect(shines()).toBe(true);
  vi.spyOn(use('MijingEvent'), 'unLock').mockReturnValue(0);
  expect(shines()).toBe(false);
  vi.restoreAllMocks();
  light(DefConst.RP_ENDLESS, 0);
});

test('the centre door and the town follow the current event', async () => {
  const { m_n139: door } = town();
  const { HUANGHUN_ID, MIWU_ID } = use('huodongRule');
  const tips = watchTips();
  // The final 0 takes an event off, so that only the second one can claim the door.
  runEvent(HUANGHUN_ID, {}, 0);
  // The open condition asks for level 999, so the door is visible but grey and a tap answers with
  // that level.
  runEvent(MIWU_ID, { open: '1|999' });
  await tap(door);
  expect([door.visible, door.grayed, door.m_n6.text, tips()]).toEqual([true, true, '迷雾群岛', ['达到999级后开启']]);
  expect(hub.loops.map_loopEff).not.toContain('miwu');
  light(DefConst.RP_FOGISLAND_1);
  // A lit point does not show while the door is still locked.
  expect(hasDot(door)).toBe(false);
  runEvent(MIWU_ID, { open: '1|1', time2: dateText(GameService.getServerTime() + 600_000) });
  const left = door.m_n5.text;
  // Just over two seconds pass, enough for a text that counts seconds to change.
  await game.advance(2100);
  expect([door.grayed, left.startsWith('剩余'), door.m_n5.text === left]).toEqual([false, true, false]);
  // The point was lit while the door was locked and has not been touched since, so opening the
  // event has to evaluate it again.
  expect(hasDot(door)).toBe(true);
  // Rewards of other events wait elsewhere.
  light(DefConst.RP_RDOMAIN_3_ZHANLING);
  light(DefConst.RP_XHMT_TASK);
  use('ChatService').fris.newMsgRed = false;
  // Puts out each point that belongs to this event, leaving lit only those of others. A dot that
  // still shone would come from the wrong source.
  for (const own of [...Object.values(PASS_POINTS.FOGISLAND), DefConst.RP_FOGISLAND_1] as const) light(own, 0);
  expect(hasDot(door)).toBe(false);
  expect(hub.loops.map_loopEff).toHaveLength(33);
  runEvent(MIWU_ID, {}, 0);
  // Ending the event hides the door and takes the effects from 33 back to the usual 12.
  expect([door.visible, hub.loops.map_loopEff.length]).toEqual([false, 12]);
});

// The period is 480 seconds unless given. After 100 seconds the next point is 380 away, and three
// points need 380 + 2 * 480 = 1340. With a period of 320 it is 220 and 220 + 640 = 860. A negative
// number missing gives the same as one.
test.each([
  [100, 3, { next: 380, all: 1340 }],
  [100, 1, { next: 380, all: 380 }],
  [480, 3, { next: 0, all: 960 }],
  [0, -5, { next: 480, all: 480 }],
  [100, 3, { next: 220, all: 860 }, 320],
])('%i seconds after a stamina point, with %i missing', (since, missing, times, period?: number) => {
  expect(staminaTimes(since, missing, period)).toEqual(times);
});

test('the stamina tip counts down, asks for the point, and gives way to the quest strip', async () => {
  const { m_n73: tip, m_n75: strip, m_huobi: currencies } = hub.view;
  await tap(currencies.m_n16);
  expect([tip.visible, strip.visible, GConst.IS_CHECK_POWER]).toEqual([true, false, false]);
  const sent = watchRequests();
  // Of the 480 seconds for a point 475 have passed, so 5 are left, and the 6.1 seconds that follow
  // carry the clock past zero once.
  await tell(12371, { last_time: Math.floor(GameService.getServerTime() / 1000) - 475 });
  await game.advance(6100);
  expect(sent(12371)).toEqual([{ type: 0 }]);
  // More stamina than the maximum ends the countdown, and the tip changes to its text for full
  // stamina.
  await has({ dxc_tili: 999 });
  await game.advance(1100);
  expect([tip.m_n6.text, GConst.IS_CHECK_POWER]).toEqual(['（体力值已全部恢复）', true]);
  await tap(hub.view.m_role2);
  expect([tip.visible, strip.visible, hub.view.m_role_tip.visible]).toEqual([false, true, true]);
});

test('the stamina tip goes by the date, also after the phone has slept', async () => {
  await has({ dxc_tili: 5 });
  await tap(hub.view.m_huobi.m_n16);
  await tell(12371, { last_time: Math.floor(GameService.getServerTime() / 1000) - 20 });
  const { m_n6: toNext } = hub.view.m_n73;
  // Reads a clock text of any number of parts into seconds: 07:40 becomes 7 * 60 + 40 = 460.
  const seconds = () => toNext.text.split(':').reduce((sum, part) => 60 * sum + Number(part), 0);
  const before = seconds();
  await game.play(() => forward(180_000));
  await game.advance(1100);
  // The three minutes that were skipped and the one second that was played make 181. Some 460
  // seconds were left before, so the countdown does not begin a new point in between.
  expect(before - seconds()).toBe(181);
  await has({ dxc_tili: 999 });
  await tap(hub.view.m_role2);
});

test('potions: unused ones call for attention, and a locked privilege is asked for once', async () => {
  const { m_n78: icon } = hub.view;
  // Returns those of the three effect ids that are registered at this moment, so one call shows
  // which potions are lit up.
  const effects = () => [7217, 7218, 7219].filter((id) => use('EffectManager').getEffMsg(`NMC${id}`));
  const potions = (use1: number, use2: number) => ({
    1: { num: 1, use: use1, time: 0 },
    2: { num: 1, use: use2, time: 0 },
  });
  await tell(12500, { init: 1, yueka: 0, list: potions(0, 1) });
  expect([hasDot(icon), icon.m_t0.playing, effects()]).toEqual([true, true, [7218]]);
  await tell(12500, { init: 1, yueka: 5, list: potions(0, 0) });
  // With yueka at 5 the unused potions no longer raise the dot, although all three effects now
  // run.
  expect([hasDot(icon), effects().length]).toEqual([false, 3]);
  const request = vi.spyOn(GameService.gongFang, 'req12500').mockReturnValue();
  // The same locked answer comes twice; the request may follow only the first, or each answer
  // would provoke another.
  for (const _ of [1, 2]) await tell(12500, { init: 0, yueka: 0, list: {} });
  expect([icon.visible, request.mock.calls]).toEqual([false, [[-2, 0]]]);
});

test('potions: the window opens with the answer only for who still waits for it', async () => {
  const { m_n78: icon } = hub.view;
  const isOpen = () => UIRoot.inst.windows.includes(use('GongFangWin').Ins);
  const next = async () => {
    // Sends the awaited answer by hand, because the request itself is mocked, and reports whether
    // the window opened on it.
    await tell(12500, { init: 1, yueka: 0, list: {} });
    await game.advance(300);
    return isOpen();
  };
  latency.ms = 400;
  const request = vi.spyOn(GameService.gongFang, 'req12500').mockReturnValue();
  await tap(icon);
  // The refusal ends the wait, so the answer that comes afterwards must not open anything.
  await tell(1930, { type: 10, msg: '道具不足' });
  const afterRefusal = await next();
  await tap(icon);
  // Another window opened in the meantime also cancels the wait; the potions must not cover it.
  await game.open('cangku');
  const overWindow = await next();
  moduleLoader().closeAllWindow();
  await game.advance(800);
  await tap(icon);
  expect([afterRefusal, overWindow, await next()]).toEqual([false, false, true]);
  use('GongFangWin').Ins.mHide();
  request.mockRestore();
  latency.ms = 0;
});

test('potions: the icon shows what a run has left of them', async () => {
  const { m_n78: icon } = hub.view;
  const { list } = workshop(game.player);
  const time = Math.floor(clock.wall() / 1000);
  welfare(game.player).monthCardEnd = 0;
  // Changes the server's own record: one piece of the first potion, none of the others, all of
  // them in use since now.
  for (const id of [1, 2, 3]) Object.assign(list[id]!, { num: id === 1 ? 1 : 0, use: 1, time });
  // Fetches the changed record, since writing to the server's data tells the client nothing.
  GameService.gongFang.req12500(-1, 0);
  await game.advance(300);
  const isEmpty = () => icon.m_n5.visible;
  expect([icon.visible, isEmpty()]).toEqual([true, false]);
  await game.play(enterDungeon);
  await game.play(leaveDungeon);
  // The run has used up the last potion, and the icon has to learn of it on the return without a
  // further request from the test.
  expect([icon.visible, isEmpty()]).toEqual([true, true]);
});

test('a good rating is sent after five seconds, unless it has been sent by then', async () => {
  const rating = use('EvaluateData').I;
  const request = vi.spyOn(GameService.wenJuan, 'req12722').mockReturnValue();
  vi.spyOn(OtherUtil, 'openBrowserByNotice').mockReturnValue();
  rating.xingNum = 5;
  for (const isStillWaiting of [true, false]) {
    hub.rating.jumpFun();
    // Set after the five seconds have begun, so the flag has to be read when they end. The first
    // round still waits and sends; the second does not, which leaves one call in all.
    rating.getItem = isStillWaiting;
    await game.advance(5100);
  }
  expect(request.mock.calls).toEqual([[5]]);
});

test('a touch does not pass over a bulletin that waits for its state, unless that never comes', async () => {
  // A queue of its own, so that the position of the game's shared queue is not disturbed.
  const queue = new MainPopUpMgr();
  const row = { ...LocalConfig.mGonggao.getNotice(1)!, genre: 401, optime: '', type2: '', type3: '' };
  vi.spyOn(LocalConfig.mGonggao, 'getNotice').mockReturnValue(row);
  // The request for the state stays unanswered, which keeps the bulletin waiting.
  vi.spyOn(GameService.copy, 'req1425').mockReturnValue();
  queue.currentIndex = 4;
  queue.nextPopUp();
  // The second call stands for the touch; the queue must stay at 5 instead of moving to 6.
  queue.nextPopUp();
  expect([queue.currentIndex, queue.getBulletinId()]).toEqual([5, 16]);
  // After a little more than three seconds without an answer the queue may go on.
  await game.advance(3100);
  queue.nextPopUp();
  expect([queue.currentIndex, queue.getBulletinId()]).toEqual([6, 28]);
});

test("the first bulletin waits for the player's record, by whose level it is judged", async () => {
  const { myDetail } = GameService.myDetail;
  noticeStates(game.player)[MainPopUpMgr.I.getTopId]!.log = 0;
  // Recreates the moment before the record arrives: level 0 would be judged wrongly, so the queue
  // has to wait for hasRecord.
  Object.assign(myDetail, { level: 0, hasRecord: false });
  MainPopUpMgr.I.currentIndex = 0;
  MainPopUpMgr.I.nextPopUp();
  GameService.myDetail.reqMyDetail();
  await game.until(() => game.find('HomeBulletinWin'), 'the bulletin pops up');
  moduleLoader().closeHomeBulletin();
});

// A stock of 0 means sold out and -1 not listed yet. The offer waits only while nothing is for
// sale and something is unlisted; with [2, -1] gift 0 is offered alone at once.
test.each([
  ['sold out', [0, 0], false, []],
  ['not listed yet', [0, -1], true, []],
  ['partly for sale', [2, -1], false, [[[0]]]],
])('pushed gifts that are %s', (_, left, stillWaits, offers) => {
  const { activity, xshd } = GameService;
  const show = vi.spyOn(moduleLoader(), 'showLibaoTuisongWin').mockReturnValue(undefined as never);
  vi.spyOn(xshd, 'getBuyIDNum').mockImplementation((id) => left[Number(id)]!);
  Object.assign(activity, { isTuisong: true, tuisongLibao: [0, 1] });
  NewMainCityData.I.libaotuisong();
  expect([activity.isTuisong, show.mock.calls]).toEqual([stillWaits, offers]);
  activity.isTuisong = false;
});

describe('the switch between town and scene', () => {
  // Runs twice, because the second visit meets a town that has already been taken down and built
  // up once.
  test.each([1, 2])('run %i leads through the loading screen into the dungeon, and back', async (run) => {
    const load = vi.spyOn(moduleLoader(), 'loadModuleRes');
    await game.open('dungeons');
    await game.play(enterDungeon);
    await game.until(() => moduleLoader().isBattleViewShowing(), 'the HUD shows');
    await game.advance(1000);
    expect(load.mock.calls.filter(([key]) => key === 'dxcLoading')).toHaveLength(1);
    // In the scene the town gives up its background picture and rests its effects.
    expect([hub.isShowing, hub.loops.fit_view, town().m_bg2.url]).toEqual([false, false, '']);
    // Changed while the city is hidden: lit in run 1, out in run 2. The dot on the return must
    // follow the value and not its state before the run.
    light(DefConst.RP_YXFB, run % 2);
    await game.play(leaveDungeon);
    expect([hub.isInView, GConst.BIG_CITY, moduleLoader().isBattleViewShowing()]).toEqual([true, 0, false]);
    expect([hasDot(town().m_btn_rank), hub.loops.map_loopEff.length]).toEqual([run === 1, 12]);
    // The hub is already in view, so a further return has nothing to do and says so.
    expect(hub.toMain()).toBe(false);
  });

  test.each([300, 0])(
    'a run that ends during its loading screen leaves no HUD behind; answers take %i ms',
    async (ms) => {
      const usual = latency.ms;
      latency.ms = ms;
      // The HUD has to be fetched again.
      res.destroyRes('dungeonsMain');
      GameService.copy.req12310(7, 2, 1);
      await game.until(() => moduleLoader().getIsCurrWin('dxcLoading'), 'the loading screen is up');
      await tell(1602, { in_play: 1, in_battle: 0 });
      // The run has begun but its loading screen is still up; leaving now is the case under test.
      expect([hub.isShowing, moduleLoader().getIsCurrWin('dxcLoading')]).toEqual([false, true]);
      await game.play(leaveDungeon);
      // Long enough for the HUD's late download to finish, which must not show it over the city
      // any more.
      await game.advance(5000);
      expect([hub.isInView, GConst.BIG_CITY, moduleLoader().isBattleViewShowing()]).toEqual([true, 0, false]);
      latency.ms = usual;
    },
  );

  test('a window that the return has closed opens again at the first tap', async () => {
    await game.open('dungeons');
    // Hiding the hub first makes toMain perform a real return, with the dungeons window still
    // open.
    hub.hide();
    hub.toMain();
    await tap(town().m_btn_dxc);
    expect(UIRoot.inst.topWindow()?.windowName).toBe('dungeons');
  });

  // Each row gives the return code, the first two arguments of the module that opens, and the
  // tips. An event that is over opens nothing and explains itself.
  test.each([
    ['MAINCITY_JUMP_WUGUANG', ['wuguangshenyuan', 0], []],
    ['MAINCITY_JUMP_YUESHEN1', ['kzzb', { copYtype: 3 }], []],
    ['MAINCITY_JUMP_WUJIN1', ['kzzb', { copYtype: 4 }], []],
    ['MAINCITY_JUMP_FUWENG', ['dafuweng', 4], []],
    ['MAINCITY_JUMP_XINGHONG1', undefined, ['活动1已经结束']],
    ['MAINCITY_JUMP_LINGJIAN2', undefined, ['活动4已经结束并关闭']],
  ] as const)('%s is followed once', (code, opened, told) => {
    const tips = watchTips();
    const load = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(0);
    GConst.BACK_TO_MAINCITY = GConst[code];
    hub.hide();
    hub.toMain();
    // The second return must find the code already reset to MAINCITY_JUMP_KEEP, or the jump would
    // happen again.
    hub.toMain();
    expect([load.mock.calls.map((call) => call.slice(0, 2)), tips()]).toEqual([opened ? [opened] : [], told]);
    expect(GConst.BACK_TO_MAINCITY).toBe(GConst.MAINCITY_JUMP_KEEP);
  });

  test('going on in the tower covers the city at once and asks a second later', async () => {
    const request = vi.spyOn(GameService.trialTower, 'req12432').mockReturnValue();
    const next = vi.spyOn(moduleLoader(), 'saveNeedOpen').mockReturnValue();
    GConst.BACK_TO_MAINCITY = GConst.MAINCITY_JUMP_YUESHEN2;
    NewMainCityData.I.main_afterJump();
    await game.advance(900);
    // The waiting second is not over at 900 ms; the steps below take the time beyond it.
    expect(request).not.toHaveBeenCalled();
    await game.until(() => moduleLoader().getIsCurrWin('timeLoading'), 'the cover is up');
    await game.advance(200);
    expect([request.mock.calls.length, next.mock.calls]).toEqual([1, [[{ name: 'dxcLoading', param: 0 }]]]);
  });

  // Both rows act from the server's side in place of an answer, so the cover never receives the
  // scene it waits for.
  test.each([
    ['a refusal to go on', () => game.player.session!.toast('请选择难度后进行挑战！')],
    ['a line that is lost meanwhile', () => game.player.session!.close()],
  ])('%s shows the city again', async (_, happens) => {
    vi.spyOn(GameService.trialTower, 'req12432').mockImplementation(happens);
    const isCovered = () => moduleLoader().getIsCurrWin('timeLoading');
    GConst.BACK_TO_MAINCITY = GConst.MAINCITY_JUMP_YUESHEN2;
    NewMainCityData.I.main_afterJump();
    await game.until(isCovered, 'the cover is up');
    await game.advance(2000);
    expect([isCovered(), GConst.IS_LOADING, hub.isInView]).toEqual([false, false, true]);
    // Needed after the lost line, and harmless after the refusal; later tests rely on a live
    // connection.
    await reconnect(game);
  });
});

test('the hub shows again when a pop-up outlives the window that covered it', async () => {
  await game.open('cangku', 0);
  moduleLoader().openGetItemPanel(2, [{ goodsid: 100111, num: 1 }]);
  moduleLoader().closeWindowHandler('cangku');
  await game.advance(500);
  // The storage window is closed but the item panel still covers the city, so the hub has to wait
  // for that as well.
  expect(hub.visible).toBe(false);
  moduleLoader().hideGetItemPanel();
  await game.advance(100);
  expect(hub.isInView).toBe(true);
});

test('a stage that was cleared as the line broke counts with the new connection', async () => {
  // Raised on the server without a message, as if the answer had been lost with the line.
  dungeonProgress(game.player).cleared++;
  await reconnect(game);
  // Lowered again right after the reconnect, so the client must be one stage ahead of the server's
  // record. The request at the end brings both together.
  dungeonProgress(game.player).cleared--;
  expect(Number(GameService.copy.dungeonsInfo!.dxc_highest_guanqia)).toBe(
    dungeonRecord(game.player).dxc_highest_guanqia + 1,
  );
  GameService.copy.req12311(0);
  await game.advance(300);
});

test('stamina that has come back while the phone slept shows with the new connection', async () => {
  await has({ dxc_tili: 5 });
  await tell(12371, { last_time: Math.floor(GameService.getServerTime() / 1000) - 20 });
  // The callback runs while the line is down, so the day passes without the server being heard.
  await reconnect(game, 'test', async () => {
    await game.play(() => forward(86_400_000));
    // The city asks for the points that are due, and nobody hears it.
    await game.advance(1100);
  });
  const { dxc_tili, max_dxc_tili } = GameService.myDetail.myDetail;
  // The first check proves that 5 was below the maximum; without it the second could hold although
  // nothing came back.
  expect([max_dxc_tili > 5, dxc_tili]).toEqual([true, max_dxc_tili]);
});
