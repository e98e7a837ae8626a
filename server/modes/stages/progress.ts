/*
 * Keeps each player's scores, claimed gifts and curses for the two stage events, and derives from
 * them what may be fought, claimed and chosen. Stars, open stages and chapter states are not
 * stored: they are worked out from the scores and the tables on each call. `stageState` gathers
 * them into one answer, which `claimChapter` also uses as its check. Weekly data needs no timer,
 * since it is reset or filtered when it is read.
 */
import { STAGE_CURSES, type StageEventName } from '#content/tables/kit/stageEvents';
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { eventOf } from '#server/calendar';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import type { AnswerOf } from '@/core/net/messages';

/** How far a player is in the fog island and in the ruined domain. */

const [NOT_YET, DUE, CLAIMED] = [0, 1, 2];
const DIFFICULTIES = [1, 2, 3, 4, 5];
export const STARS = [1, 2, 3] as const;
/** The stars that open the next stage. */
const TO_GO_ON = 2;
/** The event's lasting form begins with the second difficulty. */
const LASTING_START = 6;
const WEEK = 7 * 86_400_000;

/** Those of the fog island that are there only while the event runs. */
export const stagesOfEvent = () => Array.from({ length: LASTING_START - 1 }, (_, i) => i + 1);

/**
 * One event's state for one player. The functions below change it in place, so callers must not
 * hold on to copies.
 */
interface Progress {
  /** Best scores by stage; a stage has one once it was won. */
  scores: Record<number, number>;
  /** Claimed gifts as "stage_star". */
  gifts: Set<string>;
  /** Difficulties whose chapter gift is claimed. */
  chapters: Set<number>;
  /**
   * Curse ids as they were chosen, perhaps in an earlier week; read them through `chosenCurses`,
   * which drops those no longer on offer.
   */
  curses: readonly number[];
  /**
   * May lie beyond the highest open stage; `stageState` caps it for the client.
   */
  select: number;
  /**
   * `week` is the start of the week that `count` belongs to. The initial 0 matches no present
   * week, so the first read stamps it.
   */
  doubled: { week: number; count: number };
}

/**
 * Scores are given in stage order from stage 1: [300, 170] becomes { 1: 300, 2: 170 } with stage 3
 * selected. A player with scores also starts with the second and third curse on offer.
 */
const begun = (event: StageEventName, scores: readonly number[], gifts: readonly string[]): Progress => ({
  scores: Object.fromEntries(scores.map((score, i) => [i + 1, score])),
  gifts: new Set(gifts),
  chapters: new Set(),
  curses: scores.length ? offeredCurses(event).slice(1, 3) : [],
  select: scores.length + 1,
  doubled: { week: 0, count: 0 },
});

export const stageProgress = perPlayer(({ isMidGame }): Record<StageEventName, Progress> => {
  const claimed = ['1_1', '1_2', '1_3', '2_1', '2_2', '3_1'];
  return {
    fogIsland: begun('fogIsland', isMidGame ? [310, 290, 280, 290, 160, 180] : [], isMidGame ? claimed : []),
    ruinedDomain: begun('ruinedDomain', isMidGame ? [300, 170] : [], isMidGame ? claimed.slice(0, 2) : []),
  };
});

const tablesOf = {
  fogIsland: {
    stages: 'FogIslandData.parse_xls_miwuqundao_zhandou',
    settings: 'FogIslandData.parse_xls_miwuqundao_changliang',
    chapters: 'FogIslandData.parse_xls_miwuqundao_zhangjie',
    monsters: 'FogIslandData.parse_xls_miwuqundao_monster',
  },
  ruinedDomain: {
    stages: 'RuinedDomainConfig.parse_xls_RDomain_zhandou',
    settings: 'RuinedDomainConfig.parse_xls_RDomain_changliang',
    chapters: 'RuinedDomainConfig.parse_xls_RDomain_zhangjie',
    monsters: 'RuinedDomainConfig.parse_xls_RDomain_monster',
  },
} as const;

export const stageRow = (event: StageEventName, id: unknown) => row(tablesOf[event].stages, id);
const chapterRow = (event: StageEventName, nandu: unknown) => row(tablesOf[event].chapters, nandu, 'nandu');
export const settingsOf = (event: StageEventName) => row(tablesOf[event].settings, 1);
/**
 * Monster rows are numbered by stage and layer together: stage 7, layer 2 is row 72.
 */
export const guardianOf = (event: StageEventName, id: number, layer: number): number =>
  row(tablesOf[event].monsters, 10 * id + layer).monster;

/**
 * Counts the thresholds that the score reaches. `xingji` holds parts split by "|", each with its
 * threshold after the ";". With thresholds of, say, 100, 150 and 300, a score of 180 gives 2
 * stars.
 */
export function starsOf(event: StageEventName, score = 0): number {
  const thresholds = settingsOf(event)
    .xingji.split('|')
    .map((part) => Number(part.split(';')[1]));
  return thresholds.filter((threshold) => score >= threshold).length;
}

/**
 * A stage that was never won has no score, which `starsOf` takes as 0.
 */
const starsAt = (player: Player, event: StageEventName, id: number): number =>
  starsOf(event, stageProgress(player)[event].scores[id]);

/** The last stage that was won; 0 for none. */
export const lastWon = (player: Player, event: StageEventName): number =>
  Math.max(0, ...Object.keys(stageProgress(player)[event].scores).map(Number));

