/*
 * Builds the task rows of the card board, where each goal is a counter and a target joined into
 * one string.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Cards that were turned, and grand prizes that were found. */
const [CARDS, PRIZES] = [1, 2];
/**
 * The text repeats the target by hand, so change both together.
 */
const TASKS = [
  ['翻开5张卡牌', CARDS, 5, '210023;2'],
  ['翻开20张卡牌', CARDS, 20, '210023;4|210001;30000'],
  ['翻开60张卡牌', CARDS, 60, '210023;8|180000;1'],
  ['找到1份自选大奖', PRIZES, 1, '210023;3'],
  ['找到5份自选大奖', PRIZES, 5, '210023;6|171002;1'],
] as const;

/**
 * Turning 5 cards gives `canshu` `1;5`, finding 1 grand prize gives `2;1`.
 */
export default table(
  'GqbbData._xls_hd_xiaochu_renwu',
  TASKS.map(([task, counts, target, items], i) => ({
    id: i + 1,
    task,
    canshu: `${counts};${target}`,
    gift: gift(items, '刮卡任务奖励'),
  })),
);
