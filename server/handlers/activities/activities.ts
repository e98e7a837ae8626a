import { on } from '#server/api';
import { rows } from '#server/tables';

on(12546, () => ({ list: {} }));
on(12548, (_, { type }) => {
  const charges = rows('huodongInfo.parseRedBoxPay').map(({ id }) => [id, { status: 0, num: 0 }]);
  return { type, list: Object.fromEntries(charges) };
});

// The festival box.
on(13034, (_, { type }) => ({ type, list: {}, price: 0, day: 0 }));
on(13036, () => ({ list: {} }));

// Nothing on the client reads these; it asks all the same.
for (const cmd of [12201, 12205, 12257, 12258] as const) on(cmd, () => ({}));
