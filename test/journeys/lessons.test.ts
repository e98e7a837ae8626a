/*
 * Plays the lessons in order, from the guide's first hint to the claimed reward, with one test per
 * lesson. The tests share one player and depend on each other: apart from the first, a lesson is
 * started from the board that the previous claim left open. Each test lets the guide finish, does
 * the deed that DEEDS names, goes back to the hub, claims the reward and compares what client and
 * server say the player owns. Random numbers are seeded, so that fights and draws repeat from run
 * to run.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { LESSONS, LESSONS_A_STAGE, taskOf } from '#content/tables/kit/lessons';
import type { Player } from '#server/Player';
import { seeded } from '#server/world/testRun';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { setRandom } from '@/engine/random';
import { startGame, type TestGame } from '../kit';
import { given, loader, pass, touch, until } from '../kit/scenes';
import { find, texts } from '../kit/screen';
import { owned, shown } from './ledger';
import {
  canTap,
  enterPortal,
  isAtHub,
  isInPlay,
  leaveSettlement,
  nearestMonster,
  nextFloor,
  press,
  reach,
} from './moves';

const BOARD = 'ZhixianGuildWindow/n2';
/**
 * A point near the upper edge. A touch here moves the guide on, and serves where no button leads
 * back.
 */
const BESIDE_ALL = { x: 400, y: 6 };
const LONG = 60_000;
const GOLD = 210001;
const CRYSTALS = 210002;
const [OPEN, FINISHED, CLAIMED] = [0, 1, 2];
/** What leads one window nearer to the hub. */
const WAYS_BACK = ['btn_back', 'btn_close', 'Choukachi_MWin/n1', 'EvaluateUI1/n7'];

let game: TestGame;
let player: Player;
beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  setRandom(seeded(1));
  await game.play(() => given('guides.lessons', { 1: OPEN, 2: OPEN }));
});
afterAll(() => game.stop());

/**
 * The pause after each press gives the window time to react before the next path is looked up.
 */
async function steps(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await press(path);
    await pass(300);
  }
}

/**
 * Expects the line-up to be open or about to open, so the caller must have pressed the start
 * button first.
 */
async function startRun(): Promise<void> {
  await until(() => find('PrepareForBattleWindow'), 'the line-up opens');
  await pass(1000);
  await press('PrepareForBattleWindow/n0/n3');
  await until(isInPlay, 'the run begins', LONG);
}

const clearFloor = () => reach(nearestMonster, () => !nearestMonster());

/**
 * Two floors are passed by nextFloor; the last one is cleared here and left through its portal,
 * which leads to the settlement.
 */
async function clearStage(): Promise<void> {
  await steps('DungeonsWindow/map/btn1', 'DungeonsWindow/panel/btn_start');
  await startRun();
  await nextFloor();
  await nextFloor();
  await clearFloor();
  await enterPortal();
  await leaveSettlement();
}

/**
 * Ends with the settlement still open; backToHub finds the way out of it.
 */
async function braveAbyss(): Promise<void> {
  await steps('MijingWin/"无光深渊"', 'WuGuangShenYuan_MWin/n79');
  await startRun();
  await clearFloor();
  await pass(3000);
  await press('BattleMainUI/n82');
  await until(() => find('SettlementWindow'), 'the settlement opens');
}

const FIRST_PIECE = 'ReplaceEquipment/list/#0';
/** By the lesson's sign: the module that it leads to, and what the player does there. Some are done once shown. */
// biome-ignore format: a table
const DEEDS: Record<string, readonly [module: string | undefined, deed?: () => Promise<void>]> = {
  manual: [undefined],
  characters: ['jueseentry', () => steps('btn_details', 'n40/btn_up', 'view_level/goodlist/#2', 'view_level/n42', 'JueseLevel/btn_ok')],
  dungeon: ['dungeons', clearStage],
  warehouse: ['cangku', () => steps('CangKuWin/btn_decompose', 'menu_decompose/"罕见及以下装备"')],
  pets: ['chongwuxt2', () => steps('buchong1/n2/#1', 'lanmu1/btn_add', 'PetLevel/n42', 'PetLevel/btn_ok')],
  skills: ['bdjn_re', () => steps('lanmu/btn_sj')],
  forge: ['zhuangbei', () => steps('1xiangqian/slot', FIRST_PIECE, 'EquipTip/panel/btn_choose', 'hole3', FIRST_PIECE, 'ItemTip/panel/btn1')],
  summon: ['chouka', () => steps('Choukachi_MWin/n39')],
  shop: ['shop', () => steps('Shop_MWin/view_layer/#0/list/#0', 'HeChengZhuangTai/btn_ok')],
  exchange: ['duihuan', () => steps('ExchangeWindow/view_layer/#0/list/#0/btn_exchange', 'HeChengZhuangTai/btn_ok')],
  abyss: ['mijing', braveAbyss],
  rank: ['rank'],
};

