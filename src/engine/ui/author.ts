import type {
  ComponentDef,
  ComponentOptions,
  Extension,
  GraphOptions,
  ImageOptions,
  InputOptions,
  Kind,
  ListOptions,
  LoaderOptions,
  MovieOptions,
  NodeDef,
  NodeOptions,
  PackageDef,
  Rect,
  TextStyle,
} from './schema';

/**
 * The words in which `content/ui` writes its packages. They return plain data; their return types carry the names and
 * kinds of the children to the views.
 */

type Keys<T> = T extends Readonly<Record<infer K, unknown>> ? K & string : never;

export function component<
  const C extends Readonly<Record<string, NodeDef>>,
  const O extends ComponentOptions = { extension: 'component' },
>(
  size: readonly [number, number],
  children: C,
  options?: O,
): ComponentDef<
  C,
  O extends { extension: infer E extends Extension } ? E : 'component',
  Keys<O['controllers']>,
  Keys<O['transitions']>
> {
  return { extension: 'component', size, children, ...options } as never;
}

export function definePackage<const N extends string, const C extends Readonly<Record<string, ComponentDef>>>(
  name: N,
  components: C,
  extra: Pick<PackageDef, 'pictures' | 'movies'> = {},
): PackageDef<C> & { name: N } {
  return { name, components, ...extra };
}

function node<K extends Kind, D = unknown>(kind: K, rect: Rect, rest: Partial<NodeDef>): NodeDef<K, D> {
  return { ...rest, kind, rect } as NodeDef<K, D>;
}

export function text(rect: Rect, value = '', style: TextStyle = {}, options: NodeOptions = {}): NodeDef<'text'> {
  return node('text', rect, { ...options, text: value, style });
}

export function rich(rect: Rect, value = '', style: TextStyle = {}, options: NodeOptions = {}): NodeDef<'rich'> {
  return node('rich', rect, { ...options, text: value, style });
}

export function input(
  rect: Rect,
  value: InputOptions = {},
  style: TextStyle = {},
  options: NodeOptions = {},
): NodeDef<'input'> {
  return node('input', rect, { ...options, input: value, style });
}

export function image(rect: Rect, src: string, value: ImageOptions = {}, options: NodeOptions = {}): NodeDef<'image'> {
  return node('image', rect, { ...options, image: { ...value, src } });
}

export function loader(rect: Rect, value: LoaderOptions = {}, options: NodeOptions = {}): NodeDef<'loader'> {
  return node('loader', rect, { ...options, loader: value });
}

export function list(rect: Rect, value: ListOptions = {}, options: NodeOptions = {}): NodeDef<'list'> {
  return node('list', rect, { ...options, list: value });
}

export function graph(rect: Rect, value: GraphOptions, options: NodeOptions = {}): NodeDef<'graph'> {
  return node('graph', rect, { ...options, graph: value });
}

export function movie(rect: Rect, value: MovieOptions, options: NodeOptions = {}): NodeDef<'movie'> {
  return node('movie', rect, { ...options, movie: value });
}

/** A group has no picture of its own: its members name it in their `group` option. */
export function group(rect: Rect = [0, 0, 0, 0], options: NodeOptions = {}): NodeDef<'group'> {
  return node('group', rect, options);
}

/** An empty place that code fills with a display object, such as a skeletal actor. */
export function holder(rect: Rect, options: NodeOptions = {}): NodeDef<'holder'> {
  return node('holder', rect, options);
}

export interface UseOptions extends NodeOptions {
  title?: string;
  icon?: string;
  value?: number;
  max?: number;
  selects?: NodeDef['selects'];
}

/**
 * A nested component: `address` is a name in the same package or `ui://package/component`; `def` is the component's own
 * definition and gives the child its type (a plain component without it).
 */
export function nest<D extends ComponentDef = ComponentDef<Record<never, never>, 'component', never, never>>(
  rect: Rect,
  address: string,
  _def?: D,
  options: UseOptions = {},
): NodeDef<'component', D> {
  return node('component', rect, { ...options, component: address });
}
