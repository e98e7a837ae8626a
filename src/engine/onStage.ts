import { Container } from 'pixi.js';

export const ON_STAGE = 'ui:onStage';
export const OFF_STAGE = 'ui:offStage';

/** What everything drawn lies in. Its own pixels are stage pixels. */
export const stageRoot = new Container({ label: 'stage' });

/** Objects that listen for coming onto the stage, and all that they lie in; the value tells where they are. */
const watched = new WeakMap<Container, boolean>();

/** True while the object is on the stage. */
export function isOnStage(object: Container): boolean {
  let top: Container | null = object;
  while (top && top !== stageRoot) top = top.parent;
  return top !== null;
}

/** From now on the object raises an event when it, or something that it lies in, comes onto the stage or leaves it. */
export function watchStage(object: Container): void {
  if (watched.has(object)) return;
  const on = isOnStage(object);
  for (let node: Container | null = object; node && node !== stageRoot && !watched.has(node); node = node.parent) {
    watched.set(node, on);
    node.on('added', added, node);
    node.on('removed', removed, node);
  }
}

function added(this: Container): void {
  const parent = this.parent;
  if (!parent) return;
  watchStage(parent);
  if (parent === stageRoot || watched.get(parent)) tell(this, true);
}

function removed(this: Container): void {
  tell(this, false);
}

function tell(node: Container, on: boolean): void {
  if (watched.get(node) === on) return;
  watched.set(node, on);
  node.emit(on ? ON_STAGE : OFF_STAGE, node);
  // A listener may have changed the children, or taken the node elsewhere.
  for (const child of node.children.slice()) {
    if (watched.get(node) !== on) return;
    if (child.parent === node && watched.has(child)) tell(child, on);
  }
}