/**
 * The hub must be in view in two rounds running, half a second apart, because a window may still
 * open over it. If it is seen, then covered, then seen again, calm goes 1, 0, 1 and the loop
 * continues. After 61 rounds without success it throws, with the texts in view as a hint.
 */
async function backToHub(): Promise<void> {
  for (let tries = 0, calm = 0; calm < 2; tries++) {
    if (tries > 60) throw new Error(`No way leads back to the hub; in view: ${texts().join(' | ')}`);
    calm = isAtHub() ? calm + 1 : 0;
    const way = WAYS_BACK.find(canTap);
    // Nothing is touched while the hub is in view, or the touch itself could open something.
    if (!calm) await (way ? press(way) : touch(BESIDE_ALL));
    await pass(500);
  }
}

const openLessons = () => steps('NewMainCity/leftlist/task', 'maoxianshouce_Win/btn_lessons');
/**
 * Reads the client's copy. While that is absent the result is NaN, which equals none of the three
 * states.
 */
const stateOf = (task: number) => Number(GameService.myDetail.zxGuideInfo?.[task]);

/** The gold and the crystals that a button pays. */
async function claim(button: string): Promise<number[]> {
  // Counts on the server before and after the press: from 5000 gold and 100 crystals to 7000 and
  // 120 gives [2000, 20].
  const before = [GOLD, CRYSTALS].map((entry) => player.count(entry));
  await press(button);
  return [GOLD, CRYSTALS].map((entry, i) => player.count(entry) - before[i]!);
}

test.each(LESSONS.map(({ sign }, index) => ({ sign, index })))(
  'the lesson $sign is played to its reward',
  ({ sign, index }) =>
    game.play(async () => {
      const [module, deed] = DEEDS[sign]!;
      const task = taskOf(index);
      // Lessons are numbered through, but cards start anew on each stage: were there 6 to a stage,
      // index 7 would be card #1 of stage 2.
      const stage = 1 + Math.floor(index / LESSONS_A_STAGE);
      const card = `${BOARD}/n1/#${index % LESSONS_A_STAGE}`;
      const isStamped = () => find(`${card}/n7`)!.visible;
      const isGuiding = () => LocalConfig.mNewerGuild.getIsNewer();
      // The first begins by itself; the others from the window that the last reward left open.
      await (index === 0 ? openLessons() : press(`${card}/btn`));
      await until(isGuiding, 'the lesson begins');
      while (isGuiding()) await touch(BESIDE_ALL);
      // A lesson without a module is satisfied when no window is current, as both sides are then
      // undefined.
      await until(() => loader().getCurrWin()?.windowName === module, 'its feature shows');
      await pass(1000);
      // A lesson without a deed is finished by being shown; the others must still be open, or the
      // deed would prove nothing.
      expect(stateOf(task)).toBe(deed ? OPEN : FINISHED);
      await deed?.();
      await until(() => stateOf(task) === FINISHED, `the deed counts; in view: ${texts().join(' | ')}`);
      await backToHub();
      await openLessons();
      expect(await claim(`${card}/btn`)).toEqual([2000 * stage, 20 * stage]);
      // The claim counts at once, while the stamp on the card appears within the next half second.
      expect([stateOf(task), isStamped()]).toEqual([CLAIMED, false]);
      await pass(500);
      expect(isStamped()).toBe(true);
      // The last lesson of a stage also unlocks the stage's own reward: 200 crystals and no gold
      // for stage 2.
      if ((index + 1) % LESSONS_A_STAGE === 0) expect(await claim(`${BOARD}/n3`)).toEqual([0, 100 * stage]);
      await pass(1000);
      // The board stays open for the next test and is gone after the last lesson.
      expect([!!find(BOARD), game.errors]).toEqual([index < LESSONS.length - 1, []]);
      expect(shown()).toEqual(owned(player));
    }),
  300_000,
);
