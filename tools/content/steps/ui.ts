/**
 * UI packages: every file of `content/ui` and its feature folders becomes what the client loads.
 *
 *   content/ui/bag/bag.ts    export default definePackage('bag', { … });
 *                        export const pictures = { star: art };          optional: pictures that code asks for by name
 *                        export const skins = { 'bg.png': art };         optional: loose pictures of the module "bag"
 *                        export * as standalone from '../common';        optional: works before "common" is loaded
 *
 *   resource/ui/bag.json             components, pictures, movies        resource name "ui_bag"
 *   resource/ui/bag_0.png …          sheets, two pixels a design pixel   resource names "ui_bag_0" …
 *   resource/module_korvanil/bag/    skins, as dense as sheets (full-screen ones aren't), for loaders that fit them;
 *                                    a name "folder/file.png" goes to another module's folder
 *
 * Which resource group a package's files belong to is settled by the step `res`. Names that nobody defines are reported
 * with the place that uses them; the tests don't let them pass.
 */
import { posix } from 'node:path';
import type { Art } from '#content/art/svg';
import { pictureSources } from '#content/ui/kit/picture';
import type { ComponentDef, PackageDef, PictureDef } from '@/engine/ui/schema';
import { pictureItem } from '../pictureItem';
import type { FolderStep, Item } from '../step';

export interface PackageFile {
  default: PackageDef;
  pictures?: Readonly<Record<string, Art>>;
  skins?: Readonly<Record<string, Art>>;
  /** The package "common", of which it gets copies of all that it uses. */
  standalone?: PackageFile;
}

/** Pixels of a sheet for each design pixel. */
const DENSITY = 2;
const COMMON = 'ui://common/';

const step: FolderStep<PackageFile> = {
  folder: 'content/ui',
  async list(file, name) {
    if (file.default?.name !== name) throw new Error(`It must define the package "${name}"`);
    const own = source(file);
    for (const fault of check(own)) console.warn(`! ${fault}`);
    return [...(await packageItems(file.standalone ? alone(own, source(file.standalone)) : own)), ...skinItems(file)];
  },
};
export default step;

/** A package with the names of its pictures. */
type Outline = Omit<PackageDef, 'pictures'> & { art: object };
type Source = Outline & { art: Record<string, Art> };

async function packageItems({ art, ...data }: Source): Promise<Item[]> {
  const { layOut, paintSheet } = await import('../sheets');
  const pictures: Record<string, PictureDef> = {};
  const sheets = layOut(art).map((sheet, index): Item => {
    for (const {
      name,
      art: { size, slice, tile },
      x,
      y,
    } of sheet.pictures) {
      pictures[name] = { file: `ui_${data.name}_${index}`, frame: [x, y, ...size], size };
      if (slice) pictures[name] = { ...pictures[name]!, slice };
      if (tile) pictures[name] = { ...pictures[name]!, tile };
    }
    const path = `resource/ui/${data.name}_${index}.png`;
    const key = [sheet.width, sheet.height, sheet.pictures.map(({ x, y, art: { svg } }) => [x, y, svg])];
    return { files: [path], key, make: async () => ({ [path]: await paintSheet(sheet, DENSITY) }) };
  });
  const path = `resource/ui/${data.name}.json`;
  const whole = { ...data, density: DENSITY, pictures };
  return [{ files: [path], key: whole, make: () => ({ [path]: whole }) }, ...sheets];
}

function skinItems({ default: pack, skins = {} }: PackageFile): Item[] {
  return Object.entries(skins).map(([key, skin]) => {
    const path = posix.join('resource/module_korvanil', key.includes('/') ? key : `${pack.name}/${key}`);
    const density = skin.size[0] > 1000 ? 1 : DENSITY;
    return pictureItem(path, skin, density);
  });
}

