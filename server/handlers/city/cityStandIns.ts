import { on } from '#server/api';

/** What the main city asks at every start of features that have no handlers of their own yet. */

// TODO(activities): today's sign-in is done.
on(12403, () => ({ day: 1, state: 1 }));

// TODO(activities): no login days run, and the box is empty.
on(12533, () => ({ day: 0, list: {} }));
on(12541, () => ({ count: 0, list: [], count_list: [] }));
on(12544, () => ({ list: {} }));

// TODO(modes): the passes of the event modes are empty.
on(12593, () => ({ gwzl_level: 0, gwhd_zljy: 0, ljzc_zljy: 0, zl_active: 0, need_exp: 0, list: [] }));
on(13120, () => ({ mwzl_level: 0, mwhd_zljy: 0, mwzl_active: 0, mwzl_start_time: 0, need_exp: 0, list: [] }));
for (const tasks of [12595, 13122] as const) on(tasks, () => ({ list: [] }));

