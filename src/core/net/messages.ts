import type { Kind, Optional } from './kinds';

/**
 * The wire protocol. Each feature declares its messages once, in a file named `…Messages.ts`:
 *
 *     export const mailMessages = messages({
 *       // Lists the letters.
 *       reqAllMail: { id: 2701, answer: is<{ list: MailHead[] }>() },
 *       // Reads the text of a letter.
 *       req2704: { request: (id = int) => ({ id }), answer: is<MailDetail>() },
 *       // Opens a letter, or claims its goods.
 *       2702: { request: { id: int, type: int }, answer: is<MailHead>(), notice: is<[]>() },
 *     });
 *     declare module '@/core/net/messages' {
 *       interface Messages extends Declared<typeof mailMessages> {}
 *     }
 *
 * Its key is the name of the method that sends the message, which the service gets from here (`serviceWith`); `id` is
 * left out where the name has it. What is only received, or sent by a method written out, has its id for a key. Before it
 * stands one line, as a JSDoc comment, that says what it asks or tells, and when. Editors show it wherever the key is used.
 *
 * - `request`: what the client sends; as a function it makes that of the method's arguments. See `kinds`.
 * - `answer`: what the server sends under that id, asked or not. The service listens to each message that has one.
 * - `notice`: the arguments that the service passes to its callbacks. Without it they get the answer.
 * - `kept`: the member in which the service keeps the last answer, see `Keeper`.
 * - `once`: an equal request is held back until the answer, so that a double tap buys, claims or draws once. The heartbeat
 *   that follows it tells when there was none. Where another message answers, it names that: `once: 12593`. Of several, the
 *   first counts. Where only changes of goods answer, which also come by themselves, it names none: `once: []`.
 * - `answeredBy`: the id of the answer, when that is another and equal requests needn't wait for it.
 * - `lasting`: sent again after a lost connection, until the server is done with it; with some data only, such as `{ id: -1 }`.
 *   For choices and claims that the screen shows as done, and that do no harm when they arrive twice.
 * - `asks`: the data with which a request only asks, such as `{ id: 0 }`, or false when it never does. Without it, whatever
 *   has an answer and is neither sent `once` nor `lasting` asks. A question is never held back, and a screen repeats those of
 *   its opening after a lost connection, see `Scope`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each service
export interface Messages {}

/** Stands for a type where a declaration needs a value. */
export interface Is<T> {
  readonly type?: T;
}
const IS = {};
export const is = <T>(): Is<T> => IS;

/** For messages of older versions, which are listened to and shown by nothing: `...unread([1307, 1308])`. */
export const unread = <const C extends number>(ids: readonly C[]) =>
  Object.fromEntries(ids.map((id) => [id, { answer: is() }])) as {
    readonly [K in C]: { readonly answer: Is<unknown> };
  };

interface Declaration {
  readonly id?: number;
  readonly request?: object | null;
  readonly answer?: Is<unknown>;
  readonly notice?: Is<readonly unknown[]>;
  readonly kept?: string;
  readonly once?: true | number | readonly number[];
  readonly answeredBy?: number;
  readonly lasting?: true | Pattern;
  readonly asks?: false | Pattern;
}
/** The values, or lists of possible values, that members of a request have. */
type Pattern = Readonly<Record<string, number | readonly number[]>>;
export type MessageTable = Readonly<Record<string, Declaration>>;

type IdIn<Key, D> = D extends { id: infer C extends number }
  ? C
  : Key extends number
    ? Key
    : Key extends `req_${infer C extends number}`
      ? C
      : Key extends `req${infer C extends number}`
        ? C
        : never;

/** The client sends what has a request, or a method's name for a key; anything else is `never`. */
type Sent<Key, D> = D extends { request: infer R }
  ? R extends (...args: never[]) => infer Made
    ? Optional<Made>
    : R extends null
      ? null
      : Optional<R>
  : Key extends string
    ? Nothing
    : never;

