/*
 * Opens the window with thirty added titles and taps a buy button.
 */
import { given, open, type Scene, tap } from '#test/kit/scenes';

export default {
  many: async () => {
    await given('titles.many', 30);
    await open('titles', { kind: 0 });
    await tap('list/#1/btn_buy');
  },
} satisfies Record<string, Scene>;
