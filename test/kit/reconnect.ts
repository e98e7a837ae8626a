import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { CSSocket } from '@/core/net/CSSocket';
import { GameService } from '@/core/services/GameService';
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
  // Before the next message, as the login does.
  const enter = () => {
    socket.remove(1304, enter);
    GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT);
    GameService.myDetail.reqMyDetail();
  };
  socket.regist(1304, enter);
  await game.settle(enterDirectly(account, 0), 'the player is back');
  await game.advance(300);
}
