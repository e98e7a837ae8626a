import { parseArgs } from 'node:util';
import { LANGUAGES, type Language } from '@/core/settings';

/** That of the argument `--language`; an unknown one ends the program. */
export function chosenLanguage(): Language | undefined {
  const { language } = parseArgs({ options: { language: { type: 'string' } } }).values;
  const found = LANGUAGES.find((one) => one === language);
  if (language === undefined || found) return found;
  console.error(`--language takes one of: ${LANGUAGES.join(', ')}`);
  process.exit(2);
}
