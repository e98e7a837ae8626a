/*
 * Plays the newcomer story in four tests: in full, with reloads along the way, skipped at the
 * first question, and skipped in mid-story over an open pop-up. Each test calls `begin` first,
 * which sets the shared `device` and `page`; `reload` then replaces `page` while `device` stays.
 * Steps run through `play`, which hands them the current page's kit, and waits such as `arrive`
 * and `settle` are built on it. Results are checked on the screen and in the account that the
 * device's remote server holds.
 */
import { afterEach, expect, test } from 'vitest';
import { LAIRS, Story } from '#content/tables/kit/tutorial';
import { Device, type Page } from '#test/kit/reload';

/** A new player's way from the first plot line to the city, by taps and joystick only. */

const loadKit = () => import('#test/kit/newPlayer');
type Kit = Awaited<ReturnType<typeof loadKit>>;

const SLOW = { timeout: 600_000 };
const SPRING = { x: 276, y: 140 };
const SHRINE = { x: 300, y: 60 };
const EXIT = { x: 484, y: 60 };
const ALTAR = { x: 312, y: 88 };
const [SEAL, PORTAL] = [109, 111];
const [WORN, RUN_BAG] = [0, 9];
const [WEAPON, ARMOUR] = [320001, 320002];

let device: Device<Kit>;
let page: Page<Kit>;
afterEach(() => device.close());

/**
 * Reads `page` at each call, so the same helpers keep working after `reload` has put another page
 * in its place. A failure is thrown again with the player's position and the texts on the screen,
 * since a bare timeout would not tell where the story stopped; the first error stays attached as
 * `cause`.
 */
const play = <T>(steps: (kit: Kit) => T) =>
  page.game
    .play(() => steps(page.kit))
    .catch((cause) => {
      throw new Error(
        `At ${page.kit.GameSceneManager.getPlayerLogicPoint()}; on the screen: ${page.game.texts().join(' | ')}`,
        { cause },
      );
    });
/**
 * The server's record, not the client's copy, so it tells what was really saved. The role must
 * exist by then.
 */
const player = () => device.remote.server.accounts.get('newcomer')!.roles[0]!;
const isDone = (story: number) => page.kit.GameService.zhanyi.isStoryPass_xinshou(story);
const sees = (text: string) => play((kit) => kit.until(() => page.game.sees(text), `"${text}" shows`, 30_000));
const arrive = () => play((kit) => kit.until(kit.hasControl, 'the player has the controls', 40_000));
const reachCity = () => play((kit) => kit.until(kit.isInCity, 'the city shows', 30_000));

async function begin(language?: 'en'): Promise<void> {
  device = await Device.of('newcomer', loadKit);
  page = await device.load(language);
}

async function reload(): Promise<void> {
  page = await device.load();
}

async function takeName(name: string, sex: 'man' | 'woman'): Promise<void> {
  await play((kit) => kit.readPlot());
  await play((kit) => kit.chooseName(name, sex));
}

async function takePortal(): Promise<void> {
  // Both conditions count: steering starts only once the portal is placed and the seal is gone.
  await play((kit) => kit.until(() => kit.isPlaced(PORTAL) && !kit.isPlaced(SEAL), 'the seal gives way', 20_000));
  await play((kit) => kit.steerTo(EXIT, () => kit.mapId() === 9013));
  await play((kit) => kit.until(() => kit.mapId() === 9013, 'the second layer is entered', 20_000));
  await arrive();
}

async function settle(): Promise<void> {
  await play((kit) => kit.until(() => kit.find('SettlementWindow'), 'the settlement shows', 40_000));
  expect(page.game.find('SkipTheNoviceButton')).toBeNull();
  await play(async (kit) => {
    await kit.pass(4000);
    await kit.tap('SettlementWindow');
  });
  await reachCity();
}

test('the whole story, with everything on the way', SLOW, async () => {
  await begin();
  await takeName('小星', 'man');
  await play((kit) => kit.answerSkipQuestion('story'));
  await sees('你就是小星？');
  expect(page.kit.hasControl()).toBe(false);
  await arrive();
  expect(page.kit.GameSceneManager.getPlayer()?.getStyle()).toBe(70001);
  await sees('沿着小路向东走');
  await sees('拖动摇杆即可移动');

  await play((kit) => kit.clearLair(LAIRS.stray));
  await play((kit) => kit.steerTo(LAIRS.stray));
  await sees('饮下南边的泉水');
  expect(page.kit.GameService.battle.battleConfig?.['1_skill']).toEqual({ 1: 1 });

  await play(async (kit) => {
    await kit.until(() => kit.GameService.bag.getItemcountByGoodsBaseid(RUN_BAG, WEAPON), 'the weapon is picked up');
    await kit.tapWhenThere('BattleMainUI/com_skill/btn_baoxiang');
    // The list cell is addressed by its place, so the place is worked out from the records sorted
    // by `order`, where a missing order counts as 0. With the weapon third in that order, the
    // index is 2 and the path ends in `#2`. The wait above keeps `findIndex` from giving -1.
    const cell = kit.GameService.bag
      .records(RUN_BAG)
      .sort((a, b) => (a.order ?? 0) - (b.order ?? 0))
      .findIndex(({ entry }) => entry === WEAPON);
    for (const path of [`NumenBagWindow/list/#${cell}`, '"穿戴"', 'NumenBagWindow/btn_close'])
      await kit.tapWhenThere(path);
  });
  await sees('很适合你');

  const toSpring = () => play((kit) => kit.steerTo(SPRING, () => kit.find('StoryWaterUI')));
  await toSpring();
  await play((kit) => kit.tapWhenThere('StoryWaterUI/"离开"'));
  expect(isDone(Story.spring)).toBe(false);
  // Steps aside from x 276 to 246, so that the second walk reaches the spring anew and brings its
  // pop-up back.
  await play((kit) => kit.steerTo({ x: SPRING.x - 30, y: SPRING.y }));
  await toSpring();
  await play((kit) => kit.tapWhenThere('StoryWaterUI/"饮下"'));
  expect([isDone(Story.spring), page.game.sees('饮下南边的泉水')]).toEqual([true, false]);

  await play((kit) => kit.steerTo(SHRINE, () => kit.find('StorySelectUI')));
  await play((kit) => kit.tapWhenThere('StorySelectUI/list/#1'));
  await sees('生命提高了');
  await play((kit) => kit.tapWhenThere('StoryResUI/btn_ok'));
  expect(isDone(Story.shrine)).toBe(true);

  await play((kit) => kit.clearLair(LAIRS.pack));
  await play((kit) => kit.clearLair(LAIRS.guardian));
  await takePortal();

  await play((kit) => kit.clearLair(LAIRS.embers));
  await play((kit) => kit.steerTo(ALTAR, () => kit.find('StoryCifuUI')));
  await sees('还剩2次选择机会');
  await play((kit) => kit.pickBlessing(0));
  await sees('还剩1次选择机会');
  await play((kit) => kit.pickBlessing(0));
  await sees('击败余温之王');
  await play((kit) => kit.clearLair(LAIRS.king));
  await settle();

  // Matching an array also compares its length, so the weapon must be the only thing worn.
  expect(Object.values(player().page(WORN))).toMatchObject([{ entry: WEAPON, is_dxc: 0 }]);
  expect(player().count(ARMOUR)).toBe(1);
  expect(player().detail).toMatchObject({ name: '小星', sex: 1, zhanyi_win_1: 1 });
  await reload();
  await reachCity();
});

