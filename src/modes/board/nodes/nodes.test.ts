/*
 * Plays what can happen on the nodes of both boards in a whole test game: blessings, shop, fights,
 * gifts, curses and the end of a run. A test prepares the server's state with `given`, opens the
 * board through `meet` or by hand, taps its way through the windows, and then checks the windows
 * on show, the toasts and the requests that went out. One game serves all tests, so the windows
 * are closed after each, while the state of the server stays until the next `given`. The suite
 * runs once for each event.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { openBoards, switchToSands } from '#test/kit/boards';
import { arriveHome } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { catchToasts, watch } from '#test/kit/requests';
import { given, open, tap } from '#test/kit/scenes';
import { forward } from '#test/kit/time';
import { arriveOn } from '#test/kit/tower';
import { App } from '@/core/App';
import type { AnswerOf } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { type UIComponent, type UIList, type UILoader, UIRoot } from '@/engine/ui';
import type { RewardCell } from '@/ui/widgets/ItemListBase';

/**
 * `waits` looks at this same button through the fields of the view.
 */
const EVENT_BUTTON = 'BoardWindow/n14/n0';
const TO_BOARD = 1;
const TOKEN = 210027;
const COIN = '210026';
const HOUR = 3_600_000;

let game: TestGame;
let toasts: string[];
let requests: ReturnType<typeof watch>;

const data = () => use('boardInPlay')().data();
const windows = () => use('boardInPlay')().com();
/**
 * Goes by the name of the class, not by the name in the registry, so one name finds the window of
 * either board.
 */
const shown = (name: string) => UIRoot.inst.windows.find((one) => one.isShowing && one.constructor.name === name);
/**
 * Throws if the window isn't open, so a test that expects a closed window has to ask `shown`
 * instead.
 */
const child = (window: string, name: string) => shown(window)!.contentPane!.getChild(name) as UIComponent;
/** The button above the piece shows that something waits. */
const waits = () => windows().getDafuwengWin()!['_viewComp'].m_n14.m_n0.visible;
const tokens = () => data().getBagItemNumByID(TOKEN);

/** Comes to the board, where the piece stands on a node of that kind, and opens what waits there. */
async function meet(kind: string, ...more: unknown[]): Promise<void> {
  // The node is prepared before the board opens, because the board shows what it finds on opening.
  await game.play(async () => {
    await given('boardNodes.wait', kind, ...more);
    data().isEff = true;
    await open('dafuweng', TO_BOARD);
  });
  // A plain node has nothing to open, and a gift is requested without a tap.
  if (kind !== 'gift' && kind !== 'plain') await game.tap(EVENT_BUTTON);
  await game.advance(1000);
}

/** Taps one after the other while the answer to the first is on its way; then calls `meanwhile`. */
async function tapInHaste(paths: readonly string[], meanwhile = () => {}): Promise<void> {
  // With 300 ms on the way, the later taps come before the first answer. The usual latency is
  // kept, to be put back for the tests that follow.
  const usual = latency.ms;
  latency.ms = 300;
  for (const path of paths) await game.tap(path);
  // Runs before time moves on, so checks made here see the state without the first answer.
  meanwhile();
  // Long enough for the answers to come in at the slower pace.
  await game.advance(2000);
  latency.ms = usual;
}

