/*
 * Plays the pet windows in a running test game, tapping parts by their paths and comparing what
 * the screen shows with the pets' records and the bag. One game and one player serve all the
 * tests, so levels, learned skills, stock and settings carry over from one test to the next, and
 * the order of the tests matters. Several tests raise the latency to see what the windows do while
 * an answer is still on its way; they have to put it back themselves.
 */
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { bookOf } from '#content/tables/kit/cast';
import type { Player } from '#server/Player';
import { changePet, grantPet, type Pet, pets } from '#server/pets/pets';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { DEER, FOX, LION, MOUSE, OWL, openPet, openSpare, openSpareTab, petOf, STRANGER } from '#test/kit/pets';
import { reconnect } from '#test/kit/reconnect';
import { tap, until } from '#test/kit/scenes';
import { setStock } from '#test/kit/stock';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PetRow } from '@/config/tables/petRows';
import { DefConst } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import type { UISlider } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { redPoints } from './petViews';

const [BISCUIT, STONES, WEAPON] = [100103, 210002, 1001];
/** The first of the kinds whose contracts the account holds. */
const TURTLE = 110;

let game: TestGame;
let player: Player;

const open = (entry: number, tab = 0) => game.play(() => openPet(entry, tab));
async function press(...paths: string[]): Promise<void> {
  for (const path of paths) await game.play(() => tap(path));
}
const shows = (path: string) => game.find(path)?.isShown ?? false;
const text = (path: string) => game.find(path)?.text;

/**
 * The spy may be left over from an earlier call in the same test, since spying twice returns the
 * same mock; mockClear drops its old toasts. The result is the last toast of these presses, or
 * undefined when none came.
 */
async function toastOf(...paths: string[]): Promise<unknown> {
  const toast = vi.spyOn(SystemAlert, 'showTip').mockClear();
  await press(...paths);
  return toast.mock.lastCall?.[0];
}

/**
 * Alters the pet on the server and then lets the news reach the client. The wait grows with the
 * latency, or a slow line would leave the old record on screen.
 */
async function change(entry: number, fields: Partial<Pet>): Promise<void> {
  changePet(player, petOf(entry).uid, fields);
  await game.advance(200 + latency.ms);
}

const stock = (entry: number, amount: number) => setStock(game, player, entry, amount);

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  await game.advance(5000);
});

// The game outlives each test, so both windows are closed here and the clock runs on for three
// seconds before the next test begins.
afterEach(async () => {
  vi.restoreAllMocks();
  moduleLoader().hideGetItemPanel();
  for (const key of ['chongwuxt', 'chongwuxt2']) EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, key);
  await game.advance(3000);
});

afterAll(() => game.stop());

// The list is left on tab 3, which changeT stores in GConst; the back button of the pet's window
// reopens the list with that number.
it('leads from the city to a pet and back to the same tab of the list', async () => {
  await press('NewMainCity/baseSystem/list/pet', 'lanmu3', 'buchong1/n2/#0');
  await game.play(() => until(() => text('lanmu1/name'), 'the pet is there'));
  expect([text('lanmu1/name'), text('lanmu1/n53'), text('tf_jieshu')]).toEqual(['赤', '等级:38', '五阶']);
  expect(await toastOf('skillion_4')).toBe('使用技能书可学习技能');
  await press('btn_back');
  expect([shows('PetSystem2Window'), shows('PetSystemWindow'), GConst.PetSystem2WindowIndex]).toEqual([true, false, 3]);
});

it('summons a pet in the place of its silhouette', async () => {
  GConst.PET_FILTER_INDEX = 5;
  await game.open('chongwuxt2', 0);
  await press('buchong1/n2/#0');
  expect(game.sees('是否消耗契约书进行召唤！')).toBe(true);
  await press('AlertTip/n5');
  expect([petOf(TURTLE).level, player.count(113110), text('buchong1/n2/#0/n3')]).toEqual([1, 0, '铁壳龟']);
  moduleLoader().hideGetItemPanel();
  await press('buchong1/n11', 'n13/item2', 'lanmu3');
  expect([GConst.PET_FILTER_INDEX, shows('buchong1/n13')]).toEqual([2, false]);
  // The filter is kept in GConst and would outlast this test, so it is chosen anew at the end.
  await press('buchong1/n11', 'n13/item0');
});

