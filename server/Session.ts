import { randomBytes } from 'node:crypto';
import { GameEvent } from '@/core/events/GameEvent';
import { frameAnswer, parseFrame } from '@/core/net/codec';
import { DISMISSAL } from '@/core/net/dismissal';
import type { AnswerOf, Command } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { chatEnterHandlers, chatHandlers, enterHandlers, gameHandlers, type Handler, loginHandlers } from './api';
import { admit, Misfit } from './door';
import type { Account, GameServer } from './GameServer';
import { Refusal } from './kit';
import { translated } from './language';
import type { Player } from './Player';
import { RequestStream } from './RequestStream';

export type LinkKind = 'game' | 'chat';

/** Longer than any request, in the game and before; a client that announces more is cut off. */
const [LONGEST, LONGEST_LOGIN] = [1 << 20, 1 << 13];
/** What the chat port takes before a role has joined: login, enter and heartbeat. */
const CHAT_LOGIN = [1300, 1304, 1310];
/** Chat lines send a heartbeat every 15 seconds. */
const SILENCE = 40_000;
/** Game lines send one after 8 seconds at the latest. */
const ABSENCE = 12_000;
const SYSTEM_MESSAGE = 1930;
const TOAST = 10;

/** One connection of a client, from connecting to closing. */
export class Session {
  /** Set once the login was accepted. */
  account: Account | null = null;
  /** The client was in the game before this connection, and has kept its state. */
  isReconnect = false;
  /** The client has sent a heartbeat, and goes on to do so while somebody looks at it. */
  hasBeaten = false;
  private entered: Player | null = null;
  private readonly requests = new RequestStream((payload) => this.request(payload));
  private timers = new Set<number>();
  private isOpen = true;
  private heardAt = clock.now;

  constructor(
    /** The server that has taken the connection; the player may be on another. */
    readonly door: GameServer,
    readonly kind: LinkKind,
    private readonly send: (text: string) => void,
    private readonly cut: Callback,
    /** The client's network address. */
    readonly peer: string,
    /** The path that the client has connected to. */
    readonly path: string,
  ) {}

  get server(): GameServer {
    return this.entered?.server ?? this.door;
  }

  get open(): boolean {
    return this.isOpen;
  }

  /** The player who entered over this connection; throws before that. */
  get player(): Player {
    if (!this.entered) throw new Error('No role has entered over this link');
    return this.entered;
  }

  get inGame(): boolean {
    return this.entered !== null;
  }

  /** The line stands, but the page is hidden or the phone asleep. */
  get isDeserted(): boolean {
    return this.hasBeaten && clock.now - this.heardAt > ABSENCE;
  }

  /** A chat line is of use only while its player is in the game. */
  private get serves(): boolean {
    return this.kind === 'game' ? this.inGame : !!this.entered?.session;
  }

  push<C extends Command>(cmd: C, data: AnswerOf<C>): void {
    if (this.isOpen) this.send(frameAnswer(cmd, translated(data, this.door.language)));
  }

  /** Text from the client, whole frames or parts of them. */
  receive(text: string): void {
    // A payment begins: the client says so outside of any frame and falls silent for a while.
    if (text === 'open_pay_mrqe' || !this.isOpen) return;
    this.heardAt = clock.now;
    try {
      this.requests.push(text, this.entered ? LONGEST : LONGEST_LOGIN);
    } catch (error) {
      this.door.log('A link was cut', error);
      this.close();
    }
  }

  /**
   * Whether this chat line is the player's own: only who is in the game was told the path that it has come by. The line that
   * speaks already stays, unless it has fallen silent.
   */
  mayJoin({ session, chat, chatKey }: Player): boolean {
    if (!session?.open || this.path.split('/')[1] !== chatKey) return false;
    return !chat || chat === this || clock.now - chat.heardAt > SILENCE;
  }

  /** The player speaks over this connection too; what the game pushes goes over the game connection. */
  join(player: Player): void {
    if (player.chat === this) return;
    player.chat?.close();
    this.entered = player;
    player.chat = this;
    for (const enter of chatEnterHandlers) enter(this);
  }

