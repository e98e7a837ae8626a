/*
 * Checks that quick repeated taps do what a player means: one purchase, claim or answer where a
 * second tap is haste, and one effect per tap where each is meant. The tables DEALS, STEPS and
 * CLAIMS prepare a situation and name the button, and the tests tap it and count goods, requests,
 * toasts or clicks. All tests run twice in one shared game, with prompt and with late answers, so
 * whatever the first pass uses up has to be restored for the second.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { PASS_TASKS } from '#content/tables/kit/passes';
import { feastOf } from '#server/activities/autumn';
import { BAG } from '#server/bag/goods';
import { passes } from '#server/features/pass/passes';
import { abyssProgress } from '#server/handlers/modes/abyss';
import { passiveSkills } from '#server/handlers/roles/skills';
import { handbook } from '#server/handlers/story/handbook';
import type { Player } from '#server/Player';
import { changeRole } from '#server/roles/roles';
import { Claims } from '#server/shop/gifts';
import { Purchases } from '#server/shop/Purchases';
import { listTab, NO_FILTERS } from '@/bag/warehouse/listing';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { type UIButton, type UIList, UIRoot } from '@/engine/ui';
import { startGame, type TestGame } from '../kit';
import { enterWithHud, goHome, hud } from '../kit/dungeonHud';
import { latency } from '../kit/latency';
import { FOX, openPet, openSpareTab } from '../kit/pets';
import { catchToasts, watch } from '../kit/requests';
import { given, loader, open as openModule, tap, until } from '../kit/scenes';
import { tapPoint } from '../kit/screen';
import { openTower } from '../kit/tower';

const [COINS, STONES, COUPON] = [210001, 210002, 210021];
const [PACKS, CHARGES] = [6, 7];
const SWAP = 10300011;
const KNIGHT = 25;
const [DIARY, BISCUIT] = [100111, 100103];
const KEY = 210076;
const PAGES = 196103;
/** A passive skill. */
const LUCK = 6;
const [GIFT, GIFT_SHOP] = [7003, 4];
/** A small pouch of coins. */
const POUCH = 200501;
/**
 * How long a touch is held, in ms. It is part of the gap: at 250 the finger is down for 66 and up
 * for 184, so a gap has to be longer than this.
 */
const PRESS = 66;
/** All chapters but the last, and its first task. */
const FORMER_TASKS = Array.from({ length: 31 }, (_, i) => i + 1);

let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
// The dungeon is left before the windows are closed, so that the next test starts from the hub.
afterEach(async () => {
  if (hud()) await game.play(goHome);
  loader().closeAllWindow();
  await game.advance(1000);
});
afterAll(() => game.stop());

/** Taps the places where the objects are now, whatever comes to lie there meanwhile. */
async function tapPlaces(paths: readonly string[], gap: number): Promise<void> {
  // All points are worked out before the first touch. A list that moves up after one tap doesn't
  // shift the next.
  for (const { x, y } of paths.map(tapPoint)) {
    stage.touch('begin', 1, x, y);
    await game.advance(PRESS);
    stage.touch('end', 1, x, y);
    await game.advance(gap - PRESS);
  }
  // Long enough for answers that are 300 ms late to arrive before anything is counted.
  await game.advance(1500);
}
const tapAgain = (path: string, gap: number, times = 2) => tapPlaces(Array(times).fill(path), gap);
/**
 * Names in the order of the stack, so a comparison notices a window that opened, closed or changed
 * places.
 */
const windows = () => UIRoot.inst.windows.map((window) => window.constructor.name);
const open = async (key: string, params?: unknown) => {
  await game.open(key, params);
  await game.advance(1000);
};

