/*
 * Describes the pass of each mode as one `ModePass` object, so that a user of that type needs no
 * message numbers and no field names of a mode. The four event passes share the messages in
 * `EVENT` and the reading in `eventState`, and differ in their data, pictures and windows. The fog
 * island and the ruined domain have messages of their own, whose equal state goes through
 * `stageState`. Nearly everything that changes is a function, because the objects are built once
 * at loading and must read the current state at each call.
 */
import { App } from '@/core/App';
import { PASS_POINTS } from '@/core/const/passPoints';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { DatedPassData } from './data/DatedPassData';
import { FuWengZhanlingData, LingJianZhanlingData, SandsZhanlingData, XingHongZhanlingData } from './data/eventPasses';
import { MiWuZhanlingData } from './data/MiWuZhanlingData';
import { BACK_TO_PASS, type ModePass, type PassMessages, type PassState } from './ModePass';
import type { StagePassState } from './passMessages';

/**
 * Read anew at each call; a value kept from loading time would miss a party that is set or
 * replaced later.
 */
const party = () => GameService.party;

/** The messages that all events behind the city's door share; they mean the running one. */
const EVENT: PassMessages = {
  state: 12593,
  tasks: 12595,
  ask: () => party().req_12593(),
  // Claiming uses the same message as asking, so its answer arrives as a fresh state under `state`
  // as well.
  claimAll: () => party().req_12593(1),
  // `track` is 1 for the free and 2 for the golden one, as `zl_type` of the message.
  claim: (track, level) => party().req_12594(track, level),
  askTasks: () => party().req_12595(),
  claimTask: (task) => party().req_12596(task),
  buyExp: (amount) => party().req_12597(amount),
};

/**
 * Gives null as long as there is no state. Level and experience that are absent or not numeric
 * become 0, and the golden track counts as bought at 1 alone, whether that comes as a number or as
 * text.
 */
function eventState(): PassState | null {
  const state = party().get_12593_data;
  return (
    state && {
      level: Number(state.gwzl_level) || 0,
      exp: Number(state.gwhd_zljy) || 0,
      missing: Number(state.need_exp),
      isGolden: Number(state.zl_active) === 1,
    }
  );
}

/**
 * Same rules as `eventState`, for the field names that the fog island and the ruined domain share.
 */
const stageState = (state: StagePassState | null): PassState | null =>
  state && {
    level: Number(state.mwzl_level) || 0,
    exp: Number(state.mwhd_zljy) || 0,
    missing: Number(state.need_exp),
    isGolden: Number(state.mwzl_active) === 1,
  };

/** What these passes have in common. */
const dated = (data: DatedPassData) => ({
  messages: EVENT,
  state: eventState,
  // The data object is fixed when the profile is built, unlike the lookups of the two stage passes
  // below.
  tables: () => data,
  levelState: (id: number) => party().getlistStateById(id),
  leaveTime: () => data.leaveTime(),
  // End and close are separate moments here: a dated pass can be over and still be open for a
  // while, for instance to day 12 when it ended on day 10.
  end: () => data.timeStamp_end(),
  close: () => data.timeStamp_close(),
});

/**
 * The dice and sands passes live in the same package with the same rules; just the folder, the
 * registry and the dates set them apart.
 */
const BOARD = {
  pack: 'dafuweng',
  home: 'dafuweng',
  back: BACK_TO_PASS,
  rules: { window: 0, rewards: 238, tasks: 228 },
  badges: PASS_POINTS.XHMT,
  expOrder: App.FUI_LAYER_TIPS,
} as const;

export const DICE_PASS: ModePass = {
  ...BOARD,
  ...dated(FuWengZhanlingData.I),
  folder: 'dafuweng/zhanling',
  registry: 'FuWengCom',
};

export const SANDS_PASS: ModePass = {
  ...BOARD,
  ...dated(SandsZhanlingData.I),
  folder: 'dafuweng/sands',
  registry: 'SandsCom',
};