interface Message<C, Key, D> {
  id: C;
  request: Sent<Key, D>;
  answer: D extends { answer: Is<infer A> } ? A : undefined;
  notice: D extends { notice: Is<infer N> } ? N : [answer: D extends { answer: Is<infer A> } ? A : undefined];
}

/** The messages of a table by their ids, and by their names. */
export type Declared<T> = { [K in keyof T]: Message<IdIn<K, T[K]>, K, T[K]> } & {
  [K in keyof T as IdIn<K, T[K]>]: Message<IdIn<K, T[K]>, K, T[K]>;
};

/** The methods by which a service sends the messages of a table; an argument that is left out is sent as 0. */
export type Senders<T, Name extends keyof T = Extract<keyof T, string>> = {
  [K in Name]: T[K] extends { request: (...args: infer A) => unknown } ? (...args: A) => void : () => void;
};

const declarations = new Map<number, Declaration>();
const named = new Map<string, number>();

type Commands = { readonly [Key in keyof Messages]: Messages[Key]['id'] };

/** The id of a message by its key: `Cmd.req2037`, `Cmd.reqAllMail`, `Cmd[2702]`. Editors show what it is for. */
export const Cmd = new Proxy({} as Commands, {
  get: (_, key: string) => named.get(key) ?? (Number(/^(?:req_?)?(\d+)$/.exec(key)?.[1]) || undeclared(key)),
});

function undeclared(key: string): never {
  throw new Error(`No message is named "${key}"`);
}

/** The id of a declared message. */
export const idIn = (key: string, { id }: Declaration): number => id ?? Number(key.replace(/^req_?/, ''));

/** Declares messages, see `Messages`. */
export function messages<const T extends MessageTable>(table: T): T {
  for (const [key, declaration] of Object.entries(table)) {
    const id = idIn(key, declaration);
    declarations.set(id, declaration);
    named.set(key, id);
  }
  return table;
}

/**
 * The messages of `GameService.party`, the service of all timed events. Each event declares its own with `partyMessages`
 * in place of `messages`, and merges their methods into `PartySenders` too.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each event's messages
export interface PartySenders {}

const partyTables: MessageTable[] = [];
let toParty = (_table: MessageTable): void => {};

export function partyMessages<const T extends MessageTable>(table: T): T {
  partyTables.push(table);
  toParty(table);
  return messages(table);
}

/** Hands over the tables that are there, and each that is loaded later. */
export function eachPartyTable(take: (table: MessageTable) => void): void {
  toParty = take;
  partyTables.forEach(take);
}

/** The members that a request has; null for one that sends no data. */
export function membersIn({ request = {} }: Declaration): Readonly<Record<string, Kind>> | null {
  return typeof request === 'function' ? request() : (request as Readonly<Record<string, Kind>> | null);
}

/** The ids of a table: those that the client listens to, or sends by a method of that name. */
export const heardIn = (table: MessageTable): number[] => idsIn(table, (_, { answer }) => !!answer);
export const sentIn = (table: MessageTable): Command[] => idsIn(table, (key) => !/^\d/.test(key)) as Command[];
const idsIn = (table: MessageTable, isMeant: (key: string, declaration: Declaration) => boolean): number[] =>
  Object.entries(table).flatMap(([key, declaration]) => (isMeant(key, declaration) ? [idIn(key, declaration)] : []));

/** The members in which a service keeps answers, by id. */
export const keptIn = (table: MessageTable): Readonly<Record<number, string>> =>
  Object.fromEntries(Object.entries(table).flatMap(([key, one]) => (one.kept ? [[idIn(key, one), one.kept]] : [])));

/** The ids of what answers a message; undefined where nothing does. */
export function answersTo(cmd: number): readonly number[] | undefined {
  const { answer, answeredBy, lasting, once = answeredBy ?? !!answer } = declarations.get(cmd) ?? {};
  if (once === false) return lasting && [];
  return [once === true ? cmd : once].flat();
}