it('signs one contract for a pet, and celebrates it once when that was answered on another tab', async () => {
  const [EARTH, SUMMONED] = [5, 7042];
  const kind = LocalConfig.mPet
    .dealPetArr(GameService.pet.getContainer()!, 0)
    .find((one): one is PetRow => !('uid' in one) && Number(one.element) === EARTH)!;
  // Two contracts, so that a second summons could be paid for: when the later press brings up no
  // alert, the pending first request is the reason, not an empty bag.
  await stock(Number(kind.judge), 2);
  GConst.PET_FILTER_INDEX = EARTH;
  await game.open('chongwuxt2', 0);
  await press('buchong1/n2/#1');
  latency.ms += 1000;
  await game.tap('AlertTip/n5');
  await press('buchong1/n2/#1');
  expect(shows('AlertTip')).toBe(false);
  await press('lanmu1');
  latency.ms -= 1000;
  await game.advance(2000);
  // The answer came while another tab was open, so the spy sees just the effects started by the
  // visits below. Of the two visits to the first tab, one may play the summoning effect.
  const effects = vi.spyOn(use('EffectManager'), 'playOneUIEffect');
  for (const tab of ['lanmu0', 'lanmu1', 'lanmu0']) await press(tab);
  const summons = effects.mock.calls.filter(([, id]) => id === SUMMONED);
  expect([petOf(Number(kind.id)).level, summons.length]).toEqual([1, 1]);
  GConst.PET_FILTER_INDEX = 0;
});

it('previews a pet that is not owned', async () => {
  await game.play(async () => {
    projUtils.jumpToPet(STRANGER);
    await until(() => shows('PetSystemWindow'), 'the window is open');
  });
  await game.advance(1000);
  await press('PetSystemWindow/bg/lanmu0');
  expect(['btn_explain', 'lanmu1/btn_add', 'n105', 'max1'].map(shows)).toEqual([false, false, false, true]);
  await press('PetSystemWindow/bg/lanmu1');
  expect([text('lv1'), shows('lanmu2/n83'), shows('btn_jh')]).toEqual(['Lv.9', true, false]);
  await press('PetSystemWindow/bg/lanmu2');
  expect([text('lanmu4/tf_dc_next'), shows('lanmu4/btn_jx')]).toEqual(['max', false]);
  await press('PetSystemWindow/bg/lanmu3');
  expect(shows('lanmu6/btn_jx')).toBe(false);
});

it('makes a pet a favourite and takes that back', async () => {
  await open(FOX);
  expect([await toastOf('n105'), petOf(FOX).mark]).toEqual(['已设为喜好召唤兽', 1]);
  expect([await toastOf('n105'), game.find('n105')]).toMatchObject(['已取消设为喜好召唤兽', { selected: false }]);
});

it("feeds a pet up to the player's level, heedless of other pets", async () => {
  const level = 29;
  player.set({ level: level + 1 });
  await change(DEER, { level, exp: 0 });
  await stock(BISCUIT, 500);
  await open(DEER);
  await press('lanmu1/btn_add', 'PetLevel/btn_add', 'PetLevel/btn_ok');
  // One press on btn_add makes the amount two: two biscuits of 10 experience give 20 and leave 498
  // of 500.
  expect([petOf(DEER).exp, player.count(BISCUIT), shows('PetSystemWindow')]).toEqual([20, 498, false]);
  await change(MOUSE, { reset: 1 });
  await change(MOUSE, { reset: 0 });
  expect(text('PetLevel/n4')).toBe(`等级:${level}`);

  Object.assign(game.find('PetLevel/n42')!, { value: 500 });
  await press('PetLevel/btn_ok');
  expect(petOf(DEER).level).toBe(level + 1);
  // Of the 500 offered, only as many are eaten as the last level needs, so what spills over is
  // less than one biscuit's 10.
  expect(petOf(DEER).exp).toBeLessThan(10);
  expect(await toastOf('PetLevel/btn_ok')).toBe('召唤兽已达最大等级，请提升玩家等级解锁上限');
  await press('PetLevel/btn_close');
  expect(shows('PetSystemWindow')).toBe(true);
});

