import { clock } from '@/engine/clock';
import { type Callback, Ev, listen } from '@/engine/events';
import { Socket } from '@/engine/Socket';
import { invoke } from '../events/invoke';
import { frameRequest } from '../net/codec';
import { Inbox } from '../net/Inbox';
import type { Command, RequestOf } from '../net/messages';
import type { SCSocketItem } from '../net/SCSocketItem';
import { type Provided, provide } from '../registry';

const TICK = 1000 / 15;
const BUDGET = 67;
const PING = 1310;
const PING_EVERY = 15_000;
const RETRY_EVERY = 1500;
/** After this many failures one attempt is made every eleventh time. */
const FAST_TRIES = 10;
const SLOW_ROUND = 20;

interface Handler {
  callback: Callback;
  owner: object | null;
}

/**
 * The connection to the chat and friends server: one handler a command id, its own heartbeat, and it never gives up.
 */
export class Gsocket {
  private static made: Gsocket | null = null;

  static ins(): Gsocket {
    return (this.made ??= new Gsocket());
  }

  private readonly socket_ = new Socket(true);
  private _host = '';
  private _port: number | string = 0;
  private _reloginCount = 0;
  /** No reconnect before this time. */
  private _closeTick = 0;
  private _lastPing = 0;
  private readonly inbox = new Inbox(BUDGET);
  private readonly PACK_HANDLER: Record<number, Handler | undefined> = {};
  private connectedBack: Handler | null = null;

  constructor() {
    listen(this.socket_, Ev.CONNECT, this.onConnect, this);
    listen(this.socket_, Ev.CLOSE, this.onClose, this);
    listen(this.socket_, Ev.IO_ERROR, this.onError, this);
    listen(this.socket_, Ev.SOCKET_DATA, this.onData, this);
    clock.every(TICK, this.tick, this);
  }

  get connected(): boolean {
    return this.socket_.connected;
  }

  getIsconnected(): boolean {
    return this.connected;
  }

  /** Connects anew; what the old connection still had to say is lost. */
  loginNew(host: string, port: number | string): void {
    if (this.connected) console.error('前端主动断开了。。。', this.place);
    this.inbox.clearText();
    this._host = host;
    this._port = port;
    this._closeTick = clock.now + RETRY_EVERY;
    // From a secure page, browsers open no other link.
    this.socket_.connect(host, port, globalThis.location?.protocol === 'https:' || /\.com/.test(host));
  }

  /** Called on every successful connection. */
  setConnectedCallBack(callback: Callback, owner: object | null = null): void {
    this.connectedBack = { callback, owner };
  }

  sendJson<C extends Command>(cmd: C, data: RequestOf<C>): void {
    this.sendData(cmd, 1, data);
  }

  sendData<C extends Command>(cmd: C, _dataType: number, data: RequestOf<C>): void {
    if (this.connected) this.socket_.sendText(frameRequest(cmd, data));
    else console.log('[CSSocket] :: ERROR : socket未连接到服务器');
  }

  /** Installs the one handler of a command id. */
  regS2C(cmd: number, callback: Callback, owner: object | null = null): void {
    if (this.PACK_HANDLER[cmd]) console.error(`重复注册协议接口${cmd}`);
    else this.PACK_HANDLER[cmd] = { callback, owner };
  }

  closeConnect(): void {
    this.socket_.close();
  }

  /** Closes the connection and makes no other until the next `loginNew`. */
  leave(): void {
    this._host = '';
    this.closeConnect();
  }

  /** Without the path, which may hold the player's key. */
  private get place(): string {
    return `${this._host.split('/')[0]} ${this._port}`;
  }

  private onConnect(): void {
    console.log('Socket connected！ip:', this.place);
    this._reloginCount = 0;
    if (this.connectedBack) invoke(this.connectedBack.callback, this.connectedBack.owner, []);
  }

  private onClose(): void {
    this.inbox.clearText();
    if (this._host) console.error('与服务器的连接断开了！ip:', this.place);
  }

  private onError(): void {
    console.error('通讯错误，链接断开');
  }

  private onData(): void {
    if (!this.inbox.receive(this.socket_.readText())) this.closeConnect();
  }

  private tick(): void {
    const { now } = clock;
    if (this.inbox.count > 0) this.inbox.dispatch(this.deliver);
    if (this.connected && now > this._lastPing) {
      this._lastPing = now + PING_EVERY;
      this.sendJson(PING, {});
    }
    if (!this.connected && this._host && this._host !== '0' && now > this._closeTick) {
      this._closeTick = now + RETRY_EVERY;
      if (this._reloginCount <= FAST_TRIES) this.loginNew(this._host, this._port);
      this._reloginCount++;
      if (this._reloginCount > SLOW_ROUND) this._reloginCount = FAST_TRIES;
    }
  }

  private readonly deliver = ({ id, data }: SCSocketItem): void => {
    const handler = this.PACK_HANDLER[id];
    if (handler) invoke(handler.callback, handler.owner, [id, data]);
  };
}

const classes = provide({ Gsocket });
declare module '../registry' {
  interface Registry extends Provided<typeof classes> {}
}
