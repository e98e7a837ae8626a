/*
 * Gathers static helpers for display objects, loaded resources, pooled points and stored values.
 * The grey and normal switches all end in one setter that replaces an object's filters. The two
 * colour filters are made on first use and then shared, and points go back to a pool that the
 * class keeps. Many helpers accept a missing object and then do nothing.
 */
import { type Container, type Filter, Point, Text } from 'pixi.js';
import { clock, colorMatrixFilter, idOf, localStore, res, Tween } from '@/engine';
import type { Callback } from '@/engine/events';
import type { UIComponent } from '@/engine/ui';
import { GConst } from '../const/GConst';
import { ColorConst } from '../text/ColorConst';

/**
 * Four rows of five: red, green, blue and alpha, each with an offset last. Every colour row is the
 * same, so pure red becomes a grey of 0.4, while white adds up to 1.2, beyond full brightness.
 * Alpha is kept.
 */
const GREY = [0.4, 0.4, 0.4, 0, 0, 0.4, 0.4, 0.4, 0, 0, 0.4, 0.4, 0.4, 0, 0, 0, 0, 0, 1, 0];
const IDENTITY = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];

type Shown = Container | null | undefined;

/** Functions on display objects, resources and the device's storage. */
export class engineUtils {
  private static points: Point[] = [];
  private static grey: Filter | null = null;
  private static normal: Filter | null = null;

  static get grayColorMatrixFilter(): Filter {
    // One instance serves all grey objects, so changing its matrix would alter every one of them.
    return (engineUtils.grey ??= colorMatrixFilter(GREY));
  }

  static get normalCorlrMatrixFilter(): Filter {
    return (engineUtils.normal ??= colorMatrixFilter(IDENTITY));
  }

  /** Frees a loaded resource; harmless for what isn't loaded. */
  static destroyRes(key: string | null | undefined): void {
    if (key) res.destroyRes(key);
  }

  /** The callback gets the resource, or undefined, and the address: at once when it is loaded, else later. */
  static getResByUrl<T>(
    url: string,
    callback: (value: T | null, url: string) => void,
    receiver: object | null = null,
  ): void {
    const loaded = res.getRes<T>(url);
    if (loaded) callback.call(receiver, loaded, url);
    else res.getResByUrl(url, callback as Callback, receiver);
  }

  static removeFromParent(object: Shown): void {
    object?.parent?.removeChild(object);
  }

  static scrollTop(component: UIComponent | null | undefined): void {
    component?.scrollPane?.scrollTop(false);
  }

  static toGray(object: Shown): void {
    engineUtils.selGray(object, true);
  }

  static toNormal(object: Shown): void {
    engineUtils.selGray(object, false);
  }

  static selGray(object: Shown, gray: boolean): void {
    engineUtils.selColor(object, gray ? [engineUtils.grayColorMatrixFilter] : GConst.FILTER_DEF);
  }

  static selColor(object: Shown, filters: Filter[] | null = null): void {
    // Replaces the whole list: filters set elsewhere on the object are lost, also when it turns
    // grey.
    if (object) object.filters = filters ?? [];
  }

  /** 0 takes the tint away, like white. */
  static setMixColor(object: Shown, color: number = ColorConst.WHITE): void {
    if (object) object.tint = color || ColorConst.WHITE;
  }

  static makeTween(object: { value: number }, value: number): void {
    Tween.get(object).to({ value }, 10);
  }

  /** A point at (0, 0) that can be given back. */
  static point(): Point {
    return engineUtils.points.pop()?.set(0, 0) ?? new Point();
  }

  static releasePoint(point: Point): void {
    // A point given back twice must not enter the pool twice, or two callers would get the same
    // one.
    if (!engineUtils.points.includes(point)) engineUtils.points.push(point);
  }

  static getItem(key: string): string {
    return localStore.get(key);
  }

  static setItem(key: string, value: string): void {
    localStore.set(key, value);
  }

  static delItem(key: string): void {
    localStore.remove(key);
  }

  static create_debug_text(): Text {
    const text = new Text({ label: 'debug_text', style: { fontSize: 20, fill: ColorConst.RED }, eventMode: 'none' });
    text.position.set(15, 15);
    return text;
  }

  /** For developers: tells how many engine objects come into being. */
  static checkHasCode(): void {
    let last = idOf({});
    clock.every(50, () => {
      const now = idOf({});
      // The probe object takes an id itself, hence the 1. From 100 to 131, 30 others were made,
      // which isn't yet an error.
      const made = now - last - 1;
      last = now;
      console.log('odl!!!!!!!!!!!!!!!', made, made > 30 ? 'error' : '');
    });
  }
}
