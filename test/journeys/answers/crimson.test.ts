import { testLostAnswers } from './lostLine';
import { summons } from './summons';

testLostAnswers(
  summons({ event: 'xingHong', key: 'xhmt', main: 'xinghongmingtan_ui', first: 12570, show: 5000 }),
  undefined,
  'crimson',
);