it('feeds what was ordered first, and never more than the pet can take', async () => {
  const usual = latency.ms;
  player.set({ level: 30 });
  await change(DEER, { level: 25, exp: 0 });
  await stock(BISCUIT, 500);
  await open(DEER);
  await press('lanmu1/btn_add');
  const slider = game.find<UISlider>('PetLevel/n42')!;
  const { max } = slider;
  latency.ms = 1000;
  // Two orders follow each other on a slow line. Were max 200, the first would take 190 and leave
  // 310 of the 500; the second must then take nothing, although each alone is within the slider's
  // range.
  for (const count of [max - 10, max]) {
    slider.value = count;
    await press('PetLevel/btn_ok');
  }
  latency.ms = usual;
  await game.advance(3000);
  expect(player.count(BISCUIT)).toBe(500 - max + 10);

  // Goes past the slider with a direct request for 400: just the 10 still missing are used, which
  // brings the pet to level 30, the player's own.
  GameService.pet.req1917(petOf(DEER).uid, BISCUIT, 400);
  await game.advance(200 + latency.ms);
  expect([petOf(DEER).level, player.count(BISCUIT)]).toEqual([30, 500 - max]);
});

it('resets one pet for free and the next one for stones', async () => {
  await open(MOUSE);
  expect(await toastOf('lanmu1/btn_add', 'n51', 'PetReset/n13')).toBe('当前召唤兽无法重置！');
  await press('PetReset/btn_close', 'PetLevel/btn_close', 'btn_back');

  player.set({ level: 50 });
  // An empty stock makes the biscuits counted after the reset equal to the refund alone.
  await stock(BISCUIT, 0);
  await open(DEER);
  expect(await toastOf('lanmu1/btn_add', 'PetLevel/btn_ok')).toBe('请先选择数量');
  await press('n51');
  const refund = Number(text('PetReset/n11/txt'));
  expect(await toastOf('PetReset/n13', 'PortalTip/n14')).toContain(`×${refund}`);
  // The free reset is shared: using it on one pet also marks the other, whose own reset then costs
  // stones.
  expect([petOf(DEER).level, player.count(BISCUIT), petOf(OWL).reset]).toEqual([1, refund, 1]);
  expect(shows('lanmu1/btn_add/red_p')).toBe(true);
  expect(['PetReset', 'PetLevel', 'PetSystemWindow'].map(shows)).toEqual([false, false, true]);

  await stock(STONES, 99);
  await press('btn_back');
  await open(OWL);
  expect(await toastOf('lanmu1/btn_add', 'n51', 'PetReset/n13')).toBe('当前源初石不足！');
});

it('tells what a reset costs since another pet was reset, also when that was answered late', async () => {
  for (const pet of Object.values(pets(player))) pet.reset = 0;
  GameService.pet.req1910();
  await change(DEER, { level: 20 });
  await open(DEER);
  await press('lanmu1/btn_add', 'n51', 'PetReset/n13');
  latency.ms = 3000;
  await press('PortalTip/n14', 'PetReset/btn_close', 'PetLevel/btn_close');
  await game.advance(latency.ms);
  latency.ms = 0;
  // The owl's record still says 0 here, whereas in the test before it said 1 after the same reset,
  // so the price can't be read off the record as it stands.
  expect([petOf(DEER).level, petOf(OWL).reset]).toEqual([1, 0]);
  await stock(STONES, 100);
  await press('btn_back');
  await open(OWL);
  await press('lanmu1/btn_add');
  latency.ms = 3000;
  await press('n51', 'PetReset/n13');
  // The first press comes before the fresh answer and must not offer a confirmation yet; after the
  // wait the same press names the price of 100 stones.
  expect(shows('PortalTip')).toBe(false);
  await game.advance(latency.ms);
  latency.ms = 0;
  await press('PetReset/n13');
  expect(text('PortalTip/n6')).toContain('100');
});

it('celebrates an evolution, and no other change', async () => {
  await open(LION, 1);
  await change(LION, { exp: 1 });
  expect(shows('PetSuccessTip')).toBe(false);
  await press('btn_jh');
  expect([petOf(LION).jinhua, text('PetSuccessTip/n9'), text('PetSuccessTip/n10')]).toEqual([6, '五阶', '六阶']);
  await press('PetSuccessTip/hint');
  // Level 29 is one below what this step asks, so the button is hidden; at 30 it works again.
  await change(LION, { jinhua: 5, level: 29 });
  expect([shows('btn_jh'), text('n84')]).toEqual([false, '召唤兽达到30级解锁升阶功能']);
  await change(LION, { level: 30 });
  await press('btn_jh');
  expect(petOf(LION).jinhua).toBe(6);
  await press('PetSuccessTip/hint');
  await change(LION, { jinhua: 0, level: 4 });
  expect([shows('btn_jh'), text('n84'), text('lanmu2/tf_dc')]).toEqual([false, '召唤兽达到10级解锁升阶功能', '0']);
});

