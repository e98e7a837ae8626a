/** TODO(dungeon): the pooled item of the dungeon HUD. */
export class ModuleItem {
  static cleanModeItem(): void {}
}
