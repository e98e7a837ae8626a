/** TODO(battle): the bodies follow. */
export class BattleManager {
  private static made: BattleManager | null = null;

  static getInstance(): BattleManager {
    return (BattleManager.made ??= new BattleManager());
  }

  static removeEffect(_key: string, _time = 0): void {}

  get1647(..._placement: number[]): void {}

  getAttackMonsterUID(): number {
    return 0;
  }

  onUpdatePos(): void {}

  removeEffectSkill(): void {}
}
