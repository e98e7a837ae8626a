import { on } from '#server/api';

/** What the main city asks at every start of features that have no handlers of their own yet. */

// TODO(activities): today's sign-in is done.
on(12403, () => ({ day: 1, state: 1 }));

// TODO(activities): no login days run, and the box is empty.
on(12533, () => ({ day: 0, list: {} }));
on(12541, () => ({ count: 0, list: [], count_list: [] }));
on(12544, () => ({ list: {} }));
