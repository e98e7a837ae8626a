import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { chatHandlers, gameHandlers, type Handler } from '#server/api';
import { Refusal } from '#server/kit';
import type { Player } from '#server/Player';
import type { Session } from '#server/Session';
import { type GameOptions, startGame, type TestGame } from '../../kit';
import { goHome, hudShows } from '../../kit/dungeonHud';
import { latency } from '../../kit/latency';
import { reconnect } from '../../kit/reconnect';
import { loader } from '../../kit/scenes';
import { tapPoint } from '../../kit/screen';
import { owned, shown } from '../ledger';

/** A request that spends or grants something, and how a player sends it. */
export interface Tapped {
  /** What the player has and has done; before each of the three times that the request is sent. */
  state?: (player: Player) => unknown;
  /** Module and parameters of the window, or what opens it. */
  at: readonly [key: string, params?: unknown] | (() => unknown);
  /** Closes what the loader of modules doesn't. */
  close?: () => unknown;
  /** The last of them sends the request. */
  taps: readonly string[];
  /** What leads back to where the player was, once the window has been opened anew. */
  back?: readonly string[];
  /** What tells the request from one of the same id that only asks. */
  claims?: (data: never) => unknown;
  /** It goes over the chat connection, and that one is cut. */
  chat?: true;
  /** Texts that come and go by themselves. */
  chatter?: RegExp;
  /** It can be sent only once, so two taps take a player who hasn't. */
  once?: true;
  /** It leads into a fight, which goes on after a lost connection. */
  enters?: true;
  /** The window differs when it is opened anew: the result is gone, or a list begins elsewhere. */
  fleeting?: true;
  /** What is sold out keeps its place in the list until the window is opened anew. */
  reorders?: true;
  /** The client sends it again by itself when it was lost. */
  repeats?: true;
  /** Milliseconds that the window needs to show what came of it. */
  show?: number;
}

type Lost = 'request' | 'answer' | null;

/** The client takes a new socket that long after it has lost the old one. */
const NEW_SOCKET = 2200;
/** What the client logs about the chat connection. */
const CHAT_LOST = /^与服务器的连接断开了/;
/** Running clocks differ between two looks at the same window. */
const TIMES = /\d+(:\d+)+|\d+ ?(天|时|小时|分|分钟|秒)/g;

/** Counts how often the request is granted; the first time its line is cut before that, or before the answer. */
function listen(
  handlers: Record<number, Handler<never>>,
  cmd: number,
  lost: Lost,
  claims: (data: never) => unknown,
): { granted: number; stop(): void } {
  const handler = handlers[cmd] as Handler<unknown>;
  const heard = {
    granted: 0,
    stop: () => {
      handlers[cmd] = handler as Handler<never>;
    },
  };
  let cut = lost;
  handlers[cmd] = ((session: Session, data: unknown) => {
    if (!claims(data as never)) return handler(session, data);
    const now = cut;
    cut = null;
    if (now) session.close();
    if (now === 'request') return undefined;
    try {
      const answer = handler(session, data);
      heard.granted++;
      return answer;
    } catch (error) {
      if (!(error instanceof Refusal)) heard.granted = Number.NaN;
      throw error;
    }
  }) as Handler<never>;
  return heard;
}

function isWithinReach(path: string): boolean {
  try {
    tapPoint(path);
    return true;
  } catch {
    return false;
  }
}

/** One test for each request, by its id. */
export function testLostAnswers(
  cases: Readonly<Record<string, Tapped>>,
  prepare: (game: TestGame, player: Player) => unknown = () => {},
  server?: GameOptions['server'],
): void {
  let game: TestGame;
  let player: Player;
  const enter = async () => {
    player = game.player;
    // Less would grow in the middle of a case.
    player.set({ dxc_tili: Number(player.detail['max_dxc_tili']) });
    await prepare(game, player);
  };
  const play = (send: typeof loseAnswers) => async (name: string, how: Tapped) => {
    await send(game, player, Number.parseInt(name, 10), how);
    const errors = game.errors.splice(0);
    expect(how.chat ? errors.filter((error) => !CHAT_LOST.test(error)) : errors).toEqual([]);
  };
  beforeAll(async () => {
    game = await startGame({ content: true, server });
    await enter();
  }, 300_000);
  afterAll(() => game.stop());

  test.each(Object.entries(cases))('%s', play(loseAnswers));

  const onlyOnce = Object.entries(cases).filter(([, { once }]) => once);
  describe.runIf(onlyOnce.length)('two taps of a player who has never sent it', () => {
    beforeAll(async () => {
      player.session!.close();
      await game.advance(NEW_SOCKET);
      await reconnect(game, 'mira');
      await enter();
    }, 300_000);

    test.each(onlyOnce)('%s', play(tapTwice));
  });
}

