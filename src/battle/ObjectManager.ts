import type { Info_SceneBase } from '@/scene/records/Info_SceneBase';

/** TODO(battle): the bodies follow. */
export class ObjectManager {
  private static made: ObjectManager | null = null;

  static getInstance(): ObjectManager {
    return (ObjectManager.made ??= new ObjectManager());
  }

  getObjAppear(_record: Info_SceneBase): void {}

  addS_DunFlyOne(_value: number, _id = 0): void {}
}
