/** Fruits that add to an attribute of the player for good, in the unit of its field, by goods id. */
export const FRUITS: Readonly<Record<number, { field: string; value: number; gain: (value: number) => string }>> = {
  931000: { field: 'crit_hurt', value: 50, gain: (value) => `暴击伤害永久提高${value / 100}%` },
  931001: { field: 'maxdc', value: 10, gain: (value) => `攻击永久提高${value}` },
  931002: { field: 'maxhp', value: 200, gain: (value) => `生命永久提高${value}` },
};

export function fruitText(id: number): string {
  const { value, gain } = FRUITS[id]!;
  return `吃下后，${gain(value)}。`;
}
