import { Rectangle, Texture } from 'pixi.js';
import { buildNode } from './buildNode';
import { links } from './links';
import type { PictureSource } from './Picture';
import type { ComponentDef, Extension, MovieDef, PackageDef } from './schema';
import { UIButton } from './UIButton';
import { UICombo } from './UICombo';
import { UIComponent } from './UIComponent';
import { UILabel } from './UILabel';
import type { UIObject } from './UIObject';
import { UIProgress } from './UIProgress';
import { UISlider } from './UISlider';

export type ComponentClass = new () => UIComponent;

const EXTENSIONS: Readonly<Record<Extension, () => UIComponent>> = {
  component: () => new UIComponent(),
  button: () => new UIButton(),
  label: () => new UILabel(),
  progress: () => new UIProgress(),
  slider: () => new UISlider(),
  combo: () => new UICombo(),
};

const packages = new Map<string, UIPackage>();
const classes = new Map<string, ComponentClass>();

/** Package and item of an address such as `ui://bag/window`. */
function split(url: string): [name: string, item: string] | null {
  const [name, item] = url.startsWith('ui://') ? url.slice(5).split('/', 2) : [];
  return name && item ? [name, item] : null;
}

/** Loaded UI packages and what is built from them. */
export class UIPackage {
  /** Maps authored texts when a component is built. */
  static translate: ((text: string) => string) | null = null;
  /** Components of the package that are alive, for leak checks. */
  liveObjects = 0;
  private readonly sources = new Map<string, PictureSource>();

  private constructor(
    private readonly data: PackageDef,
    private readonly texture: (file: string) => Texture | null,
  ) {}

  get name(): string {
    return this.data.name;
  }

  /**
   * Registers a package; `texture` finds the pictures of its files, which the resource manager has loaded. A second call
   * under the same name answers the first package.
   */
  static add(data: PackageDef, texture: (file: string) => Texture | null): UIPackage {
    let found = packages.get(data.name);
    if (!found) packages.set(data.name, (found = new UIPackage(data, texture)));
    return found;
  }

  static remove(name: string): void {
    packages.delete(name);
  }

  static get(name: string): UIPackage | null {
    return packages.get(name) ?? null;
  }

  /** Builds that component with a class of the game's own; null restores the class that the package names. */
  static setClass(url: string, type: ComponentClass | null): void {
    if (type) classes.set(url, type);
    else classes.delete(url);
  }

  /** Throws when the package isn't loaded or has no such component: a programming error. */
  static createObject(packageName: string, componentName: string): UIObject {
    const found = packages.get(packageName);
    if (!found) throw new Error(`The UI package "${packageName}" isn't loaded`);
    return found.create(componentName);
  }

  static createObjectFromURL(url: string): UIObject | null {
    const [name, item] = split(url) ?? ['', ''];
    return packages.get(name)?.data.components[item] ? UIPackage.createObject(name, item) : null;
  }

  /** The size that a component has when it is built. */
  static sizeOf(url: string): readonly [number, number] {
    const [name, item] = split(url) ?? ['', ''];
    return packages.get(name)?.data.components[item]?.size ?? [0, 0];
  }

  /** `ui://package/item`, or empty when there is no such item. */
  static getItemURL(packageName: string, itemName: string): string {
    const data = packages.get(packageName)?.data;
    const found = data?.components[itemName] ?? data?.pictures?.[itemName] ?? data?.movies?.[itemName];
    return found ? `ui://${packageName}/${itemName}` : '';
  }

  static getItemTexture(url: string): Texture | null {
    return UIPackage.getPicture(url)?.texture ?? null;
  }

  /** A picture of a package, with how it wants to be drawn. */
  static getPicture(url: string): PictureSource | null {
    const [name, item] = split(url) ?? ['', ''];
    return packages.get(name)?.picture(item) ?? null;
  }

  static getMovie(url: string): { frames: readonly (PictureSource | null)[]; interval: number } | null {
    const [name, item] = split(url) ?? ['', ''];
    const found = packages.get(name);
    const movie: MovieDef | undefined = found?.data.movies?.[item];
    if (!found || !movie) return null;
    return {
      interval: movie.interval,
      frames: movie.frames.map((frame) => UIPackage.getPicture(found.resolve(frame))),
    };
  }

  /** The full address of a name in this package; addresses stay as they are. */
  resolve(name: string): string {
    const { components, pictures, movies } = this.data;
    return name in components || (pictures && name in pictures) || (movies && name in movies)
      ? `ui://${this.name}/${name}`
      : name;
  }

  /** An authored text in the player's language. */
  text(source: string): string {
    return (source && UIPackage.translate?.(source)) || source;
  }

  /** Called by each component of the package that goes. */
  released(): void {
    this.liveObjects--;
  }

  private create(name: string): UIComponent {
    const def: ComponentDef | undefined = this.data.components[name];
    if (!def) throw new Error(`The UI package "${this.name}" has no component "${name}"`);
    const url = `ui://${this.name}/${name}`;
    const type = classes.get(url);
    const object = type ? new type() : EXTENSIONS[def.extension]();
    this.liveObjects++;
    object.resourceURL = url;
    object.name = name;
    object.construct(def, this);
    return object;
  }

  private picture(name: string): PictureSource | null {
    const known = this.sources.get(name);
    if (known) return known;
    const def = this.data.pictures?.[name];
    const file = def && this.texture(def.file);
    if (!file) return null;
    const texture = def.frame ? new Texture({ source: file.source, frame: new Rectangle(...def.frame) }) : file;
    const source = { texture, slice: def.slice, tile: def.tile };
    this.sources.set(name, source);
    return source;
  }
}

links.build = buildNode;