beforeAll(async () => {
  // The game is started once for both events; the tests therefore build on the same account.
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

describe.each(['diceBoard', 'sands'] as const)('%s', (event) => {
  // Goes from the node through the line-up into the map of the fight and returns on arrival. The
  // map differs by board: 7006 for Sands, 7002 for the dice board.
  async function beginFight(): Promise<void> {
    await meet('fight');
    await game.tap('FightWindow/btn_fight');
    await game.until(() => moduleLoader().getIsCurrWin('kzzb'), 'the line-up is open');
    await game.advance(1500);
    await game.tap('PrepareForBattleWindow/n0/n3');
    await game.play(() => arriveOn(event === 'sands' ? 7006 : 7002));
  }

  // Runs once per event, before its first test, so that the registry's `boardInPlay` gives the
  // right board to the helpers above.
  beforeAll(() => game.play(() => switchToSands(event === 'sands')));
  // Both records begin anew for each test, which is why the tests can compare whole lists of
  // toasts and requests.
  beforeEach(() => {
    toasts = catchToasts();
    requests = watch();
  });
  afterEach(async () => {
    // Spies go first, so that closing the windows runs the real methods.
    vi.restoreAllMocks();
    await game.closeWindows();
  });

  it('a blessing is chosen, after a new offer that the run pays for', async () => {
    await meet('blessing');
    // The tokens are read before the offer is renewed; the difference further down is the price of
    // the renewal alone.
    const [carried, before] = [data().get12905()!.getBuffList(0).length, tokens()];
    await game.tap('BlessingWindow/btn_take');
    // Taking without a choice only brings a hint, and the window stays.
    expect(toasts).toEqual(['请选择所需黄昏预言']);
    await game.tap('BlessingWindow/offers/#0');
    await game.tap('BlessingWindow/btn_refresh');
    await game.advance(500);
    await game.tap('QuestionPopUp/btn_right');
    await game.advance(500);
    // The new offer cost 30 tokens and left the window open.
    expect([shown('BlessingWindow') !== undefined, before - tokens()]).toEqual([true, 30]);
    // The old choice isn't on offer any more.
    expect(child('BlessingWindow', 'btn_take').grayed).toBe(true);
    await game.tap('BlessingWindow/offers/#2');
    await game.tap('BlessingWindow/btn_take');
    await game.advance(500);
    expect([shown('BlessingWindow'), waits()]).toEqual([undefined, false]);
    // The list of blessings is the server's last reply, so it has to be asked for again before the
    // new one can be counted.
    GameService.party.req12905(0);
    await game.advance(500);
    expect(data().get12905()!.getBuffList(0).length).toBe(carried + 1);
  });

  // The first answer brings 40 `daibi`, the second has no such field. If the window kept the old
  // value, the panel of gains would open twice.
  it('what a choice brings is told once, also when later answers leave it out', async () => {
    await meet('blessing');
    const gains = vi.spyOn(moduleLoader(), 'openGetItemPanel');
    for (const result of [{ msg: 1, daibi: 40 }, { msg: 1 }]) {
      game.player.push(12906, result as AnswerOf<12906>);
      await game.advance(500 + latency.ms);
    }
    expect(gains).toHaveBeenCalledOnce();
  });

  // The renewal is confirmed but can't be paid. Its request counts too, so two requests of 12906
  // are expected: the refused renewal and the taking.
  it('who has no coins for a new offer takes a blessing at once', async () => {
    await meet('blessing');
    await game.play(() => given('board.lose', TOKEN));
    await game.tap('BlessingWindow/btn_refresh');
    await game.tap('QuestionPopUp/btn_right');
    // The refusal says nothing: the next request is free a second later.
    await game.advance(1200 + 2 * latency.ms);
    await game.tap('BlessingWindow/offers/#0');
    await game.tap('BlessingWindow/btn_take');
    await game.advance(500);
    expect([requests(12906).length, shown('BlessingWindow')]).toEqual([2, undefined]);
  });

  // Fills the run up to `buff_num` blessings, then offers one of a limited kind and one of a free
  // kind.
  it('all blessings count against the limit, at which only some kinds are refused', async () => {
    const rows = Object.values(data().buff).map((row) => row!);
    // Kinds 1 and 4 are the ones that are refused at the limit.
    const limited = rows.filter(({ type }) => [1, 4].includes(Number(type)));
    const free = rows.filter(({ type }) => ![1, 4].includes(Number(type)));
    const most = Number(data().rules!.buff_num);
    const listed = (some: typeof rows) => some.map(({ id }) => ({ id, tz: 0 }));
    // Free kinds come first, so the carried ones are taken from them as far as they go. That shows
    // that they use up the limit too, though they are never refused at it.
    const [spare, ...carried] = listed([...free, ...limited]);
    // The limited one is taken from the end of the list and the free one from its start, to keep
    // both apart from those carried.
    const offer = [...listed(limited.slice(-1)), spare!];
    await meet('blessing', 'some', { blessings: carried.slice(0, most), offer });
    expect(child('BlessingWindow', 'carried').text).toContain(`${most}/${most}`);
    await game.tap('BlessingWindow/offers/#0');
    await game.tap('BlessingWindow/btn_take');
    // The refusal comes from the client itself: there is a toast, but no request.
    expect([toasts.length, requests(12906)]).toEqual([1, []]);
    await game.tap('BlessingWindow/offers/#1');
    await game.tap('BlessingWindow/btn_take');
    await game.advance(500);
    // Type 2 takes a blessing, by its id and not by its place in the offer.
    expect([shown('BlessingWindow'), requests(12906)]).toEqual([undefined, [{ type: 2, id: offer[1]!.id }]]);
  });

  it('the bag has what the run found, and a blessing can be thrown away', async () => {
    await meet('blessing');
    const [first] = data().get12905()!.getBuffList(0);
    await game.tap('BlessingWindow/btn_bag');
    await game.advance(500);
    await game.tap('BagWindow/tabs/#1');
    await game.tap('BagWindow/blessings/list/#0/btn_drop');
    await game.advance(500);
    // Dropping asks first; this button confirms it.
    await game.tap('AlertTip/n5');
    const isCarried = () =>
      data()
        .get12905()!
        .getBuffList(0)
        .some(({ id }) => id === first!.id);
    // Waits for the id to vanish from the server's list, which proves more than a changed window.
    // Type 3 is the request that drops a blessing.
    await game.until(() => !isCarried(), 'the blessing is gone');
    expect(requests(12906)).toEqual([{ type: 3, id: first!.id }]);
  });

  it('the shop on the way sells for coins of the run, and renews its goods', async () => {
    // One of the three purchases is already used, so two are left to buy.
    await meet('shop', 'some', { goods: [{ id: 1, buynum: 1 }] });
    const before = tokens();
    await game.tap('WayShop/list/#0');
    await game.advance(500);
    // Raises the amount from one to two, which is all that is left.
    await game.tap('DealDialog/btn_plus');
    // Three dice each time; Sands shows one.
    expect(game.find(`DealDialog/item/"${event === 'sands' ? 1 : 3}"`)).not.toBeNull();
    await game.tap('DealDialog/btn_ok');
    await game.advance(500);
    // Two purchases at 30 tokens make 60. The good goes by its index in the server's list.
    expect([requests(12908), before - tokens()]).toEqual([[{ index: 0, num: 2 }], 60]);
    // Three of three are bought.
    expect(child('WayShop', 'list').getChildAt(0)).toMatchObject({ m_soldOut: { visible: true } });
    // A good that is sold out opens no dialog.
    await game.tap('WayShop/list/#0');
    expect(shown('DealDialog')).toBeUndefined();
    await game.tap('WayShop/btn_refresh');
    await game.advance(500);
    await game.tap('QuestionPopUp/btn_right');
    await game.advance(500);
    // The renewal costs another 20, which makes 80 since the start.
    expect([requests(12907).at(-1), before - tokens()]).toEqual([{ type: 1 }, 80]);
    // Until the answer other goods may lie in the places on show.
    const bought = requests(12908).length;
    const usual = latency.ms;
    latency.ms = 2000;
    // Sent past the window, so that its goods are out of date while the answer is on its way for
    // two seconds.
    GameService.party.req12907(1);
    await game.tap('WayShop/list/#1');
    await game.advance(500);
    await game.tap('DealDialog/btn_ok');
    // The order isn't sent, and the dialog stays open so that the player can decide again.
    expect([requests(12908).length, !!shown('DealDialog')]).toEqual([bought, true]);
    await game.tap('DealDialog/btn_close');
    latency.ms = usual;
    await game.advance(2000);
    await game.tap('WayShop/btn_close');
    // Leaving the shop doesn't settle its node; the button stays for another visit.
    expect(waits()).toBe(true);
  });

  it.each([
    ['blessing', 'BlessingWindow'],
    ['shop', 'WayShop'],
  ])('%s: nobody is asked for another renewal before he has seen what the last one brought', async (kind, window) => {
    await meet(kind);
    const renew = `${window}/btn_refresh`;
    await game.tap(renew);
    // The second tap on the renewal falls between request and answer and must not bring up the
    // question.
    await tapInHaste(['QuestionPopUp/btn_right', renew], () => expect(shown('QuestionPopUp')).toBeUndefined());
    // With the answer there, the same tap asks again.
    await game.tap(renew);
    expect(shown('QuestionPopUp')).toBeDefined();
  });

  it('a fight of a run that the lobby has not heard of shows what it brings', async () => {
    await game.play(async () => {
      // The lobby opens while nothing waits, and the fight is put on the node only afterwards. The
      // board is then shown directly, so the window has to come by its rewards without the lobby's
      // help.
      await given('boardNodes.none');
      await openBoards();
      await given('boardNodes.wait', 'fight');
      data().isEff = true;
      windows().showDaFuWeng(App.FUI_LAYER_TIPS);
    });
    await game.until(waits, 'the fight waits');
    await game.tap(EVENT_BUTTON);
    const rewards = child('FightWindow', 'rewards') as unknown as UIList;
    // The list may be empty at first, hence the wait instead of a fixed time.
    await game.until(() => rewards.numItems > 0, 'the rewards show');
  });

  // Health is counted in ten-thousandths, and the price is a share of the full 10000, not of the
  // present maximum: 12% is 1200, so 9500 falls to 8300. Twelve percent of 9500 would have left
  // 8360.
  it('fleeing from a fight costs highest health and settles the node', async () => {
    await meet('fight', 'some', { hp: 9000, maxhp: 9500, fight: { type: 3, is_up: 1, task: 1 } });
    expect(game.sees('减少12%生命值上限')).toBe(true);
    await game.tap('FightWindow/btn_escape');
    await game.advance(500);
    expect([shown('FightWindow'), Number(data().get12902()!.maxhp_per)]).toEqual([undefined, 8300]);
    expect(waits()).toBe(false);
  });

  // Both buttons are tapped before the answer to the first. Fleeing wins: no line-up opens, and
  // the node is settled.
  it('who is fleeing from a fight no longer prepares for it', async () => {
    await meet('fight');
    await tapInHaste(['FightWindow/btn_escape', 'FightWindow/btn_fight']);
    expect([moduleLoader().getIsCurrWin('kzzb'), shown('FightWindow'), waits()]).toEqual([false, undefined, false]);
  });

  it('a die that is thrown is no longer changed', async () => {
    await meet('plain');
    // The list of steps opens with the switch beside the die. It has to stay shut once the throw
    // is on its way, or the player could change a number already sent.
    const seesSteps = () => child('BoardWindow', 'n108').visible;
    await tapInHaste(['BoardWindow/btn_die', 'BoardWindow/btn_switch'], () => expect(seesSteps()).toBe(false));
  });

  // The answer finds its window closed. The node must be settled all the same, or the button would
  // offer a blessing that is already taken.
  it('a blessing waits no more, though its window was closed before the answer', async () => {
    await meet('blessing');
    await game.tap('BlessingWindow/offers/#0');
    await tapInHaste(['BlessingWindow/btn_take', 'BlessingWindow/btn_close']);
    expect([requests(12906).length, waits()]).toEqual([1, false]);
  });

  it("the button above the piece never shows another node's picture, however late its own comes", async () => {
    await meet('blessing');
    const board = windows().getDafuwengWin()!;
    const picture = () => (board['_viewComp'].m_n14.m_n0.getChild('icon') as UILoader).texture;
    expect(picture()).not.toBeNull();
    const usual = latency.ms;
    latency.ms = 300;
    // Hides the button and shows it for another node at once, before the new picture can have
    // loaded.
    board.setHpBtn(false);
    board.setHpBtn(true, 5);
    // An empty picture is right here; the one of the blessing would belong to the node before.
    expect(picture()).toBeNull();
    await game.advance(1000);
    expect(picture()).not.toBeNull();
    latency.ms = usual;
  });

  it('the list of curses opens where the curse of the day is in view', async () => {
    for (const [place, row] of Object.values(data().lunhuan).entries()) {
      // Writes the curse of the day straight into the last reply, so that each row gets its turn
      // without waiting for other days.
      Object.assign(data().get12900()!, { zuzhou: row!.id });
      windows().showFuWengCurse(App.FUI_LAYER_TIPS);
      await game.advance(500);
      const list = child('CurseWindow', 'list') as UIList;
      const cell = list.getChildAt(place) as UIComponent;
      // The place of the cell within the visible part: a cell at 600 in a list scrolled by 400
      // lies at 200. Both its edges have to be inside.
      const top = cell.y - list.scrollPane!.posY;
      expect([top >= 0, top + cell.height <= list.height]).toEqual([true, true]);
      await game.tap('CurseWindow/btn_close');
    }
  });

  it('who flees with health for one more step loses the run after the next walk', async () => {
    // A fight of type 3 that isn't raised has the lowest price, so some of the 400 health is left
    // after fleeing.
    await meet('fight', 'some', { hp: 400, maxhp: 900, fight: { type: 3, is_up: 0, task: 1 } });
    await game.tap('FightWindow/btn_escape');
    await game.advance(2500);
    // Fleeing alone doesn't end the run: no toast, and no request for its result.
    expect([toasts, requests(12914)]).toEqual([[], []]);
    // The walk uses up the rest, and only then is the run lost.
    await game.tap('BoardWindow/btn_die');
    await game.until(() => shown('RunResult'), 'the run ends');
    expect(toasts).toEqual(['角色死亡，探险失败']);
  });

  it('the die is thrown while a fight waits: the server refuses that, and the die is free again', async () => {
    await meet('fight');
    await game.tap('FightWindow/btn_close');
    // The second round is the point of the test: it can send its request only if the refusal of
    // the first has freed the die.
    for (const rolls of [1, 2]) {
      await game.tap('BoardWindow/btn_die');
      await game.advance(1000);
      expect([requests(12903).length, shown('FightWindow')]).toEqual([rolls, undefined]);
    }
    expect(toasts).toEqual(['请先解决这里的战斗', '请先解决这里的战斗']);
  });

  it('a gift whose request was lost with the connection is taken after it', async () => {
    // Swallows only the first request. The next call goes through to the real method.
    vi.spyOn(GameService.party, 'req12910').mockImplementationOnce(() => {});
    await meet('gift');
    expect(requests(12910)).toEqual([]);
    await reconnect(game);
    await game.until(() => shown('GetItemList'), 'the gift shows');
    // After the reconnection the request is made again, and once only.
    expect(requests(12910).length).toBe(1);
  });

  it('the city goes by its own line-up again, whoever fought on the board', async () => {
    // The city's line-up, kept to compare with at the end.
    const usual = GameService.battle.battleConfig!.js;
    // Gives the board a line-up of its own, character 5 in place 1, which the fight window puts
    // into the battle settings.
    await game.play(() => given('boardNodes.wait', 'fight', 'some', {}, { 1: 5 }));
    await game.play(async () => {
      data().isEff = true;
      await open('dafuweng', TO_BOARD);
    });
    await game.tap(EVENT_BUTTON);
    await game.advance(500);
    expect(GameService.battle.battleConfig!.js).toEqual({ 1: 5 });
    await game.tap('FightWindow/btn_close');
    await game.tap('BoardWindow/btn_close');
    await game.tap('QuestionPopUp/btn_right');
    await game.advance(500);
    // The usual line-up is back once the lobby is left too.
    await game.tap('BoardLobby/n2');
    await game.advance(500);
    expect(GameService.battle.battleConfig!.js).toEqual(usual);
  });

  it('death leads to the end of the run, whose rewards are claimed', async () => {
    await game.play(async () => {
      // Doesn't use `meet`, which would tap the button of the fight; with no health left the end
      // has to come by itself.
      await given('boardNodes.wait', 'fight', 'some', { hp: 0 });
      data().isEff = true;
      await open('dafuweng', TO_BOARD);
    });
    await game.advance(4000);
    expect([toasts, shown('RunResult') !== undefined]).toEqual([['角色死亡，探险失败'], true]);
    await game.tap('RunResult/btn_close');
    // With the run over, the die throws nothing and opens the result again.
    await game.tap('BoardWindow/btn_die');
    await game.until(() => shown('RunResult'), 'the die leads back to the end');
    await game.tap('RunResult/btn_close');
    await game.tap('BoardWindow/btn_close');
    // The left button leads to the result, while the right one leaves the board.
    await game.tap('QuestionPopUp/btn_left');
    await game.until(() => shown('RunResult'), 'the end is shown again');
    const points = GameService.bag.getItemcountByid(210025);
    await game.tap('RunResult/btn_claim');
    await game.advance(700);
    // The result was on show three times but asked for only twice with type 0. Type 2 claims the
    // rewards, which closes the board and leads to the lobby.
    expect([requests(12914), shown('BoardWindow'), shown('BoardLobby') !== undefined]).toEqual([
      [{ type: 0 }, { type: 0 }, { type: 2 }],
      undefined,
      true,
    ]);
    // Partners add their share.
    expect(GameService.bag.getItemcountByid(210025) - points).toBeGreaterThanOrEqual(45);
    // Zero means that no run is under way.
    expect(Number(data().get12900()!.now)).toBe(0);
  });

  it('the last boss is fought against the clock; its fall ends the run and opens the next difficulty', async () => {
    await meet('finalBoss', 'some', { hp: 6000, maxhp: 8000, blessings: [] });
    // The last boss offers no way to flee.
    expect(game.sees('逃离战斗')).toBe(false);
    await game.tap('FightWindow/btn_fight');
    await game.until(() => moduleLoader().getIsCurrWin('kzzb'), 'the line-up is open');
    await game.advance(1500);
    // The line-up shows health against the full 10000, so 6000 is 60%, whatever the lowered
    // maximum.
    expect(game.sees('60%')).toBe(true);
    await game.tap('PrepareForBattleWindow/n0/n3');
    await game.play(() => arriveOn(event === 'sands' ? 7006 : 7002));
    const { hp, maxhp } = GameService.myDetail.myDetail;
    // In the fight itself the bar is measured against the lowered maximum: 6000 of 8000 is 75%.
    expect(hp / maxhp).toBeCloseTo(6000 / 8000, 1);
    await game.play(() => given('dungeon.clear'));
    await game.advance(1500);
    await game.tap('XhmtEndUI/n2');
    await game.until(() => shown('FightResult'), 'the result shows', 60_000);
    // The result holds its outcome back for two seconds, so the rating can't be seen sooner.
    await game.advance(3000);
    expect(game.sees('本次战斗评级:')).toBe(true);
    await game.play(async () => {
      await tap('FightResult/hint');
      await arriveHome();
    });
    await game.until(() => shown('RunResult'), 'the run ends');
    await game.advance(500);
    expect(data().get12914()!.is_new).toBe(1);
    // The first clear comes first. It and the run both bring coins.
    const rewards = child('RunResult', 'rewards') as UIList;
    // Reads the data behind the cells, since the order of the items matters and not their look.
    const items = Array.from({ length: rewards.numItems }, (_, i) => (rewards.itemView(i)!.data as RewardCell).itemid);
    expect([items.slice(0, 3), items.slice(3).includes(COIN)]).toEqual([['210002', COIN, '171003'], true]);
    await game.tap('RunResult/btn_claim');
    await game.advance(700);
    // The entry of the second difficulty carries the mark, as the first clear is recorded per
    // difficulty.
    expect(data().get12900()!.nandu_list[1]).toMatchObject({ id: 2, shoutong: 1 });
  });

  it('a party that falls in a fight has lost the run', async () => {
    await beginFight();
    await game.play(() => given('dungeon.die'));
    await game.until(() => shown('FightResult'), 'the result shows', 60_000);
    await game.advance(3000);
    // The advice is shown only for a lost fight.
    expect(game.sees('本次战斗未能完成探险任务，\n请返回地图继续努力~')).toBe(true);
    await game.play(async () => {
      await tap('FightResult/btn_back');
      await arriveHome();
    });
    await game.until(() => shown('RunResult'), 'the run ends');
    expect(toasts).toContain('角色死亡，探险失败');
  });

  it('a fight that was left for too long ends through its notice, and leads back to the board', async () => {
    await beginFight();
    // Three hours pass while the connection is down, more than the fight lasts.
    await reconnect(game, 'test', () => game.play(() => forward(3 * HOUR)));
    await game.until(() => shown('OfflineTip'), 'the notice shows');
    await game.tap('OfflineTip/n17');
    await game.until(() => shown('FightResult'), 'the result shows', 20_000);
    await game.advance(3000);
    expect(shown('OfflineTip')).toBeUndefined();
    await game.play(async () => {
      await tap('FightResult/btn_back');
      await arriveHome();
    });
    // Unlike a party that falls, one that stayed away too long keeps its run and can fight again.
    await game.until(waits, 'the fight waits again');
  });

  it('giving up asks first; the beaten last boss opens the next difficulty', async () => {
    // There is no fight to open here, so the tap inside `meet` may fail; the run's end shows
    // without it. A failed tap also skips the pause in `meet`, hence the one below.
    await meet('finalBoss', 'some', { isCleared: true, isSettled: true, fight: null, difficulty: 1 }).catch(() => {});
    await game.advance(1000);
    expect(shown('RunResult')).toBeDefined();
    await game.tap('RunResult/btn_giveUp');
    await game.advance(500);
    await game.tap('QuestionPopUp/btn_left');
    // The left button keeps the run: nothing but the request for the result has gone out.
    expect([shown('RunResult') !== undefined, requests(12914)]).toEqual([true, [{ type: 0 }]]);
    await game.tap('RunResult/btn_giveUp');
    await game.advance(500);
    await game.tap('QuestionPopUp/btn_right');
    await game.advance(700);
    expect(requests(12914).at(-1)).toEqual({ type: 1 });
    // Giving up after the boss has fallen still counts as a clear: the first difficulty has its
    // mark, and the second is open.
    expect(data().get12900()!.nandu_list.slice(0, 2)).toMatchObject([{ shoutong: 1 }, { status: 1 }]);
    expect(windows().held.isShowing('RunResult')).toBe(false);
  });
});
