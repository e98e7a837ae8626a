import { type Provided, provide } from '@/core/registry';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';

type Answer = (value: never, address: string) => void;

/** Priority over pictures that decorate a place: somebody waits for these files. */
const PRIORITY = 1;

/** Loads game files by address and kind; the callback gets the value, or undefined, and the address, once. */
export class GRES {
  /** Until the configuration has loaded, a failure is reported at once, so that no start-up screen waits in vain. */
  private static patient = false;

  /** Runs once after the configuration archive has loaded. */
  static init(): void {
    GRES.patient = true;
  }

  /** `tries` fetches at most, each a little later than the one before. */
  static getGameRes(
    address: string,
    callback: Answer,
    owner: object | null,
    kind: 'bin' | 'json' | 'image',
    tries = 3,
  ): void {
    const attempt = (number: number): void => {
      const answer = (value: unknown): void => {
        if (value === null && GRES.patient && number < tries) clock.once(500 * number, () => attempt(number + 1));
        else callback.call(owner, value as never, address);
      };
      res[GRES.patient ? 'awaitResByUrl' : 'getResByUrl'](address, answer, null, kind, PRIORITY);
    };
    attempt(1);
  }
}

const classes = provide({ GRES });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
