/*
 * Flattens choice events into rows, with one choose column for each choice.
 */
import { CHOICE_EVENTS, type Choice, RESULTS } from '#content/tables/kit/choices';
import { table } from '#content/tables/kit/table';

/**
 * Gives number;label;cost_result;text, with further outcomes after bars. Results are written as
 * positions in RESULTS, so reordering that list changes the cells.
 */
const cell = ({ label, cost, outcomes }: Choice, i: number): string =>
  `${i + 1};${label};${cost.join(';')}_${outcomes.map(([result, text]) => `${RESULTS.indexOf(result)};${text}`).join('|')}`;

export default table(
  'parseDxcsj2Data',
  CHOICE_EVENTS.map(({ figure, title, story, talk, choices }, index) => ({
    id: index + 1,
    title,
    miaoshu: story,
    shijian_longgu: `${figure}|idle|24|${figure}|idle`,
    talk,
    ...Object.fromEntries(choices.map((choice, i) => [`choose${i + 1}`, cell(choice, i)])),
  })),
);
