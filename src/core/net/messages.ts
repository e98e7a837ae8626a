/**
 * The wire protocol by command id, filled by declaration merging beside the service that owns the id:
 *
 *     declare module '@/core/net/messages' {
 *       interface Messages {
 *         2701: { answer: { list: MailHead[] } };
 *         2702: { request: { id: number }; answer: MailBody; notice: [mail: S_Mail] };
 *       }
 *     }
 *
 * `request` is what the client sends, `answer` what the server sends under that id (asked or not), and `notice` the
 * arguments that the service passes to its callbacks; without `notice` they get the answer. These types check the
 * request tables, `registCommand`, `addServicCommand` and the sample server's `on` and `push`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each service
export interface Messages {}

export type Command = keyof Messages;

// biome-ignore lint/suspicious/noExplicitAny: an id without a declaration is not checked
type Unchecked = any;

export type RequestOf<C> = C extends Command
  ? Messages[C] extends { request: infer R }
    ? R
    : Record<never, never>
  : Unchecked;

export type AnswerOf<C> = C extends Command ? (Messages[C] extends { answer: infer A } ? A : undefined) : Unchecked;

/**
 * The arguments of a notice. Where two services listen to one id and pass on different things, the second says so with
 * `declare readonly notices: { 1503: [id: number] }`.
 */
export type NoticeOf<C, Service = unknown> = Service extends { notices: infer Own }
  ? C extends keyof Own
    ? Extract<Own[C], unknown[]>
    : SharedNotice<C>
  : SharedNotice<C>;

type SharedNotice<C> = C extends Command
  ? Messages[C] extends { notice: infer N extends unknown[] }
    ? N
    : [answer: AnswerOf<C>]
  : Unchecked[];

export type NoticeCallback<C, Service = unknown> = (...args: NoticeOf<C, Service>) => unknown;

/** The arguments of `parseData` for these ids, as a union that a `switch` on the id narrows. */
export type Incoming<C extends number> = C extends unknown ? [cmd: C, type: number, data: AnswerOf<C>] : never;
