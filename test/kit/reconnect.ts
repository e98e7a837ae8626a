import type { GameServer } from '#server/GameServer';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { CSSocket } from '@/core/net/CSSocket';
import { frameRequest } from '@/core/net/codec';
import { GameService } from '@/core/services/GameService';
import { settings } from '@/core/settings';
import { enterDirectly } from './direct';
import type { TestGame } from './index';

/**
 * Cuts the connection, runs `meanwhile`, and logs in again, which a client of `startGame` doesn't do by itself. With
 * another account the line has to be cut before.
 */
export async function reconnect(game: TestGame, account = 'test', meanwhile: () => unknown = () => {}): Promise<void> {
  game.server.accounts.get(account)?.roles[0]?.session?.close();
  await meanwhile();
  await game.advance(200);
  const socket = CSSocket.getInstance();
  // Runs before the next message is read, as the login does.
  const enter = () => {
    socket.remove(1304, enter);
    GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
    GameService.myDetail.reqMyDetail();
  };
  socket.regist(1304, enter);
  await game.settle(enterDirectly(account, 0), 'the player is back');
  await game.advance(300);
}

/** Enters the game with the account on another device, which throws out whoever plays it. */
export async function enterElsewhere(server: GameServer, account: string): Promise<void> {
  const ignore = () => {};
  const link = server.connect('game', ignore, ignore);
  const { id } = server.accounts.get(account)!.roles[0]!;
  for (const [cmd, data] of [
    [1300, { accout: account, loginKey: '', version_id: settings.appCrc }],
    [1301, { first: 1 }],
    [1304, { uid: id }],
  ] as const) {
    link.receive(frameRequest(cmd, data));
    while (!link.account) await new Promise((done) => setTimeout(done, 1));
  }
}