it('awakens a pet once its essences are there', async () => {
  const essence = 112000 + FOX;
  // Nine essences are one short of the ten that this step uses up; with the tenth the red-point
  // rule turns true and the button awakens the pet.
  await stock(essence, 9);
  await open(FOX, 2);
  expect([await toastOf('lanmu4/btn_jx'), redPoints().checkPetJxUp(petOf(FOX))]).toEqual(['所需道具不足', false]);
  await stock(essence, 10);
  expect(redPoints().checkPetJxUp(petOf(FOX))).toBe(true);
  await press('lanmu4/btn_jx');
  await game.advance(1000 + 2 * latency.ms);
  expect([petOf(FOX).juexing, player.count(essence), shows('PetSuccessTip/cg')]).toEqual([2, 0, true]);
  expect(text('n114')).toBe('召唤兽达到40级解锁突破功能');
});

it('tells what the leader has of a pet that has never awakened', async () => {
  await change(LION, { juexing: 0, level: 38 });
  await open(LION);
  const given = text('lanmu1/attlist');
  await press('btn_back');
  await open(LION, 2);
  expect([given, text('lanmu4/attlist/current')]).toEqual(['主战角色生命增加2.4%', '主战角色生命增加0.6%']);
});

it('refuses a lower book, replaces by a higher one, and stops asking on request', async () => {
  // Clears three ranks of twelve groups: i % 12 is the group and the whole part of i / 12 the
  // rank, so 25 means group 1, rank 2. A book teaches the skill 10 * (group + 1) + rank, so
  // bookOf(0, 2) gives 12 and bookOf(1, 1) gives 21.
  for (let i = 0; i < 36; i++) await stock(bookOf(i % 12, Math.floor(i / 12)), 0);
  await change(OWL, { book_sk: '11' });
  await open(OWL, 3);
  expect([shows('lanmu6/n12'), shows('lanmu6/btn_jx')]).toEqual([true, false]);
  await stock(bookOf(0, 0), 1);
  await press('lanmu6/btn_jx');
  expect([text('PetAlertTip/n21'), game.find('PetAlertTip/n9')!.enabled]).toEqual([
    '已存在同类型技能，无法学习！',
    false,
  ]);

  await press('PetAlertTip/n8');
  await stock(bookOf(0, 2), 1);
  await press('lanmu6/n9/#0', 'lanmu6/btn_jx', 'PetAlertTip/n9');
  expect([petOf(OWL).book_sk, text('PetAlertTip/n13')]).toEqual(['12', expect.stringContaining('取代')]);

  await press('PetAlertTip/n17');
  await stock(bookOf(1, 1), 1);
  // Ticks n6 and then backs out with n8, so nothing is learned; the tick alone must make the next
  // press learn without asking.
  await press('lanmu6/n9/#0', 'lanmu6/btn_jx', 'PetAlertTip/n6', 'PetAlertTip/n8');
  expect(petOf(OWL).book_sk).toBe('12');
  await press('lanmu6/btn_jx');
  expect([petOf(OWL).book_sk, shows('PetAlertTip/n17')]).toEqual([expect.stringContaining('21'), true]);
  // The setting lives in DefConst, beyond the window, and would carry over into later tests.
  DefConst.ALERT_LIST[DefConst.PETSKILL_ALERT] = false;
});

it('keeps the chosen book while others come and go', async () => {
  const [first, chosen, third] = [0, 1, 2].map((i) => bookOf(i, 0));
  for (const book of [first!, chosen!]) await stock(book, 1);
  await open(OWL, 3);
  const name = () => text('lanmu6/n13');
  const initial = name();
  await press('lanmu6/n9/#1');
  const other = name();
  for (const count of [1, 0]) await stock(third!, count);
  expect(name()).toBe(other);
  await stock(chosen!, 0);
  // The last check makes sure that the two books have different names, without which the
  // comparisons above would prove nothing.
  expect([name(), initial === other]).toEqual([initial, false]);
});

it('studies a general skill', async () => {
  await game.play(() => openSpareTab('PetStudyTab'));
  await press('btn_study');
  expect(petOf(LION).tongyong_skill_2).toBeFalsy();
  await press('books/#0', 'btn_study');
  expect(petOf(LION).tongyong_skill_2).toBeGreaterThan(0);
});

