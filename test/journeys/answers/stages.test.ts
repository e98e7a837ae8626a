/*
 * Builds the same three cases for two stage events: the gift of a stage, the gift of a chapter and
 * a fight. The events differ only in their window key, command ids and registry entry, and the ids
 * keep the entries apart when both sets are spread into one table.
 */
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
  ids: Record<'chapter' | 'stage' | 'fight', number>;
  registry: 'FogIslandCom' | 'RuinedDomainCom';
}

function stages({ event, key, ids, registry }: Place): Record<string, Tapped> {
  const at = [key, 0] as const;
  // With LAST at 10, reach is given 11 while stage 10 is the selected one. The selection is set on
  // every call, so a send that moved it doesn't affect the next.
  const reached = (player: Player) => {
    reach(player, LAST + 1, event);
    stageProgress(player)[event].select = LAST;
    curses(player, 5, event);
  };
  return {
    [`${ids.stage} gift of a stage`]: {
      at,
      taps: ['side/firstClears/#0/claim'],
      state: reached,
      once: true,
    },
    [`${ids.chapter} gift of a chapter`]: {
      at,
      // The registry is asked at closing time, not when the table is built, which happens before
      // the game has started.
      close: () => use(registry).I.close_nanduSel(),
      taps: [`${key}/btn_chapter`, 'nandu_ty/btn_get'],
      back: [`${key}/btn_chapter`],
      state: reached,
      once: true,
    },
    [`${ids.fight} a fight`]: {
      at,
      taps: ['side/btn_fight', 'kzzb/btn_fight'],
      // A granted fight may have used stamina, so 30 more are added before each send.
      state: (player) => {
        reached(player);
        player.gain([[STAMINA, 30]]);
      },
      enters: true,
    },
  };
}

testLostAnswers({
  ...stages({
    event: 'fogIsland',
    key: 'miwuqundao',
    ids: { chapter: 13201, stage: 13202, fight: 13207 },
    registry: 'FogIslandCom',
  }),
  ...stages({
    event: 'ruinedDomain',
    key: 'RDomain',
    ids: { chapter: 13401, stage: 13402, fight: 13407 },
    registry: 'RuinedDomainCom',
  }),
});
