import { cutAnswers, frameRequest, parseFrame } from '@/core/net/codec';
import type { AnswerOf, Command, RequestOf } from '@/core/net/messages';
import { createAccount, roleOn } from './accounts';
import { Misfit } from './door';
import { GameServer } from './GameServer';
import { loadHandlers } from './load';
import type { Detail, Player } from './Player';
import type { Session } from './Session';
import type { SeasonName } from './seasons';

/** What differs from the mid-game account. */
export interface PlayerState {
  detail?: Partial<Detail>;
  /** Exact amounts by goods id, currencies included: `{ 210001: 0 }` empties the purse. */
  goods?: Readonly<Record<number, number>>;
}

/** Brings a player into a state; a connected client hears of every change. */
export function arrange(player: Player, { detail, goods = {} }: PlayerState): void {
  if (detail) player.set(detail);
  for (const [key, wanted] of Object.entries(goods)) {
    const entry = Number(key);
    const lacking = wanted - player.count(entry);
    if (lacking > 0) player.gain([[entry, lacking]]);
    if (lacking < 0) player.spend([[entry, -lacking]]);
  }
}

/** A player in the game on a server of its own, for tests of handlers without the client. */
export class TestPlayer {
  readonly server: GameServer;
  readonly player: Player;
  session: Session;
  /** Everything that the server has sent, oldest first. */
  readonly messages: { cmd: number; data: unknown }[] = [];

  constructor(
    private readonly account: string,
    season?: SeasonName,
  ) {
    this.server = new GameServer(season);
    this.player = roleOn(this.server, createAccount(this.server, account, ''));
    this.server.log = (text, error) => {
      // Tests send malformed requests on purpose.
      if (error instanceof Misfit) return;
      throw new Error(text, { cause: error });
    };
    this.session = this.connect();
    this.session.enter(this.player);
  }

  /** Sends a request; returns the answer under the same id, or undefined when none came at once. */
  ask<C extends Command>(cmd: C, data: RequestOf<C>): AnswerOf<C> | undefined {
    const before = this.messages.length;
    this.session.receive(frameRequest(cmd, data));
    return this.messages.slice(before).findLast((message) => message.cmd === cmd)?.data as AnswerOf<C> | undefined;
  }

  /** Cuts the connection and logs in anew: as a client that has kept its state, or as a reloaded page. */
  comeBack(how: 'reconnect' | 'reload'): void {
    this.session.close();
    this.session = this.connect();
    this.session.account = this.server.accounts.get(this.account)!;
    this.ask(1301, { first: Number(how === 'reload') });
    this.ask(1304, { uid: this.player.id });
    this.ask(1400, {});
  }

  /** The latest message of that id. */
  last<C extends Command>(cmd: C): AnswerOf<C> | undefined {
    return this.messages.findLast((message) => message.cmd === cmd)?.data as AnswerOf<C> | undefined;
  }

  private connect(): Session {
    return this.server.connect('game', (text) => cutAnswers(text, this.keep), this.ignore);
  }

  private readonly keep = (payload: string): void => {
    const { cmdid, data } = parseFrame(payload)!;
    this.messages.push({ cmd: cmdid, data });
  };

  private readonly ignore = (): void => {};
}

/** On the suggested server unless another is named. */
export async function testPlayer(state: PlayerState = {}, account = 'test', season?: SeasonName): Promise<TestPlayer> {
  await loadHandlers();
  const made = new TestPlayer(account, season);
  arrange(made.player, state);
  made.messages.length = 0;
  return made;
}
