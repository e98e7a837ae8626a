import { scryptSync } from 'node:crypto';
import type { Container } from 'pixi.js';
import { derivation } from '#server/accounts';
import { contentFile } from '#server/content';
import { GameServer } from '#server/GameServer';
import { type Listening, listen, toRequest } from '#server/listen';
import { loadHandlers } from '#server/load';
import type { Player } from '#server/Player';
import type { SeasonName } from '#server/seasons';
import { settings } from '@/core/settings';
import { clock, ManualClock, setClock } from '@/engine/clock';
import { Http, type HttpAnswer } from '@/engine/Http';
import { res } from '@/engine/res';
import { Socket } from '@/engine/Socket';
import { Animator } from '@/engine/skeleton/Animator';
import { Player as AnimationPlayer } from '@/engine/skeleton/Player';
import { stage } from '@/engine/stage';
import { UIInput } from '@/engine/ui/UIInput';
import type { UIObject } from '@/engine/ui/UIObject';
import './chance';
import { ask, askRecord, beginGame, enterDirectly, loadDirectly } from './direct';
import { drive, driver } from './driver';
import { type Language, settingOf } from './languages';
import { latency, onTheWay } from './latency';
import { MemorySocket } from './MemorySocket';
import { loader, open } from './scenes';
import { find, isTooNew, sees, tapPoint, texts } from './screen';
import { putInState } from './states';
import { wording } from './wording';

// Skip the poses of skeletons: nobody sees them, and they took a tenth of a test. Time, fades and events go on.
Animator.prototype.advanceTime = AnimationPlayer.prototype.advanceTime;

// Derive keys on this thread, so that a login always takes the same time.
derivation.run = async (...key) => scryptSync(...key);

const LOCAL = '127.0.0.1';
const FRAME = 33;
/** `LATENCY=300 npx vitest run test/journeys` lets every answer take 300 ms. */
const LATENCY = Number(process.env.LATENCY ?? 0);
/** `WORDING=texts npx vitest run test/journeys` plays against a server that sends numbers as text; also `objects`, or both. */
const WORDING = (process.env.WORDING ?? '').split(',');
/** Milliseconds that a test waits in vain, by the machine's own clock. */
const PATIENCE = 5000;

export interface GameOptions {
  /** Over real sockets to a server on this machine; in memory without it. */
  socket?: boolean;
  /** The account whose first role enters the game; `false` stays before the login. */
  account?: string | false;
  /** The whole game as a player enters it: resources, design tables, the first scene and the start-up requests. */
  content?: boolean;
  /** The first start of a test file decides. */
  language?: Language;
  /** The server of the list on which it plays: each has events of its own. The suggested one unless told otherwise. */
  server?: SeasonName;
  /** A server that outlives the client; see `reload.ts`. Files with `lost` in their address don't arrive. */
  remote?: { server: GameServer; advance(ms: number): void; lost?: string };
}

/**
 * The client on the manual clock against the sample server, without a renderer:
 *
 *     const game = await startGame({ content: true });
 *     await game.open('mail');
 *     await game.tap('NewMailWindow/btn_getAll');
 *     expect(game.sees('领取')).toBe(true);
 *     await game.stop();
 *
 * A path begins with a window (its name, class or component) or any child's name; the rest are child names, `#n` the
 * n-th row or child, and a part in double quotes is the object that shows this text. One test file has one client: a
 * second start goes on with it, against a new server.
 */
export class TestGame {
  /** What was written to the console as an error since the start; `stop` fails when something is left in it. */
  readonly errors: string[] = [];
  private readonly consoleError = console.error;

  constructor(
    readonly clock: ManualClock,
    readonly server: GameServer,
    private readonly network: Listening | null,
  ) {
    console.error = (...parts: unknown[]) => {
      this.errors.push(
        parts.map((part) => (part instanceof Error ? (part.stack ?? part.message) : String(part))).join(' '),
      );
    };
  }

