import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import type { Settlement } from '../../screens/settlement/settlementRules';
import type { BattleMainUI } from '../BattleMainUI';
import { AbyssMode } from './AbyssMode';
import { CampaignMode } from './CampaignMode';
import { DiceMode } from './DiceMode';
import { EndlessMode } from './EndlessMode';
import { MapMode } from './MapMode';
import { FOG_ISLAND, RUINED_DOMAIN, StageMode } from './StageMode';
import { LING_JIAN, type SummonEvent, SummonMode, XING_HONG } from './SummonMode';
import { TowerMode } from './TowerMode';

/** What depends on the type of a map. A new mode adds a row here and leaves the HUD alone. */
export interface MapProfile {
  /** Set-up, re-entry after a reconnect, and the way back to town. */
  mode(hud: BattleMainUI): MapMode;
  /** Where the city leads on after the settlement is closed with a tap. */
  returnCode: number;
  /** Shows how the run has ended. */
  showResult(settlement: Settlement): void;
}

const profile = (
  mode: MapProfile['mode'],
  returnCode: number = GConst.MAINCITY_JUMP_KEEP,
  showResult: MapProfile['showResult'] = (settlement) => moduleLoader().showSettlement(settlement),
): MapProfile => ({ mode, returnCode, showResult });

const summon = (event: SummonEvent): MapProfile =>
  profile(
    (hud) => new SummonMode(hud, event),
    undefined,
    (settlement) => use(event.windows).I.showSettlement(settlement),
  );

const OLD_NEWCOMER_MAP = 12;
const DUNGEON = profile((hud) => new MapMode(hud));
const ABYSS = profile((hud) => new AbyssMode(hud), GConst.MAINCITY_JUMP_WUGUANG);
const CAMPAIGN = profile((hud) => new CampaignMode(hud));

const PROFILES: Readonly<Record<number, MapProfile>> = {
  [DungeonsRule.TYPE_MAP_WuGuang]: ABYSS,
  [DungeonsRule.TYPE_MAP_WuGuang_BOSS]: ABYSS,
  [OLD_NEWCOMER_MAP]: CAMPAIGN,
  [DungeonsRule.TYPE_MAP_XINSHOU]: CAMPAIGN,
  [DungeonsRule.TYPE_MAP_TrialTower]: profile((hud) => new TowerMode(hud)),
  [DungeonsRule.TYPE_MAP_Endless]: profile((hud) => new EndlessMode(hud)),
  [DungeonsRule.TYPE_MAP_XingHong]: summon(XING_HONG),
  [DungeonsRule.TYPE_MAP_LingJian]: summon(LING_JIAN),
  [DungeonsRule.TYPE_MAP_FuWeng]: profile((hud) => new DiceMode(hud)),
  [DungeonsRule.TYPE_MAP_MiWu]: profile((hud) => new StageMode(hud, FOG_ISLAND), GConst.MAINCITY_JUMP_MIWU),
  [DungeonsRule.TYPE_MAP_RDomain]: profile((hud) => new StageMode(hud, RUINED_DOMAIN), GConst.MAINCITY_JUMP_RDomain),
};

export const profileOf = (mapType: number): MapProfile => PROFILES[mapType] ?? DUNGEON;
