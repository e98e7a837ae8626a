import { open, type Scene, tap } from '#test/kit/scenes';

/** The server that opened two days ago. */
export const server = 'isles';

export default {
  trial: async () => {
    await open('newActive', 1);
    await tap('OpenServerWin/n12/#1');
  },
  fate: () => open('newActive', 2),
} satisfies Record<string, Scene>;
