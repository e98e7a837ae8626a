import type { UIComponent, ViewClass } from '@/engine/ui';

/** What a window or page is made from: `view('package', 'component')`, or a class of components. */
export type ViewSource<V extends UIComponent = UIComponent> = ViewClass<V> | (new () => V);

/** The component type of a view: `GameWindowE<ShownBy<typeof BAG>>`. */
export type ShownBy<S> = S extends ViewSource<infer V> ? V : never;

/** Null without a view class. */
export function createView<V extends UIComponent>(source: ViewSource<V> | null | undefined): V | null {
  if (!source) return null;
  return 'createInstance' in source ? source.createInstance() : new source();
}

/** A view that fills the stage. */
export function createFullView<V extends UIComponent>(source: ViewSource<V> | null | undefined): V | null {
  const made = createView(source);
  made?.makeFullScreen();
  return made;
}
