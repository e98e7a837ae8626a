import { Ev, listen } from '@/engine/events';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui';

const VIEW = view('common', 'roleUID');
let tag: ReturnType<typeof VIEW.createInstance> | null = null;

const place = (): void => {
  if (tag && !tag.disposed) tag.setXY(18, stage.stageHeight - tag.height);
};

/** Shows the player's name in the lower left corner, above all windows. */
export function showRoleTag(name: string): void {
  tag ??= VIEW.createInstance();
  tag.touchable = false;
  // A new player has no name yet.
  tag.visible = !!name;
  tag.m_n0.text = `UID:${name}`;
  stage.root.addChild(tag);
  place();
  listen(stage, Ev.RESIZE, place);
}
