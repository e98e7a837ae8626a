/*
 * Compares the request ids that the server handles for the events and the home with the ids found
 * in the source text of the cases beside it. An id must have either a case or an excuse, never
 * both. A new handler therefore fails the test until one of the two is added.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { gameHandlers } from '#server/api';
import { modulesIn } from '#server/modules';

/** A case's name begins with its id, and twins list theirs by name. */
const ID = /(?:^\s*'?|[a-z]+: )(\d{4,5})(?=:| [a-z]|,| })/gm;

/** Requests of the events and of the home for which no lost answer is tried. */
const EXCUSED: Readonly<Record<string, readonly number[]>> = {
  'only ask': [
    ...[2037, 2707, 3500, 12480, 12483, 12495, 12530, 12534, 12541, 12544, 12546, 12548, 12556, 12590, 12595, 12641],
    ...[12710, 12713, 12790, 12801, 12832, 12845, 12850, 12900, 12902, 12904, 12905, 12909, 12912, 12920, 13001, 13020],
    ...[13032, 13034, 13036, 13038, 13050, 13101, 13105, 13107, 13109, 13112, 13122, 13200, 13203, 13205, 13209, 13221],
    ...[13224, 13322, 13400, 13403, 13405, 13409, 12574, 12575, 12774, 12775],
  ],
  'nothing follows from them': [12201, 12205, 12257, 12258, 12481, 12592, 12792],
  'keep a choice, and come to the same when they are sent twice': [
    ...[12482, 12485, 12487, 12502, 12532, 12566, 12834, 12855, 13021, 13204, 13206, 13404, 13406],
  ],
  'lead on in a fight, which the client asks about after a lost connection': [13208, 13408],
  'no player gets to its page': [12800],
};

test('whatever the events and the home take or give has a case of a lost answer', async () => {
  // Loading the modules fills `gameHandlers`, so this has to happen before its keys are read
  // below.
  for (const folder of ['activities', 'home']) await modulesIn(`server/handlers/${folder}`);
  for (const file of ['board', 'eventShops', 'modePasses', 'stages', 'summon']) {
    await import(`../../../server/handlers/modes/${file}.ts`);
  }
  const excused = Object.values(EXCUSED).flat();
  // Read as text, without running the cases. `'12906 a blessing'`, `12488: {` and `gift: 12570,`
  // each yield their id, so the twins that pass ids to `summons` count too.
  const cases = readdirSync(import.meta.dirname)
    .filter((file) => !file.startsWith('coverage'))
    .flatMap((file) => [...readFileSync(`${import.meta.dirname}/${file}`, 'utf8').matchAll(ID)])
    .map(([, id]) => Number(id));
  const known = Object.keys(gameHandlers).map(Number);
  // `both` also catches an excuse whose handler is gone. Comparing lists instead of lengths makes
  // a failure name the ids.
  expect({
    without: known.filter((id) => !cases.includes(id) && !excused.includes(id)),
    both: excused.filter((id) => cases.includes(id) || !known.includes(id)),
  }).toEqual({ without: [], both: [] });
});
