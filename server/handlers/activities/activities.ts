import { on } from '#server/api';
import { rows } from '#server/tables';
import { clock } from '@/engine/clock';

const DAY = 86_400;
const seconds = (): number => Math.round(clock.wall() / 1000);

// Gifts for days and tasks.
on(12401, () => ({ 1: 1, 2: 1, 3: 1, 4: 0, 5: 0, 6: 0, 7: 0 }));
on(12402, () => ({ wlmf: 0 }));
on(12413, () => ({ list: {}, num: 0 }));
on(12409, () => ({ endTime: seconds() + 2 * DAY, status: 0 }));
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