const fits = (pattern: boolean | Pattern, data: object | null | undefined): boolean => {
  if (typeof pattern === 'boolean') return pattern;
  const sent = data as Readonly<Record<string, unknown>>;
  return Object.entries(pattern).every(([key, values]) => [values].flat().includes(Number(sent[key] ?? 0)));
};

/** Whether a request leaves everything as it is. */
export function onlyAsks(cmd: number, data: object | null | undefined): boolean {
  const { answer, once, lasting, asks = !!answer && !once && !lasting } = declarations.get(cmd) ?? {};
  return fits(asks, data);
}

/** Whether an equal request has to wait for the answer to this one. */
export const isSentOnce = (cmd: number, data: object | null | undefined): boolean =>
  !!declarations.get(cmd)?.once && !onlyAsks(cmd, data);

/** Whether a request has to reach the server, if need be over the next connection. */
export const isLasting = (cmd: number, data: object | null | undefined): boolean =>
  fits(declarations.get(cmd)?.lasting ?? false, data) && !onlyAsks(cmd, data);

/** What asks what became of a claim; undefined for messages that can't ask, or claim nothing. */
export function questionOf(cmd: number, claim: object | null | undefined): object | undefined {
  const { once, asks } = declarations.get(cmd) ?? {};
  if (!once || typeof asks !== 'object') return undefined;
  return { ...claim, ...Object.fromEntries(Object.entries(asks).map(([key, values]) => [key, [values].flat()[0]])) };
}

/** The kind of a message's request; undefined for ids that aren't declared. */
export function requestKind(cmd: number): Kind | undefined {
  const declaration = declarations.get(cmd);
  return declaration && { is: 'members', of: membersIn(declaration) ?? {} };
}

export type Command = Extract<keyof Messages, number>;

/** What a message without data sends. */
type Nothing = Record<string, never>;

export type RequestOf<C extends Command> = C extends unknown ? Messages[C]['request'] : never;
export type AnswerOf<C extends Command> = C extends unknown ? Messages[C]['answer'] : never;

/** The request as a handler gets it: what may be sent as a number or as text has become a number. */
export type ReceivedOf<C extends Command> = Received<RequestOf<C>>;
type Received<T> = [number | string] extends [T]
  ? Exclude<T, string>
  : T extends object
    ? { [K in keyof T]: Received<T[K]> }
    : T;

/**
 * The arguments of a notice. Where two services listen to one id and pass on different things, the second says so with
 * `declare readonly notices: { 1503: [id: number] }`.
 */
export type NoticeOf<C extends Command, Service = unknown> = Service extends { notices: infer Own }
  ? C extends keyof Own
    ? Extract<Own[C], unknown[]>
    : SharedNotice<C>
  : SharedNotice<C>;

type SharedNotice<C extends Command> = C extends unknown ? Extract<Messages[C]['notice'], unknown[]> : never;

export type NoticeCallback<C extends Command, Service = unknown> = (...args: NoticeOf<C, Service>) => unknown;

/** The arguments of `parseData` for these ids, as a union that a `switch` on the id narrows. */
export type Incoming<C extends Command> = C extends unknown ? [cmd: C, type: number, data: AnswerOf<C>] : never;

/** What a service has to have for the answers that it keeps: `class … implements Keeper<typeof mailMessages>`. */
export type Keeper<T> = {
  [K in keyof T as T[K] extends { kept: infer Member extends string } ? Member : never]:
    | (T[K] extends { answer: Is<infer A> } ? Partial<A> : never)
    | null
    | undefined;
};

/** The ids of a table whose messages the client listens to. */
export type HeardIn<T> = {
  [K in keyof T]: T[K] extends { answer: object } ? IdIn<K, T[K]> : never;
}[keyof T];

/** The same as commands. */
export type AnsweredIn<T> = Extract<HeardIn<T>, Command>;

/** The arguments of `parseData` for the messages of a table. */
export type IncomingOf<T> = Incoming<AnsweredIn<T>>;
