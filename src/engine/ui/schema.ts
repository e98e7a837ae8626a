/**
 * The data of UI packages: what `content/ui` authors and what the runtime builds components from. A package is plain
 * JSON once built; the same types give each component its typed children (see `view.ts`).
 */

export type Kind =
  'component' | 'image' | 'text' | 'rich' | 'input' | 'loader' | 'list' | 'graph' | 'group' | 'movie' | 'holder';

/** What a component is beyond a plain container. */
export type Extension = 'component' | 'button' | 'label' | 'progress' | 'slider' | 'combo';

/** `[x, y, width, height]` in the component's own pixels. */
export type Rect = readonly [x: number, y: number, w: number, h: number];

export type Align = 'left' | 'center' | 'right';
export type VAlign = 'top' | 'middle' | 'bottom';

/** What every child can be given. */
export interface NodeOptions {
  visible?: boolean;
  alpha?: number;
  /** Degrees. */
  rotation?: number;
  scale?: number | readonly [number, number];
  /** 0..1 of the size; also the anchor when `anchor` is set. */
  pivot?: readonly [number, number];
  anchor?: boolean;
  /**
   * Off: touches fall through, also those on what lies inside. Texts, pictures, loaders and movies take touches only while
   * somebody listens for them; otherwise a button behind them gets them, or the component that they belong to.
   */
  touchable?: boolean;
  grayed?: boolean;
  /** The name of the `group` child this one belongs to; hiding the group hides it. */
  group?: string;
  /** Stays attached to these edges or the size of the parent when that is resized. */
  relate?: readonly ('left' | 'right' | 'top' | 'bottom' | 'center' | 'middle' | 'width' | 'height')[];
  /** Controller name to the pages on which the child shows. */
  pages?: Readonly<Record<string, readonly (string | number)[]>>;
  /** Controller name to page to the properties that the child takes there. */
  states?: Readonly<Record<string, Readonly<Record<string | number, Partial<NodeState>>>>>;
}

export interface NodeState {
  x: number;
  y: number;
  width: number;
  height: number;
  alpha: number;
  color: string;
  text: string;
  icon: string;
  grayed: boolean;
  fontSize: number;
}

export interface TextStyle {
  size?: number;
  color?: string;
  bold?: boolean;
  align?: Align;
  valign?: VAlign;
  /** Outline colour and width. */
  stroke?: string;
  strokeWidth?: number;
  shadow?: string;
  lineSpacing?: number;
  letterSpacing?: number;
  /**
   * `none` clips, `size` grows in both directions, `height` wraps and grows downward, `shrink` (without a word) makes the
   * font smaller until all of it fits.
   */
  autoSize?: 'none' | 'size' | 'height' | 'shrink';
  /** Without a word a text wraps when its box is high enough for two lines. */
  wrap?: boolean;
  /** A centred Chinese title becomes up to a fifth smaller rather than go on in a second line. */
  keepsLine?: boolean;
  /** A text that grows downward ends there with an ellipsis. */
  maxLines?: number;
}

export interface ImageOptions {
  /** A picture of the package by name, `ui://package/item`, or a resource address. */
  src?: string;
  color?: string;
  flip?: 'x' | 'y' | 'both';
  /**
   * Shows a part of the picture: from the left, from below, clockwise from above around its middle, from the left over the
   * middle of its lower edge, from above around its lower left corner.
   */
  fill?: 'horizontal' | 'vertical' | 'radial360' | 'radial180' | 'radial90';
  fillAmount?: number;
  /** Off: from the other end. */
  fillClockwise?: boolean;
}

export interface LoaderOptions {
  url?: string;
  /** `none` shows the picture at its own size; without a word it is scaled to fit. */
  fit?: 'none' | 'scale' | 'scaleFree' | 'scaleNoBorder' | 'matchWidth' | 'matchHeight';
  align?: Align;
  valign?: VAlign;
  autoSize?: boolean;
}

export interface ListOptions {
  /**
   * `column` one item a line, `row` all in one line, `flowRow` lines filled left to right, `flowColumn` columns filled
   * downward, `page` pages of rows.
   */
  layout?: 'column' | 'row' | 'flowRow' | 'flowColumn' | 'page';
  /** Default row component: a name in this package or `ui://package/component`. */
  item?: string;
  lineGap?: number;
  columnGap?: number;
  /** Items a line (flow) and lines a page; 0 as many as fit. */
  columns?: number;
  lines?: number;
  /** Without a word a list scrolls in the direction of its layout. */
  scroll?: 'none' | 'vertical' | 'horizontal' | 'both';
  /** `single` without a word. */
  selection?: 'none' | 'single' | 'multiple' | 'multipleSingleClick';
  align?: Align;
  valign?: VAlign;
  /** Space inside of the edges: top, right, bottom, left. */
  margin?: readonly [number, number, number, number];
  snap?: boolean;
  /** Items without a renderer, filled once when the list is built. */
  items?: readonly { title?: string; icon?: string; name?: string }[];
}

export interface InputOptions {
  prompt?: string;
  /** Allowed characters as in a character class, such as `0-9a-z`. */
  restrict?: string;
  maxLength?: number;
  password?: boolean;
  multiline?: boolean;
  keyboard?: 'text' | 'number' | 'tel' | 'email';
}