  /** Who plays, as the server knows him. */
  get player(): Player {
    const roles = [...this.server.accounts.values()].flatMap((account) => account.roles);
    const player = roles.find(({ session }) => session);
    if (!player) throw new Error('Nobody is in the game');
    return player;
  }

  /** Runs the clock, frames and all, and lets what was asked for outside of it arrive in between. */
  async advance(ms: number): Promise<void> {
    for (let rest = ms; rest > 0; rest -= FRAME) {
      this.clock.advance(Math.min(rest, FRAME));
      await new Promise((resolve) => (this.network ? setTimeout(resolve, 2) : setImmediate(resolve)));
      // Wait for what takes real time, so that a busy machine sees the same game.
      await picturesDecoded();
      await contentMade();
    }
  }

  /** Runs the clock until the condition holds; throws with `what` after that long. */
  async until(condition: () => unknown, what: string, ms = 10_000): Promise<void> {
    const end = ownTime() + PATIENCE;
    for (let waited = 0; !condition(); waited += FRAME) {
      if (waited > ms) {
        if (ownTime() > end) throw this.inVain(what);
        // Wait in real time, too: on a busy machine, files and scripts need more than has passed in the game.
        await new Promise((resolve) => setTimeout(resolve, 10));
      }
      await this.advance(FRAME);
    }
  }

  /** Opens a module window, with its example unless parameters are given; throws when nothing opens. */
  open(key: string, params?: unknown): Promise<void> {
    return this.play(() => open(key, params));
  }

  /** Runs the clock through steps that are written with the words of `scenes.ts`, such as a scene of `test/shots`. */
  play<T>(steps: () => T): Promise<Awaited<T>> {
    return drive(steps);
  }

  /** Back to the city, as between two tests; throws when an error was logged since the last time. */
  async closeWindows(): Promise<void> {
    loader().hideItemTips?.();
    loader().hideGetItemPanel();
    loader().closeAllWindow();
    await this.advance(300);
    const errors = this.errors.splice(0);
    if (errors.length) throw new Error(errors.join('\n'));
  }

  find<T extends Container = UIObject>(path: string): T | null {
    return find(path) as T | null;
  }

  /** Touches the middle of the object as a finger would; throws when it isn't there, is hidden or is covered. */
  async tap(path: string): Promise<void> {
    await this.until(() => !isTooNew(tapPoint(path)), 'the finger has seen what it touches');
    const { x, y } = tapPoint(path);
    stage.touch('begin', 1, x, y);
    await this.advance(2 * FRAME);
    stage.touch('end', 1, x, y);
    await this.advance(FRAME);
  }

  async type(path: string, text: string): Promise<void> {
    await this.tap(path);
    const input = this.find(path);
    if (!(input instanceof UIInput && input.isFocused)) throw new Error(`"${path}" takes no text`);
    input.enter(text);
  }

  /** All texts in view, front ones first. */
  texts(): string[] {
    return texts();
  }

  sees(text: string): boolean {
    return sees(text);
  }

  /** Sends a request and waits for the message of the same id. */
  ask<T = Record<string, unknown>>(cmd: number, data: object = {}): Promise<T> {
    return this.settle(ask<T>(cmd, data), `the server answers ${cmd}`);
  }

  /** Runs the clock until the promise has its value. Files and pictures take real time: up to 20 s of it. */
  async settle<T>(promise: Promise<T>, what: string): Promise<T> {
    let ended = false;
    const end = () => {
      ended = true;
    };
    promise.then(end, end);
    for (const last = ownTime() + 20_000; !ended; await new Promise((resolve) => setTimeout(resolve, 1))) {
      if (ownTime() > last) throw this.inVain(what);
      await this.advance(FRAME);
    }
    return promise;
  }

  private inVain(what: string): Error {
    return new Error(`Waited in vain until ${what}\n${this.errors.join('\n')}`);
  }

  async stop(): Promise<void> {
    this.server.stop();
    await this.network?.close();
    this.leave();
  }

