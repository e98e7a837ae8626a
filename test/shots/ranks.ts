import { open, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

const DAY = 86_400_000;

export default {
  fewEntries: () => open('rank', 2),
  prize: async () => {
    const { I: activities, MIWU_ID: id } = use('huodongRule');
    activities.setHdState({ list: { id: { id, type: 1, end: GameService.getServerTime() + 3 * DAY } } });
    await open('rank', 1);
    await tap('Rank_Sub/n1/n61');
    return () => activities.setHdState({ list: { id: { id, type: 0 } } });
  },
} satisfies Record<string, Scene>;
