/*
 * Maps mode codes to records that tell one shared line-up window how to behave: where closing
 * leads, which panel to build, which request starts the fight and, for some modes, which stored
 * line-up, frame, status or dialog applies. Requests, panels and texts sit inside functions, so
 * they run when the window needs them and not while the table loads. The two board modes come from
 * one factory; the others are written out.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import type { ModuleKey } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { AbyssPanel } from './panels/AbyssPanel';
import { BoardPanel } from './panels/BoardPanel';
import { BossEventPanel, LING_JIAN, SCARLET_BEACH } from './panels/BossEventPanel';
import { DungeonPanel, multiplierOf } from './panels/DungeonPanel';
import { EndlessPanel } from './panels/EndlessPanel';
import type { ModeArguments, ModePanel, PanelHost } from './panels/ModePanel';
import { TowerPanel } from './panels/TowerPanel';
import type { StatusSource } from './status';

export interface LineUpParams {
  /** The mode code: one of the `kzzb_` constants of `BasicRule`. */
  copYtype: number;
  canshu?: unknown;
}

declare module '@/core/openModule' {
  interface ModuleParams {
    kzzb: LineUpParams;
  }
}

/** What differs between the modes that share the line-up window. */
export interface Mode {
  /** The module that closing the window opens. */
  back: readonly [key: ModuleKey, param?: unknown];
  /** Sends the entry request, once the line-up is accepted. */
  enter(args: ModeArguments): void;
  panel(host: PanelHost): ModePanel;
  pickerMode?: number;
  /** Which of the stored line-ups it uses. */
  playing?: number;
  /** In place of the usual frames of characters and pets. */
  frame?: string;
  status?: { source: StatusSource; leaderFallen(): string; followerFallen(): string };
  /** The mode's own two-button dialog. */
  ask?(text: string, onYes: () => void): void;
  /** The only characters that may fight; null while they are not known. */
  allowed?(): number[] | null;
}

const BOARD_LINE_UP = 9;
const BOARD_PAGE = 4;
const START_FIGHT = 1;
/**
 * A function, so the labels are looked up for each dialog. The `as const` tuple gives the spread a
 * fixed length of two, which puts `onYes` in fourth place in the dialog calls.
 */
const answers = () => [gettext('确定'), gettext('取消')] as const;

/**
 * Both board modes share the line-up, picker mode and return page; `isFinalBoss` only reaches the
 * panel, which uses it to decide whether to read a challenge row.
 */
const board = (isFinalBoss: boolean): Mode => ({
  back: ['dafuweng', BOARD_PAGE],
  // The same request sent with 0, as `BoardPanel` does, asks for the state.
  enter: () => GameService.party.req12911(START_FIGHT),
  panel: (host) => new BoardPanel(host, isFinalBoss),
  pickerMode: BasicRule.modeTypeTc_3_dafw,
  playing: BOARD_LINE_UP,
  // Null and an empty array differ: without a state the answer is null, but a state that lacks
  // `role_list` gives `[]`, so no character may fight. Values such as "12" become the number 12.
  allowed: () => {
    const state = use('boardInPlay')().data().get12911();
    return state ? Object.values(state.role_list ?? {}).map(Number) : null;
  },
});

/**
 * A code without an entry yields undefined, which the value type makes callers check for.
 */
export const MODES: Readonly<Record<number, Mode | undefined>> = {
  [BasicRule.kzzb_1_dxc]: {
    back: ['dungeons'],
    enter: ({ id, index, tiao }) => {
      GameService.copy.req12310(id, index, multiplierOf(tiao));
      // Overwrites just these three fields of the shared object, right after the request is issued
      // and without waiting for a reply.
      Object.assign(GConst.dxcTempData, { zhangjie: -1, guanqia: -1, beishu: -1 });
    },
    panel: (host) => new DungeonPanel(host),
  },
  [BasicRule.kzzb_2_wgsy]: {
    back: ['wuguangshenyuan'],
    enter: ({ floor, type }) => GameService.copy.req12381(floor, type),
    panel: (host) => new AbyssPanel(host),
  },
  [BasicRule.kzzb_3_ysmj]: {
    back: ['trialtower'],
    enter: () => GameService.trialTower.req12432(),
    panel: (host) => new TowerPanel(host),
    pickerMode: BasicRule.modeTypeTc_1_ysmj,
    status: {
      source: 'trialTower',
      leaderFallen: () => gettext('主战角色已阵亡，无法进入月神梦境'),
      followerFallen: () => gettext('随从角色已阵亡，无法进入月神梦境'),
    },
    ask: (text, onYes) => use('TrialTowerCommon').I.showTrialTowerTip(text, ...answers(), onYes),
  },
  [BasicRule.kzzb_4_wjms]: {
    back: ['wujinmoshi'],
    enter: () => GameService.endless.reqEnter(),
    panel: (host) => new EndlessPanel(host),
    pickerMode: BasicRule.modeTypeTc_2_wjms,
    frame: 'dkuang4',
    status: {
      source: 'endless',
      leaderFallen: () => gettext('主战角色已阵亡，无法进入无尽噩梦'),
      followerFallen: () => gettext('随从角色已阵亡，无法进入无尽噩梦'),
    },
    ask: (text, onYes) => use('EndlessCommon').I.showEndlessTip(text, ...answers(), onYes),
  },
  [BasicRule.kzzb_5_xhmt]: {
    back: ['xhmt'],
    enter: () => GameService.party.req_12573(),
    panel: (host) => new BossEventPanel(host, SCARLET_BEACH),
  },
  [BasicRule.kzzb_6_dfwMx]: board(false),
  [BasicRule.kzzb_7_dfwBoss]: board(true),
  [BasicRule.kzzb_10_ljzc]: {
    back: ['lingjian'],
    enter: () => GameService.party.req_12773(),
    panel: (host) => new BossEventPanel(host, LING_JIAN),
  },
};
