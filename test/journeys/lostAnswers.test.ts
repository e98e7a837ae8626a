/*
 * Cuts the connection at awkward moments and checks that the client catches up after it has logged
 * in again by itself. One game and one player serve all tests, and amounts add up from test to
 * test, so the order matters. The first cut happens during the login in beforeAll, with three
 * lists left unanswered; later tests change the player's record, swallow an answer or reopen the
 * city while the server is stopped. Most then wait for a new session, allow time for the answers,
 * and compare the client's services with the server.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { gameHandlers, type Handler } from '#server/api';
import { questRecord, refreshQuest } from '#server/city/quests';
import { sendMail } from '#server/features/mail/mail';
import type { Player } from '#server/Player';
import { pets, removePet } from '#server/pets/pets';
import { changeRole, ownedRoles } from '#server/roles/roles';
import type { Session } from '#server/Session';
import { completePurchase } from '#server/shop/products';
import { towerProgress } from '#server/world/modes/tower';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { MainLayer } from '@/ui/loader/MainLayer';
import { startGame, type TestGame } from '../kit';
import { latency } from '../kit/latency';
import { owned, shown } from './ledger';
import { logIn } from './login';
import { isAtHub } from './moves';

/** Pages of the bag, characters, pets: these answers are lost with the first connection. */
const FIRST_LISTS = [1732, 12331, 1910];
/** Kept in the player's record, and listed in the bag. */
const EMBLEM = 171001;
const LOST_LINK = /与服务器的连接断开了|通讯错误，链接断开/;

let game: TestGame;
let player: Player;
/** What the client was without when the line was cut. */
let missing: boolean[] = [];

const isKnown = () =>
  [GameService.bag.getContainer(1), GameService.role.roleListInfo, GameService.pet.petArr].map(Boolean);

/**
 * Returns at once. The server comes back by the game's clock, so the test has to advance that
 * clock for the cut to end.
 */
function cut(ms: number): void {
  game.server.stop();
  game.clock.once(ms, () => game.server.start());
}

// The condition passed to logIn also acts. When the client first has a scene, it notes what is
// unknown, gives the handlers back and cuts the line; from then on it waits for the new session
// and the hub.
beforeAll(async () => {
  game = await startGame({ account: false });
  const isPlaying = () => {
    // A filled `missing` marks the cut as done, so that repeated polling doesn't cut the line
    // again.
    if (player && !missing.length && GameService.scene.sceneID > 0) {
      missing = isKnown().map((known) => !known);
      // Restored before the cut, so that the next login gets its lists answered.
      vi.restoreAllMocks();
      cut(3000);
    }
    return missing.length && player.session && isAtHub();
  };
  await logIn(game, isPlaying, (veteran) => {
    player = veteran;
    for (const cmd of FIRST_LISTS) vi.spyOn(gameHandlers, cmd).mockReturnValue(undefined);
  });
}, 300_000);
afterAll(() => {
  // Changes the array in place, so that whoever holds game.errors sees the shortened list. The
  // notices of a lost link are expected here; other errors stay.
  game.errors.splice(0, game.errors.length, ...game.errors.filter((error) => !LOST_LINK.test(error)));
  return game.stop();
});

test('a cut in the first second leaves nothing unknown', async () => {
  // The first half shows that all three lists really were absent when the line was cut; without it
  // the test could pass with nothing lost.
  expect([missing, isKnown()]).toEqual([
    [true, true, true],
    [true, true, true],
  ]);
  expect(shown()).toEqual(owned(player));
});

test('currencies that came while the line was cut are there afterwards', async () => {
  cut(3000);
  // One second into a cut of three, the server is still stopped, so the gain can't reach the
  // client as it happens.
  await game.advance(1000);
  player.gain([[EMBLEM, 150]]);
  await game.until(() => player.session, 'the client has logged in again', 60_000);
  await game.advance(1000);
  expect(GameService.bag.getItemcountByid(EMBLEM)).toBe(66 + 150);
});