it('fuses only while both pets are there', async () => {
  const fuse = vi.spyOn(GameService.pet, 'req1922');
  await game.play(() => openSpareTab('PetFuseTab'));
  expect(await toastOf('btn_add1', 'PetPicker/n4')).toBe('未选择');
  expect(await toastOf('PetPicker/n3/#0', 'PetPicker/n4', 'lanmu5/n3')).toBe('请先选择两只召唤兽');
  // The second picker leaves out the pet already chosen, so its entry #2 is the record at index 3.
  // The uid is read now, as the fusion removes that pet.
  const consumed = GameService.pet.petArr![3]!.uid;
  await press('btn_add2', 'PetPicker/n3/#2', 'PetPicker/n4', 'lanmu5/n3');
  expect(await toastOf('lanmu5/n3')).toBe('请先选择两只召唤兽');
  expect([fuse.mock.calls, pets(player)[consumed]]).toEqual([[[petOf(LION).uid, consumed]], undefined]);
});

it('swaps the bonuses of two pets', async () => {
  await stock(10300011, 50);
  await game.play(() => openSpareTab('PetSubstitutionTab'));
  await press('btn_add1', 'PetPicker/n3/#0', 'PetPicker/n4', 'btn_add2', 'PetPicker/n3/#0', 'PetPicker/n4');
  const lives = () => [text('buchong2/n7'), text('buchong2/n18')];
  expect(lives()).toEqual(['0', '4']);
  await press('buchong2/n28');
  expect([...lives(), player.count(10300011)]).toEqual(['4', '0', 0]);
});

it('rolls a personality and accepts it', async () => {
  const popUp = new (use('PetCharacter'))();
  const before = petOf(OWL).personality;
  await game.play(() => openSpare(popUp, () => popUp.setData(petOf(OWL))));
  expect(game.find('PetCharacter/n41')!.enabled).toBe(false);
  await press('PetCharacter/n42');
  // A roll is only an offer: the label shows it while the record keeps the old personality until
  // n41 is pressed.
  expect([petOf(OWL).personality, text('PetCharacter/n25') === '???']).toEqual([before, false]);
  await press('PetCharacter/n41');
  expect(petOf(OWL).personality).not.toBe(before);
  popUp.destroy();
});

it('puts a piece on a pet, and gets it back when the pet is decomposed', async () => {
  const pieces = () => Object.keys(player.page(1)).length;
  const { uid } = grantPet(player, 129);
  await game.advance(200);
  const replace = new (use('PetEquipReplace'))();
  await game.play(() => openSpare(replace, () => replace.setData(WEAPON, uid)));
  const before = pieces();
  expect(await toastOf('n32/#0', 'n32/#0', 'PetEquipReplace/n25')).toBe('请选择要替换的装备');
  await press('n32/#0', 'PetEquipReplace/n25');
  expect(pieces()).toBe(before - 1);
  replace.destroy();

  await game.open('chongwuxt2', 0);
  await stock(112129, 1);
  const batch = new (use('BatchDecomposition'))();
  // The lock is set on a copy, so it protects the mouse in this list alone and leaves its record
  // unlocked for the next test.
  await game.play(() => openSpare(batch, () => batch.setData([petOf(129), { ...petOf(MOUSE), lock: 1 }])));
  expect(await toastOf('BatchDecomposition/n4')).toBe('无该品质');
  await press('BatchDecomposition/n6');
  // Putting the piece on left before - 1 records in the bag; the essence stocked above and the
  // returned piece make it before + 1. Decomposing adds 15 essences to that one, giving 16.
  expect([petOf(129), pieces(), player.count(112129)]).toEqual([null, before + 1, 16]);
  batch.destroy();
});

it('decomposes the unlocked pets of a list', async () => {
  await game.open('chongwuxt2', 0);
  const popUp = new (use('FastDecomposition'))();
  await game.play(() => openSpare(popUp, () => popUp.setData([petOf(MOUSE), { ...petOf(DEER), lock: 1 }])));
  await press('FastDecomposition/n4');
  // The deer is at level 1 since its reset in an earlier test; being locked in this list, it
  // survives.
  expect([petOf(MOUSE), petOf(DEER).level]).toEqual([null, 1]);
  popUp.destroy();
});

it('shows a level that was gained as the line broke, before more is fed', async () => {
  await open(OWL);
  await press('lanmu1/btn_add');
  const { level, uid } = petOf(OWL);
  expect(text('PetLevel/n4')).toBe(`等级:${level}`);
  // The level rises while the line is down, and the pop-up that stayed open must catch up after
  // the reconnection.
  await reconnect(game, 'test', () => changePet(player, uid, { level: level + 1 }));
  await game.advance(1000);
  expect(text('PetLevel/n4')).toBe(`等级:${level + 1}`);
});
