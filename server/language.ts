import type { Language } from '@/core/settings';
import { type Translator, translator } from './translator';

/** The built catalogues of the client's texts and of its tables. */
const CATALOGUES: Readonly<Record<Language, readonly string[]>> = {
  'zh-CN': [],
  'zh-TW': ['config.zh-TW.json', 'i18n/zh_cht.json'],
  en: ['config.en-US.json', 'i18n/en_US.json'],
};
const CHINESE = /\p{Script=Han}/u;
const translators = new Map<Language, Translator>();

function translatorFor(language: Language): Translator {
  let found = translators.get(language);
  if (!found) {
    const read = (file: string) =>
      JSON.parse(new TextDecoder().decode(contentFiles.readNow(`resource/config/${file}`)!)) as object;
    found = translator(Object.assign({}, ...CATALOGUES[language].map(read)));
    translators.set(language, found);
  }
  return found;
}

/**
 * Marks a text that a player has typed, so that it is stored and sent untranslated. The result is a `String` object: JSON
 * writes it as a plain string, and `translated` skips it. `===` never finds it equal to a string.
 */
export const typed = (text: string): string => Object(text);

/** Outgoing data with its Chinese texts in the server's language; texts that no catalogue has stay as they are. */
export function translated<T>(data: T, language: Language): T {
  if (language === 'zh-CN' || data === undefined) return data;
  const translate = translatorFor(language);
  const words = (_: string, value: unknown) =>
    typeof value === 'string' && CHINESE.test(value) ? (translate(value) ?? value) : value;
  return JSON.parse(JSON.stringify(data, words));
}
