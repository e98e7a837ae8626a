import type { StageEventName } from '#content/tables/kit/stageEvents';
import { stageProgress } from '#server/modes/stages/progress';
import type { Player } from '#server/Player';
import { curses, reach } from '#test/states/stages';
import { use } from '@/core/registry';
import { type Tapped, testLostAnswers } from './lostLine';

/** Of the second chapter. */
const LAST = 10;
const STAMINA = 210005;

interface Place {
  event: StageEventName;
  key: string;
  /** The id of the state; those of chapter's gift and stage's gift follow. */
  first: number;
  registry: 'FogIslandCom' | 'RuinedDomainCom';
}

function stages({ event, key, first, registry }: Place): Record<string, Tapped> {
  const at = [key, 0] as const;
  const reached = (player: Player) => {
    reach(player, LAST + 1, event);
    stageProgress(player)[event].select = LAST;
    curses(player, 5, event);
  };
  return {
    [`${first + 2} gift of a stage`]: {
      at,
      taps: ['side/firstClears/#0/claim'],
      state: reached,
      once: true,
    },
    [`${first + 1} gift of a chapter`]: {
      at,
      close: () => use(registry).I.close_nanduSel(),
      taps: [`${key}/btn_chapter`, 'nandu_ty/btn_get'],
      back: [`${key}/btn_chapter`],
      state: reached,
      once: true,
    },
    [`${first + 7} a fight`]: {
      at,
      taps: ['side/btn_fight', 'kzzb/btn_fight'],
      state: (player) => {
        reached(player);
        player.gain([[STAMINA, 30]]);
      },
      enters: true,
    },
  };
}

testLostAnswers({
  ...stages({ event: 'fogIsland', key: 'miwuqundao', first: 13200, registry: 'FogIslandCom' }),
  ...stages({ event: 'ruinedDomain', key: 'RDomain', first: 13400, registry: 'RuinedDomainCom' }),
});
