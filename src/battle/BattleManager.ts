/** TODO(battle): the bodies follow. */
export class BattleManager {
  private static made: BattleManager | null = null;

  static getInstance(): BattleManager {
    return (BattleManager.made ??= new BattleManager());
  }

  static removeEffect(_key: string, _only?: object): void {}

  get1647(..._placement: number[]): void {}

  getAttackMonster(): import('@/scene/objects/DragonMonster').DragonMonster | null {
    return null;
  }

  getAttackMonsterUID(): number {
    return 0;
  }

  onUpdatePos(): void {}

  removeEffectSkill(): void {}
}
