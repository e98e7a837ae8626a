import { given, loader, OPENING, open, pass, type Scene, tap } from '#test/kit/scenes';
import { clock } from '@/engine/clock';

/** The server that opened two days ago. */
export const server = 'isles';

export default {
  residentActive: async () => {
    // It has opened by itself, and a second opening closes it.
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
    const now = clock.wall();
    await given('calendar.at', new Date(now).setHours(13 * 24, 0, 0, 0) - 1000);
    await pass(4000);
    loader().closeAllWindow();
    await pass(OPENING);
    await open('residentActive', 1);
    await tap('days/#0');
    return () => given('calendar.at', now);
  },
} satisfies Record<string, Scene>;