/** A player who sends the request of a case. */
function sender(game: TestGame, player: Player, cmd: number, how: Tapped) {
  const { state, at, close = () => {}, taps, claims = () => true, chat, show = 600 } = how;
  const hideTips = () => {
    loader().hideItemTips?.();
    loader().hideGetItemPanel?.();
  };
  const leave = () => {
    hideTips();
    close();
    loader().closeAllWindow();
  };
  const open = async () => {
    leave();
    await game.advance(300);
    if (typeof at === 'function') await game.play(at);
    else await game.open(...at);
    loader().hideExplaint1?.();
    await game.advance(600);
  };
  const line = () => (chat ? player.chat : player.session);
  const arrange = async () => {
    await state?.(player);
    await game.advance(300);
  };
  /** Sends the request, and answers how often it was granted. */
  const send = async (lost: Lost): Promise<number> => {
    if (lost) await arrange();
    hideTips();
    // Open the window again if the last request has closed it.
    if (!taps.some(isWithinReach)) await open();
    const heard = listen(chat ? chatHandlers : gameHandlers, cmd, lost, claims);
    try {
      const last = taps.at(-1)!;
      for (const [i, path] of taps.slice(0, -1).entries()) {
        await game.until(() => taps.slice(i).some(isWithinReach), path, 8000).catch(() => {});
        // Skip what a dialog that is still open covers. Tap twice where something has just changed and takes no taps
        // yet.
        for (let tries = 0; tries < 2 && isWithinReach(path) && !(tries && isWithinReach(taps[i + 1]!)); tries++) {
          await game.tap(path);
          // A window may ask twice before it shows.
          await game.advance(4 * latency.ms + 600);
        }
      }
      // Some windows come in by and by; the tap itself tells what is in its way.
      await game.until(() => isWithinReach(last), last, 8000).catch(() => {});
      await game.tap(last);
      if (lost) {
        await game.until(() => !line(), `${cmd} is sent; on the screen: ${game.texts().slice(0, 12).join(' | ')}`);
        // The client takes up the chat connection by itself.
        if (chat) await game.until(line, 'the chat is back');
        else await reconnect(game, 'test', () => game.advance(NEW_SOCKET));
      } else {
        // The answers that the window needs may still be on their way.
        for (let tries = 0; tries < 6 && !heard.granted && isWithinReach(last); tries++) await game.tap(last);
        // They come between the two taps.
        await game.advance(latency.ms / 2);
        if (isWithinReach(last)) await game.tap(last);
      }
      await game.advance(2 * latency.ms + show);
      return heard.granted;
    } finally {
      heard.stop();
    }
  };

  /** Sends it twice, before the first is answered. The line is slow from the window's first question on. */
  const sendTwice = async () => {
    const usual = latency.ms;
    await arrange();
    latency.ms = 1500;
    try {
      await open();
      expect(await send(null), 'granted to two taps').toBeLessThanOrEqual(1);
    } finally {
      latency.ms = usual;
    }
  };

  return { arrange, hideTips, leave, open, send, sendTwice };
}

async function tapTwice(game: TestGame, player: Player, cmd: number, how: Tapped): Promise<void> {
  const { arrange, leave, open, sendTwice } = sender(game, player, cmd, how);
  await arrange();
  await open();
  await sendTwice();
  expect(shown(), 'goods after two taps').toEqual(owned(player));
  leave();
}

async function loseAnswers(game: TestGame, player: Player, cmd: number, how: Tapped): Promise<void> {
  const { state, back = [], chatter, once, enters, repeats, fleeting, reorders } = how;
  const { arrange, hideTips, leave, open, send, sendTwice } = sender(game, player, cmd, how);
  const look = () => {
    const texts = game
      .texts()
      .filter((text) => !chatter?.test(text))
      .map((text) => text.replace(TIMES, ''));
    return reorders ? texts.sort() : texts;
  };
  /** Out of the fight into which the request has led. */
  const comeHome = async () => {
    await game.play(hudShows);
    expect(shown(), 'goods in the fight').toEqual(owned(player));
    await game.play(goHome);
  };
  await arrange();
  await open();
  const before = owned(player);
  expect(await send('request'), 'granted, though the request was lost').toBe(repeats ? 1 : 0);
  if (!state) expect(owned(player)).toEqual(before);
  expect(shown()).toEqual(owned(player));

  expect(await send('answer'), 'granted, after the request was lost once').toBe(1);
  if (enters) {
    await comeHome();
    await arrange();
    await open();
    await sendTwice();
    await comeHome();
    return leave();
  }
  expect(shown(), 'goods after the answer was lost').toEqual(owned(player));
  hideTips();
  const seen = look();
  await open();
  for (const path of back) {
    await game.tap(path);
    await game.advance(600);
  }
  hideTips();
  if (!fleeting) expect(seen, 'the window after the answer was lost').toEqual(look());

  if (once) return leave();
  await sendTwice();
  expect(shown(), 'goods after two taps').toEqual(owned(player));
  leave();
}
