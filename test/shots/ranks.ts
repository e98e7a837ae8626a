import { runEvent } from '#test/kit/events';
import { open, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

export default {
  fewEntries: () => open('rank', 2),
  prize: async () => {
    const { MIWU_ID } = use('huodongRule');
    const end = runEvent(MIWU_ID);
    await open('rank', 1);
    await tap('Rank_Sub/n1/n61');
    return end;
  },
} satisfies Record<string, Scene>;