  /** Ends the watch for errors while the server runs on; throws when there were any. */
  leave(): void {
    console.error = this.consoleError;
    if (this.errors.length) throw new Error(`Errors during the test:\n${this.errors.join('\n')}`);
  }
}

const answer = (status: number, bytes: Uint8Array): HttpAnswer => ({
  ok: status === 200,
  status,
  // Decoded only when it is read: most files are pictures, and decoding those would take a third of a client's start.
  get text() {
    return new TextDecoder().decode(bytes);
  },
  bytes,
});

type Transport = NonNullable<typeof Http.transport>;

/** Content that no one has needed before. */
const making = new Set<Promise<unknown>>();
let makingTime = 0;
/** The machine's time in milliseconds without that in which content was made. */
const ownTime = () => performance.now() - makingTime;

async function contentMade(): Promise<void> {
  const start = performance.now();
  while (making.size) await Promise.all(making);
  makingTime += performance.now() - start;
}

/** Whatever host an address names, the sample server answers. */
const overNetwork =
  (port: number): Transport =>
  async (url, { method = 'GET', body, headers }, signal) => {
    const { pathname, search } = new URL(url);
    const options = { method, body: body as string, headers, signal };
    const reply = await fetch(`http://${LOCAL}:${port}${pathname}${search}`, options);
    return answer(reply.status, new Uint8Array(await reply.arrayBuffer()));
  };

const inMemory =
  (server: GameServer, remote: GameOptions['remote']): Transport =>
  async (url, { method = 'GET', body = '' }) => {
    const request = toRequest(method, url, typeof body === 'string' ? body : new TextDecoder().decode(body));
    if (latency.ms) await onTheWay();
    if (remote?.lost && request.path.includes(remote.lost)) return answer(404, new Uint8Array());
    let file = contentFile(request.path);
    if (file instanceof Promise) {
      const made = file;
      making.add(made);
      file = await made.finally(() => making.delete(made));
    }
    const reply = file === null ? await server.http(request) : { status: 200, body: file };
    return answer(reply.status, typeof reply.body === 'string' ? new TextEncoder().encode(reply.body) : reply.body);
  };

export async function startGame(options: GameOptions = {}): Promise<TestGame> {
  const { socket, content, language, remote, account = 'test' } = options;
  if (!remote) await loadHandlers();
  const manual = clock instanceof ManualClock ? clock : setClock(new ManualClock());
  const server = remote?.server ?? new GameServer(options.server);
  if (remote) manual.onFrame(remote.advance, remote);
  server.language = settingOf(language ?? 'cn');
  if (language && !content) settings.language = server.language;
  const network = socket ? await listen(server, { game: 0, chat: 0 }, LOCAL) : null;
  const { WebSocket } = await import('ws');
  Socket.factory = (url) => (network ? new WebSocket(url) : new MemorySocket(url, server)) as never;
  const transport = network ? overNetwork(network.game) : inMemory(server, remote);
  Http.transport = transport;
  res.fetch = async (address, _signal, progress) => {
    const { ok, status, bytes } = await transport(
      new URL(address, 'http://localhost/').href,
      {},
      new AbortController().signal,
    );
    if (!ok) throw new Error(`status ${status}`);
    progress?.();
    return bytes;
  };
  await stage.init({ headless: true });
  const game = new TestGame(manual, server, network);
  server.log = (text, error) => {
    if (error) game.errors.push(`${text}: ${error instanceof Error ? error.stack : error}`);
  };
  driver.frame = () => game.advance(FRAME);
  driver.given = (state, args) => putInState(server, account || '', state, args);
  // The clock stands still meanwhile, so that the game begins at the same time on every machine.
  if (content) await loadDirectly(language);
  latency.ms = LATENCY;
  wording.texts = WORDING.includes('texts');
  wording.objects = WORDING.includes('objects');
  if (account === false) return game;
  await game.settle(enterDirectly(account), `${account} is in the game`);
  await (content ? drive(beginGame) : game.settle(askRecord(), "the player's record has come"));
  return game;
}
