/*
 * Drives the bag service through the socket's notifications and checks its records, red points,
 * requests and events. One game and one player serve the whole run: the first group sends requests
 * to a test server and compares both sides, while later tests push hand-made messages with receive
 * and mostly read the result at once. Such messages leave the client out of step with the server,
 * so pages 0, 1 and 9 are asked anew before each test. Answers and debounced work need game time,
 * which a test lets pass with advance or settle.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/kit';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { compareItems, pairedSlot, wornKey } from '@/config/rules/equipment';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { RequestChain } from '@/core/services/RequestChain';
import type { _BagService } from './_BagService';
import type { BagItem } from './BagItem';
import { IsUpper } from './IsUpper';

const WEAPON = 1001;
const ARMOUR = 1002;
const EYE = 1009;
/** Goods ids of equipment by quality. */
const sword = (quality: number) => 320001 + 100 * (quality - 1);
/**
 * An eye lies eight ids after the weapon of its quality, as type 1009 lies eight after 1001:
 * eye(3) is 320201 + 8 = 320209.
 */
const eye = (quality: number) => sword(quality) + 8;
const GOLD = 210001;
const CRYSTAL = 210004;
const RUBY = 410001;

let game: TestGame;
let player: Player;
let bag: _BagService;
/**
 * Raised before use, so the first made piece has id 2. The counter is not reset between tests,
 * which keeps the ids of their pieces apart.
 */
let lastId = 1;

/**
 * The 1 stands where parseData skips a value. A message pushed here is handled without any request
 * before it.
 */
const receive = (cmd: number, data: unknown) => CSSocket.getInstance().notifyEvent(String(cmd), cmd, 1, data, 0);
const piece = (entry: number, more: Partial<BagItem> = {}) =>
  ({ id: ++lastId, entry, num: 1, quality: 0, t2: 0, ...more }) as BagItem;
/**
 * Worn pieces carry an index and are keyed by it, the others by their id. Two goods with the same
 * index would leave only the last.
 */
const setPage = (page: number, ...goods: BagItem[]) =>
  receive(1732, { page, goods: Object.fromEntries(goods.map((good) => [good.index ?? good.id, good])) });
/**
 * State 1 adds, 2 replaces and 0 removes. Fields in `more` go beside the record, not into it, as
 * isdown needs.
 */
const delta = (page: number, state: number, good: BagItem, more = {}) =>
  receive(1711, { page, state, id: good.id, index: good.index, good, ...more });
const red = (key: number) => GameService.myDetail.redP.redp_dic?.[key];
const settle = () => game.advance(200);

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  bag = GameService.bag;
  // Start-up answers that arrive later would mix with the messages and calls that the first tests
  // count.
  await game.until(() => GameService.scene.mySceneInfo && GameService.pet.petArr, 'the start-up requests are answered');
});

beforeEach(async () => {
  // These are the server's own values, so nothing changes there; the client needs them because
  // some tests overwrite its level or gold.
  player.set({ level: player.detail.level, gold: player.detail.gold });
  for (const page of [0, 1, 9]) await game.ask(1732, { page });
});

afterEach(() => void vi.restoreAllMocks());
afterAll(() => game.stop());

