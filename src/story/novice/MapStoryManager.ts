import { DungeonsRule } from '@/config/rules/DungeonsRule';

/** TODO(story): the scripted story of the newcomer maps. So far it only knows whether the player is on one. */
export class MapStoryManager {
  static readonly I = new MapStoryManager();
  static DEBUG_store = false;
  /** The scene has told which map it is. */
  static mapInfoInit = false;
  private static check_live = false;

  static flashMapKey(_mapId: number, mapType: number): void {
    MapStoryManager.mapInfoInit = true;
    MapStoryManager.check_live = Number(mapType) === DungeonsRule.TYPE_MAP_XINSHOU;
  }

  static task_flash(): void {}

  forInit(): void {}

  /** True when a story stage has taken over the screen. */
  preUI(): boolean {
    return false;
  }

  /** True when the story of this map has been asked for. The callback runs once the save is there. */
  updateSet(callback?: () => void, owner?: object): boolean {
    callback?.call(owner);
    return false;
  }

  static isAct_live(): boolean {
    return MapStoryManager.check_live;
  }

  /** Ids of the current story tasks. */
  static list_taskCur(): number[] {
    return [];
  }

  static isAct_call(): boolean {
    return false;
  }

  static isAct_near(): boolean {
    return false;
  }

  static isAct_hp(): boolean {
    return false;
  }

  static isAct_nextLayer(): boolean {
    return false;
  }
}
