import { int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';

/** A message that plays a sound for so many milliseconds; 0 is its whole length. */
export interface PlaySound {
  sound_id: number | string;
  time: number | string;
}

export const voiceMessages = messages({
  /** Whether the city has greeted the player with its voice: `type` 0 asks, 1 reports it. */
  req1403: { request: (type = int) => ({ type }), answer: is<{ state: number }>() },
  /** Plays a sound, or stops it. */
  1648: { answer: is<PlaySound>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof voiceMessages> {}
}
