/*
 * Turns one authored node into a live UI object. `create` picks the class by the node's kind, or
 * has the package build a nested component. `buildNode` then gives the object its size and place,
 * lets `setupNode` take what belongs to the kind, and applies the common options last. A common
 * option that is unset leaves the object as it is.
 */
import type { Kind, NodeDef } from './schema';
import { UIGraph } from './UIGraph';
import { UIGroup } from './UIGroup';
import { UIHolder } from './UIHolder';
import { UIImage } from './UIImage';
import { UIInput } from './UIInput';
import { UIList } from './UIList';
import { UILoader } from './UILoader';
import { UIMovie } from './UIMovie';
import type { UIObject } from './UIObject';
import { UIPackage } from './UIPackage';
import { UIRichText } from './UIRichText';
import { UIText } from './UIText';

const KINDS: Readonly<Record<Exclude<Kind, 'component'>, () => UIObject>> = {
  image: () => new UIImage(),
  text: () => new UIText(),
  rich: () => new UIRichText(),
  input: () => new UIInput(),
  // Reads `type` at each call, so another class put there later counts for the loaders built from
  // then on.
  loader: () => new UILoader.type(),
  list: () => new UIList(),
  graph: () => new UIGraph(),
  group: () => new UIGroup(),
  movie: () => new UIMovie(),
  holder: () => new UIHolder(),
};

function create(node: NodeDef, owner: UIPackage): UIObject {
  if (node.kind === 'component') {
    const url = owner.resolve(node.component ?? '');
    const object = UIPackage.createObjectFromURL(url);
    if (!object) throw new Error(`"${owner.name}" nests ${url}, which isn't loaded`);
    return object;
  }
  return KINDS[node.kind]();
}

/** Builds one child of a component as it was authored. */
export function buildNode(node: NodeDef, owner: UIPackage): UIObject {
  const object = create(node, owner);
  const [x, y, width, height] = node.rect;
  // Must come before `setupNode`: a text breaks and shrinks its lines there to fit this box.
  object.setUISize(width, height);
  object.initWidth = width;
  object.initHeight = height;
  object.setXY(x, y);
  object.setupNode(node, owner);
  if (node.relate) object.relations = node.relate;
  if (node.pivot) object.setPivot(node.pivot[0], node.pivot[1], node.anchor);
  if (node.scale !== undefined) {
    const [across, down] = typeof node.scale === 'number' ? [node.scale, node.scale] : node.scale;
    object.scale.set(across, down);
  }
  if (node.rotation) object.angle = node.rotation;
  // 0 is a valid alpha, so only undefined may skip this.
  if (node.alpha !== undefined) object.alpha = node.alpha;
  if (node.visible === false) object.visible = false;
  if (node.touchable === false) object.touchable = false;
  if (node.grayed) object.grayed = true;
  return object;
}
