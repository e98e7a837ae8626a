import type { SceneId } from '../../maps/scenes';

export const ENDLESS_STAGES = 60;

/** Names of the difficulties, of ten stages each. */
export const DIFFICULTY_NAMES = ['封印的恶魔', '初醒的恶魔', '暴虐的恶魔', '无尽的恶魔', '骇人的恶魔', '狰狞的恶魔'];

/** The nightmare's maps count up from the first; the boss nodes are fought on that one, the others wander. */
export const ENDLESS_MAP = 5001;
export const ENDLESS_SCENES: readonly SceneId[] = [3002, 1108, 1104, 1107, 1106];

/** What an altar or another offer of blessings costs, in demon coins. */
export const BLESSING_PRICE = 10;

export const FRUITS = { life: 932001, shell: 932002, energy: 932003 } as const;
