import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { CSSocket } from '@/core/net/CSSocket';
import { settings } from '@/core/settings';
import { Ev } from '@/engine/events';
import { PULSE, type Pulse } from './pulse';

/** Writes down the numbers that the server sends to a client that logs in by itself. Runs in Node as in the browser. */
export function hearPulse(): Pulse {
  const pulse: Pulse = { heard: [], lost: 0, gone: 0 };
  const socket = CSSocket.getInstance();
  socket.regist(1304, () => pulse.heard.push([]));
  socket.regist(PULSE, (_cmd, _type, { n }) => pulse.heard.at(-1)!.push(n));
  GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, () => pulse.lost++);
  GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT_OUTTIME, () => pulse.gone++);
  return pulse;
}

/** The same without a login controller: connects, and logs in at every connection. */
export function listenToPulse(port: number, account: string): Pulse {
  const socket = CSSocket.getInstance();
  socket.regist(Ev.CONNECT, () =>
    socket.sendData(1300, 1, { accout: account, loginKey: '', version_id: settings.appCrc }),
  );
  socket.regist(1300, () => socket.sendData(1301, 1, { first: 1 }));
  socket.regist(1301, (_cmd, _type, { list }) => socket.sendData(1304, 1, { uid: list[0].roleid }));
  socket.regist(1304, () => socket.resetReConnectCout());
  socket.connect('127.0.0.1', port);
  return hearPulse();
}
