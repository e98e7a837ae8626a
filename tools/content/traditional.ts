import { ConverterFactory, Locale } from 'opencc-js';

/** The counter of animals, which is written as the adverb "only" in simplified Chinese. */
const COUNTER = /(?<=[\dX一二两三四五六七八九十几每这那哪某半]|\{\d\})只(?![有要是能会剩靠在收认])/g;

const convert = ConverterFactory(Locale.from.cn, Locale.to.twp);

/** Simplified Chinese as it is written in Taiwan. Slow to load: import it only when it is needed. */
export const toTraditional = (text: string): string => convert(text.replace(COUNTER, '隻'));
