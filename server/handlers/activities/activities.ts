import { on } from '#server/api';

// The client asks for these, but reads nothing of the answers.
for (const cmd of [12201, 12205, 12257, 12258] as const) on(cmd, () => ({}));
