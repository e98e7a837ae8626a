import { clock } from '@/engine/clock';
import { type Callback, Ev, listen, unlisten } from '@/engine/events';
import { idOf } from '@/engine/ids';
import { Socket } from '@/engine/Socket';
import { GameEvent } from '../events/GameEvent';
import { GameEventDispatcher } from '../events/GameEventDispatcher';
import { GetTextUtil } from '../text/GetTextUtil';
import { loginTip } from './loginTip';
import { NetInfo } from './NetInfo';

const MOST_TRIES = 15;
const RETRY_AFTER = 2000;

interface Link {
  socket: Socket;
  owner: object;
  /** Called on the owner before a replacement is made. */
  dispose: Callback;
  /** Called on the owner with the replacement. */
  connect: (socket: Socket) => void;
  /** Reconnects in a row up to this socket. */
  tries: number;
  /**
   * The loss was reported as final; until the connection is back, failed logins by hand aren't reported as further
   * losses.
   */
  gaveUp: boolean;
  /** The server has ended it: only a new login connects again. */
  isDismissed: boolean;
  onConnect: () => void;
  onClose: () => void;
  onError: () => void;
}

const links = new Map<number, Link>();
/** The timer of the reconnect that waits; 0 for none. */
let waiting = 0;

function log(...parts: unknown[]): void {
  console.log('= > [SocketManager]', ...parts);
}

/** Makes the sockets of the game connection and replaces a lost one, 15 times at most, 2 s after each failure. */
export const SocketManager = {
  createSocket(owner: object, dispose: Callback, connect: (socket: Socket) => void): Socket {
    const socket = new Socket();
    const id = idOf(socket);
    const link: Link = {
      socket,
      owner,
      dispose,
      connect,
      tries: 0,
      gaveUp: false,
      isDismissed: false,
      onConnect: () => {
        link.gaveUp = link.isDismissed = false;
        // Cancels a waiting reconnect: it would cut off a connection that a login by hand has opened.
        clock.clear(waiting);
        waiting = 0;
      },
      onClose: () => SocketManager.reConnectSocket(id),
      // A close follows every error. When the last try has failed, the close alone says so: the player is notified once.
      onError: () => link.tries < MOST_TRIES && SocketManager.reConnectSocket(id),
    };
    listen(socket, Ev.CONNECT, link.onConnect);
    listen(socket, Ev.CLOSE, link.onClose);
    listen(socket, Ev.IO_ERROR, link.onError);
    links.set(id, link);
    return socket;
  },

  /** Returns whether it scheduled a replacement or gave up for good. */
  reConnectSocket(id: number): boolean {
    const link = links.get(id);
    if (!link) {
      log('reConnectSocket  重连 , 但是没有这个 ID ', id, clock.now);
      return false;
    }
    if (link.isDismissed) return false;
    if (waiting) {
      loginTip(GetTextUtil.gettext('正在等待重连中'));
      NetInfo.updateNetInfo();
      log('正在等待重连中', id);
      return false;
    }
    if (link.tries >= MOST_TRIES) {
      if (!link.gaveUp) GameEventDispatcher.notify(GameEvent.SOCKET_CONNECT_OUTTIME);
      link.gaveUp = true;
      log('重连次数大于15:', link.tries);
      loginTip(GetTextUtil.gettext('重连失败,请手动尝试再次登陆'));
      return true;
    }
    log('重连次数', link.tries);
    if (link.tries === 0) GameEventDispatcher.notify(GameEvent.SOCKET_CLOSE, GameEvent.TYPE_0_RELINK);
    waiting = clock.once(RETRY_AFTER, replace, null, id);
    return true;
  },

  leaveClosed(id: number): void {
    const link = links.get(id);
    if (link) link.isDismissed = true;
  },

  resetConnectCout(id: number): void {
    const link = links.get(id);
    if (link) link.tries = 0;
  },

  delSocket(id: number): void {
    const link = links.get(id);
    if (!link) return;
    unlisten(link.socket, Ev.CONNECT, link.onConnect);
    unlisten(link.socket, Ev.CLOSE, link.onClose);
    unlisten(link.socket, Ev.IO_ERROR, link.onError);
    if (link.socket.connected) link.socket.close();
    links.delete(id);
  },
};

function replace(id: number): void {
  waiting = 0;
  log('启动新重连');
  const old = links.get(id);
  if (!old) return;
  old.dispose.call(old.owner);
  SocketManager.delSocket(id);
  const socket = SocketManager.createSocket(old.owner, old.dispose, old.connect);
  links.get(idOf(socket))!.tries = old.tries + 1;
  old.connect.call(old.owner, socket);
  log('新的连接', idOf(socket));
}
