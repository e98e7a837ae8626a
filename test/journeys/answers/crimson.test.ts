/*
 * Tries lost answers in the summon event `xingHong`, with cases that `summons` builds from its
 * ids.
 */
import { testLostAnswers } from './lostLine';
import { summons } from './summons';

testLostAnswers(
  summons({
    event: 'xingHong',
    key: 'xhmt',
    main: 'xinghongmingtan_ui',
    ids: { gift: 12570, summon: 12571, traits: 12572, fight: 12573 },
    show: 5000,
  }),
  undefined,
  'crimson',
);
