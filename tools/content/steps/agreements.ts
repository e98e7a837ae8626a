/** The texts that players agree to, one set for each family of channels: `resource/config/yinsi.txt` and so on. */
import { agreement, deletion, marked, privacy } from '#content/texts/agreements';
import type { BuildStep } from '../build';

const plain = (text: string): string => text;
const FAMILIES = { '': plain, 2: plain, _huawei: marked, _taptap: marked };

const step: BuildStep = {
  order: 20,
  inputs: ['content/texts/agreements.ts'],
  run({ write }) {
    const lines = (document: object, look: (text: string) => string) =>
      Object.keys(document)
        .map((text) => (marked(text) === text ? text : `\n${look(text)}`))
        .join('\n');
    for (const [ending, look] of Object.entries(FAMILIES)) {
      write(`resource/config/yinsi${ending}.txt`, lines(privacy, look));
      write(`resource/config/yonghu${ending}.txt`, lines(agreement, look));
    }
    write('resource/config/logoff.txt', lines(deletion, plain));
  },
};
export default step;
