import { CSSocket } from '../net/CSSocket';
import {
  type Command,
  heardIn,
  idIn,
  keptIn,
  type MessageTable,
  membersIn,
  type RequestOf,
  type Senders,
} from '../net/messages';
import { BaseService } from './BaseService';

/** Sends a message over the game connection; one that is sent `once` for each answer is held back until then. */
export function send<C extends Command>(cmd: C, data: RequestOf<C>): void {
  CSSocket.getInstance().request(cmd, data);
}

/** Whether the answer to such a request is still to come. Where some of them do more than ask, questions don't count. */
export const awaits = (cmd: Command): boolean => CSSocket.getInstance().awaits(cmd);

/** Calls back once the server is done with all that was sent so far, see `CSSocket.whenDone`. */
export const whenDone = (callback: () => void, isPatient?: boolean): boolean =>
  CSSocket.getInstance().whenDone(callback, isPatient);

/** Gives a service the methods that send the messages of a table. */
export function defineSenders(service: object, table: MessageTable, deliver: typeof send = send): void {
  for (const [name, declaration] of Object.entries(table)) {
    if (/^\d/.test(name)) continue;
    const cmd = idIn(name, declaration) as Command;
    const members = Object.keys(membersIn(declaration) ?? {});
    const make = declaration.request as ((...args: unknown[]) => object) | null | undefined;
    const value = (...args: unknown[]) =>
      deliver(cmd, (make ? make(...members.map((_, i) => args[i] ?? 0)) : make === null ? null : {}) as never);
    Object.defineProperty(service, name, { value, writable: true, configurable: true });
  }
}

/**
 * The base of a service with these messages: it has their methods, and listens to each that has an answer. It keeps what
 * they say is `kept`, and passes them on as they came; who does more has a `parseData` of its own.
 */
export function serviceWith<const T extends MessageTable>(table: T): new () => BaseService & Senders<T> {
  const heard = heardIn(table);
  const members = keptIn(table);
  const base = class extends BaseService {
    constructor() {
      super();
      this.listenSocketCmdArry(heard);
    }

    override keepAnswer(cmd: number, data: unknown): void {
      const member = members[cmd];
      if (member) Object.assign(this, { [member]: data });
    }

    override parseData(cmd: number, _type: number, data: unknown): void {
      this.keepAnswer(cmd, data);
      this.notify(`get${cmd}`, cmd, data);
    }
  };
  defineSenders(base.prototype, table);
  return base as never;
}
