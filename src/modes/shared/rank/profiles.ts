/*
 * Describes the rankings of four events as `ModeRank` objects: how to ask for the board, how to
 * read the reply, how to word it and when it closes. Two profiles build on `BOARD`, the other two
 * on `BOSS` and `bossEvent`, and each adds what is its own. All calls of `use` sit inside
 * functions, so other modules are looked up when a value is needed and not while this one loads.
 */
import { toParts } from '@/config/archive/cells';
import type { AnswerOf } from '@/core/net/messages';
import type { RankBoard } from '@/core/player/rankBoards';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { fromBoard, type ModeRank } from './ModeRank';

const rules = () => use('huodongRule');

/**
 * `satisfies` checks the members but keeps the exact type, so a profile that spreads this and
 * lacks a required member does not compile.
 */
const BOARD = {
  pack: 'dafuweng',
  reply: 12915,
  ask: (kind) => GameService.party.req_12915(kind),
  board: (reply) => fromBoard(reply as AnswerOf<12915>),
  score: (points) => gettext('时沙羁约：{0}', points),
  cardScore: (points) => gettext('{时沙羁约{0}}', points),
  place: String,
  rewardTitle: () => gettext('排行奖励'),
  gifts: [948001, 948002],
  prizeName: () => '',
  terms: () => [gettext('第{0}名', '1'), gettext('第{0}名', '2-10')],
  note: () => gettext('赛季结束时按名次发放奖励'),
  leavesByGround: true,
} as const satisfies Partial<ModeRank>;

export const DICE_RANK: ModeRank = {
  ...BOARD,
  folder: 'dafuweng/paihangbang',
  closesAt: () => rules().I.timeStamp_FuWeng_rank(),
  timeLeft: () => rules().I.rankCloseStr_FuWeng(),
  windows: () => use('FuWengCom').I,
  leave() {
    use('FuWengCom').I.destoryRank();
    use('FuWengCom').I.showMainWin();
  },
};

export const SANDS_RANK: ModeRank = {
  ...BOARD,
  folder: 'sands/paihangbang',
  closesAt: () => rules().I.timeStamp_Sands_rank(),
  timeLeft: () => rules().I.rankCloseStr_Sands(),
  windows: () => use('SandsCom').I,
  leave() {
    use('SandsCom').I.destoryRank();
    use('SandsCom').I.showMainWin();
  },
};

/**
 * Here the reply already has the shape of a `RankBoard` and passes unchanged, whereas `BOARD`
 * converts it with `fromBoard`.
 */
const BOSS = { board: (reply) => reply as RankBoard, gifts: [948101, 948102] } as const satisfies Partial<ModeRank>;

/** `row` of the table of rankings says how many points the rewards need; `term` is what the second prize is for. */
function bossEvent(name: 'LingJian' | 'XingHong', row: number, term: string) {
  const words = () => use(`${name}Const`);
  const data = () => use(`${name}Data`).I;
  // The second part of the row's score is the number needed: "1;200000" gives "200000". Without a
  // second part it is "0".
  const needed = () => [toParts(data().get_xls_hd_phb_by_id(row)?.score)[1] ?? '0', words().POINT_NAME_1];
  return {
    score: (points) => gettext('{0}：{1}', [words().POINT_NAME_1, points]),
    // The outer braces are part of the shown text: 23万 points give the point name and 23万 between
    // braces.
    cardScore: (points) => gettext('{{0}{1}}', [words().POINT_NAME_1, points]),
    place: (rank) => gettext('排名：[color=#ebbd30]{0}[/color]', rank),
    timeLeft: () => data().msgR_15_rankCloseStr(),
    rewardTitle: () => gettext('{0}邀约', words().RANKPRE_NAME),
    prizeName: () => words().SKIN_NAME,
    // `term` comes in untranslated, because `bossEvent` runs while the module loads; it is
    // translated at each call.
    terms: () => [gettext('第[color=#d25a00]1-100[/color]名奖励'), gettext(term)],
    note: () => gettext('获得{0}{1}可解锁排行奖励，活动结束后奖励通过邮件发放', needed()),
    windows: () => use(`${name}Com`).I,
  } satisfies Partial<ModeRank>;
}

export const LINGJIAN_RANK: ModeRank = {
  ...BOSS,
  ...bossEvent('LingJian', 3, '获得200000封神之枝奖励'),
  pack: 'lingjianphb',
  folder: 'lingjianphb',
  reply: 12751,
  ask: () => GameService.party.req_12751(),
  closesAt: () => rules().I.timeStamp_rank(rules().LINGJIAN_ID),
  leave: () => rules().stand_huodong_jump(rules().WIN_LINGJIAN),
  leavesByGround: false,
};

export const XINGHONG_RANK: ModeRank = {
  ...BOSS,
  ...bossEvent('XingHong', 1, '获得200000幽渊之枝奖励'),
  pack: 'xinghongphb',
  folder: 'xinhongphb',
  reply: 12601,
  ask: () => GameService.party.req_12601(),
  closesAt: () => rules().I.timeStamp_xinghong_rank(),
  leave: () => rules().stand_huodong_jump('xhmt'),
  leavesByGround: true,
};
