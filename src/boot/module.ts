import './figures';
import './game/Main';

/** The game module: every class of the client that the login screen does without. */
import.meta.glob(['../**/index.ts', '!../engine/**'], { eager: true });
