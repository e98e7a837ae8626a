import { on } from '../api';

// No guide of the first visit is left to show.
on(1000, () => ({ list: {} }));
on(3000, () => ({ zhengZhanLevel: 1 }));
on(3001, () => ({}));
on(12855, () => ({ type: 1 }));
