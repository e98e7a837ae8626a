import { randomInt } from '@/engine/random';
import { GConst } from '../const/GConst';

type List<T> = T[] | null | undefined;

/** Functions on lists, which are changed in place. */
export class aryUtils {
  /** Always false for an empty value such as 0. */
  static hasObj<T>(list: List<T>, value: T): boolean {
    return Array.isArray(list) && Boolean(value) && list.includes(value);
  }

  /** Empties the list; returns its former length. */
  static cleanAry(list: List<unknown>): number {
    if (list && !Array.isArray(list)) console.error('= > [aryUtils] cleanAry is not ary');
    return Array.isArray(list) ? list.splice(0).length : 0;
  }

  static selDel(list: List<unknown>): number {
    return aryUtils.cleanAry(list);
  }

  static rand_ary<T>(list: T[]): T[] {
    for (let i = list.length - 1; i >= 0; i--) {
      const other = randomInt(0, list.length - 1);
      [list[i], list[other]] = [list[other]!, list[i]!];
    }
    return list;
  }

  static concatArrayBuff(a: Uint8Array, b: Uint8Array): Uint8Array {
    const all = new Uint8Array(a.length + b.length);
    all.set(a);
    all.set(b, a.length);
    return all;
  }

  /** Removes every occurrence and returns how many; -1 without a value or list, -2 for what is no list. */
  static delObj<T>(value: T, list: List<T>): number {
    if (value == null || list == null) return missing(value, list);
    if (!Array.isArray(list)) return -2;
    const rest = list.filter((one) => one !== value);
    const removed = list.length - rest.length;
    if (removed) list.splice(0, list.length, ...rest);
    return removed;
  }

  /** 0 when the element is gone; -1 and -2 as above, 3 behind the end, 4 when there is none. */
  static delPos(index: number, list: List<unknown>): number {
    if (list == null) return missing(index, list);
    if (!Array.isArray(list)) return -2;
    if (index >= list.length) return 3;
    if (list[index] == null) return 4;
    list.splice(index, 1);
    return 0;
  }

  static checkObjSize(list: List<unknown>): number {
    if (list == null) return -2;
    return Array.isArray(list) ? list.length : -1;
  }

  /** Appends a value that isn't there yet. */
  static pushSingle<T>(list: T[], value: T): -1 {
    if (value && !list.includes(value)) list.push(value);
    return -1;
  }

  static getEle_back<T>(list: List<T>): T | null {
    return list?.pop() ?? null;
  }

  static getEle_front<T>(list: List<T>): T | null {
    return list?.shift() ?? null;
  }

  static unshift<T>(list: List<T>, value: T): number {
    return list?.unshift(value) ?? 0;
  }

  /** The entries with that `key`. */
  static filter<T extends { key: unknown }>(list: readonly T[], key: unknown): T[] {
    return list.filter((entry) => entry.key === key);
  }
}

function missing(value: unknown, list: unknown): -1 {
  if (GConst.DEBUG_KPT) console.log('= > [aryUtils] is error : ', value, list);
  return -1;
}
