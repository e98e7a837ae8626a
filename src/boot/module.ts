import './figures';
import './game/Main';
import { GAME_SCRIPT, scriptEnds } from './page/scripts';

/** The game module: every class of the client that the login screen does without. */
import.meta.glob(['../**/index.ts', '!../engine/**'], { eager: true });
scriptEnds(GAME_SCRIPT);