/** Opens what sells the same again and again; answers its button, the price, and what the player has to pay it with. */
const DEALS: Readonly<Record<string, (player: Player) => Promise<{ button: string; price: number; paid(): number }>>> =
  {
    async stamina(player) {
      await given('city.holds', { [STONES]: 1000 });
      // Set back for each pass, so that the second starts from the same count as the first.
      player.set({ tili_check_cishu: 0 });
      loader().openTiliPanel();
      // A function and not a number, because the test reads the stock before and after the taps.
      return { button: 'TiliPanel/n5', price: 25, paid: () => player.count(STONES) };
    },
    async 'a gift offer'(player) {
      await given('city.holds', { [STONES]: 1000 });
      loader().loadModuleRes('shop', 1);
      // The tip is shown only once the shop is there.
      await until(() => game.find('Shop_MWin'), 'the shop opens');
      loader().showShopItemTip(LocalConfig.getGiftShop(GIFT)!, GIFT_SHOP);
      return { button: 'ShopItemTip/btn_buy', price: 120, paid: () => player.count(STONES) };
    },
    async 'the awakening of a pet'(player) {
      // The first pass awakens the pet; without this the second would begin one step further on.
      await given('pets.change', FOX, { juexing: 0, level: 100 });
      // The item's id is built from the pet's, so both follow FOX.
      const essence = 112000 + FOX;
      await given('city.holds', { [essence]: 500 });
      await openPet(FOX, 2);
      return { button: 'lanmu4/btn_jx', price: 5, paid: () => player.count(essence) };
    },
    async 'experience for a character'(player) {
      await given('city.holds', { [DIARY]: 100 });
      // Back to the start, since the first pass has already spent diaries on this character.
      changeRole(player, KNIGHT, { level: 1, exp: 0 });
      await openModule('juese', { tab1: 0, tab2: KNIGHT });
      await tap('n40/btn_up');
      // The amount begins at one, and two taps bring it to the three that are paid.
      for (const _more of [2, 3]) await tap('view_level/btn_add');
      return { button: 'JueseLevel/btn_ok', price: 3, paid: () => player.count(DIARY) };
    },
    async 'the swap of two pets'(player) {
      await given('city.holds', { [SWAP]: 500 });
      await openSpareTab('PetSubstitutionTab');
      for (const slot of [1, 2]) {
        await tap(`btn_add${slot}`);
        await tap('PetPicker/n3/#0');
        await tap('PetPicker/n4');
      }
      return { button: 'buchong2/n28', price: 50, paid: () => player.count(SWAP) };
    },
  };

/** Opens what a player taps again and again, and means each time; answers its button. */
const STEPS: Readonly<Record<string, () => Promise<string>>> = {
  async 'experience for a pet'() {
    await given('pets.change', FOX, { level: 1, exp: 0 });
    await given('city.holds', { [BISCUIT]: 100 });
    await openPet(FOX);
    await tap('lanmu1/btn_add');
    return 'PetLevel/btn_ok';
  },
  // Each pass takes another dish: nine taps are made per pass, and eighteen on one dish would go
  // beyond the daily ten.
  async 'the same dish'() {
    await given('calendar.begins', 'carnival');
    await given('city.holds', { [GConst.SHENBI_COIN]: 1000 });
    await openModule('jierikuanghuan', 1);
    // Each can be bought ten times a day.
    return `Jierikuanghuan_MWin/list/#${latency.ms ? 1 : 0}/btn_buy`;
  },
  async 'a skill while a boss casts'() {
    await enterWithHud(2);
    await given('dungeon.toughen', 500);
    await given('dungeon.fight', 'boss');
    return 'BattleMainUI/com_skill/skill1_1';
  },
};

