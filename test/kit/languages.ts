/** Simplified Chinese, English and traditional Chinese, in the order of the client's language ids. */
export const LANGUAGES = ['cn', 'en', 'cht'] as const;
export type Language = (typeof LANGUAGES)[number];
