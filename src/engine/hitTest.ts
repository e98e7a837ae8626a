import { Container, type Point } from 'pixi.js';

/** A part that takes no touches itself was hit: they go to the nearest object around it that does. */
const SURFACE = Symbol('surface');

const globalPoint = { x: 0, y: 0 } as Point;
const local = { x: 0, y: 0 } as Point;

/**
 * The object that a touch at that point of the root's parent would hit. The rules are those of the drawing package
 * (`visible`, `eventMode`, `interactiveChildren`, `hitArea`, `containsPoint`, masks), with positions as they are now
 * and not as they were last drawn.
 */
export function hitTest(root: Container, x: number, y: number): Container | null {
  globalPoint.x = x;
  globalPoint.y = y;
  const found = search(root, x, y, false);
  return found === SURFACE ? null : found;
}

/** `x` and `y` lie in the pixels of the node's parent. */
function search(node: Container, x: number, y: number, inherited: boolean): Container | typeof SURFACE | null {
  const mode = node.eventMode;
  if (!node.visible || !node.renderable || !node.measurable || mode === 'none') return null;
  if (mode === 'passive' && !node.interactiveChildren) return null;
  if (!toLocal(node, x, y)) return null;
  const localX = local.x;
  const localY = local.y;
  if (node.hitArea && !node.hitArea.contains(localX, localY)) return null;
  if (node.mask && !passesMask(node)) return null;

  const interactive = mode === 'static' || mode === 'dynamic';
  if (node.interactiveChildren) {
    const children = node.children;
    for (let i = children.length - 1; i >= 0; i--) {
      const found = search(children[i]!, localX, localY, inherited || interactive);
      if (found) return found === SURFACE && interactive ? node : found;
    }
  }
  if (!inherited && !interactive) return null;
  if (!node.hitArea && !contains(node, localX, localY)) return null;
  return interactive ? node : SURFACE;
}

function contains(node: Container, x: number, y: number): boolean {
  const view = node as Container & { containsPoint?: (point: Point) => boolean };
  if (!view.containsPoint) return false;
  local.x = x;
  local.y = y;
  return view.containsPoint(local);
}

/** Leaves the point in the node's own pixels in `local`; false for a node without any extent. */
function toLocal(node: Container, x: number, y: number): boolean {
  node.updateLocalTransform();
  const { a, b, c, d, tx, ty } = node.localTransform;
  const det = a * d - b * c;
  if (det === 0) return false;
  local.x = (d * (x - tx) - c * (y - ty)) / det;
  local.y = (a * (y - ty) - b * (x - tx)) / det;
  return true;
}

function globalToLocal(node: Container): boolean {
  if (node.parent) {
    if (!globalToLocal(node.parent)) return false;
    return toLocal(node, local.x, local.y);
  }
  return toLocal(node, globalPoint.x, globalPoint.y);
}

function passesMask(node: Container): boolean {
  const mask = node.mask;
  if (!(mask instanceof Container)) return true;
  return (globalToLocal(mask) && covers(mask, local.x, local.y)) !== (node._maskOptions?.inverse ?? false);
}

/** Whether a mask, or anything in it, covers the point; in the mask's own pixels. */
function covers(mask: Container, x: number, y: number): boolean {
  if (contains(mask, x, y)) return true;
  return mask.children.some((child) => toLocal(child, x, y) && covers(child, local.x, local.y));
}
