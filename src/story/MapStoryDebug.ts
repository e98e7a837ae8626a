import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    MapStoryDebug: typeof MapStoryDebug;
  }
}

/** The story scripts of the tutorial maps. */
export class MapStoryDebug {
  /** Event runs, each: id, next id, three parameters, name, type, description. */
  static debug_list(): readonly (readonly (number | string)[])[] {
    return [];
  }
}

provide({ MapStoryDebug });
