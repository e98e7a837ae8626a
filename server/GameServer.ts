import { GameEvent } from '@/core/events/GameEvent';
import type { AnswerOf, Command } from '@/core/net/messages';
import type { Language } from '@/core/settings';
import type { Callback } from '@/engine/events';
import { httpHandlers } from './api';
import { translated } from './language';
import { RIVAL_NAMES } from './modes/ranks/names';
import { Player, type RoleStart } from './Player';
import { type LinkKind, Session } from './Session';
import { SEASONS, type SeasonName, SUGGESTED } from './seasons';

export interface HttpRequest {
  method: string;
  /** Without the leading slash and the query. */
  path: string;
  /** Query and form fields together, decoded. */
  fields: Readonly<Record<string, string>>;
  body: string;
  /** The client's network address. */
  peer: string;
}

/** A text, bytes, an object for JSON, or a status with any of them. */
export type HttpReply = string | object | { status: number; body: string | object };

export interface Account {
  name: string;
  readonly salt: Buffer;
  /** What proves the account: a salted hash of the key that it was made with; empty when it has none. */
  readonly proof: Promise<Buffer>;
  /** The network addresses that it has logged in from. */
  readonly peers: Set<string>;
  /** One on each server that it has entered. */
  roles: Player[];
  /** The one that was in the game last. */
  lastRole?: Player;
}

/** Where the client finds the connections; the socket layer fills it in. */
export interface Addresses {
  host: string;
  gamePort: number;
  chatPort: number;
}

const LONGEST_NAME = 12;
const NAME = new RegExp(`^\\S{1,${LONGEST_NAME}}$`, 'u');
const NAMELESS = '冒险者';
/** Characters that end a line, or turn the text around the name. */
const UNRULY = /[\s\p{Cc}\p{Cs}\p{Bidi_Control}]/gu;
/** Players tell each other apart by what they see of their names. */
const visible = (name: string): string => name.replace(/\p{Default_Ignorable_Code_Point}/gu, '').normalize();

/**
 * A sample server without its sockets: players and connections. Runs in a process of its own or inside a test. The
 * other servers of the list are made when somebody enters them; they share accounts and connections with the first.
 */
export class GameServer {
  readonly players = new Map<number, Player>();
  readonly accounts: Map<string, Account>;
  readonly addresses: Addresses;
  readonly links = new Set<Session>();
  /** Requests that came without a handler for them, by command id. */
  readonly unanswered = new Set<number>();
  /** Those that came in another shape than declared. */
  readonly malformed = new Set<number>();
  /** Takes what goes wrong; the console without it. */
  log: (text: string, error?: unknown) => void = (text, error) => console.warn(text, error ?? '');
  /** Handlers write Chinese; what leaves the server is translated by the catalogues of `content/texts`, except `typed` texts. */
  language: Language = 'zh-CN';
  isDown = false;
  private readonly ids: { last: number };
  private readonly servers: Map<SeasonName, GameServer>;

  constructor(
    readonly season: SeasonName = SUGGESTED,
    first?: GameServer,
  ) {
    this.accounts = first?.accounts ?? new Map();
    this.addresses = first?.addresses ?? { host: '127.0.0.1', gamePort: 8282, chatPort: 8283 };
    this.ids = first?.ids ?? { last: 100_000 };
    this.servers = (first?.servers ?? new Map<SeasonName, GameServer>()).set(season, this);
  }

  /** The server with that number in the list; undefined for any other number. */
  at(id: number): GameServer | undefined {
    const name = (Object.keys(SEASONS) as SeasonName[]).find((one) => SEASONS[one].id === id);
    return name && (this.servers.get(name) ?? new GameServer(name, this));
  }

  /** A number that nothing on these servers had before. */
  nextId(): number {
    return ++this.ids.last;
  }

  addRole(account: Account, start: RoleStart): Player {
    const player = new Player(this, this.nextId(), start);
    account.roles.push(player);
    this.players.set(player.id, player);
    return player;
  }

  /** The player whom others find by that number: he has a name. */
  find(id: number): Player | undefined {
    const player = this.players.get(id);
    return player?.detail.name ? player : undefined;
  }

  /** Whether a player may take that name: it is one, and nobody else has it. */
  isFreeName(name: unknown, player?: Player): name is string {
    if (typeof name !== 'string' || !NAME.test(name) || name.search(UNRULY) >= 0) return false;
    const seen = visible(name);
    if (!seen || RIVAL_NAMES.some((rival) => rival === seen || translated(rival, this.language) === seen)) return false;
    return ![...this.players.values()].some((other) => other !== player && visible(other.name) === seen);
  }

  /** What a role is called that begins with a name: the wanted one, cut to a name's length, with a number if it is taken. */
  nameLike(wanted: string): string {
    const letters = [...(visible(wanted.replace(UNRULY, '')) || NAMELESS)];
    for (let n = 1; ; n++) {
      const number = n > 1 ? String(n) : '';
      const name = letters.slice(0, LONGEST_NAME - number.length).join('') + number;
      if (this.isFreeName(name)) return name;
    }
  }

  /**
   * Opens a connection; `send` takes the frames to the client, `close` cuts the line, `peer` is the client's address, and
   * `path` the one that it has asked for.
   */
  connect(kind: LinkKind, send: (text: string) => void, close: Callback, peer = '', path = ''): Session {
    const session = new Session(this, kind, send, close, peer, path);
    this.links.add(session);
    if (this.isDown) session.close();
    return session;
  }

  async http(request: HttpRequest): Promise<{ status: number; body: string | Uint8Array }> {
    // Lists may differ by platform ("serverList_ios.json"); where there is no own one, the common one serves.
    const handler = httpHandlers[request.path] ?? httpHandlers[request.path.replace(/^([^_]*)_\w+\.json$/, '$1.json')];
    if (!handler) return { status: 404, body: `Nothing answers ${request.path}` };
    try {
      const reply = (await handler(request, this)) as HttpReply;
      const full =
        typeof reply === 'object' && 'status' in reply && 'body' in reply ? reply : { status: 200, body: reply };
      const { status, body } = full as { status: number; body: string | object };
      return {
        status,
        body:
          typeof body === 'string' || body instanceof Uint8Array
            ? body
            : JSON.stringify(translated(body, this.language)),
      };
    } catch (error) {
      this.log(`${request.path} failed`, error);
      return { status: 500, body: '' };
    }
  }

  /** Sends to every player in the game. */
  broadcast<C extends Command>(cmd: C, data: AnswerOf<C>): void {
    for (const player of this.players.values()) player.push(cmd, data);
  }

  /** Says goodbye to all players, who then don't try to come back. */
  shutDown(): void {
    for (const link of [...this.links]) if (link.kind === 'game') link.dismiss(GameEvent.TYPE_2_SERVER_CLOSE);
    this.stop();
  }

  /** Cuts all connections and takes no new ones until `start`; accounts and players stay. */
  stop(): void {
    this.isDown = true;
    for (const link of [...this.links]) link.close();
  }

  start(): void {
    this.isDown = false;
  }
}
