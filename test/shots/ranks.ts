import { runEvent } from '#test/kit/events';
import { open, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

export default {
  fewEntries: () => open('rank', 2),
  prize: async () => {
    const { MIWU_ID } = use('huodongRule');
    runEvent(MIWU_ID);
    await open('rank', 1);
    await tap('Rank_Sub/n1/n61');
    return () => runEvent(MIWU_ID, {}, 0);
  },
} satisfies Record<string, Scene>;
