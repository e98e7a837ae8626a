import type { AnswerOf } from '@/core/net/messages';
import type { RankBoard, RankEntry, RankLine } from '@/core/player/rankBoards';
import { view } from '@/engine/ui/view';

/** The packages with the looks of such a ranking; all have the same components. */
export type RankPackage = 'dafuweng' | 'lingjianphb' | 'xinghongphb';
export const looksOf = (name: RankPackage) => {
  const pack = name as 'dafuweng';
  return {
    window: view(pack, 'phb_ui'),
    row: view(pack, 'rankRow'),
    rewards: view(pack, 'phb_tc1'),
    prize: view(pack, 'rankPrize'),
  };
};
export type RankLooks = ReturnType<typeof looksOf>;

/** All that differs between the rankings of the event modes. */
export interface ModeRank {
  pack: RankPackage;
  /** The folder of its pictures. */
  folder: string;
  reply: 12601 | 12751 | 12915;
  /** `kind` 1 is the week's ranking of the boards. */
  ask(kind: number): void;
  board(reply: AnswerOf<12601 | 12751 | 12915>): RankBoard;
  /** An entry's points, in the list and on a card. */
  score(points: string): string;
  cardScore(points: string): string;
  place(rank: number): string;
  /** When it closes, in milliseconds of the server's clock. */
  closesAt(): number;
  timeLeft(): string;
  /** On the button that shows the rewards. */
  rewardTitle(): string;
  gifts: readonly number[];
  /** The caption of a prize that brings no known outfit. */
  prizeName(): string;
  /** What each of the two prizes is for, and when they come. */
  terms(): readonly [string, string];
  note(): string;
  windows(): { showRankReward(order: number): void; destroyRankReward?(): void; destoryRankReward?(): void };
  /** Back to the mode's main window. */
  leave(): void;
  /** A tap beside the ranking leaves it, too. */
  leavesByGround: boolean;
}

const byLevel = <T extends { jifen: number | string }>({ jifen, ...entry }: T) => ({ ...entry, level: jifen });

/** The boards call the points by another name. */
export function fromBoard({ myrank, ranklist }: AnswerOf<12915>): RankBoard {
  const entries = Object.entries(ranklist ?? {}).map(([key, entry]) => [key, byLevel(entry) as RankEntry]);
  return {
    myrank: myrank && (byLevel(myrank) as RankLine & { rank: number | string }),
    ranklist: Object.fromEntries(entries),
  };
}
