import { loader, OPENING, open, pass, type Scene, tap } from '#test/kit/scenes';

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
} satisfies Record<string, Scene>;