describe('against the server', () => {
  afterEach(() => {
    for (const page of [0, 1]) {
      // Records whose id equals their goods id are left out here, and itemCount must not count
      // them either. Client records may have more fields than the server's, but not another number
      // or order.
      const shown = bag.records(page).filter(({ id, entry }) => id !== entry);
      expect(shown).toMatchObject(Object.values(player.page(page)));
      if (page === 1) expect(bag.itemCount).toBe(shown.length);
    }
  });

  it('moves the gems to a better weapon step by step, and the combat power follows', async () => {
    const old = bag.getContainer(0)![wornKey(WEAPON)]!;
    const better = bag.getItemByBaseid(sword(6))!;
    const gem = old.baoshi_1!;
    const before = { gems: bag.getItemcountByid(gem), fight: GameService.myDetail.myDetail.fight };
    const raise = vi.spyOn(GEvent.event, 'notifyEvent');
    const ended = vi.fn();
    // The gem has to leave the old weapon first: the second step puts that weapon into the bag,
    // and the third needs the gem as a loose item for the new one.
    new RequestChain(bag, 1711).start(
      [
        { send: () => bag.req12292([{ uid: old.id, pos: 1, is_equip: 1 }]) },
        {
          // Wearing changes both pages, so this step waits for the notice that shows the better
          // piece itself on page 0. Going on earlier could send the gem to a piece that is not
          // worn yet.
          send: () => bag.reqUse(better.id, 1, 1, 1),
          until: (page, _state, _key, good) => page === 0 && good?.id === better.id,
        },
        {
          send: () => bag.req12291([{ uid: better.id, pos: 1, entry: gem, is_equip: 1 }]),
          until: (page) => page === 0,
        },
      ],
      ended,
    );
    await game.advance(500);
    expect(ended.mock.calls).toEqual([['done']]);
    expect(raise).not.toHaveBeenCalledWith(GEvent.SHOW_GET_SUPER_ITEM, expect.anything());
    expect(bag.getEquipByUid(better.id)).toMatchObject({ page: 0, index: wornKey(WEAPON), baoshi_1: gem });
    expect(bag.getEquipByUid(old.id)).toMatchObject({ page: 1, baoshi_1: 0 });
    // The loose gems rise by one when the socket is emptied and fall by one when the new one is
    // filled, so the count ends where it began. -1 means that the old weapon is not worn.
    expect([bag.isKeyInWear(old.id), bag.getItemcountByid(gem)]).toEqual([-1, before.gems]);
    expect(GameService.myDetail.myDetail.fight).toBeGreaterThan(before.fight);
  });

  it('returns the gems of a decomposed piece and spares a locked one', async () => {
    const { id, baoshi_1: gem, index } = bag.getContainer(0)![wornKey(ARMOUR)]!;
    const gems = bag.getItemcountByid(gem!);
    const codes: number[] = [];
    bag.registCommand(1733, ({ code }) => codes.push(code), null);
    bag.downEquip(index, 1);
    // The first round tries the piece while it is locked, the second after unlocking. Both name
    // the id twice, which must not return the gem twice.
    for (const lock of [1, 0]) {
      bag.lockItem(id, 1, lock);
      bag.req1733([id, id]);
      // A double tap would send it once.
      await game.advance(300);
    }
    bag.req1733([id]);
    await settle();
    // The codes in order: refused for the lock, accepted, refused because the piece is gone. The
    // gem in its socket was not in the first count, hence one more.
    expect([codes, bag.getEquipByUid(id), bag.getItemcountByid(gem!)]).toEqual([[0, 1, 0], undefined, gems + 1]);
  });

  it('opens gifts, never more than are held, and combines gems', async () => {
    const purse = bag.getItemByBaseid(200501)!;
    const box = bag.getItemByBaseid(200504)!;
    const counts = () => [GOLD, sword(4), RUBY, RUBY + 1].map((entry) => bag.getItemcountByid(entry));
    const before = counts();
    // Only the third request may pay: one too many and a negative number are refused, and after
    // the whole stack is used the last finds nothing. The gold therefore grows by 5000 for each
    // purse held, once.
    for (const num of [purse.num + 1, -1, purse.num, 1]) bag.reqUse(purse.id, num, 1, 1);
    for (const reward of [sword(7), sword(4)]) bag.reqUseXzbx(box.id, reward);
    // Three gems make one of the next kind, so 7 give 2 and use up 6; the seventh stays.
    bag.reqGemCombine(bag.getItemcountByUID(RUBY), 7);
    await settle();
    expect(counts().map((count, i) => count - before[i]!)).toEqual([5000 * purse.num, 1, -6, 2]);
  });

  it('counts a digital currency the same after an update and after the next full page', async () => {
    player.spend([[CRYSTAL, 650]]);
    await settle();
    expect(bag.getItemcountByid(CRYSTAL)).toBe(8000);
    // A full page rebuilds the records, which must neither drop the currency nor add it a second
    // time.
    await game.ask(1732, { page: 1 });
    expect(bag.getItemcountByid(CRYSTAL)).toBe(8000);
  });

  it('ends a chain whose request is refused', async () => {
    const [ended, second] = [vi.fn(), vi.fn()];
    new RequestChain(bag, 1711).start([{ send: () => bag.reqUse(1) }, { send: second }], ended);
    await game.advance(1500);
    // The reason reaches the callback once, and the second step is not sent, since a step may rely
    // on the one before it.
    expect([ended.mock.calls, second.mock.calls]).toEqual([[['refused']], []]);
  });
});

