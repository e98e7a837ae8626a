/*
 * Plays the partner feature through the chat protocol, with real requests and parsed answers, on a
 * server made for each test. Friend wraps one player's connection and keeps what arrives, so a
 * test can tell an answer from a pushed message. Time is moved by hand where a rule depends on the
 * day, on a timer or on the end of the event. The tests cover pacts between players, invitations
 * by made-up players, news for those who were away, and points passed on by made-up partners.
 */
import { expect, test } from 'vitest';
import { createAccount, roleOn } from '#server/accounts';
import { dayHandlers } from '#server/api';
import { eventOf, switchEvent } from '#server/calendar';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Session } from '#server/Session';
import { testPlayer } from '#server/testPlayer';
import { cutAnswers, frameRequest, parseFrame } from '@/core/net/codec';
import type { AnswerOf, Command, RequestOf } from '@/core/net/messages';
import { clock, ManualClock, setClock } from '@/engine/clock';
import { pointsItem } from './eventPoints';
import { eventRank } from './eventRanks';

const DAY = 86_400_000;

/** A player's connection to the chat and friends server. */
const ignore = () => {};

/**
 * Keeps the messages of one connection in the order of their arrival. A second Friend for the same
 * player starts with an empty list, so its news holds only what came after it connected.
 */
class Friend {
  private readonly messages: { cmd: number; data: unknown }[] = [];
  private readonly session: Session;

  constructor(
    server: GameServer,
    readonly player: Player,
  ) {
    const keep = (payload: string) => {
      const { cmdid, data } = parseFrame(payload)!;
      this.messages.push({ cmd: cmdid, data });
    };
    this.session = server.connect('chat', (text) => cutAnswers(text, keep), ignore);
    // A player fresh from friendOn has no game session yet, so he enters the game before he joins
    // the chat.
    if (!player.session) server.connect('game', ignore, ignore).enter(player);
    this.session.join(player);
  }

  ask<C extends Command>(cmd: C, data: RequestOf<C>): AnswerOf<C> | undefined {
    const before = this.messages.length;
    this.session.receive(frameRequest(cmd, data));
    // Only messages that came during this request count, so an older list of the same command is
    // not taken for the answer. A refused request gives undefined.
    return this.messages.slice(before).findLast((message) => message.cmd === cmd)?.data as AnswerOf<C> | undefined;
  }

  /** The kinds of news that were pushed. */
  get news(): unknown[] {
    return this.messages.filter(({ cmd }) => cmd === 12709).map(({ data }) => (data as AnswerOf<12709>).res);
  }

  /** The latest list of partners that has come, asked for or not. */
  get shown(): AnswerOf<12700>['friends'][number][] {
    // Throws when no list has come yet. Unlike partners it sends no request, so it can prove that
    // a change was pushed.
    return Object.values((this.messages.findLast(({ cmd }) => cmd === 12700)!.data as AnswerOf<12700>).friends);
  }

  get partners(): AnswerOf<12700>['friends'][number][] {
    return Object.values(this.ask(12700, {})!.friends);
  }
}

/** Somebody else on that server, with a name. */
function friendOn(server: GameServer, name = 'newTwo'): Player {
  const friend = roleOn(server, createAccount(server, name, ''));
  friend.set({ name, level: 30 });
  return friend;
}

test('two players become partners, share their points, and part on another day', async () => {
  const manual = setClock(new ManualClock());
  const { server, player } = await testPlayer({ detail: { name: 'One', level: 30 } }, 'newOne', 'gods');
  const one = new Friend(server, player);
  const two = new Friend(server, friendOn(server));
  expect([one.partners, two.partners]).toEqual([[], []]);

  expect(one.ask(12703, { uid: String(two.player.id) })?.uid).toBe(String(two.player.id));
  // Who asks again is no news.
  for (let i = 0; i < 3; i++) one.ask(12704, { uid: String(two.player.id) });
  // Three requests leave one piece of news, since invite() returns early once the request is
  // noted.
  expect(two.news).toEqual([2]);
  expect(two.ask(12705, { uid: String(one.player.id) })?.uid).toBe(String(one.player.id));
  // Only the one who asked hears of the pact, as news 1; the one who accepts is not told.
  expect([one.news, one.partners.length, two.partners.length]).toEqual([[1], 1, 1]);

  const points = pointsItem('lingJian');
  two.player.gain([[points, 250]]);
  // A tenth is passed on: 250 points bring the partner 25, and the giver keeps all 250.
  expect([one.player.count(points), two.player.count(points)]).toEqual([25, 250]);
  expect(one.partners[0]).toMatchObject({ totalNum: 250, shareNum: 25, delete: 0 });

  // A pact can't be ended on the day on which it was made.
  expect(one.ask(12701, { uid: String(two.player.id) })).toBeUndefined();
  manual.wallStart += DAY;
  // Moving the clock doesn't run the handlers of the new day, so they are called here, and the
  // next line finds the list that they pushed.
  for (const renewDay of dayHandlers) renewDay(player);
  expect(one.shown[0]).toMatchObject({ delete: 1 });
  expect(two.partners).toHaveLength(1);
  expect(one.ask(12701, { uid: String(two.player.id) })).toBe(two.player.id);
  expect(two.shown).toEqual([]);
  // The pact has ended for both, so ending it again changes nothing.
  expect(two.ask(12701, { uid: String(player.id) })).toBe(player.id);

  two.ask(12704, { uid: String(one.player.id) });
  // Puts the wall clock exactly on the end of the event, where accepting is already refused
  // although the request is still noted.
  manual.wallStart = eventOf(player, 'lingJian').end - manual.now;
  expect(one.ask(12705, { uid: String(two.player.id) })).toBeUndefined();
  expect(one.partners).toEqual([]);
});

