import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import { PASS_POINTS } from '@/core/const/passPoints';
import type { EventWith } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { ModePass } from '../shared/pass/ModePass';
import type { SummonData } from './data/SummonData';
import { LingJianConst } from './LingJianConst';
import type { SummonCom } from './SummonCom';
import { XingHongConst } from './XingHongConst';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** Another difficulty is the hardest that the player may summon. */
    LJZC_FLASH_DEGREE: [];
    XHMT_FLASH_DEGREE: [];
    /** A state has come: all of the main window, its counts, its times, its boss. */
    LJZC_FLASHVIEW: [];
    XHMT_FLASHVIEW: [];
    LJZC_FLASHVIEW_COST: [];
    XHMT_FLASHVIEW_COST: [];
    LJZC_FLASHVIEW_MSG: [];
    XHMT_FLASHVIEW_MSG: [];
    LJZC_FLASHVIEW_MONSTER: [];
    XHMT_FLASHVIEW_MONSTER: [];
    /** The result of a fight has come. */
    LJZC_FLASH_JSXX: [];
    XHMT_FLASH_JSXX: [];
    /** The difficulty window has closed. */
    LJZC_SEL_LEVEL: [];
    XHMT_SEL_LEVEL: [];
    /** A new count of the items `hddj_id1` to `hddj_id5`. */
    LJZC_HDDJ_ID1: [count: number];
    LJZC_HDDJ_ID2: [count: number];
    LJZC_HDDJ_ID3: [count: number];
    LJZC_HDDJ_ID4: [count: number];
    LJZC_HDDJ_ID5: [count: number];
    GWHD_HDDJ_ID1: [count: number];
    GWHD_HDDJ_ID2: [count: number];
    GWHD_HDDJ_ID3: [count: number];
    GWHD_HDDJ_ID4: [count: number];
    GWHD_HDDJ_ID5: [count: number];
  }
}

type Signal = EventWith<[]>;
type CountEvent = EventWith<[count: number]>;

/** All that tells the two boss-summon events apart. */
export interface SummonProfile {
  /** Its id in `huodongRule`. */
  id: number;
  /** Begins the names of its classes. */
  name: 'XingHong' | 'LingJian';
  /** The module of the main window, and that of the ranking. */
  module: 'xhmt' | 'lingjian';
  rank: 'xhmt_rank' | 'lingjian_rank';
  rankRewards: 'XhRankRewardTip' | 'LjzcRankRewardTip';
  /** The UI package with its pictures. */
  pack: 'xinghongmingtan' | 'lingjian';
  data(): SummonData;
  /** Its registry of windows. */
  com(): SummonCom;
  texts: typeof XingHongConst | typeof LingJianConst;
  /** The main window asks for the state once more when it has opened. */
  asksTwice: boolean;
  messages: { state: 12570 | 12770; lastDay: 12576 | 12776 };
  ask: {
    state(type: number): void;
    summon(ticket: number, difficulty: number): void;
    refresh(): void;
    result(): void;
    opened(): void;
  };
  events: {
    degree: Signal;
    view: Signal;
    cost: Signal;
    times: Signal;
    monster: Signal;
    result: Signal;
    chosen: Signal;
    counts: readonly CountEvent[];
  };
  /** The mode of the line-up window. */
  lineUp: number;
  /** Where the city leads after a fight: to the event, and to the next fight. */
  returns: { event: number; fight: number };
  explanation: number;
  /** Whether the result of a day names what partners have shared. */
  tellsShares: boolean;
  shopClosed(): string;
  pass: { data: 'XingHongZhanlingData' | 'LingJianZhanlingData'; badges: ModePass['badges'] };
}

const party = () => GameService.party;

export const XING_HONG: SummonProfile = {
  id: 1,
  name: 'XingHong',
  module: 'xhmt',
  rank: 'xhmt_rank',
  rankRewards: 'XhRankRewardTip',
  pack: 'xinghongmingtan',
  data: () => use('XingHongData').I,
  com: () => use('XingHongCom').I,
  texts: XingHongConst,
  asksTwice: false,
  messages: { state: 12570, lastDay: 12576 },
  ask: {
    state: (type) => party().req_12570(type),
    summon: (ticket, difficulty) => party().req_12571(ticket, difficulty),
    refresh: () => party().req_12572(),
    result: () => party().req_12575(),
    opened: () => party().req_12592(1),
  },
  events: {
    degree: 'XHMT_FLASH_DEGREE',
    view: 'XHMT_FLASHVIEW',
    cost: 'XHMT_FLASHVIEW_COST',
    times: 'XHMT_FLASHVIEW_MSG',
    monster: 'XHMT_FLASHVIEW_MONSTER',
    result: 'XHMT_FLASH_JSXX',
    chosen: 'XHMT_SEL_LEVEL',
    counts: ['GWHD_HDDJ_ID1', 'GWHD_HDDJ_ID2', 'GWHD_HDDJ_ID3', 'GWHD_HDDJ_ID4', 'GWHD_HDDJ_ID5'],
  },
  lineUp: BasicRule.kzzb_5_xhmt,
  returns: { event: GConst.MAINCITY_JUMP_XINGHONG1, fight: GConst.MAINCITY_JUMP_XINGHONG2 },
  explanation: 226,
  tellsShares: true,
  shopClosed: () => gettext('猩红活动商店已经关闭'),
  pass: { data: 'XingHongZhanlingData', badges: PASS_POINTS.XHMT },
};

export const LING_JIAN: SummonProfile = {
  id: 4,
  name: 'LingJian',
  module: 'lingjian',
  rank: 'lingjian_rank',
  rankRewards: 'LjzcRankRewardTip',
  pack: 'lingjian',
  data: () => use('LingJianData').I,
  com: () => use('LingJianCom').I,
  texts: LingJianConst,
  asksTwice: true,
  messages: { state: 12770, lastDay: 12776 },
  ask: {
    state: (type) => party().req_12770(type),
    summon: (ticket, difficulty) => party().req_12771(ticket, difficulty),
    refresh: () => party().req_12772(),
    result: () => party().req_12775(),
    opened: () => party().req_12792(1),
  },
  events: {
    degree: 'LJZC_FLASH_DEGREE',
    view: 'LJZC_FLASHVIEW',
    cost: 'LJZC_FLASHVIEW_COST',
    times: 'LJZC_FLASHVIEW_MSG',
    monster: 'LJZC_FLASHVIEW_MONSTER',
    result: 'LJZC_FLASH_JSXX',
    chosen: 'LJZC_SEL_LEVEL',
    counts: ['LJZC_HDDJ_ID1', 'LJZC_HDDJ_ID2', 'LJZC_HDDJ_ID3', 'LJZC_HDDJ_ID4', 'LJZC_HDDJ_ID5'],
  },
  lineUp: BasicRule.kzzb_10_ljzc,
  returns: { event: GConst.MAINCITY_JUMP_LINGJIAN1, fight: GConst.MAINCITY_JUMP_LINGJIAN2 },
  explanation: LingJianConst.TYPE_EXPLAN_LJZC,
  tellsShares: false,
  shopClosed: () => gettext('灵鉴活动商店已经关闭'),
  pass: { data: 'LingJianZhanlingData', badges: PASS_POINTS.LJZC },
};
