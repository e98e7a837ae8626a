/** Ids of what a fight shows. Elements are 1 to 8 as in `cast`; 0 is a plain blow. */
export const ELEMENT_IDS = [0, 1, 2, 3, 4, 5, 6, 7, 8] as const;

export const FX = {
  /** On the victim of a plain attack. */
  hit: (element: number) => 8100 + element,
  /** On each victim of a skill. */
  strike: (element: number) => 8200 + element,
  /** Around the main victim of an ultimate skill. */
  ultimate: (element: number) => 8300 + element,
  /** Under the caster. */
  cast: (element: number) => 8400 + element,
  /** Flies from the caster to the target. */
  bolt: (element: number) => 8900 + element,
  /** The skeleton behind the caster during a time stop. */
  sigil: (element: number) => 9100 + element,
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
  shieldAura: 31009,
  healAura: 31010,
} as const;

/** The lights of drops by quality: the effect and where it is played, so that it stands on the ground under the icon. */
export const DROP_LIGHTS: Readonly<Record<number, readonly [effect: number, x: number, y: number]>> = {
  3: [258005, -60, -110],
  4: [258001, -60, -110],
  5: [258002, -60, -110],
  6: [258004, -60, -110],
  7: [258003, -110, -310],
};