describe('deltas', () => {
  it("keeps a guard stone's suit, which counts for its set", () => {
    const stone = piece(sword(6) + 10, { att1: '2', baoshi_1: 0 });
    delta(1, 1, stone);
    // The type can't be told from the id here: the stone is 320511, ten after a weapon, yet its
    // type is 1017 and not 1011.
    expect(LocalConfig.getItemLInfo_type(stone.entry)).toBe(1017);
    expect(bag.getContainer(1)![stone.id]).toMatchObject({ att1: '2', baoshi_1: -1 });
  });

  it('walk the bag once, a second after the last of a burst', async () => {
    const check = vi.spyOn(bag, 'checkBagEquip');
    // The last addition comes at 810 ms and the loop ends at 900, before any check is due. The
    // next 1000 ms end 1090 ms after that addition.
    for (let i = 0; i < 10; i++) {
      delta(1, 1, piece(sword(1)));
      await game.advance(90);
    }
    expect(check).not.toHaveBeenCalled();
    await game.advance(1000);
    expect(check).toHaveBeenCalledOnce();
  });

  // Each row gives the page, the state and the commands announced, in their order. Only changes of
  // page 1 also announce 1732, and even the removal of a record that was not there does so.
  it.each([
    ['an addition', 1, 1, [1732, 1711]],
    ['the removal of an unknown record', 1, 0, [1732, 1711]],
    ['a replacement in the dig store', 3, 2, [1711]],
    ['an unknown page', 4, 1, [1711]],
  ])('announce %s', (_, page, state, expected) => {
    const notify = vi.spyOn(bag, 'notify');
    const count = bag.itemCount!;
    delta(page, state, piece(RUBY));
    expect(notify.mock.calls.map(([, cmd]) => cmd)).toEqual(expected);
    // The state doubles as the expected difference: on page 1 the rows have only 1, which adds
    // one, and 0, which here removes nothing.
    expect(bag.itemCount! - count).toBe(page === 1 ? state : 0);
  });

  // The first row is decomposed; each other row changes one condition, the quality, the drop flag
  // or the setting, and that alone keeps the piece.
  it.each([
    [1, sword(2), 1, true],
    [1, sword(3), 1, false],
    [1, sword(1), 0, false],
    [0, sword(1), 1, false],
  ])('with the idle setting %i, piece %i with isDrop %i is decomposed: %s', (type1, entry, isDrop, expected) => {
    receive(1430, { type1 });
    // Replaced so that no request goes out for a piece that the server doesn't know. A piece to be
    // decomposed must also raise no notice, so both results share one expected value.
    const decompose = vi.spyOn(bag, 'req1733').mockImplementation(() => {});
    const notify = vi.spyOn(bag, 'notify');
    delta(1, 1, piece(entry, { isDrop }));
    expect([decompose.mock.calls.length > 0, notify.mock.calls.length === 0]).toEqual([expected, expected]);
  });

  it('are told for what has changed when a page comes anew, and for nothing else', () => {
    const [kept, spent, gone, gained] = [piece(RUBY), piece(RUBY, { num: 3 }), piece(RUBY), piece(RUBY)];
    setPage(1, { ...kept }, { ...spent }, gone);
    const notify = vi.spyOn(bag, 'notify');
    // The copies are new objects with equal content, so the comparison has to go by value. The
    // kept piece gives no notice; the others give a removal, a change from 3 to 1 and an addition,
    // in that order.
    setPage(1, { ...kept }, { ...spent, num: 1 }, gained);
    expect(notify.mock.calls.filter(([, cmd]) => cmd === 1711).map(([, , ...notice]) => notice)).toMatchObject([
      [1, 0, undefined, undefined],
      [1, 2, undefined, { num: 1 }],
      [1, 1, undefined, { id: gained.id }],
    ]);
  });

  it('announce a super item when it is gained, not when it is taken off or spent', () => {
    const raise = vi.spyOn(GEvent.event, 'notifyEvent');
    const stack = piece(RUBY + 4, { num: 2 });
    // With isdown the addition stays silent. The next delta carries the flag too but is announced,
    // because the stack grows from 2 to 3; the fall to 1 is not a gain.
    delta(1, 1, stack, { isdown: 1 });
    delta(1, 2, { ...stack, num: 3 }, { isdown: 1 });
    delta(1, 2, { ...stack, num: 1 });
    expect(raise.mock.calls.filter(([event]) => event === GEvent.SHOW_GET_SUPER_ITEM)).toMatchObject([
      [GEvent.SHOW_GET_SUPER_ITEM, { num: 3 }],
    ]);
  });
});

