/** The damage that each member of the party has dealt. TODO(dungeon): keeps no rows yet. */
export class Calculatedamage {
  static initSetHurt(): void {}

  static addHurtList(_id: number): void {}

  static setInfo(_victim: number, _attacker: number, _value: number, _maxhp: number): void {}

  static restHurtInfo(): void {}
}
