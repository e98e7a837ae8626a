/*
 * Describes the two stage events as two objects of one shape, so that the same windows can serve
 * both. A window gets a profile and reaches its event through it alone: views, data, tables,
 * messages and requests. The registry is asked inside functions, at each call, so loading this
 * module needs none of the registered classes. What the events have in common is not repeated
 * here; a new difference between them belongs in StageProfile.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { PASS_POINTS } from '@/core/const/passPoints';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import type { ModePass } from '../shared/pass/ModePass';
import type { StageTables } from './data/StageTables';
import type { StageEventState } from './data/withStageState';
import type { StageWindows } from './StageCom';

/** The packages of the two events have the same components. */
const looksOf = (name: 'miwuqundao' | 'RDomain') => {
  // The types of the one package stand for both. This holds only while both have components of the
  // same names and children; the compiler doesn't notice when they part.
  const pack = name as 'miwuqundao';
  return {
    map: view(pack, `${name}_ui` as 'miwuqundao_ui'),
    slot: view(pack, 'stageSlot'),
    difficulty: view(pack, 'difficulty'),
    element: view(pack, 'bossElement'),
    firstClear: view(pack, 'firstClear'),
    curses: view(pack, 'buff_ty'),
    curse: view(pack, 'curse'),
    chapters: view(pack, 'nandu_ty'),
  };
};
export type StageLooks = ReturnType<typeof looksOf>;

/** All that differs between the windows of the fog island and those of the ruined domain. */
export interface StageProfile {
  /**
   * The package name is also the one under which the windows look for their pictures.
   */
  pack: 'miwuqundao' | 'RDomain';
  looks: StageLooks;
  data(): StageEventState;
  tables(): StageTables;
  /** The registry of its windows. */
  windows(): StageWindows;
  messages: {
    /**
     * Each id of the ruined domain is that of the fog island plus 200, as 13200 and 13400 show.
     */
    state: 13200 | 13400;
    curses: 13203 | 13403;
    pass: 13120 | 13320;
    passTasks: 13122 | 13322;
  };
  requests: {
    /**
     * Windows send through these and never name a message themselves, so an event's requests can't
     * end up with the other one.
     */
    state(): void;
    curses(): void;
    choose(curses: readonly number[]): void;
    /**
     * The star is 1, 2 or 3 and tells which of the stage's three gifts is claimed.
     */
    claimStage(id: number, star: number): void;
    claimChapter(nandu: number): void;
    pass(): void;
  };
  isPassOpen(): boolean;
  /** Red points of its pass. */
  passBadges: ModePass['badges'];
  rules: { map: number; curses: number };
  /** Members of `Rank_Const`. */
  rank: { board: 'type_rank_mw' | 'type_rank_pb'; back: 'back_rank_mw' | 'back_rank_pb' };
  lineUpMode: number;
  /** While it is set, the exchange shop leads back to the map. */
  returnFlag: 'EXCHANGE_WIN_RETURN' | 'EXCHANGE_WIN_RETURN_RDomain';
  hasExchange: boolean;
  /** Why the multiplier can't be changed yet. */
  multiplierTip(isMore: boolean): string;
  /** Lights over the map, and the way between its places. */
  effects: boolean;
}

export const FOG_ISLAND: StageProfile = {
  pack: 'miwuqundao',
  looks: looksOf('miwuqundao'),
  data: () => use('FogIslandData').I,
  // The fog island keeps state and tables in one object, the ruined domain in two. Code that uses
  // a profile must not rely on data() and tables() being the same.
  tables: () => use('FogIslandData').I,
  windows: () => use('FogIslandCom').I,
  messages: { state: 13200, curses: 13203, pass: 13120, passTasks: 13122 },
  requests: {
    // The sender is looked up at each call and not held, so the profile can exist before the party
    // service does.
    state: () => GameService.party.req13200(),
    curses: () => GameService.party.req13203(),
    choose: (curses) => GameService.party.req13204(curses),
    claimStage: (id, star) => GameService.party.req13202(id, star),
    claimChapter: (nandu) => GameService.party.req13201(nandu),
    pass: () => GameService.party.req_13120(),
  },
  // Here the pass has a data class of its own, while the ruined domain asks its event data.
  isPassOpen: () => use('MiWuZhanlingData').I.isOpen(),
  passBadges: PASS_POINTS.FOGISLAND,
  rules: { map: 241, curses: 246 },
  rank: { board: 'type_rank_mw', back: 'back_rank_mw' },
  lineUpMode: BasicRule.kzzb_8_mwqd,
  returnFlag: 'EXCHANGE_WIN_RETURN',
  hasExchange: true,
  // The direction is ignored here: the tip is the same for more and for less.
  multiplierTip: () => gettext('通关迷雾群岛当前关卡后开启'),
  effects: true,
};

/**
 * A function, because the registry may not have the constants yet when this module is loaded.
 */
const ruins = () => use('RuinedDomainConst');

export const RUINED_DOMAIN: StageProfile = {
  pack: 'RDomain',
  looks: looksOf('RDomain'),
  data: () => use('RuinedDomainData').I,
  tables: () => use('RuinedDomainConfig').I,
  windows: () => use('RuinedDomainCom').I,
  messages: { state: 13400, curses: 13403, pass: 13320, passTasks: 13322 },
  requests: {
    state: () => GameService.party.req13400(),
    curses: () => GameService.party.req13403(),
    choose: (curses) => GameService.party.req13404(curses),
    claimStage: (id, star) => GameService.party.req13402(id, star),
    claimChapter: (nandu) => GameService.party.req13401(nandu),
    pass: () => GameService.party.req_13320(),
  },
  isPassOpen: () => use('RuinedDomainData').I.isOpen(),
  passBadges: PASS_POINTS.RDOMAIN,
  rules: { map: 351, curses: 352 },
  rank: { board: 'type_rank_pb', back: 'back_rank_pb' },
  lineUpMode: BasicRule.kzzb_9_RDomain,
  returnFlag: 'EXCHANGE_WIN_RETURN_RDomain',
  hasExchange: false,
  // The sign is put behind the translated sentence: a refused increase ends in +, a refused
  // decrease in -.
  multiplierTip: (isMore) => gettext('通关{0}当前关卡后开启', ruins().str_RDomain_title) + (isMore ? '+' : '-'),
  effects: false,
};
