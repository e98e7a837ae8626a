import type { Texture } from 'pixi.js';
import { res } from '@/engine/res';
import type { PackageDef } from '@/engine/ui/schema';
import { UIPackage } from '@/engine/ui/UIPackage';
import { GetTextUtil } from './text/GetTextUtil';

const held = new Map<string, Texture[]>();

/** Adds a UI package whose files the resource manager has loaded. False when it is there already or isn't loaded. */
export function addUIPackage(name: string): boolean {
  if (UIPackage.get(name)) return false;
  const data = res.getRes<PackageDef>(`ui_${name}`);
  if (!data) return false;
  const textures: Texture[] = [];
  UIPackage.add(GetTextUtil.translateData(data), (file) => {
    const texture = res.getRes<Texture>(file);
    if (texture && !textures.includes(texture)) {
      texture.source.resolution = data.density ?? 1;
      texture.update();
      res.retain(texture);
      textures.push(texture);
    }
    return texture;
  });
  held.set(name, textures);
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
  for (const texture of held.get(name) ?? []) res.release(texture);
  held.delete(name);
  return true;
}
