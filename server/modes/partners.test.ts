import { expect, test } from 'vitest';
import { createAccount, roleOn } from '#server/accounts';
import { eventOf } from '#server/calendar';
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
    if (!player.session) server.connect('game', ignore, ignore).enter(player);
    this.session.join(player);
  }

  ask<C extends Command>(cmd: C, data: RequestOf<C>): AnswerOf<C> | undefined {
    const before = this.messages.length;
    this.session.receive(frameRequest(cmd, data));
    return this.messages.slice(before).findLast((message) => message.cmd === cmd)?.data as AnswerOf<C> | undefined;
  }

  /** The kinds of news that were pushed. */
  get news(): unknown[] {
    return this.messages.filter(({ cmd }) => cmd === 12709).map(({ data }) => (data as AnswerOf<12709>).res);
  }

  get partners(): AnswerOf<12700>['friends'][number][] {
    return Object.values(this.ask(12700, {})!.friends);
  }
}

test('two players become partners, share their points, and part on another day', async () => {
  const manual = setClock(new ManualClock());
  const { server, player } = await testPlayer({}, 'newOne', 'gods');
  const one = new Friend(server, player);
  const two = new Friend(server, roleOn(server, createAccount(server, 'newTwo', '')));
  expect([one.partners, two.partners]).toEqual([[], []]);

  expect(one.ask(12703, { uid: String(two.player.id) })?.uid).toBe(String(two.player.id));
  one.ask(12704, { uid: String(two.player.id) });
  expect(two.news).toEqual([2]);
  expect(two.ask(12705, { uid: String(one.player.id) })?.uid).toBe(String(one.player.id));
  expect([one.news, one.partners.length, two.partners.length]).toEqual([[1], 1, 1]);

  const points = pointsItem('lingJian');
  two.player.gain([[points, 250]]);
  expect([one.player.count(points), two.player.count(points)]).toEqual([25, 250]);
  expect(one.partners[0]).toMatchObject({ totalNum: 250, shareNum: 25, delete: 0 });

  expect(one.ask(12701, { uid: String(two.player.id) })).toBeUndefined();
  manual.wallStart += DAY;
  expect(one.ask(12701, { uid: String(two.player.id) })).toBe(two.player.id);
  expect(two.partners).toEqual([]);

  two.ask(12704, { uid: String(one.player.id) });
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
    manual.advance(180_000);
    return one.news;
  };
  expect([invited(19), invited(20)]).toEqual([[], [2]]);
  server.stop();
});

test('who was away hears of an invitation when he comes back, until he has looked', async () => {
  const { server, player } = await testPlayer({}, 'newOne', 'gods');
  const friend = roleOn(server, createAccount(server, 'newTwo', ''));
  friend.set({ level: 30 });
  new Friend(server, player).ask(12704, { uid: String(friend.id) });
  expect([new Friend(server, friend).news, new Friend(server, friend).news]).toEqual([[2], [2]]);
  expect(Object.values(new Friend(server, friend).ask(12702, {})!.list)).toHaveLength(1);
  expect(new Friend(server, friend).news).toEqual([]);
  server.stop();
});

test('a partner who is made up has the points that the ranking shows', async () => {
  const { server, player } = await testPlayer({}, 'test', 'gods');
  const one = new Friend(server, player);
  const points = (name: string) =>
    Object.values(eventRank(player, 'lingJian').ranklist!).find(({ role_name }) => role_name === name)?.level;
  const [before] = one.partners;
  player.gain([[pointsItem('lingJian'), 100]]);
  expect(one.partners[0]!.totalNum).toBe(Number(before!.totalNum) + 100);
  for (const { name, totalNum } of one.partners) expect(totalNum).toBe(points(name));
  // The client reads seconds.
  const latest = Math.max(...Object.values(eventRank(player, 'lingJian').ranklist!).map(({ time }) => Number(time)));
  expect(latest).toBeLessThanOrEqual(clock.wall() / 1000);
  server.stop();
});
