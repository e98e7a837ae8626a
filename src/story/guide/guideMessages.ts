import { int, optional } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

export const guideMessages = messages({
  /** A step of a guide line. Id 0 asks where the line stands; any other reports that step as done. */
  1001: {
    request: { id: int, type: int },
    answer: is<{ id?: number; type: number }>(),
    notice: is<[id: number, type: number]>(),
  },
  /** The stage of the one-time line-up guide. */
  req1002: { request: (id = int) => ({ id }), answer: is<{ status?: number }>() },
  /** TODO */
  1420: { answer: is<Record<string, Record<string, { id: number; xinshou_yd_type: number }>>>() },
  /** TODO */
  req1421: { request: (xs_yindao = int, trigger = int) => ({ xs_yindao, trigger }), answer: is<object>() },
  /** TODO */
  1422: { request: { type: int, arg_1: optional(int) }, answer: is<object>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof guideMessages> {}
}
