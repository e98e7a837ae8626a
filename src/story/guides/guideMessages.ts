import { int, optional } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export const guideMessages = messages({
  /** A step of a guide line: `id` 0 asks where the line stands, any other reports that step as done. */
  1001: {
    request: { id: int, type: int },
    answer: is<{ id?: number; type: number }>(),
    notice: is<[id: number, type: number]>(),
  },
  /** The stage of the one-time line-up guide: `id` 0 asks, any other reports it. */
  req1002: { request: (id = int) => ({ id }), answer: is<{ status?: number }>() },
  /** The steps of the older guide that are done, by guide. */
  1420: { answer: is<Record<string, Record<string, { id: number; xinshou_yd_type: number }>>>() },
  /** Reports that a step of the older guide has begun, and what triggered it. */
  req1421: { request: (xs_yindao = int, trigger = int) => ({ xs_yindao, trigger }), answer: is<object>() },
  /** Reports that the player is on the map of the older guide's step. */
  1422: { request: { type: int, arg_1: optional(int) }, answer: is<object>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof guideMessages> {}
}
