import type { Texture } from 'pixi.js';
import { res } from '@/engine/res';
import type { PackageDef } from '@/engine/ui/schema';
import { UIPackage } from '@/engine/ui/UIPackage';
import { GetTextUtil } from './text/GetTextUtil';

/** The sheets that each package holds, by file. */
const held = new Map<string, Map<string, Texture>>();

/** Adds a UI package whose files the resource manager has loaded. False when it is there already or isn't loaded. */
export function addUIPackage(name: string): boolean {
  if (UIPackage.get(name)) return false;
  const data = res.getRes<PackageDef>(`ui_${name}`);
  if (!data) return false;
  const sheets = new Map<string, Texture>();
  const sheet = (file: string): Texture | null => {
    const texture = sheets.get(file) ?? res.getRes<Texture>(file);
    if (!texture || sheets.has(file)) return texture;
    texture.source.resolution = data.density ?? 1;
    texture.update();
    res.retain(texture);
    sheets.set(file, texture);
    return texture;
  };
  // Hold all sheets from now on: their files may leave the cache before the package goes.
  for (const { file } of Object.values(data.pictures ?? {})) sheet(file);
  UIPackage.add(GetTextUtil.translateData(data), sheet);
  held.set(name, sheets);
  return true;
}

/** True when components can be made of a package, which is added when its files are there. */
export function needUIPackage(name: string): boolean {
  return UIPackage.get(name) !== null || addUIPackage(name);
}

/** Takes a package away and lets go of its pictures; false when it isn't there. */
export function removeUIPackage(name: string): boolean {
  if (!UIPackage.get(name)) return false;
  UIPackage.remove(name);
  for (const texture of held.get(name)?.values() ?? []) res.release(texture);
  held.delete(name);
  return true;
}
