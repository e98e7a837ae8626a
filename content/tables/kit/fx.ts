/** Ids of what a fight shows. Elements are 1 to 8 as in `cast`; 0 is a plain blow. */
export const ELEMENT_IDS = [0, 1, 2, 3, 4, 5, 6, 7, 8] as const;

export const FX = {
  /** On the victim of a plain attack. */
  hit: (element: number) => 8100 + element,
  /** On each victim of a skill. */
  strike: (element: number) => 8200 + element,
  /** Strikes that come down all around the main victim of a great spell. */
  barrage: (element: number) => 8300 + element,
  /** Under the caster. */
  cast: (element: number) => 8400 + element,
  /** Flies from the caster to the target. */
  bolt: (element: number) => 8900 + element,
  /** The skeleton behind the caster during a time stop. */
  sigil: (element: number) => 9100 + element,
  /** The skeleton with the motions of `SHOW`, by character id. */
  show: (character: number) => 9300 + character,
  /** Loops around the feet: buffs, armour and the marks of elites. Elements only. */
  aura: (element: number) => 31000 + element,
  heal: 8501,
  shield: 8502,
  powerUp: 8503,
  curse: 8504,
  warning: 8601,
  shock: 8602,
  poison: 8603,
  dust: [8701, 8702, 8703],
  /** The three plain attacks of the leader, and its critical one. */
  slashes: [8801, 8802, 8803, 8804],
  /** Over the head of a player who wears the sample title. */
  title: 80001,
  /** Beside a player with legend look 1. */
  companion: 91001,
  shieldAura: 31009,
  healAura: 31010,
} as const;

/**
 * The motions of a character's own effects, with the frame (a thirtieth of a second) on which they hit and their
 * length. Art, sounds and the server's timing all go by it.
 */
export const SHOW = {
  /** On the victim of the main skill. */
  skill: { hit: 16, frames: 34 },
  /** The portrait that crosses the screen when the time stops. */
  cutIn: { frames: 32 },
  /** On the main victim, with "ground" behind it. The time runs again just before the hit, so that the numbers come with it. */
  ultimate: { hit: 58, frames: 86, timeStop: 54 },
} as const;

export const FRAMES_A_SECOND = 30;

/** The sound of a character's ultimate skill, from the time stop to the end. */
export const ultimateSound = (character: number): string => `ultimate_${character}`;

/** Names of the elements in the ids of sounds. */
export const ELEMENT_SOUNDS = ['light', 'fire', 'water', 'thunder', 'wind', 'earth', 'grass', 'light', 'dark'] as const;

/** The elements of the monsters' skills, by their ids. */
export const BOSS_SKILL_ELEMENTS: Readonly<Record<number, number>> = Object.fromEntries(
  [5, 1, 8, 2, 6, 3, 8, 1, 5, 7, 2, 2, 8, 4, 5, 8, 7, 1, 6, 1, 2, 1].map((element, i) => [9001 + i, element]),
);

/** The lights of drops by quality: the effect and where it is played, so that it stands on the ground under the icon. */
export const DROP_LIGHTS: Readonly<Record<number, readonly [effect: number, x: number, y: number]>> = {
  3: [258005, -60, -110],
  4: [258001, -60, -110],
  5: [258002, -60, -110],
  6: [258004, -60, -110],
  7: [258003, -110, -310],
};
