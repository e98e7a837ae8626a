import { seeded } from '#server/world/testRun';
import { setRandom } from '@/engine/random';

/** Loading this seeds the game's chance, so that no test fails by luck. `SEED=7` gives every test another course. */
setRandom(seeded(Number(process.env.SEED ?? 1)));
