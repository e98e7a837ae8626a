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

/** For ids that are listened to and never read: `interface Messages extends Record<1307 | 1308, Opaque> {}`. */
export interface Opaque {
  answer: unknown;
}

/** What a message without data sends. */
type Nothing = Record<string, never>;

export type RequestOf<C extends Command> = C extends unknown
  ? Messages[C] extends { request: infer R }
    ? R
    : Nothing
  : never;

export type AnswerOf<C extends Command> = C extends unknown
  ? Messages[C] extends { answer: infer A }
    ? A
    : undefined
  : never;

/**
 * The arguments of a notice. Where two services listen to one id and pass on different things, the second says so with
 * `declare readonly notices: { 1503: [id: number] }`.
 */
export type NoticeOf<C extends Command, Service = unknown> = Service extends { notices: infer Own }
  ? C extends keyof Own
    ? Extract<Own[C], unknown[]>
    : SharedNotice<C>
  : SharedNotice<C>;

type SharedNotice<C extends Command> = C extends unknown
  ? Messages[C] extends { notice: infer N extends unknown[] }
    ? N
    : [answer: AnswerOf<C>]
  : never;

export type NoticeCallback<C extends Command, Service = unknown> = (...args: NoticeOf<C, Service>) => unknown;

/** The arguments of `parseData` for these ids, as a union that a `switch` on the id narrows. */
export type Incoming<C extends Command> = C extends unknown ? [cmd: C, type: number, data: AnswerOf<C>] : never;