describe('upgrades', () => {
  const wornIn = (slot: number, entry: number, l = 0) => piece(entry, { index: wornKey(slot), l });

  // The expected figures are the comparison with the worn piece, the verdict on wearing it and the
  // red point. A level of 20 changes only the verdict, to 3, and a locked worn piece only the
  // comparison, to 2; either one keeps the red point off.
  it.each([
    ['a better piece', 68, 0, [1, 1, 1]],
    ['a piece above the level', 20, 0, [1, 3, 0]],
    ['a locked worn piece', 68, 1, [2, 1, 0]],
  ])('judge %s', (_, level, lock, expected) => {
    const candidate = piece(sword(6));
    // Written straight into the client's details without a message, so it must be in place before
    // the pages arrive and the red point is worked out.
    GameService.myDetail.myDetail.level = level;
    setPage(0, wornIn(WEAPON, sword(3), lock));
    setPage(1, candidate, piece(sword(2)));
    expect([IsUpper.isUpperThanWear(candidate), IsUpper.isUpperEquip(candidate), red(DefConst.RP_EQUIP)]).toEqual(
      expected,
    );
  });

  it('offer the free slot of a pair only to another item', () => {
    setPage(0, wornIn(EYE, eye(3)));
    expect([eye(3), eye(1)].map((entry) => IsUpper.isEyeUpperEquip(piece(entry)))).toEqual([
      { 1009: 2, 1010: 2 },
      { 1009: 2, 1010: 1 },
    ]);
    // The item worn in 1009 is only ever offered its own slot, though 1010 is empty. A different
    // one gets 1010 even when it is of lower quality.
    const slots = () => [eye(3), eye(1)].map((entry) => pairedSlot(bag.getContainer(0), EYE, entry)?.slot);
    expect(slots()).toEqual([1009, 1010]);
    // With qualities 3 and 2 worn, an eye of quality 1 beats neither and gets no slot.
    delta(0, 1, wornIn(EYE + 1, eye(2)));
    expect(slots()).toEqual([1009, undefined]);
  });

  it('mark a slot by the last piece for it in the adventure bag', () => {
    setPage(0, wornIn(WEAPON, sword(3)));
    setPage(9, piece(sword(4)));
    expect(red(DefConst.RP_FBZB_EQUIPUP)).toBe(1);
    // The better sword is still in the bag, but the weaker one comes after it and overwrites the
    // mark of their common slot with 0.
    delta(9, 1, piece(sword(2)));
    expect([bag.copyEquipCanUp, red(DefConst.RP_FBZB_EQUIPUP)]).toEqual([{ [wornKey(WEAPON)]: 0 }, 0]);
  });

  // Slot 3 is empty but is offered at 650 and not at 450. An eye of quality 3 gets nothing
  // although slot 2 holds only quality 2, because a better eye already sits in slot 1. At 1001 no
  // slot is offered, even for quality 7.
  it.each([
    [450, sword(3), 2],
    [450, sword(1), undefined],
    [450, eye(3), undefined],
    [650, sword(1), 3],
    [1001, sword(7), undefined],
  ])('at level %i the spirit %i goes to slot %s', (level, entry, slot) => {
    GameService.myDetail.myDetail.level = level;
    receive(3800, { list: { 1: piece(eye(5)), 2: piece(sword(2) + 2), 3: 0 } });
    expect(IsUpper.isXingling_Upper(piece(entry))).toBe(slot);
  });

  it('need more gold than a strengthening costs', () => {
    receive(2893, { level: { 1: 3 } });
    const cost = Number(LocalConfig.mStove.getListByTypeLevel(WEAPON, 3)!.tongqian);
    // Gold equal to the cost leaves the point dark; one more lights it.
    const lit = [cost, cost + 1].map((gold) => {
      receive(1401, { gold });
      return red(DefConst.RP_STRENGTH);
    });
    expect(lit).toEqual([0, 1]);
  });

  it('are listed by quality, stage, type and goods id', () => {
    // The first sword has the goods id of quality 2, but the 5 in its record decides. The sword of
    // quality 4 precedes the eye of that quality by its lower type.
    const sorted = [piece(sword(2), { quality: 5 }), piece(sword(4)), piece(eye(4)), piece(sword(1))];
    expect(sorted.toReversed().sort(compareItems)).toEqual(sorted);
  });
});

