import { parseArgs } from 'node:util';
import { LANGUAGES, type Language } from '@/core/settings';

/** That of the argument `--language`; any other argument, or an unknown language, ends the program. */
export function chosenLanguage(): Language | undefined {
  try {
    const { language } = parseArgs({ options: { language: { type: 'string' } } }).values;
    const found = LANGUAGES.find((one) => one === language);
    if (language === undefined || found) return found;
  } catch (error) {
    console.error((error as Error).message);
  }
  console.error(`--language takes one of: ${LANGUAGES.join(', ')}`);
  process.exit(2);
}