export interface GraphOptions {
  shape: 'rect' | 'ellipse' | 'polygon';
  color?: string;
  line?: string;
  lineWidth?: number;
  /** Corner radius of a rectangle. */
  radius?: number;
  points?: readonly number[];
}

export interface MovieOptions {
  src: string;
  playing?: boolean;
  frame?: number;
}

/** One child of a component. `K` and `D` carry the child's type to the view. */
export interface NodeDef<K extends Kind = Kind, D = unknown> extends NodeOptions {
  kind: K;
  rect: Rect;
  text?: string;
  style?: TextStyle;
  image?: ImageOptions;
  loader?: LoaderOptions;
  list?: ListOptions;
  input?: InputOptions;
  graph?: GraphOptions;
  movie?: MovieOptions;
  /** For `component`: a name in this package or `ui://package/component`. */
  component?: string;
  /** A tap selects this page of the parent's controller, and a button shows whether it is selected. */
  selects?: readonly [controller: string, page: string | number];
  /** For `component`: title, icon and value that the instance starts with. */
  title?: string;
  icon?: string;
  value?: number;
  max?: number;
  /** Never in the data: holds the type of the nested component. */
  readonly __def?: D;
}

export interface TransitionStep {
  /** Child name; empty for the component itself. */
  target: string;
  /** Milliseconds from the start. */
  at: number;
  /** Milliseconds that the change takes; 0 sets it at once. */
  ms?: number;
  prop:
    | 'x'
    | 'y'
    | 'xy'
    | 'width'
    | 'height'
    | 'alpha'
    | 'rotation'
    | 'scale'
    | 'visible'
    | 'frame'
    | 'shake'
    | 'color';
  from?: number | string | boolean | readonly number[];
  to?: number | string | boolean | readonly number[];
  ease?: string;
  /** Extra runs of this step; -1 endless. */
  repeat?: number;
  yoyo?: boolean;
  /** A named point for playing a part of the timeline and for hooks. */
  label?: string;
}

export interface TransitionDef {
  steps: readonly TransitionStep[];
  autoPlay?: boolean;
  /** Runs of an automatic start; 0 endless. */
  times?: number;
}

export interface ComponentOptions {
  extension?: Extension;
  controllers?: Readonly<Record<string, readonly string[]>>;
  transitions?: Readonly<Record<string, TransitionDef>>;
  /**
   * Touches on empty places don't fall through to what lies behind. Buttons, sliders, rows of lists and whatever is
   * listened to for taps are so anyway, and no component lets them through where one of its pictures lies.
   */
  opaque?: boolean;
  /** Clips to the component's rectangle, as whatever scrolls does. That costs: what scrolls over the whole screen needs none. */
  clip?: boolean;
  scroll?: 'none' | 'vertical' | 'horizontal' | 'both';
  /**
   * `controller` (else the one named `button`) follows the state with the pages that it has of `up`, `down`, `selected`
   * and `disabled`; a missing page falls back to `up`.
   */
  /**
   * A button's look follows the pages `up`, `over`, `down`, `selected`, `selectedOver`, `disabled` and `selectedDisabled` of
   * its controller, as far as it has them. Without a page `down` it gets smaller under the finger.
   */
  button?: { mode?: 'common' | 'check' | 'radio'; downScale?: number; sound?: string; controller?: string };
  progress?: { value?: number; max?: number; title?: 'percent' | 'value' | 'valueMax' | 'none'; reverse?: boolean };
  slider?: { value?: number; min?: number; max?: number; whole?: boolean };
  combo?: { items?: readonly string[]; values?: readonly string[]; dropdown?: string; visibleItems?: number };
}

export interface ComponentDef<
  C extends Readonly<Record<string, NodeDef>> = Readonly<Record<string, NodeDef>>,
  E extends Extension = Extension,
  Ctl extends string = string,
  Trn extends string = string,
> extends ComponentOptions {
  extension: E;
  size: readonly [number, number];
  children: C;
  readonly __controllers?: Ctl;
  readonly __transitions?: Trn;
}

/** A picture of a package: where it lies and, for stretched frames, the part that stretches. */
export interface PictureDef {
  /** Resource name of the picture file, relative to the package's folder. */
  file: string;
  /** `[x, y, width, height]` in a sheet; the whole file without it. */
  frame?: Rect;
  /** Left, top, right and bottom borders that keep their size when the picture is stretched. */
  slice?: readonly [number, number, number, number];
  tile?: boolean;
  size: readonly [number, number];
}

export interface MovieDef {
  /** Picture names, one a frame. */
  frames: readonly string[];
  interval: number;
}

export interface PackageDef<C extends Readonly<Record<string, ComponentDef>> = Readonly<Record<string, ComponentDef>>> {
  name: string;
  components: C;
  /** Pixels of the picture files for each design pixel; 1 without it. Frames, slices and sizes are in design pixels. */
  density?: number;
  /** Filled by the content builder from the art that the package names. */
  pictures?: Readonly<Record<string, PictureDef>>;
  movies?: Readonly<Record<string, MovieDef>>;
}
