/*
 * Plays a new account through all chapters, up to `TOP_LEVEL` and through the abyss, and asks the
 * client's own rules after each step what is open. `win` acts on the server side, `locks` reads
 * the client side, and `look` lets time pass between the two before it compares. It is one long
 * test, as each step builds on the progress of those before.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { FLOORS } from '#content/tables/kit/abyss';
import { gainExp } from '#server/levels';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { CHAPTER_COUNT, STAGES } from '#server/world/modes/dungeon';
import { formFirstParty, passTutorial } from '#server/world/modes/firstSteps';
import { returnToCity, runOf } from '#server/world/runs';
import { huodongRule } from '@/activities/shared/huodongRule';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import { frameRequest } from '@/core/net/codec';
import { OtherUtil } from '@/core/OtherUtil';
import { hasReached } from '@/core/player/dungeonProgress';
import { GameService } from '@/core/services/GameService';
import { conditionHolds } from '@/features/notices/noticeRules';
import { MijingEvent, Unlock } from '@/modes/realms/MijingEvent';
import { meetsCondition } from '@/modes/tower/towerRules';
import { judgeCondition } from '@/roles/skills/passive/passiveRules';
import { isExchangeShown } from '@/shop/exchange/exchangeRules';
import { JudgeCondition } from '@/shop/stores/offerRules';
import { startGame, type TestGame } from '../kit';
import { latency } from '../kit/latency';

/** What the tables lock opens to somebody who starts with nothing, and stays open. */

const ACCOUNT = 'new1';
const TOP_LEVEL = 80;
/**
 * Realms with this condition are not listed as locks, so the last expectation does not ask for
 * them to open.
 */
const SEALED = '0;-1';
const LATER_SLOTS = [1011, 1012, 1013, 1014, 1017, 1018];

let game: TestGame;
let player: Player;
beforeAll(async () => {
  game = await startGame({ content: true, account: ACCOUNT });
  player = game.player;
  formFirstParty(player);
  passTutorial(player);
  returnToCity(player);
  await game.advance(1000);
});
afterAll(() => game.stop());

/** Each lock of the client, and whether it is open now. */
function locks(): Map<string, boolean> {
  const { copy, myDetail } = GameService;
  const { mGonggao, mGongFang } = LocalConfig;
  const floor = Number(myDetail.myDetail.shenyuan_highest);
  const found: [name: string, isOpen: boolean][] = [['workshop', mGongFang.checkUnlock()]];
  for (const { type, activation } of rows('mInitGuide.parseData')) {
    if (Number(type) === 0) found.push([`feature ${activation}`, !!OtherUtil.calcSuoOne(String(activation))?.flag]);
  }
  for (const { id, name, condition } of rows('mCopy.parseMijing')) {
    if (condition !== SEALED) found.push([`realm ${name}`, MijingEvent.unLock(Number(id)) === Unlock.OPEN]);
  }
  for (const { id } of rows('huodongRule.parse_hd_time'))
    found.push([`event ${id}`, huodongRule.I.getHdUnlock(Number(id))]);
  for (const { id, xianshi = '', yeqian } of rows('mStove.parseDuihuan')) {
    found.push([`exchange ${id}`, isExchangeShown({ xianshi, time1: 0, time2: 0 })]);
    // A `yeqian` of "2;3;5" means kind 2, chapter 3 and stage 5, and adds a lock for the tab that
    // opens with that stage. Other kinds add none.
    const [kind, chapter, stage] = String(yeqian).split(';').map(Number);
    if (kind === 2) found.push([`tab of exchange ${id}`, hasReached(chapter!, stage!)]);
  }
  for (const { id } of rows('mShopExchange')) found.push([`offer ${id}`, JudgeCondition(Number(id))]);
  for (const { id, tiaojian } of rows('mGonggao.parseNotice')) {
    // This rule and the next tell whether a notice is barred, hence the negation: true in the map
    // means open throughout.
    found.push([`notice ${id}`, !mGonggao.banByType2_judgePopup2(mGonggao.getNotice(id!)!)]);
    found.push([`button of notice ${id}`, !mGonggao.disableNotice(id!)]);
    found.push([`gift of notice ${id}`, conditionHolds(tiaojian, copy.dungeonsInfo)]);
  }
  for (const { id, tiaojian } of rows('mSLD.parseNanduData'))
    found.push([`dream ${id}`, meetsCondition(tiaojian, copy.dungeonsInfo, floor)]);
  for (const { id, activation } of rows('SkillManager.parseSkillNew'))
    found.push([`skill ${id}`, judgeCondition(activation).condition]);
  for (const slot of LATER_SLOTS) found.push([`slot ${slot}`, !battleRule.I.islock_openEquiePos(slot)]);
  // The names are the keys, so of two entries with the same name the later one counts.
  return new Map(found);
}

/** Enters by the request that the window sends, and wins. */
function win(cmd: 12310 | 12381, place: object): void {
  // Filled up before each entry, so that a long row of runs never fails for want of stamina.
  player.set({ dxc_tili: 100 });
  // The run must exist when `receive` returns, because the next line takes it at once and ends it
  // as won. The return to the city then leaves the player free to enter the next place.
  player.session!.receive(frameRequest(cmd, { ...place, beishu: 1 } as never));
  runOf(player)!.end(true);
  returnToCity(player);
}

test('every lock opens by play, and none closes again', async () => {
  let before = locks();
  // Guards the test itself: if nearly everything were open from the start, the expectations at the
  // end would prove little.
  expect([...before.values()].filter((isOpen) => !isOpen).length).toBeGreaterThan(50);
  const lost: string[] = [];
  const look = async (place: string) => {
    // What the server sends needs the latency to arrive. Without this pause `locks` would still
    // read the state before the win.
    await game.advance(latency.ms + 100);
    const now = locks();
    // Compares with the look just before, so a lock that closes is named once, with the place
    // after which it happened. A name that has vanished from the map counts as closed too.
    for (const [name, isOpen] of before) if (isOpen && !now.get(name)) lost.push(`${name} after ${place}`);
    before = now;
  };
  // Chapters and stages are won in ascending order with a look after each, so a loss is pinned to
  // one stage, such as '3-2'.
  for (let chapter = 1; chapter <= CHAPTER_COUNT; chapter++) {
    for (let stage = 1; stage <= STAGES; stage++) {
      win(12310, { zhangjie: chapter, guanqia: stage });
      await look(`${chapter}-${stage}`);
    }
  }
  while (player.detail.level < TOP_LEVEL) gainExp(player, 1_000_000);
  // Neither the levels nor the single floors get a look of their own; whatever closes meanwhile is
  // reported as lost after the abyss.
  for (let floor = 1; floor <= FLOORS; floor++) win(12381, { id: floor });
  await look('the abyss');
  expect(lost).toEqual([]);
  // Keeps the names of the locks that are still closed, so a failure lists exactly what play did
  // not open.
  expect([...before].flatMap(([name, isOpen]) => (isOpen ? [] : name))).toEqual([]);
});
