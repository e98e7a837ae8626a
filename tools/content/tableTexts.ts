import * as characters from '#content/tables/kit/characters';
import * as pets from '#content/tables/kit/pets';
import { englishOf } from '#content/tables/kit/words';
import { TEXTS } from '@/config/archive/cells';
import { toTraditional } from './traditional';

type Texts = Record<string, string>;

/** Translates by a dictionary: the text, or nothing when the dictionary has no words for it. */
export type Translator = (text: string) => string | undefined;

/**
 * An entry with "{0}", "{1}" and so on stands for all texts of its form; what is in their places is translated by
 * itself. The entry that says most about a text wins.
 */
export function translator(dictionary: Readonly<Texts>): Translator {
  const forms = Object.entries(dictionary)
    .map(([source, target]) => ({ parts: source.split(/\{\d\}/), target }))
    .filter(({ parts }) => parts.length > 1)
    .sort((a, b) => b.parts.join('').length - a.parts.join('').length)
    .map(({ parts, target }) => ({ form: new RegExp(`^${parts.map(literal).join('(.+?)')}$`, 's'), target }));
  const translate: Translator = (text) => {
    if (Object.hasOwn(dictionary, text)) return dictionary[text];
    if (!/\p{Script=Han}/u.test(text)) return text;
    for (const { form, target } of forms) {
      const values = form.exec(text)?.slice(1).map(translate);
      if (values?.every((value) => value !== undefined)) return target.replace(/\{(\d)\}/g, (_, n) => values[n]!);
    }
    return undefined;
  };
  // Words that stand within other texts begin with a small letter.
  return (text) => translate(text)?.replace(/^[a-z]/, (first) => first.toUpperCase());
}

const literal = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The texts in the cells of the design tables in the other languages, and those that have no English. */
export function translateTables(tables: readonly { rows: readonly object[] }[], dictionaries: readonly Texts[]) {
  const toEnglish = translator(
    Object.assign({}, englishOf(Object.values(characters)), englishOf(pets.OWN_SKILLS), ...dictionaries),
  );
  const english: Texts = {};
  const traditional: Texts = {};
  const missing: string[] = [];
  for (const text of textsIn(tables.map(({ rows }) => rows))) {
    const translated = toEnglish(text);
    if (translated === undefined) missing.push(text);
    else english[text] = translated;
    const converted = toTraditional(text);
    if (converted !== text) traditional[text] = converted;
  }
  return { english, traditional, missing };
}

function textsIn(data: unknown, found = new Set<string>()): Set<string> {
  if (typeof data === 'string') for (const text of data.match(TEXTS) ?? []) found.add(text);
  else if (data && typeof data === 'object') for (const value of Object.values(data)) textsIn(value, found);
  return found;
}
