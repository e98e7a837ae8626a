import { filter, type Mono, type Stereo, samples } from './audio';
import { room } from './space';

export interface Place {
  gain?: number;
  /** -1 left, 1 right. */
  pan?: number;
  /** How much of it the room hears. */
  echo?: number;
}

/** Sounds on a common time line, in a common room. */
export class Mix {
  private readonly dry: Stereo;
  private readonly sent: Stereo;

  constructor(seconds: number) {
    const line = () => new Float32Array(samples(seconds));
    this.dry = { left: line(), right: line() };
    this.sent = { left: line(), right: line() };
  }

  add(sound: Mono, at: number, { gain = 1, pan = 0, echo = 0.3 }: Place = {}): this {
    const start = samples(at);
    const end = Math.min(sound.length, this.dry.left.length - start);
    const toLeft = gain * Math.cos(((pan + 1) * Math.PI) / 4);
    const toRight = gain * Math.sin(((pan + 1) * Math.PI) / 4);
    const { dry, sent } = this;
    for (let i = Math.max(0, -start); i < end; i++) {
      const value = sound[i]!;
      dry.left[start + i]! += value * toLeft;
      dry.right[start + i]! += value * toRight;
      sent.left[start + i]! += value * toLeft * echo;
      sent.right[start + i]! += value * toRight * echo;
    }
    return this;
  }

  /** `size` of the room. What is too low for a phone is left out, and some brightness added. */
  finish(size = 0.5, damping?: number): Stereo {
    const wet = room(this.sent, size, damping);
    const sum = (dry: Mono, echo: Mono): Mono => {
      const [ground, air] = [filter('high', 45), filter('high', 2800)];
      return dry.map((value, i) => {
        const heard = ground(value + echo[i]!);
        return heard + 0.7 * air(heard);
      });
    };
    return { left: sum(this.dry.left, wet.left), right: sum(this.dry.right, wet.right) };
  }
}
