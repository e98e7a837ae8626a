import { punctuation } from '@/engine/ui/punctuation';

/** Types of message 12321. */
export const CaptureStep = { offer: 1, close: 2, throw: 3, count: 4, result: 5 } as const;

export const BALL_ID = 190002;
export const FACE_SIGN = '_(´ཀ`」∠)_';
punctuation.standIns.set('´ཀ`', '´Д`');

const MOST_BALLS = 5;
const PERCENT_A_BALL = 20;

/** The fewest and the most balls that can be thrown. */
export const ballRange = (owned: number): [min: number, max: number] =>
  owned < 1 ? [0, 0] : [1, Math.min(owned, MOST_BALLS)];

/** In percent; `bonus` is in ten-thousandths. */
export const captureChance = (balls: number, bonus: number): number =>
  Math.max(1, Math.min(100, balls * PERCENT_A_BALL + Math.floor(bonus / 100)));

export const chanceMarkup = (chance: number): string =>
  `[color=${chance > 50 ? '#13c62a' : '#FF5b5b'}]${chance}%[/color]`;

export const isCapturable = (row: { type2: string; buhuo?: unknown } | undefined): boolean =>
  !row || (row.type2 === 'xiaoguai' && Number(row.buhuo) !== 1);
