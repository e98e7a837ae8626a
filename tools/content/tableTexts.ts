/*
 * Collects the distinct texts from the rows of the tables and looks each up in one joined
 * dictionary. Texts without English are returned as a list for the caller to deal with, not
 * thrown.
 */
import * as characters from '#content/tables/kit/characters';
import * as pets from '#content/tables/kit/pets';
import { englishOf } from '#content/tables/kit/words';
import { translator } from '#server/translator';
import { TEXTS } from '@/config/archive/cells';
import { toTraditional } from './traditional';

type Texts = Record<string, string>;

/** The texts in the cells of the design tables in the other languages, and those that have no English. */
export function translateTables(tables: readonly { rows: readonly object[] }[], dictionaries: readonly Texts[]) {
  // Where two sources have the same key, the later one wins, so the given dictionaries override
  // the names from the kit.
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
    // Also for texts that are missing in English.
    traditional[text] = toTraditional(text);
  }
  return { english, traditional, missing };
}

/**
 * Goes down through arrays and objects with one shared set, reading values but not keys. Numbers
 * and null add nothing.
 */
function textsIn(data: unknown, found = new Set<string>()): Set<string> {
  if (typeof data === 'string') for (const text of data.match(TEXTS) ?? []) found.add(text);
  else if (data && typeof data === 'object') for (const value of Object.values(data)) textsIn(value, found);
  return found;
}