test('somebody asks a new player for a pact once the event is open to him', async () => {
  const manual = setClock(new ManualClock());
  const { server, player } = await testPlayer({}, 'newOne', 'gods');
  const invited = (level: number) => {
    player.set({ level });
    const one = new Friend(server, player);
    // Joining again starts no second timer.
    player.chat!.join(player);
    // Three minutes, enough for the timer behind the invitations to fire.
    manual.advance(180_000);
    return one.news;
  };
  // The calls run from left to right on the same player: at level 19 nothing comes, at 20 exactly
  // one invitation.
  expect([invited(19), invited(20)]).toEqual([[], [2]]);
  server.stop();
});

test('who was away hears of an invitation when he comes back, until he has looked', async () => {
  const { server, player } = await testPlayer({ detail: { name: 'One' } }, 'newOne', 'gods');
  const friend = friendOn(server);
  new Friend(server, player).ask(12704, { uid: String(friend.id) });
  // Being told is not the same as looking: the news stays noted, so each new connection hears it
  // again. Only reading the requests, as in the next line, clears it.
  expect([new Friend(server, friend).news, new Friend(server, friend).news]).toEqual([[2], [2]]);
  expect(Object.values(new Friend(server, friend).ask(12702, {})!.list)).toHaveLength(1);
  expect(new Friend(server, friend).news).toEqual([]);
  server.stop();
});

test('two who ask each other become partners once, until the event ends; nobody finds a player without a name', async () => {
  const { server, player } = await testPlayer({ detail: { name: 'One', level: 30 } }, 'newOne', 'gods');
  const [one, two] = [new Friend(server, player), new Friend(server, friendOn(server))];
  one.ask(12704, { uid: String(two.player.id) });
  two.ask(12704, { uid: String(player.id) });
  for (const [from, to] of [
    [one, two],
    [two, one],
  ] as const) {
    // The first acceptance bonds both sides and removes both requests. The second finds the pact
    // in place, changes nothing and is answered all the same.
    expect(from.ask(12705, { uid: String(to.player.id) })).toEqual({ uid: String(to.player.id) });
  }
  expect([one.partners, two.partners].map(({ length }) => length)).toEqual([1, 1]);

  const points = pointsItem('lingJian');
  two.player.gain([[points, 100]]);
  switchEvent(server, 'lingJian', false);
  two.player.gain([[points, 100]]);
  // The first 100 points brought 10. The second 100 came while the event was closed and brought
  // nothing, or this would be 20.
  expect(player.count(points)).toBe(10);
  switchEvent(server, 'lingJian', true);

  const nameless = roleOn(server, createAccount(server, 'newThree', ''));
  expect(one.ask(12703, { uid: String(nameless.id) })).toBeUndefined();
  expect(one.ask(12704, { uid: String(nameless.id) })).toBeUndefined();
  server.stop();
});

test('a made-up partner gathers points by himself, the same for everybody, and passes a part on', async () => {
  const manual = setClock(new ManualClock());
  const { server, player } = await testPlayer({}, 'test', 'gods');
  const one = new Friend(server, player);
  const other = friendOn(server, 'other');
  const ranking = (player: Player) =>
    Object.values(eventRank(player, 'lingJian').ranklist!).map(({ role_name, level }) => [role_name, level]);
  // This account starts out with made-up partners, and the first of them is followed through the
  // test.
  const [before] = one.partners;
  player.gain([[pointsItem('lingJian'), 100]]);
  // Points go only to partners who are players on the server, so a made-up one's entry stays as it
  // was.
  expect(one.partners[0]).toEqual(before);
  expect(ranking(player)).toEqual(ranking(other));

  manual.wallStart += 2 * DAY;
  // The jump of two days fires no timer by itself; this minute lets the gathering run and push the
  // list.
  manual.advance(60_000);
  const [after] = one.shown;
  const gathered = Number(after!.totalNum) - Number(before!.totalNum);
  // At place 1 a made-up player makes 2503 points in 17 runs a week, about 147 a run, and two days
  // hold four or five runs.
  expect(gathered).toBeGreaterThan(100);
  // The tenth is rounded down once, for all that was gathered in one go: 735 points would pass on
  // 73.
  expect(Number(after!.shareNum) - Number(before!.shareNum)).toBe(Math.floor(gathered / 10));
  for (const { name, totalNum } of one.partners) expect(ranking(player)).toContainEqual([name, totalNum]);
  // The client reads seconds.
  const latest = Math.max(...Object.values(eventRank(player, 'lingJian').ranklist!).map(({ time }) => Number(time)));
  // The time of a made-up player's last finished run must not lie ahead of the clock.
  expect(latest).toBeLessThanOrEqual(clock.wall() / 1000);
  server.stop();
});
