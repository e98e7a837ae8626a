import type { Controller } from './Controller';
import type { ComponentDef, Extension, Kind, NodeDef } from './schema';
import type { Transition } from './Transition';
import type { UIButton } from './UIButton';
import type { UICombo } from './UICombo';
import type { UIComponent } from './UIComponent';
import type { UIGraph } from './UIGraph';
import type { UIGroup } from './UIGroup';
import type { UIHolder } from './UIHolder';
import type { UIImage } from './UIImage';
import type { UIInput } from './UIInput';
import type { UILabel } from './UILabel';
import type { UIList } from './UIList';
import type { UILoader } from './UILoader';
import type { UIMovie } from './UIMovie';
import { UIPackage } from './UIPackage';
import type { UIProgress } from './UIProgress';
import type { UIRichText } from './UIRichText';
import type { UISlider } from './UISlider';
import type { UIText } from './UIText';

/** Every authored package by name; each file of `content/ui` adds itself by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled beside each package
export interface UIPackages {}

interface ExtensionTypes {
  component: UIComponent;
  button: UIButton;
  label: UILabel;
  progress: UIProgress;
  slider: UISlider;
  combo: UICombo;
}

interface KindTypes {
  component: UIComponent;
  image: UIImage;
  text: UIText;
  rich: UIRichText;
  input: UIInput;
  loader: UILoader;
  list: UIList;
  graph: UIGraph;
  group: UIGroup;
  movie: UIMovie;
  holder: UIHolder;
}

type NodeView<N> =
  N extends NodeDef<infer K extends Kind, infer D>
    ? K extends 'component'
      ? D extends ComponentDef
        ? ViewOf<D>
        : UIComponent
      : KindTypes[K]
    : never;

/** The type of a built component: its children under `m_` and their names, its controllers and transitions likewise. */
export type ViewOf<D> =
  D extends ComponentDef<infer C, infer E extends Extension, infer Ctl, infer Trn>
    ? ExtensionTypes[E] & { readonly [K in keyof C & string as `m_${K}`]: NodeView<C[K]> } & {
        readonly [K in Ctl as `m_${K}`]: Controller;
      } & { readonly [K in Trn as `m_${K}`]: Transition }
    : never;

/** What window bases take to build their content from. */
export interface ViewClass<V extends UIComponent = UIComponent> {
  readonly packageName: string;
  readonly componentName: string;
  createInstance(): V;
}

type Components<P extends keyof UIPackages> = UIPackages[P] extends { components: infer C } ? C : never;

/** The view class of an authored component; its package must be loaded when an instance is made. */
export function view<P extends keyof UIPackages & string, C extends keyof Components<P> & string>(
  packageName: P,
  componentName: C,
): ViewClass<ViewOf<Components<P>[C]> extends infer V extends UIComponent ? V : UIComponent> {
  return {
    packageName,
    componentName,
    createInstance: () => UIPackage.createObject(packageName, componentName) as never,
  };
}