/** All places of a package that can name a picture or a component. */
function* references(components: PackageDef['components']): Generator<{ at: string; url: string; kind: 'p' | 'c' }> {
  for (const [name, component] of Object.entries(components)) {
    for (const [child, node] of Object.entries(component.children)) {
      const at = `${name}.${child}`;
      const pictures = [
        node.image?.src,
        node.loader?.url,
        node.icon,
        ...(node.list?.items ?? []).map((one) => one.icon),
      ];
      for (const pages of Object.values(node.states ?? {})) {
        for (const state of Object.values(pages)) pictures.push(state.icon);
      }
      for (const url of pictures) if (url) yield { at, url, kind: 'p' };
      for (const url of [node.component, node.list?.item]) if (url) yield { at, url, kind: 'c' };
    }
    if (component.combo?.dropdown) yield { at: name, url: component.combo.dropdown, kind: 'c' };
  }
}

/** The package with the sources of its pictures. */
function source({ default: pack, pictures }: PackageFile): Source {
  const art: Record<string, Art> = { ...pictures };
  if (pack.name === 'common') Object.assign(art, Object.fromEntries(pictureSources.shared));
  const names = [...references(pack.components)].map((one) => one.url);
  for (const movie of Object.values(pack.movies ?? {})) names.push(...movie.frames);
  for (const name of names) {
    const own = pictureSources.own.get(name);
    if (own) art[name] = own;
  }
  const { pictures: _, ...rest } = pack;
  return { ...rest, art };
}

/** Names that nobody defines, and fonts too small to read on a phone, each with its place. */
export function faultsOf(files: readonly PackageFile[]): string[] {
  const packages = new Map(files.map((file) => [file.default.name, source(file)]));
  return [...packages.values()].flatMap((pack) => check(pack, packages));
}

const SMALLEST_TEXT = 18;

/** Without `packages`, names of other packages pass. */
function check(pack: Outline, packages?: ReadonlyMap<string, Outline>): string[] {
  const faults: string[] = [];
  for (const { at, url, kind } of references(pack.components)) {
    if (kind === 'p' && !/^(ui:\/\/|~|[\w-]+$)/.test(url)) continue; // a resource address
    const [owner, item] = url.startsWith('ui://') ? url.slice(5).split('/', 2) : [pack.name, url];
    if (!packages && owner !== pack.name) continue;
    const home = packages ? packages.get(owner!) : pack;
    const found =
      home && (item! in home.components || (kind === 'p' && (item! in home.art || item! in (home.movies ?? {}))));
    if (!found) faults.push(`${pack.name}/${at} names ${url}, which isn't there`);
  }
  for (const [name, component] of Object.entries(pack.components)) {
    for (const [child, node] of Object.entries(component.children)) {
      for (const controller of Object.keys({ ...node.pages, ...node.states })) {
        if (!component.controllers?.[controller])
          faults.push(`${pack.name}/${name}.${child} follows the controller ${controller}, which isn't there`);
      }
      if ((node.style?.size ?? SMALLEST_TEXT) < SMALLEST_TEXT)
        faults.push(`${pack.name}/${name}.${child} has letters smaller than ${SMALLEST_TEXT}`);
      if (node.group && component.children[node.group]?.kind !== 'group')
        faults.push(`${pack.name}/${name}.${child} is in the group ${node.group}, which isn't there`);
    }
    for (const [transition, { steps }] of Object.entries(component.transitions ?? {})) {
      for (const { target } of steps) {
        if (target && !(target in component.children))
          faults.push(`${pack.name}/${name}: transition ${transition} moves ${target}, which isn't there`);
      }
    }
  }
  return faults;
}

/** The package with copies of all that it uses of "common". */
function alone(pack: Source, common: Source): Source {
  const components: Record<string, ComponentDef> = {};
  const art = { ...pack.art };
  const take = (url: string, kind: 'p' | 'c'): void => {
    const item = url.slice(COMMON.length);
    if (kind === 'p' && common.art[item]) art[item] = common.art[item];
    else if (common.components[item] && !(item in components)) add(item, common.components[item]);
  };
  const add = (name: string, component: ComponentDef): void => {
    components[name] = JSON.parse(JSON.stringify(component).replaceAll(COMMON, `ui://${pack.name}/`));
    for (const { url, kind } of references({ [name]: component })) {
      if (url.startsWith(COMMON)) take(url, kind);
      else if (component === common.components[name]) take(COMMON + url, kind);
    }
  };
  for (const [name, component] of Object.entries(pack.components)) add(name, component);
  return { ...pack, components, art };
}