it('sends no guarded request from a cross-server map', () => {
  const tip = vi.spyOn(use('SystemAlert'), 'showTip');
  const sendData = vi.spyOn(CSSocket.getInstance(), 'sendData');
  // Sent before the map is mocked, so it is the one request expected below. The id turns from text
  // into a number, and the 5 does not appear as num, which is 1.
  bag.reqUseReplace('7', 5, 1, 1, 0, 1016);
  vi.spyOn(LocalConfig, 'getMapData').mockReturnValue({ cross: 1 } as never);
  expect([bag.reqUse(7), bag.giveUp(7, 1)]).toEqual([false, false]);
  const sent = sendData.mock.calls.filter(([cmd]) => cmd !== Cmd.req1408);
  expect(sent).toEqual([[1728, 1, { itemid: 7, num: 1, page: 1, r: 0, p: 1, equip_type: 1016 }]]);
  expect(tip.mock.calls).toEqual([['跨服期间无法使用物品'], ['跨服期间无法丢弃物品']]);
});

it('tells the gains of casting and raises its badge again when a part changes', () => {
  const tip = vi.spyOn(use('SystemAlert'), 'showTip');
  setPage(1, piece(GConst.CASTING_CHIP1, { num: 9999 }));
  receive(1763, { 1: 2, 2: 5 });
  const raise = vi.spyOn(GEvent.event, 'notifyEvent');
  // Part 1 rises from 2 to 5, which gives the 3 in the tip. Part 2 falls from 5 to 4 and is
  // neither told nor subtracted.
  receive(1765, { 1: 5, 2: 4 });
  expect([tip.mock.calls, raise.mock.calls]).toEqual([[['铸灵3']], []]);
  delta(1, 1, piece(GConst.CASTING_CHIP2, { num: 9999 }));
  receive(1764, { type: 2, slevel: 5 });
  expect(raise).toHaveBeenCalledWith(GEvent.RED_POINT_CHANGE, DefConst.RP_ZL, 1);
});

it('lists the offers of the asked shop only, with their purchases', () => {
  const rows = Object.keys(LocalConfig.mShopExchange).map((id) => LocalConfig.getShopExchange(id)!);
  const own = rows.find(({ shop_type }) => shop_type > 1)!;
  const other = rows.find(({ shop_type }) => shop_type !== own.shop_type)!;
  // Both offers arrive in one list, but only the one whose row belongs to the asked type is kept,
  // under its key from the message. The purchases come as text and are stored as a number.
  receive(1755, { type: own.shop_type, list: { a: { id: own.id, cishu: '2' }, b: { id: other.id, cishu: 1 } } });
  expect(Object.keys(bag.crossShopInfo!)).toEqual(['a']);
  expect(bag.shopBookInfo[own.id]).toMatchObject({ id: own.id, buyNum: 2 });
});
