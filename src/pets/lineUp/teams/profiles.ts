/*
 * Supplies the shared team window with what it needs for two stage events, so that the window
 * itself needs no branch for either. Each profile is a plain table of ids and functions: requests
 * go out through the party service, while state and tables come from the event's own singletons.
 * The message numbers must belong to the same event as the requests beside them, because the
 * window listens and waits by those numbers.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { EditedTeam, TeamMap } from './TeamBook';

/** All that differs between the team windows of the two stage events. */
export interface TeamProfile {
  /** The window's class name, which stands in its error texts. */
  name: string;
  mode: number;
  /** The mode of the character picker, which marks who is in a team. */
  pickerMode: number;
  title(): string;
  /**
   * The window waits on `change` after a save and after a move alike, so one check covers both.
   */
  messages: { teams: 13205 | 13405; change: 13206 | 13406; curses: 13203 | 13403 };
  ask: { teams(): void; curses(): void };
  save(number: number, name: string, team: EditedTeam): void;
  move(up: boolean, number: number): void;
  enter(stage: number, multiplier: number): void;
  back(): void;
  data(): EventData;
  tables(): Tables;
  showCurses(curses: readonly number[]): void;
  hideCurses(): void;
}

interface EventData {
  /** The layers of the next fight. */
  readonly num_team: number;
  get_Teams(): TeamMap;
  S_Curses_buff_ready(): boolean;
  S_Curses_buff(): readonly number[];
}

interface Tables {
  /**
   * Gives the bonus in percent that belongs to a score.
   */
  num_scoreExt(score: number, reload?: boolean): number;
  get_changliang_text_zd(): string;
  get_stage_buff_selScore(): number;
  readonly stage_buff: Readonly<Record<number, { buff_id: number } | undefined>>;
  readonly stage_zhandou: Readonly<Record<number, { elementOf(layer: number): number } | undefined>>;
}

/**
 * Looked up at each call, so that loading this module doesn't need the singleton yet. It serves as
 * both data and tables.
 */
const fog = () => use('FogIslandData').I;

export const FOG_TEAMS: TeamProfile = {
  name: 'PrepareForBattleMw',
  mode: BasicRule.kzzb_8_mwqd,
  pickerMode: BasicRule.modeTypeTc_4_mwqd,
  title: () => gettext('进入迷雾群岛'),
  messages: { teams: 13205, change: 13206, curses: 13203 },
  ask: { teams: () => GameService.party.req13205(), curses: () => GameService.party.req13203() },
  // The request takes the parts by position, in this order, with the plan last.
  save: (number, name, { js, pet, skill, equip, plan }) =>
    GameService.party.req13206(number, name, js, pet, skill, equip, plan),
  move: (up, number) => GameService.party.req13206_up_down(up, number),
  enter: (stage, multiplier) => GameService.party.req13207(stage, multiplier),
  back: () => use('huodongRule').toMiWu(),
  data: fog,
  tables: fog,
  showCurses: (curses) => use('FogIslandCom').I.show__buffTip(curses),
  hideCurses: () => use('FogIslandCom').I.close__buffTip(),
};

export const RUINS_TEAMS: TeamProfile = {
  name: 'PrepareForBattleRDomain',
  mode: BasicRule.kzzb_9_RDomain,
  pickerMode: BasicRule.modeTypeTc_5_pbly,
  title: () => gettext('进入破败灵域'),
  messages: { teams: 13405, change: 13406, curses: 13403 },
  ask: { teams: () => GameService.party.req13405(), curses: () => GameService.party.req13403() },
  save: (number, name, { js, pet, skill, equip, plan }) =>
    GameService.party.req13406(number, name, js, pet, skill, equip, plan),
  move: (up, number) => GameService.party.req13406_up_down(up, number),
  enter: (stage, multiplier) => GameService.party.req13407(stage, multiplier),
  back: () => use('huodongRule').toRDomain(),
  // Here state and tables are two separate singletons, unlike in the other event.
  data: () => use('RuinedDomainData').I,
  tables: () => use('RuinedDomainConfig').I,
  showCurses: (curses) => use('RuinedDomainCom').I.show__buffTip(curses),
  hideCurses: () => use('RuinedDomainCom').I.close__buffTip(),
};