  /** Takes the place of an earlier connection of the same role. */
  enter(player: Player): void {
    const earlier = player.session === this ? null : player.session;
    earlier?.dismiss(GameEvent.TYPE_1_LOGIN_OTHER);
    // Whoever was here before loses the way to the chat, too; a client that comes back keeps it.
    if (earlier || !this.isReconnect || !player.chatKey) {
      player.chat?.expire();
      player.chatKey = randomBytes(16).toString('hex');
    }
    this.entered = player;
    player.session = this;
    player.entered = true;
  }

  /** A chat line serves nobody any more. Its client leaves when it hears that somebody else plays; one that doesn't is cut. */
  private expire(): void {
    this.entered!.chat = null;
    this.entered = this.account = null;
    this.after(SILENCE, () => this.close());
  }

  /** One-shots and intervals on the server's clock that end with the connection. */
  after(ms: number, callback: Callback): number {
    const id = clock.once(ms, () => {
      this.timers.delete(id);
      callback();
    });
    this.timers.add(id);
    return id;
  }

  every(ms: number, callback: Callback): number {
    const id = clock.every(ms, callback);
    this.timers.add(id);
    return id;
  }

  cancel(timer: number): void {
    clock.clear(timer);
    this.timers.delete(timer);
  }

  /** Ends the connection for good: the client tells its player why, and doesn't come back by itself. */
  dismiss(reason: number): void {
    this.push(DISMISSAL, { reason });
    this.close();
  }

  close(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    for (const timer of this.timers) clock.clear(timer);
    this.timers.clear();
    this.door.links.delete(this);
    if (this.entered?.session === this) this.entered.session = null;
    if (this.entered?.chat === this) this.entered.chat = null;
    this.cut();
  }

  private request(payload: string): void {
    // The ones before it may have closed the line.
    if (!this.isOpen) return;
    const frame = parseFrame(payload);
    if (!frame) {
      this.door.log('A frame without a request');
      return;
    }
    const cmd = frame.cmdid;
    const handlers: Record<number, Handler<never>> = this.kind === 'chat' ? chatHandlers : gameHandlers;
    const handler = this.kind === 'game' && cmd in loginHandlers ? loginHandlers[cmd] : handlers[cmd];
    if (!handler) {
      if (!this.door.unanswered.has(cmd)) this.door.log(`Nothing answers the request ${cmd}`);
      this.door.unanswered.add(cmd);
    } else if (!this.serves && !(this.kind === 'game' ? cmd in loginHandlers : CHAT_LOGIN.includes(cmd))) {
      this.door.log(`The request ${cmd} came before a role had entered`);
    } else {
      void this.answer(cmd, handler, frame.data);
    }
  }

  toast(msg: string): void {
    this.push(SYSTEM_MESSAGE, { type: TOAST, msg });
  }

  private refuse(cmd: number, { message, answer }: Refusal): void {
    if (message) this.toast(message);
    if (answer !== undefined) this.push(cmd as Command, answer);
  }

  /** Logs a malformed request only the first time: a client that sends many must not fill the log. */
  private misfit(cmd: number, error: Misfit): void {
    if (!this.door.malformed.has(cmd)) this.door.log(`The request ${cmd} was refused`, error);
    this.door.malformed.add(cmd);
    this.toast('请求无效');
  }

  private async answer(cmd: number, handler: Handler<never>, data: unknown): Promise<void> {
    const wasIn = this.inGame;
    try {
      const result = handler(this, admit(cmd, data) as never);
      // Push an immediate answer in this turn: after an `await` it would follow the answers to later requests.
      const reply = result instanceof Promise ? await result : result;
      if (reply !== undefined) this.push(cmd as Command, reply);
      if (!wasIn && this.inGame && this.kind === 'game') for (const enter of enterHandlers) enter(this);
    } catch (error) {
      if (error instanceof Misfit) this.misfit(cmd, error);
      else if (error instanceof Refusal) this.refuse(cmd, error);
      else this.door.log(`The request ${cmd} failed`, error);
    }
  }
}
