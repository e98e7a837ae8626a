import type { ResSource } from '../../tools/content/steps/res';

/** What the login stage needs: its windows, and the banned words for the names that players choose. */
const source: ResSource = {
  stage: 'login',
  resources: [{ name: 'filter_word_json', url: 'config/filter_word.json', type: 'json' }],
  groups: [{ name: 'login', keys: ['filter_word_json'], packages: ['dengluUI'] }],
};
export default source;
