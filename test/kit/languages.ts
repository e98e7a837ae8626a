import { LANGUAGES as SETTINGS } from '@/core/settings';

/** Simplified Chinese, English and traditional Chinese, in the order of the client's language ids. */
export const LANGUAGES = ['cn', 'en', 'cht'] as const;
export type Language = (typeof LANGUAGES)[number];

/** The same language as the operator's settings and the sample server name it. */
export const settingOf = (language: Language) => SETTINGS[LANGUAGES.indexOf(language)]!;
