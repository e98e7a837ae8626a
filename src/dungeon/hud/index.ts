import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { Settlement } from '../screens/settlement/settlementRules';
import { BattleMainUI } from './BattleMainUI';
import { fetchHud } from './fetchHud';
import { profileOf } from './modes/mapProfiles';

/** Shows how a run has ended, in the window that its map has for that. */
const showRunResult = (settlement: Settlement): void => profileOf(GameService.scene.mapType).showResult(settlement);

const classes = provide({ fetchHud, showRunResult });
provide({ BattleMainUI });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {
    BattleMainUI: typeof BattleMainUI;
  }
}