/** Opens what has a reward to claim; answers where it lies. */
const CLAIMS: Readonly<Record<string, (player: Player) => Promise<string>>> = {
  async 'the gift of a floor'(player) {
    // Forgets the claim of an earlier pass, so that there is something to take again.
    abyssProgress(player).takenGifts.delete(34);
    await openModule('wuguangshenyuan', 0);
    await tap('n29/n36');
    return 'WuGuangShenYuan_MWin/n62/#0';
  },
  async 'the weekly chest'(player) {
    // No week has this number, so the chest doesn't count as opened this week.
    abyssProgress(player).boxWeek = -1;
    await openModule('wuguangshenyuan', 0);
    await tap('WuGuangShenYuan_MWin/n30');
    return 'WuGuangShenYuanBox/n3';
  },
  async 'the reward of a milestone'(player) {
    abyssProgress(player).takenRewards.delete('7_3');
    await openModule('zhengfuzhilu', 0);
    return 'WuguangRank_Win/n19/#0/n7/#2';
  },
  async 'the reward of a tower floor'() {
    await given('tower.at', 1);
    await openTower();
    await tap('btn_c1');
    return 'TrialTowerDetailTc/n6/#0';
  },
  async 'all rewards of the season'(player) {
    passes(player).season.gain(100);
    await openModule('zhanling');
    return 'ZhanlingWindow/btn_all';
  },
  async 'a chest for activity'(player) {
    const { boxes, progress } = passes(player);
    boxes.clear();
    // Puts each task exactly at its goal, which makes its activity count towards the chests.
    for (const { id, num } of PASS_TASKS) progress[id] = num;
    await openModule('zhanling');
    await tap('ZhanlingWindow/tabs/#2');
    return 'ZhanlingWindow/boxes/#0';
  },
};
/**
 * Every request that one of the claims may send. The test adds them all up, so a case needn't name
 * its own.
 */
const CLAIMING = [Cmd.req12382, Cmd.req12362, Cmd[12431], Cmd.reqShenceReward, Cmd.reqZLHuoyueInfo];