test('the notice stays until the screen knows what has changed', async () => {
  const isTold = () => game.sees('正在连接服务器');
  const { ms } = latency;
  // Slow answers widen the gap between the login and the arrival of the lists, which the notice
  // has to bridge.
  latency.ms = 1500;
  cut(3000);
  await game.until(isTold, 'the notice comes');
  player.gain([[EMBLEM, 7]]);
  await game.until(() => !isTold(), 'the notice goes', 60_000);
  // Checked without any further wait: 223 must be known at the moment the notice goes, not a
  // little later.
  expect(GameService.bag.getItemcountByid(EMBLEM)).toBe(66 + 150 + 7);
  await game.advance(3000);
  latency.ms = ms;
});

test('characters, pets, the quest, letters and payments are as they have become while the line was cut', async () => {
  const { js_id, level } = ownedRoles(player)[0]!;
  const { uid } = Object.values(pets(player)).find(({ useing }) => !useing)!;
  cut(3000);
  await game.advance(1000);
  // From here to the payment the record changes behind the client's back; it can learn of this
  // only after the next login.
  changeRole(player, js_id, { level: level - 1 });
  removePet(player, uid);
  towerProgress(player).level++;
  refreshQuest(player);
  sendMail(player, { title: '迟到的信', detail: '' });
  completePurchase(player, 1, 6);
  await game.until(() => player.session, 'the client has logged in again', 60_000);
  // Twice the delay covers a question and its answer, and the second on top leaves time to process
  // them.
  await game.advance(2 * latency.ms + 1000);
  const { role, pet, treasure, mail, myDetail } = GameService;
  const quest = Object.values(treasure.taskInfo!).map(Number);
  expect([role.getRoleById(js_id)!.level, pet.getPetInfoByEntry(uid), quest]).toEqual([
    level - 1,
    undefined,
    Object.values(questRecord(player)),
  ]);
  expect(mail.mailInfo!.list.map(({ title }) => title)).toContain('迟到的信');
  expect(Number(myDetail.mVipInfo!.pay_ingot)).toBe(player.detail.pay_ingot);
});

test('a claim whose answer was lost counts as claimed, though its window is closed', async () => {
  const isSigned = () => Number(GameService.treasure.dailySighInfo!.today) !== 0;
  expect(isSigned()).toBe(false);
  // Fetched before the spy takes its place; looked up later, it would be the spy calling itself.
  const sign = gameHandlers[Cmd.req3516] as Handler<unknown>;
  // The claim is really booked, and the line is cut straight afterwards. Later calls reach the
  // usual handler again.
  const signed = vi.spyOn(gameHandlers, Cmd.req3516).mockImplementationOnce(((session: Session, sent: unknown) => {
    sign(session, sent);
    cut(3000);
  }) as never);
  GameService.treasure.req3516(1);
  await game.until(() => !player.session, 'the answer is lost');
  await game.until(() => player.session, 'the client has logged in again', 60_000);
  await game.advance(2 * latency.ms + 1000);
  expect(isSigned()).toBe(true);
  signed.mockRestore();
});

test('what was asked just before the login is asked again', async () => {
  await game.advance(1000);
  // The server receives this request but stays silent. The handler is restored before the cut, so
  // that a repeated request can be answered.
  const asked = vi.spyOn(gameHandlers, Cmd[1602]).mockReturnValue(undefined);
  GameService.battle.req1602();
  await game.advance(100);
  asked.mockRestore();
  const answered = vi.fn();
  GEvent.event.regist(GEvent.GAME_SCENE_CHECK, answered);
  cut(3000);
  await game.advance(1000);
  await game.until(() => player.session, 'the client has logged in again', 60_000);
  await game.advance(2 * latency.ms + 1000);
  // Once exactly: no event would mean the question was forgotten, two that it was answered twice.
  expect(answered).toHaveBeenCalledOnce();
});

test('what the city asks for as it opens without a connection, or has asked once, is asked for again', async () => {
  cut(3000);
  await game.advance(1000);
  const city = MainLayer.getInstance().getMainUI()!;
  city.hide();
  city.show();
  // These spies only count, and the handlers still answer. They are placed while the server is
  // stopped, so what they record came after the reconnect.
  const asked = [Cmd.req12414, Cmd.req13111].map((cmd) => vi.spyOn(gameHandlers, cmd));
  await game.until(() => player.session, 'the client has logged in again', 60_000);
  await game.advance(2 * latency.ms + 1000);
  for (const question of asked) {
    expect(question).toHaveBeenCalled();
    question.mockRestore();
  }
});
