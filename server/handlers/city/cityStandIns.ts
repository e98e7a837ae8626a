import { on } from '#server/api';

/** What the main city asks at every start of features that have no handlers of their own yet. */

// TODO(activities): no login days run, and the box is empty.
on(12541, () => ({ count: 0, list: [], count_list: [] }));
on(12544, () => ({ list: {} }));