/** The highest stage that can be fought on the way from the first one. */
function highestStage(player: Player, event: StageEventName): number {
  // While the event is closed, the fog island starts at its lasting form, so a newcomer can fight
  // stage 6 without the five before it.
  const start = event === 'fogIsland' && !eventOf(player, event).isOpen ? LASTING_START : 1;
  const won = Object.keys(stageProgress(player)[event].scores).map(Number);
  // A win with too few stars keeps its own stage open but not the next: stage 6 gives 6 with one
  // star and 7 with two.
  const opened = won.map((id) => id + Number(starsAt(player, event, id) >= TO_GO_ON));
  // The number of rows serves as the last stage id, so ids must run from 1 without gaps.
  return Math.min(rows(tablesOf[event].stages).length, Math.max(start, ...opened));
}

/** The lasting form of the fog island is open beside the event, and both share their stages. */
export const isFightable = (player: Player, event: StageEventName, stage: number): boolean =>
  stage <= highestStage(player, event) || (event === 'fogIsland' && stage === LASTING_START);

function chapterState(player: Player, event: StageEventName, nandu: number): number {
  const { chapters } = stageProgress(player)[event];
  const stages = rows(tablesOf[event].stages).filter((stage) => stage.nandu === nandu);
  // Must come before the star check, which still holds after the claim and would make the gift due
  // again.
  if (chapters.has(nandu)) return CLAIMED;
  return stages.every(({ id }) => starsAt(player, event, id!) === STARS.length) ? DUE : NOT_YET;
}

export function claimGift(player: Player, event: StageEventName, id: number, star: number): void {
  const { gifts } = stageProgress(player)[event];
  // `refuse` has to end the call here, as nothing else keeps the lines below from paying out.
  if (starsAt(player, event, id) < star || gifts.has(`${id}_${star}`)) refuse('暂未解锁该奖励');
  gifts.add(`${id}_${star}`);
  // The stage's gift ids are listed in star order, so star 1 is at index 0.
  award(player, row('mGift.parseData', stageRow(event, id).gift.split(';')[star - 1]).item);
}

export function claimChapter(player: Player, event: StageEventName, nandu: number): void {
  const progress = stageProgress(player)[event];
  const { gift } = chapterRow(event, nandu);
  // A difficulty that is not in `DIFFICULTIES` has no entry here and so can't equal `DUE`.
  if (stageState(player, event).nandu_list?.[nandu] !== DUE) refuse('尚未解锁');
  progress.chapters.add(nandu);
  award(player, row('mGift.parseData', gift).item);
}

/** The runs of this week that brought double fragments. */
export function doubledRuns(player: Player, event: StageEventName): { count: number } {
  const { doubled } = stageProgress(player)[event];
  // Returns the stored object itself, also after a reset, so a caller can raise `count` on it
  // directly.
  return doubled.week === startOf('week') ? doubled : Object.assign(doubled, { week: startOf('week'), count: 0 });
}

/** Message 13200. */
export function stageState(player: Player, event: StageEventName): AnswerOf<13200> {
  const { scores, gifts, select } = stageProgress(player)[event];
  const highest = highestStage(player, event);
  const list = rows(tablesOf[event].stages).map(({ id, nandu }) => {
    const [gift1, gift2, gift3] = STARS.map((star) => Number(gifts.has(`${id}_${star}`)));
    // Despite its name, `lock` is 1 for a stage that is open and 0 for one that is not.
    return { id: id!, nandu: nandu!, lock: Number(id! <= highest), fenshu: scores[id!] ?? 0, gift1, gift2, gift3 };
  });
  // `allstar` adds up the stars of the last difficulty alone.
  const last = list.filter(({ nandu }) => nandu === DIFFICULTIES.at(-1));
  return {
    list: list as AnswerOf<13200>['list'],
    nandu_list: Object.fromEntries(DIFFICULTIES.map((nandu) => [nandu, chapterState(player, event, nandu)])),
    allstar: last.reduce((sum, { id }) => sum + starsAt(player, event, id), 0),
    highest,
    select: Math.min(select, highest),
    times: doubledRuns(player, event).count,
  };
}

/** Another choice of curses each week. */
export function offeredCurses(event: StageEventName): number[] {
  // Neighbouring weeks get neighbouring numbers, which is what moves the choice on.
  const week = Math.floor(startOf('week') / WEEK);
  // The offer starts 5 places further each week, and the ruined domain is 7 places ahead of the
  // fog island. With 30 curses, week 3 starts at 15 and 22.
  const first = (5 * week + (event === 'fogIsland' ? 0 : 7)) % STAGE_CURSES.length;
  const count = Number(settingsOf(event).citiao_num);
  // Takes a row of neighbours that wraps at the end of the table, as ids counted from 1. With 30
  // curses, a start of 28 and a count of 4, that is 29, 30, 1, 2, sorted to 1, 2, 29, 30.
  return Array.from({ length: count }, (_, i) => 1 + ((first + i) % STAGE_CURSES.length)).sort((a, b) => a - b);
}

/** Those that the player has chosen of this week's. */
export function chosenCurses(player: Player, event: StageEventName): number[] {
  const offered = offeredCurses(event);
  // Filters without deleting, so a curse chosen twice stays twice, and a stored one counts again
  // once it is back on offer.
  return stageProgress(player)[event].curses.filter((id) => offered.includes(id));
}

/**
 * Ids count from 1 and the table from 0. A curse chosen twice scores twice.
 */
export const scoreOf = (curses: readonly number[]): number =>
  curses.reduce((sum, id) => sum + STAGE_CURSES[id - 1]!.score, 0);
