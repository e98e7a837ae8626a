/** The texts that players agree to, one set for each family of channels: `resource/config/yinsi.txt` and so on. */
import { agreement, deletion, marked, privacy } from '#content/texts/agreements';
import type { Files, PlainStep } from '../step';

const plain = (text: string): string => text;
/**
 * The key becomes the ending of the file name, so '' gives yinsi.txt and 2 gives yinsi2.txt.
 */
const FAMILIES = { '': plain, 2: plain, _huawei: marked, _taptap: marked };

/**
 * The texts are the keys of the document. One that `marked` would change gets an empty line before
 * it in each family, even where `look` leaves its words as they are.
 */
const lines = (document: object, look: (text: string) => string) =>
  Object.keys(document)
    .map((text) => (marked(text) === text ? text : `\n${look(text)}`))
    .join('\n');

function documents(): Files {
  const files: Files = { 'resource/config/logoff.txt': lines(deletion, plain) };
  for (const [ending, look] of Object.entries(FAMILIES)) {
    files[`resource/config/yinsi${ending}.txt`] = lines(privacy, look);
    files[`resource/config/yonghu${ending}.txt`] = lines(agreement, look);
  }
  return files;
}

/**
 * Running `documents` once for its keys keeps the list of files equal to what `make` returns.
 */
const step: PlainStep = { inputs: ['content/texts/agreements.ts'], files: Object.keys(documents()), make: documents };
export default step;