test('a reload at any step goes on from there', SLOW, async () => {
  await begin();
  // Stops reading at this line; after the reload the plot must open on it again, not at its
  // beginning.
  await play((kit) => kit.readPlot(() => page.game.sees('那座城叫洛瑟')));
  await play((kit) => kit.pass(5000));
  await reload();
  await sees('那座城叫洛瑟');
  await takeName('小月', 'woman');

  await reload();
  await play((kit) => kit.answerSkipQuestion('story'));
  await sees('雾好浓');
  // The skip question was answered before this reload, so the next talk must come without another
  // answer.
  await reload();
  await sees('你就是小月？');
  await arrive();

  // Steering ends as soon as this text shows, so the reload falls before the lair is cleared.
  await play((kit) => kit.steerTo(LAIRS.stray, () => page.game.sees('我是信使莉丝')));
  await reload();
  await arrive();
  await play((kit) => kit.clearLair(LAIRS.stray));
  await play((kit) => kit.steerTo(SHRINE, () => kit.find('StorySelectUI')));
  await play((kit) => kit.tapWhenThere('StorySelectUI/btn_close'));
  // Closing without a choice leaves the shrine undone, and the guardian can be fought all the
  // same.
  expect(isDone(Story.shrine)).toBe(false);
  await play((kit) => kit.clearLair(LAIRS.guardian));
  await reload();
  await arrive();
  await takePortal();

  await reload();
  await arrive();
  expect(page.kit.reachable('SkipTheNoviceButton/btn_skip')).not.toBeNull();
  await play((kit) => kit.steerTo(ALTAR, () => kit.find('StoryCifuUI')));
  await play((kit) => kit.pickBlessing(1));
  await play((kit) => kit.tapWhenThere('StoryCifuUI/btn_close'));
  // One of the two choices is used and the other left, which does not count as done, yet the king
  // can still be beaten.
  expect(isDone(Story.blessed)).toBe(false);
  await play((kit) => kit.clearLair(LAIRS.king));
  // The reload falls between the last fight and the settlement, which must still come up on the
  // new page.
  await reload();
  await settle();
});

test('skipping at the question leads straight to the city, in English', SLOW, async () => {
  await begin('en');
  await takeName('Robin', 'woman');
  await play((kit) => kit.answerSkipQuestion('skip'));
  // After `n6` the skip window can still be used: `n3` there brings the question up again, and
  // `n5` confirms it.
  await play((kit) => kit.tapWhenThere('AlertTip/n6'));
  await play((kit) => kit.tapWhenThere('SkipTheNoviceWindow/n3'));
  await sees('Skip the story and the tutorial?');
  await play((kit) => kit.tapWhenThere('AlertTip/n5'));
  await reachCity();
  // Collects the names that are still found, so a failure tells which window stayed behind.
  expect(['BackFogOpenEye', 'SkipTheNoviceWindow', 'BattleMainUI'].filter((name) => page.game.find(name))).toEqual([]);
});

test(
  'skipping over an open pop-up forfeits the loot, and nothing of the story follows into the city',
  SLOW,
  async () => {
    await begin();
    await takeName('小风', 'man');
    await play((kit) => kit.answerSkipQuestion('story'));
    await play((kit) => kit.clearLair(LAIRS.stray));
    await play((kit) => kit.steerTo(SPRING, () => kit.find('StoryWaterUI')));
    // The spring's pop-up is still open here, so the skip button has to be reachable in spite of
    // it.
    await play((kit) => kit.tapWhenThere('SkipTheNoviceButton/btn_skip'));
    await sees('跳过新手将不获得局内奖励');
    await play((kit) => kit.tapWhenThere('AlertTip/n5'));
    await reachCity();
    expect(['StoryWaterUI', 'SkipTheNoviceButton'].filter((name) => page.game.find(name))).toEqual([]);
    expect(player().count(WEAPON)).toBe(0);
  },
);
