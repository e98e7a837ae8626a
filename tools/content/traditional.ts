import { ConverterFactory, Locale } from 'opencc-js';

/** Simplified Chinese as it is written in Taiwan. Slow to load: import it only when it is needed. */
export const toTraditional = ConverterFactory(Locale.from.cn, Locale.to.twp);
