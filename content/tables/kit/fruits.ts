/** Fruits that add to an attribute of the player for good, in the unit of its field, by goods id. */
export const FRUITS: Readonly<Record<number, { field: string; value: number; gain: (count: number) => string }>> = {
  931000: { field: 'crit_hurt', value: 50, gain: (count) => `暴击伤害永久提高${count / 2}%` },
  931001: { field: 'maxdc', value: 10, gain: (count) => `攻击永久提高${10 * count}` },
  931002: { field: 'maxhp', value: 200, gain: (count) => `生命永久提高${200 * count}` },
};

export const fruitText = (id: number): string => `吃下后，${FRUITS[id]!.gain(1)}。`;
