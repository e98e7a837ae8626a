import type { ResSource } from '../../tools/content/steps/res';

/** The banned words, which the login stage needs for the names that players choose. */
const source: ResSource = {
  stage: 'login',
  resources: [{ name: 'filter_word_json', url: 'config/filter_word.json', type: 'json' }],
  groups: [{ name: 'login', keys: ['filter_word_json'] }],
};
export default source;