export const LINGJIAN_PASS: ModePass = {
  ...dated(LingJianZhanlingData.I),
  pack: 'lingjian',
  folder: 'lingjian/zhanling',
  home: 'lingjian',
  back: BACK_TO_PASS,
  closing: 'lingjian',
  registry: 'LingJianCom',
  // This pass counts the experience for its rewards in a field of its own in the shared state; 0
  // until that state has come.
  rewardExp: () => Number(party().get_12593_data?.ljzc_zljy) || 0,
  rules: { window: 0, rewards: 356, tasks: 357 },
  badges: PASS_POINTS.LJZC,
  expOrder: App.FUI_LAYER_ALERT,
};

export const XINGHONG_PASS: ModePass = {
  ...dated(XingHongZhanlingData.I),
  pack: 'xinghongmingtan',
  folder: 'xinghongmingtan/zhanling',
  home: 'xhmt',
  back: BACK_TO_PASS,
  registry: 'XingHongCom',
  rules: { window: 0, rewards: 227, tasks: 228 },
  badges: PASS_POINTS.XHMT,
  expOrder: App.FUI_LAYER_ALERT,
};

export const FOG_ISLAND_PASS: ModePass = {
  pack: 'miwuqundao',
  folder: 'miwuqundao/zhanling',
  home: 'miwuqundao',
  back: BACK_TO_PASS,
  registry: 'FogIslandCom',
  expOrder: App.FUI_LAYER_ALERT,
  rules: { window: 247, rewards: 248, tasks: 248 },
  badges: PASS_POINTS.FOGISLAND,
  messages: {
    state: 13120,
    tasks: 13122,
    ask: () => party().req_13120(),
    claimAll: () => party().req_13120(1),
    claim: (track, level) => party().req_13121(track, level),
    askTasks: () => party().req_13122(),
    claimTask: (task) => party().req_13123(task),
    buyExp: (amount) => party().req_13124(amount),
  },
  // One object serves as tables, state and clock of this pass.
  tables: () => MiWuZhanlingData.I,
  state: () => stageState(MiWuZhanlingData.I.get_13120_data()),
  levelState: (id) => MiWuZhanlingData.I.getlistStateById(id),
  leaveTime: () => MiWuZhanlingData.I.leaveTime(),
  // End and close are the same moment, so this pass has no time in which it is over but still
  // open.
  end: () => MiWuZhanlingData.I.timeStamp_close(),
  close: () => MiWuZhanlingData.I.timeStamp_close(),
};

/**
 * Found by name at each call, so this module neither imports the class nor needs it to be
 * registered while loading.
 */
const domain = () => use('RuinedDomainData').I;

export const RUINED_DOMAIN_PASS: ModePass = {
  pack: 'RDomain',
  folder: 'RDomain/zhanling',
  home: 'RDomain',
  back: BACK_TO_PASS,
  registry: 'RuinedDomainCom',
  expOrder: App.FUI_LAYER_ALERT,
  rules: { window: 353, rewards: 354, tasks: 354 },
  badges: PASS_POINTS.RDOMAIN,
  messages: {
    state: 13320,
    tasks: 13322,
    ask: () => party().req_13320(),
    claimAll: () => party().req_13320(1),
    claim: (track, level) => party().req_13321(track, level),
    askTasks: () => party().req_13322(),
    claimTask: (task) => party().req_13323(task),
    buyExp: (amount) => party().req_13324(amount),
  },
  // The tables come from another object than the state and the times, which `domain` gives.
  tables: () => use('RuinedDomainConfig').I,
  state: () => stageState(domain().get_13320_data()),
  levelState: (id) => domain().getlistStateById(id),
  leaveTime: () => domain().leaveTime(),
  end: () => domain().timeStamp_close(),
  close: () => domain().timeStamp_close(),
};
