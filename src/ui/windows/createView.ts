import { clearSides } from '@/core/launch/clearSides';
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

/** A view that fills the stage, with its content beside a notch, unless it `placesItself`. */
export function createFullView<V extends UIComponent>(
  source: ViewSource<V> | null | undefined,
  placesItself = false,
): V | null {
  const made = createView(source);
  made?.makeFullScreen();
  if (made && !placesItself) clearSides(made);
  return made;
}
