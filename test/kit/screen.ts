import type { Container } from 'pixi.js';
import { clock } from '@/engine/clock';
import { sight } from '@/engine/sight';
import { stage } from '@/engine/stage';
import { UIComponent } from '@/engine/ui/UIComponent';
import { UIInput } from '@/engine/ui/UIInput';
import { UIList } from '@/engine/ui/UIList';
import { UIObject } from '@/engine/ui/UIObject';
import { UIText } from '@/engine/ui/UIText';
import { UIWindow } from '@/engine/ui/UIWindow';

/** What a test finds on the stage. Runs beside the client, in Node as in the browser. */

const shows = (object: Container): boolean => object.visible && object.renderable && object.alpha > 0;

/** Front objects first. */
export function* inView(from: Container): Generator<Container> {
  if (!shows(from)) return;
  // Generators within each other would hand every object through all its ancestors.
  const path = [from];
  const left = [from.children.length];
  while (path.length) {
    const last = path.length - 1;
    const index = --left[last]!;
    if (index < 0) {
      left.pop();
      yield path.pop()!;
      continue;
    }
    const child = path[last]!.children[index] as Container;
    if (!shows(child)) continue;
    path.push(child);
    left.push(child.children.length);
  }
}

const isNamed = (object: Container, name: string): boolean => {
  if (object.label === name || object.constructor.name === name) return true;
  const { windowName, resourceURL } = object as unknown as { windowName?: string; resourceURL?: string };
  return windowName === name || resourceURL?.split('/').pop() === name;
};

const isText = (object: Container): object is UIText => object instanceof UIText;

function showing(from: Container, text: string): Container | null {
  for (const object of inView(from)) if (isText(object) && object.text === text) return object;
  return null;
}

function step(from: Container, part: string): Container | null {
  if (part.startsWith('"')) return showing(from, part.slice(1, -1));
  if (part.startsWith('#')) {
    const index = Number(part.slice(1));
    if (from instanceof UIList) return from.itemView(index);
    return from instanceof UIComponent
      ? from.childAt(index)
      : ((from.children[index] as Container | undefined) ?? null);
  }
  const owner = from instanceof UIWindow ? (from.contentPane ?? from) : from;
  const own = owner instanceof UIComponent ? owner.getChild(part) : null;
  if (own) return own;
  for (const object of inView(from)) if (object !== from && isNamed(object, part)) return object;
  return null;
}

/** The object of a path; null when a part of it isn't there. */
export function find(path: string): Container | null {
  let object: Container | null = stage.root;
  for (const part of path.match(/"[^"]*"|[^/]+/g) ?? []) {
    object = step(object, part);
    if (!object) return null;
  }
  return object;
}

/** Where a finger would touch the object, in stage pixels; throws, with the reason, where it can't. */
export function tapPoint(path: string): { x: number; y: number } {
  const object = find(path);
  if (!object) throw new Error(`Nothing is at "${path}"; on the screen: ${texts().join(' | ')}`);
  for (let at: Container | null = object; at; at = at.parent) {
    if (!shows(at)) throw new Error(`"${path}" is hidden`);
  }
  const { x, y, width, height } = object.getBounds();
  const point =
    object instanceof UIObject
      ? object.toGlobal({ x: object.width / 2, y: object.height / 2 })
      : { x: x + width / 2, y: y + height / 2 };
  const hit = stage.hitTest(point.x, point.y);
  // A plain text takes no touches itself: the button that it is the title of does.
  const target = isText(object) && !(object instanceof UIInput) ? object.parentUI : object;
  for (let at = hit; at; at = at.parent) if (at === target) return { x: point.x, y: point.y };
  throw new Error(`"${path}" is covered by "${hit?.label || hit?.constructor.name || 'nothing'}"`);
}

/** Where a finger can touch that object now; null when it is missing, hidden or covered. */
export function reachable(path: string): { x: number; y: number } | null {
  try {
    return tapPoint(path);
  } catch {
    return null;
  }
}

/** Whether what lies there is so new that a player would look first: the client takes no taps on it yet. */
export function isTooNew({ x, y }: { x: number; y: number }): boolean {
  const path: Container[] = [];
  for (let node = stage.hitTest(x, y); node; node = node.parent) path.push(node);
  return !sight.hasSeen({ x, y }, path);
}

/** All texts in view, front ones first. */
export function texts(): string[] {
  return [...inView(stage.root)]
    .filter(isText)
    .map((object) => object.text)
    .filter((text) => text !== '');
}

export const sees = (text: string): boolean => texts().some((shown) => shown.includes(text));

/** The same point as `tapPoint` in the pixels of the browser's page. */
export function pagePoint(path: string): { x: number; y: number } {
  const { x, y } = stage.pageMatrix.apply(tapPoint(path));
  const area = stage.canvas?.offsetParent?.getBoundingClientRect();
  const point = { x: x + (area?.left ?? 0), y: y + (area?.top ?? 0) };
  const hit = document.elementFromPoint(point.x, point.y);
  if (!hit?.matches('canvas, input, textarea')) {
    const cover = hit?.outerHTML.slice(0, 200) ?? 'nothing';
    throw new Error(`"${path}" is covered by the page at ${point.x}, ${point.y}, after ${clock.now} ms: ${cover}`);
  }
  return point;
}

/** Texts in view that run out of the stage or into each other. */
export function crowdedTexts(): string[] {
  const shown = [...inView(stage.root)].filter(isText).filter((object) => object.text !== '');
  const boxes = shown.map((object) => ({ text: object.text, box: object.getBounds().rectangle }));
  const { stageWidth, stageHeight } = stage;
  const outside = boxes.filter(
    ({ box }) => box.left < 0 || box.top < 0 || box.right > stageWidth || box.bottom > stageHeight,
  );
  const pairs = boxes.flatMap((one, i) => boxes.slice(i + 1).map((other) => [one, other] as const));
  const overlaid = pairs.filter(([a, b]) => a.box.intersects(b.box));
  return [...outside.map(({ text }) => text), ...overlaid.map(([a, b]) => `${a.text} / ${b.text}`)];
}
