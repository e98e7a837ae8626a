import { on } from '#server/api';

// Nothing on the client reads these; it asks all the same.
for (const cmd of [12201, 12205, 12257, 12258] as const) on(cmd, () => ({}));