// The last number is the gap between taps. With late answers it is 500, so that the second tap
// comes after the answer and meets the changed screen; tests with a fixed 200 tap again while a
// late answer is still under way.
describe.each([
  ['at once', 0, 250],
  ['300 ms late', 300, 500],
])('with answers that come %s', (_when, late, gap) => {
  // Purchases, claims and finished tasks are renewed for each pass, as both play with the same
  // player. The latency stays until the next pass sets its own.
  beforeAll(() => {
    latency.ms = late;
    Object.assign(feastOf(player), { packs: new Purchases(), charges: new Claims() });
    Object.assign(handbook(player), { claimed: new Set(FORMER_TASKS) });
  });

  test('a second tap buys no second pack, and one on a pack that is sold out no other', async () => {
    await open('guoqinghuodong', PACKS);
    const stones = player.count(STONES);
    await tapAgain('packs/#0/btn_buy', gap);
    // The first pack costs no stones, so any stones spent mean that the second tap hit another
    // pack.
    expect(player.count(STONES)).toBe(stones);
    await tapAgain('packs/#1/btn_buy', 200);
    // Two taps within 200 ms pay the price of 60 once.
    expect(stones - player.count(STONES)).toBe(60);
    await tapAgain('packs/#1/btn_buy', 500, 9);
    // One purchase came before, and nine more taps stop at five in all: 300 stones. The taps left
    // over buy neither this pack nor the one beside it.
    expect(stones - player.count(STONES)).toBe(5 * 60);
  });

  test('two packs that are tapped one after the other are both bought', async () => {
    // The test before has sold out one of the packs tapped here.
    Object.assign(feastOf(player), { packs: new Purchases() });
    await open('guoqinghuodong', PACKS);
    const stones = player.count(STONES);
    await tapPlaces(['packs/#1/btn_buy', 'packs/#2/btn_buy'], gap);
    // The guard against haste mustn't swallow a tap on a different pack: 60 and 280 make 340.
    expect(stones - player.count(STONES)).toBe(60 + 280);
  });

  test('a second tap on "Claim" doesn’t go where the next step leads', async () => {
    await open('guoqinghuodong', CHARGES);
    const before = windows();
    await tapAgain('steps/#0/btn_claim', gap);
    // The tab has to be still in view, since a jump could also happen without a new window.
    expect([windows(), !!game.find('lanmu10')]).toEqual([before, true]);
    await open('xuanshangling', 0);
    // The first pass claims row 0, so the second takes row 1.
    await tapAgain(`XuanShangLingWindow/list/#${Number(late > 0)}/btn_get`, 250, 3);
    expect(windows()).not.toContain('DLCOpenTip');
  });

  test('a second tap on "Activate" doesn’t pay for the next level too', async () => {
    await game.play(() => given('city.holds', { [COINS]: 500_000, [PAGES]: 500 }));
    // The first pass has raised the skill to 1, and only from 0 does the button activate it.
    passiveSkills(player)[LUCK] = 0;
    await open('bdjn_re', 0);
    // Rows count from 0 and skills from 1: skill 6 lies in row 5.
    await game.tap(`lanmu/list/#${LUCK - 1}`);
    await game.advance(1000);
    await tapAgain('lanmu/btn_sj', gap + 50);
    expect(passiveSkills(player)[LUCK]).toBe(1);
  });

  test('the task that slides into the place of one to claim isn’t started', async () => {
    await open('maoxianshouce');
    // Both points are fixed while the rows still lie where they were. Once the first row is
    // claimed, the second tap lands on whatever has moved up there.
    await tapPlaces(['maoxianshouce_Win/list/#0/lb_btn', 'maoxianshouce_Win/list/#1/lb_btn'], gap);
    expect(windows()).toEqual(['NewMainCity', 'maoxianshouce_Win']);
  });

  test('a second tap answers no question that wasn’t read', async () => {
    await game.play(() => given('city.holds', { [GConst.JINBANG_COIN]: 10 }));
    await open('jinbangtiming', 2);
    await tapAgain('Jinbang_MWin/btn_start', gap);
    // Two taps on the start lead to the first question and leave it unanswered.
    expect(Number(GameService.treasure.jinbangdtInfo!.index)).toBe(1);
    await tapAgain('question/answer1', gap);
    // The second tap falls on the next question and has to be ignored, so the index goes from 1 to
    // 2 and no further.
    expect(Number(GameService.treasure.jinbangdtInfo!.index)).toBe(2);
    // A single tap on each question does answer it.
    for (const _question of [2, 3, 4, 5]) await tapAgain('question/answer1', gap, 1);
    // One question was answered by the double tap and four by single ones; after these five no
    // next one is left.
    expect(Number(GameService.treasure.jinbangdtInfo!.next)).toBe(0);
  });

  test.each(Object.entries(DEALS))('a second tap on %s pays for nothing more', async (_what, deal) => {
    const { button, price, paid } = await game.play(() => deal(player));
    // The goods given above have to reach the client before the stock is counted.
    await game.advance(late + 1000);
    const before = paid();
    await tapAgain(button, 200);
    // Exactly one price: zero would mean that the first tap was lost, and double that the second
    // one paid.
    expect(before - paid()).toBe(price);
    loader().hideTiliPanel();
  });

  test('each tap uses one more item once the goods of the last have come', async () => {
    await game.play(() => given('city.holds', { [POUCH]: 10 }));
    await open('cangku', 3);
    // Asks the client's own listing for the order, so that the pouch is found wherever it is
    // sorted.
    const goods = listTab(GameService.bag.records(BAG), 4, NO_FILTERS, new Set());
    const place = goods.findIndex(({ entry }) => entry === POUCH);
    // A row has to be scrolled into view before it can be tapped.
    game.find<UIList>('CangKuWin/list')!.scrollToView(place);
    await game.advance(500);
    await game.tap(`CangKuWin/list/#${place}`);
    await game.advance(1000);
    // The gap is 400 or 700 ms, so each tap comes after the goods of the last, and all five have
    // to count.
    await tapAgain('panel_item/btn1', late + 400, 5);
    expect(player.count(POUCH)).toBe(5);
  });

  test('a second tap on a draw that shows its results at once draws no more, however soon it comes', async () => {
    await game.play(() => given('city.holds', { [KEY]: 500 }));
    await open('huodongbox', 0);
    const skip = game.find<UIButton>('lanmu1/btn_skip')!;
    // The button is a switch: tapping it blindly in the second pass could turn the skipping off
    // again.
    if (!skip.selected) await game.tap('lanmu1/btn_skip');
    await game.advance(1000);
    // Barely longer than the touch itself: at 80 the finger is up for only 14 ms.
    for (const soon of [80, 100, 120]) {
      const keys = player.count(KEY);
      await tapAgain('lanmu1/btn_ten', soon);
      // One draw of ten takes ten keys; a second would make it twenty.
      expect(keys - player.count(KEY)).toBe(10);
      await game.tap('HuoDongBoxDig_SubTip/btn_stop');
      await game.advance(1000);
    }
  });

  test('a second tap on an offer pays for no other, and skips none', async () => {
    await game.play(() => given('city.holds', { [COUPON]: 0 }));
    // The order is caught here and goes nowhere, which also leaves the offer on the screen.
    const orders = vi.spyOn(OtherUtil, 'requestG9Order').mockReturnValue();
    loader().showLibaoTuisongWin([1101, 1102, 1103]);
    await game.advance(1000);
    await tapAgain('LiBaoTuiSongWin/n11', 250);
    // One order for the first offer, which is still the one in view.
    expect([orders.mock.calls.map(([id]) => id), game.sees('绯月的舞鞋')]).toEqual([[1101], true]);
    await tapAgain('LiBaoTuiSongWin/n0', 250);
    // Two taps move on by one offer, to the second and not to the third.
    expect(game.sees('深渊探索者')).toBe(true);
    orders.mockRestore();
    loader().hideLibaoTuisongWin();
  });

  test('taps that go on after a purchase buy nothing else', async () => {
    await game.play(() => given('city.holds', { [COINS]: 500_000 }));
    await open('shop', 0);
    await game.tap('shop/list/#1');
    await game.advance(1000);
    // Watching starts after the shop is open, so that only requests caused by the taps are
    // counted.
    const wanted = watch();
    await tapAgain('7hechengzhuangtai/btn_ok', 300, 3);
    // Read before the mocks are restored, which ends the watching.
    const bought = wanted(Cmd[1754]);
    vi.restoreAllMocks();
    // Three taps 300 ms apart send a single purchase of one piece.
    expect(bought).toMatchObject([{ num: 1 }]);
  });

  test.each(Object.entries(CLAIMS))(
    'a second tap on %s claims nothing more, and nobody complains',
    async (_what, claim) => {
      const reward = await game.play(() => claim(player));
      await game.advance(late + 1000);
      const requests = watch();
      const toasts = catchToasts();
      await tapAgain(reward, 200);
      const sent = CLAIMING.flatMap((cmd) => requests(cmd)).length;
      vi.restoreAllMocks();
      // One request and one toast that begins with the word for a gain. A complaint about a second
      // claim would be another entry and fail the comparison.
      expect([sent, toasts]).toEqual([1, [expect.stringMatching(/^获得：/)]]);
    },
  );

  test.each(Object.entries(STEPS))('every tap on %s counts, at any pace', async (_what, begin) => {
    const button = await game.play(begin);
    await game.advance(late + 1000);
    let heard = 0;
    // Listens beside the button's own handler and counts the clicks that get through, whatever
    // they lead to.
    game.find(button)!.onClick(() => heard++);
    for (const pace of [200, 300, 700]) await tapAgain(button, pace, 3);
    // Three paces with three taps each; a guard that held back a single one would leave fewer than
    // nine.
    expect(heard).toBe(9);
  });

  test('a second tap on a cross doesn’t reach what lies below the window', async () => {
    await open('maoxianshouce');
    // The first tap closes the window, so the second lands on the hub at the same point.
    await tapAgain('maoxianshouce_Win/btn_close', 250);
    expect(windows()).toEqual(['NewMainCity']);
  });
});
