import { loader, OPENING, open, pass, type Scene, tap } from '#test/kit/scenes';
import { forward, passMidnight } from '#test/kit/time';
import { clock } from '@/engine/clock';

/** The server that opened two days ago. */
export const server = 'isles';

export default {
  residentActive: async () => {
    // Close it first: it has opened by itself, and opening it again would close it.
    loader().closeAllWindow();
    await pass(OPENING);
    await open('residentActive', 0);
  },
  trial: async () => {
    await open('newActive', 1);
    await tap('OpenServerWin/n12/#1');
  },
  fate: () => open('newActive', 2),
  /** The two limited sign-ins take turns: this is the fourth day of the second one. */
  seaside: async () => {
    const ahead = new Date(clock.wall()).setHours(16 * 24, 0, 0, 0) - clock.wall();
    await forward(ahead);
    await passMidnight();
    await pass(1000);
    loader().closeAllWindow();
    await pass(OPENING);
    await open('residentActive', 1);
    await tap('days/#0');
    await pass(3000);
    return () => forward(-ahead);
  },
} satisfies Record<string, Scene>;
